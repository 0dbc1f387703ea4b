/*
 * Checks the realm's rules for signing in, the first week's quests, paid orders, month cards, the
 * growth fund and the login gift. Small helpers send one request each and return its error code,
 * where 0 means success, so a test reads as a row of attempts and their outcomes. Leap moves the
 * realm's clock by whole days. Restart followed by Enter shows what outlives the running realm.
 * Tuples are evaluated from left to right, so the same call written twice in one tuple is a first
 * and a second attempt.
 */
using Realm.Core;
using Realm.Shared;

namespace Tests.Features.Welfare;

public sealed class WelfareRuleTests : RuleTest
{
    const int Taken = 13901, SignedAlready = 13902, Over = 13903, Delivered = 13904, SoldOut = 13905;

    /// <summary>
    /// Waits for the reply, so the command has been carried out when the next line runs.
    /// </summary>
    void Tell(string words) => Ask<GS2GC_004_002_RetGmCommand>(new GC2GS_004_002_ReqGmCommand(words));
    /// <summary>
    /// Moves the clock in one go: a leap of 30 days is not the same as 30 leaps of one day, as the
    /// days between bring no login.
    /// </summary>
    void Leap(int days) => Realm.Clock.MoveOn(days * Period.Day);
    int Sign() => Ask<GS2GC_035_001_RetSign>(new GC2GS_035_001_ReqSign()).errCode;
    int OpenBox(long id) => Ask<GS2GC_035_002_RetdrawReward>(new GC2GS_035_002_ReqdrawReward(id)).errCode;
    int Claim(long quest) => Ask<GS2GC_042_001_RetdrawReward>(new GC2GS_042_001_ReqdrawReward(quest)).errCode;
    int Finish(string order) => Ask<GS2GC_031_003_RetFinishOrder>(new GC2GS_031_003_ReqFinishOrder(order)).errCode;
    int DrawFund(long step) => Ask<GS2GC_053_001_RetDrawFundReward>(new GC2GS_053_001_ReqDrawFundReward(step)).errCode;
    int TakeCard() =>
        Ask<GS2GC_027_002_RetTakeMonthCardReward>(new GC2GS_027_002_ReqTakeMonthCardReward(EMonthCardType.NORMAL_MONTH_CARD)).errCode;
    GS2GC_002_033_RetSignDetails Signs() => Ask<GS2GC_002_033_RetSignDetails>(new GC2GS_002_033_ReqSignDetails());
    GS2GC_002_039_RetLanding Week() => Ask<GS2GC_002_039_RetLanding>(new GC2GS_002_039_ReqLanding());

    [Fact]
    public void A_fortune_is_drawn_once_a_day_and_the_round_begins_anew_after_thirty()
    {
        Enter();
        Assert.Equal((0, SignedAlready, Refusal.NotYet), (Sign(), Sign(), OpenBox(1)));
        // Signing on days 2 and 3 makes three in all, which opens box 1. After one signing it was
        // still refused.
        for (var day = 2; day <= 3; day++)
        {
            Leap(1);
            Assert.Equal(0, Sign());
        }
        Assert.Equal((0, Taken), (OpenBox(1), OpenBox(1)));

        Restart();
        var player = Enter();
        Assert.Equal(3, player.Recorded(ERecordValueType.PLAYER_SIGN));
        Assert.True(Signs() is
        {
            signTotalCount: 3,
            hasDrawRewardIdList: [1],
            nextSignTimeMs: > 0,
            todayRewardList: [_, ..],
            bestRewardList: [{ count: 88 }, ..],
        });
        // The last signing was on day 3, so this leads to day 30, where the count still stands.
        // The next leap reaches day 31, and the count, the drawn boxes and the day's rewards are
        // all gone.
        Leap(27);
        Assert.Equal(3, Signs().signTotalCount);
        Leap(1);
        Assert.True(Pushes<GS2GC_035_050_OnSignChg>()[^1] is { nextSignTimeMs: 0, refreshSignCountTimeMs: 0 });
        Assert.True(Signs() is { signTotalCount: 0, hasDrawRewardIdList: [], todayRewardList: [] });
    }

    [Fact]
    public void A_quest_pays_once_when_its_day_is_open_and_it_is_done_until_the_week_ends()
    {
        var player = Enter();
        Assert.Equal(28, Week().questsList.Count);
        Tell("param LEVEL 4");
        Assert.Contains(Pushes<GS2GC_042_050_OnLandingChg>(), static push => push.quests is { questsId: 39023, count: 4 });
        Assert.Equal(4, ((IPlayerState)player).Counter(ECounterValueType.SEVEN_DAYS_LANDING, 39023));
        // Quest 39023 already has its count of 4, but is refused until its day has come.
        Assert.Equal((Refusal.NotYet, Refusal.NotYet), (Claim(39023), Claim(39011)));
        // Six leaps of one day each lead from day 1 to day 7.
        for (var day = 2; day <= 7; day++)
            Leap(1);
        Assert.Equal((0, Taken, 0), (Claim(39023), Claim(39023), Claim(39070)));
        Assert.Equal(1, player.Has(EItemType.TRIBE, 39));
        Leap(1);
        Assert.Equal((0, Over), (Week().landingEndLeftTimeMs, Claim(39010)));
        // What was done but not claimed comes by letter when the week ends. Progress made
        // afterwards must not bring a second one.
        Assert.NotEmpty(Assert.Single(player.Mails(), static letter => letter.Row == 3902).Attached);
        Tell("did PLAYER_WIN 30");
        Week();
        Leap(1);
        Assert.Single(player.Mails(), static letter => letter.Row == 3902);
    }

