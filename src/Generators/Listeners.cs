using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>The lines that connect a class's methods with the window messages they listen to.</summary>
static class Listeners
{
    public static IEnumerable<string> Of(INamedTypeSymbol type) =>
        from method in type.GetMembers().OfType<IMethodSymbol>()
        from attribute in method.GetAttributes()
        where attribute.AttributeClass?.ToDisplayString() == "Client.Core.ListenAttribute"
        select $"On({attribute.ConstructorArguments[0].Code()}, {Call(method, type.ContainingNamespace.ToDisplayString())});";

    static string Call(IMethodSymbol method, string space)
    {
        var call = $"{method.Name}({string.Join(", ", method.Parameters.Select((one, i) => $"({one.Type.NameIn(space)})objs[{i}]!"))})";
        var objs = method.Parameters.IsEmpty ? "_" : "objs";
        return method.ReturnsVoid ? $"{objs} => {call}" : $"{objs} => scope.Run(() => {call})";
    }
}
