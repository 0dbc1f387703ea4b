/*
 * Lays the painted patterns of a coat over the skin: stripes, leg rings and face strokes, glowing
 * cracks, or spots. Shape chooses by Coat and IsFierce and hangs them all on the skin. Each
 * pattern gives a function from stroke coordinates to places on the body; Stroke, or Spots on its
 * own, makes a thin sheet of it, and Raised lifts every point off the flesh.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using Pack.Models;
using static Pack.Figurines.Profile;

namespace Pack.Beasts;

/// <summary>What is painted on the skin: thin sheets that lie on the flesh and bend with it.</summary>
sealed class Markings(Clay c, Anatomy body)
{
    /// <summary>
    /// Keeps the sheets just clear of the skin; at 0 both would share one surface and flicker
    /// through each other.
    /// </summary>
    const float Lift = 0.004f;

    readonly Beast _beast = body.Beast;

    float Size => _beast.Height;
    /// <summary>
    /// A fierce beast's marks glow in the colour of its eyes, except for stripes, which keep the
    /// plain colour of the marks.
    /// </summary>
    Glaze Paint => _beast is { IsFierce: true, Coat: not Coat.Stripes } ? new(_beast.Eyes, MeshPaint.Glow) : new(_beast.Marks);

    public void Shape()
    {
        c.Hang = body.OnSkin;
        if (_beast.Coat == Coat.Stripes)
        {
            Stripes();
            Rings();
            Crest();
        }
        else if (_beast.IsFierce)
            Cracks();
        // Not part of the choice above: a fierce beast with spots gets cracks and spots, both
        // glowing.
        if (_beast.Coat == Coat.Spots)
            Spots();
    }

    /// <summary>A brush stroke through places on the skin, given by how far along it they are, and how far across, from -1 to 1.</summary>
    void Stroke(int along, Func<float, float, Vector3> at) => c.Surface(
        Paint.Bare,
        2,
        along,
        (u, v) => Raised(at(v, 2 * u - 1)),
        outside: body.Flesh.Outward(at(0.5f, 0)));

    Vector3 Raised(Vector3 place) => body.Flesh.Above(place, Lift);

    /// <summary>Thick on the back, and to a point on the flank.</summary>
    void Stripes()
    {
        for (var i = 0; i < 9; i++)
            foreach (var side in (int[])[-1, 1])
            {
                // Nine stripes from -0.42 to 0.3 of the length. Even ones go from 3 to 84 degrees
                // down the flank; odd ones are shorter, from 14 to 62, and fit between them.
                var z = _beast.Length * (0.36f * i / 4 - 0.42f);
                var (first, last) = i % 2 == 0 ? (3, 84) : (14, 62);
                // The first sine bends the stripe, the second sets its width: it begins at 25
                // degrees, is widest at 90, when t is about 0.42, and closes at 180.
                Stroke(6, (t, across) => body.OnTrunk(
                    z + (0.04f * Sin(t * 200) + across * 0.034f * MathF.Pow(Sin(25 + 155 * t), 0.8f)) * Size,
                    side * float.Lerp(first, last, t)));
            }
    }

    void Rings()
    {
        foreach (var leg in Anatomy.Legs)
        {
            var joints = body.JointsOf(leg);
            // The second letter of a leg's name tells its side, so a new name has to keep that
            // form.
            var side = leg[1] == 'r' ? 1 : -1;
            // The second limit is for short legs: rings lie 0.34 of the bone apart and are at most
            // 0.18 of it wide, so they can't run together.
            var wide = MathF.Min(0.02f * Size, 0.09f * Vector3.Distance(joints[1], joints[2]));
            for (var i = 0; i < 3; i++)
            {
                var inside = Vector3.Lerp(joints[1], joints[2], 0.12f + i * 0.34f);
                // As t goes from 0 to 1, the ray turns from the front over the outer side to the
                // back, so each ring is half a circle, pointed at both ends. The inside of the leg
                // stays bare.
                Stroke(10, (t, across) => body.Flesh.Toward(
                    inside + Vector3.UnitY * across * wide * Sin(180 * t),
                    new(side * Sin(180 * t + 0.01f), 0, Cos(180 * t))));
            }
        }
    }

    /// <summary>The sign for "king" on the brow, and the strokes of the cheeks.</summary>
    void Crest()
    {
        // Three strokes across, at 45, 58 and 71 degrees up, each narrower than the one below; the
        // single stroke after them crosses all three.
        for (var i = 0; i < 3; i++)
            Stroke(4, (t, across) =>
                body.OnHead((2 * t - 1) * (19 - 2 * i), 45 + i * 13 + 2 * Sin(t * 180) + across * 3.4f * Sin(30 + 120 * t)));
        Stroke(4, (t, across) => body.OnHead(across * 3, 44 + 28 * t));
        foreach (var side in (int[])[-1, 1])
            for (var i = 0; i < 3; i++)
                Stroke(4, (t, across) =>
                    body.OnHead(side * (72 + 34 * t), 16 - i * 17 - 6 * t + across * 4.5f * Sin(20 + 150 * t)));
    }

    /// <summary>Forked lines of light down the flanks and over the chest.</summary>
    void Cracks()
    {
        var zigzag = Even(0, 0.05f, -0.02f, 0.045f, -0.01f, 0.03f);
        foreach (var side in (int[])[-1, 1])
        {
            for (var i = 0; i < 5; i++)
            {
                var z = _beast.Length * (0.3f - i * 0.155f);
                var length = i % 2 == 0 ? 66 : 44;
                // The width shrinks with 1 - t, so each crack runs out to a point, at 90 degrees
                // for even i and at 68 for odd.
                Stroke(10, (t, across) => body.OnTrunk(z + (zigzag[t] + across * 0.017f * (1 - t)) * Size, side * (24 + length * t)));
            }
            for (var i = 0; i < 2; i++)
                Stroke(10, (t, across) => body.OnNeck(
                    0.62f - 0.3f * i + zigzag[t] * 1.5f + across * 0.05f * (1 - t), side * (178 - (70 - 16 * i) * t)));
        }
    }

    /// <summary>In rows on the back.</summary>
    void Spots()
    {
        for (var row = 0; row < 3; row++)
            for (var i = 0; i < 7; i++)
                foreach (var side in (int[])[-1, 1])
                {
                    // Odd rows move by half a step, so their spots lie between those of the next
                    // row. The sine shifts each spot by up to 3 degrees, which keeps the rows from
                    // looking ruled.
                    var (z, around) = (_beast.Length * (0.29f - (i + row % 2 * 0.5f) * 0.115f), side * (20 + row * 21 + 3 * Sin(i * 130)));
                    var radius = (0.026f - row * 0.003f) * Size;
                    // Turns a length on the skin into an angle around the trunk, taken as a
                    // cylinder as thick as Bulk. A radius of 0.1 on a Bulk of 1 is 0.2 radians, or
                    // about 11.5 degrees.
                    var degrees = float.RadiansToDegrees(radius / (_beast.Bulk * 0.5f));
                    // Here u goes round the spot and v from its middle to the rim, which makes a
                    // disc of eight corners, 1.2 times as long as it is wide.
                    c.Surface(
                        Paint.Bare,
                        8,
                        1,
                        (u, v) => Raised(body.OnTrunk(z + Cos(u * 360) * v * radius * 1.2f, around + Sin(u * 360) * v * degrees)),
                        outside: body.Flesh.Outward(body.OnTrunk(z, around)));
                }
    }
}
