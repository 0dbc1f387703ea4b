namespace Client.Core;

/// <summary>Where updates come from, given the addresses of the remote configuration.</summary>
public static class SettingFunc
{
    const string Local = "http://127.0.0.1", Platform = "/android";

    public static string getAreaResUpdateURL(string? url) => (string.IsNullOrEmpty(url) ? Local + "/area" : url) + Platform;
    public static string getGameResUpdateURL(string? url) => (string.IsNullOrEmpty(url) ? Local + "/asset" : url) + Platform;

    /// <summary>Empty where none is configured.</summary>
    public static string getHotfixUpdateURL(string? url) => string.IsNullOrEmpty(url) ? "" : url + Platform;
    public static string getMendorUpdateURL(string? url) => getHotfixUpdateURL(url);
}
