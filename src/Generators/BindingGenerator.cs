/*
 * Generates two registrations for the engine: classes marked as bindings, each under its bundle
 * and template name, and classes marked as template components. Bindings pass through Read, which
 * refuses unsuitable classes, and are written by the shared Registered helper. Components need no
 * check, and Initialize itself writes them into a module initializer. Both kinds of generated code
 * hand the engine a callback through Later.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>Tells the engine which binding belongs to which template, and which components templates may name.</summary>
[Generator]
public sealed class BindingGenerator : IIncrementalGenerator
{
    /// <summary>
    /// Holds strings rather than symbols, so that equal declarations compare equal between runs and
    /// the incremental pipeline can skip the steps behind them.
    /// </summary>
    sealed record Template(string Bundle, string Name, string Type) : Declaration($"the template \"{Name}\" of {Bundle}", Type);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var templates = context.Declarations("Engine.BindingAttribute", Read);
        context.Registered(templates, "Bindings", static one => $"types.Add<{one.Type}>(\"{one.Bundle}\", \"{one.Name}\");",
            "Engine.BindingTypes.Current.Later(static types");

        // Files name components before anything is registered.
        var components = context.Each("Engine.TemplateComponentAttribute", static node => ((INamedTypeSymbol)node.Symbol).NameIn(""))
            .Collect().Select(static (all, _) => new EquatableArray<string>(all.OrderBy(static type => type, StringComparer.Ordinal)));
        // The names arrive in ordinal order, so the generated file doesn't depend on the order in
        // which the classes were found.
        context.RegisterSourceOutput(components.Combine(context.RootNamespace()), static (output, all) =>
        {
            var (types, name) = all;
            if (types.Count == 0)
                return;
            var source = new SourceText($"namespace {name};");
            using (source.Block("static class NamedComponents"))
            {
                // The runtime calls such a method by itself, provided it is static, takes nothing
                // and returns nothing.
                source.Line("[System.Runtime.CompilerServices.ModuleInitializer]");
                using (source.Block("internal static void Add() => Engine.ComponentTypes.Later(static types =>", "});"))
                    foreach (var type in types)
                        source.Line($"types.Add(typeof({type}));");
            }
            output.AddSource("NamedComponents.g.cs", source.ToString());
        });
    }

    static Template? Read(Marked node, List<Mistake> mistakes)
    {
        var type = (INamedTypeSymbol)node.Symbol;
        var isBinding = type.WithBases().Any(static level => level.Is("Engine.Binding"));
        // The class must be creatable without arguments. One with no written constructor passes,
        // since Roslyn lists the implicit one too.
        if (!isBinding || type.IsAbstract || !type.InstanceConstructors.Any(static one => one.Parameters.IsEmpty))
        {
            mistakes.Add(Rule.NotBinding.At(Place.Of(type), type.Name));
            return null;
        }
        return new Template(node.Attribute.Text(0), node.Attribute.Text(1), type.NameIn(""));
    }
}
