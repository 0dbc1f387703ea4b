using System.Numerics;

namespace Client.UI;

/// <summary>A label that travels through a view of one line, whose left edge is 0.</summary>
sealed class RunningLabel
{
    readonly Label _label;

    public RunningLabel(Label label, UIRect view)
    {
        _label = label;
        label.Rect.SetParent(view, keepWorld: false);
        label.Rect.Anchor(new Vector2(0, 0.5f), new Vector2(0, 0.5f), Vector2.Zero, label.Rect.Size);
    }

    public float Left { get => _label.Rect.AnchoredPosition.X; set => _label.Rect.AnchoredPosition = new Vector2(value, 0); }
    public float Right => Left + Width;
    public float Width { get; private set; }

    /// <param name="blanks">After the text.</param>
    public void Put(string text, float left, int blanks = 0)
    {
        _label.Text = text;
        Left = left;
        var size = text == "" ? Vector2.Zero : _label.PreferredSize();
        _label.Rect.SetSize(size);
        // Blanks at the end of a line have no width of their own.
        Width = text == "" ? 0 : size.X + Math.Max(0, blanks) * _label.Style.Size / 4;
    }
}
