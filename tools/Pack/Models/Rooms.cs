using System.Numerics;
using Engine;

namespace Pack.Models;

/// <summary>Plain furniture for what is seen from afar; rooms are built of the kit in Sets.</summary>
static class Rooms
{
    public static void Table(Sculptor s)
    {
        s.Color = Palette.DarkWood;
        s.Box(new Vector3(0, 0.5f, 0), new Vector3(1.7f, 0.09f, 0.8f));
        s.Twice(side => s.Box(new Vector3(side * 0.72f, 0, 0), new Vector3(0.1f, 0.5f, 0.66f)));
        s.Color = Palette.White;
        s.Lathe(new Vector3(-0.35f, 0.59f, 0), 8, (0.08f, 0), (0.17f, 0.08f));
        s.Lathe(new Vector3(0.5f, 0.59f, -0.1f), 7, (0.05f, 0), (0.11f, 0.08f), (0.1f, 0.16f), (0.04f, 0.22f));
        s.Color = Palette.Maple;
        s.Ball(new(-0.35f, 0.69f, 0), new(0.22f, 0.14f, 0.22f), 6, 4);
        s.Color = Palette.Jade;
        s.Lathe(new Vector3(0.12f, 0.59f, 0.12f), 7, (0.04f, 0), (0.07f, 0.07f));
    }

    public static void Carpet(Sculptor s)
    {
        s.Pen = Pen.Plain with { HasOutline = false };
        foreach (var (size, color, height) in new[]
        {
            (1f, Palette.Gold, 0.02f),
            (0.94f, Palette.Vermilion, 0.025f),
            (0.7f, Palette.Gold, 0.03f),
            (0.66f, Palette.DarkRed, 0.035f),
        })
        {
            s.Pen = s.Pen with { Paint = color == Palette.Vermilion ? MeshPaint.Dye : MeshPaint.Own };
            s.Color = color;
            var (x, z) = (1.2f - (1 - size) * 1.2f, 4 - (1 - size) * 1.2f);
            s.Quad(new(-x, height, -z), new(-x, height, z), new(x, height, z), new(x, height, -z));
        }
    }
}
