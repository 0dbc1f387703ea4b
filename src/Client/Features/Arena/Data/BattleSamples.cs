/*
 * Builds one made-up match, four heroes against two, from the first six hero rows. Match holds the
 * script of timed operations, and Lineups and Result are drawn from it; ArenaSamples borrows its
 * items and its hero. The operations name heroes by position, 1 to 4 and 5 to 6, so they must
 * agree with what Side hands out.
 */
namespace Client.Features.Arena;

/// <summary>A short match, for views that ask no server.</summary>
public static class BattleSamples
{
    const long Hp = 9000, Shield = 3502;

    static List<HeroRefObj> Heroes => GRefdataCoreMgr.instance.heroRefCore.makeNewAllRefList();

    /// <summary>
    /// The ranges must be those that Match gives to Side, or the rows won't fit the fighters.
    /// </summary>
    [Sample] internal static Lineups Lineups() => new(Match().fighters[0], Match().fighters[1], 2, Rows(..4), Rows(4..6));
    [Sample] internal static ArenaBattleResult Result() => ArenaBattleResult.Of(Match());
    [Sample] internal static ArenaBattleHeroInfo Hero() => new(new(Heroes[0].id, 186, 40, 1, Hp, Hp, Hp / 3));

    [Sample]
    public static FullBattle Match()
    {
        // The skill of the hero at position 2, who casts it below; 0 if there is no row for level
        // 1.
        var skill = (int)(GRefdataCoreMgr.instance.getSkillByIdLevel(Heroes[1].skill_id, 1)?.id ?? 0);
        // Times rise from line to line, and each health change carries the health that remains.
        // Hero 5 falls from 9000 to 5000, then by 5000 to 0, though the last hit is 7200: the
        // change covers only what was left. Hero 6 goes from 9000 to 7000 to 0 in the same way.
        List<BattleTimeLine> lines =
        [
            At(
                0,
                new BattleOp_RunToTarget(1, 5, 1500),
                new BattleOp_Attack(3, 6, 1100, false),
                new BattleOp_AddBuff(1, 1, (int)Shield),
                new BattleOp_ShieldChg(1, 3000, 3000)),
            At(1100, new BattleOp_BeHit(6, 2000, false), new BattleOp_HpChange(6, -2000, Hp - 2000)),
            At(1700, new BattleOp_Attack(1, 5, 850, true)),
            At(2100, new BattleOp_BeHit(5, 4000, true), new BattleOp_HpChange(5, -4000, Hp - 4000), new BattleOp_RageChange(2, 400, 1000)),
            At(3000, new BattleOp_CastSkill(2, [5, 6], skill, 1300), new BattleOp_RageChange(2, -1000, 0)),
            At(
                3700,
                new BattleOp_BeHit(5, 7200, false),
                new BattleOp_HpChange(5, 4000 - Hp, 0),
                new BattleOp_HeroDie(5),
                new BattleOp_BeHit(6, 11_500, true),
                new BattleOp_HpChange(6, 2000 - Hp, 0),
                new BattleOp_HeroDie(6)),
        ];
        return new(
            [new(1, 1, 4, 0, "Lin", 1260, 3), new(2, 1, 2, 0, "Wei Yunxi", 1310, 4)], 2, [],
            [new(1, 0, new(Side(..4), Side(4..6), []), lines, new(true, 2))],
            new(true, 2, 24, -9, [new((int)EItemType.CURRENCY, (long)ECurrency.ARENA_GEM, 40)], 0));

        static BattleTimeLine At(int ms, params _IKVProtocolStructure[] operations) =>
            new(ms, [.. operations.Select(BattleOperations.Pack)]);

        // Positions start at 1 and run on across the sides: the range 4..6 gives 5 and 6. The
        // range must count from the front, since only the start's plain value is used.
        static List<BattleHeroInfo> Side(Range range) =>
            [.. Rows(range).Select((id, at) => new BattleHeroInfo(id, (byte)(range.Start.Value + at + 1), 2000, Hp, Hp, 600, 40, 1))];
    }

    static List<long> Rows(Range range) => [.. Heroes.Take(range).Select(static row => row.id)];
}
