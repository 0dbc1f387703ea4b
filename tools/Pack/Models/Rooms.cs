using System.Numerics;
using Engine;

namespace Pack.Models;

/// <summary>What stands in halls and chambers.</summary>
static class Rooms
{
    /// <summary>A hall without its front wall, 12 m wide and 8 m deep, for scenes that play inside.</summary>
    public static void Interior(Sculptor s)
    {
        s.Color = Palette.Wood.Lighter(0.12f);
        for (var i = 0; i < 10; i++)
        {
            s.Color = Palette.Wood.Lighter(0.1f + i % 2 * 0.06f);
            s.Box(new Vector3(-5.4f + i * 1.2f, -0.1f, 0), new Vector3(1.2f, 0.1f, 8));
        }
        s.Color = Palette.Plaster;
        s.Box(new Vector3(0, 0, 4), new Vector3(12.2f, 4.6f, 0.2f));
        s.Twice(side => s.Box(new Vector3(side * 6.1f, 0, 0), new Vector3(0.2f, 4.6f, 8)));
        for (var i = 0; i < 5; i++)
        {
            var x = -5.8f + i * 2.9f;
            s.Color = Palette.Vermilion;
            s.Lathe(new Vector3(x, 0, 3.75f), 8, (0.2f, 0), (0.19f, 4.2f));
            if (i == 4)
                continue;
            s.Color = Palette.DarkRed;
            s.Box(new Vector3(x + 1.45f, 1.1f, 3.86f), new Vector3(2.2f, 2.2f, 0.08f));
            s.Pen = Pen.Plain with { Paint = MeshPaint.Glow, HasOutline = false };
            s.Color = Palette.Paper;
            for (var pane = 0; pane < 6; pane++)
                s.Box(new Vector3(x + 0.78f + pane % 3 * 0.67f, 1.2f + pane / 3 * 1.03f, 3.82f), new Vector3(0.58f, 0.95f, 0.06f));
            s.Pen = Pen.Plain;
        }
        s.Color = Palette.Jade.Darker(0.1f);
        s.Box(new Vector3(0, 3.8f, 3.75f), new Vector3(12, 0.4f, 0.3f));
        s.Twice(side => s.Box(new Vector3(side * 5.9f, 3.8f, 0), new Vector3(0.3f, 0.4f, 8)));
    }

    public static void Throne(Sculptor s)
    {
        s.Color = Palette.DarkRed;
        for (var i = 0; i < 3; i++)
            s.Box(new Vector3(0, i * 0.18f, -0.1f * i + 0.2f), new Vector3(3.6f - i * 0.5f, 0.18f, 2.6f - i * 0.5f));
        s.Color = Palette.Gold;
        s.Box(new Vector3(0, 0.54f, 0.1f), new Vector3(1.5f, 0.5f, 0.9f));
        s.Box(new Vector3(0, 1, 0.5f), new Vector3(1.7f, 1.2f, 0.16f), 0.85f);
        s.Twice(side =>
        {
            s.Box(new Vector3(side * 0.75f, 1, 0.1f), new Vector3(0.14f, 0.34f, 0.85f));
            s.Ball(new(side * 0.72f, 2.25f, 0.5f), new(0.24f, 0.24f, 0.24f), 7, 5);
        });
        s.Pen = Pen.Plain with { Paint = MeshPaint.Dye };
        s.Color = Palette.Vermilion;
        s.Box(new Vector3(0, 1.04f, 0.05f), new Vector3(1.3f, 0.12f, 0.75f));
        s.Pen = Pen.Plain;
        s.Color = Palette.Vermilion;
        s.Ball(new(0, 1.75f, 0.4f), new(0.5f, 0.5f, 0.08f), 10, 4);
    }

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

    public static void Cushion(Sculptor s)
    {
        s.Pen = Pen.Plain with { Paint = MeshPaint.Dye };
        s.Color = Palette.Vermilion;
        s.Tube(8, (Vector3.Zero, 0.62f, 0.62f), (new(0, 0.07f, 0), 0.72f, 0.72f), (new(0, 0.14f, 0), 0.6f, 0.6f));
    }

