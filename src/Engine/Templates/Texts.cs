using System.Text;

namespace Engine;

/// <summary>
/// The texts of the chosen language. Anything of two or more characters that begins with "#" is a key; the game sets
/// the source that knows them.
/// </summary>
public sealed class Texts
{
    /// <summary>
    /// Keys of plain words: "#w_get_reward" is put together from "#w_get" and "#w_reward" where it has no text itself.
    /// </summary>
    public const string Words = "#w_";

    static readonly Static<Texts> s_current = new(() => new Texts());

    Func<string, string?>? _source;

    Texts() { }

    public static Texts Current => s_current.Value;

    /// <summary>Raised when all shown texts must be looked up again.</summary>
    public event Action? Changed;

    public static bool IsKey(string? text) => text is ['#', _, ..];

    /// <param name="source">Null for a key that it lacks.</param>
    public void Use(Func<string, string?>? source)
    {
        _source = source;
        Refresh();
    }

    /// <summary>To be called after a change of the language.</summary>
    public void Refresh() => Log.GuardEach("other texts", Changed);

    /// <summary>The text of a key; the key itself where there is none, and whatever is no key.</summary>
    public static string Get(string text) => IsKey(text) ? Current.Find(text) ?? text : text;

    public string? Find(string key) =>
        _source?.Invoke(key) ?? (key.StartsWith(Words, StringComparison.Ordinal) ? Compose(key[Words.Length..]) : null);

    string Compose(string words)
    {
        var text = new StringBuilder();
        foreach (var word in words.Split('_', StringSplitOptions.RemoveEmptyEntries))
        {
            var found = _source?.Invoke(Words + word) ?? char.ToUpperInvariant(word[0]) + word[1..];
            // Chinese is written without blanks.
            if (text.Length > 0 && (char.IsAscii(found[0]) || char.IsAscii(text[^1])))
                text.Append(' ');
            text.Append(found);
        }
        return text.ToString();
    }
}
