using System.Numerics;

namespace Client.Scenes;

public enum EGyroRotateType { ROTATE_RATE = 0, ACCELERATION = 1 }

/// <summary>
/// Turns the camera a little as the player tilts the device. Held still for a while, however it is held, it comes back.
/// </summary>
public sealed class GyroCameraController : _IKVCameraExtraController
{
    const float Still = 0.1f;

    EGyroRotateType _rotateType;
    Vector3 _maxFocusPos, _offset, _last, _rest;
    float _lerpFactor, _stayResetTime, _moveSpeed;
    double _stayTime;

    /// <param name="maxFocusPos">How far what the camera looks at may move, as the camera sees it.</param>
    /// <param name="stayResetTime">In seconds.</param>
    public GyroCameraController(
        EGyroRotateType type, Vector3 maxFocusPos, float lerpFactor = 2, float stayResetTime = 2, float moveSpeed = 1) =>
        init(type, maxFocusPos, lerpFactor, stayResetTime, moveSpeed);

    public bool enable => true;

    static Input Device => World.Current.Input;

    public void init(EGyroRotateType type, Vector3 maxFocusPos, float lerpFactor, float stayResetTime, float moveSpeed)
    {
        _maxFocusPos = maxFocusPos;
        _lerpFactor = lerpFactor;
        _stayResetTime = stayResetTime;
        _moveSpeed = moveSpeed;
        _rotateType = Device.RotationRate == null ? EGyroRotateType.ACCELERATION : type;
        resetGyroDefaultPos();
    }

    /// <summary>As the device is held now, the camera looks straight ahead.</summary>
    public void resetGyroDefaultPos() => _last = _rest = Device.Acceleration;

    public Vector3 getExtraFocusPosition() => getGyroFocusPos();
    public Vector3 getExtraPosition() => Vector3.Zero;
    public Vector3 getExtraOriginPosition() => Vector3.Zero;
    public Vector3 getExtraOriginFocusPosition() => Vector3.Zero;

    public Vector3 getGyroFocusPos()
    {
        var target = (_rotateType == EGyroRotateType.ROTATE_RATE ? Turned() : Tilted()) * _maxFocusPos;
        return _offset = Vector3.Lerp(_offset, target, Math.Clamp(_lerpFactor * (float)Time.Delta, 0, 1));
    }

    // To the side as the device turns about its height.
    static Vector3 Turned()
    {
        var rate = Device.RotationRate ?? Vector3.Zero;
        return new Vector3(rate.Y, rate.X, rate.Z);
    }

    Vector3 Tilted()
    {
        var before = _last;
        var now = Device.Acceleration;
        _last = now;
        var tilt = Vector3.Clamp((now - _rest) * _moveSpeed, -Vector3.One, Vector3.One);
        var isStill = MathF.Abs(before.X + before.Y - now.X - now.Y) <= Still;
        _stayTime = isStill ? _stayTime + Time.Delta : 0;
        if (_stayTime > _stayResetTime)
        {
            _rest = now;
            _stayTime = 0;
        }
        return tilt;
    }
}

/// <summary>Lets the main camera follow the tilt of the device while this is there.</summary>
[TemplateComponent]
public sealed class GyroCamRotMono : Behaviour
{
    GyroCameraController? _controller;

    [Field] public EGyroRotateType rotateType { get; set; } = EGyroRotateType.ACCELERATION;
    [Field] public Vector3 maxFocusPos { get; set; } = new(0.1f, 0.1f, 0);
    [Field] public float lerpFactor { get; set; } = 2;
    [Field] public float moveSpeed { get; set; } = 1;
    [Field] public float stayResetTime { get; set; } = 2;

    // After the place that is entered in this frame has set its own.
    protected override void OnEnable() => QXTask.doInLateUpdate(regExtraController);

    protected override void OnDisable()
    {
        if (_controller != null)
            PTBCameraController.instance.resetStaticExtraController(_controller);
    }

    void regExtraController()
    {
        if (!IsRunning)
            return;
        _controller = new GyroCameraController(rotateType, maxFocusPos, lerpFactor, stayResetTime, moveSpeed);
        PTBCameraController.instance.setStaticExtraController(_controller);
    }
}
