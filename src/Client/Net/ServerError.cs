namespace Client.Net;

/// <summary>The server's answer to a request that it refuses.</summary>
public static class ServerError
{
    /// <summary>Tells the player, unless the code is 0, which means success.</summary>
    /// <returns>Whether there was an error.</returns>
    public static bool Show(int code)
    {
        if (code != 0)
            CenterTip.ShowError(code);
        return code != 0;
    }
}
