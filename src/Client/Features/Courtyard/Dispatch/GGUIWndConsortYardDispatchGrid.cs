/*
 * Lets the player seat their own consorts from a list. The grid changes its copy of the slots at
 * each tap and sends it to the window at once, so the sure button only has to hide it.
 */
namespace Client.Features.Courtyard;

[Window]
public sealed partial class GGUIWndConsortYardDispatchGridItem : ConsortYardCell<ConsortYardDispatchInfo>
{
    protected override void Show(ConsortYardDispatchInfo info)
    {
        ShowConsort(info.consortRef, info.charm, info.activitySpecId);
        wnd.goActiviting?.Active = info.state == ConsortYardMyConsortState.Active;
    }
}

/// <summary>Fills the slots for the player's own consorts. The window hears of each tap; the mask takes all of them back.</summary>
[Window]
public sealed partial class GGUIWndConsortYardDispatchGrid : ConsortYardPicker<ConsortYardDispatchInfo, GGUIWndConsortYardDispatchGridItem>
{
    /// <summary>
    /// The second array stays as it was when the picker opened, for the mask to send back.
    /// </summary>
    long[] _slots = [], _asOpened = [];

    public void setData(List<ConsortYardDispatchInfo> list) => Cells.Show(list);

    /// <param name="slots">The consort of each; 0 is none.</param>
    public void setSelectList(long[] slots)
    {
        _slots = [.. slots];
        _asOpened = [.. slots];
        _setLimitNum();
        Cells.forceRefreshAllItem();
    }

    protected override bool IsChosen(ConsortYardDispatchInfo consort) => _slots.Contains(consort.consortId);

    protected override void _onClickItem(ConsortYardDispatchInfo consort)
    {
        if (consort.state == ConsortYardMyConsortState.Active)
            return;
        // Swaps one value for another: a chosen consort for 0, or a 0 for a new one. With slots 7
        // and 0, tapping 4 gives 7 and 4. Tapping a third then finds no 0 and only shows the tip.
        var (held, put) = IsChosen(consort) ? (consort.consortId, 0L) : (0L, consort.consortId);
        if (!_slots.Contains(held))
        {
            CenterTip.Show("#1_consort_yard_select_two");
            return;
        }
        _slots[Array.IndexOf(_slots, held)] = put;
        _setLimitNum();
        WinMsg.SendMsg(WinMsgType.ON_CONSORT_YARD_SELECT_MY, _slots);
    }

    protected override void _onClickMask()
    {
        base._onClickMask();
        WinMsg.SendMsg(WinMsgType.ON_CONSORT_YARD_SELECT_MY, _asOpened);
    }

    void _setLimitNum() => wnd.txtLimitNum.Say("#1_{0}/{1}", _slots.Count(static id => id != 0), _slots.Length);
}
