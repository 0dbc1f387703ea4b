/*
 * Fills one bundle with a painted texture and the meshes that show it. Jobs returns a single job;
 * when its action runs, Paint draws the texture, then each entry of s_shapes is modelled twice,
 * near and far, and each Land gets its ground with and without a ford, followed by the stream.
 * Meshes and texture meet in the leaf numbers: a mesh names a number, and Paint paints under the
 * same one.
 */
using Engine;
using Pack.Figurines;
using Pack.Models;

namespace Pack.Lands;

/// <summary>Packs the land through which hunters and armies ride: "wilds/maple", and "wilds/maple_far" for afar.</summary>
static class Wilds
{
    /// <summary>
    /// The job's target puts "game/" before this, while the meshes refer to their texture without
    /// it.
    /// </summary>
    const string Path = "models/wilds.qpk";

    /// <summary>Leaves of its paintwork.</summary>
    public const int Bark = 1, Stone = 2, Turf = 3, Trail = 4, Crest = 5, Ripples = 6, Dunes = 7, Snow = 8, Canopy = 9, Blades = 10,
        Carving = 11;

    /// <summary>
    /// Each name goes into the bundle twice, as it stands and with "_far", beside the names of the
    /// lands and "stream", so a new one has to differ from those. A shape also runs twice, on a
    /// fresh Clay each time, and must not rely on anything left from its first run.
    /// </summary>
    static readonly (string Name, Action<Clay> Shape)[] s_shapes =
    [
        ("maple", static c => Woods.Maple(c, Of("#D8482C"), Of("#FFB04A"))),
        ("golden_maple", static c => Woods.Maple(c, Of("#D88C2C"), Of("#FFE070"))),
        ("linden", static c => Woods.Maple(c, Of("#3C7C3C"), Of("#C4DC68"))),
        ("blossom", Woods.Blossom),
        ("winter_plum", static c => Woods.Maple(c, Of("#B82848"), Of("#FFF0F0"))),
        ("willow", static c => Woods.Willow(c, Of("#5C8C34"), Of("#D4E070"))),
        ("fir", Woods.Fir),
        ("snowy_fir", static c => Woods.Fir(c, Of("#2C5C60"), Of("#FFFFFF"))),
        ("bamboo", Woods.Bamboo),
        ("bush", static c => Woods.Bush(c, Of("#4C6A34"), Of("#D8C860"))),
        ("azalea", static c => Woods.Bush(c, Of("#B04470"), Of("#FFC4D4"))),
        ("tamarisk", static c => Woods.Bush(c, Of("#9C5C70"), Of("#F8C4C4"))),
        ("snowy_bush", static c => Woods.Bush(c, Of("#4C6468"), Of("#FFFFFF"))),
        ("rock", static c => Woods.Rock(c, Of("#BCB4B4"), Of("#8CA050"))),
        ("sandstone", static c => Woods.Rock(c, Of("#D89C6C"), Of("#F0CC90"))),
        ("snowy_rock", static c => Woods.Rock(c, Of("#A4A8B8"), Of("#F8FCFF"))),
        ("scholar_rock", Woods.ScholarRock),
        ("crag", Woods.Crag),
        ("mountain", static c => Woods.Mountain(c, Of("#A8C080"), Of("#7CA88C"))),
        ("red_mountain", static c => Woods.Mountain(c, Of("#D89C6C"), Of("#ECC49C"))),
        ("white_mountain", static c => Woods.Mountain(c, Of("#94A8C0"), Of("#FFFFFF"))),
        ("peak", Woods.Peak),
        ("grass", static c => Woods.Grass(c, Of("#8C9A3C"), Of("#F0DC84"))),
        ("flowers", static c => Woods.Flowers(c, Of("#8C9A3C"), Of("#F0DC84"), Of("#FFFFFF"), Of("#C49CF0"), Of("#C49CF0"))),
        ("meadow_grass", static c => Woods.Patch(c, static c => Woods.Grass(c, Of("#5C9434"), Of("#C8E070")))),
        ("dry_grass", static c => Woods.Patch(c, static c => Woods.Grass(c, Of("#8C9A3C"), Of("#F0DC84")))),
        ("straw", static c => Woods.Patch(c, static c => Woods.Grass(c, Of("#B08C4C"), Of("#F8E0A0")))),
        ("meadow_flowers", static c => Woods.Patch(c, static c =>
            Woods.Flowers(c, Of("#5C9434"), Of("#C8E070"), Of("#FFFFFF"), Of("#FF8C9C"), Of("#FFD848")))),
        ("leaves", Woods.Leaves),
        ("lotus", Shores.Lotus),
        ("reeds", Shores.Reeds),
        ("ring", Drill.Ring),
        ("tent", Woods.Tent),
        ("pennant", static c => Woods.Pennant(c, Crest)),
        ("banner", static c => Woods.Pennant(c, Blades)),
    ];

