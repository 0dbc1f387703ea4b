/*
 * Models a wagon body, one wheel and three loads, each by a method that can be called alone. They
 * share the height of the wagon's floor, so the loads fit when drawn at the same origin as the
 * wagon. The wheel is built around its own origin, so that it can be placed and turned separately.
 */
using System.Numerics;
using Engine;

namespace Pack.Models;

/// <summary>The wagon of the alliances' expeditions, which goes towards +z, and its loads.</summary>
static class Caravans
{
    /// <summary>
    /// The top of the floor: its board starts 0.14 lower and is 0.14 thick.
    /// </summary>
    const float Bed = 0.8f;

    public static void Wagon(Sculptor s)
    {
        s.Color = Palette.Wood;
        s.Box(new Vector3(0, Bed - 0.14f, 0), new Vector3(1.5f, 0.14f, 2.4f));
        s.Beam(0.1f, 0.1f, new(0, Bed - 0.1f, 1.1f), new(0, 1.1f, 3.2f));
        s.Color = Palette.Vermilion;
        s.Twice(side =>
        {
            s.Box(new Vector3(side * 0.72f, Bed, 0), new Vector3(0.09f, 0.38f, 2.4f));
            s.Box(new Vector3(0, Bed, side * 1.16f), new Vector3(1.5f, 0.38f, 0.09f));
        });
    }

    /// <summary>It turns about x.</summary>
    public static void Wheel(Sculptor s)
    {
        // Ten spokes, 36 degrees apart, each carry a piece of rim. At the outer radius of 0.66 a
        // piece must be 0.43 long to meet its neighbours.
        for (var spoke = 0; spoke < 10; spoke++)
            s.At(Vector3.Zero, () =>
            {
                s.Color = Palette.Gold.Darker();
                s.Box(0.07f, 0.58f, 0.07f);
                s.Color = Palette.DarkWood;
                s.Box(new Vector3(0, 0.54f, 0), new Vector3(0.14f, 0.12f, 0.43f));
            }, new Vector3(spoke * 36, 0, 0));
    }

    public static void Sacks(Sculptor s)
    {
        s.Color = Palette.Paper;
        foreach (var (x, z) in new[] { (-0.32f, -0.7f), (0.32f, -0.62f), (0, -0.1f) })
            s.Ball(new(x, Bed + 0.32f, z), new(0.66f, 0.62f, 0.7f), 7, 5);
    }

    public static void Treasure(Sculptor s)
    {
        // The third chest stands on the first, whose height is 0.6.
        foreach (var place in (Vector3[])[new(0, Bed, -0.65f), new(0, Bed, 0.6f), new(0, Bed + 0.6f, -0.3f)])
        {
            s.Color = Palette.DarkRed;
            s.Box(place, new Vector3(1.2f, 0.6f, 0.85f));
            s.Color = Palette.Gold;
            s.Twice(side => s.Box(place + Vector3.UnitX * side * 0.35f, new Vector3(0.16f, 0.63f, 0.88f)));
        }
        // The heap gets the gold that the last chest's bands left set.
        s.At(0, Bed + 0.75f, 0.6f, () => s.Blob(1.1f, 0.7f, 0.8f));
    }

    /// <summary>Closed and bound with iron.</summary>
    public static void Tilt(Sculptor s)
    {
        s.Color = Color.Parse("#3F73B8");
        s.Hull(10, (new(0, Bed + 0.5f, -1.15f), 1.5f, 1.5f), (new(0, Bed + 0.5f, 1.15f), 1.5f, 1.5f));
        s.Color = Palette.Iron;
        // The hoops are 0.08 wider than the cover, so they stand out from it.
        foreach (var z in (float[])[-1, 0, 1])
            s.Hull(10, (new(0, Bed + 0.5f, z - 0.08f), 1.58f, 1.58f), (new(0, Bed + 0.5f, z + 0.08f), 1.58f, 1.58f));
    }
}
