using Realm.Features.Social;

namespace Realm.Features.Rankings;

/// <summary>What a place brings, once its list has been settled.</summary>
public static class RankRewards
{
    [Reason] const int NothingDue = 12901;
    [Ref("mail")] const long PrizeMail = 2911;

    /// <param name="Alliance">The name of the player's own at that time.</param>
    internal sealed record Prize(int Place, long Score, bool IsLeader, string Alliance = "");

    sealed class PrizeFile
    {
        public SortedDictionary<ERankID, Prize> Due = [];

        /// <summary>How the lists of alliances have ended for the player, whatever alliance is theirs by now.</summary>
        public SortedDictionary<ERankID, Prize> Ended = [];
    }

    /// <summary>The lists whose rewards can be claimed now.</summary>
    sealed class SettledLists
    {
        public SortedSet<ERankID> All = [];
    }

    /// <summary>A feature calls it when its round ends. What a player has left lying from the last one comes by mail.</summary>
    [Command("makes the rewards of a rank list due, as GENERAL_NPOWER")]
    public static void Settle(this LocalRealm realm, ERankID list) => realm.Settle(list, Period.Week);

    /// <param name="roundMs">Who has been away for longer had no part in the round, though they may still have a place.</param>
    public static void Settle(this LocalRealm realm, ERankID list, long roundMs)
    {
        realm.Store.Get<SettledLists>().All.Add(list);
        var standings = new Dictionary<int, Func<Player, (int Place, long Score)>>();
        foreach (var player in realm.Players.All.Where(static player => player.Name != ""))
        {
            player.MailPrize(list);
            if (!standings.TryGetValue(player.Server, out var standing))
                standings[player.Server] = standing = realm.Standings(list, player.Server);
            var (place, score) = standing(player);
            var prize = new Prize(
                place,
                score,
                realm.Alliances(player.Server).Exists(one => one.Leader.Cid == player.Cid),
                player.ToPerson().Alliance.Name);
            var file = player.Get<PrizeFile>();
            if (realm.RanksAlliances(list))
                file.Ended[list] = prize;
            if (player.ToPerson().SecondsAway() * Period.Second <= roundMs && Items(player, list, prize).Count > 0)
                file.Due[list] = prize;
        }
    }

    /// <summary>Sends what players have left lying, once no window offers it any more.</summary>
    public static void Close(this LocalRealm realm, ERankID list)
    {
        realm.Store.Get<SettledLists>().All.Remove(list);
        foreach (var player in realm.Players.All)
            player.MailPrize(list);
    }

    /// <returns>What the place brings; nothing for one without a reward.</returns>
    public static List<CommonCostItem> PrizeOf(this LocalRealm realm, ERankID list, int place, bool isLeader = false)
    {
        var tiers = realm.Tables.getRankRewardInfoShowList((long)list);
        if (tiers.Find(row => row.rank_begin <= place && place <= row.rank_end) is not { } tier)
            return [];
        return isLeader && realm.Tables.commRankRefCore.getRef((int)list)?.is_president_reward == true
            ? [.. tier.item_list_normal, .. tier.item_list_leader]
            : tier.item_list_normal;
    }

    static void MailPrize(this Player player, ERankID list)
    {
        player.Get<PrizeFile>().Ended.Remove(list);
        if (player.Get<PrizeFile>().Due.Remove(list, out var old))
            player.Mail(PrizeMail, [player.Realm.NameOf(list), $"{old.Place}"], Items(player, list, old));
    }

    [Handles]
    internal static GS2GC_003_004_RetRankInfo Info(GC2GS_003_004_ReqRankInfo request, Player player)
    {
        var own = Brief(new(request.randId), player);
        return new(
            own.rankId,
            own.myRank,
            own.score,
            own.hasReward,
            player.Get<PrizeFile>().Ended.TryGetValue((ERankID)request.randId, out var ended)
                ? ended.Alliance
                : player.ToPerson().Alliance.Name);
    }

    /// <summary>
    /// While a reward waits, the place is the one that has earned it. Who came after a list of alliances had ended has none in it.
    /// </summary>
    [Handles]
    internal static GS2GC_003_013_RetSimpleRankInfo Brief(GC2GS_003_013_ReqSimpleRankInfo request, Player player)
    {
        var file = player.Get<PrizeFile>();
        var list = (ERankID)request.randId;
        var prize = file.Due.GetValueOrDefault(list);
        var told = prize ?? file.Ended.GetValueOrDefault(list);
        if (told == null && player.Realm.RanksAlliances(list) && player.Realm.Store.Peek<SettledLists>().All.Contains(list))
            told = new(0, 0, IsLeader: false);
        var (place, score) = told != null ? (told.Place, told.Score) : player.Standing(list);
        return new(request.randId, place, score, prize != null);
    }

    [Handles]
    internal static GS2GC_003_003_RetTakeRankReward Take(GC2GS_003_003_ReqTakeRankReward request, Player player)
    {
        var list = (ERankID)request.rankId;
        Refusal.Unless(player.Get<PrizeFile>().Due.Remove(list, out var prize), NothingDue);
        return new(0, request.rankId, player.Add(Items(player, list, prize)), prize.Place, player.Clock.NowMs);
    }

    static List<CommonCostItem> Items(Player player, ERankID list, Prize prize) =>
        player.Realm.PrizeOf(list, prize.Place, prize.IsLeader);
}
