using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using NCalc;

namespace Pack;

/// <summary>
/// A table as it is written: the sum of the files of its name, each with the columns it needs. Lines that begin with "//" are
/// remarks. A row whose first cell is a range, as in "1..100", stands for a row for each number of it; in its cells "{...}" is
/// computed from that number, n: "{Round(40 * Pow(n, 1.5), 0)}". A table of one long row may stand upright: "column" and "value"
/// in the first line, a column in each other.
/// </summary>
sealed partial class TableFile
{
    /// <summary>Each with the place that names it first.</summary>
    readonly OrderedDictionary<string, Line> _columns = new(StringComparer.OrdinalIgnoreCase);
    readonly List<Row> _rows = [];
    readonly Line _start;
    Row? _upright;

    /// <param name="files">Paths below the content folder.</param>
    public TableFile(WorkTree tree, IEnumerable<string> files)
    {
        _start = new Line("content/" + files.First(), 1, "");
        foreach (var file in files)
        {
            var lines = tree.Read(file).Split('\n').Select((text, i) => new Line("content/" + file, i + 1, text.TrimEnd()))
                .Where(static line => line.Text.Length > 0 && !line.Text.StartsWith("//")).ToList();
            if (lines is [{ Text: "column\tvalue" }, .. var values])
                values.ForEach(ReadUpright);
            else if (lines is [var header, .. var rows])
                Read(header, rows);
        }
        var text = _rows.Select(row => _columns.Keys.Select(column => row.Cells.GetValueOrDefault(column, ""))).Prepend(_columns.Keys)
            .Select(static cells => string.Join('\t', cells).TrimEnd() + '\n');
        Bytes = Encoding.UTF8.GetBytes(string.Concat(text));
    }

    /// <summary>What the game reads.</summary>
    public byte[] Bytes { get; }

    public IReadOnlyList<Row> Rows => _rows;
    public IEnumerable<string> Columns => _columns.Keys;

    /// <summary>Where a cell of that text was written; lines count from 1.</summary>
    public Line PlaceOf(int line, string column) =>
        _rows.ElementAtOrDefault(line - 2) is { } row && row != _upright ? row.Place : _columns.GetValueOrDefault(column, _start);

    void ReadUpright(Line line)
    {
        if (_upright == null)
        {
            _upright = new Row(line);
            _rows.Add(_upright);
        }
        var cells = line.Text.Split('\t', 2);
        if (!_columns.TryAdd(cells[0], line))
            throw line.Fault($"'{cells[0]}' is already in {_columns[cells[0]]}");
        _upright.Cells[cells[0]] = cells.ElementAtOrDefault(1) ?? "";
    }

    void Read(Line header, List<Line> lines)
    {
        var columns = header.Text.Split('\t', StringSplitOptions.TrimEntries);
        foreach (var column in columns)
            _columns.TryAdd(column, header);
        // The game trims its lines, so that no row can do without the first cell.
        if (_columns.IndexOf(columns[0]) != 0)
            throw header.Fault($"the first column must be '{_columns.GetAt(0).Key}', as in {_columns.GetAt(0).Value}");
        foreach (var line in lines)
            foreach (var text in Unfold(line))
            {
                var row = new Row(line);
                var cells = text.Trim().Split('\t', StringSplitOptions.TrimEntries);
                if (cells.Length > columns.Length)
                    throw line.Fault($"{cells.Length} cells, but {columns.Length} columns");
                foreach (var (column, cell) in columns.Zip(cells))
                    row.Cells[column] = cell;
                _rows.Add(row);
            }
    }

    static IEnumerable<string> Unfold(Line line)
    {
        if (Span().Match(line.Text) is not { Success: true } span)
            return [line.Text];
        var (first, last) = (Number(span.Groups[1]), Number(span.Groups[2]));
        return Enumerable.Range(first, Math.Max(0, last - first + 1))
            .Select(n =>
                n.ToString(CultureInfo.InvariantCulture)
                + Computed().Replace(line.Text[span.Length..], cell => Compute(cell.Groups[1].Value, n, line)));

        static int Number(Group group) => int.Parse(group.ValueSpan, CultureInfo.InvariantCulture);
    }

    static string Compute(string expression, int n, Line line)
    {
        try
        {
            var value = new Expression(expression, ExpressionOptions.IgnoreCaseAtBuiltInFunctions)
            {
                Parameters = { ["n"] = n },
            }.Evaluate();
            return Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
        }
        catch (Exception fault)
        {
            throw line.Fault($"'{expression}' can't be computed: {fault.Message}");
        }
    }

    [GeneratedRegex(@"^(\d+)\.\.(\d+)(?=\t|$)")]
    private static partial Regex Span();

    [GeneratedRegex(@"\{([^{}]+)\}")]
    private static partial Regex Computed();

    public sealed record Line(string File, int Number, string Text)
    {
        public Engine.ContentFault Fault(string text) => new(this, text);

        public override string ToString() => $"{File}:{Number}";
    }

    public sealed class Row(Line place)
    {
        public Line Place => place;
        public Dictionary<string, string> Cells { get; } = new(StringComparer.OrdinalIgnoreCase);
    }
}
