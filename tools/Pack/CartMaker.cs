/*
 * Draws still pictures of a loaded wagon, two horses and a walking leader, and packs those of each
 * table into one atlas. Jobs reads the rows and matches leaders to roles of the cast before it
 * hands out a job; the drawing waits until the job runs. Draw then poses the team, sorts it by
 * depth and paints shadows and figures onto one canvas. Rows are drawn in parallel and share the
 * painted decor, the hides and the horses kept in s_horses.
 */
using System.Collections.Concurrent;
using System.Numerics;
using Engine;
using Pack.Beasts;
using Pack.Cast;
using Pack.Drawing;
using Pack.Figurines;
using Pack.Models;
using Pack.Sets;
using SkiaSharp;

namespace Pack;

/// <summary>Pictures a cart with two horses for each line of "carts/430.tsv".</summary>
static class CartMaker
{
    /// <param name="Turn">At 0 it comes towards the viewer.</param>
    /// <param name="Metre">In pixels: what is farther away is smaller.</param>
    /// <param name="Coat">Of the horses.</param>
    /// <param name="Leader">Who walks beside them.</param>
    sealed record Cart(string Id, float Turn, float Metre, string Load, string Cloth, string Coat, Role Leader, TableFile.Line Place);

    const int Width = 440, Height = 380;
    const float Pitch = 30, Stride = 0.3f;

    static readonly SKColor s_shade = new(0x30, 0x20, 0x28, 0x60);
    /// <summary>
    /// By coat. Several threads may ask for the same coat at once; GetOrAdd hands them the same
    /// Lazy, so that model is built once.
    /// </summary>
    static readonly ConcurrentDictionary<string, Lazy<BeastModel>> s_horses = new();

    public static IEnumerable<Job> Jobs(WorkTree tree)
    {
        // Throws if two roles have the same name.
        var roles = CastMaker.Roles(tree).ToDictionary(static role => role.Name);
        foreach (var file in tree.Files("carts", "*.tsv"))
        {
            var list = Path.GetFileNameWithoutExtension(file);
            var path = $"sprites/spt_{list}.qpk";
            // The list is filled here, so a bad row fails before its job exists.
            var carts = new TableFile(tree, [file]).Rows.Select(row => ContentFault.At(row.Place, () => Read(row, roles))).ToList();
            // The leaders' looks stand beside the table's text because the pictures depend on
            // both.
            yield return new Job("game/" + path, [tree.Read(file), .. carts.Select(static cart => cart.Leader.Looks)], bundle =>
            {
                using var decor = Decor.Paint();
                using var hides = Hides.Paint();
                Atlas.Write(
                    [
                        .. carts.AsParallel().AsOrdered()
                            .Select(cart => ContentFault.At(
                                cart.Place, () => new Picture($"spt_{list}_{cart.Id}", Draw(cart, decor.Picture, hides.Picture)))),
                    ],
                    "page",
                    bundle,
                    path,
                    bundle);
            });
        }
    }

    static Cart Read(TableFile.Row row, Dictionary<string, Role> roles)
    {
        // A missing column reads as empty text. A leader whom the cast doesn't know stops the work
        // with the row's place.
        return new Cart(Cell("id"), Number("turn"), Number("metre"), Cell("load"), Cell("cloth"), Cell("coat"),
            roles.GetValueOrDefault(Cell("leader")) ?? throw row.Place.Fault($"nobody is called '{Cell("leader")}'"),
            row.Place);

        string Cell(string column) => row.Cells.GetValueOrDefault(column, "");
        float Number(string column) => FieldValues.Number(Cell(column));
    }

    static SKBitmap Draw(Cart cart, SKBitmap decor, SKBitmap hides)
    {
        using var leader = new Sitter(cart.Leader.ToLikeness());
        // The leader's x below takes the sign opposite to Turn, which brings him nearer to the
        // viewer after the rotation. At Turn 0 the sign is 0, and he walks on the middle line.
        var horse = s_horses.GetOrAdd(cart.Coat, static coat => new(() =>
            new BeastModel(Army.Horse.Beast with { Color = Color.Parse(coat), Belly = Color.Parse(coat).Lighter() }))).Value;
        (Mesh Mesh, SKBitmap Paintwork, Func<int, Matrix4x4>? Bones, Vector3 Place)[] team =
        [
            (Wagon.Make(cart.Load, Color.Parse(cart.Cloth)), decor, null, default),
            (horse.Near, hides, Walking(horse.Rig, Stride), new(-0.5f, 0, 2.45f)),
            (horse.Near, hides, Walking(horse.Rig, Stride + 0.5f), new(0.5f, 0, 2.55f)),
            // On the side that is seen.
            (leader.Mesh, leader.Paintwork.Picture, Walking(leader.Manners.Bake(), Stride), new(MathF.Sign(cart.Turn) * -1.35f, 0, 2.9f)),
        ];
        var picture = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(picture);
        var heading = Matrix4x4.CreateRotationY(float.DegreesToRadians(cart.Turn));
        // The team turns about a point 1.4 ahead of the wagon's origin, and its places become
        // pixels. Sorting by Z puts the farthest first, so nearer figures cover it.
        var parts = team
            .Select(part => (
                Place: Vector3.Transform(part.Place - new Vector3(0, 0, 1.4f), heading) * cart.Metre,
                Still: new Still(part.Mesh, part.Paintwork, cart.Metre, cart.Turn + 180, Pitch, part.Bones)))
            .OrderBy(static part => part.Place.Z)
            .ToList();
        // All shadows go down before the first figure, or a nearer one's shadow would darken a
        // figure already drawn.
        foreach (var (place, still) in parts)
            At(place, () => still.DrawShadow(canvas, s_shade));
        foreach (var (place, still) in parts)
            At(place, () =>
            {
                using var seen = still.Draw(out var corner);
                canvas.DrawBitmap(seen, corner.X, corner.Y, SKSamplingOptions.Default, null);
            });
        return picture;

        void At(Vector3 place, Action draw)
        {
            canvas.Save();
            // X is mirrored, and depth moves a figure down by the sine of Pitch. At Turn 0 and 100
            // pixels a metre, the horse at 2.45 stands (2.45 - 1.4) * 100 * 0.5 = 52.5 pixels
            // below the line at 266.
            canvas.Translate(Width * 0.45f - place.X, Height * 0.7f + place.Z * MathF.Sin(float.DegreesToRadians(Pitch)));
            draw();
            canvas.Restore();
        }
    }

    static Func<int, Matrix4x4> Walking(Rig rig, float part)
    {
        // The rig must have a clip called "walk". The part is a share of its length: 0.3 for one
        // horse and 0.8 for the other, so they step half a round apart.
        var clip = rig.Find("walk")!;
        var pose = new FigurePose(clip.FrameAt(part * clip.Clip.Length));
        return bone => rig.Matrix(bone, pose);
    }
}
