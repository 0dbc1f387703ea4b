namespace Client.Rules;

/// <summary>How the error of a rule object is logged, if not as a plain line that ends with the text.</summary>
[Flags]
public enum Logged
{
    /// <summary>With the game's tag in front.</summary>
    Tagged = 1,
    WithoutText = 2,
    Briefly = Tagged | WithoutText,

    /// <summary>What was wrong stands on a line before it, or at its end.</summary>
    AfterFault = 4,
    WithFault = 8,
}

/// <summary>The faults of rule texts. The header is a line of its own before most of them.</summary>
class RuleLog(string kind, string header) : ExpressionLog(kind, header)
{
    public static void Fail(string error, string? text, Logged how = default, Exception? fault = null)
    {
        if (error == "")
            return;
        if (fault != null && how.HasFlag(Logged.AfterFault))
            Log.Error(fault.Message);
        var line = error + (how.HasFlag(Logged.WithoutText) ? "" : text) + (how.HasFlag(Logged.WithFault) ? $";{fault?.Message}" : "");
        if (how.HasFlag(Logged.Tagged))
            Debug.LogError(line);
        else
            Log.Error(line);
    }

    public override void Report(string fault)
    {
        Debug.LogError(Context);
        Debug.LogError(fault);
    }

    public override void LateNot() => Debug.LogError(LateNotText);

    public override void StrayEndInLeaf(ReadOnlySpan<char> text) =>
        Debug.LogError($"{Context}Read Single Condition Err: {text} there is a ex ')' !");

    public sealed class OfFormulas(string header) : RuleLog("Variable", header)
    {
        public override void StrayEndInLeaf(ReadOnlySpan<char> text) =>
            Debug.LogError($"{Context}Read variable Err: {text} there is a ex ')' !");
    }

    public sealed class OfBothActors() : RuleLog("Condition", "")
    {
        public override void Report(string fault) => Debug.LogError(fault);
        public override void Deep(ReadOnlySpan<char> text, int level) =>
            Report($" Notice!!! BothCondition depth more than 5!!! conditionStr: {text} depth: {level}");
        public override void StrayEndInLeaf(ReadOnlySpan<char> text) { }
    }
}
