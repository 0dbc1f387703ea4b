/*
 * Checks each line of each syntax tree by itself, without a semantic model, and reports the ones
 * longer than Longest.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Generators;

/// <summary>Keeps lines so short that two files fit beside each other.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LineAnalyzer : DiagnosticAnalyzer
{
    const int Longest = 140;

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = [Rule.LongLine.Descriptor];

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterSyntaxTreeAction(static file =>
        {
            // Span leaves out the line break, so only the text counts, and a tab counts as one
            // character. A line of 140 passes, one of 141 is reported with both numbers.
            foreach (var line in file.Tree.GetText(file.CancellationToken).Lines)
                if (line.Span.Length > Longest)
                    file.ReportDiagnostic(Diagnostic.Create(
                        Rule.LongLine.Descriptor, Location.Create(file.Tree, line.Span), line.Span.Length, Longest));
        });
    }
}
