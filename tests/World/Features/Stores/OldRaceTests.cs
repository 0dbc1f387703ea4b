using Realm.Features.Activities;
using Realm.Shared;

namespace Tests.Features.Stores;

public sealed class OldRaceTests : RuleTest
{
    const long Stages = 3031;

    /// <param name="added">To today's number of the race that runs.</param>
    [Theory]
    [InlineData("of an older calendar", 3, 0, 1)]
    [InlineData("that runs", 1000, 9000, 0)]
    public void A_race_pays_what_it_owes_once_or_goes_on(string which, long added, long power, int letters)
    {
        Enter(level: 14);
        Ask<GS2GC_004_002_RetGmCommand>(new GC2GS_004_002_ReqGmCommand($"near {Stages} START 0"));
        var number = Realm.Activity(Stages)!.Number + added;
        var progress = $$$"""{"Opening":{{{number}}},"Tallies":{"Power":9000}}""";
        Upgrade(() => Sql($"""
            UPDATE value SET value = json_set(CAST(value AS TEXT), '$.All.{Stages}', json('{progress}'))
            WHERE kind = 'Progresses.ActivityFile'
            """));
        for (var start = 0; start < 2; start++)
        {
            var player = Enter();
            var race = Realm.Activity(Stages)!;
            Assert.True(player.Progress(race).Of(Tally.Power) == power, which);
            Assert.Equal(letters, player.Mails().Count(letter => letter.Words.Contains(race.Row.name)));
            Restart();
        }
    }
}
