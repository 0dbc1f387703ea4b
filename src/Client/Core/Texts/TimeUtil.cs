namespace Client.Core;

/// <summary>
/// Turns times into numbers and texts. Times of the device come in its own zone, those of the server in the server's;
/// neither carries its zone along.
/// </summary>
public static class TimeUtil
{
    static readonly string[] s_days =
        ["#1_sunday", "#1_monday", "#1_tuesday", "#1_wednesday", "#1_thursday", "#1_friday", "#1_saturday"];

    /// <summary>The device's local time.</summary>
    public static DateTime Now => FromUTCMilliseconds(Time.UtcMs);

    /// <summary>Seconds since 1970, to the nearest.</summary>
    public static long getTimeStampSec() => (long)Math.Round(Time.UtcMs / 1000.0);
    public static long getTimeStampMill() => Time.UtcMs;

    public static DateTime FromUTCMilliseconds(long milliseconds) => Time.LocalAt(milliseconds);

    public static DateTime FromUTCSeconds(long seconds) => FromUTCMilliseconds(seconds * 1000);

    /// <summary>The time in the server's zone.</summary>
    public static DateTime FromUTCByTimeZone(long utc) =>
        KVCommon.getDateTimeByTimeTag(utc + QXGame.instance.ServerTimeZone * 3600000L + QXGame.instance.DstOffset);

    public static DateTime FromIntervalSeconds(long seconds) => FromIntervalMilliseconds(seconds * 1000);
    public static DateTime FromIntervalMilliseconds(long milliseconds) => FromUTCMilliseconds(Time.UtcMs + milliseconds);

    public static string GetTimeNow(bool showHour, bool showSecond)
    {
        var now = Now;
        return (showHour ? $"{now:HH}:" : "") + now.ToString("mm") + (showSecond ? $":{now:ss}" : "");
    }

    /// <summary>The time of day as a number, as in 2359 or 235959.</summary>
    public static int GetTimeNow(bool showSecond)
    {
        var now = Now;
        var clock = now.Hour * 100 + now.Minute;
        return showSecond ? clock * 100 + now.Second : clock;
    }

    /// <summary>The day as in 20261231.</summary>
    public static int getTimeByYYYYMM(DateTime time) => time.Year * 10000 + time.Month * 100 + time.Day;
    public static int getTimeByYYYYMM(long milliseconds) => getTimeByYYYYMM(FromUTCMilliseconds(milliseconds));

    public static string getTimeStringByYMD(long milliseconds) => DateTime2StringYMD(FromUTCMilliseconds(milliseconds));
    public static string getStringYMD(int year, int month, int day) => Text("#1_timestamp_y_m_d", year, month, day);

    public static string DateTime2StringYMD(DateTime time) => getStringYMD(time.Year, time.Month, time.Day);
    public static string DateTime2StringMD(DateTime time) => Text("#1_timestamp_m_d", time.Month, time.Day);
    public static string DateTime2StringMDHM(DateTime time) =>
        Text("#1_timestamp_m_d_h_m", time.Month, time.Day, time.Hour, time.Minute);
    public static string DateTime2StringHM(DateTime time) => Text("#1_timestamp_h_m", time.Hour, time.Minute);
    public static string DateTime2StringHMS(DateTime time) =>
        Text("#1_timestamp_h_m_s", time.ToString("HH"), time.ToString("mm"), time.ToString("ss"));
    public static string DateTime2StringMDYHM(DateTime time) =>
        Text("#1_timestamp_m_d_y_h_m", time.Year, time.Month, time.Day, time.Hour, time.Minute);
    public static string DateTime2StringMDYHMS(DateTime time) =>
        Text("#1_timestamp_m_d_y_h_m_s", time.Year, time.Month, time.Day, time.ToString("HH"), time.ToString("mm"), time.ToString("ss"));
    public static string DateTime2DayOfWeek(DateTime time) => Text(s_days[(int)time.DayOfWeek]);

    /// <summary>A duration in its one or two largest units.</summary>
    public static string SecondsToTime_One(double secondsCount)
    {
        var (days, hours, minutes, seconds) = Split(secondsCount);
        if (days > 0)
            return Text("#1_time_more_one_day", days, hours == 0 && minutes > 0 ? 1 : hours);
        if (hours > 0)
            return minutes == 0 && seconds == 0
                ? Text("#1_time_hour", hours).TrimEnd()
                : Text("#1_time_less_one_day", hours, Math.Max(minutes, 1));
        if (minutes > 0)
            return seconds == 0 ? Text("#1_time_minute", minutes) : Text("#1_time_min_sec", minutes, seconds);
        return Text("#1_time_less_one_minute", seconds);
    }

