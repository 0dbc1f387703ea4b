namespace Client.UI;

/// <summary>
/// Lets the player open a window or page through the navigation queue. On a method, whose parameters the node then takes
/// and hands on each time it is entered:
/// <c>[Node("GUIQueueAddNodeRule", NeedAutoRemove = true)] public void refreshWindow(string title, string content)</c>.
/// On the class, where there is nothing to hand on. The node's class is partial: an answer that must be worked out is an override there.
/// </summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Class, AllowMultiple = true)]
public sealed class NodeAttribute(string name) : Attribute
{
    public string Name => name;

    public EZRUIQueueStageType Stage { get; set; } = EZRUIQueueStageType.MAIN;

    /// <summary>ADDITION for windows of that layer, else MAIN.</summary>
    public EZRUIQueueNodeType Type { get; set; }

    public EZRUIQueueUIViewType View { get; set; } = EZRUIQueueUIViewType.MAIN;
    public ENodeUIView nodeUIView { get; set; }

    public bool IsCanRollBackQuit { get; set; } = true;
    public bool NeedAutoRemove { get; set; }

    /// <summary>True for pages.</summary>
    public bool NeedEnterLastNode { get; set; }

    public bool isOnlyUINode { get; set; } = true;
    public bool IsStory { get; set; }

    /// <summary>An <see cref="INeed"/> without which it can't be open.</summary>
    public Type? Needs { get; set; }

    /// <summary>
    /// The function that the game's operators close it with. Jumps ask for that themselves, so only what also opens without one says it.
    /// </summary>
    public EFunctionType ClosesWith { get; set; }
}

/// <summary>What several nodes need, such as membership. One that depends on a node's arguments is an override there.</summary>
public interface INeed
{
    /// <summary>See <c>Lacks</c> of <see cref="_AKVQueueBaseNode"/>.</summary>
    static abstract Lack? Lacks { get; }
}
