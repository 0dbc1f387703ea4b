namespace Engine;

/// <summary>
/// Everything that lives: the tree of objects and what drives it, frame by frame. Drawn on a window or headless,
/// it behaves the same; only pixels differ.
/// </summary>
public sealed class World : IDisposable
{
    static readonly Static<World> s_current = new(() => new World(new HeadlessDevice()));

    readonly Input _ignored = new();
    readonly SynchronizationContext? _outerContext = SynchronizationContext.Current;
    bool _isFocused, _isPaused;

    World(IDevice device)
    {
        Device = device;
        Audio = new AudioMix(device.Sound);
        Time.Reset(isVirtual: !device.IsTimed);
        SynchronizationContext.SetSynchronizationContext(Main);
    }

    /// <summary>The one world of this process; headless unless <see cref="Open"/> was called first.</summary>
    public static World Current => s_current.Value;

    public static World Open(IDevice device) => s_current.Use(new World(device));

    public IDevice Device { get; }
    public MainThread Main { get; } = new();
    public Input Input { get; } = new();
    public Routines Routines { get; } = new();
    public Tweens Tweens { get; } = new();
    public AudioMix Audio { get; }

    /// <summary>Objects without a parent.</summary>
    public ISet<SceneObject> Roots { get; } = new HashSet<SceneObject>();

    /// <summary>Set once the game asked to end, its window was closed, or there are no more frames.</summary>
    public bool IsEnding { get; private set; }

    /// <summary>Frames a second that the game asks for.</summary>
    public int FrameRate { get; set => field = Math.Clamp(value, 1, 240); } = 60;

    /// <summary>Work that is spread over frames is waited for: between two pictures as many pass as there is time for.</summary>
    public bool IsHurried { get; set; }

    /// <summary>The last frame drew a picture, and didn't leave the screen with that of an earlier one.</summary>
    public bool HasDrawn { get; private set; }

    /// <summary>Plays in the player's place: the device's input is then left aside.</summary>
    public IInputSource? Hand { get; set; }

    /// <summary>Raised when the player turns to the window (true) or away from it.</summary>
    public event Action<bool>? FocusChanged;

    /// <summary>Raised when the window is put away (true), or is back. The game goes on meanwhile.</summary>
    public event Action<bool>? PauseChanged;

    /// <summary>Raised once at the end, while everything still stands.</summary>
    public event Action? Closing;

    /// <summary>Raised after the late updates: the canvas settles what it will show.</summary>
    public event Action? Settling;

    /// <summary>Raised after <see cref="Settling"/>; cameras draw here.</summary>
    public event Action? Drawing;

    /// <summary>Raised after <see cref="Drawing"/>, for the canvas.</summary>
    public event Action? DrawingCanvas;

    /// <summary>Raised after both, for what stands over everything.</summary>
    public event Action? DrawingOverlays;

    /// <summary>The pixels of the screen that the canvas leaves free, so that cameras needn't draw others; null for all.</summary>
    internal Rect? Seen { get; set; }

    internal UpdateList Updates { get; } = new();
    internal LayoutQueue Layouts { get; } = new();
    internal List<Scope> Scopes { get; } = [];

    public void End() => IsEnding = true;

    /// <summary>To be called after the last frame, so that connections and files are closed in order.</summary>
    public void Close()
    {
        var closing = Closing;
        Closing = null;
        Log.GuardEach("closing", closing);
        IsEnding = true;
    }

    /// <summary>Seconds that this thread computed for the last frame.</summary>
    public double Cost { get; private set; }

    /// <summary>Lives through one frame.</summary>
    /// <param name="seconds">Since the last one.</param>
    /// <param name="isDrawn">Otherwise the screen keeps its picture.</param>
    public void Step(double seconds, bool isDrawn = true)
    {
        var start = Time.Computed;
        Time.Advance(seconds);
        Audio.Step(seconds);
        // The hand may photograph what the last frame drew, which polling takes away.
        Hand?.Play(Input);
        if (!Device.Poll(Hand == null ? Input : _ignored))
            End();
        _ignored.EndFrame();
        WatchWindow();
        Main.Drain();
        Updates.Start();
        Updates.Update();
        Tweens.Step();
        Scope.Step(Scopes);
        Routines.Step();
        Updates.LateUpdate();
        // A minimised window shows nothing. What the game asks of its layout still holds.
        HasDrawn = isDrawn && (Hand != null || !Device.IsMinimized);
        if (isDrawn)
            Log.GuardEach("settling the canvas", Settling);
        if (!HasDrawn)
        {
            Input.EndFrame();
            return;
        }
        Log.GuardEach("drawing", Drawing);
        Log.GuardEach("drawing the canvas", DrawingCanvas);
        Log.GuardEach("drawing overlays", DrawingOverlays);
        Cost = Time.Computed - start;
        Input.EndFrame();
        Listen();
        Device.Present(keep: Hand != null);
    }

    /// <summary>Takes in for the next frame what the player did by now.</summary>
    internal void Listen()
    {
        if (Hand == null && !Device.Poll(Input))
            End();
    }

    void WatchWindow()
    {
        if (_isFocused != Device.IsFocused)
        {
            _isFocused = !_isFocused;
            Log.Guard("focus", () => FocusChanged?.Invoke(_isFocused));
        }
        if (_isPaused != Device.IsMinimized)
        {
            _isPaused = !_isPaused;
            Log.Guard("pause", () => PauseChanged?.Invoke(_isPaused));
        }
    }

    public void Dispose()
    {
        foreach (var root in Roots.ToArray())
            root.Destroy();
        Main.Drain();
        Audio.Dispose();
        Device.Dispose();
        SynchronizationContext.SetSynchronizationContext(_outerContext);
    }
}
