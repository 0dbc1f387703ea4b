/*
 * Checks small controls one by one: countdown, reward preview, milestone slider, scrolling lines,
 * limited input, veil, buttons and carousel. A test builds its control, drives it with frames or
 * pointer input, and compares what was seen, often as a list of strings in the order in which they
 * came. Time is passed in frames of a given length where speed matters.
 */
using System.Numerics;
using Client.Config;
using Client.Core;
using Client.UI;
using Engine;
using Protocol;
using Tables;

namespace Tests;

public sealed class SmallControlTests : UITest
{
    /// <summary>
    /// Collects what callbacks and screens tell. The test runner makes a new instance for each test
    /// and each data row, so it starts empty every time.
    /// </summary>
    readonly List<string> _told = [];

    public SmallControlTests() => new SceneObject("tasks").Add<KVMonoTaskMono>();

    [Fact]
    public void The_start_countdown_shows_three_two_one_and_tells_everyone_who_waits()
    {
        var scene = GUIAddSceneCountDownTime.instance;
        scene.EnterScene((long)Time.Real + 5, 3, () => _told.Add("first"));
        // Joins a countdown that is already set. Its own 9 seconds are not shown: the numbers stay
        // those of the first call, and both callbacks come after 1, in the order of the calls.
        scene.EnterScene((long)Time.Real + 9, 9, () => _told.Add("second"));
        // Looks at the window before each frame and notes a text only the first time it is seen,
        // so a number that stands for many frames counts once.
        for (var frame = 0; frame < 330; frame++, Frames())
            if (GGUIWndCountdownTime.instance is { isShow: true, wnd.txtTime.Text: not "" and var text } && !_told.Contains(text))
                _told.Add(text);
        Assert.Equal(["3", "2", "1", "first", "second"], _told);
        Assert.False(GGUIWndCountdownTime.instance.isLoaded);
    }

    [Fact]
    public void A_box_shows_what_it_held_when_it_was_asked()
    {
        TableLoader.instance.LoadNow(GRefdataCoreMgr.instance);
        List<ItemShowData> items = [new(EItemType.CURRENCY, (long)ECurrency.GOLD, 5), new(EItemType.CURRENCY, (long)ECurrency.CRYSTAL, 6)];
        var node = new GQueueAddNodeRewardPreviewNode(items);
        // Emptied after the node was made but before it is shown: the 5 and 6 below can appear
        // only if the node took its own copy of the list.
        items.Clear();
        ZRGUIQueueMgr.instance.AddNode(node);
        Frames(30);
        Assert.Equal(["5", "6"], GGUIWndRewardPreview.instance.go!.GetInChildren<GGUIMonoCommonItem>().Select(cell => cell.txtNum!.Text));
    }

    [Fact]
    public void Boxes_stand_at_their_values_and_show_what_can_be_taken()
    {
        var slider = new GGUIWndRewardSlider(Make<GGUIMonoRewardSlider>("milestones"));
        slider.OnClickBox += id => _told.Add($"{id}");
        // The progress arrives before there are any boxes, so the slider has to stay at 0 and keep
        // the 50 for setInit.
        slider.setShowData(50, [1]);
        Assert.Equal(0, slider.wnd.sliderCurActive.Value);
        // Given out of order, the boxes are sorted by value: 20, 50, 200. The scale is the highest
        // box, not activeMax, so they stand at 20/200 = 0.1, 50/200 = 0.25 and 1, and a progress
        // of 50 puts the slider at 0.25. Box 1 was received, box 2 is just reached and can be
        // taken, box 3 is still out of reach.
        slider.setInit([new(3, 200), new(1, 20), new(2, 50)], activeMax: 999);
        var boxes = slider.go.GetInChildren<GGUIMonoRewardSliderBox>();
        Assert.Equal(0.25f, slider.wnd.sliderCurActive.Value);
        Assert.Equal([0.1f, 0.25f, 1], boxes.Select(box => box.Rect.AnchorMin.X));
        Assert.Equal([(true, false), (false, true), (false, false)], boxes.Select(box => (box.goReceived.Active, box.goCanReceive.Active)));
        Root.Events.Click(boxes[2].btnBox);
        Assert.Equal(["3"], _told);
    }

    [Fact]
    public void A_line_goes_round_only_if_it_is_too_long()
    {
        var line = new GGUIWndScrolTextInfo(Make<GGUIMonoScrolTextInfo>("marquee"));
        var one = line.wnd.txtInfoOne.Rect;
        var two = line.wnd.txtInfoTwo.Rect;
        line.setShowData("short");
        Frames(30);
        Assert.Equal((0, false), (one.AnchoredPosition.X, two.Object.Active));
        line.setShowData(new string('w', 100));
        // Each frame moves the line by a thirtieth of its width, so 31 frames bring it just past
        // its full width. By then the first label has gone behind the second, with a gap as large
        // as fMoveSpeed.
        Frames(31, seconds: one.Width / line.wnd.fMoveSpeed / 30);
        Assert.Equal(two.AnchoredPosition.X + two.Width + line.wnd.fMoveSpeed, one.AnchoredPosition.X, 0.1f);
    }

