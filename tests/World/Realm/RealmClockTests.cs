/*
 * Checks the realm's clock against a machine whose time jumps, goes back, changes zone or is lost.
 * The tests close and reopen the realm with Restart, whose callback changes the machine's time or
 * the saved rows before the next start, and then read Realm.Clock. Time.VirtualStart is shared
 * static state, so a new start time goes through SetTo, which also resets what was built on the
 * old one.
 */
using Client.Core;
using Engine;
using Realm.Core;

namespace Tests;

public sealed class RealmClockTests : RuleTest
{
    /// <summary>Each start has the machine's time, in days since the first.</summary>
    [Theory]
    [InlineData("0 0.6 0.5 1", "0 0.6 0.6 1")]
    [InlineData("0 0.4 0 0.2 1", "0 0.4 0.4 0.5 1")]
    [InlineData("0 -40 0 1 2", "0 0 0 1 2")]
    [InlineData("0 -9858 1 2", "0 0 1 2")]
    [InlineData("0 -80 -40 0.4 0.6 1.6", "0 0 1 1 1.1 1.6")]
    [InlineData("0 -40 -39 -38 -30 11 12", "0 0 1 2 3 11 12")]
    [InlineData("0 700 1 2 5 6", "0 700 700 701 702 703")]
    [InlineData("0 3 0 1.2 2.4 5", "0 3 3 3.6 4.2 5")]
    [InlineData("0 3 0 -9000 0.2 -9000 0.4", "0 3 3 3 3.1 3.1 3.2")]
    [InlineData("0 10.4 0 1 2 3", "0 10.4 10.4 11 12 13")]
    public void Time_goes_on_from_where_it_stopped_and_finds_back_to_the_machines(string machine, string world)
    {
        // The rows pair machine days with world days. In "0 3 0 1.2 2.4 5" the machine falls back
        // from 3 to 0: the world stays at 3, gains 0.6 for each 1.2 of the machine's, and is level
        // with it again at 5.
        var (first, days) = (DateTimeOffset.FromUnixTimeMilliseconds(Time.UtcMs), new List<string>());
        foreach (var start in machine.Split(' '))
        {
            Restart(() => SetTo(first.AddDays(double.Parse(start))));
            // One decimal hides the moments that a start itself takes: anything under 0.05 of a
            // day, or 72 minutes, rounds away.
            days.Add($"{(Realm.Clock.NowMs - first.ToUnixTimeMilliseconds()) / (double)Period.Day:0.#}");
            Frames();
        }
        Assert.Equal(world, string.Join(' ', days));
    }

    [Fact]
    public void What_is_saved_has_its_time_with_it_if_the_realm_is_killed()
    {
        Wait(100);
        Realm.Clock.MoveOn(Period.Day);
        // Read without a Restart, so nothing that an orderly close might write can help.
        Assert.Equal(
            Time.UtcMs,
            Sql("SELECT json_extract(CAST(value AS TEXT), '$.Moments[0].MachineMs') FROM value WHERE kind = 'RealmClock.Past'"));
    }

    [Fact]
    public void The_days_go_on_even_if_the_time_of_the_last_is_unknown()
    {
        Restart(() => Sql("UPDATE value SET value = json_set(CAST(value AS TEXT), '$.Last', 30000) WHERE kind = 'Calendar.Days'"));
        Assert.Equal(30000, Realm.Clock.Day);
        Realm.Obey(["time", "+1d"]);
        Assert.Equal(30001, Realm.Clock.Day);
    }

    [Fact]
    public void A_world_may_be_made_while_the_clock_has_lost_its_date()
    {
        Restart(() =>
        {
            // With all rows gone, the next start has no past to go by and must make its world from
            // the epoch alone.
            Sql("DELETE FROM value");
            SetTo(DateTimeOffset.UnixEpoch);
        });
        Assert.Equal(1, Realm.Clock.Day);
    }

    [Fact]
    public void An_older_world_that_leads_by_a_day_repeats_nothing_of_its_last()
    {
        var day = Realm.Clock.Day;
        Restart(() =>
        {
            Sql("INSERT OR REPLACE INTO value VALUES (0, 'RealmClock.Lead', '{\"Ms\":0,\"Days\":1}')");
            Sql("DELETE FROM value WHERE kind = 'RealmClock.Past'");
            Sql("PRAGMA user_version = 1");
        });
        // One millisecond before midnight is the last moment of the same day, so the day neither
        // begins again nor is skipped.
        Assert.Equal((day, 1), (Realm.Clock.Day, Realm.Clock.MsToMidnight));
    }

    /// <summary>Its hours east of UTC in March and in May.</summary>
    [Theory]
    [InlineData("Asia/Shanghai", "America/New_York", true, 8, 8)]
    [InlineData("Europe/Berlin", "Asia/Tokyo", true, 1, 2)]
    [InlineData("Africa/Cairo", "UTC", true, 2, 3)]
    [InlineData("Europe/Berlin", "Europe/Paris", false, 1, 2)]
    [InlineData("America/New_York", "UTC", false, -5, -5)]
    public void A_world_keeps_the_zone_in_which_it_was_made(string home, string abroad, bool isKnown, int inMarch, int inMay)
    {
        using var zone = new MachineZone(home);
        Restart(() =>
        {
            Sql("DELETE FROM value");
            SetTo(new DateTimeOffset(2026, 3, 1, 12, 0, 0, TimeSpan.Zero));
        });
        var day = Realm.Clock.Day;
        Restart(() =>
        {
            MachineZone.MoveTo(abroad);
            // The zone must now be recognised without its name. Berlin still gets its summer hour
            // on a machine in Paris, while New York on a UTC machine stays at -5 in May.
            if (!isKnown)
                Sql("UPDATE value SET value = json_set(CAST(value AS TEXT), '$.Name', 'Another system''s') WHERE kind = 'WorldZone.Home'");
        });
        Assert.Equal((day, inMarch), (Realm.Clock.Day, Realm.Clock.Zone));
        // Noon UTC on 1 March plus 61 days is noon on 1 May, so the next midnight at home begins 2
        // May.
        Realm.Clock.MoveOn(61 * Period.Day);
        Assert.Equal(inMay, Realm.Clock.Zone);
        Assert.Equal(
            new DateTimeOffset(2026, 5, 2, 0, 0, 0, TimeSpan.FromHours(inMay)).ToUnixTimeMilliseconds(),
            Realm.Clock.NowMs + Realm.Clock.MsToMidnight);
    }

    [Fact]
    public void Who_plays_follows_leaps_and_summer_time()
    {
        using var zone = new MachineZone("Europe/Berlin");
        Restart(() => Sql("DELETE FROM value"));
        LogIn();
        var change = new DateTimeOffset(2027, 3, 28, 1, 0, 0, TimeSpan.Zero).ToUnixTimeMilliseconds();
        // Lands ten seconds before Berlin's summer time begins; the waits of 1 and 20 seconds then
        // fall on either side of it.
        Realm.Clock.MoveOn(change - 10_000 - Realm.Clock.NowMs);
        Wait(1);
        Assert.InRange(QXGame.instance.ServerTimeMs - Realm.Clock.NowMs, -100, 100);
        Assert.Equal(1, QXGame.instance.ServerTimeZone);
        Wait(20);
        Assert.Equal(2, QXGame.instance.ServerTimeZone);
    }

    static void SetTo(DateTimeOffset time)
    {
        Time.VirtualStart = time;
        Statics.Reset();
        _ = World;
    }
}
