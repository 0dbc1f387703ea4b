using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Engine;

/// <summary>The file that lists the bundles of a folder. May be used on any thread.</summary>
public static class BundleVersions
{
    /// <summary>Of the file, and of the object in it.</summary>
    public const string Name = "version";

    /// <summary>Lists the files as they lie in the folder.</summary>
    public static byte[] Make(string folder, IEnumerable<string> paths)
    {
        var versions = paths.Order(StringComparer.Ordinal).Select(path =>
        {
            using var file = File.OpenRead(Path.Combine(folder, path));
            var hash = KVAssetBundleVersionInfo.HashOf(file);
            return new KVAssetBundleVersionInfo(path, hash, Number(hash), file.Length);
        }).ToArray();
        var all = Convert.ToHexString(
            SHA256.HashData(Encoding.UTF8.GetBytes(string.Join(' ', versions.Select(static one => one.ToString())))));
        var writer = new BundleWriter(Name);
        writer.Add(
            Name,
            "data",
            JsonSerializer.SerializeToUtf8Bytes(new KVSOAssetBundleVersionSet(Number(all), versions), RecordJson.Options));
        return writer.ToBytes();
    }

    public static bool IsSound(byte[] content)
    {
        try
        {
            using var file = BundleFile.Read(content);
            return file.Objects.TryGetValue(Name, out var entry)
                && JsonSerializer.Deserialize<KVSOAssetBundleVersionSet>(file.Read(entry.File), RecordJson.Options)
                    is { versionInfoList: not null };
        }
        catch (Exception fault) when (fault is InvalidDataException or IOException or JsonException or ArgumentException)
        {
            return false;
        }
    }

    /// <summary>The same content has the same version, wherever it was packed.</summary>
    static long Number(string hash) => long.Parse(hash.AsSpan(0, 15), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture);
}
