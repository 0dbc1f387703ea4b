/*
 * Checks the field names in a window's attributes against its binding type and writes the lines
 * that connect them. AddClick, AddPart and AddPage append to the caller's lists of lines and
 * mistakes, and a member that is found wrong gets a mistake in place of its lines. The lines use a
 * variable wnd, which must be in scope where they are placed. Those of AddPage call a Tabs part,
 * so the lines from AddPart that create it must run before them.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>The fields of a window's binding, by which its logic names the parts of the template.</summary>
sealed class WindowBinding(ITypeSymbol type, string space)
{
    /// <summary>
    /// A type parameter is looked up through its first constraint; a type that leads to no class
    /// gives no fields. Base classes come first, so Last picks the field of the most derived class
    /// where one hides another, and grouping keeps ToDictionary from failing on the repeated name.
    /// </summary>
    readonly Dictionary<string, ITypeSymbol> _fields =
        ((type as ITypeParameterSymbol)?.ConstraintTypes.FirstOrDefault() as INamedTypeSymbol ?? type as INamedTypeSymbol)?.WithBases()
        .SelectMany(static level => level.GetMembers()).OfType<IFieldSymbol>().GroupBy(static field => field.Name)
        .ToDictionary(static twins => twins.Key, static twins => twins.Last().Type) ?? [];

    /// <summary>The expression for the scene object of a field; null if there is no such field.</summary>
    public string? Target(string field) => _fields.TryGetValue(field, out var found) ? Target($"wnd.{field}", found) : null;

    /// <summary>
    /// A list needs a method with one parameter, the index; a single field needs a method with
    /// none. Any other pairing is reported.
    /// </summary>
    public void AddClick(IMethodSymbol method, AttributeData attribute, string field, List<string> lines, List<Mistake> mistakes)
    {
        var hear = attribute.Named("Toggles") == "true" ? "OnToggle" : "OnClick";
        if (!_fields.TryGetValue(field, out var found))
            mistakes.Add(Missing(method, field));
        else if (CellTypes.Element(found) is { } element && method.Parameters.Length == 1)
        {
            // Each pass copies i, since the lambda runs after the loop and would otherwise see its
            // final value. A null list gives no passes, as a comparison with null is false. The
            // brace opened here is closed by the next line added, so the two must stay together.
            lines.Add($"for (var i = 0; i < wnd.{field}?.Count; i++)\n{{\n    var index = i;");
            lines.Add($"    {hear}({Target($"wnd.{field}[i]", element)}, () => {method.Name}(index));\n}}");
        }
        else if (method.Parameters.IsEmpty && CellTypes.Element(found) == null)
            lines.Add($"{hear}({Target($"wnd.{field}", found)}, {method.Name});");
        else
            mistakes.Add(Rule.ClickParameters.At(Place.Of(method), method.Name, field));
    }

    /// <summary>
    /// The part must carry [Part], because Make reads its named arguments without a check for null.
    /// </summary>
    public void AddPart(IFieldSymbol part, string field, List<string> lines, List<Mistake> mistakes)
    {
        if (!_fields.TryGetValue(field, out var found))
        {
            mistakes.Add(Missing(part, field));
            return;
        }
        var isList = CellTypes.Element(part.Type) != null;
        var made = CellTypes.Element(part.Type) ?? part.Type;
        // Null if the part is a list and the field isn't, which is reported below.
        var given = isList ? CellTypes.Element(found) : found;
        var tip = Argument(made, "FloatingTips", 0);
        // A FloatingTips is judged by the window in its type argument. If no binding is found, the
        // part must load its own prefab, and it is given the scene object instead of the binding.
        var standsFor = BindingOf(tip ?? made);
        if (given == null || !(standsFor == null ? Argument(made, "_ATKVBasicLoadPrefabSubUIWnd", 0) != null : Is(given, standsFor)))
            Wrong(made, standsFor, found);
        else if (Argument(made, "ListWnd", 2) is { } cell && TemplateOf(given) is { } template && BindingOf(cell) is { } wanted
            && !Is(template, wanted))
            Wrong(cell, wanted, template);
        else
            lines.Add(isList ? $"{part.Name} = wnd.{field}.ConvertAll(one => {Make("one")});" : $"{part.Name} = {Make($"wnd.{field}")};");

        string Make(string at)
        {
            var settings = part.Attribute("Client.UI.PartAttribute")!
                .NamedArguments.Select(static one => $"{one.Key} = {one.Value.Code()}")
                .ToList();
            // Gives, for example: new Title(wnd.title) { Size = 2 }. For a list the same is made
            // from each item, named one.
            return $"new {made.NameIn(space)}({(tip != null ? "this, " : "")}{(standsFor == null ? Target(at, given!) : at)})"
                + (settings.Count > 0 ? $" {{ {string.Join(", ", settings)} }}" : "");
        }

        void Wrong(ITypeSymbol window, ITypeSymbol? wanted, ITypeSymbol there) =>
            mistakes.Add(Rule.PartType.At(
                Place.Of(part),
                part.Name,
                window.Name,
                wanted?.Name ?? "part of a window",
                field,
                there.ToDisplayString(SymbolDisplayFormat.MinimallyQualifiedFormat)));
    }

    public void AddPage(IFieldSymbol page, AttributeData attribute, List<IFieldSymbol> parts, List<string> lines, List<Mistake> mistakes)
    {
        // Without a typed first argument there is no tab to add, and nothing is reported here.
        if (attribute.ConstructorArguments.FirstOrDefault() is not { Type: { } kind } tab)
            return;
        // The type argument of Tabs must be the very type of the attribute's argument.
        if (parts.Find(part => SymbolEqualityComparer.Default.Equals(Argument(part.Type, "Tabs", 0), kind)) is not { } tabs)
            mistakes.Add(Rule.NoPart.At(Place.Of(page), page.Name, $"a Tabs<{kind.Name}>"));
        else if (Target("pageParent") is not { } parent)
            mistakes.Add(Missing(page, "pageParent"));
        else
        {
            var make = $"{page.Name} = new {page.Type.NameIn(space)}({parent}!);";
            // A page with attributes for two tabs comes here twice: it is created once and added
            // to both.
            if (!lines.Contains(make))
                lines.Add(make);
            lines.Add($"{tabs.Name}.AddPage({tab.Code()}, {page.Name});");
        }
    }

    /// <summary>A type argument of the generic base of that name.</summary>
    static ITypeSymbol? Argument(ITypeSymbol type, string level, int at) =>
        (type as INamedTypeSymbol)
            ?.WithBases()
            .FirstOrDefault(one => one.Name == level && one.TypeArguments.Length > at)
            ?.TypeArguments[at];

    static ITypeSymbol? BindingOf(ITypeSymbol part) => Argument(part, "_ATKVBasicUISubWnd", 0);

    /// <summary>
    /// Takes the itemTemplate nearest to the root of the hierarchy, since base classes come first.
    /// </summary>
    static ITypeSymbol? TemplateOf(ITypeSymbol list) =>
        (list as INamedTypeSymbol)
            ?.WithBases()
            .SelectMany(static level => level.GetMembers("itemTemplate"))
            .OfType<IFieldSymbol>()
            .FirstOrDefault()
            ?.Type;

    /// <summary>
    /// True for the wanted class itself and for classes derived from it; interfaces aren't looked
    /// at.
    /// </summary>
    static bool Is(ITypeSymbol type, ITypeSymbol wanted) =>
        (type as INamedTypeSymbol)?.WithBases().Any(level => SymbolEqualityComparer.Default.Equals(level, wanted)) == true;

    Mistake Missing(ISymbol member, string field)
    {
        var near = _fields.Keys.OrderBy(name => Distance(name, field)).Take(3);
        return Rule.NoField.At(Place.Of(member), member.Name, type.Name, field, string.Join(", ", near));
    }

    /// <summary>
    /// Other types reach their scene object through ?.Object, so the expression may give null.
    /// </summary>
    static string Target(string field, ITypeSymbol type) => type.Name == "SceneObject" ? field : $"{field}?.Object";

    /// <summary>How many letters must change to make one name of the other.</summary>
    static int Distance(string a, string b)
    {
        // One row serves for the whole table: row[j] is the cost of making the first j letters of
        // b from the letters of a seen so far. Case doesn't count, so "btnOk" and "btnOK" are 0
        // apart, while "titel" and "title" are 2 apart.
        var row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (var i = 0; i < a.Length; i++)
        {
            // Holds the value up and to the left, which the row has already overwritten.
            var corner = row[0];
            row[0] = i + 1;
            for (var j = 0; j < b.Length; j++)
            {
                var change = char.ToUpperInvariant(a[i]) == char.ToUpperInvariant(b[j]) ? 0 : 1;
                var least = Math.Min(Math.Min(row[j], row[j + 1]) + 1, corner + change);
                corner = row[j + 1];
                row[j + 1] = least;
            }
        }
        return row[b.Length];
    }
}
