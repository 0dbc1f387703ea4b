using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A screen that nobody sees, for pictures on machines without a display.</summary>
public sealed partial class VirtualScreen : IDisposable
{
    const string Program = "Xvfb";

    readonly Process _server;

    /// <param name="stays">Until it is disposed; else it ends by itself with its last window, also after a crash.</param>
    public VirtualScreen(bool stays = false)
    {
        // The display's number comes back on standard output, so that many can be opened side by side.
        var arguments = "-displayfd 1 -screen 0 2560x2560x24 -nolisten tcp " + (stays ? "-noreset" : "-terminate");
        _server = Start(new ProcessStartInfo(Program, arguments) { RedirectStandardOutput = true, RedirectStandardError = true });
        // Unread complaints would stop it one day.
        _server.ErrorDataReceived += static (_, _) => { };
        _server.BeginErrorReadLine();
        var number = _server.StandardOutput.ReadLine();
        if (string.IsNullOrEmpty(number))
            throw new PlatformNotSupportedException($"{Program} opened no screen");
        // The window library reads the process's own environment, of which .NET keeps a copy for children.
        _ = SetEnvironment("DISPLAY", ":" + number, 1);
        Environment.SetEnvironmentVariable("DISPLAY", ":" + number);
    }

    static Process Start(ProcessStartInfo program)
    {
        try
        {
            return Process.Start(program)!;
        }
        catch (Win32Exception)
        {
            throw new PlatformNotSupportedException(
                $"Without a display the game needs {Program} to draw on, from the package xvfb; with --headless it draws nothing.");
        }
    }

    /// <summary>Whether no window can be opened without one.</summary>
    public static bool IsNeeded => OperatingSystem.IsLinux() && !(IsSet("DISPLAY") && Answers());

    public void Dispose()
    {
        if (!_server.HasExited)
            _server.Kill();
        _server.Dispose();
    }

    /// <summary>The window library doesn't survive a display that is named but can't be opened.</summary>
    static bool Answers()
    {
        try
        {
            var display = OpenDisplay(null);
            if (display != 0)
                _ = CloseDisplay(display);
            return display != 0;
        }
        catch (DllNotFoundException)
        {
            return false;
        }
    }

    static bool IsSet(string name) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(name));

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint OpenDisplay(string? name);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int CloseDisplay(nint display);

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetEnvironment(string name, string value, int overwrite);
}
