/*
 * The campaign's rules are checked through the client's chapter component, with the realm deciding
 * each request. Order sends console commands that set up soldiers, items, point or time, and Fight
 * asks for one battle and waits for its result or refusal. Tests then compare that answer with
 * what the client's component holds and, for items and records, with the realm's player. Commands
 * must come before the fights that rely on them, and Order's short wait gives their effects time
 * to reach the client.
 */
using Client.Features.Chapters;
using Protocol;
using Realm.Shared;
using Tables;

namespace Tests.Features.Chapters;

public sealed class ChapterRulesTests : PlayerTest
{
    /// <summary>
    /// Cup is spent to revive a hero and also comes as a chapter's reward, so its count shows how
    /// often either really happened.
    /// </summary>
    const long Cup = 6004, Badge = 10040;

    static PlayerChapterComponent Campaign => Me.chapterComp;
    static ChapterPointInfo Point => Campaign.currentChapterPoint!;
    static long Soldiers => Me.rescourceComp.getValue(ECurrency.SOLDIER);

    /// <summary>
    /// A strength of 0 must not divide by zero: 1000 × 50 stays 50,000. Fractions are dropped, as
    /// 333 × 7 / 1000 = 2.331 gives 2. The second row expects 12 where the plain ratio gives 5, so
    /// the need is not a mere proportion. In the last row the product is 10^24, beyond a long, and
    /// the result stops at long.MaxValue instead of wrapping round.
    /// </summary>
    [Theory]
    [InlineData(1000, 0, 50, 50_000)]
    [InlineData(100, 1000, 50, 12)]
    [InlineData(333, 1000, 7, 2)]
    [InlineData(1_000_000_000_000, 1, 1_000_000_000_000, long.MaxValue)]
    public void An_army_costs_its_number_weighed_by_the_strengths(long enemyStr, long ourStr, long enemies, long need) =>
        Assert.Equal(need, GRefdataCoreMgr.instance.calculBattleSoldierNeed(enemyStr, ourStr, enemies, out _));

    [Theory]
    [InlineData(100, 100)]
    [InlineData(0, 1)]
    public void Who_holds_the_need_pays_it_and_keeps_a_soldier(long spare, long left)
    {
        Enter(level: 1);
        // The order tops the holding up to exactly the need plus the spare. With a spare of 0 the
        // full price would leave nobody, yet one soldier is expected to remain.
        Order($"give CURRENCY 4 {Point.refObj.SoldierNeed(out _) + spare - Soldiers}");

        var result = Fight(0)!;

        Assert.Equal((left, left, 0, 102), (result.ourSoldierNum, Soldiers, result.armyNum, Point.id));
        Assert.Contains(result.itemList, item => item.subId == (long)ECurrency.EXP);
        Assert.Equal(1, There.Recorded(ERecordValueType.PLAYER_WIN));
    }

    [Fact]
    public void Who_holds_less_loses_all_and_wears_the_enemy_down()
    {
        Enter(level: 1);
        Order($"give CURRENCY 4 {Point.refObj.SoldierNeed(out _) / 2 - Soldiers}");

        var result = Fight(0)!;

        Assert.Equal((0, 0, 101, result.armyNum), (result.ourSoldierNum, Soldiers, Point.id, Point.enemyArmyNum));
        // Half the need kills about half the enemies; the margin of 5 takes up the rounding in the
        // need and in the losses.
        Assert.InRange(Point.enemyArmyNum, Point.refObj.army_num / 2, Point.refObj.army_num / 2 + 5);
    }

    [Fact]
    public void A_new_player_wins_two_chapters_and_then_needs_training()
    {
        Enter(level: 1);
        // The bound on the id makes the test fail, rather than run on, if a new player never gets
        // stuck.
        while (Wins())
            Assert.True(Point.id < 400);

        Assert.Equal((3, 2), (Campaign.currentChapterRef!.id, Campaign.getValue(EBattleValueType.LAST_PASSED_CHAPTER)));

        // For an army, a soldier left over means victory. For a boss, any fight that is not
        // refused counts as progress, even a lost one, because his wounds stay; the loop ends
        // there when no hero is able to fight.
        bool Wins()
        {
            if (!Point.refObj.IsBoss)
                return Fight(0)!.ourSoldierNum > 0;
            return Campaign.getPowerestCanAttackHero() is { } hero && Fight(hero.id) != null;
        }
    }

    [Fact]
    public void A_boss_keeps_his_wounds_and_a_hero_is_spent_until_revived_or_the_next_day()
    {
        Enter(level: 1);
        Order("chapter 1608", $"give BAG_ITEM {Cup} 9");
        var hero = Me.heroComp.heroes[0];

        Assert.Equal([null, null], (ChapterFightResultInfo?[])[Fight(0), Fight(116)]);
        // Each round takes the hero's power off the boss once, refuses the spent hero, then asks
        // twice for a revival. Eight requests use 3 of the 9 cups: the second of each pair costs
        // nothing, and the fourth round's are turned down, so the hero stays spent.
        for (var fights = 1; fights <= 4; fights++)
        {
            Assert.False(Fight(hero.id)!.isWin);
            Assert.Equal((Point.refObj.boss_life - fights * hero.power, false), (Point.enemyBossLife, Campaign.heroCanFight(hero.id)));
            Assert.Null(Fight(hero.id));
            Campaign.reqReliveHero(hero.id);
            Campaign.reqReliveHero(hero.id);
        }
        Wait(0.1);
        Assert.Equal(
            (6, false, false),
            (There.Has(EItemType.BAG_ITEM, Cup), Campaign.heroCanFight(hero.id), Campaign.heroCanRelive(hero.id)));

        // A new day gives the hero back but does not heal the boss, who still lacks four times the
        // hero's power.
        Order("time +1d");
        Until(() => Campaign.heroCanFight(hero.id));
        Assert.Equal(Point.refObj.boss_life - 4 * hero.power, Point.enemyBossLife);
    }

