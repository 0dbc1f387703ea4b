using System.Numerics;

namespace Engine;

/// <summary>
/// The root of everything on the canvas: a portrait design area, scaled into any window and centred in it. Besides,
/// it settles the layouts and draws the UI once a frame.
/// </summary>
public sealed class UIRoot : Behaviour, ILateUpdate, IDisposable
{
    public const float DesignWidth = 1080, MinHeight = 1920, MaxHeight = 2200;

    /// <summary>Above the layers of all windows, so that nothing shows beside the design area.</summary>
    const int SideLayer = 1000;

    static readonly Static<UIRoot> s_current = new(() => new SceneObject("ui", ui: true).Add<UIRoot>());

    readonly UIWalk _drawn = new();
    readonly UIWalk _hit = new();
    Vector2 _screen;

    public static UIRoot Current => s_current.Value;

    public UIPainter Painter { get; } = new();
    public UIEvents Events { get; private set; } = null!;

    /// <summary>Pixels for one unit of the canvas.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>What the design area covers of the screen, in pixels.</summary>
    public Rect Area { get; private set; }

    /// <summary>What is kept free below and above, in parts of the screen's height: a notch may cover it.</summary>
    public Vector2 Margins
    {
        get;
        set
        {
            if (field != value)
                (field, _screen) = (value, default);
        }
    }

    /// <summary>
    /// The room beside the design area: left and right of it in a wide window, below and above in a very tall one.
    /// </summary>
    public UIRect FirstSide { get; private set; } = null!;
    public UIRect SecondSide { get; private set; } = null!;

    /// <summary>Raised after the window got another size.</summary>
    public event Action? Resized;

    public override int Order => FrameOrder.Layout;

    public Vector2 ToCanvas(Vector2 pixels) => (pixels - Area.Center) / Scale;
    public Vector2 ToScreen(Vector2 canvas) => canvas * Scale + Area.Center;

    /// <summary>What takes the pointer at a place of the screen, the foremost first.</summary>
    public void HitsAt(Vector2 pixels, List<SceneObject> hits)
    {
        hits.Clear();
        var parts = Hits(pixels);
        for (var i = parts.Length - 1; i >= 0; i--)
            hits.Add(parts[i].Behaviour.Object);
    }

    public SceneObject? HitAt(Vector2 pixels) => Hits(pixels) is [.., var front] ? front.Behaviour.Object : null;

    public void LateUpdate()
    {
        Fit();
        World.Current.Layouts.Settle();
    }

    public void Dispose() => Object.Destroy();

    protected override void OnCreate()
    {
        var sides = new SceneObject("sides", Object);
        sides.Rect.Stretch();
        sides.Add<Canvas>().SortingLayer = SideLayer;
        FirstSide = new SceneObject("side", sides).Rect;
        SecondSide = new SceneObject("side", sides).Rect;
        Fit();
        Events = Object.Add<UIEvents>();
    }

    protected override void OnEnable() => World.Current.DrawingCanvas += Draw;

    protected override void OnDisable() => World.Current.DrawingCanvas -= Draw;

    internal void Fit()
    {
        var screen = World.Current.Device.ScreenSize;
        // A minimised window has no size; what was there before stays until it comes back.
        if (screen == _screen || screen.X < 1 || screen.Y < 1)
            return;
        _screen = screen;
        var height = screen.Y * (1 - Margins.X - Margins.Y);
        Scale = MathF.Min(screen.X / DesignWidth, height / MinHeight);
        var size = new Vector2(DesignWidth, Math.Clamp(height / Scale, MinHeight, MaxHeight));
        var middle = new Vector2(screen.X / 2, screen.Y * Margins.X + height / 2);
        Area = Engine.Rect.FromCorners(middle - size * Scale / 2, middle + size * Scale / 2);
        Rect.SizeDelta = size;

        var spare = Vector2.Max(Vector2.Zero, (screen / Scale - size) / 2);
        var isWide = spare.X >= spare.Y;
        var side = isWide ? new Vector2(spare.X, size.Y) : new Vector2(size.X, MathF.Max(Area.Y, screen.Y - Area.Top) / Scale);
        var (first, second) = isWide ? (new Vector2(0, 0.5f), new Vector2(1, 0.5f)) : (new Vector2(0.5f, 0), new Vector2(0.5f, 1));
        FirstSide.Anchor(first, second, Vector2.Zero, side);
        SecondSide.Anchor(second, first, Vector2.Zero, side);
        Log.GuardEach("another size", Resized);
    }

    Matrix3x2 View => Matrix3x2.CreateScale(Scale) * Matrix3x2.CreateTranslation(Area.Center);

    ReadOnlySpan<UIWalk.Part> Hits(Vector2 pixels)
    {
        _hit.Walk(Rect, View, new Rect(0, 0, _screen.X, _screen.Y), pixels);
        return _hit.Parts;
    }

    void Draw()
    {
        // Late updates behind the layout's turn may have changed something again.
        World.Current.Layouts.Settle();
        Painter.List.Clear();
        _drawn.Walk(Rect, View, new Rect(0, 0, _screen.X, _screen.Y));
        foreach (ref readonly var part in _drawn.Parts)
        {
            (Painter.ToPixels, Painter.Clip) = (part.ToPixels, part.Clip);
            (Painter.Alpha, Painter.Light) = (part.Alpha, part.Light);
            Painter.Usual = part.IsGrey ? Material.Grey : null;
            if (part.Behaviour is Graphic graphic)
                Painter.Paint(graphic);
            else
                Draw(part.Behaviour);
        }
        World.Current.Device.Graphics.Draw(Painter.List);
    }

    void Draw(Behaviour part)
    {
        try
        {
            ((IDrawnInUI)part).Draw(Painter);
        }
        catch (Exception fault)
        {
            Log.Error($"drawing {part.Object.Path}", fault);
        }
    }
}
