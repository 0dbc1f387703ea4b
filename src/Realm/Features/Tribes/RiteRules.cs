using Realm.Features.Chapters;
using Realm.Features.Children;
using Realm.Features.Consorts;
using Realm.Features.Heroes;

namespace Realm.Features.Tribes;

/// <summary>When a miracle may happen: the tens of its id.</summary>
enum Occasion { Levy = 1, Fight, Training, Call, Raising }

/// <summary>
/// Rites, and the miracles that have their level. The words of a miracle's level are its chance and its share, in percent.
/// </summary>
static class RiteRules
{
    /// <summary>An omen is worth so many to whom it can tell nothing new.</summary>
    const long CandlesForOmen = 3;
    [Ref("bag_item")] const long Candle = 3802;

    internal sealed class RiteFile
    {
        public SortedDictionary<long, int> Levels = [];
        public List<long> Miracles = [];
    }

    internal sealed class MiracleDay : DailyFile
    {
        public SortedDictionary<long, int> Worked = [];

        protected override void Begin(Player player) => Worked.Clear();
    }

    /// <summary>Perhaps one of the player's miracles happens. Its values are its share of the amounts, for the caller to give.</summary>
    public static Common_EventMiracle Work(this Player player, Occasion occasion, params long[] amounts)
    {
        var worked = player.Get<MiracleDay>().Worked;
        foreach (var miracle in player.Miracles()
            .Where(one => one.id / 10 % 10 == (int)occasion && one.chanceCount > 0 && amounts.Any(static amount => amount > 0)))
        {
            if (player.Tables.miracleRefCore.Row(miracle.id).getLevelRefObj(miracle.level)?.effect_desc_params
                    is not [var chance, var share, ..]
                || !player.Dice.Hits(long.Parse(chance) * Chance.Always / 100))
                continue;
            worked[miracle.id] = worked.GetValueOrDefault(miracle.id) + 1;
            player.Push(new GS2GC_034_052_OnMiracleTrigger(miracle.id, miracle.level));
            return new(miracle.id, miracle.level, [.. amounts.Select(amount => (amount * long.Parse(share) + 99) / 100)], 1);
        }
        return new();
    }

    /// <summary>All of them are the player's once the rites have opened, and the omens that are left over become candles.</summary>
    internal static void TellMiracles(this Player player)
    {
        var owned = player.Get<RiteFile>().Miracles;
        if (player.HoldsRites())
            owned.AddRange([.. player.Tables.miracleRefCore.Keys.Except(owned)]);
        foreach (var row in player.Tables.miracleRefCore.refList.Where(row => owned.Contains(row.id)))
            if (row.unlock_item.item is { itemType: EItemType.BAG_ITEM, itemId: var omen }
                && player.Has(EItemType.BAG_ITEM, omen) is > 0 and var left)
            {
                player.Pay(EItemType.BAG_ITEM, omen, left);
                player.Add(EItemType.BAG_ITEM, omen, left);
            }
        player.Push(new GS2GC_034_051_OnMiracleRefresh(player.Miracles(), player.Clock.MsToMidnight));
    }

    /// <summary>Candles for the omens of a miracle that the player has; null for everything else.</summary>
    internal static IEnumerable<CommonCostItem>? ForOmens(this Player player, long itemId, long count) =>
        player.Tables.miracleRefCore.refList.Exists(row =>
            player.Get<RiteFile>().Miracles.Contains(row.id) && row.unlock_item.item?.itemId == itemId)
            ? [new CommonCostItem(EItemType.BAG_ITEM, Candle, count * CandlesForOmen)]
            : null;

    [Handles]
    internal static GS2GC_002_032_RetMiracleList List(GC2GS_002_032_ReqMiracleList request, Player player) =>
        new(player.Miracles(), player.Clock.MsToMidnight);

