/*
 * Keeps the last login platform as a setting text. A change sets LoginType before it calls
 * saveSetting, because the text is made from that property, and _initSettingStr turns such a text
 * back into it.
 */
namespace Client.Platform;

/// <summary>The platform that the player last logged in through.</summary>
public sealed class PTBSDKLocalSave() : _AKVBasicSettingInfo("ptbsdklocalsave")
{
    const string SDKLocalSaveSplit = "&sdklocalsave&";

    public static PTBSDKLocalSave instance => PTBSingleton<PTBSDKLocalSave>.instance;

    public EPTBAppLoginPlatformType LoginType { get; private set; }

    public event Action<EPTBAppLoginPlatformType>? LoginTypeDelegate;

    public void saveLoginType(EPTBAppLoginPlatformType _loginType)
    {
        LoginType = _loginType;
        saveSetting();
        LoginTypeDelegate?.Invoke(_loginType);
    }

    /// <summary>Forgets the platform, without telling the listeners.</summary>
    public void clear()
    {
        LoginType = EPTBAppLoginPlatformType.NONE;
        saveSetting();
    }

    protected override string _makeSettingStr() => LoginType + SDKLocalSaveSplit;

    protected override void _initSettingStr(string text)
    {
        if (text == "")
            return;
        // "GUEST&sdklocalsave&" splits into "GUEST" and an empty rest, so the first part is the
        // name.
        var name = text.Split(SDKLocalSaveSplit)[0];
        if (!Enum.TryParse<EPTBAppLoginPlatformType>(name, ignoreCase: true, out var type))
            Log.Error($"default Plat err: {name}");
        // After a name that doesn't parse, this is the enum's zero value.
        LoginType = type;
    }
}
