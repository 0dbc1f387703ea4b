/*
 * Generates the other half of each class marked as a player component, the properties through
 * which ZRPlayer creates those of the Client assembly, and an error where components wait for each
 * other in a circle. Read turns a marked class into a Component record, and Write, WritePlayer and
 * FindCircle work from that record or a selection of its values. Apart from this, Initialize
 * checks that members marked with the listener attributes Badge and Deadline sit in a fitting
 * class.
 */
using System;
using System.Collections.Generic;
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>Completes the components of the player and gives the player a property for each.</summary>
[Generator]
public sealed class ComponentGenerator : IIncrementalGenerator
{
    /// <param name="Number">The member of EPlayerCompType that names it.</param>
    sealed record Component(
        string Number,
        string Space,
        string Type,
        string Property,
        EquatableArray<string> After,
        string? Ask,
        bool IsOurs,
        EquatableArray<string> Listens)
        : Declaration(Number, Type);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var components = context.Declarations("Client.Player.PlayerComponentAttribute", Read);
        context.RegisterSourceOutput(components, static (output, one) => output.AddSource($"{one.Space}.{one.Type}.g.cs", Write(one)));

        context.Check(Listeners.Badge, static symbol =>
            IsInComponent(symbol) ? null : Rule.NotFollowed.At(Place.Of(symbol), symbol.Name, "a [PlayerComponent]"));
        context.Check(Listeners.Deadline, static symbol => IsInComponent(symbol) || symbol.ContainingType.Has("Client.UI.WindowAttribute")
            ? null : Rule.NotFollowed.At(Place.Of(symbol), symbol.Name, "a [PlayerComponent] or a [Window]"));

