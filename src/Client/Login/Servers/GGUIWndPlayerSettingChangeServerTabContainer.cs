namespace Client.Login;

public sealed class GGUIMonoPlayerSettingChangeServerTabContainer : _TKVCNVMonoContainerWnd<GGUIMonoPlayerSettingChangeServerTabContainerItem>;

public sealed class GGUIMonoPlayerSettingChangeServerTabContainerItem : _TKVCNVMonoGridItem
{
    public SceneObject btnOnClick;
    public Label texAreaName;
    public SceneObject goSelect;
}

/// <summary>The areas, a tab each.</summary>
[Window]
public sealed partial class GGUIWndPlayerSettingChangeServerTabContainer
    : _A_GGUI_Container_SWnd<GGUIMonoPlayerSettingChangeServerTabContainerItem, GGUIMonoPlayerSettingChangeServerTabContainer, GGUIWndPlayerSettingChangeServerTabContainerItem>
{
    /// <summary>Told the area.</summary>
    public event Action<int>? OnClickTabItem;

    public void setInfo() => Fill(GRefdataCoreMgr.instance.serverAreaRefCore.refList, (item, area) => item.setInfo(area, () => OnClickTabItem?.Invoke((int)area.id)));

    /// <summary>An area that has no tab leaves the choice as it was.</summary>
    public void setSelect(int areaId)
    {
        if (Items.All(item => item.areaId != areaId))
            return;
        foreach (var item in Items)
            item.setSelect(item.areaId == areaId);
    }

    /// <summary>In the next frame, when the tabs have their places.</summary>
    public void scrollMoveToSelect(int areaId) => QXTask.doInNextUpdate(() =>
    {
        if (wnd.scrollRect.Exists() && Items.FirstOrDefault(item => item.areaId == areaId) is { } chosen)
            wnd.scrollRect.Show(chosen.go.Rect);
    });
}

[Window]
public sealed partial class GGUIWndPlayerSettingChangeServerTabContainerItem : _A_GGUI_ContainerItem_SWnd<GGUIMonoPlayerSettingChangeServerTabContainerItem>
{
    Action? _clicked;
    Color _ink;

    public long areaId { get; private set; }

    public void setInfo(ServerAreaRefObj area, Action clicked)
    {
        (areaId, _clicked) = (area.id, clicked);
        wnd.texAreaName.Text = TextTranslate.instance.getLanguage(area.name);
    }

    public void setSelect(bool isSelect)
    {
        wnd.goSelect.Active = isSelect;
        wnd.texAreaName.Color = isSelect ? Color.White : _ink;
    }

    protected override void _onWndInitDone() => _ink = wnd.texAreaName.Color;

    [Click] void btnOnClick() => _clicked?.Invoke();
}
