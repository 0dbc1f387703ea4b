namespace Client.UI;

/// <summary>Binding of tabs, switches and whatever else is on or off.</summary>
public class GGUIMonoCommonTab : _A_GGUI_BasicUIWndMono
{
    /// <summary>At first, and after a reset.</summary>
    public bool isOn;

    public SceneObject btnClick;
    public List<SceneObject> isOnShow = [], isOffShow = [];

    /// <summary>Plays the change, if it has these clips.</summary>
    public ClipPlayer? selectAnimation;
    public string selectAniName = "select", disSelectAniName = "deselect";
}

/// <summary>Base of tabs and switches. A click changes nothing by itself: the owner hears of it and decides who is on.</summary>
public abstract class _ATGGUIWndTabItem<T>(T wnd) : _A_GGUI_SubWnd<T>(wnd) where T : GGUIMonoCommonTab
{
    int _changes;

    public Action<_ATGGUIWndTabItem<T>>? clickDelegate { get; set; }
    public bool isOn { get; private set; }

    /// <param name="force">Also if it is so already.</param>
    public virtual void setSelected(bool isSelect, bool force = false)
    {
        if (!force && isSelect == isOn)
            return;
        isOn = isSelect;
        var change = ++_changes;
        Switch(wnd.isOnShow, isOn);
        Switch(wnd.isOffShow, !isOn);
        var clip = isOn ? wnd.selectAniName : wnd.disSelectAniName;
        if (wnd.selectAnimation is not { } player || !player.Play(clip))
            return;
        // Both looks are seen while one turns into the other.
        var gone = isOn ? wnd.isOffShow : wnd.isOnShow;
        Switch(gone, true);
        QXTask.doInUpdate(() =>
        {
            if (change == _changes)
                Switch(gone, false);
        }, player.LengthOf(clip));
    }

    /// <summary>The same as a click.</summary>
    public void clickSelectButton() => _onClickSelectButton();

    protected virtual void _onClickSelectButton() => clickDelegate?.Invoke(this);

    protected override void _onWndInitDone()
    {
        OnClick(wnd.btnClick, _onClickSelectButton);
        setSelected(wnd.isOn, force: true);
    }

    protected override void _onReset() => setSelected(wnd.isOn, force: true);
    protected override void _onDiscard() => clickDelegate = null;

    static void Switch(List<SceneObject> objects, bool isOn)
    {
        foreach (var one in objects)
            if (one.Exists())
                one.Active = isOn;
    }
}

/// <summary>A tab of a page.</summary>
[Window]
public sealed partial class GGUIWndCommonTab : _ATGGUIWndTabItem<GGUIMonoCommonTab>
{
    public Action<GGUIWndCommonTab>? onClickTab { get; set; }

    protected override void _onClickSelectButton()
    {
        base._onClickSelectButton();
        onClickTab?.Invoke(this);
    }
}

/// <summary>A check box.</summary>
[Window]
public sealed partial class GGUIWndCommonToggle : _ATGGUIWndTabItem<GGUIMonoCommonTab>
{
    public Action<GGUIWndCommonToggle>? onClickButton { get; set; }

    protected override void _onClickSelectButton()
    {
        base._onClickSelectButton();
        onClickButton?.Invoke(this);
    }
}

/// <summary>A mark that can be chosen.</summary>
[Window]
public sealed partial class GGUIWndSelectStateTag : _ATGGUIWndTabItem<GGUIMonoCommonTab>
{
    public Action<GGUIWndSelectStateTag>? onClickButton { get; set; }

    protected override void _onClickSelectButton()
    {
        base._onClickSelectButton();
        onClickButton?.Invoke(this);
    }
}
