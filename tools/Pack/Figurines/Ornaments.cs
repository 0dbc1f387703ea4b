/*
 * Draws the ornaments of cloth, armour and fans as extension methods on Brush, on a leaf that runs
 * from -50 to 50 both ways around its middle. Weave chooses a cloth by its Pattern, Border trims
 * by rank, and Scales and Twig are drawn whole. Cloud, Blossom and Roundel are motifs around the
 * origin, so the others can place, turn and scale them with At. Nothing is kept here between
 * calls; all that changes is the brush.
 */
using Engine;
using static Pack.Figurines.Brush;

namespace Pack.Figurines;

enum Pattern { Plain, Clouds, Blossoms, Waves, Bamboo, Diamonds, Roundels, Stars }

/// <summary>What is woven, embroidered and painted on people and rooms; each fills a leaf.</summary>
static class Ornaments
{
    /// <summary>
    /// Plain has no case, so it adds nothing to the cloth.
    /// </summary>
    public static void Weave(this Brush b, Pattern pattern, Color ink)
    {
        switch (pattern)
        {
            case Pattern.Clouds:
                b.At(-23, -24, () => b.Cloud(ink), scale: 0.8f);
                b.At(25, 26, () => b.Cloud(ink), scale: -0.8f);
                break;
            case Pattern.Blossoms:
                // The turn is taken from x, so the blossoms differ without any chance in it: x =
                // 24 turns one by 168 degrees.
                foreach (var (x, y, size) in new[] { (-26, -26, 1f), (24, 22, 0.8f), (-8, -12, 0.45f), (28, -30, 0.4f), (-28, 32, 0.5f) })
                    b.At(x, y, () => b.Blossom(ink), x * 7, size);
                break;
            case Pattern.Waves:
                // Each pair is the common centre of three half circles: at x = -25 the widest, r =
                // 21, runs from -46 to -4.
                foreach (var (x, y) in new[] { (-25, -14), (25, 36) })
                    for (var r = 7; r <= 21; r += 7)
                        b.Line($"M{x - r} {y} a{r} {r} 0 0 1 {2 * r} 0", ink, 2);
                break;
            case Pattern.Bamboo:
                // Three leaves fan out by 36 degrees, the middle one longest: a turn of 10 gives
                // -26, 10 and 46.
                foreach (var (x, y, turn) in new[] { (-24, -40, 10), (22, 8, -25) })
                    for (var i = -1; i <= 1; i++)
                        b.At(x, y, () => b.Fill("M0 2 Q6 14 0 34 Q-5 14 0 2", ink), turn + i * 36, i == 0 ? 1 : 0.8f);
                break;
            case Pattern.Diamonds:
                // The corners lie in the middles of the leaf's edges, so the lattice goes on where
                // the leaf is repeated.
                b.Line("M0 -50 L50 0 L0 50 L-50 0Z", ink.WithAlpha(ink.A * 0.6f), 1.5f);
                b.Around(4, () => b.Fill("M0 -3 L6 -11 L0 -21 L-6 -11Z", ink));
                break;
            case Pattern.Roundels:
                // At 0.44 the ring's radius of 45 becomes 19.8, which keeps each roundel within
                // its own quarter.
                b.At(-25, -25, () => b.Roundel(ink), scale: 0.44f);
                b.At(25, 25, () => b.Roundel(ink), scale: 0.44f);
                break;
            case Pattern.Stars:
                // The four points of this line are also the places of the first four stars below,
                // so move them together.
                b.Line("M-36 -30 L-14 -36 L2 -16 L30 -22", ink.WithAlpha(ink.A * 0.6f), 1);
                foreach (var (x, y, size) in new[]
                {
                    (-36, -30, 0.6f), (-14, -36, 0.8f), (2, -16, 0.6f), (30, -22, 1), (-20, 22, 1.3f), (26, 32, 0.6f),
                })
                    b.At(x, y, () => b.Fill("M0 -8 Q1 -1 8 0 Q1 1 0 8 Q-1 1 -8 0 Q-1 -1 0 -8", ink), scale: size);
                break;
        }
    }

