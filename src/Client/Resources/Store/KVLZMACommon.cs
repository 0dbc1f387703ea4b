/*
 * Writes the entries of a 7z archive to a folder, one after another, with both overloads feeding
 * Unpack; a failure ends the run with false and leaves the files written so far, so the caller
 * clears the folder.
 */
using SharpCompress.Archives;
using SharpCompress.Archives.SevenZip;

namespace Client.Resources;

/// <summary>Unpacks 7z archives.</summary>
public static class KVLZMACommon
{
    /// <summary>
    /// The limit for one entry, 256 * 1,048,576 = 268,435,456 bytes; an entry of just that size
    /// still passes.
    /// </summary>
    const long MaxBytes = 256 << 20;

    /// <summary>Puts the archive's files into the folder, under the names they have in it.</summary>
    /// <returns>False, after an error in the log, if that fails.</returns>
    public static bool DecompressFileLZMA(string inFile, string outFolder) => Unpack(inFile, () => File.OpenRead(inFile), outFolder);

    public static bool DecompressFileLZMA(byte[] bytes, string outFolder) => Unpack(outFolder, () => new MemoryStream(bytes), outFolder);

    /// <summary>
    /// The source comes as a delegate so that a failure to open it is caught and logged here too.
    /// </summary>
    static bool Unpack(string name, Func<Stream> open, string folder)
    {
        try
        {
            using var source = open();
            using var archive = SevenZipArchive.OpenArchive(source, null);
            // The closing separator matters to the prefix test below: for "/d/out/", the key
            // "../outer/x" gives "/d/outer/x", which "/d/out" alone would let through.
            folder = Path.GetFullPath(folder) + Path.DirectorySeparatorChar;
            foreach (var entry in archive.Entries.Where(static entry => !entry.IsDirectory))
            {
                var target = Path.GetFullPath(folder + entry.Key);
                if (!target.StartsWith(folder, StringComparison.Ordinal) || entry.Size > MaxBytes)
                    throw new InvalidDataException($"'{entry.Key}' of {entry.Size} bytes is refused");
                Directory.CreateDirectory(Path.GetDirectoryName(target)!);
                using var file = new FileStream(target, FileMode.Create, FileAccess.Write);
                using var content = entry.OpenEntryStream();
                content.CopyTo(file);
                file.Flush(flushToDisk: true);
            }
            return true;
        }
        catch (Exception fault)
        {
            Log.Error($"{name} 解压失败", fault);
            return false;
        }
    }
}
