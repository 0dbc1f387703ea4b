namespace Client.Remote;

partial class CDNConfigMgr
{
    /// <summary>Chooses the first root of the platform's list that answers.</summary>
    /// <param name="onFailed">Gets the reason.</param>
    public async void initCDNUrlForLogin(Action? onComplete, Action<string>? onFailed)
    {
        var checker = new CDNChecker($"/client_config/common/{ClientId}/{System}/latest.txt");
        checker.addCheckURL(PlatInfo?.cdnUrlForLoginList ?? []);
        if (!await checker.checkURL(sparesOthers: false))
        {
            Log.Error("[CDN]CDNConfigMgr----------获取cdn地址超时");
            onFailed?.Invoke("获取cdn地址超时,后台未配置对应版本");
            return;
        }
        _cdnUrl = checker.recordURL;
        EvenTrackingListener.instance.sendStepReport(502, $"设置最终使用的cdn{_cdnUrl}", true);
        onComplete?.Invoke();
    }

    /// <summary>
    /// The servers of this machine may be elsewhere once they were started again, and then all that was learnt from them has to be
    /// learnt anew.
    /// </summary>
    /// <returns>False where they can't be reached.</returns>
    public async Task<bool> FollowServers()
    {
        if (PlatInfo is not { Local: not null } platform)
            return true;
        try
        {
            var servers = await LocalServers.Find();
            _isOutdated |= platform.PlayOn(servers);
        }
        catch (Exception fault)
        {
            // Not only where files fail: the program itself may have been moved while it runs.
            Log.Warning($"The local realm: {fault.Message}");
            return false;
        }
        if (_isOutdated)
            _isOutdated = !(await Succeeds((done, failed) => initCDNUrlForLogin(done, _ => failed()))
                && await Succeeds((done, failed) => reqDownloadCDNConfig(done, failed, "latest"))
                && await Succeeds((done, failed) => reqDownloadLoginServerUrl(_ => done(), failed, areaId, true, "latest")));
        return !_isOutdated;

        static Task<bool> Succeeds(Action<Action, Action> step)
        {
            var end = new TaskCompletionSource<bool>();
            step(() => end.SetResult(true), () => end.SetResult(false));
            return end.Task;
        }
    }

    /// <summary>Finds out the area, unless it is known from an earlier start.</summary>
    public async void initAreaId(Action? onComplete, Action? onFailed)
    {
        if (areaId == -1)
        {
            var areas = isDownloadSuc ? await ReadAreas($"{_cdnUrl}/area_map/{getPlatformId()}") : null;
            if (areas == null || !TryFind(areas, out var area))
            {
                onFailed?.Invoke();
                return;
            }
            areaId = area;
        }
        onComplete?.Invoke();
    }

    /// <summary>
    /// Chooses the first root of the resources that answers. Without a content network they come from the platform's own
    /// address, if it has one.
    /// </summary>
    public async void checkCdnGameResUpdateUrl(Action? onComplete, Action? onFailed)
    {
        if (_cdnUrl == null)
        {
            UseGameResUrl = getGameResUrl() is { Length: > 0 } configured ? SettingFunc.getGameResUpdateURL(configured) : "";
            onComplete?.Invoke();
            return;
        }
        UseGameResUrl = "";
        var checker = new CDNChecker("/check");
        checker.addCheckURL(cdnLoginConfig.cdnUrlRootList);
        if (!await checker.checkURL())
        {
            Log.Error(cdnLoginConfig.cdnUrlRootList.Count > 1
                ? "[CDN]CDNResMgr----------获取资源cdn地址超时" : "[CDN]CDNConfigMgr----------获取资源cdn数据错误 exception:no other root is left");
            EvenTrackingListener.instance.sendStepReport(722, "全部资源CDN都挂了", true);
            onFailed?.Invoke();
            return;
        }
        _root = checker.recordURL;
        UseGameResUrl = SettingFunc.getGameResUpdateURL(getGameResUrl());
        EvenTrackingListener.instance.sendStepReport(721, $"设置最终使用的REScdn:{UseGameResUrl}", true);
        onComplete?.Invoke();
    }

    static async Task<Dictionary<string, int>?> ReadAreas(string folder)
    {
        const string Failure = "[CDN]CDNConfigMgr----------_getVersionListFromCDN";
        if (await CdnFile.ReadText(folder, "area_map") is { } text)
            return CdnFile.Parse<Dictionary<string, int>>(text, _ => $"{Failure} CDN数据格式错误\n{text}");
        Log.Error($"{Failure} 获取AreaId失败 response == null Url:{folder}/area_map.txt");
        return null;
    }

    /// <summary>An area is kept for good, so a region that the platform can't tell just now doesn't count as the default.</summary>
    static bool TryFind(Dictionary<string, int> areas, out int area)
    {
        const string Default = "default";
        area = 0;
        var region = QXSDKMgr.instance.isUseSDK ? QXSDKMgr.instance.getCurrentArea()?.RegionName : Default;
        return region != null && (areas.TryGetValue(region, out area) || areas.TryGetValue(Default, out area));
    }
}
