namespace Client.Platform;

/// <summary>A platform to log in through, as players see it and as the web services name it.</summary>
public sealed class PTBSDKLoginPlatformInfo
{
    public EPTBAppLoginPlatformType loginType { get; private set; }
    public PSpriteIndex? loginIcon { get; private set; }
    public string? loginName { get; private set; }
    public string? adfrom1 { get; private set; }
    public string? adfrom2 { get; private set; }
    public bool isUseGameTokenAutoLogin { get; private set; }

    /// <returns>False for one that the game wasn't packed with, which changes nothing.</returns>
    public bool initLoginPlatformInfo(EPTBAppLoginPlatformType _loginType)
    {
        if (PTBPRefCoreMgr.instance.appLoginPlatformMap.Demand((long)_loginType) is not { } row)
            return false;
        var data = PTBSDKDataMgr.instance;
        var isPlain =
            data.deviceOSTye == EPTBDeviceOSType.Android
            || data.packageName != "" && data.packageName == PlatformSetting.instance.ownPackageName;
        loginType = _loginType;
        loginIcon = row.icon;
        loginName = Text(row.name);
        var source = isPlain ? row.adfrom : $"{data.deviceOSTye}_{row.adfrom}";
        adfrom1 = _loginType == EPTBAppLoginPlatformType.GUEST ? "guest" : source;
        adfrom2 = $"{data.channel}_{data.deviceOSTye}_{row.adfrom}";
        isUseGameTokenAutoLogin = row.isUseGameTokenAutoLogin;
        return true;
    }
}

/// <summary>A platform to pay through.</summary>
public sealed class PTBSDKPayPlatformInfo
{
    public EPTBAppPayPlatformType payType { get; private set; }

    /// <returns>Whether the game was packed with it.</returns>
    public bool initPayPlatformInfo(EPTBAppPayPlatformType _payType)
    {
        payType = _payType;
        if (PTBPRefCoreMgr.instance.appPayPlatformMap.Demand((long)_payType) != null)
            return true;
        Log.Error($"获取支付平台信息失败，原因：在随包资源APP表里面找不到该{_payType}平台数据");
        return false;
    }
}
