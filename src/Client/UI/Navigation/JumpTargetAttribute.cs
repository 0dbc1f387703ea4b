namespace Client.UI;

/// <summary>
/// Lets effects, quests and buttons lead the player somewhere by a number. Beside a [Node] it opens that, on the class of a
/// node the node, else it calls the method. The arguments are read by the types of the parameters; without enough of them nothing happens.
/// </summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Class, AllowMultiple = true)]
public sealed class JumpTargetAttribute(EMainNodeEffectOp op) : Attribute
{
    public EMainNodeEffectOp Op => op;
}

/// <summary>A declared target; ":" stands between its arguments.</summary>
public sealed record JumpTarget(Action<string> Go);
