/*
 * Drives the pointer over small scenes and compares, in order, what the components under it were
 * told. The behaviours write words such as "button press" to one static list; a test moves the
 * pointer with Point or Tap, then reads the list through Heard. Reading also empties it, so an
 * assertion covers just what came after the last reading, and a bare call of Heard drops words
 * that don't matter. Positions count from the middle, so a box of 200 at 0 reaches from -100 to
 * 100.
 */
using System.Numerics;
using Engine;

namespace Tests;

public sealed class PointerTests : UITest
{
    static readonly List<string> s_heard = [];

    /// <summary>Writes down all it hears.</summary>
    public sealed class Ear : Behaviour, IPointerHover, IPointerPress, IPointerClick
    {
        /// <summary>
        /// While this is false, press, release and click end at this listener; enter and leave
        /// reach the parents regardless.
        /// </summary>
        [NotField] public bool PassesOn;

        public void OnEnter(PointerEvent pointer) => Hear("enter", pointer);
        public void OnLeave(PointerEvent pointer) => Hear("leave", pointer);
        public void OnPress(PointerEvent pointer) => Hear("press", pointer);
        public void OnRelease(PointerEvent pointer) => Hear("release", pointer);
        public void OnClick(PointerEvent pointer) => Hear("click", pointer);

        void Hear(string what, PointerEvent pointer)
        {
            s_heard.Add($"{Object.Name} {what}");
            // Written on every call, also when false, so that an answer left in the event by an
            // earlier listener doesn't decide.
            pointer.PassOn = PassesOn;
        }
    }

    /// <summary>
    /// Has no Wants of its own and so takes the answer the interface gives by default, unlike
    /// Broken below.
    /// </summary>
    public sealed class Drags : Behaviour, IPointerDrag
    {
        public void OnDragBegin(PointerEvent pointer) => s_heard.Add($"{Object.Name} begin");
        public void OnDrag(PointerEvent pointer) => s_heard.Add($"{Object.Name} drag");
        public void OnDragEnd(PointerEvent pointer) => s_heard.Add($"{Object.Name} end");
    }

    public sealed class Holds : Behaviour, IPointerHold
    {
        public void OnHold(PointerEvent pointer) => s_heard.Add($"{Object.Name} hold");
    }

    public sealed class Wheel : Behaviour, IPointerWheel
    {
        public void OnWheel(PointerEvent pointer) => s_heard.Add($"{Object.Name} wheel");
    }

    /// <summary>
    /// xUnit makes a new instance for each test but the static list lives on, so words left by one
    /// test would otherwise be read by the next.
    /// </summary>
    public PointerTests() => s_heard.Clear();

    static string Heard()
    {
        var all = string.Join(", ", s_heard);
        s_heard.Clear();
        return all;
    }

    [Fact]
    public void Beside_the_design_area_a_veil_goes_on_and_a_wheel_turns_the_list_in_its_middle()
    {
        Resize(1600, 960);
        Box("veil", null, UIRoot.DesignWidth, 1920).Add<Ear>();
        Box("button", null, 200, 200, x: -440).Add<Ear>();
        Box("list", null, 600, 600).Add<Wheel>();
        Frames();

        // -900 lies left of the button, which spans -540 to -340, and still reaches the veil. Only
        // the end of the words is compared, as enter, press and release come before the click.
        Tap(-900, 0);
        Assert.EndsWith("veil click", Heard());
        // The pointer is still at -900, outside the list's -300 to 300, yet the list gets the
        // wheel.
        World.Input.Wheel = 1;
        Frames();
        Assert.Equal("list wheel", Heard());
    }

    [Fact]
    public void A_touch_goes_to_the_nearest_listener_and_on_where_it_is_passed()
    {
        var cell = Box("cell", null, 400, 400);
        cell.Add<Ear>();
        var button = Box("button", cell, 200, 200);
        var inner = button.Add<Ear>();
        Box("icon", button, 100, 100);

        // The icon is hit but has no listener, so its parent is the nearest one. Enter goes up to
        // the cell although the button doesn't pass anything on.
        Point(0, 0);
        Assert.Equal("button enter, cell enter", Heard());
        Tap(0, 0);
        Assert.Equal("button press, button release, button click", Heard());
        inner.PassesOn = true;
        Tap(0, 0);
        Assert.Equal("button press, cell press, button release, cell release, button click, cell click", Heard());
        // 150 is outside the button (up to 100) but inside the cell (up to 200), so only the
        // button is left.
        Point(150, 0);
        Assert.Equal("button leave", Heard());
        // Pressed on the button and released beside it: both that got the press get the release,
        // and neither a click.
        Point(0, 0, down: true);
        Point(150, 0, down: true);
        Heard();
        Point(150, 0);
        Assert.Equal("button release, cell release", Heard());
    }

