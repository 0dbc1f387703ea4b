/*
 * Draws looks as cells: a plain cell for heads, frames and scenes, and a curved row with cells of
 * its own for outfits and titles. The curved grid keeps the list from setInfo and takes looks from
 * it by index, both to fill a cell and to report a click. Cells read worn and owned from the Look
 * while they are drawn, so a change shows only after the next redraw.
 */
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

public sealed class GGUIMonoLookCell : _TKVCNVMonoGridItem
{
    public Image imgIcon;
    public SceneObject btnSelece, selectGo, lockGo, goWearing;
}

/// <summary>A head, a frame or a scene.</summary>
[Window]
public sealed partial class GGUIWndLookCell : ListCell<Look, GGUIMonoLookCell>
{
    public void setIsLock(bool isLocked) => wnd.lockGo.Active = isLocked;

    protected override void Show(Look look)
    {
        wnd.imgIcon.Show(look.Facts?.Icon);
        wnd.goWearing.Active = look.IsWorn;
        // Scenes never count as owned, so without this exception each of them would show the lock.
        setIsLock(!look.IsOwned && look.Kind != EPlayerAttiredTabType.SCENE);
    }
}

public sealed class GGUIMonoLookCurveGrid : _CNVCurveMonoGridWnd<GGUIMonoLookCurveCell>;

public sealed class GGUIMonoLookCurveCell : _CNVMonoCurveGridItem
{
    public Image imgIcon;
    public SceneObject btnSelect, selectGo, lockGo, goWearing;
    public Label texLevel;
    public List<Graphic> grayList = [];
    public List<SceneObject> lockHideList = [];
}

/// <summary>Outfits or titles in a row that follows a curve.</summary>
public sealed class GGUIWndLookCurveGrid : _A_GGUI_Grid_SWnd_Curve<GGUIMonoLookCurveCell, GGUIMonoLookCurveGrid, GGUIWndLookCurveCell>
{
    List<Look> _looks = [];

    public GGUIWndLookCurveGrid(GGUIMonoLookCurveGrid wnd) : base(wnd)
    {
        Selects = Selects.One;
        // Reads the field at the time of the click, so this one handler also serves lists that are
        // set later.
        Clicked += index => OnClickItem?.Invoke(_looks[index]);
    }

    public Action<Look>? OnClickItem { get; set; }

    public void setInfo(List<Look> looks, Look selected)
    {
        // The list must be in place before the count is set, because the cells that are then
        // refreshed read from it by index.
        _looks = looks;
        setItemCount(looks.Count);
        // Looks compare by value, so a newly made Look finds its place too. One that isn't in the
        // list gives -1.
        SetSelection(looks.IndexOf(selected));
    }

    protected override void _refreshItemwnd(GGUIWndLookCurveCell cell, int index) => cell.setInfo(_looks[index]);
}

[Window]
public sealed partial class GGUIWndLookCurveCell : _A_GGUI_GridItem_SWnd_Curve<GGUIMonoLookCurveCell>
{
    public void setInfo(Look look)
    {
        wnd.imgIcon.Show(look.Facts?.Icon);
        wnd.goWearing.Active = look.IsOwned && look.IsWorn;
        wnd.lockGo.Active = !look.IsOwned;
        wnd.grayList.ForEach(one => one.Grey(!look.IsOwned));
        KVCNVCommon.setGameObjEnable(wnd.lockHideList, look.IsOwned && look.Kind == EPlayerAttiredTabType.TITLE);
        wnd.texLevel.Text = LevelText(look.Id, Looks.getGearLevelById(look.Id));
    }

    /// <summary>
    /// The last level is the one without a following row. If a title has rows up to level 5, level
    /// 4 shows its number and level 5 the text for the maximum.
    /// </summary>
    internal static string LevelText(long gearId, long level) =>
        Text("#1_level", Refdata.getNextPlayerGearRefObj(gearId, level) == null ? Text("#1_max") : level);
}
