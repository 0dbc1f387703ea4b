using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Linux hands out memory in pages of 4 kB, and on a virtual machine the first touch of one takes longer than filling it. A start,
/// with all its pictures, touches tens of thousands. Those who ask get pages of 2 MB.
/// </summary>
public static unsafe partial class HugePages
{
    const nint Size = 2 << 20, ManagedHeap = 1 << 30, NativeHeap = 256 << 20;

    /// <summary>Names of the library's settings.</summary>
    const int TrimThreshold = -1, MapThreshold = -3, MostMaps = -4, MostHeaps = -8, HugePage = 14;

    /// <summary>For what this process takes from now on.</summary>
    public static void Prefer()
    {
        if (!OperatingSystem.IsLinux())
            return;
        fixed (byte* any = new byte[1])
            Prefer(any, ManagedHeap);
        try
        {
            // Other threads unpack the pictures.
            mallopt(MostHeaps, 1);
            // One block that is freed at once leaves its room to all that follow, also to large ones.
            mallopt(TrimThreshold, int.MaxValue);
            mallopt(MostMaps, 0);
            var room = NativeMemory.Alloc((nuint)NativeHeap);
            mallopt(MostMaps, ushort.MaxValue);
            mallopt(MapThreshold, 32 << 20);
            Prefer(room, NativeHeap);
            NativeMemory.Free(room);
        }
        catch (EntryPointNotFoundException)
        {
            // Not every system's library has settings.
        }
    }

    static void Prefer(void* start, nint length) => madvise((nint)start & -Size, length, HugePage);

    [LibraryImport("libc")]
    private static partial int madvise(nint start, nint length, int advice);

    [LibraryImport("libc")]
    private static partial int mallopt(int setting, int value);
}
