namespace Client.Login;

public sealed class GGUIMonoPlayerSettingChangeServerListGrid : _TKVCNVMonoGridWnd<GGUIMonoPlayerSettingChangeServerListGridItem>;

public sealed class GGUIMonoPlayerSettingChangeServerListGridItem : _TKVCNVMonoGridItem
{
    public SceneObject btnClick;
    public Label texServerName;

    /// <summary>One of these is seen, and tells how the server is.</summary>
    public SceneObject goNew, goBusy, goRecommend, goNormal, goClose, goTest;

    /// <summary>The account has a player there.</summary>
    public SceneObject goHaveActor;

    public SceneObject goSelect;
}

/// <summary>The servers of a group.</summary>
[Window]
public sealed partial class GGUIWndPlayerSettingChangeServerListGrid : Grid<ServerInfo, GGUIWndPlayerSettingChangeServerListGridItem>
{
    /// <summary>Servers that are being tried out are shown to testers only.</summary>
    public void setInfo(IEnumerable<ServerInfo> serverList) =>
        Show(serverList.Where(static server => server.ServerOnlineState != EServerOnlineState.TEMP_CLOSED || GameSetting.instance.isWhite));

    /// <summary>Selects the server; none if there is no such one.</summary>
    public void setSelectById(long? id) => SetSelection(Things.Where(server => server.ServerId == id));
}

[Window]
public sealed partial class GGUIWndPlayerSettingChangeServerListGridItem
    : ListCell<ServerInfo, GGUIMonoPlayerSettingChangeServerListGridItem>,
    IShowsSelection
{
    (SceneObject State, Label Word, Color Ink)[] _states = [];

    public void setSelected(bool isSelect)
    {
        // The name is written as the word beside it.
        var (_, word, ink) = Array.Find(_states, one => one.State == StateOf(Data));
        wnd.texServerName.Color = word.Color = isSelect ? Color.White : ink;
    }

    protected override void Show(ServerInfo server)
    {
        wnd.texServerName.Text = server.ServerName;
        foreach (var (state, _, _) in _states)
            state.Active = state == StateOf(server);
        wnd.goHaveActor.Active = server.IsHaveActor;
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
}
