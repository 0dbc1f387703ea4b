using System.Numerics;

namespace Engine;

/// <summary>A text of any script, with spans of colour.</summary>
public sealed class Label : Graphic
{
    readonly TextBlock _block = new();

    [Field] public string Text { get; set; } = "";
    [Field] public TextStyle Style { get; set; } = new();
    [Field] public VerticalAlign VerticalAlign { get; set; } = VerticalAlign.Middle;

    /// <summary>How many of the visible characters are shown, for typewriters.</summary>
    public int Shown { get; set; } = int.MaxValue;

    /// <summary>What the text needs, right after a change of it.</summary>
    public Vector2 PreferredSize(float width = float.PositiveInfinity)
    {
        _block.Set(Text, Style, width);
        return _block.Size;
    }

    public override void Draw(UIPainter painter)
    {
        var area = Rect.LocalRect;
        _block.Set(Text, Style, area.Width);
        var spare = area.Height - _block.Size.Y;
        var top = area.Top - spare * (int)VerticalAlign / 2;
        painter.Text(_block, new Vector2(area.X, top), Color, Shown);
    }
}
