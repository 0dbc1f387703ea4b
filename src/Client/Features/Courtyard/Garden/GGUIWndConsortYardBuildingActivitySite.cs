/*
 * Lets the player choose a plot while the garden shows its buildings, built or not. Entering the
 * node closes the courtyard's node, waits for the garden view and only then opens the window. The
 * window sends one message when shown and another when hidden, and the garden answers them by
 * switching its building bodies. After each build the signs are drawn again, or the courtyard is
 * opened once no builds are left.
 */
using Client.Features.City;

namespace Client.Features.Courtyard;

[Page(typeof(GGUIWndConsortYardBuildingActivitySite), typeof(GGUIWndResBar))]
[Node("GQueueConsortYardBuildingActivitySite", NeedEnterLastNode = true, isOnlyUINode = false)]
public sealed partial class GUIAddSceneConsortYardBuildingActivitySite : _A_AdditionMainUIScene;

partial class GQueueConsortYardBuildingActivitySite
{
    public override bool canAddWhenLastNodeIsTheSameType => false;

    /// <summary>The garden first, since the window tells it what to show. It takes the place of the courtyard's own view.</summary>
    public override async void EnterNode()
    {
        ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueConsortYard));
        await GTDSceneMain.instance.enterView(GTDAddSceneConsortCourtyard.instance);
        // The node may have been closed while the view was loading; the window must not open then.
        if (!Closed.IsCompleted)
            base.EnterNode();
    }
}

[Binding("gui/game_gui.qpk", "win_consort_yard_main_build")]
public sealed class GGUIMonoConsortYardBuildingActivitySite : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnYardLevel, goCanUpgrade;
    public Label txtYardLevel, txtYardCanBuildTimes;
    public GGUIMonoConsortYardSiteListContainer monoContainer;
}

/// <summary>Shows the garden as it will be, to choose what to build.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndConsortYardBuildingActivitySite : FullPageWnd<GGUIMonoConsortYardBuildingActivitySite>
{
    [Part] GGUIWndConsortYardSiteListContainer monoContainer;

    static PlayerConsortCourtyardComponent Yard => PlayerConsortCourtyardComponent.instance;

    public void refreshWnd()
    {
        wnd.txtYardLevel.Text = $"{Yard.yardLevel}";
        wnd.txtYardCanBuildTimes.Text = $"{Yard.canBuildingTimes}";
        wnd.goCanUpgrade.Active = Yard.isCanUpgradeConsortYard();
        monoContainer.Show(GRefdataCoreMgr.instance.consortYardPlaceRefCore.refList);
        // Runs after Show, which fills the cells and gives each its placeId; the id ties the sign
        // to its building's position.
        foreach (var sign in monoContainer.Cells)
            ConsortCourtyardPosMgr.instance.Follow(sign.placeId, sign.go);
    }

    protected override void _onShowWndQX()
    {
        // The garden hears this only once it has been entered and has registered its listeners,
        // which is why EnterNode awaits the view.
        WinMsg.SendMsg(WinMsgType.ON_CONSORT_YARD_SHOW_ALL_BUILDING);
        refreshWnd();
    }

    /// <summary>
    /// Makes the garden hide the unbuilt bodies again, which would otherwise stay in sight until it
    /// is next entered.
    /// </summary>
    protected override void _onHideWndQX() => WinMsg.SendMsg(WinMsgType.ON_CONSORT_YARD_SHOW_BUILDING);

    /// <summary>With nothing left to build it gives way to the courtyard.</summary>
    [Listen(WinMsgType.ON_CONSORT_YARD_SITE_BUILD)]
    void _refreshWnd()
    {
        if (Yard.canBuildingTimes != 0)
        {
            refreshWnd();
            return;
        }
        new GQueueConsortYard().Open();
        ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueConsortYardBuildingActivitySite));
    }

    [Click] static void btnYardLevel() => new GQueueConsortYardGrade(null).Open();
}
