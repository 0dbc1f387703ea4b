/*
 * Requests configurations from the content network and copies what they hold into cdnLoginConfig,
 * GameSetting and FunctionSwitchMgr. Each reqDownload method builds a folder name and hands it to
 * Request, which has the file fetched, runs the method's own step under a guard and then calls
 * back success or failure. For the client configuration that step is Apply, which joins roots and
 * paths into address lists, sets isDownloadSuc and starts the reporting. The folder names are
 * built at the moment of the call, so the client id, the platform and the area must be known by
 * then.
 */
namespace Client.Remote;

/// <summary>
/// What the client learns from the content network before it logs in. As long as none has been chosen, the addresses
/// are those that the platform was built with.
/// </summary>
public sealed partial class CDNConfigMgr : PTBSingleton<CDNConfigMgr>
{
    /// <summary>
    /// Part of the folder names, whatever machine the client runs on. Inside this class the name
    /// also hides the System namespace.
    /// </summary>
    const string System = "android";

    /// <summary>Offered on every platform.</summary>
    public const string Device = "device";

    /// <summary>Separates the roots in a text.</summary>
    const string RootSeparator = "||";

    /// <summary>
    /// One object that is filled in place, so whoever holds it sees later changes. The lists in it
    /// are replaced as a whole, so a list that was kept aside goes stale.
    /// </summary>
    public CDNLoginConfig cdnLoginConfig { get; } = new();

    /// <summary>A client configuration is in force.</summary>
    public bool isDownloadSuc { get; private set; }

    /// <summary>The version of that configuration.</summary>
    public string? currentConfigVersion { get; private set; }

    /// <summary>-1 as long as none is known.</summary>
    public int areaId { get => GameSetting.instance.areaId; set => GameSetting.instance.areaId = value; }

    /// <summary>
    /// Looked up anew at each reading. Without a main camera the platform counts as SELF, and where
    /// nothing is found the platform configuration is asked for with channel 0.
    /// </summary>
    internal static QXPlatLoginInfo? PlatInfo => LoginSetting.instance.Find(QXGame.instance.mainCamera?.platType ?? EQXPlatType.SELF);

    /// <summary>
    /// Null when no version setting was packed; the folder then has an empty segment, as in
    /// "client_config/common//android".
    /// </summary>
    static string? ClientId => ClientVersionSetting.instance.ClientVersionInfo?.clientId;

    public void reqDownloadCDNConfig(Action? onDownSucCallBack, Action? onFailed, string version) =>
        Request<ConfigInfo>($"client_config/common/{ClientId}/{System}", version, onFailed, (config, newest) =>
        {
            // Must come before the version is set: if it throws, currentConfigVersion keeps its
            // value and onFailed is called. Fields that Apply had set by then stay changed.
            Apply(config);
            currentConfigVersion = newest;
        }, _ => onDownSucCallBack?.Invoke());

    /// <param name="isSetConfig">The game connects there from now on.</param>
    public void reqDownloadLoginServerUrl(
        Action<LoginServerUrlInfo>? onDownSucCallBack, Action? onFailed, int areaId, bool isSetConfig, string version) =>
        Request($"login_server/{getPlatformId()}/{areaId}", version, onFailed, (info, _) =>
        {
            if (isSetConfig)
                setLoginServerConnectUrlPort(info);
        }, onDownSucCallBack);

    /// <param name="isSetConfig">The ways to log in and to pay are these from now on.</param>
    public void reqDownloadClientPlatformConfig(
        Action<ClientPlatformConfig>? onDownSucCallBack, Action? onFailed, int areaId, bool isSetConfig, string version) =>
        Request($"client_platform_config/{getPlatformId()}/{PlatInfo?.channelId ?? 0}/{areaId}/{System}", version, onFailed, (config, _) =>
        {
            if (isSetConfig)
                setClientPlatformConfig(config);
        }, onDownSucCallBack);

