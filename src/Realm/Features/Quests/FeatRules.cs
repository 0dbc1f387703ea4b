using Realm.Features.Chapters;

namespace Realm.Features.Quests;

/// <summary>Feats are never spent, so a player's own must be the sum of all that earned them.</summary>
static class FeatRules
{
    /// <summary>Who won before something was worth more gets the difference.</summary>
    [Upgrade(6)]
    internal static void Settle(Player player)
    {
        var tables = player.Tables;
        var steps = tables.achieveMap.refList.SelectMany(row => AchievementRules.Claimed(player, row))
            .SelectMany(static step => step.item_list);
        var spoils = tables.chapterPointRefCore.makeNewAllRefList()
            .Where(player.HasPassed)
            .SelectMany(point => tables.rewardMap.getRef(point.reward_id)?.itemList ?? [])
            .SelectMany(static row => row.certainly_drop_item_count_list);
        var earned = steps.Concat(spoils)
            .Where(static one => one.item is { itemType: EItemType.CURRENCY, itemId: (long)ECurrency.FEATS })
            .Sum(static one => one.count);
        if (earned - player.Has(ECurrency.FEATS) is > 0 and var missing)
            player.Add(ECurrency.FEATS, missing);
    }
}
