/*
 * Announces the items won by a place in a ranking. The notice packs items, ranking id and place
 * into a RankPrize for a queue node, and refreshWnd, tied to that node by its attribute, fills the
 * window from it.
 */
using Client.Features.Bag;

namespace Client.Features.Rankings;

/// <summary>What a place in a list has brought.</summary>
public sealed record RankPrize(List<Common_ItemInfo> Items, int RankId, int MyRank)
{
    /// <summary>
    /// Takes the first reward tier of a real ranking, so that table must have at least one.
    /// </summary>
    [Sample]
    internal static RankPrize Sample() =>
        new(
            GRefdataCoreMgr.instance.getRankRewardInfoShowList((long)ERankID.GENERAL_NPOWER)[0].item_list_normal.toCommonItemInfoList(),
            (int)ERankID.GENERAL_NPOWER,
            1);
}

public sealed class NoticeDealer_CommonRankGetItem(List<Common_ItemInfo> items, int rankId, int myRank)
    : NodeNotice(() => new GQueueAddNodeCommonRankGetItemNode(new(items, rankId, myRank)), isCovered: false);

[Binding("gui/game_gui.qpk", "win_rushrank_get_reward")]
public sealed class GGUIMonoCommonRankGetItem : GGUIMonoGains
{
    public Label txtDesc;
}

/// <summary>Shows the reward of a place, one item after another.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndCommonRankGetItem : _A_GGUI_Wnd<GGUIMonoCommonRankGetItem>
{
    [Part] GGUIWndGetItemGrid monoRewardGrid;

    [Node("GQueueAddNodeCommonRankGetItemNode")]
    public void refreshWnd(RankPrize prize)
    {
        wnd.Fit(prize.Items.Count);
        // Set before the items are handed over, so that this showing already uses the pace of the
        // binding.
        monoRewardGrid.Interval = wnd.cutTime;
        monoRewardGrid.showItemList(prize.Items);
        // The row only supplies the ranking's name: without it the items still show, the
        // description is empty and an error is logged.
        var row = GRefdataCoreMgr.instance.commRankRefCore.getRef(prize.RankId);
        wnd.txtDesc.Text = row == null ? "" : Text("#1_rushrank_get_reward_desc", row.rank_name, prize.MyRank);
        if (row == null)
            Log.Error($"未获得通用排行榜表数据 id：{prize.RankId}");
    }

    /// <summary>
    /// Closing the window makes listeners such as the quest signs and the story quest judge their
    /// state anew.
    /// </summary>
    protected override void _onDiscard() => WinMsg.SendMsg(WinMsgType.CUSTOM_RELOAD);
}
