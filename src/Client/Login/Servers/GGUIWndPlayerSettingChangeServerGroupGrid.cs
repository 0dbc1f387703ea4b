/*
 * Shows the groups of servers as cells; the window lists the servers of the chosen one.
 */
namespace Client.Login;

public sealed class GGUIMonoPlayerSettingChangeServerGroupGrid : _TKVCNVMonoGridWnd<GGUIMonoPlayerSettingChangeServerGroupGridItem>;

public sealed class GGUIMonoPlayerSettingChangeServerGroupGridItem : _TKVCNVMonoGridItem
{
    public Label texGroup;
    public SceneObject btnClick, goSelect;
}

/// <summary>Groups of servers, named by their numbers.</summary>
[Window]
public sealed partial class GGUIWndPlayerSettingChangeServerGroupGrid
    : Grid<List<ServerInfo>, GGUIWndPlayerSettingChangeServerGroupGridItem>;

[Window]
public sealed partial class GGUIWndPlayerSettingChangeServerGroupGridItem
    : ListCell<List<ServerInfo>, GGUIMonoPlayerSettingChangeServerGroupGridItem>
{
    /// <summary>
    /// A group runs from the highest number to the lowest and must not be empty: one of 20 down to
    /// 11 passes 11, then 20.
    /// </summary>
    protected override void Show(List<ServerInfo> group) =>
        wnd.texGroup.Text = Text("#1_server_group", group[^1].ServerId, group[0].ServerId);
}
