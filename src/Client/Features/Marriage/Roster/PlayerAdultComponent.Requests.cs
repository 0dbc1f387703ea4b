/*
 * Sends the player's marriage requests and passes the answers on as window messages or wedding
 * notices. Methods that return a task go through Ask, so the caller can wait for the outcome; the
 * others Send and return at once. Accept picks its request by the kind of proposal, and Withdraw
 * by the state of the child's own proposal. Both refusing and accepting mark the proposal as
 * answered, which onRemoveReqMarry reads when the server takes it away.
 */
namespace Client.Features.Marriage;

// In these messages an alliance is a marriage. Most answers tell only how it went: the children change by pushes.
partial class PlayerAdultComponent
{
    public void reqAdultList() => Send(new GC2GS_002_013_ReqAdultList());
    public void reqFirstList() => Send(new GC2GS_020_003_ReqFirstList());
    /// <summary>
    /// The result tells only whether it went well; the partners themselves arrive in
    /// onUpdateAdultTargetInfo, which writes them into the children.
    /// </summary>
    public Task<bool> reqAllianceList(EAdultAllianceStatus allianceType, List<long> idList) =>
        Ask(new GC2GS_020_004_ReqAllianceList(allianceType, idList));
    public Task<bool> reqFullServerMarry(long adultId, EAdultMarriageCostEnum costItem, bool isShare) =>
        Ask(new GC2GS_020_005_ReqFullServerMarry(adultId, costItem, isShare));
    public Task<bool> reqPlayerAssignMarry(long adultId, long targetCid, EAdultMarriageCostEnum costItem, bool isShare) =>
        Ask(new GC2GS_020_006_ReqPlayerAssignMarry(adultId, targetCid, costItem, isShare));
    public void reqCancelAlliance(long adultId) => Send(new GC2GS_020_007_ReqCancelAlliance(adultId));
    public void reqSetAllianceWay(long adultId, EAdultLoveWayEnum allianceType) =>
        Send(new GC2GS_020_008_ReqSetAllianceWay(adultId, allianceType));
    /// <summary>
    /// The answer arrives in OnHowPaid and goes on to the windows as
    /// ON_ADULT_CANCEL_MARRY_REWARD_RET.
    /// </summary>
    public void reqGetCancelAlliance(long adultId) => Send(new GC2GS_020_009_ReqGetCancelAlliance(adultId));
    public Task<bool> reqAgreePlayerAlliance(EAdultMarriageCostEnum costItem, long adultId, long objAdultId) =>
        Ask(new GC2GS_020_010_ReqAgreePlayerAlliance(costItem, adultId, objAdultId));

    /// <summary>
    /// Takes the id of the asking child, not of the own one. The proposal stays in the list until
    /// it is removed by a push or by its deadline.
    /// </summary>
    public void reqRefuseAlliance(long objAdultId)
    {
        // Marked before sending, so that the removal that follows isn't announced to the player as
        // a surprise.
        getReqMarryInfo(objAdultId)?.IsAnswered = true;
        Send(new GC2GS_020_011_ReqRefuseAlliance(objAdultId));
    }

    public void reqAKeyRefuseAlliance()
    {
        _requests.ForEach(static one => one.IsAnswered = true);
        Send(new GC2GS_020_012_ReqAKeyRefuseAlliance());
    }

    public void reqRefreshAllianceCD(long adultId) => Send(new GC2GS_020_013_ReqRefreshAllianceList(adultId));
    public void reqFullServerAlliance(long adultId) => Send(new GC2GS_020_015_ReqFullServerAllianceList(adultId));
    /// <summary>
    /// The message takes the child before the cost, the other way round from the parameters here.
    /// </summary>
    public Task<bool> reqLoveAssignMarry(EAdultMarriageCostEnum costItem, long adultId, bool isShare) =>
        Ask(new GC2GS_020_016_ReqLoveAssignMarry(adultId, costItem, isShare));
    public void reqRefuseLove(long adultId, long targetAdultId) => Send(new GC2GS_020_018_ReqRefuseLove(adultId, targetAdultId));
    public Task<bool> reqReqGainVisitReward(long adultId) => Ask(new GC2GS_020_019_ReqGainVisitReward(adultId));
    public Task<bool> reqAgreeAlliance(EAdultMarriageCostEnum costItem, long adultId, long objAdultId) =>
        Ask(new GC2GS_020_020_ReqAgreeAlliance(costItem, adultId, objAdultId));
    public void reqCancelServerAlliance(long adultId) => Send(new GC2GS_020_021_ReqCancelServerAlliance(adultId));
    public Task<bool> reqAgreeServerAlliance(EAdultMarriageCostEnum costItem, long adultId, long objAdultId) =>
        Ask(new GC2GS_020_022_ReqAgreeServerAlliance(costItem, adultId, objAdultId));
    public void reqEndServerAlliance(long adultId) => Send(new GC2GS_020_023_ReqEndServerAlliance(adultId));
    /// <summary>
    /// The answer replaces the whole reward list in onUpdateVisitReward.
    /// </summary>
    public Task<bool> reqVisitReward() => Ask(new GC2GS_020_024_ReqVisitReward());
    public void reqReqEndPropose(long adultId) => Send(new GC2GS_020_025_ReqEndPropose(adultId));
    /// <summary>
    /// Both ids belong to the asking side: the other player and that player's child.
    /// </summary>
    public void reqEndToMePropose(long cid, long targetAdultId) => Send(new GC2GS_020_026_ReqEndToMePropose(cid, targetAdultId));
    public void reqRefreshVisitReward() => Send(new GC2GS_020_027_ReqRefreshVisitReward());

