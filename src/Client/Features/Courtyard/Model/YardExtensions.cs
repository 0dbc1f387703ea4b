/*
 * Turns courtyard rows and times into what the windows show: resolved texts, rates, colours and
 * countdowns. The methods keep no state, and the process numbers are calculated anew on each call.
 * Expect only logs a missing row and still returns null, so its callers must handle that.
 */
using System.Globalization;

namespace Client.Features.Courtyard;

/// <summary>How the courtyard reads and shows its rows.</summary>
public static class YardExtensions
{
    public static string getDesc(this ConsortYardRefObj row)
    {
        // An argument that starts with '#' is a text key and is resolved first; others go in as
        // they are. OfType drops null arguments, so those after one move up a place.
        return Text(
            row.upgrade_condition_desc,
            [.. row.upgrade_condition_desc_args.OfType<string>().Select(one => one.StartsWith('#') ? Text(one) : one)]);
    }

    public static long getProcessCur(this ConsortYardRefObj row) => row.process_cur_num.CalculateVariableResult();

    public static long getProcessMax(this ConsortYardRefObj row) => row.process_max_num.CalculateVariableResult();

    /// <summary>A row that is missing is logged with these words.</summary>
    internal static T? Expect<T>(this RefCore<T> table, long id, string complaint) where T : class, ITableRow<T>, new()
    {
        var row = table.getRef(id);
        if (row == null)
            Debug.LogError(complaint + id);
        return row;
    }

    /// <summary>Only whole seconds count: less than one is the end.</summary>
    internal static void StartWhole(this Deadline countdown, long milliseconds) => countdown.Start(milliseconds - 999);

    internal static string AsRate(this float rate) => rate.ToString("G7", CultureInfo.InvariantCulture);

    /// <summary>
    /// Counted in ten-thousandths: 15,000 gives 1.5.
    /// </summary>
    internal static float BaseRate(this ConsortYardQualityRefObj quality) => quality.basic_experience_per / 10_000f;

    internal static void Shade(this TextColorTransMono? text, ConsortYardQualityRefObj quality)
    {
        // Where text is null, the right side isn't evaluated either, so no colour is converted.
        text?.topColor = quality.sub_color.ToColor();
        text?.bottomColor = quality.main_color.ToColor();
    }
}
