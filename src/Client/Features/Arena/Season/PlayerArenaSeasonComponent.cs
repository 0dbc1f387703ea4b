/*
 * Keeps the state of the arena season for the player: its number, phase and times, the current
 * grade and the rewards still to be taken. Initialisation derives the grade from the score, hooks
 * up the countdowns and parameter watches, and then requests the season. Both the answer and later
 * server updates go through _setSeasonInfo, which replaces times and phase together. Score changes
 * go through FollowScore and FollowBest, which also refresh the reward badges. Windows read the
 * properties, subscribe to the events or wait for messages.
 */
namespace Client.Features.Arena;

public enum EArenaSeasonState { NONE, COMPETITION, SETTLEMENT, BREAK }

public enum EArenaSeasonRankTabType { SCORE, SERIAL_KILL }

/// <summary>The first of the season that ended last, and the player's place in it.</summary>
public sealed record ArenaSeasonResultInfo(
    ERankID rankId, int seasonNo, long seasonStartMs, long seasonEndMs, string championName,
    long championCid, int championScore, int championGradeId, int myRank);

/// <summary>The season with its three times, and the player's grade in it. The phase changes only when the server says so.</summary>
[PlayerComponent(EPlayerCompType.ARENA_SEASON, "arenaSeasonComp", EPlayerCompType.BASIC_INFO)]
public sealed partial class PlayerArenaSeasonComponent : _AZRBasicPlayerComponent
{
    const long GradeBadge = 10018, EarlierBadge = 10075, LaterBadge = 10076;

    /// <summary>
    /// Time left until the start, the end and the close of the season. All three are restarted with
    /// each season info; _dealInit ties them to the public events.
    /// </summary>
    readonly Deadline _open = new(), _end = new(), _close = new();

    /// <summary>The season's, also where the server hasn't told it yet.</summary>
    long _bestGradeId;

    /// <summary>Once a second, with the seconds that are left.</summary>
    public event Action<long>? OnOpenCDChg, OnEndCDChg, OnCloseCDChg;
    public event Action<int, List<Common_ArenaChampionListItem>>? onGetChampionRankList;

    /// <summary>
    /// Grade 1 is the starting value, which IsAtBest leaves out.
    /// </summary>
    public long curGradeId { get; private set; } = 1;
    public long lastGradeId { get; private set; } = 1;

    /// <summary>The player stands as high as never before in this season, and not where everybody begins.</summary>
    public bool IsAtBest => curGradeId > 1 && curGradeId == _bestGradeId;

    public int seasonNo { get; private set; }
    public EArenaSeasonState seasonState { get; private set; }
    public DateTime startTime { get; private set; }
    public DateTime endTime { get; private set; }

    public long openLeftMs => _open.LeftMs;
    public long endLeftMs => _end.LeftMs;
    public long closeLeftMs => _close.LeftMs;

    static PlayerInfo Me => ZRPlayer.instance.playerInfo;

    /// <summary>
    /// Free duels left today or in whatever span the count covers: the allowed number less those
    /// used, so 5 allowed and 2 used give 3. Outside the competition, or without a team, it is 0.
    /// </summary>
    [Badge(10020, WinMsgType.CUSTOM_RELOAD)]
    long FreeDuels =>
        seasonState == EArenaSeasonState.COMPETITION && PlayerArenaComponent.HasTeam
            ? GRefdataCoreMgr.instance.general!.arena_max_free_attack_time - Me[EPlayerParam.ARENA_FREE_ATTACK_COUNT]
            : 0;

    [Badge(10086, WinMsgType.CUSTOM_RELOAD)] static long UnseenAttacks => Me[EPlayerParam.ARENA_NEW_DEFENCE_COUNT];

    public static ERankID ListOf(EArenaSeasonRankTabType tab) =>
        tab == EArenaSeasonRankTabType.SCORE ? ERankID.ARENA_SCORE : ERankID.ARENA_KILL;
    /// <summary>
    /// The slash is quoted because a bare one would be replaced by the culture's own date
    /// separator. 3 May to 9 June gives "05/03~06/09".
    /// </summary>
    public static string Dates(DateTime start, DateTime end) => $"{start:MM'/'dd}~{end:MM'/'dd}";

