namespace Client.Platform.StandIn;

/// <summary>The services that the stand-in has. Nothing that they are told leaves the machine, and all others fail.</summary>
sealed class StandInServices
{
    /// <summary>
    /// Its name also answers for the retail id and the app key.
    /// </summary>
    static readonly RegionInfo s_region = new("local", 1);

    /// <summary>Calls of the missing services that finish later, and so fail later.</summary>
    static readonly HashSet<string> s_awaited =
    [
        "getStatus", "show", "getOffGameAnnounce", "httpPost", "httpGet", "download", "cdnDownload", "pay",
        "checkUnconsumedOrder", "consumeOrder", "share", "distribute", "distributeTo", "quickRegister",
        "accountRegister", "login", "getVersionInfo",
    ];

    readonly StandInHost _host;

    /// <summary>Each service with the providers that work.</summary>
    readonly Dictionary<string, (string[] Providers, Func<string, HostCall, object?> Answer)> _services;

    /// <summary>
    /// The host passes itself while its own constructor still runs, so it is just stored here and
    /// not called.
    /// </summary>
    public StandInServices(StandInHost host, Func<Task<string>> findRealm)
    {
        _host = host;
        // Shared, so that the device's id and the guest's token come from the same secret, and a
        // sign-in is seen by the accounts.
        var secrets = new StandInSecrets();
        var device = new StandInDevice(host, secrets);
        var accounts = new StandInAccounts(host, secrets, findRealm);
        string[] usual = [""];
        // A null from the accounts means an unknown call and leads to Missing. The device throws
        // for those itself, because null is its proper answer to calls such as hideBar.
        _services = new()
        {
            ["AccountService"] = (usual, (_, call) => accounts.Answer(call) ?? Missing(call)),
            ["LoginService"] = ([.. StandInAccounts.Types.Keys], (provider, call) =>
                call.Name == "login" ? accounts.SignIn(provider) : Missing(call)),
            ["DeviceService"] = (usual, (_, call) => device.Answer(call)),
            ["PackageService"] = (usual, (_, call) => Package(call)),
            ["GatewayService"] = (usual, (_, call) => Gateway(call)),
            ["MonitorService"] = (["appsflyer", "facebook", "firebase"], (provider, call) =>
                Note(call, "doMonitor", () => $"{call.Text(0)} for {provider}: {call[2]}")),
            ["EventService"] = (usual, (_, call) => Note(call, "sendEvent", () => $"{call.Text(0)}: {call[1]}")),
            // No plug-in follows this machine, so none has anything to tell.
            ["PluginUniqueService"] = (["appsflyer"], (_, call) =>
                call.Name == "getPluginExtraInfo" ? new Dictionary<string, string>() : Missing(call)),
        };
    }

    public object? Find(HostCall search)
    {
        var (name, provider) = search.Name == "findService" ? (search.Text(0), search.Text(1)) : throw StandInHost.NotSupported;
        // A search succeeds even for a service that isn't there; the calls on the result fail. The
        // providers are checked before the table is indexed, as an unknown name would otherwise
        // give a missing key's 500 instead of 501.
        return new NativeObject(call => Providers(name).Contains(provider) ? _services[name].Answer(provider, call) : Missing(call));
    }

    /// <summary>
    /// An unknown name yields a default tuple whose Providers is null, hence the empty list:
    /// "ShareService" has no providers.
    /// </summary>
    string[] Providers(string service) => _services.GetValueOrDefault(service).Providers ?? [];

    /// <summary>
    /// The game awaits an object from some calls, so their failure must come through one: "pay"
    /// gives an object that reports onError, while "showFAQ" throws right here.
    /// </summary>
    object? Missing(HostCall call) =>
        s_awaited.Contains(call.Name) ? _host.Soon(static () => throw StandInHost.NotSupported) : throw StandInHost.NotSupported;

    object? Package(HostCall call) => call.Name switch
    {
        "initializeSDK" => _host.Soon(static () => null),
        "getLoginServiceProviders" => Providers("LoginService"),
        "getShareServiceProviders" => Providers("ShareService"),
        "getPayServiceProviders" => Providers("PayService"),
        "getServiceProviders" => Providers(call.Text(0)),
        "isServiceExists" => Providers(call.Text(0)).Contains(call.Text(1)),
        "isQxAccountAvailable" or "provideExitUI" => false,
        // It shows nothing, and tells nobody anything.
        "setEngineLanguage" or "setGDPRPermission" => null,
        "getPackageLanguageList" => _host.Soon(static () => (string[])["en-US", "zh-CN"]),
        "getRetailId" or "getAppKey" => s_region.RegionName,
        _ => Missing(call),
    };

    /// <summary>
    /// Choosing "local" succeeds with null. Another region throws inside the later work, and so
    /// reaches the game as onError.
    /// </summary>
    object? Gateway(HostCall call) => call.Name switch
    {
        "getCurrentRegion" => s_region,
        "getRegionList" => _host.Soon(static () => (string?[])[s_region.RegionName]),
        "chooseRegion" => _host.Soon(() => call.Text(0) == s_region.RegionName ? null : throw StandInHost.NotSupported),
        _ => Missing(call),
    };

    /// <summary>
    /// The line is built only after the name has matched, since it reads arguments that another
    /// call may not have.
    /// </summary>
    object? Note(HostCall call, string name, Func<string> line)
    {
        if (call.Name != name)
            return Missing(call);
        Log.Info($"The platform notes {line()}");
        return null;
    }
}
