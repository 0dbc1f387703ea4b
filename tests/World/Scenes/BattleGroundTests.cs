/*
 * Checks that a battle begins once its ground is entered, ticks with the frames and ends when
 * another view is entered. The constructor packs the scenes, reads the scene table and enters the
 * city, so each test starts from there. Make hands out battles that write their calls into one
 * list, which the tests compare in order.
 */
using Client.Config;
using Client.Scenes;
using Engine;
using Tables;

namespace Tests;

public sealed class BattleGroundTests : PlaceTest
{
    /// <summary>
    /// Just ids 1 and 2 exist: _point asks for 2, and 77 in the last test finds no row.
    /// </summary>
    static ReadOnlySpan<byte> Rows => """
        id	scene_type	td_scene_idx	camera_setting
        1	CITY	9:1	0;20;-20|0;0;0|0|6
        2	NONE	9:2	0;20;-20|0;0;0|0|6
        """u8;

    readonly ChapterPointRefObj _point = new() { id = 5, td_id = 2 };

    public BattleGroundTests()
    {
        PackScenes(Packaged, "<scene><light/></scene>", "<scene><light/></scene>");
        GRefdataCoreMgr.instance.ReadAll(static table => table == "td_scene" ? Rows : default);
        Wait(Scenes.enterView_City());
    }

    static GTDSceneMain Scenes => GTDSceneMain.instance;

    [Fact]
    public void A_battle_lasts_as_long_as_its_ground_is_seen()
    {
        Assert.True(Wait(Scenes.enterBattleView(_point, Make)));
        Frames(2);
        Assert.True(Wait(Scenes.enterBattleView(_point, Make)));
        // Entering the same point again goes on with the running battle instead of beginning a
        // second one.
        Assert.Equal("begin tick tick again", string.Join(' ', Calls));
        Assert.Same(GTDAddSceneBattle.instance, Scenes.Current);
        Calls.Clear();
        Wait(Scenes.enterView_City());
        Frames(3);
        // Frames ran after the city was entered, so "end" in last place shows that no tick follows
        // it.
        Assert.Equal(("end", null), (Calls[^1], Scenes.battleMgr));
        // The next one is another battle.
        Calls.Clear();
        Assert.True(Wait(Scenes.enterBattleView(_point, Make)));
        Assert.Equal("begin", Calls[0]);
    }

    [Fact]
    public void Whoever_leaves_before_the_ground_is_there_fights_no_battle_and_can_come_back()
    {
        // Not waited for on purpose: the city has to be asked for while the ground is still on its
        // way. The overtaken request then ends with false.
        var battle = Scenes.enterBattleView(_point, Make);
        var city = Scenes.enterView_City();
        Assert.Equal((false, true), (Wait(battle), Wait(city)));
        Assert.Empty(Calls);
        Assert.True(Wait(Scenes.enterBattleView(_point, Make)));
        Assert.Equal("begin", Calls[0]);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Without_a_ground_the_request_ends_and_nothing_is_seen(bool hasPoint)
    {
        var lines = Logged(() => Assert.False(Wait(Scenes.enterBattleView(hasPoint ? new ChapterPointRefObj { td_id = 77 } : null, Make))));
        Assert.Contains(lines, static line => line.StartsWith("Error"));
        // The city is gone too: a failed request doesn't fall back to the view before it.
        Assert.Equal((null, 0), (Scenes.Current, Calls.Count));
    }

    Battle Make() => new(Calls);

    sealed class Battle(List<string> calls) : IStagedBattle
    {
        public Task beginBattle()
        {
            calls.Add("begin");
            return Task.CompletedTask;
        }

        public void enterBattle() => calls.Add("again");
        public void tick() => calls.Add("tick");
        public void dispose() => calls.Add("end");
    }
}
