/*
 * Builds a person's hair on the skull. Hairdo lays a cap of hair from the hairline to the crown,
 * then adds the fringe with the ear locks, the pinned-up hair and what hangs down the back. Skull
 * places are an angle from the nose, a height that reaches 180 at the crown, and a lift off the
 * surface. A covering hat thins the cap, cuts down the fringe and leaves out the pinned-up part.
 * Hang sets which bones the next pieces follow, so it changes before a hanging part and returns to
 * the head afterwards.
 */
using System.Numerics;
using Pack.Figurines;
using static Pack.Figurines.Profile;

namespace Pack.Cast;

sealed partial class Head
{
    /// <summary>How far up the hair begins, by the angle from the nose.</summary>
    static readonly Profile s_hairline = new(
        (0, 115), (14, 118), (40, 114), (58, 100), (72, 74), (82, 80), (96, 84), (112, 60), (140, 44), (180, 40));

    /// <summary>
    /// These hats enclose the crown, so hair piled on top would poke through them. Hats that sit on
    /// or around the hair, such as Coronet, Pins and Band, are left out.
    /// </summary>
    bool IsCovered => who.Hats.Any(hat => hat is Hat.Wings or Hat.Cap or Hat.Tower or Hat.Helmet or Hat.Straw or Hat.Fur);
    /// <summary>
    /// Both of these are covering hats too, so a helmeted head always counts as covered.
    /// </summary>
    bool IsHelmeted => who.Hats.Any(hat => hat is Hat.Helmet or Hat.Fur);

    void Hairdo()
    {
        if (who.Cut == Cut.Bald)
            return;
        // Under a hat the cap rises only 0.012, plus a ripple of 0.002, which stays below the
        // lowest hat dome at 0.026. The band in Wear relies on the uncovered values, so change
        // them together.
        var volume = who.Build.IsFemale ? 0.026f : 0.018f;
        if (IsCovered)
            volume = 0.012f;
        c.Surface(who.Locks, 48, 10, (u, v) =>
        {
            // The sweep starts and ends at the back of the head, where the seam is out of sight
            // from the front.
            var around = u * 360 - 180;
            // The blend packs the rows towards the hairline: halfway through, v is only 0.35 of
            // the way to the crown.
            var up = float.Lerp(s_hairline[MathF.Abs(around)], 180, v * v * 0.6f + v * 0.4f);
            // The first row sinks 0.003 under the skin so that the edge of the hair leaves no gap.
            // Above it the lift grows to the full volume, while twelve ripples, as many as the
            // texture's repeats, fade out towards the crown.
            return Skull(around, up, v == 0 ? -0.003f : volume * Step(-0.15f, 0.3f, v) + 0.002f * Cos(u * 360 * 12) * (1 - v));
        }, (u, v) => new Vector2(u * 12, v * 0.99f));
        Forelocks(volume);
        if (!IsCovered)
            Updo();
        // The hair down the back passes from the head bone to the hair bone between these heights,
        // so it can swing. The updo is built before this, and stays fixed to the head.
        c.Hang = bones.Down("head", 1.42f, "hair", 1.0f);
        Fall();
        c.Hang = bones.On("head");
    }

