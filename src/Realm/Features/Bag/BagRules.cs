/*
 * Answers requests to list, use and combine bag items, and keeps time-limited stacks right when a
 * day begins or the clock leaps. Use and Combine pay and gain through the player's general
 * methods, whereas Expire sets the counts in BagFile directly. Told builds the client's view of a
 * stack for both lists and pushes.
 */
namespace Realm.Features.Bag;

static class BagRules
{
    [Reason] const int NotUsable = 12501, ConditionFails = 12502, NothingMissing = 12504;

    /// <summary>What a new player finds in the bag.</summary>
    [Ref("reward")] const long FirstItems = 2501;

    /// <summary>A time-limited stack lasts until midnight.</summary>
    internal static Common_BagItemInfo Told(Player player, Common_BagItemInfo item) => new(
        item.itemId,
        item.count,
        item.lastGetTimeMs,
        item.consumeCount,
        player.Tables.bagItemTimeLimitCore.getRef(item.itemId) != null ? player.Clock.MsToMidnight : 0);

    /// <summary>
    /// A stack whose item has no row in the table is left out of the answer but stays in the bag.
    /// </summary>
    [Handles]
    internal static GS2GC_002_007_RetBagItemList Items(GC2GS_002_007_ReqBagItemList request, Player player) =>
        new([
            .. from item in player.Get<BagFile>().Items
            where player.Tables.bagItemCore.getRef(item.itemId) != null
            select Told(player, item),
        ]);

    [Handles]
    internal static GS2GC_006_001_RetBagItemUse Use(GC2GS_006_001_ReqBagItemUse request, Player player)
    {
        Refusal.Unless(request.count >= 1);
        var use = player.Tables.bagItemUseCore.getRef(request.bagItemId) ?? throw new Refusal(NotUsable);
        player.Require(use.use_condition, ConditionFails);
        // Nothing stands in for an item that is used.
        Refusal.Unless(player.Has(EItemType.BAG_ITEM, use.id) >= request.count, Refusal.TooLittle);
        player.Pay(EItemType.BAG_ITEM, use.id, request.count);
        var effects = PlayerEffectSerializeInfo.readEffectList(use.effects);
        var gains = player.Run(effects, request.count);
        // An item with only S_SET_CD_FULL effects is refused when Run yields nothing; with any
        // other effect among them, an empty gain is accepted.
        var isRefill = effects?.TrueForAll(static effect => effect.effect_type == EPlayerEffectType.S_SET_CD_FULL) == true;
        Refusal.Unless(!isRefill || gains.Count > 0, NothingMissing);
        player.Show(EGameEvent.BAG_ITEM_USE, gains, use.id);
        return new(0);
    }

    /// <summary>Shows no gain, whose window would cover the effect.</summary>
    [Handles]
    internal static GS2GC_006_003_RetBagItemCombine Combine(GC2GS_006_003_ReqBagItemCombine request, Player player)
    {
        var recipe = player.Tables.bagItemCombineCore.Row(request.bagItemId);
        // Without a positive cost the recipe would make items for nothing.
        Refusal.Unless(recipe.combine_list.Exists(static cost => cost.count > 0));
        player.Pay(recipe.combine_list.Times(request.count));
        player.Add(EItemType.BAG_ITEM, recipe.id, request.count);
        return new(0);
    }

    [On]
    internal static void Retell(Player player, ClockLeapt leap)
    {
        // Only these carry the time to midnight, which the leap has changed; for other items Told
        // gives 0.
        foreach (var item in player.Get<BagFile>().Items.Where(item => player.Tables.bagItemTimeLimitCore.getRef(item.itemId) != null))
            player.Push(new GS2GC_006_050_PushBagItemInfo(Told(player, item)));
    }

    [On]
    internal static void Fill(Player player, CharacterMade news) => player.AddReward(FirstItems);

    [On]
    internal static void Expire(Player player, DayBegins news)
    {
        // The table's formula replaces the count, with 0 as the floor. A stack that is already
        // empty is passed over, so the reset can't fill it, and consumeCount stays, since nothing
        // was used.
        foreach (var item in player.Get<BagFile>().Items)
            if (item.count > 0 && player.Tables.bagItemTimeLimitCore.getRef(item.itemId) is { } limit)
            {
                item.count = Math.Max(0, player.Calculate(limit.reset_count));
                player.Push(new GS2GC_006_050_PushBagItemInfo(Told(player, item)));
            }
    }
}
