using System.Globalization;
using System.Numerics;
using System.Text;

namespace Client.Config;

// Small things that many windows need.
partial class ZRGCommon
{
    /// <summary>Four pairs of digits, as in FF0000FF.</summary>
    public static string colorToString(Color color) => $"{color}"[1..];

    public static Color stringToColor(string hex) => Color.Parse(hex);

    /// <summary>Colours one of our own texts. What players write must not go into marks.</summary>
    public static string addColorForRichText(string text, Color color) => addColorForRichText(text, colorToString(color));
    public static string addColorForRichText(string text, string color) => $"<color=#{color}>{text}</color>";

    public static void appendFileSize(long size, StringBuilder? builder)
    {
        const long kilo = 1024, mega = kilo * kilo;
        var (count, unit) = size switch
        {
            > mega => ((double)size / mega, "Mb "),
            > kilo => ((double)size / kilo, "Kb "),
            _ => (size, "Byte ")
        };
        builder?.Append(count.ToString(size > kilo ? "0.00" : "0", CultureInfo.InvariantCulture)).Append(unit);
    }

    /// <summary>A whole number above 0, of digits alone.</summary>
    public static bool IsNum(string? text) => IsNum(text, out var value) && value > 0;

    /// <param name="value">-1 for no text at all, 0 for what is no number.</param>
    public static bool IsNum(string? text, out long value)
    {
        value = -1;
        if (string.IsNullOrEmpty(text))
            return false;
        _ = long.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out value);
        return value >= 0 && text.All(char.IsAsciiDigit);
    }

    public static bool IsNumOrLetter(string? text) => !string.IsNullOrEmpty(text) && text.All(char.IsAsciiLetterOrDigit);

    /// <summary>Whether an attribute of that name is a percentage.</summary>
    public static bool IsPer(string name) => name.Contains("_PER", StringComparison.Ordinal);

    /// <summary>The value of an attribute of that name, as a percentage or as an amount.</summary>
    public static string WriteAttr(string name, long value) => IsPer(name) ? Percent(value) : value.ToLargeString();

    public static void copyStrToClipboard(string text)
    {
        World.Current.Device.Clipboard = text;
        CenterTip.Show("#1_copy_clipboard");
    }

    /// <summary>The server where that character lives.</summary>
    public static int getServerIdByCId(long cId) => (int)(cId % 10_000);

    /// <summary>The attributes that mark a speciality; one sign stands for all four.</summary>
    public static List<EHeroSpecAttrType> getHeroSpecAttrs(List<EBasicAttr>? attributes)
    {
        var own = (attributes ?? []).Where(static one => one is >= EBasicAttr.STR and <= EBasicAttr.CHM).ToList();
        return own.Distinct().Count() == 4 ? [EHeroSpecAttrType.ALL] : own.ConvertAll(static one => (EHeroSpecAttrType)one);
    }

    /// <summary>Seen from above.</summary>
    public static float SqrPlaneDistance(Vector3 a, Vector3 b) => Vector2.DistanceSquared(new(a.X, a.Z), new(b.X, b.Z));
}

public enum EHeroSpecAttrType { NONE, STR, INT, POL, CHM, ALL }
