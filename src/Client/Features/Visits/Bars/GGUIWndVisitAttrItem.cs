/*
 * Shows each flower with its number and lets the number roll upwards. Show sets the number at
 * once; showResValueChanged and CatchUp only move the target, which Roll then approaches frame by
 * frame while the window is shown. The container finds a cell by its flower and marks the one a
 * price asks for.
 */
namespace Client.Features.Visits;

public sealed class GGUIMonoVisitAttrItem : _TKVCNVMonoGridItem
{
    public Label txtAttrName, txtAttrValue;
    public Image icon;
    public ClipPlayer pulse;
    public List<SceneObject> metNeedShow = [];
}

public sealed class GGUIMonoVisitAttrItemContainer : _TKVCNVMonoContainerWnd<GGUIMonoVisitAttrItem>;

/// <summary>A flower with its number, which can roll up.</summary>
[Window]
public sealed partial class GGUIWndVisitAttrItem : ListCell<VisitAttrInfo, GGUIMonoVisitAttrItem>
{
    /// <summary>
    /// A gain of 9 takes half a second to roll.
    /// </summary>
    const double UnitsPerSecond = 18;

    /// <summary>
    /// The shown number keeps its fraction, as one frame adds less than a whole unit: 0.3 at 60
    /// frames a second.
    /// </summary>
    double _shown, _rolledAt;
    long _target;

    public void playIconScale() => wnd.pulse.Play(from: 0);
    public void setMetNeed(bool isNeeded) => wnd.metNeedShow.ShowIf(isNeeded);
    /// <summary>
    /// Losses are left out here; CatchUp brings them in.
    /// </summary>
    public void showResValueChanged(long added) => _target += Math.Max(0, added);

    /// <summary>Rolls on to what the player really has.</summary>
    public void CatchUp()
    {
        _target = Data.value;
        // Roll only goes up, so a fall is shown at once.
        if (_target < _shown)
            _setValue(_target);
    }

    protected override void Show(VisitAttrInfo attr)
    {
        wnd.icon.Show(attr.icon);
        wnd.txtAttrName.Text = attr.attrName;
        _target = attr.value;
        _setValue(_target);
    }

    protected override void _onWndInitDone() => setMetNeed(false);

    protected override void _onShowWnd()
    {
        // Starts the clock anew, or the first frame would count the hidden time too.
        _rolledAt = Time.Real;
        scope.EveryFrame(Roll);
    }

    /// <summary>
    /// Stops a roll that is under way: at 12.3 of 20 the target becomes 12, and nothing rolls at
    /// the next showing.
    /// </summary>
    protected override void _onHideWnd() => _target = (long)_shown;

    void Roll()
    {
        if (_shown < _target)
            _setValue(Math.Min(_target, _shown + UnitsPerSecond * (Time.Real - _rolledAt)));
        // Moves on even when nothing rolls, so that a later gain doesn't jump by the idle time.
        _rolledAt = Time.Real;
    }

    void _setValue(double value)
    {
        _shown = value;
        wnd.txtAttrValue.Text = $"{(long)value}";
    }
}

[Window]
public sealed partial class GGUIWndVisitAttrItemContainer : Container<VisitAttrInfo, GGUIWndVisitAttrItem>
{
    public GGUIWndVisitAttrItem? this[EVisitAttr type] => Cells.FirstOrDefault(cell => cell.Data.attrType == type);

    /// <summary>Marks the flower that the price is paid in.</summary>
    public void setMetNeed(CommonCostItem? price)
    {
        // Stays null without a price or for another kind of item; null equals no flower, so every
        // mark goes out.
        long? flower = price?.item is { itemType: EItemType.VISIT_ATTR } item ? item.itemId : null;
        refreshAllItem((cell, _) => cell.setMetNeed((long)cell.Data.attrType == flower));
    }
}
