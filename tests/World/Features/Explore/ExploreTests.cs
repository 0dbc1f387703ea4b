/*
 * Plays alliance expeditions and the raids on their carts against a running server, with two
 * players at once. The constructor founds the alliance and brings both players into it, and the
 * tests build on that. Short helpers send one player's requests and return the error code or list
 * from the answer, while many checks read the other player's client, which learns of changes by
 * pushes. Such checks wait with Until or follow a command that waits. Time passes by commands, so
 * returns and midnights come without delay.
 */
using Client.Features.Alliance;
using Client.Features.Explore;
using Client.Features.Heroes;
using Protocol;
using Realm.Shared;
using Tables;

namespace Tests;

/// <summary>Mei leads an alliance in which Lin is the only other member; Lin's client sees what she does.</summary>
public sealed class ExploreTests : PlayerTest
{
    const int Locked = 14302, AlreadyStarted = 14303, NotSettingOut = 14304, HeroAway = 14305, TwoSent = 14306;
    const int Home = 14310, NoHeroes = 14312, HeroRests = 14313, NoAttacksLeft = 14314, Senseless = 9005, TooLittle = 9010, NotOwned = 9022;

    readonly Guest _mei;

    public ExploreTests()
    {
        Enter(level: 12);
        _mei = Join("Mei", 12);
        _mei.Send(new GC2GS_023_001_ReqCreateAlliance("Kites", "", 1, "", "", "sesame7", false));
        // The id is 0 until the alliance exists, and Lin needs the real one to apply. The approval
        // likewise has to wait until the application has arrived.
        Until(() => _mei.There.ToPerson().Alliance.Id != 0);
        Alliances.ReqJoinAlliance(_mei.There.ToPerson().Alliance.Id);
        _mei.Await<GS2GC_023_052_OnAddAllianceApply>();
        _mei.Send(new GC2GS_023_011_ReqPassApply(Me.cid));
        Until(static () => Alliances.Explorations.Exists(static one => one.AllianceExploreState == EAllianceExploreState.NOT_OPEN));
        // No midnight shall come unasked.
        Command($"time +{Realm.Clock.MsToMidnight / 1000 + 60}s");
    }

    static AllianceComponent Alliances => AllianceComponent.instance;
    static AllianceExploreInfo Ferry => Alliances.getAllianceExploreInfo(1)!;

    int Start(long level) => _mei.Ask<GS2GC_030_001_RetStartExplore>(new GC2GS_030_001_ReqStartExplore(level)).errCode;
    int Dispatch(long hero) => _mei.Ask<GS2GC_030_002_RetJoinExplore>(new GC2GS_030_002_ReqJoinExplore(1, hero)).errCode;
    int Raid(long cart, params List<long> heroes) =>
        _mei.Ask<GS2GC_030_026_RetDispatchToAttack>(new GC2GS_030_026_ReqDispatchToAttack(cart, heroes)).errCode;
    List<Common_AllianceCanMarkTeam> Scout() =>
        _mei.Ask<GS2GC_030_006_RetRefreshTargetTeam>(new GC2GS_030_006_ReqRefreshTargetTeam()).canMarkTeamList;
    List<Common_AllianceExploreEndReward> Ends() =>
        _mei.Ask<GS2GC_030_020_RetExploreEndRewardMsg>(new GC2GS_030_020_ReqExploreEndRewardMsg()).exploreEndList;
    List<Common_AllianceExploreLog> Diary() => _mei.Ask<GS2GC_030_011_RetExploreLog>(new GC2GS_030_011_ReqExploreLog(1)).exploreLogList;

    void Command(string words)
    {
        // The answer goes to Mei; the short wait below gives Lin's client time to take in what the
        // command changed.
        _mei.Ask<GS2GC_004_002_RetGmCommand>(new GC2GS_004_002_ReqGmCommand(words));
        Wait(0.2);
    }

    [Fact]
    public void An_expedition_takes_two_heroes_of_each_and_the_second_for_a_price()
    {
        Assert.Equal(NotSettingOut, Dispatch(101));
        // Elements are evaluated from left to right, so the second Start(1) meets the expedition
        // that the first one began.
        Assert.Equal([Locked, 0, AlreadyStarted], [Start(2), Start(1), Start(1)]);
        var grain = _mei.There.Has(EItemType.CURRENCY, 3);
        // Hero 101 is refused the second time because it is away, and 103 because 101 and 102
        // already fill both places. The refusals cost nothing: the five calls together take 1000.
        Assert.Equal([NotOwned, 0, HeroAway, 0, TwoSent], [Dispatch(116), Dispatch(101), Dispatch(101), Dispatch(102), Dispatch(103)]);
        Assert.Equal(grain - 1000, _mei.There.Has(EItemType.CURRENCY, 3));
        Until(static () => Ferry.getHeroCount() == 2);
        Assert.True(RefdataRedTipMgr.instance.getNodeByRefRedTipId(AllianceComponent.ExploreBadge)!.needShow());
        Assert.True(Ferry.getCurTeamPower() >= Ferry.ExploreLevelRefObj!.power_requirement);

        // The new map names level 2 only, so level 1 must lose its state and both heroes: the
        // message replaces what the client knew instead of adding to it.
        There.Push(new GS2GC_030_052_OnInitAllianceExplore { exploreMapInfo = [new() { exploreLevel = 2 }] });
        Until(static () => (Ferry.AllianceExploreState, Ferry.getHeroCount()) == (EAllianceExploreState.NOT_LOCK, 0));
    }

