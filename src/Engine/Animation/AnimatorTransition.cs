using System.Globalization;

namespace Engine;

/// <summary>A way from one state to another.</summary>
/// <param name="from">Empty for any state.</param>
/// <param name="conditions">
/// All must hold: "name" of a trigger or a set flag, "!name", or a comparison such as "speed &gt;= 0.5". Without any,
/// the way is taken at the end of the clip.
/// </param>
public sealed class AnimatorTransition(string from, string to, params ReadOnlySpan<string> conditions)
{
    public const float UsualFade = 0.15f;

    readonly AnimatorCondition[] _conditions = Parse(conditions);

    public string From => from;
    public AnimatorName FromId { get; } = from;
    public AnimatorName To { get; } = to;
    public ReadOnlySpan<AnimatorCondition> Conditions => _conditions;

    /// <summary>Seconds that the two clips are mixed.</summary>
    public float Fade { get; init; } = UsualFade;

    /// <summary>The part of the clip that must have been played; 0 for none.</summary>
    public float After { get; init; } = conditions.Length == 0 ? 1 : 0;

    /// <summary>Also leads from the state to itself, which then begins anew.</summary>
    public bool Restarts { get; init; }

    static AnimatorCondition[] Parse(ReadOnlySpan<string> texts)
    {
        var conditions = new AnimatorCondition[texts.Length];
        for (var i = 0; i < texts.Length; i++)
            conditions[i] = AnimatorCondition.Parse(texts[i]);
        return conditions;
    }
}

public enum Comparison { IsSet, IsNotSet, Equal, NotEqual, Less, LessOrEqual, Greater, GreaterOrEqual }

public readonly record struct AnimatorCondition(AnimatorName Parameter, Comparison Comparison, float Value = 0)
{
    public bool Holds(float value) => Comparison switch
    {
        Comparison.IsSet => value != 0,
        Comparison.IsNotSet => value == 0,
        Comparison.Equal => value == Value,
        Comparison.NotEqual => value != Value,
        Comparison.Less => value < Value,
        Comparison.LessOrEqual => value <= Value,
        Comparison.Greater => value > Value,
        _ => value >= Value,
    };

    public static AnimatorCondition Parse(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries) switch
    {
        [var name] when name[0] == '!' => new(name[1..], Comparison.IsNotSet),
        [var name] => new(name, Comparison.IsSet),
        [var name, var sign, var number] when float.TryParse(number, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) =>
            new(name, sign switch
            {
                "=" => Comparison.Equal,
                "!=" => Comparison.NotEqual,
                "<" => Comparison.Less,
                "<=" => Comparison.LessOrEqual,
                ">" => Comparison.Greater,
                ">=" => Comparison.GreaterOrEqual,
                _ => throw new FormatException($"'{sign}' in '{text}' compares nothing; write =, !=, <, <=, > or >="),
            }, value),
        _ => throw new FormatException($"'{text}' is no condition; write name, !name, or name > 1"),
    };
}