    void Forelocks(float lift)
    {
        const int root = 158;
        var hair = who.Locks;
        // Under a covering hat any fringe but Swept becomes Wisps. Swept has no case here, as it
        // means no locks on the forehead.
        switch (IsCovered && who.Fringe != Fringe.Swept ? Fringe.Wisps : who.Fringe)
        {
            case Fringe.Wisps:
                // Each point is an angle, a height and a lift. The widths are spread along the
                // lock and need not match the points in number, and a last width of 0 gives a
                // pointed tip.
                Lock(
                    hair,
                    [0.01f, 0.02f, 0.013f, 0],
                    new(2, 126, lift * 0.6f),
                    new(22, 116, lift + 0.003f),
                    new(42, 97, lift),
                    new(52, 72, 0.012f));
                Lock(hair, [0.008f, 0.013f, 0.008f, 0], new(2, 124, lift * 0.6f), new(9, 113, lift + 0.004f), new(10, 98, 0.012f));
                Lock(
                    hair,
                    [0.01f, 0.018f, 0.011f, 0],
                    new(-2, 126, lift * 0.6f),
                    new(-20, 116, lift + 0.003f),
                    new(-40, 100, lift),
                    new(-50, 82, 0.012f));
                break;
            case Fringe.Parted:
                c.Both(_ =>
                {
                    Lock(
                        hair,
                        [0.012f, 0.04f, 0.036f, 0.004f],
                        new(2, 132, lift * 0.6f),
                        new(27, 120, lift + 0.004f),
                        new(56, 97, lift),
                        new(80, 72, 0.008f));
                    // This lock starts higher and lies up to 0.008 further out, so it overlaps the
                    // one beneath and does not cut into it.
                    Lock(
                        hair,
                        [0.01f, 0.034f, 0.034f, 0.006f],
                        new(4, 146, lift * 0.7f),
                        new(44, 130, lift + 0.008f),
                        new(74, 106, lift + 0.008f),
                        new(100, 84, 0.014f));
                });
                break;
            case Fringe.Side:
                // Four locks fan out from one root at -26: their tips land at -4, 19, 42 and 65,
                // and drop from 101 to 77.6 as they near the temple. The next loop sends two the
                // other way.
                for (var i = 0; i < 4; i++)
                    Lock(
                        hair,
                        [0.012f, 0.034f, 0.028f, 0],
                        new(-26, root - 14, lift * 0.7f),
                        new(-18 + i * 15, 124 + i * 2, lift + 0.008f),
                        new(-4 + i * 23, 101 - i * i * 2.6f, 0.014f));
                for (var i = 0; i < 2; i++)
                    Lock(
                        hair,
                        [0.01f, 0.028f, 0.022f, 0],
                        new(-28, root - 16, lift * 0.7f),
                        new(-42 - i * 14, 120, lift + 0.006f),
                        new(-52 - i * 18, 92 - i * 16, 0.012f));
                break;
            case Fringe.Straight:
                // Seven locks side by side make the fringe. The squared term lowers the outer
                // tips, from 97 in the middle to 87.1 at either end.
                for (var i = -3; i <= 3; i++)
                    Lock(
                        hair,
                        [0.01f, 0.026f, 0.029f, 0.026f, 0.008f],
                        new(i * 10, root, lift * 0.8f),
                        new(i * 16, 124, lift + 0.004f),
                        new(i * 18, 97 - i * i * 1.1f, 0.012f));
                break;
            case Fringe.Spiky:
                // The tips alternate because i & 1 is 1 for odd numbers, negative ones included:
                // the heights are 82, 99, 98, 99 and 82.
                for (var i = -2; i <= 2; i++)
                    Lock(
                        hair,
                        [0.014f, 0.034f, 0.024f, 0],
                        new(i * 12, root - 8, lift * 0.7f),
                        new(i * 22 + 2, 125, lift + 0.014f),
                        new(i * 29 + 7, 98 - i * i * 4 + (i & 1) * 5, 0.018f));
                break;
        }
        // Swept hair leaves the face clear, and a helmet or fur hat has no room for locks before
        // the ears.
        if (who.Fringe == Fringe.Swept || IsHelmeted)
            return;
        // A lock before each ear frames the face.
        var isLong = who.Cut == Cut.Long && who.Build.IsFemale;
        // The long cut is tested first, so a girl with long hair gets -0.42 and not the child's
        // -0.14.
        var end = who.Build switch
        {
            _ when isLong => -0.42f,
            { IsChild: true } => -0.14f,
            { IsFemale: true } => -0.23f,
            _ => who.Cut == Cut.Long ? -0.2f : -0.11f,
        };
        var width = isLong ? 0.027f : 0.015f;
        c.Hang = bones.Down("head", 1.36f, "chest", 1.14f);
        // The lower the lock ends, the further forward it goes, to keep it in front of the chest:
        // an end of -0.42 lies at z 0.133, one of -0.11 at 0.087.
        c.Both(_ => c.Strand(
            hair,
            [
                Skull(68, 112, 0.008f),
                new(0.158f, -0.03f, 0.062f),
                new(0.142f, end * 0.62f, 0.075f - end * 0.06f),
                new(0.115f, end, 0.07f - end * 0.15f),
            ],
            [width * 0.7f, width, width * 0.85f, 0],
            0.55f,
            new(0.6f, 0, 1)));
        c.Hang = bones.On("head");
    }

