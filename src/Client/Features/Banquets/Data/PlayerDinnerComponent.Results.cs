using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

// The server tells each result once, so it is shown in its turn wherever the player has gone by then.
partial class PlayerDinnerComponent
{
    [Handles(OnError = true)]
    internal void retJoinDinner(GS2GC_022_014_RetJoinDinner msg)
    {
        if (msg.errCode == 0)
        {
            Meet(msg.dinnerInfo);
            if (Refs.dinnerJoinRefCore.getRef(msg.joinId)?.join_type != EDinnerJoinType.TROUBLE)
                Tell(new NoticeDealer_DinnerJoinSettlement(new(msg.joinId, msg.joinerDinnerCoin, msg.itemList), null));
        }
        WinMsg.SendMsg(WinMsgType.ON_RET_JOIN_DINNER, msg);
    }

    [Handles]
    internal void retDinnerSettleInfo(GS2GC_022_017_RetDinnerSettleInfo msg)
    {
        var report = new DinnerSettlementInfo(msg.settleInfo);
        currentDinner = null;
        AccountSettingMgr.instance.dinnerFriendIsInvited.clear();
        AccountSettingMgr.instance.dinnerJoinerRepay.clear();
        RefreshBadges();
        WinMsg.SendMsg(WinMsgType.ON_RET_DINNER_SETTLE, report);
        Tell(new NoticeDealer_DinnerSettlement(report, () => LeaveSettled(report.mLDinnerId)));
    }

    [Handles]
    internal void retDinnerLuckyInfo(GS2GC_022_018_RetDinnerLuckyInfo msg)
    {
        var luck = new DinnerSettleLuckyInfo(msg.luckyInfo);
        WinMsg.SendMsg(WinMsgType.ON_RET_DINNER_LUCKY_SETTLE, luck);
        Tell(new NoticeDealer_DinnerLuckySettlement(luck, GoOnInHall));
    }

    [Handles]
    internal void RetJoinGameSettleList(GS2GC_022_031_RetJoinGameSettleList msg)
    {
        _hasGameReward = false;
        WinMsg.SendMsg(WinMsgType.ON_RET_DINNER_GAME_LAST_RESULT, msg);
        msg.gameDataList.ForEach(one => Tell(new NoticeDealer_DinnerGameCalcReward(one.gameType, one, GoOnInHall)));
    }

    [Handles(OnError = true)]
    internal void RetDinnerOpenGameSettleInfo(GS2GC_022_043_RetDinnerOpenGameSettleInfo msg) => GoOn(msg.errCode, () =>
    {
        var result = msg.settleInfo;
        WinMsg.SendMsg(WinMsgType.ON_DINNER_OPEN_GAME_SETTLE, result);
        // While the host still stands in the kitchen, that shows it.
        if (GGUIWndSingleDinnerOpenGame.instance.scope.IsEnded)
            Tell(new NoticeDealer_DinnerGameCalcReward(result.gameType, result, GoOnInHall));
    });

    static void Tell(_AZRUINoticeDealer notice) => ZRUINoticeMgr.instance.addDealer(notice);

    /// <summary>Only there one result follows the other.</summary>
    void GoOnInHall()
    {
        if (!GGUIWndDinnerMain.instance.scope.IsEnded)
            dealLastDinnerEndStatus();
    }

    /// <summary>The report has been read. Who still stands in that room goes back to the hall, and nothing else leads there.</summary>
    void LeaveSettled(long dinnerId)
    {
        _over.Add(dinnerId);
        if (GGUIWndDinnerInside.instance.Shows(dinnerId))
            doUIRollBackToDinnerMain();
    }
}
