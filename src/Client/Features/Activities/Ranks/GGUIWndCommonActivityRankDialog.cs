/*
 * Shows the personal and the alliance ranking of one activity on a single page that both tabs
 * share. setParam clears the old lists, selects the tab and asks for both rankings; _onGetRankList
 * stores each answer by its RankId, and Refresh draws the one that belongs to the chosen tab.
 * Refresh runs after each answer and each choice of a tab, with whatever has come by then.
 */
using Client.Features.Rankings;

namespace Client.Features.Activities;

public enum ECommonActivityRankTabType { NONE, PERSONAL_RANK, ALLIANCE_RANK }

[Binding("gui/game_gui.qpk", "win_c_a_rank")]
public sealed class GGUIMonoCommonActivityRankDialog : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public TabsMono<ECommonActivityRankTabType> monoTabs;
    public UIRect pageParent;
    public GGUIMonoOwnRank monoOwnRank;
}

/// <summary>An activity's two rankings as they stand.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndCommonActivityRankDialog : _A_GGUI_Wnd<GGUIMonoCommonActivityRankDialog>
{
    [Part] Tabs<ECommonActivityRankTabType> monoTabs;
    [Part] GGUIWndOwnRank monoOwnRank;

    [TabPage(ECommonActivityRankTabType.PERSONAL_RANK), TabPage(ECommonActivityRankTabType.ALLIANCE_RANK)]
    GGUIWndActivityRankPage _page;

    readonly Dictionary<long, PlayerRankInfo> _lists = [];
    ActivityMainRefObj? _row;

    [Node("GQueueCommonActivityRankDialog")]
    public void setParam(long activityId, ECommonActivityRankRewardTabType type)
    {
        _row = CommonActivityComponent.instance.getActivityInfo(activityId)?.ActivityMainRef;
        _lists.Clear();
        // The reward window has a tab type of its own, which is translated here; whatever isn't
        // PERSONAL_REWARD, NONE included, leads to the alliance tab.
        monoTabs.Select(
            type == ECommonActivityRankRewardTabType.PERSONAL_REWARD
                ? ECommonActivityRankTabType.PERSONAL_RANK
                : ECommonActivityRankTabType.ALLIANCE_RANK);
        Refresh();
        if (_row == null)
            return;
        PlayerCommonRankComponent.instance.reqPlayerRankList((int)_row.rank_id);
        PlayerCommonRankComponent.instance.reqGuildRankList((int)_row.alliance_rank_id);
    }

    [Listen(WinMsgType.ON_GET_PLAYER_RANK_LIST), Listen(WinMsgType.ON_GET_ALLIANCE_RANK_LIST)]
    void _onGetRankList(PlayerRankInfo list)
    {
        _lists[list.RankId] = list;
        Refresh();
    }

    [Chosen(nameof(monoTabs))]
    void Refresh()
    {
        _page.setPageInfo(null);
        monoOwnRank.Clear();
        if (_row == null)
            return;
        var rankId = monoTabs.Selected == ECommonActivityRankTabType.PERSONAL_RANK ? _row.rank_id : _row.alliance_rank_id;
        if (!_lists.TryGetValue(rankId, out var list))
            return;
        _page.setPageInfo(list);
        // Without a score the place is given as 0, which the own line shows as its unranked text:
        // a MyRank of 5 with a MyScore of 0 reads 999+ by default.
        monoOwnRank.Show(list.RankId, list.MyScore == 0 ? 0 : list.MyRank, list.MyValue, list.MyGuildName);
    }
}
