using System.Xml.Linq;
using Engine;
using Material.Icons;
using SkiaSharp;

namespace Pack.Drawing;

/// <summary>The theme as the painters need it: colours, materials and outlines.</summary>
public sealed class Style(Theme theme)
{
    /// <param name="theme">The text of "theme.xml".</param>
    public Style(string theme) : this(new Theme(Markup.Parse(theme, "content/theme.xml"))) { }

    readonly Dictionary<string, Ramp> _ramps = theme.Source.Elements("materials").Elements()
        .ToDictionary(e => e.Located(() => e.Need("name")), e => e.Located(() => new Ramp(Colors(theme, e.Need("colors")))));

    readonly Dictionary<string, string> _outlines = theme.Source.Elements("outlines").Elements()
        .ToDictionary(e => e.Located(() => e.Need("name")), e => e.Located(() => e.Need("path")));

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
    /// <summary>On an attribute that was read.</summary>
    sealed class Known;

    public static float Number(this XElement layer, string name, float other = 0) =>
        layer.Text(name) is { Length: > 0 } text ? FieldValues.Number(text) : other;

    public static string Text(this XElement layer, string name, string other = "")
    {
        if (layer.Attribute(name) is not { } attribute)
            return other;
        if (attribute.Annotation<Known>() == null)
            attribute.AddAnnotation(new Known());
        return attribute.Value;
    }

    /// <summary>What the layer can't do without.</summary>
    public static string Need(this XElement layer, string name) =>
        layer.Text(name) is { Length: > 0 } text ? text : throw new FormatException($"<{layer.Name}> has no '{name}'");

    /// <summary>The same for a number above 0.</summary>
    public static float Size(this XElement layer, string name) =>
        FieldValues.Number(layer.Need(name)) is > 0 and var size
            ? size
            : throw new FormatException($"the '{name}' of <{layer.Name}> must be above 0");

    /// <summary>Tells of an attribute that nobody has read, such as one with a misspelt name.</summary>
    public static void Finish(this XElement layer)
    {
        if (layer.Attributes().FirstOrDefault(static one => one.Annotation<Known>() == null) is { } idle)
            throw new FormatException($"<{layer.Name}> knows no '{idle.Name}'");
    }
}
