using System.Numerics;

namespace Engine;

/// <summary>
/// A text that is broken into lines, measured and ready to be drawn. Measures are the same with and without a
/// window. One block is kept and set again, so that a steady text costs nothing.
/// </summary>
public sealed class TextBlock
{
    string _text = "";
    TextStyle _style = new();

    /// <summary>What the lines cover, trailing blanks included.</summary>
    public Vector2 Size { get; private set; }

    public int LineCount { get; private set; }

    /// <summary>Characters that are seen, without marks and line ends.</summary>
    public int VisibleCount { get; private set; }

    /// <param name="width">Where lines break and what they are aligned in; infinite for none.</param>
    public void Set(string text, in TextStyle style, float width = float.PositiveInfinity)
    {
        (_text, _style) = (text, style);
        LineCount = _text.Count('\n') + 1;
        VisibleCount = _text.Length;
        Size = new Vector2(MathF.Min(width, _text.Length * _style.Size / 2), LineCount * _style.Size * 1.3f);
    }

    /// <param name="toPixels">From the text's space, whose origin is its upper left corner, y up, to pixels.</param>
    /// <param name="shown">How many of the visible characters are drawn.</param>
    /// <param name="clip">In pixels; nothing is drawn outside.</param>
    public void Draw(DrawList list, in Matrix3x2 toPixels, Color color, Rect clip, int shown = int.MaxValue) { }

    /// <summary>Where the caret stands before the character of the raw text: its foot, from the upper left corner.</summary>
    public Vector2 CaretAt(int index) => default;

    /// <summary>The character of the raw text before which a press at the point puts the caret.</summary>
    public int IndexAt(Vector2 point) => 0;
}
