using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Tables;

/// <summary>A database that comes with the game, whole in memory.</summary>
public static class PackedDatabase
{
    /// <exception cref="SqliteException">The bytes are none.</exception>
    public static unsafe SqliteConnection Open(ReadOnlySpan<byte> bytes)
    {
        var connection = new SqliteConnection("Data Source=:memory:;Pooling=false");
        try
        {
            connection.Open();
            // From here on it belongs to the connection.
            var copy = raw.sqlite3_malloc64(bytes.Length);
            bytes.CopyTo(new Span<byte>((void*)copy, bytes.Length));
            Check(raw.sqlite3_deserialize(
                connection.Handle,
                "main",
                copy,
                bytes.Length,
                bytes.Length,
                raw.SQLITE_DESERIALIZE_FREEONCLOSE | raw.SQLITE_DESERIALIZE_READONLY));
            // Only now it looks at what it has got.
            Check(raw.sqlite3_exec(connection.Handle, "PRAGMA schema_version"));
            return connection;
        }
        catch
        {
            connection.Dispose();
            throw;
        }

        void Check(int code) => SqliteException.ThrowExceptionForRC(code, connection.Handle);
    }
}
