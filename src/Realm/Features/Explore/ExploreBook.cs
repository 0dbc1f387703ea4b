/*
 * Keeps a server's expeditions and raid reports in one stored object. It is reached through Of,
 * which first drops expeditions whose level or alliance is gone and then gives the rest their
 * Realm, without which they have no clock or tables. Add does not check that a level is free: its
 * callers look first, so that an alliance has one expedition to a level. An ended one keeps the
 * level taken until Vacate removes it.
 */
using Realm.Features.Alliance;

namespace Realm.Features.Explore;

/// <summary>The expeditions of a server, and what is told of the raids on them.</summary>
sealed class ExploreBook
{
    const int MostReports = 50;

    /// <summary>Those that have ended stay until midnight, and hold their level.</summary>
    public List<Expedition> All = [];

    /// <summary>
    /// Ids rise by one, starting from 1. ExploreLife also keys dice with it, so those keys change
    /// whenever an expedition is added.
    /// </summary>
    public long LastId;

    /// <summary>The raids of the day.</summary>
    public List<Common_AllianceAttackMsg> Notices = [];

    public SortedDictionary<long, ExploreReports> Reports = [];

    public static ExploreBook Of(LocalRealm realm, int server)
    {
        var book = realm.Store.Get<ExploreBook>(server);
        book.All.RemoveAll(one =>
            realm.Tables.allianceExploreLevelCore.getRef(one.Level) == null || realm.ReadAlliance(one.AllianceId) == null);
        book.All.ForEach(one => one.Realm = realm);
        return book;
    }

    public static ExploreBook Of(Player player) => Of(player.Realm, player.Server);
    public static ExploreBook Of(AllianceFile alliance) => Of(alliance.Realm, Alliances.ServerOf(alliance.Id));

    /// <summary>Adds to a list that forgets its oldest.</summary>
    public static void Keep<T>(List<T> list, T entry)
    {
        list.Add(entry);
        // With 51 entries one goes from the front. With fewer than 50 the difference is negative,
        // which RemoveRange would refuse, hence the 0.
        list.RemoveRange(0, Math.Max(0, list.Count - MostReports));
    }

    public Expedition? Find(long id) => All.Find(one => one.Id == id);
    public Expedition? Find(AllianceFile alliance, long level) => All.Find(one => one.AllianceId == alliance.Id && one.Level == level);
    public Expedition? MarkOf(long cid) => All.Find(one => one.Markers.Contains(cid));
    public List<Expedition> CartsFor(AllianceFile raider) =>
        All.FindAll(one => one.State == EAllianceExploreState.BACK && one.AllianceId != raider.Id);

    public ExploreReports ReportsOf(long alliance)
    {
        // Made on first asking, so merely reading the reports of an alliance adds an entry for it.
        if (!Reports.ContainsKey(alliance))
            Reports[alliance] = new();
        return Reports[alliance];
    }

    public Expedition Add(AllianceFile alliance, long level)
    {
        All.Add(
            new()
            {
                Realm = alliance.Realm,
                Id = ++LastId,
                AllianceId = alliance.Id,
                Level = level,
                StartMs = alliance.Realm.Clock.NowMs,
            });
        return All[^1];
    }

    /// <summary>How the level stands for the alliance, with an expedition or without.</summary>
    public Common_AllianceExploreMapInfo ToInfo(AllianceFile alliance, AllianceExploreLevelRefObj row) =>
        Find(alliance, row.explore_level)?.ToInfo()
        ?? new()
        {
            exploreLevel = row.explore_level,
            exploreState = alliance.Meets(row.unlock_condition) ? EAllianceExploreState.NOT_OPEN : EAllianceExploreState.NOT_LOCK,
        };
}

sealed class ExploreReports
{
    /// <summary>
    /// Set by Expedition.Start; 0 until the alliance has started one.
    /// </summary>
    public long LastOpenMs;
    public List<Common_AllianceAttackMsg> Attacks = [];
    public List<Common_AllianceDefendMsg> Defences = [];
}
