using System.Numerics;
using System.Xml.Linq;
using Engine;

namespace Pack.Lands;

/// <summary>
/// Where the palace town has its ways, squares and water, and where its houses stand. A metre here is what the game calls one;
/// the buildings are about a third of their size. A place's y is the world's z.
/// </summary>
sealed class CityPlan
{
    public readonly record struct Street(float Width, Curve Way, bool IsGreat);
    public readonly record struct Square(Vector2 Middle, Vector2 Size, bool IsCourt);

    /// <summary>What stands on the ground, by its middle and half its size.</summary>
    readonly record struct Foot(Vector2 Middle, Vector2 Half);

    /// <summary>What is seen from near: the town and the bank before its southern wall.</summary>
    public static readonly Vector2 Least = new(-19.5f, -23), Most = new(19.5f, 19.5f);

    /// <summary>The first is the axis of the palace, the others lead through the quarters.</summary>
    public static readonly Street[] Streets =
    [
        new(2.3f, new(new(0, -34), new(0, -23), new(0, -16), new(0, -9.5f), new(0, -3)), IsGreat: true),
        Lane(0.95f, new(-3.2f, -9.4f), new(-6.4f, -9.2f), new(-10, -8.3f), new(-13.4f, -8), new(-16.6f, -8.4f)),
        Lane(0.95f, new(3.2f, -9.4f), new(6.2f, -9.6f), new(9, -11.4f), new(11, -13.6f)),
        Lane(0.95f, new(-4.3f, -0.9f), new(-7.2f, -1.2f), new(-10.4f, -0.8f), new(-13.6f, -0.6f), new(-16.8f, -1.2f)),
        Lane(0.95f, new(4.3f, -0.9f), new(7.2f, -1), new(10.6f, -1.6f), new(13.4f, -2.2f), new(16.8f, -2)),
        Lane(
            0.95f,
            new(-6.6f, -1.1f),
            new(-5.9f, 2.6f),
            new(-5.6f, 6.2f),
            new(-6.6f, 8.6f),
            new(-9.8f, 9.3f),
            new(-13, 8.6f),
            new(-16, 8.8f)),
        Lane(0.95f, new(6.6f, -1), new(5.9f, 2.6f), new(5.6f, 6.2f), new(6.6f, 8.6f), new(9.8f, 9.2f), new(13, 8.4f), new(16, 8.6f)),
        Lane(0.95f, new(-5.7f, 8), new(-3, 10.6f), new(0, 11.2f), new(3, 10.6f), new(5.7f, 8)),
        Lane(0.95f, new(-16.6f, -8.4f), new(-17, -4.6f), new(-16.8f, -1.2f), new(-17, 4), new(-16, 8.8f)),
        Lane(0.95f, new(16.8f, -2), new(17, 3.4f), new(16, 8.6f)),
        Lane(0.8f, new(-10.2f, -8.3f), new(-10.4f, -4.4f), new(-10.2f, -0.9f)),
        Lane(0.8f, new(-10.2f, -0.9f), new(-10, 4), new(-9.8f, 9)),
        Lane(0.8f, new(9.8f, -1.5f), new(10.2f, 4), new(9.8f, 9)),
        Lane(0.8f, new(-6.6f, -9.2f), new(-7, -13), new(-4.4f, -15.6f), new(-1, -16.2f)),
        Lane(0.8f, new(1, -16.2f), new(5, -15.8f), new(8.4f, -14.6f), new(11, -13.6f)),
    ];

    public static readonly Square Court = new(new(0, -0.9f), new(8.6f, 5.2f), IsCourt: true),
        Market = new(new(0, -9.4f), new(6.4f, 3.2f), IsCourt: false);

    /// <summary>From the western wall through the town to the moat, which lies before the southern wall.</summary>
    static readonly Curve s_canal = new(
        new(-34, -1),
        new(-23, -3.2f),
        new(-17, -4.6f),
        new(-11.5f, -4.1f),
        new(-6, -4.9f),
        new(0, -4.6f),
        new(5.5f, -5),
        new(9.4f, -6.6f),
        new(12, -8.6f),
        new(14.4f, -12),
        new(16.1f, -16),
        new(16.6f, -20.2f)), s_moat = new(new(-34, -20.9f), new(-12, -20.6f), new(0, -20.7f), new(12, -20.8f), new(34, -20.6f));

