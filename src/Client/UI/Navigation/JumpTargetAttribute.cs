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

/// <summary>A declared target. It reads the arguments, between which stands ":", and gives the way there.</summary>
/// <param name="Read">Null without enough arguments.</param>
public sealed record JumpTarget(Func<string, Action?> Read);

/// <summary>A way to a place of the game, as tables write it: "VISIT:GARDEN".</summary>
public sealed class Jump : ICellValue
{
    public EMainNodeEffectOp Op { get; private set; }

    /// <summary>Null if it leads nowhere, as the one to the bazaar does.</summary>
    public Action? Go { get; private set; }

    public void ParseFromString(ReadOnlySpan<char> text)
    {
        var end = text.IndexOf(':');
        Op = Cell.Member<EMainNodeEffectOp>(end < 0 ? text : text[..end]);
        Go = Declared.Registry.Find<JumpTarget>((long)Op)?.Read(end < 0 ? "" : text[(end + 1)..].ToString());
    }
}