    /// <param name="usTypeId">The type of the game server.</param>
    public void reqDownloadClientFunctionSwitchConfig(Action? onDownSucCallBack, Action? onFailed, int usTypeId, string version) =>
        Request<List<ClientFunctionSwitchConfig>>(
            $"switch/{getPlatformId()}/{areaId}/{usTypeId}", version, onFailed,
            (list, _) => setClientFunctionSwitchConfig(list), _ => onDownSucCallBack?.Invoke());

    /// <summary>
    /// Address, port and exchange address change together or not at all. An info without an address
    /// is only logged, nothing is thrown, and so a request that led here still ends in its success
    /// callback.
    /// </summary>
    public void setLoginServerConnectUrlPort(LoginServerUrlInfo? info)
    {
        if (string.IsNullOrEmpty(info?.loginServerIp))
        {
            Log.Error("[CDN]CDNConfigMgr----------CDN数据配置 获取登录服务器地址失败_loginServerUrlInfo = null");
            return;
        }
        cdnLoginConfig.loginServerIp = info.loginServerIp;
        cdnLoginConfig.loginServerPort = info.loginServerPort;
        cdnLoginConfig.giftExchangeUrl = info.giftExchangeUrl;
    }

    public void setClientPlatformConfig(ClientPlatformConfig? config)
    {
        // Both lists must be present, or neither is taken. An empty one will do: [] becomes
        // ["device"], and ["a"] becomes ["a", "device"].
        if (config is not { login: { } logins, charge: { } charges })
        {
            Log.Error("[CDN]CDNConfigMgr----------CDN数据配置 获取登录服务器地址失败_clientPlatformConfig = null");
            return;
        }
        cdnLoginConfig.loginTypeList = [.. logins, Device];
        cdnLoginConfig.chargeTypeList = [.. charges, Device];
    }

    public void setClientFunctionSwitchConfig(List<ClientFunctionSwitchConfig>? list)
    {
        if (list == null)
            Log.Error("[CDN]CDNConfigMgr----------CDN数据配置 设置客户端功能开关配置 = null");
        // Null may be passed on, since Init ignores it and the switches known so far stay in
        // force.
        FunctionSwitchMgr.instance.Init(list);
    }

    /// <param name="use">Gets the newest configuration of the folder, and its version. One that can't be used counts as none.</param>
    void Request<T>(string folder, string version, Action? failed, Action<T, string> use, Action<T>? done) =>
        CDNCommonDownloadMgr<T>.instance.reqCommonDownload(file =>
        {
            // Only the use step runs under the guard, so a configuration that can't be applied
            // leads to failed. The done callback runs outside it: what that throws is not taken
            // for a bad configuration.
            if (Log.Guard($"[CDN]CDNConfigMgr----------下载CDN配置失败,解析失败 {folder} 解析CDN后台版本信息异常 ex", () => use(file.config!, file.version)))
                done?.Invoke(file.config!);
            else
                failed?.Invoke();
        }, failed, $"{getCdnUrl()}/{folder}", version);

