/*
 * Turns each landscape file into a job that paints it and packs the picture into a bundle. Jobs
 * walks over Landscapes, which calls Read for each file; Read resolves "like" and the gaps, so
 * that the painter gets one complete element.
 */
using System.Xml.Linq;
using Engine;
using Pack.Drawing;
using SkiaSharp;

namespace Pack;

/// <summary>Paints the landscapes behind the first screens.</summary>
static class LandscapeMaker
{
    const int Quality = 88;

    public static IEnumerable<Job> Jobs(WorkTree tree)
    {
        var theme = tree.Read("theme.xml");
        foreach (var (name, landscape) in Landscapes(tree))
        {
            var path = $"landscapes/{name}.qpk";
            // The merged landscape is passed as text, so a change in the one it is "like" changes
            // this input too.
            yield return new Job("plat/" + path, [theme, $"{landscape}"], bundle =>
            {
                using var picture = new LandscapePainter(new Style(theme)).Draw(landscape);
                bundle.Add("page", "texture", picture.Encode(SKEncodedImageFormat.Webp, Quality).ToArray());
                // The sprite names the page of this same bundle by its path, and its area covers
                // the whole picture.
                bundle.Add("picture", "sprite", null, ("needs", $"{path}#page"), ("area", $"0 0 {picture.Width} {picture.Height}"));
            });
        }
    }

    /// <summary>
    /// Two slashes mean a file directly in pictures/landscapes; one in a subfolder has three and is
    /// passed over.
    /// </summary>
    public static IEnumerable<(string Name, XElement Landscape)> Landscapes(WorkTree tree) =>
        // Those in a folder of their own are only pictures of tables.
        from file in tree.Files("pictures/landscapes", "*.xml")
        where file.Count(static one => one == '/') == 2
        let name = Path.GetFileNameWithoutExtension(file)
        select (name, Read(tree, name));

    /// <summary>One that is "like" another fills its gaps, and is painted over it.</summary>
    public static XElement Read(WorkTree tree, string name)
    {
        // Parsed with its gaps untouched, because Fill needs own to look up their values.
        var own = Parse(name, static text => text);
        if (own.Text("like") is not { Length: > 0 } like)
            return Parse(name, Fill);
        return own.Located(() =>
        {
            // This parses the base but does not follow a "like" of its own, so only one level is
            // resolved.
            var whole = Parse(like, Fill);
            own.Finish();
            // The list is a copy, since removing layers while walking over them would break the
            // walk. Removing before adding moves the layer itself, where Add would otherwise clone
            // it.
            foreach (var layer in own.Elements().ToList())
            {
                layer.Remove();
                whole.Add(layer);
            }
            return whole;
        });

        XElement Parse(string name, Func<string, string> fill)
        {
            var file = $"pictures/landscapes/{name}.xml";
            return File.Exists(Path.Combine(tree.Content, file))
                ? Markup.Parse(fill(tree.Read(file)), "content/" + file)
                : throw new FormatException($"there is no landscape '{name}'");
        }

        // The landscape's own value wins, then the default in the pattern; an empty value counts
        // as missing, and with neither it throws.
        string Fill(string pattern) => Gaps.Fill(pattern, (gap, otherwise) =>
            own.Text(gap) is { Length: > 0 } text ? text : otherwise ?? throw new ContentFault(own.Origin(), $"it has no '{gap}'"));
    }
}
