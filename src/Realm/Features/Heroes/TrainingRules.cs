namespace Realm.Features.Heroes;

/// <summary>For a player whose hero ends a training. A tribe's rules may name a miracle, whose first value is further talent.</summary>
sealed record HeroTrained(long TalentExp)
{
    public Common_EventMiracle Miracle { get; set; } = new();
}

/// <summary>The slots in which heroes train. Their time runs also while the player is away.</summary>
static class TrainingRules
{
    [Reason] const int SlotInUse = 12651, HeroTrains = 12652, NotFinished = 12653, AllSlotsOwned = 12654, NobodyToSend = 12655;
    const long TrainingMs = 5 * 60_000, TalentExp = 120, SkillExp = 80;

    internal sealed class TrainingFile
    {
        public List<Slot> Slots = [new() { Id = 1 }];
    }

    internal sealed class Slot
    {
        public int Id;

        /// <summary>0 while it is empty.</summary>
        public long HeroId;

        public long EndMs;
    }

    [Adds]
    internal static long Value(Player player, EPlayerValueType type) =>
        type == EPlayerValueType.TRAIN_SLOT_COUNT ? player.Slots().Count : 0;

    [On]
    internal static void Retell(Player player, ClockLeapt leap) =>
        player.Slots().FindAll(static slot => slot.HeroId != 0).ForEach(player.Tell);

    [Handles]
    internal static GS2GC_013_001_RetTainList List(GC2GS_013_001_ReqTainList request, Player player) =>
        new(player.Slots().ConvertAll(player.View));

    [Handles]
    internal static GS2GC_013_002_RetSingleTrain Train(GC2GS_013_002_ReqSingleTrain request, Player player)
    {
        player.Begin(player.SlotOf(request.slotId), request.heroId);
        return new(0);
    }

    /// <summary>Those who are idle, in their order, as far as the free slots go.</summary>
    [Handles]
    internal static GS2GC_013_003_RetMultiTrain Dispatch(GC2GS_013_003_ReqMultiTrain request, Player player)
    {
        var idle = request.heroList.Distinct().Where(hero => !player.Trains(hero));
        var pairs = player.Slots().Where(static slot => slot.HeroId == 0).Zip(idle).ToList();
        Refusal.Unless(pairs.Count > 0, NobodyToSend);
        foreach (var (slot, hero) in pairs)
            player.Begin(slot, hero);
        return new(0);
    }

    [Handles]
    internal static GS2GC_013_004_RetSingleFinish Finish(GC2GS_013_004_ReqSingleFinish request, Player player)
    {
        var slot = player.SlotOf(request.slotId);
        Refusal.Unless(player.IsFinished(slot), NotFinished);
        return new(0, player.Collect([slot]));
    }

    [Handles]
    internal static GS2GC_013_005_RetMultiFinish FinishAll(GC2GS_013_005_ReqMultiFinish request, Player player) =>
        new(0, player.Collect(player.Slots().FindAll(player.IsFinished)));

    [Handles]
    internal static GS2GC_013_006_RetBuySlot Buy(GC2GS_013_006_ReqBuySlot request, Player player)
    {
        var slots = player.Slots();
        Refusal.Unless(slots.Count < player.Tables.general?.train_max_slot_num, AllSlotsOwned);
        var price = player.Tables.priceRefMap.Row(TimesPriceRefObj.makeKey((long)ETimesPriceType.BUY_TRAIN_SLOT, slots.Count));
        player.Pay(ECurrency.CRYSTAL, player.Calculate(price.cost_item_formula));
        slots.Add(new() { Id = slots.Count + 1 });
        player.Push(new GS2GC_013_050_OnAddNewTrainSlot(player.View(slots[^1])));
        return new(0);
    }

    static void Begin(this Player player, Slot slot, long heroId)
    {
        player.Require(EFunctionType.TRAIN);
        Refusal.Unless(player.Has(EItemType.HERO, heroId) > 0, Refusal.NotOwned);
        Refusal.Unless(slot.HeroId == 0, SlotInUse);
        Refusal.Unless(!player.Trains(heroId), HeroTrains);
        slot.HeroId = heroId;
        slot.EndMs = player.Clock.NowMs + TrainingMs;
        player.Record(ERecordValueType.TRAIN_TRAIN);
        player.Tell(slot);
    }

    /// <summary>The gains are told before the slot empties: after that its widget no longer listens.</summary>
    static List<Common_TrainSuccResult> Collect(this Player player, List<Slot> slots)
    {
        var share = 10_000 + player.Property(EPlayerPropertyType.TRAINING_EARNING_PER);
        var talentExp = TalentExp * share / 10_000;
        var skillExp = SkillExp * share / 10_000;
        List<Common_TrainSuccResult> results = [];
        foreach (var slot in slots)
        {
            // His row may have left the tables meanwhile.
            if (player.Heroes().Find(hero => hero.heroId == slot.HeroId) is { } hero)
            {
                var level = hero.skillInfo.level;
                var training = new HeroTrained(talentExp);
                player.Raise(training);
                player.AddTalentExp(hero, talentExp + training.Miracle.value.FirstOrDefault(), isSilent: true);
                player.AddSkillExp(hero, skillExp);
                results.Add(new(slot.Id, hero.heroId, level, hero.skillInfo.level, talentExp, skillExp, training.Miracle));
            }
            slot.HeroId = 0;
            slot.EndMs = 0;
            player.Tell(slot);
        }
        return results;
    }

    static List<Slot> Slots(this Player player) => player.Get<TrainingFile>().Slots;
    static Slot SlotOf(this Player player, int id) => player.Slots().Find(slot => slot.Id == id) ?? throw new Refusal(Refusal.NotOwned);
    static bool Trains(this Player player, long heroId) => player.Slots().Exists(slot => slot.HeroId == heroId);
    static bool IsFinished(this Player player, Slot slot) => slot.HeroId != 0 && slot.EndMs <= player.Clock.NowMs;
    static void Tell(this Player player, Slot slot) => player.Push(new GS2GC_013_051_OnTrainSlotChged(player.View(slot)));

    // A second more than is left: the client counts whole seconds, and must not be done before the realm.
    static Common_TrainSlot View(this Player player, Slot slot) =>
        new(slot.Id, slot.HeroId, slot.EndMs > player.Clock.NowMs ? (int)((slot.EndMs - player.Clock.NowMs + 999) / 1000) + 1 : 0);
}
