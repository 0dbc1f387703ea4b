/*
 * Adds shorter calls to conditions, formulas and effects, which pass the one shared Context on to
 * the overloads that take a PlayerContext. Where a caller can give variables, Context.With hands
 * them over first, and the handing is disposed when the method ends.
 */
namespace Client.Config;

/// <summary>Asks conditions and formulas, and runs effects, for the player of this client.</summary>
public static class PlayerExpressions
{
    static readonly Static<PlayerContext> s_context = new(static () => new PlayerContext(new Nobody(), GRefdataCoreMgr.instance, Declared.Registry));

    /// <summary>Its player is set at the login.</summary>
    public static PlayerContext Context => s_context.Value;

    extension(PlayerConditionGroupObj condition)
    {
        public bool IsEnable(PlayerVariableVarInfo? vars = null, string context = "")
        {
            // Held in a variable so that it lasts until the result is there, and ends even if the
            // check throws.
            using var handing = Context.With(vars);
            return condition.IsEnable(Context);
        }
    }

    extension(ZRAllianceConditionGroupObj condition)
    {
        // Takes no variables, so nothing is handed over before the check.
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

        public static void dealEffect(List<PlayerEffectSerializeInfo>? effects, PlayerVariableVarInfo? vars = null)
        {
            // One handing spans the whole list, so its effects run under the same variables.
            using var handing = Context.With(vars);
            PlayerEffectSerializeInfo.dealEffect(effects, Context);
        }
    }

    /// <summary>Before the login.</summary>
    sealed class Nobody : IPlayerState;
}
