namespace Client.Scenes;

/// <summary>
/// The memory of a place that is loaded. Places that are rarely seen go first; the one that is seen stays, and so does the
/// one that is about to be.
/// </summary>
public sealed class SceneMemoryAllocate(_A_CmnLoadAdditionMainTDScene tdScene, TDSceneRefObj row) : BaseMemoryAllocate
{
    readonly KVSceneInfo? _content = tdScene.sceneInfo;

    public override float useMemory => row.scene_memory_size;

    /// <summary>The place has been left, or shows something else by now.</summary>
    public override bool isGone => tdScene.sceneInfo != _content;

    protected override int keepLayer => row.scene_keep_layer;
    protected override long keepOrderInLayer => 2L * row.scene_keep_order_in_layer + tdScene.enterCount;
    protected override bool _getInUse() => GTDSceneMain.instance.isCurAdditionTDScene(tdScene);

    public override void discardCache() => tdScene.forceQuitAddScene();

    public override string ToString() => $"{base.ToString()}-------{tdScene}";
}
