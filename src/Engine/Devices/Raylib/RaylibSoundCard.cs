using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>The system's sound card, through the window library.</summary>
sealed unsafe partial class RaylibSoundCard : ISoundCard
{
    /// <summary>The library takes a stream that plays in the middle down to this.</summary>
    const float Middle = 0.6875f;

    readonly AudioStream _stream;
    readonly double _patience;

    RaylibSoundCard(int bufferFrames, double patience)
    {
        _patience = patience;
        Raylib.SetAudioStreamBufferSizeDefault(bufferFrames);
        _stream = Raylib.LoadAudioStream(AudioMix.Rate, 32, 2);
        Raylib.SetAudioStreamVolume(_stream, 1 / Middle);
        Raylib.PlayAudioStream(_stream);
    }

    /// <param name="bufferFrames">Two of these wait in the device.</param>
    /// <param name="patience">A card that has had no room for so many seconds is gone.</param>
    /// <returns>Null where there is none.</returns>
    public static RaylibSoundCard? TryOpen(int bufferFrames, double patience)
    {
        HushSystem();
        Raylib.InitAudioDevice();
        return Raylib.IsAudioDeviceReady() ? new RaylibSoundCard(bufferFrames, patience) : null;
    }

    public bool Play(AudioFill fill, Span<float> frames)
    {
        for (var start = Time.Machine; !Raylib.IsAudioStreamProcessed(_stream); Thread.Sleep(3))
            if (Time.Machine - start > _patience)
                return false;
        fill(frames);
        fixed (float* data = frames)
            Raylib.UpdateAudioStream(_stream, data, frames.Length / 2);
        return true;
    }

    public void Dispose()
    {
        Raylib.UnloadAudioStream(_stream);
        Raylib.CloseAudioDevice();
    }

    /// <summary>Where there is no sound card, Linux's sound library would fill the console with complaints.</summary>
    static void HushSystem()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            SetErrorHandler(&Ignore);
        }
        catch (Exception fault) when (fault is DllNotFoundException or EntryPointNotFoundException)
        {
            Log.Debug($"sound output: {fault.Message}");
        }
    }

    [LibraryImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    private static partial int SetErrorHandler(delegate* unmanaged[Cdecl]<void> handler);

    // It is called with arguments, which the caller also takes away again.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore() { }
}
