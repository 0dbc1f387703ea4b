/*
 * Builds made-up arena data from the reference tables, so that views can be shown without a
 * server's answer. The samples lean on each other: Target is the Opponent, several share Rewards,
 * and Step and Series borrow from BattleSamples. The tables must be loaded and long enough, since
 * most rows are taken by position.
 */
namespace Client.Features.Arena;

/// <summary>For views that ask no server.</summary>
public static class ArenaSamples
{
    const string Rival = "Wei Yunxi";

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;
    static List<HeroRefObj> Heroes => Tables.heroRefCore.makeNewAllRefList();

    /// <summary>
    /// Built anew at each read, so a view that changes its list leaves the other samples alone.
    /// </summary>
    public static List<CommonItemData> Rewards =>
    [
        new(EItemType.HERO_RES, (long)EHeroRes.TALENT_EXP, 40), new(EItemType.HERO_RES, (long)EHeroRes.SKILL_EXP, 15),
        new(EItemType.CURRENCY, (long)ECurrency.ARENA_GEM, 30), new(EItemType.CURRENCY, (long)ECurrency.CRYSTAL, 5),
        new(EItemType.BAG_ITEM, 6001, 2), new(EItemType.BAG_ITEM, 6002, 1),
    ];

    /// <summary>
    /// First and Last throw on an empty table, so both the actors and the fashions need a row.
    /// </summary>
    [Sample] internal static ArenaOpponentInfo Opponent() =>
        new(new(2, Rival, 1310, 7, 12, Tables.playerChooseActorRefCore.Keys.First(), Tables.playerFashionRefCore.Keys.Last()), 0);
    [Sample] internal static _IArenaBattleTargetInfo Target() => Opponent();
    [Sample] internal static ArenaChaseTargetInfo Chased() => new(new(0, 2, 0, Rival, 482_000, 7, 22, 1310, 12));
    [Sample] internal static ArenaOneKeyBattleInfo OneKey() =>
        new()
        {
            killNum = 6,
            totalNum = 7,
            scoreChg = 24,
            enemyScoreChg = -5,
            enemyScore = 1305,
            Rewards = Rewards,
        };
    [Sample] internal static Common_WineInfo Wine() => new(1, (int)Tables.arenaWineRefCore.refList[^1].id, 0, true);
    [Sample] internal static ArenaWineRefObj WineRow() => Tables.arenaWineRefCore.refList[^1];
    [Sample] internal static System.Numerics.Vector2 Touch() => new(270, 300);
    /// <summary>
    /// Needs at least three skill rows.
    /// </summary>
    [Sample] internal static ArenaSkillRefObj Skill() => Tables.arenaSkillRefCore.refList[2];

    /// <summary>
    /// The enemy is the fifth hero row, so a shorter hero table makes this throw.
    /// </summary>
    [Sample]
    internal static ArenaBattleInfo Step() => new()
    {
        isWin = true, killNum = 3, scoreChg = 12, Rewards = Rewards,
        playerHeroInfo = BattleSamples.Hero(), enemyHeroInfo = new(new(Heroes[4].id, 170, 38, 1, 8000, 8000, 0)),
    };

    /// <summary>
    /// The fighting hero is row 0. The selection takes rows 4, 5 and 6, as the end of the range is
    /// left out, and merely comes out shorter if the table ends sooner.
    /// </summary>
    [Sample]
    internal static ArenaFightingInfo Fighting()
    {
        var fight = new ArenaFightingInfo
        {
            fightingHeroId = Heroes[0].id, fightingHeroMaxHp = 9000, killedHeroNum = 2, enemyScore = 1310,
            Selection = [.. Heroes.Take(4..7).Select(static row => new ArenaHeroSelectionInfo(row.id, 1, 38))],
        };
        // Health is set after the maximum: 6200 of 9000 leaves the bar at about 69 percent.
        fight.setHeroLeftHp(6200);
        fight.setAtkBonus(2500);
        return fight;
    }

    /// <summary>
    /// Two wins and a loss, so that a view shows both outcomes. The items come from a single match
    /// and are handed to all three results.
    /// </summary>
    [Sample]
    internal static ArenaMultiBattleResult Series()
    {
        var items = BattleSamples.Match().result.itemList;
        return new(
            new(2, Rival, 1, 2),
            [
                new(true, 1, 7, 3, 4, 25, -5, 0, items),
                new(true, 2, 7, 3, 4, 20, -4, 2000, items),
                new(false, 3, 5, 4, 4, -5, 5, 4000, items),
            ]);
    }
}
