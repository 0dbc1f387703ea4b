namespace Client.UI;

public static class Ways
{
    public static void Open(this _AZRUIQueueBaseNode node) => ZRGUIQueueMgr.instance.AddNode(node);
}
