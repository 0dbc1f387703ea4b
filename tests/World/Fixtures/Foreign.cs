using System.Collections;
using System.Text;
using System.Text.RegularExpressions;
using Protocol;

namespace Tests;

/// <summary>Finds what a reader is told in a language that isn't theirs.</summary>
static partial class Foreign
{
    /// <param name="typed">Whatever players have typed stays as it is.</param>
    public static List<string> In(_IKVProtocolStructure message, EZRLanguage reader, IReadOnlyList<string> typed) =>
        [.. Texts(message).Where(text => IsForeign(text, reader, typed))];

    public static bool IsForeign(string text, EZRLanguage reader, IReadOnlyList<string> typed) =>
        (reader == EZRLanguage.ZH_CN ? EnglishOrKept() : ChineseOrKept()).Matches(text)
            .Any(word => !typed.Any(own => own.Contains(word.Value)));

    /// <summary>Also those in the records that a message carries as bytes.</summary>
    public static IEnumerable<string> Texts(object? value) => value switch
    {
        string text => [text],
        GS2GC_021_064_OnArenaBattleResult fight => Texts(SevenZipTransition.Decoder(fight.zipedFullBattle!)),
        IEnumerable<byte> bytes => [Encoding.UTF8.GetString([.. bytes])],
        IEnumerable list => list.Cast<object>().SelectMany(Texts),
        _IKVProtocolStructure record => record.GetType().GetFields().SelectMany(field => Texts(field.GetValue(record))),
        _ => []
    };

    // As the realm keeps it, a phrase has marks around it. The numbers in bytes may look like a few letters.
    [GeneratedRegex("[A-Z][a-z]{3,}|\u0002\\d+[\u0003\u001f]")]
    private static partial Regex EnglishOrKept();

    [GeneratedRegex("[\u4e00-\u9fff]{2,}|\u0002\\d+[\u0003\u001f]")]
    private static partial Regex ChineseOrKept();
}
