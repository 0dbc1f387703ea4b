/*
 * Splits a line into words once, in the constructor, and then hands them out through a cursor that
 * only moves forward. Callers take what they need in order and call End to refuse the rest; a
 * missing or wrong word becomes a DriverFault. Each word keeps its start in the line, so that
 * RestAsText can give back the original spacing.
 */
using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>The words of one line for the driver, taken one after another. Quotes hold words together.</summary>
public sealed class DriverWords
{
    readonly string _line;
    readonly List<(string Text, int Start)> _words = [];
    int _next;

    public DriverWords(string line)
    {
        _line = line;
        for (var i = 0; i < line.Length;)
        {
            if (char.IsWhiteSpace(line[i]))
            {
                i++;
                continue;
            }
            // Only a # where a word would begin starts a comment: a#b stays whole, and so does
            // "#1", which begins with its quote.
            if (line[i] == '#')
                break;
            var start = i;
            var word = new StringBuilder();
            for (var quoted = false; i < line.Length && (quoted || !char.IsWhiteSpace(line[i])); i++)
                if (line[i] == '"')
                    quoted = !quoted;
                else
                    word.Append(line[i]);
            _words.Add((word.ToString(), start));
        }
    }

    public bool HasMore => _next < _words.Count;

    public string Take(string what) => HasMore ? _words[_next++].Text : throw Lacks(what);

    public bool TakeIf(string word)
    {
        var found = HasMore && _words[_next].Text == word;
        _next += found ? 1 : 0;
        return found;
    }

    /// <summary>
    /// A word that is no number stays untaken, so a caller can then read it as a name. The decimal
    /// sign is a point in every culture.
    /// </summary>
    public bool TakeIfNumber(out float number)
    {
        number = 0;
        var found = HasMore && float.TryParse(_words[_next].Text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);
        _next += found ? 1 : 0;
        return found;
    }

    public float Number(string what) =>
        TakeIfNumber(out var number) ? number : throw new DriverFault($"{what} must be a number");

    public string[] Rest()
    {
        var rest = _words.Skip(_next).Select(word => word.Text).ToArray();
        _next = _words.Count;
        return rest;
    }

    /// <summary>What is left of the line as one text; without its quotes if it has them around it.</summary>
    public string RestAsText(string what)
    {
        if (!HasMore)
            throw Lacks(what);
        var single = _next == _words.Count - 1;
        // A single word comes without its quotes; several come as they stand in the line, inner
        // quotes and spaces included.
        var text = single ? _words[_next].Text : _line[_words[_next].Start..].Trim();
        _next = _words.Count;
        return text;
    }

    public void End()
    {
        if (HasMore)
            throw new DriverFault($"'{_words[_next].Text}' is one word too many");
    }

    static DriverFault Lacks(string what) => new($"the line itself lacks {what}");
}
