/*
 * Generates the other half of each partial class marked as a window: constructor, shared instance,
 * template paths, and the BindParts and Listen methods. Read turns the class's symbols into a
 * Window, which holds lines of source text, and puts what is wrong into the mistakes list; Write
 * only lays those lines out. Separate checks look at the member attributes themselves, since Read
 * sees only marked classes and so would miss an attribute placed elsewhere.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>Connects the logic of windows and their parts with their bindings.</summary>
[Generator]
public sealed class WindowGenerator : IIncrementalGenerator
{
    /// <param name="Head">Constructor, instance and template.</param>
    sealed record Window(
        string Space, string Type, EquatableArray<string> Head, EquatableArray<string> Binds, EquatableArray<string> Listens)
        : Declaration($"the window {Type}", Type);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var windows = context.Declarations("Client.UI.WindowAttribute", Read);
        // The namespace is part of the file name, because two windows of one name in different
        // namespaces would otherwise ask for the same file, which Roslyn refuses.
        context.RegisterSourceOutput(windows, static (output, window) =>
            output.AddSource($"{window.Space}.{window.Type}.g.cs", Write(window)));
        // Click becomes Client.UI.ClickAttribute, but Listen becomes Client.Core.ListenAttribute.
        // A null answer means the place is right; && binds before ||, so a player component is
        // accepted for Listen alone.
        foreach (var member in new[] { "Click", "Part", "Chosen", "TabPage", "Listen" })
            context.Check($"Client.{(member == "Listen" ? "Core" : "UI")}.{member}Attribute", symbol =>
                symbol.ContainingType.Has("Client.UI.WindowAttribute")
                || member == "Listen" && symbol.ContainingType.Has("Client.Player.PlayerComponentAttribute")
                    ? null
                    : Rule.NotInWindow.At(Place.Of(symbol), symbol.Name, symbol.ContainingType.Name));
    }

    static Window? Read(Marked node, List<Mistake> mistakes)
    {
        var type = (INamedTypeSymbol)node.Symbol;
        // The base found here steers the rest: its name tells Head whether this is a part, and its
        // first type argument goes to WindowBinding and carries the template's attribute.
        var family = type.WithBases().FirstOrDefault(static level => level.Name is "_ATKVBasicUISubWnd" or "_ATKVBasicLoadUIWnd");
        if (family == null)
        {
            mistakes.Add(Rule.NotWindow.At(Place.Of(type), type.Name));
            return null;
        }
        var space = type.ContainingNamespace.ToDisplayString();
        var binding = new WindowBinding(family.TypeArguments[0], space);
        var binds = new List<string>();
        // Parts are collected and added before the other members, so that pages and events can
        // refer to a part declared further down, and what AddPart writes to binds comes ahead of
        // the subscriptions.
        var parts = type.GetMembers().OfType<IFieldSymbol>().Where(static field => field.Has("Client.UI.PartAttribute")).ToList();
        foreach (var part in parts)
            binding.AddPart(part, FieldOf(part), binds, mistakes);
        // Names taken by a Click that didn't go to a part's event; a close button named here gets
        // no default handler below.
        var clicked = new HashSet<string>();
        foreach (var member in type.GetMembers())
            foreach (var attribute in member.GetAttributes())
                switch (attribute.AttributeClass?.Name)
                {
                    case "TabPageAttribute":
                        binding.AddPage((IFieldSymbol)member, attribute, parts, binds, mistakes);
                        break;
                    case "ChosenAttribute":
                        if (!Connect((IMethodSymbol)member, attribute, "Chosen"))
                            mistakes.Add(Rule.NoPart.At(Place.Of(member), member.Name, $"a list or tabs called '{attribute.Text(0)}'"));
                        break;
                    // The guard does the work: Connect has already written the subscription when
                    // it answers true, so the body is empty. When it answers false nothing was
                    // written, and the next case treats the name as a click target of the binding.
                    case "ClickAttribute" when Connect((IMethodSymbol)member, attribute, "Clicked"):
                        break;
                    case "ClickAttribute":
                        clicked.Add(Name(attribute, member));
                        binding.AddClick((IMethodSymbol)member, attribute, Name(attribute, member), binds, mistakes);
                        break;
                }
        // Needs the loop above to be finished, since clicked must be complete. A window with
        // btnClose and no Click for it gets OnClick(..., _doQuitNode), provided that the binding
        // finds the target.
        if (type.WithBases().Any(static level => level.GetMembers("_doQuitNode").Any()))
            foreach (var field in new[] { "btnClose", "btnReturn" })
                if (!clicked.Contains(field) && binding.Target(field) is { } target)
                    binds.Add($"OnClick({target}, _doQuitNode);");
        // Head is an iterator, so the mistake it may add appears only once its lines are
        // enumerated.
        return new Window(space, type.Name, new(Head(type, family, node.Attribute, mistakes)), new(binds), new(Listeners.Of(type)));

        // False unless the attribute names a part that has the event.
        bool Connect(IMethodSymbol method, AttributeData attribute, string told)
        {
            var name = Name(attribute, method);
            // A part answers to its field's name or to the name in its Part attribute, and the
            // event may be declared on a base of its type.
            if (parts.Find(one => one.Name == name || FieldOf(one) == name) is not { Type: INamedTypeSymbol made } part
                || !made.WithBases().Any(level => level.GetMembers(told).Any(static member => member is IEventSymbol)))
                return false;
            // For a part list and the event Chosen, a void Pick(x) gives "list.Chosen += thing =>
            // Pick(thing);". Without parameters the call is Pick(), and a method that returns
            // something is wrapped in scope.Run.
            var call = $"{method.Name}({(method.Parameters.IsEmpty ? "" : "thing")})";
            binds.Add($"{part.Name}.{told} += thing => {(method.ReturnsVoid ? call : $"scope.Run(() => {call})")};");
            return true;
        }
    }

    static string FieldOf(IFieldSymbol part) => Name(part.Attribute("Client.UI.PartAttribute")!, part);

    static string Name(AttributeData attribute, ISymbol member) => attribute.Text(0) is { Length: > 0 } name ? name : member.Name;

    static IEnumerable<string> Head(INamedTypeSymbol type, INamedTypeSymbol family, AttributeData attribute, List<Mistake> mistakes)
    {
        var isPart = family.Name == "_ATKVBasicUISubWnd";
        var isPrefab = type.WithBases().Any(static level => level.Name == "_ATKVBasicLoadPrefabSubUIWnd");
        var space = type.ContainingNamespace.ToDisplayString();
        // One constructor written by hand is enough to suppress the generated one.
        if (type.InstanceConstructors.All(static one => one.IsImplicitlyDeclared) && !type.IsAbstract)
        {
            if (isPart)
                yield return $"public {type.Name}({family.TypeArguments[0].NameIn(space)} wnd) : base(wnd) {{ }}\n";
            else if (isPrefab)
                yield return $"public {type.Name}(SceneObject parent) : base(parent) {{ }}\n";
            else
                yield return $"public {type.Name}() : base({attribute.Code(0)}) {{ }}\n";
        }
        if (isPart)
            yield break;
        // The instance is made with new and no arguments, so a window with its own constructors
        // needs one that can be called that way. A prefab is left out because its generated
        // constructor takes a parent.
        if (!isPrefab && !type.IsAbstract)
        {
            yield return $"static readonly Static<{type.Name}> s_instance = new(static () => new {type.Name}());\n";
            yield return $"public static {type.Name} instance => s_instance.Value;\n";
        }
        // A name already implemented here or in a base makes the template unnecessary, so its
        // absence is no mistake.
        if (type.WithBases().Any(static level => level.GetMembers("_monoObjName").Any(static member => !member.IsAbstract)))
            yield break;
        var template = family.TypeArguments[0].Attribute("Engine.BindingAttribute");
        // An abstract window may lack a template; a concrete one gets a mistake, yet both
        // properties are still written.
        if (template == null && type.IsAbstract)
            yield break;
        if (template == null)
            mistakes.Add(Rule.NoTemplate.At(Place.Of(type), type.Name, family.TypeArguments[0].Name));
        yield return $"protected override string _monoAssetPath => \"{template?.Text(0)}\";";
        yield return $"protected override string _monoObjName => \"{template?.Text(1)}\";\n";
    }

    static string Write(Window window)
    {
        var source = new SourceText($"using Client.Core;\nusing Client.UI;\nusing Engine;\n\nnamespace {window.Space};");
        using (source.Block($"partial class {window.Type}"))
        {
            foreach (var line in window.Head)
                source.Line(line);
            source.Method("BindParts", window.Binds);
            source.Method("Listen", window.Listens);
        }
        return source.ToString();
    }
}
