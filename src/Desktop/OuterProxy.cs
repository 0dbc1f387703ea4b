using System.Net;

namespace Desktop;

/// <summary>The system's proxy, for addresses beyond this machine. It can't reach the realm that runs here.</summary>
sealed class OuterProxy(IWebProxy system) : IWebProxy
{
    public ICredentials? Credentials
    {
        get => system.Credentials;
        set => system.Credentials = value;
    }

    public Uri? GetProxy(Uri destination) => system.GetProxy(destination);

    public bool IsBypassed(Uri host) => host.IsLoopback || system.IsBypassed(host);
}
