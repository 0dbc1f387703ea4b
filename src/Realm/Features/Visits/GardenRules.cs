/*
 * Trades energy for flowers and plays out the dialogues that picking can start. Pick leaves the id
 * of a dialogue in the visit's Event, and Choose answers it, moves Event on to the next one and
 * hands any result to Befall. While Event names a dialogue in the table, further picks start no
 * other. Befall applies the gains and losses and returns them netted for the client.
 */
namespace Realm.Features.Visits;

/// <summary>Picking flowers, and what one is stopped by meanwhile.</summary>
static class GardenRules
{
    [Reason] const int NotAsked = 14001;
    const int Tenfold = 10, EventChance = 2500, SuccessChance = 7000;

    [Handles]
    internal static GS2GC_049_008_RetPickFlower Pick(GC2GS_049_008_ReqPickFlower request, Player player)
    {
        var visit = player.Visit();
        var bed = player.Tables.visitAttrRefCore.Row((long)request.flowerType);
        var times = request.isTen ? Tenfold : 1;
        player.Spend(EPlayerLazyCD.BAZAAR_ENERGY, bed.cost_energy * times);
        var picks = Enumerable.Range(0, times);
        // The dice are thrown anew for each of the ten picks, and their sum is added in one go, so
        // the basket is told once.
        var gains = player.Add(EItemType.VISIT_ATTR, (long)bed.attr_type, picks.Sum(_ => player.Dice.Between(bed.pick_min, bed.pick_max)));
        // True if Event is 0 or names a dialogue that the table no longer has. Any stops at the
        // first hit, so ten picks start one dialogue at most.
        if (player.Tables.visitEventDlgRefCore.getRef(visit.Event) == null)
            visit.Event = picks.Any(_ => player.Dice.Hits(EventChance))
                ? player.Dice.Pick(player.Tables.visitEventDlgRefCore.refList.Where(static row => row.is_root))?.id ?? 0
                : 0;
        // One that is still open is told again: the client forgets it with its answer, also with one that was refused.
        if (visit.Event != 0)
            player.Push(new GS2GC_049_051_OnNewEventDlg(visit.Event));
        player.Record(ERecordValueType.BAZAAR_VISIT, times);
        return new(0, request.flowerType, request.isTen, gains);
    }

    [Handles]
    internal static GS2GC_049_002_RetChooseOption Choose(GC2GS_049_002_ReqChooseOption request, Player player)
    {
        var visit = player.Visit();
        // With no dialogue open the lookup gives null, which is not true, and so is refused just
        // like an option of another dialogue.
        Refusal.Unless(player.Tables.visitEventDlgRefCore.getRef(visit.Event)?.option_list.Contains(request.optionId) == true, NotAsked);
        var option = player.Tables.visitOptionsRefCore.Row(request.optionId);
        player.Require(option.condition);
        player.Pay(option.cost_item_list);
        // Moves on only after the condition and the payment, so that a refusal there leaves the
        // dialogue open for another answer.
        visit.Event = option.next_dlg;
        // An option without a fail_result succeeds without a throw of the dice. A result of 0
        // means that nothing befalls the player, and nothing is pushed.
        if ((option.fail_result == 0 || player.Dice.Hits(SuccessChance) ? option.succ_result : option.fail_result) is not 0 and var result)
            player.Push(
                new GS2GC_049_050_OnVisitEventResult(result, Befall(player, option, player.Tables.visitOptionResultRefCore.Row(result))));
        return new(0);
    }

    /// <returns>Every change, one line for each kind of item; what was paid or lost counts below 0.</returns>
    static List<Common_ItemInfo> Befall(Player player, VisitOptionsRefObj option, VisitOptionResultRefObj result)
    {
        // Bad luck takes no more than there is.
        var losses = result.cost_item_list.ConvertAll(one => new CommonCostItem(
            one.item,
            Math.Min(one.count, player.Has(one.item!.itemType, one.item.itemId))));
        player.Pay(losses);
        var gains = player.Add([.. result.gain_item_list, new(EItemType.REWARD, result.reward_id, result.reward_id == 0 ? 0 : 1)]);
        // The option's own cost was paid in Choose and is only reported here. Costs are negated
        // and then summed with the gains: 5 paid and 8 gained of one item become a single line of
        // 3.
        var changes = gains.Concat(
            option.cost_item_list.Concat(losses).ToItems().Select(static one => new Common_ItemInfo(one.itemType, one.subId, -one.count)));
        return
        [
            .. changes.GroupBy(
                static one => (one.itemType, one.subId),
                static (item, all) => new Common_ItemInfo(item.itemType, item.subId, all.Sum(static one => one.count))),
        ];
    }
}
