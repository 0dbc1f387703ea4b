namespace Client.UI;

/// <summary>Base of the pages that fill the main view: the next one takes its place.</summary>
public abstract class _A_AdditionMainUIScene : _A_AdditionUIScene
{
    public virtual EMainUIView mainUIView => EMainUIView.NONE;

    /// <summary>The place of the 3D world behind it; NONE leaves that as it is.</summary>
    public virtual ETDSceneType View => ETDSceneType.NONE;

    private protected override Task Open(ScreenNode node)
    {
        Fill(node);
        return GStageMain.instance.Show(this);
    }

    private protected override Task Close(ScreenNode node) => Task.CompletedTask;
}
