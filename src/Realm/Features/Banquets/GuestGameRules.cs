/*
 * Runs the game that a guest gets with a seat, from start to reward. A GuestGame in the player's
 * BanquetFile is first begun, then over, by the player or by BreakOffGame when the banquet ends,
 * and at last paid and removed. Result reads the prize from the table without changing anything,
 * so it can be shown before Pay gives it. Requests find a game by banquet and type, so wine and
 * music can't be mixed up.
 */
namespace Realm.Features.Banquets;

/// <summary>The one game that a seat brings, until its reward is fetched.</summary>
sealed class GuestGame
{
    public long BanquetId;
    public EDinnerOpenType Kind;
    /// <summary>
    /// IsOver is set only on a begun game, and such a game stays in the list until it is paid.
    /// </summary>
    public bool IsBegun, IsOver, IsPoured;
    /// <summary>
    /// Counts notes only; a wine game leaves it at 0 and tells its success by IsPoured.
    /// </summary>
    public int Hits;

    internal EDinnerGameType Type => Kind == EDinnerOpenType.MARRIAGE ? EDinnerGameType.DINNER_PLAYMUSIC : EDinnerGameType.DINNER_POURWINE;
}

/// <summary>Guests pour wine, or play music at a marriage banquet.</summary>
static class GuestGameRules
{
    /// <summary>A cup that is filled to the mark is worth so many notes.</summary>
    const int HitsOfACup = 15;

    /// <summary>The game of the player's seat at that banquet is still to be played, or to be gone on with.</summary>
    public static bool HasGameAt(this Player player, long banquetId) =>
        player.Get<BanquetFile>().Games.Exists(one => one.BanquetId == banquetId && !one.IsOver);

    /// <summary>Its banquet has ended: what was begun counts as far as it got.</summary>
    /// <returns>Whether a result waits.</returns>
    public static bool BreakOffGame(this Player player, long banquetId)
    {
        var games = player.Get<BanquetFile>().Games;
        // A game never begun is dropped without a reward. What Find gets next is therefore begun,
        // whether or not it was already over.
        games.RemoveAll(one => one.BanquetId == banquetId && !one.IsBegun);
        var begun = games.Find(one => one.BanquetId == banquetId);
        begun?.IsOver = true;
        return begun != null;
    }

    [Handles]
    internal static GS2GC_022_035_RetStartPourWine BeginPour(GC2GS_022_035_ReqStartPourWine request, Player player) =>
        new(0, Begin(player, request.dinnerId, EDinnerGameType.DINNER_POURWINE));

    [Handles]
    internal static GS2GC_022_030_RetStartPlayMusic BeginMusic(GC2GS_022_030_ReqStartPlayMusic request, Player player) =>
        new(0, Begin(player, request.dinnerId, EDinnerGameType.DINNER_PLAYMUSIC));

    [Handles]
    internal static GS2GC_022_036_RetEndPourWine EndPour(GC2GS_022_036_ReqEndPourWine request, Player player)
    {
        var game = Begun(player, request.dinnerId, EDinnerGameType.DINNER_POURWINE);
        // Only the first ending counts: asking again gives the same result and can't turn a miss
        // into a success.
        if (!game.IsOver)
        {
            game.IsOver = true;
            game.IsPoured = request.suc;
        }
        return new(0, game.BanquetId, Result(player, game).popularity);
    }

    [Handles]
    internal static GS2GC_022_032_RetPlayMusic Hit(GC2GS_022_032_ReqPlayMusic request, Player player)
    {
        var game = Begun(player, request.dinnerId, EDinnerGameType.DINNER_PLAYMUSIC);
        // The notes of all stages together are the limit. With stages of 10 and 20, the thirtieth
        // is heard and the next refused.
        Refusal.Unless(
            !game.IsOver && ++game.Hits <= player.Tables.dinnerGameMusicRefCore.refList.Sum(static stage => stage.count),
            BanquetError.NoGame);
        // The coins are what the hits so far would bring; nothing is paid until the game is
        // settled.
        return new(0, game.BanquetId, game.Hits, Result(player, game).dinnerCoin);
    }

    [Handles]
    internal static GS2GC_022_033_RetEndPlayMusic EndMusic(GC2GS_022_033_ReqEndPlayMusic request, Player player) =>
        new(0, EndMusic(player, request.dinnerId));

