namespace Client.App;

partial class QXGame
{
    /// <summary>Whether the player has reached a function; one that nobody knows is open.</summary>
    public Func<EFunctionType, bool> IsFuncUnlocked { get; set; } = static function => ZRPlayer.instance.funcUnlockComp.getFuncUnlockInfo(function)?.isUnloock != false;

    [Effect(Error = "Can not read str for PlayerEffect_C_UI_MAIN_NODE_SHOW")]
    internal static void C_UI_MAIN_NODE_SHOW(EMainNodeEffectOp op, List<string> args) => instance.enterUIMainNodeShow(op, args);

    /// <summary>Leads the player to a place of the game.</summary>
    /// <param name="args">What the place asks for, such as the number of a hero.</param>
    public void enterUIMainNodeShow(EMainNodeEffectOp op, IReadOnlyList<string>? args = null)
    {
        if (op == EMainNodeEffectOp.NONE || !Enum.IsDefined(op))
            return;
        // A place that isn't in the game yet is as closed as one that the player hasn't reached.
        if (Declared.Registry.Find<JumpTarget>((long)op) is not { } target || target.Needs != EFunctionType.NONE && !IsFuncUnlocked(target.Needs))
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
