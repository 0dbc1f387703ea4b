using System.Reflection;
using Client.Features.City;
using Client.Player;
using Client.UI;
using Engine;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Pack.Checks;

/// <summary>
/// Whatever lights a badge must be in the table, and the city must show it, or a group that holds it, so that the player
/// goes and looks. Behind a group's dot one window shows all its parts, so that the way goes on.
/// </summary>
sealed class BadgeCheck(WorkTree tree, ICollection<Fault> faults)
{
    const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>The bindings of the windows that stand over the city.</summary>
    static readonly HashSet<Type> s_city =
    [
        .. typeof(GUIAddSceneCity)
            .GetCustomAttribute<PageAttribute>()!
            .Shows.SelectMany(static window => window.BaseType!.GetGenericArguments()),
    ];

    readonly Dictionary<string, TableFile.Row> _rows = TableMaker.RowsByKey(tree, "red");
    readonly HashSet<string> _seen = [];

    /// <summary>The badges that each window shows.</summary>
    readonly Dictionary<string, HashSet<string>> _shown = [];

    public void Add(WindowTemplate template, IEnumerable<(Origin Origin, SceneObject Node)> made)
    {
        foreach (var (origin, node) in made)
            if (node.Get<RedTipDot>() is { } dot)
            {
                if (!_rows.ContainsKey($"{dot.redTipId}"))
                    faults.Add(new Fault(origin.File, origin.Line, $"the table red has no badge {dot.redTipId}"));
                if (!_shown.TryGetValue(template.Name, out var shown))
                    _shown[template.Name] = shown = [];
                shown.Add($"{dot.redTipId}");
                if (BindingTypes.Current.Find(template.Bundle, template.Name) is { } binding && s_city.Contains(binding))
                    _seen.Add($"{dot.redTipId}");
            }
    }

    public void Run()
    {
        var groups = _rows.Values.SelectMany(ParentsOf).ToHashSet();
        foreach (var (id, row) in _rows)
            if (!groups.Contains(id) && !IsSeen(id))
                faults.Add(new Fault(row.Place.File, row.Place.Number, $"the city shows neither badge {id} nor a group that holds it"));
        foreach (var group in groups.Where(group => _shown.Values.Any(shown => shown.Contains(group))))
            FollowDoor(group);
        foreach (var property in typeof(BadgeAttribute).Assembly.GetTypes().SelectMany(static type => type.GetProperties(Own)))
            foreach (var badge in property.GetCustomAttributes<BadgeAttribute>()
                    .Where(badge => _rows.Count > 0 && !_rows.ContainsKey($"{badge.Id}")))
                Report(property, badge.Id);
    }

    /// <summary>What only wants to be looked at may go out as the window opens.</summary>
    void FollowDoor(string group)
    {
        var parts = _rows.Where(row => row.Value.Cells["is_force"] == "TRUE" && ParentsOf(row.Value).Contains(group)).ToArray();
        var (name, behind) = _shown.MaxBy(shown => parts.Count(part => shown.Value.Contains(part.Key)));
        foreach (var (id, row) in parts.Where(part => !behind.Contains(part.Key)))
            faults.Add(new Fault(row.Place.File, row.Place.Number, $"badge {id} has no dot behind that of {group}, such as in {name}"));
    }

    bool IsSeen(string id) => _seen.Contains(id) || _rows.TryGetValue(id, out var row) && ParentsOf(row).Any(IsSeen);

    void Report(PropertyInfo property, long id)
    {
        var type = property.DeclaringType!.Name;
        var text = $"{type}.{property.Name}: the table red has no badge {id}";
        var declaration = tree.Marked("Client", "Badge").OfType<PropertyDeclarationSyntax>().FirstOrDefault(one =>
            one.Identifier.Text == property.Name && (one.Parent as TypeDeclarationSyntax)?.Identifier.Text == type);
        faults.Add(declaration?.Fault(text) ?? new Fault("src/Client", 0, text));
    }

    static string[] ParentsOf(TableFile.Row row) =>
        row.Cells.GetValueOrDefault("parentIdList", "").Split(';', StringSplitOptions.RemoveEmptyEntries);
}
