namespace Client.UI;

/// <summary>Base of what lies over the whole screen from its entry until the last of its users quits it.</summary>
public abstract class CoverScene : _A_AdditionUIScene
{
    protected sealed override void _onEnterScene()
    {
        base._onEnterScene();
        _ = showScene();
    }
}
