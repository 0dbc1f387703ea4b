using System.Numerics;
using Engine;
using Pack.Figurines;
using Pack.Models;

namespace Pack.Beasts;

/// <summary>Lays a net of triangles over flesh, finer where more is to be seen.</summary>
sealed class Skin
{
    readonly (Flesh Flesh, float Free)[] _slices;
    readonly float _reach;
    readonly float[][] _planes;
    readonly float[] _depths;
    readonly int[] _knots;
    readonly List<(Vector3 Place, int Slice)> _corners = [];
    readonly List<ushort> _triangles = [];

    /// <param name="reach">How near something must be to keep light away.</param>
    /// <param name="planes">Where the net may have its corners, along x, y and z.</param>
    public Skin(Flesh flesh, float reach, params float[][] planes)
    {
        _reach = reach;
        _slices = Array.ConvertAll(planes[2], z => flesh.Near(z, 2 * reach));
        _planes = planes;
        _depths = new float[planes[0].Length * planes[1].Length * planes[2].Length];
        _knots = new int[_depths.Length];
        Measure();
        Tie();
        Weave();
    }

    /// <summary>Whether each edge joins two triangles, so that nobody looks inside.</summary>
    public bool IsClosed()
    {
        var turns = new Dictionary<(ushort, ushort), int>();
        for (var i = 0; i < _triangles.Count; i++)
        {
            var (from, to) = (_triangles[i], _triangles[i % 3 == 2 ? i - 2 : i + 1]);
            var edge = from < to ? (from, to) : (to, from);
            turns[edge] = turns.GetValueOrDefault(edge) + (from < to ? 1 : -1);
        }
        return turns.Values.All(static sum => sum == 0);
    }

    /// <summary>Places between two ends, at steps that may change.</summary>
    public static float[] Planes(float from, float to, Func<float, float> step)
    {
        var planes = new List<float>();
        for (var at = from; at < to; at += step(at))
            planes.Add(at);
        return [.. planes, to];
    }

    /// <param name="dress">The glaze of the corner at a place, by the way out of the skin and the colour that the flesh gives it.</param>
    public Mesh ToMesh(Func<Vector3, Vector3, Color, Glaze> dress)
    {
        var count = _corners.Count;
        var vertices = new MeshVertex[2 * count];
        Parallel.For(0, count, i =>
        {
            var (place, slice) = _corners[i];
            var flesh = _slices[slice].Flesh;
            var outward = flesh.Outward(place);
            var (under, first, second, share) = flesh.Under(place);
            var glaze = dress(place, outward, under);
            vertices[i] = new MeshVertex
            {
                Position = place,
                Normal = MeshVertex.PackDirection(outward),
                Color = glaze.Color.WithAlpha(flesh.Open(place, outward, _reach)).Packed,
                // Down the flanks from the back, and to the tail; so no seam shows.
                Uv = MeshVertex.PackUv(
                    new Vector2(0.6f * MathF.Abs(place.X) - place.Z, 0.8f * MathF.Abs(place.X) - place.Y) / glaze.Tile),
                Bones = MeshVertex.PackBones(first, second, share, glaze.Paint, glaze.Leaf),
            };
            vertices[count + i] = vertices[i] with
            {
                Normal = MeshVertex.PackDirection(outward, isOutline: true),
                Color = MeshMaker.Ink(glaze.Color).Packed,
                Bones = MeshVertex.PackBones(first, second, share),
            };
        });
        var outline = new List<ushort>();
        for (var i = 0; i < _triangles.Count; i += 3)
            outline.AddRange([(ushort)(count + _triangles[i]), (ushort)(count + _triangles[i + 2]), (ushort)(count + _triangles[i + 1])]);
        return new Mesh(vertices, [.. _triangles, .. outline], _triangles.Count);
    }

    int Index(int x, int y, int z) => (z * _planes[1].Length + y) * _planes[0].Length + x;
    Vector3 Place(int x, int y, int z) => new(_planes[0][x], _planes[1][y], _planes[2][z]);

    void Measure()
    {
        var row = _planes[0];
        Parallel.For(0, _planes[2].Length, z =>
        {
            var (flesh, most) = _slices[z];
            for (var y = 0; y < _planes[1].Length; y++)
                for (var x = 0; x < row.Length;)
                {
                    // As far as the skin is away, all is as deep inside or outside as here.
                    var depth = MathF.Min(flesh.At(Place(x, y, z)), most);
                    var free = row[x] + MathF.Abs(depth) * 0.6f;
                    do
                        _depths[Index(x++, y, z)] = depth;
                    while (x < row.Length && row[x] < free);
                }
        });
    }

    /// <summary>Puts a knot into each cell that the skin passes through.</summary>
    void Tie()
    {
        for (var z = 0; z + 1 < _planes[2].Length; z++)
            for (var y = 0; y + 1 < _planes[1].Length; y++)
                for (var x = 0; x + 1 < _planes[0].Length; x++)
                {
                    var (sum, count) = (Vector3.Zero, 0);
                    for (var corner = 0; corner < 8; corner++)
                        for (var axis = 1; axis < 8; axis *= 2)
                        {
                            if ((corner & axis) != 0)
                                continue;
                            var (a, b) = (Corner(corner), Corner(corner | axis));
                            if (a.Depth < 0 == b.Depth < 0)
                                continue;
                            sum += Vector3.Lerp(a.Place, b.Place, a.Depth / (a.Depth - b.Depth));
                            count++;
                        }
                    if (count == 0)
                        continue;
                    var knot = sum / count;
                    knot = _slices[z].Flesh.Above(knot, -_slices[z].Flesh.At(knot));
                    _knots[Index(x, y, z)] = _corners.Count;
                    _corners.Add((knot, z));

                    (Vector3 Place, float Depth) Corner(int corner)
                    {
                        var (i, j, k) = (x + (corner & 1), y + (corner >> 1 & 1), z + (corner >> 2));
                        return (Place(i, j, k), _depths[Index(i, j, k)]);
                    }
                }
    }

    /// <summary>Spans two triangles between the four cells around each edge that the skin cuts.</summary>
    void Weave()
    {
        ReadOnlySpan<(int X, int Y, int Z)> axes = [(1, 0, 0), (0, 1, 0), (0, 0, 1)];
        for (var z = 0; z + 1 < _planes[2].Length; z++)
            for (var y = 0; y + 1 < _planes[1].Length; y++)
                for (var x = 0; x + 1 < _planes[0].Length; x++)
                    for (var axis = 0; axis < 3; axis++)
                    {
                        var (one, other, along) = (axes[(axis + 1) % 3], axes[(axis + 2) % 3], axes[axis]);
                        // On the rim no cells lie behind it.
                        if (x < one.X + other.X || y < one.Y + other.Y || z < one.Z + other.Z)
                            continue;
                        var isInside = _depths[Index(x, y, z)] < 0;
                        if (isInside == _depths[Index(x + along.X, y + along.Y, z + along.Z)] < 0)
                            continue;
                        var a = Knot(1, 1);
                        var b = Knot(0, 1);
                        var c = Knot(0, 0);
                        var d = Knot(1, 0);
                        _triangles.AddRange(isInside ? [a, b, c, a, c, d] : [a, c, b, a, d, c]);

                        ushort Knot(int i, int j) => (ushort)_knots[Index(
                            x - i * one.X - j * other.X,
                            y - i * one.Y - j * other.Y,
                            z - i * one.Z - j * other.Z)];
                    }
    }
}
