/*
 * Draws heroes for payment from a low and a high pool. Low and High share Roll, which pays, picks,
 * turns heroes already owned into items, adds the new ones and writes the log; afterwards each
 * handler records the count and gives coins for it. PickHero also serves DrawLog, which lets the
 * realm's people draw from the same tables. The rest follows the opening times of the high pool
 * and tells clients the time left.
 */
using Realm.Features.Heroes;
using Realm.Features.Profile;

namespace Realm.Features.Draw;

/// <summary>The two draws of the Star Altar. The low one is always open; the high one rests for some hours every third day.</summary>
static class DrawRules
{
    [Reason] public const int HighPoolClosed = 13401;
    const long LowCoins = 5, HighCoins = 20, MostTries = 100;

    /// <summary>What a new player can draw with.</summary>
    [Ref("reward")] const long FirstOfferings = 3401;

    /// <summary>
    /// The pool is open for 68 of every 72 hours and rests for the other four.
    /// </summary>
    public static readonly Period HighPool = new(3 * Period.Day, 3 * Period.Day - 4 * Period.Hour);

    /// <summary>
    /// Carries nothing, so whoever hears it has to ask HighPool whether it has opened or closed.
    /// </summary>
    internal sealed record HighPoolTurns;

    /// <summary>A pool by its weight, then one of its heroes by his; null where nobody can come.</summary>
    public static HeroRefObj? PickHero(this Random dice, GRefdataCoreMgr tables, HeroRollRefObj roll, long lastFeatStep)
    {
        // A pool without a drawable hero gets the weight 0, so the dice can't waste a draw on it:
        // with weights of 70 and 30 and the second pool empty, they become 70 and 0.
        var pools = roll.hero_pool.Zip(roll.hero_pool_wei, (pool, weight) => (Heroes: tables.Drawable(pool, lastFeatStep), Weight: weight));
        var heroes = dice.Pick(pools, static pool => pool.Heroes.Count > 0 ? pool.Weight : 0).Heroes;
        // If no pool could be picked, Heroes is null and an empty list takes its place, which
        // leads to the null result.
        return dice.Pick(heroes ?? [], static one => one.rollPer) is { } picked ? tables.heroRefCore.getRef(picked.heroId) : null;
    }

    [Handles]
    internal static GS2GC_002_042_RetHeroRollList State(GC2GS_002_042_ReqHeroRollList request, Player player) =>
        new(player.WholeDrawLog(), HighMsLeft(player.Clock));

    [Handles]
    internal static GS2GC_048_001_RetRollLowHero Low(GC2GS_048_001_ReqRollLowHero request, Player player)
    {
        var heroes = player.Roll(EHeroRollType.LOW_CHANGE, request.isTenRoll);
        // Must come after Roll, which reads this same record to recognise the very first call.
        player.Record(ERecordValueType.HERO_ROLL_LOW_COUNT, heroes.Count);
        // Coins are given for each draw, whether the hero was new or not: ten low draws bring 50.
        return new(0, heroes, player.DropCoins(LowCoins * heroes.Count));
    }

    [Handles]
    internal static GS2GC_048_002_RetRollHighHero High(GC2GS_048_002_ReqRollHighHero request, Player player)
    {
        // Checked before Roll, which takes the payment.
        Refusal.Unless(HighPool.IsOpen(player.Clock), HighPoolClosed);
        var heroes = player.Roll(EHeroRollType.HIGH_CHANGE, request.isTenRoll);
        player.Record(ERecordValueType.HERO_ROLL_HIGH_COUNT, heroes.Count);
        return new(0, heroes, player.DropCoins(HighCoins * heroes.Count));
    }

    [On] internal static void Endow(Player player, CharacterMade news) => player.AddReward(FirstOfferings);
    [On] internal static void Watch(LocalRealm realm, RealmOpens news) => realm.Follow(HighPool, new HighPoolTurns());
    [On] internal static void Retell(Player player, ClockLeapt leap) => player.TellHighPool();

