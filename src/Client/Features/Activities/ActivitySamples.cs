/*
 * Makes up activity data so that views can be shown without a server. Each method builds an answer
 * or info object by hand, partly from rows of the reference tables, which must be loaded before.
 * Times are in milliseconds counted from now, so a negative one lies in the past.
 */
using Client.Features.Rankings;

namespace Client.Features.Activities;

/// <summary>Activities for views that ask no server.</summary>
public static class ActivitySamples
{
    const long Festival = 3001, Timed = 3011, Race = 3021, Day = 86_400_000;

    /// <summary>All of them, in the middle of their run.</summary>
    public static GS2GC_039_001_RetCommonActivityList Running()
    {
        var ids = GRefdataCoreMgr.instance.activityMainRefCore.Keys;
        return new([.. ids.Select(static id => new Common_CommActivityInfo(id, -Day, 3 * Day, 4 * Day, [], [], false))], [], []);
    }

    /// <summary>
    /// Made afresh with a count of 0 and standing at its first step, if it has any. The table needs
    /// at least one row.
    /// </summary>
    [Sample]
    internal static CommonActivityAchieveInfo Achievement() => new(GRefdataCoreMgr.instance.activityAchievementRefCore.refList[0]);

    [Sample]
    internal static Common_AbountExipredItem Expiring() => new(Festival, Day, new((int)EItemType.BAG_ITEM, 9001, 3));

    /// <summary>
    /// Goes through the shared component, as an answer would, and is then read back by its id. So
    /// the component holds this data afterwards.
    /// </summary>
    [Sample]
    internal static TimeLimitRewardInfo TimedReward()
    {
        PlayerTimeLimitRewardComponent.instance.retActivityData(new([new(Timed, 320, [1], -Day, 3 * Day, false)]));
        return PlayerTimeLimitRewardComponent.instance.getActivityInfo(Timed)!;
    }

    /// <summary>
    /// Needs a row for Race in the main activity table; setInfo then fills in the times and the
    /// standing.
    /// </summary>
    [Sample]
    internal static RushRankInfo RushRank()
    {
        var race = new RushRankInfo(PlayerRushRankComponent.instance, GRefdataCoreMgr.instance.activityMainRefCore.getRef(Race)!);
        race.setInfo(new(Race, -Day, 3 * Day, 4 * Day, 12, 48_200, false, false, []));
        return race;
    }

    [Sample]
    internal static AllianceRankMemberInfo Members() =>
        new(
            new(
                (int)ERankID.RUSH_GUILD_ARENA,
                1,
                "Plum Rain",
                66,
                1,
                [new(10001, 41, "Shen Yunxi", 1, 0, 0, 0), new(20001, 25, "Gu Feiyu", 4, 0, 0, 0)]));
}
