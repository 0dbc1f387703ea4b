/*
 * Wraps what the server tells of finished banquets, prizes and rankings in types that windows can
 * show. Plain values are read from the message when asked, while lists of guests and hosts are
 * converted once at construction. Date texts come from _IDinnerDateShow, for which a type only has
 * to give DateMs.
 */
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

public interface _IDinnerDateShow
{
    long DateMs { get; }

    string recordDate() => TimeUtil.DateTime2StringYMD(TimeUtil.FromUTCMilliseconds(DateMs));
    string recordTime() => TimeUtil.DateTime2StringHMS(TimeUtil.FromUTCMilliseconds(DateMs));
}

/// <summary>What a banquet of the player came to.</summary>
public sealed class DinnerSettlementInfo(Common_DinnerSettleInfo told) : _IDinnerDateShow, IComparable<DinnerSettlementInfo>
{
    public long mLDinnerId => told.id;
    public int mIDinnerCoin => told.dinnerCoin;
    public int mIDinnerScore => told.dinnerScore;
    public int dinnerJoinScore => told.dinnerJoinScore;
    public int dinnerTroubleScore => told.dinnerTroubleScore;
    public int dinnerBasicScore => told.dinnerBasicScore;
    public long mLLuckyCId => told.luckyCid;
    public long DateMs => told.openMs;
    /// <summary>
    /// Each guest is given the lucky id, so a row can tell by itself whether it shows the lucky
    /// guest.
    /// </summary>
    public List<DinnerJoinerInfo> mLJoinerList { get; } = told.joinerList.ConvertAll(one => new DinnerJoinerInfo(one, told.luckyCid));
    /// <summary>
    /// Null if the lucky id is below 1 or belongs to none of the guests.
    /// </summary>
    public DinnerJoinerInfo? mLuckyJoinerInfo => mLJoinerList.Find(static one => one.isLuckyPlayer);
    public int joinerTotalCount => mLJoinerList.Count;
    /// <summary>
    /// These guests are part of joinerTotalCount too.
    /// </summary>
    public int troubleCount => mLJoinerList.Count(static one => one.IsTrouble);
    public bool isOwner => told.ownerList.Exists(static one => one.cid == ZRPlayer.instance.cid);
    public string dinnerName => Refs.dinnerRefCore.getRef((long)told.openType).Title();

    /// <summary>
    /// The cast is needed because recordDate is a default method of the interface and no member of
    /// this class.
    /// </summary>
    public string openDate() => ((_IDinnerDateShow)this).recordDate();

    /// <summary>The latest first.</summary>
    public int CompareTo(DinnerSettlementInfo? other) => other?.DateMs.CompareTo(DateMs) ?? -1;
}

public enum DinnerLuckyRelationship { NONE, ALL_FRIEND, ALL_STRANGER, ONE_FRIEND_ONE_STRANGER }

/// <summary>What the player has won as the lucky guest.</summary>
public sealed class DinnerSettleLuckyInfo(Common_DinnerLuckyInfo told)
{
    /// <summary>
    /// The message's own list and no copy, so a change to it changes the message.
    /// </summary>
    public List<Common_ItemInfo> mLRewardItemList => told.itemList;
    public List<DinnerOwnerInfo> mLOwnerList { get; } = DinnerOwnerInfo.AllOf(told.ownerList);
    public string ownersName => mLOwnerList.Names();
    public DinnerRefObj? dinnerRefObj => Refs.dinnerRefCore.getRef((long)told.openType);

    public DinnerLuckyRelationship getRelationShipWithOwners()
    {
        // Must come before the Exists test, which also holds when all hosts are friends. An empty
        // host list passes here and counts as ALL_FRIEND.
        if (mLOwnerList.TrueForAll(static one => one.isFriend()))
            return DinnerLuckyRelationship.ALL_FRIEND;
        // Reached only if at least one host is no friend, so a single friend among them makes the
        // mixed case. Of two hosts with one friend, the first test fails and this one holds.
        if (mLOwnerList.Exists(static one => one.isFriend()))
            return DinnerLuckyRelationship.ONE_FRIEND_ONE_STRANGER;
        return DinnerLuckyRelationship.ALL_STRANGER;
    }
}

/// <summary>A banquet at which the player sat.</summary>
public sealed class DinnerJoinRecord(Common_DinnerJoinRecord told) : _IDinnerDateShow
{
    public long mLDinnerId { get; set; } = told.id;
    public EDinnerJoinType mEDinnerJoinType { get; set; }
    public bool mBGainReward { get; set; }
    public long DateMs => told.openMs;

    public void setGainRewardDone() => mBGainReward = true;

    public string recoredContent() =>
        Text(
            "#1_dinner_join_record_content",
            Name(DinnerOwnerInfo.AllOf(told.ownerList).Names()),
            Refs.dinnerRefCore.getRef((long)told.openType).Title());
}

/// <summary>What taking a seat has brought.</summary>
public sealed record DinnerJoinSettlementInfo(long mLJoinId, int mIDinnerCoin, List<Common_ItemInfo> mLItemList);

/// <summary>The best of an earlier period.</summary>
public sealed record DinnerRankRecordInfo(Common_DinnerRankRecordInfo Told)
    : DinnerPlayer(Told.cid, Told.cname, Told.iconId, Told.iconBgkId, Told.allianceName, 0, Told.vipLvl)
{
    public int mIDinnerScore => Told.dinnerScore;
    public string stageDate => Told.stage;
    public string recoredDate => Told.recordDate;
}

/// <summary>What the lucky guest gets within a range of popularity.</summary>
public sealed record DinnerLuckyRankInfo(DinnerLuckyRefObj luckyRefObj)
{
    /// <summary>
    /// The range ends one below the threshold of the entry with the next id. Thresholds of 100 and
    /// 200 give 100–199, and the last entry gives 200+. This needs ids without gaps and thresholds
    /// that rise with them.
    /// </summary>
    public string rankTitle => Refs.dinneLuckyRefCore.getRef(luckyRefObj.id + 1) is { } next
        ? $"{luckyRefObj.need_popularity}–{next.need_popularity - 1}"
        : $"{luckyRefObj.need_popularity}+";

    /// <summary>
    /// An unknown reward id gives an empty list, so a view can go through it without a null test.
    /// </summary>
    public List<ItemShowData> showRewards => Refs.rewardMap.getRef(luckyRefObj.reward_id)?.getPreviewItemList() ?? [];
}
