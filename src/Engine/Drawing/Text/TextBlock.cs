using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;

namespace Engine;

/// <summary>
/// A text that is broken into lines, measured and ready to be drawn. Measures are the same with and without a
/// window and at every scale. One block is kept and set again, so that a steady text costs nothing.
/// </summary>
public sealed partial class TextBlock
{
    /// <summary>Height of a line in sizes of its font; the same for all fonts, so that layouts don't depend on them.</summary>
    public const float LineHeight = 1.3f;

    // Puts capitals and Chinese characters into the middle of the line.
    const float BaseLine = LineHeight / 2 + 0.37f;
    // What was measured fits what it measured, whatever was added up on the way.
    const float Tolerance = 0.02f;

    /// <summary>Characters from First to End; y down from the top of the text is negative.</summary>
    struct Line
    {
        public int First, End, RawEnd;
        public float X, Top, Height, Base, Width;
        public bool IsWrapped;
    }

    readonly List<PlacedChar> _chars = [];
    readonly List<GlyphPiece> _pieces = [];
    readonly List<Line> _lines = [];
    readonly TextMarks _marks = new();
    string _text = "";
    TextStyle _style;
    Vector2 _box;
    int _version;
    bool _isShortened;

    /// <summary>What the lines cover, trailing blanks included.</summary>
    public Vector2 Size { get; private set; }

    public int LineCount => _lines.Count;

    /// <summary>Characters that are seen, without marks and line ends.</summary>
    public int VisibleCount { get; private set; }

    /// <param name="width">Where lines break and what they are aligned in; infinite for none.</param>
    /// <param name="height">Where a text with an ellipsis ends.</param>
    public void Set(string text, in TextStyle style, float width = float.PositiveInfinity, float height = float.PositiveInfinity)
    {
        var fonts = Fonts.Book;
        var isSame = _version == fonts.Version && _text == text && _style == style;
        if (isSame && _box.X == width && _box.Y == height)
            return;
        _version = fonts.Version;
        _box = new Vector2(width, height);
        _text = text;
        _style = style;
        // Layouts try one width after another. Letters stay as they are, unless an ellipsis has taken the place of some.
        if (!isSame || _isShortened)
            Collect(fonts);
        Break();
        if (style.Ellipsis)
            Shorten(fonts);
        Place();
    }

    /// <summary>Where the caret stands before the character of the raw text: its foot, from the upper left corner.</summary>
    public Vector2 CaretAt(int index)
    {
        if (_lines.Count == 0)
            return Vector2.Zero;
        var at = 0;
        while (at + 1 < _lines.Count && (index > _lines[at].RawEnd || index == _lines[at].RawEnd && _lines[at].IsWrapped))
            at++;
        var line = _lines[at];
        var x = line.X + line.Width;
        for (var i = line.First; i < line.End; i++)
            if (_chars[i].Raw >= index)
            {
                x = _chars[i].X;
                break;
            }
        return new Vector2(x, line.Top - line.Height);
    }

    /// <summary>The character of the raw text before which a press at the point puts the caret.</summary>
    public int IndexAt(Vector2 point)
    {
        if (_lines.Count == 0)
            return 0;
        var at = 0;
        while (at + 1 < _lines.Count && point.Y < _lines[at].Top - _lines[at].Height)
            at++;
        var line = _lines[at];
        for (var i = line.First; i < line.End; i++)
            if (point.X < _chars[i].X + _chars[i].Advance / 2)
                return _chars[i].Raw;
        return line.IsWrapped && line.End > line.First && Scripts.IsBlank(_chars[line.End - 1].Rune)
            ? _chars[line.End - 1].Raw
            : line.RawEnd;
    }

    /// <summary>Reads the marks and finds a glyph for every other character.</summary>
    void Collect(FontBook fonts)
    {
        _isShortened = false;
        _chars.Clear();
        _pieces.Clear();
        _marks.Begin(new TextMarks.Look(null, _style.Bold, _style.Italic, _style.Size));
        var set = fonts.Find(_style.Font, _style.Bold, _style.Italic);
        for (var at = 0; at < _text.Length;)
        {
            var rest = _text.AsSpan(at);
            if (_style.Rich && rest[0] == '<' && _marks.Read(rest) is > 0 and var length)
            {
                set = fonts.Find(_style.Font, _marks.Current.Bold, _marks.Current.Italic);
                at += length;
                continue;
            }
            Rune.DecodeFromUtf16(rest, out var rune, out var used);
            var code = rune.Value;
            if (code == '\n' || !Scripts.IsHidden(code))
                _chars.Add(new PlacedChar
                {
                    Glyph = code == '\n' ? default : set.Find(code == '\t' ? ' ' : code),
                    Rune = code, Raw = at, Size = _marks.Current.Size, Color = _marks.Current.Color,
                });
            at += used;
        }
        fonts.Shaper.Shape(CollectionsMarshal.AsSpan(_chars), _pieces);
    }
}
