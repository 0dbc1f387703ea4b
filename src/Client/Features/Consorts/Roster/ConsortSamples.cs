/*
 * Builds consorts from the tables in the form of a server message, so that views can be filled
 * without a server. Told writes the message, Consort passes it to onUpdateConsort, and most of the
 * other samples read their part from that consort.
 */
namespace Client.Features.Consorts;

/// <summary>Consorts who have come some way, for views that ask no server.</summary>
public static class ConsortSamples
{
    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    public static GS2GC_002_009_RetConsortList Roster() => new([.. Tables.consortRefCore.refList.Take(5).Select(Told)], []);

    /// <summary>
    /// The values vary with the id: 7 gives rank 2, level 22, intimacy 20 + 49 = 69 and charm 40 +
    /// 77 = 117. At most two skills are listed, so any others stay locked.
    /// </summary>
    public static Common_ConsortInfo Told(ConsortRefObj row) =>
        new()
        {
            consortId = row.id,
            curPosId = 1 + row.id % 3,
            consortLevel = 12 + row.id % 3 * 10,
            consortExp = 640,
            experience = 90,
            callName = "",
            gainTimeMs = 1_760_000_000_000,
            intimacy = 20 + row.id * 7 % 50,
            chm = 40 + row.id * 11 % 90,
            veryLikeItemCount = 1,
            skillList = [.. row.skill_list.Take(2).Select(static id => new Common_consortSkill(id, 3))],
        };

    [Sample] internal static ConsortRefObj Row() => Tables.consortRefCore.refList.LastOrDefault() ?? new();
    [Sample] internal static ConsortPosRefObj Rank() => Consort().CurConsortPosInfo;
    [Sample] internal static ConsortSpecLvlRefObj Speciality() => Consort().ConsortSpecLvlRef;
    [Sample] internal static ConsortSleepInfo Evening() => new(Consort().id, 1, 64);
    [Sample] internal static ConsortVisitData Visit() => new(Consort(), 48, null);
    [Sample("consortId")] internal static long Id() => Consort().id;

    [Sample]
    internal static ConsortInfo Consort()
    {
        // This is the roster's own object and not a copy, so a change to it changes the player's
        // consort.
        if (PlayerConsortComponent.instance.consorts is [var own, ..])
            return own;
        var consort = new ConsortInfo(Row());
        consort.onUpdateConsort(Told(consort.consortRefObj));
        return consort;
    }
}
