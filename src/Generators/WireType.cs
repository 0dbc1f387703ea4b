using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>How a value of one type travels in a message.</summary>
/// <param name="Method">Of the buffer, after put or get; a record is written and read by itself.</param>
/// <param name="Size">The least it takes, and all that it takes when IsFixed.</param>
/// <param name="Read">Turns what the buffer gives into the value.</param>
/// <param name="Write">Turns the value into what the buffer takes.</param>
public sealed record WireType(
    string Name, string Method, int Size, bool IsFixed, string Default = "default", string Read = "{0}", string Write = "{0}")
{
    public bool IsRecord => Method == "Record";

    /// <summary>Null for a type that no message can carry.</summary>
    public static WireType? Of(ITypeSymbol type)
    {
        var name = type.ToDisplayString(SymbolDisplayFormat.MinimallyQualifiedFormat);
        return type.SpecialType switch
        {
            SpecialType.System_Boolean => new(name, "", 1, true, Read: "{0} != 0"),
            SpecialType.System_Byte => new(name, "", 1, true),
            SpecialType.System_Int16 => new(name, "Short", 2, true),
            SpecialType.System_Int32 => new(name, "Int", 4, true),
            SpecialType.System_Int64 => new(name, "Long", 8, true),
            SpecialType.System_Single => new(name, "Float", 4, true),
            SpecialType.System_Double => new(name, "Double", 8, true),
            SpecialType.System_String => new(name, "String", 2, false, "\"\"", "{0} ?? \"\""),
            _ when type.TypeKind == TypeKind.Enum => new(name, "Int", 4, true, Read: $"({name}){{0}}", Write: "(int){0}"),
            _ when type is IArrayTypeSymbol { ElementType.SpecialType: SpecialType.System_Byte } =>
                type.NullableAnnotation == NullableAnnotation.Annotated
                    ? new(name, "ByteBuffer", 4, false)
                    : new(name, "ByteBuffer", 4, false, "[]", "{0} ?? []"),
            _ when type.Has("Protocol.RecordAttribute") => new(name, "Record", 4, false, "new()"),
            _ => null
        };
    }
}
