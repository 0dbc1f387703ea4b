namespace Pack;

/// <summary>Where the authored content lies and where the packed goes.</summary>
public sealed class WorkTree(string root)
{
    public string Root { get; } = root;
    public string Content { get; } = Path.Combine(root, "content");
    public string Packed { get; } = Path.Combine(root, "artifacts", "content");

    /// <summary>The tree that this program was built in.</summary>
    public static WorkTree Find()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at != null; at = at.Parent)
            if (File.Exists(Path.Combine(at.FullName, "Palace.slnx")))
                return new WorkTree(at.FullName);
        throw new DirectoryNotFoundException("This is no work tree");
    }

    /// <summary>The same text however an editor has ended its lines.</summary>
    public string Read(string path) => File.ReadAllText(Path.Combine(Content, path)).Replace("\r\n", "\n");

    public byte[] ReadBytes(string path) => File.ReadAllBytes(Path.Combine(Content, path));

    /// <summary>The program's own files below a folder of "src".</summary>
    public IEnumerable<string> Sources(string folder) =>
        Path.Combine(Root, "src", folder) is var start && Directory.Exists(start)
            ? Directory.EnumerateFiles(start, "*.cs", SearchOption.AllDirectories)
            : [];

    /// <summary>Paths below the content folder, in a steady order.</summary>
    public IReadOnlyList<string> Files(string folder, string pattern)
    {
        var start = Path.Combine(Content, folder);
        return !Directory.Exists(start) ? [] :
            [.. Directory.EnumerateFiles(start, pattern, SearchOption.AllDirectories)
                .Select(file => Path.GetRelativePath(Content, file).Replace('\\', '/')).Order(StringComparer.Ordinal)];
    }
}
