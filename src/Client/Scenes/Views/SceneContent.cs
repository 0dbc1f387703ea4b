namespace Client.Scenes;

/// <summary>What a place of the 3D world shows: loaded from its bundle, hidden at first, and given back.</summary>
sealed class SceneContent(_AKVResourceCore core)
{
    int _request;

    /// <summary>What is there or on its way.</summary>
    public BasicResIndexInfo? Index { get; private set; }
    public KVSceneInfo? Info { get; private set; }

    /// <summary>False if it can't be had, which is logged, or isn't wanted any longer.</summary>
    public async Task<bool> Load(BasicResIndexInfo index, IProgress<float>? progress)
    {
        var request = ++_request;
        Index = index;
        var info = await Find(index, progress);
        if (request == _request && info?.sceneObj is { } scene)
        {
            Info = info;
            Show(false);
            // Only the game's own camera draws.
            foreach (var root in scene.Roots)
                root.Get<Camera>()?.Enabled = false;
            return true;
        }
        info?.discard();
        if (request == _request)
            Index = null;
        return false;
    }

    public void Show(bool isShown)
    {
        if (Info?.sceneObj is not { } scene)
            return;
        scene.IsShown = isShown;
        if (isShown)
            Scene.Active = scene;
    }

    public void Discard()
    {
        var info = Info;
        Index = null;
        Info = null;
        _request++;
        info?.discard();
    }

    async Task<KVSceneInfo?> Find(BasicResIndexInfo index, IProgress<float>? progress)
    {
        if (!index.enable())
        {
            Log.Error("load scene 0-0!");
            return null;
        }
        // What is missing has been reported.
        return await core.loadAsset(index.assetPath) == null ? null
            : await KVSceneMgr.instance.loadAddScene(index.assetPath, index.objName, EKVSceneAddLoadType.ALWARYS_NEW, progress);
    }
}
