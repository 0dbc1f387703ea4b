namespace Realm.Features.Heroes;

/// <summary>The heroes of others. The realm's own people have more of them, and better ones, the higher their level.</summary>
static class PeoplesHeroes
{
    const int HighestLevel = 400;

    public static List<Common_HeroInfo> Heroes(this Person person)
    {
        if (person.Player is { } player)
            return player.Heroes();
        var tables = person.Realm.Tables;
        var best = Math.Min(HighestLevel, person.Level * (1 + person.Mastery / 8.0));
        // Each throws dice of his own, so that another one in the tables leaves them in their order.
        return
        [
            .. tables.heroRefCore.makeNewAllRefList()
                .OrderBy(row => person.Dice($"hero {row.id}").Next())
                .Take(person.HeroCount())
                .Select((row, at) => HeroMaker.Make(tables, row, Math.Max(1, (int)(best * Math.Pow(0.85, at))))),
        ];
    }

    /// <summary>Of one of the realm's own people.</summary>
    public static int HeroCount(this Person person) => Math.Min(3 + person.Level / 5, person.Realm.Tables.heroRefCore.Keys.Count());

    [Adds] internal static long Power(Person person, PersonPower asked) => person.Heroes().Sum(static hero => hero.power);
}
