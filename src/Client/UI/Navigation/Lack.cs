namespace Client.UI;

/// <summary>Something without which a node makes no sense isn't there, such as a banquet that still goes on.</summary>
/// <param name="Tip">Tells the player.</param>
public sealed record Lack(string? Tip = null)
{
    /// <summary>The player hears of it from others, or needs no word.</summary>
    public static readonly Lack Untold = new();

    /// <summary>Null for what the game's operators haven't closed.</summary>
    public static Lack? Closed(EFunctionType function) =>
        FunctionSwitchMgr.instance.WhyClosed(Enum.GetName(function)) is { } why ? new(why) : null;

    /// <summary>For a way in that isn't a node. The player hears why it is closed.</summary>
    public static bool TellClosed(EFunctionType function)
    {
        if (Closed(function) is not { Tip: { } why })
            return false;
        CenterTip.Show(why);
        return true;
    }
}
