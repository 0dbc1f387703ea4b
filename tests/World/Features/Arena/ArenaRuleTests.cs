/*
 * Plays the arena and wine rules through requests and judges them by answers, pushed messages and
 * the player's own values. Each test calls Begin first, because it fills _player and prepares the
 * squad that the helpers send into fights. Heard collects what the realm sends, so it is cleared
 * just before a step whose message order matters. Time moves only through the clock or a command,
 * and after a restart _player is taken anew from Enter.
 */
using Protocol;
using Realm.Core;
using Realm.Shared;

namespace Tests.Features.Arena;

public sealed class ArenaRuleTests : RuleTest
{
    const long Letter = 6001;

    Player _player = null!;

    /// <summary>
    /// Takes the ids of the first four rows of the hero table, so tests can cut the list to three,
    /// double an entry or slip in a foreign id.
    /// </summary>
    List<long> Four => [.. Realm.Tables.heroRefCore.makeNewAllRefList().Take(4).Select(static row => row.id)];

    /// <summary>
    /// Sends each line as its own request, in the order given, and drops the answers; what a
    /// command achieved shows only in the later checks.
    /// </summary>
    void Order(params string[] lines) =>
        Array.ForEach(lines, words => Ask<GS2GC_004_002_RetGmCommand>(new GC2GS_004_002_ReqGmCommand(words)));
    GS2GC_021_001_RetArenaInfo Info() => Ask<GS2GC_021_001_RetArenaInfo>(new GC2GS_021_001_ReqAreanInfo());
    Common_ArenaSeasonInfo Season() => Ask<GS2GC_021_014_RetSeasonInfo>(new GC2GS_021_014_ReqSeasonInfo()).seasonInfo;
    List<Common_ArenaSuperKill> Wanted() => Ask<GS2GC_021_012_RetSuperKillList>(new GC2GS_021_012_ReqSuperKillList()).superKillList;
    List<Common_WineInfo> Wines() => Ask<GS2GC_047_001_RetWineList>(new GC2GS_047_001_ReqWineList()).wineList;
    int Ranked(List<long> heroes) => Ask<GS2GC_021_002_RetBeginArenaFight>(new GC2GS_021_002_ReqBeginArenaFight(heroes)).errCode;
    int Challenge(long cid, int times) =>
        Ask<GS2GC_021_003_RetBeginChallegeFight>(new GC2GS_021_003_ReqBeginChallegeFight(cid, Four, times)).errCode;
    int Revenge(long cid) => Ask<GS2GC_021_004_RetBeginRevengeFight>(new GC2GS_021_004_ReqBeginRevengeFight(cid, Four)).errCode;
    int Take(int grade) => Ask<GS2GC_021_018_RetTakeGradeReward>(new GC2GS_021_018_ReqTakeGradeReward(grade)).errCode;
    GS2GC_047_005_retBuyWine Buy(bool isTen) => Ask<GS2GC_047_005_retBuyWine>(new GC2GS_047_005_ReqBuyWine(isTen));

    /// <summary>
    /// Must run before anything that reads _player. Level 14 is also the least level that the
    /// series test asks of a stranger.
    /// </summary>
    void Begin(int heroLevel)
    {
        _player = Enter();
        // The season test later expects this name as that of the champion.
        Realm.Turns.Try("a name", () => _player.File().Name = "Lin");
        Order("param LEVEL 14", $"squad {heroLevel}", "dice 3");
    }

    [Fact]
    public void Four_heroes_of_level_ten_can_win_and_the_answer_comes_before_the_score_the_fight_and_the_next_opponent()
    {
        Begin(heroLevel: 10);
        var first = Info().opponent;
        // Asking again must not draw another opponent; only a fight brings the next one.
        Assert.Equal(first.cid, Info().opponent.cid);
        // Three heroes and a doubled hero get the same code, since both leave fewer than four
        // different ones. The id 999 fails for another reason: the player does not own it.
        Assert.Equal([14405, 14405, Refusal.NotOwned], [Ranked(Four[..3]), Ranked([.. Four[..3], Four[0]]), Ranked([.. Four[..3], 999])]);
        // Drops the earlier answers, so that index 0 below is the answer to the fight itself.
        Heard.Clear();

        Assert.Equal(0, Ranked(Four));

        var next = Assert.Single(Pushes<GS2GC_021_053_OnFightOpponentChged>());
        Assert.IsType<GS2GC_021_002_RetBeginArenaFight>(Heard[0]);
        // The result of the fight must come directly before the next opponent, with no other
        // message between them.
        Assert.IsType<GS2GC_021_064_OnArenaBattleResult>(Heard[Heard.IndexOf(next) - 1]);
        Assert.Empty(Pushes<GS2GC_003_050_OnGainItemList>());
        Assert.NotEqual(first.cid, next.opponent.cid);
        Assert.Equal([0, 0], [Ranked(Four), Ranked(Four)]);
        Assert.True(_player.Param(EPlayerParam.ARENA_SCORE) > 0);
        // Pays away whatever letters the player holds, so the fourth fight fails for want of them.
        // That refusal leaves the record at three, the number of fights that succeeded.
        Realm.Turns.Try("no letters", () => _player.Pay(EItemType.BAG_ITEM, Letter, _player.Has(EItemType.BAG_ITEM, Letter)));
        Assert.Equal(Refusal.TooLittle, Ranked(Four));
        Assert.Equal(3, _player.Recorded(ERecordValueType.ARENA_FIGHT));
        Order("squad 9", "time +1d");
        // Four different heroes at level nine are refused with the same code as a squad that is
        // too small.
        Assert.Equal(14405, Ranked(Four));
    }

