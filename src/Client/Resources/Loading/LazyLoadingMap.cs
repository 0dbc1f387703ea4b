namespace Client.Resources;

/// <summary>Loadable objects by name, each made when it is first asked for.</summary>
public sealed class LazyLoadingMap<T> where T : _AKVBasicLoadObj
{
    readonly Dictionary<string, T> _items = [];

    /// <param name="itemLoaded">Gets the object once it is loaded.</param>
    public T getItem(string key, Func<T> createFunc, Action<T>? itemLoaded)
    {
        var isNew = !_items.TryGetValue(key, out var item);
        if (isNew)
            _items[key] = item = createFunc();
        else if (!item!.isLoaded)
            Log.Warning("item正在加载，但是又再次getItem，用这个容器，每个Item只会有一个实例");
        Action loaded = () => itemLoaded?.Invoke(item!);
        if (isNew)
            item!.load(loaded);
        else
            item!.regLoadDoneDelegate(loaded);
        return item;
    }

    /// <summary>Does something with an object that has been made.</summary>
    public void getItemDo(string key, Action<T> action)
    {
        if (_items.TryGetValue(key, out var item))
            action(item);
        else
            Log.Warning($"Item还没有创建过: {key}");
    }

    public void discardItem(string key)
    {
        if (_items.Remove(key, out var item))
            item.discard();
        else
            Log.Warning($"容器里没有找到item： {key}");
    }

    public void discard()
    {
        var items = _items.Values.ToArray();
        _items.Clear();
        foreach (var item in items)
            item.discard();
    }
}
