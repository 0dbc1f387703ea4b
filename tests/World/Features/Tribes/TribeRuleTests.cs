/*
 * Tests the realm's rules for tribes by request and answer, without a client: the levy, raising
 * tribes, affairs, omens and rites. The short helpers wrap one request each, and Tell sends
 * commands that set up goods, levels or decrees. Time moves only where a test moves the clock, so
 * a levy can be foretold to the coin. Many assertions put several requests into one tuple or list
 * and rely on their running from left to right, since an earlier one changes what the next is
 * told.
 */
using Realm.Core;
using Realm.Features.Tribes;
using Realm.Shared;

namespace Tests.Features.Tribes;

public sealed class TribeRuleTests : RuleTest
{
    const int NothingToLevy = 13802, NoAffair = 13803, IsOpenAlready = 13804;

    void Tell(string words) => Ask<GS2GC_004_002_RetGmCommand>(new GC2GS_004_002_ReqGmCommand(words));
    GS2GC_002_041_RetTribeList List() => Ask<GS2GC_002_041_RetTribeList>(new GC2GS_002_041_ReqTribeList());
    GS2GC_018_002_RetGainLevy Collect() => Ask<GS2GC_018_002_RetGainLevy>(new GC2GS_018_002_ReqGainLevy());
    int Raise(long tribe, bool isTen = false) =>
        Ask<GS2GC_018_001_RetUpgradeTribe>(new GC2GS_018_001_ReqUpgradeTribe(tribe, isTen)).errCode;
    GS2GC_040_001_RetAffairInfo Affair() => Ask<GS2GC_040_001_RetAffairInfo>(new GC2GS_040_001_ReqAffairInfo());
    int Grant() => Ask<GS2GC_040_002_RetDealDecree>(new GC2GS_040_002_ReqDealDecree(true)).errCode;
    int BuyAffair() => Ask<GS2GC_040_004_RetOpenAffairUsingItem>(new GC2GS_040_004_ReqOpenAffairUsingItem()).errCode;
    /// <summary>
    /// Returns the whole answer and not just the code, because one test also reads the id in it.
    /// </summary>
    GS2GC_034_002_RetUpgradeMiracle Hold(long id, int level) =>
        Ask<GS2GC_034_002_RetUpgradeMiracle>(new GC2GS_034_002_ReqUpgradeMiracle(id, level));

    [Fact]
    public void The_levy_is_settled_at_the_old_speed_and_carries_a_broken_round_over()
    {
        Enter(level: 2);
        var slow = List().tribeLevy.levyGoldSpeed;
        Realm.Clock.MoveOn(10 * Period.Minute);
        // Raising a tribe changes the speed, so the ten minutes gone by must be settled at the old
        // one first.
        Assert.Equal(0, Raise(1));
        var fast = List().tribeLevy.levyGoldSpeed;
        // Leaves 40 seconds of an unfinished minute, which has to survive the restart as well.
        Realm.Clock.MoveOn(5 * Period.Minute + 40 * Period.Second);
        Restart();
        Enter();

        // If the speeds were equal, the sum below could not tell which one was used.
        Assert.True(fast > slow);
        // Ten minutes at the old speed and five at the new. The first Collect empties the stores,
        // so the second finds nothing.
        Assert.Equal((10 * slow + 5 * fast, NothingToLevy), (Collect().goldCount, Collect().errCode));
        Realm.Clock.MoveOn(20 * Period.Second);
        // The 40 seconds kept and these 20 make one full minute.
        Assert.Equal(fast, Collect().goldCount);
    }

    [Fact]
    public void An_order_pays_an_hour_and_leaves_the_stores_alone()
    {
        var player = Enter(level: 2);
        var speed = List().tribeLevy.levyGoldSpeed;
        var gold = player.Has(ECurrency.GOLD);
        // Puts one minute into the stores, so it can be seen whether the order touches them.
        Realm.Clock.MoveOn(Period.Minute);
        Tell("give BAG_ITEM 4002 1");
        Ask<GS2GC_006_001_RetBagItemUse>(new GC2GS_006_001_ReqBagItemUse { bagItemId = 4002, count = 1 });

        Assert.Equal(60 * speed, Pushes<GS2GC_018_005_RetGainLevyEffect>().Single().goldCount);
        // The gold is read before Collect adds the stored minute. That minute is still there in
        // full, so the order paid its 60 from elsewhere.
        Assert.Equal((gold + 60 * speed, speed), (player.Has(ECurrency.GOLD), Collect().goldCount));
    }

    [Fact]
    public void Food_and_items_raise_only_the_players_own_tribes_and_buildings_wait_for_their_level()
    {
        var player = Enter();
        List();
        int Build() => Ask<GS2GC_018_004_RetUpgradeTribeBuilding>(new GC2GS_018_004_ReqUpgradeTribeBuilding(1, 401)).errCode;
        int Supply(long tribe) => Ask<GS2GC_006_005_RetBagItemTribe>(new GC2GS_006_005_ReqBagItemTribe(tribe, 4004, 1)).errCode;
        Tell("give BAG_ITEM 4004 1");
        // Leaves too little food for a level, so one raise works and the next has nothing to take.
        Tell("give CURRENCY 3 -9900");

        Assert.Equal((Refusal.NotOwned, Refusal.NotOwned, Refusal.NotYet), (Raise(2), Supply(2), Build()));
        // The first raise puts in what food is left: the tribe stays at level 1 with 100 gained
        // towards the next. The second is refused.
        Assert.Equal((0, Refusal.TooLittle), (Raise(1), Raise(1)));
        Assert.Equal((1, 100L), (player.Tribe(1).tribeLevel, player.Tribe(1).tribeExp));
        // The item lifts the tribe first, and the building that was NotYet a moment ago can then
        // be raised.
        Assert.Equal((0, 0), (Supply(1), Build()));

        Tell("give CURRENCY 3 1000000");
        var level = player.Tribe(1).tribeLevel;
        // Worked out before the raise: the food for ten levels, less what the tribe has already
        // taken in.
        var foretold = Realm.Tables.TribeFood(player.Tribe(1).tribeLevel, 10) - player.Tribe(1).tribeExp;
        Raise(1, isTen: true);
        // The food was at 0 before the million was given, so what remains also shows that the
        // tribe's progress counts one for one as food.
        Assert.Equal((level + 10, 1_000_000 - foretold), (player.Tribe(1).tribeLevel, player.Has(ECurrency.FOOD)));
    }

