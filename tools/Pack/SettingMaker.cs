using System.Text;

namespace Pack;

/// <summary>Packs the records that the program reads before anything else.</summary>
static class SettingMaker
{
    public static IEnumerable<Job> Jobs(WorkTree tree)
    {
        var files = tree.Files("settings", "*.json");
        yield return new Job("plat/settings/settings.qpk", files.Concat(files.Select(tree.Read)), bundle =>
        {
            foreach (var file in files)
                bundle.Add(Path.GetFileNameWithoutExtension(file), "data", Encoding.UTF8.GetBytes(tree.Read(file)));
        });
    }
}
