/*
 * Silences two compiler warnings, CS8618 for a non-nullable field left unset and CS0649 for a
 * field never assigned, where something other than visible code fills the field. The compiler
 * passes in the diagnostics that SupportedSuppressions names; ReportSuppressions finds the field
 * behind each, and IsBound decides.
 */
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Generators;

/// <summary>
/// The fields of bindings are filled by their templates, those marked [Part] by generated code. So neither needs "= null!",
/// nor a question mark at each use.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class BoundFieldSuppressor : DiagnosticSuppressor
{
    /// <summary>
    /// The lookup by id in ReportSuppressions relies on each supported warning having its entry
    /// here.
    /// </summary>
    static readonly SuppressionDescriptor[] s_all =
    [
        new("GAME900", "CS8618", "filled by the template"),
        new("GAME901", "CS0649", "filled by the template"),
    ];

    public override ImmutableArray<SuppressionDescriptor> SupportedSuppressions { get; } = [.. s_all];

    public override void ReportSuppressions(SuppressionAnalysisContext context)
    {
        foreach (var diagnostic in context.ReportedDiagnostics)
        {
            // For a class with a written constructor, CS8618 points at the constructor and names
            // the field only as an additional location, so that one goes first.
            var location = diagnostic.AdditionalLocations.FirstOrDefault() ?? diagnostic.Location;
            if (location.SourceTree is not { } tree)
                continue;
            var node = tree.GetRoot(context.CancellationToken).FindNode(location.SourceSpan);
            // Properties fail the test for a field and keep their warning.
            if (context.GetSemanticModel(tree).GetDeclaredSymbol(node, context.CancellationToken) is IFieldSymbol field && IsBound(field))
                context.ReportSuppression(Suppression.Create(s_all.First(one => one.SuppressedDiagnosticId == diagnostic.Id), diagnostic));
        }
    }

    static bool IsBound(IFieldSymbol field) =>
        field.Has("Client.UI.PartAttribute") || field.Has("Client.UI.TabPageAttribute")
        || field.ContainingType.WithBases().Any(static type => type.Is("Engine.Binding"));
}
