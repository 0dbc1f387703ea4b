using Engine;

namespace Pack.Models;

/// <summary>The colours that all models share.</summary>
static class Palette
{
    public static readonly Color Vermilion = Color.Parse("#C4523C"),
        DarkRed = Color.Parse("#8E3A34"),
        Plaster = Color.Parse("#F3E4CB"),
        Stone = Color.Parse("#D9CDBB"),
        DarkStone = Color.Parse("#A79C92"),
        Marble = Color.Parse("#F1EADD"),
        Wood = Color.Parse("#9A6A48"),
        DarkWood = Color.Parse("#6B4636"),
        Tile = Color.Parse("#E2A645"),
        JadeTile = Color.Parse("#5E9C8F"),
        SlateTile = Color.Parse("#6F7F92"),
        Gold = Color.Parse("#F2C762"),
        Jade = Color.Parse("#7CC0A4"),
        Leaf = Color.Parse("#8DB56B"),
        Pine = Color.Parse("#5F9272"),
        Blossom = Color.Parse("#F4B3B8"),
        Maple = Color.Parse("#E58B4E"),
        Willow = Color.Parse("#A9C66C"),
        Bark = Color.Parse("#7E5B49"),
        Grass = Color.Parse("#A9C07A"),
        Earth = Color.Parse("#D8BD93"),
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

    public static Color Darker(this Color color, float by = 0.2f) =>
        new(color.R * (1 - by), color.G * (1 - by), color.B * (1 - by * 0.9f), color.A);

    public static Color Lighter(this Color color, float by = 0.2f) => Color.Lerp(color, Color.White, by);
}
