/*
 * Compares listeners and senders of window messages as an incremental generator that only reports
 * and adds no source. Both sides are reduced to records of strings, since symbols would differ
 * from one compilation to the next and spoil the caching between steps. Because no symbols are
 * left when Compare runs, a sender carries the names of all that its arguments are, and Fits
 * merely looks for the parameter's name among them.
 */
using System.Collections.Generic;
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Generators;

/// <summary>Looks whether those who listen to a window message take what those who send it give.</summary>
[Generator]
public sealed class MessageArguments : IIncrementalGenerator
{
    sealed record Listener(string Message, string Method, EquatableArray<string> Types, Place Place);

    /// <param name="Types">All that each argument is, its own type first, with commas between them.</param>
    sealed record Sender(string Message, string Place, EquatableArray<string> Types);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        // Nullable annotations at the top of a type are dropped here as in Chain, so that
        // "string?" and "string" compare as the same name.
        var listeners = context.Each("Client.Core.ListenAttribute", static node => new Listener(
            node.Attribute.ConstructorArguments[0].Code(), node.Symbol.Name,
            new(((IMethodSymbol)node.Symbol).Parameters.Select(static one => one.Type.WithNullableAnnotation(NullableAnnotation.None).NameIn(""))), Place.Of(node.Symbol)));
        // The first function sees syntax only and must stay cheap, as it runs for many nodes. Read
        // then asks the semantic model about the few that remain.
        var senders = context.SyntaxProvider.CreateSyntaxProvider(
            static (node, _) => node is InvocationExpressionSyntax { Expression: MemberAccessExpressionSyntax { Name.Identifier.Text: "SendMsg" }, ArgumentList.Arguments.Count: > 0 },
            static (node, _) => Read(node)).Where(static one => one != null);
        // Listeners without parameters can't disagree and are dropped. Each other one is paired
        // with the whole collection of senders, so a changed sender has all listeners compared
        // again.
        context.RegisterSourceOutput(listeners.Where(static one => one.Types.Count > 0).Combine(senders.Collect()), static (output, pair) => Compare(output, pair.Left, pair.Right!));
    }

    static Sender? Read(GeneratorSyntaxContext node)
    {
        var arguments = ((InvocationExpressionSyntax)node.Node).ArgumentList.Arguments;
        if (node.SemanticModel.GetSymbolInfo(arguments[0].Expression).Symbol is not IFieldSymbol { ContainingType.Name: "WinMsgType" } message)
            return null;
        var types = arguments.Skip(1).Select(one => node.SemanticModel.GetTypeInfo(one.Expression).Type).ToList();
        // The arguments are in an array already: nothing is known of them.
        if (types.Count == 1 && types[0] is IArrayTypeSymbol)
            return null;
        var line = node.Node.GetLocation().GetLineSpan();
        // The message is written as type and field name, because Compare looks for the same text
        // that the listener's attribute gives.
        return new Sender(
            $"{message.ContainingType.NameIn("")}.{message.Name}", $"{line.Path.Split('/', '\\').Last()}:{line.StartLinePosition.Line + 1}", new(types.Select(Chain)));
    }

    static string Chain(ITypeSymbol? type)
    {
        if (type == null)
            return "null";
        // Reversing puts the type itself before its bases, which Compare relies on when it shows
        // the part before the first comma. Object, arrays and type parameters stand alone here,
        // followed by their interfaces, if any.
        IEnumerable<ITypeSymbol> own = type is INamedTypeSymbol named && named.SpecialType != SpecialType.System_Object ? named.WithBases().Reverse() : [type];
        return string.Join(",", own.Concat(type.AllInterfaces).Select(static one => one.WithNullableAnnotation(NullableAnnotation.None).NameIn("")));
    }

    /// <summary>
    /// Pairs are matched by the full message text; only the report shortens it to the last word.
    /// </summary>
    static void Compare(SourceProductionContext output, Listener listener, ImmutableArray<Sender> senders)
    {
        foreach (var sender in senders)
            if (sender.Message == listener.Message && !Fits(listener.Types, sender.Types))
                DeclarationExtensions.Report(output, Rule.Arguments.At(
                    listener.Place, listener.Method, string.Join(", ", listener.Types), listener.Message.Split('.').Last(), sender.Place,
                    string.Join(", ", sender.Types.Select(static one => one.Split(',')[0]))));
    }

    /// <summary>
    /// A parameter B fits the chain "C,B,I", while long does not fit "int", as names must be equal.
    /// Object takes everything, and so does each parameter for an argument without a type. Further
    /// arguments are ignored, since Zip stops at the shorter side.
    /// </summary>
    static bool Fits(EquatableArray<string> taken, EquatableArray<string> given) =>
        taken.Count <= given.Count && taken.Zip(given, static (type, chain) => type == "object" || chain == "null" || chain.Split(',').Contains(type)).All(static fits => fits);
}
