/*
 * Checks the order in which a scene container brings its scenes in and out. Its fakes write each
 * hook into one shared list, and a part keeps the callback of its hiding, so the test decides when
 * that part is out of sight.
 */
using Client.App;

namespace Tests.App;

public sealed class SubSceneTests : PumpTest
{
    const int Type = 77;

    /// <summary>
    /// With passes set, the scene is discarded on a switch instead of being hidden. Hidden stays
    /// null until the container asks the part to hide.
    /// </summary>
    sealed class Part(string name, List<string> told, bool passes = false) : _AKVBasicSubContainerScene(Type)
    {
        public Action? Hidden;

        public override bool needDiscardOnSwitch => passes;
        public override void initShow() => told.Add($"{name} shown");
        public override void onSwitchHideScene() => told.Add($"{name} goes");
        protected override void _onEnterScene() => told.Add($"{name} in");
        protected override void _onQuitScene() => told.Add($"{name} out");
        protected override void _dealQuitScene() { }
        protected override void _dealHideScene(Action? done) => Hidden = done;
    }

    sealed class Whole(List<string> told) : _AKVBasicSceneContainer<Part, object>(Type)
    {
        protected override void _onEnterScene() { }
        protected override void _dealQuitScene() => told.Add("all out");
        protected override void _onSwitchScene(Part scene) { }
        protected override void _onSwitchSceneDone(Part scene) { }
    }

    [Fact]
    public void The_next_scene_comes_once_all_others_are_out_of_sight()
    {
        var whole = new Whole(Calls);
        whole.enterScene();
        var map = new Part("map", Calls, passes: true);
        var side = new Part("side", Calls);
        var shop = new Part("shop", Calls);
        whole.showMainScene(map, Call("map done"));
        map.setSceneInited();
        whole.showAddScene(side);
        side.setSceneInited();
        // The map is already the main scene, so only the callback runs and it isn't entered again.
        whole.showMainScene(map, Call("still there"));
        Assert.Equal(["map in", "map shown", "map done", "side in", "still there"], Calls);

        Calls.Clear();
        whole.showMainScene(shop, Call("shop done"));
        // The map quits at once, but the shop must wait because the side scene hasn't finished
        // hiding.
        Assert.Equal(["map goes", "map out"], Calls);
        side.Hidden!();
        Assert.Equal("shop in", Calls[^1]);
        shop.setSceneInited();
        Assert.Equal(["shop shown", "shop done"], Calls[^2..]);

        Calls.Clear();
        KVSceneCore.instance.quitCurScene(Type);
        // The side scene was only hidden, so it still has to quit, and the container itself comes
        // last.
        Assert.Equal(["side out", "shop out", "all out"], Calls);
    }
}
