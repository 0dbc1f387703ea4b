using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The language of the player's system. The runtime knows none, since numbers and dates read the same everywhere.</summary>
public static partial class SystemLanguage
{
    const int LongestName = 85;

    /// <summary>As in "zh-CN"; empty if the system doesn't tell.</summary>
    public static string Name { get; } = OperatingSystem.IsWindows() ? OfWindows() : OfUnix();

    public static bool IsChinese => Name.StartsWith("zh", StringComparison.OrdinalIgnoreCase);

    /// <summary>What the program says before the game knows its player's language.</summary>
    public static string Say(string english, string chinese) => IsChinese ? chinese : english;

    /// <summary>As in "French"; "Unknown" if the system doesn't tell, or for a rarer one.</summary>
    public static string EnglishName => Name.Split('-')[0] switch
    {
        "zh" => Name is "zh-TW" or "zh-HK" or "zh-MO" ? "ChineseTraditional" : "ChineseSimplified",
        "en" or "C" or "POSIX" => "English",
        "ar" => "Arabic",
        "de" => "German",
        "es" => "Spanish",
        "fr" => "French",
        "id" => "Indonesian",
        "it" => "Italian",
        "ja" => "Japanese",
        "ko" => "Korean",
        "pl" => "Polish",
        "pt" => "Portuguese",
        "ru" => "Russian",
        "th" => "Thai",
        "tr" => "Turkish",
        "vi" => "Vietnamese",
        _ => "Unknown",
    };

    static unsafe string OfWindows()
    {
        // That of menus. Dates may be written as in another country.
        var name = stackalloc ushort[LongestName];
        return LCIDToLocaleName(GetUserDefaultUILanguage(), name, LongestName, 0) > 0 ? new string((char*)name) : "";
    }

    static string OfUnix()
    {
        foreach (var variable in (string[])["LC_ALL", "LC_MESSAGES", "LANG"])
            if (Environment.GetEnvironmentVariable(variable) is { Length: > 0 } value)
                return value.Split('.')[0].Replace('_', '-');
        return "";
    }

    [LibraryImport("kernel32.dll")]
    private static partial ushort GetUserDefaultUILanguage();

    [LibraryImport("kernel32.dll")]
    private static unsafe partial int LCIDToLocaleName(uint locale, ushort* name, int length, uint flags);
}
