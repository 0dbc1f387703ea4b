using System.Numerics;
using Engine;

namespace Pack.Models;

/// <summary>A triangle on its way into a mesh, clockwise as seen from outside.</summary>
readonly record struct Facet(Vector3 A, Vector3 B, Vector3 C, Color Color, Pen Pen)
{
    public Vector3 Normal => Vector3.Cross(B - A, C - A);

    /// <summary>Of the paintwork; 0 for none.</summary>
    public int Leaf { get; init; }

    /// <summary>Where on the leaf, or on its picture, each corner lies.</summary>
    public (Vector2 A, Vector2 B, Vector2 C) Uv { get; init; }

    /// <summary>Gives each corner a colour of its own, by its place.</summary>
    public Func<Vector3, Color>? Blend { get; init; }

    public Color ColorAt(Vector3 corner) => Blend?.Invoke(corner) ?? Color;
}

/// <summary>How what is drawn next turns out, but for its colour.</summary>
/// <param name="Paint">What gives it its colour.</param>
/// <param name="HasOutline">Not for ground, water and other sheets.</param>
/// <param name="Sway">How far the wind moves it, in m.</param>
/// <param name="Bone">What it hangs on.</param>
/// <param name="Joint">Takes the place of the bone where a shape bends.</param>
/// <param name="IsSmooth">Its faces pass softly into each other.</param>
/// <param name="Side">Smooth faces of different sides meet in an edge.</param>
readonly record struct Pen(
    MeshPaint Paint = MeshPaint.Own,
    bool HasOutline = true,
    float Sway = 0,
    int Bone = 0,
    Joint? Joint = null,
    bool IsSmooth = false,
    int Side = 0)
{
    public static readonly Pen Plain = new(MeshPaint.Own);
}

/// <summary>Which two bones a corner follows, and how much the second, by its place.</summary>
sealed record Joint(Func<Vector3, (int First, int Second, float Share)> At)
{
    /// <summary>Follows the one bone at one height and the other at another.</summary>
    public static Joint Between(int lower, float from, int upper, float to) =>
        new(place => (lower, upper, Math.Clamp((place.Y - from) / (to - from), 0, 1)));

    /// <summary>What has no bones is moved by the wind instead, here the more the lower it hangs.</summary>
    public static Joint Flying(float from) => new(place => ((int)(10 * (from - place.Y)), 0, 0));
}

/// <summary>
/// Puts shapes together from few flat faces. All sizes are in m; y is up, and what has a face looks towards -z.
/// </summary>
sealed class Sculptor
{
    readonly List<Facet> _facets = [];
    readonly Random _random = new(7);

    public IReadOnlyList<Facet> Facets => _facets;
    public Matrix4x4 Place { get; private set; } = Matrix4x4.Identity;
    public Material Color { get; set; } = Engine.Color.White;
    public Pen Pen { get; set; } = Pen.Plain;

    /// <summary>Each face is a little lighter or darker than its neighbours by up to this part.</summary>
    public float Grain { get; set; } = 0.025f;

    /// <summary>For what is seen from afar only: soft, of one tone, and open where nobody looks.</summary>
    public bool IsRough { get; init; }

    /// <summary>Shows what it is built of, which needs the paintwork of <see cref="Craft"/>.</summary>
    public bool IsBuilt { get; init; }

    /// <summary>The same row of numbers for a shape on every machine.</summary>
    public Random Random => _random;

    public float Between(float low, float high) => low + (high - low) * _random.NextSingle();

    /// <summary>Draws elsewhere, turned and stretched.</summary>
    public void At(Vector3 position, Action draw, Vector3 euler = default, Vector3? scale = null)
    {
        var place = Place;
        var pen = Pen;
        var color = Color;
        var inner = Matrix4x4.CreateScale(scale ?? Vector3.One) * Matrix4x4.CreateFromQuaternion(Angles.FromEuler(euler));
        inner.Translation = position;
        Place = inner * place;
        draw();
        Place = place;
        Pen = pen;
        Color = color;
    }

    public void At(float x, float y, float z, Action draw) => At(new Vector3(x, y, z), draw);

    /// <summary>Draws once as it is and once mirrored from left to right.</summary>
    public void Twice(Action<int> draw)
    {
        for (var side = -1; side <= 1; side += 2)
        {
            var index = side;
            draw(index);
        }
    }

