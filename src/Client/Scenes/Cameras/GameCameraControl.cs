using System.Numerics;

namespace Client.Scenes;

/// <summary>Hears how the camera of a map moves.</summary>
public abstract class _AZRCityCameraMonitor
{
    public virtual void OnEnter() { }
    public virtual void OnExit() { }
    public virtual void OnCameraPosChg() { }

    /// <param name="inverseProportion">How near the map is, 1 being usual.</param>
    public virtual void OnScaleChg(float inverseProportion) { }
}

/// <summary>
/// Moves a camera without perspective over a map, dragged by one finger so that the ground stays under it. What input asks
/// for may lie beyond the map's edge; what is shown follows ever less there, and comes back.
/// </summary>
public sealed class GameCameraControl : PTBSingleton<GameCameraControl>, _IKVCameraExtraController
{
    const float Margin = 10, FallbackTime = 0.4f, FallbackAccTime = 0.04f;
    const float GlideTime = 0.2f, LeastGlide = 5, MostGlide = 120;
    const double Arrived = 0.1;

    readonly CameraAxis _x = new(), _z = new();
    readonly CameraControlDragInfo _drag = new();
    _IZRFocusArea _area = ZRFocusStaticArea.createZero();
    _AZRCityCameraMonitor? _monitor;
    Scope _activation = new();
    Tween? _move;
    Vector3 _real, _shown, _heldGround, _heldOffset;
    int _minSize, _maxSize;
    int? _press;
    long? _changedFrame;

    public bool enable => true;

    /// <summary>Called after each step of a drag.</summary>
    public Action? onDrag { get; set; }

    static PTBCameraController Main => PTBCameraController.instance;
    static Vector2 ScreenCenter => Main.controlCamera?.PixelArea.Center ?? World.Current.Device.ScreenSize / 2;

    Vector3 Data => new(_x.Center, 0, _z.Center);

    /// <summary>The same, with what is beyond the edge cut off.</summary>
    Vector3 Inside
    {
        get
        {
            var area = _area.focusArea;
            return new Vector3(Math.Clamp(_x.Center, area.X, area.Right), 0, Math.Clamp(_z.Center, area.Y, area.Top));
        }
    }

    /// <summary>Begins to move the main camera.</summary>
    public void Init(int minSize, int maxSize)
    {
        Clear();
        (_minSize, _maxSize) = (minSize, maxSize);
        Main.regExtraController(this);
        _activation = new Scope();
        _activation.EveryFrame(TellChange);
    }

    public void Clear()
    {
        addMoveOpSerialize();
        _activation.End();
        Main.unregExtraController(this);
        _x.Center = 0;
        _z.Center = 0;
        _real = Vector3.Zero;
        _press = null;
        onDrag = null;
    }

    public void setCameraSetting(PTBCameraSettingInfo cameraSetting) => Main.setCamera(cameraSetting);

    public void setCameraMapInfo(Vector3 focusInitPos, Rect showRect) => SetMap(focusInitPos, new ZRFocusScreenArea(showRect));

    public void setCameraMapInfo(Vector3 focusInitPos, ZRMapRefObj mapRef) =>
        SetMap(focusInitPos, new ZRFocusScreenArea(mapRef.Cam_Pos_a, mapRef.Cam_Pos_b));

    public void setMonitor(_AZRCityCameraMonitor? monitor)
    {
        _monitor?.OnExit();
        _monitor = monitor;
        monitor?.OnEnter();
    }

    public Vector3 getExtraPosition() => Vector3.Zero;
    public Vector3 getExtraFocusPosition() => Vector3.Zero;
    public Vector3 getExtraOriginPosition() => _shown = _real;
    public Vector3 getExtraOriginFocusPosition() => _real;

    /// <summary>The ground under a place of the screen, in pixels.</summary>
    public Vector3 getPos(Vector2 screenPos) => Main.getGroundPos(screenPos, 0);
    public Vector3 getCenterPos() => getPos(ScreenCenter);

    /// <summary>How far the camera is to be from where its setting puts it.</summary>
    public void setPos(Vector3 pos)
    {
        _x.Center = pos.X;
        _z.Center = pos.Z;
        SetEdges();
        (_real.X, _real.Z) = (_x.Real, _z.Real);
        _changedFrame ??= Time.Frame;
    }

    public void setPos(float x, float z) => setPos(new Vector3(x, 0, z));

    /// <summary>Moves the ground, so the camera goes the other way.</summary>
    public void MoveDelta(Vector3 delta) => setPos(Data - delta);

    /// <summary>Shows a point of the ground in the middle.</summary>
    public void setViewWorld(Vector3 destPos) => setPos(destPos - Ground(ScreenCenter));
    public void setViewWordldByUiPos(Vector2 destPos) => setViewWorld(getPos(destPos));

