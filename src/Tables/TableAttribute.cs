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

    /// <summary>Several rows have the same key on purpose.</summary>
    public bool SharesKeys { get; set; }

    /// <summary>The table has a field, which stays empty.</summary>
    public bool NeverLoaded { get; set; }
}

/// <summary>The column that <c>_refId</c> returns. Where a formula gives the key, write <c>_refId</c> instead.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class KeyAttribute : Attribute;

/// <summary>
/// A key of another table, or a list of them; 0 is none. Rules that ask for a row by its number declare it alike, as in
/// <c>[Ref("mail")] const long JoinedMail = 2902</c>: ./lint sees to it that it is there. A parameter that is marked takes no other
/// constants.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Parameter)]
public sealed class RefAttribute(string table) : Attribute
{
    public string Table => table;

    /// <summary>The column that holds the number, if it isn't the key.</summary>
    public string? By { get; set; }
}

/// <summary>A list of rows that stand in a table of their own, where <see cref="ParentAttribute"/> marks whose they are.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ChildrenAttribute(string table) : Attribute
{
    public string Table => table;

    /// <summary>Makes the row for children that name one which isn't there: it holds nothing else.</summary>
    public bool MakesParents { get; set; }
}

/// <summary>The key of the row that this one belongs to.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ParentAttribute : Attribute;

/// <summary>A key of the language database, or a list of them.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TextAttribute : Attribute;

/// <summary>A part of a key that another part follows: it must stay below the limit, and not below 0.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class BelowAttribute(long limit) : Attribute
{
    public long Limit => limit;
}
