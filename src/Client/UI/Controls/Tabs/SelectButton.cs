/*
 * Shows a grid cell as on or off through two lists of objects, and hands its clicks to
 * clickDelegate. Initialisation wires the click and applies the isOn of the binding; from then on
 * the state changes through setSelected. A reset clears the icons and goes back to the isOn of the
 * binding.
 */
namespace Client.UI;

/// <summary>Binding of a cell that can be chosen.</summary>
public class ZRGGUIMonoCommonSelectButton : _TKVCNVMonoGridItem
{
    public bool isOn;
    public SceneObject btnClick;
    public List<SceneObject> isOnShow = [], isOffShow = [];
    public RawImage? icon;
    public Image? imgIcon;
    public List<Label> txtContent = [];
}

public class ZRGGUIMonoCommonSelectButtonGrid : _TKVCNVMonoGridWnd<ZRGGUIMonoCommonSelectButton>;

/// <summary>Base of cells that can be chosen. The owner hears of a click and decides who is on.</summary>
public abstract class _ATZRGGUIWndCommonSelectButton<T>(T wnd)
    : _A_GGUI_GridItem_SWnd<T>(wnd), IShowsSelection where T : ZRGGUIMonoCommonSelectButton
{
    public event Action? clickDelegate;

    public bool isOn { get; private set; }

    public virtual void setSelected(bool isSelect)
    {
        // Set before the loops, whose lambdas read the property and not the parameter.
        isOn = isSelect;
        wnd.isOnShow.ForEach(one => one.Active = isOn);
        wnd.isOffShow.ForEach(one => one.Active = !isOn);
    }

    public void clickSelectButton() => _onClickSelectButton();

    protected virtual void _onClickSelectButton() => clickDelegate?.Invoke();

    protected override void _onWndInitDone()
    {
        OnClick(wnd.btnClick, _onClickSelectButton);
        setSelected(wnd.isOn);
    }

    protected override void _onReset()
    {
        _resetGridItem();
        setSelected(wnd.isOn);
    }

    protected override void _resetGridItem()
    {
        // The casts tell the compiler which type of null is meant. The labels in txtContent keep
        // their text.
        wnd.icon.Show((GTextureIndex?)null);
        wnd.imgIcon.Show((GSpriteIndex?)null);
    }
}
