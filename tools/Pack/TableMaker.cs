using System.Text;
using Client.Config;
using Tables;

namespace Pack;

/// <summary>Packs the tables: "tables/hero.tsv" becomes the object "hero". One that nobody has written is empty.</summary>
static class TableMaker
{
    public static Job Job(WorkTree tree)
    {
        var (files, names) = (Files(tree), Names());
        return new Job("game/" + TableLoader.BundlePath, [.. names, .. files.Values, .. files.Values.Select(tree.Read)], bundle =>
        {
            if (files.Keys.Except(names).FirstOrDefault() is { } unknown)
                throw new FormatException($"content/{files[unknown]}: there is no table of that name");
            foreach (var name in names)
                bundle.Add(name, "data", files.TryGetValue(name, out var file) ? Encoding.UTF8.GetBytes(new TableFile(file, tree.Read(file)).Text) : []);
        });
    }

    /// <summary>The file of each table that has one.</summary>
    public static Dictionary<string, string> Files(WorkTree tree) =>
        tree.Files("tables", "*.tsv").ToDictionary(static file => Path.GetFileNameWithoutExtension(file));

    static string[] Names() => [.. new GRefdataCoreMgr().Loaded().Concat(GRefdataCoreMgr.Others()).Select(static table => table.Table)];
}
