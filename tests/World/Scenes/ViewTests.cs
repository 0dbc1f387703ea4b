/*
 * Drives a place's camera with simulated fingers, a wheel and window sizes, and checks where the
 * ground then lies. The constructor packs two small scenes and wraps three table rows in Place,
 * whose Dealer gives tests a hold on the input dealer. A test enters a place through the shared
 * scene manager, waits for the answer, feeds input frame by frame and reads the result from Middle
 * or View. A place must be entered before its camera or Dealer is used.
 */
using System.Numerics;
using System.Text;
using Client.App;
using Client.Config;
using Client.Scenes;
using Client.UI;
using Engine;
using Protocol;
using Tables;

namespace Tests;

public sealed class ViewTests : PlaceTest
{
    const string Garden = """
        <scene><light euler="50 0 0"/>
          <node name="pavilion" at="3 0 4">
            <BoxCollider size="2 2 2"/>
            <CityBuildingPosTagMono scene_type="ARENA" use_bound_func="true" building_bound="0 1 0 1 1 1"/>
          </node>
          <camera/></scene>
        """;

    /// <summary>
    /// Two scenes are packed and row 7 belongs to neither, so entering _lost is expected to fail.
    /// </summary>
    readonly Place _garden, _hall, _lost;

    static GTDSceneMain Scenes => GTDSceneMain.instance;

    public ViewTests()
    {
        PackScenes(Packaged, Garden, """<scene><light/><node at="3 0 4"><BoxCollider size="2 2 2"/></node></scene>""");
        _garden = new(Row());
        _hall = new(Row(2));
        _lost = new(Row(7));
        // There is a second finger, so there is no mouse.
        World.Input.MovePointer(1, default, isDown: false);
        Frames();
    }

    /// <summary>
    /// The ground point under the centre of the screen, which tells how far the view has moved.
    /// Dragging to the left makes its X grow.
    /// </summary>
    Vector3 Middle => PTBCameraController.instance.getGroundPos(World.Device.ScreenSize / 2, 0);

    /// <summary>
    /// Runs at three frame rates with the same expected distances, so motion has to follow elapsed
    /// time and not the number of frames.
    /// </summary>
    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    public void A_place_is_dragged_glides_on_and_springs_back(int rate)
    {
        Assert.True(Wait(Scenes.enterView(_garden)));
        Assert.Equal(0, Vector3.Distance(Vector3.Zero, Middle), 1e-3f);

        // A quarter of the width in a quarter of a second, and a rest: three of the twelve units that a whole width is.
        Drag(new Vector2(400, 500), new Vector2(-135, 0), 0.25, 0.3);
        var dragged = Middle.X;
        Assert.Equal(3, dragged, 0.02f);
        LetGo();
        Pass(1);
        Assert.Equal(dragged, Middle.X, 0.02f);

        // Thrown, it goes on the same way and comes to rest.
        Drag(new Vector2(400, 500), new Vector2(-135, 0), 0.25, 0);
        var thrown = Middle.X;
        LetGo();
        Pass(1.5);
        var rest = Middle.X;
        // The upper bound is the resting limit with a little slack: the view is 6.75 units wide,
        // so its right side meets the edge at 20 when the middle is at 20 - 3.375 = 16.625.
        Assert.InRange(rest, thrown + 1, 16.7f);
        Pass(0.5);
        Assert.Equal(rest, Middle.X, 1e-3f);

        // Beyond the edge it gives way ever less, and comes back.
        for (var i = 0; i < 4; i++)
            Drag(new Vector2(500, 500), new Vector2(-450, 0), 0.2, i == 3 ? 0.3 : 0);
        // Adding half the view's width gives its right side, which must be past the edge at 20 but
        // not beyond 24. The last drag leaves the finger down, since letting go would start the
        // way back.
        Assert.InRange(Middle.X + 3.375f, 20.5f, 24);
        LetGo();
        Pass(1);
        Assert.Equal(20, Middle.X + 3.375f, 0.01f);

        // Leaves the finger down, so the caller decides when to let go; one still down from an
        // earlier drag is lifted first. At 30 frames a second, 0.25 seconds are 7.5 steps, rounded
        // to 8, and the last step lands on from + way whatever the rate.
        void Drag(Vector2 from, Vector2 way, double seconds, double pause)
        {
            if (World.Input.Pointer.IsDown)
                LetGo();
            Touch(from.X, from.Y, seconds: 1.0 / rate);
            var frames = (int)Math.Round(seconds * rate);
            for (var i = 1; i <= frames; i++)
            {
                var place = from + way * i / frames;
                Touch(place.X, place.Y, seconds: 1.0 / rate);
            }
            Pass(pause);
        }

        void Pass(double seconds) => Frames((int)Math.Round(seconds * rate), 1.0 / rate);
    }

