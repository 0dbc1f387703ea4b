/*
 * Fits the bag's gift bar to consorts by supplying the takers, the most that can be given at once,
 * the request that gives it and the labels for the one picked.
 */
using Client.Features.Bag;

namespace Client.Features.Consorts;

[Binding("gui/game_gui.qpk", "bag_item_use_consort")]
public sealed class GGUIMonoConsortBagItemUse : GGUIMonoItemGift
{
    public Label txtConsortName, txtConsortIntimacy, txtConsortExp;
}

/// <summary>The bar in the bag from which an item is given to a consort, the closest first.</summary>
[Window]
public sealed partial class GGUIWndConsortBagItemUse : GGUIWndItemGift<GGUIMonoConsortBagItemUse, ConsortInfo>
{
    protected override IReadOnlyList<ConsortInfo> Takers => PlayerConsortComponent.instance.Sorted(ConsortInfo.sortByIntimacy);

    protected override int MostOf(BagItem item) => item.MostAtOnce();
    protected override void Give(ConsortInfo consort, BagItem item, int count) =>
        PlayerBagComponent.instance.useItemForConsort(consort.id, item, count);

    /// <summary>
    /// Also runs when a consort's attributes change, so the numbers follow a gift just given. With
    /// nobody picked the labels keep their last text.
    /// </summary>
    [Listen(WinMsgType.ON_CONSORT_ATTR_CHANGE)]
    protected override void Describe()
    {
        if (Picked == null)
            return;
        wnd.txtConsortName.Text = Picked.getName();
        wnd.txtConsortIntimacy.Say("#1_consort_intimacy_head", Picked.Intimacy);
        wnd.txtConsortExp.Say("#1_consort_exp_head", Picked.ConsortExp);
    }
}
