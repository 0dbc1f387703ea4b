using System.Text.RegularExpressions;

namespace Pack;

/// <summary>The gaps of a pattern: "{name}", or "{name:otherwise}".</summary>
static partial class Gaps
{
    /// <param name="cell">Gets the name of a gap, and what is written there otherwise.</param>
    public static string Fill(string pattern, Func<string, string?, string> cell) =>
        Gap().Replace(pattern, gap => cell(gap.Groups[1].Value, gap.Groups[2].Success ? gap.Groups[2].Value : null));

    [GeneratedRegex(@"\{(\w+)(?::([^}]*))?\}")]
    private static partial Regex Gap();
}