    /// <summary>
    /// Takes the view away in mid-drag, by a led movement to 8 or by switching the dealer off. The
    /// finger then moves on and lifts, which must not shift the outcome: the led view ends at its
    /// target, the other still springs back to its limit of 16.625.
    /// </summary>
    [Theory]
    [InlineData(false, 16.625f)]
    [InlineData(true, 8)]
    public void A_drag_ends_with_its_finger_though_the_view_was_taken_from_it(bool isLed, float expected)
    {
        Wait(Scenes.enterView(_garden));
        _garden.Dealer.setCameraPos(new Vector3(15, 0, 0));
        Touch(500, 500);
        // From 500 to 120 is 380 of 540 pixels, about 8.4 units, so a view that starts at 15 is
        // pulled past its limit before it is taken away.
        for (var x = 480; x > 100; x -= 20)
            Touch(x, 500);
        // Such as a reward that is shown over the place, or a building that the player is led to.
        if (isLed)
            _garden.Dealer.SmoothMoveFocusTo(new Vector3(8, 0, 0), 0.2f, 0);
        else
            _garden.Dealer.enable = false;
        Touch(80, 500);
        LetGo();
        Frames(60);
        Assert.Equal(expected, Middle.X, 0.01f);
        Assert.False(QXFrameRateController.instance.isHighFrame);
    }

    [Fact]
    public void A_frame_allocates_nothing_at_rest_nor_while_dragged()
    {
        Wait(Scenes.enterView(_garden));
        // Lets loading and first uses settle before anything is measured; the two touches further
        // down likewise begin the drag beforehand.
        Frames(10);
        Assert.Equal(0, Allocated(() => Frames(30)));
        Touch(100, 100);
        Touch(150, 100);
        var x = 150;
        Assert.Equal(0, Allocated(() =>
        {
            for (var i = 0; i < 30; i++)
                Touch(x++, 100);
        }));
    }

    /// <summary>
    /// The fingers part evenly about x = 270, the middle of the 540 pixels, so the zoom must leave
    /// Middle where it was. Their distance grows from 200 to 490 pixels, enough to run into the
    /// limit of 4 that holds during the pinch; once they are lifted, the size returns to 5.
    /// </summary>
    [Fact]
    public void A_pinch_zooms_within_limits_and_springs_back()
    {
        Wait(Scenes.enterView(_garden));
        World.Input.MovePointer(0, new Vector2(170, 480), isDown: true);
        Touch(370, 480, finger: 1);
        Frames(2);
        for (var i = 0; i < 30; i++)
        {
            World.Input.MovePointer(0, new Vector2(170 - i * 5, 480), isDown: true);
            Touch(370 + i * 5, 480, finger: 1);
        }
        Assert.Equal(4, View.OrthographicSize);
        LetGo(1);
        LetGo();
        Frames(30);
        Assert.Equal(5, View.OrthographicSize);
        Assert.Equal(0, Vector3.Distance(Vector3.Zero, Middle), 1e-3f);
        // The wheel has no end, and springs back all the same.
        World.Input.Wheel = -30;
        Frames(40);
        Assert.Equal(9, View.OrthographicSize);
        var middle = Middle;
        World.Input.Wheel = -3;
        Frames(40);
        Assert.Equal(0, Vector3.Distance(middle, Middle), 1e-3f);
    }

    /// <summary>
    /// The point between the fingers is x = 370 before and after, (300 + 440) / 2 and (290 + 450) /
    /// 2. It lies off the screen's centre at 270, so a zoom about the centre would fail here.
    /// </summary>
    [Fact]
    public void What_lies_between_the_fingers_stays_there()
    {
        Wait(Scenes.enterView(_garden));
        var between = new Vector2(370, 300);
        World.Input.MovePointer(0, new Vector2(300, 300), isDown: true);
        Touch(440, 300, finger: 1);
        Frames(2);
        var ground = PTBCameraController.instance.getGroundPos(between, 0);
        World.Input.MovePointer(0, new Vector2(290, 300), isDown: true);
        Touch(450, 300, finger: 1);
        Assert.True(View.OrthographicSize < 6);
        Assert.Equal(0, Vector3.Distance(ground, PTBCameraController.instance.getGroundPos(between, 0)), 1e-2f);
    }

