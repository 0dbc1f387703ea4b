/*
 * Battles are played through on the client against a running realm, and the tests check the two
 * agree. March logs a player in and hands over to Open, which sets point and soldiers on the
 * realm, waits until the client knows both, opens the battle and returns once the army's actors
 * are ready. From there a test polls the battle's state with Until, presses buttons through
 * Driver, or walks out. Battle and Soldiers are read afresh from the client's current objects at
 * each use, so they follow a battle that is replaced.
 */
using System.Numerics;
using Client.Actors;
using Client.Features.Chapters;
using Client.Net;
using Engine;
using Protocol;
using Realm.Shared;
using Tables;
using static Client.Features.Chapters.EBattleState;

namespace Tests.Features.Chapters;

/// <summary>Battles on their field, against the realm.</summary>
public sealed class BattleTests : PlayerTest
{
    static BattleMgr Battle => BattleMgr.Current!;
    static long Soldiers => Me.rescourceComp.getValue(ECurrency.SOLDIER);

    /// <summary>
    /// Until calls this condition again and again, so its assertions hold for each poll of the ride
    /// and not just for its end; a failed one ends the test at once.
    /// </summary>
    [Theory]
    [InlineData(1601, 200_000_000)]
    [InlineData(301, 50_000)]
    public void The_army_rides_to_the_boss_on_unbroken_ground_and_shows_the_realms_count_after_each_fight(long first, long soldiers)
    {
        March(first, soldiers);
        var fights = 0;
        var before = Battle.State;

        Until(seconds: 120, isMet: () =>
        {
            Assert.All((float[])[-25, 0, 40], ahead => Assert.True(
                BattleUtils.getGroundPointAndNormal(Battle.SelfCenter + Vector3.UnitZ * ahead, out _, out _),
                $"{Battle.Point.id} {ahead}"));
            // The last polled state is kept so that leaving ArmyFight is seen once per fight.
            // Comparing the current state alone would count a fight at many polls, or miss when it
            // ended.
            if (before == ArmyFight && Battle.State != ArmyFight)
            {
                Assert.Equal((Soldiers, 0), (Battle.SelfArmy!.NowArmyNum, Battle.EnemyArmy!.NowArmyNum));
                fights++;
            }
            before = Battle.State;
            return before == BossInit;
        });

        // Each fight won moves the point on by one id, so a ride from 301 to a boss at 307 must
        // have shown 6 fights.
        Assert.Equal(Battle.Point.id - first, fights);
        Assert.All(Battle.SelfArmy!.Actors.Where(static rider => rider.IsAlive), rider =>
            Assert.InRange(Battle.SelfCenter.Z - rider.pos.Z, 0, 20));
    }

    [Theory]
    [InlineData(304)]
    [InlineData(305)]
    [InlineData(306)]
    public void However_few_fights_are_left_the_last_one_ends_well_before_the_chieftains_camp(long first)
    {
        March(first, 50_000);

        Until(seconds: 60, isMet: static () => Battle is { State: BossMoveToBoss });

        // Where frames are slow, each fight leads 30 m farther.
        Assert.InRange(BattlePosMgr.instance.getPosition(EBattlePosition.PHASE3_ENEMY_INIT).Z - Battle.SelfCenter.Z, 90, 200);
    }

    [Fact]
    public void The_army_finds_the_chieftain_at_four_frames_a_second()
    {
        March(1303, 900_000_000);
        // The rate drops after March has returned, so entering and loading still run at the usual
        // rate and the ride alone is slowed.
        World.FrameRate = 4;

        Until(seconds: 180, isMet: static () => Battle.State == BossInit);

        // Had something on the way set the rate back, the ride would have proved nothing about
        // slow frames.
        Assert.Equal(4, World.FrameRate);
    }

