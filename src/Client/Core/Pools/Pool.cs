namespace Client.Core;

/// <summary>A pool of plain objects for any thread: its name, its counts, and how an item is cleared on its way back.</summary>
public sealed class Pool<T> : _AKVUnsafeThreadCacheController<T, T> where T : class, new()
{
    readonly Action<T> _clear;

    public Pool(string name, int min, int max, Action<T> clear) : base(min, max)
    {
        _warningTxt = name;
        _clear = clear;
        init(new T());
    }

    protected override string _warningTxt { get; }

    public T Take() => popItem()!;

    protected override T _createItem(T? template) => new();
    protected override void _resetItem(T item) => _clear(item);
}
