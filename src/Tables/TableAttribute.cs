namespace Tables;

/// <summary>
/// Declares a table by the class of its rows: the public fields are its columns. The class gets its cell reader and its
/// <c>_refId</c>, and <see cref="GRefdataCoreMgr"/> the field named by <see cref="Map"/> or <see cref="List"/>. A table
/// with neither belongs to the format, but nothing reads it.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TableAttribute(string name) : Attribute
{
    public string Name => name;

    /// <summary>The field that holds the rows by their keys.</summary>
    public string? Map { get; set; }

    /// <summary>The field that holds the rows in their order, also those that share a key.</summary>
    public string? List { get; set; }

    /// <summary>The table has a field, which stays empty.</summary>
    public bool NeverLoaded { get; set; }
}

/// <summary>The column that <c>_refId</c> returns. Where a formula gives the key, write <c>_refId</c> instead.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class KeyAttribute : Attribute;

/// <summary>A key of another table, or a list of them; 0 is none.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RefAttribute(string table) : Attribute
{
    public string Table => table;
}

/// <summary>A key of the language database, or a list of them.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TextAttribute : Attribute;
