/*
 * Shapes and colours the ground of a battle and lays a sheet of water tiles in the river bed that
 * Height sinks.
 */
using System.Numerics;
using Engine;
using static Pack.Figurines.Profile;

namespace Pack.Models;

/// <summary>A plain with a shallow river across it, from which the land rises towards +z.</summary>
static class Battlefield
{
    const float River = -7, HalfWidth = 3, Depth = 0.3f, Size = 130;

    public static void Ground(Sculptor s) => s.Recolor(() => Nature.Ground(s, Size, 90, Palette.Grass, Height), (color, at) =>
    {
        // An oval around (0, 2) that fades out at 1.3 times its half-axes of 13 and 22, with a
        // slight waver.
        var trodden = 1.3f - new Vector2(at.X / 13, (at.Z - 2) / 22).Length() + 0.12f * MathF.Sin(at.X * 0.9f + at.Z * 0.5f);
        // Is 0 at 4.6 from the river's middle and 1 at 3.1.
        var shore = (HalfWidth + 1.6f - MathF.Abs(at.Z - River)) / 1.5f;
        return Color.Lerp(color, Palette.Earth, Math.Clamp(MathF.Max(trodden * 0.75f, shore), 0, 0.85f));
    });

    public static void Water(Sculptor s)
    {
        s.Pen = new Pen(MeshPaint.Water, HasOutline: false);
        s.Grain = 0.012f;
        for (var x = -Size / 2; x < Size / 2; x++)
            for (var z = River - HalfWidth - 1; z <= River + HalfWidth; z++)
            {
                s.Color = Palette.Water.Lighter(0.07f * MathF.Abs(z + 0.5f - River));
                s.Quad(new(x, -0.07f, z), new(x, -0.07f, z + 1), new(x + 1, -0.07f, z + 1), new(x + 1, -0.07f, z));
            }
    }

    static float Height(float x, float z)
    {
        var bed = Depth * Soft(HalfWidth + 0.6f - MathF.Abs(z - River + 0.35f * MathF.Sin(x * 0.3f)), 1.6f);
        // The factors are multiplied, so a hill needs distance both from the middle line, past 22,
        // and from the river, past 5.
        var hills = 4 * Soft(MathF.Abs(x) - 22, 26) * Soft(MathF.Abs(z - River) - 5, 14) * (1 + 0.4f * MathF.Sin(z * 0.2f + x * 0.1f));
        return 5 * Soft(z - 3, 28) + hills - bed;
    }
}
