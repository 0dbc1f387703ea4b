using System.Text.Json;
using System.Text.RegularExpressions;

namespace Client.Core;

/// <summary>Judges what players type: forbidden words, lengths, addresses.</summary>
public sealed partial class CharacterDetermineMgr : PTBSingleton<CharacterDetermineMgr>
{
    const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour, Month = 30 * Day, Year = 365 * Day;

    List<string> _words = [];
    List<string> _nameWords = [];

    /// <summary>Takes the forbidden words of the tables; until then nothing is forbidden.</summary>
    public void init(IEnumerable<string> words, IEnumerable<string> nameWords)
    {
        _words = words.Where(static word => word != "").ToList();
        _nameWords = nameWords.Where(static word => word != "").ToList();
    }

    public bool isIllegal(string text) => ContainsAny(text, _words);
    public bool isPlayerNameIllegal(string text) => ContainsAny(text, _nameWords);

    /// <summary>Puts a "*" in place of each letter of a forbidden word.</summary>
    public void replaceIllegalCharacter(ref string text)
    {
        foreach (var word in _words)
            text = text.Replace(word, new string('*', word.Length), StringComparison.OrdinalIgnoreCase);
    }

    /// <summary>The length on screen: Chinese characters and emoji count twice.</summary>
    public int getStrLength(string text) => TypedText.Width(text);

    public int getStrLength(char character) => character < 0x800 ? 1 : 2;

    /// <summary>Whether the length lies between the two; 0 sets no limit. Tells the player why not, if asked to.</summary>
    public bool isSuitableLength(string text, int min, int max, bool popTip = false)
    {
        var length = getStrLength(text);
        var isTooShort = min > 0 && length < min;
        var isTooLong = max > 0 && length > max;
        if (!isTooShort && !isTooLong)
            return true;
        if (popTip)
            CoreReaders.instance.ShowTip(Text(isTooShort ? "#1_string_length_less_min" : "#1_string_length_more_max"));
        return false;
    }

    public bool needTranslation(string? text) => Texts.IsKey(text);

    /// <summary>The text of the player's language out of {"1": "English", "2": "中文"}; any other text as it stands.</summary>
    public string? chgJson(string? text)
    {
        if (text == null)
            return null;
        try
        {
            using var json = JsonDocument.Parse(text);
            var texts = json.RootElement;
            if (texts.ValueKind != JsonValueKind.Object)
                return text;
            var language = (int)GameSetting.instance.getCurrentLanguage();
            if (texts.TryGetProperty($"{language}", out var found) || texts.TryGetProperty($"{(int)EZRLanguage.EN_US}", out found))
                return found.ToString();
            Debug.Log($"Json字符转不包含英文数据  Json str ：{text}");
            return null;
        }
        catch (JsonException)
        {
            return text;
        }
    }

    public bool checkEmailAdress(string? text) => text != null && EMail.IsMatch(text);

    /// <summary>How long ago, in its largest unit.</summary>
    public string tranfromTime(int seconds)
    {
        var (key, unit) = seconds switch
        {
            >= Year => ("#*year_before", Year),
            >= Month => ("#*month_before", Month),
            >= Day => ("#*day_before", Day),
            >= Hour => ("#*hour_before", Hour),
            >= Minute => ("#*min_before", Minute),
            _ => ("#*sec_before", 1),
        };
        return Text(key, seconds / unit);
    }

    /// <summary>The same, but nothing under a minute.</summary>
    public string showTranfromTime(int seconds) => seconds < Minute ? "" : tranfromTime(seconds);

    [GeneratedRegex(@"\w[-\w.+]*@([A-Za-z0-9][-A-Za-z0-9]+\.)+[A-Za-z]{2,14}")]
    private static partial Regex EMail { get; }

    static bool ContainsAny(string text, List<string> words)
    {
        foreach (var word in words)
            if (text.Contains(word, StringComparison.OrdinalIgnoreCase))
                return true;
        return false;
    }
}
