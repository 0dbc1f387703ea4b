/*
 * Shapes a road arch from posts, beams and roofs. Shape places the parts, and Both repeats on the
 * other side what is drawn once for x above 0. Heights have to agree between the parts: each roof
 * sits where its posts end, and the beams end just below. The profiles of Lathe are pairs of
 * radius and height.
 */
using System.Numerics;
using Pack.Figurines;
using static Pack.Figurines.Profile;
using static Pack.Sets.Decor;

namespace Pack.Sets;

/// <summary>The arch over a great road: three bays under tiled roofs, 9 m wide and 7 m high.</summary>
static class Archway
{
    /// <summary>
    /// Distances of the posts from the middle: the central bay is 5 wide, the side bays 1.6, with
    /// their middles at 3.3.
    /// </summary>
    const float Inner = 2.5f, Outer = 4.1f;

    public static void Shape(Clay c)
    {
        c.Both(_ =>
        {
            Post(c, Inner, 5.6f);
            Post(c, Outer, 4.42f);
            c.At(new((Inner + Outer) / 2, 0, 0), () =>
            {
                Lintel(c, Outer - Inner, 3.9f);
                Roof(c, new(0, 4.42f, 0), 1.2f, 0.8f);
            });
        });
        // The pieces stack up: the beam ends at 4.75 + 0.5 = 5.25, where the red block starts, and
        // that reaches 5.61, just into the foot of the roof.
        Lintel(c, 2 * Inner, 4.75f);
        c.Block(new(Red, Leaf: Clouds, Tile: 0.45f), new(0, 5.25f, 0), new(2 * Inner, 0.36f, 0.3f));
        Roof(c, new(0, 5.6f, 0), 3.2f, 1.15f);
    }

    static void Post(Clay c, float x, float height) => c.At(new(x, 0, 0), () =>
    {
        c.Block(new(Marble, Leaf: Bricks, Tile: 0.6f), default, new(0.62f, 0.5f, 0.62f));
        c.Lathe(Marble, (0.3f, 0.5f), (0.34f, 0.62f), (0.22f, 0.82f));
        // Starts 0.02 below the top of the marble, so no gap shows between them.
        c.Lathe(Lacquer, (0.17f, 0.8f), (0.17f, height / 2), (0.165f, height));
        foreach (var y in (float[])[0.86f, height - 0.95f])
            c.Ring(Gold, new(0, y, 0), 0.18f, 0.03f);
    });

    /// <summary>A painted beam, with fretwork in its corners.</summary>
    static void Lintel(Clay c, float width, float height)
    {
        c.Block(new(Teal, Leaf: Frieze, Tile: Glaze.Band), new(0, height, 0), new(width, 0.5f, 0.34f));
        foreach (var y in (float[])[height - 0.03f, height + 0.47f])
            c.Block(Gold, new(0, y, 0), new(width, 0.06f, 0.4f));
        c.Both(_ =>
        {
            // Three steps, 0.9, 0.63 and 0.36 wide, each below the last. Half the width is taken
            // off the position, so their outer ends stay in line, 0.1 inside the beam's end.
            for (var i = 0; i < 3; i++)
                c.Block(
                    new(Gilt, Leaf: Fret, Tile: 0.18f),
                    new(width / 2 - 0.1f - (0.9f - i * 0.27f) / 2, height - 0.21f - i * 0.18f, 0),
                    new(0.9f - i * 0.27f, 0.18f, 0.05f));
        });
    }

    /// <param name="half">How far its eaves reach to either side.</param>
    static void Roof(Clay c, Vector3 foot, float half, float height) => c.At(foot, () =>
    {
        // Spaces the brackets evenly, about 0.29 apart: 17 for a half of 3.2 and 7 for 1.2. The
        // limit is 0.73 rather than 0.72 so that rounding can't lose the last one.
        for (var x = -half * 0.72f; x <= half * 0.73f; x += half * 1.44f / MathF.Round(half * 5))
            c.Block(Gold, new(x, 0, -0.2f), new(0.12f, 0.2f, 0.5f));
        c.Surface(Wine, 16, 1, (u, v) => Slope(2 * u - 1, 1) + new Vector3(0, -0.06f, v * 0.9f), outside: -Vector3.UnitY);
        // Slope takes x from -1 to 1 and down from 0 at the ridge to 1 at the eaves. The roof
        // widens from 0.7 of half to all of it, and sags: halfway down it is at 0.325 of the
        // height, not 0.5. The fifth power keeps the eaves nearly level at 0.16 until close to the
        // corners, which reach 0.48.
        c.Surface(Glaze.Gloss(Teal), 24, 6, (u, v) => Slope(2 * u - 1, v), outside: Vector3.UnitY - Vector3.UnitZ);
        var ribs = (int)(half * 6);
        for (var i = -ribs; i <= ribs; i++)
            c.Strand(Glaze.Gloss(Teal), t => Slope(i / (float)ribs, t), 6, Even(0.035f), 1, _ => Vector3.UnitX);
        c.Strand(Gold, t => Slope(2 * t - 1, 1), 24, Even(0.05f), 1, _ => Vector3.UnitZ);
        // The sixth power leaves the ridge almost flat and lifts only its ends, by 0.22.
        c.Strand(
            Gold,
            t => new Vector3((2 * t - 1) * half * 0.72f, height + 0.05f + 0.22f * MathF.Pow(2 * t - 1, 6), 0),
            24,
            Even(0.05f, 0.09f, 0.09f, 0.09f, 0.05f),
            1,
            _ => Vector3.UnitZ);
        c.Both(_ => c.Strand(Gold, t => Slope(1, t), 8, Even(0.05f, 0.06f, 0.035f), 1, _ => Vector3.UnitZ));

        // From the ridge down to the eaves, whose corners swing up.
        Vector3 Slope(float x, float down) => new(
            x * half * (0.7f + 0.3f * down),
            height * (1 - down) * (1 - 0.35f * Sin(down * 180)) + 0.16f + 0.32f * MathF.Pow(MathF.Abs(x), 5) * down * down,
            -0.75f * down);
    });
}
