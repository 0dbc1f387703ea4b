namespace Engine;

/// <summary>Switches the pointer for its object and all below it: while disabled, nothing there is touched.</summary>
public sealed class HitArea : Behaviour;
