namespace Client.Features.Chat;

static class ChatHelpers
{
    /// <summary>What another player wrote, as the argument of a text: neither a key nor a mark in it counts.</summary>
    public static PlainText Quoted(string text) => new(TextMarks.Escape(text));

    /// <summary>Private lines and their writers are kept as phrases, since the player may choose another language.</summary>
    public static string InWords(this string text) =>
        GRefdataCoreMgr.instance.Read(text, GameSetting.instance.getCurrentLanguage() == EZRLanguage.ZH_CN);

    /// <returns>What was removed.</returns>
    public static List<T> KeepFirst<T>(this List<T> list, int count)
    {
        var rest = list.Skip(count).ToList();
        list.RemoveRange(list.Count - rest.Count, rest.Count);
        return rest;
    }
}