    /// <summary>A finger takes hold of the ground.</summary>
    /// <param name="opSerialize">Tells this touch from others.</param>
    public void RecordBegin(Vector2 screenPos, int opSerialize)
    {
        // Who looks along the ground can't take hold of it.
        _press = Main.controlCamera != null && Main.cameraLookAt.Y < 0 ? opSerialize : null;
        _heldGround = Ground(screenPos);
        _heldOffset = Data;
        _drag.Clear();
    }

    public void ChangeMousePos(Vector2 pos, int opSerialize)
    {
        if (opSerialize != _press)
            return;
        var before = Data;
        setPos(_heldOffset - (Ground(pos) - _heldGround));
        _drag.Add(before - Data);
        onDrag?.Invoke();
    }

    /// <summary>The ground goes on a little with the finger that has left it, then comes back from beyond the edge.</summary>
    public void onDragEnd()
    {
        var (speed, direction) = _drag.Throw();
        speed = MathF.Min(speed, MostGlide / Main.inverseProportion);
        _press = null;
        if (speed > LeastGlide)
            Move(Data - direction * (speed * GlideTime / 2), GlideTime, 0).OnComplete(() => checkFallback());
        else
            checkFallback();
    }

    /// <summary>Starts the way back if the view is beyond the edge.</summary>
    public bool checkFallback()
    {
        if (Data == Inside)
            return false;
        Move(Inside, FallbackTime, FallbackAccTime);
        return true;
    }

    /// <summary>The same way, along x and z, for who moves the view himself; null if there is none to go.</summary>
    public (KVRealTimeFloatFadeController X, KVRealTimeFloatFadeController Z)? judgeArea()
    {
        var start = Data;
        var target = Inside;
        return start == target ? null : (Fade(start.X, target.X), Fade(start.Z, target.Z));

        static KVRealTimeFloatFadeController Fade(float start, float target) => new(start, target, 0, FallbackTime, FallbackTime / 2);
    }

    /// <summary>Ends whatever moves the view but a finger.</summary>
    public void addMoveOpSerialize()
    {
        var old = _move;
        _move = null;
        old?.Kill();
    }

    /// <summary>Brings a point of the ground to the middle, softly, and tells the tutorial.</summary>
    /// <param name="smoothTime">About how long it takes, in seconds.</param>
    public void SmoothMoveFocusTo(Vector3 targetPos, float smoothTime)
    {
        var way = getCenterPos() - targetPos;
        var pull = 2 / Math.Max(smoothTime, 0.0001);
        // A spring that doesn't swing has (1 + x) / e^x of its way left, x being its pull times the time.
        var end = 0.0;
        var distance = Math.Max(Math.Abs(way.X), Math.Abs(way.Z));
        for (var round = 0; round < 30 && distance > Arrived; round++)
            end = Math.Log((1 + end) * distance / Arrived);
        addMoveOpSerialize();
        _move = Tween.Value(0, (float)end, (float)(end / pull), x => setViewWorld(targetPos + way * ((1 + x) * MathF.Exp(-x))))
            .With(Ease.Linear).On(Clock.Real).OnComplete(Arrive);

        void Arrive()
        {
            setViewWorld(targetPos);
            QXTask.doInUpdate(static () => WinMsg.SendMsg(WinMsgType.CONTROL_TUROTIAL_SETP, ETutorialTriggerType.MOVE_FOCUS_DONE));
        }
    }

    public void setCameraScale(float scale) => SetSize(() => Main.setOrthographicSize(scale, _minSize, _maxSize));
    public void chgCameraScale(float scale) => SetSize(() => Main.chgOrthographicSizeScale(scale, _minSize, _maxSize));

    void SetSize(Action set)
    {
        set();
        // What is seen can be measured once the camera has the size.
        Main.frameCheck();
        _monitor?.OnScaleChg(Main.inverseProportion);
        _area.onScaleChg();
    }

    void SetMap(Vector3 start, _IZRFocusArea area)
    {
        _area = area;
        _x.Center = start.X;
        _z.Center = start.Z;
        _real = start;
        _changedFrame ??= Time.Frame;
    }

    void SetEdges()
    {
        var area = _area.focusArea;
        _x.SetElastic(area.X, area.Width);
        _z.SetElastic(area.Y, area.Height);
        _x.SetLimit(area.X - Margin, area.Width + 2 * Margin, 0);
        _z.SetLimit(area.Y - Margin, area.Height + 2 * Margin, 0);
    }

    /// <summary>What would be at a place of the screen if the camera stood where its setting puts it.</summary>
    Vector3 Ground(Vector2 screenPos) => getPos(screenPos) - _shown;

    Tween Move(Vector3 target, float duration, float accTime)
    {
        addMoveOpSerialize();
        var start = Data;
        return _move = CameraMotion.Run(duration, accTime, part => setPos(Vector3.Lerp(start, target, part)));
    }

    void TellChange()
    {
        if (_changedFrame is not { } frame || frame == Time.Frame)
            return;
        _changedFrame = null;
        _monitor?.OnCameraPosChg();
        WinMsg.SendMsg(WinMsgType.ON_CAMERA_POS_CHANGE);
    }
}
