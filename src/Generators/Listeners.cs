/*
 * Turns attributes on a class's members into C# statements, returned as strings. Of joins three
 * queries over the same type symbol, and its order is the order in which the generated statements
 * run. Call builds the lambda that unpacks a message's arguments for a listening method.
 */
using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>The lines that connect a class's methods with the window messages they listen to, its deadlines and its badges.</summary>
static class Listeners
{
    public const string Deadline = "Client.Player.DeadlineAttribute", Badge = "Client.Player.BadgeAttribute";

    // The badges come last, so that they count what the listeners have made of a message.
    public static IEnumerable<string> Of(INamedTypeSymbol type) => Messages(type).Concat(Deadlines(type)).Concat(Badges(type));

    /// <summary>
    /// A method that carries the attribute several times gets one On line for each message.
    /// </summary>
    static IEnumerable<string> Messages(INamedTypeSymbol type) =>
        from method in type.GetMembers().OfType<IMethodSymbol>()
        from attribute in method.GetAttributes()
        where attribute.Is("Client.Core.ListenAttribute")
        select $"On({attribute.Code(0)}, {Call(method, type.ContainingNamespace.ToDisplayString())});";

    /// <summary>
    /// An argument the attribute leaves out is written as the literal null, so Follow gets all
    /// three arguments each time.
    /// </summary>
    static IEnumerable<string> Deadlines(INamedTypeSymbol type) =>
        from member in type.GetMembers()
        let attribute = member.Attribute(Deadline)
        where attribute != null
        select $"{member.Name}.Follow(scope, {attribute.Named("Tick") ?? "null"}, {attribute.Named("End") ?? "null"});";

    /// <summary>
    /// A badge is a number, so a bool property is turned into 1 or 0 inside the lambda, which reads
    /// the property anew at each call.
    /// </summary>
    static IEnumerable<string> Badges(INamedTypeSymbol type) =>
        from count in type.GetMembers().OfType<IPropertySymbol>()
        from attribute in count.GetAttributes()
        where attribute.Is(Badge)
        let value = count.Type.SpecialType == SpecialType.System_Boolean ? $"{count.Name} ? 1 : 0" : count.Name
        let messages = string.Join(", ", attribute.Codes(1))
        select $"AddBadge({attribute.Code(0)}, () => {value}, [{messages}]);";

    /// <summary>
    /// A void method Show(int id) gives "objs =&gt; Show((int)objs[0]!)". One that returns
    /// something is wrapped in scope.Run, and one without parameters names the unused array "_".
    /// </summary>
    static string Call(IMethodSymbol method, string space)
    {
        var call = $"{method.Name}({string.Join(", ", method.Parameters.Select((one, i) => $"({one.Type.NameIn(space)})objs[{i}]!"))})";
        var objs = method.Parameters.IsEmpty ? "_" : "objs";
        return method.ReturnsVoid ? $"{objs} => {call}" : $"{objs} => scope.Run(() => {call})";
    }
}
