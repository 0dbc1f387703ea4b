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
    : _A_GGUI_Grid_SWnd<GGUIMonoPlayerSettingChangeServerGroupGridItem, GGUIMonoPlayerSettingChangeServerGroupGrid, GGUIWndPlayerSettingChangeServerGroupGridItem>
{
    List<List<ServerInfo>> _groups = [];
    int _selected = -1;

    public event Action<int>? OnGroupItemClick;

    public void setInfo(List<List<ServerInfo>> groupList)
    {
        _groups = groupList;
        setItemCount(groupList.Count);
        moveToTop();
    }

    public void setSelectByIndex(int index)
    {
        _selected = index;
        forceRefreshAllItem();
    }

    protected override void _refreshItemwnd(GGUIWndPlayerSettingChangeServerGroupGridItem itemWindow, int index)
    {
        if (index < _groups.Count)
            itemWindow.setInfo(_groups[index], index == _selected);
    }

    protected override GGUIWndPlayerSettingChangeServerGroupGridItem _createItemWnd(GGUIMonoPlayerSettingChangeServerGroupGridItem itemView) =>
        new(itemView) { Clicked = index => OnGroupItemClick?.Invoke(index) };
}

[Window]
public sealed partial class GGUIWndPlayerSettingChangeServerGroupGridItem : _A_GGUI_GridItem_SWnd<GGUIMonoPlayerSettingChangeServerGroupGridItem>
{
    public Action<int>? Clicked { get; init; }

    public void setInfo(List<ServerInfo> serverList, bool isSelected)
    {
        wnd.texGroup.Text = TextTranslate.instance.getLanguage("#1_server_group", serverList[^1].ServerId, serverList[0].ServerId);
        wnd.goSelect.Active = isSelected;
    }

    [Click] void btnClick() => Clicked?.Invoke(itemIdx);
}
