using System.Reflection;

namespace Tables;

/// <summary>
/// Changes rows of a table while the game runs. A patch is a text like the table's own: its lines change the rows whose keys
/// they name, or add them; what a line leaves out stays, and columns that the rows lack are passed over.
/// A faulty patch changes nothing.
/// </summary>
public interface _IHotTablePatcher
{
    /// <summary>Not the page of an error: at least a header of two columns and another line.</summary>
    static bool IsPatch(string text) => text.Split('\n') is [var header, _, ..] && header.Contains('\t');

    string getTableName();

    /// <summary>Tables that others refer to come first.</summary>
    int getOrder();

    /// <summary>Names what would change nothing, for who writes the patch; null if all of it counts.</summary>
    string? FindIdle(string text);

    /// <summary>Shows the check all that the patch refers to.</summary>
    void Check(string text, IRowCheck check);

    /// <summary>What applies the patch; null, with reports, if it is faulty.</summary>
    Action? Read(string text);

    /// <summary>Undoes all patches.</summary>
    void Restore();

    void patchTable(string text) => Read(text)?.Invoke();
}

/// <param name="tableOf">Where a row like this one stands or would stand; null for nowhere.</param>
public sealed class TablePatcher<T>(string table, int order, Func<T, RefCore<T>?> tableOf) : _IHotTablePatcher
    where T : class, ITableRow<T>, new()
{
    static readonly FieldInfo[] s_fields = Array.ConvertAll(T.Empty.Columns, static name => typeof(T).GetField(name)!);

    readonly List<(T Row, T Original)> _changed = [];
    readonly List<(RefCore<T> Table, T Row)> _added = [];

    public string getTableName() => table;
    public int getOrder() => order;

    public string? FindIdle(string text)
    {
        var columns = text.Split('\n')[0].TrimEnd('\r').Split('\t');
        if (columns.Except(T.Empty.Columns, StringComparer.OrdinalIgnoreCase).FirstOrDefault() is { } unknown)
            return $"{table} has no column '{unknown}'";
        // Whoever adds a row fills it; a few columns are meant for one that is there.
        var isWhole = columns.Length == T.Empty.Columns.Length;
        var idle = TableRows.Read<T>(table, text, isPatch: true)
            .Find(row => tableOf(row) is not { } rows || rows.getRef(row._refId) == null && !isWhole);
        return idle == null ? null : $"{table} has no row {idle._refId}; a new one needs all columns: {string.Join(' ', T.Empty.Columns)}";
    }

    public void Check(string text, IRowCheck check) => TableRows.Read<T>(table, text, (row, _) => row.Check(check), isPatch: true);

    public Action? Read(string text)
    {
        var isSound = true;
        var outer = Faults.Current;
        var lines = new List<(T Row, FieldInfo[] Fields)>();
        using (Faults.Collect(fault =>
        {
            isSound = false;
            outer(fault);
        }))
            TableRows.Read<T>(
                table,
                text,
                (row, columns) => lines.Add((row, [.. columns.Select(static column => s_fields[column])])),
                isPatch: true);
        return isSound ? () => lines.ForEach(line => Apply(line.Row, line.Fields)) : null;
    }

    public void Restore()
    {
        foreach (var (row, original) in _changed)
            Copy(original, row, s_fields);
        foreach (var (rows, row) in _added)
            rows.removeRef(row);
        _changed.Clear();
        _added.Clear();
    }

    void Apply(T line, FieldInfo[] fields)
    {
        if (line._refId == 0 || tableOf(line) is not { } rows)
            Faults.Report($"类： {typeof(T).Name}无法找到或创建对象,行数据：{table} {line._refId}");
        else if (rows.getRef(line._refId) is { } row)
        {
            var original = new T();
            Copy(row, original, s_fields);
            _changed.Insert(0, (row, original));
            Copy(line, row, fields);
        }
        else
        {
            rows.addRef(line);
            _added.Add((rows, line));
        }
    }

    static void Copy(T from, T to, FieldInfo[] fields)
    {
        foreach (var field in fields)
            field.SetValue(to, field.GetValue(from));
    }
}
