namespace Client.Net;

/// <summary>Hands what a server sends to the client's handlers; a fault is logged and stops nothing else.</summary>
public abstract class ClientDispatcher(Registry registry, Route route, Func<byte, bool>? takes = null)
    : KVBasicProtocolDispather(registry, route, takes)
{
    /// <summary>Most answers need no handler: they say no more than whether the server has done what was asked.</summary>
    protected override void OnUnhandled(byte mainOrder, byte subOrder, ReceivedBody body)
    {
        if (MessageGroup.NewMessage(Declared.Registry, Route, mainOrder, subOrder) is { } answer)
            ServerError.Show(body.Read(answer).Error);
    }

    protected override void OnFault(string where, Exception fault) => Log.Error($"{where}\n{fault}");

    protected override void OnReceived(_IKVProtocolStructure message) => MessageLog.Received(message);
}
