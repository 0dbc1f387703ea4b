using System.Text;
using System.Web;

namespace Client.Platform;

/// <summary>Writes texts into addresses, letter by letter.</summary>
public static class PTBPHPAccessToolByURLCode
{
    /// <summary>As in "x+y%26z~" for "x y&amp;z~".</summary>
    public static string encode(string str) => string.Concat(str.Select(static letter => letter switch
    {
        ' ' => "+",
        '-' or '_' or '.' or '~' => $"{letter}",
        _ when char.IsAsciiLetterOrDigit(letter) => $"{letter}",
        < (char)256 => $"%{(int)letter:X2}",
        _ => $"%u{(int)letter:X4}",
    }));

    public static string decode(string str) => HttpUtility.UrlDecode(str, Encoding.Latin1);
}
