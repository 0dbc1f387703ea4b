using SkiaSharp;

namespace Pack.Drawing;

/// <summary>The colours of a material from its shadows to its highlights: gold is brown in the shade and pale in the light.</summary>
public sealed class Ramp(IReadOnlyList<SKColor> colors)
{
    /// <param name="light">0 is full shade, 1 full light.</param>
    public SKColor At(float light)
    {
        var place = Math.Clamp(light, 0, 1) * (colors.Count - 1);
        var upper = Math.Min((int)place + 1, colors.Count - 1);
        var lower = Math.Max(upper - 1, 0);
        return Mix(colors[lower], colors[upper], place - lower);
    }

    public static SKColor Mix(SKColor a, SKColor b, float t)
    {
        return new SKColor(Channel(a.Red, b.Red), Channel(a.Green, b.Green), Channel(a.Blue, b.Blue), Channel(a.Alpha, b.Alpha));

        byte Channel(byte from, byte to) => (byte)MathF.Round(from + (to - from) * t);
    }
}
