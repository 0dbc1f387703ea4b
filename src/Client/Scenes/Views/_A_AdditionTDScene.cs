namespace Client.Scenes;

/// <summary>Base of places of the 3D world that stay loaded beside each other. Their contents are hidden until they are shown.</summary>
public abstract class _A_AdditionTDScene : _AKVBasicAdditionScene
{
    readonly SceneContent _content;
    BasicResIndexInfo? _wanted;
    IProgress<float>? _progress;

    protected _A_AdditionTDScene(_AKVResourceCore resourceCore) : base(_A_TDScene.TypeId) => _content = new(resourceCore);

    /// <summary>Null while nothing is there or on its way.</summary>
    public BasicResIndexInfo? sceneIndex => _content.Index;
    public KVSceneInfo? sceneInfo => _content.Info;

    /// <summary>Ends with false if it can't be had, or has been left before it was there.</summary>
    public async Task<bool> enterScene(BasicResIndexInfo? sceneIndex, IProgress<float>? progress = null)
    {
        if (sceneIndex is null)
        {
            Log.Error("load scene null!");
            return false;
        }
        if (isEntered && this.sceneIndex != sceneIndex)
            forceQuitAddScene();
        if (!isEntered)
        {
            _wanted = sceneIndex;
            _progress = progress;
            enterScene();
        }
        await Ready();
        return isInited;
    }

    /// <summary>Whether it is drawn and can be touched.</summary>
    protected void Show(bool isShown) => _content.Show(isShown);

    /// <summary>Its content is about to go.</summary>
    protected virtual void _onBeforeDiscardTDScene() { }

    /// <summary>One of the objects that its content consists of.</summary>
    protected virtual void _onRootGOLoaded(SceneObject root) { }

    protected sealed override async void _onEnterScene()
    {
        if (_wanted is not { } wanted)
            return;
        if (await _content.Load(wanted, _progress))
        {
            foreach (var root in sceneInfo!.sceneObj!.Roots.ToArray())
                Log.Guard($"taking in {root.Path}", () => _onRootGOLoaded(root));
            setSceneInited();
        }
        else if (sceneIndex is null)
        {
            // The next one who asks tries again.
            forceQuitAddScene();
        }
    }

    protected sealed override void _onQuitScene()
    {
        Log.Guard($"discarding {GetType().Name}", _onBeforeDiscardTDScene);
        _content.Discard();
    }

    public override string ToString() => $"{GetType().Name},{sceneInfo?.sceneObj?.Name ?? "null"},{sceneIndex}";
}
