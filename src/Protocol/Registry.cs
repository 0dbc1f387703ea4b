namespace Protocol;

/// <summary>
/// What the assemblies declare: messages, tables, windows, conditions and so on. Each assembly's generated
/// <c>Registration.Register</c> puts its own in; nothing is made or run by that.
/// </summary>
public sealed class Registry
{
    readonly Dictionary<Type, SortedList<long, object>> _kinds = [];

    public void Add<T>(long number, T entry) where T : class
    {
        if (!_kinds.TryGetValue(typeof(T), out var kind))
            _kinds[typeof(T)] = kind = [];
        if (!kind.TryAdd(number, entry))
            throw new InvalidOperationException($"{typeof(T).Name} {number} is declared twice: {kind[number]} and {entry}");
    }

    public T? Find<T>(long number) where T : class =>
        _kinds.TryGetValue(typeof(T), out var kind) && kind.TryGetValue(number, out var entry) ? (T)entry : null;

    /// <summary>All of a kind, by their numbers.</summary>
    public IEnumerable<T> All<T>() where T : class => Numbered<T>().Select(static one => one.Entry);

    public IEnumerable<(long Number, T Entry)> Numbered<T>() where T : class =>
        _kinds.TryGetValue(typeof(T), out var kind) ? kind.Select(static one => (one.Key, (T)one.Value)) : [];
}
