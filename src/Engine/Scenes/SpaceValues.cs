/*
 * Turns template text into typed values and object references. Parse tries the spatial types and
 * Color first, then leaves everything else to FieldValues.Parse, rewriting asset names on the way.
 * That rewriting, InFull, is shared with Assets, so the objects listed for a field are named by
 * the same rule as those parsed for it. Reference works apart from both: it looks names up below a
 * given scene object and shapes the result to fit the field.
 */
using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>What the texts of object templates mean.</summary>
public static class SpaceValues
{
    /// <summary>"1 2 3", or one number for all three.</summary>
    public static Vector3 Vector(string text)
    {
        var numbers = Numbers(text);
        return numbers.Length switch
        {
            1 => new Vector3(numbers[0]),
            3 => new Vector3(numbers[0], numbers[1], numbers[2]),
            _ => throw new FormatException($"'{text}' is not one number or three"),
        };
    }

    /// <summary>A number from 0 to 31.</summary>
    public static int Layer(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var layer) && layer is >= 0 and < 32
            ? layer
            : throw new FormatException($"'{text}' is no layer from 0 to 31");

    /// <summary>A mesh or figure "palace/hall" is the object "hall" of "models/palace.qpk".</summary>
    public static object? Parse(Type type, string text)
    {
        if (type == typeof(Vector3))
            return Vector(text);
        if (type == typeof(Vector2))
            return Numbers(text) switch
            {
                [var both] => new Vector2(both),
                [var first, var second] => new Vector2(first, second),
                _ => throw new FormatException($"'{text}' is not one number or two"),
            };
        if (type == typeof(Quaternion))
            return Angles.FromEuler(Vector(text));
        // With any count but four, the text isn't refused here but falls through to
        // FieldValues.Parse; Bounds and Color below do the same.
        if (type == typeof(Rect) && Numbers(text) is [var x, var y, var width, var height])
            return new Rect(x, y, width, height);
        // The middle and half the size.
        if (type == typeof(Bounds) && Numbers(text) is [var atX, var atY, var atZ, var toX, var toY, var toZ])
            return Bounds.Around(new Vector3(atX, atY, atZ), new Vector3(toX, toY, toZ));
        if (type == typeof(Color) && Color.TryParse(text, out var color))
            return color;
        // Each name is completed on its own, then they are joined again, because FieldValues.Parse
        // takes the whole text.
        if (Expander.Element(type) is { } item && item.IsSubclassOf(typeof(Asset)))
            text = string.Join(' ', text.Split(' ').Select(name => InFull(item, name)));
        return FieldValues.Parse(type, text);
    }

    /// <summary>The objects of bundles that the text of such a field names.</summary>
    public static IEnumerable<(string Path, string Name)> Assets(Type type, string text) =>
        Expander.Element(type) is not { } item || !item.IsSubclassOf(typeof(Asset)) ? []
        : from name in text.Split(' ')
          let full = InFull(item, name)
          let isPicture = item == typeof(Sprite) || item == typeof(Texture)
          where isPicture || full.Contains('#')
          select isPicture ? Pictures.Locate(item, full) : ObjectEntry.Reference(full);

    static string InFull(Type type, string name)
    {
        // Tested before any slash or mark is looked at, since the bundle of a figurine follows
        // from its name alone.
        if (type == typeof(Figurine))
            return $"{Figurine.BundleOf(name)}#{name}";
        // Only the first slash divides: "palace/hall/door" becomes "models/palace.qpk#hall/door".
        // A name with a mark is already full, and one without a slash, or starting with one, stays
        // as it is.
        if (!name.Contains('#') && name.IndexOf('/') is > 0 and var slash)
            return $"models/{name[..slash]}.qpk#{name[(slash + 1)..]}";
        return name;
    }

    /// <summary>The objects of these names, or their components.</summary>
    public static object Reference(SceneObject root, Type type, Type item, string names)
    {
        // Order and repeats of the names are kept. ToArray looks all of them up now, so a missing
        // object throws before anything is built.
        var found = names.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(name => Fit(root, item, name)).ToArray();
        if (item == type)
            return found is [var only] ? only : throw new FormatException($"'{names}' isn't one name");
        // Made with the exact item type, since an object[] would fit neither a typed array field
        // nor the constructor of a typed collection.
        var array = Array.CreateInstance(item, found.Length);
        found.CopyTo(array, 0);
        // A type that isn't an array needs a public constructor that accepts the array, as List<T>
        // has.
        return type.IsArray ? array : Activator.CreateInstance(type, array)!;
    }

    static object Fit(SceneObject root, Type type, string name)
    {
        var node = root.FindInChildren(name) ?? throw new FormatException($"there is no object '{name}'");
        if (type == typeof(SceneObject))
            return node;
        if (type.IsInstanceOfType(node.Transform))
            return node.Transform;
        // Where several behaviours fit, the first one is taken.
        return node.Behaviours.FirstOrDefault(type.IsInstanceOfType) ?? throw new FormatException($"'{name}' has no {type.Name}");
    }

    static float[] Numbers(string text)
    {
        // Repeated spaces are dropped, so "1  2" gives two numbers and blank text gives none,
        // which Vector refuses.
        return Array.ConvertAll(text.Split(' ', StringSplitOptions.RemoveEmptyEntries), FieldValues.Number);
    }
}
