using System.Text.RegularExpressions;
using Engine;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Pack.Checks;

/// <summary>
/// Whatever the program says stands in the texts, and whatever stands there is shown. It runs after the checks of windows and
/// tables, since what these ask for is shown too.
/// </summary>
static partial class SpeechCheck
{
    public static void Run(WorkTree tree, TextBook texts, ICollection<Fault> faults)
    {
        var begun = new List<Regex>();
        foreach (var node in tree.Parsed("").SelectMany(static file => file.DescendantNodes()))
            if (node is InterpolatedStringExpressionSyntax made)
            {
                if (Key().IsMatch($"{made.Contents}"))
                    begun.Add(new Regex($"^{string.Concat(made.Contents.Select(Pattern))}$", RegexOptions.IgnoreCase));
            }
            // Faults that only developers understand are keys themselves, without the mark.
            else if (node is LiteralExpressionSyntax { Token.Value: string text }
                && !texts.Has(text)
                && !texts.Has("#" + text)
                && Key().IsMatch(text)
                && !SavedNames.Retired.Contains(SavedTexts.Mark + text))
                faults.Add(node.Fault($"there is no text '{text}'"));
        foreach (var text in tree.Files("", "*.xml").Concat(tree.Files("", "*.json")).Select(tree.Read).Concat(SavedRows.Listed(tree)))
            foreach (Match word in Word().Matches(text))
                texts.Has(word.Value);
        foreach (var row in texts.Idle)
            if (!row.Key.StartsWith(Texts.Words)
                && !row.File.StartsWith("content/" + DialogueFile.Folder)
                && !begun.Exists(key => key.IsMatch(row.Key)))
                faults.Add(new Fault(row.File, row.Line, $"nothing shows '{row.Key}'"));
    }

    /// <summary>Anything may be put into a key.</summary>
    static string Pattern(InterpolatedStringContentSyntax part) =>
        part is InterpolatedStringTextSyntax text ? Regex.Escape(text.TextToken.ValueText) : ".+";

    /// <summary>Neither a colour nor only the beginning of a key.</summary>
    [GeneratedRegex(@"^#(?:\*|\d_|\d[a-z]{3}).*(?<!_)$")]
    private static partial Regex Key();

    [GeneratedRegex("""#[^\s"]+""")]
    private static partial Regex Word();
}
