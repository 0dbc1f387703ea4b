using System.Numerics;
using System.Xml.Linq;

namespace Engine;

/// <summary>The look of a frame, button or bar: a picture of its name that is stretched between its borders.</summary>
/// <param name="Size">How large it is where nothing else decides; what it is drawn at.</param>
/// <param name="Pad">What it keeps free inside: left, bottom, right and top.</param>
/// <param name="Bleed">How far shadow and ornament reach beyond its rectangle.</param>
/// <param name="Slice">The width of the borders that aren't stretched.</param>
/// <param name="Pattern">A tile that is laid over its inside, and how far inside.</param>
/// <param name="IsSolid">Nothing is seen through any of its rectangle.</param>
public sealed record Look(
    string Name, Vector2 Size, Vector4 Pad, float Bleed, Vector2 Slice, string Pattern, float PatternInset, bool IsSolid)
{
    internal static Look Read(XElement source)
    {
        var size = Pair("size", "64 64");
        return new Look(
            source.Attribute("name")!.Value,
            size,
            Theme.Sides(Text("pad", "0")),
            Pair("bleed", "0").X,
            Pair("slice", Text("size", "64 64")),
            Text("pattern", ""),
            Pair("pattern-inset", "0").X,
            source.Attribute("shape") == null && Pair("radius", "0") == Vector2.Zero && source.Elements("fill").Any(Fills));

        // A colour with a slash is a faded one.
        static bool Fills(XElement fill) =>
            fill.Attribute("shape") == null
            && fill.Attribute("inset") == null
            && fill.Attribute("reach") == null
            && fill.Attribute("colors")?.Value.Contains('/') == false;

        string Text(string name, string other) => source.Attribute(name)?.Value ?? other;

        Vector2 Pair(string name, string other)
        {
            var cells = Text(name, other).Split(' ');
            return new Vector2(FieldValues.Number(cells[0]), FieldValues.Number(cells[^1]));
        }
    }
}
