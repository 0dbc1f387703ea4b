/*
 * Looks up what a draw costs, tells whether an item belongs to a pool's costs, and keeps a limited
 * log of recent draws. Costs are read from the tables at each request. Log lines come in through
 * addHeroRollLogList, which sorts and trims them before it sends ON_HERO_REPORT_CHANGE, so
 * listeners find the finished log.
 */
using Client.Features.Heroes;

namespace Client.Features.Draw;

/// <summary>What the draws cost, and who has drawn whom lately.</summary>
public sealed class HeroDrawCardInfo
{
    readonly List<Common_HeroRollLog> _log = [];

    /// <summary>From a draw's request until its answer. Heroes who arrive meanwhile wait for the reveal.</summary>
    public bool isDrawCardNow { get; set; }

    /// <summary>The oldest first.</summary>
    public IReadOnlyList<Common_HeroRollLog> logList => _log;

    public List<CommonCostItem>? lowOnceCostList => CostOf(EHeroRollType.LOW_CHANGE, isTen: false);
    public List<CommonCostItem>? lowTenCostList => CostOf(EHeroRollType.LOW_CHANGE, isTen: true);
    public List<CommonCostItem>? highOnceCostList => CostOf(EHeroRollType.HIGH_CHANGE, isTen: false);
    public List<CommonCostItem>? highTenCostList => CostOf(EHeroRollType.HIGH_CHANGE, isTen: true);

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    /// <summary>Null for what can't be drawn.</summary>
    public static List<CommonCostItem>? CostOf(EHeroRollType type, bool isTen)
    {
        if (type is not (EHeroRollType.LOW_CHANGE or EHeroRollType.HIGH_CHANGE))
            return null;
        // The enum's number is the row's key; a missing row gives null as well.
        var row = Tables.heroRollRefCore.getRef((long)type);
        return isTen ? row?.ten_cost_item : row?.one_cost_item;
    }

    /// <summary>
    /// An item counts if either the single or the tenfold draw asks for it; a missing cost list
    /// names nothing.
    /// </summary>
    public bool checkDrawCardLowMatchItem(long itemId) => Names(lowOnceCostList, itemId) || Names(lowTenCostList, itemId);
    public bool checkDrawCardHighMatchItem(long itemId) => Names(highOnceCostList, itemId) || Names(highTenCostList, itemId);

    /// <summary>Lines older than the newest one here are dropped, and the oldest make room.</summary>
    public void addHeroRollLogList(List<Common_HeroRollLog> newLogList)
    {
        var newest = _log.LastOrDefault()?.serailId ?? 0;
        var fresh = newLogList.FindAll(line => line.serailId >= newest);
        if (fresh.Count == 0)
            return;
        _log.AddRange(fresh.OrderBy(static line => line.serailId));
        // With a limit of 50, 53 lines lose the first 3. Below the limit the difference is
        // negative, which RemoveRange would refuse, hence the Max. Without the general table the
        // limit is 0 and the log ends up empty.
        _log.RemoveRange(0, Math.Max(0, _log.Count - (Tables.general?.hero_roll_log_limit ?? 0)));
        WinMsg.SendMsg(WinMsgType.ON_HERO_REPORT_CHANGE);
    }

    /// <summary>The log in words, the oldest first.</summary>
    public List<string> getHeroRollLog() => [.. _log.Select(Tell).OfType<string>()];

    public void clear() => _log.Clear();

    static bool Names(List<CommonCostItem>? costs, long itemId) => costs?.Exists(cost => cost.item?.itemId == itemId) == true;

    /// <summary>
    /// Null for another roll type or for a hero or quality that isn't found; getHeroRollLog leaves
    /// such lines out, so it can give fewer texts than logList has lines.
    /// </summary>
    static string? Tell(Common_HeroRollLog line)
    {
        var key = line.rollType switch
        {
            EHeroRollType.LOW_CHANGE => "#1_draw_card_low_report",
            EHeroRollType.HIGH_CHANGE => "#1_draw_card_high_report",
            _ => null
        };
        if (key == null || Tables.heroRefCore.getRef(line.heroId) is not { } hero || hero.Quality() is not { } quality)
            return null;
        return Text(key, ZRGCommon.addColorForRichText(Text(hero.hero_name), quality.Ink()), TextMarks.Escape(Text(line.cName)));
    }
}
