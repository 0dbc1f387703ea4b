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
            yield return new Job("plat/" + path, [theme, landscape], bundle =>
            {
                using var picture = new LandscapePainter(new Style(new Theme(XElement.Parse(theme)))).Draw(XElement.Parse(landscape));
                bundle.Add("page", "texture", picture.Encode(SKEncodedImageFormat.Webp, Quality).ToArray());
                bundle.Add("picture", "sprite", null, ("needs", $"{path}#page"), ("area", $"0 0 {picture.Width} {picture.Height}"));
            });
        }
    }

    public static IEnumerable<(string Name, string Text)> Landscapes(WorkTree tree) =>
        // Those in a folder of their own are only pictures of tables.
        from file in tree.Files("pictures/landscapes", "*.xml")
        where file.Count(static one => one == '/') == 2
        select (Path.GetFileNameWithoutExtension(file), Read(tree, file));

    /// <summary>One that is "like" another fills its gaps, and is painted over it.</summary>
    public static string Read(WorkTree tree, string file)
    {
        var text = tree.Read(file);
        var own = XElement.Parse(text);
        if (own.Attribute("like") is not { Value: var like })
            return Fill(text);
        var whole = XElement.Parse(Fill(tree.Read($"pictures/landscapes/{like}.xml")));
        whole.Add(own.Elements());
        return whole.ToString();

        string Fill(string pattern) => Gaps.Fill(pattern, (name, otherwise) =>
            own.Attribute(name)?.Value ?? otherwise ?? throw new FormatException($"content/{file}: '{name}' is missing"));
    }
}
