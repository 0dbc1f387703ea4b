using Realm.Features.Heroes;

namespace Realm.Features.Hunting;

/// <summary>The hunt: one beast after another, for as long as the grounds are open and the heroes last.</summary>
static class HuntingRules
{
    [Reason] public const int Closed = 14200, Stale = 14201;

    /// <summary>The activity whose shop takes the coins.</summary>
    const long Stall = 1;

    [Ref("reward")] const long KillReward = 4201, MissReward = 4202;
    const long KillChance = 3000, MissChance = 500, BoxChance = 2000;

    /// <summary>Out of 10,000, by key point.</summary>
    static readonly long[] s_aimBonus = [3000, 1500, 500];

    public static readonly Period Hunt = new(2 * Period.Hour, Period.Hour);

    internal sealed class ChaseFile : RenewedFile
    {
        /// <summary>The round of the hunt; 0 after the last.</summary>
        public long Stage;

        public Common_HuntingRoundBossInfo? Boss;
        public int Attacks;
        public Riders Riders = new();

        public void Meet(Player player, long stage)
        {
            var round = player.Tables.huntingRoundRefCore.getRef(stage);
            var kinds = player.Tables.huntingBossRefCore.Keys.Order().ToList();
            Stage = 0;
            Boss = new();
            Attacks = 0;
            if (round == null || kinds.Count == 0)
                return;
            var kind = player.Tables.huntingBossRefCore.Row(kinds[(int)((stage - 1) % kinds.Count)]);
            var life = round.blood_base * (Pets.Whole + kind.blood_plus_per) / Pets.Whole;
            Stage = stage;
            Boss = new(kind.id, life, life);
        }

        public void Tell(Player player) => player.Push(new GS2GC_024_055_OnHuntBossRefresh(Stage, Boss!, Attacks));

        protected override long RoundAt(RealmClock clock) => Hunt.Number(clock);

        protected override void Begin(Player player)
        {
            var isKnown = Boss != null;
            Riders = new();
            Meet(player, 1);
            if (!isKnown)
                return;
            player.Push(Times(player.Clock));
            // The client only merges, so it must hear of every hero.
            player.Push(new GS2GC_024_054_OnHuntBossHeroChg(false, player.Heroes().ConvertAll(hero => Riders.Of(hero.heroId))));
            Tell(player);
        }
    }

    /// <summary>Of a server.</summary>
    sealed class FinishersFile
    {
        public long Period;
        public int Count;
    }

    [Handles]
    internal static GS2GC_002_025_RetHuntingBoss State(GC2GS_002_025_ReqHuntingBoss request, Player player)
    {
        var chase = player.Get<ChaseFile>();
        var clock = player.Clock;
        return new(Hunt.MsToStart(clock), Hunt.MsToEnd(clock), chase.Stage, chase.Boss!, chase.Riders.Heroes, 0, chase.Attacks);
    }

    [Handles] internal static GS2GC_024_007_RetHuntingBossLeftTimeMs Times(GC2GS_024_007_ReqHuntingBossLeftTimeMs request, Player player) =>
        Times(player.Clock);
    [On] internal static void Retell(Player player, ClockLeapt leap) => player.Push(Times(player.Clock));

    [Handles]
    internal static GS2GC_024_005_RetHuntBoss Shoot(GC2GS_024_005_ReqHuntBoss request, Player player)
    {
        var chase = player.Get<ChaseFile>();
        var party = request.heroIdList;
        var beast = chase.Boss!;
        player.Require(EFunctionType.HUNTING_BOSS);
        Refusal.Unless(Hunt.IsOpen(player.Clock), Closed);
        Refusal.Unless(chase.Stage > 0 && (request.round, request.bossId) == (chase.Stage, beast.bossId), Stale);
        chase.Riders.Check(player, party);

        var kind = player.Tables.huntingBossRefCore.Row(beast.bossId);
        var result = new GS2GC_024_005_RetHuntBoss
        {
            dmg = party.Sum(id => player.Hero(id).power), huntRound = chase.Stage, huntBossId = kind.id, activityId = Stall,
            regionIdx = request.regionIdx, catchPlusPer = s_aimBonus.ElementAtOrDefault(request.regionIdx),
        };
        beast.curBlood = Math.Max(0, beast.curBlood - result.dmg);
        chase.Attacks++;
        result.win = beast.curBlood == 0;
        result.winItemList = player.AddReward(result.win ? KillReward : MissReward);
        if (result.win)
            Finish(player, chase, kind, result);
        Catch(player, kind, result);
        player.Record(ERecordValueType.HUNTING);
        player.Push(new GS2GC_024_054_OnHuntBossHeroChg(false, party.ConvertAll(chase.Riders.Spend)));
        chase.Tell(player);
        return result;
    }

