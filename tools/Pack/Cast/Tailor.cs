/*
 * Models the clothed body as surfaces and strands that are added to the clay. Shape is the entry:
 * it makes the neck, then the clothes for the kind of dress, then extras, arms and legs, and sets
 * c.Hang ahead of what depends on it. Nearly all cloth rests on Trunk, which turns an angle, a
 * height and a lift into a point; Draped adds folds to it, and Wrap, Band, Belt and Open build on
 * these two. Layers are kept apart by their lifts alone, so a changed lift must be checked against
 * what lies under and over it.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using Pack.Models;
using static Pack.Figurines.Profile;

namespace Pack.Cast;

/// <summary>Dresses a body. Places on it are an angle from the front, a height and a distance above the innermost cloth.</summary>
sealed partial class Tailor(Clay c, Likeness who, Bones bones)
{
    const float Neck = 1.275f, Floor = 0.018f;

    /// <summary>
    /// Half the body's width by height, before the build is applied; s_depth is the same from front
    /// to back. Both need the same range of heights, since Trunk reads them with one y.
    /// </summary>
    static readonly Profile s_width = new(
        (0, 0.32f),
        (0.15f, 0.256f),
        (0.4f, 0.21f),
        (0.62f, 0.182f),
        (0.8f, 0.152f),
        (0.92f, 0.124f),
        (1.08f, 0.143f),
        (1.17f, 0.15f),
        (1.215f, 0.128f),
        (1.245f, 0.075f),
        (Neck, 0.05f));
    static readonly Profile s_depth = new(
        (0, 0.25f),
        (0.15f, 0.2f),
        (0.4f, 0.16f),
        (0.62f, 0.142f),
        (0.8f, 0.118f),
        (0.92f, 0.097f),
        (1.08f, 0.108f),
        (1.17f, 0.094f),
        (1.215f, 0.076f),
        (1.245f, 0.06f),
        (Neck, 0.05f));

    readonly Hang _trunk = bones.Trunk(who.HasLongSkirt);

    /// <summary>
    /// The gown is girded higher; bodice, skirt, sash and collar all take their heights from here.
    /// </summary>
    float Waist => who.Dress == Dress.Gown ? 0.98f : 0.9f;
    float Hem
    {
        get
        {
            if (who.HasLongSkirt)
                return Floor;
            return who.Dress == Dress.Vest ? 0.6f : 0.5f;
        }
    }

    /// <summary>Under a coat the dress has the lighter, second colour.</summary>
    Color Inner => who.Extras.Contains(Extra.Coat) && who.Dress != Dress.Gown ? Dyes.Linen : who.Cloth;

    /// <summary>
    /// Ranks from 4 up wear gold and rank 1 bronze; the others get the darkened silver.
    /// </summary>
    Glaze Plates => Glaze.Metal(who.Rank switch
    {
        >= 4 => Dyes.Gold,
        1 => Dyes.Bronze,
        _ => Dyes.Silver.Darker(0.12f),
    }) with { Leaf = Leaves.Scales, Tile = 0.12f };

    public void Shape()
    {
        c.Hang = bones.Down("chest", 1.24f, "head", 1.32f);
        var neck = 0.045f * who.Build.Limbs;
        // The normals are tipped toward the ground, so the neck is lit as if it lay in the chin's
        // shade. It starts at 1.22, below the collar's top at 1.275, so no gap opens between them.
        c.Surface(
            who.Flesh,
            12,
            3,
            (u, v) => new Vector3(Sin(u * 360) * neck, 1.22f + 0.14f * v, Cos(u * 360) * neck),
            bend: normal => Vector3.Normalize(normal - Vector3.UnitY * 1.6f));
        // Clothes and several extras set no hang of their own, so this must come before them. Arm
        // and Leg set theirs.
        c.Hang = _trunk;
        Clothes();
        foreach (var extra in who.Extras)
            c.At(default, () => Wear(extra));
        c.Both(Arm);
        c.Both(Leg);
    }

    Vector3 Trunk(float around, float y, float lift = 0)
    {
        var build = who.Build;
        // Step goes from 0 at its first bound to 1 at its second, also when the bounds fall.
        // Between 0.88 and 0.92 both branches give the plain waist, so they meet at 0.9 without a
        // jump. Below, a waist of 1.3 gives hips of 1.1, and a slim one gives no less than 1.
        var girth =
            y > 0.9f
                ? float.Lerp(build.Waist, build.Shoulders, Step(0.92f, 1.15f, y))
                : float.Lerp(build.Waist, MathF.Max(1, 0.45f + build.Waist * 0.5f), Step(0.88f, 0.5f, y));
        // Toward the neck the girth becomes that of the limbs, because the neck in Shape is scaled
        // by them too.
        girth = float.Lerp(girth, build.Limbs, Step(1.21f, 1.26f, y));
        // The product of a rising and a falling step leaves a swelling around 1.08 that is gone at
        // 0.97 and 1.2.
        var bust = build is { IsFemale: true, IsChild: false }
            ? 0.026f * Step(0.97f, 1.08f, y) * Step(1.2f, 1.09f, y) * MathF.Max(0, Cos(around))
            : 0;
        // Behind, the skirt trails farther with each rank. The second bound lies below the ground,
        // so the cloth is still spreading where it ends.
        var train = who.HasLongSkirt ? 0.03f * who.Rank * Step(0.45f, -0.1f, y) * MathF.Max(0, -Cos(around)) : 0;
        // Raises the front of the hem by up to 0.04, so that the shoes are not buried in it.
        var overShoes = 0.04f * Step(0.4f, 0, y) * Step(0.2f, 0.9f, Cos(around));
        // At the shoulders the cloth faces upward, so a lift has to raise it as well: from 1.24
        // up, a lift of 0.02 adds 0.016 of height.
        return new Vector3(
            Sin(around) * (s_width[y] * girth + lift),
            y + overShoes + lift * Step(1.17f, 1.24f, y) * 0.8f,
            Cos(around) * (s_depth[y] * girth + lift + bust + train));
    }

    /// <summary>From -1 in a fold to 1 on its ridge; there are none above the hips.</summary>
    float Fold(float around, float y) => Cos(around * (who.Dress == Dress.Gown ? 12 : 8)) * Step(0.9f, 0.25f, y);

    /// <summary>
    /// Folds move the cloth by up to 0.011 in or out. Their number is whole, 8 or 12, so the edges
    /// at -180 and 180 meet.
    /// </summary>
    Vector3 Draped(float around, float y, float lift) => Trunk(around, y, lift + 0.011f * Fold(around, y));

    /// <summary>Cloth between two heights, all around or between two angles.</summary>
    void Wrap(Glaze glaze, float top, float bottom, float lift, float from = -180, float to = 180)
    {
        // Low cloth has folds and needs finer columns: a full turn gets 48, which is 6 for each of
        // 8 folds, and otherwise 24. The minimums matter for small pieces: a hem border 0.045 high
        // would come to no rows at all.
        var across = Math.Max(4, (int)((to - from) / (bottom < 0.7f ? 7.5f : 15)));
        // A piece of less than half a turn is given the direction of its middle as its outer side;
        // a wider one passes none.
        c.Surface(
            glaze,
            across,
            Math.Max(1, (int)((top - bottom) / (bottom > 0.7f ? 0.024f : 0.055f))),
            (u, v) => Draped(float.Lerp(from, to, u), float.Lerp(top, bottom, v), lift),
            shade: (u, v) => 0.91f + 0.09f * Fold(float.Lerp(from, to, u), float.Lerp(top, bottom, v)),
            outside: to - from < 180 ? Trunk((from + to) / 2, 1) with { Y = 0 } : default);
    }

    /// <summary>A band that lies on the cloth, through angles and heights.</summary>
    void Band(Glaze glaze, float[] widths, float lift, params (float Around, float Y)[] places)
    {
        // The curve is drawn through angles and heights, not through points in space, so it bends
        // around the body and does not cut through it.
        var line = Through([.. places.Select(place => new Vector3(place.Around, place.Y, 0))]);
        // Dividing by the greatest width keeps the band about equally thick, however wide it is.
        c.Strand(glaze, t => At(t, lift), places.Length * 4, Even(widths), 0.006f / widths.Max(), t =>
        {
            var around = line(t).X;
            var y = line(t).Y;
            // Sideways times upward points out of the body; with the factors swapped the band
            // would face inward.
            return Vector3.Cross(Trunk(around + 2, y) - Trunk(around - 2, y), Trunk(around, y + 0.01f) - Trunk(around, y - 0.01f));
        });

        // Adds the full height of a fold's ridge, so the band stays above the cloth that Draped
        // makes, even where it crosses valleys.
        Vector3 At(float t, float above) => Trunk(line(t).X, line(t).Y, above + 0.011f * Step(0.9f, 0.25f, line(t).Y));
    }

    /// <summary>
    /// The four rows run from the cloth out at the top edge, down the face and back in at the
    /// bottom, so the belt has closed edges. The pattern repeats a whole number of times, 8 for a
    /// half height of 0.05, and so meets at the back.
    /// </summary>
    void Belt(Glaze glaze, float y, float half, float lift) => c.Surface(
        glaze,
        24,
        3,
        (u, v) => Trunk(u * 360 - 180, y + (v < 0.5f ? half : -half), v is 0 or 1 ? 0 : lift),
        (u, v) => new Vector2(u * MathF.Round(0.4f / half), v < 0.5f ? 0.01f : 0.99f));

    void Clothes()
    {
        var cloth = Inner == who.Cloth ? who.Woven(Inner) : Inner;
        Wrap(who.Dress == Dress.Vest ? who.Flesh : cloth with { Lining = null }, Neck, Waist, 0);
        var skirt =
            who.Dress == Dress.Gown
                ? who.Woven(who.Accent.Lighter(0.55f)) with
                {
                    Fade = who.Accent,
                }
                : cloth with
                {
                    Fade = cloth.Color.Darker(0.14f),
                };
        Wrap(skirt with { Lining = null }, Waist, Hem, 0);
        // Closes the skirt from below: a dark cone from just inside the hem up to a point on the
        // middle axis.
        c.Surface(
            new Glaze(who.Trim.Darker(0.5f)).Bare,
            16,
            1,
            (u, v) => Vector3.Lerp(Trunk(u * 360, Hem + 0.01f, -0.012f), Vector3.UnitY * (Hem + 0.06f), v),
            outside: -Vector3.UnitY);
        Wrap(who.Border, Hem + 0.03f + 0.011f * who.Rank, Hem - 0.004f, 0.004f);
        switch (who.Dress)
        {
            case Dress.Court:
                Court();
                break;
            case Dress.Armour:
                Armour();
                break;
            case Dress.Vest:
                Open(who.Woven(who.Cloth), 0.95f, 30, 0.008f);
                Sash(0.055f, 0.2f);
                c.Both(_ => Band(new Glaze(who.Skin.Darker(0.2f)).Bare, [0.001f, 0.004f, 0.001f], 0, (3, 1.09f), (14, 1.06f), (32, 1.07f)));
                break;
            default:
                Collar();
                Sash(who.Dress == Dress.Tunic ? 0.032f : 0.046f, who.Dress == Dress.Tunic ? 0.2f : 0.62f);
                // This panel hangs where the sash's ends would be, and Sash leaves them out under
                // the same condition.
                if (who.Dress == Dress.Robe && who.Rank >= 3)
                    Band(who.Border, [0.045f, 0.06f, 0.072f], 0.011f, (0, 0.87f), (0, 0.66f), (0, 0.44f), (0, 0.2f));
                break;
        }
    }

    /// <summary>Two layers, crossed.</summary>
    void Collar()
    {
        // The bare throat is a patch laid over the bodice, not a hole in it. It narrows from 190
        // degrees at the neck to about 15 at 1.165.
        c.Surface(
            who.Flesh.Bare, 12, 8, (u, v) => Trunk((u - 0.5f) * 190 * (1 - v * 0.92f), Neck - v * 0.11f, 0.0035f), outside: Vector3.UnitZ);
        c.Both(side =>
        {
            // One side stops just past the middle; the other lies 0.004 higher and runs on across
            // it to 52 degrees, down to the waist.
            var (lift, end) = side > 0 ? (0.004f, -4f) : (0.008f, -52f);
            if (!who.Extras.Contains(Extra.Scarf))
                Band(
                    Inner == Dyes.Linen ? who.Accent : Dyes.Linen,
                    [0.014f],
                    lift,
                    (180, 1.27f),
                    (100, 1.262f),
                    (48, 1.232f),
                    (16, 1.185f),
                    (-8, 1.145f));
            Band(
                who.Border,
                [0.019f],
                lift + 0.005f,
                (180, 1.255f),
                (100, 1.248f),
                (50, 1.212f),
                (18, 1.155f),
                (end * 0.3f, side > 0 ? 1.115f : 1.085f),
                (end, side > 0 ? 1.1f : Waist + 0.03f));
        });
    }

    void Sash(float half, float ends)
    {
        var color = who.Dress == Dress.Gown ? who.Trim : who.Accent;
        Belt(who.Rank >= 3 ? who.Border with { Color = color } : color, Waist, half, 0.016f);
        // A thin cord around the sash; the wider the sash, the farther out it lies, for example
        // 0.0275 at a half height of 0.046.
        Belt(who.Dress == Dress.Gown ? who.Accent : who.Trim, Waist, 0.008f, 0.016f + half * 0.25f);
        var knot = Trunk(0, Waist, 0.03f);
        c.Ball(who.Rank >= 3 ? who.Metal : color, knot, new(0.026f, 0.022f, 0.012f));
        if (who.Rank >= 3)
            c.Ball(who.Jewel.Bare, knot + Vector3.UnitZ * 0.008f, new(0.014f, 0.012f, 0.008f));
        if (who.Dress == Dress.Robe && who.Rank >= 3)
            return;
        // The side changes both lift and length a little, so the two ends neither lie in one plane
        // nor stop at the same height.
        c.Both(side => Band(
            color,
            [0.01f, 0.018f, 0.024f],
            0.012f + side * 0.002f,
            (3, Waist - 0.02f),
            (8, Waist - ends * 0.33f),
            (9, Waist - ends * 0.66f),
            (12, Waist - ends + side * 0.03f)));
    }

    void Court()
    {
        Belt(Dyes.Linen, 1.268f, 0.016f, 0.006f);
        Belt(who.Border, 1.238f, 0.014f, 0.008f);
        // Fewer degrees on broader shoulders keep the badge about equally wide: at 1.25 it spans
        // 54 degrees and not 68.
        c.Surface(
            new Glaze(who.Trim, Leaf: Leaves.Badge).Bare,
            6,
            6,
            (u, v) => Trunk((u - 0.5f) * 68 / who.Build.Shoulders, 1.15f - v * 0.16f, 0.004f),
            outside: Vector3.UnitZ);
        Belt(Glaze.Gloss(who.Accent), 0.88f, 0.022f, 0.03f);
        // Nine plaques, each turned by its own angle so that it faces outward.
        for (var around = -100; around <= 100; around += 25)
            c.Ball(
                who.Rank >= 4 ? who.Metal : Glaze.Gloss(Dyes.Jade.Lighter(0.4f)),
                Trunk(around, 0.88f, 0.031f),
                new(0.02f, 0.016f, 0.007f),
                new(0, around, 0));
    }

    void Armour()
    {
        Wrap(Plates, 1.225f, 0.9f, 0.014f);
        Belt(who.Accent, 1.255f, 0.022f, 0.018f);
        Belt(who.Border, 0.93f, 0.05f, 0.026f);
        Belt(Dyes.Leather, 0.9f, 0.016f, 0.034f);
        // The lower disc needs the greater lift because it sits on the two belts, which reach
        // 0.026 and 0.034; the upper one only has to clear the plates at 0.014.
        foreach (var (y, size) in new[] { (1.09f, 0.052f), (0.91f, 0.036f) })
        {
            var place = Trunk(0, y, y > 1 ? 0.022f : 0.04f);
            c.Disc(who.Metal, place, size, 0.018f);
            c.Ring(who.Metal, place, size, 0.008f, new(90, 0, 0));
        }
        Band(who.Border with { Color = who.Accent }, [0.04f, 0.05f, 0.045f, 0.005f], 0.012f, (0, 0.88f), (0, 0.66f), (0, 0.42f));
        c.Both(_ =>
        {
            Band(Dyes.Leather, [0.014f], 0.02f, (24, 1.1f), (34, 1.19f), (90, 1.232f), (146, 1.19f), (156, 1.1f));
            // Hip plates from 20 to 165 degrees on each side. The border after them follows their
            // front and lower edges, so its places have to change with these numbers.
            Wrap(Plates with { Lining = Dyes.Leather }, 0.89f, 0.58f, 0.022f, 20, 165);
            Band(who.Border, [0.014f], 0.026f, (20, 0.88f), (20, 0.72f), (26, 0.585f), (70, 0.575f), (120, 0.575f), (165, 0.575f));
        });
    }

    /// <summary>A garment that is open at the front, by so many degrees to each side.</summary>
    void Open(Glaze glaze, float bottom, float gap, float lift)
    {
        c.Surface(glaze, 40, 24, (u, v) =>
        {
            // Rows lie closer together at the shoulders, where the shape changes fastest.
            var y = float.Lerp(1.255f, bottom, v * (0.35f + 0.65f * v));
            return Draped(float.Lerp(Gap(y), 360 - Gap(y), u), y, lift);
        });
        // The trim comes from the nape and then follows Gap down the opening, as the cloth's edge
        // does. For a long garment the power of 1.4 draws the seven heights together at the top,
        // where the edge bends most.
        c.Both(_ => Band(
            who.Border,
            [0.024f],
            lift + 0.004f,
            [
                (180, 1.25f),
                (135, 1.248f),
                (85, 1.238f),
                .. Enumerable.Range(0, 7)
                    .Select(i => float.Lerp(1.195f, bottom, MathF.Pow(i / 6f, bottom < 0.5f ? 1.4f : 1)))
                    .Select(y => (Gap(y), y)),
            ]));

        // The opening is widest at the neck, by up to 30 degrees more, and spreads by up to 10
        // toward the floor.
        float Gap(float y) => gap + 30 * Step(1.12f, 1.26f, y) + 10 * Step(0.8f, 0, y);
    }
}
