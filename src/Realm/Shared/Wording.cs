using System.Globalization;

namespace Realm.Shared;

/// <summary>What players may type. A length is the width on screen: Chinese characters and emoji count twice.</summary>
static class Wording
{
    /// <summary>For whatever a player may name. A <paramref name="most"/> of 0 sets no limit.</summary>
    public static bool IsFitName(this Player player, string name, long least, long most) =>
        TypedText.Width(name) is var width
        && width >= Math.Max(1, least)
        && (most <= 0 || width <= most)
        && name.Trim() == name
        && IsPlain(name)
        && !TypedText.SpecialCharacter.IsMatch(name)
        && !HoldsAny(name, player.Tables.detectorPlayerNameMap.makeNewAllRefList().Select(static row => row.illegal_character));

    /// <summary>For whatever is longer than a name. It may be empty.</summary>
    public static bool IsFitText(this Player player, string text, long most, bool hasLines = false) =>
        TypedText.Width(text) <= most
        && IsPlain(text, hasLines)
        && !HoldsAny(text, player.Tables.detectorCharacterMap.makeNewAllRefList().Select(static row => row.illegal_character));

    /// <summary>Another kind of space, or a sign that nobody sees, makes no other name.</summary>
    public static bool LooksLike(this string name, string other) => Seen(name).Equals(Seen(other), StringComparison.OrdinalIgnoreCase);

    /// <summary>Without control characters, which no field lets a player type.</summary>
    public static bool IsPlain(string text, bool hasLines = false) =>
        !text.Any(letter => char.IsControl(letter) && !(hasLines && letter == '\n'));

    static string Seen(string name) => string.Concat(
        name.Where(static letter => char.GetUnicodeCategory(letter) != UnicodeCategory.Format)
            .Select(static letter => char.IsWhiteSpace(letter) ? ' ' : letter));

    static bool HoldsAny(string text, IEnumerable<string> words) =>
        words.Any(word => word != "" && text.Contains(word, StringComparison.OrdinalIgnoreCase));
}
