/*
 * Writes the other half of partial page and view classes: a shared instance made on demand, and
 * overrides taken from their attributes. ReadPage and ReadView check the base class and reduce a
 * symbol to a Screen of plain strings, which Write turns into source. Screens with a number also
 * get a registry entry from Entry, which refers to the instance property that Write generates, so
 * the two must agree on that name. Problems go into the mistakes list that the readers hand to
 * their helpers.
 */
using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>Completes pages and places of the 3D world, and registers them by their numbers.</summary>
[Generator]
public sealed class PageGenerator : IIncrementalGenerator
{
    const string MainPage = "_A_AdditionMainUIScene";

    /// <param name="Number">The member of the enumeration that names it, if any.</param>
    sealed record Screen(string Number, string Space, string Type, EquatableArray<string> Members)
        : Declaration(Number == "" ? $"the screen {Type}" : Number, Type);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var pages = context.Declarations("Client.UI.PageAttribute", ReadPage);
        var views = context.Declarations("Client.Scenes.ViewAttribute", ReadView);
        context.RegisterSourceOutput(pages, Write);
        context.RegisterSourceOutput(views, Write);
        context.Registered(
            pages.Where(static one => one.Number != ""),
            "Pages",
            static one => Entry(one, "Client.UI.MainPage"),
            "registry.Later<Client.UI.MainPage>(static registry");
        context.Registered(
            views,
            "Views",
            static one => Entry(one, "Client.Scenes.TDView"),
            "registry.Later<Client.Scenes.TDView>(static registry");
    }

    /// <summary>
    /// The lambda puts off reading instance, so registering a screen doesn't create it.
    /// </summary>
    static string Entry(Screen screen, string kind) =>
        $"registry.Add((long){screen.Number}, new {kind}(static () => {screen.Space}.{screen.Type}.instance));";

    static Screen? ReadPage(Marked node, List<Mistake> mistakes)
    {
        var page = (INamedTypeSymbol)node.Symbol;
        var attribute = node.Attribute;
        var isMain = IsMain(page, attribute);
        if (!Derives(page, isMain ? MainPage : "_A_AdditionUIScene", mistakes))
            return null;
        // An empty number keeps the page out of the registry, because Initialize filters on it;
        // its source is written all the same.
        var number = isMain ? attribute.Code(0) : "";
        // The window types are the last constructor argument, whether or not a number stands
        // before them.
        var windows = Windows(page, attribute.ConstructorArguments.LastOrDefault(), mistakes);
        var members = new List<string> { $"protected override IReadOnlyList<ILoadWindow> Shows {{ get; }} = [{windows}];" };
        if (isMain)
            members.Add($"public override EMainUIView mainUIView => {number};");
        if (attribute.Named("View") is { } view)
            members.Add($"public override ETDSceneType View => {view};");
        return new Screen(number, page.ContainingNamespace.ToDisplayString(), page.Name, new(members));
    }

    static Screen? ReadView(Marked node, List<Mistake> mistakes)
    {
        var view = (INamedTypeSymbol)node.Symbol;
        var number = node.Attribute.Code(0);
        return Derives(view, "_A_AdditionMainTDScene", mistakes)
            ? new Screen(
                number,
                view.ContainingNamespace.ToDisplayString(),
                view.Name,
                new([$"public override ETDSceneType sceneType => {number};"]))
            : null;
    }

    /// <summary>A page without a view opens over the others, like a dialog, and needs no number.</summary>
    public static bool IsMain(INamedTypeSymbol page, AttributeData attribute) => attribute.AttributeConstructor == null
        ? page.WithBases().Any(static level => level.Name == MainPage)
        : attribute.ConstructorArguments.Length == 2;

    /// <summary>
    /// Compares simple names rather than symbols, so the namespace of the base plays no part. It
    /// records the mistake itself, and callers need only return null.
    /// </summary>
    static bool Derives(INamedTypeSymbol type, string family, List<Mistake> mistakes)
    {
        var derives = type.WithBases().Any(level => level.Name == family);
        if (!derives)
            mistakes.Add(Rule.NotPage.At(Place.Of(type), type.Name, family));
        return derives;
    }

    /// <summary>
    /// Two windows that NameIn renders as Bag and Shop give "Bag.instance, Shop.instance". None
    /// give an empty string, which the brackets in ReadPage turn into an empty collection.
    /// </summary>
    static string Windows(INamedTypeSymbol page, TypedConstant types, List<Mistake> mistakes)
    {
        var space = page.ContainingNamespace.ToDisplayString();
        var found = new List<string>();
        // A null constant has no Values to enumerate, so it counts as an empty list. OfType
        // silently drops elements that aren't named types; the others are either listed or
        // reported.
        foreach (var window in types.IsNull ? [] : types.Values.Select(static one => one.Value).OfType<INamedTypeSymbol>())
            if (window.HasInstance() && window.WithBases().Any(static level => level.Name == "_ATKVBasicLoadUIWnd"))
                found.Add($"{window.NameIn(space)}.instance");
            else
                mistakes.Add(Rule.NotShown.At(Place.Of(page), page.Name, window.Name));
        return string.Join(", ", found);
    }

    static void Write(SourceProductionContext output, Screen screen)
    {
        var source = new SourceText($"using Client.UI;\nusing Engine;\nusing Protocol;\n\nnamespace {screen.Space};");
        using (source.Block($"partial class {screen.Type}"))
        {
            source.Line($"static readonly Static<{screen.Type}> s_instance = new(static () => new {screen.Type}());\n");
            source.Line($"public static {screen.Type} instance => s_instance.Value;\n");
            foreach (var member in screen.Members)
                source.Line(member);
        }
        // AddSource throws on a repeated name, so the namespace is part of it: equal class names
        // in two namespaces must not collide.
        output.AddSource($"{screen.Space}.{screen.Type}.g.cs", source.ToString());
    }
}
