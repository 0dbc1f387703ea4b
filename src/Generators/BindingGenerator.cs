using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>Tells the engine which binding belongs to which template, and which components templates may name.</summary>
[Generator]
public sealed class BindingGenerator : IIncrementalGenerator
{
    sealed record Template(string Bundle, string Name, string Type) : Declaration($"the template \"{Name}\" of {Bundle}", Type);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var templates = context.Declarations("Engine.BindingAttribute", Read);
        context.Registered(templates, "Bindings", static one => $"types.Add<{one.Type}>(\"{one.Bundle}\", \"{one.Name}\");",
            "Engine.BindingTypes.Current.Later(static types");
        context.Registered(context.Each("Engine.TemplateComponentAttribute", static node => ((INamedTypeSymbol)node.Symbol).NameIn("")), "Components",
            static type => $"types.Add(typeof({type}));", "Engine.ComponentTypes.Later(static types");
    }

    static Template? Read(Marked node, List<Mistake> mistakes)
    {
        var type = (INamedTypeSymbol)node.Symbol;
        var isBinding = type.WithBases().Any(static level => level.Is("Engine.Binding"));
        if (!isBinding || type.IsAbstract || !type.InstanceConstructors.Any(static one => one.Parameters.IsEmpty))
        {
            mistakes.Add(Rule.NotBinding.At(Place.Of(type), type.Name));
            return null;
        }
        return new Template(node.Attribute.Text(0), node.Attribute.Text(1), type.NameIn(""));
    }
}
