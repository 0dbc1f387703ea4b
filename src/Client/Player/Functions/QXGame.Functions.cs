namespace Client.Core;

partial class QXGame
{
    /// <summary>Whether the player has reached a function; one that nobody knows is open.</summary>
    public Func<EFunctionType, bool> IsFuncUnlocked { get; set; } =
        static function => ZRPlayer.instance.funcUnlockComp.getFuncUnlockInfo(function)?.isUnloock != false;
}
