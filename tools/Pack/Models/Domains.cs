using System.Numerics;

namespace Pack.Models;

/// <summary>
/// The land of the tribes as it is seen on the map: the outlines of its areas, and what grows there. A place's y is the world's z.
/// </summary>
static class Domains
{
    /// <param name="Corners">Against the clock, by their letters.</param>
    public sealed record Area(int Id, string Corners, (string Mesh, float Size) Hill, params string[] Plants)
    {
        /// <summary>Each point with the corner that its side begins at.</summary>
        public List<(Vector2 Place, int Side)> Outline =>
            field ??= [
                .. from side in Enumerable.Range(0, Corners.Length)
                from place in Side(Corners[side], Corners[(side + 1) % Corners.Length]).SkipLast(1)
                select (place, side),
            ];

        public bool Holds(Vector2 place) =>
            Outline.Zip([.. Outline.Skip(1), Outline[0]], static (a, b) => (A: a.Place, B: b.Place))
                .Count(edge =>
                    edge.A.Y > place.Y != edge.B.Y > place.Y
                    && place.X < float.Lerp(edge.A.X, edge.B.X, (place.Y - edge.A.Y) / (edge.B.Y - edge.A.Y))) % 2
            == 1;

        public float DistanceTo(Vector2 place) => Holds(place) ? 0 : Outline.Min(point => Vector2.Distance(point.Place, place));
    }

    public static readonly Vector2 Reach = new(24, 40);

    static readonly Dictionary<char, Vector2> s_corners = new()
    {
        ['A'] = new(-7, -19),
        ['B'] = new(2, -22),
        ['C'] = new(8, -17),
        ['D'] = new(7.5f, -9),
        ['E'] = new(0, -9.5f),
        ['F'] = new(-8, -10.5f),
        ['G'] = new(-9.5f, -1.5f),
        ['H'] = new(-1, 1.5f),
        ['I'] = new(4, 0.5f),
        ['J'] = new(9.5f, -1.5f),
        ['K'] = new(-10, 8),
        ['L'] = new(-7, 13.5f),
        ['M'] = new(0, 12),
        ['N'] = new(7, 14),
        ['O'] = new(10, 8),
        ['P'] = new(-8, 21),
        ['Q'] = new(0, 25),
        ['R'] = new(8, 22),
    };

    public static readonly Area[] Areas =
    [
        new(1, "ABCDEF", ("mountain", 0.1f), "blossom", "linden", "blossom"),
        new(2, "FEDJIHG", ("mountain", 0.1f), "willow", "linden", "willow", "bush"),
        new(3, "GHMLK", ("mountain", 0.1f), "maple", "golden_maple", "fir", "rock"),
        new(4, "HIJONM", ("crag", 0.75f), "sandstone", "", "crag", "", "tamarisk"),
        new(5, "LMNRQP", ("snowy_rock", 1.2f), "snowy_fir", "snowy_fir", "snowy_rock"),
    ];

    /// <summary>Where the scene puts its camps and the altar.</summary>
    public static readonly Vector2[] Camps =
    [
        new(-2.5f, -14.5f), new(4.6f, -12.6f), new(2.2f, -18.4f), new(-3.5f, -6.6f), new(4.6f, -4), new(-6, 2.6f),
        new(-4, 8.8f), new(6, 3.8f), new(4, 9.6f), new(-3.4f, 16.6f), new(3, 20),
    ];

    /// <summary>The same points from either end, so that neighbours fit.</summary>
    static List<Vector2> Side(char from, char to)
    {
        if (from > to)
            return [.. Enumerable.Reverse(Side(to, from))];
        var (start, end) = (s_corners[from], s_corners[to]);
        var steps = (int)(Vector2.Distance(start, end) / 0.4f);
        return [
            .. from part in Enumerable.Range(0, steps + 1)
            let aside = 0.45f * MathF.Sin(MathF.PI * part / steps) * MathF.Sin(part * 0.45f + start.X + end.Y)
            select Vector2.Lerp(start, end, (float)part / steps) + Left(end - start) * aside,
        ];
    }

    public static Vector2 Left(Vector2 way) => Vector2.Normalize(new(-way.Y, way.X));
}
