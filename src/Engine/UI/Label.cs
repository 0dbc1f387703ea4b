using System.Numerics;

namespace Engine;

/// <summary>A text of any script, with spans of colour.</summary>
public sealed class Label : Graphic, IPreferredSize
{
    readonly TextBlock _block = new();
    // Apart from what is drawn, so that neither undoes the other's work each frame.
    TextBlock? _measured;

    [Field] public string Text { get; set => Rect.SetContent(ref field, value); } = "";

    [Field] public TextStyle Style { get; set => Rect.SetContent(ref field, value); } = new();

    [Field] public VerticalAlign VerticalAlign { get; set; } = VerticalAlign.Middle;

    /// <summary>How many of the visible characters are shown, for typewriters.</summary>
    public int Shown { get; set; } = int.MaxValue;

    /// <summary>The text as it is broken into the label's rectangle, for carets and typewriters.</summary>
    public TextBlock Block
    {
        get
        {
            var size = Rect.Size;
            _block.Set(Text, Style, size.X, size.Y);
            return _block;
        }
    }

    /// <summary>Where the text's upper left corner stands in the label's space.</summary>
    public Vector2 Origin
    {
        get
        {
            var area = Rect.LocalRect;
            return new Vector2(area.X, area.Top - (area.Height - Block.Size.Y) * (int)VerticalAlign / 2);
        }
    }

    /// <summary>What the text needs, right after a change of it.</summary>
    public Vector2 PreferredSize(float width = float.PositiveInfinity)
    {
        _measured ??= new TextBlock();
        _measured.Set(Text, Style, width);
        return _measured.Size;
    }

    /// <summary>What the text needs to be seen whole; null if it has that.</summary>
    public Vector2? FindLack()
    {
        const float rounding = 1.5f;
        var room = Rect.Size;
        var needed = PreferredSize(Style.Wrap ? Rect.Width : float.PositiveInfinity);
        return needed.X > room.X + rounding || needed.Y > room.Y + rounding ? needed : null;
    }

    public override void Draw(UIPainter painter) => painter.Text(Block, Origin, Color, Shown);
}
