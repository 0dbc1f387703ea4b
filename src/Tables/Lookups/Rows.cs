namespace Tables;

/// <summary>How rows are found by something other than their key.</summary>
static class Rows
{
    /// <summary>The last row, in the order of the table, that the value reaches. Thresholds rise from row to row.</summary>
    public static T? Reached<T>(this List<T> rows, Func<T, long> threshold, long value) where T : class
    {
        for (var i = rows.Count - 1; i >= 0; i--)
            if (value >= threshold(rows[i]))
                return rows[i];
        return null;
    }

    /// <summary>The row with the greatest number that isn't above the limit; of equal ones the first.</summary>
    public static T? Below<T>(this IEnumerable<T> rows, Func<T, long> number, long limit) where T : class =>
        rows.Where(row => number(row) <= limit).MaxBy(number);

    /// <summary>The row with the least number above the limit; of equal ones the first.</summary>
    public static T? Above<T>(this IEnumerable<T> rows, Func<T, long> number, long limit) where T : class =>
        rows.Where(row => number(row) > limit).MinBy(number);
}