    [Fact]
    public void A_series_needs_its_grade_and_each_fight_is_attenuated_as_was_told()
    {
        Begin(heroLevel: 150);
        Order($"give BAG_ITEM {Letter} 3");
        // Picks the entry with the lowest score on the wanted list; the stranger below must be on
        // none of its lines.
        var target = Wanted().MinBy(static one => one.attackerScore)!.attackerId;
        var stranger = Realm.People.Of(_player.Server)
            .First(one => one.Level >= 14 && !Wanted().Exists(line => line.attackerId == one.Cid))
            .Cid;
        // Four refusals in turn: a series of three before the score allows it, someone who is not
        // on the list, the player himself, and a series of zero fights.
        Assert.Equal(
            [14408, 14406, 14403, Refusal.Senseless],
            [Challenge(target, 3), Challenge(stranger, 1), Challenge(_player.Cid, 1), Challenge(target, 0)]);
        // A score of 310 opens the series that was refused above, and is the base for the sum
        // checked further down.
        Order("param ARENA_SCORE 310");
        var told = Ask<GS2GC_021_019_retFightReduceInfo>(
            new GC2GS_021_019_ReqFightReduceInfo(EArenaFightingType.CHALLEGE, target)).reduceInfo.totalReduce;
        Assert.True(told > 0);
        Assert.Equal(told, Wanted().Find(one => one.attackerId == target)!.reduceInfo.totalReduce);

        Assert.Equal(0, Challenge(target, 3));

        var fights = Assert.Single(Pushes<GS2GC_021_066_OnArenaMultiBattleResult>()).resultList;
        Assert.Equal(told, fights[0].reducePercent);
        // Three fights make two neighbouring pairs, hence two values. Each fight is reduced by at
        // least 2000 more than the one before and brings less score, so the third stands at least
        // 4000 above the figure told beforehand.
        Assert.Equal(
            [true, true],
            fights.Zip(fights.Skip(1), static (one, next) =>
                next.reducePercent >= one.reducePercent + 2000 && next.myScoreChg < one.myScoreChg));
        Assert.Equal(310 + fights.Sum(static one => one.myScoreChg), _player.Param(EPlayerParam.ARENA_SCORE));
        // What is left equals the letters won in the fights, so the three given above were spent,
        // one for each fight.
        Assert.Equal(
            fights.SelectMany(static one => one.itemList).Where(static item => item.subId == Letter).Sum(static item => item.count),
            _player.Has(EItemType.BAG_ITEM, Letter));
        // Three fights at 2000 each make the 6000 that the last challenge now carries.
        Assert.Equal(
            (target, 6000),
            Pushes<GS2GC_021_057_OnLastChallegeChged>()
                .Select(static push => (push.lastChallege.cid, push.lastChallege.reduceInfo.killReduce))
                .Single());
    }

    [Fact]
    public void People_attack_who_is_away_and_each_foe_can_be_paid_back_once()
    {
        Begin(heroLevel: 20);
        Order("give BAG_ITEM 6002 2");
        Info();
        // The player is away for six hours of realm time, in which the attacks happen; entering
        // again yields a new player object.
        Restart();
        Realm.Clock.MoveOn(6 * Period.Hour);
        _player = Enter();

        var attack = Ask<GS2GC_021_009_RetDefenceList>(new GC2GS_021_009_ReqDefenceList()).defenceList[0];
        Assert.True(_player.Param(EPlayerParam.ARENA_NEW_DEFENCE_COUNT) > 0);
        // The elements are evaluated from left to right, so the first revenge succeeds and the
        // second meets the mark it left.
        Assert.Equal([0, 14407], [Revenge(attack.attackerCid), Revenge(attack.attackerCid)]);
        Assert.True(Ask<GS2GC_021_009_RetDefenceList>(new GC2GS_021_009_ReqDefenceList()).defenceList[0].is_revenged);
        // Two attempts, but a single removal: the refused one must not announce the foe again.
        Assert.Equal(attack.attackerCid, Assert.Single(Pushes<GS2GC_021_060_OnRemoveFoe>()).cid);
    }

