/*
 * Lets a player spend time with consorts by calling on them, inviting them or giving them items.
 * Call serves both call requests, and Host serves an invitation as well as a gift that works as
 * one. Both raise an event first, so that other rules can add a birth or a miracle, then read the
 * result and pass the gains to Grow. Payment comes before the evening, and Grow after the
 * consort's other changes, because it sends the whole consort.
 */
namespace Realm.Features.Consorts;

/// <summary>
/// For a player after a call or an invitation. The children's rules may name a birth, and count it in the consort's
/// <c>sonCount</c>.
/// </summary>
public sealed record EveningSpent(Common_ConsortInfo Consort, bool IsInvited)
{
    /// <summary>
    /// An id of 0 means that no child was born; CallAll leaves such births out.
    /// </summary>
    public Common_ChildBirth Birth { get; set; } = new();
}

/// <summary>For a player who calls on a consort. A tribe's rules may name a miracle, whose first value is further experience.</summary>
public sealed record ConsortCalled(Common_ConsortInfo Consort, long Exp)
{
    public Common_EventMiracle Miracle { get; set; } = new();
}

/// <summary>Time spent with a consort: calls, invitations and gifts.</summary>
static class CompanyRules
{
    /// <summary>
    /// Also bounds the work, as Give rolls once for each item.
    /// </summary>
    const int MostGifts = 100_000;
    [Reason] const int NobodyHome = 13206;
    /// <summary>
    /// A favourite counts double in the draw: beside two others it is picked in 2 of 4 cases.
    /// </summary>
    const long FavouriteWeight = 2, InviteFactor = 2, InviteIntimacy = 1;
    [Ref("reward")] const long InviteReward = 3201;

    /// <summary>The row of the unlock for <see cref="CallAll"/>, which spends all energy at once.</summary>
    const long CallsAtOnce = 3201;

    /// <summary>What a gift is worth to one who likes it, in percent.</summary>
    const long Liked = 150, MuchLiked = 200;

    [Handles]
    internal static GS2GC_008_004_RetCallRandom CallOne(GC2GS_008_004_ReqCallRandom request, Player player)
    {
        var (call, birth) = Call(player, 1)[0];
        return new(0, call.consortId, call.addExp, birth, call.eventMiracle, call.extraExp);
    }

    [Handles]
    internal static GS2GC_008_005_RetCallAkey CallAll(GC2GS_008_005_ReqCallAkey request, Player player)
    {
        player.RequireUnlocked(CallsAtOnce);
        // With no energy left this still asks for one call, so that Spend has something to judge
        // instead of an empty answer going out.
        var calls = Call(player, Math.Max(1, player.Has(EPlayerLazyCD.CONSORT_VISIT_ENERGY)));
        return new(
            0,
            calls.ConvertAll(static one => one.Call),
            [.. calls.Select(static one => one.Birth).Where(static birth => birth.id != 0)]);
    }

    /// <summary>The price is the realm's own, and never more than the player was shown.</summary>
    [Handles]
    internal static GS2GC_008_006_RetInvite Invite(GC2GS_008_006_ReqInvite request, Player player)
    {
        var consort = player.Consort(request.consortId);
        var price = player.Tables.InvitePrice(consort.intimacy);
        // The price is worked out again from the intimacy of now; if it has risen above what the
        // request offers, nothing is paid.
        Refusal.Unless(request.costCrystal >= price);
        player.Pay(ECurrency.CRYSTAL, price);
        var evening = Host(player, consort);
        return new(0, consort.consortId, evening.addIntimacy, evening.addExp, evening.itemList, evening.childBirth);
    }

