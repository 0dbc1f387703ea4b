/*
 * Builds arms, hands and legs, called for each side through c.Both. Places have a positive x
 * whichever side is meant; the side itself only picks the bones and has a say in whether the hand
 * closes. Arm sets one hang for sleeve and trim and then another for the hand, so the order of its
 * steps matters, while Leg needs one hang for all it adds. Pauldron and Hand are modelled around
 * an origin of their own, and c.At puts them in place.
 */
using System.Numerics;
using Pack.Figurines;
using Pack.Models;
using static Pack.Figurines.Profile;

namespace Pack.Cast;

sealed partial class Tailor
{
    /// <summary>How far a wide sleeve hangs below a level arm. At rest it stands out behind.</summary>
    public static float DrapeOf(Likeness who) => who.HasLongSkirt ? 0.13f + 0.045f * who.Rank : 0;

    void Arm(int side)
    {
        var x = who.Build.Arm;
        var thick = who.Build.Limbs;
        var drape = DrapeOf(who);
        // The change from upper to lower arm is spread over 0.1 around the elbow, so the cloth
        // bends there without a crease.
        var upper = bones.Down(Bones.Of("arm", side), Bones.Elbow + 0.05f, Bones.Of("elbow", side), Bones.Elbow - 0.05f);
        var lower = bones.Skeleton[Bones.Of("elbow", side)];
        // Radius by height: a wide sleeve grows toward the wrist, a narrow one tapers, and a bare
        // arm in a vest swells at 1.06.
        var radius =
            drape > 0
                ? new Profile((0.77f, 0.068f), (0.88f, 0.068f), (0.98f, 0.064f), (1.1f, 0.056f), (1.18f, 0.052f))
                : new Profile(
                    (0.77f, 0.028f),
                    (0.87f, 0.041f),
                    (0.97f, who.Dress == Dress.Vest ? 0.04f : 0.052f),
                    (1.06f, who.Dress == Dress.Vest ? 0.06f : 0.053f),
                    (1.125f, 0.051f),
                    (1.18f, 0.052f));
        var cuff = Bones.Wrist + (drape > 0 ? 0.004f : -0.01f);
        var sleeve = bones.Skeleton[Bones.Of("sleeve", side)];
        // Cloth hanging out behind the forearm goes over from the elbow bone to the sleeve bone.
        // With a drape of 0.22 and a limb factor of 1, a point at z -0.176 sags by 0.11 and so
        // follows each by half. The test for a drape also keeps the division from a zero.
        c.Hang = place =>
            -place.Z - 0.066f * thick is > 0 and var sag && drape > 0 && place.Y < 0.96f
                ? (lower, sleeve, MathF.Min(1, sag / drape))
                : upper(place);
        var cloth = who.Dress == Dress.Vest ? who.Flesh : who.Woven(who.Cloth);
        // The curve on v crowds the rows at the shoulder, where the dome needs them: the first
        // quarter of v covers only 16 percent of the length.
        c.Surface(cloth, 16, 18, (u, v) =>
            Sleeve(u, float.Lerp(Bones.Shoulder + 0.052f * thick, cuff, v * (0.25f + 0.75f * MathF.Sqrt(v))), 0));
        if (drape > 0)
        {
            c.Surface(who.Border, 16, 2, (u, v) => Sleeve(u, cuff + 0.045f * (1 - v), 0.003f));
            // An inner sleeve: it lies 0.005 inside the outer one and comes out 0.014 below the
            // cuff.
            c.Surface(new Glaze(Dyes.Linen) { Lining = Dyes.Linen.Darker(0.25f) }, 16, 1, (u, v) =>
                Sleeve(u, cuff + 0.01f - 0.024f * v, -0.005f));
        }
        else
            c.Surface(who.Dress == Dress.Armour ? Plates : who.Border, 12, 3, (u, v) => Sleeve(u, cuff + 0.115f * (1 - v), 0.005f));
        if (who.Dress == Dress.Armour)
            c.At(new(x + 0.005f, 1.15f, 0), Pauldron, new(0, 0, -14), new Vector3(thick));
        c.Hang = bones.Down(Bones.Of("elbow", side), Bones.Wrist + 0.02f, Bones.Of("hand", side), Bones.Wrist - 0.015f);
        // The hand on the positive side closes around whatever prop there is; a fierce temper
        // closes both.
        c.At(
            new(x, Bones.Wrist, 0),
            () => Hand(side > 0 && who.Prop != Prop.Nothing || who.Temper == Temper.Fierce),
            scale: new Vector3(thick));

        Vector3 Sleeve(float u, float y, float lift)
        {
            // A quarter circle that closes the sleeve to a point at the top and is 1 from the
            // shoulder down. The inner maximum keeps heights below the shoulder at 1, the outer
            // one keeps rounding from giving the root a negative number.
            var dome = MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow(MathF.Max(0, y - Bones.Shoulder) / (0.052f * thick), 2)));
            var size = radius[y] * thick * dome + lift;
            // Only the back half of the ring is drawn out, most at its middle, and only below
            // 0.97, so the upper arm stays round.
            var behind = MathF.Max(0, -Cos(u * 360));
            return new Vector3(
                x + Sin(u * 360) * size - 0.02f * Step(1.13f, 1.24f, y),
                y,
                Cos(u * 360) * size - drape * behind * MathF.Sqrt(behind) * Step(0.97f, 0.83f, y));
        }
    }

    /// <summary>
    /// Three shells from the top down, each overlapping the next: the plates begin inside the metal
    /// cap, and the border lies just outside their lower edge.
    /// </summary>
    void Pauldron()
    {
        c.Lathe(who.Metal, (0, 0.09f), (0.045f, 0.078f), (0.072f, 0.042f), (0.082f, 0.01f), (0.098f, 0));
        c.Lathe(Plates with { Lining = Dyes.Leather }, (0.074f, 0.01f), (0.086f, -0.085f));
        c.Lathe(who.Border, (0.087f, -0.07f), (0.092f, -0.1f));
    }

    /// <summary>A right hand below its wrist: the palm looks to -x, the thumb to the front.</summary>
    void Hand(bool isFist)
    {
        c.Strand(who.Flesh, [new(0, 0.06f, 0), new(0, -0.02f, 0)], [0.026f, 0.021f]);
        c.Ball(who.Flesh, new(0, -0.038f, 0), new(0.018f, 0.038f, 0.034f));
        for (var i = 0; i < 4; i++)
        {
            var z = 0.023f - i * 0.0155f;
            // The second finger comes out longest at 0.1166, the last shortest at 0.1054.
            var length = 0.118f - MathF.Abs(i - 1.2f) * 0.007f;
            // For a fist the last point comes back up to about the height of the first, on the
            // palm's side. The tighter bend is why it gets five pieces and not three.
            var finger = isFist
                ? Through(new(0.005f, -0.05f, z), new(-0.004f, -0.08f, z), new(-0.032f, -0.078f, z), new(-0.038f, -0.052f, z))
                : Through(new(0.003f, -0.05f, z), new(0, -0.088f, z * 1.08f), new(-0.012f - i * 0.002f, -length, z * 1.1f));
            c.Strand(who.Flesh, finger, isFist ? 5 : 3, Even(0.0105f, 0.01f, 0.0095f, 0.007f), 1, _ => Vector3.UnitZ);
        }
        c.Strand(
            who.Flesh,
            [
                new(-0.004f, -0.02f, 0.018f),
                new(-0.016f, -0.042f, 0.04f),
                isFist ? new(-0.034f, -0.06f, 0.036f) : new(-0.02f, -0.072f, 0.048f),
            ],
            [0.015f, 0.012f, 0.008f]);
    }

    void Leg(int side)
    {
        // The root softens the build: limbs of 1.21 give legs only 1.1 times as thick. Height is
        // not scaled below, so soles stay on the ground.
        var thick = MathF.Sqrt(who.Build.Limbs);
        var x = 0.07f + 0.016f * who.Build.Waist;
        var boot = who.Dress == Dress.Vest ? Dyes.Leather : Dyes.Ink.Lighter(0.05f);
        if (who.HasLongSkirt && who.Build.IsFemale)
            boot = who.Trim;
        c.Hang = bones.Down(Bones.Of("leg", side), 0.48f, Bones.Of("knee", side), 0.36f);
        c.At(new(x, 0, 0), () =>
        {
            // A long skirt hides the calf, so only the shoe is made then.
            if (!who.HasLongSkirt)
            {
                c.Lathe(
                    who.Dress == Dress.Tunic ? who.Trim.Darker(0.2f) : who.Cloth.Darker(0.45f),
                    (0.044f, 0.26f),
                    (0.074f, 0.335f),
                    (0.078f, 0.43f),
                    (0.064f, 0.54f),
                    (0.03f, 0.7f));
                c.Lathe(boot, (0.046f, 0.03f), (0.042f, 0.11f), (0.054f, 0.24f), (0.058f, 0.3f));
                c.Ring(who.Dress == Dress.Armour ? who.Metal : who.Accent, new(0, 0.3f, 0), 0.056f, 0.01f);
            }
            // Under a long skirt the shoe is moved forward so that its tip comes out from the hem,
            // which Trunk raises in front for it.
            var toe = who.HasLongSkirt ? 0.1f : 0;
            c.Strand(
                boot,
                [new(0, 0.035f, -0.055f + toe), new(0, 0.038f, 0.03f + toe), new(0, 0.031f, 0.11f + toe), new(0, 0.045f, 0.165f + toe)],
                [0.03f, 0.048f, 0.046f, 0.036f, 0.008f],
                who.HasLongSkirt ? 0.5f : 0.75f,
                Vector3.UnitY);
            c.Strand(
                Dyes.Linen,
                [new(0, 0.005f, -0.056f + toe), new(0, 0.002f, 0.04f + toe), new(0, 0.004f, 0.14f + toe)],
                [0.03f, 0.046f, 0.046f, 0.042f, 0.022f],
                0.24f,
                Vector3.UnitY);
        }, scale: new Vector3(thick, 1, thick));
    }
}
