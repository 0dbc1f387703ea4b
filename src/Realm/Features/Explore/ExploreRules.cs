/*
 * Answers players' requests about expeditions and brings the realm's events to them: arrivals, a
 * new day, members who come and go, an alliance that ends. Requests are checked before Expedition
 * is called to change anything. Whole gathers a player's full view of the map, which Load, Welcome
 * and Retell send entire and Unlock in part. Changes in between go out through Expedition.Tell and
 * Vacate.
 */
using Realm.Features.Alliance;
using Realm.Features.Heroes;

namespace Realm.Features.Explore;

/// <summary>Starting and joining expeditions, and what time and the comings and goings of members do to them.</summary>
static class ExploreRules
{
    [Handles]
    internal static GS2GC_002_029_RetAllianceExplore Load(GC2GS_002_029_ReqAllianceExplore request, Player player)
    {
        var all = Whole(player);
        return new(
            all.freeAttackCount,
            all.leftRefreshAttackCountTimeMs,
            all.exploreMapInfo,
            all.clearAttackMsgLeftTimeMs,
            all.attackMsgList,
            all.markTeam,
            all.targetTeamList,
            all.lastExploreOpenTimeMs);
    }

    [Handles]
    internal static GS2GC_030_001_RetStartExplore Start(GC2GS_030_001_ReqStartExplore request, Player player)
    {
        var (alliance, me) = player.AsMember();
        var row = player.Tables.allianceExploreLevelCore.Row(request.exploreLevel);
        Refusal.Unless(alliance.Rights(me).is_open_dungeon, ExploreError.MayNotStart);
        Refusal.Unless(alliance.Meets(row.unlock_condition), ExploreError.Locked);
        // Finds ended expeditions too, so a level cannot be started again before it is vacated.
        Refusal.Unless(ExploreBook.Of(player).Find(alliance, row.explore_level) == null, ExploreError.AlreadyStarted);
        Expedition.Start(alliance, me, row);
        return new(0);
    }

    [Handles]
    internal static GS2GC_030_002_RetJoinExplore Join(GC2GS_030_002_ReqJoinExplore request, Player player)
    {
        var expedition = SettingOut(player, request.exploreLevel);
        var hero = player.Hero(request.heroId);
        var sent = expedition.HeroesOf(player.Cid).Count;
        Refusal.Unless(sent < Expedition.HeroesEach, ExploreError.TwoSent);
        Refusal.Unless(HeroWaits.ExpeditionOf(player, hero.heroId) == null, ExploreError.HeroAway);
        // The first hero goes free and the second is paid for. Payment follows the checks above,
        // so a request they refuse costs nothing.
        if (sent > 0)
            player.Pay(player.Tables.general!.alliance_explore_hero_dispatch_cost);
        expedition.Join(player.AsMember().Me, hero);
        player.Record(ERecordValueType.ALLIANCE_EXPLORE);
        return new(0);
    }

    [Handles]
    internal static GS2GC_030_003_RetInviteJoinExploreTeam Invite(GC2GS_030_003_ReqInviteJoinExploreTeam request, Player player)
    {
        SettingOut(player, request.exploreLevel).Advertise(player.ToPerson());
        return new(0);
    }

    /// <summary>
    /// Newest first, and empty without an expedition. Enumerable.Reverse leaves the diary as it is,
    /// where the list's own Reverse would turn it round in place.
    /// </summary>
    [Handles]
    internal static GS2GC_030_011_RetExploreLog Diary(GC2GS_030_011_ReqExploreLog request, Player player) =>
        new(0, [.. Enumerable.Reverse(ExploreBook.Of(player).Find(player.AsMember().Alliance, request.exploreLevel)?.Diary ?? [])]);

    /// <summary>
    /// If the expedition has left the book since the message was booked, nothing is found and the
    /// message lapses.
    /// </summary>
    [On]
    internal static void Arrive(LocalRealm realm, ExpeditionArrives news) => ExploreBook.Of(realm, news.Server).Find(news.Id)?.Arrive();

