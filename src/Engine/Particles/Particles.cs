using System.Numerics;

namespace Engine;

/// <summary>Where particles begin. All shapes lie around the object and are as large as the shape's size says.</summary>
public enum EmitShape
{
    Point,
    /// <summary>A ball; particles fly outward.</summary>
    Sphere,
    /// <summary>A level disc, or one that faces the player in the UI; particles fly outward.</summary>
    Circle,
    /// <summary>A box; particles fly up.</summary>
    Box,
    /// <summary>The surface of a mesh; particles fly away from it.</summary>
    Mesh,

    /// <summary>A picture that stands on the object, as high as the shape; particles fly up.</summary>
    Sprite,
}

/// <summary>
/// Small pictures that fly, grow and fade, in the world or, on an object of the UI, on the canvas. There a metre is a
/// unit of the canvas. Pairs of numbers are the least and the most for each particle.
/// </summary>
public sealed class Particles : Renderer, IUpdate, IDrawnInUI
{
    readonly ParticleCloud _cloud = new();
    Vector3 _last;
    double _age, _due;
    bool _isEmitting;

    /// <summary>Null for plain squares.</summary>
    [Field] public Sprite? Sprite { get; set; }
    [Field] public bool IsAdditive { get; set; }

    /// <summary>Particles a second, and for each metre that the object moves.</summary>
    [Field] public float Rate { get; set; } = 10;
    [Field] public float RateByDistance { get; set; }

    /// <summary>How many come at once at the start.</summary>
    [Field] public int Burst { get; set; }

    /// <summary>No more live at a time.</summary>
    [Field] public int Most { get; set; } = 200;

    /// <summary>Seconds after which no more come; 0 for never.</summary>
    [Field] public float Duration { get; set; }

    [Field] public bool PlaysAtOnce { get; set; } = true;

    /// <summary>The playback speed.</summary>
    [Field] public float Speed { get; set; } = 1;
    [Field] public Clock Clock { get; set; }

    [Field] public EmitShape Shape { get; set; }
    [Field] public Vector3 ShapeSize { get; set; } = Vector3.One;

    /// <summary>For <see cref="EmitShape.Mesh"/>; unless set, that of the model or figure beside it.</summary>
    [Field] public Mesh? ShapeMesh { get; set; }

    /// <summary>For <see cref="EmitShape.Sprite"/>.</summary>
    [Field] public Sprite? ShapeSprite { get; set; }

    /// <summary>Seconds.</summary>
    [Field] public Vector2 Life { get; set; } = new(1, 1.5f);

    /// <summary>At the start, in metres.</summary>
    [Field] public Vector2 Size { get; set; } = new(0.1f, 0.2f);

    /// <summary>How much of its size is left at the end; above 1 it grows.</summary>
    [Field] public float Growth { get; set; } = 1;

    /// <summary>Metres a second, away from the shape.</summary>
    [Field] public Vector2 Push { get; set; } = new(0.5f, 1);

    /// <summary>Added to every particle's speed.</summary>
    [Field] public Vector3 Wind { get; set; }

    /// <summary>Downwards; negative ones rise.</summary>
    [Field] public float Gravity { get; set; }

    /// <summary>The part of the speed that is lost in a second.</summary>
    [Field] public float Drag { get; set; }

    /// <summary>Degrees at the start and degrees a second, either way.</summary>
    [Field] public float Angle { get; set; }
    [Field] public float Spin { get; set; }

    /// <summary>Colours of a particle's life; it fades in and out besides.</summary>
    [Field] public Color From { get; set; } = Color.White;
    [Field] public Color To { get; set; } = Color.White;

    /// <summary>Particles move with the object; else they stay where they were when it moves on.</summary>
    [Field] public bool IsLocal { get; set; }

    /// <summary>They lie level, as rings on water do, instead of facing the camera.</summary>
    [Field] public bool IsLevel { get; set; }

    /// <summary>
    /// Above 0 their right edge leads the way, as an arrow's point does, and they are so many times as long as they are
    /// wide.
    /// </summary>
    [Field] public float Stretch { get; set; }

    public int Count => _cloud.Count;

    /// <summary>More may come, or some still fly.</summary>
    public bool IsPlaying => _isEmitting || Count > 0;

