namespace Client.Scenes;

/// <summary>How much a camera sees, within limits: set by a pinch or changed smoothly.</summary>
public abstract class CameraZoom : CameraSource<float>
{
    float _value, _min, _max;
    Tween? _move;

    public override float value => _value;

    /// <summary>Where it comes to rest from there.</summary>
    public virtual float Rest => _value;

    public void setValue(float newValue)
    {
        if (Change(newValue))
            Touched();
    }

    protected void Init(float start, float min, float max)
    {
        Stop();
        (_min, _max) = (min, max);
        _value = Limit(start);
    }

    /// <param name="onComplete">Called once in any case, also when another change took over.</param>
    protected void Move(float target, float duration, float accTime, Action? onComplete)
    {
        var old = _move;
        var start = _value;
        _move = CameraMotion.Run(duration, accTime, part => setValue(float.Lerp(start, target, part)), onComplete);
        old?.Kill();
    }

    protected void Stop()
    {
        var old = _move;
        _move = null;
        old?.Kill();
    }

    /// <summary>Sets the value without counting it as the player's; false if it stays as it was.</summary>
    protected bool Change(float newValue)
    {
        var next = Limit(newValue);
        var old = _value;
        if (next == old || float.IsNaN(next))
            return false;
        _value = next;
        Changed(next, old);
        return true;
    }

    protected abstract void Changed(float now, float before);
    protected virtual void Touched() { }

    float Limit(float wanted) => MathF.Max(_min, MathF.Min(_max, wanted));
}

/// <summary>In degrees, for a camera with perspective.</summary>
public sealed class CameraFieldOfViewController : CameraZoom
{
    /// <summary>Told the new value and the old one.</summary>
    public event Action<float, float>? onFieldOfViewChg;

    public float fieldOfView => value;

    public void initBase(float defaultFOV, float clampMin, float clampMax) => Init(defaultFOV, clampMin, clampMax);

    public void SmoothChgFieldOfView(float targetValue, float duration, float accTime, Action? onComplete = null) =>
        Move(targetValue, duration, accTime, onComplete);

    public void stopFieldOfViewChg() => Stop();

    protected override void Changed(float now, float before) => onFieldOfViewChg?.Invoke(now, before);
}

/// <summary>
/// Half the height that is seen, for a camera without perspective. A pinch may go a little beyond where the size is to
/// rest; it springs back when the fingers have left.
/// </summary>
public sealed class CameraOrthographicSizeController : CameraZoom
{
    float _elasticMin, _elasticMax, _elasticDuration = 0.5f;
    bool _hasElastic, _isTouched;
    Tween? _springBack;

    /// <summary>Told the new value and the old one.</summary>
    public event Action<float, float>? onOrthographicSizeChg;

    public float orthographicSize => value;
    public override float Rest => MathF.Max(_elasticMin, MathF.Min(_elasticMax, value));

    /// <param name="elasticMinDis">How far from the least size it comes to rest.</param>
    public void initBase(float defaultSize, float clampMin, float clampMax, float elasticMinDis, float elasticMaxDis, float elasticDuration)
    {
        _springBack?.Kill();
        Init(defaultSize, clampMin, clampMax);
        _hasElastic |= elasticMinDis > 0 || elasticMaxDis > 0;
        (_elasticMin, _elasticMax) = (MathF.Max(clampMin, clampMin + elasticMinDis), MathF.Min(clampMax, clampMax - elasticMaxDis));
        _elasticDuration = elasticDuration;
        _isTouched = false;
    }

    public void SmoothChgOrthographicSize(float targetValue, float duration, float accTime, Action? onComplete = null) =>
        Move(targetValue, duration, accTime, onComplete);

    public void stopOrthographicSizeChg() => Stop();

    /// <summary>The fingers have left.</summary>
    public void OnScaleChgEnd()
    {
        if (!_hasElastic || !_isTouched)
            return;
        _isTouched = false;
        var start = value;
        var target = Rest;
        if (start != target)
            _springBack = CameraMotion.Run(_elasticDuration, 0, part => Change(float.Lerp(start, target, part)));
    }

    protected override void Changed(float now, float before) => onOrthographicSizeChg?.Invoke(now, before);

    protected override void Touched()
    {
        _isTouched = true;
        _springBack?.Kill();
    }
}
