using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Realm.Storage;

/// <summary>Opens a world for one realm at a time: two would each overwrite what the other has written.</summary>
public sealed partial class WorldLock : IDisposable
{
    /// <summary>
    /// How the systems say that another has a file open: Linux and macOS by their EWOULDBLOCK, Windows by its sharing
    /// violation.
    /// </summary>
    static readonly int[] s_taken = [11, 35, unchecked((int)0x80070020)];

    /// <summary>For <c>open</c> and <c>flock</c>. Programs that are started from here don't hold the lock.</summary>
    static readonly int s_closedByOthers = OperatingSystem.IsMacOS() ? 0x1000000 : 0x80000;

    const int Alone = 2, AtOnce = 4;

    readonly FileStream _file;

    /// <summary>
    /// The folder itself: who cleans up may delete the locked file, and the next realm would lock a new one. The file is for
    /// Windows, which keeps it, and for network drives, where a folder may have no lock.
    /// </summary>
    readonly SafeFileHandle? _place;

    WorldLock(string folder)
    {
        Folder = folder;
        _file = new FileStream(Path.Combine(folder, "realm.lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        if (OperatingSystem.IsWindows())
            return;
        _place = new SafeFileHandle(open(folder, s_closedByOthers), ownsHandle: true);
        if (flock(_place, Alone | AtOnce) == 0 || Marshal.GetLastPInvokeError() is var fault && !s_taken.Contains(fault))
            return;
        Dispose();
        throw new IOException("the folder is locked", fault);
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

    public void Dispose()
    {
        _file.Dispose();
        _place?.Dispose();
    }

    [LibraryImport("libc", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int open(string path, int how);

    [LibraryImport("libc", SetLastError = true)]
    private static partial int flock(SafeFileHandle file, int how);
}
