/*
 * Turns methods marked as conditions, variables or effects into registry entries, each with a
 * reader that parses a text and returns a delegate to run later with a context. For each family,
 * Read checks the method, gets the parsing statements and the call from ArgumentCode and joins
 * them into the reader's body; Write wraps that body in the registration. What differs between the
 * families is kept in s_families.
 */
using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>Writes the readers of conditions, variables and effects from the parameters of their methods.</summary>
[Generator]
public sealed class ExpressionGenerator : IIncrementalGenerator
{
    sealed record Expression(string Name, string Owner, string Body) : Declaration(Name, Owner);

    /// <param name="Numbers">The enumeration whose members name the kinds.</param>
    /// <param name="Title">What the log calls its kinds.</param>
    sealed record Family(string Name, string Numbers, string Result, char Separator, string Title);

    /// <summary>
    /// Name also forms the names of the attribute and of the Kind type in Tables, so a new entry
    /// needs both to exist, and its enumeration must be in Protocol.
    /// </summary>
    static readonly Family[] s_families =
    [
        new("Condition", "EZRPlayerConditionType", "bool", ':', "EZRPlayerConditionType."),
        new("Variable", "EPlayerVariableType", "long", '@', "PlayerVariable_"),
        new("Effect", "EPlayerEffectType", "void", ':', "PlayerEffect_"),
    ];

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        foreach (var family in s_families)
        {
            var found = context.Declarations($"Tables.{family.Name}Attribute", (node, mistakes) => Read(node, mistakes, family));
            context.Registered(
                found,
                family.Name + "s",
                one => Write(one, family),
                $"registry.Later<Tables.{family.Name}Kind>(static registry");
        }
    }

    static Expression? Read(Marked node, List<Mistake> mistakes, Family family)
    {
        var method = (IMethodSymbol)node.Symbol;
        var place = Place.Of(method);
        var numbers = node.Compilation.GetTypeByMetadataName("Protocol." + family.Numbers);
        // The comparison with true also catches an enumeration that isn't found. The checks form a
        // chain, so only the first that fails is reported.
        if (numbers?.GetMembers(method.Name).Any() != true)
            mistakes.Add(Rule.NoKind.At(place, method.Name, family.Numbers));
        else if (method.ReturnType.ToDisplayString() != family.Result)
            mistakes.Add(Rule.WrongResult.At(place, method.Name, family.Result));
        else if (!method.IsStatic && !method.ContainingType.HasInstance())
            mistakes.Add(Rule.NoInstance.At(place, method.Name, method.ContainingType.Name));
        else
            method.IsHidden(mistakes);
        var badNumber = node.Attribute.Named("BadNumber");
        // The default text ends in an open bracket that Refusal closes behind the input: a
        // condition Foo given 1:2 reports EZRPlayerConditionType.Foo[1:2] at its end.
        var tooFew = Refusal(node.Attribute.Named("Error") ?? badNumber ?? $"Can not read str for {family.Title}{method.Name}[");
        var arguments = ArgumentCode.Of(
            method, family.Separator, tooFew, mistakes, family.Name == "Variable" || Is("KeepsEmpty"), Is("NoMore"));
        var reads = arguments.Reads.ToList();
        // This goes in front of the split. It matters where nothing is required, because
        // ArgumentCode then writes no check of its own.
        if (Is("NotEmpty"))
            reads.Insert(0, $"if (string.IsNullOrEmpty(given))\n{{\n    {tooFew}\n}}");
        var owner = method.ContainingType.NameIn("") + (method.IsStatic ? "" : ".instance") + "." + method.Name;
        // Parsing stands outside the returned lambda, so it happens once per text and not at each
        // evaluation.
        var body = string.Join("\n", reads.Append($"return context => {owner}{arguments.Call};"));
        // The catch covers only the parsing. The lambda runs after the try block has been left, so
        // a FormatException from the method itself passes through.
        if (badNumber != null)
            body = $"try\n{{\n{Indent(body)}\n}}\ncatch (System.FormatException)\n{{\n    {Refusal(badNumber)}\n}}";
        return mistakes.Count > 0 ? null : new Expression(method.Name, owner, body);

        bool Is(string option) => node.Attribute.Named(option) == "true";
    }

    /// <summary>
    /// The doubled braces leave {given} in the generated interpolated string, so the text is filled
    /// in at run time. The second line brings its own indent because callers indent only the first.
    /// </summary>
    static string Refusal(string error) =>
        $"Tables.Faults.Report($\"{error}{{given}}{(error.EndsWith("[") ? "]" : "")}\");\n    return null;";

    static string Indent(string lines) => "    " + lines.Replace("\n", "\n    ");

    static string Write(Expression one, Family family) =>
        $"registry.Add((long)Protocol.{family.Numbers}.{one.Name}, new Tables.{family.Name}Kind(\"{one.Name}\", static given =>\n"
            + $"{{\n{Indent(one.Body)}\n}}));";
}
