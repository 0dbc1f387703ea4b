using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using NCalc;

namespace Pack;

/// <summary>
/// A table as it is written. A row whose first cell is a range, as in "1..100", stands for a row for each number of it; in
/// its cells "{...}" is computed from that number, n: "{Round(40 * Pow(n, 1.5), 0)}". Lines that begin with "//" are remarks.
/// </summary>
/// <param name="Lines">For each line of the text the one it was written in, both from 1.</param>
sealed partial record TableFile(string Text, IReadOnlyList<int> Lines)
{
    public static TableFile Read(string file, string source)
    {
        var text = new StringBuilder(source.Length);
        var places = new List<int> { 0 };
        foreach (var (line, number) in source.Split('\n').Select((line, i) => (line.TrimEnd('\r'), i + 1)))
        {
            if (line.StartsWith("//"))
                continue;
            if (Span().Match(line) is not { Success: true } span)
            {
                Add(line, number);
                continue;
            }
            for (var n = int.Parse(span.Groups[1].ValueSpan, CultureInfo.InvariantCulture); n <= int.Parse(span.Groups[2].ValueSpan, CultureInfo.InvariantCulture); n++)
                Add(n.ToString(CultureInfo.InvariantCulture) + Computed().Replace(line[span.Length..], cell => Compute(cell.Groups[1].Value, n, $"{file}:{number}")), number);
        }
        return new TableFile(text.ToString(), places);

        void Add(string line, int number)
        {
            text.Append(line).Append('\n');
            places.Add(number);
        }
    }

    static string Compute(string expression, int n, string place)
    {
        try
        {
            var value = new Expression(expression, ExpressionOptions.IgnoreCaseAtBuiltInFunctions) { Parameters = { ["n"] = n } }.Evaluate();
            return Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
        }
        catch (Exception fault)
        {
            throw new FormatException($"{place}: '{expression}' can't be computed: {fault.Message}");
        }
    }

    [GeneratedRegex(@"^(\d+)\.\.(\d+)")]
    private static partial Regex Span();

    [GeneratedRegex(@"\{([^{}]+)\}")]
    private static partial Regex Computed();
}
