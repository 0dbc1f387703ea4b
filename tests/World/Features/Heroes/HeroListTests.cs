/*
 * Checks the grid of owned heroes through the real windows, and the group reward through server
 * requests. The first test fills the client's roster itself, then sorts, scrolls, opens a hero and
 * comes back, comparing how many cells exist and which name stands first.
 */
using Client.Features.Heroes;
using Client.UI;
using Engine;
using Protocol;

namespace Tests.Features.Heroes;

public sealed class HeroListTests : PlayerTest
{
    const string Grid = "hero_list_page_owned/monoHeroGrid";

    static string FirstSeen => UITree.TextOf(UITree.Find($"{Grid}/[0]/txtName")!);
    static int Seen => Enumerable.Range(0, 16).Count(static at => UITree.Find($"{Grid}/[{at}]") != null);

    [Fact]
    public void An_order_lets_them_enter_again_and_a_visit_to_one_changes_nothing()
    {
        Enter(level: 20);
        ZRGUIQueueMgr.instance.AddNode(GQueueMainNodeDefault.instance);
        Me.heroComp.retHeroList(new([.. Tables.GRefdataCoreMgr.instance.heroRefCore.makeNewAllRefList().Select(HeroSamples.Told)], []));
        Driver.Run($"""
            wait win_main_underbar/btnHero
            click win_main_underbar/btnHero
            wait {Grid}/[8]
            frames 120
            click hero_list_page_owned/monoHeroSort/btnSelect
            frames 30
            """);
        var all = Seen;
        Driver.Run("click hero_list_page_owned/LEVEL\nframes 3");
        // After three frames the cells are still on their way back in, so at most half of those
        // counted before may exist; a longer wait would hide whether they entered anew.
        Assert.InRange(Seen, 0, all / 2);

        Driver.Run("click hero_list_page_owned/monoHeroSort/btnSelect\nframes 200");
        var top = FirstSeen;
        Driver.Run($"wheel -10 {Grid}\nframes 90");
        var scrolled = FirstSeen;
        Assert.NotEqual(top, scrolled);
        Driver.Run($"click {Grid}/[4]\nwait win_hero_info\nframes 30\nclick win_hero_info/btnReturn\ngone win_hero_info\nframes 3");
        Assert.Equal(scrolled, FirstSeen);
    }

    [Fact]
    public void A_group_gives_its_reward_once()
    {
        Enter(level: 5);
        var mei = Join("Mei", 5);
        foreach (var hero in Tables.GRefdataCoreMgr.instance.heroGroupRefCore.getRef(1)!.need_id_list)
            mei.Ask<GS2GC_004_002_RetGmCommand>(new GC2GS_004_002_ReqGmCommand($"give HERO {hero} 1"));
        int Draw() => mei.Ask<GS2GC_007_013_RetDrawGroupReward>(new GC2GS_007_013_ReqDrawGroupReward(1)).errCode;
        // The tuple is filled from left to right: the first draw pays and the second is refused.
        Assert.Equal((0, 12601), (Draw(), Draw()));
    }
}
