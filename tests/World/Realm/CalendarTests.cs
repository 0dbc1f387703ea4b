/*
 * Checks what happens in the realm as its clock moves, leaps or runs on while a player is away.
 * Every test starts on a Sunday noon, set by the constructor, so that a midnight and a new week
 * lie 12 hours ahead. Handlers registered with On write to _happened, usually through Note, which
 * adds the hour of the day; the order and times of the lines are then compared. Restart stands for
 * the realm being closed, and moving the clock before the next Enter makes an absence.
 */
using Engine;
using Protocol;
using Realm;
using Realm.Core;
using Realm.Shared;
using Tables;

namespace Tests;

public sealed class CalendarTests : RuleTest
{
    /// <summary>
    /// As a record it is equal by name, which lets a new Bell with the same name cancel or move one
    /// that is already scheduled.
    /// </summary>
    sealed record Bell(string Name);

    /// <summary>
    /// Counts how often a week is begun for the player, to tell one start per return from one per
    /// week missed.
    /// </summary>
    sealed class Week : WeeklyFile
    {
        public int Begun;
        protected override void Begin(Player player) => Begun++;
    }

    static readonly CommonCostItem Gift = new(EItemType.REWARD, 5, 1);

    readonly List<string> _happened = [];

    /// <summary>To a Sunday noon.</summary>
    public CalendarTests() => Realm.Clock.MoveOn(Realm.Clock.MsToNextWeek + Period.Week - 12 * Period.Hour);

    void Note(string what) => _happened.Add($"{what} {(Realm.Clock.NowMs - Realm.Clock.LastMidnightMs) / Period.Hour}");

    /// <summary>
    /// From Sunday noon, 11 hours lead to 23:00, and the chained bell follows 2 hours later at
    /// 1:00. The second "moved" replaces the first, so it rings once, at 8:00. The broken bell
    /// throws and stops nothing after it, and the one at 90 hours lies beyond the leap. Two
    /// midnights pass for the realm, but the player's own day begins only once more, at the end.
    /// </summary>
    [Fact]
    public void What_a_leap_passes_happens_in_its_order_at_its_own_time()
    {
        On((Player player, Bell bell) =>
        {
            Note(bell.Name == "broken" ? throw new InvalidOperationException() : bell.Name);
            if (bell.Name == "first")
                player.After(2 * Period.Hour, new Bell("chained"));
        });
        On((LocalRealm _, DayBegins _) => Note("day"));
        On((LocalRealm _, WeekBegins _) => Note("week"));
        On((Player _, DayBegins _) => Note("own day"));
        On((Player _, ClockLeapt _) => Note("leapt"));
        var player = Enter();
        foreach (var (hours, name) in new[] { (1, "moved"), (2, "cancelled"), (3, "broken"), (11, "first"), (20, "moved"), (90, "later") })
            player.After(hours * Period.Hour, new Bell(name));
        player.Cancel(new Bell("cancelled"));
        Realm.Obey(["time", "+2d"]);
        Assert.Equal(
            ["own day 12", "first 23", "day 0", "week 0", "chained 1", "moved 8", "day 0", "own day 12", "leapt 12"],
            _happened);
        Assert.Equal(
            2,
            Pushes<GS2GC_004_054_OnPlayerParamUpdated>().Single(static one => one.index == (int)EPlayerParam.LOGIN_DAY_COUNT).paramValue);
    }

    /// <summary>
    /// 18:00 is still ahead on Sunday, 8:00 is not and means Monday. Asked for 8:00 at exactly
    /// 8:00, the clock goes on a whole day rather than staying where it is.
    /// </summary>
    [Fact]
    public void A_leap_may_end_when_the_clock_next_shows_a_time()
    {
        var sunday = Realm.Clock.Day;
        foreach (var time in (string[])["18:00", "8:00", "8:00"])
        {
            Realm.Obey(["time", time]);
            Note($"{Realm.Clock.Day - sunday}");
        }
        Assert.Equal(["0 18", "1 8", "2 8"], _happened);
    }

    [Fact]
    public void Who_was_away_meets_one_new_day_and_week_and_the_mail_that_came()
    {
        On((Player player, Bell bell) => player.Mail(1, [bell.Name], [Gift]));
        var player = Enter();
        player.Get<Week>();
        player.Mail("Old", "It ends before it is read.");
        Assert.Equal(-1, Pushes<GS2GC_010_050_OnMailAdd>().Single().mailBrief.gainTimeMs);
        player.After(10 * Period.Day, new Bell("Wei"));
        Restart();
        Realm.Clock.MoveOn(31 * Period.Day);

        player = Enter();
        // One login and one week at the first entry, one of each on return, however many days and
        // weeks lay between.
        Assert.Equal((2, 2), (player.Recorded(ERecordValueType.PLAYER_LOGIN), player.Get<Week>().Begun));
        var mail = Assert.Single(Ask<GS2GC_002_010_RetMailBaseList>(new GC2GS_002_010_ReqMailBaseList()).mailBaseList);
        Assert.Equal((2, 1, "Wei", 0), (mail.id, mail.mailId, mail.contentReplace[0], mail.gainTimeMs));
        // The bell rang on day 10 of 31, at its own time, so the letter is 21 days old and has 9
        // of its 30 left. The old letter, 31 days old, is gone.
        Assert.InRange(mail.remainMs, 9 * Period.Day - Period.Minute, 9 * Period.Day);
        // The gift was given as a reward, but the letter holds the currency drawn from it.
        Assert.Equal((int)EItemType.CURRENCY, player.Mails()[0].Attached.Single().itemType);
    }

