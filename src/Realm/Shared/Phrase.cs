using System.Text.RegularExpressions;

namespace Realm.Shared;

/// <summary>
/// What the realm says, for readers of every language: a saying with the values for its places. It is a text, so that it goes
/// wherever one goes, into messages and saves; a <see cref="Tongue"/> puts it into the words of who reads it. It lies between
/// marks that nobody can type.
/// </summary>
public static partial class Phrase
{
    const char Begin = '\u0002', Next = '\u001f', End = '\u0003';

    /// <param name="saying">A row of the table of sayings.</param>
    /// <param name="values">May be phrases themselves.</param>
    public static string Of(long saying, params IEnumerable<string> values) =>
        $"{Begin}{string.Join(Next, values.Prepend($"{saying}"))}{End}";

    public static string Say(this SayingRefObj saying, params IEnumerable<string> values) => Of(saying.id, values);

    /// <summary>All that there is to say in such a case.</summary>
    public static List<SayingRefObj> Sayings(this GRefdataCoreMgr tables, ESayingUse use) =>
        tables.sayingRefCore.makeNewAllRefList().FindAll(one => one.use == use);

    /// <summary>Puts all phrases in the text into words.</summary>
    /// <param name="wordsOf">The words of a saying.</param>
    internal static string Read(string text, Func<long, string> wordsOf)
    {
        // From the innermost to the outermost. Each round takes marks away, and words bring none.
        while (text.Contains(Begin) && Innermost().Replace(text, Words) is var read && read != text)
            text = read;
        return text;

        string Words(Match phrase)
        {
            var parts = phrase.Groups[1].Value.Split(Next);
            var words = long.TryParse(parts[0], out var saying) ? wordsOf(saying) : "";
            return Place().Replace(words, place => parts.ElementAtOrDefault(place.ValueSpan[1] - '0' + 1) ?? place.Value);
        }
    }

    [GeneratedRegex("\u0002([^\u0002\u0003]*)\u0003")]
    private static partial Regex Innermost();

    [GeneratedRegex(@"\{\d\}")]
    private static partial Regex Place();
}
