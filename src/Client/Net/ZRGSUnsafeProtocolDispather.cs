namespace Client.Net;

/// <summary>The messages by which client and game server keep their session; they have no serial of their own.</summary>
public sealed class ZRGSUnsafeProtocolDispather(Registry registry) : ClientDispather(registry, Route.GS2GC, static mainOrder => mainOrder == 1)
{
    static readonly Static<ZRGSUnsafeProtocolDispather> s_instance = new(static () => new(Declared.Registry));

    public static ZRGSUnsafeProtocolDispather instance => s_instance.Value;
}
