namespace Client.Resources;

/// <summary>The versions below one root, by path without regard to case. Empty until their set has been read.</summary>
public sealed class KVAssetBundleVersionInfoMgr
{
    readonly Dictionary<string, KVAssetBundleVersionInfo> _infos = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Of the whole set.</summary>
    public long versionNum { get; private set; }

    /// <summary>The set has been read. Before that, and after a failure, nothing is known of the root.</summary>
    public bool isInit { get; private set; }

    public bool hasResource => _infos.Count > 0;

    /// <summary>In the order of the set.</summary>
    public IReadOnlyCollection<KVAssetBundleVersionInfo> getAllVersionInfo() => _infos.Values;

    public KVAssetBundleVersionInfo? getVersionInfo(string assetPath) => _infos.GetValueOrDefault(assetPath);

    public void Forget(string assetPath) => _infos.Remove(assetPath);

    /// <summary>Only the first set counts.</summary>
    public void initVersionDic(KVSOAssetBundleVersionSet set)
    {
        if (isInit)
            return;
        isInit = true;
        versionNum = set.versionNum;
        foreach (var info in set.versionInfoList ?? [])
            if (info is { assetPath: not null, hashTag: not null } && !_infos.TryAdd(info.assetPath, info))
                Log.Error($"Multi Index of Asset: {info.assetPath.ToLowerInvariant()}");
    }
}
