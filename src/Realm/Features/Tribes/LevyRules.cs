/*
 * Works out how much gold, food and soldiers the tribes bring in, and hands it over on request.
 * Settle is the centre: it adds the rounds passed at the stored speeds and then replaces those
 * speeds, so it must run before anything reads or changes what has grown. Recount wraps it to tell
 * the client which speeds have changed, and Collect pays the settled rounds out and starts the
 * count again. The stores, the speeds and the clock of the levy lie in TribeRules.TribeFile.
 */
using Realm.Features.Heroes;
using static Protocol.EPlayerPropertyType;

namespace Realm.Features.Tribes;

/// <summary>The levy grows by whole rounds, also while the player is away, until the stores are full.</summary>
static class LevyRules
{
    [Reason] const int NothingToLevy = 13802;
    const int MostSeconds = 8 * 3600;

    /// <summary>Follows a change of anything that the speeds depend on, and tells the client what is different.</summary>
    /// <param name="changed">Told of in any case, and aloud.</param>
    public static void Recount(this Player player, params Common_TribeInfo[] changed)
    {
        var file = player.Get<TribeRules.TribeFile>();
        // Both snapshots are tuples of values taken before Settle, which overwrites the speeds
        // that they are compared with.
        var before = Speeds(file.Levy);
        var speeds = player.Tribes().ToDictionary(static tribe => tribe.tribeId, static tribe => Speeds(tribe.tribeLevy));
        player.Settle();
        // Union drops repeats, so a tribe that is named in changed and also has a new speed is
        // told once.
        foreach (var tribe in changed.Union(player.Tribes().Where(tribe => speeds[tribe.tribeId] != Speeds(tribe.tribeLevy))))
            player.Push(new GS2GC_018_050_OnTribeChg(tribe, !changed.Contains(tribe)));
        if (before != Speeds(file.Levy))
            player.Push(player.LevyNow());
    }

    /// <summary>Adds what has grown at the speeds of that time, and takes those of now.</summary>
    internal static void Settle(this Player player)
    {
        var file = player.Get<TribeRules.TribeFile>();
        // The first call starts the clock; until then 0 means that the levy hasn't begun.
        if (file.LevySinceMs == 0)
            file.LevySinceMs = player.Clock.NowMs;
        var levy = file.Levy;
        var rounds = player.PassedSeconds() / player.Tables.LevyRound;
        // The speeds are still the old ones here, which is right for time that has passed. With
        // rounds of 60 seconds, 250 seconds passed and 3 rounds settled, 250 / 60 gives 4 rounds,
        // so 1 round or 60 seconds is added. Fewer rounds than are settled add nothing.
        var grown = player.Yield((long)Math.Max(0, rounds - file.SettledRounds) * player.Tables.LevyRound);
        file.SettledRounds = rounds;
        levy.levyGoldCount = Fit(levy.levyGoldCount + grown[0]);
        levy.levyFoodCount = Fit(levy.levyFoodCount + grown[1]);
        levy.levySoldierCount = Fit(levy.levySoldierCount + grown[2]);

        var tribes = player.Tribes();
        // From here on the speeds are new, and they apply to the rounds that follow.
        foreach (var tribe in tribes)
            tribe.tribeLevy = new(
                player.Speed(tribe, ELevyType.GOLD), player.Speed(tribe, ELevyType.FOOD), player.Speed(tribe, ELevyType.SOLDIER), 0, 0, 0);
        levy.levyGoldSpeed = Total(static one => one.levyGoldSpeed, LEVY_ADD_GOLD, LEVY_ADD_GOLD_PER, LEVY_GOLD_SPEED_PLUS_PER);
        levy.levyFoodSpeed = Total(static one => one.levyFoodSpeed, LEVY_ADD_FOOD, LEVY_ADD_FOOD_PER, LEVY_FOOD_SPEED_PLUS_PER);
        levy.levySoldierSpeed = Total(
            static one => one.levySoldierSpeed,
            LEVY_ADD_SOLDIER,
            LEVY_ADD_SOLDIER_PER,
            LEVY_SOLDIER_SPEED_PLUS_PER);

        // Shares are ten-thousandths that are added up before they multiply, and two of them raise
        // all three kinds. Tribes with 300 together, 50 added and shares of 1500 give 350 * 11500
        // / 10000 = 402, rounded down.
        int Total(Func<Common_TribeLevyInfo, long> speed, EPlayerPropertyType added, params EPlayerPropertyType[] shares) =>
            Fit(
                (tribes.Sum(tribe => speed(tribe.tribeLevy)) + player.Property(added))
                    * (10_000 + shares.Concat([LEVY_ALL_SPEED_PER, LEVY_EARNING_PER]).Sum(player.Property))
                    / 10_000);
    }

    internal static GS2GC_018_051_OnLevyChg LevyNow(this Player player)
    {
        var file = player.Get<TribeRules.TribeFile>();
        // PassedSeconds includes the carried seconds, so they are added back to leave the time
        // until the stores are full: 1000 seconds since the last collection and 40 carried give
        // 28800 - 1040 + 40 = 27800. Nothing is settled here; who needs fresh amounts calls Settle
        // first.
        return new(file.Levy, MostSeconds, MostSeconds - player.PassedSeconds() + file.CarriedSeconds, file.CarriedSeconds);
    }

