namespace Engine;

/// <summary>Cuts everything below it at its rectangle, for the eye and for the pointer.</summary>
public sealed class Mask : Behaviour;
