namespace Pack;

/// <summary>A text in all languages, in the order of <see cref="TextMaker.Languages"/>.</summary>
sealed record TextRow(string Key, string[] Texts, string File, int Line);

/// <summary>Texts as they are written: a table of tabs with a column for the key and one for each language.</summary>
static class TextFile
{
    /// <summary>Dialogues have their texts beside their lines.</summary>
    public static IReadOnlyList<string> Files(WorkTree tree) => [.. tree.Files("texts", "*.tsv"), .. DialogueFile.Files(tree)];

    public static IEnumerable<TextRow> Read(WorkTree tree, string file) => file.StartsWith(DialogueFile.Folder)
        ? DialogueFile.Read(tree, file).Select(static line => line.Text) : Read("content/" + file, tree.Read(file));

    /// <summary>What the realm says. Its keys are the ids of a table.</summary>
    public static IEnumerable<TextRow> Sayings(WorkTree tree) =>
        tree.Files("tables", "saying.tsv").SelectMany(file => Read("content/" + file, tree.Read(file), "id"));

    static IEnumerable<TextRow> Read(string file, string text, string key = "key")
    {
        var lines = text.Split('\n');
        var columns = lines[0].Split('\t');
        var places = TextMaker.Languages.Select(language => Array.IndexOf(columns, language.Column))
            .Prepend(Array.IndexOf(columns, key))
            .ToArray();
        if (places.Contains(-1))
            throw new FormatException(
                $"{file}:1: the columns must be {key}, {string.Join(", ", TextMaker.Languages.Select(static one => one.Column))}");
        for (var i = 1; i < lines.Length; i++)
        {
            var line = lines[i];
            if (line.Length == 0 || line.StartsWith("//"))
                continue;
            var cells = line.Split('\t');
            if (cells.Length != columns.Length)
                throw new FormatException($"{file}:{i + 1}: {cells.Length} cells, but {columns.Length} columns");
            yield return new TextRow(cells[places[0]], [.. places.Skip(1).Select(place => cells[place])], file, i + 1);
        }
    }
}