    [On]
    internal static void Reset(LocalRealm realm, DayBegins news)
    {
        // Goes through the servers that have a player, each once.
        foreach (var book in realm.Players.All.Select(static player => player.Server).Distinct()
                .Select(server => ExploreBook.Of(realm, server)))
        {
            book.Notices.Clear();
            // FindAll makes a list of its own, which the loop needs because Vacate removes from
            // All. Expeditions on the road are left to finish, and Arrive vacates their level when
            // they end.
            foreach (var over in book.All.FindAll(static one => one.Stands || one.State == EAllianceExploreState.END))
            {
                if (over.Stands)
                {
                    over.Fail();
                    over.Tell();
                }
                over.Vacate();
            }
        }
    }

    /// <summary>
    /// Sends all levels that are free to start, not just those newly unlocked.
    /// </summary>
    [On]
    internal static void Unlock(Player player, AllianceRose news) => player.Push(
        new GS2GC_030_059_OnUpdateExploreMap([
            .. from level in Whole(player).exploreMapInfo
            where level.exploreState == EAllianceExploreState.NOT_OPEN
            select new Common_AllianceExploreMapState(level.exploreLevel, level.exploreState),
        ]));

    /// <summary>Tells the map of the new alliance. A mark from the old one goes first, since the map can't take it away.</summary>
    [On]
    internal static void Welcome(Player player, AllianceJoined news)
    {
        player.Push(new GS2GC_030_064_OnRemoveMarkTeam());
        player.Push(Whole(player));
    }

    [On]
    internal static void Abandon(LocalRealm realm, AllianceEnds news)
    {
        // The alliance must still be readable at this point: otherwise ExploreBook.Of would
        // already have dropped its expeditions, and Vacate would not be called for them.
        foreach (var lost in ExploreBook.Of(news.Alliance).All.FindAll(one => one.AllianceId == news.Alliance.Id))
        {
            lost.Vacate();
            lost.LeaveRoad();
        }
    }

    [On]
    internal static void Release(LocalRealm realm, MemberLeft news)
    {
        var book = ExploreBook.Of(realm, news.Who.Server.Id);
        book.All.ForEach(one => one.Drop(news.Who));
        book.MarkOf(news.Who.Cid)?.Unmark(news.Who.Cid);
        if (news.Who.Player is not { } player)
            return;
        player.Get<RaidRules.ScoutFile>().Targets.Clear();
        // Drop tells of heroes only to players who still have a team in the expedition, so the one
        // who left is told here.
        HeroWaits.TellAll(player);
    }

    [On]
    internal static void Retell(Player player, ClockLeapt news)
    {
        if (player.Realm.ReadAllianceOf(player.Cid) == null)
            return;
        // Times left are reckoned from the clock, so after a leap those sent earlier no longer
        // hold and the whole view goes out again.
        var all = Whole(player);
        player.Push(all);
        // Without a mark Whole puts in an empty one, whose teamId is 0.
        if (all.markTeam.teamId != 0)
            player.Push(new GS2GC_030_065_OnUpdateMarkTeam(all.markTeam));
        RaidRules.TellAttacksLeft(player);
        HeroWaits.TellAll(player);
    }

    /// <summary>
    /// Shared by joining and inviting. An expedition that has turned back or ended is refused with
    /// the same reason as a missing one; one that stands is still accepted.
    /// </summary>
    static Expedition SettingOut(Player player, long level) =>
        ExploreBook.Of(player).Find(player.AsMember(static may => may.is_enter_alliance_dungeon).Alliance, level)
            is { TakesHeroes: true } found
            ? found
            : throw new Refusal(ExploreError.NotSettingOut);

    static GS2GC_030_052_OnInitAllianceExplore Whole(Player player)
    {
        var midnight = player.Clock.MsToMidnight;
        // Without an alliance there is no map to show, so only the time until midnight is filled
        // in.
        if (player.Realm.ReadAllianceOf(player.Cid) is not { } alliance)
            return new() { leftRefreshAttackCountTimeMs = midnight };
        var book = ExploreBook.Of(player);
        return new(
            player.Get<RaidRules.RaidDay>().Left,
            midnight,
            player.Tables.allianceExploreLevelCore.refList.ConvertAll(row => book.ToInfo(alliance, row)),
            midnight,
            book.Notices,
            book.MarkOf(player.Cid)?.ToMark() ?? new(),
            RaidRules.Targets(player),
            book.ReportsOf(alliance.Id).LastOpenMs);
    }
}
