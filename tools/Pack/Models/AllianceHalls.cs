/*
 * Builds the models of an alliance's courtyard on a Sculptor, mostly by placing houses and props
 * from Palace, CityHalls and Town, and adding a few shapes of its own. Each public method models
 * one piece around the origin, with its front towards -z. s.At shifts the origin for the parts
 * drawn inside it, and s.Twice repeats a part with a sign for each side. s.Color holds for the
 * shapes that follow, so it is set before them.
 */
using System.Numerics;
using Engine;

namespace Pack.Models;

/// <summary>The buildings of an alliance's courtyard, and the braziers of its shrine.</summary>
static class AllianceHalls
{
    static readonly Color s_azure = Color.Parse("#3F73B8"), s_violet = Color.Parse("#8A6BB8"), s_bronze = Color.Parse("#B98A4A");

    /// <summary>Two blue roofs on a terrace, between banners.</summary>
    public static void Council(Sculptor s)
    {
        Palace.Terrace(s, 14, 10, 1.1f, stairs: 4);
        // The house stands at 1.1 because the terrace is that high, as do the banners and drums;
        // change them together.
        s.At(0, 1.1f, 1, () => Palace.House(s, 10, 5, 3, s_azure, columns: 7, roof: 2.4f));
        s.At(0, 5.6f, 1.2f, () => Palace.House(s, 5.4f, 2.8f, 1.7f, s_azure, columns: 5, roof: 1.8f));
        s.Twice(side =>
        {
            s.At(side * 6, 1.1f, -3.8f, () => Town.Banner(s));
            s.At(side * 3.2f, 1.1f, -3.6f, () => Town.Drum(s));
        });
    }

    /// <summary>Three wings around a well.</summary>
    public static void Lodge(Sculptor s)
    {
        CityHalls.Base(s, 11, 9);
        s.At(0, 0.3f, 2.6f, () => Palace.House(s, 7, 2.8f, 2.4f, Palette.JadeTile, columns: 5, roof: 1.8f));
        // The sign mirrors both the place and the quarter turn, so the two side wings face each
        // other across the well.
        s.Twice(side => s.At(
            new Vector3(side * 3.9f, 0.3f, -1.4f),
            () => Palace.House(s, 3.8f, 2, 1.9f, Palette.JadeTile, columns: 3, roof: 1.3f),
            new Vector3(0, -90 * side, 0)));
        s.At(0, 0.3f, -1.6f, () => Town.Well(s));
    }

    /// <summary>A round altar of three steps with one great brazier.</summary>
    public static void Shrine(Sculptor s)
    {
        Altar(s);
        // The altar's three steps of 0.4 end at 1.2, where the brazier stands. Enlarged 1.9 times,
        // its coals lie at about 1.2 + 1.3 * 1.9 = 3.67.
        s.At(new Vector3(0, 1.2f, 0), () => Brazier(s), default, new Vector3(1.9f));
        // The lanterns stand about 4.1 from the middle at a height of 0.4, which is on the lowest
        // step: that reaches out to 4.8, and the next begins at 3.7.
        s.Twice(side => s.Twice(back => s.At(side * 2.9f, 0.4f, back * 2.9f, () => Town.StoneLantern(s))));
    }

    public static void Altar(Sculptor s)
    {
        for (var step = 0; step < 3; step++)
        {
            // Only the top step is red. The marble of the second is slightly darker than the
            // first, so that the edge between them shows.
            s.Color = step == 2 ? Palette.DarkRed : Palette.Marble.Darker(step * 0.06f);
            s.Lathe(new Vector3(0, step * 0.4f, 0), 28, (4.8f - step * 1.1f, 0), (4.8f - step * 1.1f, 0.4f));
        }
    }

    /// <summary>Bronze on three legs; its coals lie at a height of 1.3.</summary>
    public static void Brazier(Sculptor s)
    {
        s.Color = s_bronze.Darker(0.2f);
        // One leg, turned by 0, 120 and 240 degrees about the axis.
        for (var leg = 0; leg < 3; leg++)
            s.At(
                Vector3.Zero,
                () => s.Beam(0.16f, 0.16f, new(0, 0, 0.6f), new(0, 0.3f, 0.4f), new(0, 0.8f, 0.45f)),
                new Vector3(0, leg * 120, 0));
        s.Color = s_bronze;
        s.Lathe(14, (0.15f, 0.6f), (0.55f, 0.75f), (0.7f, 1.05f), (0.62f, 1.2f));
        s.Color = Palette.Gold;
        // Starts at (0.62, 1.2), the point where the bowl ends, so that rim and bowl join without
        // a gap.
        s.Lathe(14, (0.62f, 1.2f), (0.78f, 1.26f), (0.78f, 1.32f));
        s.Twice(side => s.Beam(0.1f, 0.1f, new(side * 0.68f, 1, 0), new(side * 0.92f, 1.2f, 0), new(side * 0.92f, 1.55f, 0)));
        s.Color = Palette.Ink;
        // The coals close the bowl just inside the rim: their radius is 0.66 and the rim's 0.78.
        s.Lathe(10, (0.66f, 1.32f), (0.3f, 1.38f));
    }

