/*
 * Keeps the latest standing lists of the own server and of all servers, and drives the badges that
 * invite to worship. A request goes out, the answer reaches a handler, and Keep stores the list,
 * raises the matching event and refreshes the badges. Pages read the lists back from the three
 * stores by rank id. Worship results and the top players are only passed on as events. Whether a
 * list's first has been worshipped is read from a player value, not from the lists.
 */
namespace Client.Features.Rankings;

/// <summary>A list as it last came. A place below 1 is none.</summary>
public abstract record RankDataBase(ERankID rankId, int myRank, long myScore);

/// <summary>
/// Holds at most one list for each rank id, because addRank takes the old one out first.
/// </summary>
public sealed class GeneranlRankMgr<T> where T : RankDataBase
{
    readonly List<T> _ranks = [];

    /// <summary>
    /// Null until a list with this id has been added, so callers must handle a list that has not
    /// come yet.
    /// </summary>
    public T? lookupRank(ERankID rankId) => _ranks.Find(one => one.rankId == rankId);

    /// <summary>Replaces the list with the same id.</summary>
    public void addRank(T rank)
    {
        // Without this the old list would stay in front, and lookupRank, which returns the first
        // match, would go on finding it.
        removeRank(rank.rankId);
        _ranks.Add(rank);
    }

    public T? removeRank(ERankID rankId) => lookupRank(rankId) is { } rank && _ranks.Remove(rank) ? rank : null;
}

/// <summary>The standing lists of the own server and of all servers, and the daily worship of their first.</summary>
[PlayerComponent(EPlayerCompType.GENERAL_RANKING, "generalRankingComp")]
public sealed partial class GeneralRankingComponent : _AZRBasicPlayerComponent
{
    public sealed record SelfPlayerRank(ERankID rankId, int myRank, long myScore, List<Common_GeneralSelfServerRankItem> rankItemList)
        : RankDataBase(rankId, myRank, myScore);
    public sealed record CrossPlayerRank(ERankID rankId, int myRank, long myScore, List<Common_CrossPlayerRankItem> rankItemList)
        : RankDataBase(rankId, myRank, myScore);
    public sealed record CrossGuildRank(ERankID rankId, int myRank, long myScore, List<Common_CrossGuildRankItem> rankItemList)
        : RankDataBase(rankId, myRank, myScore);

    /// <summary>
    /// Pairs each list with the id of its badge. A list missing here gets no badge from
    /// updateRankingRedTips.
    /// </summary>
    static readonly (ERankID List, long Badge)[]
        selfRankIdTipMap = [(ERankID.GENERAL_NPOWER, 10003), (ERankID.GENERAL_BATTLE, 10004), (ERankID.GENERAL_INTIMACY, 10005)],
        crossRankIdTipMap = [(ERankID.CROSS_NPOWER, 10007), (ERankID.CROSS_GUILD, 10008), (ERankID.CROSS_INTIMACY, 10009)];

    /// <summary>
    /// One flag serves a whole group of lists. The first answer for the group sets it, and from
    /// then on a badge needs its own list to be stored and not empty.
    /// </summary>
    bool _hasSelfData, _hasCrossData;

    /// <summary>
    /// The stores are separate because the row types differ; a rank id is looked up in the store of
    /// its kind.
    /// </summary>
    public GeneranlRankMgr<SelfPlayerRank> selfPlayerRankMgr { get; } = new();
    public GeneranlRankMgr<CrossPlayerRank> crossPlayerRankMgr { get; } = new();
    public GeneranlRankMgr<CrossGuildRank> crossGuildRankMgr { get; } = new();

    public event Action<SelfPlayerRank>? OnSelfPlayerRankUpdated;
    public event Action<CrossPlayerRank>? OnCrossPlayerRankUpdated;
    public event Action<CrossGuildRank>? OnCrossGuildRankUpdated;
    public event Action<GS2GC_003_009_RetRankingWorship>? OnWarshipResult;
    public event Action<GS2GC_003_010_RetTop1NpRankPlayerInfo>? OnRetTopRankInfo;

    public static bool IsCrossOpen => ZRPlayer.instance.usInfo.getParam(EUsParam.CROSS_SERVER_RANKING_OPEN) != 0;

    public void reqSelfPlayerRank(ERankID rankId) => Send(new GC2GS_003_008_ReqSelfServerGeneralRankList(rankId, 1, 100));
    public void reqCrossPlayerRank(ERankID rankId) => Send(new GC2GS_003_011_ReqCrossPlayerRankList(rankId));
    public void reqCrossGuildRank() => Send(new GC2GS_003_012_ReqCrossGuildRankList());
    public void reqWorship(ERankID rankId) => Send(new GC2GS_003_009_ReqRankingWorship(rankId));
    /// <summary>
    /// Sends a request, in spite of its name. The answer comes to the overload that takes a
    /// message, which raises OnRetTopRankInfo.
    /// </summary>
    public void retTopRankInfo() => Send(new GC2GS_003_010_ReqTop1NpRankPlayerInfo());

