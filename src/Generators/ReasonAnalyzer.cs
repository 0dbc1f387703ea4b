using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Generators;

/// <summary>Sees to it that the realm's rules refuse only with declared reasons.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class ReasonAnalyzer : DiagnosticAnalyzer
{
    const string Reason = "Realm.Core.ReasonAttribute";

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = [Rule.NotReason.Descriptor];

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(static start =>
        {
            if (start.Compilation.Assembly.GetTypeByMetadataName(Reason) != null)
                start.RegisterOperationAction(static node =>
                {
                    if (node.Operation is IArgumentOperation { ArgumentKind: ArgumentKind.Explicit, Parameter: { } taken } argument
                        && taken.Has(Reason))
                        Check(node, taken, argument.Value);
                }, OperationKind.Argument);
        });
    }

    /// <summary>What is no constant has come from one somewhere else.</summary>
    static void Check(OperationAnalysisContext node, IParameterSymbol taken, IOperation given)
    {
        if (given is IConditionalOperation { WhenFalse: { } otherwise } choice)
        {
            Check(node, taken, choice.WhenTrue);
            Check(node, taken, otherwise);
        }
        else if (given.ConstantValue.HasValue && (given as IFieldReferenceOperation)?.Field.Has(Reason) != true)
            node.ReportDiagnostic(Diagnostic.Create(Rule.NotReason.Descriptor, given.Syntax.GetLocation(), taken.Name, given.Syntax));
    }
}
