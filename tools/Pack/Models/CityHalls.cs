using System.Numerics;
using Engine;
using Pack.Figurines;
using Pack.Lands;

namespace Pack.Models;

/// <summary>The great buildings of the palace town: halls, towers and gates. Each can be told by its outline alone.</summary>
static class CityHalls
{
    static readonly Material s_rose = new(Color.Parse("#D9788A"), Craft.Tiles), s_azure = new(Color.Parse("#3F73B8"), Craft.Tiles),
        s_bronze = new(Color.Parse("#B98A4A"), Craft.Polish);

    /// <summary>The emperor's palace: the throne hall on a double terrace, with towers at its corners.</summary>
    public static void InsideCity(Sculptor s)
    {
        Palace.Terrace(s, 19.5f, 14, 1.2f, stairs: 6);
        s.At(0, 1.2f, 1.7f, () => Palace.GreatHall(s));
        s.Twice(side =>
        {
            s.At(side * 8, 1.2f, -4.6f, () => Tower(s, 2.6f, 2));
            s.At(side * 8, 1.2f, 4.8f, () => Tower(s, 2.6f, 1));
            s.At(side * 3.9f, 1.2f, -5.9f, () => Burner(s));
            s.At(side * 5.6f, 0, -8.4f, () => Town.StoneLantern(s));
        });
        // From the court up to the columns.
        Palace.Carpet(s, 14, 1.2f, 2.8f);
        s.At(0, 1.2f, 1.7f, () => Palace.Carpet(s, 9.8f, 1.5f, 1.1f));
    }

    /// <summary>Rose roofs around a garden behind a moon gate.</summary>
    public static void Harem(Sculptor s)
    {
        Base(s, 13.4f, 11);
        s.At(0, 0.3f, 3.4f, () => Palace.House(s, 7.4f, 3.4f, 2.5f, s_rose, columns: 5, roof: 2));
        s.At(0, 4.1f, 3.6f, () => Palace.House(s, 3.6f, 2, 1.4f, s_rose, columns: 3, roof: 1.3f));
        s.Twice(side => s.At(
            new Vector3(side * 4.7f, 0.3f, -0.6f),
            () => Palace.House(s, 4.4f, 2.3f, 2, s_rose, columns: 3, roof: 1.5f),
            new Vector3(0, -90 * side, 0)));
        s.At(0, 0.3f, -5, () => MoonGate(s, 10.5f));
        s.At(0.3f, 0.3f, -0.4f, () => Town.StoneLantern(s));
    }

    public static void HaremTrees(Clay c)
    {
        c.At(new(-1.9f, 0.3f, -1.2f), () => Woods.Blossom(c), default, new Vector3(0.85f));
        c.At(new(2, 0.3f, -2.4f), () => Woods.Blossom(c), new(0, 130, 0), new Vector3(0.7f));
    }

    /// <summary>Where the children grow up: a round roof, a swing, pinwheels and a kite.</summary>
    public static void Nursery(Sculptor s)
    {
        Base(s, 10.5f, 9);
        s.At(-1.6f, 0.3f, 1.4f, () =>
        {
            s.Color = Palette.Plaster;
            s.Lathe(12, (2.5f, 0), (2.5f, 2.2f));
            for (var i = 0; i < 12; i++)
                s.At(Vector3.Zero, () =>
                {
                    s.Color = Palette.Vermilion.Lighter(0.15f);
                    s.Box(new Vector3(0, 0, -2.5f), new Vector3(0.16f, 2.2f, 0.16f));
                    s.Pen = Pen.Plain with { Paint = MeshPaint.Glow, HasOutline = false };
                    s.Color = Palette.Paper;
                    s.At(Vector3.Zero, () => s.Box(new Vector3(0, 0.8f, -2.43f), new Vector3(0.6f, 0.8f, 0.05f)), new Vector3(0, 15, 0));
                }, new Vector3(0, i * 30, 0));
            s.At(0, 2.2f, 0, () => s.RoundRoof(3.6f, 1.9f, Color.Parse("#6FC1B0")));
            s.At(0, 3.7f, 0, () => s.RoundRoof(1.5f, 1.3f, Color.Parse("#F0B45A")));
        });
        s.At(3.1f, 0.3f, 0.6f, () =>
        {
            s.Color = Palette.Vermilion;
            s.Twice(side => s.Beam(0.13f, 0.13f, new(side * 1.1f, 0, -0.5f), new(side * 0.95f, 2.5f, 0), new(side * 1.1f, 0, 0.5f)));
            s.Beam(0.15f, 0.15f, new(-1.1f, 2.45f, 0), new(1.1f, 2.45f, 0));
            s.Color = Palette.Gold;
            s.Twice(side => s.Beam(0.04f, 0.04f, new(side * 0.4f, 0.7f, -0.3f), new(side * 0.4f, 2.4f, 0)));
            s.Box(new Vector3(0, 0.62f, -0.32f), new Vector3(1, 0.1f, 0.4f));
        });
        ReadOnlySpan<Color> gay = [Palette.Vermilion, Palette.Gold, Palette.Jade, s_azure];
        for (var i = 0; i < 4; i++)
        {
            s.Color = gay[i];
            s.Box(new Vector3(1.2f + i * 0.55f, 0.3f, -2.4f - i % 2 * 0.5f), new Vector3(0.5f));
            var place = new Vector3(-4.6f + i * 0.75f, 0.3f, -3.7f);
            s.Color = Palette.Wood;
            s.Beam(0.06f, 0.06f, place, place + Vector3.UnitY * 1.5f);
            for (var petal = 0; petal < 4; petal++)
            {
                s.Color = gay[(i + petal) % 4];
                s.At(
                    place + new Vector3(0, 1.5f, -0.08f),
                    () => s.Box(new Vector3(0.12f, 0.02f, 0), new Vector3(0.24f, 0.42f, 0.05f), 0.4f),
                    new Vector3(0, 0, petal * 90));
            }
        }
        s.Color = gay[0];
        s.Box(new Vector3(1.75f, 0.8f, -2.6f), new Vector3(0.5f));
    }

