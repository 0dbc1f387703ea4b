namespace Client.Net;

/// <summary>Hands what a server sends to the client's handlers; a fault is logged and stops nothing else.</summary>
public abstract class ClientDispather(Registry registry, Route route, Func<byte, bool>? takes = null)
    : KVBasicProtocolDispather(registry, route, takes)
{
    protected override void OnFault(string where, Exception fault) => Log.Error($"{where}\n{fault}");

    protected override void OnReceived(_IKVProtocolStructure message) => MessageLog.Received(message);
}
