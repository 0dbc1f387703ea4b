using System.Xml.Linq;

namespace Engine;

/// <summary>How the texts of one purpose are set, such as titles or what stands on buttons.</summary>
public sealed record TextRole(string Name, TextStyle Style, Color Color)
{
    internal static TextRole Read(XElement source, Theme theme)
    {
        var style = new TextStyle
        {
            Font = source.Attribute("font")?.Value ?? "body",
            Size = (float?)source.Attribute("size") ?? 32,
            Bold = (bool?)source.Attribute("bold") ?? false,
            Wrap = (bool?)source.Attribute("wrap") ?? false,
            LineSpacing = (float?)source.Attribute("spacing") ?? 1,
            Align = Enum.Parse<HorizontalAlign>(source.Attribute("align")?.Value ?? "Left", ignoreCase: true),
        };
        return new TextRole(source.Attribute("name")!.Value, style, theme.Color(source.Attribute("color")?.Value ?? "#FFFFFF"));
    }
}
