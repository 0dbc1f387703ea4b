/*
 * Runs the pass where the player searches for carts to raid. On showing, it asks for raid rewards,
 * starts a search if there is nothing left to attack, and draws the latest notice, the search
 * charges and the targets. From then on, messages redraw the parts they concern: the replies to a
 * search or a raid come back as messages and not to the method that sent the request. The search
 * charges are followed through two events, which are released when the window's scope ends.
 */
using Client.Features.Alliance;
using Client.Features.Bag;
using Client.Features.City;

namespace Client.Features.Explore;

[Page(EMainUIView.ALLIANCE_EXPLORE_INVESTIGATE, typeof(GGUIWndAllianceExploreInvestigate), typeof(GGUIWndResBar))]
[Node("GQueueAllianceExploreInvestigate", View = EZRUIQueueUIViewType.ALLIANCE, Needs = typeof(Membership))]
public sealed partial class GUIAddSceneAllianceExploreInvestigate : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_alliance_explore_attack")]
public sealed class GGUIMonoAllianceExploreInvestigate : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnBuff, btnMark, btnReport, btnRefresh, btnServerAttackNotice;
    public Label txtTimeLeft, txtCount;
    public List<SceneObject> itemTransformList = [];
    public GGUIMonoScrolTextInfo monoScrolTextInfo;
}

/// <summary>For a template that lists the targets; the pass places them on its road instead.</summary>
public sealed class GGUIMonoAllianceExploreTargetTeamContainer : _TKVCNVMonoContainerWnd<GGUIMonoAllianceExploreTargetTeamItem>;

public sealed class GGUIMonoAllianceExploreTargetTeamItem : _TKVCNVMonoGridItem
{
    public Label txtPower, txtCount;
    public GGUIMonoCommonTab monoSelect;
}