    /// <summary>How long ago, in its largest unit.</summary>
    public static string SecondsToTime_Two(double secondsCount) => Split(secondsCount) switch
    {
        ( > 0, _, _, _) and var (days, _, _, _) => Text("#1_ago_time_d", days),
        (_, > 0, _, _) and var (_, hours, _, _) => Text("#1_ago_time_h", hours),
        var (_, _, minutes, _) => Text("#1_ago_time_m", Math.Max(minutes, 1)),
    };

    /// <summary>"25:01", or "05" under an hour.</summary>
    public static string SecondsToTime_HourMin(double secondsCount)
    {
        var (days, hours, minutes, _) = Split(secondsCount);
        hours += days * 24;
        return hours > 0 ? $"{hours:00}:{minutes:00}" : $"{minutes:00}";
    }

    /// <summary>"25:01:01".</summary>
    public static string SecondsToTime_hms(double secondsCount)
    {
        var (days, hours, minutes, seconds) = Split(secondsCount);
        return $"{days * 24 + hours:00}:{minutes:00}:{seconds:00}";
    }

    /// <summary>"59:01", from one hour on "01:00:00".</summary>
    public static string SecondsToTime_ms(double secondsCount)
    {
        var (days, hours, minutes, seconds) = Split(secondsCount);
        return days + hours > 0 ? SecondsToTime_hms(secondsCount) : $"{minutes:00}:{seconds:00}";
    }

    /// <summary>The days in words before the clock's hours of the day.</summary>
    public static string SecondsToTime_dhms(double secondsCount)
    {
        var (days, hours, minutes, seconds) = Split(secondsCount);
        if (days == 0)
            return SecondsToTime_ms(secondsCount);
        // Behind days, "35:49" would be read as hours.
        var clock = $"{hours:00}:{minutes:00}:{seconds:00}";
        var inWords = Text("#1_time_day", days);
        return (inWords == "" ? $"{days} " : inWords) + clock;
    }

    /// <summary>Days, hours and minutes in words, without those that are 0.</summary>
    public static string SecondsToTime_DayHourMin(double secondsCount)
    {
        var (days, hours, minutes, _) = Split(secondsCount);
        return Joined(
            days > 0 ? Text("#1_time_day", days) : "",
            hours > 0 ? Text("#1_time_hour", hours) : "",
            minutes > 0 ? Text("#1_time_minute", minutes) : "");
    }

    public static string SecondsToTime_DayHour(double secondsCount)
    {
        var (days, hours, _, _) = Split(secondsCount);
        return Joined(Text("#1_time_day", days), Text("#1_time_hour", hours));
    }

    public static string SecondsToTime_DayHourOrHMS(double secondsCount) =>
        secondsCount >= 86400 ? SecondsToTime_DayHour(secondsCount) : SecondsToTime_hms(secondsCount);

    /// <summary>The label of a chat message: the clock, with yesterday, the weekday or the date before it.</summary>
    /// <param name="msgTime">Seconds since 1970.</param>
    public static string getChatTime(int msgTime)
    {
        var message = FromUTCSeconds(msgTime);
        var today = FromUTCMilliseconds(QXGame.instance.ServerTimeMs).Date;
        if (message.Date == today)
            return DateTime2StringHM(message);
        if (message.Date == today.AddDays(-1))
            return Text("#1_yesterday_time", DateTime2StringHM(message));
        return message.Date >= today.AddDays(-6)
            ? Text("#1_week_and_time", DateTime2DayOfWeek(message), DateTime2StringHM(message))
            : DateTime2StringMDYHMS(message);
    }

    /// <summary>Each phrase ends with the space that its language wants before the next.</summary>
    static string Joined(params ReadOnlySpan<string> phrases) => string.Concat(phrases).TrimEnd();

    static (long Days, long Hours, long Minutes, long Seconds) Split(double secondsCount)
    {
        var seconds = (long)Math.Max(secondsCount, 0);
        return (seconds / 86400, seconds / 3600 % 24, seconds / 60 % 60, seconds % 60);
    }
}
