/*
 * Holds a table of the gifts a tester can ask for by two words and some numbers. Give finds the
 * entry, checks the numbers against it and runs its function, which returns the text for the
 * console. Null from Give lets the caller try other commands, while a wrong number is answered
 * with how to write the command.
 */
using Realm.Features.Children;
using Realm.Features.Consorts;
using Realm.Features.Heroes;

namespace Realm.Features.Commands;

/// <summary>The commands that fill a tester's account. They give without a window, and say what they did.</summary>
static class Gifts
{
    /// <summary>The console's preset counts consorts and tribes from here, in the order of their tables.</summary>
    const long FirstPlace = 101;

    /// <summary>
    /// Bounds ids as well as counts, since Give checks all numbers alike.
    /// </summary>
    const long MostAtOnce = 1_000_000_000_000;

    /// <summary>
    /// The words in Numbers are more than help: Give counts them to know how many numbers the gift
    /// takes.
    /// </summary>
    sealed record Gift(string Words, string Numbers, string Help, Func<Player, long[], string> Give);

    static readonly Gift[] s_all =
    [
        .. ((ECurrency[])[ECurrency.CRYSTAL, ECurrency.GOLD, ECurrency.FOOD, ECurrency.SOLDIER]).Select(static what => new Gift(
            $"player add{what}".ToLowerInvariant(),
            "COUNT",
            $"gives {what}",
            (player, given) => Add(player, EItemType.CURRENCY, (long)what, given[0], $"{what}"))),
        new("player addfame", "COUNT", "does nothing here", static (_, _) => "there is no fame in this realm"),
        new("player gaintreasure", "ID COUNT", "does nothing here", static (_, _) => "there are no treasures in this realm"),
        new("player gainbag", "ID COUNT", "puts an item into the bag", static (player, given) =>
            player.Tables.bagItemUseCore.getRef(given[0]) is { is_auto_use: true }
                ? $"item {given[0]} opens by itself and stays in no bag; give BAG_ITEM hands it over"
                : Add(player, EItemType.BAG_ITEM, player.Tables.bagItemCore.Row(given[0]).id, given[1], $"of item {given[0]}")),
        new("player gaintribe", "ID", "gives a tribe; 101 is the first", static (player, given) =>
            Once(player, EItemType.TRIBE, Find(player.Tables.tribeRefCore.Keys, given[0]), id => player.Add(EItemType.TRIBE, id, 1))),
        new("hero gain", "ID", "gives a hero", static (player, given) =>
            Once(player, EItemType.HERO, player.Tables.heroRefCore.Row(given[0]).id, id => player.AddHeroes([id], isPresented: false))),
        new("consort gain", "ID", "gives a consort; 101 is the first", static (player, given) =>
            Once(player, EItemType.CONSORT, Find(player.Tables.consortRefCore.Keys, given[0]), id =>
                player.AddConsort(id, isPresented: false))),
        new("child gain", "CONSORT COUNT", "lets a consort bear children, as far as seats are free", static (player, given) =>
            Bear(player, given[0], given[1])),
    ];

    public static string Help => string.Join('\n', s_all.Select(static one => $"{one.Words} {one.Numbers}  {one.Help}"));

    /// <returns>Null for words that ask for no gift.</returns>
    public static string? Give(Player player, string[] words)
    {
        // Two words have to match, in any case of letters. With fewer there is no match, so the
        // slice below always has a start.
        if (Array.Find(s_all, one => one.Words.Equals(string.Join(' ', words.Take(2)), StringComparison.OrdinalIgnoreCase)) is not { } gift)
            return null;
        // What isn't a number becomes 0, which the range check then rejects.
        long[] given = [.. words[2..].Select(static word => long.TryParse(word, out var number) ? number : 0)];
        return given.Length == gift.Numbers.Split(' ').Length && given.All(static number => number is > 0 and <= MostAtOnce)
            ? gift.Give(player, given)
            : $"write {gift.Words} {gift.Numbers}, with numbers from 1 to {MostAtOnce}";
    }

    /// <summary>
    /// Takes a real id as it is, and anything else as a place in the sorted ids.
    /// </summary>
    static long Find(IEnumerable<long> ids, long given)
    {
        if (ids.Contains(given))
            return given;
        // 101 is place 0 and 103 the third lowest id. Numbers below 101 give a negative place, and
        // that, like one past the end, yields 0 and leads to the refusal. The cap keeps a huge
        // number from overflowing the cast.
        if (ids.Order().ElementAtOrDefault((int)Math.Min(given - FirstPlace, int.MaxValue)) is > 0 and var id)
            return id;
        throw new Refusal(Refusal.Senseless, $"the table has only {ids.Count()}");
    }

    static string Add(Player player, EItemType type, long id, long count, string what)
    {
        // Read before the gift, so that the answer shows what really changed.
        var before = player.Has(type, id);
        player.Add(type, id, count);
        return $"gave {count} {what}: {before} -> {player.Has(type, id)}";
    }

    static string Bear(Player player, long consort, long count)
    {
        var id = Find(player.Tables.consortRefCore.Keys, consort);
        if (player.Consorts().Find(one => one.consortId == id) is not { } parent)
            return $"{EItemType.CONSORT} {id} isn't yours";
        var before = player.Children().Count;
        var born = 0;
        // Whether a child was born shows in the number of children. With 2 children, one free seat
        // and a count of 3, the first turn makes it 3 and born 1; the second adds none, 3 isn't
        // above 2 + 1, and the loop ends.
        do
            player.Bear(parent);
        while (player.Children().Count > before + born && ++born < count);
        // Adds nothing, but sends the consort to the client.
        player.Grow(parent);
        return born > 0 ? $"children born: {born}" : "no seat is free for a child";
    }

    static string Once(Player player, EItemType type, long id, Action<long> give)
    {
        // AddConsort does nothing for one who is there already, and the answer would still claim a
        // gift.
        if (player.Has(type, id) > 0)
            return $"{type} {id} is yours already";
        give(id);
        return $"gave {type} {id}";
    }
}
