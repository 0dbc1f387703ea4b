/*
 * Fills an SQLite database in a temporary file and gives back its bytes. The caller's function
 * gets the open database and creates tables and rows through it, all in one transaction.
 */
using Microsoft.Data.Sqlite;

namespace Pack;

/// <summary>A database that is filled in one go, for a bundle.</summary>
sealed class DatabaseFile(SqliteConnection connection)
{
    public static byte[] Make(Action<DatabaseFile> fill)
    {
        var file = Path.GetTempFileName();
        try
        {
            // A pooled connection would keep the file open after its disposal, which can hinder
            // reading and deleting it.
            var place = new SqliteConnectionStringBuilder { DataSource = file, Pooling = false };
            // The block closes the connection before the file is read. If filling throws, nothing
            // is committed and the file is still deleted.
            using (var connection = new SqliteConnection(place.ToString()))
            {
                connection.Open();
                using var transaction = connection.BeginTransaction();
                fill(new DatabaseFile(connection));
                transaction.Commit();
            }
            return File.ReadAllBytes(file);
        }
        finally
        {
            File.Delete(file);
        }
    }

    /// <summary>Of two rows with one key the first stays; the check tells of the other.</summary>
    public void Insert(string table, params object?[] values) =>
        Run($"INSERT OR IGNORE INTO {table} VALUES ({string.Join(", ", values.Select(static (_, i) => $"$v{i}"))})", values);

    /// <summary>
    /// Values are bound by position as $v0, $v1 and so on, and null is stored as NULL.
    /// </summary>
    public void Run(string text, params object?[] values)
    {
        using var command = connection.CreateCommand();
        command.CommandText = text;
        for (var i = 0; i < values.Length; i++)
            command.Parameters.AddWithValue($"$v{i}", values[i] ?? DBNull.Value);
        command.ExecuteNonQuery();
    }
}
