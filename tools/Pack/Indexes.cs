using System.Text.Json;
using Client.Resources;
using Engine;

namespace Pack;

/// <summary>What a folder of bundles tells of them: their versions, and which others each needs.</summary>
public static class Indexes
{
    const string Dependences = "__dependence";

    /// <param name="bundles">The paths of all, with those that each needs.</param>
    public static void Write(string folder, IReadOnlyDictionary<string, string[]> bundles)
    {
        Write(folder, Dependences + ".qpk", Dependences, new KVSOAssetBundleDependenceSet(
            [.. from one in bundles
                let needs = one.Value.Where(bundles.ContainsKey).ToArray()
                where needs.Length > 0
                select new KVAssetBundleDependenceInfo(one.Key, needs)]));
        WriteVersions(folder, [.. bundles.Keys, Dependences + ".qpk"]);
    }

    /// <summary>Lists the files as they lie in the folder.</summary>
    public static void WriteVersions(string folder, IReadOnlyList<string> paths) =>
        SafeFile.Write(Path.Combine(folder, BundleVersions.Name), BundleVersions.Make(folder, paths));

    static void Write(string folder, string path, string name, object record)
    {
        var writer = new BundleWriter(path);
        writer.Add(name, "data", JsonSerializer.SerializeToUtf8Bytes(record));
        SafeFile.Write(Path.Combine(folder, path), writer.ToBytes());
    }
}
