namespace Client.UI;

/// <summary>Shows objects of an open window, or hides them, until the player goes back.</summary>
public sealed class GUIQueueOpNodeGOSetActive(IReadOnlyList<SceneObject?> goList, bool enable, bool isAutoRemove = false)
    : ZRUIQueueBaseNode(EZRUIQueueStageType.MAIN, EZRUIQueueNodeType.ADDITION, EZRUIQueueUIViewType.MAIN)
{
    public override bool NeedAutoRemove => isAutoRemove;

    public override void EnterNode() => Set(enable);
    public override void QuitNode() => Set(!enable);

    void Set(bool isActive)
    {
        foreach (var one in goList)
            if (one.Exists())
                one.Active = isActive;
    }
}
