using System.Numerics;

namespace Client.Scenes;

/// <summary>
/// Lets the player drag a place about: the view follows the finger softly, glides on when it is thrown, and springs back
/// from beyond its edges. Taps go to what they hit.
/// </summary>
/// <param name="enableScale">A pinch brings the place nearer.</param>
public class MoveAndClickInputDealer(TDSceneRefObj? sceneRef, bool enableScale) : _IDefaultInputDealer
{
    /// <summary>In units a second, at the usual zoom.</summary>
    const float MaxVelocity = 12000;

    const int SpeedSamples = 7;

    /// <summary>So often a second the view comes nearer to the finger by the share that the game's settings tell.</summary>
    const double FollowRate = 60;

    readonly CameraMoveController _move = new();
    readonly CameraFieldOfViewController _fieldOfView = new();
    readonly CameraOrthographicSizeController _size = new();
    readonly CameraControlDragInfo _drag = new();
    FloatValue _speed = new(0, SpeedSamples);
    Vector3 _target, _current, _lastCameraPosition;
    (Rect, float, float) _picture;
    int _dragSerial;
    bool _isDragging, _wasDragged;

    /// <summary>Otherwise all gestures are ignored; what moves goes on moving.</summary>
    public bool enable { get; set; } = true;

    public bool enableScale { get; } = enableScale;

    /// <summary>The middle of the view on the ground, as <see cref="setCameraPos"/> takes it.</summary>
    public Vector3 cameraPos => _move.getCenterPos();

    /// <summary>Where the mouse is, or the middle of two fingers.</summary>
    static Vector2 Hand
    {
        get
        {
            var input = KVInputControl.instance;
            var first = KVInputControl.instance.getBtnLoomPos(EKVGUIOpButtonType.OP_BTN);
            return InputListener.instance.touchCount > 1 ? (first + input.getBtnLoomPos(EKVGUIOpButtonType.ASSIST_BTN)) / 2 : first;
        }
    }

    /// <summary>What decides how much is seen.</summary>
    (Rect, float, float) Picture => (Camera.controlCamera?.PixelArea ?? default, _size.value, _fieldOfView.value);

    protected static PTBCameraController Camera => PTBCameraController.instance;

    public void setCameraPos(Vector3 newPos)
    {
        _isDragging = false;
        _move.setCameraPos(newPos);
    }

    /// <summary>Glides there, also beyond the edges at which a drag springs back.</summary>
    /// <param name="onComplete">Called once in any case, also when the player takes over.</param>
    public void SmoothMoveFocusTo(Vector3 targetPos, float duration, float accTime, Action? onComplete = null)
    {
        _isDragging = false;
        _move.closeElastic();
        _move.SmoothMoveFocusTo(targetPos, duration, accTime, () =>
        {
            _move.openElastic();
            onComplete?.Invoke();
        });
    }

    public void SmoothChgFieldOfView(float target, float duration, float accTime, Action? onComplete = null) =>
        _fieldOfView.SmoothChgFieldOfView(target, duration, accTime, onComplete);

    public void SmoothChgOrthographicSize(float target, float duration, float accTime, Action? onComplete = null) =>
        _size.SmoothChgOrthographicSize(target, duration, accTime, onComplete);

    /// <summary>The camera sees more or less than before.</summary>
    public void refreshViewRect()
    {
        Camera.frameCheck();
        _move.refreshViewRect(SeenGround().Size);
    }

    public void OnEnter()
    {
        if (sceneRef?.camera_setting is not { } setting)
            return;
        Camera.TakeOver(setting);
        _fieldOfView.initBase(setting.cameraFieldOfView, 1, 170);
        Camera.setCameraFieldOfViewController(_fieldOfView);
        _size.initBase(
            setting.orthographicSize, sceneRef.min_org_scale, sceneRef.max_org_scale,
            sceneRef.min_org_scale_elastic_dis, sceneRef.max_org_scale_elastic_dis, sceneRef.org_scale_elastic_duration);
        Camera.setCameraOrthogrphicSizeController(_size);
        // What is seen can be measured once the camera stands there.
        Camera.frameCheck();
        _move.setElasticArea(ToRect(sceneRef.map_elastic_rect), sceneRef.elastic_total_time);
        _move.initBase(SeenGround(), ToRect(sceneRef.map_drag_rect), groundY: 0);
        _move.setDragAccTime(sceneRef.drag_inertia_full_time_speed, sceneRef.drag_air_friction, sceneRef.drag_slide_friction);
        Camera.setStaticExtraController(_move);
        Camera.frameCheck();
        _picture = Picture;
        _lastCameraPosition = Camera.controlCamera?.Transform.Position ?? default;
    }

    /// <summary>Who comes back to the place finds it at rest.</summary>
    public virtual void OnExit() => _move.Settle();

    public void onUpdate()
    {
        if (Camera.controlCamera is not { } camera)
            return;
        if (_picture != Picture)
        {
            _picture = Picture;
            refreshViewRect();
        }
        if (_isDragging)
        {
            var left = 1 - Math.Clamp(GGameCommonInfo.instance.cameraDragLerp, 0, 1);
            _current = Vector3.Lerp(_target, _current, (float)Math.Pow(left, Time.UnscaledDelta * FollowRate));
            _move.setCameraPos(_current);
            return;
        }
        var place = camera.Transform.Position;
        if (Time.UnscaledDelta > 0)
            _speed.Add(Vector3.Distance(place, _lastCameraPosition) / (float)Time.UnscaledDelta);
        _lastCameraPosition = place;
    }

