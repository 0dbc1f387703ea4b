/*
 * Joins rule families with their member classes and writes one source file per family. ReadFamily
 * and ReadMember reduce the marked classes to records, matched later by Words, the name of the
 * enumeration of keywords. Write reports members without a family and keywords without a reader,
 * then has WriteFamily produce the base class with its switch, followed by a partial class per
 * member. Reader bodies come from RuleCode.Of. Since families and members are collected, a change
 * to one of them leads to all families being written again.
 */
using System.Collections.Generic;
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>Writes the properties and readers of rule objects, and for each family the switch from a keyword to its reader.</summary>
[Generator]
public sealed class RuleGenerator : IIncrementalGenerator
{
    const string Space = "Client.Rules";

    sealed record Family(
        string Words,
        string Name,
        string Property,
        string Dispatch,
        string Reader,
        string Separator,
        EquatableArray<string> Needed,
        Place Place)
        : Declaration($"the family of {Words}", Name);

    /// <param name="Body">Null where the class has a reader of its own.</param>
    sealed record Member(string Words, string Word, string Name, EquatableArray<string> Properties, string? Body, Place Place)
        : Declaration($"{Words}.{Word}", Name);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var families = context.Declarations(Space + ".RuleFamilyAttribute", static (node, _) => ReadFamily(node));
        var members = context.Declarations(Space + ".RuleAttribute", ReadMember);
        context.RegisterSourceOutput(families.Collect().Combine(members.Collect()), static (output, all) =>
            Write(output, all.Left, all.Right));
    }

    static Family? ReadFamily(Marked node)
    {
        var mark = node.Attribute;
        if (mark.ConstructorArguments.FirstOrDefault().Value is not INamedTypeSymbol words)
            return null;
        // Each keyword needs a reader, save NONE and those listed in Unread, separated by spaces.
        // For NONE, A, B and C with B unread, A and C remain.
        var needed = words.GetMembers().OfType<IFieldSymbol>()
            .Select(static one => one.Name)
            .Except($"NONE {mark.Named("Unread")}".Split(' '));
        // The separator is kept as C# source, quotes included, because it is pasted into a const
        // declaration.
        return new(
            words.Name,
            node.Symbol.Name,
            mark.Text(1),
            mark.Text(2),
            mark.Text(3),
            mark.Named("Separator") ?? "':'",
            new(needed),
            Place.Of(mark));
    }

    static Member? ReadMember(Marked node, List<Mistake> mistakes)
    {
        var type = (INamedTypeSymbol)node.Symbol;
        var keyword = node.Attribute.ConstructorArguments.FirstOrDefault();
        if (keyword.Type is not { } words)
            return null;
        // The attribute holds only the constant's value, so the name is looked up by it. Where two
        // names share a value, the first one declared is taken.
        var word = words.GetMembers().OfType<IFieldSymbol>().FirstOrDefault(one => Equals(one.ConstantValue, keyword.Value));
        if (word == null)
            return null;
        // The parameters become both properties and reader steps. The generated initializers name
        // them directly, which only a primary constructor allows, so that must be the first
        // instance constructor.
        var fields = type.InstanceConstructors[0].Parameters;
        var properties = fields.Select(static one => $"public {RuleCode.TypeOf(one)} {one.Name} {{ get; }} = {one.Name};");
        // Any member whose name starts with a lowercase "read" turns off the generated reader. The
        // switch still calls the family's Reader on the class, so the method written by hand needs
        // that exact name.
        var isByHand = type.MemberNames.Any(static name => name.StartsWith("read"));
        return new(
            words.Name,
            word.Name,
            type.Name,
            new(properties),
            isByHand ? null : RuleCode.Of(node.Attribute, fields, mistakes),
            Place.Of(node.Attribute));
    }

    static void Write(SourceProductionContext output, ImmutableArray<Family> families, ImmutableArray<Member> all)
    {
        // The loop below goes by family, so a member whose words match none would otherwise vanish
        // without a word.
        foreach (var lost in all.Where(one => families.All(family => family.Words != one.Words)))
            DeclarationExtensions.Report(output, Rule.NoFamily.At(lost.Place, lost.Name, lost.Words));
        foreach (var family in families)
        {
            var members = all.Where(one => one.Words == family.Words).ToList();
            // Only a report: the family is still written, and such a keyword falls through to the
            // last arms of the switch.
            foreach (var word in family.Needed.Except(members.Select(static one => one.Word)))
                DeclarationExtensions.Report(output, Rule.NoReader.At(family.Place, word, family.Name));
            var source = new SourceText($"namespace {Space};");
            WriteFamily(source, family, members);
            foreach (var one in members)
                using (source.Line().Block($"public sealed partial class {one.Name} : {family.Name}"))
                {
                    source.Line($"public override {family.Words} {family.Property} => {family.Words}.{one.Word};");
                    foreach (var line in one.Properties)
                        source.Line(line);
                    if (one.Body != null)
                        using (source.Line().Block($"public static {one.Name}? {family.Reader}(string? infoStr)"))
                            source.Line(one.Body);
                }
            output.AddSource($"{family.Name}.g.cs", source.ToString());
        }
    }

    static void WriteFamily(SourceText source, Family family, List<Member> members)
    {
        var name = family.Name;
        var words = family.Words;
        using (source.Block($"partial class {name} : IRuleFamily<{words}, {name}>"))
        {
            // The generated readers in the member classes use Separator by its bare name and get
            // it by inheritance.
            source.Line(
                $"private protected const char Separator = {family.Separator};\n\npublic abstract {words} {family.Property} {{ get; }}\n");
            source.Line(
                $"static {name}? IRuleFamily<{words}, {name}>.Read({words} type, string? text) => {family.Dispatch}(type, text);\n");
            using (source.Block($"public static {name}? {family.Dispatch}({words} type, string? infoStr) => type switch", "};"))
            {
                // NONE is held back because its reader serves as the fallback for other keywords.
                // With members A and NONE, A goes to its own reader, an unknown B to that of NONE,
                // and NONE itself gives null.
                foreach (var one in members.Where(static one => one.Word != "NONE"))
                    source.Line($"{words}.{one.Word} => {one.Name}.{family.Reader}(infoStr),");
                // Must follow the named arms, since it matches all of their keywords and would
                // make them unreachable.
                if (members.Find(static one => one.Word == "NONE") is { } rest)
                    source.Line($"not {words}.NONE => {rest.Name}.{family.Reader}(infoStr),");
                source.Line("_ => null,");
            }
        }
    }
}
