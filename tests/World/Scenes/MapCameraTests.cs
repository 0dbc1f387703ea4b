/*
 * Drives GameCameraControl through drags, edges, scaling and led moves, and reads the result from
 * a real camera. The constructor hands that camera to PTBCameraController before the map's
 * settings and bounds are given. Step then runs a frame followed by frameCheck, after which the
 * tests read the camera. What the monitor and the messages report gathers in one shared list.
 */
using System.Numerics;
using Client.Scenes;
using Client.UI;
using Engine;
using Protocol;
using Tables;

namespace Tests;

/// <summary>A camera straight above a map from -20 to 20, of which it sees 5.4 by 9.6.</summary>
public sealed class MapCameraTests : PumpTest
{
    /// <summary>
    /// Holds mixed entries in order of arrival: words, frame numbers, scale proportions and message
    /// arguments.
    /// </summary>
    readonly List<object?> _told = [];
    readonly Camera _camera;

    public MapCameraTests()
    {
        _camera = new SceneObject("camera").Add<Camera>();
        Main.setControlCamera(_camera);
        Map.Init(3, 12);
        Map.setCameraSetting(new PTBCameraSettingInfo
        {
            cameraPosition = new Vector3(0, 30, -0.001f), isOrthographic = true, orthographicSize = 4.8f, cameraFieldOfView = 40,
        });
        Step();
        Map.setCameraMapInfo(Vector3.Zero, new Rect(-20, -20, 40, 40));
        Map.setMonitor(new Monitor(_told));
    }

    static new PTBCameraController Main => PTBCameraController.instance;
    static GameCameraControl Map => GameCameraControl.instance;
    static Vector2 Middle => World.Device.ScreenSize / 2;

    static void Step(int count = 1, double seconds = 1 / 60.0)
    {
        for (; count > 0; count--)
        {
            Frames(1, seconds);
            // Nothing else here calls frameCheck, so a bare Frames would leave out the
            // controller's part.
            Main.frameCheck();
        }
    }

    sealed class Monitor(List<object?> told) : _AZRCityCameraMonitor
    {
        public override void OnEnter() => told.Add("enter");
        public override void OnExit() => told.Add("exit");
        public override void OnCameraPosChg() => told.Add(Time.Frame);
        public override void OnScaleChg(float inverseProportion) => told.Add(inverseProportion);
    }

    [Fact]
    public void The_ground_stays_under_the_finger()
    {
        var held = Map.getPos(Middle);
        Map.RecordBegin(Middle, 7);
        for (var i = 1; i <= 10; i++)
        {
            Map.ChangeMousePos(Middle + new Vector2(15 * i, -10 * i), 7);
            // The drag began with id 7, so a move of id 8 to the corner must not pull the ground
            // away.
            Map.ChangeMousePos(default, 8);
            Step();
            Assert.True(Vector3.Distance(held, Map.getPos(Middle + new Vector2(15 * i, -10 * i))) < 0.01f);
        }
        // It was thrown at 9 units a second to the right and goes on for a tenth of that.
        var before = _camera.Transform.Position;
        Map.onDragEnd();
        Step(30);
        // 960 pixels show 9.6 units, so 15 pixels a frame are 0.15 units, or 9 a second, and 10
        // pixels are 6 a second. The camera goes against the finger, hence -0.9 and +0.6.
        var way = _camera.Transform.Position - before;
        Assert.Equal(-0.9f, way.X, 0.01f);
        Assert.Equal(0.6f, way.Z, 0.01f);
    }

    [Fact]
    public void It_comes_back_from_beyond_the_edge()
    {
        // The view is 5.4 wide, so its middle may go to 20 - 2.7 = 17.3; this asks for 10 more.
        Map.setPos(17.3f + 10, 0);
        Step();
        // What is seen is half as far beyond as the finger went.
        Assert.Equal(17.3f + 5, _camera.Transform.Position.X, 0.01f);
        Assert.Equal(17.3f, Map.judgeArea()!.Value.X.targetValue, 0.01f);
        Assert.True(Map.checkFallback());
        Step(30);
        Assert.Equal(17.3f, _camera.Transform.Position.X, 0.01f);
        Assert.False(Map.checkFallback());
        Assert.Null(Map.judgeArea());
        // From further away less of it may be the middle.
        Map.setCameraScale(9.6f);
        // No frame has passed since the scale was set, so the monitor is told within that call.
        Assert.Equal(6 / 9.6f, (float)_told[^1]!, 0.001f);
        Assert.True(Map.checkFallback());
        Step(30);
        // At 9.6 the half width is 9.6 * 540 / 960 = 5.4, and 20 - 5.4 = 14.6.
        Assert.Equal(14.6f, _camera.Transform.Position.X, 0.01f);
    }

    [Fact]
    public void It_is_led_to_a_point_and_tells_so()
    {
        WinMsg.RegisterMsg(WinMsgType.CONTROL_TUROTIAL_SETP, arguments => _told.Add(arguments[0]));
        WinMsg.RegisterMsgAct(WinMsgType.ON_CAMERA_POS_CHANGE, () => _told.Add("moved"));
        Step(2);
        _told.Clear();
        Map.setPos(1, 1);
        Map.setPos(2, 2);
        Step(3);
        // Two positions set before the same frame are reported as one move, and the still frames
        // after it add nothing.
        Assert.Equal(2, _told.Count);
        Map.SmoothMoveFocusTo(new Vector3(10, 0, -5), 0.3f);
        Step(20);
        // Twenty frames are a third of a second, yet the camera is still on its way: 0.3 is not
        // the whole duration of the move.
        Assert.InRange(_camera.Transform.Position.X, 7, 9.9f);
        Step(60);
        Assert.Equal(10, _camera.Transform.Position.X, 0.01f);
        Assert.Contains(ETutorialTriggerType.MOVE_FOCUS_DONE, _told);
        Map.Clear();
        Step();
        Assert.Equal(0, _camera.Transform.Position.X);
    }
}
