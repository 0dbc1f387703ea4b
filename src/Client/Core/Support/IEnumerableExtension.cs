using System.Globalization;

namespace Client.Core;

/// <summary>Loops, picks and copies that never fail on an index or an empty collection.</summary>
public static class IEnumerableExtension
{
    public static IEnumerable<T> ForEach<T>(this IEnumerable<T> items, Action<T> action)
    {
        foreach (var item in items)
            action(item);
        return items;
    }

    /// <summary>Runs the action for each item with its index. It may add and remove items.</summary>
    public static void ForEach<T>(this IReadOnlyList<T> list, Action<int, T> action)
    {
        for (var i = 0; i < list.Count; i++)
            action(i, list[i]);
    }

    public static void ForEach<TKey, TValue>(this IReadOnlyDictionary<TKey, TValue>? map, Action<TKey, TValue> action)
    {
        if (map != null)
            foreach (var (key, value) in map)
                action(key, value);
    }

    public static IReadOnlyList<T> ForEachReverse<T>(this IReadOnlyList<T> list, Action<T> action) =>
        list.ForEachReverse((item, _) => action(item));

    public static IReadOnlyList<T> ForEachReverse<T>(this IReadOnlyList<T> list, Action<T, int> action)
    {
        for (var i = list.Count - 1; i >= 0; i--)
            action(list[i], i);
        return list;
    }

    /// <summary>The list of that key, which is made with the first question.</summary>
    public static List<T> ListOf<TKey, T>(this Dictionary<TKey, List<T>> lists, TKey key) where TKey : notnull =>
        lists.TryGetValue(key, out var list) ? list : lists[key] = [];

    public static T? GetRandomItem<T>(this IReadOnlyList<T>? list) =>
        list is { Count: > 0 } ? list[Random.Shared.Next(list.Count)] : default;

    /// <summary>An index, each as likely as its weight says; -1, with an error, where none weighs anything.</summary>
    public static int GetRandomWithPower(this IReadOnlyList<int> powers, Random? random = null)
    {
        var draw = (random ?? Random.Shared).NextInt64(powers.Sum(static power => (long)Math.Max(power, 0)));
        for (var i = 0; i < powers.Count; i++)
        {
            draw -= Math.Max(powers[i], 0);
            if (draw < 0)
                return i;
        }
        Debug.LogError("权值范围计算错误！");
        return -1;
    }

    /// <summary>A key, each as likely as its weight says.</summary>
    public static TKey? GetRandomWithPower<TKey>(this IReadOnlyDictionary<TKey, int> powers, Random? random = null)
    {
        var index = powers.Values.ToArray().GetRandomWithPower(random);
        return index < 0 ? default : powers.Keys.ElementAt(index);
    }

    /// <summary>Copies the items from one index up to another to the same places, as far as both lists reach.</summary>
    public static void CopyTo<T>(this IReadOnlyList<T> from, IList<T> to, int begin = 0, int end = -1)
    {
        var shorter = Math.Min(from.Count, to.Count);
        for (var i = Math.Max(begin, 0); i < (end < 0 ? shorter : Math.Min(end, shorter)); i++)
            to[i] = from[i];
    }

    public static T[] ToArraySavely<T>(this IReadOnlyCollection<T> list) => [.. list];

    public static T? TryGet<T>(this IReadOnlyList<T> list, int index) => list.SafeGet(index);

    public static T? SafeGet<T>(this IReadOnlyList<T> list, int index) =>
        index >= 0 && index < list.Count ? list[index] : default;

    public static T? SafePeek<T>(this Queue<T>? queue) => queue != null && queue.TryPeek(out var item) ? item : default;

    public static T? GetFirst<T>(this IReadOnlyList<T> list) => list.SafeGet(0);

    /// <param name="filter">True for the items to pass over.</param>
    public static T? GetFirst<T>(this IReadOnlyList<T> list, Predicate<T>? filter)
    {
        foreach (var item in list)
            if (filter == null || !filter(item))
                return item;
        return default;
    }

    public static T? GetLast<T>(this IReadOnlyList<T> list) => list.SafeGet(list.Count - 1);

    public static void RemoveLast<T>(this List<T> list)
    {
        if (list.Count > 0)
            list.RemoveAt(list.Count - 1);
    }

    public static void Remove<T>(this List<T> list, Predicate<T> check) => list.RemoveAll(check);

    /// <summary>Takes the first item that fits out of the list.</summary>
    public static T? FindAndRemove<T>(this List<T> list, Predicate<T>? finder)
    {
        var index = finder == null ? -1 : list.FindIndex(finder);
        if (index < 0)
            return default;
        var item = list[index];
        list.RemoveAt(index);
        return item;
    }

    /// <summary>"3:[1, 2, 3]", for logs.</summary>
    public static string ToStringList<T>(
        this IReadOnlyCollection<T>? list, string countFormat = "{0}:[", string itemSplit = ", ", string endString = "]") =>
        list == null ? "Null" : string.Format(countFormat, list.Count) + string.Join(itemSplit, list) + endString;

    public static string ToStringList<T>(this T[]? array, string itemSplit = ", ") => array.ToStringList("{0}:[", itemSplit, "]");

    /// <summary>All pairs in a new map. Two values for one key fail.</summary>
    public static IReadOnlyDictionary<TKey, TValue> Merge<TKey, TValue>(
        this IReadOnlyDictionary<TKey, TValue> map, params ReadOnlySpan<IReadOnlyDictionary<TKey, TValue>> others) where TKey : notnull
    {
        IEnumerable<KeyValuePair<TKey, TValue>> pairs = map;
        foreach (var other in others)
            pairs = pairs.Union(other);
        return others.IsEmpty ? map : new Dictionary<TKey, TValue>(pairs);
    }

    /// <param name="isOverride">Replaces the values of keys that are there already.</param>
    public static void AddRange<TKey, TValue>(
        this Dictionary<TKey, TValue>? map, IReadOnlyDictionary<TKey, TValue>? added, bool isOverride = false) where TKey : notnull
    {
        if (map == null || added == null)
            return;
        foreach (var (key, value) in added)
            if (!map.TryAdd(key, value) && isOverride)
                map[key] = value;
    }

    /// <summary>Adds the pairs of "1:2;3:4".</summary>
    public static void realList(this Dictionary<long, long> map, string? text)
    {
        foreach (var piece in (text ?? "").Split(';', StringSplitOptions.RemoveEmptyEntries))
            if (piece.Split(':', StringSplitOptions.RemoveEmptyEntries) is [var key, var value])
                map.Add(long.Parse(key, CultureInfo.InvariantCulture), long.Parse(value, CultureInfo.InvariantCulture));
    }
}
