using Microsoft.Data.Sqlite;

namespace Realm.Storage;

/// <summary>The file that holds the world. What is damaged is set aside, taken from a copy, and never kept quiet about.</summary>
sealed class WorldFile : IDisposable
{
    /// <summary>Seconds between copies: few at first, since a young world has no copy that is worth much.</summary>
    const double FirstPause = 5, LongestPause = 600;

    /// <summary>SQLite's files beside the one it is given.</summary>
    static readonly string[] s_companions = ["-wal", "-shm"];

    readonly string _folder;
    readonly Copies _copies;
    readonly ValueFile _file;
    bool _isChanged, _isClosed;

    /// <param name="newest">The number of the last upgrade that this program knows. A new world needs none of them.</param>
    public WorldFile(string folder, bool outlastsPower, MainThread main, long newest)
    {
        _folder = Path.GetFullPath(folder);
        _copies = new Copies(Path.Combine(folder, "copies"), outlastsPower);
        var path = Path.Combine(_folder, "realm.db");
        var isSound = ValueFile.IsSound(path);
        if (!isSound)
            Replace(path, newest);
        _file = ValueFile.Open(path, outlastsPower, newest);
        _copies.MarkWorld();
        // Now, or the copies that have them whole would be pushed out before anybody asks for them.
        foreach (var (owner, kind) in _file.Unreadable())
            Mend(owner, kind, static text => text);
        if (isSound)
            Copy();
        CopyAfter(FirstPause);

        void CopyAfter(double pause) => main.After(pause, () =>
        {
            if (_isClosed)
                return;
            if (_isChanged)
                Copy();
            CopyAfter(Math.Min(2 * pause, LongestPause));
        });
    }

    /// <summary>The number of the last upgrade that the world has had.</summary>
    public long Version => _file.Version;

    /// <summary>Since the start.</summary>
    public List<Mishap> Mishaps { get; } = [];

    public event Action<Mishap>? Mended;

    /// <summary>The file was damaged while it was open; the next start mends it.</summary>
    public bool IsBroken { get; private set; }

    /// <summary>All that it holds.</summary>
    public List<(long Owner, string Kind)> Kinds => Watch(_file.Kinds);

    /// <param name="parse">Gives null for what can't be read.</param>
    /// <returns>Null where there is none.</returns>
    public T? Read<T>(long owner, string kind, Func<byte[], T?> parse) where T : class =>
        Watch(() => _file.Read(owner, kind) is { } text ? parse(text) ?? Mend(owner, kind, parse) : null);

    /// <param name="version">The new one, after upgrades.</param>
    public void Write(List<StoredValue> values, long? version = null) => _isChanged = Watch(() =>
    {
        _file.Write(values, version);
        return true;
    });

    public void Dispose()
    {
        if (_isChanged && !_isClosed)
            Copy();
        _isClosed = true;
        _file.Dispose();
    }

    T Watch<T>(Func<T> work)
    {
        try
        {
            return work();
        }
        catch (SqliteException fault) when (ValueFile.IsDamage(fault))
        {
            IsBroken = true;
            throw;
        }
    }

    /// <summary>A copy that can't be made stops nobody from playing.</summary>
    void Copy() => Log.Guard("a copy of the world", () =>
    {
        IsBroken |= !Watch(() => _copies.Add(_file));
        _isChanged = false;
    });

    void Replace(string path, long newest)
    {
        var keptAs = File.Exists(path) ? Aside("realm.db") : null;
        var isLoss = keptAs != null || _copies.HadWorld;
        foreach (var ending in s_companions.Where(ending => File.Exists(path + ending)))
            File.Move(path + ending, keptAs != null ? keptAs + ending : Aside("realm.db" + ending));
        if (keptAs != null)
            File.Move(path, keptAs);
        var copy = _copies.Sound.FirstOrDefault();
        if (copy != null)
            SafeFile.Write(path, File.ReadAllBytes(copy.Path), isPrivate: true);
        else
            ValueFile.Make(path, newest);
        if (isLoss)
            Report(new Mishap(Store.Everybody, null, keptAs, copy?.MadeMs));
    }

    T? Mend<T>(long owner, string kind, Func<byte[], T?> parse) where T : class
    {
        var keptAs = Aside(
            $"{owner}-{string.Concat(kind.Where(static letter => char.IsAsciiLetterOrDigit(letter) || letter == '.').Take(80))}");
        SafeFile.Write(keptAs, _file.Read(owner, kind), isPrivate: true);
        foreach (var copy in _copies.Sound)
        {
            using var file = ValueFile.OpenCopy(copy.Path);
            if (file.Unreadable().Contains((owner, kind)) || file.Read(owner, kind) is not { } text || parse(text) is not { } value)
                continue;
            Write([new StoredValue(owner, kind, text)]);
            Report(new Mishap(owner, kind, keptAs, copy.MadeMs));
            return value;
        }
        _file.Remove(owner, kind);
        Report(new Mishap(owner, kind, keptAs, null));
        return null;
    }

    /// <summary>A place for something damaged, where nothing else lies.</summary>
    string Aside(string name)
    {
        var folder = Directory.CreateDirectory(Path.Combine(_folder, "damaged")).FullName;
        return Enumerable.Range(1, int.MaxValue)
            .Select(serial => Path.Combine(folder, $"{serial}-{name}"))
            .First(static path => !File.Exists(path));
    }

    void Report(Mishap mishap)
    {
        Log.Error($"{mishap}");
        Mishaps.Add(mishap);
        Mended?.Invoke(mishap);
    }
}
