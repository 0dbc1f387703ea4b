/*
 * Scores people for two standing lists and lets a player worship the first of a list for crystals.
 * Tell puts the same intimacy score into a profile, so that profile and list agree. Worship checks
 * the function, the list, the flag and the winner before it changes anything, so a refused request
 * uses nothing up.
 */
namespace Realm.Features.Rankings;

/// <summary>The standing lists of the Tower of Fame, and the homage that is paid to their first.</summary>
static class GeneralRankRules
{
    [Reason] const int Worshipped = 12902, NobodyToWorship = 12903;
    const long LeastCrystals = 10, MostCrystals = 20;

    /// <summary>
    /// Who has no Player gets an intimacy made up from their level: level 10 gives about 50, times
    /// a factor from 1 to 3, so 50 to 150.
    /// </summary>
    [Adds]
    internal static long Score(Person person, RankScore score) => score.List switch
    {
        ERankID.GENERAL_NPOWER => person.Power,
        ERankID.GENERAL_INTIMACY => person.Player?.Param(EPlayerParam.CONSORT_INTIMACY)
            ?? (long)(Math.Pow(person.Level, 1.7) * (1 + 2 * person.Dice("intimacy").NextDouble())),
        _ => 0
    };

    [On]
    internal static void Tell(Person person, Common_OtherPlayerInfo profile) => profile.intimacy = person.Score(ERankID.GENERAL_INTIMACY);

    [Handles]
    internal static GS2GC_003_009_RetRankingWorship Worship(GC2GS_003_009_ReqRankingWorship request, Player player)
    {
        var list = request.rankId;
        var realm = player.Realm;
        player.Require(EFunctionType.RANK);
        Refusal.Unless(WeeklyPrizes.Lists.Contains(list));
        var flags = player.Param(EPlayerParam.WORSHIP_FLAG);
        // The remainder is taken before the shift, so list 35 gives bit 3, which is 8. Lists that
        // are to be worshipped separately need different remainders.
        var bit = 1L << (int)list % 32;
        Refusal.Unless((flags & bit) == 0, Worshipped);
        // For a list of alliances it is the leader of the first one. An empty list gives null.
        var first = realm.RanksAlliances(list)
            ? realm.AllianceRanking(list, player.Server).FirstOrDefault()?.Who.Leader
            : realm.Ranking(list, player.Server).FirstOrDefault()?.Who;
        Refusal.Unless(first != null, NobodyToWorship);

        var crystals = player.Dice.Between(LeastCrystals, MostCrystals);
        player.SetParam(EPlayerParam.WORSHIP_FLAG, flags | bit);
        player.Add(ECurrency.CRYSTAL, crystals);
        player.Record(ERecordValueType.RANK_WORSHIP);
        var profile = first.Profile();
        var fashion =
            profile.fashionId != 0 ? profile.fashionId : player.Tables.playerChooseActorRefCore.getRef(first.Actor)?.fashion_id ?? 0;
        return new(
            0,
            list,
            crystals,
            $"#1_worship_{(int)list}_{player.Dice.Between(1, 3)}",
            first.Actor,
            first.Name,
            profile.faceJson,
            new(),
            fashion);
    }
}
