/*
 * Checks that a request takes effect as a whole or not at all, and that the player learns why it
 * failed. Rules are made to fail by an exception, a refusal, a value that can't be written or a
 * trigger that makes SQLite reject the row, and then memory, messages and database are compared
 * with the state before. The last tests follow the reasons to the player, by an error code, a push
 * or the text of an exception.
 */
using Client.Net;
using Protocol;
using Realm.Core;
using Realm.Shared;

namespace Tests;

public sealed class TurnTests : RuleTest
{
    /// <summary>
    /// Saved for a player once a rule asks for it. JSON has no number for NaN, so a Ratio of that
    /// value fails at the writing and not in the rule.
    /// </summary>
    sealed class Odd
    {
        public double Ratio;
    }

    [Theory]
    [InlineData("throws", Refusal.Fault)]
    [InlineData("refuses", Refusal.NotYet)]
    [InlineData("leaves what can't be written", Refusal.Fault)]
    [InlineData("meets a full disk", Refusal.Unsaved)]
    public void A_rule_that_fails_after_its_payment_has_done_nothing(string how, int code)
    {
        var isFailing = true;
        On((Player player, ParamChanged change) =>
        {
            if (change.Param != EPlayerParam.LEVEL || !isFailing)
                return;
            // The letter comes before the failure on purpose: it has to be taken back along with
            // the payment.
            player.Mail("Promoted", "");
            Refusal.Unless(how != "refuses", Refusal.NotYet);
            // A refusal has already left the rule above. Of the rest, the full disk gets a value
            // that could be written, so that the trigger alone stops it.
            player.Get<Odd>().Ratio = how switch
            {
                "throws" => throw new InvalidOperationException(),
                "meets a full disk" => 1,
                _ => double.NaN,
            };
        });
        var player = Enter();
        var file = player.File();
        var price = Realm.Tables.playerLevelMap.getRef(2)!.exp;
        file.Currencies[ECurrency.EXP] = price;
        // Lets the experience reach the database while it can still be written; the query below
        // expects to find it there.
        Wait(0.1);
        // Rejects the row of Odd and no other. The player's file could be written, so finding it
        // unchanged shows that both are saved together.
        if (how == "meets a full disk")
            Sql("CREATE TRIGGER disk BEFORE INSERT ON value WHEN new.kind LIKE '%Odd' BEGIN SELECT RAISE(ABORT, 'full'); END");

        Assert.Equal(code, Ask<GS2GC_004_004_RetLevelUp>(new GC2GS_004_004_ReqLevelUp()).errCode);
        // The answer is all that was heard: news of the letter or the new level must not get out
        // before the turn has held.
        Assert.Single(Heard);
        // Read through the object that was fetched before the request, so whoever holds it sees
        // the old values as well.
        Assert.Equal((price, 1), (file.Currencies[ECurrency.EXP], file.Params[EPlayerParam.LEVEL]));
        Assert.Empty(player.Mails());
        Assert.Equal(
            $"{price} 1",
            Sql("""
                SELECT json_extract(CAST(value AS TEXT), '$.Currencies.EXP') || ' ' || json_extract(CAST(value AS TEXT), '$.Params.LEVEL')
                FROM value WHERE kind = 'PlayerFile'
                """));

        // The same request now goes through, which shows that the failure has left nothing in its
        // way.
        isFailing = false;
        Assert.Equal(0, Ask<GS2GC_004_004_RetLevelUp>(new GC2GS_004_004_ReqLevelUp()).errCode);
        Restart();
        Assert.Equal((0, 2), (Enter().Has(ECurrency.EXP), Enter().Param(EPlayerParam.LEVEL)));
    }

    [Fact]
    public void A_full_disk_is_told_also_where_the_answer_holds_no_error()
    {
        Enter();
        // Here any row is rejected, and the answer to the visit request has no field for an error,
        // so the reason must come as a push.
        Sql("CREATE TRIGGER disk BEFORE INSERT ON value BEGIN SELECT RAISE(ABORT, 'full'); END");
        ZRGSClientListener.sendMsgByLog(new GC2GS_049_001_ReqVisitInfo());
        Assert.Equal(Refusal.Unsaved, Pushes<GS2GC_003_052_OnConsumeCheckFaild>().Single().errCode);
    }

    [Fact]
    public void A_refusal_tells_what_is_missing_and_which_request_it_answers()
    {
        var player = Enter();
        Assert.Equal(Refusal.TooLittle, Ask<GS2GC_004_005_RetChgName>(new GC2GS_004_005_ReqChgName("Mei")).errCode);
        Assert.Equal("", player.Name);
        Assert.Equal(77, Ask<GS2GC_010_003_RetGainAttach>(new GC2GS_010_003_ReqGainAttach(77)).id);
        // The reason follows its answer, so it is there with the next one.
        Assert.Equal(
            Realm.Tables.general!.chg_name_cost.itemId,
            Assert.Single(Heard.OfType<GS2GC_003_052_OnConsumeCheckFaild>().First().needItemList).subId);
    }

    [Fact]
    public void Commands_say_what_is_wrong_with_them()
    {
        var player = Enter();
        // The mistakes differ: a missing or unreadable count, an unknown kind or id, more taken
        // than is there, a time without its sign and an unknown word.
        foreach (var line in (string[])
            [
                "give CURRENCY 2", "give GOLD 2 1", "give HERO GOLD 1", "give CURRENCY 2 many",
                "give CURRENCY 2 -99999", "give TREASURE 1 1", "time 3h", "dance",
            ])
            Assert.Throws<ArgumentException>(() => Realm.Obey(line.Split(' ')));
        Assert.Contains("too few", Ask<GS2GC_004_002_RetGmCommand>(new GC2GS_004_002_ReqGmCommand("give")).ToString());
        Ask<GS2GC_004_002_RetGmCommand>(new GC2GS_004_002_ReqGmCommand("give currency gold -1"));
        // One less than 10,000, so none of the failed commands above has touched the gold.
        Assert.Equal(9_999, player.Has(ECurrency.GOLD));
    }
}
