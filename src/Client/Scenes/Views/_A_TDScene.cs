namespace Client.Scenes;

/// <summary>Base of what fills the whole 3D world of a stage: the next one takes its place.</summary>
public abstract class _A_TDScene : _AKVBasicScene
{
    public const int TypeId = 2;

    readonly SceneContent _content;
    BasicResIndexInfo? _wanted;
    IProgress<float>? _progress;

    protected _A_TDScene(_AKVResourceCore resourceCore) : base(TypeId) => _content = new(resourceCore);

    public BasicResIndexInfo? sceneIndex => _content.Index;
    public KVSceneInfo? sceneInfo => _content.Info;

    /// <summary>Ends once it is there, or can't be had.</summary>
    public Task enterScene(BasicResIndexInfo? sceneIndex, IProgress<float>? progress = null)
    {
        if (sceneIndex is null)
        {
            Log.Error("load scene null!");
            return Task.CompletedTask;
        }
        if (isEntered && this.sceneIndex != sceneIndex)
            KVSceneCore.instance.quitCurScene(TypeId);
        _wanted = sceneIndex;
        _progress = progress;
        enterScene();
        return Ready();
    }

    protected sealed override async void _onEnterScene()
    {
        if (_wanted is { } wanted && await _content.Load(wanted, _progress))
            _content.Show(true);
        setSceneInited();
    }

    protected override void _onQuitScene() => _content.Discard();

    public override string ToString() => $"[TDScene] {sceneInfo?.sceneObj?.Name ?? "null"} {sceneIndex}";
}
