/*
 * Shows one line of text in a top-layer window; the queue node that opens the window takes the
 * text and hands it to setTip.
 */
namespace Client.Features.Visits;

[Binding("gui/game_gui.qpk", "win_visit_matchmaker")]
public sealed class GGUIMonoVisitMatchMaker : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public Label txtBubble;
}

[Window(EKVUIWndLayer.TOP)]
public sealed partial class GGUIWndVisitMatchMaker : _A_GGUI_Wnd<GGUIMonoVisitMatchMaker>
{
    [Node("GQueueAddNodeVisitMatchMaker", Type = EZRUIQueueNodeType.ADDITION, NeedAutoRemove = true)]
    public void setTip(string tip) => wnd.txtBubble.Text = tip;
}
