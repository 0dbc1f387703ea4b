/*
 * Models a round practice ground in Clay: a slightly domed disc of sand, then 24 kerbstones set
 * around its rim.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using Pack.Models;
using static Pack.Figurines.Profile;

namespace Pack.Lands;

static class Drill
{
    /// <summary>Sand between kerbstones, 4 m wide and 0.2 m high, on which heroes practise.</summary>
    public static void Ring(Clay c)
    {
        var sand = new Glaze(Color.Parse("#E8CA98"), Leaf: Wilds.Trail) { Fade = Color.Parse("#C8A06C") }.Bare;
        c.Surface(
            sand,
            24,
            3,
            (u, v) => new(Sin(u * 360) * 1.75f * v, 0.19f - 0.05f * v * v, Cos(u * 360) * 1.75f * v),
            (u, v) => new Vector2(Sin(u * 360), Cos(u * 360)) * v * 1.1f,
            outside: Vector3.UnitY);
        // The outline runs from the outer foot over the top to the inside, where it ends at 1.71
        // m, within the sand's radius of 1.75, so that no gap shows between them.
        const int stones = 24;
        Vector2[] profile = [new(2.06f, -0.02f), new(2.05f, 0.15f), new(1.99f, 0.2f), new(1.76f, 0.2f), new(1.71f, 0.12f)];
        for (var i = 0; i < stones; i++)
        {
            var color = Color.Parse("#D8CCBC").Darker(0.07f + 0.07f * Sin(i * 137.5f));
            c.Surface(new Glaze(color, Leaf: Wilds.Stone, Tile: 0.8f).Bare, 2, profile.Length - 1, (u, v) =>
            {
                var at = profile[(int)MathF.Round(v * (profile.Length - 1))];
                // Each stone has 15 degrees and leaves 3 % free at both ends, which makes joints
                // of 0.9 degrees.
                var turn = (i + 0.03f + 0.94f * u) * 360 / stones;
                return new(Sin(turn) * at.X, at.Y, Cos(turn) * at.X);
            }, outside: new Vector3(Sin((i + 0.5f) * 360 / stones), 1, Cos((i + 0.5f) * 360 / stones)));
        }
    }
}
