using System.Globalization;
using System.Text.RegularExpressions;

namespace Pack.Checks;

/// <summary>Whatever the realm refuses, the player must be told why.</summary>
static partial class RefusalCheck
{
    public static void Run(WorkTree tree, TextBook texts, ICollection<Fault> faults)
    {
        foreach (var file in tree.Sources("Realm"))
        {
            var source = File.ReadAllText(file);
            foreach (Match found in Code().Matches(source))
            {
                var code = int.Parse(found.ValueSpan, CultureInfo.InvariantCulture);
                // Gift codes are refused over a way of their own.
                if (!texts.Has($"#0_S2C_Error_{code}") && !texts.Has($"#0_php2c_error_{code}"))
                    faults.Add(new Fault(
                        Path.GetRelativePath(tree.Root, file),
                        source.AsSpan(0, found.Index).Count('\n') + 1,
                        $"the refusal {code} has no text #0_S2C_Error_{code} in content/texts"));
            }
        }
    }

    /// <summary>A constant from 9000 to 19999. Amounts of that size are written with a separator, as in 10_000.</summary>
    [GeneratedRegex(@"(?<=\bconst int [^;]*= )(?:9|1\d)\d{3}\b")]
    private static partial Regex Code();
}
