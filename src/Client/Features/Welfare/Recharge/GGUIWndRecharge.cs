/*
 * Runs the recharge page: slots with goods, the VIP level with its progress, and the way to the
 * order log. The goods are bound once at init, while the VIP part and the badge are drawn at each
 * show and again on currency and order messages. The log button merely sends a request, and the
 * order window opens when the reply raises ON_GET_PAY_ORDER_LIST. A click on goods shows a tip and
 * starts no purchase.
 */
using Client.Features.City;

namespace Client.Features.Welfare;

[Page(EMainUIView.RECHARGE, typeof(GGUIWndRecharge), typeof(GGUIWndResBar))]
[Node("GQueueMainNodeRecharge", ClosesWith = EFunctionType.RECHARGE), JumpTarget(EMainNodeEffectOp.RECHARGE)]
public sealed partial class GUIAddSceneRecharge : _A_AdditionMainUIScene
{
    /// <summary>
    /// The resource bar is one shared instance, which the welfare page uses too. Without the
    /// matching call on hide, its add buttons would stay disabled there.
    /// </summary>
    protected override void _onShowScene() => GGUIWndResBar.instance.setAddBtnEnable(false);
    protected override void _onHideScene() => GGUIWndResBar.instance.setAddBtnEnable(true);
}

/// <summary>A place on the page, and the goods that it offers.</summary>
public sealed class GGUIMonoGoodsInfo
{
    public long goodsId;
    public GGUIMonoRechargeGoodsItem? monoGoodsItem;
}

[Binding("gui/game_gui.qpk", "win_recharge")]
public sealed class GGUIMonoRecharge : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnRechargeLog, goRedDot, btnPrivilege, btnVipLevel;
    public Label texVipLevel, texVipDesc, texExp;
    public Slider sldExp;
    public List<SceneObject> fullLevelShowList = [], fullLevelHideList = [];
    public List<GGUIMonoGoodsInfo> monoGoodsList = [];
}

/// <summary>The goods that money would buy, and the way to the next VIP level.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndRecharge : _A_GGUI_Wnd<GGUIMonoRecharge>
{
    protected override void _onWndInitDoneQX()
    {
        // A slot needs both an item and a row in the goods table. If the row is absent, the item
        // is hidden, and a slot without an item is passed over.
        foreach (var slot in wnd.monoGoodsList)
            if (slot.monoGoodsItem != null && GRefdataCoreMgr.instance.phpGoodsRefCore.getRef(slot.goodsId) is { } goods)
                new GGUIWndRechargeGoodsItem(slot.monoGoodsItem)
                {
                    onClickItem = static _ => CenterTip.Show("#1_player_coming_soon"),
                }.setInfo(goods);
            else
                slot.monoGoodsItem?.Object.Active = false;
    }

    protected override void _onShowWndQX()
    {
        // Passing VIP_EXP gets through the filter meant for currency messages, so the VIP part is
        // drawn on showing.
        ShowVip(ECurrency.VIP_EXP);
        ShowBadge();
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueMainNodeRecharge));

    [Listen(WinMsgType.ON_PLAYER_RES_CHANGE)]
    void ShowVip(ECurrency changed)
    {
        if (changed != ECurrency.VIP_EXP)
            return;
        wnd.texVipLevel.Say("#1_vip", Vip.Level);
        wnd.fullLevelShowList.ShowIf(Vip.Next == null);
        wnd.fullLevelHideList.ShowIf(Vip.Next != null);
        // No next level means that the top is reached. The bar is set to full and the method ends
        // here, since the rest needs the next level's goal.
        if (Vip.Next is not { } next)
        {
            wnd.sldExp.Value = 1;
            wnd.texExp.Text = "MAX";
            return;
        }
        wnd.texVipDesc.Text = Vip.WayTo(next);
        // The cast keeps the fraction, since two whole numbers would divide to 0 until the goal is
        // reached. With 150 of 600 the bar stands at 0.25.
        wnd.sldExp.Value = (float)((double)Vip.Exp / next.vip_exp);
        wnd.texExp.Say("#1_vip_exp", Vip.Exp.ToLargeString(), next.vip_exp.ToLargeString());
    }

    [Listen(WinMsgType.ON_ORDER_CHANGE)] void ShowBadge() => wnd.goRedDot.Active = PlayerRechargeComponent.instance.isHaveUnFinishOrder;

    [Listen(WinMsgType.ON_GET_PAY_ORDER_LIST)]
    void OpenOrders()
    {
        ShowBadge();
        new GQueueAddNodeRechargeOrder().Open();
    }

    [Click] void btnRechargeLog() => PlayerRechargeComponent.instance.reqOrderList();
    [Click, Click("btnVipLevel")] void btnPrivilege() => new GQueueAddNodeVipPrivilege().Open();
}
