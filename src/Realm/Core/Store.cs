/*
 * Keeps one live object per owner and type in memory, read on first request from a SQLite table of
 * JSON blobs. Handing an object out marks its entry as touched, and the first mark posts a Save,
 * which later writes the whole batch in one transaction. Save compares the new bytes with those
 * last written, so a value that was only read is serialized but not stored again. Dispose saves
 * once more before it closes the file.
 */
using System.Text.Json;
using Microsoft.Data.Sqlite;

namespace Realm.Core;

/// <summary>
/// What the realm remembers, in one file: a value of each type for each owner. Rules change the values as they like;
/// what they have touched is written together, once they are done.
/// </summary>
public sealed class Store : IDisposable
{
    /// <summary>The owner of what belongs to nobody.</summary>
    public const long Everybody = 0;

    /// <summary>Seconds.</summary>
    const double RetryPause = 5;

    /// <summary>
    /// Without this the serializer would skip public fields, such as Round in RenewedFile, and they
    /// would be lost at the next start.
    /// </summary>
    static readonly JsonSerializerOptions s_json = new() { IncludeFields = true };

    readonly MainThread _main;
    readonly SqliteConnection _file;
    readonly SqliteCommand _read, _write;
    readonly Dictionary<(long Owner, Type Type), Entry> _entries = [];
    /// <summary>
    /// Holds just the entries whose IsTouched is set; while it isn't empty, a Save is already due.
    /// </summary>
    readonly List<Entry> _touched = [];

    sealed record Entry(long Owner, object Value)
    {
        /// <summary>
        /// What the file holds for this entry. Empty when there was no row, and since JSON is never
        /// empty, a new value always counts as changed.
        /// </summary>
        public byte[] Written = [];
        public bool IsTouched;
    }

    public Store(MainThread main, string path)
    {
        _main = main;
        _file = Open(path);
        _read = Command("SELECT value FROM value WHERE owner = $owner AND kind = $kind", "$owner", "$kind");
        _write = Command("INSERT OR REPLACE INTO value VALUES ($owner, $kind, $value)", "$owner", "$kind", "$value");
    }

    /// <summary>The owner's value; a new one at first.</summary>
    public T Get<T>(long owner = Everybody) where T : class, new()
    {
        if (!_entries.TryGetValue((owner, typeof(T)), out var entry))
            _entries[(owner, typeof(T))] = entry = Read<T>(owner);
        // Even a caller who only reads gets the live object and may change it unnoticed, so each
        // Get has to mark it.
        Touch(entry);
        return (T)entry.Value;
    }

    /// <summary>The owner's values of a kind that have been asked for since the start.</summary>
    public List<T> Known<T>(long owner) where T : class
    {
        // Matches by base class too, so asking for RenewedFile finds each daily and weekly file in
        // memory. Rows not yet read are left out.
        var known = _entries.Values.Where(entry => entry.Owner == owner && entry.Value is T).ToList();
        known.ForEach(Touch);
        return known.ConvertAll(static entry => (T)entry.Value);
    }

    public void Save()
    {
        if (_touched.Count == 0)
            return;
        var changes = new List<(Entry Entry, byte[] Value)>();
        foreach (var entry in _touched)
            if (Write(entry.Value) is { } value && !value.AsSpan().SequenceEqual(entry.Written))
                changes.Add((entry, value));
        try
        {
            using var transaction = _file.BeginTransaction();
            _write.Transaction = transaction;
            foreach (var (entry, value) in changes)
            {
                Run(_write, entry.Owner, KindOf(entry.Value.GetType()), value);
                _write.ExecuteNonQuery();
            }
            transaction.Commit();
        }
        catch (SqliteException fault)
        {
            // The disk may be full for a while only.
            Log.Error("the world can't be saved", fault);
            // The marks and Written are still as before, so the retry serializes everything again
            // and takes in changes made meanwhile. Until then Touch posts no Save of its own.
            _main.After(RetryPause, Save);
            return;
        }
        // Only after the commit: set earlier, a failed write would look stored and the retry would
        // pass over it.
        foreach (var (entry, value) in changes)
            entry.Written = value;
        _touched.ForEach(static entry => entry.IsTouched = false);
        _touched.Clear();
    }

    /// <summary>Null where a rule has left what can't be written; all else is saved.</summary>
    static byte[]? Write(object value)
    {
        try
        {
            return JsonSerializer.SerializeToUtf8Bytes(value, value.GetType(), s_json);
        }
        catch (Exception fault) when (fault is ArgumentException or JsonException or NotSupportedException)
        {
            Log.Error($"{KindOf(value.GetType())} can't be saved", fault);
            return null;
        }
    }

    public void Dispose()
    {
        Save();
        _read.Dispose();
        _write.Dispose();
        _file.Dispose();
    }

    void Touch(Entry entry)
    {
        if (entry.IsTouched)
            return;
        entry.IsTouched = true;
        // Must be asked before the entry is added, or no Save would ever be posted.
        if (_touched.Count == 0)
            _main.Post(Save);
        _touched.Add(entry);
    }

    Entry Read<T>(long owner) where T : class, new()
    {
        // The class name is the key: Today inside Player is stored as "Player.Today". Rename
        // either class and the old row is no longer found, so the value starts anew.
        Run(_read, owner, KindOf(typeof(T)));
        var text = _read.ExecuteScalar() as byte[];
        return text == null
            ? new Entry(owner, new T())
            : new Entry(owner, JsonSerializer.Deserialize<T>(text, s_json) ?? new T()) { Written = text };
    }

    static SqliteConnection Open(string path)
    {
        try
        {
            return Connect(path);
        }
        catch (SqliteException fault)
        {
            // KeepAside is called within the log text, so removing this line would also remove
            // that step before the second try.
            Log.Error($"{path} can't be read and is kept as {SafeFile.KeepAside(path)}", fault);
            return Connect(path);
        }
    }

    static SqliteConnection Connect(string path)
    {
        // Created beforehand so that only the owner may read and write it; SQLite would use its
        // default permissions.
        if (!File.Exists(path) && !OperatingSystem.IsWindows())
            new FileStream(path, new FileStreamOptions
            {
                Mode = FileMode.CreateNew, Access = FileAccess.Write, UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite,
            }).Dispose();
        // Without the pool, the file is closed when the realm ends.
        var file = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        try
        {
            file.Open();
            using var start = file.CreateCommand();
            start.CommandText = """
                PRAGMA journal_mode = WAL;
                PRAGMA synchronous = NORMAL;
                CREATE TABLE IF NOT EXISTS value (owner INTEGER, kind TEXT, value BLOB, PRIMARY KEY (owner, kind)) WITHOUT ROWID;
                """;
            start.ExecuteNonQuery();
            return file;
        }
        catch
        {
            // Releases the file before Open puts it aside and connects again.
            file.Dispose();
            throw;
        }
    }

    SqliteCommand Command(string text, params string[] parameters)
    {
        var command = _file.CreateCommand();
        command.CommandText = text;
        foreach (var name in parameters)
            command.Parameters.Add(new SqliteParameter { ParameterName = name });
        return command;
    }

    /// <summary>The class with the one around it, without the namespace: that may change.</summary>
    static string KindOf(Type type) => type.DeclaringType is { } outer ? $"{outer.Name}.{type.Name}" : type.Name;

    static void Run(SqliteCommand command, params object[] values)
    {
        // Values go by position, so their order must match the names given to Command.
        for (var i = 0; i < values.Length; i++)
            command.Parameters[i].Value = values[i];
    }
}
