/*
 * Paints the two patterns that cover a beast's skin, short strokes of fur and rows of scales, each
 * as a numbered leaf of one Brush. Paint makes the brush, draws both leaves in white and dark
 * tones of low alpha, and returns it.
 */
using Engine;
using Pack.Figurines;

namespace Pack.Beasts;

/// <summary>The paintwork of all beasts. To the right is where the tail is.</summary>
static class Hides
{
    public const int Fur = 7, Scales = 8;

    /// <summary>How much of a body a leaf covers, as a part of its height.</summary>
    public const float Tile = 0.4f;

    const int Side = 192;

    public static Brush Paint()
    {
        var b = new Brush(Side);
        b.Leaf(Fur, () =>
        {
            // The fixed seed gives the same fur on each run. The draws must stay in the order x,
            // y, length, or every stroke moves.
            var random = new Random(3);
            for (var i = 0; i < 130; i++)
            {
                var (x, y, length) = (random.NextSingle() * 100 - 50, random.NextSingle() * 100 - 50, 6 + 6 * random.NextSingle());
                var color = i % 3 == 0 ? Color.White.WithAlpha(0.13f) : Color.Parse("#4A2A30").WithAlpha(0.11f);
                b.Seamless(() => b.Fill($"M{x} {y} q{length / 2} -1.5 {length} 2.4 q{-length / 2} 0.8 {-length} -2.4Z", color));
            }
        });
        b.Leaf(Scales, () =>
        {
            // Columns go from right to left because a scale is 29 wide and the step only 25: each
            // one drawn later lays its tip over the root of its right neighbour.
            for (var column = 5; column >= -1; column--)
                for (var row = -1; row < 5; row++)
                {
                    // Odd columns shift by half a row, 12.5, so the scales interlock. Starting at
                    // -1 fills the left and lower ends of the range.
                    var (x, y) = (column * 25 - 50, row * 25 - 50 + column % 2 * 12.5f);
                    var scale = $"M{x} {y} q22 1 29 12.5 q-7 11.5 -29 12.5Z";
                    b.Fill(scale, Color.White.WithAlpha(0.3f), y, Color.Parse("#20304A").WithAlpha(0.14f), y + 25);
                    b.Line(scale, Color.Parse("#2A2440").WithAlpha(0.3f), 1.3f);
                }
        });
        return b;
    }
}
