/*
 * Registers what happens for each jump number: either a new node is added to the queue of
 * ZRGUIQueueMgr, or a method is called. Read finds out which from the marked class or method and
 * has ArgumentCode produce the parsing and the arguments. Write makes an entry that parses the
 * text first and returns an action that performs the jump.
 */
using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>Registers the places that effects and buttons lead to.</summary>
[Generator]
public sealed class JumpGenerator : IIncrementalGenerator
{
    sealed record Target(string Number, string Owner, EquatableArray<string> Reads, string Go) : Declaration(Number, Owner);

    public void Initialize(IncrementalGeneratorInitializationContext context) => context.Registered(
        context.Declarations("Client.UI.JumpTargetAttribute", Read),
        "JumpTargets",
        Write,
        "registry.Later<Client.UI.JumpTarget>(static registry");

    static Target? Read(Marked context, List<Mistake> mistakes)
    {
        var symbol = context.Symbol;
        var method = symbol as IMethodSymbol;
        // The attribute may sit on a method or on a class; in the second case method stays null
        // and the class is its own owner.
        var owner = method?.ContainingType ?? (INamedTypeSymbol)symbol;
        string? node = null;
        // A NodeAttribute wins over the class itself. Its text is only a type name, looked for in
        // the namespace of the owner.
        if (symbol.Attribute("Client.UI.NodeAttribute") is { } declared)
            node = $"{owner.ContainingNamespace.ToDisplayString()}.{declared.Text(0)}";
        else if (method == null && owner.WithBases().Any(static level => level.Name == "_AZRUIQueueBaseNode"))
            node = owner.NameIn("");
        if (method?.IsHidden(mistakes) == true)
            return null;
        // Without a node there must be a method that can be called, either static or through the
        // owner's instance. A marked class that is no queue node therefore ends here.
        if (node == null && (method == null || !method.IsStatic && !owner.HasInstance()))
        {
            mistakes.Add(Rule.NoInstance.At(Place.Of(symbol), symbol.Name, owner.Name));
            return null;
        }
        var arguments = ArgumentCode.Of(method, ':', TooFew(method, context.Attribute.Code(0)), mistakes);
        // In the second branch node is null, and the check above has then made sure that method
        // isn't.
        var go = node != null
            ? $"Client.UI.ZRGUIQueueMgr.instance.AddNode(new {node}{arguments.Call})"
            : $"{owner.NameIn("")}{(method!.IsStatic ? "" : ".instance")}.{method.Name}{arguments.Call}";
        return mistakes.Count > 0 ? null : new Target(context.Attribute.Code(0), $"{owner.Name}.{symbol.Name}", arguments.Reads, go);
    }

    /// <summary>A single argument that is missing is no fault: the jump just has nowhere to go.</summary>
    static string TooFew(IMethodSymbol? method, string op)
    {
        var needed = method?.Parameters.Where(static one => !one.HasExplicitDefaultValue)
            .Select(static one => one.Type.ToDisplayString())
            .ToList();
        // op is code and not text, so it stays outside the quotes and is joined to the message at
        // run time.
        return needed is { Count: > 1 }
            ? $"Engine.Log.Error({op} + \"必须要有{needed.Count}个参数，{string.Join("+", needed)}\"); return null;"
            : "return null;";
    }

    static string Write(Target target)
    {
        // With nothing to parse, the text is ignored and the inner lambda can be static. In the
        // other form it captures the parsed locals and can't be.
        if (target.Reads.Count == 0)
            return $"registry.Add((long){target.Number}, new Client.UI.JumpTarget(static _ => static () => {target.Go}));";
        // Each statement ends in a line break, so the return follows on a line of its own; inner
        // lines are indented too.
        var reads = string.Concat(target.Reads.Select(static line => $"    {line.Replace("\n", "\n    ")}\n"));
        return $"registry.Add((long){target.Number}, new Client.UI.JumpTarget(static given =>\n"
            + $"{{\n{reads}    return () => {target.Go};\n}}));";
    }
}
