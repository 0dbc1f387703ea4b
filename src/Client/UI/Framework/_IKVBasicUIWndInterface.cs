namespace Client.UI;

/// <summary>What windows, their parts and the items of lists have in common.</summary>
public interface _IKVBasicUIWndInterface
{
    SceneObject? getGameObj();

    /// <summary>Ends when the window stands there.</summary>
    Task showWnd();

    /// <summary>Ends when the window counts as gone; its clip may still play.</summary>
    Task hideWnd();

    void resetWnd();
    void discard();
}
