namespace Client.Net;

/// <summary>Requests to the game server. Every file can call these methods without the name of the class.</summary>
public static class Requests
{
    /// <summary>Sends it to the game server, and again after a cut until it has arrived.</summary>
    public static void Send(_IKVProtocolStructure request) => ZRGSClientListener.sendMsgByLog(request);

    /// <summary>
    /// Sends it, and tells whether the answer was good, as soon as that has been dealt with. Whatever happens, this ends.
    /// </summary>
    public static Task<bool> Ask(_IKVProtocolStructure request) => ZRGSClientListener.Post(request).End;
}
