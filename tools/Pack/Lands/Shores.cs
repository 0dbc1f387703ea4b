/*
 * Models pond plants by adding surfaces and strands to the Clay that Wilds passes in. Places,
 * sizes and turns come from sines of an index, in degrees, and not from random numbers, so the
 * near and the far model are given the same plants in the same spots. Lotus calls Blossom for its
 * flowers; Reeds stands alone.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using static Pack.Figurines.Profile;

namespace Pack.Lands;

/// <summary>What grows in ponds.</summary>
static class Shores
{
    static readonly Color s_pad = Color.Parse("#4C9450"), s_rim = Color.Parse("#A8D068");

    /// <summary>Leaves and blossoms that lie on the water, over 2 m.</summary>
    public static void Lotus(Clay c)
    {
        for (var i = 0; i < 11; i++)
        {
            // Sizes run from 0.11 to 0.29. Below, u sweeps 330 of 360 degrees, which leaves the
            // notch, and v runs from the stem to the rim, which is lifted by 0.08 of the size.
            var (place, size) = (Spread(i, 11), 0.2f + 0.09f * Sin(i * 130));
            // Notched where the stem is, and curled at its rim.
            c.Surface(
                new Glaze(s_pad) { Fade = s_rim }.Bare,
                14,
                2,
                (u, v) => place + new Vector3(Sin(15 + u * 330 + i * 70), 0.08f * v * v, Cos(15 + u * 330 + i * 70)) * v * size,
                bend: _ => Vector3.UnitY,
                outside: Vector3.UnitY);
        }
        // Takes spots 1, 4, 7 and 10 of the leaves' own spiral, so each flower sits by a leaf, a
        // little off its middle.
        for (var i = 0; i < 4; i++)
            Blossom(c, Spread(i * 3 + 1, 11) + new Vector3(0.1f, 0.05f, 0.06f), 0.2f + 0.03f * Sin(i * 90));

        // Steps of 137.5 degrees with a square root for the radius spread the spots evenly. Each
        // lies 0.004 higher than the last, so overlapping leaves don't share one plane.
        static Vector3 Spread(int i, int count) =>
            new Vector3(Sin(i * 137.5f), 0, 0.8f * Cos(i * 137.5f)) * MathF.Sqrt((i + 0.3f) / count) + Vector3.UnitY * 0.004f * i;
    }

    static void Blossom(Clay c, Vector3 heart, float size)
    {
        var petals = new Glaze(Color.Parse("#FFF4EC")) { Fade = Color.Parse("#F080A8") }.Bare;
        foreach (var (count, lean, length) in new[] { (8, 68, 1f), (6, 38, 0.85f) })
            for (var i = 0; i < count; i++)
            {
                var turn = i * 360f / count + lean;
                var way = new Vector3(Sin(turn) * Sin(lean), Cos(lean), Cos(turn) * Sin(lean)) * size * length;
                var side = new Vector3(Cos(turn), 0, -Sin(turn)) * size * 0.3f;
                // Sin(v * 150 + 15) is 0.26 at both ends and 1 halfway, which rounds the petal.
                c.Surface(
                    petals,
                    1,
                    2,
                    (u, v) => heart + way * v + side * (2 * u - 1) * Sin(v * 150 + 15),
                    bend: _ => Vector3.UnitY,
                    outside: Vector3.UnitY);
            }
        c.Surface(
            new Glaze(Color.Parse("#FFD848")).Bare,
            6,
            1,
            (u, v) => heart + new Vector3(Sin(u * 360) * v * 0.25f, 0.4f, Cos(u * 360) * v * 0.25f) * size,
            outside: Vector3.UnitY);
    }

    /// <summary>A clump with two bulrushes.</summary>
    public static void Reeds(Clay c)
    {
        // Grows with height: 0 at the foot and below, 16 at 1 m.
        c.Hang = place => ((int)(MathF.Max(place.Y, 0) * 16), 0, 0);
        for (var i = 0; i < 13; i++)
        {
            var (turn, height) = (i * 137.5f, 0.75f + 0.35f * Sin(i * 71));
            var foot = new Vector3(Sin(turn), 0, Cos(turn)) * 0.24f * i / 13;
            var lean = new Vector3(Sin(turn * 2), 0, 0.4f * Cos(turn * 2)) * 0.35f;
            c.Surface(
                new Glaze(Color.Parse("#4C7C34")) { Fade = Color.Parse("#C8D870") }.Bare,
                1,
                3,
                (u, v) => foot + lean * v * v + new Vector3((2 * u - 1) * 0.04f * (1 - v * v), v * height, 0),
                bend: _ => Vector3.UnitY,
                outside: -Vector3.UnitZ);
        }
        foreach (var x in (float[])[-0.1f, 0.13f])
        {
            // The head hangs straight down from the top while the stem slants, but over 0.26 they
            // part by at most 0.02, less than the head's 0.035.
            var top = new Vector3(x * 1.6f, 1.15f - x, 0);
            c.Strand(new Glaze(Color.Parse("#7C9C48")).Bare, [new(x, 0, 0), top], [0.014f, 0.012f]);
            c.Strand(new Glaze(Color.Parse("#7C4C30")).Bare, [top - new Vector3(0, 0.26f, 0), top], [0.035f, 0.04f, 0.035f]);
        }
    }
}
