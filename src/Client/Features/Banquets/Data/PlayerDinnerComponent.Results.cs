/*
 * Takes the server's answers about joining a banquet and about results. Where the component keeps
 * state for them, that is changed first, and then the outcome goes to the windows through WinMsg,
 * so listeners already read the new state.
 */
namespace Client.Features.Banquets;

// The server tells each result once.
partial class PlayerDinnerComponent
{
    /// <summary>The server's word for a banquet that has ended.</summary>
    const int Ended = 14801;

    [Handles(OnError = true)]
    internal void retJoinDinner(GS2GC_022_014_RetJoinDinner msg)
    {
        if (msg.errCode == 0)
            Meet(msg.dinnerInfo);
        else if (msg.errCode == Ended)
            Leave(_unsureOf);
        // Sent for refusals too, so listeners have to look at errCode.
        WinMsg.SendMsg(WinMsgType.ON_RET_JOIN_DINNER, msg);
    }

    [Handles]
    internal void retDinnerSettleInfo(GS2GC_022_017_RetDinnerSettleInfo msg)
    {
        // Cleared before the badges are refreshed, since CallsHost reads it through CanSettle.
        currentDinner = null;
        AccountSettingMgr.instance.dinnerFriendIsInvited.clear();
        AccountSettingMgr.instance.dinnerJoinerRepay.clear();
        RefreshBadges();
        WinMsg.SendMsg(WinMsgType.ON_RET_DINNER_SETTLE, new DinnerSettlementInfo(msg.settleInfo));
    }

    [Handles]
    internal static void retDinnerLuckyInfo(GS2GC_022_018_RetDinnerLuckyInfo msg) =>
        WinMsg.SendMsg(WinMsgType.ON_RET_DINNER_LUCKY_SETTLE, new DinnerSettleLuckyInfo(msg.luckyInfo));

    [Handles]
    internal void RetJoinGameSettleList(GS2GC_022_031_RetJoinGameSettleList msg)
    {
        // The waiting reward has been told, so dealLastDinnerEndStatus stops asking for it.
        _hasGameReward = false;
        WinMsg.SendMsg(WinMsgType.ON_RET_DINNER_GAME_LAST_RESULT, msg);
    }

    [Handles(OnError = true)]
    internal void RetDinnerOpenGameSettleInfo(GS2GC_022_043_RetDinnerOpenGameSettleInfo msg) =>
        GoOn(msg.errCode, () => WinMsg.SendMsg(WinMsgType.ON_DINNER_OPEN_GAME_SETTLE, msg.settleInfo));
}
