/*
 * Turns text from templates into typed values by testing the wanted type against a fixed order of
 * cases, where the first that fits decides. Built-in types come first, then assets and lists, then
 * the Others hook, and last a public static Parse method of the type itself. Lists call Parse
 * again for each word. Bad text ends in a FormatException, the kind that TemplateBuilder reports
 * with the element's place before it goes on.
 */
using System.Globalization;
using System.Numerics;
using System.Reflection;

namespace Engine;

/// <summary>Turns what a file says into the value of a field.</summary>
public static class FieldValues
{
    /// <summary>Reads types that the engine doesn't know; null for those it doesn't know either.</summary>
    public static Func<Type, string, object?>? Others { get; set; }

    /// <summary>With a point: "0,5" isn't taken for 5.</summary>
    public static bool TryNumber(string text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);

    /// <exception cref="FormatException">It isn't one.</exception>
    public static float Number(string text) =>
        TryNumber(text, out var number) ? number : throw new FormatException($"'{text}' is no number");

    /// <exception cref="FormatException">Says what was expected.</exception>
    public static object? Parse(Type type, string text)
    {
        // A nullable type is read as the type inside it, so float? follows the float case.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string))
            return text;
        // Empty text counts as true, so an attribute can be a bare switch. The words are matched
        // with their case: "True" throws.
        if (type == typeof(bool))
            return text is "" or "true" or "yes" || (text is "false" or "no" ? false : throw Expected("true or false"));
        // TryParse also takes numbers, so "99" would pass for an enum without such a member;
        // IsDefined turns it away.
        if (type.IsEnum)
            return Enum.TryParse(type, text, ignoreCase: true, out var member) && Enum.IsDefined(type, member)
                ? member : throw Expected($"one of {string.Join(", ", Enum.GetNames(type))}");
        if (type == typeof(float))
            return TryNumber(text, out var number) ? number : throw Expected("a number");
        // Float was handled above; this takes types such as int and byte. "300" for a byte
        // overflows and gets the same message as a word.
        if (type.IsPrimitive)
            try
            {
                return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
            }
            catch (Exception fault) when (fault is FormatException or OverflowException)
            {
                throw Expected("a number");
            }
        if (type == typeof(Color))
            return Theme.Current.Color(text);
        if (type == typeof(Vector4))
            return Theme.Sides(text);
        // Exactly three parts: "1 2 3" becomes "1 2 3 0", and AsVector3 drops the added 0. Two
        // blanks in a row make a fourth, empty part, so such text goes to the next case, where Z
        // is 0.
        if (type == typeof(Vector3) && text.Split(' ') is [_, _, _])
            return Theme.Sides(text + " 0").AsVector3();
        if (type == typeof(Vector2) || type == typeof(Vector3))
        {
            var sides = Theme.Sides(text);
            return type == typeof(Vector2) ? new Vector2(sides.X, sides.Y) : new Vector3(sides.X, sides.Y, 0);
        }
        if (type == typeof(Material) && Array.Find([Material.Additive, Material.Grey], one => one.Name == text) is { } material)
            return material;
        if (type == typeof(Sprite))
            return Pictures.Find<Sprite>(text) ?? throw new FormatException($"there is no picture '{text}'");
        if (type == typeof(Texture))
            return Pictures.Find<Texture>(text) ?? throw new FormatException($"there is no picture '{text}'");
        // Sprite and Texture must be tested before this, because they go by short picture names,
        // not only by references.
        if (type.IsSubclassOf(typeof(Asset)))
            return
                ObjectEntry.Reference(text) is var (path, name)
                && Bundle.Find<Asset>(path, name) is { } asset
                && type.IsInstanceOfType(asset)
                ? asset
                : throw new FormatException($"there is no {type.Name} '{text}'");
        // A type that is its own element would make ParseList and Parse call each other without
        // end.
        if (Expander.Element(type) is { } item && item != type)
            return ParseList(type, item, text);
        if (Others?.Invoke(type, text) is { } other)
            return other;
        if (type.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static, [typeof(string)]) is { } parse)
            try
            {
                // Invoke wraps what the method throws. The inner FormatException is taken out, as
                // callers catch only that type; other faults stay wrapped.
                return parse.Invoke(null, [text]);
            }
            catch (TargetInvocationException fault) when (fault.InnerException is FormatException inner)
            {
                throw inner;
            }
        throw new FormatException($"a {type.Name} can't be written in a template");

        FormatException Expected(string what) => new($"'{text}' is not {what}");
    }

    /// <summary>
    /// Blanks and bars both separate, so "1 2|3" gives three items, and an item can't hold a blank
    /// itself. Empty text gives an empty list.
    /// </summary>
    static object ParseList(Type type, Type item, string text)
    {
        var values = text.Split([' ', '|'], StringSplitOptions.RemoveEmptyEntries).Select(word => Parse(item, word)).ToArray();
        // The array has the real item type, not object, so that it fits an array field or a
        // constructor that takes a sequence of the item.
        var array = Array.CreateInstance(item, values.Length);
        for (var i = 0; i < values.Length; i++)
            array.SetValue(values[i], i);
        return type.IsArray ? array : Activator.CreateInstance(type, array)!;
    }
}
