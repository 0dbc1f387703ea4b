/*
 * Plays pointer and keyboard against the developers' windows and checks how they lie, take clicks,
 * are dragged, take text and are drawn. Add puts a window on the stage or into a parent, Named
 * makes one that notes its clicks, and Tap and Press send input with frames in between, since
 * windows react as frames run. What reaches a window is noted in Calls, so one comparison shows
 * both what happened and in which order.
 */
using System.Numerics;
using Client.Devtools;
using Client.Scenes;
using Engine;

namespace Tests;

public sealed class DeveloperWindowTests : DeveloperWindowTest
{
    /// <summary>
    /// The pointer first arrives without pressing, so that the press begins at this place and isn't
    /// taken for a drag from the last one.
    /// </summary>
    static void Tap(float x, float y)
    {
        Point(x, y);
        Point(x, y, down: true);
        Point(x, y);
    }

    static void Press(Key key)
    {
        // The frame has to run between press and release, while the key is still down.
        World.Input.Press(key);
        Frames();
        World.Input.Release(key);
    }

    T Add<T>(T wnd, KVGUIBaseWnd? parent = null) where T : KVGUIBaseWnd
    {
        (parent ?? Stage).KVGUIRegChildWnd(wnd);
        return wnd;
    }

    KVGUICaptureWnd Named(string name, Rect rect, KVGUIBaseWnd? parent = null)
    {
        var wnd = Add(new KVGUICaptureWnd(rect), parent);
        wnd.KVGUIRegMouseClickDelegate((_, _, btn) => Calls.Add($"{name} {btn}"));
        return wnd;
    }

    /// <summary>
    /// The numbers hold for the parent's later size of 300 x 100. CUT_NUM takes 250 off the
    /// parent's width, so the child is 50 wide. Its own 5 and 6 are added to the place it is tied
    /// to: MID_TOP gives (300 - 50) / 2 + 5 = 130, RIGHT_MID gives 300 - 50 + 5 = 255 and (100 -
    /// 20) / 2 + 6 = 46, LEFT_BOTTOM gives 100 - 20 + 6 = 86.
    /// </summary>
    [Theory]
    [InlineData(KVGUIWndPositionSetting.LEFT_TOP, 5, 6)]
    [InlineData(KVGUIWndPositionSetting.LEFT_BOTTOM, 5, 86)]
    [InlineData(KVGUIWndPositionSetting.MID_TOP, 130, 6)]
    [InlineData(KVGUIWndPositionSetting.RIGHT_MID, 255, 46)]
    public void A_window_follows_the_size_of_its_parent(KVGUIWndPositionSetting from, float x, float y)
    {
        var parent = Add(new KVGUIBaseWnd(new Rect(10, 10, 100, 50)));
        var style = new KVGUIWndPositionStyle(new Rect(5, 6, 0, 20), from);
        style.width = new KVGUILengthStyle { lengthType = KVGUILengthType.CUT_NUM, num = 250 };
        var child = Add(new KVGUIBaseWnd(style), parent);
        parent.positionStyle.setSize(300, 100);
        parent.KVGUIResetWndPos();
        Assert.Equal(new Rect(x, y, 50, 20), child.wndRect);
        // The parent goes from 10 to 17 while the child's place stays, because it is counted from
        // the parent.
        parent.KVGUIMoveWnd(new Vector2(7, 0));
        World.Device.Resize(700, 900);
        Frames();
        Assert.Equal((17, x), (parent.wndRect.X, child.wndRect.X));
        Assert.Equal((700, 900), (KVGUIMain.instance.width, KVGUIMain.instance.height));
        Assert.Equal((700, 900), Entry.Size);
    }

