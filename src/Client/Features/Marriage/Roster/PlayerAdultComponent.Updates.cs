/*
 * Applies what the server tells to the children, the proposals and the visit rewards, and then
 * informs windows and badges. onRetAdultList rebuilds the state from a full answer, and the push
 * handlers change single entries through the same methods. Children are looked up by id, so a
 * marriage or a candidate list for an unknown child is dropped.
 */
namespace Client.Features.Marriage;

partial class PlayerAdultComponent
{
    static RefdataRedTipMgr Badges => RefdataRedTipMgr.instance;

    [Handles(OwnErrors = true)]
    public void onRetAdultList(GS2GC_002_013_RetAllianceList msg)
    {
        // A failed answer leaves the present lists as they are.
        if (msg.errCode != 0)
            return;
        // Must come before the children, because onUpdateAdultBaseInfo puts this time on the love
        // badge.
        _lastLoveMs = msg.lastAdultLoveTimeMs;
        _adults.Clear();
        msg.adultList.ForEach(told => onUpdateAdultBaseInfo(told, isInit: true));
        _requests.Clear();
        msg.toMeReqList.ForEach(onUpdateReqMarryInfo);
        _rewards = [];
        // Must come after the children, which it looks up by id.
        msg.adultAllianceList.ForEach(OnAdultMarried);
        Badges.setTagByRefRedTipId(LoveBadge, _lastLoveMs);
        // Runs after the badge is set, to mark it read again when no child is in love.
        ForgetLove();
        CountVisits(msg.visitRewardCount, msg.visitRewardRemainMs);
    }

    public void onUpdateAdultBaseInfo(Common_AdultInfo? told, bool isInit)
    {
        if (told == null)
            return;
        var known = getAdultInfo(told.adultId);
        var adult = known ?? new();
        // Read before UpdateBaseInfo overwrites it. It is null for a new child, so one that
        // arrives already in LOVE counts as a change.
        var was = known?.EChildAllianceState;
        var hadAsked = adult.HasAsked;
        adult.UpdateBaseInfo(told);
        if (known == null)
            _adults.Add(adult);
        if (known == null && !isInit)
            WinMsg.SendMsg(WinMsgType.CUSTOM_RELOAD);
        // A child that was in LOVE and still is falls to the second branch, where ForgetLove finds
        // a count of at least 1 and does nothing.
        if (was != EAdultAllianceStatus.LOVE && told.MarriageStatus == EAdultAllianceStatus.LOVE)
        {
            Badges.setTagByRefRedTipId(LoveBadge, _lastLoveMs);
            WinMsg.SendMsg(WinMsgType.ON_ADULT_INFO_LOVE, adult);
        }
        else if (was == EAdultAllianceStatus.LOVE)
            ForgetLove();
        WinMsg.SendMsg(WinMsgType.ON_ADULT_INFO_CHANGE, adult);
        // A proposal that is over may have ended in a wedding or a failure, and only the news
        // lists tell which.
        if (hadAsked && !adult.HasAsked && !isInit)
            AskForNews();
    }

    /// <summary>Takes the badge away with the last couple, since there is no list any more in which the player could look at it.</summary>
    void ForgetLove()
    {
        if (getStateAdultCount(EAdultAllianceStatus.LOVE) == 0)
            Badges.setReadByRefRedTipId(LoveBadge);
    }

    public void onUpdateReqMarryInfo(Common_ToMeReqInfo? told)
    {
        if (told == null)
            return;
        // The asking child's id is the key: a proposal told again is updated in its place and
        // keeps its IsAnswered mark.
        if (getReqMarryInfo(told.reqAdultId) is not { } request)
        {
            request = new();
            _requests.Add(request);
        }
        request.updateInfo(told);
        WinMsg.SendMsg(WinMsgType.ON_ADULT_MARRY_REQ_LIST_CHANGE);
    }

    public void onRemoveReqMarry(long reqId)
    {
        var gone = getReqMarryInfo(reqId);
        // An id that is no longer known gives null, which matches no entry, so a proposal that
        // Remind has already dropped brings no tip.
        _requests.RemoveAll(one => one == gone);
        // Who was about to answer would see the page change without a word.
        if (gone is { IsAnswered: false } && AdultClock.SecondsTo(gone.LeftTime) > 0
            && ZRGUIQueueMgr.instance.Nodes.Any(static one => one is GQueueAdultMarryReqList or GQueueAdultLoveList))
            CenterTip.Show("#1_adult_request_gone", gone.PlayerName.Quoted());
        WinMsg.SendMsg(WinMsgType.ON_ADULT_MARRY_REQ_LIST_CHANGE);
    }

    public void OnAdultMarried(Common_AdultAllianceInfo told) => getAdultInfo(told.adultId)?.UpdateTargetInfo(told);

    [Handles] internal void OnChanged(GS2GC_020_050_OnAdultInfo msg) => onUpdateAdultBaseInfo(msg.adultInfo, isInit: false);
    [Handles] internal void OnAsked(GS2GC_020_051_OnToMeReqInfo msg) => onUpdateReqMarryInfo(msg.toMeReqInfo);
    [Handles] internal void OnNoLongerAsked(GS2GC_020_052_OnRemoveToMeReqInfo msg) => onRemoveReqMarry(msg.targetAdultId);
    [Handles] internal void OnMarried(GS2GC_020_056_OnAdultMarried msg) => OnAdultMarried(msg.marriedInfo);
    /// <summary>
    /// Only stored; the badge takes it up when the next child turns to LOVE.
    /// </summary>
    [Handles]
    internal void OnUpdateLastAdultLoveTimeMs(GS2GC_020_057_OnUpdateLastAdultLoveTimeMs msg) => _lastLoveMs = msg.lastAdultLoveTimeMs;
    [Handles(Then = WinMsgType.ON_ADULT_VISIT_REWARD_CHG)]
    internal void onUpdateVisitReward(GS2GC_020_024_RetVisitReward msg) => _rewards = msg.rewardList;

    [Handles]
    internal static void onAttrChangeByMarried(GS2GC_004_060_OnPlayerAttrChgedByMarried msg) =>
        GUIAddSceneAdultMarryTip.instance.EnterScene(msg.selfAdult, msg.targetAdult);

    [Handles]
    internal void onUpdateAdultTargetInfo(GS2GC_020_004_RetAllianceList msg)
    {
        // The children are updated first, so that listeners already find the new partners in them.
        msg.adultAllianceList.ForEach(OnAdultMarried);
        WinMsg.SendMsg(WinMsgType.ON_ADULT_TARGET_INFO_LIST_RET, msg.adultAllianceList);
    }

    [Handles]
    internal void onFullServerMarryUpdate(GS2GC_020_055_OnRefreshServerAllianceList msg)
    {
        if (getAdultInfo(msg.adultId) is not { } adult)
            return;
        adult.UpdateFullServerList(msg.adultAllianceList);
        WinMsg.SendMsg(WinMsgType.ON_ADULT_FULL_SERVER_MARRY_LIST_RET, adult);
    }

    [Handles]
    internal void OnRefreshVisitReward(GS2GC_020_058_OnRefreshVisitReward msg)
    {
        CountVisits(msg.visitRewardCount, msg.visitRewardRemainMs);
        // They are others than before.
        reqVisitReward();
    }

    void CountVisits(int count, long restMs)
    {
        // Both parts are rounded up: 1500 ms told at 100.2 gives 2 + 101 = 103, not before the
        // true end at 101.7. This also arms Remind again.
        _visitsEnd = AdultClock.SafelyIn(restMs);
        Badges.setCountByRefRedTipId(GiftBadge, count);
    }
}
