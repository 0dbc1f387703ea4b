/*
 * Runs the four kinds of fight that a player can start. Each handler checks the team and the rival
 * first, sends its answer, takes the price, and lets Attack do the fighting, scoring, rewarding
 * and counting. What differs is who may be fought: the offered opponent, somebody wanted or
 * challenged last, a foe with an open grudge, or any valid rival. Streaks and the last challenge
 * live in ArenaFile, and the wins of the day over each rival in ArenaDay.
 */
using Realm.Features.Heroes;

namespace Realm.Features.Arena;

/// <summary>The four ways to a fight. Each is answered before the fight is told, since the answer lifts the client's mask.</summary>
static class DuelRules
{
    [Reason] const int NoTeam = 14405, NotWanted = 14406, NoGrudge = 14407, NoSeries = 14408;
    const int MostInSeries = 5;
    [Ref("reward")] const long Victory = 4401, Defeat = 4402;

    [Handles]
    internal static void Ranked(GC2GS_021_002_ReqBeginArenaFight request, Player player)
    {
        var heroes = Team(player, request.heroIds);
        var general = player.Tables.general!;
        var rival = player.Rival(player.Opponent().cid);
        player.Push(new GS2GC_021_002_RetBeginArenaFight(0));
        // Free attacks are used up before items, and each sort has its own counter. With a limit
        // of 5, the counts 0 to 4 are free and the next attack costs an item.
        var isFree = player.Param(EPlayerParam.ARENA_FREE_ATTACK_COUNT) < general.arena_max_free_attack_time;
        if (!isFree)
            player.Pay(new CommonCostItem(general.arena_attack_item, 1));
        player.AddParam(isFree ? EPlayerParam.ARENA_FREE_ATTACK_COUNT : EPlayerParam.ARENA_ITEM_ATTACK_COUNT);
        player.Show(Attack(player, rival, heroes, EArenaFightingType.RANK));
        // Naming the rival who was just fought matches the stored offer, which makes Opponent draw
        // somebody else.
        player.Push(new GS2GC_021_053_OnFightOpponentChged(player.Opponent(fought: rival.Cid)));
    }

    [Handles]
    internal static void Challenge(GC2GS_021_003_ReqBeginChallegeFight request, Player player)
    {
        var heroes = Team(player, request.heroIds);
        var general = player.Tables.general!;
        var file = player.Get<ArenaFile>();
        var rival = player.Rival(request.targetCid);
        // Whoever was challenged last can be challenged again even after leaving the board.
        Refusal.Unless(rival.Cid == file.Challenged || player.Wanted().Exists(one => one.attackerId == rival.Cid), NotWanted);
        Refusal.Unless(request.repeatNum is >= 1 and <= MostInSeries);
        // A single fight needs neither grade nor time. A series needs the grade and enough of the
        // season left before its end.
        Refusal.Unless(request.repeatNum == 1 || player.ToPerson().ArenaGrade() >= general.arena_multiple_challenge_grade
            && ArenaSeason.EndMs - player.Realm.SeasonAgeMs() >= general.arena_settlement_before_seconds * Period.Second, NoSeries);
        player.Push(new GS2GC_021_003_RetBeginChallegeFight(0));
        player.Pay(new CommonCostItem(general.arena_challenge_item, request.repeatNum));
        // ToList runs the fights here, once and in order; a lazy sequence would fight again each
        // time it was read. Each win raises the day's count, so later wins of the same series are
        // worth less.
        var battles = Enumerable.Range(0, request.repeatNum)
            .Select(_ => Attack(player, rival, heroes, EArenaFightingType.CHALLEGE))
            .ToList();
        if (battles is [var only])
            player.Show(only);
        else
            player.Push(Summary(rival, battles));
        // The file must be written before the push, because LastChallenge reads it back. Of a
        // series, the kills of the last fight are kept.
        file.Challenged = rival.Cid;
        file.ChallengedAt = player.Realm.NowSeconds();
        file.ChallengeKills = battles[^1].result.killedNum;
        player.Push(new GS2GC_021_057_OnLastChallegeChged(player.LastChallenge()));
    }