    [Handles]
    internal static GS2GC_024_006_RetRecoverHeroHuntBoss Recover(GC2GS_024_006_ReqRecoverHeroHuntBoss request, Player player)
    {
        var chase = player.Get<ChaseFile>();
        var general = player.Tables.general!;
        Refusal.Unless(Hunt.IsOpen(player.Clock) && chase.Stage > 0, Closed);
        var hero = chase.Riders.Recover(
            player,
            request.heroId,
            general.hunting_boss_hero_attack_count,
            general.hunting_boss_hero_recover_cost);
        player.Push(new GS2GC_024_054_OnHuntBossHeroChg(true, [hero]));
        return new(0);
    }

    [Command("moves the clock to so many seconds before the hunt and the world boss next open together")]
    internal static void Horn(LocalRealm realm, int seconds) =>
        realm.Clock.MoveOn(Hunt.EveryMs - (realm.Clock.NowMs + seconds * Period.Second) % Hunt.EveryMs);

    [Command("lets them meet the beast of that round of the hunt, with no more than so much life")]
    internal static void Beast(Player player, long round, long life = long.MaxValue)
    {
        var chase = player.Get<ChaseFile>();
        chase.Meet(player, round);
        chase.Boss!.curBlood = Math.Min(Math.Max(1, life), chase.Boss.totalBlood);
        chase.Tell(player);
    }

    static GS2GC_024_007_RetHuntingBossLeftTimeMs Times(RealmClock clock) => new(0, Hunt.MsToStart(clock), Hunt.MsToEnd(clock));

    [Gives]
    static void Finish(Player player, ChaseFile chase, HuntingBossRefObj kind, GS2GC_024_005_RetHuntBoss result)
    {
        result.huntingCoin = player.Add(ECurrency.HUNTING_COIN, 5 * (long)kind.degree + 2 * chase.Stage)[0];
        if (!player.HasPets() || kind.degree == EHuntingBossDegreeEnum.DANGER || player.Dice.Hits(BoxChance))
        {
            var box = player.Tables.BoxFor(kind.degree);
            result.boxId = box.box_id;
            result.boxItemList = player.Add(box.item);
            player.ToPerson().Share(box);
        }
        chase.Meet(player, chase.Stage + 1);
        if (chase.Stage > 0)
            return;
        var finishers = player.Realm.Store.Get<FinishersFile>(player.Server);
        finishers.Count = finishers.Period == chase.Round ? finishers.Count + 1 : 1;
        finishers.Period = chase.Round;
        // Every ten minutes one of the realm's people is through.
        result.endHuntingRank = finishers.Count + (int)((player.Clock.NowMs - Hunt.StartMs(player.Clock)) / (10 * Period.Minute));
    }

    static void Catch(Player player, HuntingBossRefObj kind, GS2GC_024_005_RetHuntBoss result)
    {
        var isCertain = result.win && !player.HasPets();
        if (!isCertain && !player.Dice.Hits((result.win ? KillChance : MissChance) + result.catchPlusPer))
            return;
        // Each rarity is a third as likely as the one below it; fiercer beasts flatten the odds.
        var rare = player.Dice.Pick(player.Tables.huntingPetRareRefCore.Keys, one =>
            (long)(1000 * Math.Pow(0.25 + 0.1 * (int)kind.degree, one)));
        result.winItemList.InsertRange(0, player.Add(EItemType.PET_CARD, kind.catch_pet_id, rare));
        result.petInfo = new(kind.catch_pet_id, (EHuntingPetRareEnum)rare, 1);
        player.Record(ERecordValueType.HUNTINT_BOSS_PET_COUNT);
    }
}