    /// <summary>A folding screen with a painted mountain.</summary>
    public static void Screen(Sculptor s)
    {
        for (var i = 0; i < 4; i++)
        {
            var panel = i;
            s.At(new Vector3(-1.2f + i * 0.8f, 0, i % 2 * 0.18f), () =>
            {
                s.Color = Palette.DarkWood;
                s.Box(0.82f, 1.85f, 0.06f);
                s.Color = Palette.Paper;
                s.Box(new Vector3(0, 0.12f, -0.02f), new Vector3(0.7f, 1.62f, 0.05f));
                s.Pen = Pen.Plain with { HasOutline = false };
                s.Color = Palette.Jade;
                s.Triangle(new(0.33f, 0.15f, -0.05f), new(0.05f - panel % 2 * 0.2f, 0.75f + panel % 3 * 0.2f, -0.05f), new(-0.33f, 0.15f, -0.05f));
                s.Pen = Pen.Plain;
            }, new Vector3(0, i % 2 == 0 ? -13 : 13, 0));
        }
    }

    public static void Vase(Sculptor s)
    {
        s.Color = Palette.White;
        s.Lathe(9, (0.14f, 0), (0.25f, 0.25f), (0.23f, 0.45f), (0.1f, 0.62f), (0.14f, 0.72f));
        s.Color = Color.Parse("#6B8FC0");
        s.Lathe(new Vector3(0, 0.27f, 0), 9, (0.256f, 0), (0.25f, 0.08f));
        s.Color = Palette.Bark;
        s.Beam(0.03f, 0.03f, new(0, 0.6f, 0), new(0.1f, 1, 0), new(0.34f, 1.3f, 0.05f));
        s.Beam(0.025f, 0.025f, new(0.06f, 0.85f, 0), new(-0.18f, 1.25f, 0));
        s.Color = Palette.Blossom;
        foreach (var (x, y) in new[] { (0.34f, 1.32f), (0.2f, 1.12f), (-0.18f, 1.27f), (-0.06f, 1.08f), (0.1f, 0.98f) })
            s.Ball(new(x, y, 0.02f), new(0.13f, 0.12f, 0.13f), 6, 4);
    }

    public static void Bed(Sculptor s)
    {
        s.Color = Palette.DarkWood;
        s.Box(new Vector3(0, 0, 0), new Vector3(2.4f, 0.42f, 1.7f));
        foreach (var corner in new[] { new Vector2(-1, -1), new Vector2(1, -1), new Vector2(1, 1), new Vector2(-1, 1) })
            s.Box(new Vector3(corner.X * 1.14f, 0, corner.Y * 0.79f), new Vector3(0.1f, 2.3f, 0.1f));
        s.Box(new Vector3(0, 2.3f, 0), new Vector3(2.6f, 0.16f, 1.9f));
        s.Color = Palette.White;
        s.Box(new Vector3(0, 0.42f, 0), new Vector3(2.2f, 0.16f, 1.5f));
        s.Pen = Pen.Plain with { Paint = MeshPaint.Dye };
        s.Color = Palette.Blossom;
        s.Box(new Vector3(0.3f, 0.57f, 0), new Vector3(1.6f, 0.1f, 1.54f));
        s.Twice(side => s.Box(new Vector3(side * 1.05f, 0.45f, -0.8f), new Vector3(0.3f, 1.85f, 0.05f), 1.4f));
        s.Pen = Pen.Plain;
        s.Color = Palette.Jade;
        s.Box(new Vector3(-0.8f, 0.57f, 0), new Vector3(0.32f, 0.16f, 0.8f));
    }

    public static void Carpet(Sculptor s)
    {
        s.Pen = Pen.Plain with { HasOutline = false };
        foreach (var (size, color, height) in new[] { (1f, Palette.Gold, 0.02f), (0.94f, Palette.Vermilion, 0.025f), (0.7f, Palette.Gold, 0.03f), (0.66f, Palette.DarkRed, 0.035f) })
        {
            s.Pen = s.Pen with { Paint = color == Palette.Vermilion ? MeshPaint.Dye : MeshPaint.Own };
            s.Color = color;
            var (x, z) = (1.2f - (1 - size) * 1.2f, 4 - (1 - size) * 1.2f);
            s.Quad(new(-x, height, -z), new(-x, height, z), new(x, height, z), new(x, height, -z));
        }
    }
}
