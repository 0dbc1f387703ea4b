namespace Engine;

/// <summary>
/// Base of the components that name the parts of a template: each public field is bound to the node of its name.
/// </summary>
public abstract class Binding : Behaviour;