    /// <summary>Also the request to unlock a miracle, which names none: each whose item is held is unlocked.</summary>
    [Handles]
    internal static GS2GC_034_001_RetCeremonyInfo Rites(GC2GS_034_001_ReqCeremonyInfo request, Player player)
    {
        var owned = player.Get<RiteFile>().Miracles;
        foreach (var row in player.Tables.miracleRefCore.refList.Where(row => !owned.Contains(row.id) && player.CanPay(row.unlock_item)))
        {
            player.Pay(row.unlock_item);
            owned.Add(row.id);
            player.Push(new GS2GC_034_050_OnMiracleChg(player.View(row)));
        }
        return new([.. player.Tables.ritesRefCore.refList.Select(rite => new Common_CeremonyLevelInfo(rite.id, player.LevelOf(rite)))], 0);
    }

    /// <summary>Takes the id of a rite or of one of its miracles, and answers with the rite's.</summary>
    [Handles]
    internal static GS2GC_034_002_RetUpgradeMiracle Raise(GC2GS_034_002_ReqUpgradeMiracle request, Player player)
    {
        var rite = player.RiteOf(request.ceremonyId) ?? player.Tables.ritesRefCore.Row(request.ceremonyId);
        Refusal.Unless(player.HoldsRites(), Refusal.NotYet);
        Refusal.Unless(request.targetLevel == player.LevelOf(rite) + 1);
        player.Pay(rite.GetLevelRefObj(request.targetLevel)?.cost_item_list ?? throw new Refusal(Refusal.Senseless));
        player.Get<RiteFile>().Levels[rite.id] = request.targetLevel;
        foreach (var miracle in player.Miracles().Where(one => rite.miracle_id_list.Contains(one.id)))
            player.Push(new GS2GC_034_050_OnMiracleChg(miracle));
        return new(new(rite.id, request.targetLevel), 0);
    }

    [On]
    internal static void Open(Player player, ParamChanged change)
    {
        if (change.Param == EPlayerParam.LEVEL
            && player.HoldsRites()
            && player.Miracles().Count < player.Tables.miracleRefCore.refList.Count)
            player.TellMiracles();
    }

    [On]
    internal static void RaiseTheFallen(Player player, PointWon won)
    {
        won.Miracle = player.Work(Occasion.Fight, won.SoldiersLost);
        player.Add(ECurrency.SOLDIER, won.Miracle.value.FirstOrDefault());
    }

    [On] internal static void Inspire(Player player, HeroTrained training) =>
        training.Miracle = player.Work(Occasion.Training, training.TalentExp);
    [On] internal static void Enchant(Player player, ConsortCalled call) => call.Miracle = player.Work(Occasion.Call, call.Exp);
    [On] internal static void Bless(Player player, ChildTrained lesson) => lesson.Miracle = player.Work(Occasion.Raising, lesson.Exp);

    static bool HoldsRites(this Player player) =>
        player.Tables.simpleUnlockMap.getRef(player.Tables.general?.ceremony_simple_unlock_id ?? 0)?.isConditionEnable(player.Context)
        == true;

    static List<Common_MiracleInfo> Miracles(this Player player) =>
        [.. player.Tables.miracleRefCore.refList.Where(row => player.Get<RiteFile>().Miracles.Contains(row.id)).Select(player.View)];

    static Common_MiracleInfo View(this Player player, MiracleRefObj row)
    {
        var level = player.LevelOf(player.RiteOf(row.id));
        return new(
            row.id,
            level,
            (row.getLevelRefObj(level)?.chance_per_day ?? 0) - player.Get<MiracleDay>().Worked.GetValueOrDefault(row.id));
    }

    static RiteRefObj? RiteOf(this Player player, long miracleId) =>
        player.Tables.ritesRefCore.getRef(rite => rite.miracle_id_list.Contains(miracleId));

    static int LevelOf(this Player player, RiteRefObj? rite) => player.Get<RiteFile>().Levels.GetValueOrDefault(rite?.id ?? 0, 1);
}
