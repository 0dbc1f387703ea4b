using System.Security.Cryptography;
using System.Text;

namespace Client.Resources;

/// <summary>
/// The bundles that were opened straight from the net: the latest of each path. Whatever fails here only costs a download.
/// </summary>
static class BundleCache
{
    /// <returns>Null unless just that version is there, and whole.</returns>
    public static Task<byte[]?> Read(KVAssetBundleVersionInfo version) =>
        Try(version, file =>
            File.Exists(file) && File.ReadAllBytes(file) is var bytes && version.IsOf(new MemoryStream(bytes)) ? bytes : null);

    public static Task Keep(KVAssetBundleVersionInfo version, byte[] bytes) => Try(version, file =>
    {
        SafeFile.Write(file, bytes);
        return null;
    });

    static async Task<byte[]?> Try(KVAssetBundleVersionInfo version, Func<string, byte[]?> work)
    {
        // The path comes from outside, so it is no part of the file's.
        var file = Path.Combine(
            Folders.Data, "cache", Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(version.assetPath.ToLowerInvariant()))));
        using var busy = World.Current.Main.Busy();
        try
        {
            return await Task.Run(() => work(file));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The kept copy of {version.assetPath}: {fault.Message}");
            return null;
        }
    }
}