    /// <summary>Sand, straw men and a watchtower.</summary>
    public static void Training(Sculptor s)
    {
        s.Color = Palette.Earth.Darker(0.05f);
        s.Box(13, 0.16f, 10);
        s.Pen = Pen.Plain with { HasOutline = false };
        s.Color = Palette.Earth.Lighter(0.15f);
        s.Box(new Vector3(0, 0.16f, 0), new Vector3(12.3f, 0.02f, 9.3f));
        s.Pen = Pen.Plain;
        s.At(-4.2f, 0.16f, 2.6f, () => Watchtower(s));
        s.At(1.2f, 0.16f, 3, () => Palace.House(s, 6.2f, 2.6f, 2.2f, Palette.SlateTile, columns: 5, roof: 1.8f));
        for (var i = 0; i < 3; i++)
            s.At(-3.6f + i * 1.6f, 0.16f, -1.2f, () => Town.Dummy(s));
        for (var i = 0; i < 2; i++)
            s.At(new Vector3(4.4f, 0.16f, -0.4f - i * 2), () => Town.Target(s), new Vector3(0, 70, 0));
        s.At(5, 0.16f, 2, () => Town.Drum(s));
        s.At(1.4f, 0.16f, -1.6f, () => Rack(s));
        s.Twice(side => s.At(side * 6, 0.16f, -4.4f, () => Town.Banner(s)));
        foreach (var x in (ReadOnlySpan<float>)[-4.6f, 4.6f])
            s.At(x, 0.16f, -4.7f, () => Town.Fence(s));
    }

    /// <summary>Rows of seats around a fighting ground.</summary>
    public static void Arena(Sculptor s)
    {
        s.Color = Palette.Stone;
        s.Lathe(28, (7.2f, 0), (7.2f, 0.25f));
        s.Color = Palette.Earth.Lighter(0.1f);
        s.Lathe(new Vector3(0, 0.25f, 0), 24, (4, 0), (4, 0.06f));
        s.Color = Palette.Vermilion.Darker(0.1f);
        s.Lathe(new Vector3(0, 0.31f, 0), 24, (1.5f, 0), (1.5f, 0.03f));
        const int parts = 24;
        for (var i = 0; i < parts; i++)
        {
            var part = i;
            if (part is 0 or parts - 1 or 1)
                continue;
            s.At(Vector3.Zero, () =>
            {
                for (var row = 0; row < 4; row++)
                {
                    var radius = 4.2f + row * 0.72f;
                    var width = 2 * MathF.Tan(MathF.PI / parts) * (radius + 0.36f) + 0.04f;
                    s.Color = row switch
                    {
                        3 => Palette.DarkRed,
                        1 => Palette.Marble,
                        _ => Palette.Stone,
                    };
                    s.Box(new Vector3(0, 0.25f, -radius - 0.36f), new Vector3(width, row == 3 ? 3 : 0.55f + row * 0.5f, 0.74f));
                }
                s.At(0, 3.25f, -6.75f, () =>
                {
                    s.Pen = Pen.Plain with { Paint = MeshPaint.Dye };
                    s.Color = part % 2 == 0 ? Palette.Tile : Palette.Tile.Darker(0.08f);
                    s.Box(2.0f, 0.5f, 1.5f, 0.45f);
                    s.Pen = Pen.Plain;
                });
                if (part % 4 == 2)
                    s.At(0, 3.3f, -6.9f, () => Town.Banner(s));
            }, new Vector3(0, part * 360f / parts, 0));
        }
        s.Twice(side => s.At(new Vector3(side * 2.6f, 0.2f, -6.3f), () => Tower(s, 1.9f, 1)));
    }

