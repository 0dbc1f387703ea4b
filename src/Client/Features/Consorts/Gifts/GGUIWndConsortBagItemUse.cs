using Client.Features.Bag;

namespace Client.Features.Consorts;

[Binding("gui/game_gui.qpk", "bag_item_use_consort")]
public sealed class GGUIMonoConsortBagItemUse : GGUIMonoNormalItemUse
{
    public GGUIMonoHeadSelectGrid monoHeadSelectGrid;
    public Label txtConsortName, txtConsortIntimacy, txtConsortExp;
}

/// <summary>The bar in the bag from which an item is given to a consort. The closest is picked until the player taps another.</summary>
[Window]
public sealed partial class GGUIWndConsortBagItemUse : GGUIWndNormalItemUse<GGUIMonoConsortBagItemUse>
{
    [Part] GGUIWndHeadSelectGrid monoHeadSelectGrid;

    ConsortInfo? _picked;

    protected override void _onWndInitDoneQX() => monoHeadSelectGrid.onSelectIdChg += id =>
    {
        _picked = PlayerConsortComponent.instance.getConsortInfo(id);
        Describe();
    };

    protected override void _onHideWnd() => _picked = null;

    protected override void _refreshView(BagItemRefObj row)
    {
        var consorts = PlayerConsortComponent.instance.Sorted(ConsortInfo.sortByIntimacy);
        wnd.monoHeadSelectGrid.Object.Active = consorts.Count > 0;
        monoHeadSelectGrid.addShowData(consorts, (_picked ?? consorts.FirstOrDefault())?.id ?? 0);
        base._refreshView(row);
    }

    protected override int MostOf(BagItem item) => item.MostAtOnce();

    protected override void _onUseBtnClick(BagItem item, int count) => PlayerBagComponent.instance.useItemForConsort(monoHeadSelectGrid.currentSelectId, item, count);

    [Listen(WinMsgType.ON_CONSORT_ATTR_CHANGE)]
    void Describe()
    {
        if (_picked == null)
            return;
        wnd.txtConsortName.Text = _picked.getName();
        wnd.txtConsortIntimacy.Say("#1_consort_intimacy_head", _picked.Intimacy);
        wnd.txtConsortExp.Say("#1_consort_exp_head", _picked.ConsortExp);
    }
}
