/*
 * Finds classes with an attribute whose own class carries a NumberedAttribute with one type
 * argument, and writes a registry line for each such attribute. Initialize picks class nodes that
 * have attribute lists, Read turns each into Found records with the help of Family, and the
 * resulting models become registry.Add calls that file a Maker under the number. A class with
 * several such attributes yields several entries.
 */
using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Generators;

/// <summary>Registers the classes that carry an attribute marked [Numbered].</summary>
[Generator]
public sealed class NumberedGenerator : IIncrementalGenerator
{
    sealed record Numbered(string What, string Type, string Family, string Number) : Declaration(What, Type);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var found = context.Declarations(
            context
                .SyntaxProvider.CreateSyntaxProvider(
                    static (node, _) => node is ClassDeclarationSyntax { AttributeLists.Count: > 0 },
                    static (node, _) => Read(node).ToArray())
                .SelectMany(static (all, _) => all));
        context.Registered(found, "Numbered", static one =>
            $"registry.Add((long){one.Number}, new Maker<{one.Family}>(static () => new {one.Type}()));");
    }

    static IEnumerable<Found<Numbered>> Read(GeneratorSyntaxContext node)
    {
        if (node.SemanticModel.GetDeclaredSymbol(node.Node) is not INamedTypeSymbol type)
            yield break;
        foreach (var attribute in type.GetAttributes())
        {
            // GetAttributes gives the attributes of the whole type, so for a partial class only
            // those written on this very node may pass. Otherwise two parts with attributes would
            // both yield the same entry.
            if (attribute.ConstructorArguments.IsEmpty || attribute.ApplicationSyntaxReference?.GetSyntax().Parent?.Parent != node.Node
                || Family(attribute) is not { } family)
                continue;
            var mistakes = new List<Mistake>();
            // The registered lambda calls new without arguments, hence the need for a constructor
            // that takes none.
            if (type.IsAbstract || !type.WithBases().Any(level => SymbolEqualityComparer.Default.Equals(level, family))
                || type.InstanceConstructors.All(static one => one.Parameters.Length > 0))
                mistakes.Add(Rule.NotMade.At(Place.Of(type), type.Name, family.Name));
            var number = attribute.Code(0);
            // A mistaken class still yields a Found, with a null model, so that its mistakes
            // travel on.
            var model = mistakes.Count > 0 ? null : new Numbered($"the {family.Name} {number}", type.NameIn(""), family.NameIn(""), number);
            yield return new Found<Numbered>(model, Place.Of(attribute), new(mistakes));
        }
    }

    static ITypeSymbol? Family(AttributeData attribute) =>
        attribute.AttributeClass?.GetAttributes()
            .FirstOrDefault(static one => one.AttributeClass is { Name: "NumberedAttribute", TypeArguments.Length: 1 })
            ?.AttributeClass!.TypeArguments[0];
}
