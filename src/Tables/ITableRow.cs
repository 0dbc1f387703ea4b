namespace Tables;

/// <summary>A row of a table.</summary>
public interface _IKVBasicRefObj
{
    long _refId { get; }
}

/// <summary>What generated code adds to the row classes.</summary>
public interface ITableRow<T> : _IKVBasicRefObj where T : ITableRow<T>, new()
{
    static abstract string[] Columns { get; }

    /// <summary>Fills one column. What can't be read throws a <see cref="FormatException"/> and changes nothing.</summary>
    void Read(int column, ReadOnlySpan<char> cell);

    /// <summary>Shows the check all that refers to something else.</summary>
    void Check(IRowCheck check);
}

/// <summary>Looks after what rows refer to: other rows, texts, pictures, templates, items, conditions.</summary>
public interface IRowCheck
{
    void Ref(string column, string table, long id);
    void Text(string column, string key);
    void Value(string column, object value);
}
