using System.Numerics;
using SkiaSharp;

namespace Pack.Drawing;

/// <summary>A drawn picture on its way to a page.</summary>
public sealed record Picture(string Name, SKBitmap Bitmap)
{
    /// <summary>Width and height, in pixels, of the borders that aren't stretched.</summary>
    public Vector2 Border { get; init; }

    /// <summary>Pixels a unit.</summary>
    public float Scale { get; init; } = 1;

    /// <summary>Its edges meet when it is laid side by side.</summary>
    public bool IsTile { get; init; }
}
