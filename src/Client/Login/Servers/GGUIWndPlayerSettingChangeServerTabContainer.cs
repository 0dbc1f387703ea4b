/*
 * Shows a tab for each area and colours the name of the selected one. The window decides on a
 * change, so it moves the selection by setSelect once the player has agreed.
 */
namespace Client.Login;

public sealed class GGUIMonoPlayerSettingChangeServerTabContainer
    : _TKVCNVMonoContainerWnd<GGUIMonoPlayerSettingChangeServerTabContainerItem>;

public sealed class GGUIMonoPlayerSettingChangeServerTabContainerItem : _TKVCNVMonoGridItem
{
    public SceneObject btnOnClick;
    public Label texAreaName;
    public SceneObject goSelect;
}

/// <summary>The areas, a tab each.</summary>
[Window]
public sealed partial class GGUIWndPlayerSettingChangeServerTabContainer
    : Container<ServerAreaRefObj, GGUIWndPlayerSettingChangeServerTabContainerItem>
{
    /// <summary>An area that has no tab leaves the choice as it was.</summary>
    public void setSelect(int areaId)
    {
        if (Things.FirstOrDefault(area => area.id == areaId) is { } chosen)
            Select(chosen);
    }

    /// <summary>Scrolls there in the next frame, when the tabs have their places.</summary>
    public void scrollMoveToSelect() => QXTask.doInNextUpdate(() =>
    {
        // Does nothing if there is no scroll view, no selection or no cell for it by then.
        if (wnd.scrollRect.Exists() && Selected is { } area && getItemWnd(IndexOf(area)) is { } chosen)
            wnd.scrollRect.Show(chosen.rectTransform);
    });
}

[Window]
public sealed partial class GGUIWndPlayerSettingChangeServerTabContainerItem
    : ListCell<ServerAreaRefObj, GGUIMonoPlayerSettingChangeServerTabContainerItem>, IShowsSelection
{
    /// <summary>
    /// The label's own colour, taken at initialisation before setSelected paints it white, so that
    /// losing the selection can bring it back.
    /// </summary>
    Color _ink;

    public void setSelected(bool isSelect) => wnd.texAreaName.Color = isSelect ? Color.White : _ink;

    protected override void _onWndInitDone() => _ink = wnd.texAreaName.Color;
    protected override void Show(ServerAreaRefObj area) => wnd.texAreaName.Text = Text(area.name);
}
