using Client.Config;
using Client.Platform;
using Tables;

namespace Pack;

/// <summary>Packs the tables: all files "hero.tsv" below "tables" become the object "hero". One that nobody has written is empty.</summary>
static class TableMaker
{
    public static IEnumerable<Job> Jobs(WorkTree tree) =>
    [
        Job(tree, "game/" + TableLoader.BundlePath, [.. Names().Except(PTBPRefCoreMgr.Tables)]),
        Job(tree, "plat/" + PTBPRefCoreMgr.BundlePath, PTBPRefCoreMgr.Tables),
    ];

    static Job Job(WorkTree tree, string output, IReadOnlyList<string> names)
    {
        var files = Files(tree);
        var known = Names();
        var all = files.Where(table => names.Contains(table.Key) || !known.Contains(table.Key)).SelectMany(static table => table).ToList();
        return new Job(output, [.. names, .. all, .. all.Select(tree.Read)], bundle =>
        {
            if (files.FirstOrDefault(table => !known.Contains(table.Key)) is { } unknown)
                throw new FormatException($"content/{unknown.First()}: there is no table of that name");
            foreach (var name in names)
                bundle.Add(name, "data", files.Contains(name) ? new TableFile(tree, files[name]).Bytes : []);
        });
    }

    /// <summary>The files of each table that has any.</summary>
    public static ILookup<string, string> Files(WorkTree tree) =>
        tree.Files("tables", "*.tsv")
            .Where(static file => !PictureMaker.IsList(file))
            .ToLookup(static file => Path.GetFileNameWithoutExtension(file));

    /// <summary>None for a table that nobody has written.</summary>
    public static IReadOnlyList<TableFile.Row> Rows(WorkTree tree, string table)
    {
        var files = Files(tree)[table].ToList();
        return files.Count == 0 ? [] : new TableFile(tree, files).Rows;
    }

    /// <summary>Of two rows with one key only the first; the check of the tables tells of the other.</summary>
    public static Dictionary<string, TableFile.Row> RowsByKey(WorkTree tree, string table) =>
        Rows(tree, table).DistinctBy(KeyOf).ToDictionary(KeyOf);

    static string KeyOf(TableFile.Row row) => row.Cells.Values.First();

    static string[] Names() => [.. new GRefdataCoreMgr().Loaded().Concat(GRefdataCoreMgr.Others()).Select(static table => table.Table)];
}
