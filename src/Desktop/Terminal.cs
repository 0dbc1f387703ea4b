using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Where the program speaks to whoever started it. On Windows it has no console of its own.</summary>
static partial class Terminal
{
    const int OfParent = -1;
    const uint ErrorSign = 0x10;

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
        if (IsOpen)
            Console.Error.WriteLine(fault);
        else
            _ = MessageBox(0, fault, Game.Title, ErrorSign);
    }

    [LibraryImport("kernel32.dll")]
    private static partial int AttachConsole(int process);

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint kind);
}
