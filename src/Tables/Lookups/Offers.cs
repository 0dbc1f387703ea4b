namespace Tables;

partial class GiftPackRefObj
{
    /// <summary>What it holds for the player: first the items that a filter prefers for them, then the others in their order.</summary>
    public List<CommonCostItem> Contents(PlayerContext context) =>
        [
            .. item_list
                .Select(one => new PriorityCommonCostItem(
                    one,
                    context.Tables.itemFilterRefCore.getRef(one.item?.getId() ?? 0) is { } filter && filter.condition.IsEnable(context)
                        ? filter.sort_v
                        : int.MaxValue))
                .OrderBy(static one => one.priority)
                .Take(reward_num)
                .Select(static one => one.costItem),
        ];
}

/// <summary>An item of a pack, by which the pack chooses what it holds.</summary>
public sealed record PriorityCommonCostItem(CommonCostItem costItem, int priority);

partial class ActivityShopRefObj
{
    /// <summary>The price of the next purchase; null if there is none.</summary>
    public CommonCostItem? getCostItemByCurBuyCount(PlayerContext context, int curBuyCount) =>
        context.calcCostPrice(cost_item, times_price_type_id, curBuyCount);
}

partial class TimeLimitRewardRefObj
{
    /// <summary>A step that is switched off takes all later ones with it.</summary>
    public IEnumerable<TimeLimitRewardStepRefObj> OfferedSteps => step_list.TakeWhile(static row => row.is_enable);

    public TimeLimitRewardStepRefObj? getTimeLimitRewardStep(int stepId) => step_list.Find(row => row.step == stepId);
    public bool isEnable() => step_list.Exists(static row => row.is_enable);
}
