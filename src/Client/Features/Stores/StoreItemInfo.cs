using Client.Features.Activities;

namespace Client.Features.Stores;

/// <summary>One of the store's daily goods.</summary>
public sealed class StoreItemInfo(ItemStoreItemRefObj row)
{
    int _buyTimes;

    public ItemStoreItemRefObj refObj => row;
    public long Id => row.id;
    public string name => row.sell_item.getItemName();
    public int buyTimesLimit => row.daily_max_buy_times;
    public CommonCostItem price => row.cost_item;

    public void setBuyTimes(int times) => _buyTimes = times;
    public int getRemainBuyTimes() => Math.Max(0, buyTimesLimit - _buyTimes);
}

/// <summary>A pack that is sold until the activity ends.</summary>
public sealed class TimeLimitedPack(CommonActivityInfo activity, GiftPackRefObj row)
{
    int _buyTimes;

    public GiftPackRefObj refObj => row;
    public CommonActivityInfo activityInfo => activity;
    public long packId => row.pack_id;
    public string name => Text(row.name);

    /// <summary>What the player would get now.</summary>
    public List<CommonCostItem> itemList => row.Contents(ZRPlayer.instance.context);

    public void setBuyTimes(int times) => _buyTimes = times;
    public int getRemainBuyTimes() => Math.Max(0, row.buy_time_limit - _buyTimes);

    /// <summary>
    /// Each pack of the running activities once, for as long as any offers it. One that needs two ends with the first of them.
    /// </summary>
    public static IEnumerable<TimeLimitedPack> getTimeLimitedPackList(CommonActivityComponent activities) =>
        from activity in activities.activities
        where activity.ActivityStatus == EActivityStatus.START
        from offer in activity.ActivityMainRef.gift_pack_list
        let row = GRefdataCoreMgr.instance.giftPackRefCore.getRef(offer.packId)
        let second = offer.activityId == 0 ? activity : activities.getActivityInfo(offer.activityId)
        where row != null && second is { ActivityStatus: EActivityStatus.START }
        group new TimeLimitedPack(second.timeToEnd < activity.timeToEnd ? second : activity, row) by row.pack_id into same
        select same.MaxBy(static pack => pack.activityInfo.timeToEnd);
}
