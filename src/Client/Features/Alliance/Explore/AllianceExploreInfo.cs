namespace Client.Features.Alliance;

/// <summary>One of the places that the alliance explores, and the expedition that is on its way there.</summary>
public sealed class AllianceExploreInfo(long exploreLevel)
{
    Common_AllianceExploreMapInfo _info = new();
    double _startedAt;

    public AllianceExploreLevelRefObj? ExploreLevelRefObj { get; } = GRefdataCoreMgr.instance.allianceExploreLevelCore.getRef(exploreLevel);

    /// <summary>As the server told it, or ended by a window that has counted the way home down.</summary>
    public EAllianceExploreState AllianceExploreState { get; set; } = EAllianceExploreState.NOT_LOCK;

    /// <summary>How long the expedition has been out by now.</summary>
    public long ContinueSeconds => (long)(Time.Real - _startedAt);

    public Deadline BackRemainTime { get; } = new();
    public Deadline NextEventLeftTime { get; } = new();
    public float BackTotalSeconds => MathF.Ceiling(_info.backTotalTimeMs / 1000f);

    public long RemainProfitPer => _info.remainProfitPer;
    public long RemainBloodPer => _info.remainBloodPer;
    public long RemainHpCount => new ExploreStrength(RemainBloodPer).Bars;
    public long RemainHpPro => new ExploreStrength(RemainBloodPer).Fill;
    public long ByAttackedCount => _info.byAttackedCount;
    public long ByLockCount => _info.byMarkedCount;
    public long RemainAllianceExp => _info.remainAllianceExp;
    public long RemainMemberDevote => _info.remainMemberDevote;
    public AllianceExploreEventRefObj? ExploreEventRefObj => GRefdataCoreMgr.instance.allianceExploreEventCore.getRef(_info.eventId);

    /// <summary>From 1; 0 before the first.</summary>
    public long EventIndex => _info.eventIndex;

    public List<AllianceExploreTeamInfo> ExploreDispatchTeam { get; } = [];

    /// <summary>The player's part of it, if they have one.</summary>
    public AllianceExploreTeamInfo? OwnTeam => ExploreDispatchTeam.Find(static team => team.Member?.Id == ZRPlayer.instance.cid);

    /// <summary>Where it is on the road: 0 at home, 1 at the last event. Null if its numbers give no place.</summary>
    public float? Progress
    {
        get
        {
            if (AllianceExploreState == EAllianceExploreState.BACK)
                return BackTotalSeconds > 0 ? BackRemainTime.LeftSeconds / BackTotalSeconds : null;
            var interval = GRefdataCoreMgr.instance.general!.alliance_trigger_explore_event_cd;
            var left = NextEventLeftTime.LeftSeconds;
            return ExploreLevelRefObj is { event_count: > 0 } row && interval > 0
                ? (EventIndex + (left >= 1 ? 1 - (float)left / interval : 0)) / row.event_count
                : null;
        }
    }

    public static int sortByLevel(AllianceExploreInfo a, AllianceExploreInfo b) =>
        Nullable.Compare(a.ExploreLevelRefObj?.explore_level, b.ExploreLevelRefObj?.explore_level);

    /// <summary>The states have no order of their own, so lists keep that of the places.</summary>
    public static int sortByState(AllianceExploreInfo a, AllianceExploreInfo b) => 0;

    public void updateInfo(Common_AllianceExploreMapInfo info)
    {
        _info = info;
        AllianceExploreState = info.exploreState;
        _startedAt = Time.Real - Math.Ceiling(info.exploreContinueTimeMs / 1000.0);
        BackRemainTime.Start(info.backRemainTimeMs);
        NextEventLeftTime.Start(info.nextEventLeftTimeMs);
        ExploreDispatchTeam.Clear();
        ExploreDispatchTeam.AddRange(info.exploreDispatchTeam.Select(static team => new AllianceExploreTeamInfo(team)));
    }

    public void updateStateType(EAllianceExploreState state) => AllianceExploreState = state;

    public void backUpdateInfo(Common_AllianceExploreBackInfo back)
    {
        AllianceExploreState = back.exploreState;
        _info.remainProfitPer = back.remainProfitPer;
        _info.remainBloodPer = back.remainBloodPer;
        BackRemainTime.Start(back.leftBackTimeMs);
    }

    /// <summary>What the event that the expedition has reached asks of it.</summary>
    public long getCurEventPower() =>
        ExploreLevelRefObj is { event_count: not 0 } row ? row.power_requirement / row.event_count * EventIndex : 0;

    public long getCurTeamPower() => _info.teamPower;
    public void resetCurTeamPower() => _info.teamPower = 0;
    public bool CurEventIsPass() => getCurTeamPower() >= getCurEventPower();
    public long getHeroCount() => ExploreDispatchTeam.Sum(static team => team.DispatchHeroList.Count);
}
