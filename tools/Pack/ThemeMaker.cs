using System.Text;
using System.Xml.Linq;
using Engine;
using Pack.Drawing;

namespace Pack;

/// <summary>Draws the theme's looks.</summary>
static class ThemeMaker
{
    public static IEnumerable<Job> Jobs(WorkTree tree)
    {
        var source = tree.Read("theme.xml");
        yield return new Job("plat/" + Theme.BundlePath, [source], bundle => Make(bundle, source));
    }

    static void Make(BundleWriter bundle, string source)
    {
        var theme = new Theme(XElement.Parse(source, LoadOptions.SetLineInfo));
        var painter = new LookPainter(new Style(theme), 2);
        var pictures = theme.Source.Elements("looks").Elements().AsParallel()
            .Select(look => painter.Draw(look, theme.FindLook(look.Text("name"))!)).ToList();
        bundle.Add("theme", "theme", Encoding.UTF8.GetBytes(source));
        Atlas.Write(pictures, "page", bundle, Theme.BundlePath, bundle);
    }
}
