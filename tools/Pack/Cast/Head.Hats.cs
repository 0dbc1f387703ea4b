/*
 * Builds headgear in the head's own space, with x to the side, y up and z towards the face. Wear
 * picks the pieces for one hat; simple hats are assembled there and larger ones in a method of
 * their own. Close-fitting hats use Dome, whose rim Brim covers along the line given by Edge,
 * while Gem, Pin, Drops and Streamers add ornaments. Pieces follow the bones set in Hang at the
 * time they are made. Drops puts Hang back, but Streamers and the plumes do not, so those come
 * last in their hat.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using Pack.Models;
using static Pack.Figurines.Profile;

namespace Pack.Cast;

sealed partial class Head
{
    static Glaze Gauze => Glaze.Gloss(Dyes.Ink.Lighter(0.04f));

    /// <summary>
    /// A hat without a case adds nothing. Any hat that encloses the crown must also be listed in
    /// IsCovered, or the hair keeps its full volume and its updo beneath it.
    /// </summary>
    void Wear(Hat hat)
    {
        switch (hat)
        {
            case Hat.Coronet:
                Coronet();
                break;
            case Hat.Wings:
                Dome(Gauze, 0.028f, new Glaze(Dyes.Ink));
                c.Ball(Gauze, new(0, 0.2f, -0.06f), new(0.125f, 0.125f, 0.1f));
                Gem(Skull(0, 124, 0.034f), 0.018f);
                c.Both(_ => c.Strand(
                    Gauze,
                    [new(0.08f, 0.11f, -0.14f), new(0.25f, 0.125f, -0.14f), new(0.42f, 0.12f, -0.14f)],
                    [0.01f, 0.014f, 0.03f, 0.042f, 0.042f, 0.014f],
                    0.15f));
                break;
            case Hat.Cap:
                // The cap is meant to be dark, so a light trim gives way to the cloth's colour.
                var felt = who.Trim.Lightness() < 0.5f ? who.Trim : who.Cloth;
                Dome(felt, 0.026f, who.Border);
                c.Ball(felt, new(0, 0.21f, -0.055f), new(0.1f, 0.095f, 0.095f));
                // One wide strip runs from the forehead over the top and down the back. Its lining
                // is dropped, unlike that of the woven cloth it is based on.
                c.Strand(
                    who.Woven(felt.Lighter(0.08f)) with
                    {
                        Lining = null,
                    },
                    [new(0, 0.17f, 0.16f), new(0, 0.28f, 0.045f), new(0, 0.315f, -0.07f), new(0, 0.22f, -0.19f)],
                    [0.1f, 0.085f, 0.085f, 0.1f],
                    0.1f,
                    Vector3.UnitY);
                Gem(Skull(0, 126, 0.036f), 0.015f);
                Streamers(who.Trim, new(0.04f, 0.12f, -0.175f));
                break;
            case Hat.Tower:
                Dome(Gauze, 0.026f, who.Border);
                Block(Gauze, 0.14f, 0.4f, 0.115f, 0.085f, -0.05f);
                // The three metal ribs follow the front of the tower up and over its top, so their
                // points have to change along with the Block above.
                for (var i = -1; i <= 1; i++)
                    c.Strand(
                        who.Metal,
                        [
                            new(i * 0.045f, 0.17f, 0.118f),
                            new(i * 0.04f, 0.28f, 0.082f),
                            new(i * 0.034f, 0.385f, 0.04f),
                            new(i * 0.034f, 0.405f, -0.05f),
                        ],
                        [0.006f]);
                Pin(new(-0.19f, 0.22f, -0.03f), new(0.19f, 0.22f, -0.03f));
                break;
            case Hat.Helmet:
                Helmet();
                break;
            case Hat.Plumes:
                // The second height is above the first, so the movement grows towards the tips of
                // the plumes.
                c.Hang = bones.Down("head", 1.7f, "plume", 2.2f);
                c.Both(_ => c.Strand(
                    new Glaze(who.Accent, Leaf: Leaves.Scales, Tile: Glaze.Band) { Fade = Dyes.Linen },
                    [new(0.03f, 0.22f, 0), new(0.09f, 0.44f, -0.03f), new(0.25f, 0.56f, -0.1f), new(0.44f, 0.45f, -0.17f)],
                    [0.007f, 0.018f, 0.02f, 0.014f, 0],
                    0.4f));
                break;
            case Hat.Crown:
                Crown();
                break;
            case Hat.Phoenix:
                Phoenix();
                break;
            case Hat.Pins:
                Pin(new(-0.17f, 0.2f, -0.04f), new(0.2f, 0.27f, -0.03f));
                Pin(new(-0.1f, 0.17f, -0.06f), new(0.22f, 0.2f, -0.05f));
                Gem(new(0, 0.2f, 0.062f), 0.016f);
                Drops(new(0.2f, 0.26f, -0.03f), 6);
                break;
            case Hat.Flowers:
                c.Flower(who.Accent.Lighter(0.15f), Dyes.Gold, Skull(-52, 130, 0.05f), 0.058f, new(-25, -35, 0));
                c.Flower(Dyes.Linen, Dyes.Gold, Skull(-70, 110, 0.05f), 0.036f, new(-5, -50, 0));
                c.Flower(Dyes.Linen, Dyes.Gold, Skull(-28, 146, 0.045f), 0.03f, new(-40, -15, 20));
                break;
            case Hat.Straw:
                // The outline goes from the brim, 0.36 out, to a closed point on the axis at 0.19
                // up, and the whole hat is then tipped by 9 degrees.
                c.At(
                    new(0, 0.095f, 0),
                    () => c.Lathe(
                        new Glaze(Color.Parse("#DDB873"), Leaf: Leaves.Scales, Tile: 0.14f) { Lining = Dyes.Wood },
                        (0.36f, -0.01f),
                        (0.19f, 0.075f),
                        (0, 0.19f)),
                    new(-9, 0, 0));
                break;
            case Hat.Band:
                // The band must clear the hair: these lifts are 0.003 and 0.004 above the volumes
                // of 0.026 and 0.018 that Hairdo uses. On a bald head it lies close to the skin.
                var overHair = who.Build.IsFemale ? 0.029f : 0.022f;
                Brim(who.Accent, who.Cut == Cut.Bald ? 0.004f : overHair, 0.017f);
                Streamers(who.Accent, new(0.015f, 0.02f, -0.195f));
                break;
            case Hat.Fur:
                Dome(who.Accent, 0.04f, who.Accent);
                // Sixteen tufts at steps of 22.5 degrees close the circle and hide the rim.
                for (var i = 0; i < 16; i++)
                    c.Ball(Dyes.Linen, Edge(i * 22.5f, 0.03f), new(0.05f, 0.04f, 0.04f), new(0, i * 22.5f, 15));
                c.At(new(0, 0.21f, -0.01f), () => c.Lathe(who.Metal, (0.035f, 0), (0.012f, 0.035f), (0, 0.1f)));
                break;
            case Hat.Ribbon:
                // With two buns the ribbons hang beside them; otherwise they start near the back
                // of the crown.
                Streamers(who.Accent, who.Cut == Cut.Buns ? new(0.19f, 0.13f, -0.05f) : new(0.04f, 0.21f, -0.1f));
                break;
        }
    }

    /// <summary>Where a hat ends: on the forehead, and lower at the back.</summary>
    Vector3 Edge(float around, float lift) => Skull(around, 104 + 12 * Cos(around), lift);

    /// <summary>
    /// The loop starts and ends at the back, so its ends meet out of sight. The same point serves
    /// as the outward direction, which keeps the band flat against the head all the way round.
    /// </summary>
    void Brim(Glaze glaze, float lift, float width) =>
        c.Strand(glaze, t => Edge(t * 360 - 180, lift), 24, Even(width), 0.35f, t => Edge(t * 360 - 180, lift));

    /// <summary>
    /// The rim uses the same heights as Edge, 116 at the forehead, 104 at the sides and 92 at the
    /// back, so the brim lies right on it. The brim is lifted 0.002 more so that the two surfaces
    /// do not coincide.
    /// </summary>
    void Dome(Glaze glaze, float lift, Glaze brim)
    {
        c.Surface(glaze, 24, 7, (u, v) => Skull(u * 360, float.Lerp(104 + 12 * Cos(u * 360), 180, v), lift));
        Brim(brim, lift + 0.002f, 0.018f);
    }

    /// <summary>A crown with rounded corners that leans back.</summary>
    void Block(Glaze glaze, float from, float to, float below, float above, float lean) => c.Surface(glaze, 24, 6, (u, v) =>
    {
        // The wall reaches full height at two thirds of v, and the rows after that close the top:
        // one drawn in to 0.85 and raised by 0.012, then one shrunk to a point. With the 6 rows
        // asked for, these fall at 5/6 and 1.
        var t = MathF.Min(v * 1.5f, 1);
        var around = new Vector2(Sin(u * 360), Cos(u * 360));
        var width = v switch
        {
            > 0.9f => 0,
            > 0.7f => 0.85f,
            _ => 1f,
        };
        // Dividing by the fourth-power norm turns the circle into a rounded square. Straight ahead
        // the radius stays 1, while at 45 degrees each coordinate grows from 0.71 to 0.84, so the
        // corner stands 1.19 out.
        around *= float.Lerp(below, above, t) * width / MathF.Pow(MathF.Pow(around.X, 4) + MathF.Pow(around.Y, 4), 0.25f);
        return new Vector3(around.X, float.Lerp(from, to, t) + (v > 0.7f ? 0.012f : 0), around.Y - 0.01f + lean * t);
    });

    /// <summary>
    /// The stone is set forward along z from a flatter, wider metal mount, so a gem only looks
    /// right on the front of the hat.
    /// </summary>
    void Gem(Vector3 place, float size)
    {
        c.Ball(who.Metal, place, new(size * 1.5f, size * 1.5f, size * 0.5f));
        c.Ball(who.Jewel.Bare, place + Vector3.UnitZ * size * 0.3f, new(size, size, size * 0.6f));
    }

    /// <summary>
    /// The order of the arguments matters: the shaft thickens towards the second one, where the
    /// bead sits.
    /// </summary>
    void Pin(Vector3 point, Vector3 knob)
    {
        c.Strand(who.Metal, [point, knob], [0.003f, 0.007f]);
        c.Bead(who.Jewel, knob, 0.014f);
    }

    /// <summary>A string of beads that swings.</summary>
    void Drops(Vector3 top, int count)
    {
        // Hang is saved because callers go on to build rigid parts after a string, as Crown does
        // with its second rod.
        var hang = c.Hang;
        // Bones are blended by height on the body, so the top of the string is turned from head
        // space into that height. The swing then starts where the string is tied.
        var from = MiddleOf(who.Build).Y + top.Y * who.Build.Head;
        c.Hang = bones.Down("head", from, "plume", from - 0.4f);
        // Beads are 0.019 apart and start one step below the top, so 7 of them hang 0.133 down.
        // Metal and linen alternate, and the last bead is a larger jewel.
        for (var i = 1; i <= count; i++)
            c.Bead(
                i == count ? who.Jewel : Glaze.Gloss(i % 2 == 0 ? Dyes.Linen : who.MetalColor).Bare,
                top - Vector3.UnitY * i * 0.019f,
                i == count ? 0.012f : 0.0085f);
        c.Hang = hang;
    }

    /// <summary>
    /// Makes a mirrored pair of ribbons that start at the given place and drift outwards and back
    /// as they fall. Hang stays on the hair bone afterwards.
    /// </summary>
    void Streamers(Glaze glaze, Vector3 top)
    {
        c.Hang = bones.Down("head", 1.5f, "hair", 1.05f);
        c.Both(_ => c.Strand(
            glaze,
            [
                top,
                new(top.X + 0.06f, top.Y - 0.1f, top.Z * 0.5f - 0.12f),
                new(top.X * 0.6f + 0.13f, top.Y - 0.26f, -0.2f),
                new(top.X * 0.5f + 0.2f, top.Y - 0.42f, -0.21f),
            ],
            [0.008f, 0.014f, 0.018f, 0.02f, 0.003f],
            0.15f));
    }

    void Coronet()
    {
        // The band circles the topknot that Updo makes at the same z of -0.03, with a radius of
        // 0.07 against the knot's 0.056.
        c.At(new(0, 0, -0.03f), () =>
            c.Lathe(who.Border with { Color = who.MetalColor, Paint = MeshPaint.Metal }, (0.07f, 0.225f), (0.067f, 0.185f)));
        // Five strips arch over the knot from front to back. Size falls from 1 to 0.93 and 0.72
        // towards the sides, which rounds the outline.
        for (var i = -2; i <= 2; i++)
        {
            var x = i * 0.026f;
            var size = 1 - i * i * 0.07f;
            c.Strand(
                who.Metal,
                [
                    new(x, 0.21f, 0.066f * size - 0.03f),
                    new(x, 0.21f + 0.085f * size, 0.015f),
                    new(x, 0.21f + 0.125f * size, -0.05f),
                    new(x, 0.21f + 0.07f * size, -0.1f),
                    new(x, 0.2f, -0.066f * size - 0.03f),
                ],
                [0.014f],
                1,
                Vector3.UnitX);
        }
        Gem(new(0, 0.232f, 0.052f), 0.016f);
        Pin(new(-0.15f, 0.235f, -0.03f), new(0.14f, 0.235f, -0.03f));
    }

    void Helmet()
    {
        // From rank 4 up the steel is gold, below that a darkened silver.
        var steel = Glaze.Metal(who.Rank >= 4 ? Dyes.Gold : Dyes.Silver.Darker(0.22f));
        Dome(steel, 0.032f, who.Metal);
        // The neck guard runs from 68 to 292 degrees, round the back, so the face stays open. It
        // begins on the rim, drops 0.19 and flares to 1.2 times the width, with the square making
        // it spread mostly near the bottom.
        c.Surface(steel with { Leaf = Leaves.Scales, Tile = 0.11f, Lining = who.Cloth.Darker(0.4f) }, 16, 3, (u, v) =>
            Edge(68 + u * 224, 0.03f) * (1 + 0.2f * v * v) - Vector3.UnitY * 0.19f * v);
        c.At(new(0, 0.205f, -0.01f), () => c.Lathe(who.Metal, (0.045f, 0), (0.014f, 0.035f), (0.012f, 0.08f), (0, 0.16f)));
        Gem(Skull(0, 126, 0.046f), 0.02f);
        // Eight ribs climb from the rim to just short of the crown, lifted 0.001 above the dome so
        // that they show.
        for (var around = 0; around < 360; around += 45)
            Lock(who.Metal, [0.008f], new(around, 104 + 12 * Cos(around), 0.033f), new(around, 176, 0.033f));
        c.Both(_ =>
        {
            for (var i = 0; i < 3; i++)
                c.Strand(
                    who.Metal,
                    [
                        new(0.185f, 0.03f, 0.04f),
                        new(0.225f, 0.075f - i * 0.02f, 0.02f),
                        new(0.245f + i * 0.012f, 0.19f - i * 0.06f, -0.02f),
                    ],
                    [0.014f, 0.022f, 0],
                    0.3f);
        });
        // The crest stands up from the helmet, so the blend runs upwards, from the head at 1.62 to
        // the plume bone at 1.9.
        c.Hang = bones.Down("head", 1.62f, "plume", 1.9f);
        for (var i = -1; i <= 1; i++)
            c.Strand(
                new Glaze(who.Accent, Leaf: Leaves.Hair),
                [new(0, 0.27f, -0.01f), new(i * 0.03f, 0.36f, -0.07f), new(i * 0.06f, 0.3f, -0.19f), new(i * 0.08f, 0.1f, -0.27f)],
                [0.012f, 0.04f, 0.036f, 0],
                0.8f,
                Vector3.UnitX);
    }

    void Crown()
    {
        c.At(new(0, 0.17f, -0.02f), () => c.Lathe(Gauze, (0.1f, 0), (0.085f, 0.13f)));
        c.Ring(who.Metal, new(0, 0.19f, -0.02f), 0.1f, 0.012f);
        Gem(new(0, 0.24f, 0.075f), 0.018f);
        Pin(new(-0.18f, 0.24f, -0.02f), new(0.18f, 0.24f, -0.02f));
        // The board is a single flat strand from back to front, slightly lower in front. Its ends
        // and its width of 0.135 are repeated in the rods below, so they must change together.
        c.Strand(Gauze, [new(0, 0.325f, -0.22f), new(0, 0.3f, 0.21f)], [0.135f], 0.09f, Vector3.UnitY);
        foreach (var (y, z) in new[] { (0.3f, 0.21f), (0.325f, -0.22f) })
        {
            c.Strand(who.Metal, [new(-0.135f, y, z), new(0.135f, y, z)], [0.011f]);
            // Seven strings hang from each rod, at x from -0.12 to 0.12, just inside its ends.
            for (var i = -3; i <= 3; i++)
                Drops(new(i * 0.04f, y, z), 7);
        }
    }

    void Phoenix()
    {
        // Seven feathers fan out at steps of 25 degrees, to 75 on either side. The outer ones are
        // a little shorter and set further back, so neighbours overlap without running through
        // each other.
        for (var i = -3; i <= 3; i++)
            c.At(new(0, 0.15f, 0.075f - MathF.Abs(i) * 0.008f), () =>
            {
                var length = 0.22f - MathF.Abs(i) * 0.006f;
                // The first point is the zero vector, the origin that At has moved and turned, so
                // the feathers spread from their roots.
                c.Strand(
                    who.Metal,
                    [default, new(0, length * 0.55f, 0.005f), new(0, length, -0.02f)],
                    [0.006f, 0.012f, 0.026f, 0.028f, 0],
                    0.3f);
                c.Ball(
                    Glaze.Gloss(i % 2 == 0 ? Dyes.Red : Color.Parse("#3AA6C4")).Bare,
                    new(0, length * 0.66f, 0.009f),
                    new(0.011f, 0.017f, 0.008f));
            }, new(0, 0, i * 25));
        Gem(new(0, 0.155f, 0.125f), 0.021f);
        c.Both(_ =>
        {
            // The pin reaches out to the side, and both strings start near its knob, the longer
            // one further out.
            Pin(new(0.1f, 0.16f, 0), new(0.27f, 0.17f, 0.01f));
            Drops(new(0.268f, 0.165f, 0.01f), 11);
            Drops(new(0.235f, 0.165f, 0.01f), 8);
        });
    }
}
