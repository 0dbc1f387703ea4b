/*
 * Picks the C# expression, as text, that turns a table cell into a value of a column's type.
 * Reader decides for the whole column, list or single value, and falls back on Method, which names
 * the converter for one value or one list element. ArgumentCode shares Element and IsWhole, so
 * both agree on what counts as a list and as an integer.
 */
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>How the text of a cell becomes a value, by the type of the column.</summary>
static class CellTypes
{
    /// <summary>The expression that reads <c>cell</c>; null for a type that no cell can hold.</summary>
    public static string? Reader(ITypeSymbol type)
    {
        // For a list this is the name of its element, as the list's own name is never written.
        var name = (Element(type) ?? type).NameIn("Tables");
        if (Element(type) is not { } element)
            return type switch
            {
                { TypeKind: TypeKind.Enum } => $"({name})Cell.Enum(typeof({name}), cell)",
                _ when IsValue(type) => $"Cell.Value(new {name}(), cell)",
                _ => Method(type) is { } one ? $"{one}(cell)" : null
            };
        // A static MakeListFromString on the element type or one of its bases takes over the whole
        // cell and wins over reading element by element.
        if (element is INamedTypeSymbol named
            && named.WithBases().Any(static level => level.GetMembers("MakeListFromString").Any(static member => member.IsStatic)))
            return $"{name}.MakeListFromString(cell)";
        // List<int> becomes Cell.List(cell, Cell.Int32). A list of lists gives null, since Method
        // knows no list.
        return Method(element) is { } each ? $"Cell.List(cell, {each})" : null;
    }

    /// <summary>Of a list.</summary>
    public static ITypeSymbol? Element(ITypeSymbol type) =>
        type is INamedTypeSymbol { Name: "List", TypeArguments.Length: 1 } list ? list.TypeArguments[0] : null;

    /// <summary>
    /// Unsigned types and sbyte are not among these, so a column of such a type has no reader.
    /// </summary>
    public static bool IsWhole(ITypeSymbol type) =>
        type.SpecialType is SpecialType.System_Int64 or SpecialType.System_Int32 or SpecialType.System_Int16 or SpecialType.System_Byte;

    static bool IsValue(ITypeSymbol type) => type.AllInterfaces.Any(static one => one.Name == "ICellValue");

    /// <summary>
    /// Returns a method name without a call, so that it can be passed to Cell.List as it is or get
    /// its brackets from Reader. That is why enums and cell values use generic forms here, while
    /// Reader writes a cast or a new instance for them.
    /// </summary>
    static string? Method(ITypeSymbol type)
    {
        var name = type.NameIn("Tables");
        return type switch
        {
            { SpecialType: SpecialType.System_String } => "Cell.Text",
            { SpecialType: SpecialType.System_Boolean } => "bool.Parse",
            { SpecialType: SpecialType.System_Single or SpecialType.System_Double } => $"Cell.{type.Name}",
            { TypeKind: TypeKind.Enum } => $"Cell.Enum<{name}>",
            { Name: "Vector2" } => "Cell.Vector2",
            { Name: "Vector3" } => "Cell.Vector3",
            { Name: "Color" } => "Cell.Color",
            { Name: "RectangleF" } => "Cell.Rectangle",
            _ when IsWhole(type) => $"Cell.{type.Name}",
            _ when IsValue(type) => $"Cell.Value<{name}>",
            _ => null
        };
    }
}
