/*
 * Lets the player pick an area, a group and a server, or a character directly, and logs in there.
 * Open loads the choice through PlayerServerComponent and opens the window with it, where setInfo
 * fills the grids and the text. Choosing another area asks first, loads that area's servers and
 * comes back to setInfo. Confirming a server or clicking a character ends in LogInTo, which finds
 * the area's login server, stores area and server and logs in anew. _selected and _area hold the
 * choice until then, and _isBusy keeps a second action out while a download runs.
 */
namespace Client.Login;

[Binding("gui/game_gui.qpk", "prefab_player_switch_server")]
public sealed class GGUIMonoPlayerSettingChangeServer : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnConfirm;
    public Label texSelectServer;
    public GGUIMonoPlayerSettingChangeServerTabContainer monoServerTabContainer;
    public GGUIMonoPlayerSettingChangeServerGroupGrid monoServerGroupGrid;
    public GGUIMonoPlayerSettingChangeServerListGrid monoServerListGrid;
    public GGUIMonoPlayerSettingChangeServerCharContainer monoServerCharContainer;
    public SceneObject goLoading;
}

/// <summary>Takes the player to another server, or to another character of the account, by a new login.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndPlayerSettingChangeServer : _A_GGUI_Wnd<GGUIMonoPlayerSettingChangeServer>
{
    [Part("monoServerTabContainer", Selects = Selects.One)] GGUIWndPlayerSettingChangeServerTabContainer _areas;
    [Part("monoServerGroupGrid", Selects = Selects.One)] GGUIWndPlayerSettingChangeServerGroupGrid _groupGrid;
    [Part("monoServerListGrid", Selects = Selects.One)] GGUIWndPlayerSettingChangeServerListGrid _serverGrid;
    [Part("monoServerCharContainer")] GGUIWndPlayerSettingChangeServerCharContainer _characterList;

    /// <summary>
    /// At most the three characters played last, as PlayerServerComponent hands them over.
    /// </summary>
    List<SYS_AccountCharInfo> _characters = [];
    ServerInfo? _selected;
    /// <summary>
    /// The area whose servers are shown. After a switch it differs from the configuration's areaId,
    /// until LogInTo stores it there.
    /// </summary>
    int _area;
    bool _isBusy;

    static PlayerServerComponent Servers => ZRPlayer.instance.serverComponent;

    /// <summary>Asks for the servers of the player's area and shows them.</summary>
    public static async Task Open()
    {
        GGUIAddSceneReconnecting.instance.enterScene();
        var choice = await Servers.FindServers(CDNConfigMgr.instance.areaId);
        GGUIAddSceneReconnecting.instance.quitScene();
        // Both may be null: then no server is selected, the text stays empty and confirming does
        // nothing.
        if (choice != null)
            new GQueueAddNodePlayerSettingChangeServer((choice.Current ?? Last(choice))!, choice.Characters, choice.Groups).Open();
        else
            Tell("#1_get_data_failed", null);
    }

    /// <summary>The server that was played last. Players who aren't in yet begin with it.</summary>
    static ServerInfo? Last(ServerChoice choice)
    {
        var last = GameSetting.instance.getServerIdByIp(CDNConfigMgr.instance.getConnectServerIp());
        return choice.Groups.SelectMany(static group => group).FirstOrDefault(server => server.ServerId == last);
    }

    [Node("GQueueAddNodePlayerSettingChangeServer")]
    public void setInfo(ServerInfo? curServerInfo, List<SYS_AccountCharInfo> charInfoList, List<List<ServerInfo>> serverGroupList)
    {
        // Set before ShowGroup, which marks this server in the list. The first group is opened
        // even if the server is in another; then no row is marked, but the server stays selected.
        _selected = curServerInfo;
        _characters = charInfoList;
        _groupGrid.Show(serverGroupList);
        _groupGrid.SetSelection(serverGroupList.Take(1));
        ShowGroup(serverGroupList.FirstOrDefault() ?? []);
        _characterList.Show(_characters);
        ShowSelected();
    }

    protected override void _onWndInitDoneQX()
    {
        // Refuses in any case, so a click alone doesn't move the tab. SwitchTo moves it, after the
        // player has agreed.
        _areas.CanSelect = area =>
        {
            AskForArea((int)area.id);
            return false;
        };
        _serverGrid.CanSelect = _ => !_isBusy;
    }

    protected override void _onShowWndQX()
    {
        SetBusy(false);
        _area = CDNConfigMgr.instance.areaId;
        _areas.Show(GRefdataCoreMgr.instance.serverAreaRefCore.refList);
        _areas.setSelect(_area);
        _areas.scrollMoveToSelect();
        ShowSelected();
    }

    protected override void _onHideWndQX() => SetBusy(false);

    protected override void _onDiscard()
    {
        // The question for another area's characters may have led it there.
        if (QXSDKMgr.instance.isUseSDK)
            PlayerServerComponent.ChooseArea();
    }

    [Click]
    void btnConfirm()
    {
        if (_selected == null || _isBusy)
            return;
        // The order counts: a server that isn't open is refused first, unless isWhite is set, then
        // the character being played. A server with one of the listed characters is entered at
        // once, any other after a question.
        if (_selected.ServerOnlineState != EServerOnlineState.OPEN && !GameSetting.instance.isWhite)
            CenterTip.Show("#1_server_is_under_maintenance");
        else if (_selected.IsHaveActor && _selected.Cid == ZRPlayer.instance.playerInfo.CID)
            CenterTip.Show("#1_is_in_current_server");
        else if (_characters.Exists(character => character.serverId == _selected.ServerId))
            LogInTo(_selected.ServerId);
        else
            Ask("#1_server_change_char_tip", () => LogInTo(_selected.ServerId));
    }

    [Chosen(nameof(_groupGrid))]
    void ShowGroup(List<ServerInfo> group)
    {
        _serverGrid.setInfo(group);
        _serverGrid.setSelectById(_selected?.ServerId);
    }

    [Chosen(nameof(_serverGrid))]
    void Select(ServerInfo server)
    {
        _selected = server;
        ShowSelected();
    }

    void ShowSelected()
    {
        var area = GRefdataCoreMgr.instance.serverAreaRefCore.getRef(_area)?.name ?? "";
        wnd.texSelectServer.Text = _selected == null ? "" : Text("#1_server_area_select", area, _selected.ServerName);
    }

    [Click(nameof(_characterList))]
    void Play(SYS_AccountCharInfo character)
    {
        if (_isBusy)
            return;
        // A server that isn't in the last list counts as CLOSED, so its character is refused too,
        // unless isWhite is set.
        if (Servers.getServerStateByServerId(character.serverId) == EServerOnlineState.OPEN || GameSetting.instance.isWhite)
            LogInTo(character.serverId);
        else
            CenterTip.Show("#1_server_is_under_maintenance");
    }

    void AskForArea(int area)
    {
        if (!_isBusy)
            Ask("#1_setting_switch_area_server_tip", () => scope.Run(() => SwitchTo(area)));
    }

    async Task SwitchTo(int area)
    {
        SetBusy(true);
        _areas.setSelect(area);
        var choice = await scope.Of(Servers.FindServers(area));
        SetBusy(false);
        if (choice == null)
        {
            Log.Error("下载服务器列表信息失败");
            Tell("#1_get_data_failed", () => _areas.setSelect(_area));
            return;
        }
        // Changed only after the list has come. Until then it keeps the old area, to which a
        // failure moves the tab back.
        _area = area;
        setInfo(choice.Current, choice.Characters, choice.Groups);
    }

    void LogInTo(long server)
    {
        SetBusy(true);
        var config = CDNConfigMgr.instance;
        var area = _area;
        // Both outcomes lead on to the login server, so a failed platform configuration doesn't
        // stop the change. The area is captured above, which keeps the later callbacks to the same
        // one.
        if (QXSDKMgr.instance.isUseSDK)
            config.reqDownloadClientPlatformConfig(_ => FindLoginServer(), FindLoginServer, area, true, "latest");
        else
            FindLoginServer();

        void FindLoginServer() => config.reqDownloadLoginServerUrl(_ =>
        {
            // Until here the login stays where it was.
            config.areaId = area;
            // Has to come before relogin, since the next login looks up the server kept under this
            // address. The address is read after areaId has been set.
            GameSetting.instance.setServerId(config.getConnectServerIp(), (int)server, Servers.getServerNameByServerId(server) ?? "");
            _doQuitNode();
            QXGame.instance.relogin(true);
        }, () =>
        {
            Log.Error($"获取区域{area}登录服务器ip失败！");
            SetBusy(false);
            Tell("#1_get_data_failed", null);
        }, area, true, "latest");
    }

    void SetBusy(bool isBusy) => _isBusy = wnd.goLoading.Active = isBusy;

    static void Tell(string key, Action? then)
    {
        MesMgr.instance.showOneBtnMes(Text(key), Text("#1_confirm"), then);
    }

    static void Ask(string key, Action then)
    {
        MesMgr.instance.showTwoBtnMes(Text(key), Text("#1_cancel"), null, Text("#1_ok"), then);
    }
}
