/*
 * Checks that races and rewards are settled correctly when the stored state does not match the
 * calendar in force. The tests work on the realm alone: they start an activity, plant a tally, and
 * in most cases rewrite the database while the realm is down between two runs. Afterwards they
 * count letters and read tallies, over further days or starts, since a debt has to be paid once
 * and never again. Letters are told apart by their row and by the name of the race or ranking list
 * in their words.
 */
using Realm.Core;
using Realm.Features.Activities;
using Realm.Shared;

namespace Tests.Features.Stores;

public sealed class OldRaceTests : RuleTest
{
    const long Race = 3021, Stages = 3031, StepsMail = 3002, PrizeMail = 2911;

    void Obey(string line) => Ask<GS2GC_004_002_RetGmCommand>(new GC2GS_004_002_ReqGmCommand(line));

    /// <param name="added">To today's number of the race that runs.</param>
    [Theory]
    [InlineData("of an older calendar", 3, 0, 1)]
    [InlineData("that runs", 1000, 9000, 0)]
    public void A_race_pays_what_it_owes_once_or_goes_on(string which, long added, long power, int letters)
    {
        Enter(level: 14);
        Obey($"near {Stages} START 0");
        var number = Realm.Activity(Stages)!.Number + added;
        // Three dollar signs make three braces the mark for a value, so the single and double
        // braces of the JSON can stand as they are.
        var progress = $$$"""{"Opening":{{{number}}},"Tallies":{"Power":9000}}""";
        // The json() call makes SQLite store an object; without it json_set would store the
        // progress as one quoted string. An entry already there for this activity is replaced.
        Upgrade(() => Sql($"""
            UPDATE value SET value = json_set(CAST(value AS TEXT), '$.All.{Stages}', json('{progress}'))
            WHERE kind = 'Progresses.ActivityFile'
            """));
        // The second start repeats the checks after a restart: a paid letter must not come again,
        // and a tally that goes on must have been saved.
        for (var start = 0; start < 2; start++)
        {
            var player = Enter();
            var race = Realm.Activity(Stages)!;
            // With 3 added, the stored 9000 is paid by one letter and the tally reads 0; with 1000
            // added, it stays 9000 and no letter comes. The text names the failing case.
            Assert.True(player.Progress(race).Of(Tally.Power) == power, which);
            Assert.Equal(letters, player.Mails().Count(letter => letter.Words.Contains(race.Row.name)));
            Restart();
        }
    }

    [Fact]
    public void What_has_begun_keeps_its_times_and_pays_once_whatever_the_calendar_says()
    {
        Enter(level: 14);
        Ask<GS2GC_004_001_RetInitPlayerChar>(new GC2GS_004_001_ReqInitPlayerChar("Lin Yue", 3, "", 5));
        Obey($"near {Race} START 0");
        // Kept from before the restart, because its three times are the very digits that the
        // statement below looks for in the stored text.
        var own = Realm.Activity(Race)!;
        var (race, list) = (Realm.Activity(Stages)!.Row.name, Realm.Tables.commRankRefCore.getRef(own.Row.rank_id)!.rank_name);
        Realm.Turns.Try("a good race", () =>
        {
            // One tally in each activity, so both ways of paying are covered: the steps letter and
            // the prize letter of the ranking.
            foreach (var id in (long[])[Race, Stages])
                Realm.Players.All[0].Progress(Realm.Activity(id)!).Tallies[Tally.Power] = 90_000;
        });
        // By another calendar it would have begun a day earlier, and ended two days earlier.
        Restart(() => Sql($"""
            UPDATE value SET value = replace(replace(replace(CAST(value AS TEXT),
                '{own.StartMs}', '{own.StartMs - Period.Day}'),
                '{own.EndMs}', '{own.EndMs - 2 * Period.Day}'),
                '{own.CloseMs}', '{own.CloseMs - 2 * Period.Day}')
            WHERE kind = 'Timetable.BegunOpenings'
            """));
        var player = Enter();
        // Until day 3 the tally stands and no letter has come. On day 4 the tally reads 0 and the
        // steps letter is there; on day 7 the prize letter follows. Both counts must then stay at
        // 1 through day 15, so a second payment on any day fails.
        for (var day = 0; day < 16; day++)
        {
            Assert.Equal(day < 4 ? 90_000 : 0, player.Progress(Realm.Activity(Stages)!).Of(Tally.Power));
            Assert.Equal(day < 4 ? 0 : 1, player.Mails().Count(letter => letter.Row == StepsMail && letter.Words[0] == race));
            Assert.Equal(day < 7 ? 0 : 1, player.Mails().Count(letter => letter.Row == PrizeMail && letter.Words[0] == list));
            Obey("time +1d");
        }
    }

    [Fact]
    public void A_race_of_ten_days_also_pays_who_left_after_the_first()
    {
        Enter(level: 14);
        Ask<GS2GC_004_001_RetInitPlayerChar>(new GC2GS_004_001_ReqInitPlayerChar("Lin Yue", 3, "", 5));
        Obey($"near {Race} START 0");
        Enter();
        var own = Realm.Activity(Race)!;
        Realm.Turns.Try("a good race", () => Realm.Players.All[0].Progress(own).Tallies[Tally.Power] = 90_000);
        // Puts the end and the close four days later, both by the same amount, so the time between
        // them stays as it was.
        Restart(() => Sql($"""
            UPDATE value SET value = replace(replace(CAST(value AS TEXT),
                '{own.EndMs}', '{own.EndMs + 4 * Period.Day}'),
                '{own.CloseMs}', '{own.CloseMs + 4 * Period.Day}')
            WHERE kind = 'Timetable.BegunOpenings'
            """));
        // Nobody enters after the restart and the clock passes end and close in one leap, so the
        // realm has to settle the race for an absent player.
        Realm.Clock.MoveOn(14 * Period.Day);
        var list = Realm.Tables.commRankRefCore.getRef(own.Row.rank_id)!.rank_name;
        Assert.Single(Realm.Players.All[0].Mails(), letter => letter.Row == PrizeMail && letter.Words[0] == list);
    }

    [Fact]
    public void What_was_reached_comes_by_mail_when_an_opening_was_never_ended()
    {
        var player = Enter(level: 14);
        Obey($"near {Stages} START 0");
        var race = Realm.Activity(Stages)!;
        // A copy of the race under another number plants a tally for an opening that is not the
        // current one and was never settled.
        Realm.Turns.Try("another calendar", () => player.Progress(race with { Number = race.Number + 3 }).Tallies[Tally.Power] = 9000);
        for (var day = 0; day < 2; day++, Obey("time +1d"))
        {
            // The 9000 must not count for the current opening. The second day shows that the
            // letter is not sent again.
            Assert.Equal(0, player.Progress(race).Of(Tally.Power));
            Assert.Single(player.Mails(), letter => letter.Words.Contains(race.Row.name));
        }
    }
}
