/*
 * Lets members feed their alliance's flame, by one devotion a day or with bag items, and pays each
 * member a daily bonus on their own levies. CountLevy adds up the day's levies per currency in the
 * player's AllianceDay. Due turns those sums into shares by the flame's levy_addition, and Draw
 * pays them out once a day. The countdown sent to the client rests on Due as well, so what is
 * shown and what can be drawn agree.
 */
namespace Realm.Features.Alliance;

/// <summary>What feeds the flame, and what the flame adds to the day's levy.</summary>
static class FeteRules
{
    /// <summary>
    /// Keeps an offering's count well inside the range of int, to which Offer casts it.
    /// </summary>
    const int MostAtOnce = 100_000;

    /// <summary>The countdown runs while there is nothing to draw, so that the day's one draw can't be spent on nothing.</summary>
    public static long LevyMs(Player player, AllianceFile alliance) => Due(player, alliance).Count > 0 ? -1 : player.Clock.MsToMidnight;

    public static void TellLevy(Player player, AllianceFile alliance) =>
        player.Push(new GS2GC_023_073_OnUpdateDrawFeteRewardLeftTime(LevyMs(player, alliance)));

    [Handles]
    internal static GS2GC_023_026_RetDevoteOblation Devote(GC2GS_023_026_ReqDevoteOblation request, Player player)
    {
        var (alliance, me) = player.AsMember(static may => may.is_enter_alliance_sacrifices);
        var row = player.Tables.allianceOblationRefCore.Row((long)request.itemType);
        var today = player.Get<AllianceDay>();
        Refusal.Unless(!today.HasDevoted, AllianceError.Devoted);
        today.HasDevoted = true;
        player.Pay(row.oblation_cost);
        alliance.Devote(me, row);
        player.Record(ERecordValueType.ALLIANCE_OBLATION);
        // DevoteMs reads HasDevoted, so this push has to follow the setting of the flag; before
        // it, the client would be told 0.
        player.Push(new GS2GC_023_070_OnUpdateDevoteLeftTime(Memberships.DevoteMs(player)));
        return new(0, Gains(row.add_alliance_exp, row.add_hot));
    }

    [Handles]
    internal static GS2GC_006_006_RetBagItemAlliance Offer(GC2GS_006_006_ReqBagItemAlliance request, Player player)
    {
        var (alliance, me) = player.AsMember(static may => may.is_enter_alliance_sacrifices, request.allianceId);
        var item = player.Tables.bagItemForAllianceCore.Row(request.bagItemId);
        Refusal.Unless(request.count is > 0 and <= MostAtOnce);
        // Checked before Pay, so that no items are spent on a flame that can't rise.
        Refusal.Unless(!alliance.IsFlameHighest, AllianceError.FlameHighest);
        // An item without a row in bagItemUseCore has no condition to meet.
        if (player.Tables.bagItemUseCore.getRef(item.id) is { } use)
            player.Require(use.use_condition);
        player.Pay(EItemType.BAG_ITEM, item.id, request.count);
        return new(0, Gains(item.add_alliance_exp * request.count, alliance.Offer(me, item, (int)request.count)));
    }

    [Handles]
    internal static GS2GC_023_027_RetTodyLevyProfit Takings(GC2GS_023_027_ReqTodayLevyProfit request, Player player)
    {
        player.AsMember();
        // These are the full sums levied, not the flame's share of them. A currency not levied
        // today counts as 0.
        var levied = player.Get<AllianceDay>().Levied;
        return new(
            0,
            levied.GetValueOrDefault(ECurrency.GOLD),
            levied.GetValueOrDefault(ECurrency.FOOD),
            levied.GetValueOrDefault(ECurrency.SOLDIER));
    }

    [Handles]
    internal static GS2GC_023_028_RetDrawFeteReward Draw(GC2GS_023_028_ReqDrawFeteReward request, Player player)
    {
        var (alliance, _) = player.AsMember();
        // Has to be read before HasDrawnLevy is set, since Due gives an empty list from then on.
        var due = Due(player, alliance);
        Refusal.Unless(due.Count > 0, AllianceError.NothingToDraw);
        player.Get<AllianceDay>().HasDrawnLevy = true;
        player.Reward(EGameEvent.DRAW_ALLIANCE_FETE_REWARD, due);
        TellLevy(player, alliance);
        return new(0);
    }

    [On]
    internal static void CountLevy(Player player, Deed deed)
    {
        // Other deeds map to NONE and end here, so that Levied holds just these three currencies.
        if (deed.Type switch
            {
                ERecordValueType.LEVY_GOLD_V => ECurrency.GOLD,
                ERecordValueType.LEVY_FOOD_V => ECurrency.FOOD,
                ERecordValueType.LEVY_SOLDIE_V => ECurrency.SOLDIER,
                _ => ECurrency.NONE
            } is not ECurrency.NONE and var kind)
        {
            var levied = player.Get<AllianceDay>().Levied;
            levied[kind] = levied.GetValueOrDefault(kind) + deed.Count;
            // The levy is counted even without an alliance; only the message needs one. Who joins
            // later the same day can draw on what they levied before.
            if (player.Realm.ReadAllianceOf(player.Cid) is { } alliance)
                TellLevy(player, alliance);
        }
    }

    static List<CommonCostItem> Due(Player player, AllianceFile alliance)
    {
        var today = player.Get<AllianceDay>();
        if (today.HasDrawnLevy)
            return [];
        // Multiplies before the whole-number division, so that small additions aren't lost. With
        // levy_addition at a tenth of Chance.Always, a levy of 55 gives 5 and a levy of 9 gives 0.
        var shares = today.Levied.Select(one =>
            new CommonCostItem(EItemType.CURRENCY, (long)one.Key, one.Value * alliance.Flame.levy_addition / Chance.Always));
        // Shares that came to 0 are dropped, because LevyMs and Draw take any entry as something
        // to draw.
        return [.. shares.Where(static one => one.count > 0)];
    }

    /// <summary>Without the devotion, which the window shows when the currency changes.</summary>
    static List<Common_ItemInfo> Gains(long exp, long heat) =>
        new CommonCostItem[]
        {
            new(EItemType.ALLIANCE_RES, (long)EAllianceRes.EXP, exp),
            new(EItemType.ALLIANCE_RES, (long)EAllianceRes.HOT, heat),
        }.ToItems();
}
