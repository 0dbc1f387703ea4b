/*
 * Asks the player about paid but undelivered orders and, on consent, requests the order list,
 * whose arrival opens the recharge page and then the order window.
 */
using Client.Features.Welfare;

namespace Client.Login;

partial class GGUIWndLoginStartGame
{
    static partial void AskAboutOrders()
    {
        if (PlayerRechargeComponent.instance.isHaveUnFinishOrder)
            Alert.Ask("#1_recharge_have_unfinished_order_msg", static () => PlayerRechargeComponent.instance.reqOrderList(Open), "#1_ok");

        static void Open()
        {
            new GQueueMainNodeRecharge().Open();
            new GQueueAddNodeRechargeOrder().Open();
        }
    }
}
