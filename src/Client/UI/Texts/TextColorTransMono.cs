using System.Numerics;

namespace Client.UI;

/// <summary>Shades the label beside it from one colour at the top of its text to another at the bottom.</summary>
[TemplateComponent]
public class TextColorTransMono : Behaviour
{
    [Field] public Color topColor { get; set; } = Color.White;
    [Field] public Color bottomColor { get; set; } = Color.Black;

    protected override void OnEnable()
    {
        if (Object.Get<Label>() is not { } label)
            return;
        label.Color = Color.White;
        label.Drawn += Shade;
    }

    protected override void OnDisable()
    {
        if (Object.Get<Label>() is { } label)
            label.Drawn -= Shade;
    }

    void Shade(UIPainter painter, Span<Vertex> corners)
    {
        var (bottom, top) = (float.MaxValue, float.MinValue);
        foreach (var corner in corners)
            (bottom, top) = (MathF.Min(bottom, corner.Position.Y), MathF.Max(top, corner.Position.Y));
        foreach (ref var corner in corners)
        {
            var height = top > bottom ? (corner.Position.Y - bottom) / (top - bottom) : 1;
            corner.Color = Multiply(corner.Color, Color.Lerp(bottomColor, topColor, height).Packed);
        }
    }

    /// <summary>Outlines and shadows stay dark.</summary>
    static uint Multiply(uint a, uint b)
    {
        var product = 0u;
        for (var shift = 0; shift < 32; shift += 8)
            product |= ((a >> shift & 0xFF) * (b >> shift & 0xFF) + 127) / 255 << shift;
        return product;
    }
}

/// <summary>The same for the labels of the platform's windows.</summary>
[TemplateComponent]
public sealed class PTBTextColorTransMono : TextColorTransMono;