    [Fact]
    public void A_drag_lets_go_of_what_was_pressed_and_cancels_its_click()
    {
        var list = Box("list", null, 400, 400);
        list.Add<Drags>();
        Box("cell", list, 100, 100).Add<Ear>();
        Root.Events.DragThreshold = 10;

        Point(0, 0);
        Point(0, 0, down: true);
        // A way of exactly the threshold must not begin the drag: the words up to here are
        // dropped, and "list begin" is still expected after the next move.
        Point(0, 10, down: true);
        Heard();
        Point(0, 30, down: true);
        Assert.Equal("cell release, list begin, list drag", Heard());
        // The pointer ends where it was pressed, over the cell, and there is still no click,
        // because the drag has cancelled it.
        Point(0, 0, down: true);
        Point(0, 0);
        Assert.Equal("list drag, list end", Heard());

        // With a higher threshold the same way is still a click.
        Root.Events.DragThreshold = 50;
        Point(0, 0, down: true);
        Point(0, 30, down: true);
        Point(0, 30);
        Assert.Equal("cell press, cell release, cell click", Heard());
    }

    [Fact]
    public void The_foremost_is_hit_by_layer_then_order_then_hierarchy()
    {
        SceneObject Sorted(string name, int layer, int order)
        {
            var box = Box(name, null, 100, 100);
            box.Add<Canvas>().SortingLayer = layer;
            box.Get<Canvas>()!.SortingOrder = order;
            return box;
        }
        var top = Sorted("top", 7, 0);
        Sorted("high", 5, 20);
        // A canvas inside the canvas of "low" that sets an order but no layer. It must come before
        // "high", although its own 15 is less than 20.
        var effect = Box("effect", Sorted("low", 5, 10), 100, 100);
        effect.Add<Canvas>().SortingOrder = 15;
        Box("plain", null, 100, 100);
        // Has the same layer and order as "low", so the hierarchy decides: the later sibling is in
        // front.
        Sorted("late", 5, 10);

        var hits = new List<SceneObject>();
        string Names()
        {
            // The same list is passed each time, and the second result holds no old names, so
            // HitsAt has to start it afresh.
            Root.HitsAt(Root.ToScreen(Vector2.Zero), hits);
            return string.Join(" ", hits);
        }
        Assert.Equal("top effect high late low plain", Names());
        // Two ways to drop out of the hits: being scaled to nothing, and a hit area that is
        // switched off.
        top.Rect.LocalScale = Vector3.Zero;
        effect.Add<HitArea>().Enabled = false;
        Assert.Equal("high late low plain", Names());
    }

    [Fact]
    public void Masks_intersect_and_cut_hits()
    {
        var outer = Box("outer", null, 200, 200);
        outer.Add<Mask>();
        var inner = Box("inner", outer, 200, 200, 100, 0);
        inner.Add<Mask>();
        Box("cell", inner, 1000, 1000);

        string? At(float x, float y) => Root.HitAt(Root.ToScreen(new Vector2(x, y)))?.Name;
        // Outer shows -100 to 100 and inner 0 to 200, so the cell is open from 0 to 100 across. At
        // -50 only outer is left, 150 is inside inner but cut by outer, and a height of 150 is
        // outside both.
        Assert.Equal(("cell", "outer", null, null), (At(50, 0), At(-50, 0), At(150, 0), At(50, 150)));
    }