    /// <summary>A violet hall behind a stele for each blessing.</summary>
    public static void Blessings(Sculptor s)
    {
        CityHalls.Base(s, 9.5f, 9);
        s.At(0, 0.3f, 1.6f, () => Palace.House(s, 5.6f, 3.8f, 2.8f, s_violet, columns: 4, roof: 1.6f));
        s.At(0, 4.2f, 1.6f, () => s.RoundRoof(1.9f, 2, s_violet, paint: MeshPaint.Own));
        Color[] stones = [s_azure, Palette.Vermilion, Palette.Tile, Palette.Jade, s_violet];
        // Subtracting 2 centres the five stones, so x runs from -3.4 to 3.4. The middle one stands
        // foremost at -3.4 and the outer ones at -2.4, which makes an arc. With another number of
        // stones, the 2 has to change.
        foreach (var (at, stone) in stones.Index())
            s.At((at - 2) * 1.7f, 0.3f, -3.4f + Math.Abs(at - 2) * 0.5f, () =>
            {
                s.Color = Palette.Marble;
                s.Box(0.7f, 1.3f, 0.7f, 0.7f);
                s.Color = stone;
                s.Ball(new Vector3(0, 1.65f, 0), new Vector3(0.7f));
            });
    }

    /// <summary>A storehouse with its goods before the door.</summary>
    public static void Chest(Sculptor s)
    {
        CityHalls.Base(s, 10.5f, 9);
        s.At(0.6f, 0.3f, 2, () => Palace.House(s, 6.6f, 3.6f, 2.6f, Palette.Tile, columns: 5, roof: 2));
        s.At(-3, 0.3f, -2, () => Town.Stall(s));
        foreach (var (x, z, turn) in new[] { (1.7f, -2.3f, -8), (3.6f, -2, 12), (0.4f, -3.1f, 20), (2.9f, -3.2f, -14) })
            s.At(new Vector3(x, 0.3f, z), () => Coffer(s), new Vector3(0, turn, 0));
    }

    /// <summary>Planks under a round lid, between golden bands.</summary>
    static void Coffer(Sculptor s)
    {
        s.Color = Palette.Wood;
        Body(0, 1.3f, 0);
        s.Color = Palette.Gold;
        // The bands reuse the outline of the chest, made larger by 0.03, so that they stand out
        // from the planks and do not coincide with them. The outer ones end at 0.63, just inside
        // the chest's 0.65.
        foreach (var x in (float[])[-0.56f, 0, 0.56f])
            Body(x, 0.14f, 0.03f);
        s.Box(new Vector3(0, 0.42f, -0.5f), new Vector3(0.3f, 0.26f, 0.08f));

        void Body(float x, float width, float more)
        {
            // Runs from the bottom of the front over the lid to the bottom of the back.
            ReadOnlySpan<(float Z, float Y)> outline =
                [(-0.45f, 0), (-0.45f, 0.55f), (-0.36f, 0.8f), (-0.14f, 0.94f), (0.14f, 0.94f), (0.36f, 0.8f), (0.45f, 0.55f), (0.45f, 0)];
            // One ring for each end, half the width to either side of x. Both have the same points
            // in the same order, so corresponding corners are joined.
            var rings = new Vector3[2][];
            for (var end = 0; end < 2; end++)
            {
                rings[end] = new Vector3[outline.Length];
                // Depth grows twice as much as height, as it is measured from the middle and not
                // from the ground: with 0.03, the bands rise 0.028 above the lid and stand out
                // 0.027 in front.
                for (var i = 0; i < outline.Length; i++)
                    rings[end][i] = new(x + (end - 0.5f) * width, outline[i].Y * (1 + more), outline[i].Z * (1 + 2 * more));
            }
            s.Loft(rings);
        }
    }

    /// <summary>Where expeditions are loaded.</summary>
    public static void Caravan(Sculptor s)
    {
        s.At(0.4f, 0, 2.6f, () => Palace.Archway(s));
        s.At(new Vector3(3, 0, -1.6f), () => Town.Cart(s), new Vector3(0, 60, 0));
    }
}
