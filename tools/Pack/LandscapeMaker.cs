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
        // Those in a folder of their own are only pictures of tables.
        foreach (var file in tree.Files("pictures/landscapes", "*.xml").Where(static file => file.Count(static one => one == '/') == 2))
        {
            var path = $"landscapes/{Path.GetFileNameWithoutExtension(file)}.qpk";
            yield return new Job("plat/" + path, [theme, tree.Read(file)], bundle =>
            {
                using var picture = new LandscapePainter(new Style(new Theme(XElement.Parse(theme)))).Draw(XElement.Parse(tree.Read(file)));
                bundle.Add("page", "texture", picture.Encode(SKEncodedImageFormat.Webp, Quality).ToArray());
                bundle.Add("picture", "sprite", null, ("needs", $"{path}#page"), ("area", $"0 0 {picture.Width} {picture.Height}"));
            });
        }
    }
}
