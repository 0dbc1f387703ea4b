namespace Client.Core;

/// <summary>A page of the debug panel.</summary>
public interface IDebug
{
    /// <summary>What its button says.</summary>
    string debugName { get; }

    void draw(DebugGui gui, Rect area);
}

/// <summary>An on-screen panel for developers: a button for each page, and the page that was chosen beside them.</summary>
public sealed class PTBDebug : Behaviour
{
    const float ButtonWidth = 150, ButtonHeight = 50;

    readonly List<IDebug> _pages = [];
    readonly LogRenderer _log = new();

    public PTBDebug() => RegDebug(_log);

    /// <summary>The index of the page shown; -1 for none.</summary>
    public int showIndex { get; set; } = -1;

    public void RegDebug(IDebug page) => _pages.Add(page);

    protected override void OnEnable()
    {
        DebugGui.Current.Drawing += Draw;
        DebugGui.Current.CatchesMouse = true;
    }

    protected override void OnDisable() => DebugGui.Current.Drawing -= Draw;

    protected override void OnDestroy() => _log.Dispose();

    void Draw(DebugGui gui)
    {
        for (var i = 0; i < _pages.Count; i++)
            if (gui.Button(new Rect(0, i * ButtonHeight, ButtonWidth, ButtonHeight - 2), _pages[i].debugName))
                showIndex = showIndex == i ? -1 : i;
        if (showIndex >= 0 && showIndex < _pages.Count)
        {
            var screen = World.Current.Device.ScreenSize;
            _pages[showIndex].draw(gui, new Rect(ButtonWidth, 0, screen.X - ButtonWidth, screen.Y));
        }
    }
}
