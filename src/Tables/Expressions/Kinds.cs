namespace Tables;

/// <summary>A kind of condition, registered under its <see cref="EZRPlayerConditionType"/>.</summary>
/// <param name="Read">Makes the test of its arguments: what follows the first ":". Null, with a report, if they are wrong.</param>
public sealed record ConditionKind(string Name, Func<string, Func<PlayerContext, bool>?> Read);

/// <summary>
/// A kind of value in formulas, registered under its <see cref="EPlayerVariableType"/>; its arguments follow the first "@".
/// </summary>
public sealed record VariableKind(string Name, Func<string, Func<PlayerContext, long>?> Read);

/// <summary>A kind of effect, registered under its <see cref="EPlayerEffectType"/>; null arguments if there is no ":".</summary>
public sealed record EffectKind(string Name, Func<string?, Action<PlayerContext>?> Read);
