using Microsoft.Data.Sqlite;
using SQLitePCL;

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
        _file = new SqliteConnection(
            new SqliteConnectionStringBuilder
            {
                DataSource = path,
                Mode = mode,
                Pooling = false,
                DefaultTimeout = 1,
            }.ToString());
        _file.Open();
    }

    /// <summary>The number of the last upgrade that it has had. Programs that know fewer refuse it.</summary>
    public long Version
    {
        get => (long)Command("PRAGMA user_version").ExecuteScalar()!;
        private set => Command($"PRAGMA user_version = {value}").ExecuteNonQuery();
    }

    /// <summary>Opens it for the realm's work.</summary>
    /// <param name="outlastsPower">Each write waits for the disk. Without that it outlasts the process, but not the machine.</param>
    /// <param name="newest">The number of the last upgrade that this program knows.</param>
    /// <exception cref="IOException">A newer program has saved it.</exception>
    public static ValueFile Open(string path, bool outlastsPower, long newest)
    {
        var file = new ValueFile(path, SqliteOpenMode.ReadWrite);
        if (file.Version > newest)
        {
            file.Dispose();
            throw new IOException(SystemLanguage.Say(
                "This world was saved by a newer version of the game. Please update the game.",
                "此存档来自更新版本的游戏，请先更新游戏。"));
        }
        file.WaitForDisk(outlastsPower);
        file.Command("PRAGMA journal_mode = WAL").ExecuteNonQuery();
        return file;
    }

    public static ValueFile OpenCopy(string path) => new(path, SqliteOpenMode.ReadOnly);

    /// <summary>An empty one, which a crash leaves whole or not at all.</summary>
    public static void Make(string path, long version)
    {
        using var empty = new ValueFile(":memory:", SqliteOpenMode.Memory);
        empty.Command("CREATE TABLE value (owner INTEGER, kind TEXT, value BLOB, PRIMARY KEY (owner, kind)) WITHOUT ROWID")
            .ExecuteNonQuery();
        empty.Version = version;
        empty.CopyTo(path + ".next", outlastsPower: false);
        File.Move(path + ".next", path);
    }

    /// <summary>It is there and whole. One that only can't be reached now, as a locked one, is no answer and throws.</summary>
    public static bool IsSound(string path)
    {
        // SQLite takes an empty file for a new one.
        if (new FileInfo(path) is not { Exists: true, Length: > 0 })
            return false;
        try
        {
            using var file = new ValueFile(path, SqliteOpenMode.ReadWrite);
            return file.Command("PRAGMA integrity_check(1)").ExecuteScalar() is "ok"
                && file.Command("SELECT count(*) FROM pragma_table_info('value') WHERE name IN ('owner', 'kind', 'value')").ExecuteScalar()
                    is 3L;
        }
        catch (SqliteException fault) when (IsDamage(fault) || fault.SqliteErrorCode == raw.SQLITE_ERROR)
        {
            return false;
        }
    }

    public static bool IsDamage(SqliteException fault) => fault.SqliteErrorCode is raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB;

    /// <summary>The values that no class could be read from.</summary>
    public List<(long Owner, string Kind)> Unreadable() => List("""
        SELECT owner, kind FROM value
        WHERE CASE WHEN json_valid(CAST(value AS TEXT)) THEN json_type(CAST(value AS TEXT)) END IS NOT 'object'
        """);

    List<(long Owner, string Kind)> List(string text)
    {
        using var rows = Command(text).ExecuteReader();
        var found = new List<(long, string)>();
        while (rows.Read())
            found.Add((rows.GetInt64(0), rows.GetString(1)));
        return found;
    }

    public List<(long Owner, string Kind)> Kinds() => List("SELECT owner, kind FROM value");

    /// <summary>As one file that only its owner can read.</summary>
    public void CopyTo(string path, bool outlastsPower)
    {
        // SQLite keeps the mode of a file that is there, and drops what an interrupted copy has left beside an empty one.
        SafeFile.Write(path, "", isPrivate: true);
        using var copy = new ValueFile(path, SqliteOpenMode.ReadWrite);
        copy.WaitForDisk(outlastsPower);
        _file.BackupDatabase(copy._file);
        copy.Command("PRAGMA journal_mode = DELETE").ExecuteNonQuery();
    }

    public void Remove(long owner, string kind) =>
        Command("DELETE FROM value WHERE owner = ?1 AND kind = ?2", owner, kind).ExecuteNonQuery();

    public byte[]? Read(long owner, string kind) =>
        Command("SELECT CAST(value AS BLOB) FROM value WHERE owner = ?1 AND kind = ?2", owner, kind).ExecuteScalar() as byte[];

    /// <summary>All or none.</summary>
    /// <param name="version">The new one, after upgrades.</param>
    public void Write(List<StoredValue> values, long? version = null)
    {
        Command("BEGIN IMMEDIATE").ExecuteNonQuery();
        try
        {
            foreach (var (owner, kind, text) in values)
                Command("INSERT OR REPLACE INTO value VALUES (?1, ?2, ?3)", owner, kind, text).ExecuteNonQuery();
            if (version is { } number)
                Version = number;
            Command("COMMIT").ExecuteNonQuery();
        }
        finally
        {
            // After some faults SQLite has ended the transaction itself.
            if (raw.sqlite3_get_autocommit(_file.Handle) == 0)
                Command("ROLLBACK").ExecuteNonQuery();
        }
    }

    public void Dispose()
    {
        foreach (var command in _commands.Values)
            command.Dispose();
        _file.Dispose();
    }

    void WaitForDisk(bool always) => Command($"PRAGMA synchronous = {(always ? "FULL" : "NORMAL")}").ExecuteNonQuery();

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
