using System.Globalization;
using System.Numerics;
using System.Text;

namespace Engine;

/// <summary>
/// A number that follows another, mostly over 0 to 1. Written "0:0 0.4:1.2 1:1": keys and their values, each with
/// the name of an <see cref="Ease"/> after a colon where the way to it isn't straight; "loop" or "pingpong" at the
/// end says how it goes on outside.
/// </summary>
public sealed class Curve
{
    readonly KeyFrames _keys = new();

    public Curve(WrapMode wrap, params ReadOnlySpan<(float Time, float Value, Ease Ease)> keys)
    {
        Wrap = wrap;
        foreach (var (time, value, ease) in keys)
            _keys.Add(new KeyFrame(time, new Vector4(value, 0, 0, 0), ease));
    }

    public static Curve Linear { get; } = new(WrapMode.Once, (0, 0, Ease.Linear), (1, 1, Ease.Linear));

    public WrapMode Wrap { get; }

    public float At(float time) => _keys.At(_keys.Start + Wrap.Wrap(time - _keys.Start, _keys.End - _keys.Start)).X;

    public static Curve Parse(string text)
    {
        var wrap = WrapMode.Once;
        var keys = new List<(float, float, Ease)>();
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (char.IsLetter(word[0]) && Enum.TryParse(word, ignoreCase: true, out wrap))
                continue;
            var parts = word.Split(':');
            var ease = Ease.Linear;
            if (parts.Length is not (2 or 3) || !Number(parts[0], out var time) || !Number(parts[1], out var value)
                || parts.Length == 3 && !Enum.TryParse(parts[2], ignoreCase: true, out ease))
                throw new FormatException($"'{word}' is no key of a curve; write time:value or time:value:ease");
            keys.Add((time, value, ease));
        }
        return new Curve(wrap, [.. keys]);

        static bool Number(string text, out float value) =>
            float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value);
    }

    public override string ToString()
    {
        var text = new StringBuilder();
        foreach (var key in _keys.Keys)
        {
            text.Append(text.Length > 0 ? " " : "").Append(CultureInfo.InvariantCulture, $"{key.Time}:{key.Value.X}");
            if (key.Ease != Ease.Linear)
                text.Append(':').Append(key.Ease);
        }
        return Wrap == WrapMode.Once ? text.ToString() : $"{text} {Wrap}";
    }
}
