/*
 * Maps a C# type to the buffer calls that write and read it, as source text for generated code. In
 * Put, {0} marks the place of the value; Get is a complete expression.
 */
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>How a value of one type travels in a message. Size is the least it takes, and all of it when IsFixed.</summary>
public sealed record WireType(string Name, string Put, string Get, int Size, bool IsFixed = true, string Default = "default")
{
    /// <summary>
    /// The record arm is the one that leaves Put empty, so any new kind of value needs a Put text.
    /// </summary>
    public bool IsRecord => Put == "";

    /// <summary>Null for a type that no message can carry.</summary>
    public static WireType? Of(ITypeSymbol type)
    {
        var name = type.ToDisplayString(SymbolDisplayFormat.MinimallyQualifiedFormat);
        // Sizes follow KVProtocolBuf: an empty string still takes its 2-byte length, an array its
        // 4-byte length, a record its 4-byte size. An enum Color gives "(Color)buf.getInt()" and
        // takes 4 bytes. The buffer returns null for an empty array, so byte[] adds "?? []" while
        // byte[]? keeps the null.
        return type.SpecialType switch
        {
            SpecialType.System_Boolean => new(name, "buf.put({0})", "buf.get() != 0", 1),
            SpecialType.System_Byte => new(name, "buf.put({0})", "buf.get()", 1),
            SpecialType.System_Int16 => new(name, "buf.putShort({0})", "buf.getShort()", 2),
            SpecialType.System_Int32 => new(name, "buf.putInt({0})", "buf.getInt()", 4),
            SpecialType.System_Int64 => new(name, "buf.putLong({0})", "buf.getLong()", 8),
            SpecialType.System_Single => new(name, "buf.putFloat({0})", "buf.getFloat()", 4),
            SpecialType.System_Double => new(name, "buf.putDouble({0})", "buf.getDouble()", 8),
            SpecialType.System_String => new(name, "buf.putString({0})", "buf.getString() ?? \"\"", 2, false, "\"\""),
            _ when type.TypeKind == TypeKind.Enum => new(name, "buf.putInt((int){0})", $"({name})buf.getInt()", 4),
            _ when type is IArrayTypeSymbol { ElementType.SpecialType: SpecialType.System_Byte } =>
                type.NullableAnnotation == NullableAnnotation.Annotated
                    ? new(name, "buf.putByteBuffer({0})", "buf.getByteBuffer()", 4, false)
                    : new(name, "buf.putByteBuffer({0})", "buf.getByteBuffer() ?? []", 4, false, "[]"),
            _ when type.Has("Protocol.RecordAttribute") => new(name, "", "", 4, false, "new()"),
            _ => null
        };
    }
}
