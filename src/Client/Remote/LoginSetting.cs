namespace Client.Remote;

/// <summary>Where the game finds its servers on one platform.</summary>
public sealed class QXPlatLoginInfo
{
    public EQXPlatType platType;

    /// <summary>The login server, as long as no configuration from the content network names another.</summary>
    public string connectIp = "";
    public int port;

    /// <summary>The game server to begin with; 0 leaves the choice to the login server.</summary>
    public int serverId;

    public string platResURL = "", areaResURL = "", gameResURL = "", hotfixURL = "", mendorURL = "";

    /// <summary>Where the patches of tables lie; empty for beside the configuration.</summary>
    public string tablePatchURL = "";

    /// <summary>The public key of whoever may publish code, scripts and patches. Without one only what is packaged runs.</summary>
    public string packageKey = "";

    /// <summary>Where the configuration of the login is found; without any the server above is used as it stands.</summary>
    public List<string> cdnUrlForLoginList = [];

    /// <summary>Where the steps of the start are reported, and what the service signs them with.</summary>
    public string phpADDefaultURL = "", trackingSalt = "";

    /// <summary>What the service of gift codes signs its forms with.</summary>
    public string giftSalt = GiftForm.LocalSalt;
    public int channelId;

    /// <summary>Those of this machine, where the platform has none of its own.</summary>
    internal LocalServers? Local { get; private set; }

    /// <returns>Whether they are others than before.</returns>
    public bool PlayOn(LocalServers servers)
    {
        if (servers == Local)
            return false;
        Local = servers;
        connectIp = LocalServers.Address;
        port = servers.LoginPort;
        packageKey = servers.PackageKey;
        cdnUrlForLoginList = [servers.Content];
        return true;
    }
}

/// <summary>The platforms that the game was built for.</summary>
public sealed class LoginSetting
{
    const string AssetName = "login_setting";

    static readonly Static<LoginSetting> s_instance = new(Load);

    public List<QXPlatLoginInfo> platInfoList = [];
    public string extraPlatName = "";
    public QXPlatLoginInfo? extraPlatInfo;

    public static LoginSetting instance => s_instance.Value;

    /// <summary>Null where the game wasn't built for the platform.</summary>
    public QXPlatLoginInfo? Find(EQXPlatType platform) =>
        platform == EQXPlatType.EXTRA_PLAT ? extraPlatInfo : platInfoList.Find(info => info.platType == platform);

    static LoginSetting Load()
    {
        if (SettingAsset.Load<LoginSetting>(AssetName) is { } setting)
            return setting;
        Log.Error($"There is no global setting file at {AssetName}");
        return new();
    }
}

/// <summary>The login server, as the content network tells it for a platform and an area.</summary>
public sealed class LoginServerUrlInfo
{
    public string loginServerIp = "";
    public int loginServerPort;
    public string giftExchangeUrl = "";
}
