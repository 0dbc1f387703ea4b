/*
 * Recommends soldier items while the bag holds any, and opens the window for using several of them
 * on a click. When that window closes, the battle is restarted if there are soldiers and it is
 * still the main view.
 */
using Client.Features.Chapters;

namespace Client.Features.Bag;

/// <summary>Advises after a lost battle to use the items that bring soldiers.</summary>
[Recommend(ERecommend.SOLDIER_ITEMS)]
public sealed class GGUIUseItemGetSoldierRecommendJumpDealer : GGUIRecommendJumpDealer
{
    static List<BagItem> Items
    {
        get
        {
            var items = new List<BagItem>();
            PlayerBagComponent.instance.addRangeItemList(items, static item =>
                item.itemRefObj.defect_common_item is { itemType: EItemType.CURRENCY, subId: (long)ECurrency.SOLDIER });
            // Built anew at each read; items with equal sort_v keep the order in which the bag
            // gave them.
            return [.. items.OrderBy(static item => item.itemRefObj.sort_v)];
        }
    }

    public override bool isCanRecommond() => Items.Count > 0;

    protected override void onBtnJumpClick(Action? onBeforeJump, bool canRecommend)
    {
        // Read again, since the items may have gone since the advice was given. onBeforeJump runs
        // only if the jump takes place.
        if (Items is not { Count: > 0 } items)
        {
            CenterTip.Show("#1_battle_without_treasury");
            return;
        }
        onBeforeJump?.Invoke();
        new GQueueAddNodeCommonMultiItemUse(items, OnUsed, ZRGCommon.getItemName(EItemType.CURRENCY, (long)ECurrency.SOLDIER)).Open();
    }

    static void OnUsed()
    {
        // Anew behind the cloud, if the battle is still the main view.
        if (ZRPlayer.instance.rescourceComp.getValue(ECurrency.SOLDIER) >= 1
            && ZRGUIQueueMgr.instance.tryGetLastMainNode() is GQueueMainNodeBattle)
            GQueueMainNodeBattle.Restart();
    }
}
