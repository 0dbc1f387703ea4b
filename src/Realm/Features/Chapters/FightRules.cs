/*
 * Settles campaign fights at the player's current point, where an army costs soldiers and a boss
 * loses life to a hero's power. PointToFight refuses a wrong fight before anything is spent;
 * Charge or Duel then change the battle kept in the campaign, and Win rewards, advances and raises
 * PointWon. Fight strikes one blow, PushOn repeats won charges, and Relive sells a spent hero
 * another duel. Since Win moves the current point on, what is needed of the old one must be read
 * before it.
 */
using Realm.Features.Heroes;

namespace Realm.Features.Chapters;

/// <summary>Armies are beaten with soldiers, bosses by heroes whose power is their damage.</summary>
static class FightRules
{
    [Reason] const int AllPassed = 13302, WrongFight = 13303, HeroSpent = 13304, HeroFresh = 13305,
        NoMoreRelives = 13306, TooFewSoldiers = 13307;

    [Handles]
    internal static GS2GC_012_003_RetFight Fight(GC2GS_012_003_ReqFight request, Player player)
    {
        // Hero id 0 asks for a charge at an army, any other id for a duel with a boss.
        var point = player.PointToFight(request.heroId == 0 ? EChapterPointType.Army : EChapterPointType.Boss);
        var battle = player.Campaign();
        // Counted before the blow, so that the difference afterwards is the loss that Win reports;
        // a duel pays no soldiers.
        var soldiers = player.Has(ECurrency.SOLDIER);
        var isWin = request.heroId == 0 ? player.Charge() : player.Duel(request.heroId);
        // Filled before Win advances the campaign, so it shows the battle as this blow left it.
        var answer = new GS2GC_012_003_RetFight
        {
            isWin = isWin,
            bossLife = battle.boss_life,
            armyNum = battle.army_num,
            ourSoldierNum = player.Has(ECurrency.SOLDIER),
        };
        if (isWin)
            answer.itemList = player.Gather(() => answer.eventMiracle = player.Win(point, soldiers - answer.ourSoldierNum));
        else
            player.Push(new GS2GC_012_052_OnEnemyValueChged(battle.army_num, battle.boss_life));
        return answer;
    }

    /// <summary>Up to the boss, or to the first army that the player can't pay for.</summary>
    [Handles]
    internal static GS2GC_012_005_RetAutoFight PushOn(GC2GS_012_005_ReqAutoFight request, Player player)
    {
        var first = player.PointToFight(EChapterPointType.Army);
        // Without this check, a player too weak for the first army would get an empty success
        // instead of a refusal.
        Refusal.Unless(player.CanWin(), TooFewSoldiers);
        var answer = new GS2GC_012_005_RetAutoFight { oldChapterPoint = first.id };
        answer.itemList = player.Gather(() =>
        {
            // The test must stay lazy: CanWin looks at the player's current point, which the Win
            // of the round before has just moved. It also relies on PointsAfter and Advance going
            // in the same order.
            foreach (var point in player.Tables.PointsAfter(first)
                .Prepend(first)
                .TakeWhile(point => point.type == EChapterPointType.Army && player.CanWin()))
            {
                var soldiers = player.Has(ECurrency.SOLDIER);
                player.Charge();
                var lost = soldiers - player.Has(ECurrency.SOLDIER);
                answer.loseArmyNum += lost;
                if (player.Win(point, lost) is { miracleId: > 0 } miracle)
                {
                    // One miracle is answered for the whole run, with the latest id and the
                    // amounts added up: 5 so far and 3 now make 8.
                    miracle.value = [miracle.value.FirstOrDefault() + answer.eventMiracle.value.FirstOrDefault()];
                    answer.eventMiracle = miracle;
                }
            }
        });
        answer.newChapterPoint = player.Campaign().curPointId;
        return answer;
    }

