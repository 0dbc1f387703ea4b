using System.Numerics;
using Engine;
using Pack.Figurines;
using Pack.Models;
using static Pack.Figurines.Profile;

namespace Pack.Lands;

/// <summary>The leaves of a tree, which hang over each other like tiles on a roof.</summary>
/// <param name="Deep">The colour of those within and below.</param>
/// <param name="Bright">The colour of those in the sun.</param>
/// <param name="Size">Of one.</param>
/// <param name="Width">Half of it, as a part of its size.</param>
/// <param name="Count">On each ball.</param>
sealed record Foliage(Color Deep, Color Bright, float Size, float Width, int Count = 34)
{
    /// <summary>Balls of leaves on which light falls as on one.</summary>
    /// <param name="heart">From where all leaves look away.</param>
    public void Crown(Clay c, Vector3 heart, params (Vector3 Middle, Vector3 Radii)[] balls)
    {
        c.Hang = _ => (12, 0, 0);
        foreach (var (number, (middle, radii)) in balls.Index())
        {
            c.At(middle, () => Core(c, radii * 0.92f));
            // From afar, fewer and larger ones look the same, as long as none stands out.
            var (count, size, difference) = c.IsFar ? (Count / 3, Size * 1.5f, 0.1f) : (Count, Size, 0.26f);
            size *= MathF.Sqrt(radii.X / balls[0].Radii.X);
            for (var i = 0; i < count; i++)
            {
                var up = 1 - 1.5f * (i + 0.5f) / count;
                var (turn, aside) = (i * 137.5f + number * 50, MathF.Sqrt(1 - up * up));
                var way = new Vector3(Sin(turn) * aside, up, Cos(turn) * aside);
                var place = middle + way * radii;
                Leaf(
                    c,
                    Color.Lerp(Deep, Bright, Math.Clamp(0.42f + 0.42f * up + difference * Sin(i * 222 + number * 50), 0, 1)),
                    place,
                    Vector3.Normalize(way / radii),
                    Vector3.Normalize(place - heart),
                    size * (1 + 0.2f * Sin(i * 77)));
            }
        }
    }

    /// <summary>What shows between the leaves.</summary>
    void Core(Clay c, Vector3 radii) => c.Surface(
        new Glaze(Color.Lerp(Deep, Bright, 0.3f)) { Fade = Deep.Darker(0.3f) }.Bare,
        5,
        3,
        (u, v) => Round(u, v) * (v > 0.5f ? new Vector3(1, 0.7f, 1) : Vector3.One) * radii);

    void Leaf(Clay c, Color color, Vector3 place, Vector3 outward, Vector3 light, float size)
    {
        var side = Vector3.Normalize(Vector3.Cross(outward, new(0.01f, 1, 0.02f)));
        var along = Vector3.Cross(side, outward);
        along = Vector3.Normalize((along.Y > 0 ? -along : along) + outward * 0.45f);
        c.Surface(
            new Glaze(color) { Fade = color.Lighter(0.18f) }.Bare,
            1,
            c.IsFar ? 1 : 3,
            // From afar it is a square that hangs by a corner.
            (u, v) => c.IsFar ? At((u + v) / 2, u - v) : At(v, (2 * u - 1) * MathF.Pow(Sin(v * 180), 0.7f)),
            bend: _ => light,
            outside: outward);

        Vector3 At(float down, float aside) =>
            place + size * (along * (1.7f * down - 0.7f) + side * aside * Width + outward * 0.16f * Sin(down * 180));
    }
}
