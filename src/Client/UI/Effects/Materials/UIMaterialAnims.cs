/*
 * Moves a graphic's colour, texture offset or zoom over time without a clip; the last class
 * instead passes on a colour that a clip does set. UIMaterialAnimBase keeps the clock and turns it
 * into a number from 0 to 1, and the key that a subclass supplies turns that number into a value
 * on the graphic. OnEnable relies on the validity that OnCreate has found, so creation has to come
 * first.
 */
namespace Client.UI;

public enum TinyAnimationWrapMode { Once = 1, Loop = 2, PingPong = 4 }

/// <summary>Base of what changes a graphic by a clock of its own, from the start each time it comes into sight.</summary>
public abstract class UIMaterialAnimBase : Behaviour, IUpdate
{
    double _time;
    bool _isValid, _isStopped;

    [Field] public Graphic? _renerer;

    /// <summary>The graphic gets it, if it is given.</summary>
    [Field] public Material? _material;
    [Field] public TinyAnimationWrapMode _wrapMode = TinyAnimationWrapMode.Loop;

    /// <summary>Seconds of game time for one way.</summary>
    [Field] public float _timeLength = 1;

    protected abstract ITinyAnimKey Key { get; }

    public void Update()
    {
        if (_isStopped || !_renerer.Exists())
            return;
        _time += Time.Delta;
        var ways = _time / _timeLength;
        // Set before the last write, not instead of it: this Update still puts the graphic exactly
        // at its end, and the next one returns early.
        _isStopped = _wrapMode == TinyAnimationWrapMode.Once && ways >= 1;
        // With ways at 1.25, Once gives 1, Loop 0.25 and PingPong |2.25 % 2 - 1| = 0.75, already
        // on its way back. PingPong thus needs two lengths for a full round. The time stays a
        // double until here, so long loops keep their small steps.
        Key.setValue(_renerer, (float)(_wrapMode switch
        {
            TinyAnimationWrapMode.Once => Math.Min(ways, 1),
            TinyAnimationWrapMode.PingPong => Math.Abs((ways + 1) % 2 - 1),
            _ => ways % 1,
        }));
    }

    protected override void OnCreate()
    {
        _isValid = Key.checkPropertyValid(_renerer);
        _renerer?.Material = _material ?? _renerer.Material;
    }

    protected override void OnEnable()
    {
        // A length of zero or less never starts, which keeps Update from dividing by zero.
        // Clearing the flag also lets a finished Once play again.
        _isStopped = !_isValid || _timeLength <= 0;
        _time = 0;
    }
}

[TemplateComponent]
public sealed class UIMaterialAnimColor : UIMaterialAnimBase
{
    [Field] public TinyAnim_Color _colorTimeAnim = new();

    protected override ITinyAnimKey Key => _colorTimeAnim;
}

[TemplateComponent]
public sealed class UIMaterialAnimPosition : UIMaterialAnimBase
{
    [Field] public TinyAnim_Position _tineAnimPosition = new();

    protected override ITinyAnimKey Key => _tineAnimPosition;
}

/// <summary>Around the graphic's pivot.</summary>
[TemplateComponent]
public sealed class UIMaterialAnimScale : UIMaterialAnimBase
{
    [Field] public TinyAnim_Scale _tinyAnimScale = new();

    protected override ITinyAnimKey Key => _tinyAnimScale;

    public void setCenterPos()
    {
        if (_renerer != null)
            _tinyAnimScale.setCenterPos(_renerer.Rect.Pivot);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        setCenterPos();
        // Follows the pivot when it moves later; the new centre shows with the next setValue.
        _renerer?.Rect.Changed += setCenterPos;
    }

    /// <summary>
    /// Takes the handler off the rect that OnCreate put it on, so _renerer has to stay the same
    /// graphic until then.
    /// </summary>
    protected override void OnDestroy() => _renerer?.Rect.Changed -= setCenterPos;
}

/// <summary>Gives a graphic the colour that a clip sets here.</summary>
[TemplateComponent]
public sealed class UIMaterialColorForAnimation : Behaviour, IUpdate
{
    Color? _written;
    bool _isValid;

    [Field] public string _propertyName = MaterialProperties.MainColor;
    [Field] public Graphic? _renerer;
    [Field] public Material? _material;
    [Field] public Color color { get; set; } = Color.White;

    public override int Order => FrameOrder.Animation + 1;

    public void Update()
    {
        if (_isValid && _written != color)
            _renerer.SetColor(_propertyName, color);
        _written = color;
    }

    protected override void OnCreate()
    {
        // Without a graphic the check is skipped, so nothing is logged and Update writes nothing.
        _isValid = _renerer != null && ITinyAnimKey.Check(_renerer, _propertyName, _renerer.GetColor(_propertyName) != null);
        _renerer?.Material = _material ?? _renerer.Material;
    }

    protected override void OnEnable()
    {
        // Null differs from every colour, so the Update called here writes at once, even if the
        // colour is the same as before.
        _written = null;
        Update();
    }
}
