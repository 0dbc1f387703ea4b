/*
 * Shows the reward tiers of an activity's personal and alliance rankings and lets the player claim
 * once it has ended. setParam stores the id, drops the old standings, redraws and asks for both
 * rankings; answers land in _standings by RankId, and Refresh picks the one of the chosen tab. Ask
 * runs again after a claim and at an activity's end, so that new standings replace the old.
 */
using Client.Features.Rankings;

namespace Client.Features.Activities;

public enum ECommonActivityRankRewardTabType { NONE, PERSONAL_REWARD, ALLIANCE_REWARD }

[Binding("gui/game_gui.qpk", "win_c_a_reward_rank")]
public sealed class GGUIMonoCommonActivityRankReward : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnRank;
    public TabsMono<ECommonActivityRankRewardTabType> monoTabs;
    public UIRect pageParent;
    public GGUIMonoOwnRank monoOwnRank;
}

/// <summary>The rewards of an activity's two rankings, which are taken here once it has ended.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndCommonActivityRankReward : _A_GGUI_Wnd<GGUIMonoCommonActivityRankReward>
{
    [Part] Tabs<ECommonActivityRankRewardTabType> monoTabs;
    [Part] GGUIWndOwnRank monoOwnRank;

    [TabPage(ECommonActivityRankRewardTabType.PERSONAL_REWARD), TabPage(ECommonActivityRankRewardTabType.ALLIANCE_REWARD)]
    GGUIWndActivityRankRewardPage _page;

    readonly Dictionary<long, PlayerRankRewardInfo> _standings = [];
    long _activityId;

    /// <summary>
    /// Looked up anew at each use, so a changed status shows at the next Refresh. It is null when
    /// the component doesn't know the activity, and then nothing is asked for and the line stays
    /// empty.
    /// </summary>
    CommonActivityInfo? Activity => CommonActivityComponent.instance.getActivityInfo(_activityId);

    [Node("GQueueCommonActivityRankReward"), JumpTarget(EMainNodeEffectOp.ACTIVITY_RANK)]
    public void setParam(long activityId)
    {
        _activityId = activityId;
        _standings.Clear();
        Refresh();
        Ask();
    }

    [Listen(WinMsgType.ON_GOT_RANK_REWARD), Listen(WinMsgType.ON_COMMON_ACTIVITY_END)]
    void Ask()
    {
        if (Activity?.ActivityMainRef is not { } row)
            return;
        PlayerCommonRankComponent.instance.reqRankInfo((int)row.rank_id);
        PlayerCommonRankComponent.instance.reqRankInfo((int)row.alliance_rank_id);
    }

    [Listen(WinMsgType.ON_GET_RANK_REWARD_LIST)]
    void _onGetRankRewardList(PlayerRankRewardInfo standing)
    {
        _standings[standing.RankId] = standing;
        Refresh();
    }

    [Chosen(nameof(monoTabs))]
    void Refresh()
    {
        var standing = Activity?.ActivityMainRef is { } row
            ? _standings.GetValueOrDefault(
                monoTabs.Selected == ECommonActivityRankRewardTabType.PERSONAL_REWARD ? row.rank_id : row.alliance_rank_id)
            : null;
        // Null is handed on too, so that a tab without an answer doesn't keep the tiers of the
        // other.
        _page.setPageInfo(standing);
        monoOwnRank.Clear();
        if (standing == null)
            return;
        // Show also stores the RankId that the claim button sends, which Clear has just set to 0.
        // A score of 0 turns the place into 0, drawn as unranked.
        monoOwnRank.Show(standing.RankId, standing.Score == 0 ? 0 : standing.MyRank, $"{standing.Score}", standing.MyGuildName);
        monoOwnRank.ShowClaim(standing, Activity?.ActivityStatus == EActivityStatus.END);
    }

    [Click] void btnRank() => new GQueueCommonActivityRankDialog(_activityId, monoTabs.Selected).Open();
}

partial class GQueueCommonActivityRankReward
{
    protected override Lack? Lacks => CommonActivityComponent.instance.Lacks(activityId);
}
