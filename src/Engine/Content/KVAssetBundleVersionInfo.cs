using System.Security.Cryptography;

namespace Engine;

/// <summary>A copy of a bundle. Copies with the same number are the same version.</summary>
/// <param name="assetPath">Below the root that lists it, as in "gui/game_gui.qpk".</param>
/// <param name="hashTag">See <see cref="HashOf"/>.</param>
/// <param name="fileSize">In bytes, as it is downloaded.</param>
public sealed record KVAssetBundleVersionInfo(string assetPath, string hashTag, long versionNum, long fileSize)
{
    /// <summary>The first 128 bits of the content's SHA-256, in hexadecimal.</summary>
    public static string HashOf(Stream content)
    {
        content.Position = 0;
        return Convert.ToHexStringLower(SHA256.HashData(content).AsSpan(0, 16));
    }

    /// <summary>Whether the content is this version, whole and unchanged.</summary>
    public bool IsOf(Stream content) => content.Length == fileSize && HashOf(content).Equals(hashTag, StringComparison.OrdinalIgnoreCase);
}

/// <summary>All bundles below a root: the object "version" in its file "version".</summary>
public sealed record KVSOAssetBundleVersionSet(long versionNum, IReadOnlyList<KVAssetBundleVersionInfo?>? versionInfoList);
