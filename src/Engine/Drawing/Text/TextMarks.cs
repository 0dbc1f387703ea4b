using System.Globalization;

namespace Engine;

/// <summary>
/// Marks inside a text: &lt;color=#RRGGBB&gt; or #RRGGBBAA, &lt;b&gt;, &lt;i&gt; and &lt;size=N&gt;, each until its
/// closing mark, such as &lt;/color&gt;. They may be nested. Anything else in angle brackets is text.
/// </summary>
public sealed class TextMarks
{
    // Never seen, and enough to keep what follows from being read as a mark.
    const string Joiner = "\u2060";

    enum Kind { Color, Bold, Italic, Size }

    internal record struct Look(uint? Color, bool Bold, bool Italic, float Size);

    readonly List<(Kind Kind, Look Before)> _open = [];

    internal Look Current;

    /// <summary>Makes a text of a player or of another machine safe to stand inside one with marks.</summary>
    public static string Escape(string text) => text.Replace("<", "<" + Joiner);

    internal void Begin(Look look)
    {
        _open.Clear();
        Current = look;
    }

    /// <summary>Obeys a mark at the start of the text and returns its length, or 0 where none stands.</summary>
    internal int Read(ReadOnlySpan<char> text)
    {
        var end = text[0] == '<' ? text.IndexOf('>') : -1;
        if (end < 2)
            return 0;
        var mark = text[1..end];
        var known = mark switch
        {
            "/color" => Close(Kind.Color),
            "/b" => Close(Kind.Bold),
            "/i" => Close(Kind.Italic),
            "/size" => Close(Kind.Size),
            "b" => Open(Kind.Bold, Current with { Bold = true }),
            "i" => Open(Kind.Italic, Current with { Italic = true }),
            ['c', 'o', 'l', 'o', 'r', '=', .. var value] when Color.TryParse(value, out var color) =>
                Open(Kind.Color, Current with { Color = color.Packed }),
            ['s', 'i', 'z', 'e', '=', .. var value]
                when float.TryParse(value, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var size)
                    && size is > 0 and < 1000 => Open(Kind.Size, Current with { Size = size }),
            _ => false,
        };
        return known ? end + 1 : 0;
    }

    bool Open(Kind kind, Look look)
    {
        _open.Add((kind, Current));
        Current = look;
        return true;
    }

    bool Close(Kind kind)
    {
        for (var i = _open.Count - 1; i >= 0; i--)
            if (_open[i].Kind == kind)
            {
                var before = _open[i].Before;
                Current = kind switch
                {
                    Kind.Color => Current with { Color = before.Color },
                    Kind.Bold => Current with { Bold = before.Bold },
                    Kind.Italic => Current with { Italic = before.Italic },
                    _ => Current with { Size = before.Size },
                };
                _open.RemoveAt(i);
                break;
            }
        return true;
    }
}
