/*
 * Ties the buttons of a message box to their actions and lets at most one of them run. After
 * showMes has opened the window, a press or closeMes leads to End, which runs the action, takes
 * the window away and has MesMgr show the next box. MesMgr's reset uses discard instead, which
 * runs no action and doesn't report back.
 */
namespace Client.UI;

/// <summary>A message box from the wish to show it to its answer. It is used once.</summary>
/// <param name="back">The answer of the back key.</param>
public abstract class MesItem<T>(string template, string mes, Action? back, params (string Text, Action? Click)[] buttons) : _IMesItem
    where T : PGUIMonoMes
{
    GUIWndMes? _window;

    public bool isShow => _window != null;
    public bool isDone { get; private set; }

    public void showMes()
    {
        var texts = buttons.Select(static button => button.Text);
        if (!isShow && !isDone)
            _window = GUIWndMes.Open<T>(template, mes, [.. texts], index => End(buttons[index].Click));
    }

    public void closeMes() => End(back);

    public void discard()
    {
        isDone = true;
        _window?.Leave();
        _window = null;
    }

    void End(Action? answer)
    {
        if (isDone)
            return;
        // Set before the action runs, so an action that closes this box again returns at the check
        // above instead of answering twice.
        isDone = true;
        Log.Guard("answer to a message box", () => answer?.Invoke());
        discard();
        // Must come before the next call, which shows nothing while MesMgr still holds this box as
        // the shown one.
        MesMgr.instance.setMesShowDone(this);
        MesMgr.instance.tryPopAndShowNotice();
    }
}

/// <summary>The back key is the same as a press of the button.</summary>
public sealed class MesItem_OneBtn(string mes, string btnTxt, Action? clickDelegate)
    : MesItem<PGUIMonoMesItem_OneBtn>("mes_one_btn", mes, clickDelegate, (btnTxt, clickDelegate));

public sealed class MesItem_TwoBtn(
    string mes, string leftBtnTxt, Action? clickLeftBtnDelegate, string rightBtnTxt, Action? clickRightBtnDelegate, Action? cancelDelegate)
    : MesItem<PGUIMonoMesItem_TwoBtn>(
        "mes_two_btn", mes, cancelDelegate, (leftBtnTxt, clickLeftBtnDelegate), (rightBtnTxt, clickRightBtnDelegate));

/// <summary>
/// The close button shares its action with the back key.
/// </summary>
public sealed class MesItem_TwoBtnEx(
    string mes, string leftBtnTxt, Action? clickLeftBtnDelegate, string rightBtnTxt,
    Action? clickRightBtnDelegate, Action? clickCloseBtnDelegate)
    : MesItem<PGUIMonoMesItem_TwoBtnEx>(
        "mes_two_btn_ex", mes, clickCloseBtnDelegate,
        (leftBtnTxt, clickLeftBtnDelegate), (rightBtnTxt, clickRightBtnDelegate), ("", clickCloseBtnDelegate));