    /// <summary>
    /// Each list has its own bit, at the position of its rank id; the shift is done before the
    /// &amp;. For an id of 3 the mask is 8: a value of 12 has that bit and gives true, a value of 4
    /// gives false.
    /// </summary>
    public bool checkHasWorshipFlag(ERankID rankId) => (ZRPlayer.instance.playerInfo[EPlayerParam.WORSHIP_FLAG] & 1 << (int)rankId) > 0;

    /// <summary>
    /// Lights the badge of each list whose first can still be worshipped today. Until a list has come, it is taken to have a first.
    /// </summary>
    public void updateRankingRedTips()
    {
        // For a list that is not stored the count is null, and null > 0 is false, so no badge is
        // lit for it once the group has data.
        foreach (var (list, badge) in selfRankIdTipMap)
            Light(list, badge, !_hasSelfData || selfPlayerRankMgr.lookupRank(list)?.rankItemList.Count > 0);
        // A cross-server id belongs either to players or to alliances, so both stores are asked
        // and one hit is enough.
        foreach (var (list, badge) in IsCrossOpen ? crossRankIdTipMap : [])
            Light(
                list,
                badge,
                !_hasCrossData
                    || crossPlayerRankMgr.lookupRank(list)?.rankItemList.Count > 0
                    || crossGuildRankMgr.lookupRank(list)?.rankItemList.Count > 0);

        // The badge count is 1 or 0, never the number of rows: 1 needs both a first to worship and
        // a worship not yet made.
        void Light(ERankID list, long badge, bool hasFirst) =>
            RefdataRedTipMgr.instance.setCountByRefRedTipId(badge, hasFirst && !checkHasWorshipFlag(list) ? 1 : 0);
    }

    /// <summary>
    /// Nothing is stored here. The worship bit comes with the player value, whose change refreshes
    /// badges and buttons by itself.
    /// </summary>
    [Handles] internal void retWorshipResult(GS2GC_003_009_RetRankingWorship msg) => OnWarshipResult?.Invoke(msg);
    [Handles] internal void retTopRankInfo(GS2GC_003_010_RetTop1NpRankPlayerInfo msg) => OnRetTopRankInfo?.Invoke(msg);

    [Handles]
    internal void retSelfGeneralRankList(GS2GC_003_008_RetSelfServerGeneralRankList msg) =>
        Keep(ref _hasSelfData, selfPlayerRankMgr, new(msg.rankId, msg.myRank, msg.myScore, msg.rankItemList), OnSelfPlayerRankUpdated);

    [Handles]
    internal void retCrossPlayerRankList(GS2GC_003_011_RetCrossPlayerRankList msg) =>
        Keep(ref _hasCrossData, crossPlayerRankMgr, new(msg.rankId, msg.myRank, msg.myScore, msg.itemList), OnCrossPlayerRankUpdated);

    [Handles]
    internal void retCrossGuildRankList(GS2GC_003_012_RetCrossGuildRankList msg) =>
        Keep(ref _hasCrossData, crossGuildRankMgr, new(msg.rankId, msg.myRank, msg.myScore, msg.itemList), OnCrossGuildRankUpdated);

    protected override void _dealInit()
    {
        // A worship, or a reset of the flag value, changes the badges without any list coming in,
        // so the value is watched as well.
        ZRPlayer.instance.playerInfo.Watch(scope, updateRankingRedTips, EPlayerParam.WORSHIP_FLAG);
        var server = ZRPlayer.instance.usInfo;
        // Runs on a change of any server parameter, among them the one behind IsCrossOpen, so the
        // cross-server badges can appear during play.
        server.onUsParamChged += OnSwitch;
        scope.Token.Register(() => server.onUsParamChged -= OnSwitch);
        // No list has come at this point, so each badge depends on the worship bit alone.
        updateRankingRedTips();
        setInitDone();

        void OnSwitch(EUsParam param, long old, long value) => updateRankingRedTips();
    }

    /// <summary>
    /// The order matters: the list must be stored before the listeners are told, because the pages
    /// ignore the rows in the event's argument and read them back with lookupRank. The told
    /// delegate is null when nobody listens.
    /// </summary>
    void Keep<T>(ref bool hasData, GeneranlRankMgr<T> ranks, T rank, Action<T>? told) where T : RankDataBase
    {
        hasData = true;
        ranks.addRank(rank);
        told?.Invoke(rank);
        updateRankingRedTips();
    }
}
