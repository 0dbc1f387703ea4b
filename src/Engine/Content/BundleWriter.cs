/*
 * Collects objects in memory and turns them into the ZIP that BundleFile reads. Add appends a line
 * to the object list and keeps the bytes; ToBytes writes the list first, then the files in the
 * order of adding. It changes none of that state, so more objects may follow and be written again.
 */
using System.IO.Compression;
using System.Text;

namespace Engine;

/// <summary>Writes a bundle. The same objects give the same bytes.</summary>
public sealed class BundleWriter(string path)
{
    /// <summary>
    /// A new ZIP entry would otherwise carry the time of packing, and equal objects would give
    /// different bytes.
    /// </summary>
    static readonly DateTimeOffset s_date = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    readonly StringBuilder _list = new(path + "\n");
    readonly List<(string File, byte[] Bytes)> _files = [];
    readonly HashSet<string> _names = [];

    /// <summary>The bundles that its objects point into.</summary>
    public ISet<string> Needs { get; } = new HashSet<string>();

    /// <param name="values">What the type's reader needs beside the bytes; "needs" names objects of other bundles.</param>
    public void Add(string name, string type, byte[]? bytes = null, params (string Key, string Value)[] values)
    {
        if (!_names.Add(name))
            throw new InvalidDataException($"{path} has two objects '{name}'");
        // Counts in hexadecimal only objects with bytes: the eleventh, a "clip", gets "000a.clip".
        // Without bytes the cell stays empty.
        var file = bytes == null ? "" : $"{_files.Count:x4}.{type}";
        _list.Append(name).Append('\t').Append(type).Append('\t').Append(file);
        foreach (var (key, value) in values)
        {
            if (key == "needs")
                Needs.UnionWith(value.Split(' ').Select(static need => ObjectEntry.Reference(need).Path));
            // BundleFile splits the list at tabs and line breaks, so no cell may contain one; the
            // first "=" ends the key.
            _list.Append('\t').Append(key).Append('=').Append(value);
        }
        _list.Append('\n');
        if (bytes != null)
            _files.Add((file, bytes));
    }

    public byte[] ToBytes()
    {
        using var stream = new MemoryStream();
        // The archive writes its directory when disposed of, so this block must end before the
        // stream is copied.
        using (var zip = new ZipArchive(stream, ZipArchiveMode.Create, leaveOpen: true))
        {
            Write(zip, BundleFile.ListName, Encoding.UTF8.GetBytes(_list.ToString()));
            foreach (var (file, bytes) in _files)
                Write(zip, file, bytes);
        }
        return stream.ToArray();
    }

    static void Write(ZipArchive zip, string file, byte[] bytes)
    {
        // Pictures and sounds are packed already.
        var isPacked = bytes is [0x89, (byte)'P', ..] or [(byte)'R', (byte)'I', (byte)'F', ..] or [(byte)'O', (byte)'p', (byte)'S', ..];
        var entry = zip.CreateEntry(file, isPacked ? CompressionLevel.NoCompression : CompressionLevel.Optimal);
        entry.LastWriteTime = s_date;
        using var target = entry.Open();
        target.Write(bytes);
    }
}