    public static IEnumerable<Job> Jobs() =>
    [
        new("game/" + Path, [], static bundle =>
        {
            // The part after # must match the name under which the texture is added below.
            var needs = ("needs", Path + "#paintwork");
            using var paintwork = Paint();
            bundle.Add("paintwork", "texture", paintwork.ToPng());
            foreach (var (name, shape) in s_shapes)
            {
                Add(name, shape, new Clay());
                Add(name + "_far", shape, new Clay(isFar: true));
            }
            foreach (var land in Land.All)
            {
                bundle.Add(land.Name, "mesh", Ground.Draw(land, hasFord: false).ToBytes(), needs);
                bundle.Add(land.Name + "_ford", "mesh", Ground.Draw(land, hasFord: true).ToBytes(), needs);
            }
            bundle.Add("stream", "mesh", Ground.Stream().ToBytes(), needs);

            void Add(string name, Action<Clay> shape, Clay clay)
            {
                shape(clay);
                bundle.Add(name, "mesh", clay.ToMesh(name).ToBytes(), needs);
            }
        }),
    ];

    static Color Of(string color) => Color.Parse(color);

    /// <summary>
    /// Leaf numbers 1 to 11 are each painted once here. 0 is not, and LandPiece uses it where no
    /// leaf is given.
    /// </summary>
    static Brush Paint()
    {
        var b = new Brush(256);
        // Bark and Stone draw from this one row, so a change to Bark's count or draws alters Stone
        // too. Leaves made with Strew have seeds of their own and stay as they are.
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
            // Middles stay within 45 and radii within 5, so no spot passes the edge at 50 and
            // Seamless isn't needed.
            for (var i = 0; i < 60; i++)
                b.Fill(
                    Brush.Oval(random.NextSingle() * 90 - 45, random.NextSingle() * 90 - 45, 1 + 4 * random.NextSingle()),
                    i % 2 == 0 ? Color.White.WithAlpha(0.13f) : Color.Parse("#3C3440").WithAlpha(0.13f));
        });
        b.Leaf(Turf, () => Strew(b, 190, 2, 10, i => b.Fill(
            "M-2 3Q-2 -1 -4 -4Q-1 -2 -0.5 3ZM-0.5 3Q0 -2 0.6 -5.4Q1.6 -1 1 3ZM1 3Q2.4 -1 4.6 -2.6Q3 0.6 2.4 3Z",
            i % 3 == 0 ? Color.Parse("#FFF4A0").WithAlpha(0.2f) : Color.Parse("#3C5420").WithAlpha(0.16f))));
        // i % 3 picks shape and colour together: 0 is a dark arc, 1 a pale oval, 2 a dark oval.
        b.Leaf(Trail, () => Strew(b, 70, 3, 60, i => b.Fill(
            i % 3 == 0 ? "M-4 1Q-4 -3 0 -3Q4 -3 4 1L2.4 1Q2.4 -1.4 0 -1.4Q-2.4 -1.4 -2.4 1Z" : Brush.Oval(0, 0, 1.8f, 1.2f),
            i % 3 == 1 ? Color.White.WithAlpha(0.3f) : Color.Parse("#6C4430").WithAlpha(0.2f))));
        // Shape goes by threes and colour by fours, so the pairs repeat after 12 and both shapes
        // come in both colours. A turn of 14 keeps the lines within 7 degrees of level.
        b.Leaf(Ripples, () => Strew(b, 34, 5, 14, i => b.Line(
            i % 3 == 0 ? "M-9 0Q-4 -3 0 -0.6Q4 1.6 9 -1" : "M-6 0.6Q0 -2.4 6 0.6",
            i % 4 == 0 ? Color.Parse("#1C5C80").WithAlpha(0.28f) : Color.White.WithAlpha(0.32f),
            0.9f)));
        b.Leaf(Crest, () =>
        {
            var gold = Color.Parse("#FFD878");
            b.Line(Brush.Oval(0, 0, 42), gold, 5);
            b.Line("M-16 -28Q22 0 -16 28M-16 -28V28", gold, 4);
            b.Line("M-24 0H30M20 -8L31 0L20 8", gold, 4.5f);
        });
        b.Leaf(Dunes, () => Strew(b, 60, 6, 12, i => b.Line(
            i % 2 == 0 ? "M-16 0Q-7 -5 0 -1Q7 3 16 -2" : "M-10 1Q0 -4 10 1",
            i % 3 == 0 ? Color.White.WithAlpha(0.3f) : Of("#A86C3C").WithAlpha(0.2f),
            1.4f)));
        b.Leaf(Snow, () => Strew(b, 60, 7, 30, i => b.Fill(
            i % 3 == 0 ? Brush.Oval(0, 0, 0.9f) : "M-12 0Q-4 -5 4 -3Q10 -2 13 1Q2 -1 -12 0Z",
            i % 3 == 1 ? Of("#8CA8D0").WithAlpha(0.16f) : Color.White.WithAlpha(0.6f))));
        b.Leaf(Canopy, () => Strew(b, 150, 8, 360, i => b.Fill(
            "M0 -7Q6 0 0 7Q-6 0 0 -7Z",
            i % 2 == 0 ? Color.White.WithAlpha(0.2f) : Of("#102C20").WithAlpha(0.2f))));
        // Has the same ring and gold as Crest, so the two pennants differ only in their sign: here
        // one sword, drawn upright, is turned 38 degrees to either side.
        b.Leaf(Blades, () =>
        {
            var gold = Of("#FFD878");
            b.Line(Brush.Oval(0, 0, 42), gold, 5);
            foreach (var side in (int[])[-1, 1])
                b.At(0, 0, () =>
                {
                    b.Fill("M-3.5 14V-24L0 -33L3.5 -24V14Z", gold);
                    b.Line("M-9 14H9M0 14V28", gold, 4.5f);
                }, side * 38);
        });
        // The pale pass comes first, shifted by 0.7, and the dark one then covers all but a thin
        // edge of it; in the other order the light would lie on top. The widest ring reaches 47 +
        // 0.45 + 0.7, still inside 50.
        b.Leaf(Carving, () =>
        {
            // Each line is lit on its one side and dark on its other.
            foreach (var (off, color) in new[] { (0.7f, Color.White.WithAlpha(0.6f)), (0f, Of("#6C5448").WithAlpha(0.5f)) })
                b.At(off, off, () =>
                {
                    foreach (var radius in (float[])[47, 43.5f, 27, 24.5f])
                        b.Line(Brush.Oval(0, 0, radius), color, 0.9f);
                    b.Around(8, () =>
                    {
                        b.Line("M-8 -29Q-12 -34 -7 -37Q-2 -39 -1 -34.5Q-1.6 -31.5 -4.4 -32.6", color, 1.1f);
                        b.Line("M-1 -34.5Q3 -41 8 -37Q11 -33 7 -31Q4 -31 5 -34", color, 1.1f);
                        b.Line("M0 -5Q-7 -12 0 -22Q7 -12 0 -5M0 -9V-16", color, 1);
                    });
                    b.Around(8, () => b.Line("M4.5 -11Q9.5 -13 8.6 -20", color, 0.9f));
                    b.Line(Brush.Oval(0, 0, 4.2f), color, 1.1f);
                });
        });
        return b;
    }

    /// <summary>Paints something in many places.</summary>
    /// <param name="turn">How far each may turn, in degrees.</param>
    static void Strew(Brush b, int count, int seed, float turn, Action<int> paint)
    {
        // Each mark takes four draws in a fixed order, so a higher count adds marks and leaves the
        // earlier ones in place.
        var random = new Random(seed);
        for (var i = 0; i < count; i++)
        {
            var (x, y) = (random.NextSingle() * 100 - 50, random.NextSingle() * 100 - 50);
            // turn is the whole range, half to either side: 10 gives -5 to 5 degrees, and 360
            // gives all directions. The scale runs from 0.7 to 1.2.
            var (angle, scale) = ((random.NextSingle() - 0.5f) * turn, 0.7f + 0.5f * random.NextSingle());
            // Place, angle and scale are drawn outside this action, so the mark stays the same if
            // Seamless runs it more than once. paint reads i only when it runs, so that has to
            // happen within this pass of the loop.
            b.Seamless(() => b.At(x, y, () => paint(i), angle, scale));
        }
    }
}
