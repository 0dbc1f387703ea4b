namespace Tables;

/// <summary>
/// Goes through the tab-separated text of a table: a line of column names, then one line a row. Lines are trimmed, so
/// no row can begin with an empty cell, and what is missing at its end is empty.
/// </summary>
ref struct TableText
{
    readonly string _table;
    ReadOnlySpan<char> _rest;
    ReadOnlySpan<char> _row;

    /// <summary>Stands at the names of the columns.</summary>
    public TableText(string table, ReadOnlySpan<char> text)
    {
        _table = table;
        _rest = text;
        Line = -1;
        if (text.IsWhiteSpace())
            return;
        _row = NextLine();
        if (_row.IsEmpty)
        {
            Faults.Report($"ParseTable {table} fieldCnt null, fieldLine:0");
            _rest = default;
            return;
        }
        Width = _row.Count('\t') + 1;
    }

    /// <summary>How many columns there are.</summary>
    public int Width { get; }

    /// <summary>Of the row in the text, from 0; blank lines count.</summary>
    public int Line { get; private set; }

    /// <summary>Moves to the next row.</summary>
    public bool Next()
    {
        while (!_rest.IsEmpty)
        {
            _row = NextLine();
            if (_row.IsEmpty)
                continue;
            var count = _row.Count('\t') + 1;
            if (count <= Width)
                return true;
            Faults.Report($"ParseTable {_table} line:{Line} filed lenth:{Width} < content length:{count} ");
        }
        return false;
    }

    /// <summary>The next cell of the row.</summary>
    public ReadOnlySpan<char> Cell() => Cut(ref _row, '\t');

    ReadOnlySpan<char> NextLine()
    {
        Line++;
        return Cut(ref _rest, '\n');
    }

    static ReadOnlySpan<char> Cut(scoped ref ReadOnlySpan<char> text, char end)
    {
        var length = text.IndexOf(end);
        var part = length < 0 ? text : text[..length];
        text = length < 0 ? default : text[(length + 1)..];
        return part.Trim();
    }
}
