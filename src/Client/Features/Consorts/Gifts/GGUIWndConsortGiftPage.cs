/*
 * Lists the bag's gifts for the page's consort and sends the chosen one in the number set on the
 * slider. Refresh rebuilds the list on bag changes and carries the choice over, and Describe fits
 * labels and slider to that choice. The answer to a gift reaches Tell, which shows the gain, plays
 * an effect and refreshes.
 */
using Client.Features.Bag;

namespace Client.Features.Consorts;

[Binding("gui/game_gui.qpk", "consort_page_gift")]
public sealed class GGUIMonoConsortGiftPage : ConsortPageMono
{
    public _TKVCNVMonoContainerWnd<GGUIMonoConsortGiftItem> monoItemGrid;
    public GGUIMonoNumSlider monoItemUse;
    public Label txtIntimacy, txtItemName, txtEffect;
    public SceneObject btnUse, btnAllGifts, levelUpSfxParent;
    public List<SceneObject> hasItemShow = [], notItemShow = [], selectItemShowGoList = [], selectItemHideGoList = [];
    public long levelUpSfxRefId;

    /// <summary>So many effects play at a time.</summary>
    public int levelUpSfxLimit = 1;
}

/// <summary>What the bag holds for consorts. The choice follows its item, and ends with it.</summary>
[Window]
public sealed partial class GGUIWndConsortGiftPage : ConsortPage<GGUIMonoConsortGiftPage>
{
    [Part(Selects = Selects.One)] Container<BagItem, GGUIWndConsortGiftItem> monoItemGrid;
    [Part] GGUIWndNumSlider monoItemUse;

    /// <summary>
    /// One scope for each effect started, the oldest in front. A scope stays here after its effect
    /// has run out, until a newer one pushes it out or the page is hidden.
    /// </summary>
    readonly Queue<Scope> _shows = [];

    protected override void _onWndInitDoneQX()
    {
        base._onWndInitDoneQX();
        // A cell is given only its item, so the page adds the marks that depend on the consort
        // after each fill.
        monoItemGrid.Filled += (cell, _) => cell.MarkFor(Consort);
    }

    protected override void _onHideWnd()
    {
        // Without arguments this clears the choice, so a gift picked for one visit isn't still
        // picked at the next.
        monoItemGrid.SetSelection();
        _shows.Clear();
    }

    [Listen(WinMsgType.ON_BAG_ITEM_ADD), Listen(WinMsgType.ON_BAG_ITEM_REMOVE), Listen(WinMsgType.ON_BAG_ITEM_UPDATE)]
    protected override void Refresh()
    {
        var gifts = PlayerBagComponent.instance.getItemsByUseFor(EBagItemUseFor.CONSORT, static item =>
            item.itemForConsortRefObj is { is_hide: false });
        // Stays 0 until a loved gift has been given, so the order of the list doesn't give the
        // favourite away.
        var favourite = Consort.veryLikeItemCount > 0 ? Consort.consortRefObj.like_very : 0;
        // False sorts before true, so the favourite leads its own effect type, not the whole list.
        // With items 5, 7 and 9 of one type and 7 the favourite, the order is 7, 5, 9.
        monoItemGrid.Show(
            gifts.OrderBy(item => (item.itemForConsortRefObj!.effect_type, item.itemId != favourite, item.itemId)),
            keepsPlace: true);
        // Keeps the chosen item only if it is still among the gifts; once it is used up the choice
        // is empty.
        monoItemGrid.SetSelection(gifts.Intersect(monoItemGrid.Selection));
        wnd.hasItemShow.ShowIf(gifts.Count > 0);
        wnd.notItemShow.ShowIf(gifts.Count == 0);
        wnd.txtIntimacy.Text = $"{Consort.Intimacy}";
        // Needed even when the choice stays the same, since the count of the item, and with it the
        // range of the slider, may have changed.
        Describe();
    }

    [Chosen(nameof(monoItemGrid))]
    void Describe()
    {
        var item = monoItemGrid.Selected;
        wnd.selectItemShowGoList.ShowIf(item != null);
        wnd.selectItemHideGoList.ShowIf(item == null);
        if (item == null)
            return;
        wnd.txtItemName.Say(item.itemRefObj.item_name);
        wnd.txtEffect.Say("#1_item_effect", item.itemRefObj.item_desc);
        monoItemUse.Offer(item, item.MostAtOnce(), 1);
    }

    [Listen(WinMsgType.ON_BAG_ITEM_USE_CONSORT)]
    void Tell(GS2GC_006_004_RetBagItemConsortAttr answer)
    {
        if (answer.effectType is EConsortEffectType.ADD_INTIMACY or EConsortEffectType.ADD_CHARM)
            CenterTip.Show(
                answer.effectType == EConsortEffectType.ADD_CHARM ? "#1_consort_info_gift_use_charm" : "#1_consort_intimacy_add",
                answer.addValue);
        if (wnd.levelUpSfxRefId > 0)
        {
            // With a limit of 1, a second gift finds one scope queued, ends it and takes its
            // place. A limit of 0 works the same way: the queue is empty at first, TryDequeue
            // fails and the effect still plays.
            if (_shows.Count >= wnd.levelUpSfxLimit && _shows.TryDequeue(out var oldest))
                oldest.End();
            _shows.Enqueue(scope.Inner());
            _shows.Last().playUISfx(wnd.levelUpSfxRefId, wnd.levelUpSfxParent);
        }
        Refresh();
        // Comes after Refresh, because the first loved gift is what lets the sort move the
        // favourite forward.
        if (answer.subId == Consort.consortRefObj.like_very)
            monoItemGrid.moveToLeft();
    }

    [Click] void btnUse() => PlayerBagComponent.instance.useItemForConsort(Consort.id, monoItemGrid.Selected, monoItemUse.selectNum);
    [Click] void btnAllGifts() => new GQueueConsortRewardList(Consort).Open();
}

public sealed class GGUIMonoConsortGiftItem : _TKVCNVMonoGridItem
{
    public GGUIMonoCommonItem monoItem;
    public SceneObject btnSelect;
    public List<SceneObject> selectShowList = [], veryLiveShow = [], normalLiveShow = [];
}

[Window]
public sealed partial class GGUIWndConsortGiftItem : ListCell<BagItem, GGUIMonoConsortGiftItem>
{
    [Part] GGUIWndCommonItem monoItem;

    /// <summary>What a consort likes is known after the first gift that they love.</summary>
    public void MarkFor(ConsortInfo consort)
    {
        wnd.veryLiveShow.ShowIf(consort.veryLikeItemCount > 0 && Data.itemId == consort.consortRefObj.like_very);
        wnd.normalLiveShow.ShowIf(consort.veryLikeItemCount > 0 && Data.itemId == consort.consortRefObj.like_normal);
    }

    protected override void Show(BagItem item) => monoItem.setItemInfo(item.itemData);
}

/// <summary>
/// Sets the cap for the gift page, the bag's bar and the reward list alike, so a change here
/// reaches all three.
/// </summary>
static class ConsortGifts
{
    /// <summary>Invitations are given one at a time.</summary>
    public static int MostAtOnce(this BagItem item) =>
        item.itemRefObj.bag_click_show == EBagItemClickShow.USE_FOR_CONSORT_ONE ? 1 : BagItem.MostOf(item.itemData);
}
