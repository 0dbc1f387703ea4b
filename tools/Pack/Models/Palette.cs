/*
 * Keeps the materials of the models in one place, so that buildings, people and props match. An
 * entry is either a colour with a Craft or a bare colour that is converted to a Material. Darker
 * and Lighter derive shades, so that a variant follows when its base colour changes.
 */
using Engine;

namespace Pack.Models;

/// <summary>The colours that all models share.</summary>
static class Palette
{
    /// <summary>
    /// Some pairs share a colour and differ in craft only: Vermilion and Cloth, DarkRed and Door,
    /// Jade and Beam, Window and Paper. Change both of a pair if they are to go on matching.
    /// </summary>
    public static readonly Material Vermilion = Color.Parse("#C4523C"),
        DarkRed = new(Color.Parse("#8E3A34"), Craft.Plaster),
        Plaster = new(Color.Parse("#F3E4CB"), Craft.Plaster),
        Stone = new(Color.Parse("#E6D7BC"), Craft.Stone),
        DarkStone = new(Color.Parse("#A79C92"), Craft.Stone),
        Marble = new(Color.Parse("#FFF7E4"), Craft.Stone),
        Wood = new(Color.Parse("#9A6A48"), Craft.Wood),
        DarkWood = new(Color.Parse("#6B4636"), Craft.Wood),
        Tile = new(Color.Parse("#E2A645"), Craft.Tiles),
        JadeTile = new(Color.Parse("#5E9C8F"), Craft.Tiles),
        SlateTile = new(Color.Parse("#6F7F92"), Craft.Tiles),
        Gold = new(Color.Parse("#F2C762"), Craft.Polish),
        Jade = Color.Parse("#7CC0A4"),
        Beam = new(Color.Parse("#7CC0A4"), Craft.Frieze),
        Window = new(Color.Parse("#FFF0C9"), Craft.Lattice),
        Door = new(Color.Parse("#8E3A34"), Craft.Door),
        Cloth = new(Color.Parse("#C4523C"), Craft.Cloth),
        Leaf = Color.Parse("#8DB56B"),
        Pine = Color.Parse("#5F9272"),
        Blossom = Color.Parse("#F4B3B8"),
        Maple = Color.Parse("#E58B4E"),
        Willow = Color.Parse("#A9C66C"),
        Bark = Color.Parse("#7E5B49"),
        Grass = Color.Parse("#A9C07A"),
        Earth = new(Color.Parse("#ECCB94"), Craft.Earth),
        Water = Color.Parse("#6FB3BD"),
        Paper = Color.Parse("#FFF0C9"),
        Lantern = Color.Parse("#FF7A4A"),
        Ink = Color.Parse("#4A3B44"),
        Iron = Color.Parse("#8D97A5"),
        White = Color.Parse("#FBF6EC"),
        Skin = Color.Parse("#FFE2C8"),
        Hair = Color.Parse("#43353C"),
        Blush = Color.Parse("#F0A898"),
        Rock = Color.Parse("#B7AEA6");

    /// <summary>
    /// Blue loses a little less than red and green, so shades turn slightly cooler: 0.2 leaves 0.8
    /// of red and green but 0.82 of blue. Alpha stays.
    /// </summary>
    public static Color Darker(this Color color, float by = 0.2f) =>
        new(color.R * (1 - by), color.G * (1 - by), color.B * (1 - by * 0.9f), color.A);

    public static Color Lighter(this Color color, float by = 0.2f) => Color.Lerp(color, Color.White, by);
}