    [Handles]
    internal static void Revenge(GC2GS_021_004_ReqBeginRevengeFight request, Player player)
    {
        var heroes = Team(player, request.heroIds);
        var file = player.Get<ArenaFile>();
        var rival = player.Rival(request.targtCid);
        // Removing the foe is both the check and the price of the grudge: it allows one revenge,
        // won or lost, until the rival earns another entry.
        Refusal.Unless(file.Foes.RemoveAll(foe => foe.cid == rival.Cid) > 0, NoGrudge);
        player.Push(new GS2GC_021_004_RetBeginRevengeFight(0));
        player.Pay(new CommonCostItem(player.Tables.general!.arena_revenge_item, 1));
        player.Show(Attack(player, rival, heroes, EArenaFightingType.REVENGE));
        // Marks all records of this attacker, and the or keeps marks that were set before.
        file.Defences.ForEach(record => record.is_revenged |= record.attackerCid == rival.Cid);
        player.Push(new GS2GC_021_058_OnArenaRevenged(rival.Cid));
        player.Push(new GS2GC_021_060_OnRemoveFoe(rival.Cid));
    }

    [Handles]
    internal static void Chase(GC2GS_021_005_ReqBeginChaseFight request, Player player)
    {
        var heroes = Team(player, request.heroIds);
        // No list is consulted here, so any cid that Rival accepts will do.
        var rival = player.Rival(request.targetId);
        player.Push(new GS2GC_021_005_RetBeginChaseFight(0));
        player.Pay(new CommonCostItem(player.Tables.general!.arena_hunt_down_item, 1));
        player.Show(Attack(player, rival, heroes, EArenaFightingType.CHASE));
    }

    static List<Common_HeroInfo> Team(Player player, List<long> ids)
    {
        Refusal.Unless(player.ToPerson().Competes(), Refusal.NotYet);
        player.NeedCompetition();
        // Counting the distinct ids as well keeps one hero from filling two places.
        Refusal.Unless(ids.Count == Match.Rank && ids.Distinct().Count() == Match.Rank, NoTeam);
        var heroes = ids.ConvertAll(id => player.Hero(id));
        Refusal.Unless(heroes.TrueForAll(hero => hero.level >= player.Tables.general!.arena_attack_min_lv), NoTeam);
        return heroes;
    }

    static FullBattle Attack(Player player, Person rival, List<Common_HeroInfo> heroes, EArenaFightingType kind)
    {
        var self = player.ToPerson();
        var file = player.Get<ArenaFile>();
        var today = player.Get<ArenaDay>().Wins;
        var battle = self.Fight(rival, player.Dice, heroes);
        var result = battle.result;
        // Score must run before the win is counted below, since Attenuation reads the same count.
        // So the first win of the day over a rival loses nothing for repetition, and the second is
        // reduced for one win.
        battle.Score(self, rival);
        // They are shown when the replay is over.
        result.itemList = player.AddReward(result.isWin ? Victory : Defeat);
        player.Record(ERecordValueType.ARENA_FIGHT);
        // The record takes in the kills of the fight that ends a streak. With 7 kills so far, a
        // defeat with 3 more gives 10 for the record, and then wins and kills start from 0.
        file.MostKills = Math.Max(file.MostKills, file.Kills + result.killedNum);
        (file.Wins, file.Kills) = result.isWin ? (file.Wins + 1, file.Kills + result.killedNum) : (0, 0);
        if (result.isWin)
            today[rival.Cid] = today.GetValueOrDefault(rival.Cid) + 1;
        // The streak already includes this fight, because file.Wins was updated above.
        self.Proclaim(rival, battle, kind, file.Wins);
        return battle;
    }

    static GS2GC_021_066_OnArenaMultiBattleResult Summary(Person rival, List<FullBattle> battles)
    {
        // Needs at least one battle. Line-ups and scores come from the first, whose cards were
        // made before the series moved any score.
        var first = battles[0];
        var lineups = battles[0].rounds[0].initData;
        var briefs = battles.Select(static (one, at) => new Common_ArenaResultBrief(
            one.result.isWin,
            at + 1,
            one.result.killedNum,
            one.fighters[0].grade,
            one.fighters[1].grade,
            one.result.ourScoreChg,
            one.result.otherScoreChg,
            one.result.reducePercent,
            one.result.itemList));
        return new(
            rival.Cid,
            rival.Name,
            rival.Icon,
            rival.IconFrame,
            [.. briefs],
            first.fighters[0].score,
            first.fighters[1].score,
            first.enemyHeroNum,
            lineups.ourHeroes.ConvertAll(static hero => hero.heroRefId),
            lineups.enemyHeroes.ConvertAll(static hero => hero.heroRefId));
    }
}
