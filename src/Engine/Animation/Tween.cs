using System.Numerics;

namespace Engine;

/// <summary>
/// One value on its way to another. It starts from where the value is when its turn comes, and ends without a word
/// when what it moves is destroyed.
/// </summary>
public sealed class Tween
{
    readonly Entity? _owner;
    readonly object _target;
    readonly Func<object, Vector4>? _get;
    readonly Action<object, Vector4> _set;
    readonly Vector4 _to;
    readonly float _seconds;
    readonly long _startFrame = Time.Frame;
    Vector4 _from;
    double _elapsed;
    bool _started;
    float _delay;
    Ease _ease = Ease.Out;
    Curve? _curve;
    Clock _clock;
    Action? _completed, _killed;
    Scope? _scope;

    Tween(Entity? owner, object target, Func<object, Vector4>? get, Action<object, Vector4> set, Vector4 to, float seconds)
    {
        _owner = owner;
        _target = target;
        _get = get;
        _set = set;
        _to = to;
        _seconds = seconds;
        World.Current.Tweens.Add(this);
    }

    public bool IsAlive { get; private set; } = true;
    internal bool IsPaused { get; set; }

    /// <summary>Of the pivot, in the world.</summary>
    public static Tween Move(Transform what, Vector3 to, float seconds) => new(
        what,
        what,
        static t => new(((Transform)t).Position, 0),
        static (t, v) => ((Transform)t).Position = Xyz(v),
        new(to, 0),
        seconds);

    public static Tween MoveLocal(Transform what, Vector3 to, float seconds) => new(what, what,
        static t => new(((Transform)t).LocalPosition, 0), static (t, v) => ((Transform)t).LocalPosition = Xyz(v), new(to, 0), seconds);

    public static Tween Scale(Transform what, Vector3 to, float seconds) => new(what, what,
        static t => new(((Transform)t).LocalScale, 0), static (t, v) => ((Transform)t).LocalScale = Xyz(v), new(to, 0), seconds);

    /// <summary>Turns by the shorter way.</summary>
    public static Tween Turn(Transform what, Quaternion to, float seconds)
    {
        Quaternion? from = null;
        return new(what, what, static _ => default, Set, Vector4.One, seconds);

        void Set(object target, Vector4 part) => what.LocalRotation = Quaternion.Slerp(from ??= what.LocalRotation, to, part.X);
    }

    public static Tween MoveAnchored(UIRect what, Vector2 to, float seconds) => new(what, what,
        static t => new(((UIRect)t).AnchoredPosition, 0, 0), static (t, v) => ((UIRect)t).AnchoredPosition = Xy(v), new(to, 0, 0), seconds);

    public static Tween Resize(UIRect what, Vector2 to, float seconds) => new(what, what,
        static t => new(((UIRect)t).Size, 0, 0), static (t, v) => ((UIRect)t).SetSize(Xy(v)), new(to, 0, 0), seconds);

    public static Tween Fade(Graphic what, float alpha, float seconds) => new(what, what, static t => new(((Graphic)t).Color.A),
        static (t, v) => ((Graphic)t).Color = ((Graphic)t).Color.WithAlpha(v.X), new(alpha), seconds);

    public static Tween Fade(Group what, float alpha, float seconds) =>
        new(what, what, static t => new(((Group)t).Alpha), static (t, v) => ((Group)t).Alpha = v.X, new(alpha), seconds);

    /// <summary>Hands every step to the caller, and the last one exactly.</summary>
    /// <param name="owner">With it the tween ends; null for none.</param>
    public static Tween Value(float from, float to, float seconds, Action<float> set, Entity? owner = null) =>
        new(owner, set, null, static (t, v) => ((Action<float>)t)(v.X), new(to), seconds) { _from = new(from) };

    public Tween With(Ease ease)
    {
        _ease = ease;
        return this;
    }

    /// <summary>The curve leads from 0 to 1, though it may end elsewhere.</summary>
    public Tween With(Curve curve)
    {
        _curve = curve;
        return this;
    }

    public Tween After(float seconds)
    {
        _delay = seconds;
        return this;
    }

    public Tween On(Clock clock)
    {
        _clock = clock;
        return this;
    }

    /// <summary>Ends it with the scope, wherever it is by then.</summary>
    public Tween In(Scope scope)
    {
        _scope = scope;
        scope.Add(this);
        return this;
    }

    /// <summary>Called when the value has arrived.</summary>
    public Tween OnComplete(Action action)
    {
        _completed += action;
        return this;
    }

    /// <summary>Called when the tween ends in any way, after <see cref="OnComplete"/>.</summary>
    public Tween OnKill(Action action)
    {
        _killed += action;
        return this;
    }

    /// <summary>Ends it where it is, without completing.</summary>
    public void Kill() => End(isComplete: false);

    internal void Step()
    {
        const double rounding = 1e-5;
        if (!IsAlive || IsPaused || _startFrame == Time.Frame)
            return;
        if (_owner is { IsDestroyed: true })
        {
            Kill();
            return;
        }
        _elapsed += _clock.Delta((_owner as Component)?.Transform);
        if (_elapsed < _delay - rounding)
            return;
        if (!_started)
        {
            _from = _get?.Invoke(_target) ?? _from;
            _started = true;
        }
        var isDone = _elapsed >= _delay + _seconds - rounding;
        var part = isDone ? 1 : (float)((_elapsed - _delay) / _seconds);
        _set(_target, Vector4.Lerp(_from, _to, _curve?.At(part) ?? _ease.Apply(part)));
        if (isDone)
            End(isComplete: true);
    }

    void End(bool isComplete)
    {
        if (!IsAlive)
            return;
        IsAlive = false;
        _scope?.Remove(this);
        if (isComplete && _completed != null)
            Log.Guard("tween completed", _completed);
        if (_killed != null)
            Log.Guard("tween ended", _killed);
    }

    static Vector2 Xy(Vector4 v) => new(v.X, v.Y);
    static Vector3 Xyz(Vector4 v) => new(v.X, v.Y, v.Z);
}
