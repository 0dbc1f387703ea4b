using System.Numerics;
using Engine;

namespace Pack.Models;

/// <summary>What armies build beside the road.</summary>
static class Palisade
{
    /// <summary>4 m of a palisade along x.</summary>
    public static void Stakes(Sculptor s)
    {
        for (var i = 0; i < 9; i++)
        {
            s.Color = Palette.Wood.Darker(i % 3 * 0.07f);
            s.Lathe(new Vector3(i * 0.45f - 1.8f, 0, 0), 5, (0.24f, 0), (0.22f, s.Between(2.1f, 2.6f)), (0, 3));
        }
        s.Color = Palette.DarkWood;
        s.Beam(0.14f, 0.18f, new(-2, 1.5f, -0.26f), new(2, 1.5f, -0.26f));
    }

    /// <summary>A lookout on four legs, whose roof takes a dye.</summary>
    public static void Tower(Sculptor s)
    {
        s.Color = Palette.DarkWood;
        s.Twice(x => s.Twice(z =>
        {
            s.Beam(0.26f, 0.26f, new(1.5f * x, 0, 1.5f * z), new(x, 7, z));
            s.Beam(0.14f, 0.14f, new(1.45f * x, 0.6f, 1.45f * z), new(-1.2f * z, 4.2f, 1.2f * x));
        }));
        s.Color = Palette.Wood;
        s.Box(new Vector3(0, 4.5f, 0), new Vector3(3, 1.1f, 3));
        s.Pen = new Pen(MeshPaint.Dye);
        s.Color = Palette.SlateTile;
        s.Lathe(new Vector3(0, 6.9f, 0), 4, (2.7f, 0), (1.1f, 0.7f), (0, 1.7f));
    }
}
