/*
 * Turns one element of the theme's "texts" group into a named style and colour, with defaults for
 * all but the name.
 */
using System.Xml.Linq;

namespace Engine;

/// <summary>How the texts of one purpose are set, such as titles or what stands on buttons.</summary>
public sealed record TextRole(string Name, TextStyle Style, Color Color)
{
    /// <summary>
    /// Runs while the theme's constructor is still filling it: colours are already read, looks are
    /// not.
    /// </summary>
    internal static TextRole Read(XElement source, Theme theme)
    {
        // The sign of "shadow-y" is turned: 5 gives the offset (0, -5).
        var style = new TextStyle
        {
            Font = source.Attribute("font")?.Value ?? "body",
            Size = (float?)source.Attribute("size") ?? 32,
            Bold = (bool?)source.Attribute("bold") ?? false,
            Wrap = (bool?)source.Attribute("wrap") ?? false,
            LineSpacing = (float?)source.Attribute("spacing") ?? 1,
            Ellipsis = (bool?)source.Attribute("ellipsis") ?? false,
            Foot = Shade("foot", Color.White),
            Outline = (float?)source.Attribute("outline") ?? 0,
            OutlineColor = Shade("outline-color", Color.Black),
            ShadowColor = Shade("shadow", Color.Clear),
            ShadowOffset = new System.Numerics.Vector2(0, -((float?)source.Attribute("shadow-y") ?? 3)),
            ShadowBlur = (float?)source.Attribute("shadow-blur") ?? 4,
            Align = Enum.Parse<HorizontalAlign>(source.Attribute("align")?.Value ?? "Left", ignoreCase: true),
        };
        // The theme demands the name before it calls this, so it is there.
        return new TextRole(source.Attribute("name")!.Value, style, theme.Color(source.Attribute("color")?.Value ?? "#FFFFFF"));

        // Only a missing attribute gives the fallback; an unknown colour throws.
        Color Shade(string name, Color other) => source.Attribute(name) is { } color ? theme.Color(color.Value) : other;
    }
}