    [Fact]
    public void A_weak_team_stands_until_another_hero_passes_the_event()
    {
        Start(1);
        Dispatch(103);
        Command("time +10m");
        // The event's time has run out, but hero 103 is too weak to pass it, so the expedition
        // neither goes on nor ends.
        Assert.Equal(
            (EAllianceExploreState.EXPLORE, false, true),
            (Ferry.AllianceExploreState, Ferry.CurEventIsPass(), Ferry.NextEventLeftTime.IsOver));
        Assert.Equal(Ferry.EventIndex / 4f, Ferry.Progress);

        Alliances.ReqJoinExplore(1, 101);
        Until(static () => Ferry.CurEventIsPass());
        Assert.False(PlayerHeroComponent.instance.heroes[0].exploreLeftTime.IsOver);
        var passed = Diary().Single(static line => line.exploreLogType == EAllianceExploreLogType.JOIN_AND_PASS);
        Assert.Equal(("Lin", "#1_hero_luo_heng"), (passed.MemberName, passed.heroName));

        // Quitting calls Lin's hero back. The diary has its newest entry first, so index 0 is now
        // the quit and no longer the passed event.
        Alliances.ReqQuitAlliance();
        Until(static () => PlayerHeroComponent.instance.heroes[0].exploreLeftTime.IsOver);
        Assert.Equal(EAllianceExploreLogType.QUIT_ALLIANCE, Diary()[0].exploreLogType);
    }

    [Fact]
    public void Carts_that_come_home_while_the_player_reads_are_asked_about_once()
    {
        new GQueueAllianceExplore().Open();
        Driver.Run("click win_alliance_dungeon/btnBuff\nwait win_alliance_explore_bless_detail");
        var answers = 0;
        WinMsg.RegisterMsg(WinMsgType.ON_ALLIANCE_EXPLORE_END_REWARD_MSG, _ => answers++);
        // Both carts come home in one message while the other window is open. The counter is
        // registered before it, so that no answer is missed, and the frames after closing leave
        // time for an unwanted second one.
        There.Push(new GS2GC_030_059_OnUpdateExploreMap([new(1, EAllianceExploreState.END), new(2, EAllianceExploreState.END)]));
        Driver.Run("frames 10\nclick win_alliance_explore_bless_detail/btnReturn\ngone win_alliance_explore_bless_detail\nframes 30");
        Assert.Equal(1, answers);
    }

    [Fact]
    public void Midnight_fails_one_that_stands_and_frees_its_level_and_heroes()
    {
        Start(1);
        Dispatch(103);
        Command("time +2d");
        Assert.Equal((EAllianceExploreState.NOT_OPEN, 0), (Ferry.AllianceExploreState, Ferry.getCurTeamPower()));
        Assert.Equal(EExploreFinishDegreeType.FAIL_EXPLORE, Assert.Single(Ends()).exploreFinishType);
        Assert.Equal([0, 0], [Start(1), Dispatch(103)]);
    }

    [Fact]
    public void One_that_comes_home_after_midnight_leaves_the_new_day_its_start()
    {
        // Sets the clock 120 seconds before midnight, so the ten minutes below end 480 seconds
        // into the new day. The start belongs to the old day, and Start(1) must be allowed again.
        Command($"time +{Realm.Clock.MsToMidnight / 1000 - 120}s");
        Start(1);
        Dispatch(101);
        Dispatch(102);
        Command("time +10m");
        Assert.Single(Ends());
        Assert.Equal((EAllianceExploreState.NOT_OPEN, 0), (Ferry.AllianceExploreState, Start(1)));
    }

    [Fact]
    public void Raids_take_at_most_half_and_the_rest_is_paid_once()
    {
        Start(1);
        Dispatch(101);
        Dispatch(102);
        Command("time +241s");
        // This push checks the conversion alone: 15,000 is shown as two hit points with the last
        // at 5000, and 60,000 as 60 seconds, less what passes while waiting.
        There.Push(new GS2GC_030_062_OnRefreshMapBackList([new(1, EAllianceExploreState.BACK, 7000, 15_000, 60_000)]));
        Until(static () =>
            (Ferry.RemainProfitPer, Ferry.RemainHpCount, Ferry.RemainHpPro, Ferry.BackRemainTime.LeftSeconds)
                is (7000, 2, 5000, > 55 and <= 60));
        // Six raids bring the blood down to 0, yet the profit stops at 5000, half of 10,000.
        for (var raid = 0; raid < 6; raid++)
            Command("waylay");
        Assert.Equal((0, 5000), (Ferry.RemainBloodPer, Ferry.RemainProfitPer));
        var carried = Ferry.RemainMemberDevote;
        var devotion = _mei.There.Has(ECurrency.ALLIANCE_DEVOTE);
        Command("time +5m");
        Assert.Equal(Ferry.RemainAllianceExp, Alliances.GetAllianceInfo()!.Exp);

        var end = Assert.Single(Ends());
        Assert.Equal((EExploreFinishDegreeType.MIN_PROFIT, 5000), (end.exploreFinishType, end.lossProfitPer));
        // An empty list, the same id twice and the id once more are all answered with 0, but the
        // devotion may grow by the carried amount only once.
        foreach (var ids in (List<long>[])[[], [end.msgId, end.msgId], [end.msgId]])
            Assert.Equal(0, _mei.Ask<GS2GC_030_023_RetDrawMsgReward>(new GC2GS_030_023_ReqDrawMsgReward(ids)).errCode);
        Assert.Equal(devotion + carried, _mei.There.Has(ECurrency.ALLIANCE_DEVOTE));
        Assert.Empty(Ends());
    }

