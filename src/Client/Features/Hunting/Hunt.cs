using Client.Features.Bag;

namespace Client.Features.Hunting;

/// <summary>What all of the hunt's windows reach for.</summary>
static class Hunt
{
    public static GRefdataCoreMgr Rows => GRefdataCoreMgr.instance;
    public static GeneralRefObj General => Rows.general!;
    public static ZRGUIQueueMgr Queue => ZRGUIQueueMgr.instance;
    public static PlayerHuntingBossComponent Chase => PlayerHuntingBossComponent.instance;
    public static PlayerHuntingPetComponent Kennel => PlayerHuntingPetComponent.instance;
    public static PlayerHuntingWorldBossComponent Siege => PlayerHuntingWorldBossComponent.instance;

    /// <summary>The server's time zone, with its sign.</summary>
    public static string Zone => $"{QXGame.instance.ServerTimeZone:+0;-0;0}";

    public static string Clock(long seconds) => $"{seconds / 3600:D2}:{seconds % 3600 / 60:D2}:{seconds % 60:D2}";

    /// <summary>A moment that ends when the node has been closed, in whatever way.</summary>
    public static async Task Visit(this Scope scope, _AZRUIQueueBaseNode node)
    {
        using var moment = scope.Inner();
        moment.TakeEyes();
        node.Open();
        await moment.Of(node.Closed);
    }

    public static void SayCoins(this Label label, Common_ItemInfo? coins) =>
        label.Text = coins is { count: > 0 }
            ? Text("#1_hunting_boss_add_coin", ZRGCommon.getItemName((EItemType)coins.itemType, coins.subId), coins.count)
            : "";

    /// <summary>Offers to bring a tired hero back for that price.</summary>
    public static void OfferRecovery(CommonCostItem? cost, Action agreed)
    {
        if (cost is not { item: { } cup, count: > 0 and var cups })
            return;
        if (PlayerBagComponent.instance.GetItem(cup.itemId) is { count: > 0 } held)
            new GQueueAddNodeUseItemAuto(held.itemData, cups, "#1_hunting_boss_recover_hero", true, (_, _) => agreed()).Open();
        else
            ZRGCommon.isItemEnough(cost, popNotEnough: true);
    }
}
