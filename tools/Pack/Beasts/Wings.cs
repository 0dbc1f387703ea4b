/*
 * Models a pair of wings in clay, one side after the other. Shape sets the Hang for a side before
 * Wing makes that side's parts. Wing lays a curved arm from the shoulder, sets four rows of
 * feathers along it and covers the arm with a strand. Lengths are parts of Span, so wings grow
 * with the beast.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using Pack.Models;

namespace Pack.Beasts;

/// <summary>Raised wings of long feathers, which spread from the shoulders.</summary>
sealed class Wings(Clay c, Anatomy body)
{
    readonly Beast _beast = body.Beast;

    float Span => _beast.Height * 0.88f;

    public void Shape()
    {
        foreach (var side in (int[])[-1, 1])
        {
            // At the root a place follows the chest, and from 0.12 of Span outwards the wing bone
            // alone, so the joint bends without a tear. The pattern "is var" matches whatever it
            // gets and serves to name the bone.
            c.Hang = place => body.Skeleton["wing_" + (side > 0 ? "r" : "l")] is var wing
                ? (body.Skeleton["chest"], wing, Profile.Step(0, 0.12f, Vector3.Distance(place, Root(side)) / Span)) : default;
            Wing(side);
        }
    }

    Vector3 Root(int side) => body.Skeleton.PlaceOf("wing_" + (side > 0 ? "r" : "l"));

    void Wing(int side)
    {
        // The arm goes up and out to the wrist; from there the longest feathers spread.
        var arm = Profile.Through(At(0, 0, 0), At(0.3f, 0.1f, 0.02f), At(0.58f, 0.24f, 0.07f), At(0.8f, 0.28f, 0.16f));
        // Points mostly to the front. Rows are lifted along it, so a positive lift lies before the
        // arm and a negative one behind.
        var face = Vector3.Normalize(new(side * 0.1f, 0.1f, 1));
        // Each lies on the next like a tile on a roof.
        var tile = Vector3.Normalize(face - Vector3.Normalize(arm(1) - arm(0)) * 0.32f);
        var (feathers, tips) = (_beast.Feathers, _beast.FeatherTips);
        // The long row comes first; two shorter, paler ones are stacked before it in steps of
        // 0.022, and the last covers it from behind.
        Row(12, 0.98f, 0.082f, 0, feathers, tips);
        Row(10, 0.56f, 0.074f, 0.022f, feathers.Lighter(0.25f), feathers);
        Row(8, 0.32f, 0.07f, 0.044f, feathers.Lighter(0.5f), feathers.Lighter(0.2f));
        Row(8, 0.4f, 0.074f, -0.03f, feathers.Lighter(0.4f), feathers);
        c.Strand(
            _beast.Feathers.Lighter(0.5f),
            [arm(0), arm(0.33f), arm(0.66f), arm(1)],
            [Span * 0.05f, Span * 0.045f, Span * 0.04f, Span * 0.03f],
            0.45f,
            face);

        void Row(int count, float length, float width, float lift, Color color, Color tips)
        {
            var isLong = length > 0.9f;
            for (var i = 0; i < count; i++)
            {
                // Runs from 0 to 1, so a row needs at least two feathers: with one, 0 / 0 would
                // give NaN.
                var at = i / (count - 1f);
                // From the back's, which hang, to the first, which stands up.
                var turn = float.Lerp(-74, 48, MathF.Pow(at, 0.85f));
                var way = new Vector3(side * Profile.Cos(turn) * 0.95f, Profile.Sin(turn), 0.02f + 0.2f * at);
                // The innermost feather has half the full length, and from 0.8 on they have all of
                // it: 0.35 and 0.71 of Span in the long row.
                var size = length * (0.5f + 0.5f * Profile.Step(0, 0.8f, at)) * 0.72f * Span;
                var root = arm(0.12f + 0.88f * at) + face * (lift + 0.002f * i) * Span;
                c.Strand(
                    new Glaze(color) { Fade = tips, HasOutline = isLong },
                    [root, root + way * size * 0.5f + Vector3.UnitY * size * 0.05f, root + way * size],
                    [width * 0.5f * Span, width * Span * 0.9f, width * Span, width * 0.3f * Span],
                    0.08f,
                    tile);
            }
        }

        Vector3 At(float x, float y, float z) => Root(side) + new Vector3(side * x, y, z) * Span;
    }
}
