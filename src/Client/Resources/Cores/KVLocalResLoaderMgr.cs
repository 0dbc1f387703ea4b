/*
 * Holds the switches for local files and passes load requests on to the resource core named in
 * each. The typed methods differ only in whether they ask for a synchronous load; all meet in
 * Load, which picks the core's method. Of the switches, only the one for scenes changes a path
 * here, in loadSceneAsset.
 */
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

    /// <summary>
    /// Replaces the root and all four switches together, so a caller must repeat those it wants to
    /// keep.
    /// </summary>
    public void setLoadFromLocal(
        string localResRootPath, bool useLocalUI, bool useLocalGameObject, bool useLocalScene, bool useLocalRefdata)
    {
        this.localResRootPath = localResRootPath;
        isLoadUIFromLocal = useLocalUI;
        isLoadGameObjectFromLocal = useLocalGameObject;
        isLoadSceneFromLocal = useLocalScene;
        isLoadRefdataFromLocal = useLocalRefdata;
    }

    /// <summary>
    /// Back to the state of a new instance: the default root and every switch off.
    /// </summary>
    public void resetLoadFromLocal() => setLoadFromLocal(DefaultRoot, false, false, false, false);

    // The switches change nothing for these: all come from their bundles.
    public void loadUIAsset(BundleRequest request) => Load(request, isSyn: false);
    public void loadGameObjectAsset(BundleRequest request) => Load(request, isSyn: false);
    public void loadTextAsset(BundleRequest request) => Load(request, isSyn: false);
    public void loadGameResObjAsset(BundleRequest request) => Load(request, isSyn: false);
    public void loadRefdataObjAsset(BundleRequest request) => Load(request, isSyn: false);
    public void loadTemplateObjectAsset(BundleRequest request) => Load(request, isSyn: false);

    /// <summary>
    /// From here on the core is asked to answer within the frame, which it can do only for a bundle
    /// on this machine.
    /// </summary>
    public void loadSynUIAsset(BundleRequest request) => Load(request, isSyn: true);
    public void loadSynGameObjectAsset(BundleRequest request) => Load(request, isSyn: true);
    public void loadSynTextAsset(BundleRequest request) => Load(request, isSyn: true);
    public void loadSynGameResObjAsset(BundleRequest request) => Load(request, isSyn: true);
    public void loadSynRefdataObjAsset(BundleRequest request) => Load(request, isSyn: true);
    public void loadSynTemplateObjectAsset(BundleRequest request) => Load(request, isSyn: true);

    /// <summary>Loads the bundle of a scene; a scene from the developer's files needs none.</summary>
    public void loadSceneAsset(_AKVResourceCore? resCore, string assetPath, _assetDownloadedDelegate done)
    {
        // Success comes at once and without a bundle, so the receiver must go by the flag, not by
        // the bundle. A core that forbids local files, as PlatResCore does, still loads its bundle
        // with the switch on; a null core fails the pattern too and is answered with false by
        // Load.
        if (isLoadSceneFromLocal && resCore is { canLoadLocalRes: true })
            done(true, null);
        else
            Load(new(resCore, assetPath, done), isSyn: false);
    }

    static void Load(BundleRequest request, bool isSyn)
    {
        // Without a core, Done hears of the failure before this method returns, and Late isn't
        // called at all.
        if (request.ResCore is not { } core)
            request.Done?.Invoke(false, null);
        else if (isSyn)
            core.loadSynAsset(request.AssetPath, request.Done, request.Late);
        else
            core.loadAsset(request.AssetPath, request.Done, request.Late);
    }
}

/// <param name="Late">Told a frame after the other.</param>
public readonly record struct BundleRequest(
    _AKVResourceCore? ResCore, string AssetPath, _assetDownloadedDelegate? Done, _assetDownloadedDelegate? Late = null);
