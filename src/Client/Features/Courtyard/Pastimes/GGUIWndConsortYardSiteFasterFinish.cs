/*
 * Lets the player cut a running activity short, either with a chosen number of items or by paying
 * crystals for all the time left. setData ties the time and the price to the place's countdown and
 * must come before anything else, since the rest reads _place. The remaining seconds and the price
 * are worked out anew on each read, so a click is judged by the time left at that moment. An
 * update refreshes the stocks and the slider, and a haste that went through closes the window.
 */
namespace Client.Features.Courtyard;

[Binding("gui/game_gui.qpk", "win_consort_yard_site_faster_finish")]
public sealed class GGUIMonoConsortYardSiteFasterFinish : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnUse, btnDone;
    public Label txtActivityTime, txtCrystalNum;
    public GGUIMonoCommonItem monoCostItem, monoCrystalItem;
    public GGUIMonoNumSlider monoNumSlider;

    /// <summary>Grey while the player has none of the item.</summary>
    public List<SceneObject> imgGrayList = [];
}

/// <summary>Shortens a running activity with items, or ends it for crystals.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndConsortYardSiteFasterFinish : _A_GGUI_Wnd<GGUIMonoConsortYardSiteFasterFinish>
{
    const long Crystal = (long)ECurrency.CRYSTAL;

    [Part] GGUIWndCommonItem monoCostItem, monoCrystalItem;
    [Part] GGUIWndNumSlider monoNumSlider;
    ConsortYardPlaceInfo _place = null!;

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;
    static PlayerConsortCourtyardComponent Yard => PlayerConsortCourtyardComponent.instance;
    static long Item => Tables.general?.cy_activity_end_bag_item_id ?? 0;
    long Seconds => _place.Countdown.LeftSeconds;
    long Price => Tables.YardHastePrice(Seconds);

    [Node("GQueueConsortYardSiteFasterFinish", Type = EZRUIQueueNodeType.MAIN, isOnlyUINode = false)]
    public void setData(ConsortYardPlaceInfo info)
    {
        _place = info;
        wnd.txtActivityTime.Show(info.Countdown, TimeUtil.SecondsToTime_ms);
        // Recalculated from the countdown's seconds, so the price shown falls along with the time.
        wnd.txtCrystalNum.Show(info.Countdown, static seconds => $"{Tables.YardHastePrice((long)seconds)}");
        _refreshWnd();
    }

    static long ShowHeld(GGUIWndCommonItem cell, EItemType type, long id)
    {
        var held = ZRGCommon.getItemCount(type, id);
        cell.setItemInfo(type, id, held.ToLargeString(), ZRGCommon.getItemQuality(type, id));
        return held;
    }

    [Listen(WinMsgType.ON_CONSORT_YARD_ACTIVITY_UPDATE)]
    void _refreshWnd()
    {
        var held = ShowHeld(monoCostItem, EItemType.BAG_ITEM, Item);
        ShowHeld(monoCrystalItem, EItemType.CURRENCY, Crystal);
        wnd.imgGrayList.ForEach(one => one.Grey(held == 0));
        // The upper limit is the smaller of what the player holds and what the time left calls
        // for: 10 held and 4 called for offers 4. It is set on each refresh, not each second.
        monoNumSlider.Offer(_place, (int)Math.Min(held, Tables.YardHasteItems(Seconds)));
    }

    [Listen(WinMsgType.ON_CONSORT_YARD_ACTIVITY_FAST)] void _onConsortYardActivityFaster() => _doQuitNode();

    [Click]
    void btnUse()
    {
        if (!ZRGCommon.isItemEnough(EItemType.BAG_ITEM, Item, 1, popNotEnough: true))
            return;
        var count = monoNumSlider.selectNum;
        // Seconds that would be wasted: 3 items of 600 seconds against 1,000 left give 800. That
        // is positive, so the player is asked first.
        var excess = count * Tables.general!.cy_activity_end_secs - Seconds;
        // Adding 59 rounds up to whole minutes: 800 seconds are told as 14, and a single one as 1.
        if (excess < 1)
            Use();
        else
            Alert.Ask(Text("#1_consort_yard_more_than_activity_time", (excess + 59) / 60), Use);

        // Uses the count read at the click, so moving the slider while the question is open
        // doesn't change what is sent.
        void Use() => Yard.reqEndActivity(_place.placeId, ECommonCostEnum.BAG_ITEM, count);
    }

    [Click]
    void btnDone()
    {
        // With nothing left to pay for, the profit is collected instead of sending a haste request
        // that costs 0.
        if (Price < 1)
            Yard.reqGainActivityProfit(_place.placeId);
        else if (ZRGCommon.isItemEnough(EItemType.CURRENCY, Crystal, Price, popNotEnough: true))
            Yard.reqEndActivity(_place.placeId, ECommonCostEnum.CRYSTAL, Price);
    }
}
