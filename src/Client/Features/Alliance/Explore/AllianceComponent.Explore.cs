/*
 * Keeps the state of the alliance's expeditions and talks to the server about them. Requests go
 * out through Send or Ask, and the answers and news come back to the methods marked Handles, which
 * either update the state and tell the windows by WinMsg or merely pass the message on. A whole
 * state arrives by two messages, both taken in by Take; later ones change single parts. Expedition
 * objects are updated in place because windows may hold them, whereas target and marked teams are
 * built anew whenever a full list comes.
 */
namespace Client.Features.Alliance;

// The alliance's expeditions, and those of others that it may fall upon.
partial class AllianceComponent
{
    /// <summary>
    /// When the attack notices expire. Started anew with each notice and with each whole state.
    /// </summary>
    readonly Deadline _attackNoticesEnd = new();
    long _freeAttacks, _lastOpenExploreTime;
    /// <summary>
    /// The team marked by the player's side, or null. It is kept apart from MarkedTeams, which
    /// holds the list last asked for.
    /// </summary>
    AllianceMarkTeamInfo? _ownMark;

    public List<AllianceExploreInfo> Explorations { get; } = [];
    /// <summary>
    /// The list itself stays the same object and is refilled, but its entries are replaced with
    /// every full list.
    /// </summary>
    public List<AllianceTargetTeamInfo> TargetTeams { get; } = [];
    /// <summary>
    /// Null until the server has answered ReqMarkTeamList.
    /// </summary>
    public List<AllianceMarkTeamInfo>? MarkedTeams { get; private set; }

    /// <summary>The oldest first.</summary>
    public List<Common_AllianceAttackMsg> ServerAttackNotices { get; private set; } = [];

    public Deadline AttacksRefill { get; } = new();

    /// <summary>
    /// Null for a level that has no entry yet; the handlers below use that to skip or add it.
    /// </summary>
    public AllianceExploreInfo? getAllianceExploreInfo(long level) =>
        Explorations.Find(one => one.ExploreLevelRefObj?.explore_level == level);
    /// <summary>
    /// There is at most one mark, so this is 0 or 1.
    /// </summary>
    public int getSelfMarkTeamCount() => _ownMark == null ? 0 : 1;
    public AllianceMarkTeamInfo? getSelfMarkTeamInfo() => _ownMark;
    public AllianceMarkTeamInfo? getMarkTeamInfo(long teamId) => MarkedTeams?.Find(one => one.TeamId == teamId);
    public long FreeAttackCount() => _freeAttacks;

    /// <summary>
    /// Does nothing unless the deadline was started and has passed. Stopping it afterwards makes
    /// further calls harmless until a new notice starts it again.
    /// </summary>
    public void checkClearServerAttackList()
    {
        if (_attackNoticesEnd is not { IsRunning: true, IsOver: true })
            return;
        ServerAttackNotices.Clear();
        _attackNoticesEnd.Stop();
    }

    /// <summary>
    /// The requests that go through Send return nothing; their results arrive at the handlers
    /// below. ReqAttackTeam uses Ask instead, so its caller can await whether it succeeded.
    /// </summary>
    public void ReqStartExplore(long exploreLevel) => Send(new GC2GS_030_001_ReqStartExplore(exploreLevel));
    public void ReqJoinExplore(long exploreLevel, long heroId) => Send(new GC2GS_030_002_ReqJoinExplore(exploreLevel, heroId));
    public void ReqInviteJoinTeam(int exploreLevel) => Send(new GC2GS_030_003_ReqInviteJoinExploreTeam(exploreLevel));
    public void ReqRefreshTargetTeam() => Send(new GC2GS_030_006_ReqRefreshTargetTeam());
    public void ReqAttackMsg() => Send(new GC2GS_030_008_ReqAttackMsg());
    public void ReqDefendMsg() => Send(new GC2GS_030_009_ReqDefendMsg());
    public void ReqExploreLog(long exploreLevel) => Send(new GC2GS_030_011_ReqExploreLog(exploreLevel));
    public void ReqExploreEventRewardMsg() => Send(new GC2GS_030_019_ReqExploreEventRewardMsg());
    public void ReqExploreEndRewardMsg() => Send(new GC2GS_030_020_ReqExploreEndRewardMsg());
    public void ReqExploreAttackRewardMsg() => Send(new GC2GS_030_021_ReqExploreAttackRewardMsg());
    public void ReqDrawMsgReward(IEnumerable<long> msgIdList) => Send(new GC2GS_030_023_ReqDrawMsgReward([.. msgIdList]));
    public void ReqMarkTeam(long teamId) => Send(new GC2GS_030_025_ReqMarkTeam(teamId));
    public Task<bool> ReqAttackTeam(long teamId, IEnumerable<long> heroIdList) =>
        Ask(new GC2GS_030_026_ReqDispatchToAttack(teamId, [.. heroIdList]));
    public void ReqAddAttackCount(long count) => Send(new GC2GS_030_027_ReqAddAttackCount(count));
    public void ReqMarkTeamList() => Send(new GC2GS_030_028_ReqMarkTeamList());

