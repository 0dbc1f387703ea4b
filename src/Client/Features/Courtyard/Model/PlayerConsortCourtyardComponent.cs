/*
 * Keeps the state of the player's courtyard: places by id, visits of dear consorts, quarrels and
 * the yard's level, handed to the windows as read-only views. _dealInit requests this state and
 * reports the component ready at once, so readers must cope with empty collections and a null
 * curConsortYardRef. Who is busy, who cools down and what can be done is worked out from the
 * collections on each call, and Matters counts the reasons for the badge from the same answers.
 * PlayQuarrels opens one quarrel per call, and PassOver marks those it must skip from then on.
 */
using Client.Features.Consorts;

namespace Client.Features.Courtyard;

/// <summary>The courtyard, as the server last told of it.</summary>
[PlayerComponent(EPlayerCompType.CONSORT_YARD, "consortYardComp")]
public sealed partial class PlayerConsortCourtyardComponent : _AZRBasicPlayerComponent
{
    readonly Dictionary<long, ConsortYardPlaceInfo> _places = [];
    /// <summary>Quarrels that were closed without an answer; they come again after the next login.</summary>
    readonly HashSet<long> _passedOver = [];
    List<ConferConsortActivityInfo> _visits = [];
    List<Common_ConsortEventDialog> _quarrels = [];
    int _waitingProfits;

    /// <summary>0 while it is locked.</summary>
    public long yardLevel { get; private set; }
    public ConsortYardRefObj? curConsortYardRef { get; private set; }
    public IReadOnlyDictionary<long, ConsortYardPlaceInfo> placeList => _places;
    public IReadOnlyList<Common_ConferConsortActivityProfit> activityProfitList { get; private set; } = [];
    public IReadOnlyList<Common_CyActivityOtherConsortConfer> otherConsortList { get; private set; } = [];
    public IReadOnlyList<ConferConsortActivityInfo> conferConsortActivity => _visits;
    public IReadOnlyList<Common_ConsortEventDialog> dialogInfoList => _quarrels;
    /// <summary>
    /// The subtraction binds before ??, so a missing row makes the difference null and the result
    /// 0. A place_count of 4 with 3 places gives 1.
    /// </summary>
    public int canBuildingTimes => curConsortYardRef?.place_count - _places.Count ?? 0;

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    [Badge(10092)]
    int Matters
    {
        get
        {
            // Each entry is a kind of matter and not an item: three quarrels and two finished
            // places together add 2 to the badge, not 5.
            bool[] matters =
            [
                isCanUpgradeConsortYard(),
                HasUnopenActivity,
                canBuildingTimes > 0,
                HasPlace(EConsortActivityStatus.DONE),
                _waitingProfits > 0,
                _quarrels.Count > 0,
            ];
            return matters.Count(static isSo => isSo);
        }
    }

    /// <summary>
    /// The comparison is strict: with a cy_activity_consort_count of 3, three free consorts give
    /// false and four give true. A missing general row makes it false as well.
    /// </summary>
    bool HasUnopenActivity =>
        HasPlace(EConsortActivityStatus.NONE)
        && PlayerConsortComponent.instance.countConsort(one => !getConsortInActivity(one.id)) > Tables.general?.cy_activity_consort_count;

    public bool isBuildedPlace(long placeId) => _places.ContainsKey(placeId);

    /// <summary>
    /// Looks through the places whatever their status, so a consort listed at a finished place
    /// still counts as being in an activity.
    /// </summary>
    public bool getConsortInActivity(long consortId) =>
        _places.Values.Any(place => place.consortInfoList.Exists(one => one.consortId == consortId));

    /// <returns>The index in <see cref="conferConsortActivity"/>, or -1.</returns>
    public int isConsortInCoolDown(long consortId) =>
        _visits.FindIndex(one =>
            one.consortId == consortId && one.cooldownEndTimeMs > QXGame.instance.ServerTimeMs && one.consortInfo is { IsConfer: false });

    /// <summary>
    /// The index is -1 when nobody cools down, and ElementAtOrDefault turns that into null instead
    /// of throwing.
    /// </summary>
    public ConferConsortActivityInfo? CoolDownOf(long consortId) => _visits.ElementAtOrDefault(isConsortInCoolDown(consortId));

    public bool HasPlace(EConsortActivityStatus status) => _places.Values.Any(place => place.status == status);
    public bool isCanUpgradeConsortYard() => getCanUpgradeYardRefObj() != null;

    public ConsortYardRefObj? getCanUpgradeYardRefObj() => Tables.YardInReach(yardLevel, ZRPlayer.instance.context);

    /// <summary>How many dear consorts there can be at the best level of the courtyard.</summary>
    public int getMyLoveConsortNum() => Tables.consortYardRefCore.refList.Select(static row => row.confer_count).DefaultIfEmpty().Max();

    /// <summary>
    /// Only an exact match counts: where the rows have 1 and 3, asking for 2 gives 0, just as an
    /// empty table does.
    /// </summary>
    public int getLevelByLoveConsortNum(int num) =>
        (int)(Tables.consortYardRefCore.refList.Find(row => row.confer_count == num)?.level ?? 0);

    public float getSpecRate(long specId, long charm, bool isSame) => Tables.SpecRate(specId, charm, isSame);

    public ConsortSpecLvlRefObj? getSpecLvlByCharm(long specId, long charm) => Tables.SpecLevel(specId, charm);

    /// <summary>
    /// A rate outside 1 to 5 and a missing general row both end in a new, empty index, so callers
    /// don't get null.
    /// </summary>
    public GSpriteIndex getProfitRateSprite(int rate) => rate switch
    {
        1 => Tables.general?.cy_consort_x1,
        2 => Tables.general?.cy_consort_x2,
        3 => Tables.general?.cy_consort_x3,
        4 => Tables.general?.cy_consort_x4,
        5 => Tables.general?.cy_consort_x5,
        _ => null
    } ?? new();

    public void UpgradeIfDue()
    {
        // The level sent is the present one, not that of the row that came into reach.
        if (isCanUpgradeConsortYard())
            reqUpgradeConsortYard((int)yardLevel);
    }

    /// <summary>Plays the waiting quarrels one after another, from the next frame on.</summary>
    /// <param name="then">Comes after the last one, or at once.</param>
    public void PlayQuarrels(Action? then = null) => scope.Run(async () =>
    {
        // Takes the first in list order that isn't passed over: of 7, 8 and 9 with 7 passed over,
        // 8 is opened. It carries then along, which is invoked here only when none is left.
        if (_quarrels.Find(one => !_passedOver.Contains(one.id)) is not { } next)
        {
            then?.Invoke();
            return;
        }
        await scope.NextFrame();
        new GQueueSchemingDialogue(next, then).Open();
    });

    /// <summary>Not one that a new login has interrupted: that comes again.</summary>
    internal void PassOver(Common_ConsortEventDialog quarrel)
    {
        // A quarrel that the list no longer contains isn't marked, so PlayQuarrels can still pick
        // its id from a newer list.
        if (_quarrels.Contains(quarrel))
            _passedOver.Add(quarrel.id);
    }

    /// <summary>The login doesn't wait for the answer.</summary>
    protected override void _dealInit()
    {
        Send(new GC2GS_002_043_ReqConsortYard());
        setInitDone();
    }
}
