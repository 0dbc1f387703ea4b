using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>A screen that nobody sees, for pictures on machines without a display. It ends with its last window.</summary>
static partial class VirtualScreen
{
    const string Program = "Xvfb";

    public static bool HasScreen =>
        !OperatingSystem.IsLinux() || IsSet("DISPLAY") || IsSet("WAYLAND_DISPLAY");

    public static void Open()
    {
        // The display's number comes back on standard output, so that many can be opened side by side.
        var start = new ProcessStartInfo(Program, "-displayfd 1 -screen 0 2560x2560x24 -nolisten tcp -terminate")
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        using var server = Process.Start(start) ?? throw new InvalidOperationException($"{Program} didn't start");
        // Unread complaints would stop it one day.
        server.ErrorDataReceived += static (_, _) => { };
        server.BeginErrorReadLine();
        var number = server.StandardOutput.ReadLine();
        if (string.IsNullOrEmpty(number))
            throw new InvalidOperationException($"{Program} opened no screen");
        // The window library reads the process's own environment, which .NET keeps a copy of.
        _ = SetEnvironment("DISPLAY", ":" + number, 1);
    }

    static bool IsSet(string name) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(name));

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetEnvironment(string name, string value, int overwrite);
}