    /// <summary>An inn with stalls before it.</summary>
    public static void Bazaar(Sculptor s)
    {
        Base(s, 13, 10.5f);
        s.At(new Vector3(-2.6f, 0.3f, 3), () => Town.Inn(s));
        s.At(new Vector3(4, 0.3f, 3), () => Town.House(s), new Vector3(0, 12, 0));
        ReadOnlySpan<(float X, float Z, float Turn, string Awning)> stalls =
        [
            (-4.9f, -1.4f, 14, "#D9573F"),
            (-1.8f, -2.1f, -4, "#3E8E88"),
            (1.5f, -1.7f, 6, "#E2A23C"),
            (4.7f, -1.5f, -15, "#5B7FC4"),
            (-3.4f, -4.2f, 8, "#8E62B8"),
            (3.2f, -4.2f, -6, "#D9573F"),
        ];
        foreach (var (x, z, turn, awning) in stalls)
            s.At(new Vector3(x, 0.3f, z), () => Town.Stall(s, Color.Parse(awning)), new Vector3(0, turn, 0));
        s.At(0, 0.3f, -3.6f, () => Town.LanternPost(s));
    }

    /// <summary>The war gate in the southern wall, with a beacon on each side.</summary>
    public static void WarGate(Sculptor s)
    {
        Palace.Gate(s);
        s.At(0, 7.9f, 0, () => Palace.House(s, 4.4f, 1.7f, 1.2f, Palette.Tile, columns: 4, roof: 1.3f));
        s.Twice(side => s.At(side * 7.4f, 0, 0, () =>
        {
            s.Color = Palette.DarkRed;
            s.Box(4, 5.6f, 4, 0.92f);
            s.Color = Palette.Stone;
            s.Box(4.2f, 0.6f, 4.2f);
            s.Box(new Vector3(0, 5.6f, 0), new Vector3(4.1f, 0.25f, 4.1f));
            for (var i = 0; i < 4; i++)
                s.At(new Vector3(0, 5.85f, 0), () =>
                {
                    for (var k = 0; k < 4; k++)
                        s.Box(new Vector3(-1.5f + k, 0, -1.9f), new Vector3(0.6f, 0.45f, 0.25f));
                }, new Vector3(0, i * 90, 0));
            s.At(0, 5.85f, 0, () => Beacon(s));
            s.At(side * 1.3f, 5.85f, 1.2f, () => Town.Banner(s));
        }));
    }

    /// <summary>The hall of the alliances: three round roofs of blue above each other.</summary>
    public static void Alliance(Sculptor s)
    {
        for (var i = 0; i < 3; i++)
        {
            var radius = 6.4f - i * 0.95f;
            s.Color = Palette.Marble.Darker(i * 0.02f);
            s.Lathe(new Vector3(0, i * 0.6f, 0), 28, (radius, 0), (radius, 0.6f));
            s.Color = Palette.Marble.Darker(0.05f);
            const int posts = 20;
            for (var k = 0; k < posts; k++)
            {
                var (sin, cos) = MathF.SinCos((k + 0.5f) * MathF.Tau / posts);
                s.Box(new Vector3(-sin * (radius - 0.12f), (i + 1) * 0.6f, -cos * (radius - 0.12f)), new Vector3(0.13f, 0.42f, 0.13f));
            }
            for (var step = 0; step < 4; step++)
                s.Box(new Vector3(0, i * 0.6f, -radius - 0.5f + step * 0.2f), new Vector3(2.4f, 0.15f * (step + 1), 0.22f));
        }
        var y = 1.8f;
        var size = 3.3f;
        for (var floor = 0; floor < 3; floor++)
        {
            var height = floor == 0 ? 2.3f : 1.5f;
            var wide = size;
            s.At(0, y, 0, () => Drum(s, wide, height, floor == 0 ? 12 : 10));
            s.At(0, y + height, 0, () => s.RoundRoof(wide + 1.2f, floor == 2 ? 2.1f : 0.85f, s_azure, floor == 2 ? 0 : wide * 0.66f));
            y += height + 0.7f;
            size *= 0.68f;
        }
    }

