/*
 * Models plants, stones, hills, a tent and a pennant as surfaces, strands and lathed shapes on the
 * Clay that the caller hands in. Each public method builds one piece around the origin, with y
 * pointing up, while Trunk, Pillar and Boulder are the parts they share. Nothing is random:
 * variety comes from sines and remainders of the loop index, with angles in degrees, so a piece
 * comes out the same on each run. Some pieces look at c.IsFar and then use fewer, coarser shapes.
 * Willow, Grass and Pennant also set c.Hang before they add what hangs or sways, and leave it set
 * when they return.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using Pack.Models;
using static Pack.Figurines.Profile;

namespace Pack.Lands;

/// <summary>What grows and lies beside the ways, and where hunters and soldiers sleep.</summary>
static class Woods
{
    /// <summary>
    /// Shared by Trunk and by the pole of Pennant, so a change recolors both.
    /// </summary>
    static readonly Color s_bark = Color.Parse("#6E4A3C");

    public static void Blossom(Clay c) => Maple(c, Color.Parse("#D87494"), Color.Parse("#FFE8EC"));

    public static void Maple(Clay c, Color deep, Color bright)
    {
        // The side branches begin here, inside the trunk, so that their open lower ends do not
        // show.
        var fork = new Vector3(0, 1.2f, 0);
        Trunk(c, 0.19f, default, new(-0.1f, 0.8f, 0), new(0.08f, 1.6f, 0.04f), new(0, 2.3f, 0));
        foreach (var way in new Vector3[] { new(0.75f, 1, 0.1f), new(-0.75f, 0.9f, -0.1f), new(0.1f, 0.8f, -0.7f) })
            Trunk(c, 0.08f, fork, fork + way);
        // Each ball is flattened to 0.78 of its width: size 0.8 becomes 0.8 by 0.624 by 0.8.
        new Foliage(deep, bright, 0.27f, 0.72f).Crown(c, new(0, 2, 0), [
            .. new (Vector3 Middle, float Size)[]
            {
                (new(0, 3.05f, 0), 0.8f),
                (new(0.55f, 2.7f, 0.2f), 0.7f),
                (new(-0.6f, 2.65f, -0.1f), 0.72f),
                (new(1.05f, 2.2f, 0), 0.6f),
                (new(-1.05f, 2.15f, 0.1f), 0.62f),
                (new(0.25f, 2.3f, -0.7f), 0.68f),
                (new(-0.2f, 2.3f, 0.75f), 0.68f),
            }.Select(static ball => (ball.Middle, new Vector3(1, 0.78f, 1) * ball.Size)),
        ]);
    }

    /// <summary>Its long twigs hang almost to the ground.</summary>
    public static void Willow(Clay c, Color deep, Color bright)
    {
        Trunk(c, 0.22f, default, new(0.2f, 0.9f, 0.05f), new(0.05f, 1.8f, 0), new(0.1f, 2.8f, 0));
        var fork = new Vector3(0.1f, 1.5f, 0);
        foreach (var way in new Vector3[] { new(0.9f, 1.1f, 0.2f), new(-0.9f, 1, 0.1f), new(0, 1.1f, -0.9f) })
            Trunk(c, 0.09f, fork, fork + way);
        new Foliage(deep, bright, 0.36f, 0.36f, Count: 32).Crown(
            c,
            new(0, 1.6f, 0),
            (new(0, 3, 0), new(0.95f, 0.62f, 0.95f)),
            (new(0.85f, 2.65f, 0.2f), new(0.7f, 0.5f, 0.7f)),
            (new(-0.85f, 2.6f, 0.1f), new(0.72f, 0.5f, 0.7f)),
            (new(0.05f, 2.6f, -0.85f), new(0.7f, 0.5f, 0.65f)),
            (new(-0.1f, 2.6f, 0.85f), new(0.7f, 0.5f, 0.65f)));
        // The first value is 14 at a height of 2.8 and above, and grows by 22 for each metre
        // below, so 58 at a height of 0.8. It is set after the crown and before the twigs.
        c.Hang = place => ((int)(14 + MathF.Max(2.8f - place.Y, 0) * 22), 0, 0);
        var count = c.IsFar ? 22 : 48;
        for (var i = 0; i < count; i++)
        {
            // 137.5 degrees is the golden angle, which keeps successive twigs from lining up. As 7
            // and 11 share no factor, i * 7 % 11 takes all values from 0 to 10 in a scattered
            // order, so away runs from 0.75 to about 1.52.
            var (turn, away) = (i * 137.5f, 0.75f + 0.85f * (i * 7 % 11) / 11);
            var way = new Vector3(Sin(turn), 0, Cos(turn));
            // The crown slopes down outwards, so twigs further out start lower: at about 2.75 for
            // the innermost and 2.11 for the outermost.
            var top = way * away + new Vector3(0, 2.95f - 0.36f * away * away, 0);
            // Between 1.3 and 1.94. The worst case is twig 25, which is both outermost and
            // longest: it starts at 2.11 and ends 0.17 above the ground. Longer twigs or a lower
            // crown would soon push tips into it.
            var length = 1.3f + 0.75f * (i * 5 % 7) / 7;
            // Level and at a right angle to way, so a twig turns its broad side outwards. From
            // afar 22 twigs stand for 48, and each is wider to keep the curtain closed.
            var across = new Vector3(way.Z, 0, -way.X) * (c.IsFar ? 0.2f : 0.12f + 0.03f * Sin(i * 71));
            var tone = 0.35f + 0.35f * (away - 0.75f) + 0.25f * Sin(i * 222);
            // The same strip is laid twice with opposite outsides, so that it can be seen from
            // within the crown as well.
            foreach (var side in (int[])[1, -1])
                c.Surface(
                    new Glaze(Tone(tone)) { Fade = Tone(tone + 0.3f) }.Bare,
                    1,
                    c.IsFar ? 2 : 4,
                    (u, v) => top
                        + way * 0.22f * Sin(v * 130)
                        - Vector3.UnitY * length * v
                        + across * (2 * u - 1) * (v == 1 ? 0.1f : 1 - 0.35f * (int)(v * 4 + 0.5f) % 2),
                    bend: _ => Vector3.Normalize(way + Vector3.UnitY * 0.8f),
                    outside: way * side);
        }

        // The clamp is needed because the fade asks for tone + 0.3, which can pass 1: twig 25 has
        // a tone of about 0.745 and so asks for 1.045.
        Color Tone(float light) => Color.Lerp(deep, bright, Math.Clamp(light, 0, 1));
    }

    public static void Fir(Clay c) => Fir(c, Color.Parse("#1C4C48"), Color.Parse("#9CC064"));

    public static void Fir(Clay c, Color deep, Color bright)
    {
        // The trunk reaches 4, while the middle of the top tier lies at 1.15 + 4 * 0.66 = 3.79, so
        // its tip ends within the needles.
        Trunk(c, 0.15f, default, new(0.04f, 2, 0), new(0, 4, 0));
        // Five tiers, 0.66 apart, narrow from 1.12 at the bottom to 0.36 at the top. A sixth would
        // still have a width of 0.17, a seventh would turn negative.
        new Foliage(deep, bright, 0.36f, 0.42f, Count: 44).Crown(c, new(0, 1, 0), [
            .. Enumerable.Range(0, 5).Select(static tier =>
                (new Vector3(0, 1.15f + tier * 0.66f, 0), new Vector3(1.12f - tier * 0.19f, 0.62f, 1.12f - tier * 0.19f))),
        ]);
    }

    /// <summary>A leafy tree as it looks from afar.</summary>
    public static void Crown(Clay c, Color deep, Color bright)
    {
        Ball(new(0.2f, 1.4f, 0), new(1, 0.95f, 1));
        Ball(new(-0.6f, 0.9f, -0.2f), new(0.95f, 0.7f, 0.9f));

        // Moves the origin to the middle of the ball first, so that scaling by the radii stretches
        // it about its own centre and not about the foot of the tree.
        void Ball(Vector3 middle, Vector3 radii) => c.At(middle, () => c.Surface(
            new Glaze(bright, Leaf: Wilds.Canopy, Tile: 1.6f) { Fade = deep }.Bare,
            12,
            8,
            (u, v) => Round(u, v) * radii));
    }

    /// <summary>A fir as it looks from afar.</summary>
    public static void Spire(Clay c, Color deep, Color bright)
    {
        // Three cones without a trunk. They start 0.85 apart but are 1.35 high, so each reaches
        // 0.5 into the next and no gap shows; the tip ends at 2 + 1.35 = 3.35.
        for (var tier = 0; tier < 3; tier++)
        {
            // The height of the rim and its radius. In the surface below, v = 0 is the tip of the
            // cone and v = 1 its rim.
            var (y, wide) = (0.3f + tier * 0.85f, 1.05f - tier * 0.26f);
            c.Surface(
                new Glaze(bright, Leaf: Wilds.Canopy, Tile: 1.6f) { Fade = deep }.Bare,
                10,
                2,
                (u, v) => new Vector3(Sin(u * 360) * wide * v, y + 1.35f * (1 - v), Cos(u * 360) * wide * v));
        }
    }

    public static void Bamboo(Clay c)
    {
        var canes = new Glaze(Color.Parse("#6C9440")) { Fade = Color.Parse("#A4C458") }.Bare;
        var leaves = new Foliage(Color.Parse("#3C7840"), Color.Parse("#C0DC6C"), 0.34f, 0.24f, Count: 18);
        for (var i = 0; i < 7; i++)
        {
            // The root of i together with the golden angle spreads the feet evenly over a disc.
            // Cane 0 stands in the middle and cane 6 about 0.61 away.
            var foot = new Vector3(Sin(i * 137.5f), 0, Cos(i * 137.5f)) * 0.25f * MathF.Sqrt(i);
            // The tops lie 1.8 times as far out as the feet, so the clump opens upwards. Cane 0
            // has its foot at zero and therefore stays upright.
            var top = foot * 1.8f + Vector3.UnitY * (3.1f + 0.6f * Sin(i * 100));
            // The middle point is drawn inwards by a fifth of the foot, to 1.28 times its distance
            // where a straight cane would be at 1.48. The cane thus rises steeply and then bends
            // outwards.
            c.Strand(canes, [foot, Vector3.Lerp(foot, top, 0.6f) - foot * 0.2f, top], [0.05f, 0.04f, 0.015f]);
            leaves.Crown(
                c,
                new(0, 1.5f, 0),
                (Vector3.Lerp(foot, top, 0.68f) + foot * 0.3f, new(0.3f, 0.26f, 0.3f)),
                (top - Vector3.UnitY * 0.1f, new(0.34f, 0.36f, 0.34f)));
        }
    }

    public static void Bush(Clay c, Color deep, Color bright) => new Foliage(deep, bright, 0.17f, 0.6f).Crown(
        c,
        new(0, -0.3f, 0),
        (new(0, 0.3f, 0), new(0.5f, 0.4f, 0.45f)),
        (new(0.5f, 0.2f, 0.1f), new(0.36f, 0.28f, 0.35f)),
        (new(-0.42f, 0.18f, -0.1f), new(0.34f, 0.26f, 0.32f)));

    /// <param name="cover">What lies on them: moss, sand or snow.</param>
    public static void Rock(Clay c, Color stone, Color cover)
    {
        // The middles lie lower than the stones are high, so their undersides sink into the ground
        // and no gap opens on uneven land. The last number both turns a boulder and shifts its
        // bumps, which keeps the three from looking alike.
        Boulder(c, stone, cover, new(0, 0.28f, 0), new(0.75f, 0.62f, 0.58f), 0);
        Boulder(c, stone, cover, new(0.72f, 0.12f, -0.12f), new(0.42f, 0.34f, 0.36f), 100);
        Boulder(c, stone, cover, new(-0.55f, 0.06f, -0.3f), new(0.3f, 0.22f, 0.28f), 220);
    }

    /// <summary>A garden stone: tall, white and worn by water.</summary>
    public static void ScholarRock(Clay c)
    {
        var (stone, cover) = (Color.Parse("#D8D4D0"), Color.Parse("#F4EEE4"));
        // The three stacked stones overlap, since their middles are closer than their heights, and
        // so they read as one worn piece. The fourth leans against the foot.
        Boulder(c, stone, cover, new(0, 0.45f, 0), new(0.58f, 0.72f, 0.44f), 20);
        Boulder(c, stone, cover, new(0.2f, 1.3f, 0.02f), new(0.4f, 0.66f, 0.34f), 140);
        Boulder(c, stone, cover, new(-0.14f, 2, 0), new(0.32f, 0.5f, 0.28f), 260);
        Boulder(c, stone, cover, new(-0.5f, 0.25f, -0.2f), new(0.3f, 0.4f, 0.28f), 80);
    }

    /// <summary>Sandstone that the wind has carved, in layers.</summary>
    public static void Crag(Clay c)
    {
        Pillar(c, default, new(1, 3.4f, 0.8f), 0);
        Pillar(c, new(1.05f, 0, 0.2f), new(0.72f, 2.1f, 0.6f), 90);
        Pillar(c, new(-0.9f, 0, -0.35f), new(0.6f, 1.3f, 0.62f), 210);
    }

    /// <summary>
    /// Stacks nine bands, each a surface of its own, so that neighbours can differ in color and
    /// wear with a sharp edge between them. The turn rotates the pillar and also shifts its wear
    /// and bulges.
    /// </summary>
    static void Pillar(Clay c, Vector3 foot, Vector3 size, int turn) => c.At(foot, () =>
    {
        const int layers = 9;
        ReadOnlySpan<string> tones = ["#E0A068", "#C87C50", "#ECBC84"];
        for (var layer = 0; layer < layers; layer++)
        {
            // The share of the height at which the layer begins and ends, and how far it juts out
            // or is worn back, at most 0.1 either way. The casts keep the divisions from being
            // rounded down to whole numbers.
            var (low, high, wear) = (layer / (float)layers, (layer + 1) / (float)layers, 0.1f * Sin(layer * 137 + turn));
            // Since 5 is not a multiple of 3, neighbouring layers never share a tone: with a turn
            // of 0, layers 0, 1 and 2 take tones 0, 2 and 1. The turn must not be negative, or the
            // index could be too.
            var tone = Color.Parse(tones[(layer * 5 + turn) % 3]);
            // The point at v = 0 is the middle of the top face, smaller v after it the upper edge,
            // and the rest the lower edge. The top face is needed because it shows as a ledge
            // wherever the next layer is narrower.
            c.Surface(
                new Glaze(tone.Lighter(0.12f), Leaf: Wilds.Stone, Tile: 0.9f) { Fade = tone }.Bare,
                12,
                3,
                (u, v) => v == 0 ? new(0, size.Y * high - 0.1f, 0) : Edge(u, v < 0.5f ? high : low, v < 0.5f ? 0.94f : 1));

            Vector3 Edge(float u, float height, float wide)
            {
                // The pillar tapers by 0.42 towards its top. 1080 and 720 are whole multiples of
                // 360, so the bulges at u = 0 and u = 1 agree and the seam stays closed.
                var round = 1 - 0.42f * height + wear + 0.09f * Sin(u * 1080 + layer * 20 + turn) + 0.06f * Sin(u * 720 + turn);
                // The last term sinks the whole pillar by 0.1, after scaling. The middle of the
                // top face subtracts the same 0.1, so the two must change together.
                return new Vector3(Sin(u * 360) * wide * round, height, Cos(u * 360) * wide * round) * size - Vector3.UnitY * 0.1f;
            }
        }
    }, new(0, turn, 0));

    /// <summary>Steep hills at the end of a way, 30 m across and 17 m high, as painters love them.</summary>
    public static void Mountain(Clay c, Color foot, Color top)
    {
        // The tallest hill stands in the middle and the lower ones overlap it on both sides. The
        // turns differ so that the gullies do not repeat from hill to hill.
        Hill(new(0, 0, 0), new(7.5f, 17, 6), 0);
        Hill(new(6.5f, 0, 2), new(6, 11.5f, 6), 130);
        Hill(new(-7, 0, 1.5f), new(6.5f, 13, 6), 250);
        Hill(new(12.5f, 0, 0), new(5.5f, 6.5f, 5), 40);
        Hill(new(-12.5f, 0, -0.5f), new(5, 5.5f, 5), 310);

        // v runs from the summit at 0 to the foot at 1, where the cosine brings the height to 0.
        // In the gullies, 1260 degrees is three and a half rounds, and the seam closes only
        // because the absolute value of the sine is taken.
        void Hill(Vector3 middle, Vector3 size, float turn) => c.At(middle, () => c.Surface(
            new Glaze(top, Leaf: Wilds.Stone, Tile: 6) { Fade = foot }.Bare,
            30,
            12,
            (u, v) =>
            {
                // Gullies run down its sides.
                var worn = 1 - 0.1f * v * MathF.Abs(Sin(u * 1260 + 50 * Sin(v * 400) + turn)) - 0.07f * Sin(u * 720 + v * 300 + turn);
                // The sine rounds the summit, and the square flares the foot. Without wear this
                // gives 0 at the top, about 0.62 at v = 0.5 and exactly 1 at the foot.
                var away = worn * (0.8f * Sin(v * 90) + 0.2f * v * v);
                return new Vector3(Sin(u * 360) * away, Cos(v * 90) * (0.94f + 0.06f * Sin(u * 1080 + turn)), Cos(u * 360) * away) * size;
            }));
    }

    /// <summary>A summit under snow, 12 m across and 9 m high, from which sharp ridges run down. It is seen from above, too.</summary>
    public static void Peak(Clay c)
    {
        c.Surface(
            new Glaze(Color.White) { Fade = Color.Parse("#DCE6F4") }.Bare,
            60,
            9,
            (u, v) =>
            {
                // One value drives three things: it draws the side inwards, lowers it and darkens
                // it in the shade below, so the shading always falls into the modelled hollows.
                var hollow = Hollow(u, v);
                var away = 6 * v * (1 - 0.16f * hollow);
                // The power above 1 makes the slope steep at the summit and shallow at the foot:
                // halfway out the height is 9 * 0.406, about 3.65, and not 4.5.
                return new Vector3(Sin(u * 360) * away, 9 * MathF.Pow(1 - v, 1.3f) * (1 - 0.4f * hollow), Cos(u * 360) * away);
            },
            shade: (u, v) => 1 - 0.2f * Hollow(u, v));

        // How deep a place lies between two ridges, which wind a little and part further down.
        static float Hollow(float u, float v)
        {
            // The added sine lets the ridges wind. It depends on v alone, so it shifts both ends
            // of the seam equally.
            var turn = u * 360 + 16 * Sin(v * 300);
            // Gives 0 on a ridge and at most 1 in a hollow. Times 2.5 and 7.5, a full round makes
            // 5 and 15 half waves, which the absolute value closes at the seam. The finer waves
            // grow with v, so ridges part lower down. The first factor is 0 at v = 0, which keeps
            // the summit a single point, and 1 from v = 0.25 on.
            return MathF.Min(1, 4 * v) * (0.75f * MathF.Abs(Sin(turn * 2.5f)) + 0.25f * v * MathF.Abs(Sin(turn * 7.5f + 40)));
        }
    }

    public static void Grass(Clay c, Color deep, Color tips)
    {
        var grass = new Glaze(deep) { Fade = tips }.Bare;
        // The first value is 0 at the ground and grows with height, to 16 at the tip of the
        // longest blade at 0.42.
        c.Hang = place => ((int)(MathF.Max(place.Y, 0) * 40), 0, 0);
        // From afar fewer but wider blades cover about the same ground.
        var (count, width) = c.IsFar ? (11, 0.034f) : (18, 0.026f);
        for (var i = 0; i < count; i++)
        {
            var (turn, length) = (i * 137.5f, 0.3f + 0.12f * Sin(i * 71));
            var foot = new Vector3(Sin(turn), 0, Cos(turn)) * 0.27f * i / count;
            // The blade adds this times v squared to its foot, so it leaves the ground upright and
            // bends towards its tip. As the foot is part of the lean, outer blades bend further
            // outwards.
            var lean = foot + new Vector3(Sin(turn * 3), 0, Cos(turn * 3)) * 0.1f;
            // Seen from either side, and as bright as the meadow.
            foreach (var side in (int[])[-1, 1])
                c.Surface(
                    grass,
                    1,
                    c.IsFar ? 1 : 2,
                    (u, v) => foot + lean * v * v + new Vector3((2 * u - 1) * width * (1 - v), v * length, 0),
                    bend: _ => Vector3.UnitY,
                    outside: Vector3.UnitZ * side);
        }
    }

    /// <summary>Several tufts, over 3 m.</summary>
    public static void Patch(Clay c, Action<Clay> tuft)
    {
        // Runs tuft eight times, so it should model a single tuft around the origin. The last one
        // lies 0.55 * 2.65, about 1.46, from the middle, which gives the 3 m; sizes range from 0.7
        // to 1.3.
        for (var i = 0; i < 8; i++)
            c.At(
                new Vector3(Sin(i * 137.5f), 0, Cos(i * 137.5f)) * 0.55f * MathF.Sqrt(i),
                () => tuft(c),
                new(0, i * 77, 0),
                new Vector3(1 + 0.3f * Sin(i * 200)));
    }

    /// <param name="colors">Of the petals.</param>
    public static void Flowers(Clay c, Color deep, Color tips, params Color[] colors)
    {
        // The grass comes first and leaves c.Hang set to its own function, which is still in place
        // when the blossoms are added.
        Grass(c, deep, tips);
        var size = c.IsFar ? 0.1f : 0.055f;
        for (var i = 0; i < 7; i++)
        {
            var top = new Vector3(Sin(i * 137.5f), 0, Cos(i * 137.5f)) * 0.055f * i + Vector3.UnitY * (0.26f + 0.08f * Sin(i * 50));
            // The colors take turns from blossom to blossom. At least one must be given, as the
            // remainder by a length of 0 throws.
            var petals = colors[i % colors.Length];
            c.Surface(
                new Glaze(Color.Parse("#FFC838")) { Fade = petals }.Bare,
                10,
                c.IsFar ? 1 : 2,
                (u, v) => top + new Vector3(Sin(u * 360), 0.25f * v, Cos(u * 360)) * v * (size + 0.035f * Sin(u * 1800)),
                bend: _ => Vector3.UnitY,
                outside: Vector3.UnitY);
        }
    }

    /// <summary>Some that have fallen, over 3 m.</summary>
    public static void Leaves(Clay c)
    {
        const int count = 60;
        ReadOnlySpan<string> colors = ["#E0502C", "#F08A38", "#F8C050", "#B83C30"];
        for (var i = 0; i < count; i++)
        {
            // The root spreads the leaves evenly over a disc with a radius of 1.5, and the cast
            // keeps i / count from becoming 0. A leaf tilts by at most 0.014, so the lift of 0.02
            // keeps it off the ground.
            var place = new Vector3(Sin(i * 137.5f), 0, Cos(i * 137.5f)) * 1.5f * MathF.Sqrt(i / (float)count) + new Vector3(0, 0.02f, 0);
            var way = new Vector3(Sin(i * 222), 0.1f * Sin(i * 50), Cos(i * 222)) * (0.11f + 0.03f * Sin(i * 77));
            var side = new Vector3(way.Z, 0, -way.X) * 0.8f;
            // The sine is 0 at both ends and 1 halfway, so the two rows form a pointed leaf that
            // is widest in its middle and raised there by 0.03.
            c.Surface(
                new Glaze(Color.Parse(colors[i % 4])).Bare,
                1,
                2,
                (u, v) => place + way * (2 * v - 1) + side * (2 * u - 1) * Sin(v * 180) + Vector3.UnitY * 0.03f * Sin(v * 180),
                bend: _ => Vector3.UnitY,
                outside: Vector3.UnitY);
        }
    }

    /// <summary>It takes a dye, and is open towards -z.</summary>
    public static void Tent(Clay c)
    {
        const int panels = 12;
        Glaze canvas = Color.Parse("#FFF0D0"), gold = Glaze.Metal(Color.Parse("#F0BC54"));
        // Greys that differ in brightness, so that the stripes remain visible under whichever dye
        // is chosen.
        Glaze[] cloths = [new(Color.Parse("#D0D0D0"), MeshPaint.Dye), new(Color.Parse("#A8A8A8"), MeshPaint.Dye)];
        for (var panel = 0; panel < panels; panel++)
        {
            // Half a panel back, so that a panel is centred on its own number and panel 0 looks
            // straight towards -z. The sines of u used below are 0 at both seams, so neighbouring
            // panels meet without gaps.
            var from = panel - 0.5f;
            var roof = cloths[panel % 2];
            Hang(roof, 5, (u, v) =>
                Around(from + u, 0.08f + 1.97f * v - 0.05f * Sin(u * 180) * Sin(v * 180), 2.75f - 1.42f * MathF.Pow(v, 0.72f)));
            // The valance starts at the edge of the roof and hangs down 0.14 at the seams and 0.28
            // between them.
            Hang(roof with { Lining = roof.Color.Darker(0.3f) }, 2, (u, v) =>
                Around(from + u, 2.05f + 0.02f * v, 1.34f - v * (0.14f + 0.14f * Sin(u * 180))));
            // Follows the lower edge of the valance: radius 2.07, and height 1.34 - 0.14 = 1.2
            // less the same sine. Change the two together, or the trim will float.
            c.Strand(gold.Bare, t => Around(from + t, 2.07f, 1.2f - 0.14f * Sin(t * 180)), 4, Even(0.018f), 1, _ => Vector3.UnitY);
            // Panel 0 gets no wall, which leaves the entrance.
            if (panel != 0)
                Hang(panel % 2 == 0 ? canvas : cloths[0], 1, (u, v) =>
                    Around(from + u, 1.75f + 0.05f * Sin(u * 360) + 0.1f * v, 1.36f * (1 - v)));

            // Unrelated to c.Hang: it lays one piece of cloth whose outside looks outwards and a
            // little up from its panel. From afar the rows are halved and rounded up, so 5, 2 and
            // 1 become 3, 1 and 1, never 0.
            void Hang(Glaze cloth, int along, Func<float, float, Vector3> at) =>
                c.Surface(
                    cloth.Bare with { Fade = cloth.Color.Darker(0.15f) },
                    c.IsFar ? 1 : 4,
                    c.IsFar ? (along + 1) / 2 : along,
                    at,
                    outside: Around(panel, 1, 0.5f));
        }
        // A dark sheet behind the entrance hides the empty inside. It spans 1.6 panels at a radius
        // of 1.55, wider than the opening and behind the walls, so its edges stay out of sight.
        var dark = ((Glaze)Color.Parse("#3C2430")).Bare;
        c.Surface(dark, 2, 1, (u, v) => Around(1.6f * u - 0.8f, 1.55f, 1.36f * (1 - v)), outside: -Vector3.UnitZ);
        // Two curtains, gathered at 0.7 to less than half their width and drawn aside to the edges
        // of the entrance.
        foreach (var side in (int[])[-1, 1])
            c.Strand(
                canvas,
                [Around(side * 0.42f, 1.8f, 1.3f), Around(side * 0.3f, 1.84f, 0.7f), Around(side * 0.52f, 1.9f, 0)],
                [0.16f, 0.07f, 0.16f],
                0.4f);
        c.Lathe(gold, (0.1f, 2.7f), (0.16f, 2.84f), (0.06f, 2.96f), (0.09f, 3.04f), (0, 3.24f));

        // Counts angles in panels from -z: panel 0 gives (0, y, -radius) and panel 3, a quarter
        // round, gives (-radius, y, 0).
        static Vector3 Around(float panel, float radius, float y) =>
            new(-Sin(panel * 360 / panels) * radius, y, -Cos(panel * 360 / panels) * radius);
    }

    /// <summary>A sign on a cloth that takes a dye.</summary>
    public static void Pennant(Clay c, int sign)
    {
        var gold = Glaze.Metal(Color.Parse("#F0BC54"));
        var cloth = new Glaze(Color.Parse("#B8B8B8"), MeshPaint.Dye);
        c.Strand(s_bark, [default, new(0, 3.7f, 0)], [0.045f, 0.035f]);
        c.Lathe(gold, (0.05f, 3.68f), (0.08f, 3.76f), (0.02f, 3.88f), (0, 4.06f));
        c.Strand(gold, [new(-0.05f, 3.52f, 0), new(0.95f, 3.52f, 0)], [0.025f]);
        // The value is 0 at the bar, at a height of 3.5, and grows downwards, so the cloth stays
        // fixed where it is tied.
        c.Hang = place => ((int)(MathF.Max(3.5f - place.Y, 0) * 9), 0, 0);
        foreach (var side in (int[])[-1, 1])
        {
            Cloth(cloth, 0, 1);
            Cloth(Color.Parse("#F0BC54"), 0.985f, 1.03f);
            // The lift of 0.012 holds the sign in front of the cloth. Its u is mirrored on one
            // side, so that it reads the same way from both.
            c.Surface(
                (cloth with { Leaf = sign }).Bare,
                6,
                6,
                (u, v) => At(0.36f * (2 * u - 1), 0.16f + 0.36f * v, 0.012f),
                (u, v) => new(side > 0 ? 1 - u : u, v),
                outside: Vector3.UnitZ * side);

            // The factor shortens the cloth by 14% at its sides, which makes a point in the
            // middle: 2.1 long there, about 1.81 at the edges. The golden hem goes through the
            // same formula and so follows that point.
            void Cloth(Glaze glaze, float from, float to) => c.Surface(glaze.Bare, 8, 8, (u, v) =>
                At(0.46f * (2 * u - 1), float.Lerp(from, to, v) * (1 - 0.14f * MathF.Abs(2 * u - 1)), 0), outside: Vector3.UnitZ * side);

            // Cloth, hem and sign share this ripple, so they stay parallel. The side pushes front
            // and back 0.004 apart from the middle, which keeps the two faces from coinciding.
            Vector3 At(float x, float down, float lift) =>
                new(0.5f + x, 3.5f - 2.1f * down, 0.05f * Sin(down * 300 + x * 200) + side * (0.004f + lift));
        }
    }

    /// <summary>
    /// A stone and its cover are two surfaces from the same Face, so the cover follows the bumps
    /// below it. The turn serves as rotation and as the phase of the bumps.
    /// </summary>
    static void Boulder(Clay c, Color color, Color cover, Vector3 place, Vector3 size, float turn) => c.At(place, () =>
    {
        var stone = new Glaze(color, Leaf: Wilds.Stone, Tile: 0.9f) { Fade = color.Darker(0.35f) };
        c.Surface(stone, 14, 8, (u, v) => Face(u, v) * size, shade: (_, v) => 1 - 0.4f * Step(0.5f, 0.85f, v));
        var moss = new Glaze(cover, Leaf: Wilds.Stone, Tile: 0.9f) { Fade = cover.Darker(0.25f) };
        // Only the upper part of the shape, down to between 0.2 and 0.4 of v with a wavy rim. The
        // factor 1.05 keeps it outside the stone, which would otherwise show through.
        c.Surface(moss.Bare, 14, 3, (u, v) => Face(u, v * (0.3f + 0.1f * Sin(u * 1080 + turn))) * size * 1.05f);

        Vector3 Face(float u, float v)
        {
            // Rounding turns the smooth sine into steps from -2 to 2, which gives flat faces and
            // edges. The sine of v fades them out at top and bottom, where the columns meet.
            var edges = 0.06f * MathF.Round(2 * Sin(u * 1080 + turn)) * Sin(v * 180) + 0.08f * Sin(u * 720 + v * 700 + turn);
            return Round(u, v) * (0.9f + edges);
        }
    }, new(0, turn, 0));

    /// <summary>
    /// Draws a trunk or branch along the points, from the first at v = 0 to the last at v = 1,
    /// thinning to 45% of its thickness.
    /// </summary>
    static void Trunk(Clay c, float thick, params Vector3[] path)
    {
        var line = Through(path);
        // The rings lie level and do not turn with the path, so it has to rise; a level branch
        // would come out flat.
        c.Surface(new(s_bark, Leaf: Wilds.Bark, Tile: 0.6f), 6, path.Length + 1, (u, v) =>
            line(v) + new Vector3(Sin(u * 360), 0, Cos(u * 360)) * thick * (1 - 0.55f * v));
    }
}
