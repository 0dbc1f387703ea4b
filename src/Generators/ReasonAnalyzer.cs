/*
 * Reports constants passed to marked parameters unless they come from a field with the same mark.
 * For each argument, MarkOf turns the parameter's attribute into a text, and Check compares it
 * with the text of the field that was given. A Ref mark includes its argument, so a field marked
 * for one row doesn't satisfy a parameter marked for another.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Generators;

/// <summary>Sees to it that the realm's rules refuse only with declared reasons, and ask only for declared rows.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class ReasonAnalyzer : DiagnosticAnalyzer
{
    const string Reason = "Realm.Core.ReasonAttribute", Row = "Tables.RefAttribute";

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = [Rule.NotMarked.Descriptor];

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(static start =>
        {
            // Assembly covers only the code being compiled, not its references, so projects that
            // merely use the attribute's assembly are not checked.
            if (start.Compilation.Assembly.GetTypeByMetadataName(Reason) != null)
                start.RegisterOperationAction(static node =>
                {
                    // Explicit leaves out omitted optional arguments, whose defaults are not
                    // written at the call.
                    if (node.Operation is IArgumentOperation { ArgumentKind: ArgumentKind.Explicit, Parameter: { } taken } argument
                        && MarkOf(taken) is { } mark)
                        Check(node, taken, mark, argument.Value);
                }, OperationKind.Argument);
        });
    }

    /// <summary>As it is written; null for what has none.</summary>
    static string? MarkOf(ISymbol symbol) => symbol.Has(Reason) ? "Reason"
        : symbol.Attribute(Row) is { } row ? $"Ref({row.Code(0)})"
        : null;

    /// <summary>What is no constant has come from one somewhere else.</summary>
    static void Check(OperationAnalysisContext node, IParameterSymbol taken, string mark, IOperation given)
    {
        // Tested before the constant, so that each branch is judged and reported by itself. Nested
        // choices are followed down: in a ? X : (b ? Y : 3), the 3 gets its own report.
        if (given is IConditionalOperation { WhenFalse: { } otherwise } choice)
        {
            Check(node, taken, mark, choice.WhenTrue);
            Check(node, taken, mark, otherwise);
        }
        else if (given.ConstantValue.HasValue && (given is not IFieldReferenceOperation { Field: var field } || MarkOf(field) != mark))
            node.ReportDiagnostic(Diagnostic.Create(
                Rule.NotMarked.Descriptor,
                given.Syntax.GetLocation(),
                taken.Name,
                given.Syntax,
                mark));
    }
}
