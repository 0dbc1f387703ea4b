namespace Engine;

/// <summary>
/// The read-only files that come with the game, in the folders of their domains ("plat", "game", "area"). They lie in
/// "content" beside the program, or in the work tree's build output.
/// </summary>
public static class PackagedFiles
{
    static readonly Static<Packages> s_current = new(() => new Packages(FindRoot()));

    public static string Root => s_current.Value.Root;

    /// <summary>Takes another folder from now on.</summary>
    public static void Use(string root) => s_current.Use(new Packages(root));

    public static bool Exists(string path) => File.Exists(Locate(path));

    /// <summary>The file's place on disk. A path that leads outside the packaged files is refused.</summary>
    public static string Locate(string path)
    {
        var full = Path.GetFullPath(Path.Combine(Root, path));
        return full.StartsWith(Root + Path.DirectorySeparatorChar, StringComparison.Ordinal)
            ? full
            : throw new ArgumentException($"'{path}' leads outside the packaged files");
    }

    /// <summary>Asks first there for the bundles of the domain: an update may have brought newer ones.</summary>
    /// <param name="find">Gives the file of a bundle's path, or null.</param>
    public static void Update(string domain, Func<string, string?> find) => s_current.Value.Updates[domain] = find;

    /// <summary>A bundle by its path in whichever domain has it; null if none does or it can't be read.</summary>
    public static Bundle? OpenBundle(string path)
    {
        foreach (var domain in s_current.Value.Domains)
        {
            if (s_current.Value.Updates.GetValueOrDefault(domain)?.Invoke(path) is { } newer && Open(newer) is { } updated)
                return updated;
            if (Open(Locate(domain + "/" + path)) is { } packaged)
                return packaged;
        }
        return null;
    }

    static Bundle? Open(string file)
    {
        Bundle? bundle = null;
        if (File.Exists(file))
            Log.Guard(file, () => bundle = Bundle.Open(file));
        return bundle;
    }

    static string FindRoot()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at != null; at = at.Parent)
            if (File.Exists(Path.Combine(at.FullName, "content", "packed")))
                return Path.Combine(at.FullName, "content");
        return Path.Combine(AppContext.BaseDirectory, "content");
    }

    sealed class Packages(string root)
    {
        public string Root { get; } = Path.TrimEndingDirectorySeparator(Path.GetFullPath(root));
        public Dictionary<string, Func<string, string?>> Updates { get; } = [];
        public string[] Domains => field ??= Directory.Exists(Root)
            ? [.. Directory.GetDirectories(Root).Select(Path.GetFileName).OfType<string>().OrderDescending()]
            : [];
    }
}
