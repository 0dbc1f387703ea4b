using System.Numerics;
using Pack.Figurines;
using static Pack.Figurines.Profile;

namespace Pack.Sets;

/// <summary>How a petal or a leaf grows from the origin, upwards and towards -z.</summary>
/// <param name="Width">Half of it, as a part of the length.</param>
/// <param name="From">How far it leans at its foot, in degrees, and</param>
/// <param name="To">at its tip.</param>
sealed record Petal(float Length, float Width, float From, float To)
{
    const float Thick = 0.011f, Radian = 180 / MathF.PI;

    /// <summary>Where it is widest, from its foot to its tip.</summary>
    public float Belly { get; init; } = 0.6f;

    /// <summary>1 for a pointed tip; a round one has less.</summary>
    public float Tip { get; init; } = 0.6f;

    /// <summary>How far its sides rise.</summary>
    public float Cup { get; init; } = 0.4f;

    /// <summary>How far its rim waves.</summary>
    public float Ruffle { get; init; }

    /// <summary>How far from the origin it begins.</summary>
    public float Foot { get; init; }

    public int Fineness { get; init; } = 7;

    public void Shape(Clay c, Glaze glaze, float chance = 0) => c.Surface(
        glaze,
        Fineness * 2,
        Fineness,
        (u, v) => At(Cos(u * 360), 1 - MathF.Pow(1 - v, 1.5f), Sin(u * 360) * Thick, chance),
        (u, v) => new Vector2(0.5f + 0.49f * Cos(u * 360), 1 - v),
        (_, v) => 0.7f + 0.3f * Step(0, 0.5f, v),
        // So thin that light from above shines through.
        normal => Vector3.Normalize(normal + Vector3.UnitY * 0.6f));

    /// <summary>A ring of them around the y axis, no two alike.</summary>
    public void Ring(Clay c, Glaze glaze, int count, float first = 0, float uneven = 0)
    {
        for (var i = 0; i < count; i++)
        {
            var (chance, other) = (Sin(i * 137.5f + first * 7), Sin(i * 222 + first * 3));
            var own = this with
            {
                Length = Length * (1 + uneven * chance), From = From + uneven * 45 * other, To = To + uneven * 70 * chance,
            };
            c.At(default, () => own.Shape(c, glaze, i * 77 + first), new(0, first + i * 360f / count + uneven * 40 * other, 0));
        }
    }

    Vector3 At(float across, float along, float off, float chance)
    {
        var bend = (To - From) * along;
        var (away, up) = MathF.Abs(bend) < 0.5f
            ? (Sin(From) * along, Cos(From) * along)
            : ((Cos(From) - Cos(From + bend)) * Radian / bend * along, (Sin(From + bend) - Sin(From)) * Radian / bend * along);
        var half = Width * MathF.Pow(MathF.Max(Sin(180 * MathF.Pow(along, MathF.Log(0.5f) / MathF.Log(Belly))), 0), Tip);
        var rise = off
            + Cup * across * across * half
            + Ruffle * along * along * (Sin(across * 260 + chance * 50) + 0.35f * Sin(across * 540 + chance * 90));
        return new Vector3(across * half, up + rise * Sin(From + bend), -away + rise * Cos(From + bend)) * Length - Vector3.UnitZ * Foot;
    }
}
