/*
 * Takes the server's banquet replies and turns them into window messages, state of this component
 * or further requests. Replies that lead into a banquet pass through Meet, which keeps one
 * DinnerInfo for each id, and Enter then announces it. Replies to game steps pass through GoOn,
 * which carries on or raises GameRefused. The end of a music or wine game asks for the settlement,
 * and that reply brings popularity and result.
 */
namespace Client.Features.Banquets;

partial class PlayerDinnerComponent
{
    /// <summary>
    /// A step of a game was refused, and the player has been told why. The game must close itself, since it has no back key.
    /// </summary>
    public event Action? GameRefused;

    [Handles] internal void retEnterDinnerByCId(GS2GC_022_001_RetEnterDinner msg) => Enter(msg.dinnerInfo);

    [Handles]
    internal void retEnterDinnerById(GS2GC_022_023_RetEnterDinnerById msg)
    {
        // While reqJoinDinner checks on a refused seat, _unsureOf holds that banquet's id. The
        // answer then only renews the data, unless the banquet's window is showing, so that the
        // player is not led into a window by a mere check. For other ids the reply means entering.
        if (msg.dinnerInfo.id != _unsureOf || GGUIWndDinnerInside.instance.Shows(_unsureOf))
            Enter(msg.dinnerInfo);
        else
            Meet(msg.dinnerInfo);
    }

    [Handles(OnError = true)]
    internal void retEnterDinnerByChat(GS2GC_022_045_RetEnterDinnerByChat msg)
    {
        // A refusal must carry dinnerInfo as well, since the failure message takes its id from
        // there.
        if (msg.errCode == 0)
            Enter(msg.dinnerInfo);
        else
            WinMsg.SendMsg(WinMsgType.ON_RET_ENTER_DINNER_BY_CHAT_FAILED, msg.dinnerInfo.id);
    }

    [Handles(Then = WinMsgType.ON_RET_TO_ME_APPLY_LIST)]
    internal void retToMeApplyList(GS2GC_022_004_RetApplyPlayerOnlineList msg) => applyPlayerOnlineList = msg.applyList;
    /// <summary>
    /// Passed on whole and not kept here, so a window must be listening when the reply comes.
    /// </summary>
    [Handles] internal static void retApplyMarriageDinner(GS2GC_022_005_RetApplyMarriageDinner msg) =>
        WinMsg.SendMsg(WinMsgType.ON_RET_APPLY_MARRIAGE_DINNER, msg);
    [Handles]
    internal static void retDinnerJoinMsg(GS2GC_022_015_RetDinnerJoinMsg msg) => WinMsg.SendMsg(WinMsgType.ON_RET_JOIN_APPLY, msg.msgList);
    [Handles] internal static void retMarriagePlayerList(GS2GC_022_021_RetMarriagePlayerList msg) =>
        WinMsg.SendMsg(WinMsgType.ON_RET_MARRIAGE_PLAYER_LIST, msg.playerList);
    [Handles] internal static void retJoinerDinnerList(GS2GC_022_024_RetJoinerDinnerList msg) =>
        WinMsg.SendMsg(WinMsgType.ON_RET_JOINER_DINNER_LIST, msg.ownerCidList);
    [Handles]
    internal static void RetPlayMusic(GS2GC_022_032_RetPlayMusic msg) => WinMsg.SendMsg(WinMsgType.ON_RET_DINNER_GAME_MUSIC_PLAY, msg);
    [Handles] internal static void retCheckDinnerByChat(GS2GC_022_046_RetCheckDinnerByChat msg) =>
        WinMsg.SendMsg(WinMsgType.ON_RET_CHECK_DINNER, msg.dinnerId, msg.joinerCount, msg.isOpen);
    [Handles] internal void RetUnreadCount_022_047(GS2GC_022_047_RetUnreadCount msg) =>
        _onSetUnreadDinnerRecord(msg.openCount, msg.joinCount, msg.troublerCount);

    [Handles]
    internal static void retOpenRecordList(GS2GC_022_010_RetOpenRecordList msg) =>
        WinMsg.SendMsg(WinMsgType.ON_RET_DINNER_OPEN_RECORD, msg.recordList.ConvertAll(static one => new DinnerSettlementInfo(one)));

    [Handles]
    internal static void retJoinRecordList(GS2GC_022_011_RetJoinRecordList msg) =>
        WinMsg.SendMsg(WinMsgType.ON_RET_DINNER_JOIN_RECORD, msg.recordList.ConvertAll(static one => new DinnerJoinRecord(one)));

