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
        if (platform.cdnUrlForLoginList.Count > 0)
            await Run(RemoteSteps, CDNFailure);
    }

    /// <summary>A platform without servers of its own plays on those of this machine.</summary>
    static async Task UseLocalServers(QXPlatLoginInfo platform)
    {
        LocalServers servers;
        try
        {
            servers = await LocalServers.Find();
        }
        catch (Exception fault)
        {
            Log.Error("The local realm", fault);
            throw new StartFault("本地服务器没有启动", mayPass: true);
        }
        (platform.connectIp, platform.port) = (LocalServers.Address, servers.LoginPort);
        platform.cdnUrlForLoginList = [servers.Content];
    }

    static async Task _initCDNUrlAsync()
    {
        var reason = "";
        if (!await Outcome((done, failed) => Config.initCDNUrlForLogin(done, text =>
        {
            reason = text;
            failed();
        })))
            throw new StartFault("初始化CDN地址失败", reason, mayPass: true);
    }

    static async Task _initClientConfigFromCDNAsync()
    {
        if (!await Outcome((done, failed) => Config.reqDownloadCDNConfig(done, failed, Latest)) || !Config.isDownloadSuc)
            throw new StartFault("下载客户端配置失败", mayPass: true);
    }

    async Task _checkClientUpdate()
    {
        if (!Config.isDownloadSuc)
            throw new StartFault("CDN配置未下载成功，无法检查客户端更新", mayPass: true);
        ZRGUIQueueMgr.instance.CloseRollBack();
        while (!await MayGoOn(Config.cdnLoginConfig)) { }
        ZRGUIQueueMgr.instance.OpenRollBack();
    }

    /// <summary>Asks as the policy for this client's version wants it. Who wants the new version is asked again when he is back.</summary>
    async Task<bool> MayGoOn(CDNLoginConfig config)
    {
        var version = config.newClientVersion.Replace('_', '.');
        switch (config.clientUpdateType)
        {
            case EClientUpdateType.FORCE:
                Report(573, "检查客户端更新-强制更新");
                await StartBox.Tell(Text("#1_forced_update_client_version_tip", version), "#1_forced_update");
                Report(574, "强制更新-玩家点击更新");
                break;
            case EClientUpdateType.PROMPT:
                Report(575, "检查客户端更新-非强制更新");
                if (!await StartBox.Choose(Text("#1_prompt_update_client_version_tip", version), "#1_prompt_update_cancel", "#1_prompt_update_ok"))
                {
                    Report(577, "非强制更新-玩家点击不更新");
                    return true;
                }
                Report(576, "非强制更新-玩家点击更新");
                break;
            default:
                Report(572, "检查客户端更新-无需更新");
                return true;
        }
        WebAddress.Open(config.newClientUpdateUrl);
        return false;
    }

    static async Task _initAreaIdAsync()
    {
        if (!await Outcome(Config.initAreaId))
            throw new StartFault("获取分区失败", mayPass: true);
    }

    async Task _initLoginServerUrlAsync()
    {
        if (await Outcome((done, failed) => Config.reqDownloadLoginServerUrl(_ => done(), failed, Config.areaId, true, Latest)))
            return;
        Report(651, "FAILED: 无法从CDN获取最新的login_server配置");
        if (string.IsNullOrEmpty(main.platInfo?.connectIp))
            throw new StartFault("获取登录服务器失败", mayPass: true);
    }

    async Task _initClientPlatformConfigAsync()
    {
        if (main.isUseSDK && !await Outcome((done, failed) => Config.reqDownloadClientPlatformConfig(_ => done(), failed, Config.areaId, true, Latest)))
            Log.Error("_initLoginServerUrlAsync 从CDN获取客户端平台信息失败");
    }

    /// <summary>Warns of a program that was put together wrongly; it may work all the same.</summary>
    static void _checkClientResVersion()
    {
        if (ClientVersionSetting.instance.ClientVersionInfo == null)
            _ = StartBox.Tell(StartBox.Say("客户端打包代码版本不一致！"), "#1_confirm");
    }

    static string Text(string key, params object?[] arguments) => TextTranslate.instance.getLanguage(key, arguments);
}
