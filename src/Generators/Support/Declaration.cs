using System;
using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>
/// What a generator knows of one declaration. Only values: the compiler writes a declaration's code anew when its
/// model is no longer equal to the one before.
/// </summary>
/// <param name="What">Names it among its kind, as in: the table "hero". No two may have the same.</param>
/// <param name="Owner">The class or method that declares it.</param>
public abstract record Declaration(string What, string Owner);

/// <summary>Something that carries an attribute; twice, if it carries two.</summary>
public readonly record struct Marked(ISymbol Symbol, AttributeData Attribute, Compilation Compilation);

/// <summary>What was read of a declaration, and what is wrong with it.</summary>
public readonly record struct Found<T>(T? Model, Place Place, EquatableArray<Mistake> Mistakes) where T : Declaration;

public static class DeclarationExtensions
{
    /// <summary>
    /// Finds all declarations with the attribute and reports what is wrong with them. A declaration read as null is
    /// left out; a mistake alone doesn't leave it out, so that one fault brings no others after it.
    /// </summary>
    public static IncrementalValuesProvider<T> Declarations<T>(
        this IncrementalGeneratorInitializationContext context,
        string attribute,
        Func<Marked, List<Mistake>, T?> read) where T : Declaration =>
        context.Declarations(context.Find(attribute, read)).WithTrackingName(attribute);

    /// <summary>The same for those that were found in another way.</summary>
    public static IncrementalValuesProvider<T> Declarations<T>(
        this IncrementalGeneratorInitializationContext context, IncrementalValuesProvider<Found<T>> found) where T : Declaration
    {
        context.RegisterSourceOutput(found.SelectMany(static (one, _) => one.Mistakes), Report);
        context.RegisterSourceOutput(found.Collect(), static (output, all) =>
        {
            var byName = new Dictionary<string, T>();
            foreach (var (model, place, _) in all)
                if (model != null && byName.TryGetValue(model.What, out var first))
                    Report(output, Rule.Twice.At(place, model.What, first.Owner, model.Owner));
                else if (model != null)
                    byName.Add(model.What, model);
        });
        return found.Where(static one => one.Model != null).Select(static (one, _) => one.Model!);
    }

    /// <summary>Reads all declarations with the attribute, for a kind that more than one may declare.</summary>
    public static IncrementalValuesProvider<Found<T>> Find<T>(
        this IncrementalGeneratorInitializationContext context,
        string attribute,
        Func<Marked, List<Mistake>, T?> read) where T : Declaration =>
        context.Each(attribute, node =>
        {
            var mistakes = new List<Mistake>();
            return new Found<T>(read(node, mistakes), Place.Of(node.Attribute), new(mistakes));
        });

    /// <summary>Looks after everything that carries the attribute.</summary>
    public static void Check(this IncrementalGeneratorInitializationContext context, string attribute, Func<ISymbol, Mistake?> check)
    {
        var mistakes = context.Each(attribute, node => check(node.Symbol));
        context.RegisterSourceOutput(mistakes.Where(static one => one != null), static (output, one) => Report(output, one!));
    }

    /// <summary>Reads at once, so that the compiler keeps no symbols, which would hold all of the program.</summary>
    public static IncrementalValuesProvider<T> Each<T>(
        this IncrementalGeneratorInitializationContext context,
        string attribute,
        Func<Marked, T> read) =>
        context
            .SyntaxProvider.ForAttributeWithMetadataName(
                attribute,
                static (_, _) => true,
                (node, _) =>
                    node.Attributes.Select(one => read(new Marked(node.TargetSymbol, one, node.SemanticModel.Compilation))).ToArray())
            .SelectMany(static (all, _) => all);

    /// <summary>Fills in the assembly's partial registration method of this kind.</summary>
    /// <param name="entry">The line that registers one declaration; the same line for an unchanged part of it.</param>
    /// <param name="later">The beginning of the call that puts the work off until the first is asked for.</param>
    public static void Registered<T>(
        this IncrementalGeneratorInitializationContext context,
        IncrementalValuesProvider<T> declarations,
        string kind,
        Func<T, string> entry,
        string? later = null)
    {
        var lines = declarations.Select((model, _) => entry(model)).Collect()
            .Select(static (all, _) => new EquatableArray<string>(all.OrderBy(static line => line, StringComparer.Ordinal)));
        context.RegisterSourceOutput(lines.Combine(context.RootNamespace()), (output, all) =>
        {
            var (entries, name) = all;
            if (entries.Count == 0)
                return;
            var source = new SourceText($"using Protocol;\n\nnamespace {name};");
            using (source.Block("partial class Registration"))
            using (later == null
                ? source.Block($"static partial void {kind}(Registry registry)")
                : source.Block($"static partial void {kind}(Registry registry) => {later} =>", "});"))
                foreach (var line in entries)
                    source.Line(line);
            output.AddSource($"Registration.{kind}.g.cs", source.ToString());
        });
    }

    /// <summary>Where the assembly's Registration stands.</summary>
    public static IncrementalValueProvider<string> RootNamespace(this IncrementalGeneratorInitializationContext context) =>
        context.CompilationProvider.Select(static (compilation, _) => compilation.AssemblyName ?? "")
            .Combine(context.AnalyzerConfigOptionsProvider)
            .Select(
                static (both, _) =>
                    both.Right.GlobalOptions.TryGetValue("build_property.RootNamespace", out var name) && name != "" ? name : both.Left);

    public static void Report(SourceProductionContext output, Mistake mistake) => output.ReportDiagnostic(mistake.ToDiagnostic());
}
