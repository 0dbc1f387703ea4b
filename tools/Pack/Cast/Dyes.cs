/*
 * Turns colour words and complexions into engine colours, and holds the parsed colours and the
 * lightness measure that the face and hat code draws on.
 */
using Engine;

namespace Pack.Cast;

/// <summary>The colours that a person's line can name.</summary>
static class Dyes
{
    static readonly Dictionary<string, string> s_named = new()
    {
        ["crimson"] = "#B02A38",
        ["vermilion"] = "#D9482F",
        ["wine"] = "#70223C",
        ["rose"] = "#E87C92",
        ["blush"] = "#F7BFC0",
        ["peach"] = "#F6AE84",
        ["amber"] = "#DB8E32",
        ["gold"] = "#EDB93F",
        ["straw"] = "#D8B978",
        ["ivory"] = "#F4E9D2",
        ["white"] = "#F7F5F2",
        ["silver"] = "#C3CCD9",
        ["mint"] = "#A9D9BE",
        ["jade"] = "#4BA887",
        ["pine"] = "#27614F",
        ["moss"] = "#7C8E48",
        ["teal"] = "#257F8C",
        ["sky"] = "#A3CDEA",
        ["azure"] = "#3F7FC4",
        ["navy"] = "#283B70",
        ["lilac"] = "#C3A9E3",
        ["violet"] = "#6B429E",
        ["brown"] = "#7C4E34",
        ["chestnut"] = "#5A3328",
        ["auburn"] = "#7E3526",
        ["grey"] = "#9C9AA3",
        ["iron"] = "#66707F",
        ["black"] = "#2F2935",
        ["raven"] = "#272C44",
        ["snow"] = "#E3E0E4",
    };

    public static readonly Color Gold = Color.Parse("#EDB84F"),
        Silver = Color.Parse("#C6D0E0"),
        Bronze = Color.Parse("#B98A52"),
        Ink = Color.Parse("#2C2632"),
        Linen = Color.Parse("#F8F3EA"),
        Jade = Color.Parse("#6FCBA4"),
        Red = Color.Parse("#D5362F"),
        Leather = Color.Parse("#5E3B2C"),
        Wood = Color.Parse("#8A5A3A");

    /// <summary>
    /// A word that is not in the table goes to the parser as it stands, so "#3F7FC4" can be given
    /// in place of "azure". The lookup is case-sensitive: "Azure" misses the table and is parsed as
    /// written.
    /// </summary>
    public static bool TryFind(string word, out Color color) => Color.TryParse(s_named.GetValueOrDefault(word, word), out color);

    /// <summary>
    /// The last arm takes every complexion not named above it, so a new value gets the darkest tone
    /// until it has an arm of its own.
    /// </summary>
    public static Color Of(Complexion complexion) => Color.Parse(complexion switch
    {
        Complexion.Pale => "#FCE6DA",
        Complexion.Fair => "#F9DCC6",
        Complexion.Warm => "#F6CDAE",
        Complexion.Tan => "#E4AE88",
        _ => "#BE8560",
    });

    /// <summary>
    /// The weights add up to 1, so channels from 0 to 1 give a result from 0 to 1, which callers
    /// compare with 0.5.
    /// </summary>
    public static float Lightness(this Color color) => 0.3f * color.R + 0.55f * color.G + 0.15f * color.B;
}
