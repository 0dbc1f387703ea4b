/*
 * Turns table lines into people, in the order in which the lines come. Of reads them in one pass
 * and keeps each finished person by name, so that a later line can borrow from an earlier one;
 * ToLikeness then makes a Likeness from the cells of one person. A bad name, an unknown model or a
 * repeated name ends in a FormatException that begins with the line's origin.
 */
namespace Pack.Cast;

/// <summary>A line of "people/*.tsv". Its empty cells are those of the earlier line that "like" names.</summary>
/// <param name="Origin">File and line.</param>
sealed record Role(string Origin, IReadOnlyDictionary<string, string> Cells)
{
    public string Name => this["name"];

    /// <summary>All that the person's looks depend on.</summary>
    public string Looks => string.Join('\t', Likeness.Columns.Select(column => this[column]).Prepend(Name));

    public string this[string column] => Cells.GetValueOrDefault(column, "");

    public static List<Role> Of(IEnumerable<(string Origin, IEnumerable<KeyValuePair<string, string>> Cells)> lines)
    {
        var roles = new OrderedDictionary<string, Role>();
        foreach (var (origin, line) in lines)
        {
            // Empty cells are dropped here, so that TryAdd below finds their places free and an
            // empty name fails the check.
            var cells = line.Where(cell => cell.Value.Length > 0).ToDictionary();
            if (cells.GetValueOrDefault("name") is not { } name
                || !name.All(letter => char.IsAsciiLetterLower(letter) || char.IsAsciiDigit(letter) || letter == '_'))
                throw new FormatException($"{origin}: a name has small letters, digits and '_'");
            if (cells.TryGetValue("like", out var like))
            {
                var model = roles.GetValueOrDefault(like) ?? throw new FormatException($"{origin}: no line above is '{like}'");
                // The model was itself completed when it was added, so borrowing reaches through a
                // chain of lines. Cells outside Likeness.Columns are not passed on.
                foreach (var column in Likeness.Columns)
                    cells.TryAdd(column, model[column]);
            }
            if (!roles.TryAdd(name, new Role(origin, cells)))
                throw new FormatException($"{origin}: {name} is already in {roles[name].Origin}");
        }
        return [.. roles.Values];
    }

    public Likeness ToLikeness()
    {
        try
        {
            return new Likeness(Name, column => this[column]);
        }
        catch (FormatException fault)
        {
            throw new FormatException($"{Origin}: {fault.Message}");
        }
    }
}
