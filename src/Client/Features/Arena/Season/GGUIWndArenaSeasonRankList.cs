/*
 * Shows a ranking list of the arena season in a window with two tabs, one for the ranks and one
 * for the rewards. Open queues a node for the wanted list, and the node's method empties both kept
 * answers before the window is filled. Choosing a tab runs ShowPage, which hands a kept answer to
 * its page or requests it from the server. The answer comes back as a message, passes through Keep
 * and leads to ShowPage again. The static helpers for titles and for clicked players also serve
 * the window of past champions.
 */
using Client.Features.Rankings;

namespace Client.Features.Arena;

public enum EArenaSeasonCommonRankTabType { REWARD, RANK }

[Binding("gui/game_gui.qpk", "win_arena_rank_list")]
public sealed class GGUIMonoArenaSeasonRankList : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public TabsMono<EArenaSeasonCommonRankTabType> monoTabs;
    public UIRect pageParent;
    public Image imgGradeIcon;
    public Label txtTitle, texMyRank, texMyScore, texMyName;
}

/// <summary>One of the season's two lists in full, and what its places will bring. Each is asked for once a showing.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndArenaSeasonRankList : _A_GGUI_Wnd<GGUIMonoArenaSeasonRankList>
{
    /// <summary>
    /// The last place written as a number; whatever lies outside 1 to 1000 reads "1000+".
    /// </summary>
    const int LastPlace = 1000;

    [Part] Tabs<EArenaSeasonCommonRankTabType> monoTabs;
    [TabPage(EArenaSeasonCommonRankTabType.REWARD)] GGUIWndArenaSeasonCommonRewardPage _rewardPage;
    [TabPage(EArenaSeasonCommonRankTabType.RANK)] GGUIWndArenaSeasonCommonRankPage _rankPage;
    /// <summary>
    /// The ERankID of the list on show, as a number, to be compared with the RankId of incoming
    /// answers.
    /// </summary>
    int _list;
    PlayerRankInfo? _ranks;
    PlayerRankRewardInfo? _rewards;

    public static void Open(EArenaSeasonRankTabType list, EArenaSeasonCommonRankTabType page) =>
        ZRGUIQueueMgr.instance.AddNode(
            list == EArenaSeasonRankTabType.SCORE
                ? new GQueueAddNodeArenaSeasonRankOfScore(page)
                : new GQueueAddNodeArenaSeasonRankOfConsecutive(page));

    public static string TitleOf(EArenaSeasonRankTabType list) =>
        list == EArenaSeasonRankTabType.SCORE ? "#1_arena_rank_score" : "#1_arena_rank_consecutive";

    /// <summary>
    /// Opens another player's details; a click on one's own row does nothing.
    /// </summary>
    public static void ShowOther(long cid)
    {
        if (!ZRPlayer.instance.isPlayerSelf(cid))
            Others.ShowPlayer(cid);
    }

    [Node("GQueueAddNodeArenaSeasonRankOfScore", Type = EZRUIQueueNodeType.MAIN)]
    public void showSocreRank(EArenaSeasonCommonRankTabType type) => setInfo(EArenaSeasonRankTabType.SCORE, type);

    [Node("GQueueAddNodeArenaSeasonRankOfConsecutive", Type = EZRUIQueueNodeType.MAIN)]
    public void showConsecutiveRank(EArenaSeasonCommonRankTabType type) => setInfo(EArenaSeasonRankTabType.SERIAL_KILL, type);

    void setInfo(EArenaSeasonRankTabType list, EArenaSeasonCommonRankTabType page)
    {
        // The list is set and both answers are emptied together: an answer kept from the other
        // list would otherwise be shown under the new title, because ShowPage requests nothing
        // while it holds one.
        _list = (int)PlayerArenaSeasonComponent.ListOf(list);
        _ranks = null;
        _rewards = null;
        wnd.monoTabs.tabDefaultShow = page;
        wnd.txtTitle.Say(TitleOf(list));
        wnd.texMyName.ShowName(ZRPlayer.instance.playerInfo.PlayerName);
        wnd.imgGradeIcon.ShowGrade(PlayerArenaSeasonComponent.instance.curGradeId);
    }

    /// <summary>
    /// Runs when a tab is chosen and again from Keep, so a page whose answer is still missing gets
    /// filled as soon as that answer arrives.
    /// </summary>
    [Chosen(nameof(monoTabs))]
    void ShowPage()
    {
        var lists = ZRPlayer.instance.commonRankComp;
        var isRanks = monoTabs.Selected == EArenaSeasonCommonRankTabType.RANK;
        if (isRanks && _ranks != null)
            _rankPage.setPageInfo(_ranks);
        else if (isRanks)
            lists.reqPlayerRankList(_list);
        else if (_rewards != null)
            _rewardPage.setPageInfo(_rewards);
        else
            lists.reqRankInfo(_list);
    }

    [Listen(WinMsgType.ON_GET_PLAYER_RANK_LIST)]
    void RanksCame(PlayerRankInfo ranks) => Keep(ref _ranks, ranks, ranks.RankId, ranks.MyRank, ranks.MyScore);
    [Listen(WinMsgType.ON_GET_RANK_REWARD_LIST)]
    void RewardsCame(PlayerRankRewardInfo tiers) => Keep(ref _rewards, tiers, tiers.RankId, tiers.MyRank, tiers.Score);

    void Keep<T>(ref T? kept, T answer, int list, int place, long score)
    {
        // Answers are broadcast by message, so one for another list can arrive here; it must not
        // overwrite what this window holds.
        if (list != _list)
            return;
        // Has to come before ShowPage, which would otherwise find the field still null and send
        // the same request again.
        kept = answer;
        ShowPage();
        // Place 1000 gives "1000", while 1001 and 0 both give "1000+".
        wnd.texMyRank.Text = place is >= 1 and <= LastPlace ? $"{place}" : $"{LastPlace}+";
        wnd.texMyScore.Text = $"{score}";
    }
}

