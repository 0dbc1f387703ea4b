namespace Protocol;

/// <summary>
/// Makes a new kind of declaration of an attribute. After <c>[Numbered&lt;ChatContent&gt;] class
/// ChatContentAttribute(EChatContent type) : Attribute</c>
/// each class that is marked <c>[ChatContent(EChatContent.SHARE)]</c> is found by
/// <c>registry.Find&lt;Maker&lt;ChatContent&gt;&gt;((long)EChatContent.SHARE)</c>.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NumberedAttribute<T> : Attribute where T : class;

/// <summary>Makes an object of the class that is declared under a number.</summary>
public sealed record Maker<T>(Func<T> Make) where T : class;