    [Theory]
    [InlineData("3801 2 5 5", EAffairFinishType.FAILURE_LOWER_LIMITS)]
    [InlineData("3801 5 5 9", EAffairFinishType.FAILURE_UPPER_LIMITS)]
    [InlineData("3801 5 8 5", EAffairFinishType.SUCCESS)]
    [InlineData("3801 5 7 5", EAffairFinishType.PERFECT)]
    public void The_standings_after_the_last_decree_are_the_verdict(string last, EAffairFinishType verdict)
    {
        var player = Enter();
        Affair();
        // Four decrees that leave all three numbers at 5 keep the affair open, so the fifth alone
        // decides the verdict.
        foreach (var decree in Enumerable.Repeat("3801 5 5 5", 4).Append(last))
        {
            Tell($"decree {decree}");
            Assert.Equal(0, Grant());
        }
        // The count and the closing push are read first; the last Grant then finds no affair to
        // rule on.
        Assert.Equal(
            (verdict, 1L, NoAffair),
            (Pushes<GS2GC_040_052_OnAffairFinished>().Single().finishType, player.Param(EPlayerParam.DAILY_AFFAIR_COUNT), Grant()));
    }

    [Fact]
    public void A_seal_opens_an_affair_that_is_not_counted()
    {
        var player = Enter();
        Tell("param DAILY_AFFAIR_COUNT 3");
        // After three affairs in a day none is open, yet the answer still names a tribe and a
        // plot.
        Assert.True(Affair() is { isOpen: false, tribeId: 1, plotId: > 0 });
        Assert.Equal(Refusal.TooLittle, BuyAffair());
        Tell("give BAG_ITEM 3801 2");
        Assert.Equal((0, IsOpenAlready), (BuyAffair(), BuyAffair()));
        Tell("decree 3801 2 5 5");
        Grant();
        // The count stays at 3, and of two seals one is left: the refused second purchase took
        // nothing.
        Assert.Equal((3L, 1L), (player.Param(EPlayerParam.DAILY_AFFAIR_COUNT), player.Has(EItemType.BAG_ITEM, 3801)));
    }

    [Fact]
    public void Omens_that_have_nothing_more_to_tell_are_candles()
    {
        var player = Enter();
        Tell("give BAG_ITEM 3811 1");
        Tell("param LEVEL 25");
        Tell("give BAG_ITEM 3812 2");
        // One omen was given before the rise to level 25 and two after it; all three are gone and
        // nine candles are there instead.
        Assert.Equal([0, 0, 9], new long[] { 3811, 3812, 3802 }.Select(id => player.Has(EItemType.BAG_ITEM, id)));
    }

    [Fact]
    public void An_omen_wakes_a_miracle_early_which_happens_only_so_often_a_day()
    {
        var player = Enter(level: 2);
        List();
        Tell("give BAG_ITEM 3811 1");
        Tell("dice 7");
        Assert.Equal(4, Ask<GS2GC_034_001_RetCeremonyInfo>(new GC2GS_034_001_ReqCeremonyInfo()).infoList.Count);

        var gold = player.Has(ECurrency.GOLD);
        // Forty minutes may run past midnight, which would allow one more miracle.
        var day = Realm.Clock.Day;
        var levies = Enumerable.Range(0, 40).Select(_ =>
        {
            Realm.Clock.MoveOn(Period.Minute);
            // ToList makes the forty requests run once and in order; left lazy, each later sum
            // would send them again.
            return Collect();
        }).ToList();
        // A levy with a miracle adds its first value to the list, one without adds nothing.
        var shares = levies.SelectMany(static levy => levy.eventMiracle.value.Take(1)).ToList();
        Assert.InRange(shares.Count, 1, 1 + Realm.Clock.Day - day);
        // A miracle's share is paid on top of the levy and is not contained in goldCount.
        Assert.Equal(gold + levies.Sum(static levy => levy.goldCount) + shares.Sum(), player.Has(ECurrency.GOLD));
    }

    [Fact]
    public void A_rite_takes_only_its_next_level_and_answers_with_its_own_id()
    {
        Enter();
        Tell("give BAG_ITEM 3802 9");
        Assert.Equal(Refusal.NotYet, Hold(4, 2).errCode);
        Tell("param LEVEL 25");
        // Level 3 cannot be reached from level 1. The omen's id 3811 is accepted and answered with
        // rite 4, which is then at level 2, so asking for that level again makes no sense.
        Assert.Equal(
            (Refusal.Senseless, 4L, Refusal.Senseless),
            (Hold(4, 3).errCode, Hold(3811, 2).upgradeInfo.ceremonyId, Hold(4, 2).errCode));
        // One rise moves two miracles, and each is told by a push of its own.
        Assert.Equal(
            [(3811L, 2), (3831L, 2)],
            Pushes<GS2GC_034_050_OnMiracleChg>().Select(static push => (push.miracleInfo.id, push.miracleInfo.level)));
    }
}
