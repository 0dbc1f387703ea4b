/*
 * Lists the flowers that the player holds as the visit begins. They are read from
 * PlayerVisitComponent when the window is shown, so the queue node carries no data, and the
 * component must have its attributes before the node is opened.
 */
namespace Client.Features.Visits;

[Binding("gui/game_gui.qpk", "win_visit_open_reward")]
public sealed class GGUIMonoVisitOpenReward : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public GGUIMonoVisitAttrItemContainer monoAttrsContainer;
}

/// <summary>The flowers that a visit begins with.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAddNodeVisitOpenReward", Type = EZRUIQueueNodeType.MAIN, View = EZRUIQueueUIViewType.VISIT)]
public sealed partial class GGUIWndVisitOpenReward : _A_GGUI_Wnd<GGUIMonoVisitOpenReward>
{
    [Part] GGUIWndVisitAttrItemContainer monoAttrsContainer;

    protected override void _onShowWndQX() => monoAttrsContainer.Show(PlayerVisitComponent.instance.attrs);
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueAddNodeVisitOpenReward));
}
