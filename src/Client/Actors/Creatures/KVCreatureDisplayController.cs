/*
 * Changes a creature's scale, either at once or bit by bit. The controller holds one state object,
 * and each call of frameCheck asks it whether a scale is due and writes that to the creature, so a
 * new state shows only from the next call on. A fixed state gives its scale once, while a fade
 * gives one at each call until its time has run out and a fixed state takes its place.
 */
using System.Numerics;

namespace Client.Actors;

public interface _IKVCreatureScaleBasicState
{
    /// <summary>Whether the creature is to be given the scale in this frame.</summary>
    bool needChgScale();

    Vector3 getCurScale();
    Vector3 getTargetScale();
    Vector3 getCurScaleSpeed();
    /// <summary>
    /// False once the state has run out; frameCheck still applies the scale of that frame before it
    /// replaces the state.
    /// </summary>
    bool enable();
}

/// <summary>Is given to the creature once.</summary>
public sealed class KVCreatureDefaultScaleState(float x, float y, float z) : _IKVCreatureScaleBasicState
{
    bool _isSet;

    public KVCreatureDefaultScaleState(float scale = 1) : this(scale, scale, scale) { }

    public bool needChgScale()
    {
        // Asking uses up the one true answer, so ask only when the scale will then be applied.
        var wasSet = _isSet;
        _isSet = true;
        return !wasSet;
    }
    public Vector3 getCurScale() => new(x, y, z);
    public Vector3 getTargetScale() => getCurScale();
    public Vector3 getCurScaleSpeed() => Vector3.Zero;
    public bool enable() => true;
}

public sealed class KVCreatureScaleFadeState(
    Vector3 startScale, Vector3 targetScale, Vector3 scaleSpeed, float totalTime, float firstAccTime)
    : _IKVCreatureScaleBasicState
{
    /// <summary>
    /// Counted from construction, so a fade has to be put to use as soon as it is made.
    /// </summary>
    readonly double _finishTime = Time.Now + totalTime;

    readonly KVFloatFadeController[] _axes =
    [
        .. Enumerable.Range(0, 3)
            .Select(axis => new KVFloatFadeController(startScale[axis], targetScale[axis], scaleSpeed[axis], totalTime, firstAccTime)),
    ];

    public bool needChgScale() => true;
    public Vector3 getCurScale() => Read(static axis => axis.curValue);
    public Vector3 getTargetScale() => Read(static axis => axis.targetValue);
    public Vector3 getCurScaleSpeed() => Read(static axis => axis.curFadeSpeed);
    public bool enable() => Time.Now <= _finishTime;

    Vector3 Read(Func<KVFloatFadeController, float> value) => new(value(_axes[0]), value(_axes[1]), value(_axes[2]));
}

/// <summary>Lets a creature grow and shrink.</summary>
public sealed class KVCreatureDisplayController(_AKVBasicCreatureControl control)
{
    _IKVCreatureScaleBasicState? _state;

    public _AKVBasicCreatureControl creatureControl => control;
    public Vector3 curTargetScale => _state?.getTargetScale() ?? control.scaleSize;

    public void _setScaleState(_IKVCreatureScaleBasicState? state) => _state = state;
    public void resetScaleState(float scale) => _state = new KVCreatureDefaultScaleState(scale);

    /// <summary>Changes the scale by and by. A change that is under way goes on smoothly into this one.</summary>
    public void swapToScale(Vector3 targetScale, float totalTime, float firstAccTime) =>
        _state = new KVCreatureScaleFadeState(
            control.scaleSize, targetScale, _state?.getCurScaleSpeed() ?? default, totalTime, firstAccTime);

    public void frameCheck()
    {
        if (_state?.needChgScale() != true)
            return;
        // Read before enable is asked, so that the first frame past the finish time still sets the
        // fade's last value, which the fixed state then keeps.
        var scale = _state.getCurScale();
        control.scaleSize = scale;
        if (!_state.enable())
            _state = new KVCreatureDefaultScaleState(scale.X, scale.Y, scale.Z);
    }
}
