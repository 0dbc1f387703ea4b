/*
 * Adds what players do to their progress in running activities. The Hear methods turn news into a
 * tally and an amount; the private Count offers these to the openings that are on, and the public
 * one decides whether an opening wants them, stores the sum and tells the client. The festival
 * also turns deeds and lanterns into score, which goes through ChangeScore and from there into
 * Count as Tally.Score.
 */
namespace Realm.Features.Activities;

/// <summary>What activities count.</summary>
public enum Tally
{
    None, Score, Deeds, Logins, Duels, [Formerly(2, "Victories")] Battles, CrystalsSpent, GoldSpent, Lanterns, Power, Intimacy, Chapter,
}

/// <summary>Counts what players do into the activities that run.</summary>
public static class Tallies
{
    /// <summary>
    /// Three lanterns gained add 3 to Tally.Lanterns and, while the festival runs, 3 * 10 = 30 to
    /// its score.
    /// </summary>
    [Ref("bag_item")] const long SkyLantern = 9001;
    const long LanternScore = 10;

    /// <summary>What counts as a deed, and the festival's score for it.</summary>
    static readonly Dictionary<ERecordValueType, long> s_deeds = new()
    {
        [ERecordValueType.LEVY] = 2,
        [ERecordValueType.CHILD_TRAIN] = 2,
        [ERecordValueType.DEAL_AFFAIR] = 3,
        [ERecordValueType.BAZAAR_VISIT] = 3,
        [ERecordValueType.PLAYER_WIN] = 5,
        [ERecordValueType.TRAIN_TRAIN] = 5,
        [ERecordValueType.CONSORT_VISIT] = 5,
        [ERecordValueType.HUNTING] = 5,
        [ERecordValueType.RANK_WORSHIP] = 5,
        [ERecordValueType.BUY_ITEM_STORE_ITEM] = 5,
        [ERecordValueType.ARENA_FIGHT] = 10,
        [ERecordValueType.DINNER_JOIN] = 10,
        [ERecordValueType.ALLIANCE_OBLATION] = 10,
        [ERecordValueType.HERO_ROLL_LOW_COUNT] = 10,
        [ERecordValueType.HERO_ROLL_HIGH_COUNT] = 15,
        [ERecordValueType.PLAYER_SIGN] = 20,
        [ERecordValueType.BUY_GIFT_PACK] = 20,
        [ERecordValueType.DINNER_OPEN] = 30,
    };

    /// <summary>
    /// Stands after s_deeds because static fields are set in the order they are written, and its
    /// first entry reads the keys of the other.
    /// </summary>
    static readonly Dictionary<Tally, ERecordValueType[]> s_counted = new()
    {
        [Tally.Deeds] = [.. s_deeds.Keys],
        [Tally.Logins] = [ERecordValueType.PLAYER_LOGIN],
        [Tally.Duels] = [ERecordValueType.ARENA_FIGHT],
        // The campaign has an end; the others go on.
        [Tally.Battles] = [ERecordValueType.PLAYER_WIN, ERecordValueType.ARENA_FIGHT, ERecordValueType.HUNTING],
    };

    /// <summary>The deeds that a tally counts; none for one of another kind.</summary>
    public static IReadOnlyList<ERecordValueType> Counted(this Tally tally) => s_counted.GetValueOrDefault(tally) ?? [];

    /// <summary>
    /// While the activity runs, a gain raises both the tally and what can be spent, and a negative
    /// count lowers only the latter: 100 gained and 30 spent leave a tally of 100 and a Score of
    /// 70. After the end Count drops its part, but Score still changes.
    /// </summary>
    public static void ChangeScore(this Player player, Opening opening, long count)
    {
        var progress = player.Progress(opening);
        // Windows redraw with the score, and by then must know the maximum.
        if (count > 0)
            player.Count(opening, Tally.Score, count);
        progress.Score = checked(progress.Score + count);
        player.Push(new GS2GC_039_055_OnCommActivityScoreChged(opening.Id, progress.Score));
    }

    /// <summary>Adds to what the opening counts; nothing after its end.</summary>
    public static void Count(this Player player, Opening opening, Tally tally, long count)
    {
        var achievements = opening.Achievements().Where(row => row.Counts() == tally).ToList();
        if (!opening.IsRunning || tally != opening.Fixture.Counts && tally != Tally.Score && achievements.Count == 0)
            return;
        var progress = player.Progress(opening);
        // The raw sum is kept and may fall below zero; only Of cuts it off. Power that drops by
        // 500 and regains 300 stands at -200 and is reported as 0.
        progress.Tallies[tally] = progress.Tallies.GetValueOrDefault(tally) + count;
        if (tally == Tally.Score)
            player.Push(new GS2GC_039_060_OnCommActivityMaxScoreChged(opening.Id, progress.Of(tally)));
        else if (opening.Is(ECommonActivityType.INTIME_REWARD))
            player.Push(new GS2GC_005_052_OnActivityCounterChg(opening.Id, progress.Of(tally)));
        achievements.ForEach(row => player.TellCounter(opening, row));
    }

    [On]
    internal static void Hear(Player player, Deed deed)
    {
        // One deed can feed several tallies: an arena fight is a deed, a duel and a battle. The
        // festival's score goes along with Deeds alone, so two fights bring 2 * 10 = 20 points
        // once, not three times.
        foreach (var (tally, deeds) in s_counted)
            if (deeds.Contains(deed.Type))
                Count(player, tally, deed.Count, tally == Tally.Deeds ? s_deeds[deed.Type] : 0);
    }

    [On]
    internal static void Hear(Player player, ItemChanged change)
    {
        if (change is { Type: EItemType.CURRENCY, Id: (long)ECurrency.CRYSTAL or (long)ECurrency.GOLD, Count: < 0 })
            Count(player, change.Id == (long)ECurrency.GOLD ? Tally.GoldSpent : Tally.CrystalsSpent, -change.Count);
        else if (change is { Type: EItemType.BAG_ITEM, Id: SkyLantern, Count: > 0 })
            Count(player, Tally.Lanterns, change.Count, LanternScore);
    }

    /// <summary>
    /// The difference is counted, so a fall from 1000 to 900 counts as -100.
    /// </summary>
    [On]
    internal static void Hear(Player player, ParamChanged change) => Count(player, change.Param switch
    {
        EPlayerParam.NATION_POWER => Tally.Power,
        EPlayerParam.CONSORT_INTIMACY => Tally.Intimacy,
        _ => Tally.None
    }, change.Value - change.Old);

    /// <summary>Counts the first login, which was passed over since the player had no name yet.</summary>
    [On] internal static void Hear(Player player, CharacterMade news) => Count(player, Tally.Logins, 1);

    /// <param name="score">What the festival gives for each.</param>
    static void Count(Player player, Tally tally, long count, long score = 0)
    {
        if (tally == Tally.None || count == 0 || player.Name == "")
            return;
        foreach (var opening in player.Realm.Activities())
        {
            player.Count(opening, tally, count);
            // Activities also holds openings that only pay out. Count passes those over by itself,
            // but ChangeScore would still raise what can be spent, so the festival must be checked
            // here.
            if (score > 0 && opening is { Id: Timetable.Festival, IsRunning: true })
                player.ChangeScore(opening, score * count);
        }
    }
}
