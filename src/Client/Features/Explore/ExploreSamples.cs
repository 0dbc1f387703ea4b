/*
 * Builds made-up expedition data for the gallery: one expedition under way, a raid target, and the
 * results of a raid, a find and a return. Expedition takes its teams from the present alliance
 * members, while the others are fixed values that mostly carry the same Loot.
 */
using Client.Features.Alliance;

namespace Client.Features.Explore;

/// <summary>Expeditions for the gallery.</summary>
static class ExploreSamples
{
    /// <summary>
    /// In milliseconds, so 3 * Minute is 180,000.
    /// </summary>
    const long Minute = 60_000;

    /// <summary>
    /// A property and not a field, so each sample gets a list of its own.
    /// </summary>
    static List<Common_ItemInfo> Loot =>
        [
            new((int)EItemType.CURRENCY, (long)ECurrency.ALLIANCE_DEVOTE, 60),
            new((int)EItemType.BAG_ITEM, 1001, 2),
            new((int)EItemType.BAG_ITEM, 2031, 1),
        ];

    [Sample]
    internal static AllianceExploreInfo Expedition()
    {
        var info = new AllianceExploreInfo(3);
        // Takes four members at most, fewer in a smaller alliance. The index runs from 0, so the
        // hero entries begin 101 with 520, 102 with 460, 103 with 400 and 104 with 340, and the
        // first team alone gets true.
        var teams = AllianceComponent.instance.getAllianceMemberList()
            .Take(4)
            .Select(static (member, at) => new Common_AllianceExploreTeam(member.Id, 1, 0, at == 0, [new(101 + at, 520 - 60 * at, 9)]));
        info.updateInfo(
            new(
                3, EAllianceExploreState.EXPLORE, 3 * Minute, 2 * Minute, 8750,
                22_500, 1, 1, 8, 3, 260, 90, [.. teams], 0, 1720, 4 * Minute));
        return info;
    }

    [Sample] internal static AllianceTargetTeamInfo Target() =>
        new(new Common_AllianceCanMarkTeam(7, false, 4, 2400, 2, "Iron Lotus", 1, 2, 14 * Minute, 180, 60, 15_050));
    [Sample] internal static Common_AllianceAttackResult Raid() => new(1, "Iron Lotus", 2, 4250, Loot, []);
    [Sample] internal static Common_AllianceExploreEventReward Find() => new(2, 1, 1, Loot);
    [Sample] internal static Common_AllianceExploreEndReward End() => new(3, 1, 1250, EExploreFinishDegreeType.BY_ATTACKED, Loot);
}
