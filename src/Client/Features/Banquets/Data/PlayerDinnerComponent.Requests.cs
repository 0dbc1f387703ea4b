/*
 * Sends the player's banquet requests in three ways. Send only passes a request on and leaves the
 * outcome to the reply handlers. Ask gives a task that tells whether the request succeeded, so the
 * caller can wait and decide. Claim builds on Ask for results and refunds, and after a failure
 * asks the server for the state again. reqJoinDinner shares _unsureOf with retEnterDinnerById to
 * mark a query that is a check and not a wish to enter.
 */
namespace Client.Features.Banquets;

partial class PlayerDinnerComponent
{
    /// <summary>
    /// The banquet whose seat is being asked for, or 0 for none. Only reqJoinDinner writes it, and
    /// retEnterDinnerById reads it.
    /// </summary>
    long _unsureOf;

    public void reqEnterDinnerByCId(long cId) => Send(new GC2GS_022_001_ReqEnterDinner(cId));
    public void reqApplyPlayerOnlineList_022_004() => Send(new GC2GS_022_004_ReqApplyPlayerOnlineList());

    /// <param name="targetCid">0 asks all in-laws.</param>
    public void reqApplyMarriageDinner(long targetCid, bool serverShared, bool allianceShared) =>
        Send(new GC2GS_022_005_ReqApplyMarriageDinner(targetCid, serverShared, allianceShared));

    /// <summary>
    /// Also called by the handlers that end a music or wine game, so the result follows without a
    /// step by the player.
    /// </summary>
    public void reqDinnerJoinGameSettle_022_006(long dinnerId) => Claim(new GC2GS_022_006_ReqDinnerJoinGameSettle(dinnerId));
    public void reqMarriageDinnerGame(long dinnerId, int rightTimes) => Send(new GC2GS_022_007_ReqMarriageDinnerGame(dinnerId, rightTimes));
    public void reqEndDinner(long dinnerId) => Send(new GC2GS_022_008_ReqEndDinner(dinnerId));
    public void reqAgreeMarriageDinner(long dinnerId, long applyCid) => Send(new GC2GS_022_009_ReqAgreeMarriageDinner(dinnerId, applyCid));
    public void reqOpenRecordList() => Send(new GC2GS_022_010_ReqOpenRecordList());
    public void reqJoinRecordList() => Send(new GC2GS_022_011_ReqJoinRecordList());
    public void reqTroublePlayerRecordList() => Send(new GC2GS_022_012_ReqTroublePlayerRecordList());
    public void reqRandDinnerList() => Send(new GC2GS_022_013_ReqRandDinnerList());
    /// <summary>
    /// The request takes a list of banquets; here it holds just the one.
    /// </summary>
    public void reqDinnerJoinMsg(long dinnerId) => Send(new GC2GS_022_015_ReqDinnerJoinMsg([dinnerId]));
    public void reqCancelDinnerApply(long dinnerId) => Send(new GC2GS_022_016_ReqCancelDinnerApply(dinnerId));
    public void reqDinnerSettleInfo(long dinnerId) => Claim(new GC2GS_022_017_ReqDinnerSettleInfo(dinnerId));
    public void reqDinnerLuckyInfo(long dinnerId) => Claim(new GC2GS_022_018_ReqDinnerLuckyInfo(dinnerId));
    public void reqConfirmDinnerApplyEnd(long dinnerId) => Send(new GC2GS_022_019_ReqConfirmDinnerApplyEnd(dinnerId));
    public void reqRefuseDinnerApply(long dinnerId) => Send(new GC2GS_022_020_ReqRefuseDinnerApply(dinnerId));
    public void reqMarriagePlayerList() => Send(new GC2GS_022_021_ReqMarriagePlayerList());

    /// <param name="returned">Told once the server has done so.</param>
    public void reqReturnDinnerOpenCost(long dinnerId, Action returned)
    {
        // Done before the answer, so the proposal is not valid any more while the refund is under
        // way. The reset keeps the id, by which the reply is matched. A refusal does not undo the
        // reset here, and returned is then not called.
        openInviteData.reset();
        Claim(new GC2GS_022_022_ReqReturnDinnerOpenCost(dinnerId), returned);
    }

