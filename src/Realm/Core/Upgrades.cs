namespace Realm.Core;

/// <summary>
/// Declares what brings the worlds of earlier versions up to this one: <c>[Upgrade(7)] internal static void PayBack(Player
/// player)</c> runs once for each player of such a world, one that takes the <see cref="LocalRealm"/> once for the world. What
/// their classes have lost, <see cref="Store.Former"/> still tells. Take the next free number, and never change it: new worlds
/// and players begin after the last, and programs that don't know it refuse the world.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class UpgradeAttribute(int number) : Attribute
{
    public int Number => number;

    /// <summary>Rows that are gone while saves may still hold their numbers, as "bag_item 9602": no new row may have them.</summary>
    public string[] Retires { get; init; } = [];

    /// <summary>Names that saves hold and their classes have lost, as "Book.Entries".</summary>
    public string[] Drops { get; init; } = [];
}

/// <summary>What <see cref="UpgradeAttribute"/> registers, and <see cref="FormerlyAttribute"/>, which has nothing to run.</summary>
public sealed record Upgrade(string Name, Action<LocalRealm> Run);

static class Upgrades
{
    /// <summary>Worlds from before there were upgrades have 0 or 1.</summary>
    const long Before = 1;

    public static long Newest(Registry rules) => rules.Numbered<Upgrade>().Select(static one => one.Number).LastOrDefault(Before);

    /// <summary>Those that the world hasn't had run in their order, before anything else happens in it: all or none.</summary>
    /// <exception cref="IOException">One has failed, and the world is as it was.</exception>
    public static void Run(LocalRealm realm)
    {
        var due = realm.Rules.Numbered<Upgrade>().Where(one => one.Number > realm.Store.Version).ToList();
        var refusal = realm.Turns.Try("the upgrades", () =>
        {
            realm.Agenda.Reword(static news => news);
            due.ForEach(one => one.Entry.Run(realm));
            if (due.Count > 0)
                realm.Store.RaiseVersion(due[^1].Number);
        });
        if (refusal != null)
            throw new IOException(SystemLanguage.Say(
                "This world can't be brought up to this version of the game, and is as it was: ",
                "此存档无法升级到当前版本的游戏，存档未作任何改动：") + refusal.Message);
        if (due.Count > 0)
            Log.Info($"The world is brought up to this version by {string.Join(", ", due.Select(static one => one.Entry.Name))}");
    }
}
