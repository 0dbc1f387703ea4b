using Engine;
using Microsoft.Data.Sqlite;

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
        var files = tree.Files("texts", "*.tsv");
        yield return Make("game", "language", files);
        yield return Make("plat", "plat_language", [.. files.Where(file => file.StartsWith("texts/plat/"))]);

        Job Make(string domain, string name, IReadOnlyList<string> files) =>
            new($"{domain}/language/{name}.qpk", files.Concat(files.Select(tree.Read)),
                bundle => bundle.Add(name, "data", Database(files.SelectMany(file => TextFile.Read(file, tree.Read(file))))));
    }

    static byte[] Database(IEnumerable<TextRow> rows)
    {
        var file = Path.GetTempFileName();
        try
        {
            using (var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString()))
            {
                connection.Open();
                using var transaction = connection.BeginTransaction();
                foreach (var (_, table) in Languages)
                    Run(connection, $"CREATE TABLE {table} (Id TEXT PRIMARY KEY, Langugae TEXT) WITHOUT ROWID");
                foreach (var row in rows)
                    for (var i = 0; i < Languages.Length; i++)
                        Run(connection, $"INSERT OR IGNORE INTO {Languages[i].Table} VALUES ($id, $text)", ("$id", row.Key.ToLowerInvariant()), ("$text", row.Texts[i]));
                transaction.Commit();
            }
            return File.ReadAllBytes(file);
        }
        finally
        {
            File.Delete(file);
        }
    }

    static void Run(SqliteConnection connection, string text, params ReadOnlySpan<(string Name, string Value)> values)
    {
        using var command = connection.CreateCommand();
        command.CommandText = text;
        foreach (var (name, value) in values)
            command.Parameters.AddWithValue(name, value);
        command.ExecuteNonQuery();
    }
}