    [Fact]
    public void A_label_stays_on_its_building()
    {
        Wait(Scenes.enterView(_garden));
        var buildings = CityBuildingPosMgr.instance;
        Assert.True(buildings.getBuildingIsInView(ECityBuilding.ARENA, View) is false);
        foreach (var x in new[] { 0f, 2, 3.5f })
        {
            _garden.Dealer.setCameraPos(new Vector3(x, 0, 3));
            Frames();
            var label = buildings.getBuildingUIPosByBuildingType(ECityBuilding.ARENA, View);
            var seen = View.WorldToScreen(new Vector3(3, 0, 4));
            // The label's place comes in UI units, so it is turned into pixels before it is
            // compared with the projection of the pavilion's own position.
            Assert.Equal(0, Vector2.Distance(new(seen.X, seen.Y), UIRoot.Current.ToScreen(new(label.X, label.Y))), 1e-2f);
        }
        Assert.True(buildings.getBuildingIsInView(ECityBuilding.ARENA, View));
        Assert.False(buildings.getBuildingIsInView(ECityBuilding.BAZAAR, View));
    }

    /// <summary>
    /// The ground is measured by the seen width: 720 * 9 / 16 = 405 pixels in the wide window, the
    /// full 540 in the tall one. Both show 6.75 units, and a drag across half of that width moves
    /// the view by 6.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, 405)]
    [InlineData(540, 1100, 540)]
    public void Every_window_shows_as_much_of_the_ground_and_drags_it_as_far(int width, int height, int seen)
    {
        Wait(Scenes.enterView(_garden));
        World.Device.Resize(width, height);
        Frames(3);
        var (left, right) = ((width - seen) / 2f, (width + seen) / 2f);
        Assert.Equal(6.75f, GroundAt(right) - GroundAt(left), 0.02f);
        Touch(right - 10, 300);
        // The finger arrives after 30 steps and holds still for the other 30, so the view can
        // catch up.
        for (var i = 1; i <= 60; i++)
            Touch(right - 10 - MathF.Min(1, i / 30f) * seen / 2, 300);
        Assert.Equal(6, Middle.X, 0.05f);

        static float GroundAt(float x) => PTBCameraController.instance.getGroundPos(new Vector2(x, 360), 0).X;
    }

    [Fact]
    public void The_ground_is_dragged_also_by_the_names_that_stand_over_it()
    {
        Wait(Scenes.enterView(_garden));
        var name = new SceneObject("name", UILayers.instance.Root(EKVUIWndLayer.GAME_WORLD_UI));
        name.Rect.SizeDelta = new Vector2(300, 100);
        name.Add<Image>().IsHit = true;
        var taps = 0;
        name.Add<Button>().Clicked += () => taps++;
        Frames();
        Touch(270, 480);
        LetGo();
        Assert.Equal((1, 0), (taps, MathF.Round(Middle.X)));
        Assert.False(Entry.isPointInCnv(new Vector2(50, 300)));
        Touch(270, 480);
        for (var x = 270; x >= 135; x -= 15)
            Touch(x, 480);
        Frames(20);
        LetGo();
        Assert.Equal(1, taps);
        Assert.Equal(3, Middle.X, 0.01f);
    }

