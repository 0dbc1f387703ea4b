using System.Globalization;
using System.Security.Cryptography;
using System.Text.Json;
using Engine;

namespace Pack;

/// <summary>Each domain's two indexes: what versions its bundles have, and which bundles each needs.</summary>
static class Indexes
{
    public static void Write(WorkTree tree, string domain, IReadOnlyList<Entry> entries)
    {
        var paths = entries.Select(e => e.Path).ToHashSet();
        var needs = entries.Select(e => new
        {
            assetPath = e.Path,
            dependenceList = e.Needs.Split(' ', StringSplitOptions.RemoveEmptyEntries).Where(paths.Contains).ToArray(),
        });
        Write("__dependence.qpk", "__dependence", new { dependenceList = needs.Where(e => e.dependenceList.Length > 0).ToArray() });

        var versions = entries.Select(e => e.Path).Append("__dependence.qpk").Select(path =>
        {
            var bytes = File.ReadAllBytes(Path.Combine(tree.Packed, domain, path));
            var hash = Convert.ToHexStringLower(SHA256.HashData(bytes).AsSpan(0, 16));
            return new { assetPath = path, hashTag = hash, versionNum = Number(hash), fileSize = (long)bytes.Length };
        }).ToArray();
        var all = Convert.ToHexString(SHA256.HashData(JsonSerializer.SerializeToUtf8Bytes(versions)));
        Write("version", "version", new { versionNum = Number(all), versionInfoList = versions });

        void Write(string path, string name, object record)
        {
            var writer = new BundleWriter(path);
            writer.Add(name, "data", JsonSerializer.SerializeToUtf8Bytes(record));
            SafeFile.Write(Path.Combine(tree.Packed, domain, path), writer.ToBytes());
        }
    }

    /// <summary>The same content has the same version, wherever it was packed.</summary>
    static long Number(string hash) => long.Parse(hash.AsSpan(0, 15), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture);
}
