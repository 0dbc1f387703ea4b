/*
 * Fills a popup with the name, description and icon of one newly opened function, all taken from
 * the FuncUnlockInfo that its queue node hands to setInfo.
 */
namespace Client.Features.City;

[Binding("gui/game_gui.qpk", "win_new_function_unlock")]
public sealed class GGUIMonoNewFunctionUnlock : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public Label txtTitle, txtDesc;
    public RawImage? icon;
}

/// <summary>Tells the player of a part of the game that has opened.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndNewFunctionUnlock : _A_GGUI_Wnd<GGUIMonoNewFunctionUnlock>
{
    [Node("GQueueAddNodeNewFunctionUnlock")]
    public void setInfo(FuncUnlockInfo funcUnlockInfo)
    {
        // Only the title is built from a text key, with the function's name as its argument.
        wnd.txtTitle.Text = Text("#1_new_func_unlock_title", funcUnlockInfo.funcName);
        wnd.txtDesc.Text = funcUnlockInfo.funcIntroduce;
        wnd.icon.Show(funcUnlockInfo.texIcon);
    }
}
