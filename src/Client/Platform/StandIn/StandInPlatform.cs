using Client.Platform.Bridge;

namespace Client.Platform.StandIn;

/// <summary>Puts the stand-in where a platform would be.</summary>
public static class StandInPlatform
{
    /// <summary>Before the game begins, whose first reports ask for the device's id.</summary>
    /// <param name="findRealm">Gives the address where the realm keeps the accounts.</param>
    public static StandInHost Start(Func<Task<string>> findRealm, bool isBehindSocket)
    {
        var host = new StandInHost(findRealm);
        AndroidNative.currentActivity = host;
        if (!isBehindSocket)
        {
            SDK.Android();
            return host;
        }
        var server = new SocketHost(host);
        Statics.Register(server.Dispose);
        SDK.Rpc(new TcpParams { Port = server.Port, OnDisconnected = static reason => Log.Info($"The platform has gone: {reason}") });
        return host;
    }
}
