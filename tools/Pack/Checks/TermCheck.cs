using System.Text.RegularExpressions;

namespace Pack.Checks;

/// <summary>One thing has one name: finds the words that <c>content/terms.tsv</c> has replaced by another.</summary>
sealed class TermCheck(WorkTree tree, ICollection<Fault> faults)
{
    readonly List<(int Language, Regex Out, string Instead)> _terms =
    [
        .. tree.Files("", "terms.tsv").SelectMany(file => Read(tree.Read(file))),
    ];

    public void Run(TextRow row)
    {
        foreach (var (language, old, instead) in _terms)
            if (old.Match(row.Texts[language]) is { Success: true } found)
                faults.Add(new Fault(row.File, row.Line, $"'{found.Value}' is out: say '{instead}'"));
    }

    /// <summary>Expressions: in English for whole words in any case, in Chinese for any part of a text.</summary>
    static IEnumerable<(int, Regex, string)> Read(string terms) =>
        from line in terms.Split('\n', StringSplitOptions.RemoveEmptyEntries).Skip(1)
        let cells = line.Split('\t')
        let language = Array.FindIndex(TextMaker.Languages, one => one.Column == cells[0])
        select (language, new Regex(cells[0] == "en" ? $@"\b(?:{cells[1]})\b" : cells[1], RegexOptions.IgnoreCase), cells[2]);
}
