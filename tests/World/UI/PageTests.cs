/*
 * Opens real pages, windows and places through the game's node queue and checks what is visible at
 * each stage. The types at the top declare test pages: HuntPage comes with the place HuntView,
 * whose Loaded task a test completes by hand, BagPage stands alone, and NewsScene opens over a
 * page. Tests add nodes or jump, let frames run so that loading and fading can finish, and read
 * the state from the shared instances. The last test opens and closes a sample of every declared
 * node and looks for errors and leftovers.
 */
using Client.Devtools;
using Client.Scenes;
using Client.UI;
using Engine;
using Protocol;

namespace Tests;

[Binding("gui/test.qpk", "win_page")]
public sealed class PageMono : _A_GGUI_BasicUIWndMono
{
    public Label txtTitle;
}

[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class PageWnd : _A_GGUI_Wnd<PageMono>;

// Pages and places of the tests have numbers that the game leaves free.
[Page(EMainUIView.BAZAAR, typeof(PageWnd), View = ETDSceneType.BAZAAR)]
public sealed partial class HuntPage : _A_AdditionMainUIScene
{
    /// <summary>
    /// A jump's list of arguments arrives here: ["Deer"] becomes the title, which the test reads
    /// from Title.
    /// </summary>
    [JumpTarget(EMainNodeEffectOp.BAZAAR)]
    [Node("HuntNode", isOnlyUINode = false)]
    public void setParam(string title = "Hunt") => Title = title;

    public string Title = "";
}

[Page(EMainUIView.TRIBE_DISPATCH)]
public sealed partial class BagPage : _A_AdditionMainUIScene
{
    [Node("BagNode")] public void setParam() { }
}

[Page(typeof(StarsWnd), typeof(PageWnd))]
public sealed partial class NewsScene : _A_AdditionUIScene
{
    [Node("NewsNode")] public void setParam(string news) => News = news;

    public string News = "", Shown = "";

    /// <summary>
    /// Copies the news at the moment of showing, so a test can tell what was shown from what was
    /// merely set.
    /// </summary>
    protected override void _onShowScene() => Shown = News;
}

[View(ETDSceneType.BAZAAR)]
public sealed partial class HuntView : _A_AdditionMainTDScene
{
    /// <summary>
    /// The place counts as loading until a test sets this result. A TaskCompletionSource takes one
    /// result only; a second SetResult throws.
    /// </summary>
    public readonly TaskCompletionSource<bool> Loaded = new();
    public bool IsSeen;

    public override bool checkNeedReload() => false;
    public override Task<bool> checkSceneAndEnter() => Loaded.Task;
    protected override void _onSwitchEnterScene() => IsSeen = true;
}

public sealed class PageTests : UITest
{
    /// <summary>
    /// xUnit makes a new instance for each test, so the registry is handed over before every test
    /// body and before the first node is added.
    /// </summary>
    public PageTests() => Registration.Register(Declared.Registry);

    [Fact]
    public void A_jump_opens_a_page_together_with_its_place()
    {
        QXGame.instance.enterUIMainNodeShow(EMainNodeEffectOp.BAZAAR, ["Deer"]);
        Frames(3);
        Assert.Equal("Deer", HuntPage.instance.Title);
        // The title is already set, but neither page nor window shows while the place is still
        // loading.
        Assert.Equal((false, false), (HuntPage.instance.IsShow, PageWnd.instance.isShow));

        HuntView.instance.Loaded.SetResult(true);
        Frames();
        Assert.Equal((true, true, true), (HuntPage.instance.IsShow, PageWnd.instance.isShow, HuntView.instance.IsSeen));

        ZRGUIQueueMgr.instance.AddNode(new BagNode());
        Frames(60);
        Assert.Equal((false, false, true), (HuntPage.instance.IsShow, PageWnd.instance.isShow, BagPage.instance.IsShow));
        ZRGUIQueueMgr.instance.DoUIRollBackByEsc();
        Frames();
        Assert.True(HuntPage.instance.IsShow);
    }

    [Fact]
    public void The_latest_request_wins_and_what_is_locked_stays_shut()
    {
        ZRGUIQueueMgr.instance.AddNode(new HuntNode());
        ZRGUIQueueMgr.instance.AddNode(new BagNode());
        Frames(3);
        // Hunt's place is ready only after Bag was asked for, and must not bring Hunt up late.
        HuntView.instance.Loaded.SetResult(true);
        Frames(3);
        Assert.Equal((false, true), (HuntPage.instance.IsShow, BagPage.instance.IsShow));

        // Everything is locked from here on, so the jump ends in a tip and Bag stays open.
        QXGame.instance.IsFuncUnlocked = static _ => false;
        QXGame.instance.enterUIMainNodeShow(EMainNodeEffectOp.BAZAAR);
        Frames();
        Assert.Equal("#1_func_not_unlock", GGUIWndCenterTips.instance.wnd.txtInfoObj.text.Text);
        Assert.True(BagPage.instance.IsShow);

        // A way that leads nowhere changes nothing.
        QXGame.instance.enterUIMainNodeShow(EMainNodeEffectOp.CONSORT_FLIRTING);
        Frames(120);
        Assert.True(BagPage.instance.IsShow);

        // The city can be reached even while everything is locked, and the jump leaves it as the
        // only node in the queue.
        QXGame.instance.enterUIMainNodeShow(EMainNodeEffectOp.CITY);
        Frames();
        Assert.IsType<GQueueMainNodeCity>(Assert.Single(ZRGUIQueueMgr.instance.Nodes));
    }

    [Fact]
    public void The_world_is_drawn_until_the_view_that_covers_it_has_opened()
    {
        // The test hands over its own camera so that it can read whether the world is still being
        // drawn.
        var camera = new SceneObject("main camera").AddMissingComponent<Camera>();
        PTBCameraController.instance.setControlCamera(camera);
        HuntView.instance.Loaded.SetResult(true);
        var queue = ZRGUIQueueMgr.instance;
        queue.AddNode(new HuntNode());
        queue.AddNode(new BagNode());
        Frames(20);
        queue.DoUIRollBackByEsc();
        Frames(5);
        queue.AddNode(new BagNode());
        // Fifteen frames after Bag is opened again it has not fully covered the world, so the
        // camera must still run; 30 frames later it must be off.
        Frames(15);
        Assert.True(camera.Enabled);
        Frames(30);
        Assert.False(camera.Enabled);
    }

    [Fact]
    public void What_opens_over_a_page_leaves_it_there_and_shows_the_latest_news()
    {
        var queue = ZRGUIQueueMgr.instance;
        queue.AddNode(new BagNode());
        queue.AddNode(new NewsNode("war"));
        // Both nodes share one scene and one window, but each keeps its own news, so going back
        // from "peace" shows "war" again.
        queue.AddNode(new NewsNode("peace"));
        Frames(60);
        Assert.Equal((true, true, "peace"), (BagPage.instance.IsShow, StarsWnd.instance.isShow, NewsScene.instance.Shown));
        queue.DoUIRollBackByEsc();
        Frames(60);
        Assert.Equal((true, "war"), (StarsWnd.instance.isShow, NewsScene.instance.Shown));
        queue.DoUIRollBackByEsc();
        Frames(60);
        // With the last news gone its window is unloaded, while Bag has stayed beneath all along.
        Assert.Equal((true, false, false), (BagPage.instance.IsShow, NewsScene.instance.isEntered, StarsWnd.instance.isLoaded));
    }

    [Fact]
    public void The_back_key_leads_home_through_all_that_is_open_and_then_asks_whether_to_quit()
    {
        HuntView.instance.Loaded.SetResult(true);
        var queue = ZRGUIQueueMgr.instance;
        foreach (var node in new _AZRUIQueueBaseNode[]
        {
            GQueueMainNodeDefault.instance,
            new NewsNode("war"),
            new HuntNode(),
            new StarsNode(),
            new BagNode(),
            new GUIQueueAddNodeRule("Rules", "Bow"),
        })
            queue.AddNode(node);
        Frames(60);
        // Rules lies over Bag and leaves it visible, but Bag is a page and hides the stars window
        // further down.
        Assert.Equal((true, false), (BagPage.instance.IsShow, StarsWnd.instance.isShow));
        var home = new List<string>();
        // The name is added after Back() has run, so the list holds the node uncovered by each
        // step: five steps for six nodes.
        for (; queue.Nodes.Count > 1; home.Add(queue._lastNode!.GetType().Name))
            Back();
        Assert.Equal(["BagNode", "StarsNode", "HuntNode", "NewsNode", "GQueueMainNodeDefault"], home);
        Assert.False(StarsWnd.instance.isLoaded);

        // At home there is nothing left to go back to, so the key opens the question with two
        // buttons, and pressed again closes it.
        Back();
        Assert.IsType<GUIAddQueueWndMes_TwoBtnNode>(queue._lastNode);
        Back();
        Assert.Single(queue.Nodes);

        static void Back()
        {
            GUISceneMain.instance.executeBackAction();
            Frames(60);
        }
    }

    [Fact]
    public void What_stands_over_a_page_that_is_closed_stays_and_closes_as_ever()
    {
        var queue = ZRGUIQueueMgr.instance;
        var page = new BagNode();
        queue.AddNode(GQueueMainNodeDefault.instance);
        queue.AddNode(page);
        queue.AddNode(new StarsNode());
        queue.AddNode(new NewsNode("war"));
        Frames(60);
        queue.forceCloseNode(page);
        Frames(60);
        // Only the page has left: the default node, stars and news remain.
        Assert.Equal((3, true, true), (queue.Nodes.Count, StarsWnd.instance.isShow, NewsScene.instance.IsShow));
        // Two steps back with no frame between them; the second must not be lost while the first
        // is being carried out.
        queue.DoUIRollBackByEsc();
        queue.DoUIRollBackByEsc();
        Frames(60);
        Assert.Equal((1, false, false), (queue.Nodes.Count, StarsWnd.instance.isLoaded, NewsScene.instance.isEntered));
    }

    [Fact]
    public void Every_node_opens_and_closes_again_and_again_without_a_fault_or_a_trace()
    {
        var faults = new List<string>();
        void Hear(LogLevel level, string text)
        {
            if (level == LogLevel.Error)
                faults.Add(text);
        }
        HuntView.instance.Loaded.SetResult(true);
        TableLoader.instance.LoadNow(GRefdataCoreMgr.instance);
        SamplePlayer.Make();
        var samples = new Samples(Declared.Registry);
        // Log.Written outlives the test, so the handler is taken off again in the finally block,
        // even after a failed assertion.
        Log.Written += Hear;
        try
        {
            foreach (var sample in Declared.Registry.All<NodeSample>())
            {
                // The first time leaves what is kept for the next, such as pages.
                var first = OpenAndClose();
                for (var i = 0; i < 10; i++)
                {
                    // Objects may grow fewer, as a sparkle of an earlier node fades.
                    var later = OpenAndClose();
                    // Raising the later count to the first lets it shrink but not grow: 40 after
                    // 42 passes, 43 fails. Listeners and textures must match exactly.
                    Assert.Equal(first, later with { Objects = Math.Max(later.Objects, first.Objects) });
                }

                (string Node, int Objects, int Listeners, int Textures) OpenAndClose()
                {
                    var node = sample.Make(samples);
                    // The wait that follows ends after four frames in a row without work; a busy
                    // world sets the count back to zero.
                    ZRGUIQueueMgr.instance.AddNode(node);
                    // What it loads may ask for more.
                    for (var calm = 0; calm < 4; calm = World.Main.IsBusy ? 0 : calm + 1)
                        Frames(1, World.Main.IsBusy ? 0 : 1);
                    ZRGUIQueueMgr.instance.forceCloseNode(node);
                    Frames(4, 1);
                    Assert.True(node.Closed.IsCompleted, $"{node.GetType().Name} stays");
                    // Faults are collected across nodes, but the check after each one stops at the
                    // first, so the message names the node that caused it.
                    Assert.True(faults.Count == 0, $"{node.GetType().Name}: {string.Join('\n', faults)}");
                    return (node.GetType().Name, Count(Root.Transform), WinMsg.ListenerCount, World.Device.Graphics.TextureCount);
                }
            }
        }
        finally
        {
            Log.Written -= Hear;
        }

        // Counts the node itself and everything beneath it: a root with two bare children gives 3.
        static int Count(Transform root) => 1 + root.Children.Sum(Count);
    }
}
