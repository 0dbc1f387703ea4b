/*
 * Mirrors the player's wines from the server, keyed by unique id, and sends the requests that
 * concern them. A request changes nothing here: the dictionary follows the full list and the
 * update and remove messages. Answers to requests such as combining, buying or exchanging only
 * raise window messages, on which the windows act. Initialisation is declared done right after the
 * list is requested, so the dictionary can still be empty at that point.
 */
namespace Client.Features.Arena;

/// <summary>All wines of the player: those in a slot go into fights, the others lie in the cellar. Only pushes change them.</summary>
[PlayerComponent(EPlayerCompType.ARENA_WINE, "arenaWineComp")]
public sealed partial class ArenaWineComponent : _AZRBasicPlayerComponent
{
    public const int WINE_COMPOSE_NUM = ArenaLookups.WinesToCombine;

    readonly Dictionary<long, Common_WineInfo> _wines = [];

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    public Common_WineInfo? getWineByUniqueId(long uniqueId) => _wines.GetValueOrDefault(uniqueId);
    /// <summary>
    /// The list is a fresh copy that callers may sort or cut, but the wines in it are the stored
    /// objects, so a change to one is seen everywhere.
    /// </summary>
    public List<Common_WineInfo> getAllWineList() => [.. _wines.Values];
    /// <summary>
    /// Slots count from 1; a slotId of 0 means that the wine lies in the cellar.
    /// </summary>
    public List<Common_WineInfo> getCarryWineList() => getAllWineList().FindAll(static wine => wine.slotId != 0);
    public List<Common_WineInfo> getBackupWineList() => getAllWineList().FindAll(static wine => wine.slotId == 0);
    public bool hasNewWine() => _wines.Values.Any(static wine => wine.isNew);

    /// <summary>Here only; the server is told by <see cref="reqClearNewAllS"/>.</summary>
    public void clearAllWineNew() => getAllWineList().ForEach(static wine => wine.isNew = false);

    /// <summary>
    /// Asks the tables whether such a wine exists at all, not whether the player owns one.
    /// </summary>
    public bool isExistWine(int family, EQualityType quality) => Tables.WineOf(family, quality) != null;
    /// <summary>
    /// A wine is top if its family has no row one quality higher: with qualities 1 to 3, only the
    /// one of quality 3 is. An id without a row isn't top.
    /// </summary>
    public bool isTopWine(long wineId) =>
        Tables.arenaWineRefCore.getRef(wineId) is { } row && !isExistWine(row.wine_type, row.wine_quality + 1);

    /// <summary>The first kind of which there are enough for a better one, carried or not; 0 for none.</summary>
    public int getCanComposeWineId()
    {
        // Top kinds are left out before the counting, as nothing better can be made of them. The
        // first kind to reach the number wins, not the first one met: if three are needed and the
        // kinds come as 7, 8, 7, 8, 8, 7, the result is 8.
        var counts = new Dictionary<int, int>();
        foreach (var kind in _wines.Values.Select(static wine => wine.wineId).Where(kind => !isTopWine(kind)))
        {
            counts[kind] = counts.GetValueOrDefault(kind) + 1;
            if (counts[kind] == WINE_COMPOSE_NUM)
                return kind;
        }
        return 0;
    }

    public void reqWineList() => Send(new GC2GS_047_001_ReqWineList());
    public void reqCombineWine(int wineId) => Send(new GC2GS_047_002_ReqCombineWine(wineId));
    public void reqExchangeWine(long wineUniqueId, int targetSlotIndex) =>
        Send(new GC2GS_047_003_ReqExchangeWine(wineUniqueId, targetSlotIndex));
    public void reqClearNew(long wineUniqueId) => Send(new GC2GS_047_004_ReqClearNew(wineUniqueId));
    public void reqBuyWine(bool isTen) => Send(new GC2GS_047_005_ReqBuyWine(isTen));
    public void reqUpdateSlots(List<Common_WineSlot> slotList) => Send(new GC2GS_047_006_ReqUpdateSlots(slotList));
    public void reqWineMarqueeList(long lastMaxId) => Send(new GC2GS_047_007_ReqWineMarqueeList(lastMaxId));
    public void reqClearNewAllS() => Send(new GC2GS_047_008_ReqClearNewAllS(0));

    [Handles]
    internal void retWineList(GS2GC_047_001_RetWineList msg)
    {
        // The message replaces the whole stock, so wines that it doesn't list must go. An id
        // listed twice keeps its last entry.
        _wines.Clear();
        msg.wineList.ForEach(wine => _wines[wine.wineUniqueId] = wine);
    }

    /// <summary>
    /// Passes on the id alone; whoever looks the wine up by it relies on onWineUpdated or a full
    /// list having stored it already.
    /// </summary>
    [Handles(OnError = true)] internal static void retCombineWine(GS2GC_047_002_RetCombineWine msg) =>
        WinMsg.SendMsg(WinMsgType.ON_ARENA_WINE_COMPOSE, msg.newWineUniqueId);
    [Handles(OnError = true)]
    internal static void retExchangeWine(GS2GC_047_003_RetExchangeWine msg) => WinMsg.SendMsg(WinMsgType.ON_ARENA_WINE_PUB_REFRESH);
    [Handles(OnError = true)]
    internal static void retClearNew(GS2GC_047_004_RetClearNew msg) => WinMsg.SendMsg(WinMsgType.ON_ARENA_WINE_REFRESH_NEW, msg.uniqueId);
    [Handles]
    internal static void retBuyWine(GS2GC_047_005_retBuyWine msg) => WinMsg.SendMsg(WinMsgType.ON_ARENA_WINE_GET, msg.newWineUniqueIdList);
    [Handles(OnError = true)]
    internal static void retUpdateSlots(GS2GC_047_006_retUpdateSlots msg) => WinMsg.SendMsg(WinMsgType.ON_ARENA_WINE_PUB_REFRESH);
    [Handles] internal static void retWineMarqueeList(GS2GC_047_007_retWineMarqueeList msg) =>
        WinMsg.SendMsg(WinMsgType.ON_ARENA_WINE_SCROLL_TEXT, msg.marqueeList);
    /// <summary>
    /// Adds a new wine or replaces the stored object. A reference taken earlier keeps the old
    /// values, so fetch the wine again by its id.
    /// </summary>
    [Handles] internal void onWineUpdated(GS2GC_047_050_OnWineUpdated msg) => _wines[msg.wineInfo.wineUniqueId] = msg.wineInfo;
    [Handles] internal void onWineRemoved(GS2GC_047_051_OnWineRemoved msg) => _wines.Remove(msg.wineUniqueId);
    [Handles(Then = WinMsgType.ON_ARENA_WINE_PUB_REFRESH)]
    internal void onWineRemovedAll(GS2GC_047_052_OnClearAllWine msg) => _wines.Clear();

    protected override void _dealInit()
    {
        reqWineList();
        setInitDone();
    }

    protected override void _discard() => _wines.Clear();
}
