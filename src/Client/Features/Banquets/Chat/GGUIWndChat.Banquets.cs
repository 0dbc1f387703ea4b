using Client.Features.Banquets;

namespace Client.Features.Chat;

partial class GGUIWndChat
{
    [Listen(WinMsgType.ON_RET_ENTER_DINNER)] static void EnterBanquet(DinnerInfo banquet) => ZRGUIQueueMgr.instance.AddNode(new GQueueMainNodeDinnerInside(banquet));
    [Listen(WinMsgType.ON_DINNER_ADD)] static void OnBanquetOpened(DinnerInfo banquet) => PlayerDinnerComponent.instance.checkMarriageOpenSucTip(() => EnterBanquet(banquet));
}
