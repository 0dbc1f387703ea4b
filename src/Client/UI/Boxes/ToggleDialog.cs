namespace Client.UI;

/// <summary>Base of the questions with one answer and a box to tick. Closing them tells nobody.</summary>
public abstract class ToggleDialog<T>(EKVUIWndLayer layer) : _A_GGUI_Wnd<T>(layer) where T : _A_GGUI_BasicUIWndMono
{
    GGUIWndCommonToggle _toggle = null!;
    Action<bool>? _confirm;

    protected abstract (Label Text, SceneObject Confirm, GGUIMonoCommonTab Toggle) Parts { get; }

    protected void Ask(string text, bool isTicked, Action<bool>? confirm)
    {
        Parts.Text.Text = text;
        _confirm = confirm;
        _toggle.setSelected(isTicked);
    }

    protected virtual void OnTicked(bool isTicked) { }

    protected override void _onWndInitDoneQX()
    {
        _toggle = new GGUIWndCommonToggle(Parts.Toggle) { onClickButton = Flip };
        OnClick(Parts.Confirm, Confirm);
    }

    protected override void _onDiscard() => _confirm = null;

    void Flip(GGUIWndCommonToggle toggle)
    {
        toggle.setSelected(!toggle.isOn);
        OnTicked(toggle.isOn);
    }

    void Confirm()
    {
        // While the way back is closed the question would stay, and could be answered twice.
        if (!ZRGUIQueueMgr.instance.canRollBack())
            return;
        // The answer may put the next question into this window.
        var asked = Node;
        _confirm?.Invoke(_toggle.isOn);
        ZRGUIQueueMgr.instance.DoUIRollBackByEscByCheckLastObj(asked);
    }
}
