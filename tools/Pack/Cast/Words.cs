/*
 * Splits a cell into words and lets callers draw them out by meaning. All, One and Colors move
 * what they can read out of _left and note in _known what they would have taken. End must come
 * last, since it throws for whatever remains.
 */
using Engine;

namespace Pack.Cast;

/// <summary>The words of a cell, in any order; each is taken by what it can mean.</summary>
sealed class Words(string column, string cell)
{
    readonly List<string> _left = [.. cell.Split(' ', StringSplitOptions.RemoveEmptyEntries).Where(word => word != "-")];
    readonly List<string> _known = [];

    public List<T> All<T>() where T : struct, Enum
    {
        _known.AddRange(Enum.GetNames<T>());
        // TryParse also reads numbers as enum values, so the word must begin with a letter.
        return Take((string word, out T value) => Enum.TryParse(word, ignoreCase: true, out value) && char.IsLetter(word[0]));
    }

    public T One<T>() where T : struct, Enum => All<T>() switch
    {
        // No word gives the member of value 0; a word written twice is taken twice and throws.
        [] => default,
        [var one] => one,
        var many => throw new FormatException($"{column} can't be {string.Join(" and ", many).ToLowerInvariant()} at once"),
    };

    public List<Color> Colors()
    {
        _known.Add("a colour");
        return Take<Color>(Dyes.TryFind);
    }

    /// <summary>Complains of a word that nothing took.</summary>
    public void End()
    {
        if (_left.Count > 0)
            throw new FormatException($"{column} knows no '{_left[0]}', only {string.Join(", ", _known).ToLowerInvariant()}");
    }

    delegate bool Meaning<T>(string word, out T value);

    List<T> Take<T>(Meaning<T> means)
    {
        var taken = new List<T>();
        // Goes over a copy, as Remove changes _left.
        foreach (var word in _left.ToArray())
            if (means(word, out var value) && _left.Remove(word))
                taken.Add(value);
        return taken;
    }
}