    [Handles]
    internal static void retTroublePlayerRecordList(GS2GC_022_012_RetTroublePlayerRecordList msg) =>
        WinMsg.SendMsg(WinMsgType.ON_RET_DINNER_ENEMY_RECORD, msg.recordList.ConvertAll(static one => new DinnerRecordPlayer(one)));

    /// <summary>
    /// Replaces the whole list, so entries of an earlier reply do not stay behind.
    /// </summary>
    [Handles(Then = WinMsgType.ON_RET_OTHER_DINNER_LIST)]
    internal void retRandDinnerList(GS2GC_022_013_RetRandDinnerList msg) =>
        messengerList = msg.dinnerList.ConvertAll(static one => new DinnerMessenger(one));

    [Handles]
    internal void retReturnDinnerOpenCost(GS2GC_022_022_RetReturnDinnerOpenCost msg)
    {
        // A refund for another proposal must not wipe the one that the player has now.
        if (openInviteData.dinnerId == msg.id)
            openInviteData.reset();
    }

    [Handles(Then = WinMsgType.ON_RET_DINNER_INVITE_JOIN)]
    internal void retInviteFriendJoin(GS2GC_022_026_RetInviteFriendJoin msg)
    {
        CenterTip.Show("#1_dinner_invite_join_success");
        // DinnerMemory ties its players to the current banquet, so an invitation to another one is
        // not remembered. The tip above is shown in both cases.
        if (msg.dinnerId == currentDinner?.id)
            AccountSettingMgr.instance.dinnerFriendIsInvited.doInvitedFirend(msg.friendCid);
    }

    [Handles(Then = WinMsgType.ON_RET_DINNER_GEM_JOIN_GAME)]
    internal void retDinnerGemJoinGame(GS2GC_022_027_RetDinnerGemJoinGame msg)
    {
        dinnerGemJoinCount = msg.dinnerGemJoinCount;
        remainDinnerGemRecoverMs = msg.remainDinnerGemRecoverMs;
    }

    /// <summary>
    /// This reply only closes the game. The result comes from the settlement, which is asked for at
    /// once with the same banquet id.
    /// </summary>
    [Handles] internal void RetEndPlayMusic(GS2GC_022_033_RetEndPlayMusic msg) => reqDinnerJoinGameSettle_022_006(msg.gameData.dinnerId);
    [Handles] internal void RetEndPourWine(GS2GC_022_036_RetEndPourWine msg) => reqDinnerJoinGameSettle_022_006(msg.dinnerId);
    [Handles(OnError = true)] internal void RetOpenGameToServe(GS2GC_022_042_RetOpenGameToServe msg) =>
        GoOn(msg.errCode, () => WinMsg.SendMsg(WinMsgType.ON_DINNER_OPEN_TO_SERVE, msg));

    [Handles(OnError = true)]
    internal void retDinnerJoinGameSettle(GS2GC_022_006_RetDinnerJoinGameSettle msg) => GoOn(msg.errCode, () =>
    {
        // Windows get the popularity first and the result second, and neither if the step was
        // refused.
        WinMsg.SendMsg(WinMsgType.ON_RET_DINNER_GAME_ADD_POPULARITY, msg.gameData.popularity);
        WinMsg.SendMsg(WinMsgType.ON_RET_DINNER_JOIN_GAME_SETTLE, msg.gameData);
    });

    /// <summary>
    /// Code 0 runs next; any other code raises GameRefused. The null test is for the event, which
    /// is null while nobody listens.
    /// </summary>
    void GoOn(int errCode, Action next) => (errCode == 0 ? next : GameRefused)?.Invoke();

    /// <summary>
    /// Meet runs before the message is sent, so listeners get an object that is already up to date.
    /// </summary>
    void Enter(Common_DinnerInfo told) => WinMsg.SendMsg(WinMsgType.ON_RET_ENTER_DINNER, Meet(told));

    /// <summary>Updates a banquet that is known in place, since windows hold it, also those to which the way back leads.</summary>
    DinnerInfo Meet(Common_DinnerInfo told)
    {
        // A new DinnerInfo runs updateInfo in its constructor, so only a known one needs the call
        // here.
        if (_met.TryGetValue(told.id, out var known))
            known.updateInfo(told);
        else
            _met[told.id] = known = new(told);
        return known;
    }
}
