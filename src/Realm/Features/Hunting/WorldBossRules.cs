/*
 * Runs a player's side of the boss fight, from joining to being paid. Join sets the flag that
 * Fight demands before a pet is chosen, an attack begun or a hero recovered. Attack fills Waiting
 * and schedules an ArrowDue; each one makes Hit let a single hero shoot, move from Waiting to
 * Done, and schedule the next, until EndAttack pays for the batch. That progress lives in the
 * player's SiegeFile, while the boss is kept by server and shared by its players.
 */
using Realm.Features.Heroes;

namespace Realm.Features.Hunting;

/// <summary>A player's part in the fight against the world boss.</summary>
static class WorldBossRules
{
    [Ref("activity_main")] public const long Activity = 4201;

    [Reason] const int Dead = 14220, Busy = 14221, OwnPet = 14222, NotJoined = 14223, HasPet = 14224;
    [Ref("reward")] const long KillReward = 4203;
    /// <summary>
    /// Paid for each hero that shot, whatever the damage: four in Done bring 6 * 4 = 24 coins.
    /// </summary>
    const long CoinsByHit = 6;

    /// <summary>Faster hits would swallow each other's arrows.</summary>
    const long HitEveryMs = 1200;

    /// <summary>
    /// Carries no hero. Hit takes whoever heads Waiting when it arrives, so the same record can be
    /// scheduled again.
    /// </summary>
    internal sealed record ArrowDue;

    internal sealed class SiegeFile : RenewedFile
    {
        public bool HasJoined;
        /// <summary>
        /// 0 until a pet is chosen. Choose refuses once it is set, so the choice holds until Begin.
        /// </summary>
        public long Pet;
        public Riders Riders = new();

        /// <summary>Of the attack under way: who has yet to shoot, who has, and what they did.</summary>
        public List<long> Waiting = [], Done = [];

        /// <summary>
        /// Damage of the present attack, not of the whole round; EndAttack sets it back to 0.
        /// </summary>
        public long Dealt;

        /// <summary>
        /// Uses the same numbering of hours that Watch compares with a boss's Number.
        /// </summary>
        protected override long RoundAt(RealmClock clock) => WorldBoss.Hours.Number(clock);
        /// <summary>
        /// A field added to this file must be reset here too, or it carries over into the next
        /// round.
        /// </summary>
        protected override void Begin(Player player)
        {
            HasJoined = false;
            Pet = 0;
            Riders = new();
            Waiting = [];
            Done = [];
            Dealt = 0;
        }
    }

    /// <summary>Pays for the hits so far. Who hasn't shot stays fresh.</summary>
    public static void EndAttack(this Player player, bool isKill)
    {
        var siege = player.Get<SiegeFile>();
        // Emptied even when nobody has shot, because Fight refuses with Busy as long as anyone is
        // waiting.
        siege.Waiting.Clear();
        if (siege.Done.Count == 0)
            return;
        player.Push(new GS2GC_026_051_OnWorldBossHeroUpdated(siege.Done.ConvertAll(id => Told(siege.Riders.Of(id)))));
        player.Push(new GS2GC_026_055_OnBatchAttackResult(
            isKill,
            player.Add(ECurrency.HUNTING_COIN, CoinsByHit * siege.Done.Count)[0],
            siege.Dealt,
            isKill ? player.AddReward(KillReward) : [],
            Activity));
        // Cleared only now, since both messages above are built from Done and Dealt.
        siege.Done = [];
        siege.Dealt = 0;
    }

    [Handles]
    internal static GS2GC_026_001_RetWorldBossTime Times(GC2GS_026_001_ReqWorldBossTime request, Player player) =>
        new(WorldBoss.Of(player).Times(player.Realm), Activity);

    [On]
    internal static void Retell(Player player, ClockLeapt leap)
    {
        // A new boss tells of itself.
        var known = player.Realm.Store.Peek<WorldBoss>(player.Server).Number;
        // The number is read before WorldBoss.Of is called, because that call may bring in a new
        // boss; read afterwards, the two would match and the check would tell nothing.
        if (WorldBoss.Of(player) is var boss && boss.Number == known)
            player.Push(new GS2GC_026_050_OnWorldBossTimeEnd(boss.Times(player.Realm)));
    }

