/*
 * Checks the wording of durations, the server's clock, chat timestamps and the conversion from UTC
 * to local time. `Keys` stands in for the translations and prints the key with its arguments, so
 * the expected texts show which phrase was chosen and with what numbers. The constructor registers
 * it before each test. Server time starts from `LoginServerTime` and moves on with the frames.
 */
using Client.App;
using Client.Core;

namespace Tests;

public sealed class TimeTests : WorldTest
{
    sealed class Keys : _ILanguageSqliteInterface
    {
        /// <summary>
        /// Drops the leading "#1_" of a key, to keep the expected texts short.
        /// </summary>
        public string GetLanguage(string key) => $"<{key[3..]}>";
        /// <summary>
        /// The day and hour phrases end in a space, so the tests can see where a method keeps or
        /// trims it.
        /// </summary>
        public string getLanguage(string key, object?[] args) =>
            $"<{key[3..]} {string.Join(' ', args)}>{(key is "#1_time_day" or "#1_time_hour" ? " " : "")}";
    }

    public TimeTests()
    {
        Frames();
        TextTranslate.instance.regTranslateObj(new Keys());
    }

    /// <summary>
    /// Negative durations count as 0. From an hour on, the smaller unit is rounded up: 3605 s is 1
    /// hour and a begun minute, and 86,460 s is 1 day and a begun hour, while exactly 86,400 s
    /// leaves 0.
    /// </summary>
    [Theory]
    [InlineData(-5, "time_less_one_minute 0")]
    [InlineData(59, "time_less_one_minute 59")]
    [InlineData(120, "time_minute 2")]
    [InlineData(125, "time_min_sec 2 5")]
    [InlineData(7200, "time_hour 2")]
    [InlineData(3605, "time_less_one_day 1 1")]
    [InlineData(90000, "time_more_one_day 1 1")]
    [InlineData(86460, "time_more_one_day 1 1")]
    [InlineData(86400, "time_more_one_day 1 0")]
    public void A_duration_in_words(int seconds, string expected) => Assert.Equal($"<{expected}>", TimeUtil.SecondsToTime_One(seconds));

    [Fact]
    public void A_duration_on_the_clock()
    {
        // Hours don't wrap at a day: 90,061 s is 25 hours, 1 minute and 1 second.
        Assert.Equal("25:01:01", TimeUtil.SecondsToTime_hms(90061));
        // Fractions of a second are cut off, and the minute form gains an hours part from 3600 s
        // on.
        Assert.Equal("00:59 01:00:00", $"{TimeUtil.SecondsToTime_ms(59.9f)} {TimeUtil.SecondsToTime_ms(3600)}");
        Assert.Equal("05 25:01", $"{TimeUtil.SecondsToTime_HourMin(300)} {TimeUtil.SecondsToTime_HourMin(90061)}");
        Assert.Equal(
            "<time_day 1> 01:01:01 <time_day 1> 00:00:00",
            $"{TimeUtil.SecondsToTime_dhms(90061)} {TimeUtil.SecondsToTime_dhms(86400)}");
        // Less than a minute leaves nothing to name, so the text is empty.
        Assert.Equal("", TimeUtil.SecondsToTime_DayHourMin(30));
        Assert.Equal(
            "<time_hour 1> <time_minute 1> <time_day 1>",
            $"{TimeUtil.SecondsToTime_DayHourMin(3660)} {TimeUtil.SecondsToTime_DayHourMin(86400)}");
        // A past time never reads as zero: 30 s counts as one minute. Days are cut off, as 200,000
        // s is about 2.3 days.
        Assert.Equal("<ago_time_m 1> <ago_time_d 2>", $"{TimeUtil.SecondsToTime_Two(30)} {TimeUtil.SecondsToTime_Two(200_000)}");
        Assert.Equal(
            "23:59:59 <time_day 1> <time_hour 0>",
            $"{TimeUtil.SecondsToTime_DayHourOrHMS(86399)} {TimeUtil.SecondsToTime_DayHourOrHMS(86400)}");
    }

    /// <summary>
    /// 20:30 UTC plus 8 hours for the zone and 1 hour of `DstOffset`, given in milliseconds, is
    /// 05:30 on the next day; the frame of 90 s adds the rest.
    /// </summary>
    [Fact]
    public void The_servers_clock_runs_on_in_its_own_zone()
    {
        var login = new DateTime(2020, 3, 5, 20, 30, 0, DateTimeKind.Utc);
        var game = QXGame.instance;
        game.ServerTimeZone = 8;
        game.DstOffset = 3_600_000;
        game.LoginServerTime = new DateTimeOffset(login).ToUnixTimeMilliseconds();
        Frames(1, seconds: 90);
        Assert.Equal(new DateTime(2020, 3, 6, 5, 31, 30), game.ServerNow);
    }

    [Fact]
    public void A_chat_message_is_labelled_by_its_day()
    {
        // Noon of a local day keeps the clock clear of midnight, so the borders tested below hold
        // in any machine's zone.
        var now = TimeUtil.FromUTCMilliseconds(1_583_400_000_000).Date.AddHours(12);
        QXGame.instance.LoginServerTime = Utc(now);
        Assert.Equal("<timestamp_h_m 0 5>", Label(now.Date.AddMinutes(5)));
        Assert.Equal("<yesterday_time <timestamp_h_m 23 0>>", Label(now.Date.AddHours(-1)));
        // The weekday form reaches back to midnight six days ago; one second earlier the full date
        // takes over.
        Assert.StartsWith("<week_and_time", Label(now.Date.AddDays(-6)));
        Assert.StartsWith("<timestamp_m_d_y_h_m_s", Label(now.Date.AddDays(-6).AddSeconds(-1)));

        static long Utc(DateTime local) => new DateTimeOffset(local, TimeZoneInfo.Local.GetUtcOffset(local)).ToUnixTimeMilliseconds();
        static string Label(DateTime local) => TimeUtil.getChatTime((int)(Utc(local) / 1000));
    }

    [Fact]
    public void Summer_times_are_those_of_their_day()
    {
        // Both moments are noon UTC. Berlin is two hours ahead in July and one in January, so the
        // offset must be that of the converted day, not today's.
        using var zone = new MachineZone("Europe/Berlin");
        Assert.Equal(new DateTime(2020, 7, 1, 14, 0, 0), TimeUtil.FromUTCSeconds(1_593_604_800));
        Assert.Equal(new DateTime(2020, 1, 1, 13, 0, 0), TimeUtil.FromUTCSeconds(1_577_880_000));
    }
}