    [Handles]
    internal static GS2GC_006_004_RetBagItemConsortAttr Give(GC2GS_006_004_ReqBagItemConsortAttr request, Player player)
    {
        var consort = player.Consort(request.consortId);
        var gift = player.Tables.bagItemForConsortCore.Row(request.bagItemId);
        var count = request.count;
        var row = player.Tables.consortRefCore.Row(consort.consortId);
        var type = gift.effect_type;
        // An item that invites is taken one at a time, because Host holds a single evening.
        Refusal.Unless(type != EConsortEffectType.NONE && count >= 1 && count <= (type == EConsortEffectType.INVITE ? 1 : MostGifts));
        if (player.Tables.bagItemUseCore.getRef(gift.id) is { } use)
            player.Require(use.use_condition);
        Refusal.Unless(player.Has(EItemType.BAG_ITEM, gift.id) >= count, Refusal.TooLittle);
        player.Pay(EItemType.BAG_ITEM, gift.id, count);

        // Each item rolls its own worth. For an item that invites, the sum only goes into the
        // answer.
        var worth = Enumerable.Range(0, (int)count).Sum(_ => player.Dice.Between(gift.effect_value.min, gift.effect_value.max));
        var liking = gift.id == row.like_normal ? Liked : 100;
        if (gift.id == row.like_very)
            liking = MuchLiked;
        // Rounds up: 7 at 150 percent is 10.5 and gives 11, while 7 at 100 percent stays 7.
        worth = (worth * liking + 99) / 100;
        if (gift.id == row.like_very)
        {
            consort.veryLikeItemCount += (int)count;
            player.Push(new GS2GC_008_063_OnConsortVeryLikingCountChg(row.id, consort.veryLikeItemCount));
        }
        consort.rewardCount += (int)count;
        player.Push(new GS2GC_008_054_OnConsortRewardCountChg(row.id, consort.rewardCount));
        if (type == EConsortEffectType.INVITE)
            player.Push(Host(player, consort));
        else
            player.Grow(
                consort,
                If(EConsortEffectType.ADD_EXP),
                If(EConsortEffectType.ADD_INTIMACY),
                If(EConsortEffectType.ADD_CHARM),
                isSilent: false);
        player.Record(ERecordValueType.CONSORT_REWARD, count);
        return new(0, row.id, type, worth, gift.id);

        // Lets one call of Grow serve the three effects: the item's own gets the worth, the others
        // 0.
        long If(EConsortEffectType one) => one == type ? worth : 0;
    }

    /// <summary>
    /// An intimacy of 10 gives 50.
    /// </summary>
    static long ExpOf(Common_ConsortInfo consort) => 30 + 2 * consort.intimacy;
    /// <summary>
    /// The division drops fractions: a charm of 57 gives 10.
    /// </summary>
    static long SkillExpOf(Common_ConsortInfo consort) => 5 + consort.chm / 10;

    static List<(GS2GC_CallConsortRet Call, Common_ChildBirth Birth)> Call(Player player, long times)
    {
        player.Require(EFunctionType.CONSORT);
        var consorts = player.Consorts();
        // Stands before Spend, so a player without consorts loses no energy.
        Refusal.Unless(consorts.Count > 0, NobodyHome);
        player.Spend(EPlayerLazyCD.CONSORT_VISIT_ENERGY, times);
        var calls = new List<(GS2GC_CallConsortRet, Common_ChildBirth)>();
        while (calls.Count < times)
        {
            // The same consort can be drawn more than once.
            var consort = player.Dice.Pick(consorts, static one => one.lovingTimeMs > 0 ? FavouriteWeight : 1)!;
            var called = new ConsortCalled(consort, ExpOf(consort));
            var evening = new EveningSpent(consort, IsInvited: false);
            // Both events go out before Grow, so that what listeners change in the consort, such
            // as its sonCount, is sent along.
            player.Raise(called);
            player.Raise(evening);
            var extra = called.Miracle.value.FirstOrDefault();
            player.Push(new GS2GC_008_053_OnConsortGreetCountChg(consort.consortId, ++consort.greetCount));
            // The consort gets both amounts in one sum, while the answer lists the extra apart.
            player.Grow(consort, exp: called.Exp + extra, experience: SkillExpOf(consort));
            calls.Add((new(consort.consortId, called.Exp, called.Miracle, extra), evening.Birth));
        }
        player.Record(ERecordValueType.CONSORT_VISIT, times);
        return calls;
    }

    /// <summary>
    /// Takes no payment; the callers have done that.
    /// </summary>
    static GS2GC_008_060_OnConsortInvite Host(Player player, Common_ConsortInfo consort)
    {
        // Fixed before Grow raises the intimacy, so that the answer names what was really added.
        var exp = InviteFactor * ExpOf(consort);
        var evening = new EveningSpent(consort, IsInvited: true);
        player.Raise(evening);
        player.Push(new GS2GC_008_055_OnConsortInviteCountChg(consort.consortId, ++consort.inviteCount));
        player.Grow(consort, exp, InviteIntimacy, experience: InviteFactor * SkillExpOf(consort));
        player.Record(ERecordValueType.CONSORT_INVITATION);
        return new(consort.consortId, InviteIntimacy, exp, player.AddReward(InviteReward), evening.Birth);
    }
}
