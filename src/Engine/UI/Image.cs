using System.Numerics;

namespace Engine;

/// <summary>
/// How a picture fills its rectangle: stretched; with borders that keep their size; whole, with room left beside it;
/// covering all, cut where it is too long; or as far as <see cref="Image.FillAmount"/> says, from the left, from the
/// foot, or clockwise from the top.
/// </summary>
public enum ImageFill { Stretch, Slices, KeepAspect, Cover, Horizontal, Vertical, Radial }

/// <summary>A sprite, or a plain area without one.</summary>
public sealed class Image : Graphic, IPreferredSize
{
    [Field] public Sprite? Sprite { get; set => Rect.SetContent(ref field, value); }

    [Field] public ImageFill Fill { get; set; }

    /// <summary>The part that is shown, 0 to 1, where <see cref="Fill"/> has a direction.</summary>
    [Field] public float FillAmount { get; set; } = 1;

    /// <summary>The sprite's size. One that is too wide for the room becomes smaller as a whole, if it keeps its aspect.</summary>
    public Vector2 PreferredSize(float width)
    {
        if (Sprite is not { Size: var size })
            return Vector2.Zero;
        return Fill == ImageFill.KeepAspect && size.X > width ? size * (width / size.X) : size;
    }

    internal override bool IsSolid => Sprite == null && Fill == ImageFill.Stretch;

    public override void Draw(UIPainter painter)
    {
        var area = Rect.LocalRect;
        var uv = Sprite?.Uv ?? default;
        switch (Fill)
        {
            case ImageFill.KeepAspect when Sprite != null:
                painter.Quad(Fit(area, Sprite.Size, cover: false), Sprite, Color);
                break;
            case ImageFill.Cover when Sprite != null:
                painter.Part(Fit(area, Sprite.Size, cover: true), Sprite.Texture, uv, Color, area);
                break;
            case ImageFill.Radial:
                painter.Radial(area, Sprite?.Texture, uv, Color, FillAmount);
                break;
            case ImageFill.Horizontal:
                DrawPart(painter, area, area with { Width = area.Width * Math.Clamp(FillAmount, 0, 1) });
                break;
            case ImageFill.Vertical:
                DrawPart(painter, area, area with { Height = area.Height * Math.Clamp(FillAmount, 0, 1) });
                break;
            case ImageFill.Slices:
                DrawPart(painter, area, area);
                break;
            default:
                painter.Tiles(area, Sprite?.Texture, uv, Color, TextureOffset, TextureScale);
                break;
        }
    }

    void DrawPart(UIPainter painter, Rect area, Rect visible)
    {
        if (Sprite != null && Sprite.Border != Vector4.Zero)
            painter.Slices(area, Sprite, Color, visible);
        else
            painter.Part(area, Sprite?.Texture, Sprite?.Uv ?? default, Color, visible);
    }

    /// <summary>The largest area of the size's shape inside the outer one, or the smallest around it; centred.</summary>
    internal static Rect Fit(Rect outer, Vector2 size, bool cover)
    {
        if (size.X <= 0 || size.Y <= 0)
            return outer;
        var (x, y) = (outer.Width / size.X, outer.Height / size.Y);
        size *= cover ? MathF.Max(x, y) : MathF.Min(x, y);
        return new Rect(outer.Center.X - size.X / 2, outer.Center.Y - size.Y / 2, size.X, size.Y);
    }
}