    [Theory]
    [InlineData(10_000, 106)]
    [InlineData(900, 103)]
    [InlineData(10, 101)]
    public void The_push_stops_before_the_boss_or_the_first_army_it_cannot_pay(long soldiers, long reached)
    {
        Enter(level: 1);
        Order($"give CURRENCY 4 {soldiers - Soldiers}");
        // A push ends in either of two events, and both must end the wait. After a refusal the
        // loss stays 0, so the comparison below still holds for a player too poor to take a step.
        var lost = 0L;
        var isAnswered = false;
        Campaign.onRetOneKeyPushResult += result => (lost, isAnswered) = (result.loseArmyNum, true);
        Campaign.OneKeyPushRefused += () => isAnswered = true;

        Campaign.reqOneKeyPush();
        Until(() => isAnswered);

        Assert.Equal((reached, soldiers - lost), (Point.id, Soldiers));
        // The loss must equal the summed needs of the points passed, so the push may charge
        // neither for the point it stops at nor twice for one.
        Assert.Equal(
            GRefdataCoreMgr.instance.chapterPointRefCore.makeNewAllRefList().Where(row => row.id < reached)
                .Sum(static row => row.SoldierNeed(out _)),
            lost);
    }

    [Fact]
    public void A_passed_chapter_is_marked_at_once_and_rewarded_once()
    {
        Enter(level: 1);
        Order("chapter 301");
        // The reward of chapter 1 is taken below and canGetChapterReward(1) is still true, since
        // chapter 2's is open. Its argument therefore does not simply name the chapter whose
        // reward is asked about.
        Assert.Equal((true, false, 2), (Campaign.canGetChapterReward(1), Campaign.canGetChapterReward(2), Marks()));

        // Chapter 1 is asked for twice and chapter 3 has not been passed, so three requests may
        // bring a single cup.
        foreach (var chapter in (long[])[1, 1, 3])
            Campaign.reqTakeChapterReward(chapter);
        Wait(0.1);
        Assert.Equal((true, 1, 1), (Campaign.canGetChapterReward(1), Marks(), There.Has(EItemType.BAG_ITEM, Cup)));

        Campaign.reqTakeChapterReward(2);
        Until(() => !Campaign.canGetChapterReward());

        static long Marks() => Client.Player.RefdataRedTipMgr.instance.getNodeByRefRedTipId(Badge)!.getCount();
    }

    [Fact]
    public void After_the_last_boss_nothing_is_left_to_fight()
    {
        // One point of life lets any hero win the duel. The row is changed on the realm, which
        // decides the fight.
        Realm.Tables.chapterPointRefCore.getRef(1608)!.boss_life = 1;
        Enter(level: 1);
        Order("chapter 1608");
        Assert.False(Campaign.isAllClear());

        Assert.True(Fight(101)!.isWin);

        Assert.Equal(
            (true, true, 16),
            (Campaign.isAllClear(), Campaign.isChapterClear(16), Campaign.getValue(EBattleValueType.LAST_PASSED_CHAPTER)));
        Assert.Null(Fight(102));
        Campaign.reqTakeChapterReward(16);
        Until(() => Campaign.isAlreadyGotChapterReward(16));
        Assert.Equal(1, There.Has(EItemType.BAG_ITEM, Cup));
    }

    [Fact]
    public void Who_came_to_the_end_of_the_road_goes_on_at_the_next_login_if_it_has_grown()
    {
        var boss = Realm.Tables.chapterPointRefCore.getRef(1608)!;
        // With no next point the road ends at 1608. The row is extended while the player is still
        // logged in, and no fight is asked for afterwards, so it is the login that must move the
        // player on to 1609.
        boss.next_point_id = 0;
        Enter(level: 1);
        Order("chapter 1608");
        boss.next_point_id = 1609;

        Client.Net.ZRGSClientListener.instance!.logout();
        ZRPlayer.resetZRPlayer();
        Wait(1);
        Enter();

        Assert.Equal((1609, 16), (Point.id, Campaign.getValue(EBattleValueType.LAST_PASSED_CHAPTER)));
    }

    [Fact]
    public void Each_answer_reaches_the_one_who_asked()
    {
        Enter(level: 1);
        var heard = new List<string>();

        // Both requests go out before either is answered. The duel is refused because an army
        // holds the first point, and that refusal must reach the duel's callbacks and not the
        // army's.
        Campaign.reqBossFight(101, _ => heard.Add("duel"), () => heard.Add("refused"));
        Campaign.reqArmyFight(_ => heard.Add("army"), null);
        Until(() => heard.Count == 2);

        Assert.Equal(["refused", "army"], heard);
    }

    /// <returns>Null if it is refused.</returns>
    ChapterFightResultInfo? Fight(long heroId)
    {
        // Null is itself an answer here, so a separate flag tells "refused" from "not answered
        // yet".
        var result = (ChapterFightResultInfo?)null;
        var isAnswered = false;
        Campaign.reqBossFight(heroId, told => (result, isAnswered) = (told, true), () => isAnswered = true);
        Until(() => isAnswered);
        return result;
    }

    void Order(params string[] lines)
    {
        foreach (var line in lines)
            Client.Net.ZRGSClientListener.sendMsgByLog(new GC2GS_004_002_ReqGmCommand(line));
        Wait(0.1);
    }
}
