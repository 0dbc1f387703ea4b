using System.Numerics;

namespace Engine;

/// <summary>
/// What a graphic draws with: places are given in the graphic's own space, and the painter brings them to pixels,
/// cuts them at the masks and fades them.
/// </summary>
public sealed class UIPainter
{
    public DrawList List { get; } = new();

    /// <summary>From the graphic's space to pixels, y up.</summary>
    public Matrix3x2 ToPixels { get; internal set; }

    /// <summary>In pixels: what the masks around the graphic leave of the screen.</summary>
    public Rect Clip { get; internal set; }

    /// <summary>The product of the groups' opacities.</summary>
    public float Alpha { get; internal set; } = 1;

    public Material? Material { get; internal set; }

    /// <summary>Draws a picture, or a plain area for null.</summary>
    public void Quad(Rect area, Sprite? sprite, Color color) { }

    /// <summary>Draws a picture whose borders keep their size.</summary>
    public void Slices(Rect area, Sprite sprite, Color color) { }

    public void Text(TextBlock text, Vector2 upperLeft, Color color, int shown = int.MaxValue) =>
        text.Draw(List, Matrix3x2.CreateTranslation(upperLeft) * ToPixels, color.WithAlpha(color.A * Alpha), Clip, shown);
}
