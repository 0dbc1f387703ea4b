namespace fsm;

/// <summary>A way from one state to another.</summary>
public class Transition
{
    public State source { get; set; } = null!;

    /// <summary>Null to enter the source anew.</summary>
    public State? target { get; set; }

    /// <summary>Whether to go.</summary>
    public Func<bool> onCheck { get; set; } = static () => false;

    /// <summary>Called once the source is left.</summary>
    public Action? onStart { get; set; }

    /// <summary>Whether it has got there.</summary>
    public Func<bool> onTransition { get; set; } = static () => true;

    /// <summary>Called before the target is entered.</summary>
    public Action? onEnd { get; set; }

    public Machine? machine => source?.machine;
}
