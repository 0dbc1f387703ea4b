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

    struct Placed
    {
        public Glyph Glyph;
        public int Rune, Raw;
        public float X, Size;
        public uint? Color;

        public readonly float Advance => Glyph.Advance * Size;
    }

    /// <summary>Glyphs from First to End; y down from the top of the text is negative.</summary>
    struct Line
    {
        public int First, End, RawEnd;
        public float X, Top, Height, Base, Width;
        public bool IsWrapped;
    }

    readonly List<Placed> _glyphs = [];
    readonly List<Line> _lines = [];
    readonly TextMarks _marks = new();
    string _text = "";
    TextStyle _style;
    Vector2 _box;
    int _version;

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
        if (_version == fonts.Version && _box.X == width && _box.Y == height && _text == text && _style == style)
            return;
        (_version, _box, _text, _style) = (fonts.Version, new Vector2(width, height), text, style);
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
            if (_glyphs[i].Raw >= index)
            {
                x = _glyphs[i].X;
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
            if (point.X < _glyphs[i].X + _glyphs[i].Advance / 2)
                return _glyphs[i].Raw;
        return line.IsWrapped && line.End > line.First && LineBreaks.IsBlank(_glyphs[line.End - 1].Rune) ? _glyphs[line.End - 1].Raw : line.RawEnd;
    }

    /// <summary>Reads the marks and finds a glyph for every other character.</summary>
    void Collect(FontBook fonts)
    {
        _glyphs.Clear();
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
            if (code == '\n' || !LineBreaks.IsHidden(code))
                _glyphs.Add(new Placed
                {
                    Glyph = code == '\n' ? default : set.Find(code == '\t' ? ' ' : code),
                    Rune = code, Raw = at, Size = _marks.Current.Size, Color = _marks.Current.Color,
                });
            at += used;
        }
    }

    void Break()
    {
        _lines.Clear();
        var glyphs = CollectionsMarshal.AsSpan(_glyphs);
        var limit = _style.Wrap ? _box.X + Tolerance : float.PositiveInfinity;
        for (var first = 0; ;)
        {
            var (end, lastChance) = (first, first);
            var width = 0f;
            for (; end < glyphs.Length && glyphs[end].Rune != '\n'; end++)
            {
                if (end > first && LineBreaks.Allowed(glyphs[end - 1].Rune, glyphs[end].Rune))
                    lastChance = end;
                width += glyphs[end].Advance;
                if (width > limit && end > first && !LineBreaks.IsBlank(glyphs[end].Rune))
                {
                    end = lastChance > first ? lastChance : end;
                    break;
                }
            }
            var isWrapped = end < glyphs.Length && glyphs[end].Rune != '\n';
            _lines.Add(new Line { First = first, End = end, IsWrapped = isWrapped, RawEnd = end < glyphs.Length ? glyphs[end].Raw : _text.Length });
            if (end == glyphs.Length)
                return;
            first = isWrapped ? end : end + 1;
        }
    }

    /// <summary>Drops the lines that don't fit and ends what is cut with an ellipsis.</summary>
    void Shorten(FontBook fonts)
    {
        var fitting = Math.Max(1, (int)((_box.Y + Tolerance) / (_style.Size * LineHeight * _style.LineSpacing)));
        var isCut = _lines.Count > fitting && fitting > 0;
        if (isCut)
            _lines.RemoveRange(fitting, _lines.Count - fitting);
        var glyphs = CollectionsMarshal.AsSpan(_glyphs);
        var lines = CollectionsMarshal.AsSpan(_lines);
        var dots = fonts.Find(_style.Font, _style.Bold, _style.Italic).Find('…');
        for (var i = 0; i < lines.Length; i++)
        {
            ref var line = ref lines[i];
            var width = 0f;
            var end = line.First;
            while (end < line.End && width + glyphs[end].Advance <= _box.X + Tolerance)
                width += glyphs[end++].Advance;
            if (end == line.End && !(isCut && i == lines.Length - 1) || glyphs.Length == 0)
                continue;
            while (end > line.First && (end == glyphs.Length || width + dots.Advance * _style.Size > _box.X + Tolerance || LineBreaks.IsBlank(glyphs[end - 1].Rune)))
                width -= glyphs[--end].Advance;
            glyphs[end].Glyph = dots;
            glyphs[end].Rune = '…';
            line.End = end + 1;
        }
    }

    /// <summary>Gives every line its height and every glyph its place.</summary>
    void Place()
    {
        var glyphs = CollectionsMarshal.AsSpan(_glyphs);
        var lines = CollectionsMarshal.AsSpan(_lines);
        var (widest, top) = (0f, 0f);
        VisibleCount = 0;
        foreach (ref var line in lines)
        {
            var size = line.First < line.End ? 0 : _style.Size;
            var seenWidth = 0f;
            foreach (ref var glyph in glyphs[line.First..line.End])
            {
                glyph.X = line.Width;
                line.Width += glyph.Advance;
                size = MathF.Max(size, glyph.Size);
                if (!LineBreaks.IsBlank(glyph.Rune))
                    seenWidth = line.Width;
            }
            if (line.IsWrapped)
                line.Width = seenWidth;
            line.Height = size * LineHeight;
            if (VisibleCount > 0 || top < 0)
                top -= line.Height * (_style.LineSpacing - 1);
            (line.Top, line.Base) = (top, top - size * BaseLine);
            top -= line.Height;
            widest = MathF.Max(widest, line.Width);
            VisibleCount += line.End - line.First;
        }
        Size = new Vector2(widest, -top);

        var room = float.IsFinite(_box.X) ? _box.X : widest;
        foreach (ref var line in lines)
        {
            line.X = (room - line.Width) * (int)_style.Align / 2;
            foreach (ref var glyph in glyphs[line.First..line.End])
                glyph.X += line.X;
        }
    }
}
