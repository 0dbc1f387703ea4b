namespace Realm.Features.Alliance;

/// <summary>What an alliance may be called, and what it may say.</summary>
static class AllianceTexts
{
    /// <summary>The windows' fields take half as many characters, since all may be wide.</summary>
    const int LongestContact = 80, LongestSlogan = 120, LongestNotice = 240;

    /// <returns>The name without blanks around it.</returns>
    public static string CheckName(this Player player, string? typed)
    {
        var general = player.Tables.general!;
        var name = typed?.Trim() ?? "";
        Refusal.Unless(
            player.IsFitName(name, general.alliance_name_min_limit, general.alliance_name_max_limit),
            AllianceError.NameUnfit);
        Refusal.Unless(
            !player.Realm.ReadAlliances(player.Server)
                .SelectMany(one => player.Realm.Readings(one.Name))
                .Any(taken => taken.Trim().LooksLike(name)),
            AllianceError.NameTaken);
        return name;
    }

    public static (string Contact, string Slogan, string Notice) CheckTexts(
        this Player player,
        string? contact,
        string? slogan,
        string? notice)
    {
        var texts = (Contact: contact ?? "", Slogan: slogan ?? "", Notice: notice ?? "");
        Refusal.Unless(
            player.IsFitText(texts.Contact, LongestContact, hasLines: true)
                && player.IsFitText(texts.Slogan, LongestSlogan)
                && player.IsFitText(texts.Notice, LongestNotice),
            AllianceError.TextUnfit);
        return texts;
    }
}
