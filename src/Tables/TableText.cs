namespace Tables;

/// <summary>
/// Goes through the tab-separated text of a table: a line of column names, then one line a row. Lines are trimmed, so
/// no row can begin with an empty cell, and what is missing at its end is empty.
/// </summary>
public ref struct TableText
{
    readonly string _table;
    readonly Range[] _cells;
    ReadOnlySpan<char> _rest;
    ReadOnlySpan<char> _row;
    int _count;

    public TableText(string table, ReadOnlySpan<char> text)
    {
        _table = table;
        _rest = text;
        Line = -1;
        (Columns, _cells) = ([], []);
        if (text.IsWhiteSpace())
            return;
        var header = NextLine();
        if (header.IsEmpty)
        {
            Faults.Report($"ParseTable {table} fieldCnt null, fieldLine:0");
            _rest = default;
            return;
        }
        Columns = [.. header.ToString().ToLowerInvariant().Split('\t', StringSplitOptions.TrimEntries)];
        _cells = new Range[Columns.Length + 1];
    }

    /// <summary>In lower case.</summary>
    public string[] Columns { get; }

    /// <summary>Of the row in the text, from 0; blank lines count.</summary>
    public int Line { get; private set; }

    public readonly ReadOnlySpan<char> this[int column] => column < _count ? _row[_cells[column]] : default;

    /// <summary>Moves to the next row.</summary>
    public bool Next()
    {
        while (!_rest.IsEmpty)
        {
            _row = NextLine();
            if (_row.IsEmpty)
                continue;
            _count = _row.Split(_cells, '\t', StringSplitOptions.TrimEntries);
            if (_count <= Columns.Length)
                return true;
            Faults.Report($"ParseTable {_table} line:{Line} filed lenth:{Columns.Length} < content length:{_row.Count('\t') + 1} ");
        }
        return false;
    }

    ReadOnlySpan<char> NextLine()
    {
        var end = _rest.IndexOf('\n');
        var line = end < 0 ? _rest : _rest[..end];
        _rest = end < 0 ? default : _rest[(end + 1)..];
        Line++;
        return line.Trim();
    }
}
