using Realm.Features.Heroes;

namespace Realm.Features.Arena;

/// <summary>Who stands in the ring for a person.</summary>
static class Duels
{
    /// <summary>All of them defend. The realm's own people have more heroes, and better ones, the higher their rank.</summary>
    public static List<Common_HeroInfo> Defenders(this Person person)
    {
        if (person.Player is { } player)
            return player.Heroes();
        var tables = person.Realm.Tables;
        var rows = tables.heroRefCore.makeNewAllRefList().ToArray();
        person.Dice("heroes").Shuffle(rows);
        return [.. rows.Take(3 + person.Level / 5).Select((row, at) => HeroMaker.Make(tables, row, Math.Max(1, (int)(person.Level * Math.Pow(0.85, at)))))];
    }

    /// <summary>Nothing is gained or lost by it yet.</summary>
    public static FullBattle Fight(this Player player, Person rival, IEnumerable<Common_HeroInfo> heroes) =>
        Match.Fight(player.Tables, new(Card(player.ToPerson()), [.. heroes]), new(Card(rival), rival.Defenders()), [], player.Dice.Next());

    public static void Show(this Player player, FullBattle battle) =>
        player.Push(new GS2GC_021_064_OnArenaBattleResult(SevenZipTransition.Encoder(battle.makePackage())));

    static ArenaFigherInfo Card(Person person) => new(person.Cid, person.Icon, person.IconFrame, person.VipLevel, person.Name, 0, 1);
}
