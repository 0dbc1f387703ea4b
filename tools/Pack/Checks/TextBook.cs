using Engine;

namespace Pack.Checks;

/// <summary>All authored texts, for checks that go through the languages. It notes which of them anything asks for.</summary>
sealed class TextBook
{
    readonly Dictionary<string, TextRow> _rows = [];
    readonly HashSet<string> _asked = [];

    public TextBook(WorkTree tree, ICollection<Fault> faults)
    {
        var terms = new TermCheck(tree, faults);
        var rows = TextFile.Files(tree).SelectMany(file => TextFile.Read(tree, file)).ToList();
        foreach (var row in rows)
            if (!_rows.TryAdd(row.Key.ToLowerInvariant(), row))
                faults.Add(new Fault(row.File, row.Line, $"'{row.Key}' is already in {_rows[row.Key.ToLowerInvariant()].File}"));
        foreach (var row in rows.Concat(TextFile.Sayings(tree)))
        {
            terms.Run(row);
            for (var i = 0; i < row.Texts.Length; i++)
                if (row.Texts[i].Length == 0)
                    faults.Add(new Fault(row.File, row.Line, $"'{row.Key}' has no text in column {TextMaker.Languages[i].Column}"));
        }
    }

    /// <summary>What nothing has asked for yet.</summary>
    public IEnumerable<TextRow> Idle => _rows.Where(row => !_asked.Contains(row.Key)).Select(static row => row.Value);

    public bool Has(string key) => Find(key) != null;

    /// <summary>Whether a text names it, in each language.</summary>
    public bool Tells(string word) => _rows.Values.Any(row => Array.TrueForAll(row.Texts, text => text.Contains(word)));

    /// <summary>Shows the texts of the language from now on.</summary>
    public void Use(int language) => Texts.Current.Use(key => Find(key)?.Texts[language]);

    /// <summary>As in the game, blanks around a key don't count.</summary>
    TextRow? Find(string key)
    {
        key = key.Trim().ToLowerInvariant();
        _asked.Add(key);
        return _rows.GetValueOrDefault(key);
    }
}
