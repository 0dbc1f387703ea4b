/*
 * Plants a plain-words alliance text in the stored rows and checks, by counting rows, that an
 * upgrade turns it back into its coded form.
 */
namespace Tests.Features.Alliance;

public sealed class OldAllianceTests : RuleTest
{
    [Fact]
    public void What_a_card_said_in_former_words_is_read_in_each_language()
    {
        const string Said = "\"Contact\":\"Write to the leader\"", Saying = "\"Contact\":\"\\u00023061\\u0003\"";
        Enter();
        Realm.Clock.MoveOn(86_400_000);
        Upgrade(() =>
        {
            Sql($"UPDATE value SET value = replace(CAST(value AS TEXT), '{Saying}', '{Said}') WHERE kind LIKE '%AllianceBook'");
            // The callback still sees the planted text, so one match proves that the replacement
            // hit a row.
            Assert.Equal((1L, 0L), (Count(Said), Count(Saying)));
        });
        Assert.Equal((0L, 1L), (Count(Said), Count(Saying)));

        long Count(string words) => (long)Sql($"SELECT count(*) FROM value WHERE instr(CAST(value AS TEXT), '{words}') > 0")!;
    }
}
