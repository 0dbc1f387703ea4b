/*
 * Runs the serving game that a host plays to open a banquet alone. Begin takes the cost, cooks the
 * waves and keeps the Serving in the player's BanquetFile, where it stays between requests. Serve
 * judges one wave at a time and opens the banquet after the last, with the popularity earned.
 * Settle pays the coins and removes the game. Game guards the order: Continue and Serve need a
 * game still DOING, Settle one that is SETTLED.
 */
using static Protocol.EDinnerOpenGameServeContentType;

namespace Realm.Features.Banquets;

/// <summary>The game with which a host opens a banquet, until its reward is fetched.</summary>
sealed class Serving
{
    public Menu Menu = new(EDinnerOpenType.PERSONAL);
    public List<Common_DinnerOpenGameWave> Waves = [];
    public int Done, Right, Meat, Wine;
    public long BanquetId;

    /// <summary>
    /// Worked out from Done, so it changes by itself with the last wave.
    /// </summary>
    internal EDinnerOpenGameStatus Status => Done < Waves.Count ? EDinnerOpenGameStatus.DOING : EDinnerOpenGameStatus.SETTLED;
}

/// <summary>Meat goes left and wine goes right.</summary>
static class ServingRules
{
    /// <summary>
    /// The first wave heeds neither chance; see Cook.
    /// </summary>
    const int EmptyTrayChance = 3000, WrongChance = 6000;

    [Handles]
    internal static GS2GC_022_040_RetOpenGame Begin(GC2GS_022_040_ReqOpenGame request, Player player)
    {
        var row = player.Tables.dinnerRefCore.Row((long)request.openType);
        // Marriage banquets go by way of a proposal to the in-laws, and the checks here all come
        // before the cost is taken.
        Refusal.Unless(row.dinner_type == EDinnerType.SINGLE);
        Refusal.Unless(request.openType != EDinnerOpenType.ALLIANCE || player.ToPerson().Alliance.Id != 0, BanquetError.NoAlliance);
        player.RequireFreeHall();
        player.Pay(row.cost_list);
        var game = new Serving
        {
            Menu = player.MenuFor(request.openType, request.usShared, request.allianceShared),
            Waves = [.. Enumerable.Range(1, (int)player.Tables.getDinnerOpenGameMaxRight()).Select(number => Cook(player.Dice, number))],
        };
        player.Get<BanquetFile>().Serving = game;
        Tell(player, game);
        return new(0);
    }

    /// <summary>
    /// The wish to share with the alliance is dropped without a refusal if the player has none.
    /// </summary>
    public static Menu MenuFor(this Player player, EDinnerOpenType kind, bool inServerChat, bool inAllianceChat) =>
        new(kind, inServerChat, inAllianceChat && player.ToPerson().Alliance.Id != 0);

    [Handles]
    internal static GS2GC_022_041_RetContinueOpenGame Continue(GC2GS_022_041_ReqContinueOpenGame request, Player player)
    {
        Tell(player, Game(player, EDinnerOpenGameStatus.DOING));
        return new(0);
    }

    [Handles]
    internal static GS2GC_022_042_RetOpenGameToServe Serve(GC2GS_022_042_ReqOpenGameToServe request, Player player)
    {
        var game = Game(player, EDinnerOpenGameStatus.DOING);
        var wave = game.Waves[game.Done++];
        var served = (Left: request.leftContent, Right: request.rightContent);
        // Taken before Right changes, so that the gain of this wave can be told apart.
        var before = Earned(player, game);
        Refusal.Unless(
            request.curWave == wave.wave
                && (served == (wave.leftContent, wave.rightContent) || served == (wave.rightContent, wave.leftContent)));

        // An empty side does no harm. For a wave shown as wine left and meat right, only the swap
        // is right, and it adds 1 to both Meat and Wine; served as shown, it adds nothing.
        var isRight = served is (not WINE, not MEAT);
        game.Right += isRight ? 1 : 0;
        game.Meat += served.Left == MEAT ? 1 : 0;
        game.Wine += served.Right == WINE ? 1 : 0;
        player.Push(new GS2GC_022_061_OnDinnerOpenGameChg(game.Done, game.Right, game.Meat, game.Wine));

        // Earned gives totals, not gains: going from 3 right to 4 yields row 4 less row 3, and a
        // wrong serving yields 0.
        var earned = Earned(player, game);
        if (game.Status == EDinnerOpenGameStatus.SETTLED)
        {
            // The banquet opens now, not at Settle, and its id is kept for the settlement.
            game.BanquetId = player.Realm.OpenBanquet(player.Realm.NextBanquetId(), game.Menu, [player.Cid], earned.Popularity).Id;
            player.Push(new GS2GC_022_060_OnDinnerOpenGameStatusChg(game.Status));
        }
        return new(0, isRight, wave.wave, game.Meat, game.Wine, earned.Coins - before.Coins, earned.Popularity - before.Popularity);
    }

    [Handles]
    internal static GS2GC_022_043_RetDinnerOpenGameSettleInfo Settle(GC2GS_022_043_ReqDinnerOpenGameSettleInfo request, Player player)
    {
        var game = Game(player, EDinnerOpenGameStatus.SETTLED);
        var (coins, popularity) = Earned(player, game);
        // With the game gone, a second request finds none and is refused, so the coins are paid
        // once.
        player.Get<BanquetFile>().Serving = null;
        player.Add(ECurrency.DINNER_COIN, coins);
        player.Push(new GS2GC_022_060_OnDinnerOpenGameStatusChg(EDinnerOpenGameStatus.NONE));
        return new(
            0,
            new(
                EDinnerGameType.DINNER_OPEN,
                game.Right,
                coins,
                popularity,
                2 * game.Right >= game.Waves.Count,
                game.BanquetId,
                game.BanquetId));
    }

    static Serving Game(Player player, EDinnerOpenGameStatus status) =>
        player.Get<BanquetFile>().Serving is { } game && game.Status == status ? game : throw new Refusal(BanquetError.NoGame);

    /// <summary>
    /// The row is chosen by the number of right servings so far; a number without a row earns 0 of
    /// both.
    /// </summary>
    static (int Coins, int Popularity) Earned(Player player, Serving game) =>
        player.Tables.dinnerGameRefCore.getRef(game.Right) is { } row ? ((int)row.dinner_coin, (int)row.popularity) : default;

    static void Tell(Player player, Serving game) =>
        player.Push(new GS2GC_022_059_OnDinnerOpenGameInfo(game.Status, game.Done, game.Right, game.Meat, game.Wine, game.Waves));

    /// <summary>The first is full and the wrong way round, so that the host learns the swap.</summary>
    static Common_DinnerOpenGameWave Cook(Random dice, int number)
    {
        // Starts from the right way round, and an empty tray loses one side. With meat alone,
        // (MEAT, NONE) is right as it stands, and a wrong wave shows (NONE, MEAT), which the host
        // must swap.
        var (left, right) = (MEAT, WINE);
        if (number > 1 && dice.Hits(EmptyTrayChance))
            (left, right) = dice.Next(2) == 0 ? (MEAT, NONE) : (NONE, WINE);
        return number == 1 || dice.Hits(WrongChance) ? new(number, right, left) : new(number, left, right);
    }
}
