using System.Diagnostics;

namespace Engine;

/// <summary>Shows pages of the web in the player's browser.</summary>
public static class WebAddress
{
    /// <summary>
    /// Whether an address from outside leads to the web, so that it starts no program and opens no file. Beyond this machine
    /// it must be encrypted.
    /// </summary>
    public static bool IsSafe(string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri)
        && (uri.Scheme == Uri.UriSchemeHttps || uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback);

    /// <returns>Whether a browser was asked.</returns>
    public static bool Open(string? address)
    {
        if (!IsSafe(address))
        {
            Log.Warning($"'{address}' is no safe address of a page, and isn't opened");
            return false;
        }
        // Nobody looks at a browser where nothing is seen of the game.
        return World.Current.Device.HasScreen && Log.Guard("opening a page", () =>
            Process.Start(new ProcessStartInfo(new Uri(address!).AbsoluteUri) { UseShellExecute = true })?.Dispose());
    }
}
