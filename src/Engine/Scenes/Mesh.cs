using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A shape of triangles, clockwise as seen from outside. Behind those of the surface come those of its outline: a
/// slightly larger shell of which only the inside is seen.
/// </summary>
public sealed class Mesh : Asset
{
    /// <summary>Indices have two bytes.</summary>
    public const int MaxVertices = 65536;

    const int Magic = 0x314D504B;

    readonly MeshVertex[] _vertices;
    readonly ushort[] _indices;
    int _handle;

    /// <param name="surface">How many of the indices belong to the surface.</param>
    public Mesh(MeshVertex[] vertices, ushort[] indices, int surface)
    {
        if (vertices.Length > MaxVertices || surface > indices.Length || indices.Length % 3 != 0 || surface % 3 != 0)
            throw new InvalidDataException($"{vertices.Length} vertices and {indices.Length} indices are no mesh");
        foreach (var index in indices)
            if (index >= vertices.Length)
                throw new InvalidDataException("a triangle has a corner that isn't there");
        _vertices = vertices;
        _indices = indices;
        SurfaceIndexCount = surface;
        var points = new Vector3[vertices.Length];
        for (var i = 0; i < points.Length; i++)
            points[i] = vertices[i].Position;
        Bounds = Bounds.Around(points);
        PictureIndexCount = PutPicturesFirst();
        // Ground hides nothing of itself, and what lies on it stays in its order.
        if (Bounds.Size.Y * 4 > Bounds.Size.X)
        {
            PutHighFirst(_indices.AsSpan(0, PictureIndexCount));
            PutHighFirst(_indices.AsSpan(PictureIndexCount, surface - PictureIndexCount));
        }
        IsMatte = !Array.Exists(vertices, static vertex => vertex.Paint > MeshPaint.Water);
    }

    public Bounds Bounds { get; }
    public int SurfaceIndexCount { get; }

    /// <summary>How many of these show a leaf of the <see cref="Paintwork"/>. They come first.</summary>
    public int PictureIndexCount { get; }

    /// <summary>Nothing on it glints.</summary>
    public bool IsMatte { get; }

    public int IndexCount => _indices.Length;
    public int VertexCount => _vertices.Length;

    /// <summary>Faces and patterns for a close look; see <see cref="Engine.Paintwork"/>. Null for most.</summary>
    public Texture? Paintwork { get; private set; }

    public ReadOnlySpan<MeshVertex> Vertices => _vertices;

    /// <summary>The triangles without the outline's.</summary>
    public ReadOnlySpan<ushort> Surface => _indices.AsSpan(0, SurfaceIndexCount);

    public ReadOnlySpan<ushort> Outline => _indices.AsSpan(SurfaceIndexCount);

    /// <summary>What the graphics device knows it by; uploaded at first use.</summary>
    public int Handle => _handle != 0 ? _handle : _handle = World.Current.Device.Graphics3D.MakeMesh(_vertices, _indices);

    /// <summary>Several as one, which is drawn in one call.</summary>
    public static Mesh Join(IReadOnlyList<Mesh> parts)
    {
        var vertices = new MeshVertex[parts.Sum(static part => part.VertexCount)];
        var indices = new ushort[parts.Sum(static part => part.IndexCount)];
        var surface = parts.Sum(static part => part.SurfaceIndexCount);
        var vertex = 0;
        var inner = 0;
        var outer = surface;
        foreach (var part in parts)
        {
            part._vertices.CopyTo(vertices, vertex);
            for (var i = 0; i < part.IndexCount; i++)
                indices[i < part.SurfaceIndexCount ? inner++ : outer++] = (ushort)(vertex + part._indices[i]);
            vertex += part.VertexCount;
        }
        return new Mesh(vertices, indices, surface)
        {
            Paintwork = parts.Select(static part => part.Paintwork).FirstOrDefault(static one => one != null),
        };
    }

    /// <summary>The same shape elsewhere.</summary>
    public Mesh Moved(in Matrix4x4 matrix)
    {
        var vertices = (MeshVertex[])_vertices.Clone();
        foreach (ref var vertex in vertices.AsSpan())
        {
            vertex.Position = Vector3.Transform(vertex.Position, matrix);
            var normal = Vector3.TransformNormal(
                new((sbyte)vertex.Normal, (sbyte)(vertex.Normal >> 8), (sbyte)(vertex.Normal >> 16)),
                matrix);
            if (normal != Vector3.Zero)
                vertex.Normal = MeshVertex.PackDirection(Vector3.Normalize(normal), isOutline: vertex.Normal >> 24 != 0);
        }
        return new Mesh(vertices, [.. _indices], SurfaceIndexCount) { Name = Name, Paintwork = Paintwork };
    }

