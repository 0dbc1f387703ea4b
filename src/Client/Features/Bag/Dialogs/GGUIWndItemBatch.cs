namespace Client.Features.Bag;

/// <summary>An entry of a shop of which several can be bought at once.</summary>
public interface _IGGUIBatchItem
{
    long Id { get; }

    /// <summary>What one purchase brings, and what it costs.</summary>
    CommonCostItem ItemInfo { get; }
    CommonCostItem CostInfo { get; }

    string useEffect { get; }
    string sorece { get; }
    int leftCanBuyNum { get; }

    /// <returns>Whether it was done.</returns>
    Task<bool> reqBatchDo(long buyNum);
    int calcBatchBuyNumMax();

    /// <summary>What the next so many cost together; prices may rise on the way.</summary>
    CommonCostItem getCostByBuyNum(long num);
}

[Binding("gui/game_gui.qpk", "win_item_batch")]
public sealed class GGUIMonoItemBatch : GGUIMonoNormalItem
{
    public SceneObject btnClose, btnCost;
    public Label txtTitle;
    public GGUIMonoNumSlider monoNumSlider;
    public GGUIMonoCommonCostItem costItem;
}

/// <summary>Asks how many to buy, and once more if that takes many crystals.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndItemBatch : _A_GGUI_Wnd<GGUIMonoItemBatch>
{
    const long CrystalsWithoutAsking = 1000;

    [Part] GGUIWndCommonItem item;
    [Part] GGUIWndCommonCostItem costItem;
    [Part] GGUIWndNumSlider monoNumSlider;

    _IGGUIBatchItem? _entry;

    /// <param name="title">The key of a text.</param>
    [Node("GQueueAddNodeItemBatch")]
    public void setInfo(_IGGUIBatchItem shopItem, string title)
    {
        _entry = shopItem;
        wnd.txtTitle.Text = Text(title);
        wnd.txtEffect.Text = shopItem.useEffect;
        wnd.txtSource.Text = shopItem.sorece;
        wnd.txtName.Text = shopItem.ItemInfo.getItemName();
        item.setItemInfo(shopItem.ItemInfo);
        monoNumSlider.setSliderData(1, 1, shopItem.calcBatchBuyNumMax());
    }

    protected override void _onWndInitDoneQX() =>
        monoNumSlider.onNumValueChg += count => costItem.setItemInfo(_entry?.getCostByBuyNum(count));
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueAddNodeItemBatch));

    [Click]
    void btnCost()
    {
        if (_entry is not { } entry)
            return;
        var count = monoNumSlider.selectNum;
        var cost = entry.getCostByBuyNum(count);
        if (cost is { item: { itemType: EItemType.CURRENCY, itemId: (long)ECurrency.CRYSTAL }, count: > CrystalsWithoutAsking })
            MesMgr.instance.showTwoBtnMes(
                Text("#1_check_buy", cost.getItemName(), cost.count, entry.ItemInfo.count * count, entry.ItemInfo.getItemName()),
                Text("#1_confirm"), Buy, Text("#1_cancel"), null);
        else
            Buy();

        void Buy() => CloseWhenGood(() => entry.reqBatchDo(count));
    }
}
