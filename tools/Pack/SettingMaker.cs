using System.Text;

namespace Pack;

/// <summary>
/// Packs single records: those of the folder itself are read before anything else, those of a folder below it make a bundle
/// of the game.
/// </summary>
static class SettingMaker
{
    public static IEnumerable<Job> Jobs(WorkTree tree)
    {
        foreach (var folder in tree.Files("settings", "*.json").GroupBy(static file => Path.GetDirectoryName(file)!))
        {
            var files = folder.ToArray();
            var output = folder.Key == "settings" ? "plat/settings/settings.qpk" : $"game/settings/{Path.GetFileName(folder.Key)}.qpk";
            yield return new Job(output, files.Concat(files.Select(tree.Read)), bundle =>
            {
                foreach (var file in files)
                    bundle.Add(Path.GetFileNameWithoutExtension(file), "data", Encoding.UTF8.GetBytes(tree.Read(file)));
            });
        }
    }
}
