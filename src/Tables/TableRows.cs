/*
 * Turns the tab-separated text of a table into row objects and links child rows to their parents.
 * The byte overload of Read decodes the text for the char overload, which sets Faults.Place while
 * it runs and calls the private Read. That one maps the header to column numbers through Find,
 * then walks the lines with TableText and lets copies of T.Empty read the cells. Attach works on
 * lists that have already been read.
 */
using System.Buffers;
using System.Text;

namespace Tables;

/// <summary>Makes rows of a table's text.</summary>
public static class TableRows
{
    public static List<T> Read<T>(string table, ReadOnlySpan<byte> text, Action<T, IReadOnlyList<int>>? each = null)
        where T : ITableRow<T>, new()
    {
        // UTF-8 never decodes to more chars than it has bytes, so text.Length is enough. The
        // rented array may be longer, hence the slice to the count that GetChars returns.
        var letters = ArrayPool<char>.Shared.Rent(text.Length);
        try
        {
            return Read(table, letters.AsSpan(0, Encoding.UTF8.GetChars(text, letters)), each);
        }
        finally
        {
            ArrayPool<char>.Shared.Return(letters);
        }
    }

    /// <param name="each">
    /// Told of every row and the columns that the text fills; what it reports to <see cref="Faults"/> gets the row's place put before it.
    /// </param>
    /// <param name="isPatch">It may be written for a newer client, whose rows have more columns.</param>
    public static List<T> Read<T>(string table, ReadOnlySpan<char> text, Action<T, IReadOnlyList<int>>? each = null, bool isPatch = false)
        where T : ITableRow<T>, new()
    {
        // Kept and put back in the finally block, so that a read started inside another one, or
        // one that throws, leaves the outer place as it was.
        var outer = Faults.Place;
        Faults.Place = new CellPlace(table);
        var place = Faults.Place;
        try
        {
            return Read(T.Empty, place, text, each, isPatch);
        }
        finally
        {
            Faults.Place = outer;
        }
    }

    static List<T> Read<T>(T empty, CellPlace place, ReadOnlySpan<char> text, Action<T, IReadOnlyList<int>>? each, bool isPatch)
        where T : ITableRow<T>, new()
    {
        var lines = new TableText(place.Table, text);
        var names = empty.Columns;
        var columns = new int[lines.Width];
        for (var i = 0; i < columns.Length; i++)
        {
            var name = lines.Cell();
            // The guess is the column after the previous one, so a header in class order needs no
            // search. With names id, name, level and a header of id, level, the second guess is 1,
            // which fails, and the search gives 2. An unknown name gives -1, after which the guess
            // is 0 again.
            columns[i] = Find(names, name, i == 0 ? 0 : columns[i - 1] + 1);
            if (columns[i] < 0 && !isPatch)
                Faults.Report($"there is no column '{name.ToString().ToLowerInvariant()}'");
        }

        var rows = new List<T>(text.Count('\n'));
        var filled = each == null ? null : new List<int>();
        while (lines.Next())
        {
            place.Line = lines.Line + 1;
            var row = empty.Copy();
            filled?.Clear();
            foreach (var column in columns)
            {
                // The cell is taken before the column is checked: skipping it would shift the
                // later cells of the row into wrong columns.
                var cell = lines.Cell();
                if (column < 0 || cell.IsEmpty)
                    continue;
                place.Column = names[column];
                try
                {
                    // If this throws a FormatException, the column isn't added to filled, but the
                    // row is kept and its other cells are still read.
                    row.Read(column, cell);
                    filled?.Add(column);
                }
                catch (FormatException fault)
                {
                    Faults.Report(isPatch ? PatchFault(typeof(T), place.Column, cell, fault) : fault.Message);
                }
            }
            place.Column = "";
            rows.Add(row);
            // The list is cleared and used again for the next row, so a callback that keeps it
            // must copy it.
            each?.Invoke(row, filled!);
        }
        return rows;
    }

    /// <param name="next">Where it stands in a table that has the order of the class.</param>
    static int Find(string[] names, ReadOnlySpan<char> name, int next)
    {
        if (next < names.Length && name.Equals(names[next], StringComparison.OrdinalIgnoreCase))
            return next;
        for (var i = 0; i < names.Length; i++)
            if (name.Equals(names[i], StringComparison.OrdinalIgnoreCase))
                return i;
        return -1;
    }

    static string PatchFault(Type row, string field, ReadOnlySpan<char> cell, FormatException fault) =>
        $"类： {row.Name} 的变量： {field} 无法读取到数据: ParseValue type:{row.GetField(field)?.FieldType}, value:{cell}, failed: {fault.Message}";

    /// <summary>Puts rows into the lists of those that they belong to.</summary>
    /// <param name="make">Makes a row that isn't there.</param>
    public static void Attach<TParent, TChild>(
        List<TParent> parents,
        List<TChild> children,
        Func<TChild, long> parentOf,
        Func<TParent, List<TChild>> listOf,
        Func<long, TParent>? make = null)
        where TParent : _IKVBasicRefObj
    {
        var byKey = new Dictionary<long, TParent>(Math.Max(parents.Count, children.Count));
        // Where parents share a _refId, the first one gets the children.
        foreach (var parent in parents)
            byKey.TryAdd(parent._refId, parent);
        foreach (var child in children)
        {
            var id = parentOf(child);
            if (!byKey.TryGetValue(id, out var parent))
            {
                if (make == null)
                    continue;
                parent = make(id);
                // Stored at once, so that later children with this id join the same new parent.
                byKey[id] = parent;
                parents.Add(parent);
            }
            listOf(parent).Add(child);
        }
    }
}
