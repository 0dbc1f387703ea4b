/*
 * Samples a surface function into rows of points and builds the normals and triangles that
 * Clay.Surface turns into vertices. The constructor sums the normals of the quads at their
 * corners, finds out which side is outside, joins the normals at seams and tips, and only then
 * normalizes and, if needed, flips everything. Wrap measures the finished points to lay a leaf
 * over them.
 */
using System.Numerics;

namespace Pack.Figurines;

/// <summary>The points of a surface in rows, with their normals and the triangles between them.</summary>
sealed class Grid
{
    /// <summary>
    /// Compared with squared distances, so points closer than about 0.03 mm count as one.
    /// </summary>
    const float Same = 1e-9f;

    readonly int _across, _along;

    /// <param name="outside">Zero for the side to which it bulges.</param>
    public Grid(int across, int along, Func<float, float, Vector3> at, Vector3 outside)
    {
        _across = across;
        _along = along;
        Points = new Vector3[(across + 1) * (along + 1)];
        Normals = new Vector3[Points.Length];
        var middle = Vector3.Zero;
        for (var i = 0; i < Points.Length; i++)
        {
            // Columns run fastest: with 4 across, point 7 is column 2 of row 1, so u is 0.5.
            // Clay.Surface works out u and v from the index in the same way; change both together.
            Points[i] = at(i % (across + 1) / (float)across, i / (across + 1) / (float)along);
            middle += Points[i] / Points.Length;
        }
        var bulge = 0f;
        for (var row = 0; row < along; row++)
            for (var column = 0; column < across; column++)
            {
                var a = Index(column, row);
                var b = Index(column + 1, row);
                var c = Index(column + 1, row + 1);
                var d = Index(column, row + 1);
                // The cross product of the diagonals grows with the quad's area, so large quads
                // weigh more, and it still holds when two corners meet at a tip.
                var normal = Vector3.Cross(Points[c] - Points[a], Points[d] - Points[b]);
                foreach (var corner in (ReadOnlySpan<int>)[a, b, c, d])
                    Normals[corner] += normal;
                bulge += Vector3.Dot(normal, outside == default ? (Points[a] + Points[c]) / 2 - middle : outside);
                // At a tip two corners are one.
                if (!IsSame(a, b))
                    Triangles.Add((a, b, c));
                if (!IsSame(c, d))
                    Triangles.Add((a, c, d));
            }
        Weld();
        // A zero sum can't be normalized and gets an upward normal instead. The factor lifts tiny
        // sums before their length is squared, and its sign turns inward normals out.
        for (var i = 0; i < Normals.Length; i++)
            Normals[i] = Normals[i] == default ? Vector3.UnitY : Vector3.Normalize(Normals[i] * (bulge < 0 ? -1e4f : 1e4f));
        // The winding must turn along with the normals, because Easel drops triangles by their
        // winding.
        for (var i = 0; i < Triangles.Count && bulge < 0; i++)
            Triangles[i] = (Triangles[i].A, Triangles[i].C, Triangles[i].B);
    }

    public Vector3[] Points { get; }
    public Vector3[] Normals { get; }
    public List<(int A, int B, int C)> Triangles { get; } = [];

    /// <summary>Lays a leaf of that size over it, a whole number of times around; see <see cref="Glaze.Tile"/>.</summary>
    public Func<float, float, Vector2> Wrap(float tile)
    {
        var width = Enumerable.Range(0, _across).Sum(i => Vector3.Distance(Points[Index(i, _along / 2)], Points[Index(i + 1, _along / 2)]));
        var down = new float[_along + 1];
        for (var i = 0; i < _along; i++)
            down[i + 1] = down[i] + Vector3.Distance(Points[Index(_across / 2, i)], Points[Index(_across / 2, i + 1)]);
        var length = down[^1];
        // Counts around are whole so that the pattern meets itself at the seam: width 0.5 with
        // tile 0.15 gives 3. Down the surface, real distances keep uneven rows from stretching the
        // leaf.
        return tile switch
        {
            0 => (u, v) => new Vector2(u, v),
            Glaze.Band when width > length => (u, v) => new Vector2(u * Times(width / length), v),
            Glaze.Band => (u, v) => new Vector2(v * Times(length / width), u),
            _ => (u, v) => new Vector2(u * Times(width / tile), down[(int)MathF.Round(v * _along)] / tile),
        };

        static float Times(float count) => Math.Clamp(MathF.Round(count), 1, 64);
    }

    int Index(int column, int row) => row * (_across + 1) + column;

    bool IsSame(int one, int other) => Vector3.DistanceSquared(Points[one], Points[other]) < Same;

    /// <summary>Seams and tips have one normal.</summary>
    void Weld()
    {
        for (var row = 0; row <= _along; row++)
        {
            var (first, last) = (Index(0, row), Index(_across, row));
            if (!IsSame(first, last))
                continue;
            Normals[first] = Normals[last] = Normals[first] + Normals[last];
            // The whole row is one point here. The range leaves out the last normal, which by now
            // equals the first and would count twice.
            if (IsSame(first, Index(_across / 2, row)))
                Array.Fill(Normals, Normals[first..last].Aggregate(Vector3.Add), first, _across + 1);
        }
    }
}
