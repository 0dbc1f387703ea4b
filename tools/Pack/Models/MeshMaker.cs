using System.Numerics;
using Engine;

namespace Pack.Models;

/// <summary>Turns facets into a mesh: flat faces, shaded where little light gets in, and an outline around them.</summary>
static class MeshMaker
{
    /// <param name="ground">Whether it stands on the ground, which keeps light from its foot.</param>
    public static Mesh Make(string name, IReadOnlyList<Facet> facets, bool ground, bool hasShade = true)
    {
        var vertices = new List<MeshVertex>();
        var known = new Dictionary<MeshVertex, ushort>();
        var indices = new List<ushort>();
        var shade = hasShade ? new Occlusion(facets, ground) : null;
        foreach (var facet in facets)
        {
            var normal = Vector3.Normalize(facet.Normal);
            var middle = (facet.A + facet.B + facet.C) / 3;
            foreach (var corner in (ReadOnlySpan<Vector3>)[facet.A, facet.B, facet.C])
            {
                var open = shade?.OpenTo(Vector3.Lerp(corner, middle, 0.15f), normal) ?? 1;
                indices.Add(Add(Vertex(corner, normal, facet.Color.WithAlpha(open), facet.Pen)));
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

    static MeshVertex Vertex(Vector3 position, Vector3 normal, Color color, Pen pen, bool isOutline = false)
    {
        var bones = pen.Joint is { } joint && joint.Share(position) is > 0 and var share
            ? MeshVertex.PackBones(pen.Bone, joint.Other, share, pen.Paint)
            : MeshVertex.PackBones(pen.Sway > 0 ? (int)(Math.Clamp(pen.Sway, 0, 1) * 255) : pen.Bone, paint: pen.Paint);
        return new MeshVertex
        {
            Position = position, Normal = MeshVertex.PackDirection(normal, isOutline), Color = color.Packed, Bones = bones,
        };
    }

    /// <summary>The same faces turned inside out, with corners that know which way is outward for all their faces.</summary>
    static void AddOutline(IReadOnlyList<Facet> facets, Action<MeshVertex> add)
    {
        var outward = new Dictionary<(Vector3, Pen), (Vector3 Normal, Color Color)>();
        foreach (var facet in facets.Where(f => f.Pen.HasOutline))
        {
            var normal = facet.Normal;
            foreach (var corner in (ReadOnlySpan<Vector3>)[facet.A, facet.B, facet.C])
                outward[Key(corner, facet.Pen)] = outward.TryGetValue(Key(corner, facet.Pen), out var known)
                    ? (known.Normal + normal, known.Color)
                    : (normal, Ink(facet.Color));
        }
        foreach (var facet in facets.Where(f => f.Pen.HasOutline))
            foreach (var corner in (ReadOnlySpan<Vector3>)[facet.A, facet.C, facet.B])
            {
                var (normal, color) = outward[Key(corner, facet.Pen)];
                var way = normal.LengthSquared() < 1e-12f ? Vector3.UnitY : Vector3.Normalize(normal);
                add(Vertex(corner, way, color, facet.Pen, isOutline: true));
            }

        // Corners that nearly meet are one.
        static (Vector3, Pen) Key(Vector3 point, Pen pen) => (Vector3.Round(point * 500), pen);
    }

    /// <summary>Outlines are a dark, warm shade of what they surround.</summary>
    static Color Ink(Color color) => new(color.R * 0.42f + 0.03f, color.G * 0.34f + 0.01f, color.B * 0.4f + 0.03f);
}