        // A partial class can't span assemblies, so only components compiled into Client can
        // become properties of ZRPlayer. Selecting just the two names keeps its file from being
        // written again when something else about a component changes.
        var properties = components.Where(static one => one.IsOurs)
            .Select(static (one, _) => (one.Property, Type: $"{one.Space}.{one.Type}"))
            .Collect();
        context.RegisterSourceOutput(properties, WritePlayer);
        context.RegisterSourceOutput(components.Select(static (one, _) => (one.Number, one.After)).Collect(), static (output, all) =>
        {
            // Two classes may claim the same number. Grouping keeps the first of them, where
            // ToDictionary alone would throw on the duplicate key.
            var after = all.GroupBy(static one => one.Number).ToDictionary(static one => one.Key, static one => one.First().After);
            // The path is shown by member names only, as in A → B → A, and without a place, since
            // it belongs to several classes.
            if (FindCircle(after) is { } circle)
                DeclarationExtensions.Report(
                    output,
                    Rule.Circle.At(default, string.Join(" → ", circle.Select(static one => one.Split('.').Last()))));
        });
    }

    static bool IsInComponent(ISymbol member) => member.ContainingType.Has("Client.Player.PlayerComponentAttribute");

    static Component? Read(Marked node, List<Mistake> mistakes)
    {
        var type = (INamedTypeSymbol)node.Symbol;
        var attribute = node.Attribute;
        if (type.WithBases().All(static level => level.Name != "_AZRBasicPlayerComponent"))
        {
            mistakes.Add(Rule.NotComponent.At(Place.Of(type), type.Name));
            return null;
        }
        // Without Ask in the attribute, FirstOrDefault yields an empty pair whose value is null,
        // so ask becomes null without a separate check.
        var ask = attribute.NamedArguments.FirstOrDefault(static one => one.Key == "Ask").Value.Value as INamedTypeSymbol;
        if (ask != null && !ask.Name.StartsWith("GC2GS_"))
        {
            mistakes.Add(Rule.NotRequest.At(Place.Of(type), type.Name, ask.Name));
            // The component is still returned, only without the request, so this mistake alone
            // doesn't hold back its other values.
            ask = null;
        }
        // Only the simple name of ask is kept, so the request must be reachable through the usings
        // that Write emits or from the component's own namespace.
        return new Component(
            attribute.Code(0), type.ContainingNamespace.ToDisplayString(), type.Name, attribute.Text(1),
            new(attribute.Codes(2)), ask?.Name,
            type.ContainingAssembly.Name == "Client", new(Listeners.Of(type)));
    }

    static string Write(Component component)
    {
        var source = new SourceText($"""
            using Client.Core;
            using Client.Net;
            using Client.Player;
            using Client.UI;
            using Protocol;

            namespace {component.Space};
            """);
        using (source.Block($"partial class {component.Type}"))
        {
            // ZRPlayer has no property for a component of another assembly, so that one is looked
            // up by number at each access, and the access throws if it is missing or of another
            // type.
            var current = component.IsOurs
                ? component.Property
                : $"compMgr.getComp({component.Number}) as {component.Type} ?? throw new InvalidOperationException()";
            source.Line("/// <summary>The current player's.</summary>")
                .Line($"public static {component.Type} instance => ZRPlayer.instance.{current};\n");
            source.Line($"public override EPlayerCompType compType => {component.Number};");
            // Without dependencies nothing is overridden and the base class's answer stands; the
            // same goes for _dealInit without a request.
            if (component.After.Count > 0)
                source.Line(
                    $"public override IReadOnlyList<EPlayerCompType> dependCompList {{ get; }} = [{string.Join(", ", component.After)}];");
            if (component.Ask != null)
                source.Line($"\nprotected override void _dealInit() => ZRGSClientListener.sendMsgByLog(new {component.Ask}());");
            source.Method("Listen", component.Listens);
        }
        return source.ToString();
    }

    static void WritePlayer(SourceProductionContext output, ImmutableArray<(string Property, string Type)> all)
    {
        if (all.IsEmpty)
            return;
        // Property initializers run in textual order, so sorting by name settles both the order in
        // which the components are created and their order in Components(). Neither follows the
        // dependencies.
        var sorted = all.OrderBy(static one => one.Property, StringComparer.Ordinal).ToList();
        var source = new SourceText("namespace Client.Player;");
        using (source.Block("partial class ZRPlayer"))
        {
            foreach (var (property, type) in sorted)
                source.Line($"public {type} {property} {{ get; }} = new();");
            source.Line()
                .Line($"_AZRBasicPlayerComponent[] Components() => [{string.Join(", ", sorted.Select(static one => one.Property))}];");
        }
        output.AddSource("ZRPlayer.g.cs", source.ToString());
    }

    /// <summary>Some components that wait for each other, the first of them also at the end; null if there are none.</summary>
    static List<string>? FindCircle(Dictionary<string, EquatableArray<string>> after)
    {
        // Numbers whose dependencies have been followed to the end. Sharing the set between all
        // starting points means each number is expanded only once.
        var done = new HashSet<string>();
        // Select is lazy, so the search stops at the first circle; each start gets an empty way of
        // its own.
        return after.Keys.Select(one => Follow(one, [])).FirstOrDefault(static found => found != null);

        List<string>? Follow(string one, List<string> way)
        {
            // The way may lead into a circle from outside. With C waiting for A, A for B and B for
            // A, the way is C, A, B when A comes up again; skipping to its index 1 leaves A, B, A
            // without C.
            if (way.Contains(one))
                return [.. way.Skip(way.IndexOf(one)), one];
            // A number that no component has declared has no known dependencies and ends the way
            // here.
            if (!after.TryGetValue(one, out var next) || done.Contains(one))
                return null;
            way.Add(one);
            var circle = next.Select(needed => Follow(needed, way)).FirstOrDefault(static found => found != null);
            // The way holds only the numbers above the current one, so that two components sharing
            // a dependency don't pass for a circle. A circle already found is a copy and keeps its
            // entries.
            way.Remove(one);
            done.Add(one);
            return circle;
        }
    }
}
