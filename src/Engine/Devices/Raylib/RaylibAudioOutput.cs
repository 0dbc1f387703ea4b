using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>
/// The system's sound card. Connecting to it takes a while on some systems, so that too happens on the thread that
/// feeds it. Without a card it never runs, and that is no error.
/// </summary>
public sealed unsafe partial class RaylibAudioOutput : IAudioOutput
{
    /// <summary>Two of these wait in the device: short enough for a click, long enough for a pause of this process.</summary>
    const int BufferFrames = 1200;

    /// <summary>A card that has asked for nothing for so many seconds is gone, as when it is unplugged.</summary>
    const double LongestSilence = 0.5;

    readonly ManualResetEventSlim _stopping = new();
    Thread? _thread;

    public bool IsRunning { get; private set; }

    public void Start(AudioFill fill)
    {
        _thread = new Thread(() => Log.Guard("sound output", () => Run(fill)))
        {
            Name = "sound",
            IsBackground = true,
            Priority = ThreadPriority.AboveNormal,
        };
        _thread.Start();
    }

    void Run(AudioFill fill)
    {
        HushSystem();
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
        {
            Log.Info("no sound card: playing on in silence");
            return;
        }
        Raylib.SetAudioStreamBufferSizeDefault(BufferFrames);
        var stream = Raylib.LoadAudioStream(AudioMix.Rate, 32, 2);
        var frames = new float[BufferFrames * 2];
        Raylib.PlayAudioStream(stream);
        IsRunning = true;
        try
        {
            // Meanwhile the frames let the sounds pass, which would otherwise pile up and never end.
            for (var asked = Time.Machine; !_stopping.Wait(TimeSpan.FromMilliseconds(3)); IsRunning = Time.Machine - asked < LongestSilence)
                while (Raylib.IsAudioStreamProcessed(stream))
                {
                    asked = Time.Machine;
                    fill(frames);
                    fixed (float* data = frames)
                        Raylib.UpdateAudioStream(stream, data, BufferFrames);
                }
        }
        finally
        {
            IsRunning = false;
            Raylib.UnloadAudioStream(stream);
            Raylib.CloseAudioDevice();
        }
    }

    public void Dispose()
    {
        _stopping.Set();
        _thread?.Join();
        _stopping.Dispose();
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
