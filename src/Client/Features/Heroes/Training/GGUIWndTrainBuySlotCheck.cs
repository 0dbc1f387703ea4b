/*
 * Asks the player to confirm one more training slot for crystals. The price is worked out anew at
 * each use from the number of slots owned, and is shown in white or red according to the balance.
 * A press on the invite button checks the balance again, asks a second time if the price is high,
 * then closes the window and sends the request through PlayerTrainComponent.
 */
namespace Client.Features.Heroes;

[Binding("gui/game_gui.qpk", "win_add_hero_training_seat_confirm")]
public sealed class GGUIMonoTrainBuySlotCheck : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnInvite;
    public Label textInviteConsume;
}

/// <summary>Offers the next slot for crystals.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueTrainBuySlotCheck")]
public sealed partial class GGUIWndTrainBuySlotCheck : _A_GGUI_Wnd<GGUIMonoTrainBuySlotCheck>
{
    const long UnknownPrice = 99999, MostWithoutQuestion = 1000;

    public long calBuySlotPrice()
    {
        var owned = PlayerTrainComponent.instance.SlotCount;
        // The key is the number of slots owned, so a player with 3 slots pays by the row for 3.
        // Without a row, 99999 goes on through the same checks as a real price.
        if (GRefdataCoreMgr.instance.priceRefMap.getRef(TimesPriceRefObj.makeKey((long)ETimesPriceType.BUY_TRAIN_SLOT, owned)) is { } row)
            return row.cost_item_formula.CalculateVariableResult();
        Log.Error($"can not read price for {ETimesPriceType.BUY_TRAIN_SLOT} times:{owned}");
        return UnknownPrice;
    }

    public bool checkMoneyEnough() => ZRPlayer.instance.rescourceComp.getValue(ECurrency.CRYSTAL) >= calBuySlotPrice();

    protected override void _onShowWndQX()
    {
        KVCNVCommon.setLabelTxt(wnd.textInviteConsume, calBuySlotPrice());
        KVCNVCommon.setUIObjColor(wnd.textInviteConsume, checkMoneyEnough() ? Color.White : new Color(1, 0, 0));
    }

    [Click]
    void btnInvite()
    {
        var price = calBuySlotPrice();
        if (!ZRGCommon.isItemEnough(EItemType.CURRENCY, (long)ECurrency.CRYSTAL, price, popNotEnough: true))
            return;
        // A price of 1000 is paid at once, 1001 asks first.
        if (price <= MostWithoutQuestion)
            Buy();
        else
            MesMgr.instance.showTwoBtnMes(Text("#1train_buy_slot_confirm{0}", price), Text("#1_cancel"), null, Text("#1_ok"), Buy);
    }

    static void Buy()
    {
        ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueTrainBuySlotCheck));
        PlayerTrainComponent.instance.reqBuySlot();
    }
}
