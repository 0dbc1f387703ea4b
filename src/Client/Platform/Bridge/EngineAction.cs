using System.Reflection;

namespace Client.Platform.Bridge;

/// <summary>A callback of the game, of any number of arguments, which the host reaches by the name "call".</summary>
sealed record EngineAction(Delegate Action)
{
    public const string Call = "call";

    public MethodInfo Method => Action.GetType().GetMethod(nameof(System.Action.Invoke))!;
}
