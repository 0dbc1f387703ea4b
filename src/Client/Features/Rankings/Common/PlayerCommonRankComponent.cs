/*
 * Sends the rank requests of message group 3 to the server and turns the answers into window
 * messages. Each req method fires one message and returns at once. The answer comes later to a
 * static handler, which wraps it in a view object such as PlayerRankInfo or passes it on raw, and
 * sends it through WinMsg. A window must therefore be listening before the answer comes, since
 * nothing here can be asked for it afterwards.
 */
namespace Client.Features.Rankings;

/// <summary>Asks for the rank lists of all features. It keeps nothing: each answer goes to whoever listens.</summary>
[PlayerComponent(EPlayerCompType.COMMON_RANK, "commonRankComp")]
public sealed partial class PlayerCommonRankComponent : _AZRBasicPlayerComponent
{
    public void reqDealRemoteEffect(long clientSerialize, long refId) =>
        Send(new GC2GS_003_001_ReqDealRemoteEffect(clientSerialize, refId));
    public void reqPlayerRankList(int rankId, int curPage = 1, int pageSize = 100) =>
        Send(new GC2GS_003_002_ReqPlayerRankList(rankId, curPage, pageSize));
    public void reqTakeRankReward(int rankId) => Send(new GC2GS_003_003_ReqTakeRankReward(rankId));
    public void reqRankInfo(int rankId) => Send(new GC2GS_003_004_ReqRankInfo(rankId));
    public void reqGuildRankList(int rankId, int curPage = 1, int pageSize = 100) =>
        Send(new GC2GS_003_005_ReqGuildRankList(rankId, curPage, pageSize));
    public void ReqOtherPlayerInfo_003_006(long targetCid, int serverId) => Send(new GC2GS_003_006_ReqOtherPlayerInfo(targetCid, serverId));
    public void reqGuildRankMemberList(int rankId, long guildId) => Send(new GC2GS_003_007_ReqGuildRankMemberList(rankId, guildId));
    public void reqSimpleRankInfo(int rankId) => Send(new GC2GS_003_013_ReqSimpleRankInfo(rankId));

    /// <summary>
    /// A rank id without a row in the table gives null, and null == true is false, so an unknown
    /// list counts as not being one of alliances.
    /// </summary>
    public bool isAllianceRank(int rankId) => GRefdataCoreMgr.instance.commRankRefCore.getRef(rankId)?.is_alliance_rank == true;
    public bool isHaveLeaderReward(int rankId) => GRefdataCoreMgr.instance.commRankRefCore.getRef(rankId)?.is_president_reward == true;

    [Handles] internal static void retPlayerRankList(GS2GC_003_002_RetPlayerRankList msg) =>
        WinMsg.SendMsg(WinMsgType.ON_GET_PLAYER_RANK_LIST, new PlayerRankInfo(msg));
    [Handles] internal static void retRankInfo(GS2GC_003_004_RetRankInfo msg) =>
        WinMsg.SendMsg(WinMsgType.ON_GET_RANK_REWARD_LIST, new PlayerRankRewardInfo(msg));
    [Handles] internal static void retGuildRankList(GS2GC_003_005_RetGuildRankList msg) =>
        WinMsg.SendMsg(WinMsgType.ON_GET_ALLIANCE_RANK_LIST, new PlayerRankInfo(msg));
    /// <summary>
    /// Unlike the other lists this answer goes out as the bare message, so its listeners must
    /// expect the message type and not a wrapper.
    /// </summary>
    [Handles]
    internal static void retSimpleRankInfo(GS2GC_003_013_RetSimpleRankInfo msg) => WinMsg.SendMsg(WinMsgType.ON_SIMPLE_RANK_RET, msg);

    [Handles]
    internal static void retGuildRankMemberList(GS2GC_003_007_RetGuildRankMemberList msg) =>
        WinMsg.SendMsg(WinMsgType.ON_GET_ALLIANCE_MEMBER_RANK, new AllianceRankMemberInfo(msg));

    [Handles]
    internal static void retTakeRankReward(GS2GC_003_003_RetTakeRankReward msg)
    {
        // The notice dealer gets the full item list with the rank id and the player's place, while
        // the item window below gets just what siftHonorItem returns.
        ZRUINoticeMgr.instance.addDealer(new NoticeDealer_CommonRankGetItem(msg.itemList, msg.rankId, msg.myRank));
        WinMsg.SendMsg(WinMsgType.ON_GOT_RANK_REWARD);
        QXGame.showHonorItemList(QXGame.siftHonorItem(msg.itemList), msg.gainTimeMs);
    }
}

/// <summary>What the members of an alliance have brought to its score, the best first.</summary>
public sealed class AllianceRankMemberInfo(GS2GC_003_007_RetGuildRankMemberList msg)
{
    public int RankId => msg.rankId;
    public long GuildId => msg.guildId;
    public string GuildName => msg.guildName;
    /// <summary>
    /// Summed anew at each read from the member rows; an empty list gives 0.
    /// </summary>
    public long GuildScore => msg.itemList.Sum(static one => one.score);
    public long Flag => msg.flag;

    /// <summary>
    /// Sorted on the first read and kept. Equal scores go to the earlier updateMs, and the place is
    /// the position after sorting plus 1. Scores 50, 80 and 80 with times 5, 9 and 7 give place 1
    /// to the 80 of time 7, place 2 to the 80 of time 9 and place 3 to the 50.
    /// </summary>
    public List<CommonRankInfo> Members =>
        field ??= [
            .. msg.itemList
                .OrderByDescending(static one => one.score)
                .ThenBy(static one => one.updateMs)
                .Select(static (one, at) => new CommonRankInfo(one, at + 1)),
        ];
}
