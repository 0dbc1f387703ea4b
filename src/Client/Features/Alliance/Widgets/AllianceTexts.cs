namespace Client.Features.Alliance;

/// <summary>What players type for their alliance: how it is judged, and how it is shown.</summary>
public static class AllianceTexts
{
    static GeneralRefObj General => GRefdataCoreMgr.instance.general!;
    static CharacterDetermineMgr Judge => CharacterDetermineMgr.instance;

    /// <summary>What a player typed, as the argument of a text: neither a key nor a mark in it counts.</summary>
    public static PlainText AsTyped(this string? text) => new(TextMarks.Escape(text ?? ""));

    /// <summary>Its slogan, notice or contact, or a word that there is none.</summary>
    public static string Written(string? text) => string.IsNullOrWhiteSpace(text) ? Text("#1_alliance_unwritten") : TextMarks.Escape(text);

    /// <summary>What is wrong with its length; empty if nothing is.</summary>
    public static string NameFault(string name) =>
        LengthFault(
            name,
            General.alliance_name_min_limit,
            General.alliance_name_max_limit,
            "#1_alliance_name_min_limit",
            "#1_alliance_name_max_limit");

    public static string PasswordFault(string password) =>
        LengthFault(
            password,
            General.alliance_password_min_limit,
            General.alliance_password_max_limit,
            "#1_password_min_limit",
            "#1_password_max_limit");

    /// <summary>False if the name can't be used; the player is then told why, as by all checks below.</summary>
    public static bool CheckName(string name) =>
        Passes(Judge.isPlayerNameIllegal(name) || name.checkSpecialCharacter(), "#1_alliance_name_illegal");

    public static bool CheckTexts(string contact, string slogan, string notice) =>
        Passes(Judge.isIllegal(contact), "#1_alliance_facebook_illegal")
        && Passes(IsUnfit(slogan), "#1_alliance_slogan_illegal")
        && Passes(IsUnfit(notice), "#1_alliance_notice_illegal");

    /// <summary>A new password is typed twice.</summary>
    public static bool CheckPasswords(string first, string second) =>
        PasswordFault(first) + PasswordFault(second) == "" && Passes(first != second, "#1_password_difference");

    public static void ShowPrice(CommonCostItem price, Image icon, Label count)
    {
        icon.Show(price.getItemIcon());
        count.Text = $"{price.count}";
    }

    /// <summary>Makes the button grey and dead while it can't be used.</summary>
    public static void Allow(this SceneObject button, bool isAllowed)
    {
        KVCNVCommon.setButtonEnable(button, isAllowed);
        button.Grey(!isAllowed);
    }

    static bool IsUnfit(string text) => Judge.isIllegal(text) || text.Any(static letter => letter < '\x1E');

    static bool Passes(bool isWrong, string key)
    {
        if (isWrong)
            CenterTip.Show(key);
        return !isWrong;
    }

    static string LengthFault(string text, int least, int most, string tooShort, string tooLong)
    {
        if (Judge.getStrLength(text) is var length && length > most)
            return Text(tooLong, most);
        return length < least ? Text(tooShort, least) : "";
    }
}
