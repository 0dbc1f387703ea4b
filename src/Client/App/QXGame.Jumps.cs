namespace Client.App;

partial class QXGame
{
    /// <summary>Set by the feature that knows which functions the player has reached; without it all are open.</summary>
    public Func<EFunctionType, bool> IsFuncUnlocked { get; set; } = static _ => true;

    /// <summary>Leads the player to a place of the game.</summary>
    /// <param name="args">What the place asks for, such as the number of a hero.</param>
    public void enterUIMainNodeShow(EMainNodeEffectOp op, IReadOnlyList<string>? args = null)
    {
        if (Declared.Registry.Find<JumpTarget>((long)op) is not { } target)
            return;
        if (target.Needs != EFunctionType.NONE && !IsFuncUnlocked(target.Needs))
        {
            CenterTip.Show("#1_func_not_unlock");
            return;
        }
        try
        {
            target.Go(string.Join(':', args ?? []));
        }
        catch (Exception fault) when (fault is FormatException or OverflowException)
        {
            Log.Warning($"{op}: {fault.Message}");
        }
    }
}
