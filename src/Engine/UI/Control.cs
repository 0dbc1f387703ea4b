using System.Numerics;

namespace Engine;

/// <summary>Base of what the player uses. Its look answers softly to the pointer.</summary>
public abstract class Control : Behaviour, IPointerHover, IPointerPress
{
    readonly TouchLook _look;
    bool _isOver, _isPressed;

    protected Control() => _look = new(this);

    [Field]
    public bool Interactable
    {
        get;
        set
        {
            field = value;
            Answer();
        }
    } = true;

    /// <summary>What is pressed in and turns grey; the whole object if null.</summary>
    [Field]
    public Graphic? Target
    {
        get;
        set
        {
            Wear(null);
            field = value;
            Wear(IsRunning ? _look : null);
        }
    }

    /// <summary>It only shows something now, so the pointer goes through to what is behind it.</summary>
    internal virtual bool OnlyShows => false;

    /// <summary>0 for what has just come and may be used in a moment, 1 once it may.</summary>
    internal virtual float Readiness => 1;

    /// <summary>Gives way to the pointer, as a button does.</summary>
    protected virtual bool IsSoft => true;

    public virtual void OnEnter(PointerEvent pointer) => Set(ref _isOver, true);
    public virtual void OnLeave(PointerEvent pointer) => Set(ref _isOver, false);
    public virtual void OnPress(PointerEvent pointer) => Set(ref _isPressed, true);
    public virtual void OnRelease(PointerEvent pointer) => Set(ref _isPressed, false);

    internal virtual void FocusChanged(bool hasFocus) { }

    /// <summary>Hears of a press anywhere while it has the keyboard, and tells whether it keeps that.</summary>
    internal virtual bool StaysAfter(SceneObject? pressed) => pressed?.IsWithin(Object) == true;

    protected override void OnEnable()
    {
        _isOver = false;
        _isPressed = false;
        Wear(_look);
        Answer();
    }

    protected override void OnDisable() => Wear(null);

    void Wear(TouchLook? look)
    {
        if (IsSoft && (Target.Exists() ? Target.Rect : Rect) is var shown && (look != null || shown.Look == _look))
            shown.Look = look;
    }

    void Set(ref bool state, bool value)
    {
        state = value;
        Answer();
    }

    void Answer()
    {
        _look.IsGrey = !Interactable;
        // Large things move as far as small ones, not as many times their size.
        var step = IsRunning ? MathF.Min(0.06f, 12 / MathF.Max(1, MathF.Max(Rect.Width, Rect.Height))) : 0;
        var goal = Vector2.One;
        if (Interactable && _isPressed)
            goal = new Vector2(1 - step, 0.82f);
        else if (Interactable && _isOver)
            goal = new Vector2(1 + step / 2, 1);
        _look.Goal = goal;
    }
}
