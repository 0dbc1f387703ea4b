/*
 * Gives the login connection one shared dispatcher, which takes the received PTBLS2GC messages to
 * their declared handlers.
 */
namespace Client.Login;

/// <summary>The login server's messages.</summary>
public sealed class ZRLSProtocolDispather() : ClientDispatcher(Declared.Registry, Route.PTBLS2GC)
{
    static readonly Static<ZRLSProtocolDispather> s_instance = new(static () => new());

    public static ZRLSProtocolDispather instance => s_instance.Value;
}
