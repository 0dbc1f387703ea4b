namespace Realm.Shared;

/// <summary>The tables' rows, conditions, formulas and effects, as rules use them.</summary>
public static class Expressions
{
    /// <summary>Of effects in one request; a session holds only so many messages.</summary>
    const int MostRounds = 2000;

    /// <summary>The row that a request names; one that isn't there refuses it.</summary>
    public static T Row<T>(this RefCore<T> table, long id) where T : class, ITableRow<T>, new() =>
        table.getRef(id) ?? throw new Refusal(Refusal.Senseless, $"{table.Table} has no row {id}");

    /// <summary>An empty condition holds.</summary>
    public static bool Meets(this Player player, PlayerConditionGroupObj condition) => condition.IsEnable(player.Context);

    /// <summary>Refuses the request unless the condition holds.</summary>
    public static void Require(this Player player, PlayerConditionGroupObj condition, [Reason] int code = Refusal.NotYet) =>
        Refusal.Unless(player.Meets(condition), code);

    /// <summary>The player has come far enough for it; one without a rule is open to all.</summary>
    public static bool HasOpened(this Player player, EFunctionType function) =>
        player.HasUnlocked(player.Tables.functionUnlockRefMap.getRef((long)function)?.simple_unlock_id ?? 0);

    public static void Require(this Player player, EFunctionType function) => Refusal.Unless(player.HasOpened(function), Refusal.NotYet);

    /// <param name="unlock">A rule by itself, for a part of a function.</param>
    public static void RequireUnlocked(this Player player, long unlock) => Refusal.Unless(player.HasUnlocked(unlock), Refusal.NotYet);

    static bool HasUnlocked(this Player player, long unlock) =>
        player.Tables.simpleUnlockMap.getRef(unlock)?.isConditionEnable(player.Context) != false;

    /// <param name="values">What the formula may read beside the player, as the base of a price.</param>
    public static long Calculate(
        this Player player,
        PlayerVariableGroupObj formula,
        params ReadOnlySpan<(ELogicEventVarType Type, long Value)> values)
    {
        var vars = new PlayerVariableVarInfo();
        foreach (var (type, value) in values)
            vars.addObj(type, value);
        using var handing = player.Context.With(vars);
        return formula.CalculateVariableResult(player.Context);
    }

    /// <summary>Runs the server's effects among them so many times. One that the realm doesn't know fails the request.</summary>
    /// <returns>What they have given, summed up and not yet shown.</returns>
    public static List<Common_ItemInfo> Run(this Player player, IEnumerable<PlayerEffectSerializeInfo>? effects, long times = 1)
    {
        var own = effects?.Where(static effect => effect.effect_type.IsServers()).ToList() ?? [];
        if (own.Find(effect => effect.Prepare(player.Context.Kinds) == null) is { } unknown)
            throw new InvalidOperationException($"the effect {unknown} can't be run");
        // Plain gains are given in one go: each round would send the client a count of its own.
        var isPlain =
            times > 1
            && own.TrueForAll(static effect => effect.effect_type is EPlayerEffectType.S_GAIN_ITEM or EPlayerEffectType.S_GAIN_REWARD);
        Refusal.Unless(isPlain || times <= MostRounds);
        var outer = player.GainFactor;
        player.GainFactor = isPlain ? times : 1;
        try
        {
            return player.Gather(() =>
            {
                for (var round = isPlain ? 1 : times; round > 0; round--)
                    PlayerEffectSerializeInfo.dealEffect(own, player.Context);
            });
        }
        finally
        {
            player.GainFactor = outer;
        }
    }

    public static bool IsServers(this EPlayerEffectType type) => $"{type}".StartsWith("S_", StringComparison.Ordinal);
}
