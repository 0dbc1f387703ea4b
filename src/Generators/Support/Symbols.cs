using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Generators;

static class Symbols
{
    static readonly SymbolDisplayFormat s_fullName =
        SymbolDisplayFormat.FullyQualifiedFormat.WithGlobalNamespaceStyle(SymbolDisplayGlobalNamespaceStyle.Omitted);

    /// <summary>The type as code in the given namespace writes it.</summary>
    public static string NameIn(this ITypeSymbol type, string space)
    {
        var name = type.ToDisplayString(s_fullName);
        return type.ContainingNamespace?.ToDisplayString() == space ? name.Substring(space.Length + 1) : name;
    }

    /// <summary>The type after its base types, so that members come in the order of their declaration.</summary>
    public static IEnumerable<INamedTypeSymbol> WithBases(this INamedTypeSymbol type)
    {
        var levels = new Stack<INamedTypeSymbol>();
        for (var at = type; at is { SpecialType: not SpecialType.System_Object }; at = at.BaseType)
            levels.Push(at);
        return levels;
    }

    /// <param name="name">With its namespace, which is only looked at when the rest fits: that costs more.</param>
    public static bool Is(this AttributeData attribute, string name) => attribute.AttributeClass?.Is(name) == true;

    public static bool Is(this ITypeSymbol type, string name) =>
        name.EndsWith(type.Name, System.StringComparison.Ordinal) && type.ToDisplayString() == name;

    public static AttributeData? Attribute(this ISymbol symbol, string name) =>
        symbol.GetAttributes().FirstOrDefault(attribute => attribute.Is(name));

    public static bool Has(this ISymbol symbol, string attribute) => symbol.Attribute(attribute) != null;

    /// <summary>
    /// An argument by its place. Beside a misspelt name the compiler keeps none of them, so that they are read from the source:
    /// what the declaration makes is still there, and the name is the only error.
    /// </summary>
    public static string Text(this AttributeData attribute, int at)
    {
        if (attribute.AttributeConstructor != null)
            return attribute.ConstructorArguments.ElementAtOrDefault(at).Value as string ?? "";
        var source = attribute.ApplicationSyntaxReference?.GetSyntax() as AttributeSyntax;
        var argument = source?.ArgumentList?.Arguments.ElementAtOrDefault(at)?.Expression;
        return argument is LiteralExpressionSyntax literal ? literal.Token.ValueText : "";
    }

    /// <summary>An argument by its place as code writes it; "default" where the compiler could make nothing of it.</summary>
    public static string Code(this AttributeData attribute, int at) => attribute.ConstructorArguments.ElementAtOrDefault(at).Code();

    /// <summary>The items of an argument that takes any number, as code writes them.</summary>
    public static IEnumerable<string> Codes(this AttributeData attribute, int at) =>
        attribute.ConstructorArguments.ElementAtOrDefault(at) is { Kind: TypedConstantKind.Array, IsNull: false } items
            ? items.Values.Select(static one => one.Code())
            : [];

    /// <summary>A named argument as C# writes it, or null.</summary>
    public static string? Named(this AttributeData attribute, string name) =>
        attribute.NamedArguments.FirstOrDefault(argument => argument.Key == name).Value
            is { IsNull: false, Kind: not TypedConstantKind.Error } value
            ? value.Value as string ?? value.ToCSharpString()
            : null;

    /// <summary>A constant as code writes it, with the full name of its enumeration.</summary>
    public static string Code(this TypedConstant constant) =>
        constant.Kind == TypedConstantKind.Error ? "default" : constant.ToCSharpString();

    /// <summary>The class has one object that everybody reaches through its static <c>instance</c>.</summary>
    public static bool HasInstance(this INamedTypeSymbol type) =>
        type.WithBases().Any(static level => level.GetMembers("instance").Any(static member => member.IsStatic))
        || type.GetAttributes().Any(static attribute =>
            attribute.AttributeClass?.Name is "WindowAttribute" or "PageAttribute" or "PlayerComponentAttribute");

    /// <summary>Generated code can't reach the member; that is reported.</summary>
    public static bool IsHidden(this ISymbol member, List<Mistake> mistakes)
    {
        var isHidden = member.DeclaredAccessibility is Accessibility.Private or Accessibility.Protected;
        if (isHidden)
            mistakes.Add(Rule.Hidden.At(Place.Of(member), member.Name));
        return isHidden;
    }
}
