/*
 * Turns JSON nodes into texts and numbers by way of their text form, so 12 and "12" both give 12.
 * The getters share Read, which reports a missing or unreadable value to the optional callback and
 * returns the default.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Client.Platform;

/// <summary>Reads values of the platform's answers, which writes numbers as texts too. What isn't there gives the default.</summary>
public static class PTBSDKAPIJsonDataGetValueMgr
{
    public static string? getString(JsonNode? _jsonData, string? _defauleValue, Action<string>? _errorCallBack = null) =>
        Read(_jsonData?.ToString(), static text => text, _defauleValue, _errorCallBack);

    public static int getInt(JsonNode? _jsonData, int _defauleValue, Action<string>? _errorCallBack = null) =>
        Read(Digits(_jsonData), static text => int.Parse(text, CultureInfo.InvariantCulture), _defauleValue, _errorCallBack);

    /// <summary>
    /// Takes what getInt can't hold: 3000000000 is read here, but overflows there and gives the
    /// default.
    /// </summary>
    public static long getLong(JsonNode? _jsonData, long _defauleValue, Action<string>? _errorCallBack = null) =>
        Read(Digits(_jsonData), static text => long.Parse(text, CultureInfo.InvariantCulture), _defauleValue, _errorCallBack);

    /// <summary>
    /// Makes an empty text count as missing for numbers, whereas getString returns it as it is.
    /// </summary>
    static string? Digits(JsonNode? value) => value?.ToString() is { Length: > 0 } text ? text : null;

    static T Read<T>(string? text, Func<string, T> read, T otherwise, Action<string>? report)
    {
        try
        {
            if (text != null)
                return read(text);
            report?.Invoke("jsonData = null");
        }
        catch (Exception fault) when (fault is FormatException or OverflowException)
        {
            report?.Invoke($"ex:{fault}");
        }
        return otherwise;
    }
}
