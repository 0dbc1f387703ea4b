namespace Tables;

/// <summary>Makes rows of a table's text.</summary>
public static class TableRows
{
    /// <param name="each">
    /// Told of every row and the columns that the text fills; what it reports to <see cref="Faults"/> gets the row's place put before it.
    /// </param>
    /// <param name="isPatch">It may be written for a newer client, whose rows have more columns.</param>
    public static List<T> Read<T>(string table, ReadOnlySpan<char> text, Action<T, IReadOnlyList<int>>? each = null, bool isPatch = false)
        where T : ITableRow<T>, new()
    {
        var outer = Faults.Place;
        var place = Faults.Place = new CellPlace(table);
        try
        {
            return Read(place, text, each, isPatch);
        }
        finally
        {
            Faults.Place = outer;
        }
    }

    static List<T> Read<T>(CellPlace place, ReadOnlySpan<char> text, Action<T, IReadOnlyList<int>>? each, bool isPatch) where T : ITableRow<T>, new()
    {
        var lines = new TableText(place.Table, text);
        var columns = Array.ConvertAll(lines.Columns, name => Array.FindIndex(T.Columns, column => name.Equals(column, StringComparison.OrdinalIgnoreCase)));
        foreach (var unknown in columns.Index().Where(one => one.Item < 0 && !isPatch))
            Faults.Report($"there is no column '{lines.Columns[unknown.Index]}'");

        var rows = new List<T>(text.Count('\n') + 1);
        var filled = new List<int>(columns.Length);
        while (lines.Next())
        {
            place.Line = lines.Line + 1;
            var row = T.Make();
            filled.Clear();
            for (var i = 0; i < columns.Length; i++)
            {
                if (columns[i] < 0 || lines[i].IsEmpty)
                    continue;
                place.Column = T.Columns[columns[i]];
                try
                {
                    row.Read(columns[i], lines[i]);
                    filled.Add(columns[i]);
                }
                catch (FormatException fault)
                {
                    Faults.Report(isPatch ? PatchFault(typeof(T), place.Column, lines[i], fault) : fault.Message);
                }
            }
            place.Column = "";
            rows.Add(row);
            each?.Invoke(row, filled);
        }
        return rows;
    }

    static string PatchFault(Type row, string field, ReadOnlySpan<char> cell, FormatException fault) =>
        $"类： {row.Name} 的变量： {field} 无法读取到数据: ParseValue type:{row.GetField(field)?.FieldType}, value:{cell}, failed: {fault.Message}";

    /// <summary>Puts the rows of the table into the lists of those that they belong to.</summary>
    /// <param name="make">Makes a row that isn't there.</param>
    public static void Attach<TParent, TChild>(
        List<TParent> parents, string table, TableTexts texts, Func<TChild, long> parentOf, Func<TParent, List<TChild>> listOf, Func<long, TParent>? make = null)
        where TParent : _IKVBasicRefObj where TChild : ITableRow<TChild>, new()
    {
        var byKey = new Dictionary<long, TParent>(parents.Count);
        foreach (var parent in parents)
            byKey.TryAdd(parent._refId, parent);
        foreach (var child in Read<TChild>(table, texts(table)))
        {
            var id = parentOf(child);
            if (!byKey.TryGetValue(id, out var parent))
            {
                if (make == null)
                    continue;
                parents.Add(byKey[id] = parent = make(id));
            }
            listOf(parent).Add(child);
        }
    }
}
