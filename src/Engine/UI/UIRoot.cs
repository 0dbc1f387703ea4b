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

    /// <summary>All that lies before it in drawing order is hidden.</summary>
    int _first;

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
            {
                field = value;
                _screen = default;
            }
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

    /// <summary>What takes the pointer there right behind the object; null unless that is hit itself.</summary>
    public SceneObject? HitBehind(SceneObject front, Vector2 pixels)
    {
        var parts = Hits(pixels);
        for (var i = parts.Length - 1; i > 0; i--)
            if (parts[i].Behaviour.Object == front)
                return parts[i - 1].Behaviour.Object;
        return null;
    }

    /// <summary>What a wheel turns there. Beside the design area it is what lies in its middle, at the same height.</summary>
    public SceneObject? WheelAt(Vector2 pixels) => HitAt(Area.Contains(pixels) ? pixels : pixels with { X = Area.Center.X });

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

    protected override void OnEnable()
    {
        World.Current.Settling += Gather;
        World.Current.DrawingCanvas += Draw;
    }

    protected override void OnDisable()
    {
        World.Current.Settling -= Gather;
        World.Current.DrawingCanvas -= Draw;
        World.Current.Seen = null;
    }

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

    /// <summary>What fills the design area from side to side, such as a veil, takes the pointer beside it, too.</summary>
    ReadOnlySpan<UIWalk.Part> Hits(Vector2 pixels)
    {
        var place = Vector2.Clamp(pixels, Area.Min, Area.Max - Vector2.One);
        _hit.Walk(Rect, View, new Rect(0, 0, _screen.X, _screen.Y), place, leastWidth: place == pixels ? 0 : DesignWidth);
        return _hit.Parts;
    }

    /// <summary>From the front to the back, since solid graphics hide what is behind them.</summary>
    void Gather()
    {
        // Late updates behind the layout's turn may have changed something again.
        World.Current.Layouts.Settle();
        _drawn.Walk(Rect, View, new Rect(0, 0, _screen.X, _screen.Y));
        var seen = new Rect(0, 0, _screen.X, _screen.Y);
        for (_first = _drawn.Parts.Length; _first > 0 && !seen.IsEmpty;)
        {
            ref var part = ref _drawn.Parts[--_first];
            part.Clip = part.Clip.Intersect(seen);
            // What turns, bends or blurs doesn't stay within its rectangle.
            if (part is { Behaviour: Graphic { Material: null, Drawn: null } graphic, IsGrey: false, ToPixels: { M12: 0, M21: 0 } })
                seen = Behind(graphic, part, seen);
        }
        World.Current.Seen = seen;
    }

    /// <summary>What a graphic leaves to be seen behind it.</summary>
    static Rect Behind(Graphic graphic, in UIWalk.Part part, Rect seen)
    {
        var area = graphic.Rect.LocalRect.Transform(part.ToPixels);
        var clip = part.Clip;
        if (graphic.Picture is { } picture && !area.IsEmpty)
            picture.Show(clip.Transform(Matrix3x2.CreateTranslation(-area.Min) * Matrix3x2.CreateScale(picture.Size / area.Size)));
        if (!graphic.IsSolid || graphic.Color.A < 1 || part.Alpha < 1)
            return seen;
        // Its outermost pixels may be soft.
        var left = seen.Without(area.Intersect(clip).Inwards());
        return left.IsEmpty ? left : left.Grow(1).Intersect(seen);
    }

    void Draw()
    {
        Painter.List.Clear();
        foreach (ref readonly var part in _drawn.Parts[_first..])
            Draw(part);
        World.Current.Device.Graphics.Draw(Painter.List);
    }

    /// <summary>Draws the parts of the latest frame once more, one by one from the back, for those who look without a screen.</summary>
    /// <param name="see">Told what each of them has drawn.</param>
    public void Retrace(Action<Behaviour, DrawList> see)
    {
        foreach (ref readonly var part in _drawn.Parts[_first..])
        {
            Painter.List.Clear();
            Draw(part);
            see(part.Behaviour, Painter.List);
        }
    }

    void Draw(in UIWalk.Part part)
    {
        Painter.ToPixels = part.ToPixels;
        Painter.Clip = part.Clip;
        Painter.Alpha = part.Alpha;
        Painter.Light = part.Light;
        Painter.Usual = part.IsGrey ? Material.Grey : null;
        if (part.Behaviour is Graphic graphic)
            Painter.Paint(graphic);
        else
            Draw(part.Behaviour);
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
