/*
 * Turns the outlines of the map's areas into the sources of objects: a border and a mist for each
 * area, and one scenery for the whole map. The scattered things come from random numbers with
 * fixed seeds over a loose grid, so the same input gives the same output. Scenery also reads the
 * drawing of the ground, to keep plants and hills off its curves.
 */
using System.Globalization;
using System.Numerics;
using System.Xml.Linq;
using Pack.Drawing;
using Pack.Models;

namespace Pack;

/// <summary>
/// Makes "domains.qpk" from the outlines of the map's areas: each one's border with its lists of corners, its mist, and all
/// that grows.
/// </summary>
static class DomainMaker
{
    const float BorderWidth = 1.1f;

    public static IEnumerable<ObjectMaker.Source> Sources(WorkTree tree) =>
        from map in tree.Files("scenes/gscene_3000", "gscene_3000_1.xml")
        from made in Domains.Areas.SelectMany(static area => new[] { ($"border_{area.Id}", Border(area)), ($"mist_{area.Id}", Mist(area)) })
            .Append(("scenery", Scenery(LandscapeMaker.Read(tree, "domains"))))
        select new ObjectMaker.Source("domains.qpk", made.Item1, made.Item2.ToString(), map);

    /// <summary>
    /// The border is a band between two lines. The corners alternate, one on the outline and one
    /// beside it, so point n of the outline has index 2n; all indices below rely on this.
    /// </summary>
    static XElement Border(Domains.Area area)
    {
        var line = area.Outline;
        var others = Domains.Areas.Where(other => other != area).ToList();
        // The sideways direction comes from the points two before and two after, which softens
        // bends. The remainder closes the ring: with 10 points, point 0 looks at points 8 and 2.
        var corners = line.SelectMany(
            (point, at) =>
                new[]
                {
                    point.Place,
                    point.Place
                        + Domains.Left(line[(at + 2) % line.Count].Place - line[(at + line.Count - 2) % line.Count].Place) * BorderWidth,
                });
        var marks = Element(
            "GTDMonoTribeAreaMeshInfo",
            ("areaId", area.Id),
            ("edgeIndexs", Numbers(line.Select(static (_, at) => 2f * at))));
        // Goes round the sides; "from" is the corner with the side's own number. A neighbour that
        // holds this corner and the next one shares the side.
        foreach (var (side, from) in area.Corners.Index())
        {
            // Indices of the side's points on the outline, hence the doubling: points 3, 4 and 5
            // become 6, 8 and 10.
            var points = line.Index().Where(point => point.Item.Side == side).Select(static point => 2f * point.Index).ToList();
            var meeting = others.FindAll(other => other.Corners.Contains(from));

            // A corner on the outer edge stays a part of that, whoever holds its two sides.
            if (meeting.Find(other => other.Corners.Contains(area.Corners[(side + 1) % area.Corners.Length])) is { } neighbour)
                marks.Add(
                    Element("lineInfos", ("areaId", neighbour.Id), ("lineIndexs", Numbers(points.Skip(IsInland(area, side) ? 0 : 1)))));
            // Two others at the corner make it a meeting of at least three areas, which gets an
            // entry with the ids of the others.
            if (meeting.Count > 1)
            {
                var areas = Numbers(meeting.Select(static other => (float)other.Id));
                marks.Add(Element("pointInfos", ("pointIndex", points[0]), ("areaIds", areas)));
            }
        }
        var border = Element(
            "borderLine",
            ("sprite", "particles/band"),
            ("corners", Numbers(corners.SelectMany(static place => new[] { place.X, place.Y }))),
            ("sortingOrder", -1));
        border.Add(marks, Element("ClipPlayer", ("clips", "clips/tribes.qpk#sweep"), ("clock", "Real")));
        return border;
    }

    /// <summary>Both sides of the corner lie against one neighbour.</summary>
    static bool IsInland(Domains.Area area, int corner) =>
        Domains.Areas.Any(other =>
            other != area
            && Enumerable.Range(-1, 3)
                .All(step => other.Corners.Contains(area.Corners[(corner + step + area.Corners.Length) % area.Corners.Length])));

