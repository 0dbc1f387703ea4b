using System.Numerics;

namespace Engine;

/// <summary>
/// Sunlight along the object's forward axis. A camera takes the nearest one, so that each stage can have its own.
/// </summary>
public sealed class Light : Behaviour
{
    [Field] public Color Color { get; set; } = new(1, 0.88f, 0.7f);
    [Field] public float Intensity { get; set; } = 0.76f;
    [Field] public bool HasShadows { get; set; } = true;

    /// <summary>What comes from the sky and from the ground, whatever the sun does.</summary>
    [Field] public Color Sky { get; set; } = new(0.56f, 0.58f, 0.7f);
    [Field] public Color Ground { get; set; } = new(0.5f, 0.43f, 0.41f);

    protected override void OnEnable() => Space.Current.Lights.Add(this);
    protected override void OnDisable() => Space.Current.Lights.Remove(this);
}
