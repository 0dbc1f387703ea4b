/*
 * Checks the server's hero rules by sending requests as a player and reading back answers, pushes
 * and the hero itself. Items come from realm commands, and Hero asks for the list anew each time,
 * so comparing before and after shows what the server holds. The last test sends no request and
 * calls the strengthening sum directly.
 */
using Protocol;
using Realm.Core;
using Realm.Shared;
using Tables;

namespace Tests.Features.Heroes;

public sealed class HeroRuleTests : RuleTest
{
    const long Luo = 101,
        Stranger = 116,
        Whetstone = 2031,
        Plume = 2032,
        Star = 2051,
        Book = 2001,
        Letter = 2021,
        Pill = 2601,
        Incense = 2611;

    void Give(string what) => Realm.Obey(["give", .. what.Split(' ')]);

    Common_HeroInfo Hero(long id = Luo) =>
        Ask<GS2GC_007_001_RetHeroList>(new GC2GS_007_001_ReqHeroList()).heroes.Single(hero => hero.heroId == id);

    static GC2GS_007_010_ReqStrengthEquip Whet(long item, long count) =>
        new(Luo, EHeroEquip.ARMS, [new((int)EItemType.BAG_ITEM, item, count)]);

    [Fact]
    public void Gold_goes_in_as_far_as_it_reaches_and_is_told_before_the_hero()
    {
        Enter();

        var answer = Ask<GS2GC_007_002_RetHeroLevelUp>(new GC2GS_007_002_ReqHeroLevelUp(Luo, true));

        // With true the levels rise until the gold runs short: from 1 to 7, with 865 experience
        // left over. The request for a further level at the end is therefore refused as TooLittle.
        Assert.Equal((0, 1, 7, 865), (answer.errCode, answer.oriLevel, answer.curLevel, answer.curExp));
        // The answer, 2, comes after the pushes of its own group, and the very first message
        // belongs to another group.
        Assert.Equal([50, 59, 58, 2], Heard.Where(static one => one.getMainOrder() == 7).Select(static one => (int)one.getSubOrder()));
        Assert.NotEqual(7, Heard[0].getMainOrder());
        Assert.Equal(Refusal.TooLittle, Ask<GS2GC_007_002_RetHeroLevelUp>(new GC2GS_007_002_ReqHeroLevelUp(Luo, false)).errCode);
    }

    [Fact]
    public void What_no_window_would_ask_changes_nothing()
    {
        var player = Enter();
        foreach (var item in (long[])[Whetstone, Plume, Pill, Incense, Book, 2101, 2102, 2103])
            Give($"BAG_ITEM {item} 3");
        var before = $"{Hero()}";

        // The answers differ in type, so errCode is read through dynamic. Three of each listed
        // item are in the bag, so 99 whetstones are too many, while a count of -1 must not be
        // taken as a gift.
        foreach (var request in (_IKVProtocolStructure[])
            [
                new GC2GS_007_002_ReqHeroLevelUp(Stranger, false),
                new GC2GS_007_003_ReqHeroTitleUp(Luo),
                new GC2GS_007_012_ReqUpHeroStar(Luo),
                new GC2GS_007_004_ReqTalentUpUseExp(Luo, 1),
                new GC2GS_007_005_ReqTalentUpUseItem(Luo, 7, Pill),
                new GC2GS_007_005_ReqTalentUpUseItem(Luo, 1, Book),
                new GC2GS_007_006_ReqHaloUp(Luo, 11),
                new GC2GS_007_006_ReqHaloUp(Luo, 2),
                Whet(Plume, 1),
                Whet(Whetstone, -1),
                Whet(Whetstone, 99),
                new GC2GS_006_002_ReqBagItemHeroAttr(Luo, Book, -1),
                new GC2GS_006_002_ReqBagItemHeroAttr(Luo, Pill, 1),
                new GC2GS_007_013_ReqDrawGroupReward(4),
            ])
            Assert.True(((dynamic)Ask<_IKVProtocolStructure>(request)).errCode != 0, $"{request}");

        Assert.Equal((before, 3), ($"{Hero()}", player.Has(EItemType.BAG_ITEM, Pill)));
    }

