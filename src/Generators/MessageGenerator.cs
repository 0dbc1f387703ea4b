/*
 * Reads classes marked as messages or records into models, and has MessageCode write a source file
 * for each. Both go through the same Read; a record differs by its empty route. The messages are
 * then gathered by route and main order, and each group becomes one registry entry that creates a
 * message from its sub order.
 */
using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>Writes the codec of each message and record from the parameters of its class.</summary>
[Generator]
public sealed class MessageGenerator : IIncrementalGenerator
{
    /// <summary>The messages of one route and main order.</summary>
    sealed record Group(string Route, byte Main, EquatableArray<(byte Sub, string Type)> Messages) : Declaration($"{Route} {Main}", "");

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var messages = context.Declarations("Protocol.MessageAttribute", static (node, mistakes) => Read(node, mistakes, Route(node)));
        var records = context.Declarations("Protocol.RecordAttribute", static (node, mistakes) => Read(node, mistakes, ""));
        context.RegisterSourceOutput(messages, static (output, one) => output.AddSource($"{one.Type}.g.cs", MessageCode.Write(one)));
        context.RegisterSourceOutput(records, static (output, one) => output.AddSource($"{one.Type}.g.cs", MessageCode.Write(one)));
        // Grouping needs all messages at once, so they are collected first, while the sources
        // above are still written one by one.
        context.Registered(messages.Collect().SelectMany(static (all, _) => Groups(all)), "Messages", Registration);
    }

    /// <summary>The first word of the name says who sends the message to whom.</summary>
    static string Route(Marked node) => node.Symbol.Name.Split('_')[0];

    static MessageModel? Read(Marked node, List<Mistake> mistakes, string route)
    {
        var type = (INamedTypeSymbol)node.Symbol;
        var orders = node.Attribute.ConstructorArguments;
        var fields = new List<MessageField>();
        // The constructor with the most parameters is taken as the one that lists the fields. The
        // loop goes on after a parameter without a wire form, so all of them are reported
        // together.
        foreach (var parameter in type.InstanceConstructors.OrderByDescending(static one => one.Parameters.Length).First().Parameters)
        {
            // A List is judged by its element type, and the model remembers separately that it is
            // a list.
            var element = parameter.Type is INamedTypeSymbol { Name: "List" } list ? list.TypeArguments[0] : null;
            if (WireType.Of(element ?? parameter.Type) is { } wire)
                fields.Add(new MessageField(parameter.Name, wire, element != null, parameter.Has("Protocol.SecretAttribute")));
            else
                mistakes.Add(Rule.NoWireForm.At(Place.Of(parameter), parameter.Name, parameter.Type.ToDisplayString()));
        }
        // Numbers are missing while the line is still being written.
        if (mistakes.Count > 0 || orders.Length < 2 || orders[0].Value is not byte main || orders[1].Value is not byte sub)
            return null;
        // Groups uses this text as a key: two messages with the same route and numbers get the
        // same one.
        var what = route == "" ? $"the record {type.Name}" : $"the message {route} {main}/{sub}";
        return new MessageModel(what, type.ContainingNamespace.ToDisplayString(), type.Name, route, main, sub, new(fields));
    }

    /// <summary>
    /// Two classes with the same numbers would give the generated switch the same case twice, which
    /// doesn't compile, so only the first is registered. Sorting by sub order keeps the cases in a
    /// steady order.
    /// </summary>
    static IEnumerable<Group> Groups(IEnumerable<MessageModel> messages) =>
        from message in messages
        orderby message.Sub
        group message by message.What into twins
        let one = twins.First()
        group (one.Sub, $"global::{one.Namespace}.{one.Type}") by (one.Route, one.Main) into all
        select new Group(all.Key.Route, all.Key.Main, new(all));

    static string Registration(Group group)
    {
        // Subs 1 and 2 give "1 => new A(), 2 => new B(), _ => null", so an unknown sub order
        // yields null. The key is the message's Number without its lowest 8 bits.
        var cases = string.Concat(group.Messages.Select(static one => $"{one.Sub} => new {one.Type}(), "));
        var make = $"new global::Protocol.MessageGroup(static sub => sub switch {{ {cases}_ => null }})";
        return $"registry.Add((int)global::Protocol.Route.{group.Route} << 8 | {group.Main}, {make});";
    }
}
