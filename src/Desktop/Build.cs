using System.Security.Cryptography;
using Engine;

namespace Desktop;

/// <summary>Tells games of one build from those of another, whose rules and prices may differ.</summary>
static class Build
{
    /// <summary>The same wherever the same code and content were built.</summary>
    public static string Stamp => field ??= MakeStamp();

    static string MakeStamp()
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var part in (Type[])
            [
                typeof(Build), typeof(Client.Registration), typeof(Realm.Registration), typeof(Tables.Registration),
                typeof(Protocol.Registration), typeof(World),
            ])
            hash.AppendData(part.Module.ModuleVersionId.ToByteArray());
        foreach (var domain in Directory.GetDirectories(PackagedFiles.Root).Order(StringComparer.Ordinal))
            if (Path.Combine(domain, BundleVersions.Name) is var list && File.Exists(list))
                hash.AppendData(File.ReadAllBytes(list));
        return Convert.ToHexStringLower(hash.GetHashAndReset().AsSpan(0, 8));
    }
}
