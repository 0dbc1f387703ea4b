namespace Realm.Storage;

/// <summary>Opens a world for one realm at a time: two would each overwrite what the other has written.</summary>
public sealed class WorldLock : IDisposable
{
    /// <summary>
    /// How the systems say that another has a file open: Linux and macOS by their EWOULDBLOCK, Windows by its sharing
    /// violation.
    /// </summary>
    static readonly int[] s_taken = [11, 35, unchecked((int)0x80070020)];

    readonly FileStream _file;

    WorldLock(string folder)
    {
        Folder = folder;
        _file = new FileStream(Path.Combine(folder, "realm.lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
    }

    /// <summary>Where the world lies.</summary>
    public string Folder { get; }

    /// <returns>Null where another realm has the world, in this process or in another.</returns>
    public static WorldLock? TryTake(string folder)
    {
        try
        {
            return new WorldLock(Directory.CreateDirectory(folder).FullName);
        }
        catch (IOException fault) when (s_taken.Contains(fault.HResult))
        {
            return null;
        }
    }

    public static WorldLock Take(string folder) => TryTake(folder) ?? throw new IOException($"another realm has the world in {folder}");

    public void Dispose() => _file.Dispose();
}
