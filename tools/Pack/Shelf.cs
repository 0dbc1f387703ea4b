using System.Security.Cryptography;
using System.Text;
using Engine;

namespace Pack;

/// <summary>
/// What has been made before, by all that it was made of: a branch that comes back, and the other work trees of the
/// repository, find it here.
/// </summary>
static class Shelf
{
    const long MostBytes = 1L << 30;

    static readonly string s_folder = Path.Combine(FirstTree(WorkTree.Find().Root), "artifacts", "shelf");

    public static string Key(IEnumerable<string> sources)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var source in sources)
        {
            hash.AppendData(Encoding.UTF8.GetBytes(source));
            hash.AppendData([0]);
        }
        return Convert.ToHexString(hash.GetHashAndReset().AsSpan(0, 16));
    }

    public static byte[] Take(string key, Func<byte[]> make)
    {
        var path = Path.Combine(s_folder, key);
        try
        {
            return File.ReadAllBytes(path);
        }
        catch (IOException)
        {
            var bytes = make();
            // Another work tree may be making the same just now.
            var own = $"{path}.{Guid.NewGuid():N}";
            SafeFile.Write(own, bytes);
            File.Move(own, path, overwrite: true);
            return bytes;
        }
    }

    /// <summary>Forgets the oldest of what is too much.</summary>
    public static void Trim()
    {
        var sum = 0L;
        foreach (var file in Directory.CreateDirectory(s_folder).GetFiles().OrderByDescending(file => file.LastWriteTimeUtc))
        {
            if (!file.Exists)
                continue;
            sum += file.Length;
            if (sum > MostBytes)
                file.Delete();
        }
    }

    /// <summary>In a further work tree ".git" is a file: "gitdir: FIRST/.git/worktrees/NAME".</summary>
    static string FirstTree(string root) => Path.Combine(root, ".git") is var link && File.Exists(link)
        && File.ReadAllText(link)["gitdir:".Length..].Trim().Split("/.git/worktrees/") is [var first, _] ? Path.Combine(root, first) : root;
}
