/*
 * Turns the characters that Set has collected into lines and gives their glyphs places. Set runs
 * Break, then Shorten if the style asks for an ellipsis, then Place; they share _chars and _lines,
 * where a line is a range of indices into _chars. Shorten overwrites characters in _chars, so
 * _isShortened makes the next Set that changes anything collect them anew. Place comes last
 * because it writes the positions that CaretAt, IndexAt and Cover read.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;

namespace Engine;

partial class TextBlock
{
    /// <summary>
    /// An empty text still gives one empty line, and a line end as the last character is followed
    /// by an empty line, so that the caret can stand there.
    /// </summary>
    void Break()
    {
        _lines.Clear();
        var chars = CollectionsMarshal.AsSpan(_chars);
        var limit = _style.Wrap ? _box.X + Tolerance : float.PositiveInfinity;
        for (var first = 0; ;)
        {
            var end = first;
            var lastChance = first;
            var width = 0f;
            for (; end < chars.Length && chars[end].Rune != '\n'; end++)
            {
                if (end > first && LineBreaks.Allowed(chars[end - 1].Rune, chars[end].Rune))
                    lastChance = end;
                width += chars[end].Advance;
                // Blanks may run past the limit. A line takes at least one character before it may
                // break, however narrow the box.
                if (width > limit && end > first && !Scripts.IsBlank(chars[end].Rune))
                {
                    // With a limit of 50 and advances of 10, "aaa bbbb" gets too wide at index 5;
                    // if a break is allowed at 4, the line ends there, otherwise inside the word.
                    end = lastChance > first ? lastChance : end;
                    // Not in what is being typed: there a line would change to and fro.
                    if (_style.Rich)
                        end = LineBreaks.KeepCompany(chars, first, end);
                    break;
                }
            }
            var isWrapped = end < chars.Length && chars[end].Rune != '\n';
            _lines.Add(
                new Line
                {
                    First = first,
                    End = end,
                    IsWrapped = isWrapped,
                    RawEnd = end < chars.Length ? chars[end].Raw : _text.Length,
                });
            if (end == chars.Length)
                return;
            // A line end belongs to no line and is skipped; after a wrap the character at end
            // opens the next line.
            first = isWrapped ? end : end + 1;
        }
    }

    /// <summary>Drops the lines that don't fit and ends what is cut with an ellipsis.</summary>
    void Shorten(FontBook fonts)
    {
        // Counts by the style's size, not by size marks: a height of 100 at size 32 and spacing 1
        // gives 100.02 / 41.6, so 2 lines.
        var fitting = Math.Max(1, (int)((_box.Y + Tolerance) / (_style.Size * LineHeight * _style.LineSpacing)));
        var isCut = _lines.Count > fitting;
        if (isCut)
            _lines.RemoveRange(fitting, _lines.Count - fitting);
        var chars = CollectionsMarshal.AsSpan(_chars);
        var lines = CollectionsMarshal.AsSpan(_lines);
        Span<PlacedChar> dots = [new() { Rune = '…', Size = _style.Size }];
        var limit = _box.X + Tolerance;
        for (var i = 0; i < lines.Length; i++)
        {
            ref var line = ref lines[i];
            var seenEnd = line.End;
            while (seenEnd > line.First && Scripts.IsBlank(chars[seenEnd - 1].Rune))
                seenEnd--;
            var end = line.First;
            var width = 0f;
            while (end < seenEnd && width + chars[end].Advance <= limit)
                width += chars[end++].Advance;
            // The last line before dropped ones gets its ellipsis even if it fits the width.
            if (chars.IsEmpty || end == seenEnd && !(isCut && i == lines.Length - 1))
                continue;
            if (!_isShortened)
            {
                dots[0].Glyph = fonts.Find(_style.Font, _style.Bold, _style.Italic).Find('…');
                fonts.Shaper.Shape(dots, _pieces);
                _isShortened = true;
            }
            // With a limit of 35 and advances of 10, the ellipsis included, three characters fit,
            // one is given up and the ellipsis takes index 2. Stepping back from chars.Length
            // keeps the write below within the span.
            while (end > line.First && (end == chars.Length || width + dots[0].Advance > limit || Scripts.IsBlank(chars[end - 1].Rune)))
                width -= chars[--end].Advance;
            // Keeping Raw lets carets and presses still find their place in the raw text.
            chars[end] = dots[0] with { Raw = chars[end].Raw };
            line.End = end + 1;
        }
    }

    /// <summary>Gives every line its height and every glyph its place.</summary>
    void Place()
    {
        var chars = CollectionsMarshal.AsSpan(_chars);
        var lines = CollectionsMarshal.AsSpan(_lines);
        var widest = 0f;
        var top = 0f;
        VisibleCount = 0;
        foreach (ref var line in lines)
        {
            var text = chars[line.First..line.End];
            line.Width = PlaceOnLine(text);
            var size = text.IsEmpty ? _style.Size : 0;
            foreach (ref readonly var at in text)
                size = MathF.Max(size, at.Size);
            // The blanks at which a line was broken hang over its end.
            for (var last = text.Length - 1; line.IsWrapped && last >= 0 && Scripts.IsBlank(text[last].Rune); last--)
                line.Width -= text[last].Advance;
            line.Height = size * LineHeight;
            // Extra spacing goes only between lines: at spacing 1.5 and heights of 41.6 the second
            // top is -62.4.
            if (VisibleCount > 0 || top < 0)
                top -= line.Height * (_style.LineSpacing - 1);
            line.Top = top;
            line.Base = top - size * BaseLine;
            top -= line.Height;
            widest = MathF.Max(widest, line.Width);
            VisibleCount += line.End - line.First;
        }
        Size = new Vector2(widest, -top);

        // Needs a second pass, as the widest line is known only now.
        var room = float.IsFinite(_box.X) ? _box.X : widest;
        foreach (ref var line in lines)
        {
            // Align is 0, 1 or 2: a line of 60 in a room of 100 moves by 0, 20 or 40.
            line.X = (room - line.Width) * (int)_style.Align / 2;
            foreach (ref var at in chars[line.First..line.End])
                at.X += line.X;
        }
    }

    /// <returns>The width of all.</returns>
    static float PlaceOnLine(Span<PlacedChar> text)
    {
        var x = 0f;
        for (var i = 0; i < text.Length;)
        {
            var end = i + 1;
            text[i].X = x;
            if (Scripts.IsRightToLeft(text[i].Rune))
            {
                end = EndOfPassage(text, i);
                PlaceRightToLeft(text[i..end], x);
            }
            for (; i < end; i++)
                x += text[i].Advance;
        }
        return x;
    }

    /// <summary>Where writing from right to left ends: before the next letter of another kind.</summary>
    static int EndOfPassage(ReadOnlySpan<PlacedChar> text, int first)
    {
        // Digits and blanks after the last right-to-left character stay outside, unless another
        // such character follows them.
        var end = first;
        for (var i = first; i < text.Length; i++)
            if (Scripts.IsRightToLeft(text[i].Rune))
                end = i + 1;
            else if (Rune.IsLetter(new Rune(text[i].Rune)))
                break;
        return end;
    }

    /// <summary>Numbers within the passage keep their order.</summary>
    static void PlaceRightToLeft(Span<PlacedChar> passage, float x)
    {
        // Runs from the last character to the first while x grows. With advances of 10 from 0, a
        // passage R S 1 2 T puts T at 0, 1 at 10, 2 at 20, S at 30 and R at 40.
        for (var i = passage.Length - 1; i >= 0;)
        {
            var first = i;
            while (first > 0 && Rune.IsDigit(new Rune(passage[first].Rune)) && Rune.IsDigit(new Rune(passage[first - 1].Rune)))
                first--;
            foreach (ref var at in passage[first..(i + 1)])
            {
                at.X = x;
                x += at.Advance;
            }
            i = first - 1;
        }
    }
}
