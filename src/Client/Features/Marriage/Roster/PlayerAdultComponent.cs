/*
 * Keeps the state of the player's grown children and answers queries on it. _dealInit empties the
 * lists, asks the server for them and starts a repeating timer; until onRetAdultList runs, queries
 * find nothing. The timer calls Remind, which reports visits and proposals whose deadline has
 * passed. Of, Sorted and CandidatesFor give new lists, while adults, Requests and getRewardList
 * expose the live ones.
 */
using Client.Features.Consorts;

namespace Client.Features.Marriage;

/// <summary>The player's grown children, the proposals that others have made, and the couples who wait with gifts.</summary>
[PlayerComponent(EPlayerCompType.ADULT, "adultComp", EPlayerCompType.CONSORT)]
public sealed partial class PlayerAdultComponent : _AZRBasicPlayerComponent
{
    public const long LoveBadge = 10030, GiftBadge = 10096;

    readonly List<AdultInfo> _adults = [];
    readonly List<AdultTargetInfo> _requests = [];
    List<Common_VisitRewardInfo> _rewards = [];
    /// <summary>
    /// The tag of the love badge, replaced by the full list and by its own push.
    /// </summary>
    long _lastLoveMs;
    /// <summary>
    /// Null while there is no deadline to report; CountVisits sets it, and Remind clears it when it
    /// asks for new visits.
    /// </summary>
    long? _visitsEnd;
    Scope? _timer;

    public IReadOnlyList<AdultInfo> adults => _adults;

    /// <summary>The proposals of others, in the order in which they came.</summary>
    public IReadOnlyList<AdultTargetInfo> Requests => _requests;

    /// <summary>
    /// The result is a new list, so a caller may change it or alter the children's states while
    /// walking it.
    /// </summary>
    public List<AdultInfo> Of(EAdultAllianceStatus status) => _adults.FindAll(one => one.EChildAllianceState == status);
    public List<AdultInfo> Sorted(EAdultAllianceStatus status) => [.. Of(status).Order(Comparer<AdultInfo>.Create(AdultInfo.sortAdult))];

    /// <summary>Who may answer the proposal: the child that it names, or else every single one that matches.</summary>
    public List<AdultInfo> CandidatesFor(AdultTargetInfo asking) => asking.OurAdultId != AdultTargetInfo.AnyChild
        ? _adults.FindAll(one => one.Id == asking.OurAdultId) : CandidatesFor(asking.ChildTitleRefObj, asking.ChildImageInfoRefObj);

    /// <summary>
    /// Without a title or an image nobody matches, and single children that lack either are passed
    /// over. The asking side goes first into MayMarry, the own child second.
    /// </summary>
    public List<AdultInfo> CandidatesFor(ChildTitleRefObj? title, ChildImageInfoRefObj? image) =>
        title == null || image == null
            ? []
            : Of(EAdultAllianceStatus.SINGLE)
                .FindAll(one =>
                    one is { ChildTitleRefObj: { } own, ChildImageInfoRefObj: { } look }
                    && GRefdataCoreMgr.instance.MayMarry(title.id, image.id, own.id, look.id));

    public AdultInfo? getAdultInfo(long adultId) => _adults.Find(one => one.Id == adultId);
    public AdultInfo? getAdultInfo(Predicate<AdultInfo>? match) => match == null ? null : _adults.Find(match);
    public int getAdultCount() => _adults.Count;
    public int getStateAdultCount(EAdultAllianceStatus status) => Of(status).Count;
    public AdultTargetInfo? getReqMarryInfo(long targetId) => _requests.Find(one => one.Id == targetId);
    public AdultTargetInfo? getReqMarryInfoBySelfId(long selfId) => _requests.Find(one => one.OurAdultId == selfId);
    /// <summary>
    /// A child without consort info matches no id, not even 0, because null equals no number.
    /// </summary>
    public List<AdultInfo> getConsortAdultList(long consortId) => _adults.FindAll(one => one.ConsortInfo?.id == consortId);
    public bool isConsortHasAdult(long consortId) => getConsortAdultList(consortId).Count > 0;
    /// <summary>
    /// A married child whose partner hasn't been told yet isn't counted.
    /// </summary>
    public int calcPlayerMarriageAdultCount(long cId) =>
        Of(EAdultAllianceStatus.MARRIED).Count(one => one.AdultTargetInfo?.playerCId == cId);

