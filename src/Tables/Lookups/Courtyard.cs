using Protocol;

namespace Tables;

// The realm pays by what the windows promise, so the precision of each step is part of the rule.
partial class GRefdataCoreMgr
{
    public float SpecRate(long specId, long charm, bool isSame) =>
        SpecLevel(specId, charm) is { } row ? (isSame ? row.same_per : row.diff_per) / 10_000f : 0;

    /// <summary>What a consort adds to an activity; nothing if they have no row.</summary>
    public float YardRate(ConsortYardActivityRefObj? activity, long consortId, long charm) =>
        consortRefCore.getRef(consortId) is { } row ? SpecRate(row.spec_id, charm, row.spec_id == activity?.spec_id) : 0;

    public double YardRate(
        ConsortYardActivityRefObj? activity,
        IEnumerable<Common_CyActivityConsort> own,
        Common_CyActivityOtherConsortConfer? guest) =>
        own.Sum(one => (double)YardRate(activity, one.consortId, one.chm))
        + (guest == null ? 0 : YardRate(activity, guest.consortId, guest.chm));

    public int YardMultiplier(double rate) => Math.Min(general?.cy_experience_per_max ?? 1, (int)(1 + rate));

    /// <summary>The skill experience that an activity brings one consort.</summary>
    public static long YardProfit(long charm, ConsortYardQualityRefObj? quality, int multiplier) =>
        quality == null ? 0 : (long)Math.Ceiling(Math.Pow(charm, 0.8f) * (quality.basic_experience_per / 10_000f * multiplier * 1.7f) + 10);

    /// <summary>The crystals that end an activity so much sooner.</summary>
    public long YardHastePrice(long seconds) => (long)MathF.Ceiling((float)seconds / (general?.cy_activity_end_crystal_cost ?? 1));

    /// <summary>The speed-up items that cover that time.</summary>
    public long YardHasteItems(long seconds) => (long)Math.Ceiling((double)seconds / (general?.cy_activity_end_secs ?? 1));

    /// <summary>The highest level that an unbroken run of conditions leads to; null if the next one fails or has none.</summary>
    public ConsortYardRefObj? YardInReach(long level, PlayerContext player) =>
        consortYardRefCore.refList.Where(row => row.level > level)
            .TakeWhile(row => row.upgrade_condition.hasCondition() && row.upgrade_condition.IsEnable(player))
            .LastOrDefault();
}
