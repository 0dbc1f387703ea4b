namespace Client.UI;

/// <summary>A button of a window that lets someone do an exercise, and how that looks.</summary>
public sealed class GGUIActionButtonList
{
    public long actionId;
    public SceneObject? btnAction;
    public Animator? animator;
}
