/*
 * Writes each entry of a modifier as text and joins the entries with semicolons, so a modifier
 * without entries gives an empty string. Names are looked up under a key that ends in the
 * enumeration member's own name, so renaming a member changes the key that is asked for.
 */
namespace Client.Core;

/// <summary>Modifiers as players read them.</summary>
public static class PropertyText
{
    public static string ToText(this PropertyModifier modifier) => Join(modifier, static info =>
    {
        var name = Text("#*card_prop_" + info.type);
        // Speed is stored in hundredths and shown with one decimal: 250 reads 2.5. The others show
        // the stored number as it is.
        return info.type switch
        {
            EZRPropertyType.MOVE_SPEED => $"{name} + {info.value / 100f:f1}{Text("#*meter_per_second")}",
            EZRPropertyType.DEPLOY_TIME => $"{name} + {info.value}{Text("#*second")}",
            _ => $"{name} + {info.value}",
        };
    });

    /// <summary>The same with the kinds of fighters in front, as a number.</summary>
    public static string ToText(this SpecialPropertyModifier modifier) =>
        $"{modifier.specialTagValue} - {((PropertyModifier)modifier).ToText()}".TrimEnd();

    public static string ToText(this BasicPropertyModifier modifier) => Join(modifier, static info => HeroText(info.type));
    public static string ToText(this HeroPropertyModifier modifier) => Join(modifier, static info => HeroText(info.type));

    static string HeroText<TType>(TType type) where TType : struct, Enum => Text("#1_hero_prop_" + type) + " + ";

    static string Join<TType>(Modifier<TType> modifier, Func<PropertyInfo<TType>, string> text) where TType : struct, Enum =>
        string.Join(';', modifier.Entries.Select(text));
}
