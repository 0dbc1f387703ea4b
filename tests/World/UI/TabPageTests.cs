/*
 * Drives a sample window with tabs through the queue and checks when its pages are loaded, shown
 * and remembered, then tests floating tips and deadlines. Open adds the node and Click presses a
 * named button inside the open window; both let frames pass, so a test can read the pages right
 * afterwards. The tables are loaded in the constructor, before any window is made.
 */
using Client.Config;
using Client.Devtools;
using Client.Player;
using Client.UI;
using Engine;
using Tables;

namespace Tests;

public sealed class TabPageTests : PumpTest
{
    public TabPageTests() => TableLoader.instance.LoadNow(GRefdataCoreMgr.instance);

    static SampleTabsWnd Window => SampleTabsWnd.instance;

    /// <summary>Those that are loaded; the one that is seen has a star.</summary>
    string Pages => string.Join(
        ' ',
        Window.wnd.pageParent.Children.Select(page => page.Object.Name["sample_tab_".Length..] + (page.Object.Active ? "*" : "")));

    void Open(ESampleTab tab)
    {
        ZRGUIQueueMgr.instance.AddNode(new SampleTabsNode(tab));
        Frames(30);
    }

    /// <summary>
    /// The name narrows the search to one part of the window, as buttons of the same name occur
    /// under several tabs. The window must be open.
    /// </summary>
    void Click(string name, string button)
    {
        UIRoot.Current.Events.Click(
            Window.go!.FindInChildren(name)!.GetInChildren<Button>().First(one => one.Object.Name == button).Object);
        Frames(2);
    }

    /// <summary>
    /// Pages are listed in the order in which they were loaded, not that of the tabs. A page that
    /// is left stays loaded without its star, and even a reset keeps it: the window only begins at
    /// "items" again, which is loaded last.
    /// </summary>
    [Fact]
    public void A_page_is_loaded_when_its_tab_is_chosen_and_a_resetWindow_begins_at_its_first()
    {
        Open(ESampleTab.RANKS);
        Assert.Equal("ranks*", Pages);
        Click("CELLS", "btnClick");
        Click("RANKS", "btnClick");
        Assert.Equal("ranks* cells", Pages);

        Window.resetWnd();
        _ = Window.showWnd();
        Frames(30);
        Assert.Equal("ranks cells items*", Pages);
        Click("RANKS", "btnClick");
        Assert.NotEmpty(Window.go!.GetInChildren<SampleRankMono>());
    }

    [Fact]
    public void Who_comes_back_finds_the_page_that_was_left()
    {
        Open(ESampleTab.RANKS);
        Click("CELLS", "btnClick");
        var node = ZRGUIQueueMgr.instance._lastNode!;

        _ = node.doQuitNode();
        // Quitting the node takes the window down, so the chosen page has to be kept elsewhere to
        // be found when the same node is entered again.
        Frames(30);
        Assert.Null(Window.go);
        node.EnterNode();
        Frames(30);

        Assert.EndsWith("cells*", Pages);
    }

    [Fact]
    public void Floating_tips_go_back_after_their_time_or_with_their_page()
    {
        Open(ESampleTab.RANKS);
        Click("monoGrid", "btnSelect");
        Assert.Single(Tips());
        // Long enough for the tip to run out by itself. Further down, changing the tab clears the
        // tip without such a wait.
        Frames(130);
        Assert.Empty(Tips());
        Click("monoGrid", "btnSelect");
        Click("monoGrid", "btnSelect");
        Assert.Single(Tips());
        Click("CELLS", "btnClick");
        Click("RANKS", "btnClick");
        Assert.Empty(Tips());
        // Three clicks have left two tip objects, counting the inactive ones, so a tip that goes
        // is put away and used again.
        Assert.Equal(2, Window.go!.GetInChildren<GGUIMonoStrTip>(includeInactive: true).Count);

        List<GGUIMonoStrTip> Tips() => Window.go!.GetInChildren<GGUIMonoStrTip>();
    }

    [Fact]
    public void A_deadline_ticks_each_second_and_ends_once_for_its_owner_and_its_label()
    {
        var deadline = Deadline.In(3000);
        var label = new SceneObject("time", UIRoot.Current.Object).Add<Label>();
        deadline.Follow(new Scope(), () => Calls.Add($"{deadline.LeftSeconds}"), Call("end"));
        label.Show(deadline, ended: Call("label"));
        Assert.Equal("00:00:03", label.Text);
        Frames(400);
        // Sorted before comparing, so the test asks only that each tick and each end comes once,
        // not whether the owner or the label is told first.
        Assert.Equal(["1", "2", "3", "end", "label"], Calls.Order());
        Assert.Equal("00:00:00", label.Text);
    }
}