    [Fact]
    public void A_shut_button_takes_the_pointer_and_hears_nothing()
    {
        Box("behind", null, 200, 200).Add<Ear>();
        var button = Box("button", null, 100, 100).Add<Button>();
        var clicks = 0;
        button.Clicked += () => clicks++;
        // The first tap counts and the second, on the shut button, doesn't. The ear behind stays
        // silent both times, so a shut button still covers what is behind it.
        Tap(0, 0);
        button.Interactable = false;
        Tap(0, 0);
        Assert.Equal(1, clicks);
        Assert.Empty(Heard());

        // Two fingers on one object in one frame are one click.
        button.Interactable = true;
        var middle = Root.ToScreen(Vector2.Zero);
        // The first round puts both fingers down in one frame, the second lifts both. That adds
        // one click to the one from before.
        for (var down = 0; down < 2; down++)
        {
            World.Input.MovePointer(0, middle, down == 0);
            World.Input.MovePointer(1, middle, down == 0);
            Frames();
        }
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void A_double_tap_never_hits_what_has_come_since_its_first_tap()
    {
        var opener = Box("opener", null, 100, 100).Add<Button>();
        var window = Box("window", null, 400, 400);
        window.Active = false;
        opener.Clicked += () => window.Active = true;
        window.Add<Button>().Clicked += () => window.Active = false;
        // Tap 1 opens the window; tap 2 falls on the window, which wasn't there at tap 1, and is
        // ignored. Tap 3 closes it, tap 4 falls on the opener that has just come free and is
        // ignored, tap 5 opens again.
        Assert.Equal([true, true, false, false, true], Enumerable.Range(0, 5).Select(_ =>
        {
            Tap(0, 0);
            return window.Active;
        }));

        // Nor does its second one become a hold.
        window.Active = false;
        window.Add<Holds>();
        // Lets the earlier taps grow old, so that the next one counts as a first tap.
        Frames(30);
        Tap(0, 0);
        Point(0, 0, down: true);
        Frames(60);
        Assert.Empty(Heard());
    }

    [Fact]
    public void What_is_done_for_good_is_heard_once_whoever_presses_can_have_seen_it()
    {
        var clicks = 0;
        Box("story", null, UIRoot.DesignWidth, 1920).Add<Button>();
        var choice = Box("choice", null, 800, 200);
        choice.Add<Button>().Clicked += () => clicks++;
        choice.Add<Ear>();

        // Seconds from the last press until the choice comes, and from then to the next one; how far the hand moves.
        foreach (var (isForGood, rest, pause, way, counts) in new[]
        {
            (true, 0.1, 1.4, 40f, false), (true, 0.1, 0.6, 300, false), (true, 0.1, 0.8, 300, true), (true, 2, 0.6, 0, false),
            (true, 2, 0.8, 0, true), (false, 0.1, 0.4, 0, true),
        })
        {
            choice.Active = false;
            choice.Get<Button>()!.IsForGood = isForGood;
            clicks = 0;
            s_heard.Clear();
            Tap(0, 0);
            Seconds(rest);
            choice.Active = true;
            Seconds(pause);
            Tap(way, 0);
            // The case's own values stand on both sides only so that a failure shows which case it
            // was.
            Assert.Equal((isForGood, way, counts ? 1 : 0), (isForGood, way, clicks));

            // A press that came too early doesn't begin the time anew.
            Seconds(1.6 - pause);
            Tap(way, 0);
            Assert.Equal(counts ? 2 : 1, clicks);
            // A press that doesn't count must not reach the other listeners of the object either.
            Assert.Equal(clicks, s_heard.Count(static word => word == "choice press"));
        }

        void Seconds(double time) => Frames((int)(time * 60));
    }

    [Fact]
    public void Of_quick_clicks_the_second_repeats_the_first_and_the_others_count_unless_the_mouse_has_made_them()
    {
        var repeats = new List<bool>();
        Box("button", null, 100, 100).Add<Button>().Clicked += () => repeats.Add(Root.Events.IsRepeatedClick);
        // Frames before each tap. After 12 the second click repeats the first, but the third and
        // fourth count as new. The fifth comes after a single frame, too fast for a hand, and is a
        // repeat; 30 frames end the row.
        foreach (var pause in new[] { 1, 12, 12, 12, 1, 30 })
        {
            Frames(pause);
            Tap(0, 0);
        }
        Assert.Equal([false, true, false, false, true, false], repeats);
        // The flag holds only while a click is being told.
        Assert.False(Root.Events.IsRepeatedClick);
    }

    /// <summary>Fails whenever it is asked.</summary>
    public sealed class Broken : Behaviour, IHitFilter, IPointerDrag
    {
        public bool LetsThrough(Vector2 point) => throw new InvalidOperationException("on purpose");
        bool IPointerDrag.Wants(PointerEvent pointer) => throw new InvalidOperationException("on purpose");
        public void OnDrag(PointerEvent pointer) => s_heard.Add("wrong");
    }

    [Fact]
    public void A_component_that_fails_leaves_the_pointer_to_others()
    {
        var page = Box("page", null, 400, 400);
        page.Add<Drags>();
        var cell = Box("cell", page, 200, 200);
        cell.Add<Broken>();
        cell.Add<Ear>();
        // The failed filter doesn't take the cell out of the hits, and the ear on the same object
        // hears everything.
        Tap(0, 0);
        Assert.Equal("cell enter, cell press, cell release, cell click", Heard());
        Point(0, 0, down: true);
        // 90 is still on the cell, so it is the failed Wants that hands the drag up to the page.
        Point(90, 0, down: true);
        Assert.Equal("cell press, cell release, page begin, page drag", Heard());
    }
}
