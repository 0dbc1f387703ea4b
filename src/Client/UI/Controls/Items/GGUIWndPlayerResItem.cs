/*
 * Shows a resource in a bar with icon, amount and name, and reports clicks on its button for more.
 * The base writes the texts, plays animations and raises onClickAddBtn; the concrete cell looks up
 * icon and name by currency and remembers which one it shows. Name, button and animation are
 * optional in the template.
 */
namespace Client.UI;

public class GGUIMonoCommonResItem : GGUIMonoIconNumItem
{
    public Label? txtResName;
    public SceneObject? btnAddRes;
    public ClipPlayer? anim;
}

/// <summary>Base of what a bar shows of a resource: icon, amount, name, and a button for more.</summary>
public abstract class _ATGGUIWndCommonResItem<T>(T wnd) : _ATGGUIWndCommonIconItem<T>(wnd) where T : GGUIMonoCommonResItem
{
    public event Action? onClickAddBtn;

    public void setResItem(GSpriteIndex? icon, string value, string name)
    {
        setIcon(icon);
        setResText(value, name);
    }

    public void setResText(string value, string name)
    {
        setNum(value);
        wnd.txtResName?.Text = name;
    }

    /// <param name="isShake">If it is another amount.</param>
    public void setResItemNum(long value, bool isShake = false)
    {
        // The written texts are compared, not the amounts: going from 100 to 100 doesn't shake,
        // but 1200 after a "1.2K" from setResText does.
        var old = wnd.txtCount.Text;
        setNum(value);
        if (isShake && wnd.txtCount.Text != old)
            playShakeAnim();
    }

    public void playShakeAnim() => playAnim("res_shake");

    public void playAnim(string? animName)
    {
        if (!string.IsNullOrEmpty(animName))
            wnd.anim?.Play(animName);
    }

    protected override void _onWndInitDone()
    {
        base._onWndInitDone();
        // The event is read at the click, so handlers added after this setup are called too.
        OnClick(wnd.btnAddRes, () => onClickAddBtn?.Invoke());
    }
}

[Window]
public sealed partial class GGUIWndPlayerResItem : _ATGGUIWndCommonResItem<GGUIMonoCommonResItem>
{
    public ECurrency resType { get; private set; }
    public bool isInShopSecondView { get; private set; }

    public void setInShopSecondView(bool isIn) => isInShopSecondView = isIn;

    public void setItem(ECurrency currencyType, long value)
    {
        resType = currencyType;
        // Made only to look up the currency's icon and name; the amount is written from value
        // itself.
        var currency = new CommonItemData(EItemType.CURRENCY, (long)currencyType, value);
        setResItem(currency.getIcon(), $"{value}", currency.getItemName());
    }
}
