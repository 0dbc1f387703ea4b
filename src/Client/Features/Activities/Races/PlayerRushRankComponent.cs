/*
 * Holds the known races, ticks their countdowns each frame and tells listeners when one enters a
 * new phase. _dealInit starts the ticking and asks the server for the list; answers go through
 * Store, which updates a known race or adds a new one. A phase change runs from RushRankInfo.Enter
 * to Tell, which calls the callbacks that Watch has hooked up and, at the close, drops the race
 * and asks for the list again.
 */
namespace Client.Features.Activities;

/// <summary>The races. It asks for them again whenever one has changed its phase.</summary>
[PlayerComponent(EPlayerCompType.RUSH_RANK, "rushRankComp", EPlayerCompType.COMMON_ACTIVITY, EPlayerCompType.TIME_LIMIT_REWARD)]
public sealed partial class PlayerRushRankComponent : _AZRBasicPlayerComponent
{
    /// <summary>Seconds that the server gets to settle a race.</summary>
    const double SettlingTime = 1;

    List<RushRankInfo> _races = [];

    public Action<RushRankInfo>? onTimeToStartCDChg { get; set; }
    public Action<RushRankInfo>? onTimeToStartCDDone { get; set; }
    public Action<RushRankInfo>? onTimeToEndCDChg { get; set; }
    public Action<RushRankInfo>? onTimeToEndCDDone { get; set; }
    public Action<RushRankInfo>? onTimeToFinishCDChg { get; set; }
    public Action<RushRankInfo>? onTimeToFinishCDDone { get; set; }

    /// <summary>Those that aren't hidden.</summary>
    public IEnumerable<RushRankInfo> Listed => _races.Where(static race => !race.isHide);

    /// <summary>
    /// Counts the listed races that are running or paying out and have something to take; hasReward
    /// applies to both phases, as the pattern START or END binds before &amp;&amp;. With one START
    /// with a reward, one END without and one UN_START, the badge is 1.
    /// </summary>
    [Badge(10052,
        WinMsgType.ON_GET_RUSH_RANK_ACTIVITY, WinMsgType.ON_RUSHRANK_HIDE_STATE_CHANGE,
        WinMsgType.ON_ACTIVITY_STEP_DONE, WinMsgType.ON_ACTIVITY_COUNT_CHANGE,
        WinMsgType.ON_ACTIVITY_END, WinMsgType.ON_GET_ACTIVITY_LIST, WinMsgType.CUSTOM_RELOAD)]
    int Waiting =>
        !QXGame.instance.IsFuncUnlocked(EFunctionType.RUSH_RANK)
            ? 0
            : Listed.Count(static race => race.activityStatus is EActivityStatus.START or EActivityStatus.END && race.hasReward());

    public RushRankInfo? Find(long rushRankId) => _races.Find(race => race.rushRankId == rushRankId);
    /// <summary>
    /// This and the next two look at hidden races as well, unlike Listed.
    /// </summary>
    public bool isHaveRunningActivity() => _races.Exists(static race => race.activityStatus == EActivityStatus.START);
    public bool isHaveGetRewardActivity() => _races.Exists(static race => race.activityStatus == EActivityStatus.END);
    public long getRushRankActivityCount() => _races.Count;

    public void reqRushRankActivityInfo() => Send(new GC2GS_032_001_ReqRushRankActivityInfo());

    /// <summary>Tells of each second and each new phase of all races while the scope lives.</summary>
    public void Watch(Scope watcher, Action<RushRankInfo>? second, Action<RushRankInfo>? phase)
    {
        onTimeToStartCDChg += second;
        onTimeToEndCDChg += second;
        onTimeToFinishCDChg += second;
        onTimeToStartCDDone += phase;
        onTimeToEndCDDone += phase;
        onTimeToFinishCDDone += phase;
        // The same delegates that were added are taken off when the watcher's token is cancelled;
        // otherwise a closed window would still be called.
        watcher.Token.Register(() =>
        {
            onTimeToStartCDChg -= second;
            onTimeToEndCDChg -= second;
            onTimeToFinishCDChg -= second;
            onTimeToStartCDDone -= phase;
            onTimeToEndCDDone -= phase;
            onTimeToFinishCDDone -= phase;
        });
    }

