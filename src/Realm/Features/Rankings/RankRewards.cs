namespace Realm.Features.Rankings;

/// <summary>What a place brings, once its list has been settled.</summary>
public static class RankRewards
{
    const int NothingDue = 12901;
    const long PrizeMail = 2911;

    /// <param name="Alliance">The name of the player's own at that time.</param>
    internal sealed record Prize(int Place, long Score, bool IsLeader, string Alliance = "");

    sealed class PrizeFile
    {
        public SortedDictionary<ERankID, Prize> Due = [];

        /// <summary>How the lists of alliances have ended for the player, whatever alliance is theirs by now.</summary>
        public SortedDictionary<ERankID, Prize> Ended = [];
    }

    /// <summary>A feature calls it when its round ends. What a player has left lying from the last one comes by mail.</summary>
    [Command("makes the rewards of a rank list due, as GENERAL_NPOWER")]
    public static void Settle(this LocalRealm realm, ERankID list)
    {
        foreach (var player in realm.Players.All.Where(static player => player.Name != ""))
        {
            player.MailPrize(list);
            var (place, score) = player.Standing(list);
            var prize = new Prize(
                place,
                score,
                realm.Alliances(player.Server).Exists(one => one.Leader.Cid == player.Cid),
                player.ToPerson().Alliance.Name);
            var file = player.Get<PrizeFile>();
            if (realm.RanksAlliances(list))
                file.Ended[list] = prize;
            if (Items(player, list, prize).Count > 0)
                file.Due[list] = prize;
        }
    }

    /// <summary>Sends what the player has left lying, once no window offers it any more.</summary>
    public static void MailPrize(this Player player, ERankID list)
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

    /// <summary>While a reward waits, the place is the one that has earned it.</summary>
    [Handles]
    internal static GS2GC_003_013_RetSimpleRankInfo Brief(GC2GS_003_013_ReqSimpleRankInfo request, Player player)
    {
        var file = player.Get<PrizeFile>();
        var list = (ERankID)request.randId;
        var prize = file.Due.GetValueOrDefault(list);
        var (place, score) = (prize ?? file.Ended.GetValueOrDefault(list)) is { } told ? (told.Place, told.Score) : player.Standing(list);
        return new(request.randId, place, score, prize != null);
    }

    [Handles]
    internal static GS2GC_003_003_RetTakeRankReward Take(GC2GS_003_003_ReqTakeRankReward request, Player player)
    {
        var list = (ERankID)request.rankId;
        Refusal.Unless(player.Get<PrizeFile>().Due.Remove(list, out var prize), NothingDue);
        return new(0, request.rankId, player.Add(Items(player, list, prize)), prize.Place, player.Clock.NowMs);
    }

    static List<CommonCostItem> Items(Player player, ERankID list, Prize prize)
    {
        var tiers = player.Tables.getRankRewardInfoShowList((long)list);
        if (tiers.Find(row => row.rank_begin <= prize.Place && prize.Place <= row.rank_end) is not { } tier)
            return [];
        if (prize.IsLeader && player.Tables.commRankRefCore.getRef((int)list)?.is_president_reward == true)
            return [.. tier.item_list_normal, .. tier.item_list_leader];
        return tier.item_list_normal;
    }
}
