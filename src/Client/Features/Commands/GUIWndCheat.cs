/*
 * Offers the cheat console as a game window, with an input line, the latest answers and switches
 * for debug displays. Commands go to CheatMgr.dealCheat; answers come back through a CheatOutput,
 * which listens only while the window is shown and calls UpdateOutPut at each change.
 * refreshWindow sets the switches to the current settings and gives each its click handler.
 */
namespace Client.Features.Commands;

[Binding("gui/game_gui.qpk", "win_cheat")]
public sealed class GUIMonoCheat : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnGetHelp, btnClear, btnPaste, btnAmend;
    public Label outputCommand;
    public InputField inputCommand;
    public ScrollView scrollView;
    public GGUIMonoCommonTab monoShowFpsToggle, monoShowRuntimeHierarchyToggle, monoShowMemoryToggle, monoShowVersionsToggle,
        monoShowDebugOutputToggle;
    public SceneObject btnUnBindFacebook, btnUnBindGoogle, btnUnBindVk, btnUnBindGameCenter;
}

/// <summary>The console as a window of the game, with the switches of the developers' displays.</summary>
[Window(EKVUIWndLayer.TOP)]
public sealed partial class GUIWndCheat : _A_GGUI_Wnd<GUIMonoCheat>
{
    [Part] GGUIWndCommonToggle monoShowFpsToggle;
    [Part] GGUIWndCommonToggle monoShowRuntimeHierarchyToggle;
    [Part] GGUIWndCommonToggle monoShowMemoryToggle;
    [Part] GGUIWndCommonToggle monoShowVersionsToggle;
    [Part] GGUIWndCommonToggle monoShowDebugOutputToggle;

    /// <summary>
    /// Made at first use, since a field initializer can't refer to the instance method
    /// UpdateOutPut.
    /// </summary>
    CheatOutput Output => field ??= new(UpdateOutPut);

    static QXMainCameraMono? Main => QXGame.instance.mainCamera;

    [Node("GUIAddQueueCheatNode", Type = EZRUIQueueNodeType.ADDITION, NeedAutoRemove = true)]
    public void refreshWindow()
    {
        wnd.outputCommand.Text = "";
        // Without a main camera this is null: the switches then show off, and clicks on them write
        // nothing.
        var settings = Main?.qxGameSetting;
        Switch(monoShowFpsToggle, settings?.ShowFps, isOn => settings?.ShowFps = isOn);
        Switch(monoShowRuntimeHierarchyToggle, settings?.ShowRuntimeHierarchy, isOn => settings?.ShowRuntimeHierarchy = isOn);
        Switch(monoShowMemoryToggle, settings?.ShowMemory, isOn => settings?.ShowMemory = isOn);
        Switch(monoShowVersionsToggle, settings?.ShowVersions, isOn => settings?.ShowVersions = isOn);
        Switch(monoShowDebugOutputToggle, Main?.showDebugOutput, static isOn => Main?.showDebugOutput = isOn);
    }

    /// <summary>
    /// Clearing also calls UpdateOutPut, so the label is emptied together with the lines.
    /// </summary>
    protected override void _onWndInitDoneQX() => Output.Clear();
    protected override void _onShowWndQX() => Output.Listen(true);
    protected override void _onHideWndQX() => Output.Listen(false);

    [Click] void btnAmend() => CheatMgr.instance.dealCheat(wnd.inputCommand.Text);
    [Click] void btnClear() => Output.Clear();
    [Click] void btnPaste() => wnd.inputCommand.Text = World.Current.Device.Clipboard;
    [Click] void btnGetHelp() => CheatMgr.instance.dealCheat("helpall");
    [Click] void btnUnBindFacebook() => UnBind("facebook");
    [Click] void btnUnBindGoogle() => UnBind("google");
    [Click] void btnUnBindVk() => UnBind("vk");
    [Click] void btnUnBindGameCenter() => UnBind("gamecenter");

    void UpdateOutPut()
    {
        wnd.outputCommand.Text = Output.Text;
        var view = wnd.scrollView;
        // Scrolls back to the top, where the newest answer stands, one update after the text is
        // set. The view is held in a local and checked, because the window may be gone by then; X
        // keeps its value.
        QXTask.doInNextUpdate(() =>
        {
            if (view.Exists())
                view.NormalizedPosition = view.NormalizedPosition with { Y = 1 };
        });
    }

    static void Switch(GGUIWndCommonToggle toggle, bool? isOn, Action<bool> write)
    {
        toggle.setSelected(isOn == true);
        // Assigned, not added, so repeated calls of refreshWindow leave one handler on each
        // switch.
        toggle.onClickButton = _ =>
        {
            // The toggle is flipped first, because the next line writes the state it reads back
            // from it.
            toggle.setSelected(!toggle.isOn);
            write(toggle.isOn);
        };
    }

    /// <summary>
    /// The platform's name goes to the SDK unchanged and returns in the tip, with the word for
    /// success or for failure.
    /// </summary>
    static void UnBind(string platform) =>
        QXSDKMgr.instance.unBind(
            platform,
            () => GUIAddSceneCenterTip.instance.showTextInfo($"{platform}:成功"),
            () => GUIAddSceneCenterTip.instance.showTextInfo($"{platform}:失败"));
}
