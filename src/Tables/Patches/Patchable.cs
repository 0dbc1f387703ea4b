/*
 * Pairs tables with patchers that ask a lookup where a row stands: one fixed table, or, for reward
 * steps, the list inside their own reward.
 */
namespace Tables;

// The tables that the server may patch.
partial class GRefdataCoreMgr
{
    /// <summary>
    /// Each call makes new patchers with empty undo records, so Restore works only on the instances
    /// that applied the patches.
    /// </summary>
    public IEnumerable<_IHotTablePatcher> Patchers() =>
    [
        Patcher(activityMainRefCore, 1),
        Patcher(activityAchievementRefCore, 1),
        Patcher(activityAchievementStepRefCore, 2),
        Patcher(activityShopRefCore, 2),
        Patcher(activityShopGroupRefCore, 1),
        Patcher(commRankRewardRefCore, 1),
        Patcher(giftPackRefCore, 1),
        Patcher(itemStoreItemRefCore, 1),
        new TablePatcher<TimeLimitRewardStepRefObj>("time_limit_reward_step", 2, StepsOf),
    ];

    static TablePatcher<T> Patcher<T>(RefCore<T> table, int order)
        where T : class, ITableRow<T>, new() => new(table.Table, order, _ => table);

    /// <summary>
    /// Null if no reward has the step's activity_id; applying that line then reports it and adds
    /// nothing.
    /// </summary>
    QXBasicListRefCore<TimeLimitRewardStepRefObj>? StepsOf(TimeLimitRewardStepRefObj step)
    {
        if (timeLimitRewardMap.getRef(step.activity_id) is not { } reward)
            return null;
        var steps = new QXBasicListRefCore<TimeLimitRewardStepRefObj>("time_limit_reward_step");
        steps.initData(reward.step_list);
        return steps;
    }
}