    /// <summary>Says yes to a proposal of that kind.</summary>
    public async Task<bool> Accept(EAdultProposeMsgEnum kind, EAdultMarriageCostEnum costItem, long adultId, long objAdultId)
    {
        // Kept in a variable because a push may take the proposal out of the list during the wait,
        // and it must still be reachable afterwards.
        var request = getReqMarryInfo(objAdultId);
        // Set before the request goes out, since the removal may come in before the answer does.
        request?.IsAnswered = true;
        // A kind without a case sends nothing and counts as failed.
        var isGood = await (kind switch
        {
            EAdultProposeMsgEnum.LOVE_PROPOSE => reqAgreeAlliance(costItem, adultId, objAdultId),
            EAdultProposeMsgEnum.PLAYER_PROPOSE => reqAgreePlayerAlliance(costItem, adultId, objAdultId),
            EAdultProposeMsgEnum.SERVER_PROPOSE => reqAgreeServerAlliance(costItem, adultId, objAdultId),
            _ => Task.FromResult(false),
        });
        // After a failure the proposal is open again, so its later removal is once more worth a
        // tip.
        request?.IsAnswered = isGood;
        return isGood;
    }

    /// <summary>Whichever proposal the child has made; nothing if it has none.</summary>
    public void Withdraw(AdultInfo adult)
    {
        // A proposal to the whole server has a cancel message of its own, so it is sorted out
        // before the general test.
        if (adult.EAdultProposeStatusEnum == EAdultProposeStatusEnum.SERVER_PROPOSE)
            reqCancelServerAlliance(adult.Id);
        else if (adult.IsProposing)
            reqCancelAlliance(adult.Id);
    }

    /// <summary>
    /// The handlers from here to OnGift keep nothing; they only hand the answer to whichever window
    /// listens.
    /// </summary>
    [Handles] internal static void OnFirsts(GS2GC_020_003_RetFirstList msg) => WinMsg.SendMsg(WinMsgType.ON_ADULT_FIRST_LIST_RET, msg);
    [Handles] internal static void OnAskedPlayer(GS2GC_020_006_RetPlayerAssignMarry msg) =>
        WinMsg.SendMsg(WinMsgType.ON_PLAYER_ASSIGN_MARRY_SUC, msg);
    [Handles] internal static void OnHowPaid(GS2GC_020_009_RetGetCancelAlliance msg) =>
        WinMsg.SendMsg(WinMsgType.ON_ADULT_CANCEL_MARRY_REWARD_RET, msg);
    [Handles]
    internal static void OnGift(GS2GC_020_019_RetGainVisitReward msg) => WinMsg.SendMsg(WinMsgType.ON_ADULT_VISIT_REWARD_GAIN_RET, msg);

    /// <summary>
    /// Three kinds of acceptance have three answers, but each carries the finished marriage and
    /// ends in the same notice.
    /// </summary>
    [Handles] internal static void OnWed(GS2GC_020_010_RetAgreePlayerAlliance msg) => Celebrate(msg.adultAllianceInfo);
    [Handles] internal static void OnWedInLove(GS2GC_020_020_RetAgreeAlliance msg) => Celebrate(msg.adultAllianceInfo);
    [Handles] internal static void OnWedCandidate(GS2GC_020_022_RetAgreeServerAlliance msg) => Celebrate(msg.adultAllianceInfo);

    /// <summary>
    /// Only queues the notice. The partner is written into the child by OnAdultMarried, when the
    /// server pushes the marriage.
    /// </summary>
    static void Celebrate(Common_AdultAllianceInfo marriage) => ZRUINoticeMgr.instance.addDealer(new NoticeDealer_NewAdultMarry(marriage));
}
