/*
 * Checks the rules of drawing heroes on the realm's side: prices, odds, the times of the high pool
 * and the shared log. The short methods at the top each send one request and return the answer or
 * the part that matters. Order gives the player items and moves the clock through the same
 * connection. The tests then compare the answers with the pushes in Heard and with the player's
 * own state.
 */
using Protocol;
using Realm.Core;
using Realm.Shared;

namespace Tests.Features.Draw;

public sealed class DrawRuleTests : RuleTest
{
    /// <summary>
    /// A low draw is paid with lanterns, a high one with talismans.
    /// </summary>
    const long Lantern = 3401, Talisman = 3402;

    GS2GC_048_001_RetRollLowHero Low(bool isTen) => Ask<GS2GC_048_001_RetRollLowHero>(new GC2GS_048_001_ReqRollLowHero(isTen));
    int High() => Ask<GS2GC_048_002_RetRollHighHero>(new GC2GS_048_002_ReqRollHighHero(false)).errCode;
    GS2GC_002_042_RetHeroRollList State() => Ask<GS2GC_002_042_RetHeroRollList>(new GC2GS_002_042_ReqHeroRollList());
    List<Common_HeroRollLog> News() => Ask<GS2GC_048_004_RetRollHeroLogList>(new GC2GS_048_004_ReqRollHeroLogList()).newLogList;
    List<Common_HeroInfo> Roster() => Ask<GS2GC_007_001_RetHeroList>(new GC2GS_007_001_ReqHeroList()).heroes;

    void Order(string words) => Ask<GS2GC_004_002_RetGmCommand>(new GC2GS_004_002_ReqGmCommand(words));

    [Fact]
    public void Ten_cost_nine_and_each_newcomer_is_told_once_before_the_answer_as_he_ends_up()
    {
        var player = Enter(level: 3);
        // Seventeen pay for one draw of ten at the price of nine and leave eight, one too few for
        // a second.
        Order($"give BAG_ITEM {Lantern} 17");
        Order("dice 3");
        var known = Roster().ConvertAll(static hero => hero.heroId);
        Heard.Clear();

        var result = Low(isTen: true);

        // Reading stops at the answer itself, so a push that came after it would be missing and
        // fail the comparison.
        var told = Heard.TakeWhile(message => message != result)
            .OfType<GS2GC_007_051_OnGainNewHero>()
            .Select(static push => push.hero)
            .ToList();
        // Except also removes repeats: a newcomer who is drawn twice in the ten counts once.
        var newcomers = result.heroItemList.Select(static one => one.heroId).Except(known).ToList();
        Assert.InRange(newcomers.Count, 2, 9);
        // An empty itemList marks a hero's first arrival. When the same hero is drawn again, that
        // entry carries items instead.
        Assert.Equal(newcomers, result.heroItemList.Where(static one => one.itemList.Count == 0).Select(static one => one.heroId));
        // The push must show the power he has after all ten draws, not the one at the moment he
        // was drawn.
        Assert.Equal(
            Roster().Skip(known.Count).Select(static hero => (hero.heroId, hero.power)),
            told.Select(static hero => (hero.heroId, hero.power)));
        Assert.Empty(Pushes<GS2GC_003_050_OnGainItemList>());
        Assert.Equal(Refusal.TooLittle, Low(isTen: true).errCode);
        // Nine lanterns are paid, but ten draws are recorded.
        Assert.Equal((8, 10), (player.Has(EItemType.BAG_ITEM, Lantern), player.Recorded(ERecordValueType.HERO_ROLL_LOW_COUNT)));
        Assert.Equal(result.dropCoin.count, player.Has(ECurrency.HERO_ROLL_COIN));
    }

    [Fact]
    public void A_first_call_brings_somebody_new_who_is_not_of_the_plainest()
    {
        // Only a player's first draw has this rule, so each round enters somebody else.
        foreach (var name in (string[])["Lin", "Mei", "Bo", "Hua", "An"])
        {
            var player = Enter(name, level: 3);
            Order($"give BAG_ITEM {Lantern} 1");
            var called = Assert.Single(Low(isTen: false).heroItemList);
            Assert.Empty(called.itemList);
            Assert.NotEqual(EQualityType.QUALITY1, player.Tables.heroRefCore.getRef(called.heroId)!.quality);
        }
    }

    [Fact]
    public void The_odds_are_those_of_the_table_and_no_locked_hero_comes()
    {
        const int tens = 300;
        var tables = Enter(level: 3).Tables;
        Order($"give BAG_ITEM {Lantern} {9 * tens}");
        Order("dice 3");
        var roll = tables.heroRollRefCore.getRef((long)EHeroRollType.LOW_CHANGE)!;

        var drawn = Enumerable.Range(0, tens).SelectMany(_ => Low(isTen: true).heroItemList).Select(static one => one.heroId).ToList();

        Assert.DoesNotContain(tables.playerFeatsRewardRefCore.refList, step => drawn.Contains(step.unlock_roll_hero));
        // Weights are in ten-thousandths. For a weight of 1000, 300 of the 3000 heroes are
        // expected, and the limits let 210 to 390 pass.
        foreach (var (pool, weight) in roll.hero_pool.Zip(roll.hero_pool_wei))
            Assert.InRange(
                drawn.Count(id => pool.heroRollPerInfos.Exists(one => one.heroId == id)) * 10_000.0 / drawn.Count / weight,
                0.7,
                1.3);
    }

    [Fact]
    public void The_high_pool_refuses_while_it_rests_and_tells_when_it_opens()
    {
        var player = Enter(level: 3);
        Order($"give BAG_ITEM {Talisman} 2");
        Order("starfall 60");
        Assert.Equal(0, High());

        Order("time +2m");
        Assert.Equal((0, 0), (Pushes<GS2GC_048_054_OnUpdateHeroRollLeftTime>()[^1].leftTimeMs, State().rollHeroLeftTimeMs));
        Assert.NotEqual(0, High());
        // The first draw took one of the two talismans, and the refused one took nothing.
        Assert.Equal(1, player.Has(EItemType.BAG_ITEM, Talisman));

        // The clock now stands at 120 + 14330 = 14450 seconds, ten short of 60 + 4 * 3600. The
        // opening is thus still to come and can be heard.
        Order($"time +{4 * 3600 - 70}s");
        // The push from the first opening also had time left and would end the wait at once.
        Heard.Clear();
        Until(() => Heard.Exists(static message => message is GS2GC_048_054_OnUpdateHeroRollLeftTime { leftTimeMs: > 0 }));
    }

    [Fact]
    public void The_log_tells_each_line_once_and_counts_on_after_a_restart()
    {
        Enter(level: 3);
        Order($"give BAG_ITEM {Lantern} 1");
        // Read before the draw: these lines count as told, and the news must go on right after
        // them.
        var first = State().logList;
        Low(isTen: false);
        Wait(40);

        var news = News();
        Assert.InRange(news.Count, 2, 3);
        // The numbers run from 1 without a gap or a repeat across both answers.
        Assert.Equal(Enumerable.Range(1, first.Count + news.Count), first.Concat(news).Select(static line => (int)line.serailId));
        Assert.Empty(News());

        Restart();
        // Another player is entered, so the line must come from the realm's log and not from what
        // one player was told.
        Enter("Mei");
        Assert.Contains(State().logList, line => line.serailId == news[^1].serailId && line.cName == news[^1].cName);
    }
}