    [Handles]
    internal static GS2GC_012_002_RetReliveHero Relive(GC2GS_012_002_ReqReliveHero request, Player player)
    {
        var record = player.RecordOf(request.heroId);
        var general = player.Tables.general!;
        // A bought duel has to be fought before the next can be bought, so they don't pile up.
        Refusal.Unless(record.used_free_num >= general.chapter_free_max && record.can_attack_num == 0, HeroFresh);
        Refusal.Unless(record.total_relive_num < general.chapter_relive_max_num, NoMoreRelives);
        player.Pay(general.chapter_relive_item);
        record.total_relive_num++;
        record.can_attack_num++;
        player.Push(new GS2GC_012_051_OnHeroBattleRecordChged(record));
        return new(0);
    }

    static ChapterPointRefObj PointToFight(this Player player, EChapterPointType kind)
    {
        Refusal.Unless(!player.Campaign().isAllPassed, AllPassed);
        Refusal.Unless(player.Point().type == kind, WrongFight);
        // A chapter with a story task before it opens only when the answers to PlotQuestOpen add
        // up to 0.
        Refusal.Unless(
            player.Chapter() is not { pre_story_task_id: > 0 and var quest } || player.Sum(new PlotQuestOpen(quest)) == 0,
            Refusal.NotYet);
        return player.Point();
    }

    /// <summary>
    /// Reckons with the enemies still standing, so earlier lost charges count.
    /// </summary>
    static long SoldierNeed(this Player player) =>
        player.Tables.calculBattleSoldierNeed(player.Point().army_str, player.Sum(EPlayerValueType.STR), player.Campaign().army_num, out _);

    /// <summary>
    /// Even a need of 0 takes one soldier, the one that a winner keeps.
    /// </summary>
    static bool CanWin(this Player player) => player.Has(ECurrency.SOLDIER) >= Math.Max(1, player.SoldierNeed());

    /// <summary>A winner keeps a soldier, for by that the client knows the victory. A loser wears the enemy down.</summary>
    static bool Charge(this Player player)
    {
        var battle = player.Campaign();
        var soldiers = player.Has(ECurrency.SOLDIER);
        var need = player.SoldierNeed();
        var isWin = player.CanWin();
        // With 100 soldiers and a need of 100, a winner pays 99. A loser pays all.
        player.Pay(ECurrency.SOLDIER, isWin ? Math.Min(need, soldiers - 1) : soldiers);
        // A loser fells the share of the need that was met: 30 soldiers where 100 are needed take
        // 300 of 1000 enemies. Int128 keeps the product from overflowing, and Max avoids dividing
        // by a need of 0.
        battle.army_num -= isWin ? battle.army_num : (long)((Int128)battle.army_num * soldiers / Math.Max(1, need));
        return isWin;
    }

    static bool Duel(this Player player, long heroId)
    {
        var battle = player.Campaign();
        var record = player.RecordOf(heroId);
        // Free duels go first, then bought ones. Without a general row the comparison is false, so
        // only bought ones count.
        if (record.used_free_num < player.Tables.general?.chapter_free_max)
            record.used_free_num++;
        else
            Refusal.Unless(record.can_attack_num-- > 0, HeroSpent);
        player.Push(new GS2GC_012_051_OnHeroBattleRecordChged(record));
        // The life left is kept, so several duels can bring a boss down.
        battle.boss_life = Math.Max(0, battle.boss_life - player.Hero(heroId).power);
        return battle.boss_life == 0;
    }

    static Common_EventMiracle Win(this Player player, ChapterPointRefObj point, long soldiersLost)
    {
        player.AddReward(point.reward_id);
        player.Advance();
        player.Record(ERecordValueType.PLAYER_WIN);
        var news = new PointWon(point, soldiersLost);
        // What its hearers give, they show themselves.
        player.Gather(() => player.Raise(news));
        // Read after Raise, since the hearers of the news may set it.
        return news.Miracle;
    }

    static Common_HeroBattleRecord RecordOf(this Player player, long heroId)
    {
        var records = player.Campaign().heroRecords;
        var id = player.Hero(heroId).heroId;
        // The first look adds an empty record to the campaign's list, so callers change the kept
        // counters in place.
        if (!records.Exists(record => record.heroId == id))
            records.Add(new(id, 0, 0, 0));
        return records.Find(record => record.heroId == id)!;
    }
}
