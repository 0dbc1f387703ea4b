/*
 * Wraps an array of points without copying it, so writing through the indexer changes the array
 * that the caller and other copies of the struct hold.
 */
using System.Collections;
using System.Numerics;

namespace Client.Core;

/// <summary>A ring of points; the last one leads back to the first.</summary>
public struct Polygon(Vector2[] points) : IEnumerable<Vector2>
{
    /// <summary>
    /// A default Polygon has no array; the empty one makes its length 0.
    /// </summary>
    public Vector2[] points { readonly get => field ?? []; set; } = points;

    public readonly int length => points.Length;

    public readonly Vector2 this[int index]
    {
        get => points[index];
        set => points[index] = value;
    }

    public static implicit operator Polygon(Vector2[] points) => new(points);
    public static implicit operator Vector2[](Polygon polygon) => polygon.points;

    public readonly IEnumerator<Vector2> GetEnumerator() => ((IEnumerable<Vector2>)points).GetEnumerator();
    readonly IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
