/*
 * Shows an expedition on its way out, with its progress bar, the points of its events and the
 * buttons to send heroes and invite members. Info comes from the queue node; the base window's
 * Follow draws the shared parts and calls Show, both on opening and on each update. The bar moves
 * by itself in every frame. Once Show finds the state BACK, it swaps this page for the one of the
 * way home.
 */
using Client.Features.Alliance;
using Client.Features.Bag;
using Client.Features.City;

namespace Client.Features.Explore;

[Page(EMainUIView.ALLIANCE_EXPLORE_DETAIL, typeof(GGUIWndAllianceExploreDetail), typeof(GGUIWndResBar))]
public sealed partial class GUIAddSceneAllianceExploreDetail : _A_AdditionMainUIScene
{
    [Node("GQueueAllianceExploreDetail", View = EZRUIQueueUIViewType.ALLIANCE)]
    public void setShowParam(AllianceExploreInfo info) => GGUIWndAllianceExploreDetail.instance.Info = info;
}

partial class GQueueAllianceExploreDetail
{
    /// <summary>
    /// Tested by the shared rule for expedition pages, so losing the membership closes this page as
    /// well.
    /// </summary>
    protected override Lack? Lacks => Expedition.Lacks(info);
}

[Binding("gui/game_gui.qpk", "win_alliance_explore_team")]
public sealed class GGUIMonoAllianceExploreDetail : GGUIMonoExpedition
{
    public SceneObject btnInvite, btnDispatch1, btnDispatch2, pointParent;
    public Label txtAllianceExp, txtDevote, txtBuff, txtPassPower, txtRoad;
    public GGUIMonoExplorePower monoPower;
    public Slider sliderCurEvent;

    /// <summary>Seen while nobody can join; while the event is too hard.</summary>
    public List<SceneObject> hasOpenHideGoList = [], noEventGoList = [];
}

