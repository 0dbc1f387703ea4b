using System.Numerics;

namespace Client.Features.City;

/// <summary>A bird that circles around where it was put. Its mesh has raised wings, which beat as it grows flat and high again.</summary>
[TemplateComponent]
public sealed class Soarer : Behaviour, IUpdate
{
    [Field] public float Radius { get; set; } = 6;

    /// <summary>Metres a second.</summary>
    [Field] public float Speed { get; set; } = 1.6f;

    /// <summary>Seconds that it is ahead of others.</summary>
    [Field] public float Ahead { get; set; }

    Vector3 _middle, _scale;

    public void Update()
    {
        var time = (float)((Time.Now + Ahead) % 86400);
        var (sin, cos) = MathF.SinCos(time * Speed / Radius);
        Transform.LocalPosition = _middle + new Vector3(cos * Radius, 0.3f * MathF.Sin(time * 0.7f), sin * Radius * 0.6f);
        Transform.LocalRotation = Angles.Look(new Vector3(-sin, 0, cos * 0.6f), Vector3.UnitY);
        // A few strokes, then it glides.
        var beat = Math.Clamp(MathF.Sin(time * 0.9f + Ahead) * 3, 0, 1);
        Transform.LocalScale = _scale with { Y = _scale.Y * (0.45f + 0.75f * beat * MathF.Sin(time * 9)) };
    }

    protected override void OnCreate()
    {
        _middle = Transform.LocalPosition;
        _scale = Transform.LocalScale;
    }
}
