/*
 * Writes a ScreenNode class for each declared node and registers the nodes together with the
 * samples that can fill their parameters. Read turns an attribute on a screen class or on one of
 * its methods into a Node that holds finished pieces of code, and Write only puts these together.
 * The registered lambdas create a node by asking a samples object for each argument. ReadSample
 * handles the methods that supply such values.
 */
using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>Writes the navigation nodes that open declared windows and pages.</summary>
[Generator]
public sealed class NodeGenerator : IIncrementalGenerator
{
    /// <param name="Kind">Stage, type and view.</param>
    /// <param name="Fill">The method that takes the arguments; empty where there are none.</param>
    sealed record Node(
        string Name,
        string Space,
        string Screen,
        string Parameters,
        string Samples,
        string Kind,
        string Fill,
        EquatableArray<string> Answers)
        : Declaration($"the node {Name}", Screen);

    /// <summary>
    /// The name may be empty, and TrimEnd then removes the space that would be left at the end.
    /// </summary>
    sealed record Sample(string Type, string Name, string Owner) : Declaration($"the sample of {Type} {Name}".TrimEnd(), Owner);

    /// <summary>
    /// Each word is both an argument of the attribute and the bool property that the node
    /// overrides, so the two must be spelled alike.
    /// </summary>
    static readonly string[] s_answers = ["IsCanRollBackQuit", "NeedAutoRemove", "NeedEnterLastNode", "isOnlyUINode", "IsStory"];

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var nodes = context.Declarations("Client.UI.NodeAttribute", Read);
        context.RegisterSourceOutput(nodes, static (output, node) => output.AddSource($"{node.Space}.{node.Name}.g.cs", Write(node)));
        context.Registered(
            nodes,
            "Nodes",
            static one => $"registry.Add(new Client.UI.NodeSample(\"{one.Name}\", \"{one.Space}\", "
                + $"static samples => new {one.Space}.{one.Name}({one.Samples})));",
            "registry.Later<Client.UI.NodeSample>(static registry");

