/*
 * Adds the hard parts of a beast: antlers and horns on the head, hoofs, claws or toe lines on the
 * feet, and spines on the back. Shape goes through them in that order and sets c.Hang before each
 * group to the head, to the foot in question, and to the skin. Toes are made only at near sight,
 * the others at any. Most roots are sunk a little below the skin, so that nothing seems to float.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using Pack.Models;

namespace Pack.Beasts;

/// <summary>What is hard about a beast: antlers, horns, spines, hoofs and claws.</summary>
sealed class Horns(Clay c, Anatomy body)
{
    static readonly Color s_hoof = Color.Parse("#4A3A3C");

    readonly Beast _beast = body.Beast;

    public void Shape(Sight sight)
    {
        c.Hang = body.On("head");
        foreach (var side in (int[])[-1, 1])
        {
            // Antlers is both switch and size: 0 means none, and otherwise it is their size as a
            // share of the beast's height.
            if (_beast.Antlers > 0)
                Antler(side);
            if (_beast.HasHorns)
                Horn(side);
        }
        foreach (var leg in Anatomy.Legs)
        {
            // Has to be set anew for each leg before its hoof or toes are made, or they would
            // follow another foot.
            c.Hang = body.On("foot_" + leg);
            if (_beast.Foot == Foot.Hoof)
                Hoof(body.JointsOf(leg)[3]);
            else if (sight == Sight.Near)
                Toes(body.JointsOf(leg)[3]);
        }
        c.Hang = body.OnSkin;
        if (_beast.IsFierce)
            Spines();
    }

    /// <summary>
    /// Sends a ray up from the middle of the head, moved back, to where it leaves the flesh. Aside
    /// carries the sign of the side, and a larger one brings the root further down the side of the
    /// skull.
    /// </summary>
    Vector3 Root(float aside, float back) => body.Flesh.Toward(body.InHead(0, 0, -back), new(aside, 1, 0));

    /// <summary>A beam that sweeps back and up, with tines to the front.</summary>
    void Antler(int side)
    {
        var root = Root(side * 0.5f, 0.05f);
        var size = _beast.Antlers * _beast.Height;
        Glaze bone = new(_beast.Bone) { Fade = _beast.Bone.Lighter(0.4f) };
        // The first point is 0.05 of the size under the root, which hides the end of the beam in
        // the head.
        Vector3[] beam = [At(0, -0.05f, 0), At(0.2f, 0.22f, -0.14f), At(0.42f, 0.5f, -0.2f), At(0.46f, 0.8f, -0.05f), At(0.36f, 1, 0.08f)];
        c.Strand(bone, beam, [size * 0.058f, size * 0.05f, size * 0.044f, size * 0.034f, 0]);
        // A curve through the points of the beam itself, so that every tine starts on it. Move the
        // beam and the tines follow.
        var line = Profile.Through(beam);
        // Where on the beam a tine starts, its length as a share of the antler, and how far it
        // leans out; below 0, as in the last, it leans inward.
        ReadOnlySpan<(float From, float Length, float Aside)> tines =
            [(0.1f, 0.26f, 0.1f), (0.36f, 0.32f, 0.3f), (0.62f, 0.28f, 0.5f), (0.8f, 0.2f, -0.3f)];
        foreach (var (from, length, aside) in tines)
        {
            var start = line(from);
            c.Strand(
                bone,
                [
                    start,
                    start + new Vector3(side * aside * 0.4f, 0.25f, 0.6f) * length * size,
                    start + new Vector3(side * aside, 0.95f, 0.75f) * length * size,
                ],
                [size * 0.036f, size * 0.032f, 0]);
        }

        Vector3 At(float x, float y, float z) => root + new Vector3(side * x, y, z) * size;
    }

    void Horn(int side)
    {
        // The larger aside, 0.75 to the antlers' 0.5, puts horns lower on the skull and leaves
        // room for both.
        var root = Root(side * 0.75f, 0.1f);
        var size = _beast.Head.Y * 1.2f;
        c.Strand(
            Glaze.Gloss(_beast.Bone) with { Fade = s_hoof },
            [At(-0.1f, -0.05f, 0), At(0.4f, 0.05f, 0.02f), At(0.66f, 0.38f, 0.14f), At(0.5f, 0.78f, 0.26f)],
            [size * 0.16f, size * 0.15f, size * 0.1f, 0]);

        Vector3 At(float x, float y, float z) => root + new Vector3(side * x, y, z) * size;
    }

    /// <summary>From the nape to the rump, each glowing at its tip.</summary>
    void Spines()
    {
        var spine = Glaze.Gloss(s_hoof) with { Fade = _beast.Eyes };
        for (var i = 0; i < 9; i++)
            for (var row = -1; row <= 1; row++)
            {
                // The side rows have spines only at odd i, which sets them between those of the
                // middle row: 9 in the middle and 4 on each side.
                if (row != 0 && i % 2 == 0)
                    continue;
                var at = i / 8f;
                var root = body.OnTrunk(_beast.Length * (0.3f - at * 0.72f), row * 32);
                // Degrees run from 40 to 180, so spines start at about 0.25 of the height, are
                // longest, 0.32, some way behind the nape, and end at 0.12. Those in the side rows
                // are 0.6 as long.
                var size = _beast.Height * (0.12f + 0.2f * Profile.Sin(40 + at * 140)) * (row == 0 ? 1 : 0.6f);
                var way = Vector3.Normalize(body.Flesh.Outward(root) + new Vector3(0, 0.25f, -0.55f));
                c.Strand(
                    spine,
                    [root - way * size * 0.1f, root + way * size * 0.45f, root + (way + new Vector3(0, 0.1f, -0.22f)) * size],
                    [size * 0.17f, size * 0.13f, 0]);
            }
    }

    void Hoof(Vector3 sole)
    {
        var size = _beast.Legs;
        c.At(
            sole + Vector3.UnitZ * size * 0.12f,
            () => c.Lathe(
                Glaze.Gloss(s_hoof),
                (0, 0),
                (size * 0.6f, 0.001f),
                (size * 0.56f, size * 0.2f),
                (size * 0.46f, size * 0.55f),
                (0, size * 0.6f)),
            scale: new(1, 1, 1.12f));
    }

    /// <summary>Claws where they are long, or else the lines between the toes.</summary>
    void Toes(Vector3 sole)
    {
        var size = _beast.Legs;
        // A foot that stands on its whole sole reaches further ahead, so its toes begin at 1.25
        // leg widths, not 0.9.
        var front = sole.Z + size * (_beast.Foot == Foot.Sole ? 1.25f : 0.9f);
        var length = size * (_beast.IsFierce ? 0.6f : 0.26f);
        for (var i = -1; i <= 1; i++)
            if (_beast.IsFierce || _beast.Foot == Foot.Sole)
            {
                // Height counts from the ground at y 0, not from the sole. The middle claw leads,
                // as i * i draws the outer two back. A fierce claw is 0.6 long and drops 0.4 of
                // that, so it ends 0.06 above the ground.
                var root = new Vector3(sole.X + i * size * 0.3f, size * 0.3f, front - size * 0.08f * i * i);
                c.Strand(
                    Glaze.Gloss(_beast.IsFierce ? _beast.Bone : s_hoof),
                    [root, root + new Vector3(0, 0.1f, 0.5f) * length, root + new Vector3(0, -0.4f, 1) * length],
                    [length * 0.22f, length * 0.2f, 0]);
            }
            else if (i != 0)
                c.Strand(
                    ((Glaze)_beast.Color.Darker(0.55f)).Bare,
                    [Line(i, 0.62f, 0.26f), Line(i, 0.36f, 0.015f), Line(i, 0.08f, 0.06f)],
                    [size * 0.03f]);

        Vector3 Line(int i, float up, float back) => new(sole.X + i * size * 0.2f, size * up, front - size * back);
    }
}
