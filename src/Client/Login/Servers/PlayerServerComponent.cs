namespace Client.Login;

/// <summary>The game servers of an area, and on which of them the account has players.</summary>
[PlayerComponent(EPlayerCompType.SERVER, "serverComponent")]
public sealed partial class PlayerServerComponent : _AZRBasicPlayerComponent
{
    const int GroupSize = 10, MostCharacters = 3;

    List<ServerData> _servers = [];
    List<SYS_AccountCharInfo> _characters = [];
    Query? _query;

    /// <summary>One question. A later one takes its place, and late answers then reach nobody.</summary>
    sealed record Query(Action<string> Done, Action Failed);

    /// <summary>The server that the player is on; null if it isn't in the last list.</summary>
    public ServerInfo? curServerInfo { get; private set; }

    /// <returns>Null if they can't be had.</returns>
    public Task<ServerChoice?> FindServers(int areaId)
    {
        var found = new TaskCompletionSource<ServerChoice?>();
        reqGetCharacterList(areaId, version => reqDownloadServerList(
            areaId, groups => found.TrySetResult(new(curServerInfo, getCharInfoList(), groups)), Fail, version), Fail);
        return found.Task;

        void Fail() => found.TrySetResult(null);
    }

    /// <summary>Asks the login server of the area for the account's characters.</summary>
    /// <param name="onSuc">Told the version of the server list that belongs to them.</param>
    public void reqGetCharacterList(int areaId, Action<string> onSuc, Action onFail)
    {
        // What an earlier question still brings belongs to another area.
        ZRLSClientListener.Leave();
        if (_query != null)
            Fail(_query);
        var query = new Query(onSuc, onFail);
        _query = query;
        CDNConfigMgr.instance.reqDownloadLoginServerUrl(address =>
        {
            if (query == _query)
                Ask(query, address);
        }, () =>
        {
            Log.Error("获取登录服务器失败，获取角色列表失败");
            Fail(query);
        }, areaId, false, "latest");
    }

    public void retCharacterList(string? serverTag, List<SYS_AccountCharInfo>? charList)
    {
        if (charList == null)
            return;
        _characters = charList;
        var query = _query;
        _query = null;
        query?.Done(serverTag ?? "");
    }

    /// <summary>Hands over the servers, the newest first, in groups of ten.</summary>
    public void reqDownloadServerList(int areaId, Action<List<List<ServerInfo>>>? onDownSucCallBack, Action? onFailed, string version)
    {
        var config = CDNConfigMgr.instance;
        CDNCommonDownloadMgr<List<ServerData>>.instance.reqCommonDownload(
            file => onDownSucCallBack?.Invoke(setServerInfoList(file.config!)),
            onFailed, $"{config.getCdnUrl()}/server_list/{config.getPlatformId()}/{areaId}", version);
    }

    public List<List<ServerInfo>> setServerInfoList(List<ServerData> serverDataList)
    {
        _servers = serverDataList;
        var own = ZRPlayer.instance.playerInfo.CID;
        var servers = serverDataList
            .Select(data => new ServerInfo(data) { Cid = _characters.Find(character => character.serverId == data.serverId)?.cid ?? 0 })
            .OrderByDescending(static server => server.ServerId).ToList();
        curServerInfo = servers.Find(server => server.IsHaveActor && server.Cid == own);
        // The first group holds what the full ones leave over.
        var first = servers.Count % GroupSize;
        return
        [
            .. servers.Take(first).Chunk(GroupSize).Concat(servers.Skip(first).Chunk(GroupSize)).Select(static group => group.ToList()),
        ];
    }

    /// <summary>The characters that were played last.</summary>
    public List<SYS_AccountCharInfo> getCharInfoList() =>
        [.. _characters.OrderByDescending(static character => character.update_time).Take(MostCharacters)];

    public string? getServerNameByServerId(long id) => _servers.Find(server => server.serverId == id)?.serverName;

    public EServerOnlineState getServerStateByServerId(long id) =>
        _servers.Find(server => server.serverId == id)?.onlineState ?? EServerOnlineState.CLOSED;

    protected override void _discard() => _query = null;

    [Listen(WinMsgType.ON_GET_CHARACTER_LIST_FAILED)]
    void OnFailed()
    {
        if (_query != null)
            Fail(_query);
    }

    /// <summary>Tells the platform where the player is at home.</summary>
    internal static void ChooseArea()
    {
        if (GRefdataCoreMgr.instance.serverAreaRefCore.getRef(CDNConfigMgr.instance.areaId) is { } area)
            QXSDKMgr.instance.chooseArea(area.sdk_name, null, null);
    }

    void Ask(Query query, LoginServerUrlInfo address)
    {
        if (QXSDKMgr.instance.isUseSDK)
        {
            ChooseArea();
            SDKLoginMgr.instance.Login(
                () => QXTask.doInNextUpdate(() => Connect("", QXSDKMgr.instance.getUserToken())),
                () =>
                {
                    Log.Error("SDK登录失败，获取角色列表失败");
                    Fail(query);
                });
        }
        else if (ZRAccountMgr.instance.getAccountInfo(ZRAccountMgr.instance.User) is { } account)
            Connect(account.userName, account.password);
        else
            Fail(query);

        void Connect(string user, string? password)
        {
            if (query == _query)
                ZRLSClientListener.login(
                    address.loginServerIp, address.loginServerPort, GStageLogin.ClientType, user, password, LoginWords.CharacterList);
        }
    }

    void Fail(Query query)
    {
        if (query != _query)
            return;
        _query = null;
        query.Failed();
    }
}
