/*
 * Gives two rewards for each step of the fund, one free and one for payers, and remembers
 * separately which were drawn. Draw hands out whichever of them is still due once the level is
 * reached. Join opens the paid side when PaymentRules raises GoodsPaid for the fund's goods.
 */
namespace Realm.Features.Welfare;

/// <summary>Rewards for rising in rank, and richer ones for who has paid into the fund.</summary>
static class GrowthFundRules
{
    [Ref("php_goods")] const long Goods = 3921;

    internal sealed class GrowthFundFile
    {
        public bool HasPaid;
        public List<long> Free = [], Paid = [];
    }

    [Handles]
    internal static GS2GC_002_050_RetGrowthFund Fund(GC2GS_002_050_ReqGrowthFund request, Player player)
    {
        var file = player.Get<GrowthFundFile>();
        return new(file.HasPaid, file.Free, file.Paid);
    }

    /// <summary>Pays what is still due of the step.</summary>
    [Handles]
    internal static GS2GC_053_001_RetDrawFundReward Draw(GC2GS_053_001_ReqDrawFundReward request, Player player)
    {
        var file = player.Get<GrowthFundFile>();
        var step = player.Tables.growthFundRefCore.Row(request.fundId);
        var isFreeDue = !file.Free.Contains(step.id);
        // A step drawn before the payment becomes due again for its paid part only, so nobody
        // loses by paying late.
        var isPaidDue = file.HasPaid && !file.Paid.Contains(step.id);
        Refusal.Unless(player.Param(EPlayerParam.LEVEL) >= step.condition, Refusal.NotYet);
        Refusal.Unless(isFreeDue || isPaidDue, WelfareRules.Taken);
        // Both flags were worked out before the lists change, because the reward and the message
        // below still need them.
        if (isFreeDue)
            file.Free.Add(step.id);
        if (isPaidDue)
            file.Paid.Add(step.id);
        player.Reward(
            EGameEvent.DRAW_GROWTH_FUND,
            [.. isFreeDue ? step.free_reward_item_list : [], .. isPaidDue ? step.pay_reward_item_list : []]);
        // A 0 stands for the part that was not drawn this time.
        player.Push(new GS2GC_053_050_OnDrawGrowthFund(isFreeDue ? step.id : 0, isPaidDue ? step.id : 0));
        return new(0);
    }

    [On]
    internal static void Join(Player player, GoodsPaid paid)
    {
        if (paid.Goods.id != Goods)
            return;
        player.Get<GrowthFundFile>().HasPaid = true;
        player.Push(new GS2GC_053_051_OnGrowthFundPay(true));
    }
}
