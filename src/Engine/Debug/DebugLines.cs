using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A line in the world that developers want to see.</summary>
/// <param name="Until">The real time at which it vanishes.</param>
/// <param name="DepthTest">Hidden by what stands before it.</param>
public readonly record struct DebugLine(Vector3 From, Vector3 To, Color Color, double Until, bool DepthTest);

/// <summary>Lines that all cameras show. One without a duration is seen in one frame.</summary>
public sealed class DebugLines : Renderer, IDisposable
{
    const float PixelWidth = 2, Nearest = 0.01f;

    static readonly Static<DebugLines> s_current = new(static () => new SceneObject("debug lines").Add<DebugLines>());

    readonly List<DebugLine> _lines = [];
    long _frame;

    public static DebugLines Current => s_current.Value;

    /// <summary>What is to be seen in this frame.</summary>
    public ReadOnlySpan<DebugLine> Lines
    {
        get
        {
            Expire();
            return CollectionsMarshal.AsSpan(_lines);
        }
    }

    public override bool IsClear => true;
    public override Bounds Area => new(new Vector3(-1e5f), new Vector3(1e5f));

    public void Add(Vector3 from, Vector3 to, Color color, double seconds = 0, bool depthTest = true)
    {
        Expire();
        _lines.Add(new DebugLine(from, to, color, Time.Real + seconds, depthTest));
    }

    public override void Draw(SpaceList list)
    {
        foreach (ref readonly var line in Lines)
            Draw(list, line);
    }

    public void Dispose() => Object.Destroy();

    static void Draw(SpaceList list, in DebugLine line)
    {
        var view = list.View;
        var (near, far) = (line.From, line.To);
        if (view.DepthOf(near) > view.DepthOf(far))
            (near, far) = (far, near);
        var (from, to) = (view.DepthOf(near), view.DepthOf(far));
        if (to <= Nearest)
            return;
        // What lies behind the camera has no place in its picture.
        if (from < Nearest)
            near = Vector3.Lerp(far, near, (to - Nearest) / (to - from));
        var side = Vector3.Cross(far - near, far - view.Eye);
        if (side.LengthSquared() < 1e-12f)
            return;
        side = Vector3.Normalize(side) * (PixelWidth / 2);
        var (atNear, atFar) = (side / view.PixelsOf(1, near), side / view.PixelsOf(1, far));
        var corners = list.AddQuad(0, isOnTop: !line.DepthTest);
        var color = line.Color.Packed;
        corners[0] = new(near - atNear, default, color);
        corners[1] = new(far - atFar, default, color);
        corners[2] = new(far + atFar, default, color);
        corners[3] = new(near + atNear, default, color);
    }

    void Expire()
    {
        if (_frame == Time.Frame)
            return;
        _frame = Time.Frame;
        _lines.RemoveAll(static line => line.Until < Time.Real);
    }
}
