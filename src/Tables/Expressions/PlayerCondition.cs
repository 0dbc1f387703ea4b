/*
 * Supplies the leaves for two condition trees, one about the player and one about the alliance.
 * ConditionLeaf.Read calls SetKind, gives up if IsNone holds, and keeps the text after the ":" in
 * infoStr; the first Prepare calls Build and keeps the resulting test. Player conditions find
 * their kind in the registry, while alliance conditions make their test here.
 */
namespace Tables;

/// <summary>A condition over the state of a player.</summary>
public sealed class PlayerConditionGroupObj : ConditionGroup<PlayerConditionGroupObj, PlayerConditionObj>;

public sealed class PlayerConditionObj : ConditionLeaf
{
    public EZRPlayerConditionType conditionType;

    public override bool IsNone => conditionType == EZRPlayerConditionType.NONE;

    protected override void SetKind(ReadOnlySpan<char> name) => conditionType = Cell.Member<EZRPlayerConditionType>(name);

    protected override Func<PlayerContext, bool>? Build(Registry kinds)
    {
        if (kinds.Find<ConditionKind>((long)conditionType) is { } kind)
            return kind.Read(infoStr);
        // Prepare keeps the null, so this is reported once for each leaf, which then counts as not
        // fulfilled.
        Faults.Report($"EZRPlayerConditionType里没有枚举：{conditionType}");
        return null;
    }

    public override string ToString() => $"{conditionType}:{infoStr}";
}

/// <summary>A condition over the player's alliance.</summary>
public sealed class ZRAllianceConditionGroupObj : ConditionGroup<ZRAllianceConditionGroupObj, ZRAllianceConditionObj>;

public sealed class ZRAllianceConditionObj : ConditionLeaf
{
    public EAllianceConditionType conditionType;

    public override bool IsNone => conditionType == EAllianceConditionType.NONE;

    protected override void SetKind(ReadOnlySpan<char> name) => conditionType = Cell.Member<EAllianceConditionType>(name);

    protected override Func<PlayerContext, bool>? Build(Registry kinds)
    {
        var parts = new Parts(infoStr);
        // Value type, min and max are all required; parts beyond the third are ignored.
        if (parts.Count < 3)
        {
            Faults.Report($"Can not read str for AllianceCondition_{conditionType}[{infoStr}]");
            return null;
        }
        var type = parts.Enum<EAllianceValueType>();
        var min = parts.Int32();
        var max = parts.Int32();
        // The arguments are read before, so each test only fetches the value: with 3 and -1, 5
        // passes and 2 doesn't.
        return context => PlayerContext.IsRange(context.Player.Alliance(type), min, max);
    }

    public override string ToString() => $"{conditionType}:{infoStr}";
}
