/*
 * Drives the camera controller through timed moves, offsets added by others, window widths and
 * screen positions, and compares the camera after a known number of frames. Unless a test gives
 * another length, a frame lasts a sixtieth of a second. Settings reach the camera when a frame
 * runs, so Frames stands between a change and its check.
 */
using System.Numerics;
using Client.Scenes;
using Engine;
using Tables;

namespace Tests;

public sealed class CameraControllerTests : CameraTest
{
    /// <summary>
    /// Position and focus get the same shift, so the camera moves without turning.
    /// </summary>
    sealed class Offset : _IKVCameraExtraController
    {
        public Vector3 Seen, Origin;
        public bool enable { get; set; } = true;
        public Vector3 getExtraPosition() => Seen;
        public Vector3 getExtraFocusPosition() => Seen;
        public Vector3 getExtraOriginPosition() => Origin;
        public Vector3 getExtraOriginFocusPosition() => Origin;
    }

    [Fact]
    public void A_move_takes_over_from_the_one_before_it()
    {
        // With the scale at 0 the moves have to run on time that the game's pace doesn't touch.
        Time.Scale = 0;
        Main.setCameraPosTransMoveTo(0, new Vector3(10, 0, 0), 1, 0.5f);
        Frames(30);
        Near(new Vector3(5, 0, 0), Camera.Transform.Position, 0.01f);
        // Half of the second is spent speeding up and half slowing down, so 10 units need a peak
        // of 20 a second. The next frame must still go about 20 / 60 to the right, although the
        // new target lies elsewhere.
        var before = Camera.Transform.Position;
        Main.setCameraPosTransMoveTo(0, new Vector3(0, 10, 0), 2, 0.5f);
        Frames();
        // Still to the right, as fast as it was.
        Near(before + new Vector3(20 / 60f, 0, 0), Camera.Transform.Position, 0.05f);
        Frames(120);
        Assert.Equal((new Vector3(0, 10, 0), false), (Camera.Transform.Position, Main.isCameraMoving));
    }

    [Theory]
    [InlineData(1 / 60.0)]
    [InlineData(0.5)]
    public void A_visit_ends_where_the_view_was_heading(double frame)
    {
        // This first move is cut short but stays the place to return to. The visit takes a second
        // to get there, a second to stay and a second back: at 1.5 it rests at (0, 8, 0), at 2.5
        // it is halfway to (4, 0, 0), and at 3 it is there, though the view never was before.
        Main.setCameraPosTransMoveTo(0, new Vector3(4, 0, 0), 1, 0.5f);
        Main.setCameraPosTimingTransMoveTo(0, new Vector3(0, 8, 0), 1, 0.5f, 1, 1, 0.5f);
        Main.setCameraFieldOfViewTimingTransMoveTo(0, 20, 1, 0.5f, 1, 1, 0.5f);
        Seconds(1.5);
        Assert.Equal((new Vector3(0, 8, 0), 20), (Camera.Transform.Position, Camera.FieldOfView));
        Seconds(1);
        Near(new Vector3(2, 4, 0), Camera.Transform.Position, 0.01f);
        Seconds(0.5);
        Assert.Equal((new Vector3(4, 0, 0), 40, false), (Camera.Transform.Position, Camera.FieldOfView, Main.isCameraMoving));

        void Seconds(double seconds) => Frames((int)Math.Round(seconds / frame), frame);
    }

