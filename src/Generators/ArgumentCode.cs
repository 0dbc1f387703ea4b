/*
 * Turns a method's parameter list into C# source: statements that parse the string given into one
 * local per parameter, and the bracketed argument list that uses those locals. Of is the way in.
 * It separates parameters that Handed supplies from the surroundings from those read out of the
 * text, and gets the reading expression of each of the latter from Reader and Method. Callers put
 * Reads before Call in one generated lambda, so the names given, context and realm must exist
 * where the code lands.
 */
using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Generators;

/// <summary>Code that reads the parameters of a method from the text <c>given</c> and then calls it.</summary>
sealed class ArgumentCode
{
    ArgumentCode(EquatableArray<string> reads, string call) => (Reads, Call) = (reads, call);

    /// <summary>
    /// Statements in the order they have to run: the split into parts, the check of their count,
    /// then one local per parameter.
    /// </summary>
    public EquatableArray<string> Reads { get; }

    /// <summary>The arguments in their brackets; <c>context</c> is what the caller hands in.</summary>
    public string Call { get; }

    /// <param name="tooFew">What to do where arguments are missing.</param>
    public static ArgumentCode Of(
        IMethodSymbol? method, char separator, string tooFew, List<Mistake> mistakes, bool keepsEmpty = false, bool noMore = false)
    {
        // A class can be the target instead of a method; the empty brackets then complete its
        // constructor call.
        if (method == null)
            return new ArgumentCode(default, "()");
        var read = method.Parameters.Where(static one => Handed(one.Type) == null).ToList();
        // Lists and parameters with a default may go without text, so (int a, int b = 5) reads two
        // values but needs only one.
        var least = read.Count(static one => !one.HasExplicitDefaultValue && CellTypes.Element(one.Type) == null);
        // A single parameter that is no list takes the text unsplit, separators included, and so
        // needs no parts.
        var isWhole = read.Count == 1 && CellTypes.Element(read[0].Type) == null;
        var lines = new List<string>();
        if (!isWhole && read.Count > 0)
            lines.Add($"var parts = new Tables.Parts(given, \"{separator}\"{(keepsEmpty ? ", keepsEmpty: true" : "")});");
        if (least > 0)
        {
            var tooMany = noMore ? $" || parts.Count > {read.Count}" : "";
            var isWrong = isWhole ? "string.IsNullOrEmpty(given)" : $"parts.Count < {least}{tooMany}";
            // The caller's tooFew has to leave the generated method, because the statements after
            // it count on the arguments being there.
            lines.Add($"if ({isWrong})\n{{\n    {tooFew}\n}}");
        }
        for (var i = 0; i < read.Count; i++)
        {
            var one = read[i];
            if (Reader(one.Type, isWhole) is not { } reader)
            {
                // The loop goes on after a mistake, so one run reports all unreadable parameters;
                // callers drop the result once there is a mistake.
                mistakes.Add(
                    Rule.NoArgument.At(Place.Of(one), one.Name, one.Type.ToDisplayString(SymbolDisplayFormat.MinimallyQualifiedFormat)));
                continue;
            }
            // The index counts only parameters read from text. For (int a, int b = 5) the second
            // line becomes: var b = parts.Count > 1 ? Tables.Cell.Int32(parts.Text()) : 5;
            var isGiven = isWhole ? "!string.IsNullOrEmpty(given)" : $"parts.Count > {i}";
            lines.Add($"var {one.Name} = {(one.HasExplicitDefaultValue ? $"{isGiven} ? {reader} : {Default(one)}" : reader)};");
        }
        return new ArgumentCode(new(lines), $"({string.Join(", ", method.Parameters.Select(static one => Handed(one.Type) ?? one.Name))})");
    }

    /// <summary>
    /// Roslyn gives an enum's default as its underlying number, hence the cast, and gives null for
    /// the default of a struct as well as for a null reference, which the word default covers both.
    /// </summary>
    public static string Default(IParameterSymbol parameter) => parameter.ExplicitDefaultValue switch
    {
        null => "default",
        { } value when parameter.Type.TypeKind == TypeKind.Enum => $"({parameter.Type.NameIn("")}){value}",
        { } value => SymbolDisplay.FormatPrimitive(value, quoteStrings: true, useHexadecimalNumbers: false) ?? "default",
    };

    /// <summary>The code for a parameter that isn't read from the text; null for all others.</summary>
    static string? Handed(ITypeSymbol type) => type.Name switch
    {
        "PlayerContext" => "context",
        "Player" => $"({type.NameIn("")})context.Player",
        "LocalRealm" => "realm",
        _ => null
    };

    static string? Reader(ITypeSymbol type, bool isWhole)
    {
        if (CellTypes.Element(type) is { } element)
            return Method(element) is { } each ? $"parts.Rest({each})" : null;
        if (type.SpecialType == SpecialType.System_String)
            return isWhole ? "given" : "parts.Text().ToString()";
        return Method(type) is { } method ? $"{method}({(isWhole ? "given" : "parts.Text()")})" : null;
    }

    static string? Method(ITypeSymbol type)
    {
        // The name becomes a type argument below, where the question mark of an annotated type
        // must not appear.
        var name = type.NameIn("").TrimEnd('?');
        return type switch
        {
            { SpecialType: SpecialType.System_String } => "Tables.Cell.Text",
            { SpecialType: SpecialType.System_Boolean } => "bool.Parse",
            { SpecialType: SpecialType.System_Single or SpecialType.System_Double } => $"Tables.Cell.{type.Name}",
            // A name that no member has is reported and counts as the first.
            { TypeKind: TypeKind.Enum } => $"Tables.Cell.Member<{name}>",
            _ when CellTypes.IsWhole(type) => $"Tables.Cell.{type.Name}",
            _ when type.AllInterfaces.Any(static one => one.Name == "ICellValue") => $"Tables.Cell.Value<{name}>",
            _ => null
        };
    }
}
