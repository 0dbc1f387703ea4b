using System.Numerics;
using Engine;

namespace Pack.Figurines;

/// <summary>Which two bones a place follows, and how much the second. Without bones the first is its sway in the wind.</summary>
delegate (int First, int Second, float Share) Hang(Vector3 place);

/// <summary>Shapes smooth, painted surfaces for what is seen from near. Sizes are in m, angles in degrees.</summary>
/// <param name="isFar">Shapes a quarter of the triangles, and nothing small: for shadows, and for what is seen from afar.</param>
sealed partial class Clay(bool isFar = false)
{
    const float SmallestFar = 0.03f;

    readonly List<MeshVertex> _vertices = [];
    readonly List<ushort> _surface = [], _outline = [];
    Matrix4x4 _place = Matrix4x4.Identity;

    public bool IsFar => isFar;

    public Hang Hang { get; set; } = _ => default;

    /// <summary>Shapes elsewhere, turned and stretched.</summary>
    public void At(Vector3 position, Action shape, Vector3 euler = default, Vector3? scale = null)
    {
        var place = _place;
        var hang = Hang;
        _place =
            Matrix4x4.CreateScale(scale ?? Vector3.One)
            * Matrix4x4.CreateFromQuaternion(Angles.FromEuler(euler))
            * Matrix4x4.CreateTranslation(position)
            * place;
        shape();
        _place = place;
        Hang = hang;
    }

    /// <summary>Shapes what lies towards +x, and the same mirrored; the action is told which, by 1 and -1.</summary>
    public void Both(Action<int> shape)
    {
        shape(1);
        At(default, () => shape(-1), scale: new Vector3(-1, 1, 1));
    }

    /// <summary>A surface by its place for two numbers from 0 to 1. Its outside is where it bulges.</summary>
    /// <param name="uv">Where on the leaf a point lies, if not as the glaze says.</param>
    /// <param name="shade">How much light gets to a point.</param>
    /// <param name="bend">Gives a point another normal.</param>
    /// <param name="outside">For what is flat.</param>
    public void Surface(Glaze glaze, int across, int along, Func<float, float, Vector3> at, Func<float, float, Vector2>? uv = null,
        Func<float, float, float>? shade = null, Func<Vector3, Vector3>? bend = null, Vector3 outside = default)
    {
        if (isFar)
        {
            across = Coarse(across);
            along = Coarse(along);
        }
        var grid = new Grid(across, along, (u, v) => Vector3.Transform(at(u, v), _place), Vector3.TransformNormal(outside, _place));
        if (isFar && Bounds.Around(grid.Points).Size.Length() < SmallestFar)
            return;
        uv ??= grid.Wrap(glaze.Tile);
        Add(_surface, isTurned: false, (point, normal, u, v) =>
            Corner(point, bend?.Invoke(normal) ?? normal, ColorAt(v).WithAlpha(shade?.Invoke(u, v) ?? 1), glaze.Paint, glaze.Leaf) with
            {
                Uv = MeshVertex.PackUv(uv(u, v)),
            });
        if (glaze.Lining is { } lining)
            Add(_surface, isTurned: true, (point, normal, _, _) =>
                Corner(point, -normal, lining.WithAlpha(0.85f), glaze.Paint == MeshPaint.Dye ? MeshPaint.Dye : MeshPaint.Own) with
                {
                    Position = point - normal * 0.003f,
                });
        if (glaze.HasOutline)
            Add(_outline, isTurned: true, (point, normal, _, v) =>
                Corner(point, normal, Ink(ColorAt(v))) with
                {
                    Normal = MeshVertex.PackDirection(normal, isOutline: true),
                });

        static int Coarse(int steps) => steps < 6 ? steps : steps / 2;

        Color ColorAt(float v) => glaze.Fade is { } fade ? Color.Lerp(glaze.Color, fade, Profile.Step(0.35f, 1, v)) : glaze.Color;

        void Add(List<ushort> indices, bool isTurned, Func<Vector3, Vector3, float, float, MeshVertex> corner)
        {
            var first = _vertices.Count;
            for (var i = 0; i < grid.Points.Length; i++)
                _vertices.Add(corner(grid.Points[i], grid.Normals[i], i % (across + 1) / (float)across, i / (across + 1) / (float)along));
            foreach (var (a, b, c) in grid.Triangles)
                indices.AddRange([(ushort)(first + a), (ushort)(first + (isTurned ? c : b)), (ushort)(first + (isTurned ? b : c))]);
        }
    }

    public Mesh ToMesh(string name, float scale = 1) =>
        _vertices.Count > Mesh.MaxVertices
            ? throw new InvalidDataException($"{name} has too many corners")
            : new Mesh(
                [.. _vertices.Select(vertex => vertex with { Position = vertex.Position * scale })],
                [.. _surface, .. _outline],
                _surface.Count)
            {
                Name = name,
            };

    MeshVertex Corner(Vector3 point, Vector3 normal, Color color, MeshPaint paint = MeshPaint.Own, int leaf = 0)
    {
        var (first, second, share) = Hang(point);
        return new MeshVertex
        {
            Position = point,
            Normal = MeshVertex.PackDirection(normal),
            Color = color.Packed,
            Bones = MeshVertex.PackBones(first, second, share, paint, leaf),
        };
    }

    static Color Ink(Color color) => new(color.R * 0.4f + 0.04f, color.G * 0.27f + 0.02f, color.B * 0.3f + 0.04f);
}