    [Fact]
    public void News_pass_once_in_their_order_and_the_ticker_hides_after_them()
    {
        var ticker = new GGUIWndSubScrollTextInfo(Make<GGUIMonoSubScrollTextInfo>("ticker"));
        ticker.setShowData(["a", "b", "c", "d"]);
        for (var frame = 0; frame < 1000 && ticker.isShow; frame++, Frames(1, 0.05))
        {
            // Comes while the first four are still under way; it must join the end of the line and
            // neither replace them nor be dropped.
            if (frame == 100)
                ticker.setShowData(["late"]);
            // Counts a label once it has come left of 500. Except keeps out texts already noted,
            // so the list holds the order of first appearance.
            _told.AddRange(
                ticker.go.GetInChildren<Label>()
                    .Where(label => label.Text != "" && label.Rect.AnchoredPosition.X < 500)
                    .Select(label => label.Text)
                    .Except(_told)
                    .ToList());
        }
        Assert.Equal(["a", "b", "c", "d", "late"], _told);
        Assert.False(ticker.isShow);
    }

    /// <summary>
    /// The limit is 10 columns, and a Chinese character takes two. Nine digits leave one column,
    /// too few for 宫. Four such characters make 8, and the emoji, which arrives as two chars, fills
    /// the last 2, so "!" is refused.
    /// </summary>
    [Theory]
    [InlineData("123456789xy", "123456789x", "y")]
    [InlineData("123456789宫", "123456789", "宫")]
    [InlineData("宫阙世家😀!", "宫阙世家😀", "!")]
    public void An_input_is_limited_by_its_length_on_screen(string typed, string taken, string refused)
    {
        var input = Box("input", null, 400, 80).Add<InputField>();
        var limited = input.Object.Add<QXInputField>();
        limited.limit = 10;
        limited.onInputOutRange += character => _told.Add($"{character}");
        Assert.Equal(taken, typed.Aggregate("", (text, next) => input.Accepts!(text, text.Length, next) ? text + next : text));
        Assert.Equal([refused], _told);
    }

    /// <summary>
    /// The veil is made last and lies on top, so it catches hits until it has a target. The hole
    /// has to move with the target to 300 and leave 0 covered again. Once the target is destroyed
    /// and a frame has passed, the veil lets hits through to the ground.
    /// </summary>
    [Fact]
    public void The_hole_of_a_veil_follows_its_target_and_without_that_nothing_is_blocked()
    {
        var ground = Box("ground", null, 1000, 1000);
        var target = Box("target", null, 100, 100);
        var veil = new SceneObject("veil", Root.Object).Rect.Stretch().Object.Add<HollowOutMask>();
        Assert.Equal("veil", At(0));
        veil.SetTarget(target.Rect);
        target.Rect.AnchoredPosition = new Vector2(300, 0);
        Assert.Equal(("veil", "target"), (At(0), At(300)));
        target.Destroy();
        Frames();
        Assert.Equal(ground.Name, At(0));

        static string? At(float x) => Root.HitAt(Root.ToScreen(new Vector2(x, 0)))?.Name;
    }

    /// <summary>
    /// Two glasses lie over the button, yet a tap reaches it once and not once per glass. The plain
    /// click is told for each of the three taps, the deed only for the first and third: the second
    /// falls within the 0.2 seconds of rest, which the 12 frames then use up.
    /// </summary>
    [Fact]
    public void A_click_is_passed_on_once_and_a_resting_button_takes_no_other()
    {
        var button = Box("button", null, 200, 200);
        button.Add<Button>().Clicked += () => _told.Add("click");
        _ = new CDButton(button, () => _told.Add("deed"), 0.2f);
        Box("glass", null, 400, 400).Add<GGUIMonoPassEvent>();
        Box("second glass", null, 400, 400).Add<GGUIMonoPassEvent>();
        Tap(0, 0);
        Tap(0, 0);
        Frames(12);
        Tap(0, 0);
        Assert.Equal(["click", "deed", "click", "click", "deed"], _told);
    }

    /// <summary>
    /// Two frames last 67 ms at a rate of 30 and 14 ms at 144, but the same 60 units of drag must
    /// give the same places. Across the curve x is -500 + 1000t, so the seats stand at t = 0.4, 0.6
    /// and 0.8.
    /// </summary>
    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void A_carousel_turns_as_far_at_any_frame_rate_and_no_further_than_its_last_child(int rate)
    {
        var area = Box("carousel", null, 1000, 400);
        var row = new SceneObject("row", area).Add<BezierCurveLayout>();
        var hand = area.Add<BezierCurveScrollView>();
        row.startPoint = Box("a", area, 1, 1, -500).Rect;
        row.controlPoint = Box("b", area, 1, 1, 0, 200).Rect;
        row.endPoint = Box("c", area, 1, 1, 500).Rect;
        var seats = Enumerable.Range(0, 3).Select(_ => Box("seat", row.Object, 10, 10).Rect).ToList();
        hand.bezierCurveLayout = row;
        Point(0, 0, down: true);
        World.Input.MovePointer(0, Root.ToScreen(new Vector2(60, 0)), true);
        Frames(2, 1.0 / rate);
        Assert.Equal([-100, 100, 300], seats.Select(seat => MathF.Round(seat.AnchoredPosition.X)));
        // Ends with the last of the three seats in the middle of the curve. At t = 0.5 that is x =
        // 0 and y = half of the control point's 200, so 100.
        hand.focusItemWithDamp(3);
        Frames(40);
        Assert.Equal((0, 100), (MathF.Round(seats[2].AnchoredPosition.X), MathF.Round(seats[2].AnchoredPosition.Y)));
    }
}