    [Fact]
    public void A_season_is_settled_once_and_keeps_its_champion()
    {
        Begin(heroLevel: 10);
        Order("param ARENA_SCORE 9000", "param ARENA_HAS_VIEW_KILL_TOP 1", "give CURRENCY 8 30");
        Assert.Equal([0, 14402], [Take(8), Take(8)]);
        var running = Season();
        // A negative time to the start means that the season has already begun.
        Assert.True(running is { time2StartMS: < 0, time2EndMS: > 0 });

        // Lands between the end and the close of the season, where fights and wine purchases are
        // both refused.
        Order("time +190h");
        Assert.True(Pushes<GS2GC_021_065_OnSeasonUpdated>()[^1].seasonInfo is { time2EndMS: <= 0, time2CloseMS: > 0 });
        Assert.Equal([14401, 14411], [Ranked(Four), Buy(isTen: false).errCode]);
        // With 192 hours passed in all, the season is closed and the countdown to the next start
        // runs.
        Order("time +2h");
        Assert.True(Season() is { time2CloseMS: <= 0, time2StartMS: > 0 });
        Assert.Single(Pushes<GS2GC_021_067_OnRemoveAllFoe>());
        Restart();
        Realm.Clock.MoveOn(2 * Period.Day);
        _player = Enter();

        Assert.Equal(running.seasonNo + 1, Season().seasonNo);
        // Exactly one such letter shows that the restart did not settle the season a second time.
        Assert.Single(_player.Mails(), static letter => letter.Row == 4401);
        // The grades below the eighth, which alone was claimed.
        Assert.Equal(3030, _player.Mails().Single(static letter => letter.Row == 4402).Attached
            .Single(static item => item is { itemType: (int)EItemType.CURRENCY, subId: (long)ECurrency.ARENA_GEM }).count);
        Assert.Equal(
            [0, 0, 0],
            new[] { EPlayerParam.ARENA_SCORE, EPlayerParam.GRADE_REWARD_FLAG, EPlayerParam.ARENA_HAS_VIEW_KILL_TOP }.Select(one =>
                _player.Param(one)));
        // The score is back at zero, so the grade claimed last season is out of reach again rather
        // than already taken.
        Assert.Equal(Refusal.NotYet, Take(8));
        Assert.True(Ask<GS2GC_021_020_retRecentSeasonTopInfo>(new GC2GS_021_020_ReqRecentSeasonTopInfo(ERankID.ARENA_SCORE))
            is { championName: "Lin", championScore: 9000, championGrade: 8, myRank: 1 });
        Assert.Equal(
            [4, 3],
            Ask<GS2GC_021_017_RetChampionList>(new GC2GS_021_017_ReqChampionkList(2, 2)).rankList.Select(static one => one.seasonNo));
    }

    [Fact]
    public void Every_tenth_wine_is_fine_and_combining_frees_the_slot_that_it_empties()
    {
        Begin(heroLevel: 10);
        Order("give CURRENCY 8 300", "pour 4", "pour 4", "pour 4", "pour 15");
        // Each pair names the slot first and then the wine: the fourth wine poured, of kind 15, is
        // later found in slot 3.
        Assert.Equal(0, Ask<GS2GC_047_006_retUpdateSlots>(new GC2GS_047_006_ReqUpdateSlots([new(1, 1), new(3, 4)])).errCode);
        // One wine may not stand in two slots at once.
        Assert.NotEqual(0, Ask<GS2GC_047_006_retUpdateSlots>(new GC2GS_047_006_ReqUpdateSlots([new(1, 2), new(2, 2)])).errCode);
        // Kind 15 cannot be raised further. Three wines of kind 4 become one of kind 5, after
        // which none is left for the second try. The new wine has slot 0, although one of those
        // used up stood in slot 1.
        Assert.Equal(
            [14413, 0, 14412],
            new[] { 15, 4, 4 }.Select(kind => Ask<GS2GC_047_002_RetCombineWine>(new GC2GS_047_002_ReqCombineWine(kind)).errCode));
        Assert.Equal([(15, 3), (5, 0)], Wines().Select(static wine => (wine.wineId, wine.slotId)));

        // One wine bought beforehand shifts the count, so the tenth falls on the ninth of the next
        // ten, which is index 8 below. Eleven wines leave the counter at 1 and use up the 300
        // gems.
        Buy(isTen: false);
        Heard.Clear();
        var ten = Buy(isTen: true);

        // Only updates that arrive before the answer count, and they must follow the order of its
        // id list.
        var told = Heard.TakeWhile(message => message != ten)
            .OfType<GS2GC_047_050_OnWineUpdated>()
            .Select(static push => push.wineInfo)
            .ToList();
        Assert.Equal(ten.newWineUniqueIdList, told.Select(static wine => wine.wineUniqueId));
        Assert.True(told[8].wineId % 10 >= 3);
        Assert.Equal((1, 0), (_player.Param(EPlayerParam.DRAW_WINE_COUNT), _player.Has(ECurrency.ARENA_GEM)));
        var talk = Ask<GS2GC_047_007_retWineMarqueeList>(new GC2GS_047_007_ReqWineMarqueeList(0)).marqueeList;
        // Asking from the last serial but one returns just the final line, so the given serial
        // itself is excluded.
        Assert.Equal(
            [talk[^1].serialId],
            Ask<GS2GC_047_007_retWineMarqueeList>(new GC2GS_047_007_ReqWineMarqueeList(talk[^2].serialId))
                .marqueeList.Select(static line => line.serialId));
    }
}
