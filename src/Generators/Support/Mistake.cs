using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace Generators;

/// <summary>Something wrong with a declaration, in a form that the compiler can compare and keep.</summary>
public sealed record Mistake(Rule Rule, Place Place, EquatableArray<string> Arguments)
{
    public Diagnostic ToDiagnostic() => Diagnostic.Create(Rule.Descriptor, Place.ToLocation(), [.. Arguments]);
}

/// <summary>A location without the syntax tree that a real one holds on to.</summary>
public readonly record struct Place(string Path, TextSpan Span, LinePositionSpan Lines)
{
    public static Place Of(ISymbol symbol) => Of(symbol.Locations.FirstOrDefault());

    public static Place Of(AttributeData attribute) => Of(attribute.ApplicationSyntaxReference?.GetSyntax().GetLocation());

    static Place Of(Location? location) =>
        location?.SourceTree == null ? default : new(location.SourceTree.FilePath, location.SourceSpan, location.GetLineSpan().Span);

    public Location ToLocation() => Path == null ? Location.None : Location.Create(Path, Span, Lines);
}
