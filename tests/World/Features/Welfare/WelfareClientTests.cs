/*
 * Checks how the client's welfare components and windows react to messages and to passing time.
 * Most tests hand made-up messages straight to a component, with deadlines of a few seconds, then
 * wait past them and look at the red dots, counts and events. The tests of the weekly mark and of
 * the privilege pages look at the scene itself.
 */
using Client.Devtools;
using Client.Features.Welfare;

namespace Tests.Features.Welfare;

public sealed class WelfareClientTests : PlayerTest
{
    const long SignBadge = 10023, MonthBadge = 10048;

    public WelfareClientTests()
    {
        Enter(level: 1);
        Wait(1);
    }

    static bool IsLit(long badge) => RefdataRedTipMgr.instance.getNodeByRefRedTipId(badge)!.needShow();
    /// <summary>
    /// The first letter's code is passed as the third value, 97 for "a" and 98 for "b", so the
    /// letters also rank the orders by it.
    /// </summary>
    static Common_PayOrderInfo Order(string number, EOrderStatus status, long goods = 3901) => new(number, goods, number[0], status);

    [Fact]
    public void Signing_opens_and_the_count_ends_at_their_deadlines()
    {
        var signs = Me.signComp;
        Assert.True(IsLit(SignBadge));
        signs.ReqSign();
        Until(() => signs.signInfo!.HaveSigned);
        signs.OnSignChg(new(1000, 1000, new()));
        // Replaces the deadlines of the message before. Had the old 1000 ms stayed in force, the
        // badge would be lit after the first wait. The new 3000 ms run out during the second, and
        // -1 leaves the count of days alone.
        signs.OnSignChg(new(3000, -1, new()));
        Wait(2);
        Assert.False(IsLit(SignBadge));
        Wait(2);
        Assert.Equal((true, 1), (IsLit(SignBadge), signs.signInfo!.CurSignDays));
        signs.OnRewardChg(new([1]));
        // With 999 ms the count ends within the next wait, and the drawn reward is forgotten with
        // it.
        signs.OnSignChg(new(0, 999, new()));
        Wait(1);
        Assert.Equal((0, false), (signs.signInfo.CurSignDays, signs.getSignRewardIsDraw(1)));
    }

    [Fact]
    public void The_dot_of_the_month_cards_shines_while_a_running_one_has_a_reward()
    {
        var cards = Me.monthCardComp;
        var redraws = 0;
        cards.OnCardInfoChged += _ => redraws++;
        // The first card has a reward but runs out after 2 seconds, so the dot is dark at 3.5. The
        // second card's reward is due after 5, so it shines again at 6.5. The exact redraw counts
        // rule out an event raised on every tick.
        cards.initCardInfoList(
            new([new(EMonthCardType.NORMAL_MONTH_CARD, 0, 0, 0, 0, 2000), new(EMonthCardType.SUPER_MONTH_CARD, 5000, 0, 0, 0, 60_000)]));
        Assert.True(IsLit(MonthBadge));
        Wait(3.5);
        Assert.Equal((false, 1), (IsLit(MonthBadge), redraws));
        Wait(3);
        Assert.Equal((true, 2), (IsLit(MonthBadge), redraws));
    }

    [Fact]
    public void Unfinished_orders_are_recounted_from_each_list_also_those_of_unknown_goods()
    {
        var orders = Me.rechargeComp;
        var calls = "";
        orders.retUnFinishOrder(new(5));
        orders.reqOrderList(() => calls += "first");
        orders.reqOrderList(() => calls += "second");
        Wait(1);
        // Only the later of two callbacks is called, and the list that arrives replaces the 5
        // reported before.
        Assert.Equal(("second", false), (calls, orders.isHaveUnFinishOrder));

        orders.retOrderList(
            new([Order("a", EOrderStatus.PAYED, goods: 7), Order("b", EOrderStatus.DEALED), Order("c", EOrderStatus.NONE)]));
        Assert.True(orders.isHaveUnFinishOrder);
        orders.onOrderChg(new(Order("a", EOrderStatus.DEALED, goods: 7)));
        Assert.False(orders.isHaveUnFinishOrder);
        // Only the paid order counted as unfinished. Once dealt with, it is listed after "b".
        Assert.Equal(["b", "a"], orders.getRechargeOrderInfoByState(EOrderStatus.DEALED).Select(static order => order.OrderNo));
    }

    [Fact]
    public void The_mark_of_the_week_shines_while_its_buff_runs_or_a_quest_can_be_claimed()
    {
        var dot = new SceneObject("dot");
        var mark = new SceneObject("entry").Add<GGUIMonoSevenDayRedTip>();
        mark.buffID = 1;
        mark.haveBuffShow = [dot];
        // Buff 2 isn't the mark's own, so the dot is lit by a quest that can be claimed. With the
        // first day's quests all drawn, buff 3 leaves it dark and only buff 1 lights it.
        Assert.True(After("buff 2 60"));
        Me.sevenDayComp.getDayQuestList(1).ForEach(static quest => Me.sevenDayComp.onLandingChg(new(60_000, new(quest.id, true, 1))));
        Assert.False(After("buff 3 60"));
        Assert.True(After("buff 1 60"));

        bool After(string words)
        {
            ZRGSClientListener.sendMsgByLog(new GC2GS_004_002_ReqGmCommand(words));
            Wait(0.5);
            return dot.Transform.LocalScale.X > 0;
        }
    }

    /// <summary>
    /// A drag of 40 is too short to turn the page, and one of 1900 still turns only one.
    /// </summary>
    [Theory]
    [InlineData("", 2)]
    [InlineData("drag win_vip_rule/monoVipPrivilegeGrid by -40 0", 2)]
    [InlineData("click win_vip_rule/btnPreviousItem", 1)]
    [InlineData("drag win_vip_rule/monoVipPrivilegeGrid by -1900 0", 3)]
    [InlineData("drag win_vip_rule/monoVipPrivilegeGrid by 1900 0", 1)]
    public void The_privileges_open_on_the_own_level_and_turn_one_page(string line, int level)
    {
        Me.rescourceComp.setValue(ECurrency.VIP_EXP, 729);
        ZRGUIQueueMgr.instance.AddNode(new GQueueMainNodeRecharge());
        Driver.Run($"wait win_vip_update_suc\nframes 30\nclick 20 20\nclick btnPrivilege\nframes 60\n{line}\nframes 60");
        // The position runs from 0 to 1 in steps of a twelfth, about 0.083, so the tolerance can't
        // confuse two pages.
        Assert.Equal(level / 12f, GGUIWndVipPrivilege.instance.wnd.monoVipPrivilegeGrid.scrollRect.NormalizedPosition.X, 0.005f);
    }
}
