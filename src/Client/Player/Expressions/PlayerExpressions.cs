/*
 * Evaluates conditions and formulas and runs effects without the caller passing a player context:
 * the extensions supply that of ZRPlayer.instance. Those that take vars first call Context.With
 * and hold its result until the method ends, then hand over to the overload that takes a context.
 * The work therefore has to be done inside that method, before the scope is disposed.
 */
namespace Client.Player;

/// <summary>Asks conditions and formulas, and runs effects, for the player of this client.</summary>
public static class PlayerExpressions
{
    static PlayerContext Context => ZRPlayer.instance.context;

    /// <summary>Tells developers of an effect that starts.</summary>
    internal static void Trace(PlayerEffectSerializeInfo effect)
    {
        if (Debug.IsTracing)
            Log.Info($"【{Time.Frame}】[Effect] dealEffect：{effect.effect_info_str} 【{Context.Vars}】");
    }

    extension(PlayerConditionGroupObj condition)
    {
        public bool IsEnable(PlayerVariableVarInfo? vars = null, string context = "")
        {
            using var handing = Context.With(vars);
            // The PlayerContext argument picks another overload; it doesn't fit vars, so this
            // doesn't call itself.
            return condition.IsEnable(Context);
        }
    }

    extension(ZRAllianceConditionGroupObj condition)
    {
        public bool IsEnable() => condition.IsEnable(Context);
    }

    extension(PlayerVariableGroupObj formula)
    {
        public long CalculateVariableResult(PlayerVariableVarInfo? vars = null)
        {
            using var handing = Context.With(vars);
            return formula.CalculateVariableResult(Context);
        }
    }

    extension(PlayerEffectSerializeInfo effect)
    {
        public void dealEffect(PlayerVariableVarInfo? vars = null)
        {
            using var handing = Context.With(vars);
            effect.dealEffect(Context);
        }

        /// <summary>Reads the effects and runs them at once.</summary>
        public static List<PlayerEffectSerializeInfo>? readEffectListAndCalculate(string? text)
        {
            var effects = PlayerEffectSerializeInfo.readEffectList(text);
            // A null list is passed on as it is, and the caller gets null back.
            PlayerEffectSerializeInfo.dealEffect(effects);
            return effects;
        }

        public static void dealEffect(List<PlayerEffectSerializeInfo>? effects, PlayerVariableVarInfo? vars = null)
        {
            using var handing = Context.With(vars);
            PlayerEffectSerializeInfo.dealEffect(effects, Context);
        }
    }
}
