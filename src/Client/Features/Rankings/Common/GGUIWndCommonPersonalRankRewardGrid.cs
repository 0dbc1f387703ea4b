/*
 * Lists the rewards of a ranking by tier. The grid takes the tiers and its cells each draw one:
 * icon, items and a background. A cell holds several backgrounds and passes the tier to all of
 * them, and each decides for itself whether it fits.
 */
namespace Client.Features.Rankings;

public sealed class GGUIMonoCommonPersonalRankRewardGrid : _TGGUIMonoCustomHeightVerticalGrid<GGUIMonoCommonPersonalRankRewardGridItem>;

/// <summary>What the places of a list bring, over <c>&lt;tiers id="monoGrid"/&gt;</c>. A row grows with its items.</summary>
[Window]
public sealed partial class GGUIWndCommonPersonalRankRewardGrid
    : CustomHeightGrid<_IRankRewardInfoShow, GGUIWndCommonPersonalRankRewardGridItem>
{
    public void setShowData(IEnumerable<_IRankRewardInfoShow>? tierList)
    {
        // Null leaves the rows as they are, whereas an empty list is passed on to the grid.
        if (tierList != null)
            Show(tierList);
    }
}

public sealed class GGUIMonoCommonAllianceRankBg
{
    public ECommRankRewardBg rankBg;
    public List<SceneObject> goList = [];
    public Label? txtRankTitle;

    public void Show(_IRankRewardInfoShow tier)
    {
        // A tier from 4 to 10 reads "4-10", one from 1 to 1 just "1". The title is written even on
        // a background that is then hidden.
        txtRankTitle?.Text = tier.RankBegin == tier.RankEnd ? $"{tier.RankBegin}" : $"{tier.RankBegin}-{tier.RankEnd}";
        goList.ShowIf(rankBg == tier.rankBg);
    }
}

public sealed class GGUIMonoCommonPersonalRankRewardGridItem : _TKVCNVMonoGridItem
{
    public Image imgRank;
    public GGUIMonoGetItemGrid monoItemGrid;
    public List<GGUIMonoCommonAllianceRankBg> monoBgList = [];
}

[Window]
public sealed partial class GGUIWndCommonPersonalRankRewardGridItem
    : ListCell<_IRankRewardInfoShow, GGUIMonoCommonPersonalRankRewardGridItem>
{
    [Part] GGUIWndGetItemGrid monoItemGrid;

    protected override void Show(_IRankRewardInfoShow tier)
    {
        wnd.imgRank.Object.Active = tier.icon.isValid();
        wnd.imgRank.Show(tier.icon);
        monoItemGrid.showItemList(tier.NormalItemInfoList);
        wnd.monoBgList.ForEach(back => back.Show(tier));
    }
}
