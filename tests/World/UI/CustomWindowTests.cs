/*
 * Tests how custom windows are cached, built through a registered factory and run as nodes of the
 * UI queue. Once registered, Scripted makes the manager build Counting windows, which write what
 * they are shown with into the shared Calls list. Registration matters when a window is created:
 * one that is still cached is handed out again without the factory.
 */
using Client.Core;
using Client.UI;
using Engine;
using Protocol;

namespace Tests;

public sealed class CustomWindowTests : PumpTest
{
    const string Path = "gui/game_gui.qpk", Name = "win_exchange";

    static ZRGGUICustomWndMgr Windows => ZRGGUICustomWndMgr.instance;
    static ZRGUIQueueMgr Queue => ZRGUIQueueMgr.instance;

    sealed class Scripted(List<string> calls) : ICustomWndFactory
    {
        public ZRGGUIWndCustom createWnd(string assetPath, string objName, EKVUIWndLayer layer) => new Counting(calls);
    }

    sealed class Counting(List<string> calls) : ZRGGUIWndCustom(Path, Name)
    {
        /// <summary>
        /// The plus marks a value read back through this method, so "tab+" in Calls proves that a
        /// reopened window was given its saved parameter.
        /// </summary>
        public override object getShowParam() => $"{base.getShowParam()}+";
        protected override void _onShowWnd(object? param) => calls.Add($"{param}");
        protected override void _afterClickBackBtn() => calls.Add("back");
    }

    sealed class View() : ZRUIQueueBaseNode(EZRUIQueueStageType.MAIN, EZRUIQueueNodeType.MAIN)
    {
        public override bool NeedEnterLastNode => true;
        public override void EnterNode() { }
        public override void QuitNode() { }
    }

    [Fact]
    public void A_window_is_kept_until_its_template_or_a_battle_says_otherwise()
    {
        var first = Windows.showWnd(Path, Name, "a")!;
        Windows.regWnd(Path, Name, new Scripted(Calls));
        Windows.hideWnd(first);
        Assert.Same(first, Windows.showWnd(Path, Name, "b"));

        // With this flag set, hiding unloads the window, so the next show has to create one and
        // reaches the factory registered above.
        first.wnd.needDeleteWhenQuitNode = true;
        Windows.hideWnd(first);
        var second = Assert.IsType<Counting>(Windows.showWnd(Path, Name, "c"));
        // Showing an open window replaces its parameter without a second _onShowWnd, hence "d+"
        // from getShowParam but a lone "c" in Calls.
        Windows.showWnd(Path, Name, "d");
        Assert.Equal(("c", "d+", false), (Assert.Single(Calls), second.getShowParam(), first.isLoaded));

        QXGame.instance.onEnterBattle();
        Assert.False(second.isLoaded);
    }

    [Theory]
    [InlineData("../../gui/game_gui.qpk", Name)]
    [InlineData("gui/game_gui.qp", "k" + Name)]
    [InlineData(Path, "win_nothing")]
    [InlineData(Path, "win_rule")]
    public void Effects_open_only_the_templates_that_were_made_for_it(string path, string name)
    {
        Windows.showWnd(Path, Name, null);
        Assert.Contains($"Error: 窗口加载失败:{path}{name}", Logged(() => Assert.Null(Windows.showWnd(path, name, null))));
    }

    [Fact]
    public void It_comes_back_as_it_was_left_and_closes_only_itself()
    {
        Windows.regWnd(Path, Name, new Scripted(Calls));
        var below = new View();
        Queue.AddNode(below);
        // No module has brought the place 77.
        Queue.AddNode(new ZRGGUIMainSceneMainCustomWndQueueNode(Path, Name, EKVUIWndLayer.NORMAL, "tab", enterTDScene: 77));
        Frames(3);
        Queue.AddNode(new View());
        Queue.DoUIRollBackByEsc();
        Frames(3);

        var rules = new GUIQueueAddNodeRule("a", "b");
        // The rules node now lies on top, so the back button must take the window's own node out
        // of the middle of the queue.
        Queue.AddNode(rules);
        UIRoot.Current.Events.Click(UITree.Find($"{Name}/backBtn")!);
        Frames(30);
        Assert.Equal(["tab", "tab+", "back"], Calls);
        Assert.Equal([below, rules], Queue.Nodes);
    }
}
