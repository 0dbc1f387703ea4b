namespace Engine;

/// <summary>Marks a public method of a component that files may name: it has no parameter or one.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CallableAttribute : Attribute;
