namespace Client.Net;

/// <summary>The game server's messages, but for those of the session itself: main order 1 has a dispatcher of its own.</summary>
public sealed class ZRGSProtocolDispather(Registry registry) : ClientDispather(registry, Route.GS2GC, static mainOrder => mainOrder != 1)
{
    static readonly Static<ZRGSProtocolDispather> s_instance = new(static () => new(Declared.Registry));

    public static ZRGSProtocolDispather instance => s_instance.Value;

    /// <summary>Lets others answer than the declared handlers.</summary>
    public static void Use(Registry handlers) => s_instance.Use(new(handlers));
}
