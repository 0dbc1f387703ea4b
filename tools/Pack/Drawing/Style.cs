using System.Globalization;
using System.Xml.Linq;
using Engine;
using Material.Icons;
using SkiaSharp;

namespace Pack.Drawing;

/// <summary>The theme as the painters need it: colours, materials and outlines.</summary>
public sealed class Style(Theme theme)
{
    readonly Dictionary<string, Ramp> _ramps = theme.Source.Elements("materials").Elements()
        .ToDictionary(e => e.Attribute("name")!.Value, e => new Ramp(Colors(theme, e.Attribute("colors")!.Value)));

    readonly Dictionary<string, string> _outlines = theme.Source.Elements("outlines").Elements()
        .ToDictionary(e => e.Attribute("name")!.Value, e => e.Attribute("path")!.Value);

    public Theme Theme => theme;

    public Ramp Ramp(string name) => _ramps.GetValueOrDefault(name) ?? throw new FormatException($"The theme has no material '{name}'");

    public SKColor Color(string name) => Convert(theme.Color(name));

    public IReadOnlyList<SKColor> Colors(string names) => Colors(theme, names);

    /// <summary>An outline of the theme or an icon by its name, made to fill a square of that side around the origin.</summary>
    public SKPath Outline(string name, float side)
    {
        var box = 100f;
        if (!_outlines.TryGetValue(name, out var data))
        {
            if (!HasIcon(name, out var kind))
                throw new FormatException($"There is no outline '{name}'");
            data = MaterialIconDataProvider.GetData(kind);
            box = 24;
        }
        var path = SKPath.ParseSvgPathData(data) ?? throw new FormatException($"The outline '{name}' can't be read");
        path.Transform(SKMatrix.CreateTranslation(-box / 2, -box / 2).PostConcat(SKMatrix.CreateScale(side / box, side / box)));
        return path;
    }

    static bool HasIcon(string name, out MaterialIconKind kind) =>
        Enum.TryParse(name, out kind) && !char.IsAsciiDigit(name[0]);

    static IReadOnlyList<SKColor> Colors(Theme theme, string names) => [.. names.Split(' ').Select(name => Convert(theme.Color(name)))];

    static SKColor Convert(Color color)
    {
        var packed = color.Packed;
        return new SKColor((byte)packed, (byte)(packed >> 8), (byte)(packed >> 16), (byte)(packed >> 24));
    }
}

/// <summary>Reads the attributes of a layer.</summary>
static class LayerExtensions
{
    public static float Number(this XElement layer, string name, float other = 0) =>
        layer.Attribute(name) is { } value ? float.Parse(value.Value, CultureInfo.InvariantCulture) : other;

    public static string Text(this XElement layer, string name, string other = "") => layer.Attribute(name)?.Value ?? other;
}
