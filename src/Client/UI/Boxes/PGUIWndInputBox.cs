/*
 * Prompts for a line of text, starting from a given one, and passes the result to the callback of
 * the latest call.
 */
namespace Client.UI;

[Binding("gui/plat_gui.qpk", "input_box")]
public sealed class PGUIMonoInputBox : _A_GGUI_BasicUIWndMono
{
    public Label textLabel;
    public SceneObject btn;
    public Label btnTxt;
    public InputField inputField;
}

/// <summary>Asks for a line of text.</summary>
[Window(EKVUIWndLayer.TOP)]
public sealed partial class PGUIWndInputBox : _A_GGUI_Wnd<PGUIMonoInputBox>
{
    Action<string>? _done;

    /// <param name="clickDelegate">Gets what was written; the box is closed by then.</param>
    public async void loadAndShowWnd(string title, string btnTxt, string initTxt, Action<string>? clickDelegate)
    {
        _done = clickDelegate;
        if (!isLoaded)
            await load();
        wnd.textLabel.Text = title;
        wnd.btnTxt.Text = btnTxt;
        wnd.inputField.Text = initTxt;
        _ = showWnd();
    }

    [Click]
    async Task btn()
    {
        // Callback and text are taken before the window goes. Clearing the field means a second
        // press while it hides invokes nothing, and the callback may open the box anew.
        var done = _done;
        var text = wnd.inputField.Text;
        _done = null;
        await hideWnd();
        discard();
        done?.Invoke(text);
    }
}
