using System.Numerics;

namespace Engine;

/// <param name="Time">In seconds.</param>
/// <param name="Value">Up to four numbers; what they are is up to the reader.</param>
/// <param name="Ease">Of the way to this key from the one before it.</param>
public readonly record struct KeyFrame(float Time, Vector4 Value, Ease Ease = Ease.Linear);

/// <summary>Values at certain times, and everything between them.</summary>
public sealed class KeyFrames
{
    readonly List<KeyFrame> _keys = [];

    public IReadOnlyList<KeyFrame> Keys => _keys;
    public float Start => _keys.Count > 0 ? _keys[0].Time : 0;
    public float End => _keys.Count > 0 ? _keys[^1].Time : 0;

    /// <summary>Keys of one time make a jump, in the order they were added.</summary>
    public void Add(KeyFrame key)
    {
        var at = _keys.Count;
        while (at > 0 && _keys[at - 1].Time > key.Time)
            at--;
        _keys.Insert(at, key);
    }

    /// <summary>Before the first key its value, after the last one the last.</summary>
    public Vector4 At(float time)
    {
        var next = 0;
        while (next < _keys.Count && _keys[next].Time <= time)
            next++;
        if (next == _keys.Count)
            return next > 0 ? _keys[next - 1].Value : default;
        if (next == 0)
            return _keys[0].Value;
        var (from, to) = (_keys[next - 1], _keys[next]);
        var part = (time - from.Time) / (to.Time - from.Time);
        return to.Ease == Ease.Spline
            ? Spline(next, part)
            : Vector4.Lerp(from.Value, to.Value, to.Ease.Apply(part));
    }

    Vector4 Spline(int next, float t)
    {
        var (from, to) = (_keys[next - 1], _keys[next]);
        var span = to.Time - from.Time;
        var leaving = Slope(next - 1) * span;
        var arriving = Slope(next) * span;
        var t2 = t * t;
        var t3 = t * t * t;
        return (2 * t3 - 3 * t2 + 1) * from.Value + (t3 - 2 * t2 + t) * leaving
            + (3 * t2 - 2 * t3) * to.Value + (t3 - t2) * arriving;
    }

    // Level at both ends, so that a move starts and stops softly.
    Vector4 Slope(int key)
    {
        if (key == 0 || key == _keys.Count - 1)
            return default;
        var (before, after) = (_keys[key - 1], _keys[key + 1]);
        return after.Time > before.Time ? (after.Value - before.Value) / (after.Time - before.Time) : default;
    }
}
