using System.Numerics;

namespace Engine;

/// <summary>Of one pointer. What somebody has pressed lately tells whether they can mean what they press next.</summary>
sealed class RecentPresses
{
    /// <summary>Seconds within which a second press belongs to the first.</summary>
    public const double DoubleTapTime = 0.35;

    /// <summary>Seconds until anybody has seen what has come.</summary>
    public const double NoticeTime = 0.7;

    /// <summary>The same for one who was pressing there, and may press on without looking.</summary>
    const double LongNoticeTime = 1.5;

    /// <summary>No hand presses again so soon; a worn mouse does.</summary>
    const double BounceTime = 0.08;

    /// <summary>Millimetres. No hand rests quite still, and it drifts while it presses on.</summary>
    const float Tremble = 5, Drift = 10;

    /// <summary>Those from which it hasn't moved away, by <see cref="Time.UnscaledNow"/>.</summary>
    readonly List<(Vector2 Place, double Time)> _presses = [];

    SceneObject? _target;
    Vector2 _place;
    double _time;
    bool _isQuick;

    /// <summary>The latest press met the same as the one before, and isn't meant as a click of its own.</summary>
    public bool IsRepeated { get; private set; }

    public void MoveTo(Vector2 place)
    {
        for (var i = _presses.Count - 1; i >= 0; i--)
            if (Time.UnscaledNow - _presses[i].Time > 2 * LongNoticeTime || !IsNear(place, _presses[i].Place, Drift))
                _presses.RemoveAt(i);
    }

    public void Press(Vector2 place, SceneObject? target)
    {
        var sinceLast = Time.Real - _time;
        var isQuick = target != null && target == _target && sinceLast < DoubleTapTime;
        // Whoever presses on and on means each, and so does who has come too early.
        IsRepeated = isQuick && (!_isQuick || sinceLast < BounceTime);
        _isQuick = isQuick || target?.Get<Button>() is { IsComing: true };
        (_target, _place, _time) = (target, place, Time.Real);
        _presses.Add((place, Time.UnscaledNow));
    }

    /// <summary>Whether a press now would belong to the last one, but meet something else.</summary>
    public bool IsDoubleTap(Vector2 place, SceneObject? target) =>
        target != _target && Time.Real - _time < DoubleTapTime && IsNear(place, _place, Tremble);

    /// <summary>So many seconds it takes to see what came at that time.</summary>
    public double TimeToNotice(double since)
    {
        foreach (var press in _presses)
            if (press.Time <= since && since - press.Time < LongNoticeTime)
                return LongNoticeTime;
        return NoticeTime;
    }

    static bool IsNear(Vector2 a, Vector2 b, float distance) => Vector2.Distance(a, b) < World.Current.Device.Dpi / 25.4f * distance;
}