    /// <summary>
    /// The time left is in milliseconds and restarts the refill deadline, so count and deadline
    /// change together before listeners are told.
    /// </summary>
    public void OnUpdateAttackCount(long freeAttackCount, long leftRefreshMs)
    {
        _freeAttacks = freeAttackCount;
        AttacksRefill.Start(leftRefreshMs);
        WinMsg.SendMsg(WinMsgType.ON_ALLIANCE_ATTACK_COUNT_UPDATE, freeAttackCount);
    }

    [Handles]
    internal void onRetRetAllianceExplore(GS2GC_002_029_RetAllianceExplore msg)
    {
        // Repacks the answer as the message the server sends unasked, so both take the same path.
        // The arguments are positional and must keep the order of that message.
        Take(
            new GS2GC_030_052_OnInitAllianceExplore(
                msg.freeAttackCount, msg.leftRefreshAttackCountTimeMs, msg.exploreMapInfo, msg.clearAttackMsgLeftTimeMs,
                msg.attackMsgList, msg.markTeam, msg.targetTeamList, msg.lastExploreOpenTimeMs));
        // Counted after Take, so the state is in place by the time the answer counts as received.
        // The unasked message below isn't counted.
        CountAnswer(ref _hasExplorations);
    }

    [Handles]
    internal void onRetAllianceExploreInit(GS2GC_030_052_OnInitAllianceExplore msg)
    {
        Take(msg);
        // The badge is tagged with the opening time that Take has just stored, so Take must come
        // first. If no expedition is in the EXPLORE state, the badge is then marked as read.
        Badges.setTagByRefRedTipId(ExploreBadge, _lastOpenExploreTime);
        if (!msg.exploreMapInfo.Exists(static one => one.exploreState == EAllianceExploreState.EXPLORE))
            Badges.setReadByRefRedTipId(ExploreBadge);
    }

    /// <summary>
    /// This and the next handlers keep no state; they hand the answer to whichever window listens,
    /// some whole and some as just the list inside it.
    /// </summary>
    [Handles]
    internal static void OnStarted(GS2GC_030_001_RetStartExplore msg) => WinMsg.SendMsg(WinMsgType.ON_START_ALLIANCE_EXPLORE_RET, msg);
    [Handles] internal static void OnInvited(GS2GC_030_003_RetInviteJoinExploreTeam msg) =>
        WinMsg.SendMsg(WinMsgType.ON_ALLIANCE_INVITE_JOIN_ATTACK_TEAM, msg);
    [Handles] internal static void OnScouted(GS2GC_030_006_RetRefreshTargetTeam msg) =>
        WinMsg.SendMsg(WinMsgType.ON_ALLIANCE_REFRESH_TARGET_TEAM_RET, msg.canMarkTeamList);
    [Handles] internal static void OnAttackReport(GS2GC_030_008_RetAttackMsg msg) =>
        WinMsg.SendMsg(WinMsgType.ON_ATTACK_REPORT_RET, msg.attackMsgList);
    [Handles] internal static void OnDefenceReport(GS2GC_030_009_RetDefendMsg msg) =>
        WinMsg.SendMsg(WinMsgType.ON_DEFEND_REPORT_RET, msg.defendMsgList);
    [Handles] internal static void OnExploreLog(GS2GC_030_011_RetExploreLog msg) => WinMsg.SendMsg(WinMsgType.ON_EXPLORE_LOG_RET, msg);
    [Handles] internal static void OnEventRewards(GS2GC_030_019_RetExploreEventRewardMsg msg) =>
        WinMsg.SendMsg(WinMsgType.ON_ALLIANCE_EXPLORE_EVENT_REWARD_MSG, msg);
    [Handles] internal static void OnEndRewards(GS2GC_030_020_RetExploreEndRewardMsg msg) =>
        WinMsg.SendMsg(WinMsgType.ON_ALLIANCE_EXPLORE_END_REWARD_MSG, msg);
    [Handles] internal static void OnAttackRewards(GS2GC_030_021_RetExploreAttackRewardMsg msg) =>
        WinMsg.SendMsg(WinMsgType.ON_ALLIANCE_EXPLORE_ATTACK_REWARD_MSG, msg);
    /// <summary>
    /// Empty because the answer carries nothing to store here; the message named in Then is what
    /// matters.
    /// </summary>
    [Handles(Then = WinMsgType.ON_ALLIANCE_EXPLORE_MARK_SUC_RET)] internal static void OnMarked(GS2GC_030_025_RetMarkTeam msg) { }

