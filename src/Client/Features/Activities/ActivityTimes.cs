using System.Globalization;

namespace Client.Features.Activities;

/// <summary>How activities count and write their times.</summary>
static class ActivityTimes
{
    const long Hour = 3600, Day = 24 * Hour;

    public static string Dates(DateTime start, DateTime end, string format = "yyyy.MM.dd") =>
        $"{start.ToString(format, CultureInfo.InvariantCulture)}-{end.ToString(format, CultureInfo.InvariantCulture)}";

    /// <summary>Days and hours, and on the last day the clock.</summary>
    public static string Left(long seconds) => seconds > Day
        ? Text("#1_count_down_d_h", seconds / Day, seconds % Day / Hour)
        : Text("#1_timestamp_h_m_s", $"{seconds / Hour:00}", $"{seconds % Hour / 60:00}", $"{seconds % 60:00}");

    /// <summary>Starts the countdown; one that has passed already is stopped, so that nobody is told of it.</summary>
    public static void Await(this Deadline deadline, long leftMs)
    {
        if (leftMs > 0)
            deadline.Start(leftMs);
        else
            deadline.Stop();
    }

    /// <summary>True once, as soon as the deadline has passed. It must be asked each frame.</summary>
    /// <param name="secondPassed">Told each second until then.</param>
    public static bool Strikes<T>(this Deadline deadline, T owner, Action<T>? secondPassed)
    {
        if (deadline is { IsRunning: true, IsOver: true })
        {
            deadline.Stop();
            return true;
        }
        if (deadline.IsRunning && deadline.Ticks())
            secondPassed?.Invoke(owner);
        return false;
    }
}
