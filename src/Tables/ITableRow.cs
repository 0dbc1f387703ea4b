namespace Tables;

/// <summary>A row of a table.</summary>
public interface _IKVBasicRefObj
{
    long _refId { get; }
}

/// <summary>The text of a table in UTF-8; empty if there is none of that name.</summary>
public delegate ReadOnlySpan<byte> TableTexts(string table);

/// <summary>What generated code adds to the row classes.</summary>
// Hardly anything of it is static: code that asks its type parameter is compiled anew at every start.
public interface ITableRow<T> : _IKVBasicRefObj where T : ITableRow<T>, new()
{
    /// <summary>What all rows begin as. They share what its fields hold, which is to be replaced and never changed.</summary>
    static abstract T Empty { get; }

    string[] Columns { get; }
    T Copy();

    /// <summary>Fills the lists whose rows stand in tables of their own.</summary>
    void AddChildren(List<T> rows, TableTexts texts) { }

    /// <summary>Fills one column. What can't be read throws a <see cref="FormatException"/> and changes nothing.</summary>
    void Read(int column, ReadOnlySpan<char> cell);

    /// <summary>Shows the check all that refers to something else.</summary>
    void Check(IRowCheck check);
}

/// <summary>Looks after what rows refer to: other rows, texts, pictures, templates, items, conditions.</summary>
public interface IRowCheck
{
    /// <summary>No other row of the table may have it.</summary>
    void Key(long key);
    void Below(string column, long value, long limit);

    /// <param name="by">The column that holds the number, if it isn't the key.</param>
    void Ref(string column, string table, long id, string? by = null);
    void Text(string column, string key);

    /// <summary>A text that may be a key, such as an argument of another one.</summary>
    void Plain(string column, string text);
    void Value(string column, object? value);
}
