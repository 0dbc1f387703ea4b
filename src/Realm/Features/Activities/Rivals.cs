using Realm.Features.Rankings;

namespace Realm.Features.Activities;

/// <summary>How far anybody has come in an activity. The realm's own people go on steadily, each at a pace of their own.</summary>
static class Rivals
{
    /// <summary>The people's scores are so far ahead of the start, or a ranking would be empty in its first minutes.</summary>
    const long HeadStartMs = Period.Hour;

    internal sealed class FinalScores
    {
        /// <summary>By activity.</summary>
        public SortedDictionary<long, Final> All = [];
    }

    internal sealed record Final(long Opening, Dictionary<long, long> ByCid);

    public static long Reached(this Person person, Opening opening, Tally tally)
    {
        if (tally == Tally.Chapter)
            return person.Score(ERankID.GENERAL_BATTLE);
        if (person.Player is { } player)
            return player.Progress(opening).Of(tally);
        var days = (Math.Min(opening.Realm.Clock.NowMs, opening.EndMs) - opening.StartMs + HeadStartMs) / (double)Period.Day;
        var zeal = 0.02 + Math.Pow(person.Dice($"{opening.Id} {opening.Number} {tally}").NextDouble(), 3);
        return (long)(tally == Tally.Logins ? Math.Ceiling(days * Math.Min(1, 0.4 + zeal) - 0.05) : days * zeal * MostADay(person, tally));
    }

    /// <summary>
    /// Keeps everybody's score at the end, on the servers that have players: chapters can be won after their race, too.
    /// </summary>
    public static void Freeze(this Opening opening)
    {
        var realm = opening.Realm;
        var people = realm.Players.All.Select(static player => player.Server).Distinct().SelectMany(realm.People.WithPlayers);
        realm.Store.Get<FinalScores>().All[opening.Id] = new(
            opening.Number,
            people.ToDictionary(static one => one.Cid, one => one.Reached(opening, opening.Fixture.Counts)));
    }

    [Adds]
    internal static long Score(Person person, RankScore score)
    {
        var realm = person.Realm;
        if (realm.Tables.activityMainRefCore.getRef(row => row.rank_id == (long)score.List || row.alliance_rank_id == (long)score.List)
                is not { } ranked
            || realm.Activity(ranked.id) is not { IsOn: true, Fixture.Counts: not Tally.None } opening)
            return 0;
        if (opening.Is(ECommonActivityType.RUSH_RANK) && person.Player?.HasOpened(EFunctionType.RUSH_RANK) == false)
            return 0;
        if (opening.IsRunning)
            return person.Reached(opening, opening.Fixture.Counts);
        if (realm.Store.Peek<FinalScores>().All.GetValueOrDefault(opening.Id) is { } final
            && final.Opening == opening.Number
            && final.ByCid.TryGetValue(person.Cid, out var kept))
            return kept;
        // A player who came after the end had no part in it.
        return person.Player == null ? person.Reached(opening, opening.Fixture.Counts) : 0;
    }

    static double MostADay(Person person, Tally tally) => tally switch
    {
        Tally.Score => 700,
        Tally.Deeds => 90,
        Tally.Duels => 14,
        Tally.CrystalsSpent => 900,
        Tally.GoldSpent => 600_000 * (1 + person.Mastery / 4.0),
        Tally.Lanterns => 16,
        Tally.Power => 2_500,
        Tally.Intimacy => 60,
        _ => 0
    };
}
