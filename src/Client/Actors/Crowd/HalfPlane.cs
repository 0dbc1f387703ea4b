using System.Numerics;

namespace Client.Actors;

/// <summary>The velocities that reach at least so far in a direction.</summary>
/// <param name="Normal">Of length 1.</param>
public readonly record struct HalfPlane(Vector2 Normal, float Offset)
{
    /// <summary>How far a velocity is outside; negative within.</summary>
    public float Breach(Vector2 velocity) => Offset - Vector2.Dot(Normal, velocity);
}
