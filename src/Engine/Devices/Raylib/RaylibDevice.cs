using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>A window with OpenGL graphics. It belongs to the thread that opened it.</summary>
public sealed class RaylibDevice : IDevice
{
    /// <summary>What title and task bars may cover of a monitor, at a scale of 100%.</summary>
    const float Bars = 100;

    readonly RaylibInput _input = new();
    readonly RaylibGraphics _graphics;
    readonly RaylibGraphics3D _graphics3D;
    bool _hasPicture;

    /// <param name="endWithoutOpenGL">Ends the program: the library doesn't survive a system without OpenGL 3.3.</param>
    /// <param name="size">In pixels; none for a portrait window that suits the monitor.</param>
    /// <param name="icon">The path of a file of icons; none for the system's own.</param>
    public RaylibDevice(string title, Action endWithoutOpenGL, Vector2 size = default, string icon = "")
    {
        RaylibLog.Attach();
        Sound = new SoundOutput(title);
        // A minimised window runs on: the game server would miss it.
        Raylib.SetConfigFlags(
            ConfigFlags.ResizableWindow | ConfigFlags.HighDpiWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow);
        var known = size != default;
        // The title is drawn by the system, which may have fonts of its own.
        if (!FontBook.IsAnyInstalled)
            title += " - no font is installed, so texts stay unseen";
        RaylibLog.LackingOpenGL = endWithoutOpenGL;
        Raylib.InitWindow(known ? (int)size.X : 540, known ? (int)size.Y : 960, title);
        RaylibLog.LackingOpenGL = null;
        // The library scales the mouse by the size that it asked for, once and for all, and the window rarely keeps that.
        Raylib.SetMouseScale(1, 1);
        if (File.Exists(icon))
            WindowIcon.Use(File.ReadAllBytes(icon));
        // The blend mode of an earlier window is remembered, and would never be set on this one.
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(270, 360);
        if (known)
            Resize((int)size.X, (int)size.Y);
        else
            FitMonitor();
        ReadSize();
        _graphics = new RaylibGraphics(this);
        _graphics3D = new RaylibGraphics3D(_graphics);
        _graphics.Clear(Color.Black);
    }

    public bool HasScreen => true;
    public Vector2 ScreenSize { get; private set; }
    public bool IsFocused => Raylib.IsWindowFocused();
    public bool IsMinimized => Raylib.IsWindowMinimized();
    public bool IsFullScreen => Raylib.IsWindowFullscreen();
    public float Dpi => 96 * Raylib.GetWindowScaleDPI().X;
    public IGraphics Graphics => _graphics;
    public IGraphics3D Graphics3D => _graphics3D;
    public IAudioOutput Sound { get; }

    public string Clipboard
    {
        get => Raylib.GetClipboardText_();
        set => Raylib.SetClipboardText(value);
    }

    public bool Poll(Input input)
    {
        Show();
        Raylib.PollInputEvents();
        ReadSize();
        _input.Read(input, ScreenSize, Unit);
        return !Raylib.WindowShouldClose();
    }

    public void Resize(int width, int height) => Raylib.SetWindowSize((int)(width / Unit.X), (int)(height / Unit.Y));

    public void Present(bool keep = false)
    {
        _graphics.EndFrame();
        _hasPicture = true;
        if (!keep)
            Show();
    }

    public byte[] Screenshot() => _graphics.ReadScreen();

    public void Dispose()
    {
        _input.Dispose();
        _graphics3D.Dispose();
        _graphics.Dispose();
        Raylib.CloseWindow();
    }

    void Show()
    {
        if (!_hasPicture)
            return;
        Raylib.SwapScreenBuffer();
        _graphics.Clear(Color.Black);
        _hasPicture = false;
    }

    /// <summary>Pixels in what the library counts windows and the mouse by. Only a Mac has other units than pixels.</summary>
    static Vector2 Unit => OperatingSystem.IsMacOS() ? Raylib.GetWindowScaleDPI() : Vector2.One;

    void ReadSize() => ScreenSize = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    /// <summary>As high as the monitor comfortably allows.</summary>
    static void FitMonitor()
    {
        var monitor = Raylib.GetCurrentMonitor();
        var whole = Raylib.GetMonitorHeight(monitor);
        var height = (int)MathF.Min(whole * 0.88f, whole - Bars * Raylib.GetWindowScaleDPI().Y / Unit.Y);
        if (height < 400)
            return;
        height = Math.Min(height, 1920);
        var width = height * 9 / 16;
        Raylib.SetWindowSize(width, height);
        // Monitors lie side by side on one desktop.
        var corner = Raylib.GetMonitorPosition(monitor);
        Raylib.SetWindowPosition(
            (int)corner.X + (Raylib.GetMonitorWidth(monitor) - width) / 2,
            (int)corner.Y + (whole - height) / 2);
    }
}