    [Fact]
    public void A_raid_needs_rested_heroes_of_ones_own_and_the_fourth_is_bought()
    {
        var carts = Scout().ConvertAll(static cart => cart.teamId);
        Assert.Equal(
            [NoHeroes, Senseless, Senseless, NotOwned, Home],
            [Raid(carts[0]), Raid(carts[0], 101, 101), Raid(carts[0], 101, 102, 103, 104), Raid(carts[0], 116), Raid(9999, 101)]);
        // The refusals use up no attack: three raids are accepted here, and only then is the limit
        // reached. After eleven minutes hero 101 has rested, and the same raid passes once an
        // attack is bought.
        Assert.Equal([0, HeroRests, 0, 0], [Raid(carts[0], 101), Raid(carts[1], 101), Raid(carts[1], 102), Raid(carts[2], 103)]);
        Command("time +11m");
        Assert.Equal([NoAttacksLeft, TooLittle], [Raid(carts[3], 101), Buy(1)]);
        Command("give BAG_ITEM 4301 2");
        Assert.Equal([Senseless, 0, 0], [Buy(2), Buy(1), Raid(carts[3], 101)]);
        Assert.Equal(4, Alliances.ServerAttackNotices.Count);

        int Buy(long count) => _mei.Ask<GS2GC_030_027_RetAddAttackCount>(new GC2GS_030_027_ReqAddAttackCount(count)).errCode;
    }

    [Fact]
    public void Each_scouting_finds_carts_that_were_not_seen_before()
    {
        Command("give CURRENCY 1 100");
        // ToList runs the four requests once; without it, each of the two counts below would scout
        // again and look at different carts.
        var seen = Enumerable.Range(0, 4).SelectMany(_ => Scout()).Select(static cart => cart.teamId).ToList();
        Assert.Equal((20, 20), (seen.Count, seen.Distinct().Count()));
    }

    [Fact]
    public void A_mark_brings_a_share_once_and_goes_when_the_cart_is_home()
    {
        var cart = Scout()[0].teamId;
        Alliances.ReqMarkTeam(cart);
        Until(static () => Alliances.getSelfMarkTeamCount() == 1);
        Raid(cart, 101, 102);
        Until(static () => Alliances.getSelfMarkTeamInfo()!.ByAttackCount == 1);

        Alliances.ReqExploreAttackRewardMsg();
        Until(() => There.Has(ECurrency.ALLIANCE_DEVOTE) > 0);
        var paid = There.Has(ECurrency.ALLIANCE_DEVOTE);
        // The second request must bring nothing, so there is no change to wait for; the command
        // after it gives a wrong payment time to arrive.
        Alliances.ReqExploreAttackRewardMsg();
        Command("time +1h");
        Assert.Equal((paid, 0), (There.Has(ECurrency.ALLIANCE_DEVOTE), Alliances.getSelfMarkTeamCount()));
    }

    [Fact]
    public void The_carts_of_a_dissolved_alliance_are_gone_for_those_who_watch_them()
    {
        // Lin leaves Kites first, so that its cart can turn up among the targets of someone
        // outside that alliance.
        Alliances.ReqQuitAlliance();
        Until(() => There.ToPerson().Alliance.Id == 0);
        Command("time +12h");
        Alliances.ReqRandomJoinAlliance();
        Start(1);
        Dispatch(101);
        Dispatch(102);
        Command("time +241s");
        Alliances.ReqRefreshTargetTeam();
        Until(static () => Alliances.TargetTeams.Count > 0);
        Alliances.ReqMarkTeam(Alliances.TargetTeams.Single(static one => one.AllianceName == "Kites").TeamId);
        Until(static () => Alliances.getSelfMarkTeamCount() == 1);

        _mei.Ask<GS2GC_023_008_RetDissolveAlliance>(new GC2GS_023_008_ReqDissolveAlliance(_mei.There.ToPerson().Alliance.Id, "sesame7"));
        // The dissolution must reach Lin unasked: no refresh is sent between it and the check of
        // the target list.
        Until(static () => Alliances.getSelfMarkTeamCount() == 0);
        Assert.DoesNotContain(Alliances.TargetTeams, static one => one.AllianceName == "Kites");
    }
}
