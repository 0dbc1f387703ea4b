using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using NCalc;

namespace Pack;

/// <summary>
/// A table as it is written. Lines that begin with "//" are remarks. A row whose first cell is a range, as in "1..100", stands
/// for a row for each number of it; in its cells "{...}" is computed from that number, n: "{Round(40 * Pow(n, 1.5), 0)}". A
/// table of one long row may stand upright: "column" and "value" in the first line, a column in each other.
/// </summary>
sealed partial class TableFile
{
    readonly StringBuilder _text = new();
    readonly List<int> _lines = [0];
    readonly Dictionary<string, int> _columnLines = [];
    readonly string _file;

    public TableFile(string file, string source)
    {
        _file = file;
        var lines = source.Split('\n').Select(static (line, i) => (Text: line.TrimEnd('\r'), Number: i + 1)).Where(static line => !line.Text.StartsWith("//")).ToList();
        if (lines[0].Text == "column\tvalue")
            ReadUpright([.. lines.Skip(1).Where(static line => line.Text.Length > 0)]);
        else
            foreach (var (text, number) in lines)
                Read(text, number);
    }

    /// <summary>What the game reads.</summary>
    public string Text => _text.ToString();

    /// <summary>Where a cell of that text was written; lines count from 1.</summary>
    public int LineOf(int line, string column) => _columnLines.TryGetValue(column, out var upright) ? upright : _lines.ElementAtOrDefault(line);

    void ReadUpright(List<(string Text, int Number)> lines)
    {
        var cells = lines.ConvertAll(static line => line.Text.Split('\t', 2));
        foreach (var (cell, (_, number)) in cells.Zip(lines))
            _columnLines[cell[0]] = number;
        Add(string.Join('\t', cells.Select(static cell => cell[0])), 1);
        Add(string.Join('\t', cells.Select(static cell => cell.ElementAtOrDefault(1))), 1);
    }

    void Read(string line, int number)
    {
        if (Span().Match(line) is not { Success: true } span)
        {
            Add(line, number);
            return;
        }
        var (first, last) = (Number(span.Groups[1]), Number(span.Groups[2]));
        for (var n = first; n <= last; n++)
            Add(n.ToString(CultureInfo.InvariantCulture) + Computed().Replace(line[span.Length..], cell => Compute(cell.Groups[1].Value, n, number)), number);

        static int Number(Group group) => int.Parse(group.ValueSpan, CultureInfo.InvariantCulture);
    }

    void Add(string line, int number)
    {
        _text.Append(line).Append('\n');
        _lines.Add(number);
    }

    string Compute(string expression, int n, int line)
    {
        try
        {
            var value = new Expression(expression, ExpressionOptions.IgnoreCaseAtBuiltInFunctions) { Parameters = { ["n"] = n } }.Evaluate();
            return Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
        }
        catch (Exception fault)
        {
            throw new FormatException($"content/{_file}:{line}: '{expression}' can't be computed: {fault.Message}");
        }
    }

    [GeneratedRegex(@"^(\d+)\.\.(\d+)(?=\t|$)")]
    private static partial Regex Span();

    [GeneratedRegex(@"\{([^{}]+)\}")]
    private static partial Regex Computed();
}
