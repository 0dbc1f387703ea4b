/*
 * Moves an object among colliders by casting rays. Move works on the foot, the lowest point of the
 * capsule: it goes level in short steps, each pushed out of walls by OutOfWalls and then lifted,
 * let through or refused by Climb, and only then goes up or down. The Transform is written once,
 * at the end.
 */
using System.Numerics;

namespace Engine;

/// <summary>Moves its object as an upright capsule: it climbs slopes and steps, slides along walls and stops on the ground.</summary>
public sealed class CapsuleMover : Behaviour
{
    const float Skin = 0.02f;
    const int Feelers = 12;

    [Field] public float Radius { get; set; } = 0.3f;
    [Field] public float Height { get; set; } = 2;
    [Field] public Vector3 Center { get; set; } = Vector3.UnitY;

    /// <summary>In degrees; what is steeper is a wall.</summary>
    [Field] public float SlopeLimit { get; set; } = 45;

    [Field] public float StepHeight { get; set; } = 0.3f;
    [Field] public int Mask { get; set; } = Rays.AllLayers;

    /// <summary>It stood on something after its last move.</summary>
    public bool IsGrounded { get; private set; }

    float Reach => Radius * MathF.Abs(Transform.LocalScale.X);
    float Tall => Height * MathF.Abs(Transform.LocalScale.Y);
    float Step => StepHeight * MathF.Abs(Transform.LocalScale.Y);

    public void Move(Vector3 way)
    {
        // Turns the foot back into the pivot at the end, wherever Center lies.
        var toFoot = Transform.TransformPoint(Center - Vector3.UnitY * Height / 2) - Transform.Position;
        var foot = Transform.Position + toFoot;
        var level = way with { Y = 0 };
        // In steps that can't carry it through a wall.
        var steps = (int)MathF.Ceiling(level.Length() / MathF.Max(Reach / 2, Skin));
        // With a reach of 0.3, a level way of 0.5 takes 4 steps of 0.125; a purely vertical one
        // takes none.
        for (var i = 0; i < steps; i++)
            foot = Climb(foot, OutOfWalls(foot + level / steps));
        if (way.Y > 0)
            foot.Y += Rays.Cast(new Ray(foot + Vector3.UnitY * Tall, Vector3.UnitY), out var roof, Mask, way.Y) ? roof.Distance : way.Y;
        else if (way.Y < 0)
            foot.Y = GroundWithin(foot, -way.Y)?.Point.Y ?? foot.Y + way.Y;
        // Rising doesn't count as standing, even with the ground still within Skin.
        IsGrounded = way.Y <= 0 && GroundWithin(foot, Skin) != null;
        Transform.Position = foot - toFoot;
    }

    Vector3 OutOfWalls(Vector3 foot)
    {
        // The lowest ring lies just above Step, so that what can be climbed doesn't push.
        foreach (var height in (ReadOnlySpan<float>)[Step + Skin, Tall / 2, Tall - Reach])
            for (var i = 0; i < Feelers; i++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * i / Feelers);
                var way = new Vector3(sin, 0, cos);
                // The push is only the share along the wall's normal: a feeler at 60 degrees to it
                // that is 0.1 too deep moves the foot by 0.05.
                if (Rays.Cast(new Ray(foot + Vector3.UnitY * height, way), out var wall, Mask, Reach) && IsSteep(wall)
                    && wall.Normal with { Y = 0 } is var normal && normal.LengthSquared() > Skin)
                    foot +=
                        Vector3.Normalize(normal) * (Reach - wall.Distance) * MathF.Max(0, -Vector3.Dot(Vector3.Normalize(normal), way));
            }
        return foot;
    }

    Vector3 Climb(Vector3 from, Vector3 to)
    {
        // No hit means that the ground, if any, is lower than the foot; going down is left to
        // Move.
        if (GroundWithin(to, 0) is not { } ground)
            return to;
        return IsSteep(ground) ? from : ground.Point;
    }

    /// <summary>
    /// Starts Step above the foot, so ground higher than the foot by up to that is found too.
    /// </summary>
    RayHit? GroundWithin(Vector3 foot, float depth) =>
        Rays.Cast(new Ray(foot + Vector3.UnitY * Step, -Vector3.UnitY), out var hit, Mask, Step + depth) ? hit : null;

    /// <summary>
    /// For 45 degrees, a normal with Y below about 0.707 is steep; the margin keeps rounding from
    /// refusing a slope of just that angle.
    /// </summary>
    bool IsSteep(in RayHit hit) => hit.Normal.Y < MathF.Cos(float.DegreesToRadians(SlopeLimit)) - 1e-4f;
}
