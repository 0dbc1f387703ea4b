/*
 * Builds, as text, the body of a reader that splits infoStr into parts and passes them to a rule
 * object's constructor. Of goes through the constructor's parameters in order, asks Reader for the
 * expression that reads each one, and counts the parts used so far to work out limits and checks.
 * Declarations are gathered apart from the reading steps, because the steps may end up inside a
 * try block while the final return needs the variables outside it. The rule attribute's options
 * decide which checks, reports and early returns are added.
 */
using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Generators;

/// <summary>Code that reads the parameters of a rule object from the text <c>infoStr</c>, and fails as its declaration says.</summary>
static class RuleCode
{
    /// <param name="Width">The parts that it takes; 0 for all that are left, which are at least one.</param>
    /// <param name="IsRest">It keeps the separators in all that follows.</param>
    sealed record Read(string Code, int Width = 1, bool IsRest = false);

    public static string TypeOf(IParameterSymbol field) => field.Type.ToDisplayString();

    public static string Of(AttributeData rule, IReadOnlyList<IParameterSymbol> fields, List<Mistake> mistakes)
    {
        // Without an error text no try block is written, and a FormatException leaves the reader.
        var error = rule.ConstructorArguments.ElementAtOrDefault(1).Value as string;
        var tooFew = rule.Named("TooFew") ?? error;
        var how = rule.NamedArguments.FirstOrDefault(static one => one.Key == "Logs").Value is { IsNull: false } logs
            ? logs.Code()
            : "default";
        var lines = new List<string>();
        var steps = new List<string>();
        var count = 0;
        var least = 0;
        Read? last = null;
        foreach (var field in fields)
        {
            if (Reader(field, Is("SkipsItems") ? $"fault => {Report(error, "fault")}" : "null") is not { } read)
            {
                mistakes.Add(Rule.NoArgument.At(Place.Of(field), field.Name, field.Type.Name));
                continue;
            }
            // Fill is handed the variable itself, so that must start as a list and not as null.
            var start = read.Code.Contains("Fill(") ? "[]" : "default!";
            if (field.HasExplicitDefaultValue)
                start = ArgumentCode.Default(field);
            lines.Add($"{TypeOf(field)} {field.Name} = {start};");
            // Here count is still the index of the field's first part. An optional field is read
            // only if that part exists, and otherwise keeps its declared default.
            steps.Add(
                field.HasExplicitDefaultValue
                    ? $"if (parts.Count > {count})\n    {field.Name} = {read.Code};"
                    : $"{field.Name} = {read.Code};");
            // A reader that takes all the rest has width 0 but needs at least one part. For an
            // int, a PTBIntRange and an optional int, count goes 1, 3, 4 and least stays at 3.
            count += System.Math.Max(read.Width, 1);
            last = read;
            least = field.HasExplicitDefaultValue ? least : count;
        }
        if (last == null)
            return "return new();";
        // A single field of one part gets the whole text, separators included, unless the rule
        // says Cuts.
        var isWhole = count == 1 && last.Width == 1 && !Is("Cuts");
        // With a limit the last part keeps its separators: for an int and a rest the limit is 2,
        // so "3:a:b" with ':' gives "3" and "a:b". Otherwise the split has no limit.
        var most = isWhole || last.IsRest ? $"{count}" : "int.MaxValue";
        if (least > 1 && tooFew != null)
            steps.Insert(0, $"if (parts.Count < {least})\n{Refusal(tooFew, "null")}");
        // Inserted after the count check but at the same place, so it ends up before it, as the
        // check uses parts.
        steps.Insert(0, $"var parts = new RuleParts(infoStr, Separator, {most});");
        // This and the next check go to the front in turn, so the NotEmpty test runs before Need.
        // Both stay outside the try block.
        if (Is("NeedsText"))
            lines.Insert(0, "RuleParts.Need(infoStr);");
        if (Is("NotEmpty"))
            lines.Insert(0, $"if (string.IsNullOrEmpty(infoStr))\n{Refusal(tooFew, "null")}");
        var body = string.Join("\n", steps);
        if (error != null)
        {
            // With Keeps the catch only reports and control goes on to the final return, with
            // defaults for whatever wasn't read. Without it the reader returns null.
            var answer = Is("Keeps") ? $"{{\n    {Report(error, "fault")};\n}}" : Refusal(error, "fault");
            body = $"try\n{{\n    {body.Replace("\n", "\n    ")}\n}}\ncatch (System.FormatException fault)\n{answer}";
        }
        lines.Add(body);
        lines.Add($"return new({string.Join(", ", fields.Select(static one => one.Name))});");
        return string.Join("\n", lines);

        bool Is(string option) => rule.Named(option) == "true";
        string Report(string? text, string fault) => $"RuleLog.Fail({Quoted(text ?? "")}, infoStr, {how}, {fault})";
        string Refusal(string? text, string fault) => $"{{\n    {Report(text, fault)};\n    return null;\n}}";
    }