    [Fact]
    public void An_item_is_spent_also_when_the_talent_fails_and_the_title_ends_it()
    {
        var player = Enter();
        Realm.Obey(["dice", "7"]);
        Give($"BAG_ITEM {Pill} 30");

        // Once the talent has reached its limit, requests return an error and are left out, as
        // they spend nothing. Four successes lift the level from 1 to 5, and each counted try
        // costs one pill, failed or not: 12 tries would leave 18.
        var tries = Enumerable.Range(0, 30)
            .Select(_ => Ask<GS2GC_007_005_RetTalentUpUseItem>(new GC2GS_007_005_ReqTalentUpUseItem(Luo, 1, Pill)))
            .Where(static one => one.errCode == 0)
            .ToList();

        Assert.Equal((4, 5), (tries.Count(static one => one.isSucc), Hero().talents[0].level));
        Assert.Contains(tries, static one => !one.isSucc);
        Assert.Equal(30 - tries.Count, player.Has(EItemType.BAG_ITEM, Pill));
    }

    [Fact]
    public void All_sources_add_up_to_the_hero_and_outlast_a_restart()
    {
        Enter();
        var plain = Hero();
        foreach (var item in (long[])[Whetstone, Incense, Book, Star, Letter])
            Give($"BAG_ITEM {item} 30");
        Ask<GS2GC_007_010_RetStrengthEquip>(Whet(Whetstone, 15));
        Ask<GS2GC_007_006_RetHaloUp>(new GC2GS_007_006_ReqHaloUp(Luo, 1));
        Ask<GS2GC_007_012_RetUpHeroStar>(new GC2GS_007_012_ReqUpHeroStar(Luo));
        Ask<GS2GC_006_002_RetBagItemHeroAttr>(new GC2GS_006_002_ReqBagItemHeroAttr(Luo, Book, 2));
        var raised = Hero();

        Restart();
        Enter();

        var hero = Hero();
        var shares = raised.attrDetails;
        Assert.Equal($"{raised}", $"{hero}");
        // Every attribute must be the sum of its four shares. The shares were read before the
        // restart and the totals after it, so the sums also show that nothing was lost.
        Assert.Equal(
            hero.heroAttrs,
            hero.heroAttrs.Select(
                (_, at) => shares.talentAttrs[at] + shares.equipAttrs[at] + shares.haloAttrs[at] + shares.consortAttrs[at]));
        Assert.Equal(hero.equipTotalAttr + 100, shares.equipAttrs.Sum());
        Assert.True(shares.talentAttrs[1] > plain.attrDetails.talentAttrs[1] && shares.haloAttrs[1] > plain.attrDetails.haloAttrs[1]);
    }

    [Fact]
    public void A_newcomer_comes_finished_and_brightens_the_halo_that_he_shares()
    {
        var player = Enter();
        var old = Hero();

        Give("HERO 105 1");

        Assert.Equal($"{Hero(105)}", $"{Pushes<GS2GC_007_051_OnGainNewHero>().Single().hero}");
        Assert.Equal([(Luo, 11, 2)], Pushes<GS2GC_007_056_OnHaloLevelChged>().Select(static one => (one.heroId, one.haloId, one.level)));
        Assert.True(Pushes<GS2GC_007_058_OnHeroAttrChged>().Single().power > old.power);

        // A second one is worth his stars, as at the altar.
        var stars = player.Has(EItemType.BAG_ITEM, Star);
        Give("HERO 105 1");
        Assert.Equal(stars + 10, player.Has(EItemType.BAG_ITEM, Star));
    }

    /// <summary>
    /// The start is level 3 with 50 experience. A level of the first quality costs 100, so 400
    /// leads to level 7. Level 10 is the end there: 1000 makes 1050, of which 700 are spent and 350
    /// wait. With 500 at that point quality 2 opens, so 1200 leaves 50 at level 0. The 1150 in
    /// later rows is that 1200 less the 50 at hand. In the last row 3600 a level gives 10,000
    /// levels and 7 over, as quality 6 goes on past 10.
    /// </summary>
    [Theory]
    [InlineData(400, 1, 7, 50)]
    [InlineData(1000, 1, 10, 350)]
    [InlineData(1200, 2, 0, 50)]
    [InlineData(1150 + 6000 + 950, 3, 1, 50)]
    [InlineData(1150 + 6000 + 13_500 + 24_000 + 37_500 + 36_000_007, 6, 10_000, 7)]
    public void Experience_carries_over_levels_and_qualities(double added, int quality, int level, double exp) =>
        Assert.Equal(
            new((EQualityType)quality, level, exp),
            Enter().Tables.Strengthen(EHeroEquip.ARMS, new(EQualityType.QUALITY1, 3, 50), added));
}
