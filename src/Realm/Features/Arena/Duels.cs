/*
 * Turns a fight into consequences. Fight only computes a battle; Score must follow it to move both
 * scores, fill in the result and, if the rival is a player, record the defence through Remember.
 * Players in DuelRules and ambushers in Contenders go through the same two calls, while fights
 * staged for the board stop after the first. Attenuation lowers what a player's victory is worth,
 * by grade and by the wins of the day.
 */
using Realm.Features.Heroes;

namespace Realm.Features.Arena;

/// <summary>What a fight does to both sides. All heroes of the rival defend.</summary>
static class Duels
{
    const int Whole = Chance.Always, ForEachLowerGrade = 1500, ForEachWinToday = 2000;
    const int Win = 18, Loss = 5, MostDefences = 30;

    /// <summary>Nothing is gained or lost by it yet.</summary>
    /// <param name="heroes">The best, if none are named.</param>
    public static FullBattle Fight(this Person attacker, Person rival, Random dice, IEnumerable<Common_HeroInfo>? heroes = null) =>
        Match.Fight(
            attacker.Realm.Tables,
            new(Card(attacker), [.. heroes ?? attacker.Heroes().OrderByDescending(static hero => hero.power)]),
            new(Card(rival), rival.Heroes()),
            attacker.Player?.CarriedWines() ?? [],
            dice.Next());

    public static void Show(this Player player, FullBattle battle) =>
        player.Push(new GS2GC_021_064_OnArenaBattleResult(SevenZipTransition.Encoder(player.Tongue.Pack(battle))));

    /// <summary>How much less a victory counts over somebody of a lower grade, or over one who was beaten today already.</summary>
    public static Common_FightReduceInfo Attenuation(this Player player, Person rival)
    {
        // An attacker two grades higher who has won twice today gets 3000 + 4000 = 7000, before
        // the cap at Whole. A rival of equal or higher grade adds nothing, as the clamp stops at
        // 0.
        var grade = Math.Clamp(ForEachLowerGrade * (player.ToPerson().ArenaGrade() - rival.ArenaGrade()), 0, Whole);
        var wins = Math.Min(ForEachWinToday * player.Get<ArenaDay>().Wins.GetValueOrDefault(rival.Cid), Whole);
        return new(Math.Min(grade + wins, Whole), grade, wins);
    }

    /// <summary>Moves both scores and writes that into the result. A player who was attacked learns of it.</summary>
    public static void Score(this FullBattle battle, Person attacker, Person rival)
    {
        var result = battle.result;
        // Only players are slowed down; for the realm's own people the reduction is 0.
        result.reducePercent = (int)(attacker.Player?.Attenuation(rival).totalReduce ?? 0);
        // With 5 kills against a rival 250 points ahead and no reduction, this is 18 + 5 + 10 =
        // 33. The lead adds at most 18, and a rival who is behind takes nothing away.
        var gain =
            (Win + result.killedNum + Math.Clamp((rival.ArenaScore() - attacker.ArenaScore()) / 25, 0, Win))
            * (Whole - result.reducePercent)
            / Whole;
        // The gain was fixed above from both old scores, so the order of these two calls doesn't
        // change it. On a gain of 33 the rival is charged 33 / 5, cut to 6. A lost attack moves 5
        // each way, whatever the gain.
        result.otherScoreChg = rival.AddArenaScore(result.isWin ? -gain / 5 : Loss);
        result.ourScoreChg = attacker.AddArenaScore(result.isWin ? gain : -Loss);
        if (rival.Player is { } defender)
            Remember(defender, attacker, battle);
    }

    public static int NowSeconds(this LocalRealm realm) => (int)(realm.Clock.NowMs / Period.Second);

    static ArenaFigherInfo Card(Person person) =>
        new(person.Cid, person.Icon, person.IconFrame, person.VipLevel, person.Name, person.ArenaScore(), person.ArenaGrade());

    static void Remember(Player player, Person attacker, FullBattle battle)
    {
        var file = player.Get<ArenaFile>();
        var result = battle.result;
        var now = player.Realm.NowSeconds();
        // The number grows with each defence, and the ambushes in Contenders take their dice from
        // it.
        var record = new Common_ArenaDefenceRecord(
            ++file.LastDefence,
            attacker.Cid,
            battle.rounds[0].initData.ourHeroes[0].heroRefId,
            attacker.Name,
            now,
            result.otherScoreChg,
            result.killedNum,
            false,
            attacker.Icon,
            attacker.IconFrame,
            attacker.VipLevel);
        file.Defences = [record, .. file.Defences.Take(MostDefences - 1)];
        player.Push(new GS2GC_021_055_OnAddNewDefenceRecord(record));
        player.AddParam(EPlayerParam.ARENA_NEW_DEFENCE_COUNT);
        // Kills alone make a foe, so an attacker who lost can become one too.
        if (result.killedNum < player.Tables.general!.arena_revenge_need_kill)
            return;
        // A known foe moves to the front instead of appearing twice, and the client is told of an
        // update rather than a new entry.
        var isKnown = file.Foes.RemoveAll(foe => foe.cid == attacker.Cid) > 0;
        file.Foes.Insert(0, attacker.AsFoe(now));
        player.Push(isKnown ? new GS2GC_021_063_OnFoeUpdated(file.Foes[0]) : new GS2GC_021_059_OnAddNewFoe(file.Foes[0]));
    }
}
