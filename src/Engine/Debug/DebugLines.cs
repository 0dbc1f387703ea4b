using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A line in the world that developers want to see.</summary>
/// <param name="Until">The real time at which it vanishes.</param>
/// <param name="DepthTest">Hidden by what stands before it.</param>
public readonly record struct DebugLine(Vector3 From, Vector3 To, Color Color, double Until, bool DepthTest);

/// <summary>Lines that cameras draw into their pictures. One without a duration is seen in one frame.</summary>
public sealed class DebugLines
{
    static readonly Static<DebugLines> s_current = new(() => new DebugLines());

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

    public void Add(Vector3 from, Vector3 to, Color color, double seconds = 0, bool depthTest = true)
    {
        Expire();
        _lines.Add(new DebugLine(from, to, color, Time.Real + seconds, depthTest));
    }

    void Expire()
    {
        if (_frame == Time.Frame)
            return;
        _frame = Time.Frame;
        _lines.RemoveAll(static line => line.Until < Time.Real);
    }
}