    /// <summary>A great bronze bell that greets every day.</summary>
    public static void BellTower(Sculptor s)
    {
        s.Color = Palette.DarkStone;
        s.Box(6.6f, 0.3f, 6.6f);
        s.Color = Palette.Stone;
        s.Box(new Vector3(0, 0.3f, 0), new Vector3(5.6f, 2.2f, 5.6f), 0.9f);
        s.Color = Palette.Ink;
        s.Box(new Vector3(0, 0.3f, -2.68f), new Vector3(1.3f, 1.5f, 0.1f), 0.75f);
        s.At(0, 2.5f, 0, () =>
        {
            s.Color = Palette.Marble;
            s.Box(5.3f, 0.2f, 5.3f);
            foreach (var corner in (ReadOnlySpan<Vector2>)[new(-1, -1), new(1, -1), new(1, 1), new(-1, 1)])
                Palace.Column(s, new Vector3(corner.X * 2, 0.2f, corner.Y * 2), 3.7f, 0.2f);
            s.Color = Palette.Vermilion;
            s.Twice(side =>
            {
                s.Box(new Vector3(0, 3.6f, side * 2), new Vector3(4.4f, 0.28f, 0.2f));
                s.Box(new Vector3(side * 2, 3.6f, 0), new Vector3(0.2f, 0.28f, 4.4f));
                Palace.Rail(s, new(side * 2.4f, 0.2f, -2.4f), new(side * 2.4f, 0.2f, 2.4f));
            });
            s.Color = s_bronze;
            s.Lathe(new Vector3(0, 0.75f, 0), 12, (1.25f, 0), (1.12f, 0.35f), (1.0f, 1.2f), (0.75f, 1.7f), (0.2f, 1.9f), (0.16f, 2.3f));
            s.Color = Palette.Gold;
            s.Lathe(new Vector3(0, 1.15f, 0), 12, (1.13f, 0), (1.13f, 0.12f));
            s.At(0, 3.9f, 0, () => s.Roof(5.4f, 5.4f, 0.9f, 3, Palette.JadeTile, 0.55f, MeshPaint.Dye));
            s.At(0, 4.5f, 0, () => Palace.Walls(s, 2.3f, 2.3f, 0.9f, 3));
            s.At(0, 5.4f, 0, () => s.Roof(3.9f, 3.9f, 1.7f, 0, Palette.JadeTile, 0.5f, MeshPaint.Dye));
        });
    }

    /// <summary>The tower of fame: a golden pagoda between steles.</summary>
    public static void FameTower(Sculptor s)
    {
        Palace.Pagoda(s);
        s.Twice(side => s.At(side * 3.6f, 0, -1.8f, () =>
        {
            s.Color = Palette.DarkStone;
            s.Box(1.5f, 0.5f, 1);
            s.Color = Palette.Marble;
            s.Box(new Vector3(0, 0.5f, 0), new Vector3(1, 2.1f, 0.35f));
            s.Color = Palette.Gold;
            s.Box(new Vector3(0, 2.55f, 0), new Vector3(1.25f, 0.3f, 0.5f), 0.7f);
            s.Box(new Vector3(0, 1, -0.2f), new Vector3(0.6f, 1.2f, 0.04f));
        }));
    }

