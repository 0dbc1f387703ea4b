/*
 * Shows the player's flowers and marks the one a price needs. Normally each change of the
 * attributes refills the cells. Between the messages for the start and the end of a pick that is
 * held back, and the cells count up by the messages sent as petals arrive. The tip with the sum is
 * shown only during a pick, so its message has to come before the end, after which the cells catch
 * up with the real values.
 */
namespace Client.Features.Visits;

/// <summary>
/// Where the tip starts for a flower; without a position no tip is shown.
/// </summary>
public sealed class VisitUpNumTipPos
{
    public EVisitAttr attr_type;
    public UIRect? tipStartPos;
}

[Binding("gui/game_gui.qpk", "win_visit_res_bar")]
public sealed class GGUIMonoVisitResBar : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoVisitAttrItemContainer monoAttrsContainer;
    public GGUIMonoCommonNumTip monoNumTip;
    public List<VisitUpNumTipPos> numTipPosList = [];
}

/// <summary>The five flowers. During a pick their numbers follow the petals that arrive, and not the server.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndVisitResBar : _A_GGUI_Wnd<GGUIMonoVisitResBar>
{
    [Part] GGUIWndVisitAttrItemContainer monoAttrsContainer;
    [Part] FloatingTips<GGUIWndCommonNumTip> monoNumTip;

    /// <summary>
    /// Kept because refreshWnd fills the cells anew and has to set the mark again.
    /// </summary>
    CommonCostItem? _need;
    bool _isPicking;

    public void refreshWnd()
    {
        if (_isPicking)
            return;
        monoAttrsContainer.Show(PlayerVisitComponent.instance.attrs);
        monoAttrsContainer.setMetNeed(_need);
    }

    public void setMetNeed(CommonCostItem? price)
    {
        _need = price;
        // While the window isn't shown the price is only kept; the refresh on showing applies it.
        if (!scope.IsEnded)
            monoAttrsContainer.setMetNeed(price);
    }

    [Listen(WinMsgType.ON_VISIT_RES_BAR_SCALE_RES_ICON)]
    public void scaleCurrencyIcon(EVisitAttr attr) => Picked(attr)?.playIconScale();

    [Listen(WinMsgType.ON_VISIT_RES_BAR_SHOW_CHANGE)]
    public void showCurrencyChange(VisitAttrChgInfo change) => Picked(change.type)?.showResValueChanged(change.chgValue);

    [Listen(WinMsgType.ON_VISIT_RES_BAR_SHOW_NUM_TIP)]
    public void showNumTip(List<Common_ItemInfo> gains)
    {
        // The tip stands at the first gain's flower but sums all gains with a subId: 3 of one
        // flower and 4 of another give "+7" at the first.
        if (_isPicking
            && gains is [var first, ..]
            && wnd.numTipPosList.Find(one => (long)one.attr_type == first.subId)?.tipStartPos is { } start)
            monoNumTip.Show(start)?.setTipData($"+{gains.Where(static one => one.subId != 0).Sum(static one => one.count)}");
    }

    protected override void _onShowWndQX()
    {
        // A pick left over from an earlier showing must not hold back the refresh below.
        _isPicking = false;
        PlayerVisitComponent.instance.onVisitAttrsChanged += refreshWnd;
        refreshWnd();
    }

    protected override void _onHideWndQX() => PlayerVisitComponent.instance.onVisitAttrsChanged -= refreshWnd;

    /// <summary>
    /// Null outside a pick, so a petal that arrives late changes nothing.
    /// </summary>
    GGUIWndVisitAttrItem? Picked(EVisitAttr attr) => _isPicking ? monoAttrsContainer[attr] : null;

    [Listen(WinMsgType.ON_VISIT_PICK_FLOWER_START)]
    void BeginPick() => _isPicking = true;

    [Listen(WinMsgType.ON_VISIT_PICK_FLOWER_END)]
    void EndPick()
    {
        // Has to come first, as refreshWnd returns at once during a pick.
        _isPicking = false;
        // If the cells still hold equal entries in the same order, each rolls on from the number
        // it shows. Otherwise they are filled anew and the numbers jump.
        if (monoAttrsContainer.Things.SequenceEqual(PlayerVisitComponent.instance.attrs))
            monoAttrsContainer.refreshAllItem(static (cell, _) => cell.CatchUp());
        else
            refreshWnd();
    }
}
