/*
 * Draws the row of seats and, behind the last of them, the bar that sells another. A child's place
 * in the list given to setChildList is its seat number, and seats past the list's end are empty.
 * Selecting, refreshing and the level-up effect look a child up by id in that list, so
 * setChildList must come first. The bar is lifted along the row's curve on each frame.
 */
namespace Client.Features.Children;

public sealed class GGUIMonoChildListGrid : _CNVCurveMonoGridWnd<GGUIMonoChildItem>;

/// <summary>The seats, the eldest child's first. While more can be bought, a bar that sells one rides along behind them.</summary>
[Window]
public sealed partial class GGUIWndChildListGrid : _A_GGUI_Grid_SWnd_Curve<GGUIMonoChildItem, GGUIMonoChildListGrid, GGUIWndChildItem>
{
    List<ChildInfo> _children = [];
    GUICommonWndGridBar? _bar;

    public ChildInfo? ChildAt(int seat) => _children.ElementAtOrDefault(seat);

    public void setChildList(List<ChildInfo> childInfos, int childCount)
    {
        _children = childInfos;
        // Scrolled back only when the number of seats changes, so a plain refresh keeps the
        // player's place.
        if (childCount != totalCount)
            moveToLeft();
        setItemCount(childCount);
        var tables = GRefdataCoreMgr.instance;
        // If the last price is that of seat 8, the bar stays up to 7 seats and goes at 8. It also
        // stays when the present number has no price of its own.
        if (tables.SeatPrice(childCount) == null || tables.SeatPrice(childCount + 1) != null)
        {
            (_bar ??= MakeBar<GGUIWndChildExtensionBar>(isAfterLine: false)).setInsertIndex(childCount);
            addBar(_bar);
            _ = _bar.Window.showWnd();
        }
        else if (_bar != null)
        {
            removeBar(_bar);
            _ = _bar.Window.hideWnd();
        }
    }

    /// <param name="childId">0 for the first seat.</param>
    public void setSelectById(long childId)
    {
        if ((childId == 0 ? 0 : SeatOf(childId)) is >= 0 and var seat)
            SetSelection(seat);
    }

    public void updateInfo(long childId) => forceRefreshItem(SeatOf(childId));
    public void childUpgrade(long childId) => getItemWnd(SeatOf(childId))?.onUpgrade();

    public override void frameRefresh()
    {
        base.frameRefresh();
        // The bar's middle decides the height: starting at 1200 with a height of 100, it reads the
        // curve at 1250.
        if (_bar?.Window is GGUIWndChildExtensionBar bar && bar.getGameObj() != null)
            Lift(bar.wnd.subObj, bar.RestHeight, CurveAt(_bar.showStartPos + _bar.barHeight / 2f));
    }

    protected override void _refreshItemwnd(GGUIWndChildItem itemWindow, int index) => itemWindow.setInfo(ChildAt(index));

    int SeatOf(long childId) => _children.FindIndex(child => child.id == childId);
}

public sealed class GGUIMonoChildItem : _CNVMonoCurveGridItem
{
    public Image childImage;
    public SceneObject selectGo, btnSelece;
    public Label childSimpleInfo;
    public ClipPlayer goLevelUp;
    public List<SceneObject> redTipGoList = [];
}

[Window]
public sealed partial class GGUIWndChildItem : _A_GGUI_GridItem_SWnd_Curve<GGUIMonoChildItem>
{
    /// <param name="child">Null for an empty seat.</param>
    public void setInfo(ChildInfo? child)
    {
        // The first match counts, so a nameless child at its limit is still called unnamed.
        var key = child switch
        {
            null => "#1_child_empty",
            { Name: "" } => "#1_child_unnamed",
            { IsAtLimit: true } => "#1_child_wait_investiture",
            _ => "#1_child_lv_min_max",
        };
        wnd.childSimpleInfo.Say(key, child?.curlevel, child?.maxlevel);
        wnd.childImage.Object.Active = child != null;
        wnd.childImage.Show(child?.getHeadIcon());
        wnd.redTipGoList.ShowIf(child?.IsShowRed() == true);
        // A refresh hides the effect, so onUpgrade has to come after it.
        wnd.goLevelUp.Object.Active = false;
    }

    public void onUpgrade()
    {
        wnd.goLevelUp.Object.Active = true;
        wnd.goLevelUp.Play();
    }
}

[Binding("gui/game_gui.qpk", "child_extension_bar")]
public sealed class GGUIMonoChildExtensionBar : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnSelect;
    public UIRect subObj;
}

[Window]
public sealed partial class GGUIWndChildExtensionBar : _A_GGUI_PrefabSubWnd<GGUIMonoChildExtensionBar>
{
    internal float RestHeight { get; private set; }

    /// <summary>
    /// Read once, before frameRefresh first lifts the part, so that lifts start from the same
    /// height and don't add up.
    /// </summary>
    protected override void _onWndInitDoneQX() => RestHeight = wnd.subObj.AnchoredPosition.Y;

    [Click] void btnSelect() => new GQueueChildExtension().Open();
}
