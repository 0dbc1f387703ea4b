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
}

[Window]
public sealed partial class GGUIWndPlayerSettingChangeServerTabContainerItem : _A_GGUI_ContainerItem_SWnd<GGUIMonoPlayerSettingChangeServerTabContainerItem>
{
    Action? _clicked;

    public long areaId { get; private set; }

    public void setInfo(ServerAreaRefObj area, Action clicked)
    {
        (areaId, _clicked) = (area.id, clicked);
        wnd.texAreaName.Text = TextTranslate.instance.getLanguage(area.name);
    }

    public void setSelect(bool isSelect) => wnd.goSelect.Active = isSelect;

    [Click] void btnOnClick() => _clicked?.Invoke();
}
