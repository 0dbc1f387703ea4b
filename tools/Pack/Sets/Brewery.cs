/*
 * Turns jars and cauldrons on a lathe, from profiles of radius and height that run along the
 * surface. Parts are set slightly over or into one another, so that no open edge shows.
 */
using Engine;
using Pack.Figurines;
using static Pack.Sets.Decor;

namespace Pack.Sets;

/// <summary>What a pub needs.</summary>
static class Brewery
{
    /// <summary>Its glaze can be dyed; a red cloth is tied over its mouth.</summary>
    public static void Jar(Clay c) => Jar(c, new Glaze(Color.Parse("#C8C0B8"), MeshPaint.Dye));

    public static void Jar(Clay c, Glaze glaze)
    {
        c.Lathe(glaze, (0.2f, 0), (0.33f, 0.2f), (0.41f, 0.48f), (0.36f, 0.7f), (0.18f, 0.82f));
        // The cloth begins at 0.76, just outside the jar's shoulder, and closes at radius 0 above
        // its open neck. The ring sits at 0.85, where the cloth is narrowest.
        c.Lathe(new Glaze(Red), (0.28f, 0.76f), (0.18f, 0.85f), (0.23f, 0.95f), (0.14f, 1.02f), (0, 1.03f));
        c.Ring(Gold, new(0, 0.85f, 0), 0.19f, 0.016f);
    }

    /// <summary>On three legs over embers, and full of what glows.</summary>
    public static void Cauldron(Clay c)
    {
        var bronze = new Glaze(Color.Parse("#5A6E5C"), MeshPaint.Gloss);
        c.Lathe(bronze, (0, 0.24f), (0.34f, 0.28f), (0.52f, 0.48f), (0.52f, 0.68f), (0.47f, 0.8f));
        // Lies 0.01 outside the bowl, along the stretch where its wall is upright.
        c.Lathe(Band, (0.53f, 0.52f), (0.53f, 0.66f));
        c.Ring(Gold, new(0, 0.8f, 0), 0.48f, 0.035f);
        c.Lathe(new Glaze(Color.Parse("#FFB840"), MeshPaint.Glow).Bare, (0.47f, 0.77f), (0, 0.78f));
        c.Lathe(new Glaze(Color.Parse("#F0502E"), MeshPaint.Glow).Bare, (0.26f, 0.02f), (0.14f, 0.1f), (0, 0.14f));
        // Legs at 30, 150 and 270 degrees. Each starts inside the bowl, which hides its root, and
        // ends on the ground.
        for (var i = 0; i < 3; i++)
            c.At(
                default,
                () => c.Strand(
                    Gold,
                    [new(0.34f, 0.4f, 0), new(0.47f, 0.24f, 0), new(0.4f, 0.08f, 0), new(0.48f, 0, 0)],
                    [0.09f, 0.05f, 0.06f]),
                new(0, 30 + i * 120, 0));
    }
}
