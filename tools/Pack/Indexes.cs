using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Client.Resources;
using Engine;

namespace Pack;

/// <summary>What a folder of bundles tells of them: their versions, and which others each needs.</summary>
public static class Indexes
{
    const string Dependences = "__dependence", Versions = "version";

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
    public static void WriteVersions(string folder, IReadOnlyList<string> paths)
    {
        var versions = paths.Select(path =>
        {
            using var file = File.OpenRead(Path.Combine(folder, path));
            var hash = KVAssetBundleVersionInfo.HashOf(file);
            return new KVAssetBundleVersionInfo(path, hash, Number(hash), file.Length);
        }).ToArray();
        var all = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join(' ', versions.Select(one => one.ToString())))));
        Write(folder, Versions, Versions, new KVSOAssetBundleVersionSet(Number(all), versions));
    }

    static void Write(string folder, string path, string name, object record)
    {
        var writer = new BundleWriter(path);
        writer.Add(name, "data", JsonSerializer.SerializeToUtf8Bytes(record));
        SafeFile.Write(Path.Combine(folder, path), writer.ToBytes());
    }

    /// <summary>The same content has the same version, wherever it was packed.</summary>
    static long Number(string hash) => long.Parse(hash.AsSpan(0, 15), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture);
}