    /// <summary>Only the hits that the realm has heard count.</summary>
    [Handles]
    internal static GS2GC_022_007_RetDinnerPlay ClaimMusic(GC2GS_022_007_ReqMarriageDinnerGame request, Player player)
    {
        var result = EndMusic(player, request.id);
        return new(0, result.rightTimes, result.dinnerCoin, result.popularity);
    }

    /// <summary>
    /// A game that isn't over, or was already paid, is refused, while SettleAll just leaves it out.
    /// </summary>
    [Handles]
    internal static GS2GC_022_006_RetDinnerJoinGameSettle Settle(GC2GS_022_006_ReqDinnerJoinGameSettle request, Player player) =>
        new(
            0,
            Pay(
                player,
                player.Get<BanquetFile>().Games.Find(one => one.BanquetId == request.dinnerId && one.IsOver)
                    ?? throw new Refusal(BanquetError.NothingDue)));

    /// <summary>
    /// FindAll makes a list of its own, so Pay can remove games from the player's list meanwhile.
    /// </summary>
    [Handles]
    internal static GS2GC_022_031_RetJoinGameSettleList SettleAll(GC2GS_022_031_ReqJoinGameSettleList request, Player player) =>
        new(player.Get<BanquetFile>().Games.FindAll(static one => one.IsOver).ConvertAll(game => Pay(player, game)));

    static GuestGame Game(Player player, long banquetId, EDinnerGameType type) =>
        player.Get<BanquetFile>().Games.Find(one => one.BanquetId == banquetId && one.Type == type)
        ?? throw new Refusal(BanquetError.NoGame);

    /// <summary>
    /// Also finds games that are over, so that an ending can be asked for twice; who needs a
    /// running one checks IsOver.
    /// </summary>
    static GuestGame Begun(Player player, long banquetId, EDinnerGameType type) =>
        Game(player, banquetId, type) is { IsBegun: true } game ? game : throw new Refusal(BanquetError.NoGame);

    /// <summary>May be asked for again, as after a lost answer.</summary>
    static long Begin(Player player, long banquetId, EDinnerGameType type)
    {
        var game = Game(player, banquetId, type);
        Refusal.Unless(!game.IsOver, BanquetError.NoGame);
        game.IsBegun = true;
        return banquetId;
    }

    /// <summary>
    /// Ending again changes nothing, so both requests that end the music can follow each other and
    /// get the same result.
    /// </summary>
    static Common_DinnerGameData EndMusic(Player player, long banquetId)
    {
        var game = Begun(player, banquetId, EDinnerGameType.DINNER_PLAYMUSIC);
        game.IsOver = true;
        return Result(player, game);
    }

    /// <summary>
    /// Both games share one table by hits. A poured cup reads the row for 15, a missed one the row
    /// for 0.
    /// </summary>
    static DinnerPlayRefObj Prize(Player player, GuestGame game) =>
        player.Tables.dinnePlayRefCore.Row(game.IsPoured ? HitsOfACup : game.Hits);

    static Common_DinnerGameData Result(Player player, GuestGame game)
    {
        var prize = Prize(player, game);
        return new(game.Type, game.Hits, (int)prize.dinner_coin, (int)prize.popularity, game.IsPoured, game.BanquetId, game.BanquetId);
    }

    static Common_DinnerGameData Pay(Player player, GuestGame game)
    {
        var result = Result(player, game);
        // Once removed the game can't be found again, so it is paid only once.
        player.Get<BanquetFile>().Games.Remove(game);
        player.Add(ECurrency.DINNER_COIN, result.dinnerCoin);
        // The extra reward needs a play_reward in the banquet's row, and then the chance that goes
        // with the hits. The prize of coins is certain.
        if (player.Tables.dinnerRefCore.Row((long)game.Kind).play_reward is not 0 and var extra
            && player.Dice.Hits(Prize(player, game).reward_pro))
            player.Reward(EGameEvent.DINNER_PLAY_SETTLE, extra);
        // A banquet that has ended gains no more popularity, but the player still gets the coins
        // and the result.
        if (player.Realm.FindBanquet(game.BanquetId) is { } banquet)
            player.Realm.Cheer(banquet, result.popularity);
        return result;
    }
}
