namespace Client.Player;

/// <summary>The player who is logged in. Each feature adds its component, and what that knows to answer conditions.</summary>
public sealed partial class ZRPlayer : IPlayerState
{
    static readonly Static<ZRPlayer> s_instance = new(static () => new());

    public ZRPlayer()
    {
        foreach (var component in Components())
            compMgr.regComp(component);
    }

    public static ZRPlayer instance => s_instance.Value;

    public ZRPlayerComponentMgr compMgr { get; } = new();

    /// <summary>For conditions, formulas and effects that are about this player.</summary>
    public PlayerContext context => field ??= new PlayerContext(this, GRefdataCoreMgr.instance, Declared.Registry);

    /// <summary>Begins anew, for another login.</summary>
    public static void resetZRPlayer()
    {
        if (s_instance.Exists)
            instance.discard();
        s_instance.Use(new ZRPlayer());
    }

    public void discard() => compMgr.discard();
}
