namespace Generators;

/// <summary>A message or record as its class declares it.</summary>
/// <param name="Route">Empty for a record.</param>
public sealed record MessageModel(
    string What, string Namespace, string Type, string Route, byte Main, byte Sub, EquatableArray<MessageField> Fields)
    : Declaration(What, Type);

/// <param name="Type">Of the value, or of each element of a list.</param>
public sealed record MessageField(string Name, WireType Type, bool IsList, bool IsSecret)
{
    public string TypeName => IsList ? $"List<{Type.Name}>" : Type.Name;
    public string Default => IsList ? "[]" : Type.Default;
    public string Accessor => char.ToUpperInvariant(Name[0]) + Name.Substring(1);
    public int Least => IsList ? 2 : Type.Size;
    public bool HasPlace => Type.IsFixed && !IsList;
}
