namespace Engine;

public enum ImageFill { Stretch, Slices, KeepAspect, Cover, Horizontal, Vertical, Radial }

/// <summary>A sprite, or a plain area without one.</summary>
public sealed class Image : Graphic
{
    [Field] public Sprite? Sprite { get; set; }

    [Field] public ImageFill Fill { get; set; }

    /// <summary>The part that is shown, 0 to 1, where <see cref="Fill"/> has a direction.</summary>
    [Field] public float FillAmount { get; set; } = 1;

    public override void Draw(UIPainter painter)
    {
        if (Fill == ImageFill.Slices && Sprite != null)
            painter.Slices(Rect.LocalRect, Sprite, Color);
        else
            painter.Quad(Rect.LocalRect, Sprite, Color);
    }
}
