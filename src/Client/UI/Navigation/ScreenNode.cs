namespace Client.UI;

/// <summary>What a node opens: a window or a page.</summary>
public interface IScreen
{
    /// <summary>Fills the screen from the node and shows it, once it is there and if the node still wants it.</summary>
    Task Enter(ScreenNode node);

    /// <summary>Ends when the node's part of the screen is gone.</summary>
    Task Leave(ScreenNode node);
}

/// <summary>Base of the generated nodes, which open one screen with their arguments.</summary>
public abstract class ScreenNode(EZRUIQueueStageType stage, EZRUIQueueNodeType type, EZRUIQueueUIViewType view)
    : ZRUIQueueBaseNode(stage, type, view)
{
    protected abstract IScreen Screen { get; }

    /// <summary>What the player had chosen in the window when another view covered it.</summary>
    internal IReadOnlyList<object?> Choices { get; set; } = [];

    public override bool BringsPage => IsMainViewNode && Screen is _A_AdditionMainUIScene;

    /// <summary>Hands the node's arguments to the screen.</summary>
    public abstract void Fill();

    public override async void EnterNode() => await Screen.Enter(this);
    public override void QuitNode() { }

    public override Task doQuitNode()
    {
        QuitNode();
        return Screen.Leave(this);
    }
}
