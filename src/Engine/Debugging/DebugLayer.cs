using System.Numerics;

namespace Engine;

/// <summary>
/// Plain aids for developers, drawn above everything and described anew in each frame. Places are units of the canvas
/// from the upper left corner of the window, y down. It sees the pointer but never keeps it from the game.
/// </summary>
public sealed class DebugLayer
{
    static readonly Static<DebugLayer> s_current = new(() => new DebugLayer());

    readonly UIPainter _painter = new();
    readonly List<TextBlock> _texts = [];
    readonly Stack<(Rect Clip, Vector2 Origin)> _scrolls = new();
    int _textCount;
    Vector2 _origin;
    float _scale = 1;

    DebugLayer() => World.Current.Overlay += Draw;

    public static DebugLayer Current => s_current.Value;

    /// <summary>Raised once a frame: whoever has something to show draws it now.</summary>
    public event Action<DebugLayer>? Drawing;

    /// <summary>What there is to draw on.</summary>
    public Vector2 Size { get; private set; }

    public Vector2 Pointer => ToLayer(World.Current.Input.Pointer.Position);

    public void Label(Rect area, string text, float size = 24, Color? color = null)
    {
        if (_textCount == _texts.Count)
            _texts.Add(new TextBlock());
        var block = _texts[_textCount++];
        block.Set(text, new TextStyle { Size = size, Wrap = true }, area.Width);
        _painter.Text(block, ToPainter(area).Min + new Vector2(0, area.Height), color ?? Color.White);
    }

    /// <summary>True in the frame in which it is clicked.</summary>
    public bool Button(Rect area, string text)
    {
        var pointer = World.Current.Input.Pointer;
        var isOver = area.Contains(Pointer) && _painter.Clip.Contains(pointer.Position);
        Fill(area, isOver && pointer.IsDown ? new Color(0.5f, 0.35f, 0.1f, 0.9f) : new Color(0.2f, 0.2f, 0.25f, 0.9f));
        Label(new Rect(area.X + 8, area.Y, area.Width - 16, area.Height), text, MathF.Min(24, area.Height * 0.7f));
        return isOver && pointer.WentUp;
    }

    public void Fill(Rect area, Color color) => _painter.Quad(ToPainter(area), null, color);

    public void Border(Rect area, Color color, float width = 2)
    {
        Fill(area with { Height = width }, color);
        Fill(area with { Y = area.Top - width, Height = width }, color);
        Fill(area with { Width = width }, color);
        Fill(area with { X = area.Right - width, Width = width }, color);
    }

    public void Line(Vector2 from, Vector2 to, Color color, float width = 2)
    {
        var along = to - from;
        if (along.LengthSquared() < 1e-6f)
            return;
        var side = Vector2.Normalize(new Vector2(-along.Y, along.X)) * width / 2;
        var packed = _painter.Fade(color);
        _painter.Add(null, Corner(from - side), Corner(to - side), Corner(to + side), Corner(from + side));

        Vertex Corner(Vector2 place) => new(ToPainter(new Rect(place.X, place.Y, 0, 0)).Min, default, packed);
    }

    /// <param name="uv">Upper left and lower right texture coordinates; all of the texture by default.</param>
    public void Picture(Rect area, Texture texture, Vector4? uv = null) =>
        _painter.Quad(ToPainter(area), texture, uv ?? new Vector4(0, 0, 1, 1), Color.White);

    /// <summary>
    /// What is drawn until <see cref="EndScroll"/> is seen through the area and moved by the wheel.
    /// </summary>
    /// <param name="position">How far the content is scrolled; its owner keeps it.</param>
    public void BeginScroll(Rect area, float contentHeight, ref float position)
    {
        if (area.Contains(Pointer))
            position -= World.Current.Input.Wheel * 60;
        position = Math.Clamp(position, 0, MathF.Max(0, contentHeight - area.Height));
        _scrolls.Push((_painter.Clip, _origin));
        _painter.Clip = _painter.Clip.Intersect(ToPainter(area).Transform(_painter.ToPixels));
        _origin += new Vector2(area.X, area.Y - position);
    }

    public void EndScroll() => (_painter.Clip, _origin) = _scrolls.Pop();

    void Draw()
    {
        if (Drawing == null)
            return;
        var screen = World.Current.Device.ScreenSize;
        _scale = MathF.Max(0.1f, MathF.Min(screen.X / UIRoot.DesignWidth, screen.Y / UIRoot.MinHeight));
        Size = screen / _scale;
        _painter.List.Clear();
        (_painter.ToPixels, _painter.Clip) = (Matrix3x2.CreateScale(_scale), new Rect(0, 0, screen.X, screen.Y));
        (_textCount, _origin) = (0, Vector2.Zero);
        _scrolls.Clear();
        foreach (var draw in Delegate.EnumerateInvocationList(Drawing))
            try
            {
                draw(this);
            }
            catch (Exception fault)
            {
                Log.Error("debug layer", fault);
            }
        World.Current.Device.Graphics.Draw(_painter.List);
    }

    Vector2 ToLayer(Vector2 pixels) => new Vector2(pixels.X / _scale, Size.Y - pixels.Y / _scale) - _origin;

    // The painter's y goes up.
    Rect ToPainter(Rect area) => new(area.X + _origin.X, Size.Y - area.Top - _origin.Y, area.Width, area.Height);
}
