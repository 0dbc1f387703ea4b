using Engine;

namespace Pack;

/// <summary>One bundle to be made.</summary>
/// <param name="Output">Its domain and path, as in "game/gui/game_gui.qpk".</param>
/// <param name="Sources">Everything it is made of; it is made anew only when this changes.</param>
/// <param name="Make">Fills it. Runs beside other jobs.</param>
public sealed record Job(string Output, IEnumerable<string> Sources, Action<BundleWriter> Make)
{
    static readonly string s_allCode = Code.Of("tools/Pack", "src");

    /// <summary>The code that makes it. What takes long to make names less than all, so that it is made anew less often.</summary>
    public string Tool { get; init; } = s_allCode;

    /// <summary>What other bundles call it.</summary>
    public string Path => Output[(Output.IndexOf('/') + 1)..];
}
