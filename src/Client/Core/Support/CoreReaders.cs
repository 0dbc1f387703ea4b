namespace Client.Core;

/// <summary>
/// What the helpers of this folder take from the tables and windows above them. Those put their own in; until then
/// these plain answers hold.
/// </summary>
public sealed class CoreReaders : PTBSingleton<CoreReaders>
{
    /// <summary>Shows the player a short line.</summary>
    public Action<string> ShowTip { get; set; } = Debug.Log;

    /// <summary>Whether large numbers are written as in "1.5K".</summary>
    public Func<bool> ShortensNumbers { get; set; } = static () => true;

    /// <summary>The marks at which a typed text rests, and for how many milliseconds; the first that fits counts.</summary>
    public Func<IReadOnlyList<(string Mark, float Milliseconds)>> TalkPauses { get; set; } = static () => [];

    /// <summary>Null until the player is known.</summary>
    public Func<string?> PlayerName { get; set; } = static () => null;
}
