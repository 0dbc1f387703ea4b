/*
 * Turns rows of picture tables into bundles of sprites or textures. Jobs groups the lists by
 * folder and main id, reads their rows at once and yields a job for each group; the drawing itself
 * waits in the job's callback until the packer asks for it. There a row becomes a landscape if it
 * names one, and otherwise goes to Draw, which lays an icon over a look. The texts given to a job
 * as sources form its key, so whatever the drawing reads from the content has to be among them.
 */
using System.Xml.Linq;
using Engine;
using Pack.Drawing;
using SkiaSharp;

namespace Pack;

/// <summary>
/// Draws the pictures of items and places. "pictures/sprites/12.tsv" lists those of main id 12, with a sub id, an
/// outline, its material and perhaps a look of the theme behind it, or with a landscape. Sprites share pages;
/// textures are loaded one by one. Those in "p_sprites" show before the game's bundles are there. A feature adds its own to a
/// list from beside its tables: "tables/arena/sprites/12.tsv".
/// </summary>
static class PictureMaker
{
    /// <summary>
    /// Sides are multiplied by the scale to get pixels: an empty sprite is 96 * 1.5 = 144 pixels
    /// wide, an empty texture 288.
    /// </summary>
    const float SpriteSide = 96, SpriteScale = 1.5f, TextureSide = 192;

    static readonly Dictionary<string, (string Domain, string Prefix, bool IsSprite)> s_kinds = new()
    {
        ["sprites"] = ("game", "spt", true), ["p_sprites"] = ("plat", "p_spt", true), ["textures"] = ("game", "tex", false),
    };

    public static bool IsList(string file) => s_kinds.ContainsKey(FolderOf(file));

    /// <summary>
    /// Under "pictures" each table counts, so a folder of unknown kind reaches the exception in
    /// Jobs; under "tables" such folders are ordinary and passed over.
    /// </summary>
    public static IEnumerable<string> Lists(WorkTree tree) =>
        tree.Files("pictures", "*.tsv").Concat(tree.Files("tables", "*.tsv").Where(IsList));

    /// <summary>
    /// The folder right above the file: "sprites" for "tables/arena/sprites/12.tsv". The path needs
    /// at least one folder.
    /// </summary>
    static string FolderOf(string file) => file.Split('/')[^2];

    public static IEnumerable<Job> Jobs(WorkTree tree)
    {
        var theme = tree.Read("theme.xml");
        // "pictures/sprites/12.tsv" and "tables/arena/sprites/12.tsv" share the key ("sprites",
        // "12"), and so together fill "game/sprites/spt_12.qpk".
        foreach (var files in Lists(tree).GroupBy(static file => (FolderOf(file), Path.GetFileNameWithoutExtension(file))))
        {
            var (folder, main) = files.Key;
            var (domain, prefix, isSprite) = s_kinds.TryGetValue(folder, out var kind) ? kind
                : throw new FormatException($"content/{files.First()}: nothing is made of the pictures in '{folder}'");
            var path = $"{folder}/{prefix}_{main}.qpk";
            // Made a list because the rows are gone through twice, for the sources and for the
            // drawing. It also brings out faults of the table before any picture is drawn.
            var rows = Read(new TableFile(tree, files)).ToList();
            yield return new Job(
                $"{domain}/{path}",
                [theme, .. files.Select(tree.Read), .. rows.Select(row => row.Located(() => $"{LandscapeOf(tree, row)}"))],
                bundle =>
                {
                    var style = new Style(theme);
                    // A lazy query: each picture is drawn when the atlas or the loop below takes
                    // it, so going through it twice would draw all twice.
                    var pictures =
                        from row in rows
                        let name = $"{prefix}_{main}_{row.Text("id")}"
                        select row.Located(() => LandscapeOf(tree, row) is { } landscape
                            ? new Picture(name, new LandscapePainter(style).Draw(landscape))
                            : Draw(style, name, row, isSprite ? SpriteSide : TextureSide));
                    if (isSprite)
                        Atlas.Write(pictures, "page", bundle, path, bundle);
                    else
                        foreach (var picture in pictures)
                            bundle.Add(picture.Name, "texture", picture.Bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray());
                });
        }
    }

    /// <summary>
    /// Null if the row names no landscape, which sends it on to Draw.
    /// </summary>
    static XElement? LandscapeOf(WorkTree tree, XElement row) =>
        row.Text("landscape") is { Length: > 0 } name ? LandscapeMaker.Read(tree, name) : null;

    static Picture Draw(Style style, string name, XElement row, float side)
    {
        var icon = row.Text("outline") == "" ? Nothing(name, side) : new IconPainter(style, SpriteScale).Draw(name, row, side);
        if (row.Text("look") is not { Length: > 0 } look)
            return icon;
        // This check comes first, so that a misspelt look is reported by name and FindLook can be
        // taken as not null below.
        var source = style.Theme.Source.Elements("looks").Elements().FirstOrDefault(e => e.Text("name") == look)
            ?? throw new FormatException($"the theme has no look '{look}'");
        var behind = new LookPainter(style, SpriteScale).Draw(source, style.Theme.FindLook(look)!).Bitmap;
        // Has the icon's size, so the look is stretched to fill it, and the icon is then drawn
        // smaller on top. A margin of 17% on each side leaves 66% of the width: about 190 of 288
        // pixels.
        var whole = new SKBitmap(icon.Bitmap.Info);
        using var canvas = new SKCanvas(whole);
        canvas.DrawBitmap(behind, whole.Info.Rect, new SKSamplingOptions(SKCubicResampler.Mitchell), null);
        canvas.DrawBitmap(
            icon.Bitmap,
            SKRect.Inflate(whole.Info.Rect, -whole.Width * 0.17f, -whole.Width * 0.17f),
            new SKSamplingOptions(SKCubicResampler.Mitchell),
            null);
        return icon with { Bitmap = whole };
    }

    /// <summary>An empty picture, for a look that is shown without an icon on it.</summary>
    static Picture Nothing(string name, float side)
    {
        var bitmap = new SKBitmap(
            new SKImageInfo((int)(side * SpriteScale), (int)(side * SpriteScale), SKColorType.Rgba8888, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Transparent);
        return new Picture(name, bitmap) { Scale = SpriteScale };
    }

    static IEnumerable<XElement> Read(TableFile list)
    {
        var places = new Dictionary<string, TableFile.Line>();
        foreach (var row in list.Rows)
        {
            // Empty cells give no attribute, so for the readers of a row an empty cell and a
            // missing column are the same.
            var picture = new XElement(
                "picture",
                row.Cells.Where(static cell => cell.Value != "").Select(static cell => new XAttribute(cell.Key, cell.Value)));
            // Keeps the file and line with the row, since the element itself no longer tells where
            // it came from.
            picture.AddAnnotation(new Origin(row.Place.File, row.Place.Number));
            var id = picture.Text("id");
            // The lists of a group are read as one, so an id repeated in another file is caught
            // too. The fault is placed at the later row and names the earlier.
            yield return places.TryAdd(id, row.Place) ? picture : throw row.Place.Fault($"the picture {id} is already in {places[id]}");
        }
    }
}
