/*
 * Gathers the band's points in world space anew for each drawing and each query of its area, from
 * Links if that has entries and otherwise from Points.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A band through given points.</summary>
public sealed class Line : Ribbon
{
    readonly List<Vector3> _path = [];

    /// <summary>In the object's own space.</summary>
    [Field] public List<Vector3> Points { get; set; } = [];

    /// <summary>Leads through the places of these objects instead, wherever they go.</summary>
    [Field] public List<Transform> Links { get; set; } = [];

    [Field] public bool IsClosed { get; set; }

    public override Bounds Area
    {
        get
        {
            var bounds = Bounds.Around(Path());
            // Half the larger width on every side: widths of 0.2 and 0.6 widen the box by 0.3.
            var reach = new Vector3(MathF.Max(Width.X, Width.Y) / 2);
            return new Bounds(bounds.Min - reach, bounds.Max + reach);
        }
    }

    public override void Draw(SpaceList list) => Draw(list, Path(), IsClosed);

    /// <summary>
    /// The span looks into the one reused list, so it holds only until the next call. Destroyed
    /// links are skipped, and Points isn't used even if no link remains.
    /// </summary>
    ReadOnlySpan<Vector3> Path()
    {
        _path.Clear();
        if (Links.Count > 0)
        {
            foreach (var link in Links)
                if (link.Exists())
                    _path.Add(link.Position);
        }
        else
        {
            var place = Transform.LocalToWorld;
            foreach (var point in Points)
                _path.Add(Vector3.Transform(point, place));
        }
        return CollectionsMarshal.AsSpan(_path);
    }
}
