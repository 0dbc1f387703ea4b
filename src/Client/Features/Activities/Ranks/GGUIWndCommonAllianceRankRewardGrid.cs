/*
 * Lists the reward tiers of an alliance ranking, one cell for each tier. setShowData hands the
 * tiers to the grid, and each cell fills one item grid from LeaderItemInfoList and one from
 * NormalItemInfoList, then passes the tier on to its backgrounds.
 */
using Client.Features.Rankings;

namespace Client.Features.Activities;

public sealed class GGUIMonoCommonAllianceRankRewardGrid : _TGGUIMonoCustomHeightVerticalGrid<GGUIMonoCommonAllianceRankRewardGridItem>;

/// <summary>What the places of alliances bring their members, and their leaders beside that. A row grows with its items.</summary>
[Window]
public sealed partial class GGUIWndCommonAllianceRankRewardGrid
    : CustomHeightGrid<_IRankRewardInfoShow, GGUIWndCommonAllianceRankRewardGridItem>
{
    /// <summary>
    /// Null leaves the rows as they are; an empty list does go to the grid, so the two aren't the
    /// same for a caller who wants the rows gone.
    /// </summary>
    public void setShowData(IEnumerable<_IRankRewardInfoShow>? tierList)
    {
        if (tierList != null)
            Show(tierList);
    }
}

public sealed class GGUIMonoCommonAllianceRankRewardGridItem : _TKVCNVMonoGridItem
{
    public GGUIMonoGetItemGrid monoLeaderItemGrid, monoNormalItemGrid;
    public List<GGUIMonoCommonAllianceRankBg> monoBgList = [];
}

[Window]
public sealed partial class GGUIWndCommonAllianceRankRewardGridItem
    : ListCell<_IRankRewardInfoShow, GGUIMonoCommonAllianceRankRewardGridItem>
{
    [Part] GGUIWndGetItemGrid monoLeaderItemGrid;
    [Part] GGUIWndGetItemGrid monoNormalItemGrid;

    protected override void Show(_IRankRewardInfoShow tier)
    {
        monoLeaderItemGrid.showItemList(tier.LeaderItemInfoList);
        monoNormalItemGrid.showItemList(tier.NormalItemInfoList);
        wnd.monoBgList.ForEach(back => back.Show(tier));
    }
}
