/*
 * Runs the courtyard's main page. The node opens only if the condition in the first row of the
 * level table is met; otherwise it closes itself. The window then refreshes when it is shown, when
 * a place or the level changes, and when the garden comes into sight, through a delegate that the
 * page sets. Table rows, activity windows and signs are matched by position, so the lists must
 * keep the order of the table.
 */
using Client.Features.City;

namespace Client.Features.Courtyard;

[Page(EMainUIView.CONSORT_YARD, typeof(GGUIWndConsortYardMain), typeof(GGUIWndResBar), View = ETDSceneType.CONSORT_COURTYARD)]
public sealed partial class GUIAddSceneConsortYard : _A_AdditionMainUIScene
{
    /// <summary>
    /// The garden's positions are needed to place the signs, so the refresh is repeated when the
    /// view is entered. The delegate is assigned, not added, so opening the page again leaves just
    /// one.
    /// </summary>
    [Node("GQueueConsortYard", isOnlyUINode = false)]
    public void setShowParam() =>
        GTDAddSceneConsortCourtyard.instance.enterSceneDelegate = GGUIWndConsortYardMain.instance.refreshPlaceInfo;
}

partial class GQueueConsortYard
{
    public override void EnterNode()
    {
        var first = GRefdataCoreMgr.instance.consortYardRefCore.refList.FirstOrDefault();
        // An empty table gives null here, which is not true, so the node is turned away, in that
        // case without a tip.
        if (first?.upgrade_condition.IsEnable(ZRPlayer.instance.context) == true)
            base.EnterNode();
        else
            TurnAway(first);
    }

    void TurnAway(ConsortYardRefObj? first)
    {
        if (first != null)
            CenterTip.Show("#1_consort_yard_lock_tips", first.getProcessMax());
        ZRGUIQueueMgr.instance.forceCloseNode(this);
    }
}

[Binding("gui/game_gui.qpk", "win_consort_yard_main")]
public sealed class GGUIMonoConsortYardMain : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnBuildingDetail, btnMyConsort, btnYardLevel, btnOneKeyFinished, goCanUpgrade;
    public Label txtYardLevel;
    public List<SceneObject> goUnBuildingList = [];

    /// <summary>One of each for each place, in the order of the table.</summary>
    public List<GGUIMonoSubConsortYardActivity> monoPlaceActivityList = [];
    public List<GGUIMonoSubConsortYardPlace> monoPlaceList = [];
}

/// <summary>What stands over the garden: the activity of each built place, and a sign on each plot that may be built on.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndConsortYardMain : FullPageWnd<GGUIMonoConsortYardMain>
{
    [Part] List<GGUIWndSubConsortYardActivity> monoPlaceActivityList;
    [Part] List<GGUIWndSubConsortYardPlace> monoPlaceList;

    static PlayerConsortCourtyardComponent Yard => PlayerConsortCourtyardComponent.instance;

    public void refreshPlaceInfo()
    {
        // The garden can call this through its delegate while the window has no object.
        if (getGameObj() == null)
            return;
        var markers = ConsortCourtyardPosMgr.instance;
        var rows = GRefdataCoreMgr.instance.consortYardPlaceRefCore.refList;
        // Zip stops at the shortest list: a row without both an activity window and a sign is not
        // shown.
        foreach (var (row, activity, sign) in rows.Zip(monoPlaceActivityList, monoPlaceList))
        {
            var place = Yard.placeList.GetValueOrDefault(row.id);
            // A place that is built, or a garden with no builds left, has no plot sign. So the
            // activity and the sign of one row are never shown together, though both follow the
            // same position.
            var isPlot = place == null && Yard.canBuildingTimes > 0;
            activity.ShowIf(place != null);
            // With null this does nothing and the old content stays, so it is ShowIf that takes
            // the activity out of sight.
            activity.setData(place);
            sign.ShowIf(isPlot);
            sign.setPlaceData(row);
            markers.Follow(row.id, activity.go);
            markers.Follow(row.id, sign.go);
            markers.getObj(row.id)?.showGoEffect(isPlot);
        }
    }

    protected override void _onShowWndQX() => _refreshWnd();

    /// <summary>
    /// A newly built place arrives as a place update too, so the build message needs no listener
    /// here.
    /// </summary>
    [Listen(WinMsgType.ON_CONSORT_YARD_ACTIVITY_UPDATE), Listen(WinMsgType.ON_CONSORT_YARD_UPGRADE)]
    void _refreshWnd()
    {
        refreshPlaceInfo();
        wnd.txtYardLevel.Say("#1_level", Yard.yardLevel);
        wnd.goCanUpgrade.Active = Yard.isCanUpgradeConsortYard();
        wnd.btnOneKeyFinished.Grey(!Yard.HasPlace(EConsortActivityStatus.DONE));
        // Collecting all at once is offered only when each activity window has a built place. With
        // 5 windows and 4 places the button is hidden and goUnBuildingList is shown in its stead.
        wnd.btnOneKeyFinished.Active = Yard.placeList.Count == monoPlaceActivityList.Count;
        wnd.goUnBuildingList.ShowIf(!wnd.btnOneKeyFinished.Active);
    }

    [Click] static void btnBuildingDetail() => new GQueueConsortYardActivitySiteList().Open();
    [Click] static void btnMyConsort() => new GQueueConsortMyLove().Open();
    [Click] static void btnYardLevel() => new GQueueConsortYardGrade(null).Open();
    [Click] static void btnOneKeyFinished() => Yard.reqGainAllActivityProfit();
}
