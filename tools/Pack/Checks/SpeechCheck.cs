using System.Text.RegularExpressions;
using Engine;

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
        foreach (var file in tree.Sources(""))
            foreach (var (number, line) in File.ReadLines(file).Index().Where(static line => !line.Item.TrimStart().StartsWith("//")))
            {
                var pieces = line.Split('"');
                for (var i = 1; i < pieces.Length; i++)
                    if (pieces[i - 1].EndsWith('$') && Key().IsMatch(pieces[i]))
                        begun.Add(new Regex($"^{Hole().Replace(Regex.Escape(pieces[i]), ".+")}$", RegexOptions.IgnoreCase));
                    // Faults that only developers understand are keys themselves, without the mark.
                    else if (!texts.Has(pieces[i]) && !texts.Has("#" + pieces[i]) && Key().IsMatch(pieces[i]))
                        faults.Add(new Fault(Path.GetRelativePath(tree.Root, file), number + 1, $"there is no text '{pieces[i]}'"));
            }
        foreach (var file in tree.Files("", "*.xml").Concat(tree.Files("", "*.json")))
            foreach (Match word in Word().Matches(tree.Read(file)))
                texts.Has(word.Value);
        foreach (var row in texts.Idle)
            if (!row.Key.StartsWith(Texts.Words)
                && !row.File.StartsWith("content/" + DialogueFile.Folder)
                && !begun.Exists(key => key.IsMatch(row.Key)))
                faults.Add(new Fault(row.File, row.Line, $"nothing shows '{row.Key}'"));
    }

    /// <summary>Neither a colour nor only the beginning of a key.</summary>
    [GeneratedRegex(@"^#(?:\*|\d_|\d[a-z]{3}).*(?<!_)$")]
    private static partial Regex Key();

    /// <summary>What is put into a key, once that is escaped.</summary>
    [GeneratedRegex(@"\\\{.*?\}")]
    private static partial Regex Hole();

    [GeneratedRegex("""#[^\s"]+""")]
    private static partial Regex Word();
}