[Binding("gui/game_gui.qpk", "arena_rank_page")]
public sealed class GGUIMonoArenaSeasonCommonRankPage : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoCommonRankListGrid monoItemGrid;
}

[Window]
public sealed partial class GGUIWndArenaSeasonCommonRankPage : _A_GGUI_PrefabSubWnd<GGUIMonoArenaSeasonCommonRankPage>
{
    [Part] GGUIWndCommonRankListGrid monoItemGrid;

    public void setPageInfo(PlayerRankInfo ranks)
    {
        foreach (var row in ranks.CommonRankInfoList)
        {
            // A row without a known look falls back to grade 0, and a grade missing from the table
            // gives a null icon. The icons are written into the rows themselves, so this loop must
            // finish before the grid receives them.
            var grade = GGUIWndArenaPodiumPlace.Looks((ERankID)ranks.RankId, row)?.grade ?? 0;
            row.setIcon(GRefdataCoreMgr.instance.arenaGradeRefCore.getRef(grade)?.icon);
        }
        monoItemGrid.onClickItem = GGUIWndArenaSeasonRankList.ShowOther;
        monoItemGrid.setShowData(ranks.CommonRankInfoList, isShowOriginScore: true);
    }
}

[Binding("gui/game_gui.qpk", "arena_reward_page")]
public sealed class GGUIMonoArenaSeasonCommonRewardPage : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoCommonPersonalRankRewardGrid monoCommonPersonalRankRewardGrid;
}

[Window]
public sealed partial class GGUIWndArenaSeasonCommonRewardPage : _A_GGUI_PrefabSubWnd<GGUIMonoArenaSeasonCommonRewardPage>
{
    [Part] GGUIWndCommonPersonalRankRewardGrid monoCommonPersonalRankRewardGrid;

    public void setPageInfo(PlayerRankRewardInfo tiers) => monoCommonPersonalRankRewardGrid.setShowData(tiers.CommonRankRewardInfoList);
}
