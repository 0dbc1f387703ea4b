/*
 * Holds what a player has earned from expeditions and raids, and pays it out. RaidRules adds raid
 * shares, and the Shares handler pays that whole list when asked for it. Events and Ends are only
 * shown by their handlers and wait until Draw is called with their message ids. Payments go
 * through Hand, which turns message items into cost items for the player.
 */
namespace Realm.Features.Explore;

/// <summary>What a player has earned and not been given yet. It stays theirs when they leave the alliance.</summary>
sealed class ExploreSpoils
{
    public long LastId;
    public List<Common_AllianceExploreEventReward> Events = [];
    public List<Common_AllianceExploreEndReward> Ends = [];
    public List<Common_AllianceAttackResult> Shares = [];
}

/// <summary>The windows show these gains themselves.</summary>
static class SpoilRules
{
    public static void Hand(Player player, IEnumerable<Common_ItemInfo> items) =>
        player.Add(items.Select(static item => new CommonCostItem((EItemType)item.itemType, item.subId, item.count)));

    [Handles]
    internal static GS2GC_030_019_RetExploreEventRewardMsg Events(GC2GS_030_019_ReqExploreEventRewardMsg request, Player player) =>
        new(0, player.Get<ExploreSpoils>().Events);

    [Handles]
    internal static GS2GC_030_020_RetExploreEndRewardMsg Ends(GC2GS_030_020_ReqExploreEndRewardMsg request, Player player) =>
        new(0, player.Get<ExploreSpoils>().Ends);

    /// <summary>No client claims these, so they are paid as they are told.</summary>
    [Handles]
    internal static GS2GC_030_021_RetExploreAttackRewardMsg Shares(GC2GS_030_021_ReqExploreAttackRewardMsg request, Player player)
    {
        var spoils = player.Get<ExploreSpoils>();
        var shares = spoils.Shares;
        // A new list instead of clearing the old one, since the reply still carries the old one.
        spoils.Shares = [];
        Hand(player, shares.SelectMany(static one => one.rewardList.Concat(one.extraRewardList)));
        return new(0, shares);
    }

    [Handles]
    internal static GS2GC_030_023_RetDrawMsgReward Draw(GC2GS_030_023_ReqDrawMsgReward request, Player player)
    {
        var spoils = player.Get<ExploreSpoils>();
        // As a set, an id sent twice still pays once; an unknown id matches nothing and pays
        // nothing.
        var ids = request.msgIdList.ToHashSet();
        Hand(player, spoils.Events.Where(one => ids.Contains(one.msgId)).SelectMany(static one => one.rewardList));
        Hand(player, spoils.Ends.Where(one => ids.Contains(one.msgId)).SelectMany(static one => one.rewardList));
        // Removed only after both payments, which read from these same lists.
        spoils.Events.RemoveAll(one => ids.Contains(one.msgId));
        spoils.Ends.RemoveAll(one => ids.Contains(one.msgId));
        return new(0);
    }
}