    /// <summary>
    /// True if the request succeeded. The banquet itself does not come with the task but through
    /// retEnterDinnerById.
    /// </summary>
    public Task<bool> reqEnterDinnerById(long dinnerId) => Ask(new GC2GS_022_023_ReqEnterDinnerById(dinnerId));
    public void reqJoinerDinnerList(List<long> joinerCIdList) => Send(new GC2GS_022_024_ReqJoinerDinnerList(joinerCIdList));
    public void reqInviteFriendJoin(long friendCId, long dinnerId) => Send(new GC2GS_022_026_ReqInviteFriendJoin(friendCId, dinnerId));
    public void ReqDinnerGemJoinGame_022_027() => Send(new GC2GS_022_027_ReqDinnerGemJoinGame());
    /// <summary>
    /// Start and end of a game give a task, so that the game can wait for the answer. ReqPlayMusic
    /// in between does not; its reply goes to the windows through RetPlayMusic.
    /// </summary>
    public Task<bool> ReqStartPlayMusic(long dinnerId) => Ask(new GC2GS_022_030_ReqStartPlayMusic(dinnerId));
    public void ReqJoinGameSettleList() => Claim(new GC2GS_022_031_ReqJoinGameSettleList());
    public void ReqPlayMusic(long dinnerId) => Send(new GC2GS_022_032_ReqPlayMusic(dinnerId));
    public Task<bool> ReqEndPlayMusic(long dinnerId) => Ask(new GC2GS_022_033_ReqEndPlayMusic(dinnerId));
    public Task<bool> ReqStartPourWine(long dinnerId) => Ask(new GC2GS_022_035_ReqStartPourWine(dinnerId));
    public Task<bool> ReqEndPourWine(long dinnerId, bool suc) => Ask(new GC2GS_022_036_ReqEndPourWine(dinnerId, suc));
    public Task<bool> ReqOpenGame(EDinnerOpenType openType, bool usShared, bool allianceShared) =>
        Ask(new GC2GS_022_040_ReqOpenGame(openType, usShared, allianceShared));
    public void ReqContinueOpenGame() => Send(new GC2GS_022_041_ReqContinueOpenGame());

    /// <summary>
    /// Nothing is awaited here. The reply comes to RetOpenGameToServe, which passes it on or raises
    /// GameRefused.
    /// </summary>
    public void ReqOpenGameToServe(int curWave, EDinnerOpenGameServeContentType leftDish, EDinnerOpenGameServeContentType rightDish) =>
        Send(new GC2GS_022_042_ReqOpenGameToServe(curWave, leftDish, rightDish));

    public void ReqDinnerOpenGameSettleInfo() => Claim(new GC2GS_022_043_ReqDinnerOpenGameSettleInfo());
    public void ReqEnterDinnerByChat(long dinnerId) => Send(new GC2GS_022_045_ReqEnterDinnerByChat(dinnerId));
    public void ReqCheckDinnerByChat(long dinnerId) => Send(new GC2GS_022_046_ReqCheckDinnerByChat(dinnerId));
    public void ReqUnreadCount() => Send(new GC2GS_022_047_ReqUnreadCount());

    /// <summary>A refused seat may be somebody else's by now; or the player has it, and only the answer was lost.</summary>
    public void reqJoinDinner(long dinnerId, int joinId, int seatIdx) => scope.Run(async () =>
    {
        // Set before the first request and kept until the check below is done, since the handler
        // of that check reads it. If seat 3 at banquet 7 is refused, this is 7 while the banquet
        // is fetched again, and the reply for 7 renews the guests without opening a window.
        _unsureOf = dinnerId;
        // _over is looked at only after the answer, so a banquet that was added to it during the
        // wait is not asked for again.
        if (!await Ask(new GC2GS_022_014_ReqJoinDinner(dinnerId, joinId, seatIdx)) && !_over.Contains(dinnerId))
            await reqEnterDinnerById(dinnerId);
        // From here on a reply for this banquet means entering again.
        _unsureOf = 0;
    });

    /// <summary>Fetches what is due. After a refusal the server tells what still is, since the answer may only have been lost.</summary>
    void Claim(_IKVProtocolStructure request, Action? got = null) => scope.Run(async () =>
    {
        // got runs only after success. Callers that pass none leave the rest to the reply's
        // handler.
        if (await Ask(request))
            got?.Invoke();
        else
            Send(new GC2GS_002_014_ReqDinner());
    });
}
