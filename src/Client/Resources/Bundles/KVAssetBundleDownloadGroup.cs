namespace Client.Resources;

/// <summary>Bundles of one root that are loaded together, with their common progress.</summary>
public sealed class KVAssetBundleDownloadGroup(_AKVBasicAssetBundleLoadMgr loadMgr)
{
    const double ReportInterval = 0.1;

    readonly Dictionary<string, (long Size, KVLoadingAssetInfo Load)> _items = new(StringComparer.OrdinalIgnoreCase);
    bool _isComplete = true;

    public long totalSize => _items.Values.Sum(static item => item.Size);
    public long loadedSize => _items.Values.Sum(static item => (long)((double)item.Size * item.Load.progress));

    /// <summary>Begins to load the bundle, unless the group has it already.</summary>
    public void addLoadItem(string path, bool isNecessary = false)
    {
        if (_items.ContainsKey(path))
            return;
        if (loadMgr.Versions.getVersionInfo(path) is { } version)
        {
            _items[path] = (version.fileSize, loadMgr.addLoadAssetInfo(path, isNecessary));
            return;
        }
        Log.Error($"AssetBundle: {path} Version Info Error!");
        _isComplete = false;
    }

    /// <param name="processing">Told the percentage ten times a second.</param>
    /// <returns>Whether all of it has been loaded, once nothing is on its way.</returns>
    public async Task<bool> startMonitor(Action<int>? processing = null)
    {
        var scope = new Scope();
        bool isEnded;
        do
        {
            isEnded = _items.Values.All(static item => item.Load.isSuc != null);
            processing?.Invoke(totalSize == 0 ? 0 : (int)(loadedSize * 100 / totalSize));
            await scope.Wait(ReportInterval);
        }
        while (!isEnded);
        return _isComplete && _items.Values.All(static item => item.Load.isSuc == true);
    }
}
