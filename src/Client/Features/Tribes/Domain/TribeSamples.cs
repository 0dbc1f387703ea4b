/*
 * Builds example objects from the tables and fixed numbers, falling back to a blank object or an
 * id of 0 where a row is missing.
 */
namespace Client.Features.Tribes;

static class TribeSamples
{
    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    [Sample] internal static TribeRefObj Row() => Tables.tribeRefCore.makeNewAllRefList().ElementAtOrDefault(1) ?? new();
    [Sample] internal static MiracleRefObj Miracle() => Tables.miracleRefCore.refList.FirstOrDefault() ?? new();
    [Sample] internal static RitesInfo Rite() => new(Tables.ritesRefCore.refList.FirstOrDefault()?.id ?? 0, 2);
    [Sample] internal static Levy Amounts() => new(18_400, 15_200, 9_600);
    [Sample] internal static AffairVerdict Verdict() =>
        new([0, 6, 4, 7], 5, EAffairFinishType.PERFECT, [new((int)EItemType.CURRENCY, (long)ECurrency.EXP, 120)]);

    [Sample]
    internal static TribeInfo Tribe()
    {
        var tribe = new TribeInfo(Row());
        // Filled by the same updateInfo as live messages. Without setHasGot the sample stays
        // unowned, and it is not added to the component's tribes.
        tribe.updateInfo(new(tribe.id, 12, 300, Tables.general?.affair_default_npc_id ?? 0, 0, new(120, 140, 90, 0, 0, 0), []));
        return tribe;
    }
}
