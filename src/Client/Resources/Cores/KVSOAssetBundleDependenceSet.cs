namespace Client.Resources;

/// <summary>The bundles that must be open before another one is used.</summary>
public sealed record KVAssetBundleDependenceInfo(string assetPath, IReadOnlyList<string> dependenceList);

/// <summary>The object "__dependence" in the bundle "__dependence.qpk", which every folder of bundles has.</summary>
public sealed record KVSOAssetBundleDependenceSet(IReadOnlyList<KVAssetBundleDependenceInfo?>? dependenceInfoList);