    /// <summary>
    /// OnError has failed answers come here as well. Success sends the result first, and
    /// ON_ATTACK_TEAM_RETURN follows in either case, so a listener that waits for the answer is
    /// released after a failure too.
    /// </summary>
    [Handles(OnError = true)]
    internal static void OnAttacked(GS2GC_030_026_RetDispatchToAttack msg)
    {
        if (msg.errCode == 0)
            WinMsg.SendMsg(WinMsgType.ON_ATTACK_TEAM_SUC_RET, msg.attackResult);
        WinMsg.SendMsg(WinMsgType.ON_ATTACK_TEAM_RETURN);
    }

    /// <summary>
    /// Stored for the next tagging of the badge; it doesn't touch the badge now.
    /// </summary>
    [Handles] internal void OnUpdateExploreLastOpenTimeMs(GS2GC_023_076_OnUpdateExploreLastOpenTimeMs msg) =>
        _lastOpenExploreTime = msg.lastExploreOpenTimeMs;
    [Handles] internal void OnExploration(GS2GC_030_050_OnUpdateExploreMap msg) => onAllianceExploreUpdate(msg.exploreMapInfo);
    [Handles] internal void OnTargets(GS2GC_030_055_OnUpdateTargetTeamList msg) => onTargetAttackTeamUpdateList(msg.targetTeamList);
    [Handles]
    internal void OnAttackCount(GS2GC_030_066_OnUpdateAttackCount msg) => OnUpdateAttackCount(msg.attackCount, msg.leftRefreshTimeMs);
    [Handles(Then = WinMsgType.ON_ALLIANCE_EXPLORE_MARK_TEAM_LIST_UPDATE)]
    internal void onMarkAttackTeamUpdate(GS2GC_030_065_OnUpdateMarkTeam msg) => _ownMark = new(msg.markTeam);
    [Handles(Then = WinMsgType.ON_ALLIANCE_EXPLORE_MARK_TEAM_LIST_UPDATE)]
    internal void onRemoveMarkAttackTeam(GS2GC_030_064_OnRemoveMarkTeam msg)
    {
        // The cart is gone, for those too who have marked it besides.
        MarkedTeams?.RemoveAll(mark => mark.TeamId == _ownMark?.TeamId);
        // Cleared last, since the removal above compares with its team id. If there was no mark,
        // that comparison matches nothing.
        _ownMark = null;
    }

    [Handles(Then = WinMsgType.ON_ALLIANCE_EXPLORE_MARK_TEAM_LIST_UPDATE)]
    internal void onMarkTeamListUpdate(GS2GC_030_028_RetMarkTeamList msg) =>
        MarkedTeams = msg.markTeamList.ConvertAll(static team => new AllianceMarkTeamInfo(team));

    [Handles]
    internal void onTargetAttackTeamUpdate(GS2GC_030_056_OnUpdateTargetTeam msg)
    {
        // With no targets there is nothing to update, and listeners aren't told.
        if (TargetTeams.Count == 0)
            return;
        // Changes the entry in place, so a window that holds it sees the new values. A team that
        // isn't in the list is passed over, not added, though listeners are still told.
        TargetTeams.Find(one => one.TeamId == msg.targetTeam.teamId)?.updateInfo(msg.targetTeam);
        WinMsg.SendMsg(WinMsgType.ON_ALLIANCE_EXPLORE_TARGET_LIST_UPDATE, TargetTeams);
    }

    [Handles]
    internal void onServerAttackNoticeUpdate(GS2GC_030_058_OnAddAttackMsg msg)
    {
        ServerAttackNotices.Add(msg.attackMsg);
        // The newest notice sets the time for the whole list, so earlier notices stay as long as
        // it does.
        _attackNoticesEnd.Start(msg.clearAttackMsgLeftTimeMs);
        WinMsg.SendMsg(WinMsgType.ON_ALLIANCE_EXPLORE_SERVER_ATTACK_NOTICE_ADD, msg.attackMsg);
    }

