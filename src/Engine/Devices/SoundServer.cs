using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The sound server of Linux desktops. The window library reaches it too, but never comes back from one that has ended.
/// </summary>
sealed unsafe partial class SoundServer : ISoundCard
{
    const string Library = "libpulse-simple.so.0";
    const int Playback = 1, Floats = 5;

    /// <summary>Buffers that wait there: more would delay a click, fewer would stutter on a busy machine.</summary>
    const int Waiting = 4;

    readonly nint _stream;

    SoundServer(nint stream) => _stream = stream;

    /// <param name="name">Stands in the desktop's list of what is heard.</param>
    /// <param name="bufferLength">In bytes.</param>
    /// <returns>Null where none answers.</returns>
    public static SoundServer? TryOpen(string name, int bufferLength)
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad(Library, out _))
            return null;
        var format = new Format(Floats, AudioMix.Rate, 2);
        var buffer = new Buffer(uint.MaxValue, (uint)(bufferLength * Waiting), uint.MaxValue, uint.MaxValue, uint.MaxValue);
        var stream = Open(null, name, Playback, null, name, &format, null, &buffer, null);
        return stream == 0 ? null : new SoundServer(stream);
    }

    public bool Play(AudioFill fill, Span<float> frames)
    {
        fill(frames);
        fixed (float* data = frames)
            return Write(_stream, data, (nuint)frames.Length * sizeof(float), null) == 0;
    }

    public void Dispose() => Free(_stream);

    readonly record struct Format(int Kind, uint Rate, byte Channels);
    readonly record struct Buffer(uint Longest, uint Target, uint BeforeStart, uint LeastRequest, uint Fragment);

    [LibraryImport(Library, EntryPoint = "pa_simple_new", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Open(
        string? server, string name, int direction, string? device, string stream,
        Format* format, void* channels, Buffer* buffer, int* error);

    [LibraryImport(Library, EntryPoint = "pa_simple_write")]
    private static partial int Write(nint stream, float* data, nuint bytes, int* error);

    [LibraryImport(Library, EntryPoint = "pa_simple_free")]
    private static partial void Free(nint stream);
}
