/*
 * Makes two jobs for the platform's side: one draws the theme's pictures from theme.xml, the other
 * stores the files of "ui/parts" unchanged under their paths. Jobs reads the sources at once to
 * list them as the inputs of each job, while Make draws only when its bundle is built.
 */
using System.Text;
using System.Xml.Linq;
using Engine;
using Pack.Drawing;

namespace Pack;

/// <summary>Draws the theme's looks and icons, and packs the parts that all templates share.</summary>
static class ThemeMaker
{
    /// <summary>Pixels a unit: nothing is soft on a screen of 2400 rows.</summary>
    const float Scale = 1.25f;

    public static IEnumerable<Job> Jobs(WorkTree tree)
    {
        var source = tree.Read("theme.xml");
        yield return new Job("plat/" + Theme.BundlePath, [source], bundle => Make(bundle, source));

        var parts = tree.Files("ui/parts", "*.xml");
        // Paths and texts both count as inputs, so that a renamed file changes them as an edited
        // one does.
        yield return new Job("plat/" + PartLibrary.BundlePath, parts.Concat(parts.Select(tree.Read)), bundle =>
        {
            foreach (var file in parts)
                bundle.Add(file, "data", Encoding.UTF8.GetBytes(tree.Read(file)));
        });
    }

    static void Make(BundleWriter bundle, string source)
    {
        var theme = new Theme(Markup.Parse(source, "content/theme.xml"));
        var style = new Style(theme);
        var looks = new LookPainter(style, Scale);
        var icons = new IconPainter(style, Scale);
        // A lazy query: nothing is drawn until Atlas.Write goes through it. Its threads share both
        // painters, so Draw must bear calls at the same time.
        var pictures = theme.Source.Elements("looks")
            .Elements()
            .AsParallel()
            .Select(look => look.Located(() => looks.Draw(look, theme.FindLook(look.Text("name"))!)))
            .Concat(
                theme.Source.Elements("icons")
                    .Elements()
                    .AsParallel()
                    .Select(icon => icon.Located(() =>
                        icons.Draw("icon-" + icon.Text("name"), icon, icon.Number("size", icon.Parent!.Number("size"))))));
        bundle.Add("theme", "theme", Encoding.UTF8.GetBytes(source));
        // Without a "first" element the list of names is empty.
        Atlas.Write(pictures, "page", bundle, Theme.BundlePath, bundle, theme.Source.Element("first")?.Text("looks").Split() ?? []);
    }
}
