using System.Numerics;
using Engine;

namespace Pack.Models;

/// <summary>The pavilions of the consorts' courtyard, and the plots on which they rise. Each stands on 10 by 8 m.</summary>
static class GardenHalls
{
    static readonly Color s_rose = Color.Parse("#D9718C"), s_azure = Color.Parse("#3F73B8");

    /// <summary>Raked earth between corner stones.</summary>
    public static void Plot(Sculptor s)
    {
        s.Color = Palette.Stone;
        s.Box(10.4f, 0.1f, 8.4f);
        s.Color = Palette.Earth;
        s.Box(9.4f, 0.14f, 7.4f);
        s.Color = Palette.Marble;
        s.Twice(side => s.Twice(back => s.Box(new Vector3(side * 4.9f, 0, back * 3.9f), new Vector3(0.7f, 0.5f, 0.7f))));
    }

    /// <summary>Stepping stones that wind from the gate past all four plots; in the scene's metres.</summary>
    public static void Path(Sculptor s)
    {
        s.Pen = new Pen(MeshPaint.Own, HasOutline: false);
        for (var z = -16f; z < 10; z += 0.42f)
            s.Twice(side =>
            {
                s.Color = Palette.Stone.Darker(s.Between(0, 0.14f));
                s.Lathe(
                    new Vector3(0.45f * MathF.Sin(z * 0.7f) + side * 0.22f, 0, z + side * 0.1f),
                    7,
                    (s.Between(0.2f, 0.25f), 0),
                    (0.19f, 0.03f));
            });
    }

    /// <summary>A round stage under two rose roofs, with drums at its steps.</summary>
    public static void Echoes(Sculptor s)
    {
        Palace.Terrace(s, 9, 7, 0.7f, stairs: 3);
        for (var i = 0; i < 8; i++)
            Palace.Column(
                s,
                new Vector3(2.5f * MathF.Sin((i + 0.5f) * MathF.Tau / 8), 0.7f, 0.6f + 2.3f * MathF.Cos((i + 0.5f) * MathF.Tau / 8)),
                3.3f,
                0.17f);
        s.At(0, 4, 0.6f, () => s.RoundRoof(3.4f, 1.5f, s_rose, paint: MeshPaint.Own));
        s.Color = Palette.Vermilion;
        s.Lathe(new Vector3(0, 4.5f, 0.6f), 16, (1.3f, 0), (1.3f, 1.3f));
        s.At(0, 5.8f, 0.6f, () => s.RoundRoof(2.1f, 1.7f, s_rose, paint: MeshPaint.Own));
        s.Twice(side => s.At(new Vector3(side * 3.5f, 0.7f, -2.3f), () => Town.Drum(s), default, new Vector3(0.7f)));
    }

    /// <summary>A study of two storeys among bamboo.</summary>
    public static void Ink(Sculptor s)
    {
        Palace.Terrace(s, 9.4f, 7, 0.6f, stairs: 2.6f);
        s.At(0, 0.6f, 1, () => Palace.House(s, 6.2f, 3.6f, 2.6f, Palette.JadeTile, columns: 5, roof: 1.7f));
        s.At(0, 4.2f, 1.1f, () => Palace.House(s, 3.4f, 2, 1.5f, Palette.JadeTile, columns: 3, roof: 1.4f));
        s.Twice(side =>
        {
            s.At(side * 4.6f, 0, 3.9f, () => Nature.Bamboo(s));
            s.At(side * 3.4f, 0.6f, -2.4f, () => Town.StoneLantern(s));
        });
    }

    /// <summary>A tea room and an open pavilion, under a plum tree.</summary>
    public static void Tea(Sculptor s)
    {
        CityHalls.Base(s, 9.6f, 7.4f);
        s.At(-1.7f, 0.3f, 1.6f, () => Palace.House(s, 4.6f, 3, 2.6f, Palette.Tile, columns: 4, roof: 2));
        s.At(new Vector3(2.6f, 0.3f, -1.2f), () =>
        {
            s.Twice(side => s.Twice(back => Palace.Column(s, new Vector3(side * 1.2f, 0, back * 1.2f), 2.6f)));
            s.At(0, 2.6f, 0, () => s.Roof(3.9f, 3.9f, 1.6f, 0, Palette.Tile));
        });
        s.At(-3.2f, 0.3f, -2.2f, () => Town.Well(s));
        s.At(3.2f, 0.3f, 3, () => Nature.Plum(s));
    }

    /// <summary>A blue lodge over a paddock with targets.</summary>
    public static void Gallop(Sculptor s)
    {
        CityHalls.Base(s, 9.6f, 7.4f);
        s.At(0, 0.3f, 2, () => Palace.House(s, 7, 2.8f, 2.7f, s_azure, columns: 6, roof: 2.1f));
        s.Twice(side =>
        {
            s.At(side * 4.2f, 0.3f, -0.6f, () => Town.Banner(s));
            s.At(side * 3.2f, 0.3f, -2.6f, () => Town.Target(s));
        });
    }
}
