using Engine;
using Pack.Figurines;

namespace Pack.Lands;

/// <summary>How one country looks.</summary>
/// <param name="Way">Half the width of what is trodden.</param>
/// <param name="Hay">Where the grass is dry.</param>
/// <param name="Litter">What lies on it in places.</param>
/// <param name="Leaf">The pattern of what isn't trodden.</param>
/// <param name="Tree">What stands on its hills, seen from afar only.</param>
sealed record Land(string Name, float Way, Color Grass, Color Hay, Color Litter, int Leaf, Action<Clay>? Tree = null)
{
    const float Road = 6.6f;

    public static readonly Land[] All =
    [
        new("glade", 3.4f, Of("#A4AC48"), Of("#D8C468"), Of("#D07C3C"), Wilds.Turf),
        new("meadow", Road, Of("#88B44C"), Of("#BCD064"), Of("#6CA048"), Wilds.Turf, static c =>
            Woods.Crown(c, Of("#3C7438"), Of("#B0D060"))),
        new("autumn", Road, Of("#B0A048"), Of("#DCC060"), Of("#D07C3C"), Wilds.Turf, static c =>
            Woods.Crown(c, Of("#C04828"), Of("#FFB04A")))
        {
            Earth = Of("#F0D0A4"),
        },
        new("desert", Road, Of("#ECC888"), Of("#F8DCA0"), Of("#DCA868"), Wilds.Dunes)
        {
            Earth = Of("#ECC898"), Shore = Of("#C8B074"),
        },
        new("snow", Road, Of("#F4F8FF"), Of("#E4ECF8"), Of("#CCD8EC"), Wilds.Snow, static c =>
            Woods.Spire(c, Of("#3C646C"), Of("#F4F8FF")))
        {
            Earth = Of("#F0E4DC"), Shore = Of("#DCE4EC"),
        },
    ];

    public Color Earth { get; init; } = Of("#E8CC9C");

    public Color Shore { get; init; } = Of("#E8D8B0");
    public Color Bed { get; init; } = Of("#7C8C7C");

    /// <summary>Of carts.</summary>
    public bool HasTracks => Way == Road;

    static Color Of(string color) => Color.Parse(color);
}
