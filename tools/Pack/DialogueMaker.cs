/*
 * Writes the dialogues into a database with one table for spoken lines and one for answers, as a
 * single object of the bundle. The tables take their shape from the properties of the row classes.
 */
using Tables;

namespace Pack;

/// <summary>Packs the lines and answers of all dialogues into their database. Their texts go with all others.</summary>
static class DialogueMaker
{
    public static Job Job(WorkTree tree) =>
        new("game/" + DialogAsset.AssetPath, DialogueFile.Files(tree).Select(tree.Read), bundle => bundle.Add(
                DialogAsset.AssetObjName,
                "data",
                DatabaseFile.Make(database =>
                {
                    // Each line has either Show or Answer, so each of the two lists has nulls
                    // where the other has a row. Fill leaves them out.
                    var lines = DialogueFile.All(tree);
                    Fill(database, DialogAsset.DialogShowTableName, lines.Select(static line => line.Show));
                    Fill(database, DialogAsset.DialogRespondTableName, lines.Select(static line => line.Answer));
                })));

    static void Fill<T>(DatabaseFile database, string table, IEnumerable<T?> rows) where T : class
    {
        // This one list gives both the columns of the table and the values of each row. Values are
        // inserted by position, so both must keep the same order. What isn't a string is declared
        // INTEGER, and the class needs a property Id for the key.
        var columns = typeof(T).GetProperties().Where(static one => one.CanWrite).ToList();
        var kinds = columns.Select(static one => $"{one.Name} {(one.PropertyType == typeof(string) ? "TEXT" : "INTEGER")}");
        database.Run($"CREATE TABLE {table} ({string.Join(", ", kinds)}, PRIMARY KEY (Id))");
        foreach (var row in rows.OfType<T>())
            database.Insert(table, [.. columns.Select(column => column.GetValue(row))]);
    }
}
