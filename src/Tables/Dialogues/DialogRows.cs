/*
 * Fetches dialogue lines and answers by id from an SQLite database and keeps them in memory.
 * DialogRefObj passes a request to DialogRows, where Find looks in the map for that table and, on
 * a miss, has Read run one query and fill a new object by reflection. The objects are shared, so a
 * change to one shows wherever the same id is asked for.
 */
using Microsoft.Data.Sqlite;

namespace Tables;

public static class DialogAsset
{
    public const string DialogShowTableName = "dialog_show", DialogRespondTableName = "dialog_respond";
    public const string AssetPath = "dialog/dialog.qpk", AssetObjName = "dialog";
}

/// <summary>The lines and answers of all dialogues. Each is read once, and everybody gets the same object.</summary>
public sealed class DialogRows(SqliteConnection connection) : IDisposable
{
    readonly Dictionary<long, DialogShowObj?> dialogShowMap = [];
    readonly Dictionary<long, DialogRespondObj?> dialogRespondMap = [];

    public DialogShowObj? GetDialogShowObj(long id) => Find(dialogShowMap, DialogAsset.DialogShowTableName, id, static () => null);

    /// <summary>A blank row where there is none.</summary>
    public DialogRespondObj GetDialogRespondObj(long id) =>
        Find(dialogRespondMap, DialogAsset.DialogRespondTableName, id, static () => new())!;

    public void Dispose() => connection.Dispose();

    T? Find<T>(Dictionary<long, T?> known, string table, long id, Func<T?> missing) where T : class, new()
    {
        // A miss is kept too, as null for a line or a blank row for an answer, so neither the
        // query nor the report of a fault is repeated for that id.
        if (!known.TryGetValue(id, out var row))
            known[id] = row = Read<T>(table, id) ?? missing();
        return row;
    }

    /// <summary>Columns fill the properties of their names.</summary>
    T? Read<T>(string table, long id) where T : class, new()
    {
        try
        {
            using var command = connection.CreateCommand();
            command.CommandText = $"select * from \"{table}\" where Id = $id";
            command.Parameters.AddWithValue("$id", id);
            using var reader = command.ExecuteReader();
            if (!reader.Read())
                return null;
            var row = new T();
            // GetProperty heeds letter case: a column named "id" would find the property without a
            // setter and be skipped. SQLite gives whole numbers as long, and ChangeType turns 1
            // into true for a bool.
            for (var i = 0; i < reader.FieldCount; i++)
                if (!reader.IsDBNull(i) && typeof(T).GetProperty(reader.GetName(i)) is { CanWrite: true } column)
                    column.SetValue(row, Convert.ChangeType(reader.GetValue(i), column.PropertyType));
            return row;
        }
        catch (Exception fault) when (fault is SqliteException or FormatException or InvalidCastException)
        {
            // Find then treats the row as missing; a half-filled one is dropped.
            Faults.Report(fault.Message);
            return null;
        }
    }
}

/// <summary>The way from the tables to the dialogues. It finds nothing while there is no database.</summary>
public sealed class DialogRefObj
{
    DialogRows? _rows;

    public void regDialogSqliteObj(DialogRows? rows) => _rows = rows;
    public DialogShowObj? getDialogShow(long id) => _rows?.GetDialogShowObj(id);
    public DialogRespondObj? getDialogRespond(long id) => _rows?.GetDialogRespondObj(id);
}
