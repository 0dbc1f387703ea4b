/*
 * Logs messages only while one shared switch, off at first, is on: the dispatchers report what
 * they receive, and ZRGSClientListener.Post what it queues.
 */
namespace Client.Net;

/// <summary>Writes into the log what is sent and received; for developers.</summary>
public sealed class MessageLog
{
    static readonly Static<MessageLog> s_instance = new(static () => new MessageLog());

    bool _isOn;

    public static bool printProtocol
    {
        get => s_instance.Value._isOn;
        set => s_instance.Value._isOn = value;
    }

    /// <summary>
    /// Post calls this before it looks for a resumed connection, so a logged request may still be
    /// waiting to go out.
    /// </summary>
    public static void Sent(_IKVProtocolStructure message)
    {
        if (printProtocol)
            Log.Warning($"[{Time.Frame}] <color=green>SEND</color> : {message.GetType().Name} {message}");
    }

    public static void Received(_IKVProtocolStructure message)
    {
        if (printProtocol)
            Log.Warning($"[{Time.Frame}] <color=yellow>RECV</color> : <color=red>S -> C: {message.GetType().Name} ; </color> {message}");
    }
}