    public override int Order => FrameOrder.Animation + 2;
    public override bool IsClear => true;
    public override Bounds Area => _cloud.Bounds is var bounds && IsLocal ? bounds.Transform(Transform.LocalToWorld) : bounds;

    bool IsInUI => Transform is UIRect;

    [Callable]
    public void Play()
    {
        _isEmitting = true;
        _age = 0;
        _due = 0;
        _last = Transform.Position;
        Emit(Burst);
    }

    /// <summary>No more come; what flies flies on.</summary>
    [Callable]
    public void Stop() => _isEmitting = false;

    public void Clear() => _cloud.Clear();

    public void Emit(int count)
    {
        for (var most = Math.Min(Most, DrawQuality.Current.MostParticles); count > 0 && Count < most; count--)
            _cloud.Add(this);
    }

    public void Update()
    {
        var seconds = Clock.Delta(Transform) * Speed;
        _cloud.Step(this, (float)seconds);
        if (!_isEmitting || seconds <= 0)
            return;
        _age += seconds;
        _due += Rate * seconds + RateByDistance * Vector3.Distance(Transform.Position, _last);
        _last = Transform.Position;
        Emit((int)_due);
        _due -= (int)_due;
        if (Duration > 0 && _age >= Duration)
            Stop();
    }

    public override void Draw(SpaceList list)
    {
        var place = IsLocal ? Transform.LocalToWorld : Matrix4x4.Identity;
        var texture = Sprite?.Texture.Handle ?? 0;
        foreach (ref readonly var particle in _cloud.All)
        {
            var quad = list.AddQuad(texture, IsAdditive);
            var middle = Vector3.Transform(particle.Place, place);
            var (right, up) = IsLevel
                ? particle.Axes(Vector3.UnitX, Vector3.UnitZ, Growth)
                : particle.Axes(list.View.Right, list.View.Up, Growth);
            if (Stretch > 0)
                (right, up) = Along(particle, Vector3.Cross(list.View.Right, list.View.Up));
            Quads.Fill(
                quad,
                middle - right - up,
                middle + right - up,
                middle + right + up,
                middle - right + up,
                Quads.UvOf(Sprite),
                ColorOf(particle).Packed);
        }
    }

    public void Draw(UIPainter painter)
    {
        if (!IsInUI)
            return;
        // What stays behind as the object moves was noted in the space of the canvas.
        var place = IsLocal ? Matrix4x4.Identity : Transform.WorldToLocal;
        var uv = Quads.UvOf(Sprite);
        painter.Material = IsAdditive ? Material.Additive : null;
        foreach (ref readonly var particle in _cloud.All)
        {
            var at = Vector3.Transform(particle.Place, place);
            var (right, up) = particle.Axes(Vector3.UnitX, Vector3.UnitY, Growth);
            var color = painter.Fade(ColorOf(particle));
            painter.Add(
                Sprite?.Texture,
                Corner(at - right - up, uv.X, uv.W),
                Corner(at + right - up, uv.Z, uv.W),
                Corner(at + right + up, uv.Z, uv.Y),
                Corner(at - right + up, uv.X, uv.Y));

            Vertex Corner(Vector3 point, float u, float v) => new(new Vector2(point.X, point.Y), new Vector2(u, v), color);
        }
        painter.Material = null;
    }

    protected override void OnEnable()
    {
        if (!IsInUI)
            base.OnEnable();
        if (PlaysAtOnce)
            Play();
    }

    protected override void OnDisable()
    {
        if (!IsInUI)
            base.OnDisable();
        Stop();
        Clear();
    }

    (Vector3 Right, Vector3 Up) Along(in Particle particle, Vector3 sight)
    {
        var way = Vector3.Normalize(particle.Speed + Wind);
        return particle.Axes(way * Stretch, Vector3.Normalize(Vector3.Cross(sight, way)), Growth);
    }

    Color ColorOf(in Particle particle)
    {
        var part = particle.Age / particle.Life;
        var shown = MathF.Min(1, MathF.Min(part * 8, (1 - part) * 3));
        var color = Color.Lerp(From, To, part) * Tint;
        return color.WithAlpha(color.A * shown);
    }
}
