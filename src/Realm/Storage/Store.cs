using System.Reflection;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Realm.Storage;

/// <summary>
/// What the realm remembers: a value of each class for each owner. Rules change the values as they like; what they have
/// touched is written or undone together, at the end of their turn.
/// </summary>
/// <remarks>
/// Saves outlive versions. A class is stored by its name and its public fields by theirs, and <c>names.txt</c> lists them all.
/// What is renamed says what it was with a <see cref="FormerlyAttribute"/>; what is to hold something else gets another name,
/// and an upgrade brings it over. An id in it may have left its table.
/// </remarks>
public sealed class Store
{
    /// <summary>The owner of what belongs to nobody.</summary>
    public const long Everybody = 0;

    readonly WorldFile _file;
    readonly Dictionary<long, Dictionary<Type, Entry>> _owners = [];
    readonly Dictionary<string, Type> _kinds = [];
    readonly List<Entry> _touched = [];
    long? _newVersion;

    sealed class Entry(long owner, string kind, object value)
    {
        public readonly long Owner = owner;
        public readonly string Kind = kind;
        public readonly object Value = value;
        public byte[] Written = Write(value);
        public bool IsTouched;
    }

    internal Store(WorldFile file) => _file = file;

    /// <summary>The first value since the last save has been handed out.</summary>
    internal event Action? Touched;

    /// <summary>There is something to write. What is handed out now goes with it.</summary>
    internal event Action? Saving;

    /// <summary>An owner's value has been written with a change; for tests.</summary>
    public event Action<long, object>? Saved;

    /// <summary>The owner's value; a new one at first. Ask for it anew in each rule: only then are its changes saved.</summary>
    public T Get<T>(long owner = Everybody) where T : class, new()
    {
        var entry = Find(typeof(T), owner);
        Touch(entry);
        return (T)entry.Value;
    }

    /// <summary>The same for who only reads it, which spares the save a look at it.</summary>
    public T Peek<T>(long owner = Everybody) where T : class, new() => (T)Find(typeof(T), owner).Value;

    /// <summary>The number of the last upgrade that the world has had.</summary>
    internal long Version => _file.Version;

    /// <summary>Is saved with the present turn, or undone.</summary>
    internal void RaiseVersion(long version) => _newVersion = version;

    /// <summary>
    /// For upgrades: the value as the earlier version has saved it, also with what its class has lost since. Null where there is
    /// none.
    /// </summary>
    /// <param name="kind">As <see cref="KindOf"/> gave it then.</param>
    public JsonNode? Former(long owner, string kind) => _file.Read(owner, kind, static text => JsonNode.Parse(text));

    /// <summary>For upgrades: goes through all that is saved, and changes it as text.</summary>
    internal void Rewrite(Func<string, string> change)
    {
        var types = typeof(Store).Assembly.GetTypes().SelectMany(KindsOf, static (type, kind) => (type, kind))
            .ToLookup(static one => one.kind, static one => one.type);
        foreach (var (owner, kind) in _file.Kinds)
        {
            // Some may have lost their class.
            if (types[kind].ToList() is not [var type])
                continue;
            var entry = Find(type, owner);
            // As earlier upgrades have left it.
            var text = Encoding.UTF8.GetString(Write(entry.Value));
            var changed = change(text);
            if (changed == text)
                continue;
            Touch(entry);
            Fill(entry.Value, Encoding.UTF8.GetBytes(changed));
        }
    }

    /// <summary>Those of the owner's values that have been asked for since the start, and are wanted now.</summary>
    internal List<T> Known<T>(long owner, Func<T, bool> isWanted)
    {
        var known = _owners.GetValueOrDefault(owner)?.Values.Where(entry => entry.Value is T value && isWanted(value)).ToList() ?? [];
        known.ForEach(Touch);
        return known.ConvertAll(static entry => (T)entry.Value);
    }

    /// <summary>Writes all that has changed, or throws and writes nothing.</summary>
    internal void Save()
    {
        var changes = new List<(Entry Entry, byte[] Value)>();
        for (var i = 0; i < _touched.Count; i++)
        {
            var entry = _touched[i];
            var value = Write(entry.Value);
            if (value.AsSpan().SequenceEqual(entry.Written))
                continue;
            if (changes.Count == 0)
                Saving?.Invoke();
            changes.Add((entry, value));
        }
        if (changes.Count > 0 || _newVersion != null)
            _file.Write(
                changes.ConvertAll(static change => new StoredValue(change.Entry.Owner, change.Entry.Kind, change.Value)),
                _newVersion);
        foreach (var (entry, value) in changes)
        {
            entry.Written = value;
            Saved?.Invoke(entry.Owner, entry.Value);
        }
        LetGo();
    }

    /// <summary>Back to what was last written. The values stay the same objects, for whoever holds one.</summary>
    internal void Undo()
    {
        foreach (var entry in _touched)
            Fill(entry.Value, entry.Written);
        LetGo();
    }

    /// <summary>The class with the one around it, without the namespace: that may change.</summary>
    public static string KindOf(Type type) => type.DeclaringType is { } outer ? $"{outer.Name}.{type.Name}" : type.Name;

    /// <summary>The name under which the type is stored, and then those it had before.</summary>
    internal static IEnumerable<string> KindsOf(Type type) =>
        type.GetCustomAttributes<FormerlyAttribute>().Select(static one => one.Name).Prepend(KindOf(type));

    static void Fill(object value, byte[] text)
    {
        var written = JsonSerializer.Deserialize(text, value.GetType(), SavedText.Json);
        for (var type = value.GetType(); type != null; type = type.BaseType)
            foreach (var field in type.GetFields(
                BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                field.SetValue(value, field.GetValue(written));
    }

    static byte[] Write(object value) => JsonSerializer.SerializeToUtf8Bytes(value, value.GetType(), SavedText.Json);

    Entry Find(Type type, long owner)
    {
        if (!_owners.TryGetValue(owner, out var entries))
            _owners[owner] = entries = [];
        if (entries.TryGetValue(type, out var entry))
            return entry;
        var kind = KindOf(type);
        if (!_kinds.TryAdd(kind, type) && _kinds[kind] != type)
            throw new InvalidOperationException($"{type} and {_kinds[kind]} would be stored under one name");
        var value = KindsOf(type).Select(name => _file.Read(owner, name, text => Read(type, text)))
            .FirstOrDefault(static one => one != null);
        return entries[type] = new Entry(owner, kind, value ?? Activator.CreateInstance(type)!);
    }

    /// <summary>Null for what can't be read.</summary>
    static object? Read(Type type, byte[] text)
    {
        try
        {
            return JsonSerializer.Deserialize(text, type, SavedText.Json);
        }
        catch (Exception fault) when (fault is JsonException or ArgumentException)
        {
            return null;
        }
    }

    void Touch(Entry entry)
    {
        if (entry.IsTouched)
            return;
        entry.IsTouched = true;
        _touched.Add(entry);
        if (_touched.Count == 1)
            Touched?.Invoke();
    }

    void LetGo()
    {
        _touched.ForEach(static entry => entry.IsTouched = false);
        _touched.Clear();
        _newVersion = null;
    }
}
