/*
 * Keeps the living particles of one source packed at the front of an array that grows as needed.
 * Add draws a start and random values from the source's settings; Step ages and moves them, drops
 * the dead and measures Bounds anew, which Add and Clear leave alone. Places are in the source's
 * own space if it is local, otherwise in the world's.
 */
using System.Numerics;

namespace Engine;

struct Particle
{
    public Vector3 Place, Speed;
    /// <summary>
    /// Angle is in degrees and Spin in degrees per second. Life must be above zero, as Axes divides
    /// by it.
    /// </summary>
    public float Age, Life, Size, Angle, Spin;

    /// <summary>Half its width and height, turned.</summary>
    public readonly (Vector3 Right, Vector3 Up) Axes(Vector3 right, Vector3 up, float growth)
    {
        // Grows evenly from Size to Size * growth over the life, then is halved: size 2 and growth
        // 3 at half the life give 2.
        var size = Size * (1 + (growth - 1) * Age / Life) / 2;
        var (sin, cos) = MathF.SinCos(Angle * MathF.PI / 180);
        return ((right * cos + up * sin) * size, (up * cos - right * sin) * size);
    }
}

/// <summary>The particles of one source, in an array that is kept.</summary>
sealed class ParticleCloud
{
    /// <summary>
    /// The fixed seed makes the same calls give the same particles on each run.
    /// </summary>
    readonly Random _random = new(1);
    Particle[] _particles = [];

    public int Count { get; private set; }
    public Span<Particle> All => _particles.AsSpan(0, Count);

    /// <summary>Of all particles with their sizes.</summary>
    public Bounds Bounds { get; private set; }

    public void Clear() => Count = 0;

    public void Add(Particles source)
    {
        var (place, way) = Start(source);
        if (!source.IsLocal)
        {
            var toWorld = source.Transform.LocalToWorld;
            place = Vector3.Transform(place, toWorld);
            // Leaves out the translation but keeps the scale, so a source scaled up also throws
            // faster.
            way = Vector3.TransformNormal(way, toWorld);
        }
        if (Count == _particles.Length)
            Array.Resize(ref _particles, Math.Max(16, Count * 2));
        _particles[Count++] = new Particle
        {
            Place = place, Speed = way * Between(source.Push), Life = MathF.Max(0.01f, Between(source.Life)), Size = Between(source.Size),
            Angle = Either(source.Angle), Spin = Either(source.Spin),
        };
    }

    public void Step(Particles source, float seconds)
    {
        var kept = 0;
        // Drag is the share of speed lost per second, whatever the step: at 0.5, two steps of half
        // a second each keep 0.707, together 0.5.
        var drag = MathF.Pow(1 - Math.Clamp(source.Drag, 0, 0.999f), seconds);
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        // Survivors move forward in order; kept never passes i, so no unread particle is
        // overwritten.
        for (var i = 0; i < Count; i++)
        {
            var particle = _particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
                continue;
            particle.Speed = particle.Speed * drag - Vector3.UnitY * source.Gravity * seconds;
            // Wind moves the particle without entering its Speed, so drag doesn't wear it down.
            particle.Place += (particle.Speed + source.Wind) * seconds;
            particle.Angle += particle.Spin * seconds;
            // The full size rather than half covers the corners at any angle, and the larger of
            // start and end size covers any age.
            var reach = new Vector3(particle.Size * MathF.Max(1, source.Growth));
            (min, max) = (Vector3.Min(min, particle.Place - reach), Vector3.Max(max, particle.Place + reach));
            _particles[kept++] = particle;
        }
        Count = kept;
        Bounds = kept > 0 ? new Bounds(min, max) : default;
    }

    /// <summary>Where a particle begins and which way it goes, in the source's own space.</summary>
    (Vector3 Place, Vector3 Way) Start(Particles source)
    {
        var size = source.ShapeSize;
        switch (source.Shape)
        {
            case EmitShape.Sphere:
                var outward = Direction();
                // The cube root spreads starts evenly through the volume; without it they would
                // crowd at the centre.
                return (outward * size / 2 * MathF.Cbrt(_random.NextSingle()), outward);
            case EmitShape.Circle:
                var (sin, cos) = MathF.SinCos(_random.NextSingle() * MathF.Tau);
                outward = source.Transform is UIRect ? new Vector3(cos, sin, 0) : new Vector3(cos, 0, sin);
                // The square root does the same for an area: a draw of 0.25 lands at half the
                // radius.
                return (outward * size / 2 * MathF.Sqrt(_random.NextSingle()), outward);
            case EmitShape.Box:
                return (new Vector3(Either(size.X / 2), Either(size.Y / 2), Either(size.Z / 2)), Vector3.UnitY);
            // Without a usable mesh this falls to the default, a single point.
            case EmitShape.Mesh when ShapeOf(source) is { SurfaceIndexCount: > 0 } mesh:
                return OnSurface(mesh, size);
            case EmitShape.Sprite when source.ShapeSprite is { Size: var picture }:
                // Centred across but rising from the origin: a 200 by 100 picture at size 1 spans
                // x from -1 to 1 and y from 0 to 1.
                return (new Vector3(Either(size.X * picture.X / picture.Y / 2), size.Y * _random.NextSingle(), 0), Vector3.UnitY);
            default:
                return (Vector3.Zero, Direction());
        }
    }

    static Mesh? ShapeOf(Particles source) =>
        source.ShapeMesh ?? source.Object.Get<Model>()?.Mesh ?? source.Object.Get<Figure>()?.Mesh;

    (Vector3 Place, Vector3 Way) OnSurface(Mesh mesh, Vector3 scale)
    {
        // Picks among triangles with equal odds, whatever their area.
        var corners = mesh.Surface.Slice(_random.Next(mesh.SurfaceIndexCount / 3) * 3, 3);
        var a = mesh.Vertices[corners[0]].Position;
        var b = mesh.Vertices[corners[1]].Position;
        var c = mesh.Vertices[corners[2]].Position;
        var (u, v) = (_random.NextSingle(), _random.NextSingle());
        // Folds the far half of the parallelogram back into the triangle: (0.8, 0.7) becomes (0.2,
        // 0.3).
        if (u + v > 1)
            (u, v) = (1 - u, 1 - v);
        var normal = Vector3.Cross(b - a, c - a);
        // A triangle without area has no normal to normalize, so up stands in.
        return ((a + (b - a) * u + (c - a) * v) * scale, normal.LengthSquared() > 0 ? Vector3.Normalize(normal) : Vector3.UnitY);
    }

    Vector3 Direction()
    {
        // An even draw of the height, with the ring's radius fitted to it, gives directions spread
        // evenly over the sphere.
        var y = Either(1);
        var (sin, cos) = MathF.SinCos(_random.NextSingle() * MathF.Tau);
        return new Vector3(cos, 0, sin) * MathF.Sqrt(1 - y * y) + Vector3.UnitY * y;
    }

    float Between(Vector2 range) => range.X + (range.Y - range.X) * _random.NextSingle();
    /// <summary>
    /// From -most up to, but not including, most.
    /// </summary>
    float Either(float most) => most * (2 * _random.NextSingle() - 1);
}
