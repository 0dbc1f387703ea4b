/*
 * Drives the client's roster for a player at level 1: badges after an item is used, the callback
 * for gained heroes, and the sort orders. Requests go to the server, so the tests wait until the
 * client shows the change before they look.
 */
using Client.Features.Heroes;
using Protocol;

namespace Tests.Features.Heroes;

public sealed class RosterTests : PlayerTest
{
    static PlayerHeroComponent Roster => Me.heroComp;

    [Fact]
    public void Badges_follow_the_hero_and_leave_with_the_list_that_they_belonged_to()
    {
        Enter(level: 1);
        var list = RefdataRedTipMgr.instance.getNodeByRefRedTipId(HeroBadges.RED_HERO_LIST_PAGE)!;
        Realm.Obey(["give", "BAG_ITEM", "2021", "4"]);
        Until(() => Me.bagComp.GetItemCount(2021) == 4);

        Me.bagComp.useItemForHero(101, 2021, 4);
        Until(list.needShow);

        Assert.Equal(
            [true, false],
            ((long[])[1, 7]).Select(static talent => Roster.needShowRedTip(HeroBadges.RED_HERO_CARD_TALENT_ITEM_UPGRADE, 101, talent)));
        // An empty list takes the heroes away, and their badges must go with them.
        Roster.retHeroList(new([], []));
        Until(() => !list.needShow());
    }

    [Fact]
    public void Whoever_waits_for_a_hero_hears_also_of_one_who_is_not_new()
    {
        Enter(level: 1);
        var told = new List<bool>();

        foreach (var id in (long[])[101, 9999])
            Roster.onGainNewHero(new Common_HeroInfo { heroId = id }, false, told.Add);

        Assert.Equal([false, false], told);
        // Neither the owned 101 nor the unknown 9999 may be added.
        Assert.Equal(3, Roster.heroCount);
    }

    [Fact]
    public void Orders_put_the_best_first_and_equals_by_their_ids()
    {
        Enter(level: 1);
        Roster.reqHeroLevelUp(103, true);
        Until(() => Roster.getHeroInfo(103)!.level > 1);

        Assert.Equal([101, 102, 103], Roster.Sorted(HeroInfo.sortDefault).Select(static hero => hero.id));
        // Only 103 was raised; 101 and 102 tie and are ordered by their ids.
        Assert.Equal([103, 101, 102], Roster.Sorted(HeroInfo.sortByLevel).Select(static hero => hero.id));
    }
}
