namespace Client.Platform;

/// <summary>
/// The services of the platform that the game runs on: accounts, device, tracking. Where there are none, everything
/// answers its default, and what was asked for fails.
/// </summary>
public sealed class QXSDKMgr : PTBSingleton<QXSDKMgr>
{
    /// <summary>Whether this build logs in through the platform.</summary>
    public bool isUseSDK => QXGame.instance.mainCamera?.isUseSDK == true;

    public bool isInitSDK => false;

    public void initSDK(Action? onSucceed, Action? onFailed) => Refuse(onFailed);

    public string? getDeviceId() => null;
    public string? getDeviceCountryCode() => null;
    public string? getDeviceType() => null;
    public string? getDeviceOs() => null;
    public string? getAppkey() => null;
    public string? getNetworkCode() => null;
    public string? getNetworkType() => null;
    public long getCPUMaxFrequency() => 0;
    public long getCPUMinFrequency() => 0;
    public bool isNotchScreen() => false;
    public bool isPermissionGranted(IReadOnlyList<string> permissions) => true;
    public void requestPermission(IReadOnlyList<string> permissions, Action<bool>? callback) => callback?.Invoke(false);
    public Dictionary<string, string>? getPluginExtraInfo(string type) => null;

    /// <summary>Null where no platform tells one.</summary>
    public RegionInfo? getCurrentArea() => null;

    public void chooseArea(string region, Action? onSucceed, Action? onFailed) => Refuse(onFailed);

    public string? getUserToken() => null;
    public string? getCurrentLoginType() => null;
    public void loginByDeviceId(Action? onSucceed, Action? onFailed) => Refuse(onFailed);
    public void loginByFacebook(Action? onSucceed, Action? onFailed) => Refuse(onFailed);
    public void loginByGoogle(Action? onSucceed, Action? onFailed) => Refuse(onFailed);
    public void loginByVk(Action? onSucceed, Action? onFailed) => Refuse(onFailed);
    public void loginByGameCenter(Action? onSucceed, Action? onFailed) => Refuse(onFailed);
    public void getBindingList(Action<List<string>?>? onSucceed, Action? onFailed) => Refuse(onFailed);
    public void bindFacebook(Action? onSucceed, Action? onFailed) => Refuse(onFailed);
    public void bindGoogle(Action? onSucceed, Action? onFailed) => Refuse(onFailed);
    public void bindVk(Action? onSucceed, Action? onFailed) => Refuse(onFailed);
    public void bindGameCenter(Action? onSucceed, Action? onFailed) => Refuse(onFailed);
    public void unBind(string platform, Action? onSucceed, Action? onFailed) => Refuse(onFailed);

    /// <summary>Tells all services that follow how players come along.</summary>
    public void doMonitor(string trackName, object data)
    {
        foreach (var type in (ReadOnlySpan<string>)["appsflyer", "facebook", "firebase"])
            doMonitor(type, trackName, "", data);
    }

    /// <param name="data">Written as JSON.</param>
    public void doMonitor(string type, string trackName, string trackId, object data) => Refuse(null);

    public void showFAQ(FAQInfo? info, Action? onFail) => Refuse(null);

    static void Refuse(Action? onFailed)
    {
        if (_AKVMonoMain.instance is { showDebugOutput: true })
            Log.Info("QXSDK-------------------------未使用SDK");
        onFailed?.Invoke();
    }
}

public sealed record RegionInfo(string RegionName, int RegionId);

/// <summary>Who asks for help, for the pages that give it.</summary>
public sealed class FAQInfo
{
    public string StaffFlag = "", Uid = "", RoleName = "", RoleId = "", ServerId = "", Vip = "", Recharge = "";
    public string Language = "", Title = "", ShowId = "";
}
