namespace Tables;

/// <summary>Holds the rows of one table.</summary>
public abstract class RefCore(string table)
{
    public string Table => table;

    /// <summary>Of the rows that can be found, in their order.</summary>
    public abstract IEnumerable<long> Keys { get; }

    /// <summary>Reads the table anew, with the rows of other tables that belong to its own.</summary>
    public abstract void Read(TableTexts texts);

    /// <summary>Goes through the rows once more and shows what they refer to.</summary>
    public abstract void Check(TableTexts texts, IRowCheck check);
}

public abstract class RefCore<T>(string table) : RefCore(table) where T : class, ITableRow<T>, new()
{
    public sealed override void Read(TableTexts texts)
    {
        var rows = TableRows.Read<T>(Table, texts(Table));
        T.Empty.AddChildren(rows, texts);
        initData(rows);
    }

    public sealed override void Check(TableTexts texts, IRowCheck check) => TableRows.Read<T>(Table, texts(Table), (row, _) => row.Check(check));

    /// <summary>Holds these rows from now on.</summary>
    public abstract void initData(List<T> rows);

    public abstract T? getRef(long id);

    /// <summary>Adds a row at the end.</summary>
    public abstract void addRef(T row);
    public abstract void removeRef(T row);
}

/// <summary>A table in its own order. Rows may share a key; the first is found by it.</summary>
public sealed class QXBasicListRefCore<T>(string table) : RefCore<T>(table) where T : class, ITableRow<T>, new()
{
    public List<T> refList { get; private set; } = [];

    public override IEnumerable<long> Keys => refList.Select(static row => row._refId);

    public override void initData(List<T> rows) => refList = rows;

    public override T? getRef(long id)
    {
        foreach (var row in refList)
            if (row._refId == id)
                return row;
        return null;
    }

    public T? getRef(Predicate<T> match) => refList.Find(match);

    public override void addRef(T row) => refList.Add(row);
    public override void removeRef(T row) => refList.Remove(row);

    public void dealAllRef(Action<T>? action)
    {
        if (action != null)
            refList.ForEach(action);
    }
}

/// <summary>A table by its keys. Of rows that share one only the first is kept.</summary>
public sealed class QXBasicMapRefCore<T>(string table) : RefCore<T>(table) where T : class, ITableRow<T>, new()
{
    List<T> _rows = [];
    Dictionary<long, T> _byKey = [];

    public override IEnumerable<long> Keys => _rows.Select(static row => row._refId);

    public int Count => _rows.Count;

    public override void initData(List<T> rows)
    {
        _byKey = new(rows.Count);
        foreach (var row in rows)
            if (!_byKey.TryAdd(row._refId, row))
                Faults.Report($"{Table}: a second row has the key {row._refId}");
        _rows = _byKey.Count == rows.Count ? rows : [.. _byKey.Values];
    }

    public override T? getRef(long id) => _byKey.GetValueOrDefault(id);

    /// <summary>The key must be free.</summary>
    public override void addRef(T row)
    {
        _byKey.Add(row._refId, row);
        _rows.Add(row);
    }

    public override void removeRef(T row)
    {
        if (_byKey.Remove(row._refId, out var known))
            _rows.Remove(known);
    }

    public List<T> makeNewAllRefList() => [.. _rows];

    public void dealAllRef(Action<T>? action)
    {
        if (action != null)
            _rows.ForEach(action);
    }

    public T? findIf(Predicate<T>? match) => match == null ? null : _rows.Find(match);
}
