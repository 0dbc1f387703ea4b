/*
 * Reports uses of code in a higher folder from a lower one. When a compilation starts, the
 * analyzer reads the folder order from layers.txt, and Collect walks the assembly's symbols to
 * note, for each name that matters, the highest layer that declares it. Check then runs for each
 * file and asks the semantic model only about names whose noted layer is above the file's own. The
 * dictionary is filled before Check is registered and only read afterwards, so it needs no lock
 * although files are checked concurrently.
 */
using System;
using System.Collections.Generic;
using System.Collections.Immutable;
using System.IO;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Generators;

/// <summary>
/// Refuses a use that runs upwards through the folders. Asking the compiler what a name means is slow, so that is done only
/// for names that a higher folder declares.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LayerAnalyzer : DiagnosticAnalyzer
{
    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = [Rule.Upwards.Descriptor, Rule.NoLayer.Descriptor];

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(static start =>
        {
            // Without a layers.txt among the additional files no further action is registered, so
            // the project gets no diagnostics from here.
            if (start.Options.AdditionalFiles.FirstOrDefault(static file => Path.GetFileName(file.Path) == "layers.txt") is not { } order)
                return;
            var layers = new Layers(order.Path, order.GetText(start.CancellationToken)?.ToString() ?? "");
            var highest = new Dictionary<string, int>();
            Collect(start.Compilation.Assembly.GlobalNamespace, layers, highest);
            start.RegisterSemanticModelAction(file => Check(file, layers, highest));
        });
    }

    /// <summary>
    /// All that can be used without naming its class first: types, extensions, and what other folders add to a partial
    /// class.
    /// </summary>
    static void Collect(INamespaceOrTypeSymbol owner, Layers layers, Dictionary<string, int> highest)
    {
        // Layers.None is -1, so under a namespace a type in a listed folder counts as higher.
        // Inside a type only members that lie above the type's own, lowest layer do.
        var own = owner is INamedTypeSymbol ? layers.Of(owner) : Layers.None;
        foreach (var member in owner.GetMembers())
        {
            var isExtension = member is IMethodSymbol { IsExtensionMethod: true } || owner is INamedTypeSymbol { IsExtension: true };
            // Members of a type declared in one place are left out, unless they are types or
            // extensions: whoever uses them has to name or hold the type first. The highest layer
            // wins where names are shared: a name declared in layers 1 and 3 is kept as 3, so no
            // upward use is missed.
            if (member is not INamespaceSymbol
                && (member is INamedTypeSymbol || isExtension || owner.Locations.Length > 1)
                && layers.Of(member) is var layer
                && (layer > own || isExtension))
                highest[member.Name] = Math.Max(layer, highest.TryGetValue(member.Name, out var other) ? other : 0);
            if (member is INamespaceOrTypeSymbol inner)
                Collect(inner, layers, highest);
        }
    }

    static void Check(SemanticModelAnalysisContext context, Layers layers, Dictionary<string, int> highest)
    {
        var file = context.SemanticModel.SyntaxTree;
        var root = file.GetRoot(context.CancellationToken);
        var own = layers.Of(file);
        // A file directly in the root has no folder and passes silently; one in an unlisted folder
        // is reported once, at its first token.
        if (own == Layers.None)
        {
            if (layers.FolderOf(file) is { } folder)
                context.ReportDiagnostic(Diagnostic.Create(Rule.NoLayer.Descriptor, root.GetFirstToken().GetLocation(), folder));
            return;
        }
        foreach (var token in root.DescendantTokens())
        {
            // Declarations hold their identifier directly, without a SimpleNameSyntax around it,
            // so only uses get past this line.
            if (!token.IsKind(SyntaxKind.IdentifierToken) || token.Parent is not SimpleNameSyntax name)
                continue;
            // An attribute is written without its suffix and its symbol is a constructor. So the
            // lookup adds "Attribute", and the containing type is judged below.
            var isAttribute = name.Parent is AttributeSyntax;
            if (!highest.TryGetValue(isAttribute ? token.ValueText + "Attribute" : token.ValueText, out var most) || most <= own)
                continue;
            if (context.SemanticModel.GetSymbolInfo(name, context.CancellationToken).Symbol is not { } symbol || symbol is INamespaceSymbol)
                continue;
            // An extension method called on a value is a reduced symbol; ReducedFrom leads back to
            // the static method as it was declared.
            var used = isAttribute ? symbol.ContainingType : (symbol as IMethodSymbol)?.ReducedFrom ?? symbol;
            // The noted layer was only an upper bound for the name. This compares the layer of the
            // very symbol used, and layers.txt may still allow it by an exception.
            if (layers.Of(used.OriginalDefinition) is var layer && layer > own && !layers.Allows(file, used.Name))
                context.ReportDiagnostic(
                    Diagnostic.Create(Rule.Upwards.Descriptor, token.GetLocation(), used.Name, layers[own], layers[layer]));
        }
    }
}
