using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// Puts many objects in the place of one that is written with "times": "12" of them, or "8x3" in rows. "step" leads from
/// one to the next, "spread" is the size of a box over which they are strewn instead, and a number written "0.8~1.2" lies
/// between the two, another one for each. "off" keeps them away from paths and the like: "-1 -9 2 18; 4 1 3 3" are two areas of
/// the ground, each with its least x and z, its width and its depth. "apart" is how far others that say so too stand from its
/// middle, such as a tree from a boulder. A file gives the same places wherever it is read.
/// </summary>
static partial class Repeats
{
    const int Most = 5000, MostTries = 100;

    public static void Expand(XElement root)
    {
        var seed = 0;
        var taken = new List<(Vector2 Middle, float Apart)>();
        foreach (var element in root.Descendants().Where(e => e.Attribute("times") != null).ToList())
            element.ReplaceWith(element.Located(() => Copies(element, new Random(++seed), taken).ToList()));
    }

    static IEnumerable<XElement> Copies(XElement element, Random random, List<(Vector2 Middle, float Apart)> taken)
    {
        var (columns, rows) = Count(element);
        var step = Vector(element, "step");
        var spread = Vector(element, "spread");
        var at = Vector(element, "at");
        var off = Areas(element.Get("off"));
        var apart = FieldValues.Number(element.Get("apart") ?? "0");
        for (var i = 0; i < columns * rows; i++)
        {
            var copy = new XElement(element).From(element);
            foreach (var name in (string[])["times", "step", "spread", "off", "apart"])
                copy.SetAttributeValue(name, null);
            var place = Vector3.Zero;
            for (var tries = 0; tries == 0 || tries < MostTries && !IsFree(new(place.X, place.Z)); tries++)
                place = at + step * new Vector3(i % columns, 0, rows > 1 ? i / columns : i % columns)
                    + spread * new Vector3(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f, random.NextSingle() - 0.5f);
            if (apart > 0)
                taken.Add((new(place.X, place.Z), apart));
            copy.SetAttributeValue("at", string.Create(CultureInfo.InvariantCulture, $"{place.X} {place.Y} {place.Z}"));
            foreach (var attribute in copy.DescendantsAndSelf().Attributes())
                attribute.Value = Range().Replace(attribute.Value, match => Between(match, random));
            yield return copy;
        }

        bool IsFree(Vector2 place) =>
            !off.Exists(area => area.Contains(place))
            && (apart == 0 || !taken.Exists(one => Vector2.Distance(one.Middle, place) < MathF.Max(one.Apart, apart)));
    }

    static (int Columns, int Rows) Count(XElement element)
    {
        var parts = element.Get("times")!.Split('x');
        var rows = 1;
        if (parts.Length > 2 || !int.TryParse(parts[0], out var columns) || parts.Length == 2 && !int.TryParse(parts[1], out rows)
            || columns < 1 || rows < 1 || (long)columns * rows > Most)
            throw new FormatException($"'{element.Get("times")}' is no number of times; write 12 or 8x3");
        return (columns, rows);
    }

    static List<Rect> Areas(string? text) =>
        [.. (text?.Split(';') ?? []).Select(static area => (Rect)SpaceValues.Parse(typeof(Rect), area)!)];

    static Vector3 Vector(XElement element, string name) => element.Get(name) is { } text ? SpaceValues.Vector(text) : Vector3.Zero;

    static string Between(Match match, Random random)
    {
        var (low, high) = (Number(1), Number(2));
        return (low + (high - low) * random.NextSingle()).ToString(CultureInfo.InvariantCulture);

        float Number(int group) => FieldValues.Number(match.Groups[group].Value);
    }

    [GeneratedRegex(@"(-?[\d.]+)~(-?[\d.]+)")]
    private static partial Regex Range();
}
