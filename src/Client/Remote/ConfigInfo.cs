namespace Client.Remote;

/// <summary>A configuration file of the content network. Fields are named as the files name them.</summary>
/// <param name="next_version">Leads to a newer file; null in the newest.</param>
public sealed record CommonCdnConfig<T>(string version, string? next_version, T? config);

/// <summary>What a version of the client is to know before it logs in.</summary>
public sealed class ConfigInfo
{
    /// <summary>Where the resources lie, separated by "||".</summary>
    public string? resUpdateCDNUrlRootList, resUpdateRawUrlRootList;

    /// <summary>Below each of these roots.</summary>
    public string? areaUpdatePath, gameUpdatePath, hotfixUpdatePath;

    public EClientUpdateType clientUpdateType;

    /// <summary>As in "0_6_52_0".</summary>
    public string? newClientVersion;

    public string? newClientUpdateUrl;
    public int platformId;
    public string? customerServiceURL, customerServiceEmail;

    /// <summary>Whether the steps of the start and the login are reported, and where to.</summary>
    public bool isOpenPHPAD;
    public string? phpADUrl;

    /// <summary>Below the same roots; there need be none.</summary>
    public string? mendorUpdatePath;

    public override string ToString() =>
        string.Join(", ", typeof(ConfigInfo).GetFields().Select(field => $"{field.Name}: {field.GetValue(this)}"));
}

/// <summary>What is to happen to clients of a version.</summary>
public enum EClientUpdateType { FORCE = 1, NO = 2, PROMPT = 3 }

/// <summary>The ways to log in and to pay that a platform offers.</summary>
public sealed class ClientPlatformConfig
{
    public List<string>? login, charge;
}

/// <summary>A function that is switched on, or off, for a range of client versions.</summary>
public sealed class ClientFunctionSwitchConfig
{
    public string id = "";
    public int is_open;
    public string min_version = "", max_version = "";
}
