/*
 * Dresses a beast in collar, barding and saddle, each only where its flag asks for it. Shape is
 * the way in: it gives the clay a Hang, which binds what is modelled to bones, then runs the
 * makers. They ask the body for places by a position along neck or trunk and an angle in degrees,
 * with 0 on top. Cloth and Band turn such places into surfaces.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using Pack.Models;
using static Pack.Figurines.Profile;

namespace Pack.Beasts;

/// <summary>What people put on beasts.</summary>
sealed class Tack(Clay c, Anatomy body)
{
    readonly Beast _beast = body.Beast;

    public void Shape(Sight sight)
    {
        c.Hang = body.OnSkin;
        if (_beast.HasCollar)
            Collar();
        if (_beast.HasBarding)
            Barding();
        if (_beast.HasSaddle)
            Saddle(sight == Sight.Far);
    }

    /// <summary>A red cord with a bell. It is pulled tight, so fur that stands out doesn't dent it.</summary>
    void Collar()
    {
        const float at = 0.46f;
        const int steps = 24;
        var thick = _beast.Head.X * 0.055f;
        var reach = new float[steps];
        for (var i = 0; i < steps; i++)
            reach[i] = Vector3.Distance(body.FromNeck(at, 0).Middle, body.OnNeck(at, i * 360f / steps));
        Band(
            Palette.Vermilion,
            around =>
            {
                var (middle, way) = body.FromNeck(at, around);
                // Each of the 24 measured points, 15 degrees apart, is projected onto this
                // direction, and the farthest wins, so hollows between tufts are bridged. With a
                // tuft of 1.2 at 0 degrees and 1 elsewhere, the cord at 15 degrees runs at 1.2 *
                // cos 15 = 1.16 and not at 1.
                return middle + way * reach.Select((far, i) => far * Cos(around - i * 360f / steps)).Max();
            },
            place => Vector3.Normalize(place - body.FromNeck(at, 0).Middle),
            thick);
        var throat = body.OnNeck(at, 180);
        c.Hang = body.OnSkinAt(throat);
        c.Bead(Glaze.Metal(Palette.Gold), throat + new Vector3(0, -0.8f, 1.6f) * thick, thick * 2.3f);
        c.Bead(Palette.DarkWood, throat + new Vector3(0, -2f, 3.1f) * thick, thick * 0.6f);
    }

    void Saddle(bool isFar)
    {
        var size = _beast.Height;
        // The gold cloth lies lower than the red one but is 0.025 longer at each end and 5 degrees
        // deeper on each side, so it shows as a hem.
        Cloth(new Glaze(Palette.Gold, MeshPaint.Own), -0.29f, 0.25f, 74, 0.014f);
        Cloth(new Glaze(Palette.Vermilion, MeshPaint.SecondDye), -0.265f, 0.225f, 69, 0.02f);
        if (isFar)
            return;
        Band(Palette.DarkWood, around => body.OnTrunk(0.06f, around), body.Flesh.Outward, 0.016f);
        c.Hang = body.On("chest");
        c.Strand(
            Glaze.Gloss(Palette.DarkWood),
            [new(0, size + 0.1f, -0.25f), new(0, size + 0.035f, -0.14f), new(0, size + 0.025f, 0.04f), new(0, size + 0.11f, 0.19f)],
            [0.1f, 0.15f, 0.13f, 0.05f],
            0.32f,
            Vector3.UnitY);
    }

    /// <summary>Armour before and behind the saddle.</summary>
    void Barding()
    {
        // The two pieces stop at -0.3 and start at 0.27, which leaves room for the saddle's cloth
        // from -0.29 to 0.25.
        Cloth(Palette.Gold.Darker(0.1f), -0.62f, -0.3f, 88, 0.022f);
        Cloth(Palette.Gold.Darker(0.1f), 0.27f, 0.5f, 88, 0.022f);
    }

    /// <summary>A cloth over the back, as far down as the degrees say.</summary>
    void Cloth(Glaze glaze, float from, float to, float down, float lift) => c.Surface(
        glaze,
        14,
        6,
        (u, v) => body.Flesh.Above(body.OnTrunk(float.Lerp(from, to, v), (2 * u - 1) * down), lift),
        outside: Vector3.UnitY);

    /// <summary>A cord around the body.</summary>
    void Band(Glaze glaze, Func<float, Vector3> at, Func<Vector3, Vector3> outward, float thick) => c.Surface(glaze, 6, 24, (u, v) =>
    {
        var place = at(v * 360);
        var up = outward(place);
        // The cord's direction is taken from places 4 degrees before and behind; the cross product
        // then gives the second axis of its round section.
        var along = Vector3.Normalize(Vector3.Cross(up, at(v * 360 + 4) - at(v * 360 - 4)));
        // The middle of the section is raised by half of thick, so the cord reaches from 0.5 below
        // the place to 1.5 above it and leaves no gap to the skin.
        return place + (up * (0.5f + Cos(u * 360)) + along * Sin(u * 360)) * thick;
    });
}
