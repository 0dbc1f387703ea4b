namespace Realm.Shared;

/// <summary>The throws that the tables speak of.</summary>
public static class Chance
{
    public const int Always = 10_000;

    /// <param name="chance">Out of <see cref="Always"/>.</param>
    public static bool Hits(this Random dice, long chance) => dice.Next(Always) < chance;

    /// <summary>Both ends may come.</summary>
    public static long Between(this Random dice, long min, long max) => dice.NextInt64(min, max + 1);

    /// <summary>One by its weight, or any one; the default where there is none with a weight.</summary>
    public static T? Pick<T>(this Random dice, IEnumerable<T> choices, Func<T, long>? weight = null)
    {
        var all = choices.Select(one => (Choice: one, Weight: Math.Max(0, weight?.Invoke(one) ?? 1))).ToList();
        var left = dice.NextInt64(all.Sum(static one => one.Weight));
        foreach (var one in all)
        {
            left -= one.Weight;
            if (left < 0)
                return one.Choice;
        }
        return default;
    }
}
