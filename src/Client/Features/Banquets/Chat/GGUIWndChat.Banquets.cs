/*
 * Opens a banquet's window on an entry message, and for an added banquet hands that opening to the
 * marriage tip as a callback.
 */
using Client.Features.Banquets;

namespace Client.Features.Chat;

partial class GGUIWndChat
{
    [Listen(WinMsgType.ON_RET_ENTER_DINNER)] static void EnterBanquet(DinnerInfo banquet) => new GQueueMainNodeDinnerInside(banquet).Open();
    [Listen(WinMsgType.ON_DINNER_ADD)]
    static void OnBanquetOpened(DinnerInfo banquet) => PlayerDinnerComponent.instance.checkMarriageOpenSucTip(() => EnterBanquet(banquet));
}
