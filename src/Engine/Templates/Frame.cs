/*
 * Paints the sprite of a look over the rectangle, grown by the look's bleed, and then lays pattern
 * tiles over the inside. Setting Look finds the look and both sprites once, and Draw works from
 * these until the name is set again.
 */
using System.Numerics;

namespace Engine;

/// <summary>Draws a look of the theme, with the shadow and the ornaments that reach beyond the rectangle.</summary>
public sealed class Frame : Graphic
{
    Look? _look;
    Sprite? _sprite, _pattern;

    /// <summary>Its name in the theme.</summary>
    [Field]
    public string Look
    {
        get => _look?.Name ?? "";
        set
        {
            _look = Theme.Current.FindLook(value);
            _sprite = Bundle.Find<Sprite>(Theme.BundlePath, value);
            _pattern = _look?.Pattern is { Length: > 0 } tile ? Bundle.Find<Sprite>(Theme.BundlePath, tile) : null;
        }
    }

    internal override bool IsSolid => _sprite != null && _look is { IsSolid: true };

    public override void Draw(UIPainter painter)
    {
        if (_look == null || _sprite == null)
            return;
        var area = Rect.LocalRect;
        painter.Slices(area.Grow(_look.Bleed), _sprite, Color);
        if (_pattern == null)
            return;
        var inside = area.Grow(-_look.PatternInset);
        var size = _pattern.Size;
        // Rows run from the top down until a tile would lie wholly below the inside. With an
        // inside from 0 to 100 and tiles of 40, y is 60, 20 and -20.
        for (var y = inside.Top - size.Y; y > inside.Y - size.Y; y -= size.Y)
            for (var x = inside.X; x < inside.Right; x += size.X)
                painter.Part(new Rect(x, y, size.X, size.Y), _pattern.Texture, _pattern.Uv, Color, inside);
    }
}
