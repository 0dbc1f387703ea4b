/*
 * Holds the two ends of a segment as a changeable value, whose coordinate properties read and
 * replace parts of those points.
 */
using System.Numerics;

namespace Client.Core;

/// <summary>A segment from one point to another.</summary>
public record struct Line(Vector2 p1, Vector2 p2)
{
    /// <summary>
    /// The default value, with both ends at the origin.
    /// </summary>
    public static readonly Line Empty;

    public float x1 { readonly get => p1.X; set => p1 = p1 with { X = value }; }
    public float y1 { readonly get => p1.Y; set => p1 = p1 with { Y = value }; }
    public float x2 { readonly get => p2.X; set => p2 = p2 with { X = value }; }
    public float y2 { readonly get => p2.Y; set => p2 = p2 with { Y = value }; }
}
