namespace Client.UI;

/// <summary>Handlers in the order of their coming. One that comes while they are called is called too.</summary>
sealed class KVGUIHandlers<T> where T : Delegate
{
    readonly List<T> _handlers = [];

    public void Add(T? handler)
    {
        if (handler != null)
            _handlers.Add(handler);
    }

    public void Remove(T? handler)
    {
        if (handler != null)
            _handlers.Remove(handler);
    }

    public void Clear() => _handlers.Clear();

    public Enumerator GetEnumerator() => new(_handlers);

    public struct Enumerator(List<T> handlers)
    {
        int _next;

        public T Current { get; private set; } = null!;

        public bool MoveNext()
        {
            if (_next >= handlers.Count)
                return false;
            Current = handlers[_next++];
            return true;
        }
    }
}
