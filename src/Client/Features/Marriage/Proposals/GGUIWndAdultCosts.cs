/*
 * Offers two ways to pay for a marriage, crystals or a ring, as a part embedded in other windows.
 * Show fills the two tiles with prices, Choose sets Kind and moves the highlight, and Check
 * compares the price of the chosen kind with the bag. Show and Choose do not call each other, so
 * an owner needs both, and reads Kind when it sends its request. Nothing is spent here.
 */
namespace Client.Features.Marriage;

public sealed class GGUIMonoAdultCosts : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoAdultBagItemInfo itemInfoMasonry, itemInfoItem;
}

/// <summary>The choice between crystals and a ring.</summary>
[Window]
public sealed partial class GGUIWndAdultCosts : _A_GGUI_SubWnd<GGUIMonoAdultCosts>
{
    [Part] GGUIWndAdultBagItemInfo itemInfoMasonry, itemInfoItem;

    public EAdultMarriageCostEnum Kind { get; private set; }

    /// <summary>Each option by the title that sets its price.</summary>
    public void Show(ChildTitleRefObj? crystals, ChildTitleRefObj? ring)
    {
        // A missing title gives a null price, which hides its tile but leaves Kind as it was.
        itemInfoMasonry.setInfo(crystals?.Price(EAdultMarriageCostEnum.JEWEL));
        itemInfoItem.setInfo(ring?.Price(EAdultMarriageCostEnum.RING));
    }

    public void Choose(EAdultMarriageCostEnum kind = EAdultMarriageCostEnum.JEWEL)
    {
        Kind = kind;
        itemInfoMasonry.setSelect(kind == EAdultMarriageCostEnum.JEWEL);
        itemInfoItem.setSelect(kind == EAdultMarriageCostEnum.RING);
    }

    /// <summary>Whether the player holds what that title asks; says what is missing.</summary>
    public bool Check(ChildTitleRefObj? title)
    {
        // No title, no price for this kind, or a price without an item refuses silently; only a
        // shortage brings a tip. Holding exactly the count is enough: 3 held pass a price of 3.
        if (title?.Price(Kind) is not { item: { } item } price)
            return false;
        if (ZRGCommon.getItemCount(item.itemType, item.itemId) >= price.count)
            return true;
        CenterTip.Show("#1_item_no_enough", new PlainText(ZRGCommon.getItemName(item)));
        return false;
    }

    protected override void _onWndInitDone()
    {
        OnClick(wnd.itemInfoMasonry.btnItem, () => Choose(EAdultMarriageCostEnum.JEWEL));
        OnClick(wnd.itemInfoItem.btnItem, () => Choose(EAdultMarriageCostEnum.RING));
    }
}

public sealed class GGUIMonoAdultBagItemInfo : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnItem;
    public Label txtItemName, txtItemCount, txtItemUseCount;
    public Image txtItemIcon;
    public List<SceneObject> itemSelect = [];
    public Color selectColor, notSelectColor;
}

[Window]
public sealed partial class GGUIWndAdultBagItemInfo : _A_GGUI_SubWnd<GGUIMonoAdultBagItemInfo>
{
    /// <summary>
    /// Kept because Recount also runs on bag messages, long after setInfo has returned.
    /// </summary>
    CommonCostItem? _cost;

    /// <param name="cost">Null hides the option.</param>
    public void setInfo(CommonCostItem? cost)
    {
        _cost = cost;
        wnd.btnItem.Active = cost?.item != null;
        if (cost?.item is not { } item)
            return;
        wnd.txtItemName.Text = ZRGCommon.getItemName(item);
        wnd.txtItemIcon.Show(ZRGCommon.getItemIcon(item));
        Recount();
    }

    [Listen(WinMsgType.CUSTOM_RELOAD), Listen(WinMsgType.ON_BAG_ITEM_REMOVE)]
    void Recount()
    {
        var held = ZRGCommon.getItemCount(_cost?.item);
        wnd.txtItemCount.Text = held.ToLargeString();
        wnd.txtItemUseCount.Text = $"{held.ToLargeString()}/{_cost?.count.ToLargeString()}";
    }

    public void setSelect(bool isSelect)
    {
        wnd.itemSelect.ShowIf(isSelect);
        // Only the colour follows the selection; each label keeps its own alpha.
        foreach (var label in new[] { wnd.txtItemName, wnd.txtItemUseCount })
            label.Color = (isSelect ? wnd.selectColor : wnd.notSelectColor) with { A = label.Color.A };
    }
}
