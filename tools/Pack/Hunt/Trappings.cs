/*
 * Models what is added to the body of a beast, a collar, wings or spines, and also a bow and an
 * arrow that stand alone. Places on a beast are measured by its Height, Length, Bulk and Head, so
 * the same code fits a small form and a heavy one. Pen and Color stay on the sculptor until they
 * are set again, so they must be set before the shape they are meant for. Bow and Arrow set no pen
 * and use the one the caller left.
 */
using System.Numerics;
using Engine;
using Pack.Models;

namespace Pack.Hunt;

/// <summary>What tells a pet from a wild beast, and its forms from each other.</summary>
static class Trappings
{
    static readonly Color s_ember = Color.Parse("#FF7A2A");

    /// <summary>A red cord with a bell.</summary>
    public static void Collar(Sculptor s, Beast b)
    {
        // Halfway from the front of the chest to the head, so that the collar follows the neck
        // wherever the head is held.
        var throat = Vector3.Lerp(new(0, b.Height - b.Bulk * 0.38f, b.Length / 2 - 0.08f), b.HeadPlace, 0.5f);
        // The larger one decides, so a heavy beast with a small head still gets a wide collar.
        var radius = MathF.Max(b.Head.X * 0.52f, b.Bulk * 0.36f);
        s.Pen = b.On("neck");
        s.Color = Palette.Vermilion;
        s.At(throat, () => s.Lathe(8, (radius, -0.03f), (radius * 1.12f, 0), (radius, 0.03f)), new Vector3(50, 0, 0));
        s.Color = Palette.Gold;
        // It hangs down and forward, 1.2 radii from the throat and so just outside the ring, which
        // reaches 1.12.
        s.Ball(throat + new Vector3(0, -0.9f, 0.8f) * radius, new(radius * 0.55f), 6, 4);
    }

    /// <summary>Fans of feathers on the shoulders, and a jewel on the brow.</summary>
    public static void Wings(Sculptor s, Beast b)
    {
        // This leaves the pen on the neck, so the jewel and the feathers each set their own
        // afterwards.
        Collar(s, b);
        s.Pen = b.On("head");
        s.Color = Palette.Vermilion;
        s.Ball(b.HeadPlace + new Vector3(0, b.Head.Y * 0.4f, b.Head.Z * 0.26f), new(b.Head.X * 0.2f), 4, 3);
        s.Pen = b.On("chest");
        s.Twice(side =>
        {
            var root = new Vector3(side * b.Bulk * 0.36f, b.Height - b.Bulk * 0.15f, b.Length * 0.2f);
            for (var i = 0; i < 6; i++)
            {
                // The feathers open from steep to flat: in heights of the beast, the first tip is
                // 0.42 out and 0.72 up, the last 0.67 out and 0.12 up.
                var tip = root + new Vector3(side * (0.42f + 0.05f * i), 0.72f - 0.12f * i, -0.12f - 0.11f * i) * b.Height;
                var middle = Vector3.Lerp(root, tip, 0.62f);
                var width = new Vector3(0, 0.06f, 0.08f) * b.Height;
                s.Color = Color.Lerp(Palette.Gold.Lighter(0.3f), Color.White, i / 5f);
                // The same corners follow in both directions, so that a feather has a face on
                // either side.
                s.Quad(root, middle + width, tip, middle - width);
                s.Quad(root, middle - width, tip, middle + width);
            }
        });
    }

    /// <summary>Rows of spikes down the back, and eyes like coals.</summary>
    public static void Spines(Sculptor s, Beast b)
    {
        for (var i = 0; i < 6; i++)
            for (var row = -1; row <= 1; row++)
            {
                var z = b.Length * (0.36f - 0.15f * i);
                var height = b.Bulk * (0.75f - 0.07f * i) * (row == 0 ? 1 : 0.75f);
                // The first three, at 0.36, 0.21 and 0.06 of the length, go with the chest, and
                // the three behind the middle with the hips.
                s.Pen = b.On(z > 0 ? "chest" : "hips");
                s.Color = row == 0 ? s_ember : Palette.Ink;
                // The outer rows sit lower and lean 42 degrees in opposite ways. The radius ends
                // at 0, which makes the point.
                s.At(new Vector3(row * b.Bulk * 0.3f, b.Height - b.Bulk * (row == 0 ? 0.08f : 0.2f), z),
                    () => s.Lathe(4, (b.Bulk * 0.13f, 0), (0, height)), new Vector3(-22, 0, row * -42));
            }
        // The pen is a copy, so only the eyes go without an outline.
        s.Pen = b.On("head") with { HasOutline = false };
        s.Color = Color.Parse("#FFE45A");
        s.Twice(side => s.Ball(b.HeadPlace + new Vector3(side * 0.34f, 0.14f, 0.33f) * b.Head, new(0.09f, 0.075f, 0.08f), 6, 4));
    }

    /// <summary>Held at the origin, it lies along z, across the arm, with the string on the arm's side.</summary>
    public static void Bow(Sculptor s)
    {
        s.Color = Palette.DarkRed;
        // The string is tied at the second point from either end, z = 0.6; move these and the
        // string together.
        s.Beam(
            0.028f,
            0.036f,
            new(0, -0.02f, -0.66f),
            new(0, 0.03f, -0.6f),
            new(0, -0.08f, -0.34f),
            default,
            new(0, -0.08f, 0.34f),
            new(0, 0.03f, 0.6f),
            new(0, -0.02f, 0.66f));
        s.Color = Palette.Gold;
        s.Beam(0.042f, 0.046f, new(0, -0.015f, -0.08f), new(0, -0.015f, 0.08f));
        s.Color = Palette.White;
        s.Beam(0.008f, 0.008f, new(0, 0.03f, -0.6f), new(0, 0.03f, 0.6f));
    }

    /// <summary>It flies towards +z, with its point at the origin.</summary>
    public static void Arrow(Sculptor s)
    {
        s.Color = Palette.DarkWood;
        s.Beam(0.035f, 0.035f, new(0, 0, -1), new(0, 0, -0.1f));
        s.Color = Palette.Gold;
        // The head begins at -0.2 and the shaft ends at -0.1, so they overlap and show no gap.
        s.Hull(4, (new(0, 0, -0.2f), 0.11f, 0.11f), (new(0, 0, 0), 0.005f, 0.005f));
        s.Color = Palette.Vermilion;
        s.Hull(4, (new(0, 0, -1.02f), 0.17f, 0.17f), (new(0, 0, -0.74f), 0.03f, 0.03f));
    }
}
