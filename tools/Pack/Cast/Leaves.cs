/*
 * Paints the one sheet of leaves that a person's glazes draw on: the faces first, then cloth,
 * border, scales, badge, hair and painting, in colors taken from the likeness. The constants
 * number the leaves for painter and glazes alike, so a number can't change its picture on one side
 * only.
 */
using Engine;
using Pack.Figurines;
using Pack.Models;

namespace Pack.Cast;

/// <summary>A person's paintwork: faces in the first row, and these in the second.</summary>
static class Leaves
{
    public const int Cloth = 7, Border = 8, Scales = 9, Badge = 10, Hair = 11, Painting = 12;

    const int Side = 320;

    public static Brush Paint(Likeness who)
    {
        var b = new Brush(Side);
        new FacePainter(b, who).Paint();
        // The first match wins: cloth of lightness 0.63 gets gold thread from rank 4 up, but white
        // at 0.55 below that.
        var thread = who.Cloth.Lightness() switch
        {
            < 0.66f when who.Rank >= 4 => Dyes.Gold.WithAlpha(0.85f),
            > 0.8f => who.Trim.WithAlpha(0.5f),
            > 0.6f => Color.White.WithAlpha(0.55f),
            _ => Color.White.WithAlpha(0.27f),
        };
        b.Leaf(Cloth, () => b.Weave(who.Pattern, thread));
        var border = who.Rank >= 3 ? Dyes.Gold : Dyes.Linen.WithAlpha(0.7f);
        // A light trim overrides even the gold that rank 3 earns.
        if (who.Trim.Lightness() > 0.66f)
            border = who.Cloth.Darker(0.15f).WithAlpha(0.7f);
        b.Leaf(Border, () => b.Border(who.Rank, border));
        b.Leaf(Scales, b.Scales);
        b.Leaf(Badge, () => b.Roundel(who.Trim.Lightness() > 0.66f ? who.Cloth.Darker() : Dyes.Gold));
        b.Leaf(Hair, () =>
        {
            foreach (var (x, from, to) in new[] { (-30, -50, 20), (-8, -30, 50), (14, -50, 5), (32, -20, 45) })
                b.Fill(
                    $"M{x} {from} Q{x + 5} {(from + to) / 2} {x} {to} Q{x - 2} {(from + to) / 2} {x} {from}",
                    who.Hair.Darker(0.5f).WithAlpha(0.6f));
        });
        b.Leaf(Painting, () => b.Twig(Color.Parse("#E4586E")));
        return b;
    }
}
