/*
 * Lets the player pick one consort for the title of dear consort. The caller hands in the sorted
 * list and an anchor, and setInfo fills the picker and places it. The grid keeps the choice to
 * itself until the sure button, which checks it, sends the request and closes the node.
 */
using Client.Features.Consorts;

namespace Client.Features.Courtyard;

[Binding("gui/game_gui.qpk", "win_consort_yard_selected_consort")]
public sealed class GGUIMonoConsortYardConfer : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoConsortYardPicker monoGrid;
}

/// <summary>Beside what the choice opens; without anything it stands in the middle.</summary>
public sealed record ConferAnchor(UIRect? Seat, bool showToDown, float interval);

/// <summary>Chooses the dear consort for a free seat.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndConsortYardConfer : _A_GGUI_Wnd<GGUIMonoConsortYardConfer>
{
    [Part] GGUIWndConsortYardConferGrid monoGrid;

    [Node("GQueueConsortYardConfer", NeedAutoRemove = true)]
    public void setInfo(List<ConsortInfo> list, ConferAnchor anchor)
    {
        monoGrid.setData(list);
        // A seat may be missing or already gone; the picker then keeps the position of its
        // template.
        if (anchor.Seat.Exists())
            monoGrid.rectTransform.PlaceBeside(anchor.Seat, anchor.interval, anchor.showToDown);
    }

    [Sample] internal static ConferAnchor Nowhere() => new(null, true, 0);
}

[Window]
public sealed partial class GGUIWndConsortYardConferGridItem : ConsortYardCell<ConsortInfo>
{
    protected override void Show(ConsortInfo consort)
    {
        // Null when the consort has no cooldown, which hides the mark. A running one hides it by
        // itself through the ended callback.
        var countdown = PlayerConsortCourtyardComponent.instance.CoolDownOf(consort.id)?.Countdown;
        ShowConsort(consort.consortRefObj, consort.charm);
        wnd.goMyLove?.Active = consort.IsConfer;
        wnd.goCD?.Active = countdown is { IsOver: false };
        wnd.txtCD.Show(countdown, TimeUtil.SecondsToTime_ms, ended: () => wnd.goCD?.Active = false);
    }
}

[Window]
public sealed partial class GGUIWndConsortYardConferGrid : ConsortYardPicker<ConsortInfo, GGUIWndConsortYardConferGridItem>
{
    ConsortInfo? _chosen;

    /// <summary>
    /// 0 while nobody is chosen.
    /// </summary>
    public long curSelectConsortId => _chosen?.id ?? 0;

    public void setData(List<ConsortInfo> list)
    {
        // Cleared before the cells are filled, since each filled cell asks IsChosen whether to
        // show its mark.
        _chosen = null;
        Cells.Show(list);
    }

    protected override bool IsChosen(ConsortInfo consort) => consort == _chosen;

    /// <summary>
    /// A second tap on the same consort clears the choice; a tap on another replaces it.
    /// </summary>
    protected override void _onClickItem(ConsortInfo consort) => _chosen = IsChosen(consort) ? null : consort;

    /// <summary>
    /// The title and the cooldown are checked here and not at the tap, as either may have changed
    /// while the picker was open. A refusal leaves the picker open with the choice kept.
    /// </summary>
    protected override void _onClickSure()
    {
        var yard = PlayerConsortCourtyardComponent.instance;
        if (_chosen == null)
            CenterTip.Show("#1_consort_yard_select_consort_dispatch_tips");
        else if (_chosen.IsConfer)
            CenterTip.Show("#1_consort_yard_already_confer");
        else if (yard.CoolDownOf(_chosen.id) is { } visit)
            CenterTip.Show("#1_consort_yard_confer_cool_down", TimeUtil.SecondsToTime_ms(visit.Countdown.LeftSeconds));
        else
        {
            yard.reqConsortConfer(_chosen.id);
            ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueConsortYardConfer));
        }
    }

    /// <summary>
    /// Redraws the same list, so a consort who has gained the title meanwhile stays in it with the
    /// dear mark.
    /// </summary>
    [Listen(WinMsgType.ON_CONSORT_YARD_CONSORT_LIST)] void _onConsortList() => Cells.forceRefreshAllItem();
}