    /// <summary>Where heroes answer the stars: golden rings turn around a light.</summary>
    public static void StarAltar(Sculptor s)
    {
        for (var i = 0; i < 3; i++)
        {
            s.Color = i == 1 ? Palette.Marble with { Color = Color.Parse("#8C94D8") } : Palette.Marble;
            s.Lathe(new Vector3(0, i * 0.55f, 0), 8, (5 - i * 1.1f, 0), (4.8f - i * 1.1f, 0.55f));
            s.Color = Palette.Marble.Darker(0.05f);
            for (var step = 0; step < 4; step++)
                s.Box(new Vector3(0, i * 0.55f, -5.05f + i * 1.1f + step * 0.17f), new Vector3(1.9f, 0.14f * (step + 1), 0.2f));
        }
        for (var i = 0; i < 4; i++)
            s.At(Vector3.Zero, () => s.At(0, 0.55f, -4.1f, () =>
            {
                s.Color = Palette.Marble;
                s.Lathe(6, (0.42f, 0), (0.3f, 0.3f), (0.22f, 0.4f), (0.2f, 2.6f), (0.36f, 2.8f));
                s.Color = Palette.Gold;
                s.Lathe(new Vector3(0, 2.8f, 0), 6, (0.4f, 0), (0.3f, 0.15f));
                s.Pen = Pen.Plain with { Paint = MeshPaint.Glow };
                s.Color = Color.Parse("#A9E4FF");
                s.Lathe(new Vector3(0, 2.95f, 0), 6, (0.1f, 0), (0.28f, 0.35f), (0, 0.95f));
                s.Pen = Pen.Plain;
            }), new Vector3(0, 45 + i * 90, 0));
        s.At(0, 1.65f, 0, () =>
        {
            s.Color = s_bronze;
            s.Lathe(8, (0.9f, 0), (0.35f, 0.35f), (0.28f, 0.9f), (0.6f, 1.1f));
            s.Pen = Pen.Plain with { Paint = MeshPaint.Glow };
            s.Color = Color.Parse("#BFEAFF");
            s.Ball(new(0, 2.9f, 0), new(1.3f, 1.3f, 1.3f), 12, 8);
            s.Pen = Pen.Plain;
            s.Color = Palette.Gold;
            s.At(new Vector3(0, 2.9f, 0), () => Ring(s, 1.95f), new Vector3(0, 0, 12));
            s.At(new Vector3(0, 2.9f, 0), () => Ring(s, 1.75f), new Vector3(68, 30, 0));
            s.At(new Vector3(0, 2.9f, 0), () => Ring(s, 1.55f), new Vector3(80, -55, 0));
        });
    }