    [Fact]
    public void The_city_looks_as_the_player_left_it()
    {
        const string Rows = """
            id	scene_type	td_scene_idx	camera_setting	map_drag_rect	map_elastic_rect	drag_speed
            1	CITY	9:1	0;20;-20|0;0;0|0|6	-24;-24;48;48	-20;-20;40;40	6.75
            """;
        GRefdataCoreMgr.instance.ReadAll(static table => table == "td_scene" ? Encoding.UTF8.GetBytes(Rows) : []);
        Wait(Scenes.enterView_City());
        Touch(100, 500);
        Touch(100, 300);
        Frames(30);
        LetGo();
        Frames(60);
        var left = View.Transform.Position;
        var seen = Middle;
        Assert.InRange(seen.Z, 3, 4);
        Wait(Scenes.enterView(_hall));
        Frames();
        // Without this, the next check could pass merely because the hall had left the camera
        // untouched.
        Assert.NotEqual(left, View.Transform.Position);
        Wait(Scenes.enterView_City());
        Assert.Equal(left, View.Transform.Position);
        // Left from beyond the edge, it is found within.
        GTDAddSceneCity.instance.inputDealer!.setCameraPos(new Vector3(90, 0, 0));
        Wait(Scenes.enterView(_hall));
        Wait(Scenes.enterView_City());
        // The row's elastic area starts at -20 and is 40 wide, so it ends at 20.
        Assert.Equal(20, Middle.X, 0.01f);
    }

    [Fact]
    public void Two_places_switched_a_hundred_times_leave_nothing_behind()
    {
        // One switch comes before the first count, so that what is created once and kept does not
        // look like a leftover.
        Switch();
        var before = Traces();
        for (var i = 0; i < 100; i++)
            Switch();
        Assert.Equal(before, Traces());

        void Switch()
        {
            Wait(Scenes.enterView(_hall));
            // Both scenes have a box at this spot, so the name tells whose was hit. The rays are
            // cast right after the answer, hence the old colliders must be gone and the new ones
            // ready by then.
            Assert.False(Rays.Cast(new Ray(new(3, 9, 4), -Vector3.UnitY), out var hit) && hit.Object.Name == "pavilion");
            Wait(Scenes.enterView(_garden));
            Assert.True(Rays.Cast(new Ray(new(3, 9, 4), -Vector3.UnitY), out hit) && hit.Object.Name == "pavilion");
            Frames();
        }

        static (int, int, int, int) Traces() => (
            Scene.Loaded.Count,
            World.Roots.Sum(static root => Count(root.Transform)),
            Space.Current.Colliders.Count,
            World.Device.Graphics.TextureCount);

        static int Count(Transform root) => 1 + root.Children.Sum(Count);
    }

    [Fact]
    public void The_newest_request_wins_and_all_are_answered()
    {
        // Both requests are made before either is waited for, so the second overtakes the first,
        // which is answered with false and not left hanging.
        var first = Scenes.enterView(_garden);
        var second = Scenes.enterView(_hall);
        Assert.Equal((false, true), (Wait(first), Wait(second)));
        Assert.Same(_hall, Scenes.Current);
        var lines = Logged(() => Assert.False(Wait(Scenes.enterView(_lost))));
        Assert.Contains(lines, static line => line.StartsWith("Error"));
        Assert.Same(_hall, Scenes.Current);
        // It is tried again, not taken for there.
        Assert.False(Wait(Scenes.enterView(_lost)));
        Assert.True(Wait(Scenes.enterView(_garden)));
    }

    [Fact]
    public void A_place_that_has_changed_is_loaded_anew_and_its_memory_counts_once()
    {
        Wait(Scenes.enterView(_garden));
        _garden.Row = Row(2);
        Assert.True(Wait(Scenes.enterView(_garden)));
        Assert.Equal("gscene_9_2", _garden.sceneInfo?.sceneObj?.Name);
        Assert.True(_garden.sceneInfo!.sceneObj!.IsShown);
        Wait(Scenes.enterView(_hall));
        Frames(2);
        Assert.Equal(80, QXMemoryMgr.instance.getTotalMemory());
        // Low memory unloads the garden, which is no longer current, and spares the hall; the
        // garden can then be loaded again.
        QXMemoryMgr.instance.onCallBackLowMemory();
        Assert.Equal((false, true), (_garden.isInited, _hall.isInited));
        Assert.True(Wait(Scenes.enterView(_garden)));
    }

    sealed class Place(TDSceneRefObj row) : _A_CmnLoadAdditionMainTDScene
    {
        public TDSceneRefObj Row = row;

        /// <summary>
        /// Null until the base class asks for a dealer, so the place has to be entered first. Each
        /// request replaces it with a new one.
        /// </summary>
        public MoveAndClickInputDealer Dealer = null!;

        protected override TDSceneRefObj? getSceneRef() => Row;
        protected override _IDefaultInputDealer getSceneInputerDealer(TDSceneRefObj row) =>
            Dealer = new MoveAndClickInputDealer(row, enableScale: true);
    }
}
