namespace Client.UI;

/// <summary>A message box from the wish to show it to its answer. It is used once.</summary>
public abstract class MesItem<T>(EKVUIWndLayer layer, string template, string mes, params (string Text, Action? Click)[] buttons) : _IMesItem
    where T : PGUIMonoMes
{
    GUIWndMes? _window;
    bool _isDone;

    public bool isShow => _window != null;

    public void showMes()
    {
        if (isShow || _isDone)
            return;
        _window = GUIWndMes.Open<T>(layer, template, mes, [.. buttons.Select(static button => button.Text)], index => End(buttons[index].Click));
    }

    public void discard()
    {
        _isDone = true;
        _window?.Leave();
        _window = null;
    }

    /// <summary>Closes the box, also one that still waits, with this answer in place of a button's.</summary>
    protected void End(Action? answer)
    {
        if (_isDone)
            return;
        _isDone = true;
        Log.Guard("answer to a message box", () => answer?.Invoke());
        discard();
        MesMgr.instance.setMesShowDone(this);
        MesMgr.instance.tryPopAndShowNotice();
    }
}

public sealed class MesItem_OneBtn(string mes, string btnTxt, Action? clickDelegate)
    : MesItem<PGUIMonoMesItem_OneBtn>(EKVUIWndLayer.TOP, "mes_one_btn", mes, (btnTxt, clickDelegate))
{
    /// <summary>The same as a press of the button.</summary>
    public void closeMes() => End(clickDelegate);
}

public sealed class MesItem_TwoBtn(string mes, string leftBtnTxt, Action? clickLeftBtnDelegate, string rightBtnTxt, Action? clickRightBtnDelegate)
    : MesItem<PGUIMonoMesItem_TwoBtn>(
        EKVUIWndLayer.NOTICE, "mes_two_btn", mes, (leftBtnTxt, clickLeftBtnDelegate), (rightBtnTxt, clickRightBtnDelegate))
{
    public void closeMes(Action? dealDelegate) => End(dealDelegate);
}

public sealed class MesItem_TwoBtnEx(
    string mes, string leftBtnTxt, Action? clickLeftBtnDelegate, string rightBtnTxt, Action? clickRightBtnDelegate, Action? clickCloseBtnDelegate)
    : MesItem<PGUIMonoMesItem_TwoBtnEx>(
        EKVUIWndLayer.NOTICE, "mes_two_btn_ex", mes, (leftBtnTxt, clickLeftBtnDelegate), (rightBtnTxt, clickRightBtnDelegate), ("", clickCloseBtnDelegate))
{
    public void closeMes(Action? dealDelegate) => End(dealDelegate);
}
