using System.Text.RegularExpressions;

namespace Tables;

/// <summary>
/// What the realm says, for readers of every language: a saying with the values for its places. It is a text, so that it goes
/// wherever one goes, into messages and saves, and is put into the words of who reads it. It lies between marks that nobody can
/// type.
/// </summary>
public static partial class Phrase
{
    const char Begin = '\u0002', Next = '\u001f', End = '\u0003';

    /// <param name="saying">A row of the table of sayings.</param>
    /// <param name="values">May be phrases themselves.</param>
    public static string Of([Ref("saying")] long saying, params IEnumerable<string> values) =>
        $"{Begin}{string.Join(Next, values.Prepend($"{saying}"))}{End}";

    public static string Say(this SayingRefObj saying, params IEnumerable<string> values) => Of(saying.id, values);

    /// <summary>All that there is to say in such a case, by its numbers: however the file is sorted, people keep their names.</summary>
    public static List<SayingRefObj> Sayings(this GRefdataCoreMgr tables, ESayingUse use) =>
        [.. tables.sayingRefCore.makeNewAllRefList().Where(one => one.use == use).OrderBy(static one => one.id)];

    /// <summary>The text with all its phrases in words.</summary>
    public static string Read(this GRefdataCoreMgr tables, string text, bool isChinese)
    {
        // From the innermost to the outermost. Each round takes marks away, and words bring none.
        while (text.Contains(Begin) && Innermost().Replace(text, Words) is var read && read != text)
            text = read;
        return text;

        string Words(Match phrase)
        {
            var parts = phrase.Groups[1].Value.Split(Next);
            var saying = long.TryParse(parts[0], out var id) ? tables.sayingRefCore.getRef(id) : null;
            if (saying == null)
                Faults.Report($"there is no saying {parts[0]}");
            return Place().Replace(
                (isChinese ? saying?.zh : saying?.en) ?? "",
                place => parts.ElementAtOrDefault(place.ValueSpan[1] - '0' + 1) ?? place.Value);
        }
    }

    [GeneratedRegex("\u0002([^\u0002\u0003]*)\u0003")]
    private static partial Regex Innermost();

    [GeneratedRegex(@"\{\d\}")]
    private static partial Regex Place();
}
