namespace Client.Remote;

partial class CDNConfigMgr
{
    /// <summary>How long a root may take to show that it is there.</summary>
    static readonly TimeSpan s_patience = TimeSpan.FromSeconds(5);

    /// <summary>Chooses the first root of the platform's list that answers.</summary>
    /// <param name="onFailed">Gets the reason.</param>
    public async void initCDNUrlForLogin(Action? onComplete, Action<string>? onFailed)
    {
        _cdnUrl = await FirstToAnswer(PlatInfo?.cdnUrlForLoginList ?? [], $"/client_config/common/{ClientId}/{System}/latest.txt");
        if (_cdnUrl == null)
        {
            onFailed?.Invoke("获取cdn地址超时,后台未配置对应版本");
            return;
        }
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

    /// <summary>Chooses the first root of the resources that answers.</summary>
    public async void checkCdnGameResUpdateUrl(Action? onComplete, Action? onFailed)
    {
        UseGameResUrl = "";
        var roots = cdnLoginConfig.cdnUrlRootList;
        // Most often the first is there, and the others are spared.
        if (await FirstToAnswer(roots.Take(1), "/check") is not { } root && (root = await FirstToAnswer(roots.Skip(1), "/check")) == null)
        {
            Log.Error("[CDN]CDNResMgr----------获取资源cdn地址超时");
            onFailed?.Invoke();
            return;
        }
        _root = root;
        UseGameResUrl = SettingFunc.getGameResUpdateURL(getGameResUrl());
        onComplete?.Invoke();
    }

    static bool TryFind(Dictionary<string, int> areas, out int area) =>
        areas.TryGetValue(QXSDKMgr.instance.getCurrentArea()?.RegionName ?? "", out area) || areas.TryGetValue("default", out area);

    /// <summary>Asks all at once; among those that answer, the order decides.</summary>
    static async Task<string?> FirstToAnswer(IEnumerable<string> roots, string file)
    {
        var answers = roots.Select(root => (Root: root, Answer: PTBPHPAccessToolByHttpGet.instance.CreateGetHttpResponse(root + file, patience: s_patience))).ToList();
        foreach (var (root, answer) in answers)
            if (await answer != null)
                return root;
        return null;
    }
}