    public virtual void onPress(SceneObject? go, TouchInfo touchInfo)
    {
        if (!enable)
            return;
        if (Camera.controlCamera is { } camera)
            _lastCameraPosition = camera.Transform.Position;
        _wasDragged = false;
        _move.openElastic();
        _move.stopCameraMove();
    }

    public virtual void onUnPress(SceneObject? go, TouchInfo touchInfo)
    {
        if (!enable)
            return;
        EndPinch();
        if (!_wasDragged)
            _move.checkAndMoveElasticPart(null);
    }

    public virtual void OnDragStart(SceneObject? go, TouchInfo touchInfo, float pressToDragTime)
    {
        if (!enable)
            return;
        _wasDragged = _isDragging = true;
        _dragSerial = touchInfo.opSerialize;
        _drag.Clear();
        _speed.Clear(0);
        _target = _current = _move.getCenterPos();
        QXFrameRateController.instance.setHighFrameOpen();
    }

    public void OnDrag(SceneObject? go, Vector2 delta, TouchInfo touchInfo)
    {
        if (!enable || touchInfo.opSerialize != _dragSerial)
            return;
        var step = _screenPosDeltaToDragDelta(delta);
        // The ground goes with the finger, so the view goes the other way.
        _target -= step;
        _drag.Add(step);
    }

    /// <summary>Heard also while switched off, so that no drag outlasts its finger.</summary>
    public void OnDragEnd(SceneObject? go, TouchInfo touchInfo)
    {
        if (!_wasDragged)
            return;
        EndPinch();
        // Otherwise something has led the view elsewhere meanwhile.
        if (_isDragging)
            LetGo();
        QXFrameRateController.instance.setHighFrameOpenAndMonitGo(Camera.controlCamera?.Transform);
    }

    public void OnClick(SceneObject? go, TouchInfo touchInfo)
    {
        // Who stops a view that glides means no building.
        if (enable && !(_speed.Average > sceneRef?.drag_ignore_click_speed))
            go?.GetInParents<_ATDClickMono>()?.onClick();
    }

    public void OnScaleChg(float changeValue)
    {
        if (!enable || !enableScale || Camera.controlCamera is not { } camera)
            return;
        CameraZoom zoom = camera.IsOrthographic ? _size : _fieldOfView;
        var before = zoom.Rest;
        zoom.setValue((1 - changeValue) * zoom.value);
        // What is under the hand stays there, also if one of its fingers has begun to drag. What springs back moves nothing.
        var center = _move.getCenterPos();
        var step = (Camera.getGroundPos(Hand, 0) - center) * (1 - zoom.Rest / before);
        _move.setCameraPos(center + step);
        _target += step;
        _current += step;
        // The wheel has no end that anyone tells of.
        if (InputListener.instance.touchCount == 0)
            EndPinch();
    }

    /// <summary>
    /// How far the ground goes with a finger that moves by so many pixels: by the speed of the row for the whole width, and
    /// in the direction of the finger, though more is seen of the depth.
    /// </summary>
    protected virtual Vector3 _screenPosDeltaToDragDelta(Vector2 screenPosDelta)
    {
        var seen = SeenGround().Size;
        var way = screenPosDelta / PictureSize * seen;
        return seen.X > 0 && sceneRef != null ? new Vector3(way.X, 0, way.Y) * (sceneRef.drag_speed / seen.X) : Vector3.Zero;
    }

    protected static Vector2 PictureSize =>
        Vector2.Max(Vector2.One, Camera.controlCamera?.PixelArea.Size ?? World.Current.Device.ScreenSize);

    /// <summary>What the camera sees of the ground; y runs along the world's z.</summary>
    protected static Rect SeenGround()
    {
        if (Camera.controlCamera is not { } camera)
            return default;
        var area = camera.PixelArea;
        var low = GroundAt(area.Min);
        var left = GroundAt(new Vector2(area.X, area.Max.Y));
        var far = GroundAt(area.Max);
        return Rect.FromCorners(new Vector2(left.X, low.Z), new Vector2(far.X, far.Z));

        static Vector3 GroundAt(Vector2 place) => Camera.getGroundPos(place, 0);
    }

    static Rect ToRect(System.Drawing.RectangleF area) => new(area.X, area.Y, area.Width, area.Height);

    void LetGo()
    {
        _isDragging = false;
        var (speed, direction) = enable ? _drag.Throw() : default;
        speed = MathF.Min(speed, MaxVelocity / Camera.inverseProportion);
        if (speed > 0)
            _move.DragAcc(_current, speed, direction, axis => _move.checkAndMoveElasticPartByDirection(axis, null));
        else
            _move.checkAndMoveElasticPart(null);
    }

    void EndPinch()
    {
        if (Camera.controlCamera is { IsOrthographic: true })
            _size.OnScaleChgEnd();
    }
}
