#pragma warning disable RS0030 // the one place that reads the system clock
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The only clocks. None of them runs backwards or follows a change of the system's clock; all go on while the machine
/// sleeps.
/// </summary>
public static partial class Time
{
    static double s_start = Uptime;
    static long s_startUtcMs = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();
    static double s_virtual = -1;

    /// <summary>When virtual time begins, for what must not depend on the hour at which it runs. Null is now.</summary>
    public static DateTimeOffset? VirtualStart { get; set; }

    /// <summary>Frames since the start.</summary>
    public static long Frame { get; private set; }

    /// <summary>Seconds of game time since the last frame, after <see cref="Scale"/>.</summary>
    public static double Delta { get; private set; }

    public static double UnscaledDelta { get; private set; }

    /// <summary>Seconds of all frames before this one. Where one stands still, it counts no more than a slow one does.</summary>
    public static double UnscaledNow { get; private set; }

    /// <summary>Seconds of game time at the start of this frame.</summary>
    public static double Now { get; private set; }

    /// <summary>The speed of game time; 0 stops it.</summary>
    public static double Scale { get; set => field = Math.Max(0, value); } = 1;

    /// <summary>Seconds since the start; may be read on any thread.</summary>
    public static double Real => s_virtual >= 0 ? s_virtual : Machine;

    /// <summary>Seconds that passed outside, also where time is virtual: to measure work and to notice a standstill.</summary>
    public static double Machine => Uptime - s_start;

    /// <summary>
    /// Seconds that this thread has computed, without those in which others had its processor; on Windows those that passed.
    /// </summary>
    // CLOCK_THREAD_CPUTIME_ID of macOS and of Linux.
    public static double Computed => OperatingSystem.IsWindows() ? Machine : Read(OperatingSystem.IsMacOS() ? 16 : 3);

    /// <summary>Milliseconds since 1970, as this machine had them at the start.</summary>
    public static long UtcMs => s_startUtcMs + (long)(Real * 1000);

    /// <summary>The date and hour at that moment in this machine's zone, with the summer time of that day.</summary>
    public static DateTime LocalAt(long utcMs) =>
        new(TimeZoneInfo.ConvertTimeFromUtc(DateTime.UnixEpoch.AddMilliseconds(utcMs), TimeZoneInfo.Local).Ticks);

    /// <summary>True where time passes only by <see cref="World.Step"/>.</summary>
    public static bool IsVirtual => s_virtual >= 0;

    /// <summary>The stopwatch stands still while the machine sleeps, except on Windows.</summary>
    static double Uptime
    {
        get
        {
            if (OperatingSystem.IsWindows())
                return Stopwatch.GetElapsedTime(0).TotalSeconds;
            // CLOCK_MONOTONIC of macOS, CLOCK_BOOTTIME of Linux.
            return Read(OperatingSystem.IsMacOS() ? 6 : 7);
        }
    }

    static double Read(int clock)
    {
        _ = clock_gettime(clock, out var time);
        return time.Seconds + time.Nanoseconds / 1e9;
    }

    /// <summary>From now on time passes as it does outside, also where it was virtual: others live by it too.</summary>
    public static void KeepPace()
    {
        if (!IsVirtual)
            return;
        s_start = Uptime - s_virtual;
        s_virtual = -1;
    }

    internal static void Reset(bool isVirtual)
    {
        s_start = Uptime;
        s_startUtcMs = (isVirtual && VirtualStart is { } start ? start : DateTimeOffset.UtcNow).ToUnixTimeMilliseconds();
        s_virtual = isVirtual ? 0 : -1;
        Frame = 0;
        Delta = 0;
        UnscaledDelta = 0;
        UnscaledNow = 0;
        Now = 0;
        Scale = 1;
    }

    internal static void Advance(double seconds)
    {
        Frame++;
        if (IsVirtual)
            s_virtual += seconds;
        UnscaledDelta = seconds;
        UnscaledNow += seconds;
        Delta = seconds * Scale;
        Now += Delta;
    }

    [LibraryImport("libc"), SuppressGCTransition]
    private static partial int clock_gettime(int clock, out TimeSpec time);

    struct TimeSpec
    {
        public nint Seconds, Nanoseconds;
    }
}
