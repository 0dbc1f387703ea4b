using System.IO.Compression;

namespace Engine;

/// <summary>
/// The ZIP behind a bundle. Its first entry, "objects", has a line an object: name, type, file and values, split by
/// tabs; the line before them names the bundle. May be read on any thread.
/// </summary>
sealed class BundleFile : IDisposable
{
    public const string ListName = "objects";

    /// <summary>No object is larger; a file that claims so is damaged or hostile.</summary>
    const long MaxBytes = 256L << 20;

    readonly Lock _gate = new();
    readonly ZipArchive _zip;

    BundleFile(ZipArchive zip)
    {
        _zip = zip;
        var lines = System.Text.Encoding.UTF8.GetString(Read(ListName)).Split('\n', StringSplitOptions.RemoveEmptyEntries);
        if (lines.Length == 0 || lines[0] != lines[0].ToLowerInvariant())
            throw new InvalidDataException("The bundle has no name in lower case");
        Path = lines[0];
        foreach (var line in lines.Skip(1))
        {
            var entry = ObjectEntry.Parse(line);
            if (!Objects.TryAdd(entry.Name, entry))
                throw new InvalidDataException($"{Path} has two objects '{entry.Name}'");
        }
    }

    public string Path { get; }

    /// <summary>Tells a file from the one that takes its place; null for none.</summary>
    public (string File, DateTime Written, long Length)? Stamp { get; private init; }

    public OrderedDictionary<string, ObjectEntry> Objects { get; } = [];

    public static BundleFile Open(string file)
    {
        // Deletable while open, so that an update can put a newer one in its place.
        var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
        try
        {
            return new BundleFile(new ZipArchive(stream, ZipArchiveMode.Read))
            {
                Stamp = (System.IO.Path.GetFullPath(file), File.GetLastWriteTimeUtc(stream.SafeFileHandle), stream.Length),
            };
        }
        catch (Exception fault)
        {
            stream.Dispose();
            throw fault is InvalidDataException ? new InvalidDataException($"{file}: {fault.Message}", fault) : fault;
        }
    }

    public static BundleFile Read(byte[] content) => new(new ZipArchive(new MemoryStream(content), ZipArchiveMode.Read));

    public byte[] Read(string file)
    {
        byte[] bytes = [];
        Read(file, length => bytes = GC.AllocateUninitializedArray<byte>(length));
        return bytes;
    }

    /// <param name="room">Makes room for so many bytes.</param>
    public void Read(string file, Func<int, Span<byte>> room)
    {
        lock (_gate)
        {
            var entry = _zip.GetEntry(file) ?? throw new InvalidDataException($"'{file}' is missing");
            if (entry.Length is < 0 or > MaxBytes)
                throw new InvalidDataException($"'{file}' claims {entry.Length} bytes");
            using var stream = entry.Open();
            stream.ReadExactly(room((int)entry.Length));
        }
    }

    public void Dispose()
    {
        lock (_gate)
            _zip.Dispose();
    }
}

/// <summary>A line of the object list.</summary>
sealed record ObjectEntry(string Name, string Type, string File, Dictionary<string, string> Values)
{
    /// <summary>What the object points at in bundles: "needs=ui/theme.qpk#page0 …".</summary>
    public IEnumerable<(string Path, string Name)> References =>
        Values.GetValueOrDefault("needs", "").Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Reference);

    public static ObjectEntry Parse(string line)
    {
        var cells = line.Split('\t');
        if (cells.Length < 3)
            throw new InvalidDataException($"'{line}' is no object");
        var values = new Dictionary<string, string>();
        foreach (var cell in cells.Skip(3))
        {
            var split = cell.IndexOf('=');
            if (split < 1)
                throw new InvalidDataException($"'{cell}' of {cells[0]} is no value");
            values[cell[..split]] = cell[(split + 1)..];
        }
        return new ObjectEntry(cells[0], cells[1], cells[2], values);
    }

    public static (string Path, string Name) Reference(string text) =>
        text.Split('#') is [var path, var name] ? (path, name) : throw new InvalidDataException($"'{text}' is no reference");
}
