using System.Numerics;
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// How everything looks, from one file: colours, texts, spaces, fonts, and the looks of frames and buttons. The packer
/// draws the looks from it, templates name them.
/// </summary>
public sealed class Theme : Asset
{
    public const string BundlePath = "ui/theme.qpk";

    /// <summary>The page of what stands on the way to the login, and the one of most of the rest.</summary>
    public const string FirstPage = "page0", MainPage = "page1";

    static readonly Static<Theme> s_current = new(Load);

    readonly Dictionary<string, Color> _colors = [];
    readonly Dictionary<string, TextRole> _texts = [];
    readonly Dictionary<string, float> _spaces = [];
    readonly Dictionary<string, Look> _looks = [];

    public Theme(XElement source)
    {
        Source = source;
        Name = "theme";
        Read("colors", _colors, color => Color(Need(color, "value")));
        Read("spaces", _spaces, static space => FieldValues.Number(Need(space, "value")));
        Read("texts", _texts, text => TextRole.Read(text, this));
        Read("looks", _looks, Look.Read);

        void Read<T>(string group, Dictionary<string, T> all, Func<XElement, T> read)
        {
            foreach (var element in source.Elements(group).Elements())
                element.Located(() => all[Need(element, "name")] = read(element));
        }

        static string Need(XElement element, string name) =>
            element.Attribute(name)?.Value ?? throw new FormatException($"<{element.Name}> has no '{name}'");
    }

    /// <summary>The packaged theme; one without any looks where nothing is packaged.</summary>
    public static Theme Current => s_current.Value;

    /// <summary>The file itself, for what draws the looks.</summary>
    public XElement Source { get; }

    /// <summary>A colour by its name or as #RRGGBB, perhaps with its opacity in percent: "gold/50".</summary>
    public Color Color(string text) =>
        TryColor(text, out var color) ? color : throw new FormatException($"The theme has no colour '{text}'");

    public bool TryColor(string text, out Color color)
    {
        var split = text.Split('/');
        if (!_colors.TryGetValue(split[0], out color) && !(text.StartsWith('#') && Engine.Color.TryParse(split[0], out color)))
            return false;
        if (split.Length == 1)
            return true;
        var isNumber = FieldValues.TryNumber(split[1], out var percent);
        color = color.WithAlpha(color.A * percent / 100);
        return isNumber && split.Length == 2;
    }

    public TextRole? FindText(string name) => _texts.GetValueOrDefault(name);

    public Look? FindLook(string name) => _looks.GetValueOrDefault(name);

    /// <summary>A space by its name or as a number.</summary>
    public bool TrySpace(string text, out float space) =>
        _spaces.TryGetValue(text, out space) || FieldValues.TryNumber(text, out space);

    /// <summary>Sets the texts' fonts; each names families for every system, the best first.</summary>
    void UseFonts()
    {
        foreach (var font in Source.Elements("fonts").Elements())
            Fonts.Use(font.Attribute("name")!.Value, font.Attribute("families")!.Value.Split(',', StringSplitOptions.TrimEntries));
    }

    static Theme Load()
    {
        var theme = Bundle.Find<Theme>(BundlePath, "theme") ?? new Theme(new XElement("theme"));
        theme.UseFonts();
        return theme;
    }

    internal static Func<Asset> Read(ObjectData data)
    {
        var theme = new Theme(XElement.Parse(System.Text.Encoding.UTF8.GetString(data.Bytes()), LoadOptions.SetLineInfo));
        return () => theme;
    }

    /// <summary>1, 2 or 4 numbers, as padding is given: all, across and down, or left, bottom, right and top.</summary>
    internal static Vector4 Sides(string text)
    {
        var cells = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var numbers = Array.ConvertAll(cells, FieldValues.Number);
        return numbers switch
        {
            [var all] => new Vector4(all),
            [var x, var y] => new Vector4(x, y, x, y),
            [var left, var bottom, var right, var top] => new Vector4(left, bottom, right, top),
            _ => throw new FormatException($"'{text}' must be 1, 2 or 4 numbers"),
        };
    }
}
