namespace Realm.Features.Arena;

public sealed record Team(ArenaFigherInfo Fighter, List<Common_HeroInfo> Heroes);

/// <summary>A few attackers meet all defenders, group after group and the weakest first, and carry their wounds along.</summary>
public sealed class Match(GRefdataCoreMgr tables, int seed)
{
    /// <summary>So many stand side by side.</summary>
    public const int Rank = 4;

    const int MostDefenders = 6 * Rank;

    /// <summary>Hit points for each point of power. The attackers have far more to get through.</summary>
    const int AttackerVigour = 34, DefenderVigour = 19;

    int _buffs;

    public GRefdataCoreMgr Tables => tables;
    public Random Dice { get; } = new(seed);

    /// <summary>The same seed gives the same record. Scores and items are left to the caller.</summary>
    /// <param name="wines">One is drunk before each round.</param>
    public static FullBattle Fight(GRefdataCoreMgr tables, Team attacker, Team defender, List<long> wines, int seed)
    {
        var match = new Match(tables, seed);
        var ours = match.Enlist(attacker.Heroes.Take(Rank), first: 1, AttackerVigour);
        var theirs = match.Enlist(
            defender.Heroes.OrderBy(static hero => hero.power).TakeLast(MostDefenders),
            first: Rank + 1,
            DefenderVigour);
        var groups = Math.Max(1, (theirs.Count + Rank - 1) / Rank);
        var rounds = new List<BattleRound>();
        for (var at = 0; at < groups && rounds.TrueForAll(static round => round.result.isWin); at++)
        {
            var bout = new Bout(
                match,
                ours.FindAll(static one => one.IsAlive),
                theirs[(theirs.Count * at / groups)..(theirs.Count * (at + 1) / groups)]);
            rounds.Add(bout.Fight(at + 1, tables.arenaWineRefCore.getRef(wines.ElementAtOrDefault(at))));
        }
        var result = new BattleResult { isWin = rounds[^1].result.isWin, killedNum = theirs.Count(static one => !one.IsAlive) };
        return new([attacker.Fighter, defender.Fighter], theirs.Count, wines, rounds, result);
    }

    public int NextBuffId() => ++_buffs;

    List<Duelist> Enlist(IEnumerable<Common_HeroInfo> heroes, int first, int vigour)
    {
        var side = new List<Duelist>();
        foreach (var hero in heroes.DistinctBy(static hero => hero.heroId))
            if (tables.heroRefCore.getRef(hero.heroId) is { } row && tables.heroClassRefCore.getRef((long)row.class_type) is { } kind)
                // They begin with some rage, each with another, so that their skills don't come all at once.
                side.Add(new((byte)(first + side.Count), hero, kind, tables.getSkillByIdLevel(row.skill_id, hero.star),
                    tables.heroSkillLevelRefCore.getRef(hero.skillInfo.level), vigour) { Rage = Dice.Next(100, 600) });
        return side;
    }
}