/// <summary>The pass in which the player looks for the carts of other alliances.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndAllianceExploreInvestigate : FullPageWnd<GGUIMonoAllianceExploreInvestigate>
{
    const EPlayerLazyCD Scouts = EPlayerLazyCD.EXPLORE_ATTACK_TARGET_TEAM;

    [Part] GGUIWndScrolTextInfo monoScrolTextInfo;
    List<GGUIWndAllianceExploreInvestigateGoHorse> _riders = [];

    static AllianceComponent Alliances => AllianceComponent.instance;
    static PlayerLazyCDComponent Charges => PlayerLazyCDComponent.instance;

    /// <summary>
    /// Builds the sentence about one raid from the level's row and the names in the notice. Null
    /// gives an empty text, and a level without a row gives an empty name and the number 0.
    /// </summary>
    public static string getAttackNoticeMessage(Common_AllianceAttackMsg? notice)
    {
        if (notice == null)
            return "";
        var row = ExploreCaptions.Level(notice.targetExploreLevel);
        // The player's own alliance is named by a text key, and another by its name, passed
        // through AsTyped. The two differ in type, hence object.
        object victim =
            notice.targetAllianceName == ZRPlayer.instance.allianceName ? "#1_our_alliance_name" : notice.targetAllianceName.AsTyped();
        return Text(
            "#1_alliance_explore_server_notice_content", notice.heroCount, victim,
            row?.explore_name ?? "", row?.explore_level ?? 0, notice.hurtPer / 100);
    }

    protected override void _onWndInitDoneQX()
    {
        // Makes one rider for each place in the template, numbered from 1, so the template decides
        // how many targets can be seen.
        _riders =
        [
            .. wnd.itemTransformList.Select((place, at) => Own(() => new GGUIWndAllianceExploreInvestigateGoHorse(place, at + 1))),
        ];
        _riders.ForEach(static rider => _ = rider.load());
    }

    protected override void _onShowWndQX()
    {
        // Held in a local so that the handlers are taken off the same object they were put on.
        var charges = Charges;
        charges.onCDChg += OnCharge;
        charges.onCountChg += OnCharge;
        // Without this, every showing would leave another pair of handlers behind, and they would
        // write to a window that is gone.
        scope.Token.Register(() =>
        {
            charges.onCDChg -= OnCharge;
            charges.onCountChg -= OnCharge;
        });
        Alliances.ReqExploreAttackRewardMsg();
        // TrueForAll is also true for an empty list, so this covers both no targets and none with
        // Hp left. The automatic search needs a charge, so opening the pass doesn't bring up the
        // question about using an item.
        if (Alliances.TargetTeams.TrueForAll(static team => team.Hp < 1) && charges.getCountValue(Scouts) > 0)
            Alliances.ReqRefreshTargetTeam();
        // Clears the list before it is read, so that the notice chosen below comes from what
        // remains.
        Alliances.checkClearServerAttackList();
        // The newest notice is shown. MaxBy gives null for an empty list, and ShowNotice then says
        // that all is quiet.
        ShowNotice(Alliances.ServerAttackNotices.MaxBy(static notice => notice.attackTime));
        ShowScouts();
        ShowTargets();
    }

    [Click] static void btnBuff() => new GQueueAllianceExploreBlessDialog().Open();
    [Click] static void btnReport() => new GQueueAllianceExploreReport(EAllianceExploreReportTabType.DEFENSE_REPORT).Open();
    [Click] static void btnServerAttackNotice() => new GQueueAllianceExploreServerNotice().Open();
    [Click] static void btnMark() => new GQueueAllianceExploreMarkTeam().Open();

    [Click]
    static void btnRefresh()
    {
        var cost = GRefdataCoreMgr.instance.general!.alliance_refresh_explore_back_team_cost;
        // With a charge left the search starts at once. Without one the player is first asked to
        // use the item, and the search is sent from the dialog's callback.
        if (Charges.getCountValue(Scouts) > 0)
            Alliances.ReqRefreshTargetTeam();
        else
            new GQueueAddNodeUseItemAuto(
                new(cost.item!, cost.getItemCount()),
                cost.count,
                "#1_attack_target_team_refresh",
                false,
                static (_, _) => Alliances.ReqRefreshTargetTeam()).Open();
    }

    [Listen(WinMsgType.ON_ALLIANCE_EXPLORE_TARGET_LIST_UPDATE)]
    void ShowTargets()
    {
        // Every rider is set, including those without a target: with 5 places and 3 targets, the
        // last two get null, which clears out what they showed before.
        foreach (var (at, rider) in _riders.Index())
            rider.setInfo(Alliances.TargetTeams.ElementAtOrDefault(at));
    }

    /// <summary>
    /// Serves both the first showing, where the notice may be null, and each new notice that
    /// arrives.
    /// </summary>
    [Listen(WinMsgType.ON_ALLIANCE_EXPLORE_SERVER_ATTACK_NOTICE_ADD)]
    void ShowNotice(Common_AllianceAttackMsg? notice) =>
        monoScrolTextInfo.setShowData(notice == null ? Text("#1_explore_quiet") : getAttackNoticeMessage(notice));

    /// <summary>
    /// Just tells the player how the search went. The riders are redrawn by ShowTargets on its own
    /// message.
    /// </summary>
    [Listen(WinMsgType.ON_ALLIANCE_REFRESH_TARGET_TEAM_RET)]
    static void OnScouted(List<Common_AllianceCanMarkTeam> found) =>
        CenterTip.Show(found.Count > 0 ? "#1_refresh_success" : "#1_search_no_result_try_later");

    [Listen(WinMsgType.ON_ATTACK_TEAM_SUC_RET)]
    static void OnAttacked(Common_AllianceAttackResult result) => new GQueueAllianceAttackSuc(result, null).Open();

    /// <summary>Somebody may have raided the cart that the player has marked, who gets a share of it.</summary>
    [Listen(WinMsgType.ON_ALLIANCE_EXPLORE_MARK_TEAM_LIST_UPDATE)]
    static void AskForShares() => Alliances.ReqExploreAttackRewardMsg();

    /// <summary>Who is choosing raiders by then hears of it when they are back at the pass.</summary>
    [Listen(WinMsgType.ON_ALLIANCE_EXPLORE_ATTACK_REWARD_MSG)]
    static void OnShares(GS2GC_030_021_RetExploreAttackRewardMsg msg)
    {
        // An empty reply is common, since the request goes out at each showing and each change of
        // the marks, so it passes without a notice. A filled one is queued for the pass's node and
        // waits for open dialogs.
        if (msg.attackList.Count > 0)
            ZRUINoticeMgr.instance.addDealer(new NodeNotice(() => new GQueueAllianceExploreAttackMsgDialog(msg.attackList, null))
            {
                View = ZRGUIQueueMgr.instance.Nodes.OfType<GQueueAllianceExploreInvestigate>().LastOrDefault(),
                WaitsForDialogs = true,
            });
    }

    void OnCharge(PlayerLazyCDInfo charge)
    {
        // The events are raised for other kinds of charge too, and those don't concern this
        // window.
        if (charge.lazyCdType == Scouts)
            ShowScouts();
    }

    void ShowScouts()
    {
        var left = Charges.getCountValue(Scouts);
        var most = Charges.getMaxCountValue(Scouts);
        var seconds = Charges.getSecValue(Scouts);
        wnd.txtCount.Text = $"{left}/{most}";
        // The time to the next charge makes sense only while some are missing: 3/5 with 90 seconds
        // left shows the time, while 5/5 shows none.
        wnd.txtTimeLeft.Text = left < most && seconds > 0 ? TimeUtil.SecondsToTime_hms(seconds) : "";
    }
}
