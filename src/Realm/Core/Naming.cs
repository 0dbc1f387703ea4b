namespace Realm.Core;

/// <summary>
/// The realm's people and their alliances have the names that there were when the world began. Theirs are drawn from all of those
/// together, so one more would give everybody another.
/// </summary>
public static class Naming
{
    sealed class LastNames
    {
        /// <summary>The last row of each kind. Worlds that are older than this list began with these.</summary>
        public SortedDictionary<ESayingUse, long> Rows = new()
        {
            [ESayingUse.FAMILY_NAME] = 2028, [ESayingUse.GIVEN_NAME] = 2064, [ESayingUse.ALLIANCE_NAME] = 3024,
        };
    }

    public static IReadOnlyCollection<ESayingUse> Kinds { get; } = [.. new LastNames().Rows.Keys];

    public static List<SayingRefObj> Names(this LocalRealm realm, ESayingUse kind) =>
        realm.Tables.Sayings(kind).FindAll(row => row.id <= realm.Store.Peek<LastNames>().Rows[kind]);

    /// <summary>For a new world, which begins with all that there are.</summary>
    public static void TakeNames(this LocalRealm realm)
    {
        var last = realm.Store.Get<LastNames>().Rows;
        foreach (var kind in last.Keys.ToList())
            last[kind] = realm.Tables.Sayings(kind).Max(static row => row.id);
    }
}
