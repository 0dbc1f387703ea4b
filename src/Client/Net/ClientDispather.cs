namespace Client.Net;

/// <summary>Hands what a server sends to the client's handlers; a fault is logged and stops nothing else.</summary>
public abstract class ClientDispather(Registry registry, Route route, Func<byte, bool>? takes = null)
    : KVBasicProtocolDispather(registry, route, takes)
{
    /// <summary>Logs each message that arrives; for developers.</summary>
    public bool printProtocol { get; set; }

    protected override void OnFault(string where, Exception fault) => Log.Error($"{where}\n{fault}");

    protected override void OnReceived(_IKVProtocolStructure message)
    {
        if (printProtocol)
            Log.Warning($"[{Time.Frame}] <color=yellow>RECV</color> : <color=red>S -> C: {message.GetType().Name} ; </color> {message}");
    }
}
