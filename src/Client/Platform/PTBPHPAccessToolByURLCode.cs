using System.Net;

namespace Client.Platform;

/// <summary>Writes texts into addresses.</summary>
public static class PTBPHPAccessToolByURLCode
{
    /// <summary>As in "x+y%26z~" for "x y&amp;z~".</summary>
    public static string encode(string str) => Uri.EscapeDataString(str).Replace("%20", "+");

    public static string decode(string str) => WebUtility.UrlDecode(str);
}
