namespace Protocol;

/// <summary>
/// What the assemblies declare: messages, tables, windows, conditions and so on. Each assembly's generated
/// <c>Registration.Register</c> puts its own in; nothing is made or run by that.
/// </summary>
public sealed class Registry
{
    readonly Dictionary<Type, SortedList<long, object>> _kinds = [];
    readonly Dictionary<Type, Action<Registry>> _later = [];

    /// <summary>Keeps the work of adding a kind until somebody asks for one of it, so that the start doesn't wait for it.</summary>
    public void Later<T>(Action<Registry> addAll) where T : class =>
        _later[typeof(T)] = _later.GetValueOrDefault(typeof(T)) + addAll;

    public void Add<T>(long number, T entry) where T : class
    {
        if (!_kinds.TryGetValue(typeof(T), out var kind))
            _kinds[typeof(T)] = kind = [];
        if (!kind.TryAdd(number, entry))
            throw new InvalidOperationException($"{typeof(T).Name} {number} is declared twice: {kind[number]} and {entry}");
    }

    /// <summary>For what nobody looks up by a number.</summary>
    public void Add<T>(T entry) where T : class => Add(_kinds.GetValueOrDefault(typeof(T))?.Count ?? 0, entry);

    public T? Find<T>(long number) where T : class => Kind<T>() is { } kind && kind.TryGetValue(number, out var entry) ? (T)entry : null;

    /// <summary>All of a kind, by their numbers.</summary>
    public IEnumerable<T> All<T>() where T : class => Numbered<T>().Select(static one => one.Entry);

    public IEnumerable<(long Number, T Entry)> Numbered<T>()
        where T : class => Kind<T>()?.Select(static one => (one.Key, (T)one.Value)) ?? [];

    SortedList<long, object>? Kind<T>()
    {
        if (_later.Remove(typeof(T), out var addAll))
            addAll(this);
        return _kinds.GetValueOrDefault(typeof(T));
    }
}
