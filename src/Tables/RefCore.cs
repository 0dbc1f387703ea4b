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

    public sealed override void Check(TableTexts texts, IRowCheck check) =>
        TableRows.Read<T>(Table, texts(Table), (row, _) => row.Check(check));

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
    // Made when first needed: to load the classes of all tables' lists at once would hold up the start.
    public List<T> refList { get => field ??= []; private set; }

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
    // Made when first needed, as above.
    List<T> Rows { get => field ??= []; set; }
    Dictionary<long, T> ByKey { get => field ??= []; set; }

    public override IEnumerable<long> Keys => Rows.Select(static row => row._refId);

    public int Count => Rows.Count;

    public override void initData(List<T> rows)
    {
        ByKey = new(rows.Count);
        foreach (var row in rows)
            if (!ByKey.TryAdd(row._refId, row))
                Faults.Report($"{Table}: a second row has the key {row._refId}");
        Rows = ByKey.Count == rows.Count ? rows : [.. ByKey.Values];
    }

    public override T? getRef(long id) => ByKey.GetValueOrDefault(id);

    /// <summary>The key must be free.</summary>
    public override void addRef(T row)
    {
        ByKey.Add(row._refId, row);
        Rows.Add(row);
    }

    public override void removeRef(T row)
    {
        if (ByKey.Remove(row._refId, out var known))
            Rows.Remove(known);
    }

    public List<T> makeNewAllRefList() => [.. Rows];

    public void dealAllRef(Action<T>? action)
    {
        if (action != null)
            Rows.ForEach(action);
    }

    public T? findIf(Predicate<T>? match) => match == null ? null : Rows.Find(match);
}
