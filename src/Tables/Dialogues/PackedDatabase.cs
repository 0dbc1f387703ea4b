using Microsoft.Data.Sqlite;

namespace Tables;

/// <summary>A database that comes in a bundle and is only read.</summary>
public static class PackedDatabase
{
    /// <param name="path">Where it lies until it is in memory. The file goes at once: a game that is killed would leave it for ever.</param>
    public static SqliteConnection Open(ReadOnlySpan<byte> bytes, string path)
    {
        var connection = Connect(":memory:", SqliteOpenMode.Memory);
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, bytes);
            using var file = Connect(path, SqliteOpenMode.ReadOnly);
            file.BackupDatabase(connection);
            return connection;
        }
        catch
        {
            connection.Dispose();
            throw;
        }
        finally
        {
            File.Delete(path);
        }
    }

    static SqliteConnection Connect(string path, SqliteOpenMode mode)
    {
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Mode = mode, Pooling = false }.ToString());
        connection.Open();
        return connection;
    }
}
