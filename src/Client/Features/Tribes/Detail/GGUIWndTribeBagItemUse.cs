/*
 * Sends bag items to a tribe that the player owns: the inherited window works with Takers and
 * Picked, and Give passes the tribe's id, the item and the count on to the bag component.
 */
using Client.Features.Bag;

namespace Client.Features.Tribes;

[Binding("gui/game_gui.qpk", "bag_item_use_tribe")]
public sealed class GGUIMonoTribeBagItemUse : GGUIMonoItemGift
{
    public Label txtTribeName;
}

/// <summary>The bar in the bag from which an item is sent to one of the player's tribes.</summary>
[Window]
public sealed partial class GGUIWndTribeBagItemUse : GGUIWndItemGift<GGUIMonoTribeBagItemUse, TribeInfo>
{
    protected override IReadOnlyList<TribeInfo> Takers => [.. PlayerTribeComponent.instance.Owned];

    protected override void Give(TribeInfo tribe, BagItem item, int count) =>
        PlayerBagComponent.instance.useItemForTribe(tribe.id, item, count);

    protected override void Describe() => wnd.txtTribeName.Text = Picked?.getName() ?? "";

    /// <summary>
    /// A tribe whose population or material changes becomes the picked one, even if another was
    /// picked before.
    /// </summary>
    [Listen(WinMsgType.ON_TRIBE_POPULATION_CHANGE), Listen(WinMsgType.ON_TRIBE_MATERIAL_CHANGE)]
    void Pick(TribeInfo tribe)
    {
        Picked = tribe;
        Describe();
    }
}
