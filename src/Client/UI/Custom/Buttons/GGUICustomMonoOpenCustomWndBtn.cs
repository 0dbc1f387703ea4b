/*
 * A click tests the condition, then Jump builds a queue node from the template's fields and opens
 * it. With the cloud bridge, Jump runs as the bridge's callback, and the node's Settled tells the
 * cloud that it may hide. Without it, Jump runs at once and Settled stays null.
 */
namespace Client.UI;

/// <summary>Opens a window that has no class, perhaps behind the cloud.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoOpenCustomWndBtn : CustomButton
{
    public string wndAssetPath = "gui/game_gui.qpk", wndObjectName = "", customParam = "";
    public EKVUIWndLayer wndLayer = EKVUIWndLayer.NORMAL;

    public PlayerConditionGroupObj conditionGroup = new();

    /// <summary>Told while the condition doesn't hold.</summary>
    public string conditionLimitTipKey = "";

    public long enterTdScene;

    /// <summary>It is a screen of its own.</summary>
    public bool hideOtherAddSceneWnd;

    public bool isShowCloudBridge;
    /// <summary>
    /// The last two have no effect with hideOtherAddSceneWnd, whose node doesn't take them.
    /// </summary>
    public bool isCanRollBackQuit = true, NeedAutoRemove, IsDoLastNodeEnter, isOnlyUINode;

    protected override void Click()
    {
        var cloud = GUIAddSceneCloudBridge.instance;
        if (!conditionGroup.IsEnable())
        {
            // Without a key the refused click ends in silence.
            if (conditionLimitTipKey != "")
                CenterTip.Show(conditionLimitTipKey);
        }
        else if (isShowCloudBridge)
            cloud.showCloudBridge(() => Jump(() => cloud.setCanHideWnd()));
        else
            Jump(null);
    }

    void Jump(Action? settled)
    {
        CustomWndNode node = hideOtherAddSceneWnd
            ? new ZRGGUIMainSceneMainCustomWndQueueNode(
                wndAssetPath, wndObjectName, wndLayer, customParam, enterTdScene, isCanRollBackQuit, NeedAutoRemove)
            : new ZRGGUICustomWndQueueNode(
                wndAssetPath, wndObjectName, wndLayer, customParam, enterTdScene, null,
                isCanRollBackQuit, NeedAutoRemove, IsDoLastNodeEnter, isOnlyUINode);
        // Set before Open, so that a node that settles at once still finds it.
        node.Settled = settled;
        node.Open();
    }
}