    [Fact]
    public void A_skipped_fight_ends_on_the_realms_count()
    {
        March(302, 10_000);
        Until(static () => Battle.State == ArmyFight);

        Driver.Run("click win_army_battle/btnSkip");

        Assert.Equal((ArmyResult, Soldiers, 0), (Battle.State, Battle.SelfArmy!.NowArmyNum, Battle.EnemyArmy!.GetAliveActorCount()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void In_a_tutorial_the_march_stands_still_until_a_late_answer_comes(bool endsBefore)
    {
        March(301, 10_000);
        QXGame.instance.openIsInTutorial();
        // The delay of 3 outlasts the waits of 2 and 0.5 below, so the place is measured and
        // compared while the answer is still due.
        Realm.Trouble.Delay = 3;
        Until(static () => Battle.State == ArmyMove);
        Wait(2);
        var place = Battle.SelfCenter;

        Wait(0.5);
        Assert.Equal(place, Battle.SelfCenter);
        // With true the tutorial ends while the answer is outstanding, with false it goes on;
        // either way the fight must come to its result.
        if (endsBefore)
            QXGame.instance.closeIsInTutorial();
        Until(static () => Battle.State == ArmyResult);
    }

    [Fact]
    public void A_refused_push_begins_the_battle_anew()
    {
        March(301, 10_000);
        // The old battle is kept for comparison by reference: reaching BossInit is not enough, it
        // must be another BattleMgr that reaches it.
        var stopped = Battle;
        ZRGSClientListener.sendMsgByLog(new GC2GS_004_002_ReqGmCommand("chapter 307"));

        OneKeyPush.Order();

        Until(() => BattleMgr.Current is { State: BossInit } battle && battle != stopped);
    }

    [Theory]
    [InlineData(EChapterPointBossLossType.Death, true)]
    [InlineData(EChapterPointBossLossType.Flee, false)]
    [InlineData(EChapterPointBossLossType.None, true)]
    public void A_beaten_boss_leaves_the_field_only_if_he_flees(EChapterPointBossLossType end, bool stays)
    {
        // Realm and client hold separate rows for the same boss. Both are changed, and before
        // March, so that the realm's verdict and what the client shows rest on the same values.
        foreach (var boss in (ChapterPointRefObj[])
            [Realm.Tables.chapterPointRefCore.getRef(307)!, GRefdataCoreMgr.instance.chapterPointRefCore.getRef(307)!])
        {
            boss.boss_life = 1;
            boss.boss_losetype = end;
        }
        March(307, 10_000);
        Until(static () => Battle.State == BossIdle);

        Driver.Run("click win_boss_hero_request/btnOK\nwait win_battle_boss_win");

        Assert.Equal(stays, ContentTest.AllObjects().Exists(static one => one.ActiveInHierarchy && one.Name.StartsWith("Actor_Boss")));
    }

    [Theory]
    [InlineData(301, ArmyMove, "win_army_battle")]
    [InlineData(307, BossIdle, "win_boss_battle")]
    public void Back_from_another_page_there_is_one_army_with_its_panel(long point, EBattleState state, string panel)
    {
        Realm.Tables.chapterPointRefCore.getRef(307)!.boss_life = 1;
        March(point, 10_000);
        Until(() => Battle.State == state);

        ZRGUIQueueMgr.instance.AddNode(new Client.Features.Chat.GQueueMainNodeChatMain(EChatSessionType.US_SINGLE));
        Driver.Run($"wait win_chat\ngone {panel}\nframes 30");
        ZRGUIQueueMgr.instance.DoUIRollBackByEsc();
        Driver.Run($"wait {panel}\nframes 60");

        // A second SelfArmyRoot would mean that coming back built a new army beside the old one.
        Assert.Single(ContentTest.AllObjects(), static one => one.Name == "SelfArmyRoot");
    }

    [Fact]
    public void A_battle_without_its_scene_is_left_and_the_clouds_part()
    {
        Enter(level: 30);
        // The id can be changed once the player is in, as the row is reached through the current
        // point. The battle is then opened directly, because Open would wait for an army to be
        // ready.
        Me.chapterComp.currentChapterPoint!.refObj.td_id = 999_999;

        Assert.NotEmpty(Logged(() =>
        {
            GQueueMainNodeBattle.Open();
            Driver.Run("wait win_cloud\ngone win_cloud");
        }));

        Assert.Empty(ZRGUIQueueMgr.instance.Nodes.OfType<GQueueMainNodeBattle>());
    }

    [Fact]
    public void Ten_battles_left_at_any_moment_leave_nothing_behind()
    {
        Enter(level: 30);
        // A miracle's tip and effect are kept for the next one: by chance the first might come after the rounds that count.
        Realm.Dice = new Luck();
        var counts = new List<int>();
        // Rounds 0 and 1 stay 14 each and visit both points, so what is loaded once and kept is
        // there already. Rounds 2 to 11 then leave after 0 to 9, which hits different moments of
        // loading, marching and fighting.
        for (var round = 0; round < 12; round++)
        {
            Open(round % 2 == 0 ? 306 : 304, 20_000);
            Wait(round < 2 ? 14 : round - 2);
            GQueueMainNodeBattle.Leave();
            Wait(3);
            counts.Add(ContentTest.AllObjects().Count(static one => one.Get<AudioSource>() == null));
        }

        // The fullest of the ten later rounds may not exceed the fuller of the first two. On
        // failure the message lists all twelve counts, which shows whether they climb steadily or
        // jump once.
        Assert.True(counts[2..].Max() <= counts[..2].Max(), string.Join(' ', counts));
    }

    /// <summary>Whatever has a chance happens.</summary>
    sealed class Luck : Random
    {
        /// <summary>
        /// A draw of 0 passes a check of the form "less than the chance" for any chance above zero.
        /// </summary>
        public override int Next(int maxValue) => 0;
    }

    void March(long point, long soldiers)
    {
        Enter(level: 30);
        Open(point, soldiers);
    }

    void Open(long point, long soldiers)
    {
        // The difference is added, so it may be negative: with 50,000 held and 10,000 wanted,
        // 40,000 are taken away.
        There.Add(EItemType.CURRENCY, (long)ECurrency.SOLDIER, soldiers - Soldiers);
        ZRGSClientListener.sendMsgByLog(new GC2GS_004_002_ReqGmCommand($"chapter {point}"));
        // Opening earlier could start the battle from the client's old point or count, since both
        // changes are made on the realm and reach the client later.
        Until(() => Me.chapterComp.currentChapterPoint!.id == point && Soldiers == soldiers);
        GQueueMainNodeBattle.Open();
        Until(static () => BattleMgr.Current is { State: not None, SelfArmy.IsAllInited: true });
    }
}
