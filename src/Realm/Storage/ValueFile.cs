using Microsoft.Data.Sqlite;

namespace Realm.Storage;

readonly record struct StoredValue(long Owner, string Kind, byte[] Text);

/// <summary>One SQLite file of values: the world's, or a copy of it.</summary>
sealed class ValueFile : IDisposable
{
    readonly SqliteConnection _file;
    readonly Dictionary<string, SqliteCommand> _commands = [];

    ValueFile(string path, SqliteOpenMode mode)
    {
        // Without the pool, the file is closed when the realm ends. Nobody else writes it, so there is little to wait for.
        _file = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Mode = mode, Pooling = false, DefaultTimeout = 1 }.ToString());
        _file.Open();
    }

    /// <summary>Opens it for the realm's work, and makes it where there is none.</summary>
    /// <param name="outlastsPower">Each write waits for the disk. Without that it outlasts the process, but not the machine.</param>
    public static ValueFile Open(string path, bool outlastsPower)
    {
        if (!File.Exists(path))
            SafeFile.Write(path, "", isPrivate: true);
        var file = new ValueFile(path, SqliteOpenMode.ReadWrite);
        try
        {
            file.Command($"""
                PRAGMA journal_mode = WAL;
                PRAGMA synchronous = {(outlastsPower ? "FULL" : "NORMAL")};
                CREATE TABLE IF NOT EXISTS value (owner INTEGER, kind TEXT, value BLOB, PRIMARY KEY (owner, kind)) WITHOUT ROWID;
                """).ExecuteNonQuery();
            return file;
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }

    public byte[]? Read(long owner, string kind) =>
        Command("SELECT CAST(value AS BLOB) FROM value WHERE owner = ?1 AND kind = ?2", owner, kind).ExecuteScalar() as byte[];

    /// <summary>All or none.</summary>
    public void Write(List<StoredValue> values)
    {
        Command("BEGIN IMMEDIATE").ExecuteNonQuery();
        try
        {
            foreach (var (owner, kind, text) in values)
                Command("INSERT OR REPLACE INTO value VALUES (?1, ?2, ?3)", owner, kind, text).ExecuteNonQuery();
            Command("COMMIT").ExecuteNonQuery();
        }
        finally
        {
            // After some faults SQLite has ended the transaction itself.
            if (SQLitePCL.raw.sqlite3_get_autocommit(_file.Handle) == 0)
                Command("ROLLBACK").ExecuteNonQuery();
        }
    }

    public void Dispose()
    {
        foreach (var command in _commands.Values)
            command.Dispose();
        _file.Dispose();
    }

    /// <summary>Compiled once.</summary>
    SqliteCommand Command(string text, params ReadOnlySpan<object> values)
    {
        if (!_commands.TryGetValue(text, out var command))
        {
            _commands[text] = command = new SqliteCommand(text, _file);
            for (var i = 1; i <= values.Length; i++)
                command.Parameters.Add(new SqliteParameter { ParameterName = $"?{i}" });
        }
        for (var i = 0; i < values.Length; i++)
            command.Parameters[i].Value = values[i];
        return command;
    }
}
