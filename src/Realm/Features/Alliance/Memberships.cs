/*
 * Keeps the player's own side of membership: what they did today and this week, the wait before
 * they may join again, and the messages that tell the client of both. Whole gathers the full state
 * for a member, and Info answers with it, or with the wait and open applications for a player
 * without an alliance. The event handlers push what has changed, to the player when a day begins,
 * the clock leaps or a wait ends, and through the alliance when a member's entry changes.
 */
namespace Realm.Features.Alliance;

/// <summary>What a player may do once a day. It stays with them from one alliance to the next.</summary>
sealed class AllianceDay : DailyFile
{
    public bool HasDevoted, HasDrawnLevy;
    public int MessagesSent;
    public SortedDictionary<ECurrency, long> Levied = [];

    /// <summary>
    /// A field added to this class needs its reset here, or it would carry over into the next day.
    /// </summary>
    protected override void Begin(Player player)
    {
        HasDevoted = false;
        HasDrawnLevy = false;
        MessagesSent = 0;
        Levied = [];
    }
}

sealed class AllianceWeek : WeeklyFile
{
    /// <summary>
    /// The ids of the boxes drawn this week. TaskRules.Draw adds to them and refuses an id that is
    /// already there.
    /// </summary>
    public List<long> Boxes = [];

    protected override void Begin(Player player) => Boxes = [];
}

/// <summary>What the client knows of a player's own place, and of their wait when they have none.</summary>
static class Memberships
{
    sealed class RejoinFile
    {
        /// <summary>
        /// A point in time, not a span. The initial 0 lies in the past, so a player who has never
        /// left an alliance has no wait.
        /// </summary>
        public long EndMs;
    }

    internal sealed record RejoinWaitEnds;

    /// <summary>
    /// Never below 0, which RequireFree relies on when it compares with 0. With an end at 5000, a
    /// clock at 4000 gives 1000 and one at 6000 gives 0.
    /// </summary>
    public static long WaitMs(Player player) => Math.Max(0, player.Get<RejoinFile>().EndMs - player.Clock.NowMs);

    public static void StartWait(Player player, long leftAlliance)
    {
        // The table gives seconds, the clock counts milliseconds.
        player.Get<RejoinFile>().EndMs =
            player.Clock.NowMs + player.Tables.getCdDurantion(EPlayerLazyCD.AGIN_JOIN_ALLIANCE) * Period.Second;
        var end = player.Get<RejoinFile>().EndMs;
        // Lets EndWait tell the client when the time is up. It works out the wait anew then, so an
        // event left from an earlier wait still sends the right figure.
        player.At(end, new RejoinWaitEnds());
        player.Push(new GS2GC_023_059_OnRemoveAlliance(leftAlliance, WaitMs(player)));
    }

    /// <summary>
    /// The player must already be in the alliance's member list, since MessagesLeft looks them up
    /// there without a check for null.
    /// </summary>
    public static GS2GC_023_051_OnJoinAlliance Whole(Player player, AllianceFile alliance) => new(
        DevoteMs(player),
        player.Clock.MsToNextWeek,
        FeteRules.LevyMs(player, alliance),
        alliance.ToInfo(),
        [.. alliance.Applicants.OrderBy(static one => one.Value).Select(one => alliance.ToApplication(one.Key))],
        alliance.Members.ConvertAll(alliance.ToInfo),
        player.Get<AllianceWeek>().Boxes,
        [],
        MessagesLeft(player, alliance),
        player.Clock.MsToMidnight);

    /// <summary>
    /// 0 means that the player may devote now.
    /// </summary>
    public static long DevoteMs(Player player) => player.Get<AllianceDay>().HasDevoted ? player.Clock.MsToMidnight : 0;

    /// <summary>
    /// The limit belongs to the position, which can change during the day. With 5 sent and a new
    /// limit of 3, the answer is 0 and not -2.
    /// </summary>
    public static int MessagesLeft(Player player, AllianceFile alliance) =>
        Math.Max(0, alliance.Rights(alliance.Find(player.Cid)!).send_msg_count - player.Get<AllianceDay>().MessagesSent);

