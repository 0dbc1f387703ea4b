namespace Client.Resources;

/// <summary>What developers have the game take from their own files.</summary>
public sealed class KVLocalResLoaderMgr : PTBSingleton<KVLocalResLoaderMgr>
{
    const string DefaultRoot = "Resources";

    public string localResRootPath { get; private set; } = DefaultRoot;
    public bool isLoadUIFromLocal { get; private set; }
    public bool isLoadGameObjectFromLocal { get; private set; }
    public bool isLoadSceneFromLocal { get; private set; }
    public bool isLoadRefdataFromLocal { get; private set; }

    public void setLoadFromLocal(string localResRootPath, bool useLocalUI, bool useLocalGameObject, bool useLocalScene, bool useLocalRefdata) =>
        (this.localResRootPath, isLoadUIFromLocal, isLoadGameObjectFromLocal, isLoadSceneFromLocal, isLoadRefdataFromLocal) =
            (localResRootPath, useLocalUI, useLocalGameObject, useLocalScene, useLocalRefdata);

    public void resetLoadFromLocal() => setLoadFromLocal(DefaultRoot, false, false, false, false);

    /// <summary>Loads the bundle of a scene; a scene from the developer's files needs none.</summary>
    public void loadSceneAsset(_AKVResourceCore resCore, string assetPath, _assetDownloadedDelegate done)
    {
        if (isLoadSceneFromLocal && resCore.canLoadLocalRes)
            done(true, null);
        else
            resCore.loadAsset(assetPath, done);
    }
}
