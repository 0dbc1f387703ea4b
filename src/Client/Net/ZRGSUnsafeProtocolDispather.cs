namespace Client.Net;

/// <summary>The messages by which client and game server keep their session; they have no serial of their own.</summary>
public sealed class ZRGSUnsafeProtocolDispather(Registry registry)
    : ClientDispatcher(registry, Route.GS2GC, static mainOrder => mainOrder == 1)
{
    static readonly Static<ZRGSUnsafeProtocolDispather> s_instance = new(static () => new(Declared.Registry));

    public static ZRGSUnsafeProtocolDispather instance => s_instance.Value;

    protected override void OnReceived(_IKVProtocolStructure message)
    {
        // These would drown all others.
        if (message is not (GS2GC_001_002_HeartPack or GS2GC_001_021_ReceivedMsg or GS2GC_001_022_SendSerializeMsg))
            base.OnReceived(message);
    }
}
