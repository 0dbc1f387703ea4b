/*
 * Finds out from the content network which addresses and configuration the rest of the start works
 * with. _initRemoteConfigAsync is one step of the main table and runs the table RemoteSteps
 * through the same Run, so a remote step that fails is repeated alone and not together with those
 * before it. What the steps learn stays in CDNConfigMgr, where later steps read it: isDownloadSuc,
 * areaId and the addresses. Outcome turns a pair of done and failed callbacks into a result to
 * await, and most failures become a StartFault that Try shows to the player.
 */
namespace Client.App;

/// <summary>What the content network tells: where everything is, and whether this client is still good.</summary>
partial class Startup
{
    const string Latest = "latest";

    static CDNConfigMgr Config => CDNConfigMgr.instance;

    async Task _initRemoteConfigAsync()
    {
        if (main.platInfo is not { } platform)
            throw new StartFault($"LoggingSetting里找不到{main.platType}");
        if (platform.port == 0)
            await UseLocalServers(platform);
        // Without any CDN address all remote steps are left out, and this step simply succeeds.
        if (platform.cdnUrlForLoginList.Count > 0)
            await Run(RemoteSteps, CDNFailure);
    }

    /// <summary>A platform without servers of its own plays on those of this machine.</summary>
    static async Task UseLocalServers(QXPlatLoginInfo platform)
    {
        try
        {
            platform.PlayOn(await LocalServers.Find());
        }
        catch (Exception fault)
        {
            Log.Error("The local realm", fault);
            // Only the message of an IOException reaches the player as detail; any other fault is
            // just logged.
            throw new StartFault("本地服务器没有启动", fault is IOException ? fault.Message : "", mayPass: true);
        }
    }

    static async Task _initCDNUrlAsync()
    {
        var reason = "";
        if (!await Outcome((done, failed) => Config.initCDNUrlForLogin(done, text =>
            {
                // The failed callback of Outcome takes no text, so the reason is kept here first;
                // it must be set before failed() lets the await go on.
                reason = text;
                failed();
            })))
            throw Told("_initCDNUrlAsync 初始化CDN地址失败", new StartFault("初始化CDN地址失败", reason, mayPass: true));
    }

    static async Task _initClientConfigFromCDNAsync()
    {
        // Two conditions: the done callback has come, and the manager itself counts the
        // configuration as downloaded.
        if (!await Outcome((done, failed) => Config.reqDownloadCDNConfig(done, failed, Latest)) || !Config.isDownloadSuc)
            throw Told("_initClientConfigFromCDNAsync 下载客户端配置失败", new StartFault("下载客户端配置失败", mayPass: true));
    }

    async Task _checkClientUpdate()
    {
        if (!Config.isDownloadSuc)
            throw new StartFault("CDN配置未下载成功，无法检查客户端更新", mayPass: true);
        ZRGUIQueueMgr.instance.CloseRollBack();
        await ClientVersionUpdateMgr.Ask(Report);
        ZRGUIQueueMgr.instance.OpenRollBack();
    }

    static async Task _initAreaIdAsync()
    {
        if (!await Outcome(Config.initAreaId))
            throw Told("_initAreaIdAsync 初始化分区ID失败", new StartFault("获取分区失败", mayPass: true));
    }

    async Task _initLoginServerUrlAsync()
    {
        if (await Outcome((done, failed) => Config.reqDownloadLoginServerUrl(_ => done(), failed, Config.areaId, true, Latest)))
            return;
        // Reported here because Try sends 650 + 1 only for a step that throws, and with a
        // connectIp this one ends normally.
        Report(651, "FAILED: 无法从CDN获取最新的login_server配置");
        Log.Error("_initLoginServerUrlAsync 从CDN获取登录服务器失败");
        // A failed download is fatal only if the platform has no connectIp of its own.
        if (string.IsNullOrEmpty(main.platInfo?.connectIp))
            throw new StartFault("获取登录服务器失败", mayPass: true);
    }

    async Task _initClientPlatformConfigAsync()
    {
        // Asked for only with an SDK; a failure is logged and the start goes on.
        if (main.isUseSDK
            && !await Outcome((done, failed) => Config.reqDownloadClientPlatformConfig(_ => done(), failed, Config.areaId, true, Latest)))
            Log.Error("_initLoginServerUrlAsync 从CDN获取客户端平台信息失败");
    }

    /// <summary>Warns of a program that was put together wrongly; it may work all the same.</summary>
    void _checkClientResVersion()
    {
        var packed = ClientVersionSetting.instance.ClientVersionInfo;
        // Missing information warns on every platform, a differing stamp only outside those of
        // developers. The box is not awaited, so the start goes on behind it.
        if (packed == null || !IsOfDevelopers(main.platType) && packed.Stamp != ZRClientSCVersion.Stamp)
            _ = StartBox.Tell(StartBox.Say("客户端打包代码版本不一致！"), "#1_confirm");
    }

    static StartFault Told(string line, StartFault fault)
    {
        Log.Error(line);
        return fault;
    }

    /// <summary>On these platforms developers often mix what they have just built with older files.</summary>
    static bool IsOfDevelopers(EQXPlatType platform) => platform is EQXPlatType.CUSTOM or EQXPlatType.SELF
        or (>= EQXPlatType.DEV_MASTER and <= EQXPlatType.DEV_Rowan);
}
