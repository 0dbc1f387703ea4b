using System.Collections;
using Client.Core;
using Client.UI;
using Engine;
using Protocol;
using Tables;

namespace Pack.Checks;

/// <summary>
/// Reads conditions, formulas and effects as the game does at their first use. What is wrong goes to <see cref="Faults"/>.
/// </summary>
static class ExpressionCheck
{
    static readonly Type[] s_types =
    [
        typeof(PlayerConditionGroupObj),
        typeof(PlayerEffectSerializeInfo),
        typeof(List<PlayerEffectSerializeInfo>),
    ];

    public static void Read(object? value)
    {
        switch (value)
        {
            case ConditionLeaf { IsNone: false } condition:
                condition.Prepare(Declared.Registry);
                break;
            case PlayerConditionGroupObj condition:
                Read(condition.conditionObj);
                condition.childConditionList.ForEach(Read);
                break;
            case ZRAllianceConditionGroupObj condition:
                Read(condition.conditionObj);
                condition.childConditionList.ForEach(Read);
                break;
            case PlayerVariableGroupObj formula:
                formula.variableObj?.Prepare(Declared.Registry);
                formula.childGroupList.ForEach(Read);
                break;
            // Only the server knows the others, or a feature that isn't there yet.
            case PlayerEffectSerializeInfo effect when Declared.Registry.Find<EffectKind>((long)effect.effect_type) != null:
                if (effect.Prepare(Declared.Registry) != null
                    && effect.effect_type == EPlayerEffectType.C_UI_MAIN_NODE_SHOW
                    && Cell.Value<Jump>(effect.effect_info_str).Go == null)
                    Faults.Report($"{effect} leads nowhere");
                break;
            case List<PlayerEffectSerializeInfo> effects:
                effects.ForEach(Read);
                break;
        }
    }

    /// <summary>Those that a component of a template holds, itself or in the records of its lists.</summary>
    public static void ReadIn(object holder)
    {
        foreach (var property in holder.GetType().GetProperties().Where(static one => s_types.Contains(one.PropertyType)))
            Read(property.GetValue(holder));
        foreach (var value in FieldPlan.Of(holder.GetType()).Fields.Select(field => field.Get(holder)))
        {
            Read(value);
            foreach (var record in value as IList ?? Array.Empty<object>())
                if (record is not (null or Entity or Asset or ValueType or string))
                    ReadIn(record);
        }
    }
}
