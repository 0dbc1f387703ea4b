using Engine;
using Pack.Figurines;
using static Pack.Sets.Decor;

namespace Pack.Sets;

/// <summary>What a banquet is laid with.</summary>
static class Feast
{
    static readonly Glaze s_porcelain = Glaze.Gloss(Color.Parse("#F2EEE2")), s_cloth = new(Color.Parse("#C8C0B8"), MeshPaint.Dye);

    /// <summary>Half a metre high, under a cloth that can be dyed.</summary>
    public static void Table(Clay c)
    {
        c.Block(Wood, new(0, 0.42f, 0), new(1.5f, 0.07f, 0.8f));
        c.Block(s_cloth, new(0, 0.3f, 0), new(0.8f, 0.2f, 0.84f));
        c.Both(side =>
        {
            c.Block(Lacquer, new(0.62f, 0, 0), new(0.1f, 0.42f, 0.66f));
            c.Block(Gold, new(0.73f, 0.41f, 0), new(0.06f, 0.1f, 0.82f));
            c.At(new(0.56f, 0.49f, -0.15f), () => c.Lathe(s_porcelain, (0.05f, 0), (0.1f, 0.08f), (0, 0.06f)));
        });
    }

    public static void Cushion(Clay c)
    {
        c.Ball(s_cloth, new(0, 0.07f, 0), new(0.36f, 0.09f, 0.32f));
        c.Bead(Gold, new(0, 0.15f, 0), 0.04f);
    }

    public static void Tray(Clay c)
    {
        c.Lathe(Lacquer, (0.38f, 0), (0.46f, 0.06f), (0.4f, 0.03f), (0, 0.03f));
        c.Ring(Gold, new(0, 0.06f, 0), 0.46f, 0.02f);
    }

    /// <summary>A duck on a plate of greens.</summary>
    public static void Roast(Clay c)
    {
        var skin = Glaze.Gloss(Color.Parse("#B4541E"));
        var greens = new Glaze(Color.Parse("#58A040"));
        c.Lathe(s_porcelain, (0.2f, 0.03f), (0.36f, 0.09f), (0, 0.07f));
        c.Ball(skin, new(0, 0.2f, 0), new(0.2f, 0.15f, 0.25f));
        c.Both(_ =>
        {
            c.Ball(skin, new(0.17f, 0.22f, -0.08f), new(0.08f, 0.09f, 0.13f));
            c.Strand(s_porcelain, [new(0.18f, 0.25f, -0.16f), new(0.2f, 0.34f, -0.28f)], [0.02f, 0.035f]);
        });
        for (var i = 0; i < 8; i++)
            c.At(default, () => c.Ball(greens, new(0.27f, 0.1f, 0), new(0.07f, 0.025f, 0.05f)), new(0, i * 45, 0));
    }
}
