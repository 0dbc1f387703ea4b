namespace Client.Resources;

/// <summary>Lends items that take their time to come.</summary>
public interface _IEazyUsableAsyncLoader<T>
{
    /// <param name="loaded">Called with null where there is none to lend.</param>
    void asyncLoad(Action<T?> loaded);
    void discardItem(T item);
}

/// <summary>Borrows one item when it is first needed. What is to be done with it waits until it is there.</summary>
public class _AAsyncLoaderEazyUse<T>(_IEazyUsableAsyncLoader<T> loader) where T : class
{
    Action<T>? _waiting;
    bool _isLoading, _isDiscarded;
    T? _item;

    public void load()
    {
        _isDiscarded = false;
        if (_isLoading || _item != null)
            return;
        _isLoading = true;
        loader.asyncLoad(Take);
    }

    public void doItemAction(Action<T> action)
    {
        if (_item != null)
        {
            action(_item);
            return;
        }
        _waiting += action;
        load();
    }

    /// <summary>Gives the item back, at the latest when it comes.</summary>
    public void discard()
    {
        _isDiscarded = true;
        _waiting = null;
        if (_item is not { } item)
            return;
        _item = null;
        onDiscard(item);
        loader.discardItem(item);
    }

    protected virtual void onLoaded(T item) { }
    protected virtual void onDiscard(T item) { }

    void Take(T? item)
    {
        _isLoading = false;
        _item = item;
        if (item == null)
            return;
        onLoaded(item);
        if (_isDiscarded)
        {
            discard();
            return;
        }
        var waiting = _waiting;
        _waiting = null;
        waiting?.Invoke(item);
    }
}
