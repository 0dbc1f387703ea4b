namespace Client.Player;

/// <summary>What the player has, or had, of one kind of looks.</summary>
/// <param name="changed">What the windows that show them listen to.</param>
sealed class Wardrobe<T>(WinMsgType changed) where T : OwnedLook
{
    readonly List<T> _items = [];

    public IReadOnlyList<T> Items => _items;

    public T? Find(long id) => _items.Find(item => item.Key == id);
    public bool Has(long id) => Find(id)?.IsHave == true;

    /// <summary>-1 for one without an end, or that the player hasn't got.</summary>
    public long LeftMs(long id) => Find(id)?.LeftMs is > 0 and var left ? left : -1;

    public void Fill(IEnumerable<T> items)
    {
        _items.Clear();
        foreach (var item in items)
            Put(item);
    }

    /// <summary>Replaces what the player had of it.</summary>
    public void Put(T item)
    {
        Remove(item.Key);
        _items.Add(item);
    }

    public void Remove(long id) => _items.RemoveAll(item => item.Key == id);

    /// <summary>Takes it from the player. It stays known.</summary>
    public void TakeAway(long id) => Find(id)?.setLeftMs(0);

    /// <summary>One whose time is over, which the windows have been told of; null if there is none, or no other.</summary>
    public T? TakeExpired()
    {
        var expired = _items.Find(static item => item.HasRunOut);
        if (expired == null)
            return null;
        expired.setLeftMs(0);
        WinMsg.SendMsg(changed);
        return expired;
    }

    /// <summary>The rows of a table, first those that the player has.</summary>
    public List<TRow> Sort<TRow>(IEnumerable<TRow> rows)
        where TRow : _IKVBasicRefObj => [.. rows.OrderByDescending(row => Has(row._refId))];
}