    /// <summary>Tells players that the high draw has opened; when it closes, their clients know by themselves.</summary>
    [On]
    internal static void Announce(LocalRealm realm, HighPoolTurns news)
    {
        if (HighPool.IsOpen(realm.Clock))
            realm.Players.Online.ForEach(TellHighPool);
    }

    [Command("moves the clock on until the high draw has so many seconds left")]
    internal static void Starfall(LocalRealm realm, int seconds)
    {
        // The clock is only moved forward. With 4 seconds left and 10 asked for, the difference is
        // -6 seconds; the remainder keeps its sign in C#, so a whole period is added below to
        // reach the same point in the next turn.
        var leap = (HighPool.MsToEnd(realm.Clock) - seconds * Period.Second) % HighPool.EveryMs;
        realm.Clock.MoveOn(leap < 0 ? leap + HighPool.EveryMs : leap);
    }

    static long HighMsLeft(RealmClock clock) => HighPool.IsOpen(clock) ? HighPool.MsToEnd(clock) : 0;
    static void TellHighPool(this Player player) => player.Push(new GS2GC_048_054_OnUpdateHeroRollLeftTime(HighMsLeft(player.Clock)));

    /// <summary>Shows no gain: its window would open in the middle of the reveal.</summary>
    static List<Common_RollHero> Roll(this Player player, EHeroRollType type, bool isTen)
    {
        player.Require(EFunctionType.HERO_DRAW_CARD);
        var roll = player.Tables.heroRollRefCore.Row((long)type);
        player.Pay(isTen ? roll.ten_cost_item : roll.one_cost_item);
        var lastStep = player.Get<Looks.LookFile>().LastFeatReward;
        var drawn = Enumerable.Range(0, isTen ? 10 : 1)
            .Select(_ =>
                player.Dice.PickHero(player.Tables, roll, lastStep) ?? throw new Refusal(Refusal.Fault, $"nobody can be drawn from {type}"))
            .ToList();
        // Nobody's very first call is answered by a hero whom they have already, or by one of the plainest.
        if (!isTen && ((IPlayerState)player).Record(ERecordValueType.HERO_ROLL_LOW_COUNT) == 0 && type == EHeroRollType.LOW_CHANGE)
            for (var tries = 0; tries < MostTries && !IsWelcome(drawn[0]); tries++)
                drawn[0] = player.Dice.PickHero(player.Tables, roll, lastStep)!;
        // Decides whether a first single draw may stand. Roll draws again until this holds or
        // MostTries are used up, and then keeps the last hero whatever it is.
        bool IsWelcome(HeroRefObj hero) => hero.quality > EQualityType.QUALITY1 && player.Has(EItemType.HERO, hero.id) == 0;

        List<long> newcomers = [];
        var results = drawn.ConvertAll(hero =>
        {
            // The heroes are added only after this loop, so Has doesn't yet know those of the same
            // ten. If a new hero comes twice, the first is a newcomer and the second is turned
            // into items.
            if (player.Has(EItemType.HERO, hero.id) > 0 || newcomers.Contains(hero.id))
                return new Common_RollHero(hero.id, player.Add(hero.switch_item_list));
            newcomers.Add(hero.id);
            return new(hero.id, []);
        });
        // Added before the news goes out, because listeners such as HeroComes in StoryRules look
        // the hero up among the player's.
        player.AddHeroes(newcomers);
        newcomers.ForEach(id => player.Raise(new ItemChanged(EItemType.HERO, id, 1)));
        // One line is logged for the whole call; among equals in quality MaxBy takes the first
        // drawn.
        player.Realm.LogDraw(player.Name, drawn.MaxBy(static hero => hero.quality)!, type);
        return results;
    }

    [Gives]
    static Common_ItemInfo DropCoins(this Player player, long count) => player.Add(ECurrency.HERO_ROLL_COIN, count)[0];
}
