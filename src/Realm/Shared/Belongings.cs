namespace Realm.Shared;

/// <summary>For a player who has gained something, or with a count below 0 paid it.</summary>
public sealed record ItemChanged(EItemType Type, long Id, long Count);

/// <summary>How what a player owns comes and goes. The rules of all features pay and reward through it.</summary>
public static class Belongings
{
    /// <summary>How much the player has of it, without what may stand in for it.</summary>
    public static long Has(this Player player, EItemType type, long id) => Belonging.Of(type)?.Count(player, id) ?? 0;

    public static long Has(this Player player, ECurrency currency) => player.Has(EItemType.CURRENCY, (long)currency);

    public static bool CanPay(this Player player, params IEnumerable<CommonCostItem> cost) => new Bill(player, cost).Missing.Count == 0;

    /// <summary>Takes the cost, or refuses the request and tells the player what is missing.</summary>
    public static void Pay(this Player player, params IEnumerable<CommonCostItem> cost)
    {
        var bill = new Bill(player, cost);
        if (bill.Missing.Count > 0)
            throw new Refusal(Refusal.TooLittle) { Reason = new GS2GC_003_052_OnConsumeCheckFaild(Refusal.TooLittle, bill.Missing) };
        foreach (var (item, count) in bill.Taken)
            player.Change(item.itemType, item.itemId, -count);
    }

    public static void Pay(this Player player, EItemType type, long id, long count) => player.Pay(new CommonCostItem(type, id, count));
    public static void Pay(this Player player, ECurrency currency, long count) => player.Pay(EItemType.CURRENCY, (long)currency, count);

    /// <summary>Gives without a word of reward, for windows that show their gains themselves.</summary>
    /// <returns>What has arrived, summed up; rewards and the like as what they became.</returns>
    public static List<Common_ItemInfo> Add(this Player player, params IEnumerable<CommonCostItem> items)
    {
        var gains = new List<Common_ItemInfo>();
        player.Give(items, gains);
        foreach (var gain in gains)
            player.Gathered?.Count((EItemType)gain.itemType, gain.subId, gain.count);
        return gains;
    }

    public static List<Common_ItemInfo> Add(this Player player, EItemType type, long id, long count) =>
        player.Add(new CommonCostItem(type, id, count));
    public static List<Common_ItemInfo> Add(this Player player, ECurrency currency, long count) =>
        player.Add(EItemType.CURRENCY, (long)currency, count);

    /// <summary>The same for a row of the table of rewards.</summary>
    public static List<Common_ItemInfo> AddReward(this Player player, [Ref("reward")] long rewardId) =>
        player.Add(EItemType.REWARD, rewardId, 1);

    /// <summary>Gives, and shows it to the player in the style that the tables have for the cause.</summary>
    public static void Reward(this Player player, EGameEvent cause, params IEnumerable<CommonCostItem> items) =>
        player.Show(cause, player.Gather(() => player.Add(items)));

    public static void Reward(this Player player, EGameEvent cause, [Ref("reward")] long rewardId) =>
        player.Reward(cause, new CommonCostItem(EItemType.REWARD, rewardId, 1));

    /// <summary>Shows what the player has been given.</summary>
    public static void Show(this Player player, EGameEvent cause, List<Common_ItemInfo> gains, long causeId = 0)
    {
        if (gains.Count > 0)
            player.Push(new GS2GC_003_050_OnGainItemList((int)cause, gains, [], causeId, player.Clock.NowMs));
    }

    /// <summary>All that the work adds without showing it, summed up.</summary>
    public static List<Common_ItemInfo> Gather(this Player player, Action work)
    {
        var outer = player.Gathered;
        player.Gathered = [];
        var gains = player.Gathered;
        try
        {
            work();
            return gains;
        }
        finally
        {
            player.Gathered = outer;
        }
    }

    /// <summary>So many times a cost or a gain. A count that a request has made up is refused.</summary>
    public static List<CommonCostItem> Times(this IEnumerable<CommonCostItem> items, long times) =>
        [.. items.Select(item => item.Times(times))];

    public static CommonCostItem Times(this CommonCostItem item, long times)
    {
        Refusal.Unless(times > 0 && item.count <= long.MaxValue / times);
        return new(item.item, item.count * times);
    }

    /// <summary>The same in the words of the messages.</summary>
    public static List<Common_ItemInfo> ToItems(this IEnumerable<CommonCostItem> items) =>
        [.. items.Named().Select(static one => new Common_ItemInfo((int)one.Item.itemType, one.Item.itemId, one.Count))];

    /// <summary>Without empty cells.</summary>
    internal static IEnumerable<(CommonItem Item, long Count)> Named(this IEnumerable<CommonCostItem> items)
    {
        foreach (var one in items)
            if (one is { item: { itemType: not EItemType.NONE } item, count: not 0 })
                yield return (item, one.count > 0 ? one.count : throw new Refusal(Refusal.Senseless));
    }

    static void Give(this Player player, IEnumerable<CommonCostItem> items, List<Common_ItemInfo> gains)
    {
        foreach (var (item, count) in items.Named())
            if (KindOf(item.itemType).Becomes(player, item.itemId, count) is { } others)
                player.Give(others, gains);
            else
            {
                player.Change(item.itemType, item.itemId, count);
                gains.Count(item.itemType, item.itemId, count);
            }
    }

    static void Change(this Player player, EItemType type, long id, long count)
    {
        KindOf(type).Change(player, id, count);
        player.Raise(new ItemChanged(type, id, count));
    }

    /// <summary>Adds to the sum of all that are alike.</summary>
    internal static void Count(this List<Common_ItemInfo> gains, EItemType type, long id, long count)
    {
        if (gains.Find(one => one.itemType == (int)type && one.subId == id) is { } known)
            known.count += count;
        else
            gains.Add(new((int)type, id, count));
    }

    static Belonging KindOf(EItemType type) =>
        Belonging.Of(type) ?? throw new InvalidOperationException($"no class is marked [Belonging(EItemType.{type})]");
}