    /// <summary>The list itself, from which the visit takes what has been received.</summary>
    public List<Common_VisitRewardInfo> getRewardList() => _rewards;

    /// <summary>
    /// Without a match all children are added: the call then gives null, and null != false is true.
    /// </summary>
    public void addRangeToList(List<AdultInfo>? list, Predicate<AdultInfo>? match = null) =>
        list?.AddRange(_adults.Where(one => match?.Invoke(one) != false));
    public void addRangeToList(List<_IConsortChildShowable>? list, Predicate<AdultInfo>? match = null) =>
        list?.AddRange(_adults.Where(one => match?.Invoke(one) != false));
    public void addRangeToListBySate(List<AdultInfo>? list, EAdultAllianceStatus status) => list?.AddRange(Of(status));
    public void addRangeTargetToList(List<AdultTargetInfo>? list) => list?.AddRange(_requests);
    /// <summary>
    /// The action must not add or remove children, since List.ForEach throws when its list changes.
    /// The variant by state walks a copy.
    /// </summary>
    public void dealAllAdultLisySync(Action<AdultInfo>? action) => _adults.ForEach(one => action?.Invoke(one));
    public void dealAllAdultLisySyncByState(Action<AdultInfo>? action, EAdultAllianceStatus status) =>
        Of(status).ForEach(one => action?.Invoke(one));

    /// <summary>Those of that title who are not of that sex.</summary>
    public void addRangeMatchList(long titleId, int sex, EAdultAllianceStatus status, List<AdultInfo>? list) =>
        list?.AddRange(Of(status).Where(one => one.ChildTitleRefObj?.id == titleId && (int?)one.ChildImageInfoRefObj?.sex != sex));

    public override long getValue(EPlayerValueType type) => type == EPlayerValueType.TITLE_CHILD_COUNT ? getAdultCount() : 0;

    /// <summary>
    /// Serves both the start and the end of the component. Ending the timer here keeps a repeated
    /// init from leaving two of them running.
    /// </summary>
    public void clear()
    {
        _adults.Clear();
        _requests.Clear();
        _rewards = [];
        _timer?.End();
    }

    /// <summary>The login doesn't wait for the answer.</summary>
    protected override void _dealInit()
    {
        clear();
        reqAdultList();
        _timer = scope.Inner();
        _timer.Every(1, Remind);
        setInitDone();
    }

    protected override void _discard() => clear();

    /// <summary>Tells the server once of whatever has run out. Nobody else hears of it before the server answers.</summary>
    void Remind()
    {
        if (_visitsEnd is { } end && AdultClock.SecondsTo(end) <= 0)
        {
            // Cleared before asking, so the request goes out once and not at each tick until the
            // answer comes.
            _visitsEnd = null;
            reqRefreshVisitReward();
        }
        if (_adults.Count == 0)
            return;
        foreach (var adult in _adults)
        {
            // Relies on the order of the enum: whatever isn't above NO_PROPOSE has no running
            // proposal. With a deadline of 103, one second is left at 102.9 and none at 103.0,
            // when the report goes out.
            if (adult.EAdultProposeStatusEnum <= EAdultProposeStatusEnum.NO_PROPOSE || AdultClock.SecondsTo(adult.ProposeTime) > 0)
                continue;
            if (adult.EAdultProposeStatusEnum == EAdultProposeStatusEnum.SERVER_PROPOSE)
                reqEndServerAlliance(adult.Id);
            else
                reqReqEndPropose(adult.Id);
            // Without this the next tick would find the same proposal overdue and report it again.
            adult.SetAdultProposeTimeDone();
        }
        // Searches afresh after each removal, because a foreach would throw once the list changes.
        // A LeftTime of 0, which AdultClock.In gives when no time is left, counts as ended at
        // once.
        while (_requests.Find(static one => AdultClock.SecondsTo(one.LeftTime) <= 0) is { } ended)
        {
            _requests.Remove(ended);
            reqEndToMePropose(ended.playerCId, ended.Id);
        }
    }
}
