using Client.Platform.Bridge;

namespace Client.Platform;

/// <summary>Where the platform's services are had, once a way to its host has been chosen.</summary>
public sealed class SDK : Singleton<SDK>, IDisposable
{
    static readonly Type[] s_services =
    [
        typeof(IAccountService),
        typeof(IAdService),
        typeof(IDeviceService),
        typeof(IEngineLogService),
        typeof(IEventService),
        typeof(IFAQService),
        typeof(IGatewayService),
        typeof(ILoginService),
        typeof(IMandateService),
        typeof(IMonitorService),
        typeof(INetService),
        typeof(INotifyService),
        typeof(IPackageService),
        typeof(IPayService),
        typeof(IPluginUniqueService),
        typeof(IPushService),
        typeof(IShareService),
        typeof(IStaffService),
    ];

    CrossHolder? _base;

    /// <summary>Null until a way is chosen.</summary>
    public static CrossHolder? Bridge => Instance._base;

    /// <summary>Uses the host in this process.</summary>
    public static void Android() => Use(static bridge => new AndroidNative(bridge));

    /// <summary>Uses a host behind a socket.</summary>
    public static void Rpc(TcpParams tcpParams) => Use(bridge => new SocketNative(bridge, tcpParams));

    /// <param name="extra">Which provider's; empty for the usual one.</param>
    public static T GetService<T>(string extra = "") where T : class =>
        (Bridge ?? throw new InvalidOperationException("no way to the platform has been chosen")).GetService<T>(extra);

    public void Dispose() => _base?.Dispose();

    static void Use(Func<CrossHolder, INative> connect)
    {
        var bridge = new CrossHolder(s_services, connect);
        Bridge?.Dispose();
        Instance._base = bridge;
    }
}
