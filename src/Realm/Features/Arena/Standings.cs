using Realm.Features.Rankings;

namespace Realm.Features.Arena;

/// <summary>Scores, grades and places.</summary>
static class Standings
{
    [Reason] const int GradeTaken = 14402;

    /// <summary>The rank at which the arena opens.</summary>
    const int LeastLevel = 14;

    /// <summary>The power with which a player can take on masters.</summary>
    const long Renown = 35_000;

    public static bool Competes(this Person person) => person.Level >= LeastLevel;
    public static List<Person> Contestants(this LocalRealm realm, int server) => [.. realm.People.Of(server).Where(Competes)];

    /// <summary>Whether the arena sets the one against the other. Masters leave beginners in peace.</summary>
    public static bool IsMatchFor(this Person person, Person player) =>
        person.Competes() && person.Cid != player.Cid && (person.Mastery == 0 || player.Power >= Renown);

    public static int ArenaScore(this Person person) => (int)(person.Player?.Param(EPlayerParam.ARENA_SCORE)
        ?? Math.Max(0, person.Earned(ERankID.ARENA_SCORE) + person.Realm.Season().Shifts.GetValueOrDefault(person.Cid)));

    public static int ArenaGrade(this Person person) => (int)person.Realm.Tables.ArenaGrade(person.ArenaScore());

    public static int ArenaPlace(this Person person) =>
        person.Realm.Ranking(ERankID.ARENA_SCORE, person.Server.Id).Find(one => one.Who.Cid == person.Cid)?.Place ?? 0;

    /// <returns>The change, as far as there was anything to lose.</returns>
    public static int AddArenaScore(this Person person, int change)
    {
        change = Math.Max(change, -person.ArenaScore());
        if (person.Player is { } player)
            player.AddParam(EPlayerParam.ARENA_SCORE, change);
        else
            person.Realm.Store.Get<ArenaSeason>().Shifts[person.Cid] = person.Realm.Season().Shifts.GetValueOrDefault(person.Cid) + change;
        return change;
    }

    /// <summary>
    /// What one of the realm's people has won among their kind by that share of a competition. Some start fast, some late.
    /// </summary>
    public static int Earned(this Person person, ERankID list, int season, double share)
    {
        var dice = person.Dice($"{list} {season}");
        // Those who have grown far beyond their rank win nearly all their fights, as a player of their strength does.
        var mastery = person.Realm.Season().HasMasters ? person.Mastery : 0;
        var eachRank = list == ERankID.ARENA_KILL ? 1.2 : 30 + mastery * mastery / 40.0;
        var best = person.Level * eachRank * (0.45 + 0.8 * dice.NextDouble());
        return person.Competes() ? (int)(best * Math.Pow(share, 0.8 + 0.7 * dice.NextDouble())) : 0;
    }

    [Adds]
    internal static long Score(Person person, RankScore score) => score.List switch
    {
        ERankID.ARENA_SCORE => person.ArenaScore(),
        ERankID.ARENA_KILL => person.Player?.Get<ArenaFile>().MostKills ?? person.Earned(score.List),
        _ => 0
    };

    [On]
    internal static void Portray(Person person, RankExtra extra)
    {
        if (extra.List == ERankID.ARENA_SCORE)
            extra.Data = new Common_RankExArenaScore(person.Actor, person.Profile().fashionId).makePackage();
        else if (extra.List == ERankID.ARENA_KILL)
            extra.Data = new Common_RankExArenaKill(person.Actor, person.ArenaGrade(), person.Profile().fashionId).makePackage();
    }

    [On]
    internal static void Follow(Player player, ParamChanged change)
    {
        if (change is { Param: EPlayerParam.ARENA_SCORE })
            player.Place();
    }

    /// <summary>Brings the player's place and best grade up to date.</summary>
    public static void Place(this Player player)
    {
        var person = player.ToPerson();
        if (person.ArenaPlace() is var place && place != player.Param(EPlayerParam.ARENA_RANK))
            player.SetParam(EPlayerParam.ARENA_RANK, place);
        if (player.Realm.IsCompeting() && person.ArenaGrade() > player.Param(EPlayerParam.MAX_SEASON_GRADE))
            player.SetParam(EPlayerParam.MAX_SEASON_GRADE, person.ArenaGrade());
    }

    /// <summary>The grades that the player has reached this season, and whose rewards wait.</summary>
    public static List<ArenaGradeRefObj> UnclaimedGrades(this Player player) => player.Tables.arenaGradeRefCore.refList.FindAll(grade =>
        grade.id <= player.Param(EPlayerParam.MAX_SEASON_GRADE)
        && (player.Param(EPlayerParam.GRADE_REWARD_FLAG) & ArenaLookups.GradeBit(grade.id)) == 0);

    [Handles]
    internal static GS2GC_021_018_RetTakeGradeReward Take(GC2GS_021_018_ReqTakeGradeReward request, Player player)
    {
        var grade = player.Tables.arenaGradeRefCore.Row(request.grade);
        var taken = player.Param(EPlayerParam.GRADE_REWARD_FLAG);
        Refusal.Unless(grade.id <= player.Param(EPlayerParam.MAX_SEASON_GRADE), Refusal.NotYet);
        Refusal.Unless((taken & ArenaLookups.GradeBit(grade.id)) == 0, GradeTaken);
        player.SetParam(EPlayerParam.GRADE_REWARD_FLAG, taken | ArenaLookups.GradeBit(grade.id));
        player.Reward(EGameEvent.TRAKE_ARENA_GRADE_REWARD, grade.reward_id);
        return new(0);
    }

    // By the hour, so that a list stands still while it is read.
    static int Earned(this Person person, ERankID list) => person.Realm.SeasonAgeMs() is var age && age < ArenaSeason.CloseMs
        ? person.Earned(list, person.Realm.Season().Number, Math.Min(1, (1 + age / Period.Hour) * Period.Hour / (double)ArenaSeason.EndMs))
        : 0;
}