    void Apply(ConfigInfo info)
    {
        var config = cdnLoginConfig;
        // With the roots "r1||r2" and the area path "x", the area list below becomes "r1/x",
        // "r2/x". Without roots the lists made from them are empty.
        config.cdnUrlRootList = Roots(info.resUpdateCDNUrlRootList, nameof(info.resUpdateCDNUrlRootList));
        var origins = Roots(info.resUpdateRawUrlRootList, nameof(info.resUpdateRawUrlRootList));
        var area = Path(info.areaUpdatePath, nameof(info.areaUpdatePath));
        var game = Path(info.gameUpdatePath, nameof(info.gameUpdatePath));
        var hotfix = Path(info.hotfixUpdatePath, nameof(info.hotfixUpdatePath));
        config.gameAreaResCDNUrlList = Below(config.cdnUrlRootList, area);
        config.gameAreaResRawUrlList = Below(origins, area);
        config.gameResCDNUrlList = Below(config.cdnUrlRootList, game);
        config.gameResRawUrlList = Below(origins, game);
        // An empty path gives no addresses here, whereas an empty area or game path gives the bare
        // root with a slash, "r1/".
        config.hotfixCDNUrlList = hotfix == "" ? [] : Below(config.cdnUrlRootList, hotfix);
        config.hotfixRawUrlList = hotfix == "" ? [] : Below(origins, hotfix);
        // Read without Path, because patches are optional and their absence is not to be logged as
        // an error.
        var hasPatches = !string.IsNullOrEmpty(info.mendorUpdatePath);
        config.mendorCDNUrlList = hasPatches ? Below(config.cdnUrlRootList, info.mendorUpdatePath!) : [];
        config.mendorRawUrlList = hasPatches ? Below(origins, info.mendorUpdatePath!) : [];
        // What a configuration leaves out stays as it was.
        config.clientUpdateType =
            info.clientUpdateType != 0 ? info.clientUpdateType : Missing(nameof(info.clientUpdateType), config.clientUpdateType);
        // Only null counts as left out here and below; an empty text replaces the old value
        // without a word in the log. For the update type above, 0 is the mark, as no member of the
        // enum has it.
        config.newClientVersion = info.newClientVersion ?? Missing(nameof(info.newClientVersion), config.newClientVersion);
        config.newClientUpdateUrl = info.newClientUpdateUrl ?? Missing(nameof(info.newClientUpdateUrl), config.newClientUpdateUrl);
        config.customerServiceURL = info.customerServiceURL ?? Missing(nameof(info.customerServiceURL), config.customerServiceURL);
        config.customerServiceEmail = info.customerServiceEmail ?? Missing(nameof(info.customerServiceEmail), config.customerServiceEmail);
        config.phpADUrl = info.phpADUrl ?? Missing(nameof(info.phpADUrl), config.phpADUrl);
        // Neither of these two can show that it was left out, so 0 or false overwrites what was
        // known.
        config.platformId = info.platformId;
        config.isOpenPHPAD = info.isOpenPHPAD;
        if (config is { isOpenPHPAD: true, phpADUrl: "" })
            Log.Error("CDN开了埋点，但是埋点地址为空，说明运营或者QA配置错了");
        // The reporting settings are copied to GameSetting. Only the copy of the address is
        // blanked if it points to this machine; cdnLoginConfig keeps it as configured.
        GameSetting.instance.isOpenPHPAD = config.isOpenPHPAD;
        // What serves on this machine has another port in the next run.
        GameSetting.instance.phpADUrl =
            Uri.TryCreate(config.phpADUrl, UriKind.Absolute, out var address) && address.IsLoopback ? "" : config.phpADUrl;
        // Comes after the fields, so that whoever sees true finds the lists filled.
        isDownloadSuc = true;
        Log.Debug($"[CDN]CDNConfigMgr----------下载CDN配置成功 {info}");
        // There may be an address to report to only now.
        EvenTrackingListener.instance.Start();
    }

    /// <summary>
    /// Keeps the order of the roots, so equal positions in two lists made from the same roots
    /// belong to the same root.
    /// </summary>
    static List<string> Below(List<string> roots, string path) => [.. roots.Select(root => $"{root}/{path}")];

    /// <summary>
    /// Empty pieces are dropped: "r1||||r2" gives two roots, and a missing text gives none. Blanks
    /// around a root are not trimmed.
    /// </summary>
    static List<string> Roots(string? roots, string key) =>
        [.. Path(roots, key).Split(RootSeparator, StringSplitOptions.RemoveEmptyEntries)];

    /// <summary>
    /// Only null is logged as missing; an empty text passes as it is. The name hides System.IO.Path
    /// inside this class.
    /// </summary>
    static string Path(string? text, string key) => text ?? Missing(key, "");

    /// <summary>
    /// Returns the substitute so that it can stand to the right of ??, where it runs, and logs,
    /// only if the value is absent.
    /// </summary>
    static T Missing<T>(string key, T instead)
    {
        Log.Error($"[CDN]CDNConfigMgr----------CDN数据配置有问题 没有配置 {key} 字段");
        return instead;
    }
}
