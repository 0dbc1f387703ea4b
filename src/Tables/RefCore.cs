namespace Tables;

/// <summary>Holds the rows of one table.</summary>
public abstract class RefCore(string table)
{
    public string Table => table;

    public abstract void Read(ReadOnlySpan<char> text);

    /// <summary>Reads the text only to look after what its rows refer to.</summary>
    public abstract void Check(ReadOnlySpan<char> text, IRowCheck check);
}

/// <summary>A table in its own order. Rows may share a key; the first is found by it.</summary>
public sealed class QXBasicListRefCore<T>(string table) : RefCore(table) where T : class, ITableRow<T>, new()
{
    public List<T> refList { get; private set; } = [];

    public T? getRef(long id)
    {
        foreach (var row in refList)
            if (row._refId == id)
                return row;
        return null;
    }

    public T? getRef(Predicate<T> match) => refList.Find(match);

    public void dealAllRef(Action<T>? action)
    {
        if (action != null)
            refList.ForEach(action);
    }

    public override void Read(ReadOnlySpan<char> text) => refList = TableRows.Read<T>(Table, text);
    public override void Check(ReadOnlySpan<char> text, IRowCheck check) => TableRows.Read<T>(Table, text, row => row.Check(check));
}

/// <summary>A table by its keys. Of rows that share one only the first is kept.</summary>
public sealed class QXBasicMapRefCore<T>(string table) : RefCore(table) where T : class, ITableRow<T>, new()
{
    OrderedDictionary<long, T> _rows = [];

    public T? getRef(long id) => _rows.GetValueOrDefault(id);

    /// <summary>The key must be free.</summary>
    public void addRef(T? row)
    {
        if (row != null)
            _rows.Add(row._refId, row);
    }

    public List<T> makeNewAllRefList() => [.. _rows.Values];

    public void dealAllRef(Action<T>? action)
    {
        if (action != null)
            foreach (var row in _rows.Values)
                action(row);
    }

    public T? findIf(Predicate<T>? match)
    {
        if (match != null)
            foreach (var row in _rows.Values)
                if (match(row))
                    return row;
        return null;
    }

    public override void Read(ReadOnlySpan<char> text)
    {
        var rows = TableRows.Read<T>(Table, text);
        _rows = new(rows.Count);
        foreach (var row in rows)
            _rows.TryAdd(row._refId, row);
    }

    public override void Check(ReadOnlySpan<char> text, IRowCheck check) => TableRows.Read<T>(Table, text, row => row.Check(check));
}