        var samples = context.Declarations("Client.UI.SampleAttribute", ReadSample);
        context.Registered(
            samples,
            "Samples",
            static one => $"registry.Add(new Client.UI.Sample(typeof({one.Type}), \"{one.Name}\", static () => {one.Owner}()));",
            "registry.Later<Client.UI.Sample>(static registry");
    }

    static Node? Read(Marked context, List<Mistake> mistakes)
    {
        var method = context.Symbol as IMethodSymbol;
        // On a method, the screen is the class around it; on a class, it is the class itself, and
        // the node then has no parameters.
        var screen = method?.ContainingType ?? (INamedTypeSymbol)context.Symbol;
        var attribute = context.Attribute;
        if (method?.IsHidden(mistakes) == true)
            return null;
        // The generated code reaches the screen through its static instance, so a class without
        // one is reported and gets no node.
        if (!screen.HasInstance())
        {
            mistakes.Add(Rule.NotScreen.At(Place.Of(context.Symbol), context.Symbol.Name, screen.Name));
            return null;
        }
        var space = screen.ContainingNamespace.ToDisplayString();
        var page = screen.Attribute("Client.UI.PageAttribute");
        var isPage = page != null && PageGenerator.IsMain(screen, page);
        // The page attribute decides where there is one: each page but the main one is an
        // addition. Only without it is the window attribute asked, by the ending of its first
        // argument.
        var isAddition = page != null ? !isPage : screen.Attribute("Client.UI.WindowAttribute")?.Code(0).EndsWith(".ADDITION") == true;
        // These become the three arguments of ScreenNode's constructor, so their order matters.
        // What the attribute states comes before what is derived from the screen.
        var kind = string.Join(", ",
            attribute.Named("Stage") ?? "EZRUIQueueStageType.MAIN",
            attribute.Named("Type") ?? (isAddition ? "EZRUIQueueNodeType.ADDITION" : "EZRUIQueueNodeType.MAIN"),
            attribute.Named("View") ?? "EZRUIQueueUIViewType.MAIN");
        // A property the attribute doesn't mention is not overridden, so the base class decides.
        // The exception is NeedEnterLastNode, which is true for a main page unless the attribute
        // says otherwise.
        var answers = s_answers
            .Select(name => (name, value: attribute.Named(name) ?? (isPage && name == "NeedEnterLastNode" ? "true" : null)))
            .Where(static one => one.value != null)
            .Select(static one => $"public override bool {one.name} => {one.value};")
            .ToList();
        if (attribute.Named("nodeUIView") is { } view)
            answers.Add($"public override ENodeUIView nodeUIView => {view};");
        var lacks = new List<string>();
        // When Needs is not given, FirstOrDefault returns an empty pair whose value is null, and
        // the pattern doesn't match.
        if (attribute.NamedArguments.FirstOrDefault(static one => one.Key == "Needs").Value.Value is INamedTypeSymbol need)
            lacks.Add($"{need.NameIn(space)}.Lacks");
        if (attribute.Named("ClosesWith") is { } function)
            lacks.Add($"Client.UI.Lack.Closed({function})");
        // With both given, the code is "X.Lacks ?? Client.UI.Lack.Closed(f)": the second is asked
        // only if the first finds nothing lacking.
        if (lacks.Count > 0)
            answers.Add($"protected override Client.UI.Lack? Lacks => {string.Join(" ?? ", lacks)};");
        var parameters = method?.Parameters ?? [];
        // The field has the name of the constructor parameter. Its initializer reads the
        // parameter, while Fill sees the field and so passes the copy. A null sequence becomes an
        // empty one.
        answers.AddRange(
            parameters.Where(IsSequence).Select(one => $"readonly {one.Type.NameIn(space)} {one.Name} = [.. {one.Name} ?? []];"));
        // Arguments are passed by the names the node's own parameters have, in the order of the
        // method's.
        var fill =
            method == null ? "" : $"{screen.Name}.instance.{method.Name}({string.Join(", ", parameters.Select(static one => one.Name))})";
        return new Node(
            attribute.Text(0),
            space,
            screen.Name,
            string.Join(", ", parameters.Select(one => Declared(one, space))),
            string.Join(", ", parameters.Select(Sampled)),
            kind,
            fill,
            new(answers));
    }

    static string Declared(IParameterSymbol parameter, string space)
    {
        // A default value is repeated on the node, so that callers may leave out the same
        // arguments as with the method.
        var usual = parameter.HasExplicitDefaultValue ? $" = {ArgumentCode.Default(parameter)}" : "";
        return $"{parameter.Type.NameIn(space)}{(MayLack(parameter) ? "?" : "")} {parameter.Name}{usual}";
    }

    /// <summary>
    /// The parameter's type and name are the key under which a sample is looked up; Find stands for
    /// those that may be missing.
    /// </summary>
    static string Sampled(IParameterSymbol parameter) =>
        $"samples.{(MayLack(parameter) ? "Find" : "Of")}<{parameter.Type.NameIn("")}>(\"{parameter.Name}\")";

    /// <summary>The node keeps a copy of it, since its window may be filled much later.</summary>
    static bool IsSequence(IParameterSymbol parameter) =>
        parameter.Type.OriginalDefinition.SpecialType == SpecialType.System_Collections_Generic_IEnumerable_T;

    /// <summary>
    /// Value types are left out, since int? is a type of its own and already carries its question
    /// mark.
    /// </summary>
    static bool MayLack(IParameterSymbol parameter) =>
        parameter is { NullableAnnotation: NullableAnnotation.Annotated, Type.IsReferenceType: true };

    static Sample? ReadSample(Marked context, List<Mistake> mistakes)
    {
        var method = (IMethodSymbol)context.Symbol;
        // The registry calls the method by its full name with no arguments, so it must be static
        // and have no parameters. Others are reported.
        if (method.IsStatic && method.Parameters.IsEmpty)
            return method.IsHidden(mistakes)
                ? null
                : new Sample(method.ReturnType.NameIn(""), context.Attribute.Text(0), $"{method.ContainingType.NameIn("")}.{method.Name}");
        mistakes.Add(Rule.NotSample.At(Place.Of(method), method.Name));
        return null;
    }

    static string Write(Node node)
    {
        var source = new SourceText($"using Client.UI;\nusing Protocol;\n\nnamespace {node.Space};")
            .Line($"/// <summary>Opens <see cref=\"{node.Screen}\"/>.</summary>");
        // The parameters belong to a primary constructor, which lets the answers and Fill use them
        // directly.
        using (source.Block($"public sealed partial class {node.Name}({node.Parameters}) : ScreenNode({node.Kind})"))
        {
            foreach (var answer in node.Answers)
                source.Line(answer);
            source.Line($"protected override IScreen Screen => {node.Screen}.instance;").Line();
            // A node declared on the class has nothing to pass on and gets an empty Fill.
            source.Line($"public override void Fill(){(node.Fill == "" ? " { }" : $" => {node.Fill};")}");
        }
        return source.ToString();
    }
}
