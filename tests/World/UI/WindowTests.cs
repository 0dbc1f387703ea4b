/*
 * Tests windows from opening to discard: their parts, lists, clicks, messages, stacking and long
 * presses. The classes at the top are small windows whose handlers write what they hear into lists
 * or counters. A test loads a window, shows it, sends clicks or messages, lets frames pass for
 * whatever takes time, and compares the record. Loading must come before showing, and a window's
 * fields are read only once it is loaded.
 */
using Client.UI;
using Engine;

namespace Tests;

public sealed class StarMono : _A_GGUI_BasicUIWndMono
{
    public Button btnStar;
    public Label txtName;
}

public sealed class SkyMono : _TKVCNVMonoContainerWnd<StarMono>;

[Binding("gui/test.qpk", "win_stars")]
public sealed class StarsMono : _A_GGUI_BasicUIWndMono
{
    public Button btnReturn, btnSend;
    public StarMono monoStar;
    /// <summary>
    /// A click on one of these reaches the handler of the same name with its index in the list.
    /// </summary>
    public List<StarMono> monoSlots;
    public SkyMono monoSky;
}

[Window]
public sealed partial class StarWnd : _A_GGUI_SubWnd<StarMono>, IShows<string>
{
    public readonly List<string> Told = [];

    /// <summary>
    /// The container calls this to fill an item, also when an existing item is given another value.
    /// </summary>
    public void Show(string name) => wnd.txtName.Text = name;

    protected override void _onShowWnd() => Told.Add("show");
    protected override void _onHideWnd() => Told.Add("hide");
    protected override void _onReset() => Told.Add("reset");
    protected override void _onDiscard() => Told.Add("discard");

    /// <summary>
    /// With no name given, the method's own name says which field it belongs to; send below names
    /// its button instead.
    /// </summary>
    [Click] void btnStar() => Told.Add("click");
    [Listen(WinMsgType.ON_PLAYER_NAME_CHANGE)] void rename(string name) => wnd.txtName.Text = name;
    [Listen(WinMsgType.CUSTOM_RELOAD)] void reload() => Told.Add("reload");
}

[Window(EKVUIWndLayer.ADDITION)]
[Node("StarsNode")]
public sealed partial class StarsWnd : _A_GGUI_Wnd<StarsMono>
{
    /// <summary>
    /// Lets a test hold send at its wait for as long as it likes.
    /// </summary>
    public readonly TaskCompletionSource Answer = new();
    /// <summary>
    /// Slot starts at -1 so that a click on the first slot, index 0, differs from no click.
    /// </summary>
    public int Sent, Slot = -1;

    [Part("monoStar")] public StarWnd Star;
    [Part("monoSky")] public Container<string, StarWnd> Sky;

    [Click] void monoSlots(int slot) => Slot = slot;

    [Click("btnSend")]
    async Task send()
    {
        // Adds 1 at the start and 10 at the end, so the sum tells how far each click came: 1 is
        // begun, 11 is finished.
        Sent++;
        // Ties the wait to the window's scope: if the window is hidden meanwhile, the lines after
        // it do not run, even when the answer comes later.
        await scope.Of(Answer.Task);
        Sent += 10;
    }
}

public sealed class WindowTests : UITest
{
    /// <summary>
    /// Sends the click straight to the object, without a pointer or hit test, so it also reaches
    /// what something else covers.
    /// </summary>
    static void Click(Component target)
    {
        UIRoot.Current.Events.Click(target.Object);
        Frames();
    }

    [Fact]
    public void A_node_opens_its_window_with_its_arguments_and_the_close_button_ends_both()
    {
        var node = new GUIQueueAddNodeRule("Palace rules", "Bow before you speak");
        ZRGUIQueueMgr.instance.AddNode(node);
        Frames();
        var window = GGUIWndRule.instance;
        Assert.Equal(("Palace rules", "Bow before you speak"), (window.wnd.txtTitle.Text, window.wnd.txtContent.Text));
        // Scrolling is still off just after opening and comes on within the next 60 frames.
        Assert.False(window.wnd.scrollView.Enabled);
        Frames(60);
        Assert.True(window.wnd.scrollView.Enabled);

        Click(window.wnd.btnClose);
        Frames(60);
        Assert.True(node.Closed.IsCompleted);
        Assert.Null(window.getGameObj());
    }

    [Fact]
    public async Task A_part_lives_with_its_window_and_hears_only_while_it_is_seen()
    {
        var window = StarsWnd.instance;
        await window.load();
        // Loaded but not yet shown, the part must not hear this. Of the three reloads sent, only
        // the one between show and hide is in the final list.
        WinMsg.SendMsg(WinMsgType.CUSTOM_RELOAD);
        _ = window.showWnd();
        WinMsg.SendMsg(WinMsgType.CUSTOM_RELOAD);
        WinMsg.SendMsg(WinMsgType.ON_PLAYER_NAME_CHANGE, "Mei");
        Click(window.Star.wnd.btnStar);
        Assert.Equal("Mei", window.Star.wnd.txtName.Text);

        _ = window.hideWnd();
        WinMsg.SendMsg(WinMsgType.CUSTOM_RELOAD);
        window.resetWnd();
        window.discard();
        Frames();
        Assert.Equal(["show", "reload", "click", "hide", "reset", "discard"], window.Star.Told);
    }

