using Client.Features.Bag;

namespace Client.Features.Tribes;

[Binding("gui/game_gui.qpk", "bag_item_use_tribe")]
public sealed class GGUIMonoTribeBagItemUse : GGUIMonoNormalItemUse
{
    public GGUIMonoHeadSelectGrid monoHeadSelectGrid;
    public Label txtTribeName;
}

/// <summary>The bar in the bag from which an item is sent to a tribe.</summary>
[Window]
public sealed partial class GGUIWndTribeBagItemUse : GGUIWndNormalItemUse<GGUIMonoTribeBagItemUse>
{
    [Part] GGUIWndHeadSelectGrid monoHeadSelectGrid;

    TribeInfo? _picked;

    protected override void _onWndInitDoneQX() => monoHeadSelectGrid.onSelectIdChg += id => Pick(PlayerTribeComponent.instance.getTribeInfo(id));
    protected override void _onHideWnd() => _picked = null;

    protected override void _refreshView(BagItemRefObj row)
    {
        var tribes = PlayerTribeComponent.instance.Owned.ToList();
        wnd.monoHeadSelectGrid.Object.Active = tribes.Count > 0;
        monoHeadSelectGrid.addShowData(tribes, (_picked ?? tribes.FirstOrDefault())?.id ?? 0);
        base._refreshView(row);
    }

    protected override void _onUseBtnClick(BagItem item, int count) => PlayerBagComponent.instance.useItemForTribe(monoHeadSelectGrid.currentSelectId, item, count);

    [Listen(WinMsgType.ON_TRIBE_POPULATION_CHANGE), Listen(WinMsgType.ON_TRIBE_MATERIAL_CHANGE)]
    void Pick(TribeInfo? tribe) => wnd.txtTribeName.Text = (_picked = tribe)?.getName() ?? "";
}
