using System.Numerics;
using Engine;

namespace Pack.Models;

/// <summary>
/// The land of the tribes as it is seen on the map: the outlines of its areas, its rivers and its road. A place's y is the
/// world's z.
/// </summary>
static class Domains
{
    /// <param name="Corners">Against the clock, by their letters.</param>
    public sealed record Area(int Id, string Corners, Color Ground, params string[] Plants)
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
        new(1, "ABCDEF", Color.Parse("#A9C472"), "plum", "tree", "plum"),
        new(2, "FEDJIHG", Color.Parse("#7FB68A"), "willow", "bamboo", "willow", "bush"),
        new(3, "GHMLK", Color.Parse("#C9A262"), "maple", "maple", "pine", "rock"),
        new(4, "HIJONM", Color.Parse("#EBCB8C"), "rock", "", "scholar_rock", "", "grass"),
        new(5, "LMNRQP", Color.Parse("#BCCBD6"), "pine", "pine", "rock"),
    ];

    /// <summary>Where the scene puts its camps and the altar.</summary>
    public static readonly Vector2[] Camps =
    [
        new(-2.5f, -14.5f), new(4.6f, -12.6f), new(2.2f, -18.4f), new(-3.5f, -6.6f), new(4.6f, -4), new(-6, 2.6f),
        new(-4, 8.8f), new(6, 3.8f), new(4, 9.6f), new(-3.4f, 16.6f), new(3, 20),
    ];

    public static readonly List<Vector2> Road = Bend([Camps[1], Camps[0], .. Camps[3..]], 0.5f);

    public static readonly List<Vector2>[] Rivers =
    [
        Bend([new(-24, 3), new(-12, -3), new(-5, -2.4f), new(0.5f, -4.6f), new(3, -7.4f), new(9, -6.8f), new(13, -11), new(24, -13)], 0.6f),
        Bend([new(-10, 34), new(-7, 20), new(-8.4f, 12), new(-8.2f, 6), new(-10.5f, 1), new(-12, -3)], 0.5f),
    ];

    public static void Ground(Sculptor s)
    {
        const float cell = 0.8f;
        s.Pen = Pen.Plain with { HasOutline = false };
        var known = new Dictionary<Vector3, Color>();
        s.Blend(() =>
        {
            for (var x = -Reach.X; x < Reach.X; x += cell)
                for (var z = -Reach.Y; z < Reach.Y; z += cell)
                    s.Quad(new(x, 0, z), new(x, 0, z + cell), new(x + cell, 0, z + cell), new(x + cell, 0, z));
        }, place =>
        {
            var key = Vector3.Round(place * 10);
            return known.TryGetValue(key, out var color) ? color : known[key] = GroundAt(place);
        });
    }

    /// <summary>Of the areas around, the nearer the more, in soft waves.</summary>
    static Color GroundAt(Vector3 place)
    {
        var weights = Array.ConvertAll(Areas, area => area.DistanceTo(new(place.X, place.Z)));
        var nearest = weights.Min();
        var (color, sum) = (Color.White, 0f);
        foreach (var (area, distance) in Areas.Zip(weights))
        {
            var weight = MathF.Exp((nearest - distance) * 1.4f);
            sum += weight;
            color = Color.Lerp(color, area.Ground, weight / sum);
        }
        return color.Darker(
            Math.Min(nearest * 0.03f, 0.16f)
            + 0.05f * MathF.Sin(place.X * 0.9f + MathF.Sin(place.Z * 0.7f) * 2)
            + 0.035f * MathF.Sin(place.Z * 1.7f + MathF.Sin(place.X * 1.3f) * 2));
    }

    public static void Ways(Sculptor s)
    {
        s.Pen = Pen.Plain with { HasOutline = false };
        foreach (var river in Rivers)
            Ribbon(s, river, 1.5f, 0.01f, Palette.Earth.Lighter());
        Ribbon(s, Road, 0.4f, 0.02f, Palette.Earth.Darker(0.1f));
        s.Pen = s.Pen with { Paint = MeshPaint.Water };
        foreach (var river in Rivers)
            Ribbon(s, river, 1.05f, 0.04f, Palette.Water);
    }

    /// <summary>The same points from either end, so that neighbours fit.</summary>
    static List<Vector2> Side(char from, char to) =>
        from < to ? Bend([s_corners[from], s_corners[to]], 0.45f) : [.. Enumerable.Reverse(Side(to, from))];

    static List<Vector2> Bend(Vector2[] stops, float by)
    {
        List<Vector2> path = [stops[0]];
        foreach (var (from, to) in stops.Zip(stops[1..]))
        {
            var steps = (int)(Vector2.Distance(from, to) / 0.4f);
            var aside = Left(to - from);
            for (var part = 1; part <= steps; part++)
                path.Add(
                    Vector2.Lerp(from, to, (float)part / steps)
                        + aside * by * MathF.Sin(MathF.PI * part / steps) * MathF.Sin(part * 0.45f + from.X + to.Y));
        }
        return path;
    }

    public static Vector2 Left(Vector2 way) => Vector2.Normalize(new(-way.Y, way.X));

    static void Ribbon(Sculptor s, List<Vector2> path, float width, float height, Color color)
    {
        s.Color = color;
        for (var i = 0; i + 1 < path.Count; i++)
            s.Quad(Bank(i, 1), Bank(i + 1, 1), Bank(i + 1, -1), Bank(i, -1));

        Vector3 Bank(int at, int side) =>
            path[at] + Left(path[Math.Min(at + 2, path.Count - 1)] - path[Math.Max(at - 2, 0)]) * side * width / 2 is var place
                ? new(place.X, height, place.Y)
                : default;
    }
}