    /// <summary>Neither out of a letter from before it, nor out of one that came meanwhile.</summary>
    [Fact]
    public void No_absence_takes_a_gift_out_of_the_mail()
    {
        On((Player player, Bell bell) => player.Mail(1, [bell.Name], [Gift]));
        var player = Enter();
        player.Mail("Old", "Its gift isn't taken.", [Gift]);
        Restart();
        player = Enter();
        player.After(2 * Period.Day, new Bell("Wei"));
        Restart();
        Realm.Clock.MoveOn(45 * Period.Day);
        // After 45 days both letters are past 30, yet the return leaves 7 days to take the gifts.
        // Later logins don't extend this: 6 days on 1 is left, and after 2 more none.
        Assert.Equal([7, 7], DaysLeft());
        Restart();
        Realm.Clock.MoveOn(6 * Period.Day);
        Assert.Equal([1, 1], DaysLeft());
        Realm.Clock.MoveOn(2 * Period.Day);
        Assert.Empty(DaysLeft());

        // Logs in first, since that is when the time left is settled. The added hour makes up for
        // the moments already passed, so that slightly under 7 days still counts as 7.
        IEnumerable<long> DaysLeft()
        {
            Enter();
            return Ask<GS2GC_002_010_RetMailBaseList>(new GC2GS_002_010_ReqMailBaseList()).mailBaseList
                .ConvertAll(static mail => (mail.remainMs + Period.Hour) / Period.Day);
        }
    }

    [Fact]
    public void A_period_is_followed_as_time_passes_and_over_a_restart()
    {
        var period = new Period(10 * Period.Second, 4 * Period.Second);
        // Puts the clock 1 second into a round of 10, of which the first 4 are open. The waits
        // then end at 5, at 1 of the next round and at 5 again.
        Realm.Clock.MoveOn(period.EveryMs - Realm.Clock.NowMs % period.EveryMs + 1000);
        On((LocalRealm realm, Bell _) => _happened.Add($"{period.IsOpen(realm.Clock)} {realm.Clock.NowMs % period.EveryMs}"));
        On((LocalRealm realm, RealmOpens _) => realm.Follow(period, new Bell("period")));
        Wait(4);
        // The opening at 0 falls within the restart and is still handled with the clock at 0, not
        // at the moment the realm is back.
        Restart(() => Wait(6));
        Wait(4);
        Assert.Equal(["False 4000", "True 0", "False 4000"], _happened);
    }

    /// <summary>
    /// Of 3000 midnights only the last 366 are announced. The bell due on the third day lies before
    /// them and still rings, ahead of them all.
    /// </summary>
    [Fact]
    public void Only_the_last_year_of_a_long_absence_is_lived_through()
    {
        On((Player _, Bell bell) => Note(bell.Name));
        On((LocalRealm _, DayBegins _) => _happened.Add("day"));
        var player = Enter();
        player.After(3 * Period.Day, new Bell("long past"));
        Realm.Clock.MoveOn(3000 * Period.Day);
        Assert.Equal(["long past 12", .. Enumerable.Repeat("day", 366)], _happened);
    }

    [Fact]
    public void People_stay_who_they_are_and_grow_with_the_days()
    {
        On((Person person, Membership alliance) => alliance.Name = $"House of {person.Name}");
        var player = Enter();
        var people = Realm.People.Of(player.Server);
        var strangers = Realm.People.Of(1001);
        Assert.Equal(150, people.Select(static one => one.Name).Distinct().Count());
        // The last four digits of a cid are the server's number, for the player and for the
        // realm's people alike.
        Assert.All([player.Cid, .. people.Select(static one => one.Cid)], cid => Assert.Equal(player.Server, cid % 10_000));
        Assert.Null(Realm.People.Find(player.Cid - 1));
        var profile = Ask<GS2GC_003_006_RetOtherPlayerInfo>(new GC2GS_003_006_ReqOtherPlayerInfo { targetCid = strangers[9].Cid })
            .ToString();
        Assert.Contains(Realm.OwnTongue.Say($"House of {strangers[9].Name}"), profile);

        Restart();
        Assert.Equal(people.Select(static one => one.Power), Realm.People.Of(player.Server).Select(static one => one.Power));
        // With more to choose from, and in another order.
        var sayings = Realm.Tables.sayingRefCore.makeNewAllRefList();
        // Ids above the highest in use, so that the new names add to the old rows and replace
        // none.
        var free = sayings.Max(static one => one.id) + 1;
        Realm.Tables.sayingRefCore.initData(
            [
                new() { id = free, use = ESayingUse.FAMILY_NAME, en = "Zhu", zh = "朱" },
                new() { id = free + 1, use = ESayingUse.GIVEN_NAME, en = "Ziyi", zh = "子怡" },
                .. sayings.AsEnumerable().Reverse(),
            ]);
        Realm.Tables.playerChooseActorRefCore.addRef(new() { id = 5 });
        Realm.Clock.MoveOn(30 * Period.Day);
        // The people read before the restart are the measure. Name, actor and the first throw of
        // the "heroes" dice must not depend on the number or order of table rows. In 30 days a
        // level may rise by up to 6, and power rises exactly when the level does.
        Assert.All(people, then =>
        {
            var now = Realm.People.Find(then.Cid)!;
            Assert.Equal((then.Name, then.Actor, then.Dice("heroes").Next()), (now.Name, now.Actor, now.Dice("heroes").Next()));
            Assert.InRange(now.Level - then.Level, 0, 6);
            Assert.Equal(now.Level > then.Level, now.Power > then.Power);
            Assert.Equal(now.Sum(new PersonPower()), now.Power);
        });
    }
}
