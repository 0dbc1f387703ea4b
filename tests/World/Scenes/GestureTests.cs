/*
 * Checks how raw pointer moves and wheel turns become presses, clicks, holds, drags and scalings.
 * GameInputListener passes them to the Listener set as the default dealer, which writes each call
 * as a word into Calls. Told joins the words in order and empties the list, so each assertion
 * covers one gesture. World.Input.MovePointer is used directly where several changes must fall
 * between two frames.
 */
using System.Numerics;
using Client.Scenes;
using Engine;

namespace Tests;

public sealed class GestureTests : PlaceTest
{
    readonly Listener _listener;

    public GestureTests()
    {
        _listener = new Listener(Calls);
        GameInputListener.instance.setDefaultInputDealer(_listener);
    }

    /// <summary>What was told since the last time, without the drags that went nowhere.</summary>
    string Told()
    {
        var told = string.Join(' ', Calls);
        Calls.Clear();
        return told;
    }

    [Fact]
    public void A_press_is_a_tap_a_hold_or_a_drag()
    {
        Touch(100, 100);
        // Nine along both axes is 12.7 in a straight line and still a tap, while the ten along one
        // axis further down starts a drag.
        Touch(109, 109);
        LetGo();
        Assert.Equal("press click release", Told());

        Touch(100, 100);
        Frames(59);
        Assert.Equal("press", Told());
        Frames(3);
        LetGo();
        // The press was already taken by the assertion before, so it is put back in front. 59
        // frames give no hold, three more give two, and after a hold there is no click.
        Assert.Equal("press hold hold release", "press " + Told());

        Touch(100, 100);
        Touch(100, 110);
        Touch(130, 110);
        // A frame without movement still tells a drag, of 0,0.
        Frames();
        LetGo();
        Assert.Equal("press start drag:0,10 drag:30,0 drag:0,0 end release", Told());
    }

    [Fact]
    public void Two_clicks_need_a_frame_between_them_and_a_short_tap_is_one()
    {
        // Down and up again between two frames.
        World.Input.MovePointer(0, new Vector2(50, 50), isDown: true);
        World.Input.MovePointer(0, new Vector2(50, 50), isDown: false);
        Frames(2);
        Assert.Equal("press click release", Told());
        Touch(50, 50);
        // Up and down again fall between the same two frames. The first tap is told in full, but
        // the second press follows too closely and ends without a click.
        World.Input.MovePointer(0, new Vector2(50, 50), isDown: false);
        World.Input.MovePointer(0, new Vector2(50, 50), isDown: true);
        Frames();
        LetGo();
        Assert.Equal("press click release press release", Told());
    }

    [Fact]
    public void Two_fingers_pinch_and_drag_nothing()
    {
        Entry.setIsPcPlat(false);
        Touch(200, 400);
        World.Input.MovePointer(1, new Vector2(300, 400), isDown: true);
        Frames(3);
        // Moved without a frame of its own, so that both fingers arrive together and give one
        // scaling. Their distance grows from 100 to 140, and 40 becomes 0.4.
        World.Input.MovePointer(0, new Vector2(180, 400), isDown: true);
        Touch(320, 400, finger: 1);
        Assert.Equal("press press start start scale:0.4", Told());
        LetGo(1);
        LetGo();
        // Drags of 0,0 are allowed and taken out first; any other would mean that a pinch also
        // moved something.
        Assert.DoesNotContain("drag:", Told().Replace("drag:0,0", ""));
    }

    [Fact]
    public void What_begins_on_the_UI_stays_there()
    {
        var list = new SceneObject("list", UIRoot.Current.Object);
        list.Rect.SizeDelta = new Vector2(400, 400);
        list.Add<Image>().IsHit = true;
        Frames();
        Touch(270, 480);
        // The finger leaves the list while down, yet the world hears nothing: where the press
        // began decides.
        Touch(20, 20);
        World.Input.Wheel = 1;
        Frames();
        LetGo();
        // Now the pointer only hovers over the list, and that alone keeps the wheel from the
        // world. Off the list, a wheel of 2 gives 0.2.
        World.Input.MovePointer(0, new Vector2(270, 480), isDown: false);
        World.Input.Wheel = 1;
        Frames();
        Assert.Equal("", Told());
        World.Input.MovePointer(0, new Vector2(20, 20), isDown: false);
        World.Input.Wheel = 2;
        Frames();
        Assert.Equal("scale:0.2", Told());

        // Nor does a tap between two frames go on through the window that it closes.
        list.Add<Button>().Clicked += () => list.Active = false;
        Frames(30);
        foreach (var isDown in (bool[])[true, false])
            World.Input.MovePointer(0, new Vector2(270, 480), isDown);
        Frames(2);
        Assert.Equal((false, ""), (list.Active, Told()));
    }

    [Fact]
    public void The_nearest_thing_under_the_finger_is_meant_and_a_dealer_in_front_may_keep_it()
    {
        View.Transform.Position = new Vector3(0, 0, -10);
        PTBCameraController.instance.setControlCamera(View);
        // The far thing is made first, so picking by order of creation would give the wrong name.
        foreach (var (name, at) in ((string, Vector3)[])[("far", new(0, 0, 8)), ("near", new(0, 0, 3))])
        {
            var thing = new SceneObject(name);
            thing.Transform.Position = at;
            thing.Add<BoxCollider>();
        }
        Touch(270, 480);
        LetGo();
        Assert.Equal("near", _listener.Clicked?.Name);
        Touch(20, 20);
        LetGo();
        // A click on nothing is still told, with null, which replaces the earlier "near".
        Assert.Null(_listener.Clicked);

        Calls.Clear();
        var front = new Front();
        GameInputListener.instance.setAdditionInputDealer(front);
        Touch(270, 480);
        LetGo();
        // The dealer in front keeps only the click; press and release still reach the default one.
        Assert.Equal("press release", Told());
        GameInputListener.instance.quitAdditionInputDealer(front);
        Touch(270, 480);
        LetGo();
        Assert.Equal("press click release", Told());
    }

    sealed class Front : _IAddInputDealer
    {
        /// <summary>
        /// True means the click is used up and goes no further.
        /// </summary>
        bool _IAddInputDealer.OnClick(SceneObject? go, TouchInfo touchInfo) => true;
    }

    sealed class Listener(List<string> calls) : _IDefaultInputDealer
    {
        public SceneObject? Clicked;

        public void onPress(SceneObject? go, TouchInfo touchInfo) => calls.Add("press");
        public void onUnPress(SceneObject? go, TouchInfo touchInfo) => calls.Add("release");
        public void OnDragStart(SceneObject? go, TouchInfo touchInfo, float pressToDragTime) => calls.Add("start");
        public void OnDrag(SceneObject? go, Vector2 delta, TouchInfo touchInfo) => calls.Add($"drag:{delta.X},{delta.Y}");
        public void OnDragEnd(SceneObject? go, TouchInfo touchInfo) => calls.Add("end");
        /// <summary>
        /// Written without regard to the machine's culture, so the decimal sign is a point as the
        /// tests expect.
        /// </summary>
        public void OnScaleChg(float changeValue) => calls.Add(FormattableString.Invariant($"scale:{changeValue:0.##}"));
        public void OnHold(SceneObject? go, TouchInfo touchInfo, float holdingTime) => calls.Add("hold");

        public void OnClick(SceneObject? go, TouchInfo touchInfo)
        {
            Clicked = go;
            calls.Add("click");
        }
    }
}
