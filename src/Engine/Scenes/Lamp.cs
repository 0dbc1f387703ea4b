using System.Numerics;

namespace Engine;

/// <summary>Warm light around a place, without shadows. It shines for the cameras whose <see cref="Light"/> is near.</summary>
public sealed class Lamp : Behaviour
{
    /// <summary>In one picture.</summary>
    public const int Most = 8;

    /// <summary>Farther from a light than this, it belongs to another stage.</summary>
    const float Stage = 200;

    static readonly Static<List<Lamp>> s_lit = new(() => []);

    [Field] public Color Color { get; set; } = new(1, 0.62f, 0.3f);
    [Field] public float Intensity { get; set; } = 1;

    /// <summary>Where its light ends, in m.</summary>
    [Field] public float Reach { get; set; } = 4;

    /// <returns>How many numbers were written; see <see cref="CameraView.Lamps"/>.</returns>
    internal static int Gather(Light? light, Span<Vector4> numbers)
    {
        var count = 0;
        foreach (var lamp in s_lit.Value)
        {
            var place = lamp.Transform.Position;
            if (light == null
                || count == numbers.Length
                || Vector3.Distance(place, light.Transform.Position) > Stage
                || !Scene.IsShownAt(lamp.Transform))
                continue;
            var moment = (float)(Time.Now % 3600) + count;
            var flicker = 1 + 0.04f * MathF.Sin(moment * 7) + 0.03f * MathF.Sin(moment * 11.3f);
            numbers[count++] = new Vector4(place, lamp.Reach);
            numbers[count++] = new Vector4(lamp.Color.R, lamp.Color.G, lamp.Color.B, 0) * lamp.Intensity * flicker;
        }
        return count;
    }

    protected override void OnEnable() => s_lit.Value.Add(this);
    protected override void OnDisable() => s_lit.Value.Remove(this);
}
