/*
 * Shows an icon with a number and colours the number by whether the player has enough. The generic
 * base writes icon, number and colour, and remembers the label's first colour so that a tint can
 * be undone. The concrete cell chooses number and colour by the kind of its data, and the grid
 * passes lists of either kind to such cells.
 */
namespace Client.UI;

public class GGUIMonoIconNumItem : _A_GGUI_BasicUIWndMono
{
    public Image imgIcon;
    public Label txtCount;

    /// <summary>The number has the other colour while the player has less.</summary>
    public bool useNotEnoughTxtColor;
    public Color notEnoughTxtColor;
}

public sealed class GGUIMonoIconNumItemGrid : _TKVCNVMonoContainerWnd<GGUIMonoIconNumItem>;

/// <summary>Base of what shows an icon and a number, without a frame or a tool tip.</summary>
public abstract class _ATGGUIWndCommonIconItem<T>(T wnd) : _A_GGUI_SubWnd<T>(wnd) where T : GGUIMonoIconNumItem
{
    /// <summary>
    /// Read once when the object is made, before a method here can tint the label; later reads of
    /// the label could give the warning colour.
    /// </summary>
    protected Color OwnColor { get; } = wnd.txtCount.Color;

    public void setIcon(GSpriteIndex? icon) => wnd.imgIcon.Show(icon);
    public void setNum(long value) => setNum($"{value}");
    public void setNum(string valueStr) => wnd.txtCount.Text = valueStr;

    public void setItem(GSpriteIndex? icon, long value)
    {
        setIcon(icon);
        setNum(value);
    }

    /// <summary>How clear the number is stays.</summary>
    public void setUIColor(Color color) => KVCNVCommon.setUIObjColor(wnd.txtCount, color);
    public void refreshTextColor(bool enough) => setUIColor(enough ? OwnColor : new Color(1, 0, 0));

    /// <summary>
    /// Replaces the template's text, so that no placeholder number shows before the first item.
    /// </summary>
    protected override void _onWndInitDone() => setNum(0);
    protected override void _onReset() => setIcon(null);
}

[Window]
public sealed partial class GGUIWndIconNumItem : _ATGGUIWndCommonIconItem<GGUIMonoIconNumItem>, IShows<_IItem>
{
    public void setItemInfo(CommonItemData itemData)
    {
        setItem(itemData.getIcon(), itemData.count);
        // Both outcomes set a colour, so a cell that was short before gets its own colour back.
        // Without the flag the colour isn't touched.
        if (wnd.useNotEnoughTxtColor)
            setUIColor(ZRGCommon.isItemEnough(itemData.itemType, itemData.subId, itemData.count) ? OwnColor : wnd.notEnoughTxtColor);
    }

    public void setItemInfo(ItemShowData itemData)
    {
        setIcon(itemData.getIcon());
        setNum(itemData.getShowNum());
        // This kind of data isn't compared with what the player has, so a tint left from an
        // earlier item must go.
        setUIColor(OwnColor);
    }

    void IShows<_IItem>.Show(_IItem data)
    {
        // Only these two kinds are handled; another _IItem makes the cast throw.
        if (data is CommonItemData amount)
            setItemInfo(amount);
        else
            setItemInfo((ItemShowData)data);
    }
}

/// <summary>Icons with their numbers, beside each other. Without a list all stays as it is.</summary>
[Window]
public sealed partial class GGUIWndIconNumItemGrid : Container<_IItem, GGUIWndIconNumItem>
{
    public void showItemList(IEnumerable<_IItem>? itemDataList, Action? doneAction = null)
    {
        if (itemDataList != null)
            Show(itemDataList);
        doneAction?.Invoke();
    }

    public void showItemList(IEnumerable<CommonCostItem>? costItemList) => showItemList(costItemList?.toCommonItemDataList());
    public void showItem(CommonItemData itemData, Action? doneAction = null) => showItemList([itemData], doneAction);
    /// <summary>
    /// A null cost becomes a null list, which changes nothing, rather than a list with a null in
    /// it.
    /// </summary>
    public void showItem(CommonCostItem? costItem) => showItemList(costItem == null ? null : new[] { costItem });
}
