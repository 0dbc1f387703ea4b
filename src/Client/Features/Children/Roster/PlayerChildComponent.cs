/*
 * Keeps the list of children, answers questions about it and asks the server for hearts that have
 * fallen due. _dealInit empties the list, requests a new one and starts a timer that looks at the
 * countdowns once a second. The message handlers of this class fill and change the list, and clear
 * empties it and ends the timer.
 */
using Client.Features.Consorts;

namespace Client.Features.Children;

/// <summary>The player's children, in the order in which they came. Only the server changes them.</summary>
[PlayerComponent(EPlayerCompType.CHILD, "childComp", EPlayerCompType.CONSORT, EPlayerCompType.BASIC_INFO)]
public sealed partial class PlayerChildComponent : _AZRBasicPlayerComponent
{
    readonly List<ChildInfo> _children = [];
    Scope? _timer;

    /// <summary>
    /// A view of the live list, not a copy: later changes show in it, and a change during a foreach
    /// over it makes that loop throw.
    /// </summary>
    public IReadOnlyList<ChildInfo> childInfoList => _children;
    public static int Seats => (int)ZRPlayer.instance.playerInfo[EPlayerParam.CHILD_SEAT_COUNT];
    public static long VitalityLimit => ZRPlayer.instance.playerPropertyMgr.getValue(EPlayerPropertyType.CHILD_VITALITY_LIMIT);

    /// <summary>The eldest first.</summary>
    public List<ChildInfo> ByAge => [.. _children.Order(Comparer<ChildInfo>.Create(ChildInfo.sortByGetTime))];

    /// <summary>
    /// A child that meets several of the conditions counts once.
    /// </summary>
    [Badge(10027)]
    int Waiting => countChild(static child => child.Vitality == VitalityLimit || child.Name == "" || child.Period == EChildPeriod.ADULT);

    public ChildInfo? getChildInfo(long childId) => _children.Find(child => child.id == childId);
    /// <summary>
    /// The eldest without a name comes first, then the eldest of all; null if there are no
    /// children.
    /// </summary>
    public ChildInfo? getDefaultChild() => ByAge.Find(static child => child.Name == "") ?? ByAge.FirstOrDefault();
    public int getChildCount() => _children.Count;
    /// <summary>
    /// Together with the next count this splits the pupils by vitality; children without a name or
    /// already grown are in neither.
    /// </summary>
    public int getChildCountByVitality() => countChild(static child => child is { IsPupil: true, Vitality: 0 });
    public int getChildCountByTrain() => countChild(static child => child is { IsPupil: true, Vitality: > 0 });
    /// <summary>
    /// Without a predicate the comparison is null != false, which is true, so every child counts.
    /// </summary>
    public int countChild(Predicate<ChildInfo>? match = null) => _children.Count(child => match?.Invoke(child) != false);
    public List<ChildInfo> getConsortChildList(long consortId) => _children.FindAll(child => child.MotherInfo?.id == consortId);
    public void addRangeToList(List<ChildInfo>? list) => list?.AddRange(_children);
    public void addRangeToList(List<_IConsortChildShowable>? list, Predicate<ChildInfo>? match) =>
        list?.AddRange(_children.Where(child => match?.Invoke(child) != false));
    public void dealAllChildLisySync(Action<ChildInfo>? action) => _children.ForEach(child => action?.Invoke(child));

    /// <summary>True when every seat is taken.</summary>
    public bool childLimitCheck() => _children.Count >= Seats;

    public override long getValue(EPlayerValueType type) => type == EPlayerValueType.CHILD_COUNT ? getChildCount() : 0;

    public void clear()
    {
        _children.Clear();
        _timer?.End();
    }

    protected override void _dealInit()
    {
        // Ends the timer of an earlier start, which would otherwise go on beside the new one.
        clear();
        Send(new GC2GS_002_011_ReqChildrenList());
        _timer = scope.Inner();
        _timer.Every(1, AskForDueHearts);
    }

    protected override void _discard() => clear();

    void AskForDueHearts()
    {
        // Told 5000 ms at clock 100, a child falls due at 105 and is asked for on the first tick
        // after that. NoCountdown has to be tested apart: its -1 puts CountdownTime in the past,
        // so it would look due at once. IsReqTime then holds back further requests.
        foreach (var child in _children)
            if (child is { IsReqTime: false, LeftMs: not ChildInfo.NoCountdown } && child.CountdownTime < Time.Real)
            {
                reqChildVitalityLeftMs(child.id);
                child.IsReqTime = true;
            }
    }
}
