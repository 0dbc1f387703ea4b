/*
 * Builds a mesh for each landscape that has "water" elements and packs them into one bundle. Draw
 * puts all waters of a landscape into one Clay; Fill finds the curve a water names and goes
 * through its contours, a closed one as a Pool, an open one as a Stream. Both get their points
 * from At in units of the picture and divide them by "metre" before they become vertices.
 */
using System.Numerics;
using System.Xml.Linq;
using Engine;
using Pack.Drawing;
using Pack.Figurines;
using Pack.Lands;
using SkiaSharp;

namespace Pack;

/// <summary>
/// Packs the waters of landscapes that lie on the ground. They ripple between the shores that are painted there:
/// "waters/alliance_hall".
/// </summary>
static class WaterMaker
{
    /// <summary>The size of its ripples, in m.</summary>
    const float Tile = 1.5f;

    public static IEnumerable<Job> Jobs(WorkTree tree)
    {
        const string path = "models/waters.qpk";
        var landscapes = LandscapeMaker.Landscapes(tree).Where(static one => one.Landscape.Elements("water").Any()).ToArray();
        // The whole XML of a landscape is the input, so that a change to its curves counts too,
        // not just one to its waters.
        yield return new Job("game/" + path, landscapes.Select(static one => one.Name + one.Landscape), bundle =>
        {
            foreach (var (name, landscape) in landscapes)
                bundle.Add(name, "mesh", Draw(name, landscape).ToBytes(), ("needs", "models/wilds.qpk#paintwork"));
        });
    }

    static Mesh Draw(string name, XElement landscape)
    {
        var clay = new Clay();
        // The index sets the height: 0, then -0.004, then -0.008. To reorder the elements is to
        // change which water covers which.
        foreach (var (number, layer) in landscape.Elements("water").Index())
            layer.Located(() =>
            {
                // Where one flows into another, the first lies over it.
                clay.At(new(0, -0.004f * number, 0), () => Fill(clay, landscape, layer));
                layer.Finish();
                return layer;
            });
        return clay.ToMesh(name);
    }

    static void Fill(Clay clay, XElement landscape, XElement layer)
    {
        var path = layer.Need("path");
        // The first curve of that name wins; a missing one stops the job.
        var curve = landscape.Elements("curve").FirstOrDefault(curve => curve.Text("name") == path)
            ?? throw new FormatException($"there is no curve '{path}'");
        using var outline = SKPath.ParseSvgPathData(LandscapePainter.Curve(default, curve));
        using var way = new SKPathMeasure(outline);
        // The last color is the glaze's own and the first its Fade; a single one serves as both.
        var colors = layer.Need("colors").Split(' ');
        var glaze = new Glaze(Color.Parse(colors[^1]), MeshPaint.Water, Wilds.Ripples) { Fade = Color.Parse(colors[0]) }.Bare;
        // A new SKPathMeasure already stands on the first contour, so the work comes before
        // NextContour.
        do
            if (way.IsClosed)
                Pool(clay, glaze, way, landscape.Size("metre"));
            else
                Stream(clay, glaze, way, landscape.Size("metre"), layer.Size("line"));
        while (way.NextContour());
    }

    static void Pool(Clay c, Glaze glaze, SKPathMeasure shore, float metre)
    {
        const int sides = 48;
        // 49 points for 48 sides: the last falls on the first again and closes the ring.
        var rim = Enumerable.Range(0, sides + 1).Select(i => At(shore, shore.Length * i / sides, 0) / metre).ToArray();
        // The doubled start is skipped, or it would pull the middle towards itself.
        var middle = rim.Skip(1).Aggregate(static (sum, place) => sum + place) / sides;
        // Here u runs round the shore and v from the middle to the rim. The ripples take their
        // place from the ground instead, so they don't bend round the pool.
        c.Surface(glaze, sides, 6, Place, (u, v) => new Vector2(Place(u, v).X, Place(u, v).Z) / Tile, outside: Vector3.UnitY);

        // Rounding turns a u of 0.25 into rim point 12.
        Vector3 Place(float u, float v) => Vector3.Lerp(middle, rim[(int)MathF.Round(u * sides)], v);
    }

    /// <summary>Its ripples run along it.</summary>
    static void Stream(Clay c, Glaze glaze, SKPathMeasure way, float metre, float width)
    {
        // Two strips, each from the middle line at v = 0 to its bank at half the width. A way of
        // 10 m gets 30 steps along it.
        foreach (var side in (int[])[-1, 1])
            c.Surface(
                glaze,
                (int)(way.Length / metre * 3),
                3,
                (u, v) => At(way, way.Length * u, side * v * width / 2) / metre,
                (u, v) => new Vector2(way.Length * u, side * v * width / 2) / metre / Tile,
                outside: Vector3.UnitY);
    }

    static Vector3 At(SKPathMeasure way, float along, float aside)
    {
        var place = LandscapePainter.Beside(way, along, aside);
        // Down in the picture becomes negative Z on flat ground.
        return new Vector3(place.X, 0, -place.Y);
    }
}