    static readonly Vector2 s_lake = new(10.8f, -8.2f), s_lakeRadius = new(3.9f, 2.7f);

    readonly List<Foot> _feet = [];

    /// <param name="scene">Whose houses are to stand on it, as the game reads it.</param>
    public CityPlan(XElement scene)
    {
        foreach (var model in scene.Elements("model"))
        {
            var collider = model.Element("BoxCollider");
            var half = model.Get("mesh") switch
            {
                _ when collider != null => Flat(collider, "size", "1") / 2,
                "town/house" => new(2.9f, 2.1f),
                "town/small_house" => new(2.3f, 1.8f),
                "town/inn" => new(3.6f, 2.6f),
                "town/stall" or "town/well" or "town/cart" => new(1.3f, 1.3f),
                _ => default(Vector2),
            };
            if (half != default)
                _feet.Add(new(Flat(model, "at", "0"), half * Flat(model, "scale", "1")));
        }
    }

    static readonly Vector2 s_field = new(3.3f, 2.3f);

    /// <summary>The middles of those before the southern wall, on both sides of the road.</summary>
    public static readonly Vector2[] Fields =
    [
        .. from row in Enumerable.Range(0, 3)
        from i in Enumerable.Range(0, 14)
        let middle = new Vector2(-23.4f + i * 3.6f, -23.9f - row * 2.7f)
        where MathF.Abs(middle.X) > 3 && (i * 5 + row * 3) % 7 != 0
        select middle,
    ];

    /// <summary>How far a place is inside a field.</summary>
    public static (float Inside, bool IsFlooded) FieldAt(Vector2 place)
    {
        if (place.Y < Least.Y + 1)
            foreach (var (number, middle) in Fields.Index())
                if (-Outside(middle, s_field / 2, place) is > 0 and var inside)
                    return (inside, number % 4 == 2);
        return default;
    }

    /// <summary>How far inside the water a place is; below 0 on land.</summary>
    public static float Water(Vector2 place)
    {
        var wobble = 0.09f * MathF.Sin(place.X * 1.9f + place.Y) + 0.06f * MathF.Sin(place.X * 4.1f - place.Y * 2.3f);
        var lake = (1 - ((place - s_lake) / s_lakeRadius).Length()) * s_lakeRadius.Y;
        var stream = MathF.Max(0.95f - s_canal.DistanceTo(place), 1.1f - s_moat.DistanceTo(place));
        // Where two meet, their banks run into each other.
        var meeting = MathF.Max(0.5f - MathF.Abs(lake - stream), 0);
        return MathF.Max(lake, stream) + meeting * meeting / 2 + wobble * (1 - Near(Court, place));
    }

    /// <summary>How far a place is from what is paved; below 0 on it.</summary>
    public static float Paved(Vector2 place) =>
        MathF.Min(
            Streets.Min(street => street.Way.DistanceTo(place) - street.Width / 2),
            MathF.Min(Outside(Court, place), Outside(Market, place)));

    public static float Outside(Square square, Vector2 place) => Outside(square.Middle, square.Size / 2, place);

    /// <summary>How far a place is from the nearest wall of a house.</summary>
    public float Built(Vector2 place)
    {
        var nearest = 9f;
        foreach (var (middle, half) in _feet)
        {
            // Some are round, and the corners of the others are in the sun.
            var round = 0.5f * MathF.Min(half.X, half.Y);
            nearest = MathF.Min(nearest, Outside(middle, half - new Vector2(round), place) - round);
        }
        return nearest;
    }

    /// <summary>1 at the square, and 0 a metre away.</summary>
    static float Near(Square square, Vector2 place) => Math.Clamp(1 - Outside(square, place), 0, 1);

    static float Outside(Vector2 middle, Vector2 half, Vector2 place)
    {
        var away = Vector2.Abs(place - middle) - half;
        return Vector2.Max(away, Vector2.Zero).Length() + MathF.Min(MathF.Max(away.X, away.Y), 0);
    }

    static Street Lane(float width, params Vector2[] way) => new(width, new(way), IsGreat: false);

    static Vector2 Flat(XElement element, string name, string otherwise)
    {
        var place = element.Located(() => SpaceValues.Vector(element.Get(name) ?? otherwise));
        return new(place.X, place.Z);
    }
}