    [Fact]
    public void Others_move_the_camera_as_it_sees_or_as_the_world_lies()
    {
        Main.setCamera(new PTBCameraSettingInfo { cameraPosition = new Vector3(-10, 0, 0), cameraFieldOfView = 40 });
        Frames();
        // It looks along x, so that its right is where z is less.
        var offset = new Offset { Seen = new Vector3(1, 2, 3), Origin = new Vector3(0, 0, 5) };
        // Registered twice, it counts twice. Seen (1, 2, 3) becomes (3, 2, -1) in the world and so
        // adds (6, 4, -2); Origin adds 10 along z, and the static controller 1 along y.
        Main.regExtraController(offset);
        Main.regExtraController(offset);
        Main.setStaticExtraController(new Offset { Origin = Vector3.UnitY });
        Frames();
        Near(new Vector3(-10 + 6, 4 + 1, -2 + 10), Camera.Transform.Position);
        Near(new Vector3(6, 5, 8), Main.curFocusPos);
        offset.enable = false;
        Frames();
        // Switching it on again doesn't bring it back, as the frame in which it was off dropped
        // it. Resetting with a controller that isn't the static one leaves the static one in
        // place.
        offset.enable = true;
        Main.resetStaticExtraController(offset);
        Frames();
        Near(new Vector3(-10, 1, 0), Camera.Transform.Position);
        Main.resetStaticExtraController();
        Frames();
        Near(new Vector3(-10, 0, 0), Camera.Transform.Position);
    }

    [Fact]
    public void As_much_of_the_width_is_seen_in_every_window()
    {
        Main.setCamera(new PTBCameraSettingInfo { cameraPosition = new Vector3(0, 10, -10), isOrthographic = true, orthographicSize = 8 });
        var below = new SceneObject("below", Camera.Object).Add<Camera>();
        Main.setControlCamera(Camera);
        // Half the width doubles the size to 16, and inverseProportion falls to 6 / 16. Going back
        // to 1 shows that the size is reckoned from the 8 that was set, not from the last one
        // shown.
        foreach (var width in (float[])[1, 0.5f, 1])
        {
            Camera.Viewport = new Rect(0, 0, width, 1);
            Main.openNormalWidthRateForFieldOfView(new Vector2(9, 16));
            Frames();
            Assert.Equal(8 / width, Camera.OrthographicSize, 0.001f);
            Assert.Equal(Camera.OrthographicSize, below.OrthographicSize);
            Assert.Equal(6 / 8f * width, Main.inverseProportion, 0.001f);
        }
        Camera.Viewport = new Rect(0, 0, 0.5f, 1);
        Main.chgOrthographicSizeScale(0.25f, 4, 12);
        Frames();
        // A quarter more makes 10 of the 8, and half the width shows that as 20. The bounds 4 and
        // 12 apply to the 10.
        Assert.Equal(20, Camera.OrthographicSize, 0.001f);
        // 9 is cut to 8 before the step down, which gives 7. With the width rate closed, the
        // narrow viewport no longer changes it.
        Main.setOrthographicSize(9, 4, 8);
        Main.chgOrthographicSize(-1);
        Main.closeNormalWidthRateForFieldOfView();
        Frames();
        Assert.Equal(7, Camera.OrthographicSize);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_ground_under_a_finger(bool isOrthographic)
    {
        Main.setCamera(new PTBCameraSettingInfo
        {
            cameraPosition = new Vector3(3, 12, -10), cameraFocusPosition = new Vector3(3, 2, 0), isOrthographic = isOrthographic,
            orthographicSize = 5, cameraFieldOfView = 60, clippingNear = 0,
        });
        Frames();
        // A near plane of 0 and a far plane left unset take these defaults.
        Assert.Equal((0.3f, 1000), (Camera.Near, Camera.Far));
        var size = World.Device.ScreenSize;
        Near(new Vector3(3, 2, 0), Main.getGroundPos(size / 2, 2));
        var place = Main.getGroundPos(size * new Vector2(0.2f, 0.1f), 1);
        // The way there and back must end at the same screen point; its depth is taken over from
        // the result and not judged.
        var seen = Camera.WorldToScreen(place);
        Near(new Vector3(size * new Vector2(0.2f, 0.1f), seen.Z), seen, 0.1f);
        Assert.Equal(1, place.Y);
        // Above the horizon there is none, but still a place to reckon with.
        Main.setCameraFocusController(new CameraValue<Vector3>(new Vector3(3, 99, 0)));
        Frames();
        Assert.True(float.IsFinite(Main.getGroundPos(size / 2, 0).Length()));
    }
}
