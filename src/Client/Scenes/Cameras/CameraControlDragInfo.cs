using System.Numerics;

namespace Client.Scenes;

/// <summary>How the ground went with a finger lately, which says how it is thrown.</summary>
public sealed class CameraControlDragInfo
{
    /// <summary>
    /// In seconds. Counted in frames it would be a matter of luck on a quick screen, where many frames bring no news of the mouse.
    /// </summary>
    const double Remembered = 1 / 15.0, Rounding = 1e-4;

    readonly List<(Vector3 Way, double Seconds, double At)> _steps = [];

    public void Clear() => _steps.Clear();

    /// <summary>How far it went in this frame.</summary>
    public void Add(Vector3 way)
    {
        Forget();
        _steps.Add((way, Time.UnscaledDelta, Time.Real));
    }

    /// <returns>Units a second, and a direction of length 1; nothing from a finger that had come to rest.</returns>
    public (float Speed, Vector3 Direction) Throw()
    {
        Forget();
        var way = Vector3.Zero;
        var seconds = 0.0;
        foreach (var step in _steps)
        {
            way += step.Way;
            seconds += step.Seconds;
        }
        return way == Vector3.Zero || seconds <= 0 ? default : (way.Length() / (float)seconds, Vector3.Normalize(way));
    }

    void Forget() => _steps.RemoveAll(static step => Time.Real - step.At > Remembered - Rounding);
}
