/*
 * Shows a text and a price, and runs the caller's action if the player agrees. It neither checks
 * nor takes the cost itself; that is left to the action.
 */
namespace Client.Features.Courtyard;

[Binding("gui/game_gui.qpk", "win_consort_yard_activity_refresh_cost")]
public sealed class GGUIMonoConsortYardActivityRefreshCost : _A_GGUI_BasicUIWndMono
{
    public Label txtDesc;
    public SceneObject btnCancel, btnSure;
    public GGUIMonoCommonItem monoItem;
}

/// <summary>Names the price of another activity.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndConsortYardActivityRefreshCost : _A_GGUI_Wnd<GGUIMonoConsortYardActivityRefreshCost>
{
    [Part] GGUIWndCommonItem monoItem;
    Action? _agreed;

    [Node("GQueueConsortYardActivityRefreshCost", Stage = EZRUIQueueStageType.NONE, isOnlyUINode = false)]
    public void setData(string desc, CommonCostItem cost, Action? agreed)
    {
        wnd.txtDesc.Text = desc;
        // Kept until the sure button; cancelling closes the node without calling it.
        _agreed = agreed;
        monoItem.setItemInfo(cost);
    }

    [Click] void btnCancel() => _doQuitNode();

    [Click]
    void btnSure()
    {
        // Runs before the node closes and has no say in it, so the window goes even if the action
        // finds that the player can't pay.
        _agreed?.Invoke();
        _doQuitNode();
    }
}

partial class GQueueConsortYardActivityRefreshCost
{
    public override bool isEnable => false;
}