    [On]
    internal static void Watch(LocalRealm realm, Pulse pulse)
    {
        // One online player stands for each server, as the boss is kept by server. WorldBoss.Of is
        // called for its effect alone. A boss from earlier hours is looked up at each pulse; the
        // limit of pulse.Every(20) binds only to the second case, a living boss during open hours.
        foreach (var player in realm.Players.Online.DistinctBy(static player => player.Server))
            if (realm.Store.Peek<WorldBoss>(player.Server) is { Number: > 0 } boss
                && (
                    boss.Number < WorldBoss.Hours.Number(realm.Clock)
                    || boss is { Life: > 0 } && WorldBoss.Hours.IsOpen(realm.Clock) && pulse.Every(20)))
                WorldBoss.Of(player);
    }

    [Handles]
    internal static GS2GC_026_002_RetJoinWorldBossHunting Join(GC2GS_026_002_ReqJoinWorldBossHunting request, Player player)
    {
        player.Require(EFunctionType.HUNTING_WORLD_BOSS);
        Refusal.Unless(WorldBoss.Hours.IsOpen(player.Clock), HuntingRules.Closed);
        var boss = WorldBoss.Of(player);
        var siege = player.Get<SiegeFile>();
        // Joining again is harmless: the answer carries the pet and the heroes still waiting, so a
        // returning player sees the attack under way. Life isn't checked here but in Fight.
        siege.HasJoined = true;
        return new(0, boss.Told(player.Realm), new(siege.Riders.Heroes.ConvertAll(Told)), siege.Pet, siege.Waiting);
    }

    /// <summary>The player is no longer told of the fight. An attack under way goes on.</summary>
    [Handles]
    internal static GS2GC_026_006_RetQuitWorldBossHunting Quit(GC2GS_026_006_ReqQuitWorldBossHunting request, Player player)
    {
        player.Get<SiegeFile>().HasJoined = false;
        return new(0);
    }

    [Handles]
    internal static GS2GC_026_003_RetChooseFightingPet Choose(GC2GS_026_003_ReqChooseFightingPet request, Player player)
    {
        var (boss, siege) = Fight(player);
        Refusal.Unless(siege.Pet == 0, HasPet);
        Refusal.Unless(player.Pet(request.petId) != null, Refusal.NotOwned);
        // Refused only when both parts match. The boss's owner may bring another pet, and another
        // player may bring one with the same id.
        Refusal.Unless((boss.Owner.Cid, boss.Owner.Pet) != (player.Cid, request.petId), OwnPet);
        siege.Pet = request.petId;
        return new(0, siege.Pet);
    }

    /// <summary>
    /// Strictly greater, so a client that last saw serial 7 gets 8 and later.
    /// </summary>
    [Handles]
    internal static GS2GC_026_004_RetAttackList Others(GC2GS_026_004_ReqAttackList request, Player player) =>
        new(WorldBoss.Of(player).Hits.FindAll(hit => hit.attackSerail > request.lastSerial));

    [Handles]
    internal static GS2GC_026_005_RetAttackBoss Attack(GC2GS_026_005_ReqAttackBoss request, Player player)
    {
        var (_, siege) = Fight(player);
        siege.Riders.Check(player, request.heroList);
        // A copy, since Hit removes heroes from its head. It is set after the check, so a refused
        // list leaves nobody waiting.
        siege.Waiting = [.. request.heroList];
        player.Record(ERecordValueType.HUNTING_WORLD_BOSS);
        // The first arrow also waits its turn: five heroes need 5 * 1200 = 6000 ms until the last
        // has shot.
        player.After(HitEveryMs, new ArrowDue());
        return new(0);
    }

