/*
 * The page of the rush rank races, with one section for those that run and one for those that pay
 * out. Showing it asks the server, and _refreshWnd fills both sections when the answer or a later
 * change is announced. Each section picks the races of its phase from the component's list, sorts
 * them and folds or unfolds. Watch calls TellPhase, which refreshes the page too.
 */
using Client.Features.City;

namespace Client.Features.Activities;

[
    Page(EMainUIView.RUSH_RANK, typeof(GGUIWndRushRankMain), typeof(GGUIWndResBar)),
    Node("GQueueMainNodeRushRankMain"),
    JumpTarget(EMainNodeEffectOp.RUSH_RANK)
]
public sealed partial class GUIAddSceneRushRankMain : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_rushrank_main_new")]
public sealed class GGUIMonoRushRankMain : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, goNull;
    public ScrollView scrollRect;
    public GGUIMonoRushRankSection monoRunningPage, monoGetRewardPage;
}

/// <summary>The races that run, and those that pay out. They come with the server's answer.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndRushRankMain : _A_GGUI_Wnd<GGUIMonoRushRankMain>
{
    [Part] GGUIWndRushRankSection monoRunningPage;
    [Part] GGUIWndRushRankSection monoGetRewardPage;

    static PlayerRushRankComponent Races => PlayerRushRankComponent.instance;

    protected override void _onShowWndQX()
    {
        // Only the second of Watch's two callbacks is used here, bound to this showing by its
        // scope.
        Races.Watch(scope, null, TellPhase);
        Ask();
        // A y of 1 is the top, so the list doesn't open where it was last scrolled to.
        wnd.scrollRect.NormalizedPosition = new(0, 1);
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueMainNodeRushRankMain));

    /// <summary>
    /// Asks for the races again when any activity is added or closes, instead of changing the list
    /// here.
    /// </summary>
    [Listen(WinMsgType.ON_COMMON_ACTIVITY_CLOSE), Listen(WinMsgType.ON_ADD_COMMON_ACTIVITY)]
    static void Ask() => Races.reqRushRankActivityInfo();

    [Listen(WinMsgType.ON_GET_RUSH_RANK_ACTIVITY), Listen(WinMsgType.ON_RUSH_RANK_FINISH), Listen(WinMsgType.ON_RUSHRANK_HIDE_STATE_CHANGE)]
    void _refreshWnd()
    {
        wnd.goNull.Active = Races.getRushRankActivityCount() == 0;
        monoRunningPage.refreshPageWnd(EActivityStatus.START, Races.isHaveRunningActivity());
        monoGetRewardPage.refreshPageWnd(EActivityStatus.END, Races.isHaveGetRewardActivity());
    }

    /// <summary>
    /// Redraws the cells as they stand, without sorting anew or touching the fold, which
    /// _refreshWnd would reset.
    /// </summary>
    [Listen(WinMsgType.ON_ACTIVITY_STEP_DONE), Listen(WinMsgType.ON_ACTIVITY_COUNT_CHANGE)]
    void ShowStageRewards() => monoRunningPage.Redraw();

    void TellPhase(RushRankInfo race)
    {
        // Only the step to END gets a tip, but the page is refreshed in any case, as the race may
        // belong in the other section now.
        if (race.activityStatus == EActivityStatus.END)
            CenterTip.Show("#1_rushrank_time_to_get_reward", race.activityMainRef.name);
        _refreshWnd();
    }
}

public sealed class GGUIMonoRushRankSection : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoCommonTab monoTab;
    public _TKVCNVMonoContainerWnd<GGUIMonoRushRankMainPageContainerItem> monoMainPageContainer;
    public SceneObject goPageNull;
}

/// <summary>The races of one phase, under a bar that folds them.</summary>
[Window]
public sealed partial class GGUIWndRushRankSection : _A_GGUI_SubWnd<GGUIMonoRushRankSection>
{
    [Part] GGUIWndCommonTab monoTab;
    [Part] Container<RushRankInfo, GGUIWndRushRankMainPageContainerItem> monoMainPageContainer;

    /// <summary>
    /// Kept for Unfold, which also runs on a tap, when nobody passes the value.
    /// </summary>
    bool _hasRaces;

    public void refreshPageWnd(EActivityStatus phase, bool hasRaces)
    {
        // Has to be set before Unfold, which reads it. Each refresh thus opens a section with
        // races and folds an empty one, whatever the player had chosen.
        _hasRaces = hasRaces;
        Unfold(hasRaces);
        // Sorted by order type, then by least time left: types 2, 1, 1 with 50, 90 and 30 seconds
        // left come out as 1 with 30, 1 with 90, 2 with 50.
        monoMainPageContainer.Show(PlayerRushRankComponent.instance.Listed.Where(race => race.activityStatus == phase)
            .OrderBy(static race => race.activityMainRef.order_type).ThenBy(static race => race.remainTimeToFinishSec));
    }

    public void Redraw() => monoMainPageContainer.forceRefreshAllItem();

    /// <summary>
    /// The tab holds the fold state: setSelected in Unfold sets it, and the tap turns it round.
    /// </summary>
    protected override void _onWndInitDone() => OnToggle(wnd.monoTab.btnClick, () => Unfold(!monoTab.isOn));

    void Unfold(bool isOpen)
    {
        monoTab.setSelected(isOpen);
        monoMainPageContainer.ShowIf(isOpen);
        // The sign for an empty section shows only once the player opens it, since a refresh
        // leaves such a section folded.
        wnd.goPageNull.Active = isOpen && !_hasRaces;
    }
}
