/*
 * Lets the player seat one guest from what other players offer. Each tap is sent to the window at
 * once, and the mask sends back the guest from the time of opening. A guest is known by player and
 * consort together.
 */
namespace Client.Features.Courtyard;

/// <summary>Another player's dear consort, as an activity of that speciality would have them.</summary>
public sealed record YardGuest(Common_CyActivityOtherConsortConfer Offer, ConsortRefObj Row, long ActivitySpecId);

[Window]
public sealed partial class GGUIWndConsortYardDispatchOtherGridItem : ConsortYardCell<YardGuest>
{
    protected override void Show(YardGuest guest)
    {
        ShowConsort(guest.Row, guest.Offer.chm, guest.ActivitySpecId);
        wnd.txtPlayName?.Text = TextMarks.Escape(guest.Offer.cname ?? "");
    }
}

/// <summary>Chooses the guest, in the same way.</summary>
[Window]
public sealed partial class GGUIWndConsortYardDispatchOtherGrid : ConsortYardPicker<YardGuest, GGUIWndConsortYardDispatchOtherGridItem>
{
    Common_CyActivityOtherConsortConfer? _chosen, _asOpened;

    /// <summary>
    /// Null is passed on while the offers aren't known yet.
    /// </summary>
    public void setData(List<YardGuest>? list) => Cells.Show(list);

    public void setSelectedId(Common_CyActivityOtherConsortConfer? other)
    {
        // Both start alike; taps change only _chosen, so _asOpened is still there for the mask.
        _chosen = _asOpened = other;
        Cells.forceRefreshAllItem();
    }

    /// <summary>Two players may offer the same consort.</summary>
    protected override bool IsChosen(YardGuest guest) => (_chosen?.cid, _chosen?.consortId) == (guest.Offer.cid, guest.Offer.consortId);

    protected override void _onClickItem(YardGuest guest)
    {
        // Tapping the chosen guest again sends null, which empties the seat.
        _chosen = IsChosen(guest) ? null : guest.Offer;
        WinMsg.SendMsg(WinMsgType.ON_CONSORT_YARD_SELECT_OTHER, [_chosen]);
    }

    protected override void _onClickMask()
    {
        base._onClickMask();
        WinMsg.SendMsg(WinMsgType.ON_CONSORT_YARD_SELECT_OTHER, [_asOpened]);
    }
}
