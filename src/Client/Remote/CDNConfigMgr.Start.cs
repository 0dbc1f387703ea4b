namespace Client.Remote;

partial class CDNConfigMgr
{
    /// <summary>Chooses the first root of the platform's list that answers.</summary>
    /// <param name="onFailed">Gets the reason.</param>
    public async void initCDNUrlForLogin(Action? onComplete, Action<string>? onFailed)
    {
        var checker = new CDNChecker($"/client_config/common/{ClientId}/{System}/latest.txt");
        checker.addCheckURL(PlatInfo?.cdnUrlForLoginList ?? []);
        if (!await checker.checkURL())
        {
            onFailed?.Invoke("获取cdn地址超时,后台未配置对应版本");
            return;
        }
        _cdnUrl = checker.recordURL;
        EvenTrackingListener.instance.sendStepReport(502, $"设置最终使用的cdn{_cdnUrl}", true);
        onComplete?.Invoke();
    }

    /// <summary>Finds out the area, unless it is known from an earlier start.</summary>
    public async void initAreaId(Action? onComplete, Action? onFailed)
    {
        if (areaId == -1)
        {
            var areas = isDownloadSuc ? await CdnFile.Read<Dictionary<string, int>>($"{_cdnUrl}/area_map/{getPlatformId()}", "area_map") : null;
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
            Log.Error("[CDN]CDNResMgr----------获取资源cdn地址超时");
            onFailed?.Invoke();
            return;
        }
        _root = checker.recordURL;
        UseGameResUrl = SettingFunc.getGameResUpdateURL(getGameResUrl());
        onComplete?.Invoke();
    }

    static bool TryFind(Dictionary<string, int> areas, out int area) =>
        areas.TryGetValue(QXSDKMgr.instance.getCurrentArea()?.RegionName ?? "", out area) || areas.TryGetValue("default", out area);
}
