namespace Client.Remote;

/// <summary>What the content network has told this client so far.</summary>
public sealed class CDNLoginConfig
{
    public string? loginServerIp;
    public int loginServerPort;

    /// <summary>Where the resources lie.</summary>
    public List<string> cdnUrlRootList = [];

    /// <summary>One address for each of these roots.</summary>
    public List<string> gameAreaResCDNUrlList = [], gameResCDNUrlList = [], hotfixCDNUrlList = [], mendorCDNUrlList = [];

    /// <summary>The same on the servers that the network itself reads from.</summary>
    public List<string> gameAreaResRawUrlList = [], gameResRawUrlList = [], hotfixRawUrlList = [], mendorRawUrlList = [];

    public EClientUpdateType clientUpdateType;
    public string newClientVersion = "", newClientUpdateUrl = "";
    public int platformId;
    public string customerServiceURL = "", customerServiceEmail = "";
    public bool isOpenPHPAD;
    public string phpADUrl = "";
    public string? giftExchangeUrl;
    public List<string>? loginTypeList, chargeTypeList;
}
