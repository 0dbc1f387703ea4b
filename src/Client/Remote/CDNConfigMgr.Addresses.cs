namespace Client.Remote;

partial class CDNConfigMgr
{
    string? _cdnUrl, _root;
    bool _isOutdated;

    /// <summary>Where the game's resources are to be had; empty for nowhere.</summary>
    public string UseGameResUrl { get; private set; } = "";

    /// <summary>The root of all configurations; null until one has answered.</summary>
    public string? getCdnUrl() => _cdnUrl;

    public string getConnectServerIp() =>
        (_cdnUrl != null && !string.IsNullOrEmpty(cdnLoginConfig.loginServerIp) ? cdnLoginConfig.loginServerIp : PlatInfo?.connectIp) ?? "";

    public int getConnectServerPort() =>
        _cdnUrl != null && cdnLoginConfig.loginServerPort != 0 ? cdnLoginConfig.loginServerPort : PlatInfo?.port ?? 0;

    /// <summary>The server that was last played on there.</summary>
    public int getConnectServerId() =>
        _cdnUrl != null && GameSetting.instance.getServerIdByIp(getConnectServerIp()) is not 0 and var last
            ? last
            : PlatInfo?.serverId ?? 0;

    public string getGameAreaResUrl() => Chosen(cdnLoginConfig.gameAreaResCDNUrlList) ?? PlatInfo?.areaResURL ?? "";
    public string getGameResUrl() => Chosen(cdnLoginConfig.gameResCDNUrlList) ?? PlatInfo?.gameResURL ?? "";
    public string getHotfixUrl() => Chosen(cdnLoginConfig.hotfixCDNUrlList) ?? PlatInfo?.hotfixURL ?? "";
    public string getMendorUrl() => Chosen(cdnLoginConfig.mendorCDNUrlList) ?? PlatInfo?.mendorURL ?? "";

    /// <summary>0 until a configuration tells it.</summary>
    public int getPlatformId() => cdnLoginConfig.platformId;

    /// <summary>Area, server and platform.</summary>
    public string getDebugInfo() => $"{areaId}.{getConnectServerId()}.{getPlatformId()}";

    /// <summary>Whether steps are reported.</summary>
    public bool getIsOpenPHPAD() => isDownloadSuc ? cdnLoginConfig.isOpenPHPAD : GameSetting.instance.isOpenPHPAD;

    public string getPHPADUrl() => cdnLoginConfig.phpADUrl;
    public string? getgiftExchangeUrl() => cdnLoginConfig.giftExchangeUrl;

    /// <summary>Adds the ways to log in.</summary>
    public void getLoginTypeList(List<string> list) => list.AddRange(cdnLoginConfig.loginTypeList ?? []);

    /// <summary>
    /// All files come from one root: the one that answered, or one of them at random until that is known. Otherwise files
    /// that belong together could come from different versions.
    /// </summary>
    string? Chosen(List<string> addresses)
    {
        var roots = cdnLoginConfig.cdnUrlRootList;
        if (_cdnUrl == null || addresses.Count == 0)
            return null;
        if (_root == null || !roots.Contains(_root))
            _root = roots[Random.Shared.Next(roots.Count)];
        return addresses[roots.IndexOf(_root)];
    }
}