    public static void TellMessagesLeft(Player player, AllianceFile alliance) =>
        player.Push(new GS2GC_023_075_OnUpdateSendMemberMsg(MessagesLeft(player, alliance), player.Clock.MsToMidnight));

    [Handles]
    internal static GS2GC_002_015_RetAllianceInfo Info(GC2GS_002_015_ReqAllianceInfo request, Player player)
    {
        if (player.Alliance() is not { } alliance)
            return new()
            {
                LeftDrawFeteRewardTimeMs = -1,
                leftJoinTimeMs = WaitMs(player),
                allianceApplyIdList =
                [
                    .. from one in player.Realm.ReadAlliances(player.Server) where one.Applicants.ContainsKey(player.Cid) select one.Id,
                ],
            };
        var own = Whole(player, alliance);
        return new(
            own.LeftDevoteTimeMS,
            own.LeftDrawRewardTimeMS,
            own.LeftDrawFeteRewardTimeMs,
            own.allianceInfo,
            own.ApplyerList,
            own.memberList,
            own.drawIdList,
            [],
            own.sendMsgLeftCount,
            own.sendMsgLeftMs,
            0);
    }

    [On] internal static void EndWait(Player player, RejoinWaitEnds news) => TellWait(player);
    [On] internal static void BeginDay(Player player, DayBegins news) => Retell(player);

    /// <summary>
    /// The client holds spans of time, which a leap makes wrong. Members get theirs from Retell and
    /// others from TellWait; each of the two does nothing for the other's case.
    /// </summary>
    [On]
    internal static void Retell(Player player, ClockLeapt news)
    {
        Retell(player);
        if (WaitMs(player) > 0)
            TellWait(player);
    }

    /// <summary>All devotion that a member earns counts for their standing, wherever it comes from.</summary>
    [On]
    internal static void CountDevotion(Player player, ItemChanged change)
    {
        // Only gains count. Spending devotion leaves the standing as it is, and what is earned
        // outside an alliance isn't made up for later.
        if (change is not { Type: EItemType.CURRENCY, Id: (long)ECurrency.ALLIANCE_DEVOTE, Count: > 0 }
            || player.Alliance() is not { } alliance)
            return;
        var me = alliance.Find(player.Cid)!;
        me.Devotion += change.Count;
        alliance.TellOf(me);
    }

    [On]
    internal static void TellOthers(Player player, ParamChanged change)
    {
        if (change.Param == EPlayerParam.NATION_POWER && player.Realm.ReadAllianceOf(player.Cid) is { } alliance)
            alliance.TellOf(alliance.Find(player.Cid)!);
    }

    /// <summary>A leader's name stands in the alliance's record too.</summary>
    [On]
    internal static void TellOthers(Player player, EntryChanged news)
    {
        if (player.Realm.ReadAllianceOf(player.Cid) is not { } alliance)
            return;
        alliance.TellOf(alliance.Find(player.Cid)!);
        if (alliance.Leader.Cid == player.Cid)
            alliance.TellInfo();
    }

    /// <summary>
    /// The 0 stands where StartWait names the alliance just left, as none is being left now. A
    /// player who has joined one is told nothing.
    /// </summary>
    static void TellWait(Player player)
    {
        if (player.Realm.ReadAllianceOf(player.Cid) == null)
            player.Push(new GS2GC_023_059_OnRemoveAlliance(0, WaitMs(player)));
    }

    static void Retell(Player player)
    {
        if (player.Realm.ReadAllianceOf(player.Cid) is not { } alliance)
            return;
        player.Push(new GS2GC_023_050_OnUpdateAllianceInfo(alliance.ToInfo()));
        alliance.Members.ForEach(member => player.Push(new GS2GC_023_056_OnRefreshMember(alliance.ToInfo(member))));
        player.Push(new GS2GC_023_070_OnUpdateDevoteLeftTime(DevoteMs(player)));
        TaskRules.TellBoxes(player);
        FeteRules.TellLevy(player, alliance);
        TellMessagesLeft(player, alliance);
    }
}
