using System.Buffers;

namespace Client.Resources;

/// <summary>Paths of bundles that come from outside.</summary>
static class BundlePath
{
    static readonly SearchValues<char> s_plain = SearchValues.Create("abcdefghijklmnopqrstuvwxyz0123456789_-./");

    /// <summary>
    /// The path as files are named; null for one that could leave its folder, means something else on some system, or isn't
    /// that of a bundle.
    /// </summary>
    public static string? Check(string path)
    {
        path = path.ToLowerInvariant();
        return path.EndsWith(".qpk", StringComparison.Ordinal) && !path.AsSpan().ContainsAnyExcept(s_plain)
            && !path.Split('/').Any(static part => part.StartsWith('.') || part.EndsWith('.') || part == "") ? path : null;
    }
}
