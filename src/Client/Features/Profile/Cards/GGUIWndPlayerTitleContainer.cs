/*
 * Shows titles as a row of cells, filled up with empty places to a minimum length. setInfo wraps
 * each title, or null for an empty place, in a TitleSlot for its cell. A cell hides its contents
 * when the slot is empty, and holds a tooltip while a filled one is pressed.
 */
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

public sealed class GGUIMonoPlayerTitleContainer : _TKVCNVMonoContainerWnd<GGUIMonoPlayerTitleContainerItem>
{
    public int minItemCount = 6;
}

public sealed class GGUIMonoPlayerTitleContainerItem : _TKVCNVMonoGridItem
{
    public Image imgIcon;
    public Label txtLevel;
    public SceneObject btnTitle;
    public GGUIMonoIsShowToolTip isShowToolTip = new();
    public List<SceneObject> listNullHide = [];
}

/// <summary>A place in the row of titles, which may be empty.</summary>
public sealed record TitleSlot(GearInfo? Title);

/// <summary>The titles of a player, and empty places for those to come.</summary>
public sealed class GGUIWndPlayerTitleContainer(GGUIMonoPlayerTitleContainer row)
    : Container<TitleSlot, GGUIWndPlayerTitleContainerItem>(row)
{
    /// <summary>
    /// Null leaves the row as it was, while an empty list draws nothing but empty places.
    /// </summary>
    public void setInfo(List<GearInfo>? titles)
    {
        if (titles == null)
            return;
        // Four titles with a minimum of six give six cells, the last two holding null; nine titles
        // give nine cells.
        var count = Math.Max(((GGUIMonoPlayerTitleContainer)wnd).minItemCount, titles.Count);
        Show(Enumerable.Range(0, count).Select(at => new TitleSlot(titles.ElementAtOrDefault(at))));
    }
}

[Window]
public sealed partial class GGUIWndPlayerTitleContainerItem : ListCell<TitleSlot, GGUIMonoPlayerTitleContainerItem>
{
    Scope? _hold;

    protected override void Show(TitleSlot slot)
    {
        KVCNVCommon.setGameObjEnable(wnd.listNullHide, slot.Title != null);
        if (slot.Title is not { } title)
            return;
        wnd.txtLevel.Text = Text("#1_level", title.Level);
        wnd.imgIcon.Show(title.GearRef?.icon);
    }

    protected override void _onWndInitDone() => OnPress(wnd.btnTitle, (isDown, _) =>
    {
        // Runs on release as well as on press, so letting go takes the tooltip away and a new
        // press can't leave two standing.
        _hold?.End();
        if (isDown && wnd.isShowToolTip.ShowToolTip && Data?.Title is { } title)
            _hold = ItemToolTips.instance.Hold(scope, new HeldItem(EItemType.GEAR, title.Id, "1", rectTransform, wnd.isShowToolTip));
    });
}
