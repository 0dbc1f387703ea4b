using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Where the program speaks to whoever started it. On Windows it has no console of its own.</summary>
static partial class Terminal
{
    /// <summary>The exit code after a complaint.</summary>
    public const int Refused = 2;

    const int OfParent = -1;
    const uint ErrorSign = 0x10;

    /// <summary>It asks a service to show the text, which not every desktop has.</summary>
    const string Messenger = "notify-send";

    /// <summary>What shows a box on Linux, the best first. The text follows.</summary>
    static readonly string[][] s_boxes =
    [
        ["zenity", "--error", "--no-markup", "--width=480", "--title", Game.Title, "--text"],
        ["kdialog", "--title", Game.Title, "--error"],
        [Messenger, "--urgency=critical", Game.Title],
        ["xmessage", "-center", "-default", "okay", "-title", Game.Title],
    ];

    /// <summary>Somebody sits before it, who may have started it by a double click.</summary>
    public static bool HasPlayer { private get; set; }

    static bool IsOpen => !OperatingSystem.IsWindows() || Console.OpenStandardError() != Stream.Null;

    /// <summary>
    /// Joins the console from which it was started, if there is one. The program would end with it, so a game that somebody
    /// plays keeps away.
    /// </summary>
    public static void Join()
    {
        if (!IsOpen)
            AttachConsole(OfParent);
    }

    /// <summary>Tells why nothing opens, in a box where there is no console.</summary>
    public static void Complain(string fault)
    {
        if (!IsOpen)
        {
            _ = MessageBox(0, fault, Game.Title, ErrorSign);
            return;
        }
        Console.Error.WriteLine(fault);
        // A Linux desktop keeps that in a log.
        if (OperatingSystem.IsLinux() && HasPlayer && Console.IsErrorRedirected)
            Array.Exists(s_boxes, box => Show(box, fault));
    }

    /// <returns>False where the program is missing, or can't do it.</returns>
    static bool Show(string[] box, string fault)
    {
        try
        {
            using var shown = Process.Start(box[0], [.. box[1..], fault]);
            shown.WaitForExit();
            // As often as not a box that was closed by its corner counts as a no.
            return shown.ExitCode == 0 || shown.ExitCode == 1 && box[0] != Messenger;
        }
        catch (Win32Exception)
        {
            return false;
        }
    }

    [LibraryImport("kernel32.dll")]
    private static partial int AttachConsole(int process);

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint kind);
}
