/*
 * Finds the nearest triangle of a mesh along a ray without testing all of them. The constructor
 * lays a square grid over X and Z and lists in each cell the triangles whose bounds touch it. Hit
 * then walks from cell to cell along the ray, and stops once the best hit lies before the edge of
 * the current cell. The lists are filled only once, so a grid serves just the mesh it was built
 * from.
 */
using System.Numerics;

namespace Engine;

/// <summary>The triangles of a mesh sorted into columns as seen from above, so that a ray looks at few of them.</summary>
sealed class MeshGrid
{
    const int TrianglesPerCell = 4, MostCells = 64;

    readonly List<int>[] _cells;
    readonly int _side;
    /// <summary>
    /// Their Y holds the mesh's Z.
    /// </summary>
    readonly Vector2 _corner, _cellSize;

    public MeshGrid(Mesh mesh)
    {
        Mesh = mesh;
        var triangles = mesh.Surface.Length / 3;
        // 1000 triangles give a side of 15, the root of 250 rounded down, and so 225 cells.
        _side = Math.Clamp((int)MathF.Sqrt(triangles / TrianglesPerCell), 1, MostCells);
        var bounds = mesh.Bounds;
        _corner = new Vector2(bounds.Min.X, bounds.Min.Z);
        // The minimum keeps cells of a mesh without width or depth from having size 0, by which
        // Cell divides.
        _cellSize = Vector2.Max(new Vector2(bounds.Size.X, bounds.Size.Z), new Vector2(1e-3f)) / _side;
        _cells = new List<int>[_side * _side];
        for (var i = 0; i < _cells.Length; i++)
            _cells[i] = [];
        // A triangle may be in several cells and be tested again; an equal distance then changes
        // nothing.
        for (var i = 0; i < triangles; i++)
        {
            var (a, b, c) = Corners(i);
            var (x0, z0) = Cell(Vector3.Min(a, Vector3.Min(b, c)));
            var (x1, z1) = Cell(Vector3.Max(a, Vector3.Max(b, c)));
            for (var z = z0; z <= z1; z++)
                for (var x = x0; x <= x1; x++)
                    _cells[z * _side + x].Add(i);
        }
    }

    public Mesh Mesh { get; }

    /// <summary>The nearest triangle that faces the ray.</summary>
    public bool Hit(in Ray ray, out float distance, out Vector3 normal)
    {
        distance = float.MaxValue;
        normal = Vector3.UnitY;
        if (!Mesh.Bounds.Hit(ray, out var enter))
            return false;
        // From the place where the ray enters the mesh's box, cell by cell.
        var at = ray.At(enter);
        // Cell clamps, so a ray that enters exactly at the far edge starts in the last cell rather
        // than outside the grid.
        var (x, z) = Cell(at);
        var (stepX, stepZ) = (ray.Direction.X < 0 ? -1 : 1, ray.Direction.Z < 0 ? -1 : 1);
        while (x >= 0 && z >= 0 && x < _side && z < _side)
        {
            var leaveX = Leave(x, stepX, _corner.X, _cellSize.X, ray.Origin.X, ray.Direction.X);
            var leaveZ = Leave(z, stepZ, _corner.Y, _cellSize.Y, ray.Origin.Z, ray.Direction.Z);
            foreach (var triangle in _cells[z * _side + x])
                Hit(ray, triangle, ref distance, ref normal);
            // A triangle can reach beyond this cell, and a hit out there may be hidden by one
            // listed only in a later cell. It is kept as the best so far while the walk goes on.
            if (distance <= MathF.Min(leaveX, leaveZ))
                return true;
            if (float.IsPositiveInfinity(leaveX) && float.IsPositiveInfinity(leaveZ))
                break;
            if (leaveX < leaveZ)
                x += stepX;
            else
                z += stepZ;
        }
        // A hit found earlier still counts if the walk left the grid before reaching it.
        return distance < float.MaxValue;
    }

    /// <summary>
    /// The ray's distance to the edge it crosses next on one axis: with corner 0, size 2 and cell
    /// 3, going up from 1 at 0.5, the edge is at 8 and the distance 14.
    /// </summary>
    static float Leave(int cell, int step, float corner, float size, float origin, float direction) =>
        direction == 0 ? float.PositiveInfinity : (corner + (cell + (step > 0 ? 1 : 0)) * size - origin) / direction;

    void Hit(in Ray ray, int triangle, ref float nearest, ref Vector3 normal)
    {
        var (a, b, c) = Corners(triangle);
        var ab = b - a;
        var ac = c - a;
        var outward = Vector3.Cross(ab, ac);
        // Zero or less for triangles seen from behind, edge-on or without area, so the divisions
        // below are by a positive number.
        var facing = -Vector3.Dot(outward, ray.Direction);
        if (facing <= 0)
            return;
        var from = ray.Origin - a;
        var side = Vector3.Cross(from, ray.Direction);
        // The shares of ab and ac that lead from a to the hit; 0.6 and 0.5 add up to 1.1, which is
        // beyond the side bc.
        var (u, v) = (Vector3.Dot(ac, side) / facing, -Vector3.Dot(ab, side) / facing);
        var distance = Vector3.Dot(from, outward) / facing;
        // Lets a ray along a shared side hit despite rounding, rather than slip between two
        // triangles.
        const float rounding = 1e-4f;
        if (u < -rounding || v < -rounding || u + v > 1 + rounding || distance < 0 || distance >= nearest)
            return;
        nearest = distance;
        normal = outward;
    }

    (int X, int Z) Cell(Vector3 point) => (
        Math.Clamp((int)((point.X - _corner.X) / _cellSize.X), 0, _side - 1),
        Math.Clamp((int)((point.Z - _corner.Y) / _cellSize.Y), 0, _side - 1));

    (Vector3 A, Vector3 B, Vector3 C) Corners(int triangle)
    {
        var corners = Mesh.Surface.Slice(3 * triangle, 3);
        return (Mesh.Vertices[corners[0]].Position, Mesh.Vertices[corners[1]].Position, Mesh.Vertices[corners[2]].Position);
    }
}