    static Read? Reader(IParameterSymbol field, string skip)
    {
        var marks = field.GetAttributes();
        var type = field.Type;
        // Code for the header argument, not the header itself; only the condition and variable
        // groups use it.
        var header = "\"\"";
        if (Mark("Header") is { } plain)
            header = Quoted(plain.Text(0));
        else if (Mark("Within") is { } owner)
            header = $"parts.Header({Quoted(owner.Text(0))})";
        // The first matching arm wins, so the marks come before the types they override: an int
        // with Bits must not be read as a plain Int32. An unmatched type gives null, which Of
        // reports as NoArgument.
        var read = type switch
        {
            _ when Mark("Narrow") != null => new Read("parts.Int()"),
            _ when Mark("Relations") != null => new("parts.Relations()"),
            _ when Mark("Armor") != null => new("parts.Armor()"),
            _ when Mark("Set") is { } set => new($"({TypeOf(field)})parts.Set<{set.AttributeClass!.TypeArguments[0]}>()"),
            _ when Mark("Bits") is { } bits => new($"({TypeOf(field)})parts.Bits<{bits.AttributeClass!.TypeArguments[0]}>()", 0),
            { TypeKind: TypeKind.Enum } => new($"parts.Member<{type}>()"),
            { Name: "Int32" } => new("parts.Int()"),
            { Name: "Int64" } => new("parts.Long()"),
            { Name: "Single" } => new("parts.Float()"),
            { Name: "Boolean" } => new("parts.Bool()"),
            { Name: "String" } => new(type.NullableAnnotation == NullableAnnotation.Annotated ? "parts.TextOrNone()" : "parts.Text()"),
            { Name: "Vector3" } => new("RuleParts.Vector(parts.Text())"),
            { Name: "PTBIntRange" or "KXMapPos" } => new("new(parts.Int(), parts.Int())", 2),
            { Name: "PTBFloatRange" } => new("new(parts.Float(), parts.Float())", 2),
            { Name: "ZRBattleSpecialNoticeInfo" } => new("parts.Notice()", IsRest: true),
            _ when type.Name.EndsWith("ConditionGroupObj") => new(
                $"{type.Name}.readConditionGroupList(err: {header}, text: parts.Text())",
                IsRest: true),
            _ when type.Name.EndsWith("VariableGroupObj") => new($"{type.Name}.readVariableGroup(parts.Text(), {header})"),
            INamedTypeSymbol { Name: "List" } list => list.TypeArguments[0] switch
            {
                { Name: "Int64" } => new($"parts.Fill({field.Name}, static parts => parts.Long(), {skip})", 0),
                { TypeKind: TypeKind.Enum } item => new($"parts.Fill({field.Name}, static parts => parts.Member<{item}>(), null)", 0),
                var item => new(
                    $"{item}.{(item.Name.EndsWith("TriggerObj") ? "readTriggerList" : "readEffectList")}(parts.Text())",
                    IsRest: true),
            },
            _ => null,
        };
        // Rest only matters on the last field, since Of looks at the IsRest of that one alone.
        return read != null && Mark("Rest") != null ? read with { IsRest = true } : read;

        AttributeData? Mark(string name) => marks.FirstOrDefault(one => one.AttributeClass?.Name == name + "Attribute");
    }

    static string Quoted(string text) => SymbolDisplay.FormatLiteral(text, quote: true);
}
