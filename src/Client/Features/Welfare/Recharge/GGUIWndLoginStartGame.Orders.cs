using Client.Features.Welfare;

namespace Client.Login;

partial class GGUIWndLoginStartGame
{
    static partial void AskAboutOrders()
    {
        var (orders, texts) = (PlayerRechargeComponent.instance, TextTranslate.instance);
        if (orders.isHaveUnFinishOrder)
            MesMgr.instance.showTwoBtnMes(
                texts.getLanguage("#1_recharge_have_unfinished_order_msg"), texts.getLanguage("#1_cancel"), null, texts.getLanguage("#1_ok"), () => orders.reqOrderList(Open));

        static void Open()
        {
            ZRGUIQueueMgr.instance.AddNode(new GQueueMainNodeRecharge());
            ZRGUIQueueMgr.instance.AddNode(new GQueueAddNodeRechargeOrder());
        }
    }
}