    [Fact]
    public async Task A_click_at_work_takes_no_other_and_ends_with_the_window()
    {
        var window = StarsWnd.instance;
        await window.load();
        _ = window.showWnd();
        Click(window.wnd.monoSlots[2]);
        Assert.Equal(2, window.Slot);

        Click(window.wnd.btnSend);
        Click(window.wnd.btnSend);
        // The second click came while the first still waited and was dropped; otherwise this would
        // be 2.
        Assert.Equal(1, window.Sent);
        _ = window.hideWnd();
        window.Answer.SetResult();
        Frames(60);
        // The answer came after the hide, so the 10 was never added.
        Assert.Equal(1, window.Sent);
        Assert.False(window.isShow);

        _ = window.showWnd();
        Click(window.wnd.btnSend);
        // The answer is already there, so this click runs to its end: 1 + 1 + 10 = 12. It also
        // shows that the dropped wait does not block the button for good.
        Assert.Equal(12, window.Sent);
    }

    [Fact]
    public async Task A_list_has_an_item_for_each_thing_as_long_as_it_is_there()
    {
        var window = StarsWnd.instance;
        await window.load();
        _ = window.showWnd();
        var sky = window.Sky;
        sky.Show(["Vega", "Altair", "Deneb"]);
        // Taken before the list shrinks, since the last item is no longer among the cells
        // afterwards.
        var (first, last) = (sky.Cells.First(), sky.Cells.Last());
        Click(last.wnd.btnStar);
        sky.Show(["Sirius"]);
        // The first item is used again for the new value, while the surplus one is hidden and not
        // discarded, as its record below shows.
        Assert.Equal([first], sky.Cells);
        Assert.Equal(("Sirius", true, false), (first.wnd.txtName.Text, first.isShow, last.isShow));
        Assert.Equal(["show", "click", "hide"], last.Told);

        window.discard();
        // The new name brought no second "show", and discarding an open window hides its parts
        // first.
        Assert.Equal(["show", "hide", "discard"], first.Told);
    }

    sealed class Tip(string name) : _A_GGUI_Wnd<TipMono>(EKVUIWndLayer.ADDITION)
    {
        protected override string _monoAssetPath => "gui/test.qpk";
        protected override string _monoObjName => name;

        protected override void _onWndInitDoneQX()
        {
            // Made before the plain box, so by order among siblings it would lie behind; only its
            // canvas order lifts it in front.
            Box(name + " glow", go, 50, 50).Add<Canvas>().SortingOrder = 2;
            Box(name, go, 50, 50);
        }
    }

    sealed class TipMono : _A_GGUI_BasicUIWndMono;

    [Fact]
    public async Task The_latest_window_stands_in_front_with_all_that_glows_in_it()
    {
        var tips = new[] { "a", "b", "c", "d" }.Select(static name => new Tip(name)).ToList();
        foreach (var tip in tips)
        {
            await tip.load();
            // With d loaded but not yet shown, b is hidden, so it must be missing from the hits,
            // while a and c keep their order.
            if (tip == tips[3])
                _ = tips[1].hideWnd();
            Frames(60);
            _ = tip.showWnd();
        }
        Frames(60);
        var hits = new List<SceneObject>();
        Root.HitsAt(Root.ToScreen(default), hits);
        // Front to back. The glow of a has the same order within its window as that of d, yet must
        // stay behind all of c. The filter keeps names of one letter, or of six as in "a glow",
        // and drops other objects under the point.
        Assert.Equal(
            ["d glow", "d", "c glow", "c", "a glow", "a"],
            hits.Select(static one => one.Name).Where(static name => "abcd".Contains(name[0]) && name.Length is 1 or 6));
    }

    sealed class Bell() : _A_GGUI_Wnd<TipMono>(EKVUIWndLayer.ADDITION)
    {
        public readonly List<string> Told = [];

        protected override string _monoAssetPath => "gui/test.qpk";
        protected override string _monoObjName => "bell";

        protected override void _onWndInitDoneQX()
        {
            var bell = Box("bell", go, 200, 200);
            // All three handlers sit on one object, so the record shows their order and which of
            // them a press leaves out.
            OnClick(bell, () => Told.Add("ring"));
            OnHold(bell, () => Told.Add("hold"));
            OnPress(bell, (isDown, _) => Told.Add(isDown ? "down" : "up"));
        }
    }

    [Theory]
    [InlineData(0.4, "down up ring")]
    [InlineData(0.6, "down hold up")]
    public async Task A_long_press_is_no_click(double seconds, string expected)
    {
        var bell = new Bell();
        await bell.load();
        _ = bell.showWnd();
        Frames(60);
        // Brings the pointer over the bell before it is pressed; the last call, without down, lets
        // go.
        Point(0, 0);
        Point(0, 0, down: true);
        // 0.4 seconds are 24 frames and 0.6 are 36; the hold sets in between these, and once it
        // has, letting go gives "up" but no "ring".
        Frames((int)(seconds * 60));
        Point(0, 0);
        Assert.Equal(expected, string.Join(' ', bell.Told));
    }
}
