/*
 * Shows a player's standing in one list together with the rewards for its places.
 * PlayerRankRewardInfo reads the standing from the server's answer and the rewards from the local
 * tables by the same rank id. Each table row is wrapped as a CommonRankRewardInfo, which windows
 * see through the interface.
 */
namespace Client.Features.Rankings;

public interface _IRankRewardInfoShow
{
    int RankBegin { get; }
    int RankEnd { get; }
    GSpriteIndex? icon { get; }
    List<Common_ItemInfo> NormalItemInfoList { get; }
    List<Common_ItemInfo> LeaderItemInfoList { get; }
    ECommRankRewardBg rankBg { get; }
}

/// <summary>What a run of places brings.</summary>
public sealed class CommonRankRewardInfo(CommRankRewardRefObj row) : _IRankRewardInfoShow
{
    public CommRankRewardRefObj RankRewardRef => row;
    public int RankBegin => row.rank_begin;
    public int RankEnd => row.rank_end;
    public GSpriteIndex? icon => row.bg_icon;
    /// <summary>
    /// Converted on the first read and then kept, so later reads return the same list object; a
    /// change made to it is seen by its other readers.
    /// </summary>
    public List<Common_ItemInfo> NormalItemInfoList => field ??= row.item_list_normal.toCommonItemInfoList();
    public List<Common_ItemInfo> LeaderItemInfoList => field ??= row.item_list_leader.toCommonItemInfoList();
    public ECommRankRewardBg rankBg => row.rank_bg;
}

/// <summary>Where the player stands in a list, and what its places bring.</summary>
public sealed class PlayerRankRewardInfo(GS2GC_003_004_RetRankInfo msg)
{
    public int RankId => msg.rankId;
    public int MyRank => msg.myRank;
    public long Score => msg.score;
    /// <summary>
    /// Uses the same wording as the rank lists; a score whose chapter is missing becomes an empty
    /// text.
    /// </summary>
    public string value => field ??= PlayerRankInfo.ScoreText(RankId, Score) ?? "";
    public bool HasReward => msg.hasReward;
    public string MyGuildName => msg.myGuildName;

    /// <summary>
    /// Built once, on the first read, in the order in which the table lookup returns the rows.
    /// </summary>
    public List<_IRankRewardInfoShow> CommonRankRewardInfoList =>
        field ??= [.. GRefdataCoreMgr.instance.getRankRewardInfoShowList(RankId).Select(static row => new CommonRankRewardInfo(row))];
}
