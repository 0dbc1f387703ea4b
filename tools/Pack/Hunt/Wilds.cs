/*
 * Packs the land of the hunt into one bundle: a painted texture, the trees and small things of
 * Woods, and the ground and water of Glade. Jobs adds the paintwork first and gives each mesh a
 * "needs" entry that names it. Paint fills one leaf for each constant from Bark to Ripples, and
 * Glade writes the same numbers into its vertices, so they tie the picture to the meshes. The
 * seeds are fixed, so each run strews its marks the same way.
 */
using Engine;
using Pack.Figurines;
using Pack.Models;

namespace Pack.Hunt;

/// <summary>Packs the land that the hunt rides through: "wilds/maple".</summary>
static class Wilds
{
    /// <summary>
    /// Used both for the file under "game/" and in the name by which the meshes refer to their
    /// paintwork.
    /// </summary>
    const string Path = "models/wilds.qpk";

    /// <summary>Leaves of its paintwork.</summary>
    public const int Bark = 1, Stone = 2, Turf = 3, Trail = 4, Crest = 5, Ripples = 6;

    /// <summary>Rough, since there are dozens of them.</summary>
    static readonly (string Name, Action<Clay> Shape)[] s_trees =
    [
        ("maple", static c => Woods.Maple(c, Color.Parse("#D8482C"), Color.Parse("#FFB04A"))),
        ("golden_maple", static c => Woods.Maple(c, Color.Parse("#D88C2C"), Color.Parse("#FFE070"))),
        ("fir", Woods.Fir),
        ("bush", Woods.Bush),
    ];

    static readonly (string Name, Action<Clay> Shape)[] s_shapes =
    [
        ("rock", Woods.Rock),
        ("grass", Woods.Grass),
        ("flowers", Woods.Flowers),
        ("leaves", Woods.Leaves),
        ("tent", Woods.Tent),
        ("pennant", Woods.Pennant),
    ];

    public static IEnumerable<Job> Jobs() =>
    [
        new("game/" + Path, [], static bundle =>
        {
            // What follows the # must match the name under which the paintwork is added below.
            var needs = ("needs", Path + "#paintwork");
            using var paintwork = Paint();
            bundle.Add("paintwork", "texture", paintwork.ToPng());
            foreach (var (name, shape) in s_trees)
                Add(name, shape, new Clay(isFar: true));
            foreach (var (name, shape) in s_shapes)
                Add(name, shape, new Clay());
            bundle.Add("glade", "mesh", Glade.Ground(hasFord: false).ToBytes(), needs);
            bundle.Add("ford", "mesh", Glade.Ground(hasFord: true).ToBytes(), needs);
            bundle.Add("stream", "mesh", Glade.Stream().ToBytes(), needs);

            void Add(string name, Action<Clay> shape, Clay clay)
            {
                // A shape is drawn into the clay it is given, so each call needs a fresh one, or a
                // mesh would also hold the shapes before it.
                shape(clay);
                bundle.Add(name, "mesh", clay.ToMesh(name).ToBytes(), needs);
            }
        }),
    ];

    static Brush Paint()
    {
        var b = new Brush(256);
        // Bark and stone share this one sequence: drawing one more number for the bark would move
        // every speck of the stone.
        var random = new Random(4);
        b.Leaf(Bark, () =>
        {
            for (var i = 0; i < 40; i++)
                b.Line(
                    $"M{random.NextSingle() * 100 - 50} {random.NextSingle() * 100 - 50}q3 8 0 {14 + 14 * random.NextSingle()}",
                    i % 3 == 0 ? Color.Parse("#E8B890").WithAlpha(0.35f) : Color.Parse("#2C1418").WithAlpha(0.4f),
                    1.5f + random.NextSingle() * 2);
        });
        b.Leaf(Stone, () =>
        {
            // Centres stay within 45 and radii within 5, so no speck crosses the leaf's edge at 50
            // and none needs Seamless.
            for (var i = 0; i < 60; i++)
                b.Fill(
                    Brush.Oval(random.NextSingle() * 90 - 45, random.NextSingle() * 90 - 45, 1 + 4 * random.NextSingle()),
                    i % 2 == 0 ? Color.White.WithAlpha(0.13f) : Color.Parse("#3C3440").WithAlpha(0.13f));
        });
        b.Leaf(Turf, () => Strew(b, 190, 2, 10, i => b.Fill(
            "M-2 3Q-2 -1 -4 -4Q-1 -2 -0.5 3ZM-0.5 3Q0 -2 0.6 -5.4Q1.6 -1 1 3ZM1 3Q2.4 -1 4.6 -2.6Q3 0.6 2.4 3Z",
            i % 3 == 0 ? Color.Parse("#FFF4A0").WithAlpha(0.2f) : Color.Parse("#3C5420").WithAlpha(0.16f))));
        // Of each three marks one is an open hoofprint, one a light pebble and one a dark pebble.
        b.Leaf(Trail, () => Strew(b, 70, 3, 60, i => b.Fill(
            i % 3 == 0 ? "M-4 1Q-4 -3 0 -3Q4 -3 4 1L2.4 1Q2.4 -1.4 0 -1.4Q-2.4 -1.4 -2.4 1Z" : Brush.Oval(0, 0, 1.8f, 1.2f),
            i % 3 == 1 ? Color.White.WithAlpha(0.3f) : Color.Parse("#6C4430").WithAlpha(0.2f))));
        // The shape goes by threes and the colour by fours, so the pairs repeat only after 12
        // ripples.
        b.Leaf(Ripples, () => Strew(b, 34, 5, 14, i => b.Line(
            i % 3 == 0 ? "M-9 0Q-4 -3 0 -0.6Q4 1.6 9 -1" : "M-6 0.6Q0 -2.4 6 0.6",
            i % 4 == 0 ? Color.Parse("#1C5C80").WithAlpha(0.28f) : Color.White.WithAlpha(0.32f),
            0.9f)));
        b.Leaf(Crest, () =>
        {
            var gold = Color.Parse("#FFD878");
            // The ring comes first, then the bow with its string, and the arrow last so that it
            // lies over them.
            b.Line(Brush.Oval(0, 0, 42), gold, 5);
            b.Line("M-16 -28Q22 0 -16 28M-16 -28V28", gold, 4);
            b.Line("M-24 0H30M20 -8L31 0L20 8", gold, 4.5f);
        });
        return b;
    }

    /// <summary>Paints something in many places.</summary>
    /// <param name="turn">How far each may turn, in degrees.</param>
    static void Strew(Brush b, int count, int seed, float turn, Action<int> paint)
    {
        // Each leaf strewn here has a seed of its own, so a new count for one leaves the others as
        // they were.
        var random = new Random(seed);
        for (var i = 0; i < count; i++)
        {
            // The numbers are drawn outside the action, so a mark keeps its place, turn and size
            // however often Seamless runs it.
            var (x, y) = (random.NextSingle() * 100 - 50, random.NextSingle() * 100 - 50);
            // The turn is the whole span: 60 gives -30 to 30 degrees. The scale runs from 0.7 to
            // 1.2.
            var (angle, scale) = ((random.NextSingle() - 0.5f) * turn, 0.7f + 0.5f * random.NextSingle());
            b.Seamless(() => b.At(x, y, () => paint(i), angle, scale));
        }
    }
}
