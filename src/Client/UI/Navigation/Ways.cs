namespace Client.UI;

public static class Ways
{
    public static void Open(this _AZRUIQueueBaseNode node) => ZRGUIQueueMgr.instance.AddNode(node);

    /// <summary>Opens it over whatever there is, and only as long as the scope lives, such as that of a finger's rest.</summary>
    public static void OpenFor(this _AZRUIQueueBaseNode node, Scope hold)
    {
        node.IsHeld = true;
        node.Open();
        hold.Token.Register(() => ZRGUIQueueMgr.instance.forceCloseNode(node));
    }
}
