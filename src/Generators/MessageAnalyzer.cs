/*
 * Compares the parameters of listening methods with the arguments of SendMsg calls throughout a
 * compilation. Symbol and syntax actions run concurrently and put what they find into two bags.
 * Only the compilation end action compares them, because before it either side may still be
 * incomplete. Read recognizes the senders, and Fits decides whether a pair agrees.
 */
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Collections.Immutable;
using System.IO;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Generators;

/// <summary>Looks whether those who listen to a window message take what those who send it give.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class MessageAnalyzer : DiagnosticAnalyzer
{
    /// <summary>
    /// An entry of Given is null where the expression has no type of its own, as with the literal
    /// null.
    /// </summary>
    sealed record Sender(Location Place, List<ITypeSymbol?> Given);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = [Rule.Arguments.Descriptor];

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(static start =>
        {
            // The bags are made inside the start action, so each compilation has its own and
            // nothing carries over to the next.
            var listeners = new ConcurrentBag<(string Message, IMethodSymbol Method)>();
            var senders = new ConcurrentBag<(string Message, Sender Sender)>();
            start.RegisterSymbolAction(node =>
            {
                var method = (IMethodSymbol)node.Symbol;
                // A method without parameters agrees with whatever is sent and is not kept. The
                // key is what follows the last dot, so "WinMsgType.Opened" becomes "Opened", which
                // matches the field name that Read gives.
                foreach (var attribute in method.GetAttributes())
                    if (!method.Parameters.IsEmpty && attribute.Is("Client.Core.ListenAttribute"))
                        listeners.Add((attribute.Code(0).Split('.').Last(), method));
            }, SymbolKind.Method);
            start.RegisterSyntaxNodeAction(node =>
            {
                if (Read(node) is { } found)
                    senders.Add(found);
            }, SyntaxKind.InvocationExpression);
            start.RegisterCompilationEndAction(end =>
            {
                // A lookup returns an empty sequence for an unknown key, so a listener whose
                // message nobody sends passes without a special case.
                var sent = senders.ToLookup(static one => one.Message, static one => one.Sender);
                // Each pair that disagrees gives its own diagnostic. It stands at the listener,
                // and the sender is named in the text.
                foreach (var (message, method) in listeners)
                    foreach (var sender in sent[message])
                        if (!Fits(end.Compilation, method.Parameters, sender.Given))
                            end.ReportDiagnostic(Diagnostic.Create(
                                Rule.Arguments.Descriptor,
                                method.Locations[0],
                                method.Name,
                                Names(method.Parameters.Select(static one => one.Type)),
                                message,
                                FileAndLine(sender.Place),
                                Names(sender.Given)));
            });
        });
    }

    /// <summary>
    /// Roslyn counts lines from zero, editors from one.
    /// </summary>
    static string FileAndLine(Location place) =>
        $"{Path.GetFileName(place.SourceTree!.FilePath)}:{place.GetLineSpan().StartLinePosition.Line + 1}";

    static (string, Sender)? Read(SyntaxNodeAnalysisContext node)
    {
        // The shape of the call is tested first, so the semantic model is asked only about calls
        // named SendMsg with at least one argument. The first must be a field of a type named
        // WinMsgType.
        if (node.Node
                is not InvocationExpressionSyntax
                {
                    Expression: MemberAccessExpressionSyntax { Name.Identifier.Text: "SendMsg" },
                    ArgumentList.Arguments: { Count: > 0 } arguments
                }
            || node.SemanticModel.GetSymbolInfo(arguments[0].Expression).Symbol
                is not IFieldSymbol { ContainingType.Name: "WinMsgType" } message)
            return null;
        // The first argument is the message itself, so only those after it are compared with the
        // listener's parameters.
        var given = arguments.Skip(1).Select(one => node.SemanticModel.GetTypeInfo(one.Expression).Type).ToList();
        // The arguments are in an array already: nothing is known of them.
        return given.Count == 1 && given[0] is IArrayTypeSymbol ? null : (message.Name, new Sender(node.Node.GetLocation(), given));
    }

    /// <summary>
    /// A listener may take fewer arguments than are sent, but not more. Numeric and user-defined
    /// conversions are refused although C# makes them implicitly: the generated listener casts each
    /// element of an array, and a boxed int cannot be unboxed as a long. A null type fits each
    /// parameter.
    /// </summary>
    static bool Fits(Compilation compilation, ImmutableArray<IParameterSymbol> taken, List<ITypeSymbol?> given) =>
        taken.Length <= given.Count
        && taken
            .Zip(given, (one, type) =>
                type == null
                || compilation.ClassifyCommonConversion(type, one.Type) is { IsImplicit: true, IsNumeric: false, IsUserDefined: false })
            .All(static fits => fits);

    static string Names(IEnumerable<ITypeSymbol?> types) =>
        string.Join(", ", types.Select(static type => type?.ToDisplayString() ?? "null"));
}