    /// <summary>The list may be ahead of the countdowns. Then it tells of the ends and finishes that they no longer will.</summary>
    [Handles]
    public void retRushRankActivityInfo(GS2GC_032_001_RetRushRankActivityInfo msg)
    {
        // The statuses are copied first, since Store overwrites them in the same objects.
        var before = _races.ConvertAll(static race => (Race: race, Status: race.activityStatus));
        // Store searches and extends the old list while this query runs, and only then is the list
        // replaced. Two entries of one activity give the same object, which Distinct keeps once.
        _races = [.. msg.activityList.Select(Store).OfType<RushRankInfo>().Distinct()];
        // A race missing from the answer is closed, which asks for the list again; as it has left
        // _races, the next answer doesn't close it twice. One that was START and is now END is
        // told here. If its countdown had already made it END, the copy says END too and nothing
        // is told again.
        foreach (var (race, status) in before)
            if (!_races.Contains(race))
                race.Enter(EActivityStatus.CLOSE);
            else if ((status, race.activityStatus) is (EActivityStatus.START, EActivityStatus.END))
                Tell(race);
        WinMsg.SendMsg(WinMsgType.ON_GET_RUSH_RANK_ACTIVITY);
        setInitDone();
    }

    [Handles]
    public void onAddNewRushRankActivity(GS2GC_032_050_OnAddNewRushRankActivity msg)
    {
        if (Store(msg.activity) != null)
            WinMsg.SendMsg(WinMsgType.ON_GET_RUSH_RANK_ACTIVITY);
    }

    /// <summary>The race has entered its present phase.</summary>
    internal void Tell(RushRankInfo race)
    {
        switch (race.activityStatus)
        {
            case EActivityStatus.START:
                onTimeToStartCDDone?.Invoke(race);
                break;
            case EActivityStatus.END when onTimeToEndCDDone is { } ended:
                ended(race);
                scope.Run(async () =>
                {
                    await scope.Wait(SettlingTime);
                    reqRushRankActivityInfo();
                });
                break;
            case EActivityStatus.CLOSE:
                onTimeToFinishCDDone?.Invoke(race);
                // Removed before the message goes out, so that Find no longer returns it to those
                // who hear it.
                _races.Remove(race);
                WinMsg.SendMsg(WinMsgType.ON_RUSH_RANK_FINISH, race.rushRankId);
                reqRushRankActivityInfo();
                break;
        }
    }

    protected override void _dealInit()
    {
        scope.EveryFrame(() =>
        {
            // Backwards, since a race that closes is removed from _races in the middle of the
            // loop.
            for (var i = _races.Count - 1; i >= 0; i--)
                _races[i].updateRemainSec();
        });
        reqRushRankActivityInfo();
    }

    protected override void _discard() => _races.Clear();

    /// <returns>Null for one that has finished, or has no row.</returns>
    RushRankInfo? Store(Common_RushRankActivityInfo told)
    {
        if (told.timeToFinishMs <= 0 || GRefdataCoreMgr.instance.activityMainRefCore.getRef(told.activityId) is not { } row)
            return null;
        // A known race keeps its object, so windows that hold it see the new data and can go on
        // comparing by reference.
        if (Find(row.id) is not { } race)
        {
            race = new(this, row);
            _races.Add(race);
        }
        race.setInfo(told);
        return race;
    }

    [Listen(WinMsgType.ON_COMMON_ACTIVITY_END), Listen(WinMsgType.ON_COMMON_ACTIVITY_CLOSE)]
    void AskAgain(long activityId)
    {
        if (CommonActivityComponent.IsOfKind(activityId, ECommonActivityType.RUSH_RANK))
            reqRushRankActivityInfo();
    }

    [Listen(WinMsgType.ON_COMMON_ACTIVITY_HIDE_STATE_CHG)]
    void Hide(long activityId, bool isHide)
    {
        if (Find(activityId) is not { } race)
            return;
        race.setIsHide(isHide);
        WinMsg.SendMsg(WinMsgType.ON_RUSHRANK_HIDE_STATE_CHANGE);
    }
}
