using System.Text.RegularExpressions;

namespace Protocol;

/// <summary>How client and server both judge what a player has typed.</summary>
public static partial class TypedText
{
    /// <summary>The length on screen: Chinese characters and emoji count twice.</summary>
    public static int Width(string text) => text.EnumerateRunes().Sum(static rune => rune.Value < 0x800 ? 1 : 2);

    /// <summary>What no name may hold.</summary>
    [GeneratedRegex(@"[\x00-\x1D`~!@#$%^&*()+=|{}':;,\[\].<>/?！￥…（）—【】‘’“”；：。，、？]")]
    public static partial Regex SpecialCharacter { get; }
}