    public long calculateGradeId(long score) => GRefdataCoreMgr.instance.ArenaGrade(score);
    /// <summary>
    /// The taken rewards are packed as bits into one parameter, with one mask per grade from
    /// GradeBit.
    /// </summary>
    public bool hasReceiveReward(long gradeId) => (Me[EPlayerParam.GRADE_REWARD_FLAG] & ArenaLookups.GradeBit(gradeId)) != 0;

    /// <summary>How many rewards of the grades between these two wait to be taken.</summary>
    public int Untaken(long first = 0, long last = long.MaxValue) => GRefdataCoreMgr.instance.arenaGradeRefCore.refList
        .Count(row => row.id >= first && row.id <= Math.Min(last, Me[EPlayerParam.MAX_SEASON_GRADE]) && !hasReceiveReward(row.id));

    /// <summary>
    /// Also sets the two arrow badges to 0, through the defaults of ShowBadges.
    /// </summary>
    public void setGradeRedTip() => ShowBadges(all: Untaken());

    /// <summary>The button to the grades tells of all rewards; within them the arrows tell of those out of sight.</summary>
    public static void ShowBadges(int all = 0, int earlier = 0, int later = 0)
    {
        RefdataRedTipMgr.instance.setCountByRefRedTipId(GradeBadge, all);
        RefdataRedTipMgr.instance.setCountByRefRedTipId(EarlierBadge, earlier);
        RefdataRedTipMgr.instance.setCountByRefRedTipId(LaterBadge, later);
    }

    public string getSeasonNumText() => Text("#1_arena_season_S_{0}", seasonNo);
    public string getSeasonNumRichText() => getSeasonNumRichText(seasonNo);

    /// <summary>Nothing in a break, which knows only when the next season starts.</summary>
    public string getSeasonTimeText() => startTime < endTime ? Dates(startTime, endTime) : "";

    /// <summary>
    /// Builds the number glyph by glyph: season 12 becomes "s12" and then the texts for s, 1 and 2.
    /// The format "#" writes nothing for 0, so season 0 gives the s alone.
    /// </summary>
    public string getSeasonNumRichText(int season) =>
        string.Concat($"s{season:#}".Select(static glyph => Text("#1_arena_season_glyph", $"#1_arena_glyph_{glyph}")));

    /// <summary>
    /// Each phase counts down to the moment that finishes it: the competition to the end, the
    /// settlement to the close, the break to the next opening. Before any season info has come, the
    /// text is empty.
    /// </summary>
    public string getCurSeasonCountdown() => seasonState switch
    {
        EArenaSeasonState.COMPETITION =>
            Text("#1_arena_season_countdown", getSeasonTimeText(), TimeUtil.SecondsToTime_DayHourOrHMS(_end.LeftSeconds)),
        EArenaSeasonState.SETTLEMENT => Text("#1_arena_season_truce", TimeUtil.SecondsToTime_DayHourOrHMS(_close.LeftSeconds)),
        EArenaSeasonState.BREAK => Text("#1_arena_season_next_start", TimeUtil.SecondsToTime_DayHourOrHMS(_open.LeftSeconds)),
        _ => ""
    };

    /// <summary>Calls it with each second of any of the three times, as long as the scope lives.</summary>
    public void EachSecond(Scope during, Action action)
    {
        // Kept in one variable because the removal below must name the same delegate that was
        // added; a new lambda there would remove nothing.
        Action<long> tick = _ => action();
        OnOpenCDChg += tick;
        OnEndCDChg += tick;
        OnCloseCDChg += tick;
        during.Token.Register(() =>
        {
            OnOpenCDChg -= tick;
            OnEndCDChg -= tick;
            OnCloseCDChg -= tick;
        });
    }

    public void reqSeasonInfo() => Send(new GC2GS_021_014_ReqSeasonInfo());
    public void reqChampionkList(int type, int count) => Send(new GC2GS_021_017_ReqChampionkList(type, count));
    public void reqTakeGradeReward(int grade) => Send(new GC2GS_021_018_ReqTakeGradeReward(grade));
    public void reqRecentSeasonTopInfo(ERankID rankId) => Send(new GC2GS_021_020_ReqRecentSeasonTopInfo(rankId));

