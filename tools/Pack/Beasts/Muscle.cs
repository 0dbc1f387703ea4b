using System.Numerics;
using Engine;

namespace Pack.Beasts;

/// <summary>A round, tapered piece of a body between two places, with the colour and the bones that the skin over it takes.</summary>
/// <param name="Thick">Half its height at the first place.</param>
/// <param name="Thin">The same at the second.</param>
readonly record struct Muscle(Vector3 From, Vector3 To, float Thick, float Thin, int Bone, Color Color)
{
    /// <summary>What its second place follows.</summary>
    public int LastBone { get; init; } = Bone;

    /// <summary>Half its width, as a part of half its height.</summary>
    public float Width { get; init; } = 1;

    /// <summary>How softly it passes into what it lies on, as a part of its thickness.</summary>
    public float Softness { get; init; } = 0.9f;

    /// <summary>How far a place is from its surface, below 0 inside; how far along it, from 0 to 1; and how thick it is there.</summary>
    public (float Distance, float Along, float Radius) Near(Vector3 place)
    {
        var way = To - From;
        var off = place - From;
        var length = way.LengthSquared();
        var along = length < 1e-9f ? 0 : Math.Clamp(Vector3.Dot(off, way) / length, 0, 1);
        off -= way * along;
        off.X /= Width;
        var radius = float.Lerp(Thick, Thin, along);
        return ((off.Length() - radius) * MathF.Min(Width, 1), along, radius);
    }
}
