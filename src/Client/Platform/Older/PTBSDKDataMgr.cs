namespace Client.Platform;

public enum EPTBDeviceOSType { PC, Android, IOS }

public enum EPTBLocalPushContentType
{
    NONE, ALL, ACTIVITY_OPEN, ACTIVITY_OVER, SEASON_OVER, SEASON_NEW, DAILY_SHOP_REFRESH, GUILD_DONATE, DAILY_TASK,
}

/// <summary>What the older way to the platform tells of the device.</summary>
public sealed record PTBSDKReturn_SDKConfig
{
    public string? udid, osVersion, deviceModel, macAddress, networkCode, networkType, deviceResolution, language, totalMemory;
    public string? maxCpuFrequence, minCpuFrequence;
    public int numCores, clientVersion;
    public bool isShowLoginBtn;
}

/// <summary>What is known of the platform by the older way to it.</summary>
public sealed partial class PTBSDKDataMgr : PTBSingleton<PTBSDKDataMgr>
{
    /// <summary>The web services know no client of another kind.</summary>
    public EPTBDeviceOSType deviceOSTye { get; set; } = EPTBDeviceOSType.Android;

    public string? channel { get; set; }
    public string packageName { get; set; } = "";
    public PTBSDKReturn_SDKConfig? sdkconfig { get; set; }

    /// <summary>The platform asks players itself whether they want to leave.</summary>
    public bool isHaveSDKExitTipBox { get; set; }

    public EPTBAppLoginPlatformType nowLoginType => PTBSDKLocalSave.instance.LoginType;

    public bool isUseSDK() => QXSDKMgr.instance.isUseSDK;
}
