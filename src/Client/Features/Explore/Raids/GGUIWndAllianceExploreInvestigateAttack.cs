/*
 * Shows one enemy cart and lets the player mark it or attack it with chosen heroes. The hero
 * picker returns its choice through Show, which redraws the whole window; messages redraw the
 * counts and the enemy by themselves. Before the number of attacks is shown or used, Refill brings
 * it up to date. An attack takes a free attack if there is one, and otherwise the player is led to
 * the item that adds more.
 */
using Client.Features.Alliance;
using Client.Features.Bag;
using Client.Features.Heroes;

namespace Client.Features.Explore;

[Binding("gui/game_gui.qpk", "win_alliance_explore_attack_tag_info")]
public sealed class GGUIMonoAllianceExploreTargetInfo : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnSelect, btnMark;
    public List<SceneObject> btnDispatchList = [];
    public GGUIMonoExploreEnemy monoEnemy;
    public Label txtAttackCount, txtMarkCount, txtTotalPower, txtAttackPre;

    /// <summary>The special one is for a count of 0.</summary>
    public Color NormalColor, SpeColor;

    public List<GGUAllianceExploreMemberItemMono> heroList = [];
}

/// <summary>One cart of another alliance, to be marked or attacked.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAllianceExploreInvestigateAttack : _A_GGUI_Wnd<GGUIMonoAllianceExploreTargetInfo>
{
    /// <summary>
    /// Set by setInfo, which must run before the window is shown, since Show reads it.
    /// </summary>
    AllianceTargetTeamInfo _target = null!;
    List<HeroInfo> _chosen = [];

    static AllianceComponent Alliances => AllianceComponent.instance;
    static GeneralRefObj General => GRefdataCoreMgr.instance.general!;

    [Node("GQueueAllianceExploreInvestigateAttack", View = EZRUIQueueUIViewType.ALLIANCE)]
    public void setInfo(AllianceTargetTeamInfo allianceTargetTeamInfo) => _target = allianceTargetTeamInfo;

    /// <summary>
    /// All these buttons open the same picker. Target and choice are read at the click and not when
    /// the handler is set up, so the picker starts from the latest choice.
    /// </summary>
    protected override void _onWndInitDoneQX() =>
        wnd.btnDispatchList.ForEach(button =>
            OnClick(button, () => new GQueueAllianceExploreAttackHeroSelect(Show, _target.RecommendPower, _chosen).Open()));

    /// <summary>
    /// Starts with no heroes, and so draws the whole window by the same path as a confirmed choice.
    /// </summary>
    protected override void _onShowWndQX() => Show([]);

    void Show(List<HeroInfo> chosen)
    {
        // The window may have gone while the heroes were chosen.
        if (scope.IsEnded)
            return;
        // A copy, because the picker hands over its own working list.
        _chosen = [.. chosen];
        // Comes before ShowCounts, so that the label shows the new day's attacks and not those
        // left from the day before.
        Refill();
        ShowCounts();
        ShowTarget();
        wnd.txtTotalPower.Text = _chosen.Sum(static hero => hero.power).ToLargeString();
        GGUAllianceExploreMemberItemMono.Show(wnd.heroList, _chosen.Select(static hero => ((HeroRefObj?)hero.heroRef, hero.power)));
        wnd.txtAttackPre.SayBlessing(EAllianceBlessType.FIRE, "#1_attack_power_add");
    }

    /// <summary>Others mark and raid it meanwhile.</summary>
    [Listen(WinMsgType.ON_ALLIANCE_EXPLORE_TARGET_LIST_UPDATE)]
    void ShowTarget() => wnd.monoEnemy.Show(_target);

    /// <summary>
    /// Both numbers are drawn on either message, so it doesn't matter which of them has changed.
    /// </summary>
    [Listen(WinMsgType.ON_ALLIANCE_ATTACK_COUNT_UPDATE), Listen(WinMsgType.ON_ALLIANCE_EXPLORE_MARK_TEAM_LIST_UPDATE)]
    void ShowCounts()
    {
        Count(wnd.txtAttackCount, Alliances.FreeAttackCount(), General.alliance_attack_count);
        Count(wnd.txtMarkCount, Alliances.getSelfMarkTeamCount(), 1);

        void Count(Label label, long count, long most)
        {
            label.Text = $"{count}/{most}";
            // A count of 0 takes the special colour, so 0/1 stands out while 1/1 looks normal.
            KVCNVCommon.setUIObjColor(label, count != 0 ? wnd.NormalColor : wnd.SpeColor);
        }
    }

    [Listen(WinMsgType.ON_ALLIANCE_EXPLORE_MARK_SUC_RET)] static void OnMarked() => CenterTip.Show("#1_mark_success");

    [Click]
    void btnMark()
    {
        // Without a mark the cart is marked at once. If it already carries the player's mark, a
        // tip says so. If another cart does, the player compares the two first, and that window
        // sends the request.
        if (Alliances.getSelfMarkTeamInfo() is not { } mark)
            Alliances.ReqMarkTeam(_target.TeamId);
        else if (mark.TeamId == _target.TeamId)
            CenterTip.Show("#1_can_repeat_mark");
        else
            new GQueueAllianceExploreChangeMark(_target, new(mark)).Open();
    }

    [Click]
    void btnSelect()
    {
        var cost = General.alliance_explore_attack_cost_item;
        // The day may have changed while the window was open. Without this, a player with new
        // attacks would be asked to use an item.
        Refill();
        // A free attack sends the raid. With none left and no item, the player is told that the
        // item is lacking. With an item, the dialog adds as many attacks as the player chooses,
        // but the raid itself takes another click.
        if (Alliances.FreeAttackCount() != 0)
            CloseWhenGood(() => Alliances.ReqAttackTeam(_target.TeamId, _chosen.Select(static hero => hero.id)));
        else if (cost.getItemCount() == 0)
            ZRGCommon.isItemEnough(cost, popNotEnough: true);
        else
            new GQueueAddNodeUseItemAuto(
                new(cost.item!, cost.getItemCount()),
                cost.count,
                "#1_alliance_explore_use_item_tips",
                true,
                static (_, count) => Alliances.ReqAddAttackCount(count)).Open();
    }

    /// <summary>Gives the player the new day's attacks before the server says so.</summary>
    static void Refill()
    {
        // Does nothing until the refill time has passed, so it can be called ahead of any use of
        // the count.
        if (Alliances.AttacksRefill.IsOver)
            Alliances.OnUpdateAttackCount(General.alliance_attack_count, long.MaxValue);
    }
}
