/*
 * Registers a SubDealer for each method marked to handle a message, under the number of that
 * message. Read checks the method's shape and takes the message type from its first parameter, not
 * from the attribute. Write then produces the lambda, which reads the message, deals with its
 * error field, calls the method and, where asked for, sends an answer or a follow-up message.
 */
using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>Registers the methods that received messages are handed to.</summary>
[Generator]
public sealed class HandlerGenerator : IIncrementalGenerator
{
    /// <param name="Error">The message's field that is 0 after success; null for a message without one.</param>
    /// <param name="Answers">The method returns what is sent back.</param>
    sealed record Handler(string Message, string Owner, string Arguments, bool Answers, string? Error, bool OnError, string? Then)
        : Declaration($"the handler of {Message}", Owner);

    public void Initialize(IncrementalGeneratorInitializationContext context) => context.Registered(
        context.Declarations("Protocol.HandlesAttribute", Read),
        "Handlers",
        Write,
        "registry.Later<SubDealer>(static registry");

    static Handler? Read(Marked node, List<Mistake> mistakes)
    {
        var method = (IMethodSymbol)node.Symbol;
        if (method.IsHidden(mistakes))
            return null;
        // The assembly decides the side: methods in Realm receive what clients send, all others
        // what is sent to a client.
        var receiver = method.ContainingAssembly.Name == "Realm" ? "server" : "client";
        var types = method.Parameters.Select(static one => one.Type).ToList();
        // The count is tested first, which makes types[0] valid in the next test. The prefix of
        // the message must fit the side: GC2GS_ is accepted on the server, while the client needs
        // a prefix ending in 2GC, or S2C.
        if (types.Count is 0 or > 2 || !IsReceived(types[0], receiver) || types.Count == 2 && !IsDealer(types[1]))
        {
            mistakes.Add(Rule.NotHandler.At(Place.Of(method), method.Name, receiver));
            return null;
        }
        if (!method.IsStatic && !method.ContainingType.HasInstance())
        {
            mistakes.Add(Rule.NoInstance.At(Place.Of(method), method.Name, method.ContainingType.Name));
            return null;
        }
        var attribute = node.Attribute;
        var owner = method.ContainingType.NameIn("") + (method.IsStatic ? "." : ".instance.") + method.Name;
        // The cast of body.Dealer lets a method ask for a specific dealer type. An error field is
        // looked up only on the client, and not if the attribute sets OwnErrors.
        return new Handler(
            types[0].Name,
            owner,
            types.Count == 2 ? $"message, ({types[1].NameIn("")})body.Dealer" : "message",
            !method.ReturnsVoid,
            receiver == "client" && attribute.Named("OwnErrors") != "true" ? ErrorField(types[0]) : null,
            attribute.Named("OnError") == "true",
            attribute.Named("Then"));
    }

    static bool IsDealer(ITypeSymbol type) =>
        type.Name == "_IKVProtocolDealer" || type.AllInterfaces.Any(static one => one.Name == "_IKVProtocolDealer");

    /// <summary>The first word of a message's name says who sends it to whom.</summary>
    static bool IsReceived(ITypeSymbol type, string receiver) =>
        type.ContainingNamespace.Name == "Protocol" && type.Name.Split('_')[0] is var route
        && (receiver == "client" ? route.EndsWith("2GC") || route == "S2C" : route.Contains("GC2") || route == "C2S");

    /// <summary>
    /// Only an int field declared in the message type itself counts; properties and inherited
    /// fields don't. If several of the names occur, the one declared first is taken.
    /// </summary>
    static string? ErrorField(ITypeSymbol type) =>
        type.GetMembers().OfType<IFieldSymbol>()
            .FirstOrDefault(static field =>
                field is { Name: "errCode" or "err" or "errorCode", Type.SpecialType: SpecialType.System_Int32 })
            ?.Name;

    static string Write(Handler handler)
    {
        var source = new List<string> { $"registry.Add({handler.Message}.Number, new SubDealer(static body =>", "{" };
        source.Add($"    var message = body.Read(new {handler.Message}());");
        // With OnError the error is shown and the method still runs. Otherwise a true result from
        // Show ends the handler, so neither the method nor the message in Then follows.
        if (handler.Error != null && handler.OnError)
            source.Add($"    Client.Net.ServerError.Show(message.{handler.Error});");
        else if (handler.Error != null)
            source.AddRange([$"    if (Client.Net.ServerError.Show(message.{handler.Error}))", "        return;"]);
        var call = $"{handler.Owner}({handler.Arguments})";
        // What the method returns goes straight into body.Answer; a void method is just called.
        source.Add(handler.Answers ? $"    body.Answer({call});" : $"    {call};");
        // Then is pasted as code, so it must be a valid argument expression; it is sent after the
        // method has returned.
        if (handler.Then != null)
            source.Add($"    Client.Core.WinMsg.SendMsg({handler.Then});");
        return string.Join("\n", source) + "\n}));";
    }
}
