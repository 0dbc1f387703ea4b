namespace Engine;

/// <summary>
/// Marks a property that files can set and clones copy. Public fields are such members without it.
/// </summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class FieldAttribute : Attribute;

/// <summary>Marks a public field that neither files nor clones may touch.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotFieldAttribute : Attribute;