    [Handles]
    internal static GS2GC_018_002_RetGainLevy Collect(GC2GS_018_002_ReqGainLevy request, Player player)
    {
        player.Require(EFunctionType.LEVY);
        player.Settle();
        var file = player.Get<TribeRules.TribeFile>();
        var round = player.Tables.LevyRound;
        var levy = file.Levy;
        var seconds = file.SettledRounds * round;
        // Whole rounds alone are paid, so before the first is settled there is nothing to collect.
        Refusal.Unless(seconds > 0, NothingToLevy);

        long[] gains = [levy.levyGoldCount, levy.levyFoodCount, levy.levySoldierCount];
        var miracle = player.Work(Occasion.Levy, gains);
        // The miracle's share comes on top, and the answer states it apart from the gains. Without
        // a miracle the missing values count as 0.
        player.Take([.. gains.Select((gain, at) => gain + miracle.value.ElementAtOrDefault(at))]);
        player.Record(ERecordValueType.LEVY);

        // Reads the old start and the old carried seconds, so it must come before the start moves.
        // With rounds of 60 seconds, 250 passed seconds pay 240 and carry 10 into the next levy.
        file.CarriedSeconds = player.PassedSeconds() % round;
        file.SettledRounds = 0;
        file.LevySinceMs = player.Clock.NowMs;
        levy.levyGoldCount = levy.levyFoodCount = levy.levySoldierCount = 0;
        player.Push(player.LevyNow());
        return new(0, (int)gains[0], (int)gains[1], (int)gains[2], seconds, miracle);
    }

    /// <summary>So many seconds of the levy at once; the stores stay as they are.</summary>
    [Effect]
    internal static void S_LEVY_GAIN_ALL_FROM(Player player, int seconds)
    {
        // Brings the speeds up to date, as Yield below works with the stored ones.
        player.Settle();
        var gains = Array.ConvertAll(player.Yield(seconds), static gain => (long)Fit(gain));

        // The window of the levy shows them.
        player.Gather(() => player.Take(gains));
        player.Push(new GS2GC_018_005_RetGainLevyEffect((int)gains[0], (int)gains[1], (int)gains[2], seconds));
    }

    [On]
    internal static void Follow(Player player, PropertiesChanged change)
    {
        // Without this check a mere change of properties would start the clock of a levy that
        // hasn't begun.
        if (player.HasBegun())
            player.Recount();
    }

    /// <summary>A governor may have grown.</summary>
    [On]
    internal static void FollowHeroes(Player player, ParamChanged change)
    {
        if (change.Param == EPlayerParam.NATION_POWER && player.HasBegun())
            player.Recount();
    }

    [On]
    internal static void Retell(Player player, ClockLeapt leap)
    {
        player.Settle();
        player.Push(player.LevyNow());
    }

    static bool HasBegun(this Player player) => player.Get<TribeRules.TribeFile>().LevySinceMs != 0;

    static int PassedSeconds(this Player player)
    {
        var file = player.Get<TribeRules.TribeFile>();
        // The time since the start is held between 0 and 8 hours, so a clock set back counts as 0.
        // The carried seconds come on top and may lift the result above 8 hours.
        return (int)Math.Clamp((player.Clock.NowMs - file.LevySinceMs) / Period.Second, 0, MostSeconds) + file.CarriedSeconds;
    }

    /// <summary>Gold, food and soldiers.</summary>
    static long[] Yield(this Player player, long seconds)
    {
        var (gold, food, soldiers) = Speeds(player.Get<TribeRules.TribeFile>().Levy);
        var unit = player.Tables.LevyUnit;
        // A speed is an amount per unit of seconds, and a part is rounded up: speed 7 over 60
        // seconds with a unit of 100 gives (420 + 99) / 100 = 5. A speed of 0 still gives 0.
        return [.. new[] { gold, food, soldiers }.Select(speed => (speed * seconds + unit - 1) / unit)];
    }

    [Gives]
    static void Take(this Player player, long[] gains)
    {
        // The order of the array is that of Yield; each kind records one collection and its
        // amount.
        Give(ECurrency.GOLD, gains[0], ERecordValueType.LEVY_GOLD, ERecordValueType.LEVY_GOLD_V);
        Give(ECurrency.FOOD, gains[1], ERecordValueType.LEVY_FOOD, ERecordValueType.LEVY_FOOD_V);
        Give(ECurrency.SOLDIER, gains[2], ERecordValueType.LEVY_SOLDIE, ERecordValueType.LEVY_SOLDIE_V);

        void Give(ECurrency currency, long count, ERecordValueType times, ERecordValueType amount)
        {
            player.Add(currency, count);
            player.Record(times);
            player.Record(amount, count);
        }
    }

    static int Speed(this Player player, Common_TribeInfo tribe, ELevyType type)
    {
        var tables = player.Tables;
        var hero = player.Heroes().Find(hero => hero.heroId == tribe.heroId);
        var row = tables.tribeRefCore.Row(tribe.tribeId);
        var level = tables.tribeLevelRefCore.getRef(tribe.tribeLevel) ?? new();
        // A tribe without a governor, or with one whom the player doesn't have, takes the speed of
        // its row and level alone. Otherwise the hero's matching attribute and the addition for
        // class and title go in too.
        return Fit(
            hero == null
                ? tables.LevySpeed(type, row, level)
                : tables.LevySpeed(
                    type,
                    row,
                    level,
                    hero.heroAttrs.ElementAtOrDefault((int)GRefdataCoreMgr.AttributeOf(type)),
                    row.ClassAddition(tables.heroRefCore.Row(hero.heroId), hero.title)));
    }

    static (int Gold, int Food, int Soldiers) Speeds(Common_TribeLevyInfo levy) =>
        (levy.levyGoldSpeed, levy.levyFoodSpeed, levy.levySoldierSpeed);

    /// <summary>The messages carry 32 bits.</summary>
    static int Fit(long amount) => (int)Math.Clamp(amount, 0, int.MaxValue);
}
