namespace Realm.Features.Alliance;

/// <summary>What an alliance may be called, and what it may say.</summary>
static class Wording
{
    /// <summary>In letters, as the windows' fields take them.</summary>
    const int LongestContact = 40, LongestSlogan = 60, LongestNotice = 120;

    public static string CheckName(this Player player, string? name)
    {
        var general = player.Tables.general!;
        Refusal.Unless(
            name != null
                && TypedText.Width(name) is var width
                && width >= general.alliance_name_min_limit
                && width <= general.alliance_name_max_limit
                && !string.IsNullOrWhiteSpace(name)
                && !TypedText.SpecialCharacter.IsMatch(name)
                && !Holds(name, player.Tables.detectorPlayerNameMap.makeNewAllRefList().Select(static row => row.illegal_character)),
            AllianceError.NameUnfit);
        Refusal.Unless(
            !player.Realm.ReadAlliances(player.Server)
                .Exists(one => one.Name.Trim().Equals(name.Trim(), StringComparison.OrdinalIgnoreCase)),
            AllianceError.NameTaken);
        return name;
    }

    public static (string Contact, string Slogan, string Notice) CheckTexts(
        this Player player,
        string? contact,
        string? slogan,
        string? notice)
    {
        Refusal.Unless(!$"{slogan}{notice}".Any(static letter => letter < '\x1E'), AllianceError.TextUnfit);
        return (
            player.CheckText(contact, LongestContact),
            player.CheckText(slogan, LongestSlogan),
            player.CheckText(notice, LongestNotice));
    }

    public static string CheckText(this Player player, string? text, int longest)
    {
        text ??= "";
        Refusal.Unless(
            text.EnumerateRunes().Count() <= longest
                && !Holds(text, player.Tables.detectorCharacterMap.makeNewAllRefList().Select(static row => row.illegal_character)),
            AllianceError.TextUnfit);
        return text;
    }

    static bool Holds(string text, IEnumerable<string> words) =>
        words.Any(word => word != "" && text.Contains(word, StringComparison.OrdinalIgnoreCase));
}
