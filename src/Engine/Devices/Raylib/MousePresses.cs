/*
 * Counts presses of the left button along three ways: Windows is asked for a key's state, macOS
 * for a running counter, and Linux for raw button events that arrive on an X11 connection of the
 * class's own. The constructor opens that connection and calls Take once to throw away what came
 * before, so that the first real call counts from then on. Take uses up what it reports, so two
 * callers would split the presses between them. Dispose closes the connection.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Counts presses of the main mouse button as the system saw them. The window library only tells whether the button
/// is down now, and so never hears of a tap that was over before it looked.
/// </summary>
sealed unsafe partial class MousePresses : IDisposable
{
    /// <summary>
    /// Serves two systems: it is the Mac's event type for a left press, and X11's number for the
    /// left button once the player's order is applied.
    /// </summary>
    const int LeftButton = 1;

    /// <summary>
    /// Stays 0 on other systems and where OpenX11 fails; IsHeld, Take and Dispose all check for
    /// that before they use it.
    /// </summary>
    readonly nint _display;
    uint _macCount;

    public MousePresses()
    {
        if (OperatingSystem.IsLinux())
            _display = OpenX11();
        // On a Mac this stores the running total, which the first count would otherwise contain in
        // full.
        Take();
    }

    /// <summary>Whether the button is held, so that a window manager, which looks first, may yet pass the press on.</summary>
    public bool IsHeld =>
        OperatingSystem.IsWindows() ? GetAsyncKeyState(WindowsKey) < 0
        : OperatingSystem.IsMacOS() ? CGEventSourceButtonState(0, 0)
        : _display != 0 && (AskHeld() & Button) != 0;

    /// <summary>Presses since the last call, anywhere on the desktop.</summary>
    public int Take()
    {
        // The low bit tells of a press since the last time it was asked, so Windows yields 1 at
        // most, however many taps there were. The top bit means held, which is why IsHeld looks
        // for a negative number.
        if (OperatingSystem.IsWindows())
            return GetAsyncKeyState(WindowsKey) & 1;
        if (OperatingSystem.IsMacOS())
        {
            var before = _macCount;
            _macCount = CGEventSourceCounterForEventType(0, LeftButton);
            // In C#'s usual unchecked arithmetic the difference survives a counter that runs over:
            // from 4294967295 to 1 makes 2.
            return (int)(_macCount - before);
        }
        return _display == 0 ? 0 : TakeX11();
    }

    public void Dispose()
    {
        if (_display != 0)
            XCloseDisplay(_display);
    }

    const int SwapsButtons = 23, LeftKey = 1, RightKey = 2;

    /// <summary>
    /// GetAsyncKeyState goes by the physical button, so with swapped buttons the main one is the
    /// right. It is asked anew each time, so a change of the setting is followed.
    /// </summary>
    static int WindowsKey => GetSystemMetrics(SwapsButtons) != 0 ? RightKey : LeftKey;

    [LibraryImport("user32")] private static partial short GetAsyncKeyState(int key);
    [LibraryImport("user32")] private static partial int GetSystemMetrics(int what);

    [LibraryImport("/System/Library/Frameworks/ApplicationServices.framework/ApplicationServices")]
    private static partial uint CGEventSourceCounterForEventType(int source, int eventType);

    [LibraryImport("/System/Library/Frameworks/ApplicationServices.framework/ApplicationServices")]
    [return: MarshalAs(UnmanagedType.U1)]
    private static partial bool CGEventSourceButtonState(int source, int button);

    const int GenericEvent = 35, RawButtonPress = 15, AllMasterDevices = 1, MostButtons = 255;
    /// <summary>
    /// Bits in the mask that XQueryPointer fills. With Alt and the left button held it contains 8 +
    /// 256 = 264.
    /// </summary>
    const uint Alt = 1 << 3, Super = 1 << 6, Button = 1 << 8;

    /// <summary>
    /// Handed to the library as it lies in memory, so the order and types of the fields must match
    /// the C struct XIEventMask.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    struct EventMask
    {
        public int Device, Length;
        public byte* Bits;
    }

    /// <summary>
    /// Laid over the buffer that XNextEvent fills. The nuint fields stand for C's unsigned long,
    /// which is as wide as a pointer on Linux.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    struct EventCookie
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public int Extension, Kind;
        public uint Cookie;
        public RawEvent* Data;
    }

    /// <summary>
    /// The leading fields of the library's raw event. It is read only through EventCookie.Data, so
    /// what follows Button in memory needs no place here.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    struct RawEvent
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public int Extension, Kind;
        public nuint Time;
        public int Device, Source, Button;
    }

    /// <summary>A connection of its own, which hears buttons beside the window's; 0 where that can't be had.</summary>
    static nint OpenX11()
    {
        try
        {
            var display = XOpenDisplay(0);
            if (display == 0)
                return 0;
            var major = 2;
            var minor = 0;
            // The two calls answer in opposite ways: 0 from XQueryExtension means that the
            // extension is absent, while 0 from XIQueryVersion means success.
            if (XQueryExtension(display, "XInputExtension", out _, out _, out _) == 0 || XIQueryVersion(display, ref major, ref minor) != 0)
            {
                XCloseDisplay(display);
                return 0;
            }
            var bits = stackalloc byte[4];
            // The mask has one bit for each event type. Type 15 is bit 7 of byte 1, as 15 / 8 = 1
            // and 15 % 8 = 7, so that byte becomes 128.
            bits[RawButtonPress / 8] = 1 << RawButtonPress % 8;
            var mask = new EventMask { Device = AllMasterDevices, Length = 4, Bits = bits };
            // Raw events are selected on the root window, which is how presses over other windows
            // are heard too.
            XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
            return display;
        }
        catch (Exception fault) when (fault is DllNotFoundException or EntryPointNotFoundException)
        {
            return 0;
        }
    }

    int TakeX11()
    {
        var presses = 0;
        // An XEvent is as large as 24 longs, and XNextEvent writes a whole one whatever its type.
        // A smaller buffer would be overrun.
        var buffer = stackalloc nint[24];
        // XNextEvent waits when the queue is empty, so it is called only while something is
        // pending.
        while (XPending(_display) > 0)
        {
            XNextEvent(_display, buffer);
            var cookie = (EventCookie*)buffer;
            // The button's number isn't in the event itself but has to be fetched. When that
            // yields 0 there is nothing to free, so skipping XFreeEventData is right here and only
            // here.
            if (cookie->Type != GenericEvent || XGetEventData(_display, cookie) == 0)
                continue;
            if (cookie->Kind == RawButtonPress && IsLeft(cookie->Data->Button))
                presses++;
            XFreeEventData(_display, cookie);
        }
        // With Alt or Super a press moves or sizes the window, which never hears of it.
        return presses > 0 && (AskHeld() & (Alt | Super)) != 0 ? 0 : presses;
    }

    /// <summary>The system tells which button it was before the player's own order of them.</summary>
    bool IsLeft(int button)
    {
        // Entry n - 1 holds the logical number of physical button n. For a left-handed order of 3,
        // 2, 1, physical button 3 maps to 1 and counts, while physical button 1 maps to 3 and
        // doesn't.
        var order = stackalloc byte[MostButtons];
        return button > 0 && button <= XGetPointerMapping(_display, order, MostButtons) && order[button - 1] == LeftButton;
    }

    /// <summary>The keys and buttons that are held, as bits.</summary>
    uint AskHeld() =>
        XQueryPointer(_display, XDefaultRootWindow(_display), out _, out _, out _, out _, out _, out _, out var held) != 0 ? held : 0;

    const string X11 = "libX11.so.6", Xi = "libXi.so.6";

    [LibraryImport(X11)] private static partial nint XOpenDisplay(nint name);
    [LibraryImport(X11)] private static partial int XCloseDisplay(nint display);
    [LibraryImport(X11)] private static partial nuint XDefaultRootWindow(nint display);
    [LibraryImport(X11)] private static partial int XPending(nint display);
    [LibraryImport(X11)] private static partial int XNextEvent(nint display, void* next);
    [LibraryImport(X11)] private static partial int XGetEventData(nint display, EventCookie* cookie);
    [LibraryImport(X11)] private static partial void XFreeEventData(nint display, EventCookie* cookie);
    [LibraryImport(X11)] private static partial int XGetPointerMapping(nint display, byte* order, int count);

    [LibraryImport(X11)]
    private static partial int XQueryPointer(
        nint display, nuint window, out nuint root, out nuint child, out int rootX, out int rootY, out int x, out int y, out uint held);

    [LibraryImport(X11, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XQueryExtension(nint display, string name, out int opcode, out int firstEvent, out int firstError);

    [LibraryImport(Xi)] private static partial int XIQueryVersion(nint display, ref int major, ref int minor);
    [LibraryImport(Xi)] private static partial int XISelectEvents(nint display, nuint window, EventMask* masks, int count);
}