    [Fact]
    public void A_click_needs_press_and_release_on_the_foremost_window()
    {
        var back = Named("back", new Rect(0, 0, 200, 200));
        var front = Named("front", new Rect(100, 100, 200, 200));
        Tap(150, 150);
        // Neither of these clicks: 300 is just past the right edge of the front window, and the
        // press at 50 is let go outside both.
        Tap(300, 150);
        Point(50, 50, down: true);
        Point(400, 400);
        Assert.Equal(["front OP_BTN"], Calls);

        // A press brings a window to the front, and one that is always there stays so.
        Tap(20, 20);
        Tap(150, 150);
        front.alwaysTop = true;
        Tap(150, 150);
        // A disabled window lets the click through to the one behind it, and a hidden one takes
        // none, so the last tap adds nothing.
        front.disable();
        Frames(60);
        Tap(150, 150);
        back.hide();
        Tap(150, 150);
        Assert.Equal(["front OP_BTN", "back OP_BTN", "back OP_BTN", "front OP_BTN", "back OP_BTN"], Calls);
        Assert.Null(KVGUIMain.instance.focusWnd);
    }

    [Fact]
    public void A_second_click_soon_after_is_a_double_click_if_somebody_wants_it()
    {
        var wnd = Named("click", new Rect(0, 0, 100, 100));
        var wants = true;
        wnd.KVGUIRegMouseDoubleClickDelegate((_, _, _) =>
        {
            Calls.Add("double");
            return wants;
        });
        // The second tap is the double click and uses up the pair, so the third counts as a first
        // one again.
        for (var i = 0; i < 3; i++)
            Tap(50, 50);
        Frames(60);
        Tap(50, 50);
        // The delegate is still asked, but its false lets the tap go on as a plain click.
        wants = false;
        Tap(50, 50);
        Assert.Equal(["click OP_BTN", "double", "click OP_BTN", "click OP_BTN", "double", "click OP_BTN"], Calls);
    }

    [Fact]
    public void A_window_is_dragged_also_while_the_pointer_is_elsewhere()
    {
        var wnd = Named("click", new Rect(0, 0, 100, 100));
        wnd.dragEnable = true;
        // Up to this distance from the press the window stays put, as with the 5 below. Once it is
        // passed, the whole way from the press counts: 250 - 50 = 200.
        wnd.setDragEnableRange(new Vector2(10, 10));
        Point(50, 50);
        Point(50, 50, down: true);
        Point(55, 55, down: true);
        Assert.Equal(new Rect(0, 0, 100, 100), wnd.wndRect);
        Point(250, 50, down: true);
        Point(250, 60, down: true);
        Assert.Equal(new Rect(200, 10, 100, 100), wnd.wndRect);
        Point(250, 60);
        Point(20, 20);
        Assert.Equal(new Rect(200, 10, 100, 100), wnd.wndRect);
        // Press and release were both noticed, but a drag isn't also a click.
        Assert.Empty(Calls);
    }

    /// <summary>
    /// The inner window covers 300 to 400 on the stage and refuses each time, so at 350 the outer
    /// one is asked next. At 20 the thing is back over its source, where nobody takes it. The drop
    /// itself is told last in each case.
    /// </summary>
    [Theory]
    [InlineData(350, true, "inner: False, outer: True, dropped")]
    [InlineData(350, false, "inner: False, outer: False, nobody, dropped")]
    [InlineData(20, true, "nobody, dropped")]
    public void A_dragged_thing_is_offered_from_the_inside_out(float x, bool isWanted, string expected)
    {
        var outer = Add(new KVGUIBaseWnd(new Rect(300, 0, 200, 100)));
        var inner = Add(new KVGUIBaseMouseStatWnd(new Rect(0, 0, 100, 100)), outer);
        inner.setJudgeDragItemEnableDelegate((_, item) => item.getDragItemType() == 7);
        inner.KVGUIRegWndReceiveDragItemDelegate((_, _) => Note("inner", false));
        outer.KVGUIRegWndReceiveDragItemDelegate((_, _) => Note("outer", isWanted));
        var source = Named("source", new Rect(0, 0, 100, 100));
        source.dragEnable = true;
        source.setWndCreateDragItemInfoDelegate(_ => new Thing(Calls));

        Point(50, 50);
        Point(50, 50, down: true);
        Point(350, 50, down: true);
        Assert.Same(source, KVGUIDragItemMgr.instance.dragItemSrcWnd);
        // Also the case that ends at 20 passes over the inner window first, so the check after the
        // drop shows that the mark is taken away again.
        Assert.True(inner.isStat(KVGUIBaseMouseStat.DRAG_OVER));
        Point(x, 50, down: true);
        Point(x, 50);
        Assert.Equal(expected, string.Join(", ", Calls));
        Assert.False(inner.isStat(KVGUIBaseMouseStat.DRAG_OVER));
        Assert.False(KVGUIDragItemMgr.instance.isDragging);
        // With a thing to carry, the source stays where it is, unlike a window that is dragged
        // itself.
        Assert.Equal(new Rect(0, 0, 100, 100), source.wndRect);

        bool Note(string name, bool answer)
        {
            Calls.Add($"{name}: {answer}");
            return answer;
        }
    }