    [Handles] internal void retSeasonInfo(GS2GC_021_014_RetSeasonInfo msg) => _setSeasonInfo(msg.seasonInfo);
    [Handles(Then = WinMsgType.ON_ARENA_SEASON_STATE_CHANGE)]
    internal void onSeasonUpdated(GS2GC_021_065_OnSeasonUpdated msg) => _setSeasonInfo(msg.seasonInfo);
    [Handles]
    internal void retChampionList(GS2GC_021_017_RetChampionList msg) => onGetChampionRankList?.Invoke(msg.type, [.. msg.rankList]);

    /// <summary>
    /// Static because nothing is stored: the answer is repacked and sent on as a message, and
    /// listeners tell the two lists apart by rankId.
    /// </summary>
    [Handles]
    internal static void retRecentSeasonTopInfo(GS2GC_021_020_retRecentSeasonTopInfo msg) =>
        WinMsg.SendMsg(
            WinMsgType.ON_ARENA_GET_SEASON_RECENT_TOP_INFO,
            new ArenaSeasonResultInfo(
                msg.rankId, msg.seasonNo, msg.seasonStartMs, msg.seasonEndMs, msg.championName,
                msg.championCid, msg.championScore, msg.championGrade, msg.myRank));

    protected override void _dealInit()
    {
        // Both grades start out equal, so that logging in doesn't look like a change of grade.
        lastGradeId = curGradeId = calculateGradeId(Me[EPlayerParam.ARENA_SCORE]);
        _open.Follow(scope, () => OnOpenCDChg?.Invoke(_open.LeftSeconds), null);
        _end.Follow(scope, () => OnEndCDChg?.Invoke(_end.LeftSeconds), null);
        _close.Follow(scope, () => OnCloseCDChg?.Invoke(_close.LeftSeconds), null);
        Me.Watch(scope, FollowScore, EPlayerParam.ARENA_SCORE);
        Me.Watch(scope, FollowBest, EPlayerParam.MAX_SEASON_GRADE);
        // Fills _bestGradeId and the reward badge from the values at hand, without waiting for a
        // change of a watched parameter.
        FollowBest();
        reqSeasonInfo();
        setInitDone();
    }

    /// <summary>
    /// Back to the state before any player's data. Clearing the event also drops handlers that were
    /// still subscribed to it.
    /// </summary>
    protected override void _discard()
    {
        seasonState = EArenaSeasonState.NONE;
        curGradeId = 1;
        lastGradeId = 1;
        onGetChampionRankList = null;
    }

    void FollowScore()
    {
        lastGradeId = curGradeId;
        curGradeId = calculateGradeId(Me[EPlayerParam.ARENA_SCORE]);
        // Must be compared before FollowBest raises the best grade. Going from 3 to 4 with a best
        // of 3 sets the flag for the announcement, and the best then becomes 4; with a best of 5
        // no flag is set.
        if (_bestGradeId < curGradeId)
            AccountSettingMgr.instance.accountSetting.setArenaSeasonRankChange(true);
        FollowBest();
    }

    void FollowBest()
    {
        // The score can run ahead of the stored maximum: grade 4 with a parameter of 3 gives 4.
        // Untaken still goes by the parameter, so a reward counts only once that has risen.
        _bestGradeId = Math.Max(curGradeId, Me[EPlayerParam.MAX_SEASON_GRADE]);
        setGradeRedTip();
    }

    void _setSeasonInfo(Common_ArenaSeasonInfo info)
    {
        seasonNo = info.seasonNo;
        startTime = TimeUtil.FromIntervalMilliseconds(info.time2StartMS);
        endTime = TimeUtil.FromIntervalMilliseconds(info.time2EndMS);
        _open.Start(info.time2StartMS);
        _end.Start(info.time2EndMS);
        _close.Start(info.time2CloseMS);
        // The end is tested first, since the close can lie ahead during the competition too. An
        // end of 0 with a close of 5000 means settlement; with neither above 0 it is a break.
        seasonState =
            info.time2EndMS > 0 ? EArenaSeasonState.COMPETITION
            : info.time2CloseMS > 0 ? EArenaSeasonState.SETTLEMENT
            : EArenaSeasonState.BREAK;
        // Comes last because the badge of the free duels depends on seasonState.
        RefreshBadges();
    }
}
