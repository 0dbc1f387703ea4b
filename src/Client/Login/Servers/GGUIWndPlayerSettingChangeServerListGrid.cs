namespace Client.Login;

public sealed class GGUIMonoPlayerSettingChangeServerListGrid : _TKVCNVMonoGridWnd<GGUIMonoPlayerSettingChangeServerListGridItem>;

public sealed class GGUIMonoPlayerSettingChangeServerListGridItem : _TKVCNVMonoGridItem
{
    public SceneObject btnClick;
    public Label texServerName;

    /// <summary>One of them tells how the server is.</summary>
    public SceneObject goNew, goBusy, goRecommend, goNormal, goClose, goTest;

    /// <summary>The account has a player there.</summary>
    public SceneObject goHaveActor;

    public SceneObject goSelect;
}

/// <summary>The servers of a group.</summary>
[Window]
public sealed partial class GGUIWndPlayerSettingChangeServerListGrid
    : _A_GGUI_Grid_SWnd<GGUIMonoPlayerSettingChangeServerListGridItem, GGUIMonoPlayerSettingChangeServerListGrid, GGUIWndPlayerSettingChangeServerListGridItem>
{
    List<ServerInfo> _servers = [];
    long _selected = -1;

    public event Action<ServerInfo>? onServerItemClick;

    /// <summary>Servers that are being tried out are shown to testers only.</summary>
    public void setInfo(IEnumerable<ServerInfo> serverList)
    {
        _servers = [.. serverList.Where(static server => server.ServerOnlineState != EServerOnlineState.TEMP_CLOSED || GameSetting.instance.isWhite)];
        setItemCount(_servers.Count);
        moveToTop();
    }

    /// <param name="id">-1 for none.</param>
    public void setSelectById(long id)
    {
        _selected = id;
        forceRefreshAllItem();
    }

    protected override void _refreshItemwnd(GGUIWndPlayerSettingChangeServerListGridItem itemWindow, int index)
    {
        if (index < _servers.Count)
            itemWindow.setInfo(_servers[index], _servers[index].ServerId == _selected);
    }

    protected override GGUIWndPlayerSettingChangeServerListGridItem _createItemWnd(GGUIMonoPlayerSettingChangeServerListGridItem itemView) =>
        new(itemView) { Clicked = server => onServerItemClick?.Invoke(server) };
}

[Window]
public sealed partial class GGUIWndPlayerSettingChangeServerListGridItem : _A_GGUI_GridItem_SWnd<GGUIMonoPlayerSettingChangeServerListGridItem>
{
    (SceneObject State, Label Word, Color Ink)[] _states = [];
    ServerInfo? _server;

    public Action<ServerInfo>? Clicked { get; init; }

    public void setInfo(ServerInfo server, bool isSelected)
    {
        _server = server;
        wnd.texServerName.Text = server.ServerName;
        var now = StateOf(server);
        foreach (var (state, word, ink) in _states)
        {
            state.Active = state == now;
            // The name is written as the word beside it.
            if (state == now)
                wnd.texServerName.Color = word.Color = isSelected ? Color.White : ink;
        }
        (wnd.goHaveActor.Active, wnd.goSelect.Active) = (server.IsHaveActor, isSelected);
    }

    protected override void _onWndInitDone() =>
        _states = [.. from state in (SceneObject[])[wnd.goNew, wnd.goBusy, wnd.goRecommend, wnd.goNormal, wnd.goClose, wnd.goTest]
            let word = state.GetInChildren<Label>(includeInactive: true)[0]
            select (state, word, word.Color)];

    SceneObject StateOf(ServerInfo server) => (server.ServerOnlineState, server.ServerShowState) switch
    {
        (EServerOnlineState.OPEN, EServerShowState.NEW) => wnd.goNew,
        (EServerOnlineState.OPEN, EServerShowState.RECOMMEND) => wnd.goRecommend,
        (EServerOnlineState.OPEN, EServerShowState.NORMAL) => wnd.goNormal,
        (EServerOnlineState.OPEN, _) => wnd.goBusy,
        (EServerOnlineState.TEMP_CLOSED, _) => wnd.goTest,
        _ => wnd.goClose,
    };

    [Click]
    void btnClick()
    {
        if (_server != null)
            Clicked?.Invoke(_server);
    }
}