    /// <summary>
    /// Doesn't go through Fight, which would refuse it: heroes are still waiting, and the player
    /// may have quit.
    /// </summary>
    [On]
    internal static void Hit(Player player, ArrowDue due)
    {
        var boss = WorldBoss.Of(player);
        var siege = player.Get<SiegeFile>();
        // The boss may have died by another's hand since the last arrow. Those who shot are paid
        // for, and those still waiting are never passed to Spend.
        if (boss.Life == 0 || siege.Waiting is not [var heroId, ..])
        {
            player.EndAttack(isKill: false);
            return;
        }
        var pet = player.Pet(siege.Pet);
        var bonus = pet == null ? 0 : player.Tables.PetBonus(pet.petId, pet.level, boss.Owner.Pet);
        // Multiplies before dividing, so that the bonus isn't rounded away: power 1000 with a
        // bonus of half Pets.Whole gives 1500. Even the weakest hero strikes for 1. What counts
        // towards Dealt is the figure Take returns, not the one passed in.
        var damage = boss.Take(
            player.ToPerson(),
            siege.Pet,
            Math.Max(1, player.Hero(heroId).power * (Pets.Whole + bonus) / Pets.Whole),
            bonus);
        siege.Waiting.RemoveAt(0);
        siege.Done.Add(siege.Riders.Spend(heroId).heroId);
        siege.Dealt += damage;
        player.Push(new GS2GC_026_054_OnOneHeroAttackBoss(heroId, damage, boss.Life, bonus));
        // Death is tested before the empty list, so a last hero who kills isn't reported as an
        // attack without a kill. In that case Hit leaves the rest to Fall and schedules nothing
        // more.
        if (boss.Life == 0)
            boss.Fall(player.ToPerson(), new(player.Cid, siege.Pet, pet?.name ?? ""), player.Clock.NowMs);
        else if (siege.Waiting.Count == 0)
            player.EndAttack(isKill: false);
        else
            player.After(HitEveryMs, due);
    }

    [Handles]
    internal static GS2GC_026_007_RetReliveHero Recover(GC2GS_026_007_ReqReliveHero request, Player player)
    {
        var general = player.Tables.general!;
        // Going through Fight means heroes recover only between attacks, while the boss lives and
        // the hours are open.
        var hero = Fight(player)
            .Siege.Riders.Recover(
                player,
                request.heroId,
                general.hunting_world_boss_hero_attack_count,
                general.hunting_world_boss_hero_recover_cost);
        player.Push(new GS2GC_026_051_OnWorldBossHeroUpdated([Told(hero)]));
        return new(0, hero.heroId);
    }

    [Handles] internal static GS2GC_026_008_RetWorldBossKillLog Kills(GC2GS_026_008_ReqWorldBossKillLog request, Player player) =>
        new(WorldBoss.Of(player).Kills);

    [Command("leaves their world boss so much life, and keeps the realm's people off it for so many seconds")]
    internal static void Wound(Player player, long life, int seconds)
    {
        var boss = WorldBoss.Of(player);
        Refusal.Unless(life > 0 && boss.Life > 0);
        // Can only lower life, and never to 0, as the check above wants a positive number.
        // Likewise the ban is only lengthened: 30 seconds asked with 45 left keeps the 45.
        boss.Life = Math.Min(life, boss.Life);
        boss.StruckUntilMs = Math.Max(boss.StruckUntilMs, player.Clock.NowMs + seconds * Period.Second);
    }

    /// <summary>For a player who stands before a living boss with no attack under way.</summary>
    static (WorldBoss Boss, SiegeFile Siege) Fight(Player player)
    {
        var boss = WorldBoss.Of(player);
        var siege = player.Get<SiegeFile>();
        // The order decides which reason the client gets: a player who hasn't joined hears
        // NotJoined even if the boss is dead.
        Refusal.Unless(WorldBoss.Hours.IsOpen(player.Clock), HuntingRules.Closed);
        Refusal.Unless(siege.HasJoined, NotJoined);
        Refusal.Unless(boss.Life > 0, Dead);
        Refusal.Unless(siege.Waiting.Count == 0, Busy);
        return (boss, siege);
    }

    static Common_WorldBossHeroInfo Told(Common_HuntingBossHeroInfo hero) => new(hero.heroId, (short)hero.attackCount, hero.canAttack);
}
