using Engine;

namespace Pack.Checks;

/// <summary>All authored texts, for checks that go through the languages.</summary>
sealed class TextBook
{
    readonly Dictionary<string, TextRow> _rows = [];

    public TextBook(WorkTree tree, ICollection<Fault> faults)
    {
        var terms = new TermCheck(tree, faults);
        foreach (var file in TextFile.Files(tree))
            foreach (var row in TextFile.Read(tree, file))
            {
                terms.Run(row);
                if (!_rows.TryAdd(row.Key.ToLowerInvariant(), row))
                    faults.Add(new Fault(row.File, row.Line, $"'{row.Key}' is already in {_rows[row.Key.ToLowerInvariant()].File}"));
                for (var i = 0; i < row.Texts.Length; i++)
                    if (row.Texts[i].Length == 0)
                        faults.Add(new Fault(row.File, row.Line, $"'{row.Key}' has no text in column {TextMaker.Languages[i].Column}"));
            }
    }

    public bool Has(string key) => _rows.ContainsKey(key.ToLowerInvariant());

    /// <summary>Shows the texts of the language from now on.</summary>
    public void Use(int language) => Texts.Current.Use(key => _rows.GetValueOrDefault(key.ToLowerInvariant())?.Texts[language]);
}
