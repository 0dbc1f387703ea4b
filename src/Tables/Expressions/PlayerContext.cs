namespace Tables;

/// <summary>Whom conditions, formulas and effects are about, and what they may look up. One for each player.</summary>
public sealed class PlayerContext(IPlayerState player, GRefdataCoreMgr tables, Registry kinds)
{
    /// <summary>Rows may name each other in a circle.</summary>
    const int MaxDepth = 32;

    int _depth;

    public IPlayerState Player { get; set; } = player;
    public GRefdataCoreMgr Tables => tables;
    public Registry Kinds => kinds;

    /// <summary>Hears of each effect before it starts.</summary>
    public Action<PlayerEffectSerializeInfo>? Watcher { get; init; }

    /// <summary>Where the chance in formulas comes from.</summary>
    public Func<Random> Dice { get; init; } = static () => Random.Shared;

    /// <summary>What the caller hands in, as the base of a price.</summary>
    public PlayerVariableVarInfo? Vars { get; private set; }

    /// <summary>Hands the values to what is asked until the result is disposed.</summary>
    public Handing With(PlayerVariableVarInfo? vars)
    {
        var outer = Vars;
        Vars = vars;
        return new Handing(this, outer);
    }

    /// <summary>Whether the value lies between the two, which it may equal; -1 leaves a side open, but is itself never inside.</summary>
    public static bool IsRange(long value, long min, long max) => value != -1 && PTBLongRange.inRange(value, min, max);

    internal bool Enter()
    {
        if (_depth == MaxDepth)
        {
            Faults.Report("conditions or formulas name each other without end");
            return false;
        }
        _depth++;
        return true;
    }

    internal void Leave() => _depth--;

    public readonly struct Handing(PlayerContext context, PlayerVariableVarInfo? outer) : IDisposable
    {
        public void Dispose() => context.Vars = outer;
    }
}