    /// <summary>
    /// Puffs lie where the loose grid falls within the area. The grid is the same for each area, so
    /// neighbours draw from one common pattern.
    /// </summary>
    static XElement Mist(Domains.Area area)
    {
        var mist = Element(
            "mist",
            ("sprite", "particles/smoke"),
            ("tint", "#F6F2EEB8"),
            ("puffs", Numbers(Places(2.1f).Where(area.Holds).SelectMany(static place => new[] { place.X, place.Y }))));
        mist.Add(Element("ClipPlayer", ("clips", "clips/tribes.qpk#lift"), ("clock", "Real")));
        return mist;
    }

    /// <param name="land">The picture of the ground, whose ways and rivers stay clear.</param>
    static XElement Scenery(XElement land)
    {
        var scenery = new XElement("scenery");
        // Draws are made in the order of the places, and some only if the tests before them hold.
        // One more or one fewer changes everything placed after it.
        var dice = new Random(38);
        // Cuts each drawn line into its straight pieces: points A, B, C give A to B and B to C.
        var ways = land.Elements("curve")
            .SelectMany(LandscapePainter.Lines)
            .SelectMany(static line => line.Zip(line.Skip(1), static (from, to) => (From: from, To: to)))
            .ToList();
        foreach (var place in Places(1.25f).Where(place => Domains.Camps.All(camp => Vector2.Distance(camp, place) > 2.7f)))
        {
            // The nearest area decides what grows here, and "wild" is the distance to it.
            var (area, wild) = Domains.Areas.Select(area => (area, Distance: area.DistanceTo(place))).MinBy(static one => one.Distance);
            var room = ways.Min(way => Distance(place, way.From, way.To));
            // Two slow waves over the map add up to between -2 and 2. Above 0.2 is a grove, where
            // a plant has a chance of 0.75 instead of 0.1.
            var isGrove = MathF.Sin(place.X * 0.8f) + MathF.Sin(place.Y * 0.6f + place.X * 0.3f) > 0.2f;
            // A hill needs more room than a plant, and then comes up once in seven, at 0.75 to
            // 1.25 of its size. Places that get no hill may still get a plant; an empty name among
            // the area's plants leaves the spot bare.
            if (wild > 2.8f && room > 2.6f && dice.Next(7) == 0)
                Put(area.Hill.Mesh, area.Hill.Size * (0.75f + dice.NextSingle() / 2));
            else if (room > 1 && wild < 7 && dice.NextDouble() < (isGrove ? 0.75 : 0.1)
                && area.Plants[dice.Next(area.Plants.Length)] is not "" and var plant)
                Put(plant, 0.26f + dice.NextSingle() * 0.1f);

            void Put(string mesh, float scale) =>
                scenery.Add(Element(
                    "model",
                    ("mesh", $"wilds/{mesh}"),
                    ("farMesh", $"wilds/{mesh}_far"),
                    ("at", Numbers([place.X, 0, place.Y])),
                    ("euler", $"0 {dice.Next(360)} 0"),
                    ("scale", Numbers([scale]))));
        }
        return scenery;
    }

    /// <summary>
    /// Distance to a piece of a line, not to the endless line. From (7, 4) to the piece from (0, 0)
    /// to (4, 0) the share is 28 / 16, held at 1, so the end (4, 0) counts and the result is 5.
    /// </summary>
    static float Distance(Vector2 place, Vector2 from, Vector2 to)
    {
        var way = to - from;
        return Vector2.Distance(place, from + way * Math.Clamp(Vector2.Dot(place - from, way) / way.LengthSquared(), 0, 1));
    }

    /// <summary>All over the map, about so far apart.</summary>
    static IEnumerable<Vector2> Places(float step)
    {
        // Each call starts from the same seed, so the same step gives the same places. A place
        // moves by up to 0.4 of the step each way, which hides the grid but can carry it slightly
        // past the edge.
        var dice = new Random(7);
        for (var z = Domains.Reach.Y; z > -Domains.Reach.Y; z -= step)
            for (var x = -Domains.Reach.X; x < Domains.Reach.X; x += step)
                yield return new Vector2(x, z) + (new Vector2(dice.NextSingle(), dice.NextSingle()) - new Vector2(0.5f)) * step * 0.8f;
    }

    static XElement Element(string name, params (string Name, object Value)[] attributes) =>
        new(name, attributes.Select(static one => new XAttribute(one.Name, one.Value)));

    /// <summary>
    /// At most three decimals and a point whatever the system's culture: 1.25 and 2 become "1.25
    /// 2".
    /// </summary>
    static string Numbers(IEnumerable<float> numbers) =>
        string.Join(' ', numbers.Select(static number => number.ToString("0.###", CultureInfo.InvariantCulture)));
}
