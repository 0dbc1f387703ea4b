using System;
using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>The fields of a window's binding, by which its logic names the parts of the template.</summary>
sealed class WindowBinding(ITypeSymbol type, string space)
{
    readonly Dictionary<string, ITypeSymbol> _fields =
        ((type as ITypeParameterSymbol)?.ConstraintTypes.FirstOrDefault() as INamedTypeSymbol ?? type as INamedTypeSymbol)?.WithBases()
        .SelectMany(static level => level.GetMembers()).OfType<IFieldSymbol>().GroupBy(static field => field.Name)
        .ToDictionary(static twins => twins.Key, static twins => twins.Last().Type) ?? [];

    /// <summary>The expression for the scene object of a field; null if there is no such field.</summary>
    public string? Target(string field) => _fields.TryGetValue(field, out var found) ? Target($"wnd.{field}", found) : null;

    public void AddClick(IMethodSymbol method, string field, List<string> lines, List<Mistake> mistakes)
    {
        if (!_fields.TryGetValue(field, out var found))
            mistakes.Add(Missing(method, field));
        else if (CellTypes.Element(found) is { } element && method.Parameters.Length == 1)
        {
            lines.Add($"for (var i = 0; i < wnd.{field}?.Count; i++)\n{{\n    var index = i;");
            lines.Add($"    OnClick({Target($"wnd.{field}[i]", element)}, () => {method.Name}(index));\n}}");
        }
        else if (method.Parameters.IsEmpty && CellTypes.Element(found) == null)
            lines.Add($"OnClick({Target($"wnd.{field}", found)}, {method.Name});");
        else
            mistakes.Add(Rule.ClickParameters.At(Place.Of(method), method.Name, field));
    }

    public void AddPart(IFieldSymbol part, string field, List<string> lines, List<Mistake> mistakes)
    {
        var isList = CellTypes.Element(part.Type) != null;
        var made = (CellTypes.Element(part.Type) ?? part.Type) as INamedTypeSymbol;
        var standsFor = made?.WithBases().FirstOrDefault(static level => level.Name == "_ATKVBasicUISubWnd")?.TypeArguments[0];
        if (!_fields.TryGetValue(field, out var found))
        {
            mistakes.Add(Missing(part, field));
            return;
        }
        var given = isList ? CellTypes.Element(found) : found;
        var fits = standsFor == null
            ? made?.WithBases().Any(static level => level.Name == "_ATKVBasicLoadPrefabSubUIWnd") == true
            : (given as INamedTypeSymbol)?.WithBases().Any(level => SymbolEqualityComparer.Default.Equals(level, standsFor)) == true;
        if (!fits || given == null)
        {
            mistakes.Add(Rule.PartType.At(Place.Of(part), part.Name, made?.Name ?? "?", standsFor?.Name ?? "part of a window", field, found.ToDisplayString(SymbolDisplayFormat.MinimallyQualifiedFormat)));
            return;
        }
        var name = made!.NameIn(space);
        lines.Add(isList ? $"{part.Name} = wnd.{field}.ConvertAll(one => {Make("one")});" : $"{part.Name} = {Make($"wnd.{field}")};");

        string Make(string at) => $"new {name}({(standsFor == null ? Target(at, given) : at)})";
    }

    Mistake Missing(ISymbol member, string field)
    {
        var near = _fields.Keys.OrderBy(name => Distance(name, field)).Take(3);
        return Rule.NoField.At(Place.Of(member), member.Name, type.Name, field, string.Join(", ", near));
    }

    static string Target(string field, ITypeSymbol type) => type.Name == "SceneObject" ? field : $"{field}?.Object";

    /// <summary>How many letters must change to make one name of the other.</summary>
    static int Distance(string a, string b)
    {
        var row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (var i = 0; i < a.Length; i++)
        {
            var corner = row[0];
            row[0] = i + 1;
            for (var j = 0; j < b.Length; j++)
                (corner, row[j + 1]) = (row[j + 1], Math.Min(Math.Min(row[j], row[j + 1]) + 1, corner + (char.ToUpperInvariant(a[i]) == char.ToUpperInvariant(b[j]) ? 0 : 1)));
        }
        return row[b.Length];
    }
}