    /// <summary>Runs from left to right, and is richer with each rank from 1 to 5.</summary>
    public static void Border(this Brush b, int rank, Color ink)
    {
        b.Line("M-60 -47H60 M-60 47H60", new Color(0.15f, 0.05f, 0.08f, 0.5f), 7);
        if (rank >= 2)
            b.Line("M-60 -35H60 M-60 35H60", ink, rank >= 4 ? 9 : 6);
        if (rank == 3)
            b.Line("M-50 18 H-28 V-18 H26 V4 H-2 M-50 18 H50", ink, 6);
        // Rank 3 ends with its meander; the vine below is for 4 and above.
        if (rank < 4)
            return;
        // It enters and leaves at height 0 and in the same direction, so repeats join without a
        // kink.
        b.Line("M-50 0 C-30 -34 -12 -18 0 0 S30 34 50 0", ink, 5);
        b.At(-25, 6, () => b.Blossom(ink), scale: 1.25f);
        b.At(25, -6, () => b.Blossom(ink), 36, 1.25f);
    }

    /// <summary>Rows of small plates.</summary>
    public static void Scales(this Brush b)
    {
        // The lowest row comes first, so that the rim of a plate lies over the row it touches
        // below. Row -1 only lends its rim to the top edge; -1 & 1 is 1, so it is shifted by 12.5
        // like the other odd rows.
        for (var row = 4; row >= -1; row--)
            for (var column = 0; column <= 4; column++)
                b.At(column * 25 - 50 + (row & 1) * 12.5f, row * 25 - 50, () =>
                {
                    b.Fill("M-11 4 Q-11 19 0 24 Q11 19 11 4Z", Color.White.WithAlpha(0), 6, Color.White.WithAlpha(0.4f), 24);
                    b.Line("M-12.5 0 Q-12.5 20 0 25 Q12.5 20 12.5 0", new Color(0.14f, 0.07f, 0.08f, 0.65f), 2.6f);
                });
    }

    public static void Roundel(this Brush b, Color ink)
    {
        b.Line(Oval(0, 0, 45), ink, 4);
        b.Around(6, () => b.At(0, -28, () => b.Cloud(ink), scale: 0.55f));
        b.Blossom(ink);
    }

    public static void Cloud(this Brush b, Color ink)
    {
        b.Line("M-6 3 a4 4 0 1 1 5 -4 a8 8 0 0 1 -15 3 a7 7 0 0 1 4 -11 a10 10 0 0 1 18 -1 a7 7 0 0 1 9 8 a5 5 0 0 1 -8 3", ink, 2.6f);
        b.Line("M-22 9 Q-10 13 2 9 T26 8", ink, 2.6f);
    }

    public static void Blossom(this Brush b, Color ink)
    {
        // The petals begin 3 from the centre and the disc ends at 1.8, which leaves a thin gap
        // between them.
        b.Around(5, () => b.Fill("M0 -3 C-9 -8 -5 -15 0 -14 C5 -15 9 -8 0 -3", ink));
        b.Fill(Oval(0, 0, 1.8f), ink);
    }

    /// <summary>A twig in bloom, as on a fan.</summary>
    public static void Twig(this Brush b, Color bloom)
    {
        var ink = new Color(0.3f, 0.2f, 0.2f);
        b.Line("M-44 26 Q-22 18 -12 2 T22 -20 M-12 2 Q4 8 24 6 M-24 16 L-26 -12", ink, 2.2f);
        foreach (var (x, y, size) in new[]
        {
            (22, -20, 0.7f), (2, -13, 0.55f), (24, 6, 0.6f), (-26, -14, 0.6f), (4, 9, 0.4f), (-16, 14, 0.45f),
        })
            b.At(x, y, () => b.Blossom(bloom), x * 9, size);
    }
}