    [Fact]
    public void What_lapsed_with_the_first_week_in_an_older_world_isnt_paid_late()
    {
        Enter();
        Week();
        Leap(8);
        Enter();
        // Puts the stored week back to unsettled, with its rewards not drawn. The replacements
        // work on plain text, so they must match the stored spelling exactly.
        Upgrade(() => Sql("""
            UPDATE value
            SET value = replace(replace(CAST(value AS TEXT), '"IsSettled":true', '"IsSettled":false'), '"hasDraw":true', '"hasDraw":false')
            WHERE kind = 'SevenDayRules.SevenDayFile'
            """));
        var player = Enter();
        Leap(1);
        // One letter is the payment from the week's end. A second would mean that the week was
        // paid again after the upgrade.
        Assert.Single(player.Mails(), static letter => letter.Row == 3902);
    }

    [Fact]
    public void A_late_order_is_delivered_once_and_only_to_who_paid_it()
    {
        Enter();
        var unpaid = Ask<GS2GC_031_001_RetPayOrderNo>(new GC2GS_031_001_ReqPayOrderNo(3902)).order;
        Assert.Equal(Refusal.NotOwned, Finish(unpaid));
        // The late payment goes to the order made above, as the pushed number shows, but delivers
        // nothing until the order is finished.
        Tell("pay 3902 late");
        Assert.Equal(unpaid, Pushes<GS2GC_031_051_OnOrderPayed>().Single().orderNo);
        Restart();
        Enter("Mei");
        // Another player knows the number and is still refused, and the attempt doesn't use up the
        // order for its owner.
        Assert.Equal(Refusal.NotOwned, Finish(unpaid));

        Restart();
        var player = Enter();
        var before = player.Has(ECurrency.CRYSTAL);
        Assert.Equal((0, Delivered), (Finish(unpaid), Finish(unpaid)));
        Assert.Equal(before + 600, player.Has(ECurrency.CRYSTAL));
        Tell("pay 3902");
        // The second purchase adds 330 where the first gave 600. The VIP experience of 600 is the
        // sum of both.
        Assert.Equal((before + 930, 600), (player.Has(ECurrency.CRYSTAL), player.Has(ECurrency.VIP_EXP)));
    }

    [Fact]
    public void A_card_pays_once_a_day_and_a_second_one_extends_it()
    {
        var player = Enter();
        var before = player.Has(ECurrency.CRYSTAL);
        Assert.Equal(Refusal.NotOwned, TakeCard());
        Tell("pay 3911");
        Assert.Equal((0, Taken), (TakeCard(), TakeCard()));
        Tell("pay 3911");
        // The second card adds days, not another reward for today.
        Assert.Equal(Taken, TakeCard());
        // Two cards last 60 days counting today, so this is the last of them, and the next leap
        // ends the card.
        Leap(59);
        Assert.Equal(0, TakeCard());
        Leap(1);
        // Two purchases bring 300 each and two takings 60 each. The days between were not
        // collected and pay nothing.
        Assert.Equal((Refusal.NotOwned, before + 2 * 300 + 2 * 60), (TakeCard(), player.Has(ECurrency.CRYSTAL)));
    }

    [Fact]
    public void A_step_of_the_fund_pays_what_is_still_due()
    {
        var player = Enter();
        Tell("param LEVEL 6");
        var before = player.Has(ECurrency.CRYSTAL);
        Assert.Equal((0, Taken, Refusal.NotYet), (DrawFund(1), DrawFund(1), DrawFund(3)));
        Tell("pay 3921");
        // Step 1 was drawn free before the purchase, so it now pays only its paid part, while step
        // 2 pays both at once. A zero in the pushes below marks the part that wasn't paid: (1, 0),
        // (0, 1), (2, 2).
        Assert.Equal((0, 0, Taken), (DrawFund(1), DrawFund(2), DrawFund(1)));
        Assert.Equal(
            [(1, 0), (0, 1), (2, 2)],
            Pushes<GS2GC_053_050_OnDrawGrowthFund>().Select(static push => ((int)push.freeFundId, (int)push.payFundId)));
        // The free parts are 30 and 40, the paid ones 600 and 800. The purchase itself adds no
        // crystals.
        Assert.Equal(before + 30 + 600 + 40 + 800, player.Has(ECurrency.CRYSTAL));
        Assert.Equal(SoldOut, Ask<GS2GC_031_001_RetPayOrderNo>(new GC2GS_031_001_ReqPayOrderNo(3921)).errCode);
    }

    [Fact]
    public void The_tribe_of_the_seventh_login_comes_whenever_that_is()
    {
        const long Lanterns = 39;
        Enter();
        for (var login = 2; login <= 6; login++)
            Leap(1);
        Restart();
        // The month away counts as one login, the seventh, since logins are counted and not days.
        Leap(30);
        var player = Enter();

        Assert.Equal((7, 1), (player.Recorded(ERecordValueType.PLAYER_LOGIN), player.Has(EItemType.TRIBE, Lanterns)));
        Leap(1);
        // The eighth login must not bring the letter again.
        Assert.Single(player.Mails(), static letter => letter.Row == 3901);
    }
}
