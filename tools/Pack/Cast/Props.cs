/*
 * Models the thing in a person's right hand, upright along Y with the fist at the origin, so
 * negative heights lie below the fist. The public Shape binds the clay to the held bone and turns
 * the upright space into that of the grip, and the private one picks the parts by prop. Rod and
 * Shaft are shared by several props, and poles reach Butt below the fist, a length that Manners
 * uses too when it slides them.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using Pack.Models;
using static Pack.Figurines.Profile;

namespace Pack.Cast;

/// <summary>What a person holds, shaped upright with the fist at the origin.</summary>
sealed class Props(Clay c, Likeness who)
{
    /// <summary>How far a pole reaches below the fist.</summary>
    public const float Butt = 0.93f;

    static Glaze Steel => Glaze.Metal(Dyes.Silver);

    /// <summary>
    /// Manners grips these by the shaft, away from the body, and spares them the small movements of
    /// the hand. A new long prop has to be added here to be held that way.
    /// </summary>
    public static bool IsPole(Prop prop) => prop is Prop.Spear or Prop.Glaive or Prop.Staff or Prop.Hammer;

    public void Shape(Bones bones)
    {
        c.Hang = bones.On("held");
        // The inner turn comes first and spins the prop about its own length; the outer one then
        // lays its Y along the Z of the held bone, the axis that Manners takes for up.
        c.At(bones.Grip, () => c.At(default, Shape, new(0, 90, 0)), new(90, 0, 0));
    }

    void Shape()
    {
        // An empty hand matches no case and adds no clay.
        switch (who.Prop)
        {
            case Prop.Sword:
                Rod(Dyes.Leather, -0.08f, 0.05f, 0.014f);
                c.Bead(who.Metal, new(0, -0.09f, 0), 0.021f);
                c.Strand(who.Metal, [new(-0.06f, 0.075f, 0), new(0, 0.055f, 0), new(0.06f, 0.075f, 0)], [0.008f, 0.02f, 0.008f]);
                // The radii are spread along the line: the blade hardly narrows until the final 0
                // draws it to a point. The last number flattens it.
                c.Strand(Steel, [new(0, 0.06f, 0), new(0, 0.72f, 0)], [0.026f, 0.026f, 0.025f, 0.024f, 0.023f, 0.021f, 0], 0.25f);
                break;
            case Prop.Spear:
                Shaft(0.8f);
                // Starts where the shaft ends, so the bead there hides the joint.
                c.Strand(Steel, [new(0, 0.8f, 0), new(0, 1.1f, 0)], [0.012f, 0.04f, 0.022f, 0], 0.3f);
                break;
            case Prop.Glaive:
                Shaft(0.6f);
                c.Strand(
                    Steel,
                    [new(0, 0.6f, 0), new(0.025f, 0.8f, 0), new(0.015f, 0.98f, 0), new(-0.07f, 1.14f, 0)],
                    [0.03f, 0.052f, 0.066f, 0.05f, 0],
                    0.14f);
                break;
            case Prop.Hammer:
                // The shaft ends at 0.5, inside the head, whose underside is at 0.435.
                Rod(Dyes.Wood, -Butt, 0.5f, 0.02f);
                c.Ball(Glaze.Metal(Dyes.Silver.Darker(0.35f)), new(0, 0.56f, 0), new(0.13f, 0.125f, 0.13f));
                // Steps of 60 degrees are enough, for a ring turned by 180 falls on itself.
                for (var i = 0; i < 3; i++)
                    c.Ring(who.Metal, new(0, 0.56f, 0), 0.128f, 0.012f, new(90, i * 60, 0));
                break;
            case Prop.Staff:
                // The default in the middle is the origin, so the crooked staff still passes
                // through the fist.
                c.Strand(
                    Dyes.Wood,
                    [new(0, -Butt, 0), new(0.012f, -0.45f, 0), default, new(-0.015f, 0.3f, 0), new(0.03f, 0.52f, 0)],
                    [0.012f, 0.016f, 0.022f]);
                // The crook begins at 0.51, just below the staff's end at 0.52, so the two overlap
                // without a gap.
                c.Strand(
                    Dyes.Wood,
                    [new(0.03f, 0.51f, 0), new(0.02f, 0.62f, 0), new(-0.07f, 0.65f, 0), new(-0.11f, 0.57f, 0), new(-0.06f, 0.54f, 0)],
                    [0.022f, 0.03f, 0.014f]);
                c.Tassel(Dyes.Red, who.Jewel, new(-0.11f, 0.55f, 0), 0.17f);
                break;
            case Prop.Fan:
                Rod(Dyes.Wood, -0.07f, 0.09f, 0.007f);
                // The disc's lower edge is at 0.08 and the handle reaches 0.09, so they hold
                // together.
                c.Disc(new Glaze(Dyes.Linen, Leaf: Leaves.Painting) { Lining = Dyes.Linen }, new(0, 0.18f, 0), 0.1f);
                c.Ring(who.Metal, new(0, 0.18f, 0), 0.1f, 0.006f, new(90, 0, 0));
                c.Tassel(who.Accent, who.Jewel, new(0, -0.07f, 0), 0.1f);
                break;
            case Prop.Folding:
                // The leaf spans from 0.23 down to 0.1 along the ribs. Eight waves fold it, and
                // the shade uses the same wave, so light and dark stay on the pleats.
                c.Surface(
                    new Glaze(Dyes.Linen, Leaf: Leaves.Painting) { Lining = Dyes.Linen },
                    16,
                    2,
                    (u, v) => Rib(u, 0.23f - 0.13f * v) + Vector3.UnitZ * 0.004f * Cos(u * 360 * 8),
                    shade: (u, _) => 0.92f + 0.08f * Cos(u * 360 * 8),
                    outside: Vector3.UnitZ);
                // Only the first and last ribs, where i % 6 is 0, run the full 0.235 as guards.
                // Those between stop at 0.1, where the leaf begins. All start 0.02 past the pivot.
                for (var i = 0; i <= 6; i++)
                    c.Strand(Dyes.Leather, [Rib(i / 6f, -0.02f), Rib(i / 6f, i % 6 == 0 ? 0.235f : 0.1f)], [0.005f]);
                break;
            case Prop.Feathers:
                Rod(who.Metal, -0.06f, 0.07f, 0.011f);
                // The square shortens the outer feathers: the middle one ends at 0.32, those at 3
                // and -3 at 0.239, also set slightly back.
                for (var i = -3; i <= 3; i++)
                    c.Strand(
                        new Glaze(Dyes.Linen) { Fade = who.Trim.Lighter(0.3f) },
                        [new(0, 0.05f, 0), new(i * 0.03f, 0.32f - i * i * 0.009f, -MathF.Abs(i) * 0.005f)],
                        [0.006f, 0.02f, 0.03f, 0.027f, 0.004f],
                        0.15f);
                c.Ball(who.Jewel, new(0, 0.07f, 0.004f), new(0.022f, 0.022f, 0.012f));
                break;
            case Prop.Scroll:
                Rod(Dyes.Linen, -0.08f, 0.18f, 0.024f);
                // The thinner rod is longer by 0.025 at each end, which makes the knobs of the
                // roller.
                Rod(who.Jewel, -0.105f, 0.205f, 0.011f);
                c.Ring(Dyes.Red, new(0, 0.09f, 0), 0.025f, 0.006f);
                break;
            case Prop.Tablet:
                c.Strand(
                    Glaze.Gloss(Color.Parse("#F4E9D2")),
                    [new(0, -0.06f, 0), new(0, 0.1f, 0.006f), new(0, 0.27f, -0.008f)],
                    [0.03f, 0.028f, 0.024f],
                    0.25f);
                break;
            case Prop.Flute:
                Rod(Glaze.Gloss(Dyes.Jade), -0.16f, 0.3f, 0.011f);
                for (var i = 0; i < 3; i++)
                    c.Ring(who.Metal, new(0, 0.08f + i * 0.095f, 0), 0.011f, 0.004f);
                c.Tassel(Dyes.Red, who.Metal, new(0, -0.16f, 0), 0.12f);
                break;
            case Prop.Sprig:
                c.Strand(Dyes.Leather, [new(0, -0.07f, 0), new(0.01f, 0.12f, 0), new(-0.04f, 0.3f, 0)], [0.007f, 0.003f]);
                // The remainder sets odd blossoms to the other side of the twig: the first is at
                // -0.012, the second at 0.025.
                for (var i = 0; i < 5; i++)
                    c.Flower(
                        Color.Parse(i % 2 == 0 ? "#F7A8B8" : "#FFE6EA"),
                        Dyes.Gold,
                        new(i % 2 * 0.045f - 0.012f - i * 0.008f, 0.11f + i * 0.047f, 0.012f),
                        0.032f,
                        new(0, i * 14 - 28, i * 30));
                break;
            case Prop.Gourd:
                // Each pair is a radius and a height. A radius of 0 at both ends closes the gourd,
                // and its narrow waist of 0.02 sits at the fist.
                c.Lathe(
                    Glaze.Gloss(Color.Parse("#D9953F")),
                    (0, -0.16f),
                    (0.062f, -0.13f),
                    (0.066f, -0.07f),
                    (0.02f, 0),
                    (0.044f, 0.065f),
                    (0.014f, 0.115f),
                    (0, 0.14f));
                c.Ring(Dyes.Red, new(0, 0.11f, 0), 0.016f, 0.007f);
                break;
        }

        // Spreads u from 0 to 1 over 125 degrees about the upright, 62.5 to either side; 0.5
        // points straight up.
        static Vector3 Rib(float u, float length) => new(Sin((u - 0.5f) * 125) * length, Cos((u - 0.5f) * 125) * length, 0);
    }

    void Rod(Glaze glaze, float from, float to, float radius) =>
        c.Strand(glaze, [new(0, from, 0), new(0, to, 0)], [radius, radius, radius]);

    void Shaft(float top)
    {
        Rod(Glaze.Gloss(Dyes.Red.Darker(0.45f)), -Butt, top, 0.014f);
        c.Bead(who.Metal, new(0, top, 0), 0.028f);
        // The tuft hangs from just under the bead and widens downwards, from 0.016 to 0.048.
        c.Strand(
            new Glaze(Dyes.Red, Leaf: Leaves.Hair),
            [new(0, top - 0.01f, 0), new(0, top - 0.17f, 0)],
            [0.016f, 0.036f, 0.042f, 0.048f]);
    }
}