/// <summary>An expedition on its way out, which the player may join and call others to.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndAllianceExploreDetail : ExpeditionWnd<GGUIMonoAllianceExploreDetail>
{
    /// <summary>
    /// Only grows while the window lives and is reused from one expedition to the next; points
    /// beyond the present event count hide themselves in setInfo.
    /// </summary>
    readonly List<GGUIWndAllianceExploreEventPoint> _points = [];
    /// <summary>
    /// Keeps TurnBack to one run per showing, as each further update in state BACK comes through
    /// Show again.
    /// </summary>
    bool _hasTurned;

    static ZRGUIQueueMgr Queue => ZRGUIQueueMgr.instance;
    static AccountSetting Setting => AccountSettingMgr.instance.accountSetting;

    long Level => Info.ExploreLevelRefObj?.explore_level ?? 0;

    protected override void _onShowWndQX()
    {
        // Both resets must precede the base call, which already runs Show and so may set the flag.
        // An old bar value would also survive, since the bar never moves back while exploring.
        _hasTurned = false;
        wnd.sliderCurEvent.Value = 0;
        base._onShowWndQX();
        // The larger of the old and the new value wins, so a late or missing Progress can't pull
        // the bar back: at 0.4, a Progress of 0.35 or null leaves it at 0.4. In any state but
        // EXPLORE it stands at 0.
        scope.EveryFrame(() =>
            wnd.sliderCurEvent.Value =
                Info.AllianceExploreState == EAllianceExploreState.EXPLORE ? Math.Max(wnd.sliderCurEvent.Value, Info.Progress ?? 0) : 0);
    }

    /// <summary>
    /// The points belong to the discarded window; a list that kept them would stop Show from making
    /// new ones.
    /// </summary>
    protected override void _onDiscard() => _points.Clear();

    protected override void Show(AllianceExploreLevelRefObj row)
    {
        if (Info.AllianceExploreState == EAllianceExploreState.BACK && !_hasTurned)
            TurnBack();
        // These objects are seen while nobody can join, which is in any state but HAS_OPEN and
        // EXPLORE.
        wnd.hasOpenHideGoList.ShowIf(Info.AllianceExploreState is not (EAllianceExploreState.HAS_OPEN or EAllianceExploreState.EXPLORE));
        wnd.noEventGoList.ShowIf(!Info.CurEventIsPass());
        if (Info.ExploreEventRefObj is { } hurdle)
            wnd.txtPassPower.Say("#1_alliance_explore_event_not_pass", hurdle.event_name, Info.getCurEventPower().ToLargeString());
        wnd.monoPower.Show(Info.getCurTeamPower(), row.power_requirement);
        wnd.txtAllianceExp.Text = $"{row.base_alliance_exp}";
        wnd.txtDevote.Text = $"{row.base_alliance_devote}";
        // The whole way out is the number of events times the seconds between two of them: 8
        // events at 300 seconds make 2,400.
        wnd.txtRoad.Say(
            "#1_explore_road",
            TimeUtil.SecondsToTime_One(row.event_count * GRefdataCoreMgr.instance.general!.alliance_trigger_explore_event_cd));
        wnd.txtBuff.SayBlessing(EAllianceBlessType.GROUND);
        // No team counts as 0 heroes sent. At 0 both buttons are seen, at 1 only the second, from
        // 2 on neither.
        var sent = Info.OwnTeam?.DispatchHeroList.Count ?? 0;
        wnd.btnDispatch1.Active = sent < 1;
        wnd.btnDispatch2.Active = sent < 2;
        // Adds only the points that are missing: after a level with 5 events, one with 8 makes 3
        // more and one with 3 makes none.
        while (_points.Count < row.event_count)
        {
            _points.Add(Own(() => new GGUIWndAllianceExploreEventPoint(wnd.pointParent)));
            _ = _points[^1].load();
        }
        foreach (var (at, point) in _points.Index())
            point.setInfo(Info, at);
    }

    [Listen(WinMsgType.ON_ALLIANCE_EXPLORE_UPDATE)] void OnUpdate(AllianceExploreInfo? info) => Follow(info);
    [Listen(WinMsgType.ON_ALLIANCE_INVITE_JOIN_ATTACK_TEAM)] static void OnInvited() => CenterTip.Show("#1_share_alliance_explore_suc");

    /// <summary>
    /// Both buttons lead to the same method, which tells the first hero from the second by the
    /// player's team and not by the button.
    /// </summary>
    [Click] void btnDispatch1() => Dispatch();
    [Click] void btnDispatch2() => Dispatch();

    [Click]
    void btnInvite()
    {
        var level = (int)Level;
        // When the setting is on, the invitation goes out without the question. Otherwise the
        // dialog's answer is stored first and the request follows.
        if (Setting.settingData.allianceExploreInviteTip)
            AllianceComponent.instance.ReqInviteJoinTeam(level);
        else
            new GQueueToggleNotTipDialog(Text("#1_alliance_explore_invite_tip", Info.ExploreLevelRefObj?.explore_name), isSpared =>
            {
                Setting.setAllianceExploreInviteTip(isSpared);
                AllianceComponent.instance.ReqInviteJoinTeam(level);
            }).Open();
    }

    /// <summary>
    /// The first hero goes free of charge. With one already sent, a cost must be set and affordable
    /// before the picker opens, and the chosen hero is sent only from the callback of the item
    /// dialog.
    /// </summary>
    void Dispatch()
    {
        var cost = GRefdataCoreMgr.instance.general!.alliance_explore_hero_dispatch_cost;
        // Read before any dialog opens, so the request goes to the expedition on which the button
        // was tapped.
        var level = Level;
        if (Info.OwnTeam is not { DispatchHeroList.Count: > 0 })
            Choose(Send);
        else if (!cost.isNone() && ZRGCommon.isItemEnough(cost, popNotEnough: true))
            Choose(hero =>
                new GQueueAddNodeUseItemAuto(
                    new(cost.item!, cost.getItemCount()),
                    cost.count,
                    "#1_alliance_explore_is_use_item",
                    true,
                    (_, _) => Send(hero)).Open());

        // Passes null for the current hero, so the picker marks none as chosen.
        static void Choose(Action<long> chosen) => new GQueueAllianceExploreHeroSelect(chosen, null, EHeroSelectWndType.EXPLORE).Open();

        void Send(long hero)
        {
            AllianceComponent.instance.ReqJoinExplore(level, hero);
            // The picker leaves its closing to whoever opened it, so it is rolled back here once
            // the request is out.
            Queue.DoUIRollBackByEscByType(typeof(GQueueAllianceExploreHeroSelect));
        }
    }

    /// <summary>The page of the way home takes the place of this one and of all that stands over it.</summary>
    void TurnBack()
    {
        // Set before the queue is touched, so that a Show during the swap can't start a second
        // one.
        _hasTurned = true;
        Queue.Replace(static node => node is GQueueAllianceExploreDetail, new GQueueAllianceExploreBackDetail(Info));
    }
}
