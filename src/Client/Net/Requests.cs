namespace Client.Net;

/// <summary>Known in every file.</summary>
public static class Requests
{
    /// <summary>Sends it to the game server, and again after a cut until it has arrived.</summary>
    public static void Send(_IKVProtocolStructure request) => ZRGSClientListener.sendMsgByLog(request);
}
