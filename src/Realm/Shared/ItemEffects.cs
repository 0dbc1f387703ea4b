namespace Realm.Shared;

/// <summary>The effects that give and take. What they give is shown by the rule that runs them.</summary>
static class ItemEffects
{
    /// <summary>As in "S_GAIN_ITEM:CURRENCY-2:2000".</summary>
    [Effect] internal static void S_GAIN_ITEM(Player player, CommonCostItem item) => player.Add(item.Times(player.GainFactor));

    [Effect] internal static void S_SPEND_ITEM(Player player, CommonCostItem item) => player.Pay(item);
    [Effect] internal static void S_GAIN_REWARD(Player player, long reward, long times = 1) =>
        S_GAIN_ITEM(player, new(EItemType.REWARD, reward, times));
}
