namespace Client.Net;

/// <summary>Known in every file.</summary>
public static class Requests
{
    /// <summary>Sends it to the game server, and again after a cut until it has arrived.</summary>
    public static void Send(_IKVProtocolStructure request) => ZRGSClientListener.sendMsgByLog(request);

    /// <summary>
    /// Sends it, and tells whether the answer was good, as soon as that has been dealt with. Whatever happens, this ends.
    /// </summary>
    public static Task<bool> Ask(_IKVProtocolStructure request) => ZRGSClientListener.Post(request).End;
}