    /// <summary>The same shape on another rig.</summary>
    /// <param name="bones">For each bone of the old rig its number in the new one.</param>
    public Mesh WithBones(ReadOnlySpan<byte> bones)
    {
        var vertices = (MeshVertex[])_vertices.Clone();
        foreach (ref var vertex in vertices.AsSpan())
            vertex.Bones = vertex.Bones & 0xFFFF0000 | bones[(byte)vertex.Bones] | (uint)bones[(byte)(vertex.Bones >> 8)] << 8;
        return new Mesh(vertices, [.. _indices], SurfaceIndexCount) { Name = Name, Paintwork = Paintwork };
    }

    public byte[] ToBytes()
    {
        var stream = new MemoryStream();
        stream.Write(MemoryMarshal.AsBytes<int>([Magic, _vertices.Length, _indices.Length, SurfaceIndexCount]));
        stream.Write(MemoryMarshal.AsBytes<MeshVertex>(_vertices));
        stream.Write(MemoryMarshal.AsBytes<ushort>(_indices));
        return stream.ToArray();
    }

    public static Mesh FromBytes(string name, ReadOnlySpan<byte> bytes)
    {
        var head = bytes.Length < 16 ? default : MemoryMarshal.Cast<byte, int>(bytes[..16]);
        if (head.IsEmpty || head[0] != Magic || head[1] is < 0 or > MaxVertices || head[2] < 0
            || bytes.Length != 16 + (long)head[1] * MeshVertex.Size + (long)head[2] * 2)
            throw new InvalidDataException($"{name} is no mesh");
        var indices = 16 + head[1] * MeshVertex.Size;
        return new Mesh(
            MemoryMarshal.Cast<byte, MeshVertex>(bytes[16..indices]).ToArray(),
            MemoryMarshal.Cast<byte, ushort>(bytes[indices..]).ToArray(), head[3]) { Name = name };
    }

    internal static Func<Asset> Read(ObjectData data)
    {
        var mesh = FromBytes(data.Name, data.Bytes());
        return () =>
        {
            if (data.Values.ContainsKey("needs"))
            {
                mesh.Paintwork = data.Reference<Texture>("needs");
                mesh.Hold(mesh.Paintwork);
            }
            return mesh;
        };
    }

    int PutPicturesFirst()
    {
        if (!Array.Exists(_vertices, static vertex => vertex.HasLeaf))
            return 0;
        var pictures = new List<ushort>();
        var plain = new List<ushort>();
        for (var i = 0; i < SurfaceIndexCount; i += 3)
            (_vertices[_indices[i + 2]].HasLeaf ? pictures : plain).AddRange(_indices.AsSpan(i, 3));
        pictures.CopyTo(_indices);
        plain.CopyTo(_indices, pictures.Count);
        return pictures.Count;
    }

    /// <summary>
    /// Most is seen from above, so roofs come before the floors that they hide and that needn't be painted then. Neighbours stay
    /// together, or their corners would be worked out more than once.
    /// </summary>
    void PutHighFirst(Span<ushort> part)
    {
        const int most = 96;
        if (part.Length <= most)
            return;
        var old = part.ToArray();
        var runs = new (float Depth, int Start)[(old.Length + most - 1) / most];
        for (var i = 0; i < runs.Length; i++)
        {
            var height = 0f;
            foreach (var corner in Run(i * most))
                height += _vertices[corner].Position.Y;
            runs[i] = (-height / Run(i * most).Length, i * most);
        }
        Array.Sort(runs);
        foreach (var (_, start) in runs)
        {
            Run(start).CopyTo(part);
            part = part[Run(start).Length..];
        }

        ReadOnlySpan<ushort> Run(int start) => old.AsSpan(start, Math.Min(most, old.Length - start));
    }

    protected override void Free()
    {
        if (_handle != 0)
            World.Current.Device.Graphics3D.FreeMesh(_handle);
        _handle = 0;
    }
}
