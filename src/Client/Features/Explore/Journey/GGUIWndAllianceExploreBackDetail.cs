/*
 * Shows an expedition on its way home: what is left of its profit, the raids it has met and the
 * teams in it. The queue node hands over Info, the base window draws the common parts in Follow
 * and then calls Show here for the rest. Update messages take the same path through Follow, while
 * the button for the arrival is watched frame by frame.
 */
using Client.Features.Alliance;
using Client.Features.City;

namespace Client.Features.Explore;

[Page(EMainUIView.ALLIANCE_EXPLORE_BACK_DETAIL, typeof(GGUIWndAllianceExploreBackDetail), typeof(GGUIWndResBar))]
public sealed partial class GUIAddSceneAllianceExploreBackDetail : _A_AdditionMainUIScene
{
    /// <summary>
    /// Info has to be in place before the window is shown, because the base reads it at once in
    /// _onShowWndQX.
    /// </summary>
    [Node("GQueueAllianceExploreBackDetail", View = EZRUIQueueUIViewType.ALLIANCE)]
    public void setShowParam(AllianceExploreInfo allianceExploreInfo) =>
        GGUIWndAllianceExploreBackDetail.instance.Info = allianceExploreInfo;
}

partial class GQueueAllianceExploreBackDetail
{
    /// <summary>
    /// Closes the page when the player lacks the membership or the state has become NOT_OPEN; END
    /// alone keeps it open, so that the arrival can still be tapped.
    /// </summary>
    protected override Lack? Lacks => Expedition.Lacks(allianceExploreInfo);
}

[Binding("gui/game_gui.qpk", "win_alliance_explore_back")]
public sealed class GGUIMonoAllianceExploreBackDetail : GGUIMonoExpedition
{
    public Label txtProfit, attackCount, attackLockCount, txtTotalPower, txtSurplusExp, txtSurplusDevote, txtArrived;
    public GGUIMonoExploreStrength monoStrength;
    public SceneObject btnArrived;
    public List<SceneObject> goJoinList = [], goNoJoinList = [];
}

/// <summary>An expedition on its way home, and what raids have left of it.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndAllianceExploreBackDetail : ExpeditionWnd<GGUIMonoAllianceExploreBackDetail>
{
    /// <summary>
    /// Called by Follow after it has replaced Info, so the values read here are those of the newest
    /// update.
    /// </summary>
    protected override void Show(AllianceExploreLevelRefObj row)
    {
        wnd.txtProfit.Say("#1_residual_income", Hundredths(Info.RemainProfitPer));
        wnd.monoStrength.Show(Info.RemainHpCount, Info.RemainHpPro, times: "");
        wnd.attackCount.Text = $"{Info.ByAttackedCount}";
        wnd.attackLockCount.Text = $"{Info.ByLockCount}";
        wnd.txtTotalPower.Text = Info.getCurTeamPower().ToLargeString();
        wnd.txtSurplusExp.Text = Info.RemainAllianceExp.ToLargeString();
        wnd.txtSurplusDevote.Text = Info.RemainMemberDevote.ToLargeString();
        wnd.txtArrived.Say(Info.OwnTeam != null ? "#1_explore_arrived" : "#1_explore_home");
        // The two lists are opposites: one is for a player with a team in this expedition, the
        // other for one without.
        wnd.goJoinList.ShowIf(Info.OwnTeam != null);
        wnd.goNoJoinList.ShowIf(Info.OwnTeam == null);
    }

    protected override void _onShowWndQX()
    {
        base._onShowWndQX();
        // Reads Info anew in each frame, so the button appears as soon as the state is END, also
        // after Follow has put another object in its place.
        scope.EveryFrame(() => wnd.btnArrived.Active = Info.AllianceExploreState == EAllianceExploreState.END);
    }

    /// <summary>The map is opened anew, since it offers what the expedition has brought.</summary>
    [Click]
    static void btnArrived() =>
        ZRGUIQueueMgr.instance.Replace(
            static node => node is GQueueAllianceExplore or GQueueAllianceExploreBackDetail,
            new GQueueAllianceExplore());

    /// <summary>
    /// Follow drops a null and any update whose level row differs from the one on show.
    /// </summary>
    [Listen(WinMsgType.ON_ALLIANCE_EXPLORE_UPDATE)] void OnUpdate(AllianceExploreInfo? info) => Follow(info);
}
