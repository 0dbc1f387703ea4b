namespace Pack;

/// <summary>
/// Packs the texts into two databases with a table for each language: all of them for the game, and those of "plat" for
/// what shows before the game's bundles are there.
/// </summary>
static class TextMaker
{
    /// <summary>The columns of the files and their tables.</summary>
    public static readonly (string Column, string Table)[] Languages = [("en", "EN_US"), ("zh", "ZH_CN")];

    public static IEnumerable<Job> Jobs(WorkTree tree)
    {
        yield return Make("game", "language", TextFile.Files(tree));
        yield return Make("plat", "plat_language", tree.Files("texts/plat", "*.tsv"));

        Job Make(string domain, string name, IReadOnlyList<string> files) =>
            new($"{domain}/language/{name}.qpk", files.Concat(files.Select(tree.Read)),
                bundle => bundle.Add(name, "data", Database(files.SelectMany(file => TextFile.Read(tree, file)))));
    }

    static byte[] Database(IEnumerable<TextRow> rows) => DatabaseFile.Make(database =>
    {
        foreach (var (_, table) in Languages)
            database.Run($"CREATE TABLE {table} (Id TEXT PRIMARY KEY, Langugae TEXT) WITHOUT ROWID");
        foreach (var row in rows)
            for (var i = 0; i < Languages.Length; i++)
                database.Insert(Languages[i].Table, row.Key.ToLowerInvariant(), row.Texts[i]);
    });
}
