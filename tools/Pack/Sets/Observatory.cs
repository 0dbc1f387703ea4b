using System.Numerics;
using Engine;
using Pack.Figurines;
using static Pack.Sets.Decor;

namespace Pack.Sets;

/// <summary>What stands where the stars are asked.</summary>
static class Observatory
{
    static readonly Color s_night = Color.Parse("#27357E");

    /// <summary>Three round steps up to 0.9 m, 4.4 m across, with a stem whose bowl is 1.6 m high.</summary>
    public static void Altar(Clay c)
    {
        for (var i = 0; i < 3; i++)
        {
            var radius = 2.2f - i * 0.45f;
            var foot = i * 0.3f;
            c.Surface(i == 1 ? new Glaze(s_night, MeshPaint.Gloss, Border, Glaze.Band) : Marble, 40, 1, (u, v) =>
                Around(u, radius) + Vector3.UnitY * (foot + 0.3f * (1 - v)));
            Plate(c, i == 2 ? new Glaze(s_night, MeshPaint.Gloss, Roundel) : new Glaze(Marble, Leaf: Roundel), foot + 0.3f, radius);
            Hoop(c, Gold, Vector3.UnitY * (foot + 0.3f), radius, 0.035f);
        }
        c.At(new(0, 0.9f, 0), () => c.Lathe(Gold, (0.5f, 0), (0.2f, 0.14f), (0.11f, 0.36f), (0.2f, 0.55f), (0.44f, 0.7f)));
    }

    /// <summary>A band with eight studs about the y axis, 2 m across. Several in one another make a sphere that turns.</summary>
    public static void Orbit(Clay c)
    {
        Hoop(c, Gold, Vector3.UnitY * 0.04f, 1, 0.028f);
        Hoop(c, Gold, Vector3.UnitY * -0.04f, 1, 0.028f);
        for (var i = 0; i < 8; i++)
            c.Bead(new Glaze(Color.Parse("#DFF4FF"), MeshPaint.Glow).Bare, Around(i / 8f, 1), 0.06f);
    }

    /// <summary>A globe of light, 1 m across, around its origin.</summary>
    public static void Orb(Clay c) => c.Bead(new Glaze(Color.White, MeshPaint.Glow).Bare, default, 0.5f);

    static Vector3 Around(float turn, float radius) => new Vector3(MathF.Sin(turn * MathF.Tau), 0, MathF.Cos(turn * MathF.Tau)) * radius;

    static void Plate(Clay c, Glaze glaze, float height, float radius) =>
        c.At(new(0, height, 0), () => c.Disc(glaze, default, radius), new(-90, 0, 0));

    // Rounder than the kit's rings, which are small.
    static void Hoop(Clay c, Glaze glaze, Vector3 middle, float radius, float thickness) => c.Surface(glaze.Bare, 6, 48, (u, v) =>
        middle + Around(v, radius + thickness * MathF.Cos(u * MathF.Tau)) + Vector3.UnitY * thickness * MathF.Sin(u * MathF.Tau));
}
