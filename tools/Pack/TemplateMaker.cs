using System.Text;

namespace Pack;

/// <summary>Packs the windows: the files of "ui/game_gui" are the objects of "gui/game_gui.qpk", named as the files.</summary>
static class TemplateMaker
{
    /// <summary>Works before the game's own bundles are there.</summary>
    const string Platform = "plat_gui";

    public static IEnumerable<Job> Jobs(WorkTree tree) =>
        from file in tree.Files("ui", "*.xml")
        where !file.StartsWith("ui/parts/")
        group file by file.Split('/')[1] into files
        let domain = files.Key == Platform ? "plat" : "game"
        select new Job($"{domain}/gui/{files.Key}.qpk", files.Concat(files.Select(tree.Read)), bundle =>
        {
            foreach (var file in files)
                bundle.Add(
                    Path.GetFileNameWithoutExtension(file),
                    "template",
                    Encoding.UTF8.GetBytes(tree.Read(file)),
                    ("source", "content/" + file));
        });
}
