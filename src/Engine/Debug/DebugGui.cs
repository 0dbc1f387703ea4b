using System.Numerics;

namespace Engine;

/// <summary>
/// Labels, buttons, lines and pictures over everything, for developers. Whoever wants some draws them anew in each
/// frame's <see cref="Drawing"/>. Places are pixels from the upper left corner of the screen, or of the scroll area
/// around them; y leads down.
/// </summary>
public sealed class DebugGui : IDisposable
{
    const float WheelStep = 40, BarWidth = 6, CaretWidth = 2;

    static readonly Static<DebugGui> s_current = new(() => new DebugGui());
    static readonly Color s_face = new(0.12f, 0.12f, 0.14f, 0.85f), s_lit = new(0.25f, 0.35f, 0.45f, 0.95f);

    readonly World _world = World.Current;
    readonly UIPainter _painter = new();
    // The label drawn as the n-th finds its lines as it left them a frame ago.
    readonly List<TextBlock> _texts = [];
    readonly TextBlock _measure = new();
    readonly List<Rect> _selected = [];
    readonly Stack<Group> _outer = new();
    Vector2 _origin;
    int _textCount;
    bool _touched;

    DebugGui() => _world.DrawingOverlays += Draw;

    public static DebugGui Current => s_current.Value;

    /// <summary>Whether the pointer is over a button or scroll area that catches it, and so not for the game.</summary>
    public static bool HasMouse => s_current is { Exists: true, Value._touched: true };

    /// <summary>Lets buttons and scroll areas answer to the mouse and keep it from the game.</summary>
    public bool CatchesMouse { get; set; }

    public event Action<DebugGui>? Drawing;

    public void Area(Rect area, Color color) => _painter.Quad(Flip(area), null, color);

    /// <returns>The height that the text takes, which the area doesn't limit.</returns>
    public float Label(Rect area, string text, Color color, float size = 16, HorizontalAlign align = HorizontalAlign.Left) =>
        Label(area, text, new DebugTextStyle { Color = color, Size = size, Align = align }).Size.Y;

    /// <returns>The text as it stands there, until the end of the frame.</returns>
    public TextBlock Label(Rect area, string text, in DebugTextStyle style)
    {
        if (_texts.Count == _textCount)
            _texts.Add(new TextBlock());
        var block = _texts[_textCount++];
        block.Set(text, new TextStyle { Size = style.Size, Rich = false, Align = style.Align, Wrap = style.Wrap }, area.Width);
        var flipped = Flip(area);
        var above = (area.Height - block.Size.Y) / 2 * (int)style.VerticalAlign;
        _painter.Text(block, new Vector2(flipped.X, flipped.Top - above), style.Color);
        return block;
    }

    /// <summary>A text that the keyboard changes in every frame in which it is drawn.</summary>
    /// <param name="isSecret">Shows "*" for each character.</param>
    public void Field(Rect area, TextEdit edit, in DebugTextStyle style, bool isSecret = false)
    {
        edit.Listen(_world.Input, isSecret);
        using var group = Within(area);
        var text = isSecret ? new string('*', edit.Text.Length) : edit.Text;
        _measure.Set(text, new TextStyle { Size = style.Size, Rich = false, Align = style.Align, Wrap = style.Wrap }, area.Width);
        var caret = _measure.CaretAt(edit.Caret);
        var height = style.Size * TextBlock.LineHeight;
        // What it is too small for moves behind its edges.
        var place = new Rect(MathF.Min(0, area.Width - CaretWidth - caret.X), MathF.Min(0, area.Height + caret.Y), area.Width, area.Height);
        if (style.VerticalAlign != VerticalAlign.Top)
            place = place with { Y = (area.Height - MathF.Max(height, _measure.Size.Y)) / 2 * (int)style.VerticalAlign };
        _selected.Clear();
        if (edit.HasSelection)
            _measure.Cover(edit.Start, edit.End, _selected);
        foreach (var part in _selected)
            Area(new Rect(place.X + part.X, place.Y - part.Top, part.Width, part.Height), s_lit);
        Label(place, text, style with { VerticalAlign = VerticalAlign.Top });
        Area(new Rect(place.X + caret.X, place.Y - caret.Y - height, CaretWidth, height), style.Color);
    }

    /// <returns>True in the frame in which the mouse pressed it.</returns>
    public bool Button(Rect area, string text, float size = 16)
    {
        var isOver = IsOver(area);
        Area(area, isOver ? s_lit : s_face);
        Label(
            new Rect(area.X, area.Y + (area.Height - size * TextBlock.LineHeight) / 2, area.Width, area.Height),
            text,
            Color.White,
            size,
            HorizontalAlign.Center);
        return isOver && _world.Input.Pointer.WentDown;
    }

    public void Picture(Rect area, Texture texture) => Picture(area, texture, new Vector4(0, 0, 1, 1), Color.White);

    /// <param name="uv">Upper left and lower right texture coordinates.</param>
    public void Picture(Rect area, Texture texture, Vector4 uv, Color color) => _painter.Quad(Flip(area), texture, uv, color);

    /// <summary>What is drawn until <see cref="EndScroll"/> stands inside the area, moved up by the offset and cut.</summary>
    /// <param name="height">Of all that stands inside.</param>
    public void BeginScroll(Rect area, float height, ref float offset)
    {
        if (IsOver(area))
            offset -= _world.Input.Wheel * WheelStep;
        offset = Math.Clamp(offset, 0, MathF.Max(0, height - area.Height));
        if (height > area.Height)
            Area(
                new Rect(area.Right - BarWidth, area.Y + area.Height * offset / height, BarWidth, area.Height * area.Height / height),
                s_lit);
        _outer.Push(Within(area));
        _origin.Y -= offset;
    }

    public void EndScroll() => _outer.Pop().Dispose();

    /// <summary>What is drawn until the group is disposed of stands inside the area, and is cut.</summary>
    public Group Within(Rect area)
    {
        var group = new Group(this, _origin, _painter.Clip);
        _painter.Clip = _painter.Clip.Intersect(Flip(area));
        _origin += area.Min;
        return group;
    }

    /// <summary>Keeps the mouse from the game until the next frame is drawn.</summary>
    public void HoldMouse() => _touched = true;

    public void Dispose() => _world.DrawingOverlays -= Draw;

    void Draw()
    {
        _touched = false;
        if (Drawing == null)
            return;
        var screen = _world.Device.ScreenSize;
        _painter.ToPixels = Matrix3x2.Identity;
        _painter.Clip = new Rect(0, 0, screen.X, screen.Y);
        _origin = Vector2.Zero;
        _textCount = 0;
        _painter.List.Clear();
        _outer.Clear();
        try
        {
            Drawing(this);
        }
        catch (Exception fault)
        {
            Log.Error("debug overlay", fault);
        }
        _world.Device.Graphics.Draw(_painter.List);
    }

    bool IsOver(Rect area)
    {
        var isOver = CatchesMouse && Flip(area).Intersect(_painter.Clip).Contains(_world.Input.Pointer.Position);
        _touched |= isOver;
        return isOver;
    }

    Rect Flip(Rect area) =>
        new(_origin.X + area.X, _world.Device.ScreenSize.Y - _origin.Y - area.Y - area.Height, area.Width, area.Height);

    public readonly struct Group(DebugGui gui, Vector2 origin, Rect clip) : IDisposable
    {
        public void Dispose()
        {
            gui._origin = origin;
            gui._painter.Clip = clip;
        }
    }
}