    [Handles]
    internal void onUpdateExploreMap(GS2GC_030_059_OnUpdateExploreMap msg)
    {
        // Brings states alone, for several levels at once; levels without an entry are skipped.
        foreach (var entry in msg.exploreMapInfoList)
        {
            if (getAllianceExploreInfo(entry.exploreLevel) is not { } known)
                continue;
            known.updateStateType(entry.exploreState);
            WinMsg.SendMsg(WinMsgType.ON_ALLIANCE_EXPLORE_UPDATE, known);
            // An expedition that returns to NOT_OPEN also loses its team power. Listeners thus get
            // two messages for it: UPDATE while the old power still stands, then RESET once it is
            // gone.
            if (entry.exploreState != EAllianceExploreState.NOT_OPEN)
                continue;
            known.resetCurTeamPower();
            WinMsg.SendMsg(WinMsgType.ON_ALLIANCE_EXPLORE_RESET, known);
        }
    }

    /// <summary>
    /// Shares its name with the handler above and is told apart by the message type. It updates
    /// known levels from what came back and adds none.
    /// </summary>
    [Handles]
    internal void onUpdateExploreMap(GS2GC_030_062_OnRefreshMapBackList msg)
    {
        foreach (var entry in msg.exploreBackList)
            if (getAllianceExploreInfo(entry.exploreLevel) is { } known)
            {
                known.backUpdateInfo(entry);
                WinMsg.SendMsg(WinMsgType.ON_ALLIANCE_EXPLORE_UPDATE, known);
            }
    }

    void Take(GS2GC_030_052_OnInitAllianceExplore whole)
    {
        // Stored before the expeditions are updated, because onAllianceExploreUpdate may tag the
        // badge with it.
        _lastOpenExploreTime = whole.lastExploreOpenTimeMs;
        _freeAttacks = whole.freeAttackCount;
        AttacksRefill.Start(whole.leftRefreshAttackCountTimeMs);
        _attackNoticesEnd.Start(whole.clearAttackMsgLeftTimeMs);
        if (whole.markTeam.teamId != 0)
            _ownMark = new(whole.markTeam);
        // Windows may hold them, so they stay; what isn't told of is locked.
        foreach (var known in Explorations)
            if (!whole.exploreMapInfo.Exists(told => told.exploreLevel == known.ExploreLevelRefObj?.explore_level))
                known.updateInfo(new() { exploreState = EAllianceExploreState.NOT_LOCK });
        // Gives every level of the table that has no entry one of its own, so windows can also
        // show levels the server hasn't mentioned. Levels that have one are left out, which keeps
        // repeated calls from adding duplicates.
        Explorations.AddRange(
            from row in Tables.allianceExploreLevelCore.refList where getAllianceExploreInfo(row.explore_level) == null
            select new AllianceExploreInfo(row.explore_level));
        // Comes after the missing levels are added, so the news is written into entries that
        // already exist.
        whole.exploreMapInfo.ForEach(onAllianceExploreUpdate);
        onTargetAttackTeamUpdateList(whole.targetTeamList);
        // Takes over the message's own list without copying it; later notices are added to that
        // list and clearing empties it.
        ServerAttackNotices = whole.attackMsgList;
    }

    /// <summary>Listeners get null for a place that wasn't known.</summary>
    void onAllianceExploreUpdate(Common_AllianceExploreMapInfo info)
    {
        // A level the table doesn't know is ignored, without a message to listeners.
        if (Tables.allianceExploreLevelCore.getRef(info.exploreLevel) == null)
            return;
        // Looked up before the update, as the old state is needed to notice an opening. NOT_OPEN
        // followed by HAS_OPEN tags the badge, while HAS_OPEN twice doesn't, nor does a level that
        // was just added.
        var known = getAllianceExploreInfo(info.exploreLevel);
        if (known == null)
            Explorations.Add(new(info.exploreLevel));
        else if (known.AllianceExploreState == EAllianceExploreState.NOT_OPEN && info.exploreState == EAllianceExploreState.HAS_OPEN)
            Badges.setTagByRefRedTipId(ExploreBadge, _lastOpenExploreTime);
        (known ?? Explorations[^1]).updateInfo(info);
        // The brackets make null the one argument of the message; passed bare, it could be taken
        // for a missing argument list.
        WinMsg.SendMsg(WinMsgType.ON_ALLIANCE_EXPLORE_UPDATE, [known]);
    }

    void onTargetAttackTeamUpdateList(List<Common_AllianceCanMarkTeam> teams)
    {
        // Cleared and refilled rather than replaced, so the list that listeners were given before
        // shows the new teams as well.
        TargetTeams.Clear();
        TargetTeams.AddRange(teams.Select(static team => new AllianceTargetTeamInfo(team)));
        WinMsg.SendMsg(WinMsgType.ON_ALLIANCE_EXPLORE_TARGET_LIST_UPDATE, TargetTeams);
    }
}