    [Fact]
    public void A_drag_without_a_thing_or_with_a_faulty_one_ends_too()
    {
        var drag = KVGUIDragItemMgr.instance;
        var source = Named("source", new Rect(0, 0, 100, 100));
        // Dropping when nothing is dragged has to pass without an exception.
        drag.dropDragItem();
        drag.startDrag(source, null);
        Assert.IsType<KVGUIEmptyDragItemInfo>(drag.dragItemInfo);
        Frames();
        drag.dropDragItem();
        Assert.False(drag.isDragging);
        // Without a list to write to, the thing throws as soon as it is told of the drop. The drag
        // has to be over even so, or it would stay on the pointer.
        drag.startDrag(source, new Thing(null));
        Assert.ThrowsAny<Exception>(drag.dropDragItem);
        Assert.False(drag.isDragging);
    }

    [Fact]
    public void A_field_takes_what_is_typed_until_Enter_Escape_or_Tab()
    {
        var name = Add(new KVGUIDefaultTextArea(new Rect(0, 0, 100, 30), "") { textLengthLimit = 5 });
        var secret = Add(new KVGUIDefaultTextArea(new Rect(0, 40, 100, 30), "") { isPassword = true });
        name.tabNextWnd = secret;
        secret.onPressEnter = Call("enter");
        secret.onPressEsc = Call("escape");
        // No field has the focus yet, so this goes nowhere, as does the same text after Escape has
        // given the focus up.
        Type("lost");
        Tap(50, 15);
        Type("a house");
        Press(Key.Tab);
        Type("key");
        Press(Key.Backspace);
        Press(Key.Escape);
        Type("lost");
        // The first field keeps 5 characters of what was typed, and the limit also cuts a text set
        // by code once a frame has run.
        Assert.Equal(("a hou", "ke"), (name.text, secret.text));
        Assert.Equal(["escape"], Calls);
        Assert.Null(KVGUIMain.instance.focusWnd);
        name.text = "set by code";
        Frames();
        Assert.Equal("set b", name.text);

        static void Type(string text)
        {
            World.Input.Type(text);
            Frames();
        }
    }

    [Fact]
    public void A_window_that_cannot_be_drawn_harms_no_other()
    {
        var faulty = Named("faulty", new Rect(0, 0, 100, 100));
        faulty.KVGUIWndPrintActionDelegate += static _ => throw new InvalidOperationException("on purpose");
        // Lies in the same place as the faulty one, and must still be drawn in the same frame.
        Named("sound", new Rect(0, 0, 100, 100)).KVGUIWndPrintActionDelegate += _ => Calls.Add("drawn");
        Assert.Contains(Logged(() => Frames()), static line => line.Contains("on purpose"));
        Assert.Equal(["drawn"], Calls);
        // After the stage is left, another frame adds no second "drawn".
        Stage.quitStage();
        Frames();
        Assert.Equal(["drawn"], Calls);
    }

    /// <summary>
    /// Carries the type 7 that the inner window accepts, and notes how its drag ends. A null list
    /// makes it the faulty one.
    /// </summary>
    sealed class Thing(List<string>? calls) : _AKVGUIDragItemInfo
    {
        public override int getDragItemType() => 7;
        public override int getDragSrcType() => 0;
        protected override Vector2 _getDragWndDeltaPos() => Vector2.Zero;
        protected override KVGUIBaseWnd? _createDragWnd() => new KVGUIBaseWnd(new Rect(0, 0, 10, 10));
        protected override void _onDrop() => calls!.Add("dropped");
        protected override void _onDropNoReceiver() => calls!.Add("nobody");
    }
}
