namespace Tables;

/// <summary>
/// Declares a kind of condition by a method of its name that answers whether it holds now:
/// <c>[Condition] internal static bool CS_RECORD(PlayerContext context, ERecordValueType type, long min, long max = -1)</c>
/// reads "CS_RECORD:PLAYER_LOGIN:7". The parameters read the arguments in their order: those with a default may be left
/// out, a single one takes the whole text, and a list at the end all that is left.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ConditionAttribute : ExpressionAttribute;

/// <summary>Declares a kind of variable, as <see cref="ConditionAttribute"/> does; "@" stands between its arguments.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class VariableAttribute : ExpressionAttribute;

/// <summary>Declares a kind of effect, as <see cref="ConditionAttribute"/> does, by what it does. The realm's take its Player.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class EffectAttribute : ExpressionAttribute;

public abstract class ExpressionAttribute : Attribute
{
    /// <summary>Stands before the arguments in the log where there are too few or too many.</summary>
    public string? Error { get; set; }

    /// <summary>The same where one is no number; without an <see cref="Error"/> for both.</summary>
    public string? BadNumber { get; set; }

    /// <summary>Two separators in a row stand around an empty argument. It is always so with variables.</summary>
    public bool KeepsEmpty { get; set; }

    /// <summary>There must be a text, though each of its arguments may be left out.</summary>
    public bool NotEmpty { get; set; }

    /// <summary>Arguments beyond the parameters are wrong, not ignored.</summary>
    public bool NoMore { get; set; }
}
