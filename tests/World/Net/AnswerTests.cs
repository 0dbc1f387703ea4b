/*
 * Disturbs single answers of the realm and checks that the waiting request still comes to an end.
 * Enter brings a player in, Realm.Obey sets the trouble by command, and Until runs frames until
 * the answer is there or time is up. The last test goes past the connection and feeds refusals
 * directly to the dispatcher.
 */
using Protocol;
using Tables;

namespace Tests;

/// <summary>Whatever becomes of an answer, whoever waits for it goes on.</summary>
public sealed class AnswerTests : PlayerTest
{
    /// <summary>
    /// A late, cut or lost answer still arrives in the end and counts as good; one that is garbled
    /// or withheld ends as false.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("delay 4000", true)]
    [InlineData("cut", true)]
    [InlineData("lose RetChgName", true)]
    [InlineData("garble RetChgName", false)]
    [InlineData("withhold RetChgName", false)]
    public void Each_request_has_an_end(string trouble, bool isGood)
    {
        Enter("Lin", 5);
        Realm.Obey(["give", "BAG_ITEM", $"{GRefdataCoreMgr.instance.general!.chg_name_cost.itemId}", "3"]);
        if (trouble != "")
            Realm.Obey(trouble.Split(' '));
        var answer = Me.playerInfoComp.reqChgName("Meihua");
        Until(() => answer.IsCompleted, seconds: 20);
        Assert.Equal(isGood, answer.Result);
        // The others go on: one is refused, and a login ends what was asked before it.
        Realm.Obey(["mend"]);
        // The realm has the new name in all cases: false tells only that no good answer came, not
        // that nothing was done.
        Assert.Equal("Meihua", There.Name);
        var refused = Me.playerInfoComp.reqChgName("");
        Until(() => refused.IsCompleted);
        Assert.False(refused.Result);
        var late = Me.playerInfoComp.reqChgName("Lanhua");
        // Resetting ends open requests at once: the result is read without another frame in
        // between.
        ZRGSMsgDealer.resetMsgDealer();
        Assert.False(late.Result);
    }

    /// <summary>Its answer can't hold an error, and to ask twice changes nothing.</summary>
    [Theory]
    [InlineData("garble RetHeroList")]
    [InlineData("withhold RetHeroList")]
    public void A_list_that_is_lost_is_asked_for_once_more(string trouble)
    {
        Enter("Lin", 5);
        // Empties the list, so that heroes seen later can only come from a new answer.
        Me.heroComp.clear();
        Realm.Obey(trouble.Split(' '));
        ZRGSClientListener.sendMsgByLog(new GC2GS_007_001_ReqHeroList());
        Wait(8);
        Realm.Obey(["mend"]);
        Until(static () => Me.heroComp.heroCount > 0, seconds: 20);
    }

    [Fact]
    public void Every_answer_may_be_a_mere_error()
    {
        Enter("Lin", 30);
        var count = 0;
        var lines = Logged(() =>
        {
            // Runs through all pairs of main and sub number: 1078 is 4 * 256 + 54, thus 4 and 54.
            // The counter is an int because a ushort would wrap to 0 and never pass the limit.
            for (var number = 0; number <= ushort.MaxValue; number++)
            {
                var (main, sub) = ((byte)(number >> 8), (byte)number);
                if (MessageGroup.NewRefusal(Declared.Registry, Route.GS2GC, main, sub, ServerError.AnswerLost, null) is not { } refusal)
                    continue;
                count++;
                ZRGSProtocolDispather.instance.DealProtocol(ZRGSClientListener.instance!, refusal.makeFullPackage());
                Frames(1);
            }
        });
        Assert.DoesNotContain(lines, static line => line.Contains("Protocol: ") || line.Contains("Exception"));
        // Keeps the test from passing merely because hardly any refusal could be made.
        Assert.True(count > 250);
    }
}
