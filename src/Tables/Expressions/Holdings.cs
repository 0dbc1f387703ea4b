/*
 * Lists a player's counts as lines of text. Counts asks the player about the members of several
 * enums and the ids in the tables, Each pairs every answer with its name, and Of drops null and 0
 * and writes the rest. Nothing is sorted: the order is that of the enums and the table keys.
 */
namespace Tables;

/// <summary>What a player has, written so that the client's account can be held against the realm's.</summary>
public static class Holdings
{
    /// <summary>All that isn't 0, each as "what count".</summary>
    public static IEnumerable<string> Of(IPlayerState player, GRefdataCoreMgr tables) =>
        Counts(player, tables).Where(static one => one.Count is not (null or 0)).Select(static one => $"{one.What} {one.Count}");

    /// <summary>
    /// Tribes pass through HasTribe first because Tribe also answers for those the player doesn't
    /// have yet; a missing hero or consort answers null and falls out in Of.
    /// </summary>
    static IEnumerable<(string What, long? Count)> Counts(IPlayerState player, GRefdataCoreMgr tables) =>
        [
            .. Each<ECurrency>("currency", currency => player.Held(EItemType.CURRENCY, (long)currency)),
            .. Each<EPlayerParam>("param", param => player.Param(param)),
            .. Each<EPlayerValueType>("value", type => player.Value(type)),
            .. Each<ERecordValueType>("record", record => player.Record(record)),
            .. tables.bagItemCore.Keys.Select(id => ($"item {id}", (long?)player.Held(EItemType.BAG_ITEM, id))),
            .. tables.heroRefCore.Keys.SelectMany(id => Each<EHeroValueType>($"hero {id}", type => player.Hero(id, type))),
            .. tables.consortRefCore.Keys.SelectMany(id => Each<EConsortValueType>($"consort {id}", type => player.Consort(id, type))),
            .. tables.tribeRefCore.Keys.Where(player.HasTribe)
                .SelectMany(id => Each<ETribeValueType>($"tribe {id}", type => player.Tribe(id, type))),
        ];

    static IEnumerable<(string, long?)> Each<T>(string owner, Func<T, long?> count) where T : struct, Enum =>
        Enum.GetValues<T>().Select(kind => ($"{owner} {kind}", count(kind)));
}
