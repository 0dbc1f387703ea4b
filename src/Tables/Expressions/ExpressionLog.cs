/*
 * Words the faults found while reading and sends them through Report, which puts the context in
 * front; a subclass that overrides Report redirects these messages too.
 */
namespace Tables;

/// <summary>What is said of the faults in a condition or formula.</summary>
/// <param name="context">Where the text comes from.</param>
public class ExpressionLog(string kind, string context)
{
    protected const string LateNotText = "存在一个'!'标记位置错误，请检查条件表达式";

    public string Context => context;

    public virtual void Report(string fault) => Faults.Report(context + fault);

    public virtual void Deep(ReadOnlySpan<char> text, int level) =>
        Report($" Notice!!! Single {kind} depth more than 5!!! conditionStr: {text} depth: {level}");
    public void Unclosed(ReadOnlySpan<char> text) => Report($"Read Single {kind} Err: {text} there is no ')' to be fixed!");
    public void StrayEnd(ReadOnlySpan<char> text) => Report($"Read Single {kind} Err: {text} there is a ex ')' !");
    /// <summary>
    /// Separate from StrayEnd so that a subclass can treat a bracket within a leaf differently from
    /// one between leaves.
    /// </summary>
    public virtual void StrayEndInLeaf(ReadOnlySpan<char> text) => StrayEnd(text);
    public virtual void LateNot() => Report(LateNotText);
}