    static void Ring(Sculptor s, float radius)
    {
        const int parts = 20;
        var path = new Vector3[parts + 1];
        for (var i = 0; i <= parts; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / parts);
            path[i] = new Vector3(sin, 0, cos) * radius;
        }
        s.Beam(0.14f, 0.2f, path);
    }

    /// <summary>A low platform of stone.</summary>
    public static void Base(Sculptor s, float width, float depth)
    {
        s.Color = Palette.DarkStone.Lighter(0.1f);
        s.Box(width, 0.2f, depth);
        s.Color = Palette.Stone.Lighter(0.15f);
        s.Box(new Vector3(0, 0.2f, 0), new Vector3(width - 0.4f, 0.1f, depth - 0.4f));
    }

    /// <summary>A slim house of one or two floors under a pointed roof.</summary>
    static void Tower(Sculptor s, float size, int floors)
    {
        s.Color = Palette.DarkRed;
        s.Box(size, 1.6f, size, 0.95f);
        for (var i = 0; i < floors; i++)
        {
            var floor = i;
            var width = size * (1 - i * 0.2f);
            s.At(0, 1.6f + floor * 2, 0, () => Palace.Walls(s, width * 0.9f, width * 0.9f, 1.3f, 2));
            s.At(0, 2.9f + floor * 2, 0, () => s.Roof(
                width + 1.2f,
                width + 1.2f,
                floor == floors - 1 ? 1.5f : 0.8f,
                floor == floors - 1 ? 0 : width * 0.7f,
                Palette.Tile,
                0.38f,
                MeshPaint.Dye));
        }
    }

    /// <summary>Walls and columns in a circle.</summary>
    static void Drum(Sculptor s, float radius, float height, int columns)
    {
        s.Color = Palette.DarkRed;
        s.Lathe(columns * 2, (radius * 0.86f, 0), (radius * 0.86f, height));
        for (var i = 0; i < columns; i++)
            s.At(Vector3.Zero, () =>
            {
                Palace.Column(s, new Vector3(0, 0, -radius), height, 0.13f);
                s.Pen = Pen.Plain with { Paint = MeshPaint.Glow, HasOutline = false };
                s.Color = Palette.Paper;
                s.At(
                    Vector3.Zero,
                    () => s.Box(new Vector3(0, height * 0.25f, -radius * 0.86f), new Vector3(radius * 0.22f, height * 0.5f, 0.06f)),
                    new Vector3(0, 180f / columns, 0));
                s.Pen = Pen.Plain;
            }, new Vector3(0, i * 360f / columns, 0));
        s.Color = Palette.Beam;
        s.Lathe(new Vector3(0, height - 0.25f, 0), 24, (radius + 0.08f, 0), (radius + 0.08f, 0.2f));
    }

    static void MoonGate(Sculptor s, float width)
    {
        s.Color = Palette.Plaster;
        s.Twice(side => s.Box(new Vector3(side * (width / 4 + 0.65f), 0, 0), new Vector3(width / 2 - 1.3f, 1.8f, 0.35f)));
        s.Twice(side =>
            s.At(side * (width / 4 + 0.65f), 1.8f, 0, () => s.Recolor(() => Palace.Coping(s, width / 2 - 1.2f), (_, place) => s_rose)));
        const int parts = 14;
        var ring = new Vector3[parts + 1];
        for (var i = 0; i <= parts; i++)
        {
            var (sin, cos) = MathF.SinCos((i / (float)parts * 0.8f + 0.1f) * MathF.Tau);
            ring[i] = new Vector3(-sin * 1.5f, 1.2f - cos * 1.5f, 0);
        }
        s.Color = Palette.Marble;
        s.Beam(0.5f, 0.45f, ring);
    }

    static void Burner(Sculptor s)
    {
        s.Color = s_bronze;
        s.Lathe(14, (0.5f, 0), (0.2f, 0.15f), (0.2f, 0.35f), (0.55f, 0.7f), (0.5f, 1));
        s.Color = Palette.Gold;
        s.Lathe(new Vector3(0, 1, 0), 14, (0.58f, 0), (0.5f, 0.2f), (0.28f, 0.38f), (0.08f, 0.45f), (0.14f, 0.58f), (0, 0.72f));
    }

    static void Beacon(Sculptor s)
    {
        s.Color = Palette.Iron.Darker(0.4f);
        s.Lathe(7, (0.3f, 0), (0.2f, 0.4f), (0.8f, 0.9f), (0.85f, 1.1f));
        s.Pen = Pen.Plain with { Paint = MeshPaint.Glow, Sway = 0.06f };
        s.Color = Palette.Lantern;
        s.Lathe(new Vector3(0, 1, 0), 6, (0.65f, 0), (0.5f, 0.5f), (0, 1.4f));
        s.Color = Palette.Gold;
        s.Lathe(new Vector3(0.1f, 1.05f, -0.15f), 5, (0.45f, 0), (0.35f, 0.4f), (0, 1));
        s.Pen = Pen.Plain;
    }

    static void Watchtower(Sculptor s)
    {
        s.Color = Palette.Wood;
        foreach (var corner in (ReadOnlySpan<Vector2>)[new(-1, -1), new(1, -1), new(1, 1), new(-1, 1)])
            s.Beam(
                0.2f,
                0.2f,
                new(corner.X * 1.2f, 0, corner.Y * 1.2f),
                new(corner.X * 0.9f, 4.2f, corner.Y * 0.9f),
                new(corner.X * 0.9f, 6, corner.Y * 0.9f));
        s.Twice(side => s.Beam(0.12f, 0.12f, new(side * 1.15f, 0.6f, -1.1f), new(-side * 0.95f, 3.8f, -0.95f)));
        s.Box(new Vector3(0, 4, 0), new Vector3(2.7f, 0.2f, 2.7f));
        s.Twice(side =>
        {
            s.Box(new Vector3(0, 4.7f, side * 1.2f), new Vector3(2.5f, 0.12f, 0.1f));
            s.Box(new Vector3(side * 1.2f, 4.7f, 0), new Vector3(0.1f, 0.12f, 2.5f));
        });
        s.At(0, 6, 0, () => s.Roof(3.8f, 3.8f, 1.6f, 0, Palette.Vermilion, 0.35f, MeshPaint.Dye));
    }

    static void Rack(Sculptor s)
    {
        s.Color = Palette.DarkWood;
        s.Twice(side => s.Beam(0.1f, 0.1f, new(side * 1, 0, 0), new(side * 1, 1.1f, 0)));
        s.Beam(0.08f, 0.08f, new(-1.1f, 0.9f, 0), new(1.1f, 0.9f, 0));
        for (var i = 0; i < 5; i++)
        {
            var x = -0.8f + i * 0.4f;
            s.Color = Palette.Wood;
            s.Beam(0.05f, 0.05f, new(x, 0, -0.25f), new(x, 1.9f, 0.1f));
            s.Color = Palette.Iron.Lighter(0.3f);
            s.At(new Vector3(x, 1.85f, 0.09f), () => s.Lathe(4, (0.1f, 0), (0.07f, 0.2f), (0, 0.5f)));
        }
    }
}
