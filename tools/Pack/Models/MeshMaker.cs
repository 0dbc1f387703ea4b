using System.Numerics;
using Engine;

namespace Pack.Models;

/// <summary>Turns facets into a mesh: flat faces, shaded where little light gets in, and an outline around them.</summary>
static class MeshMaker
{
    /// <summary>How dark the darkest corner of a figure is; that of a building is black.</summary>
    const float LeastOpen = 0.45f;

    /// <summary>Likewise for what is painted.</summary>
    const float LeastPainted = 0.8f;

    /// <param name="ground">Whether it stands on the ground, which keeps light from its foot.</param>
    /// <param name="isPainted">It bears a paintwork, and is lit as such.</param>
    public static Mesh Make(string name, IReadOnlyList<Facet> facets, bool ground, bool hasShade = true, bool isPainted = false)
    {
        var vertices = new List<MeshVertex>();
        var known = new Dictionary<MeshVertex, ushort>();
        var indices = new List<ushort>();
        var shade = hasShade ? new Occlusion(facets, ground) : null;
        var soft = Outward(facets.Where(f => f.Pen.IsSmooth));
        foreach (var facet in facets)
        {
            var flat = Vector3.Normalize(facet.Normal);
            var middle = (facet.A + facet.B + facet.C) / 3;
            foreach (var (corner, uv) in (ReadOnlySpan<(Vector3, Vector2)>)
                [(facet.A, facet.Uv.A), (facet.B, facet.Uv.B), (facet.C, facet.Uv.C)])
            {
                var normal = facet.Pen.IsSmooth ? soft[Key(corner, facet.Pen)] : flat;
                var open = shade?.OpenTo(facet.Pen.IsSmooth ? corner : Vector3.Lerp(corner, middle, 0.28f), normal) ?? 1;
                if (isPainted)
                    open = LeastPainted + (1 - LeastPainted) * open;
                else if (!ground)
                    open = LeastOpen + (1 - LeastOpen) * open;
                var color = facet.ColorAt(corner).WithAlpha(open);
                var vertex = Vertex(corner, normal, color, facet.Pen) with
                {
                    Uv = MeshVertex.PackUv(facet.Leaf == Craft.Polish ? Mirrored(normal) : uv),
                };
                vertex.Bones |= (uint)facet.Leaf << 28;
                indices.Add(Add(vertex));
            }
        }
        var surface = indices.Count;
        AddOutline(facets, vertex => indices.Add(Add(vertex)));
        return new Mesh([.. vertices], [.. indices], surface) { Name = name };

        ushort Add(MeshVertex vertex)
        {
            if (known.TryGetValue(vertex, out var index))
                return index;
            if (vertices.Count == Mesh.MaxVertices)
                throw new InvalidDataException($"{name} has too many corners");
            vertices.Add(vertex);
            return known[vertex] = (ushort)(vertices.Count - 1);
        }
    }

    /// <summary>Where a polished ball that is seen from above the front looks the same way.</summary>
    static Vector2 Mirrored(Vector3 normal) =>
        new(0.5f + 0.46f * normal.X, 0.5f - 0.46f * Vector3.Dot(normal, Vector3.Normalize(new(0, 1, 1))));

    static MeshVertex Vertex(Vector3 position, Vector3 normal, Color color, Pen pen, bool isOutline = false)
    {
        var (first, second, share) = pen.Joint?.At(position) ?? (pen.Sway > 0 ? (int)(Math.Clamp(pen.Sway, 0, 1) * 255) : pen.Bone, 0, 0);
        var bones = MeshVertex.PackBones(first, second, share, pen.Paint);
        return new MeshVertex
        {
            Position = position, Normal = MeshVertex.PackDirection(normal, isOutline), Color = color.Packed, Bones = bones,
        };
    }

    /// <summary>The same faces turned inside out, with corners that know which way is outward for all their faces.</summary>
    static void AddOutline(IReadOnlyList<Facet> facets, Action<MeshVertex> add)
    {
        var lined = facets.Where(f => f.Pen.HasOutline).ToList();
        var outward = Outward(lined);
        var colors = new Dictionary<(Vector3, Pen), Color>();
        foreach (var facet in lined)
            foreach (var corner in (ReadOnlySpan<Vector3>)[facet.A, facet.C, facet.B])
            {
                var key = Key(corner, facet.Pen);
                colors.TryAdd(key, Ink(facet.Color));
                add(Vertex(corner, outward[key], colors[key], facet.Pen, isOutline: true));
            }
    }

    /// <summary>For each corner the mean direction of the faces that meet there.</summary>
    static Dictionary<(Vector3, Pen), Vector3> Outward(IEnumerable<Facet> facets)
    {
        var sums = new Dictionary<(Vector3, Pen), Vector3>();
        foreach (var facet in facets)
            foreach (var corner in (ReadOnlySpan<Vector3>)[facet.A, facet.B, facet.C])
                sums[Key(corner, facet.Pen)] = sums.GetValueOrDefault(Key(corner, facet.Pen)) + facet.Normal;
        foreach (var (key, sum) in sums)
            sums[key] = sum.LengthSquared() < 1e-16f ? Vector3.UnitY : Vector3.Normalize(sum);
        return sums;
    }

    /// <summary>Corners that nearly meet are one.</summary>
    static (Vector3, Pen) Key(Vector3 point, Pen pen) => (Vector3.Round(point * 1000), pen);

    /// <summary>Outlines are a dark, warm shade of what they surround.</summary>
    public static Color Ink(Color color) => new(color.R * 0.42f + 0.03f, color.G * 0.34f + 0.01f, color.B * 0.4f + 0.03f);
}