    public void Triangle(Vector3 a, Vector3 b, Vector3 c)
    {
        var lay = Flat(Vector3.Cross(b - a, c - a));
        Triangle(a, b, c, (lay(a), lay(b), lay(c)));
    }

    void Triangle(Vector3 a, Vector3 b, Vector3 c, (Vector2 A, Vector2 B, Vector2 C) uv)
    {
        (a, b, c) = (Vector3.Transform(a, Place), Vector3.Transform(b, Place), Vector3.Transform(c, Place));
        if (Vector3.Cross(b - a, c - a).LengthSquared() < 1e-12f)
            return;
        if (Place.GetDeterminant() < 0)
            (b, c, uv) = (c, b, (uv.A, uv.C, uv.B));
        _facets.Add(new Facet(a, b, c, Tint(IsRough ? 1 : 1 + Between(-Grain, Grain)), IsRough ? Pen with { IsSmooth = true } : Pen)
        {
            Leaf = Leaf, Uv = uv,
        });
    }

    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        if (Craft.IsWhole(Leaf) || Craft.IsBand(Leaf))
        {
            var times = Craft.IsWhole(Leaf) ? 1 : MathF.Max(1, MathF.Round(Vector3.Distance(a, d) / Craft.SizeOf(Leaf)));
            Quad(a, b, c, d, new(times, 1), new(times, 0), default, new(0, 1));
            return;
        }
        var lay = Leaf == Craft.Wood ? AlongGrain(b - a, d - a) : Flat(Vector3.Cross(c - a, d - b));
        Quad(a, b, c, d, lay(a), lay(b), lay(c), lay(d));
    }

    /// <summary>The corners lie on these places of the leaf, or of the picture.</summary>
    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector2 onA, Vector2 onB, Vector2 onC, Vector2 onD)
    {
        var grain = Grain;
        var color = Color;
        Color = color with { Color = Tint(IsRough ? 1 : 1 + Between(-Grain, Grain)) };
        Grain = 0;
        // Along the shorter diagonal, so that bent faces stay smooth.
        if (Vector3.DistanceSquared(a, c) <= Vector3.DistanceSquared(b, d))
        {
            Triangle(a, b, c, (onA, onB, onC));
            Triangle(a, c, d, (onA, onC, onD));
        }
        else
        {
            Triangle(b, c, d, (onB, onC, onD));
            Triangle(b, d, a, (onB, onD, onA));
        }
        Color = color;
        Grain = grain;
    }

    /// <summary>A box on its bottom's middle; the top may be narrower.</summary>
    public void Box(float width, float height, float depth, float top = 1)
    {
        var (x, z) = (width / 2, depth / 2);
        Loft([Ring(x, z, 0), Ring(x * top, z * top, height)]);

        static Vector3[] Ring(float x, float z, float y) => [new(-x, y, -z), new(-x, y, z), new(x, y, z), new(x, y, -z)];
    }

    public void Box(Vector3 bottom, Vector3 size, float top = 1) => At(bottom, () => Box(size.X, size.Y, size.Z, top));

    /// <summary>A round shape by its radius at each height, from the bottom up.</summary>
    public void Lathe(int sides, params ReadOnlySpan<(float Radius, float Y)> profile)
    {
        var rings = new Vector3[profile.Length][];
        for (var i = 0; i < rings.Length; i++)
        {
            rings[i] = new Vector3[sides];
            for (var side = 0; side < sides; side++)
            {
                var (sin, cos) = MathF.SinCos((side + 0.5f) * MathF.Tau / sides);
                rings[i][side] = new Vector3(-sin * profile[i].Radius, profile[i].Y, -cos * profile[i].Radius);
            }
        }
        var pen = Pen;
        if (Leaf == Craft.Polish)
            Pen = pen with { IsSmooth = true };
        Wrap(rings);
        Close(rings);
        Pen = pen;
    }

    /// <summary>As above, standing on a point.</summary>
    public void Lathe(Vector3 foot, int sides, params ReadOnlySpan<(float Radius, float Y)> profile)
    {
        var place = Place;
        Place = Matrix4x4.CreateTranslation(foot) * place;
        Lathe(sides, profile);
        Place = place;
    }

    /// <summary>An upright shape by the middle, width and depth of its slices, from the bottom up.</summary>
    public void Tube(int sides, params ReadOnlySpan<(Vector3 Middle, float Width, float Depth)> slices)
    {
        var rings = new Vector3[slices.Length][];
        for (var i = 0; i < rings.Length; i++)
        {
            rings[i] = new Vector3[sides];
            for (var side = 0; side < sides; side++)
            {
                var (sin, cos) = MathF.SinCos((side + 0.5f) * MathF.Tau / sides);
                rings[i][side] = slices[i].Middle + new Vector3(-sin * slices[i].Width / 2, 0, -cos * slices[i].Depth / 2);
            }
        }
        Loft(rings);
    }

    /// <summary>A smooth ball around the middle.</summary>
    public void Ball(Vector3 middle, Vector3 size, int sides = 10, int slices = 7)
    {
        var rings = new (Vector3, float, float)[slices + 1];
        for (var i = 0; i <= slices; i++)
        {
            var (radius, y) = MathF.SinCos(i * MathF.PI / slices);
            rings[i] = (middle - Vector3.UnitY * y * size.Y / 2, radius * size.X, radius * size.Z);
        }
        var grain = Grain;
        var pen = Pen;
        Grain = 0;
        Pen = pen with { IsSmooth = true };
        Tube(sides, rings);
        Grain = grain;
        Pen = pen;
    }

    /// <summary>
    /// A skin over rings of corners, from the bottom up, each clockwise as seen from above; both ends are closed.
    /// </summary>
    public void Loft(IReadOnlyList<Vector3[]> rings, bool isClosed = true)
    {
        var count = rings[0].Length;
        for (var i = 0; i + 1 < rings.Count; i++)
            for (var k = 0; k < count; k++)
            {
                var next = (k + 1) % count;
                Quad(rings[i][next], rings[i + 1][next], rings[i + 1][k], rings[i][k]);
            }
        if (isClosed)
            Close(rings);
    }

    /// <summary>A skin around which the leaf goes a whole number of times.</summary>
    public void Wrap(IReadOnlyList<Vector3[]> rings)
    {
        var (count, size) = (rings[0].Length, Craft.SizeOf(Leaf));
        var around = rings.Max(ring => Vector3.Distance(ring[0], ring[1])) * count;
        var step = MathF.Max(1, MathF.Round(around / size)) / count;
        var low = 0f;
        for (var i = 0; i + 1 < rings.Count; i++)
        {
            var high = Craft.IsBand(Leaf) ? 1 : low + Vector3.Distance(rings[i][0], rings[i + 1][0]) / size;
            for (var k = 0; k < count; k++)
            {
                var next = (k + 1) % count;
                Quad(
                    rings[i][next],
                    rings[i + 1][next],
                    rings[i + 1][k],
                    rings[i][k],
                    new((k + 1) * step, 1 - low),
                    new((k + 1) * step, 1 - high),
                    new(k * step, 1 - high),
                    new(k * step, 1 - low));
            }
            low = Craft.IsBand(Leaf) ? 0 : high;
        }
    }

    void Close(IReadOnlyList<Vector3[]> rings)
    {
        if (!IsRough)
            Cap([.. rings[0].Reverse()]);
        Cap(rings[^1]);
    }

    /// <summary>A flat face, clockwise as seen from outside.</summary>
    public void Cap(Vector3[] ring)
    {
        var grain = Grain;
        Grain = 0;
        for (var i = 1; i + 1 < ring.Length; i++)
            Triangle(ring[0], ring[i], ring[i + 1]);
        Grain = grain;
    }

    int Leaf => IsBuilt ? Color.Leaf : Craft.None;

    Color Tint(float light) => Color.Color is var own ? new Color(own.R * light, own.G * light, own.B * light, own.A) : default;

    /// <summary>Lays the leaf on a plane, upright.</summary>
    Func<Vector3, Vector2> Flat(Vector3 normal)
    {
        if (Leaf == Craft.None)
            return static _ => default;
        normal = Vector3.Normalize(normal);
        var across = MathF.Abs(normal.Y) > 0.99f ? Vector3.UnitX : Vector3.Normalize(Vector3.Cross(normal, Vector3.UnitY));
        var down = Vector3.Cross(normal, across);
        var size = Craft.SizeOf(Leaf);
        return place => new Vector2(Vector3.Dot(place, across), Vector3.Dot(place, down)) / size;
    }

    /// <summary>The grain of wood follows the longer side.</summary>
    static Func<Vector3, Vector2> AlongGrain(Vector3 one, Vector3 other)
    {
        var (along, across) = one.LengthSquared() > other.LengthSquared() ? (one, other) : (other, one);
        along = Vector3.Normalize(along);
        across = Vector3.Normalize(across + along * 1e-4f);
        return place => new Vector2(Vector3.Dot(place, across), Vector3.Dot(place, along)) / Craft.SizeOf(Craft.Wood);
    }

    /// <summary>A beam along a path, with its own width and height at each point.</summary>
    public void Beam(float width, float height, params ReadOnlySpan<Vector3> path)
    {
        var rings = new Vector3[path.Length][];
        for (var i = 0; i < path.Length; i++)
        {
            var way = Vector3.Normalize(path[Math.Min(i + 1, path.Length - 1)] - path[Math.Max(i - 1, 0)]);
            var side = Vector3.Cross(MathF.Abs(way.Y) > 0.95f ? Vector3.UnitZ : Vector3.UnitY, way);
            side = Vector3.Normalize(side) * width / 2;
            var up = Vector3.Normalize(Vector3.Cross(way, side)) * height / 2;
            rings[i] = [path[i] + side - up, path[i] + side + up, path[i] - side + up, path[i] - side - up];
        }
        Loft(rings);
    }

    /// <summary>An uneven ball, as of leaves or stone.</summary>
    public void Blob(float width, float height, float depth, float roughness = 0.12f, int sides = 7)
    {
        ReadOnlySpan<float> heights = [-0.92f, -0.45f, 0.2f, 0.72f];
        var rings = new List<Vector3[]>();
        foreach (var y in heights)
        {
            var radius = MathF.Sqrt(1 - y * y);
            var ring = new Vector3[sides];
            for (var i = 0; i < sides; i++)
            {
                var (sin, cos) = MathF.SinCos((i + rings.Count * 0.5f) * MathF.Tau / sides);
                var rough = 1 + Between(-roughness, roughness);
                ring[i] = new Vector3(
                    -sin * radius * rough * width / 2,
                    (y + Between(-roughness, roughness) * 0.5f) * height / 2,
                    -cos * radius * rough * depth / 2);
            }
            rings.Add(ring);
        }
        Loft(rings, isClosed: false);
        var (bottom, top) = (new Vector3(0, -height / 2, 0), new Vector3(0, height / 2, 0));
        for (var i = 0; i < sides; i++)
        {
            var next = (i + 1) % sides;
            Triangle(rings[^1][next], top, rings[^1][i]);
            Triangle(bottom, rings[0][next], rings[0][i]);
        }
    }

    /// <summary>A shape along z by the middle, width and height of its slices, from behind to the front.</summary>
    public void Hull(int sides, params ReadOnlySpan<(Vector3 Middle, float Width, float Height)> slices)
    {
        var rings = new Vector3[slices.Length][];
        for (var i = 0; i < rings.Length; i++)
        {
            rings[i] = new Vector3[sides];
            for (var side = 0; side < sides; side++)
            {
                var (sin, cos) = MathF.SinCos((side + 0.5f) * MathF.Tau / sides);
                rings[i][side] = slices[i].Middle + new Vector3(-sin * slices[i].Width / 2, cos * slices[i].Height / 2, 0);
            }
        }
        Loft(rings);
    }

    /// <summary>Colours what the action draws by its height.</summary>
    public void Shade(Color low, Color high, float from, float to, Action draw) =>
        Recolor(draw, (color, middle) => color * Engine.Color.Lerp(low, high, Math.Clamp((middle.Y - from) / (to - from), 0, 1)));

    /// <summary>Gives each face that the action draws another colour, by its own and its middle.</summary>
    public void Recolor(Action draw, Func<Color, Vector3, Color> color)
    {
        var first = _facets.Count;
        draw();
        for (var i = first; i < _facets.Count; i++)
            _facets[i] = _facets[i] with { Color = color(_facets[i].Color, (_facets[i].A + _facets[i].B + _facets[i].C) / 3) };
    }

    /// <summary>Colours what the action draws by the places of its corners, so that faces pass softly into each other.</summary>
    public void Blend(Action draw, Func<Vector3, Color> color)
    {
        var first = _facets.Count;
        draw();
        for (var i = first; i < _facets.Count; i++)
            _facets[i] = _facets[i] with { Blend = color };
    }
}