    void Updo()
    {
        var hair = who.Locks with { Tile = 0.09f };
        switch (who.Cut)
        {
            case Cut.Knot or Cut.Long:
                c.Ball(hair, new(0, 0.235f, -0.03f), new(0.056f, 0.058f, 0.06f));
                c.Ring(who.Accent, new(0, 0.205f, -0.03f), 0.05f, 0.012f);
                break;
            // Only the tie is made here. The tail itself hangs, so Fall builds it.
            case Cut.Tail:
                c.Ring(who.Accent, new(0, 0.205f, -0.085f), 0.036f, 0.015f, new(-35, 0, 0));
                break;
            case Cut.Bun:
                c.Ball(hair, new(0, 0.205f, -0.06f), new(0.115f, 0.075f, 0.09f), new(-20, 0, 0));
                c.Ball(hair, new(0.03f, 0.275f, -0.065f), new(0.075f, 0.052f, 0.062f), new(0, 0, -18));
                c.Ball(hair, new(0, -0.06f, -0.16f), new(0.1f, 0.07f, 0.06f));
                break;
            case Cut.Tall:
                c.Ball(hair, new(0, 0.27f, -0.045f), new(0.082f, 0.125f, 0.075f), new(-10, 0, 0));
                c.Both(_ => c.Ball(hair, new(0.135f, 0.125f, -0.06f), new(0.115f, 0.066f, 0.075f), new(0, 0, -28)));
                break;
            case Cut.Loops:
                c.Ball(hair, new(0, 0.205f, -0.04f), new(0.07f, 0.045f, 0.06f));
                c.Both(_ => c.Strand(
                    who.Locks,
                    [
                        new(0.02f, 0.19f, -0.04f),
                        new(0.035f, 0.31f, -0.05f),
                        new(0.11f, 0.375f, -0.06f),
                        new(0.165f, 0.3f, -0.055f),
                        new(0.06f, 0.18f, -0.04f),
                    ],
                    [0.022f, 0.027f, 0.022f]));
                break;
            case Cut.Buns:
                c.Both(_ =>
                {
                    c.Bead(hair, new(0.142f, 0.165f, -0.02f), 0.066f);
                    c.Ring(who.Accent, new(0.124f, 0.142f, -0.02f), 0.058f, 0.011f, new(0, 0, -40));
                });
                break;
            case Cut.Wild:
                for (var i = 0; i < 15; i++)
                {
                    // Five tufts ring the crown at steps of 72. The other ten go from 62 round the
                    // back to 296, at heights of 126 and 112 by turns, which leaves the face free.
                    var root = Skull(i < 5 ? i * 72 : 62 + (i - 5) * 26, i < 5 ? 152 : 112 + i % 2 * 14);
                    // The tuft starts at 0.95 of the skull's radius, inside the head, so its root
                    // end stays hidden.
                    c.Strand(
                        who.Locks,
                        [root * 0.95f, root * 1.17f + new Vector3(0.01f, 0, -0.02f), root * 1.36f + new Vector3(0.03f, -0.025f, -0.07f)],
                        [0.055f, 0.04f, 0],
                        0.7f,
                        Vector3.UnitZ + root);
                }
                break;
        }
    }

    /// <summary>What hangs down the back.</summary>
    void Fall()
    {
        var hair = who.Locks;
        // Seven strands cover the back, 24 degrees apart, with i = 0 at the middle. The odd and
        // squared terms make an uneven, rounded hem: -0.62 in the middle, -0.577 beside it and
        // -0.473 at the sides.
        if (who.Cut is Cut.Long or Cut.Loops)
            for (var i = -3; i <= 3; i++)
            {
                var (x, z) = (Sin(i * 24), -Cos(i * 24));
                c.Strand(
                    hair,
                    [
                        Skull(180 - i * 24, 112),
                        new(x * 0.165f, -0.07f, z * 0.165f - 0.01f),
                        new(x * (who.Build.IsManly ? 0.11f : 0.16f), -0.27f, z * 0.06f - 0.135f),
                        new(x * (who.Build.IsManly ? 0.12f : 0.19f), -0.62f + i * i * 0.013f + (i & 1) * 0.03f, z * 0.04f - 0.19f),
                    ],
                    [0.036f, 0.05f, 0.048f, 0.04f, 0],
                    0.45f,
                    new(x * 0.7f, 0, z));
            }
        // Uncovered, the tail springs from the tie on top and arches over before it falls. Under a
        // hat it starts low at the back instead, clear of the dome.
        if (who.Cut == Cut.Tail)
            for (var i = -1; i <= 1; i++)
                c.Strand(
                    hair,
                    [
                        IsCovered ? new(0, 0, -0.13f) : new(0, 0.17f, -0.06f),
                        new(i * 0.02f, IsCovered ? -0.04f : 0.25f, -0.18f),
                        new(0.03f + i * 0.04f, IsCovered ? -0.12f : 0.12f, -0.27f),
                        new(0.07f + i * 0.055f, -0.16f, -0.255f),
                        new(0.12f + i * 0.075f, -0.44f + i * i * 0.08f, -0.25f),
                    ],
                    [0.02f, 0.034f, 0.046f, 0.038f, 0],
                    0.8f,
                    Vector3.UnitX);
        // Everything below is for the braid alone, so other hanging styles belong above this
        // return.
        if (who.Cut != Cut.Braid)
            return;
        // The braid lies over the front of one shoulder, so it follows the chest and not the hair
        // bone. Hairdo puts Hang back afterwards.
        c.Hang = bones.Down("head", 1.38f, "chest", 1.2f);
        var braid = Through(
            new(0.13f, -0.06f, -0.07f),
            new(0.155f, -0.17f, 0.03f),
            new(0.125f, -0.28f, 0.125f),
            new(0.11f, -0.44f, 0.145f));
        // Nine balls shift 0.007 and tilt 25 degrees to either side by turns, which reads as
        // plaiting, and shrink from 1.15 to 0.75. The last sits at 8/9 of the path, which leaves
        // room for the bead and the loose end.
        for (var i = 0; i < 9; i++)
            c.Ball(
                hair,
                braid(i / 9f) + Vector3.UnitX * (i % 2 - 0.5f) * 0.014f,
                new Vector3(0.03f, 0.04f, 0.028f) * (1.15f - i * 0.05f),
                new(0, 0, (i % 2 - 0.5f) * 50));
        c.Bead(who.Accent, braid(0.97f), 0.019f);
        c.Strand(hair, [braid(1), braid(1) - Vector3.UnitY * 0.1f], [0.012f, 0.024f, 0]);
    }
}
