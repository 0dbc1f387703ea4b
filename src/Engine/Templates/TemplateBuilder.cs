/*
 * Walks an expanded template and makes a node for each element, with its components, children and
 * field values. The public Build starts the tree, and Fill and the private Build call each other
 * down through it. A BindingScope goes along and says which binding the ids and attributes refer
 * to; its records and defaults are finished once its root's subtree is done. Format faults are
 * reported with their place, and building goes on.
 */
using System.Numerics;
using System.Xml.Linq;

namespace Engine;

/// <summary>Makes the objects that an expanded template describes, and binds them to the fields of its bindings.</summary>
sealed class TemplateBuilder(Action<Origin, string> report)
{
    /// <summary>
    /// Parts should be expanded by now, so another tag is reported as unknown, though its node is
    /// still made.
    /// </summary>
    static readonly HashSet<string> s_tags = ["row", "column", "grid", "stack", "label", "image", "node"];

    /// <summary>What the attributes of every element mean; others are fields of the binding there.</summary>
    public static readonly HashSet<string> Attributes =
    [
        "id", "name", "scope", "offers", "w", "h", "grow", "at", "x", "y", "pivot", "margin", "hidden", "behind", "gap",
        "pad", "align", "stretch", "cols", "cell", "look", "style", "text", "color", "picture", "fit", "motion",
        "layer", "title", "text-align", "min", "wide", "add", "auto", "fits", "binding",
    ];

    readonly List<(XElement Element, SceneObject Node)> _made = [];

    /// <summary>The nodes with the places of their elements, for checks.</summary>
    public IEnumerable<(Origin Origin, SceneObject Node)> Made => _made.Select(static pair => (pair.Element.Origin(), pair.Node));

    /// <param name="type">Of the root's binding, if it has one.</param>
    public SceneObject Build(XElement element, string name, SceneObject? parent, Type? type)
    {
        // The tree is built under an inactive root, and nothing in this class activates it; that
        // is left to the caller.
        var root = new SceneObject(name, parent, ui: true, active: false);
        root.Rect.Stretch();
        Fill(element, root, new BindingScope(type == null ? null : (Binding)root.Add(type), root, null));
        // Needs the complete list of nodes, so it comes after the whole tree is filled.
        EnterKey.Tie(_made);
        return root;
    }

    SceneObject Build(XElement element, SceneObject parent, BindingScope scope)
    {
        // An element can have several ids, each bound to its own field. The first also names the
        // node if there is no "name".
        var names = element.Words("id").ToList();
        var node = new SceneObject(
            element.Get("name") ?? names.FirstOrDefault() ?? element.Name.LocalName,
            parent,
            ui: true,
            active: element.Attribute("hidden") == null);
        if (element.Attribute("behind") != null)
            node.Transform.SetAsFirstSibling();
        var inner = scope;
        if (element.Attribute("scope") != null)
        {
            // The binding type is the one the element names, else that of the first id whose field
            // in the outer scope is a kind of Binding. If neither is found, the outer scope stays
            // in use.
            var binding = Expander.NamedBinding(element)
                ?? names.Select(scope.TypeOf).FirstOrDefault(type => type?.IsSubclassOf(typeof(Binding)) == true);
            if (binding != null)
                inner = new BindingScope((Binding)node.Add(binding), node, scope);
        }
        Fill(element, node, inner);
        // The ids belong to the outer scope, even if the node opened its own. They are bound after
        // Fill, when the node has its components and children.
        foreach (var name in names)
            Try(element, () => scope.Bind(name, node, mayAdd: element.Attribute("fits") != null));
        return node;
    }

    void Fill(XElement element, SceneObject node, BindingScope scope)
    {
        _made.Add((element, node));
        if (!s_tags.Contains(element.Name.LocalName))
            report(element.Origin(), $"there is no part <{element.Name}>");
        if (element.Get("binding") is { } named && Expander.NamedBinding(element) == null)
            report(element.Origin(), $"there is no binding '{named}' that files may name");
        // Each step has its own Try, so a fault in one doesn't keep the others from running.
        Try(element, () => NodeShape.Arrange(element, node));
        Try(element, () => NodeContent.Add(element, node));
        // A state or entry becomes a record instead of a node, and "rest" is passed over.
        foreach (var child in element.Elements())
            if (child.Name.LocalName is "state" or "entry")
                Try(child, () => BuildRecord(child, node, scope));
            else if (child.Name != "rest")
                Build(child, node, scope);
        // What isn't a common attribute must be a field. These are set after Arrange and Add, so
        // that they reach the components made there and can overrule their values.
        foreach (var attribute in element.Attributes().Where(a => !Attributes.Contains(a.Name.LocalName)))
            Try(element, () => Set(attribute, node, scope));
        // Only now can its size be told.
        if (node != scope.Root || scope.Outer != null)
            Try(element, () => NodeShape.Place(element, node));
        // What follows happens once for a scope, when its root's children and attributes are done.
        if (node != scope.Root)
            return;
        // Records were only collected so far; they are handed over when the nodes and fields of
        // the scope are in place.
        foreach (var (source, record, owner) in scope.Records)
            Try(source, () => owner.AddRecord(source, record));
        if (scope.Binding == null)
            return;
        // Runs after ids, attributes and records have had their turn at the fields.
        FieldDefaults.Fill(scope.Binding, scope.Plan!);
        scope.TellSize();
    }

    /// <summary>Nodes inside the element of a record are made where it stands and serve the record's fields.</summary>
    void BuildRecord(XElement element, SceneObject parent, BindingScope scope)
    {
        // With of="Type.Field" the record belongs to that component of the parent, which is added
        // if it's missing. Without it, or with other than two parts, it belongs to the current
        // scope.
        var owner = element.Get("of")?.Split('.') is [var component, _]
            ? new BindingScope(ComponentOn(parent, component), scope.Root, scope)
            : scope;
        var record = owner.NewRecord(element);
        scope.Records.Add((element, record, owner));
        foreach (var child in element.Elements())
            Build(child, parent, new BindingScope(record, parent, scope));
    }

    /// <summary>"Type.Property" sets a component, which is added if need be; a plain name sets a field of the binding.</summary>
    static void Set(XAttribute attribute, SceneObject node, BindingScope scope)
    {
        var name = attribute.Name.LocalName;
        // The dot must follow at least one character. "Label.Text" looks for a Label component and
        // its field Text.
        if (name.IndexOf('.') is > 0 and var dot)
        {
            var component = ComponentOn(node, name[..dot]);
            var type = component.GetType();
            var field = FieldPlan.Of(type).Find(name[(dot + 1)..])
                ?? throw new FormatException($"{type.Name} has no '{name[(dot + 1)..]}'");
            field.Set(component, scope.Value(field.Type, attribute.Value, node));
            // LocalText then shows the key's text in the empty field and follows changes of
            // language.
            if (component is InputField && Texts.IsKey(attribute.Value))
                node.Add<LocalText>().Key = attribute.Value;
        }
        else if (node == scope.Root && scope.Binding != null && scope.Plan!.Find(name) is { } field)
            field.Set(scope.Binding, scope.Value(field.Type, attribute.Value, node));
        else
            throw new FormatException($"'{name}' means nothing here");
    }

    static Behaviour ComponentOn(SceneObject node, string name)
    {
        var type = ComponentTypes.Find(name) ?? throw new FormatException($"there is no component '{name}'");
        // A component of the type or a derived one is used again, so several attributes with the
        // same prefix set one component.
        return node.Behaviours.FirstOrDefault(type.IsInstanceOfType) ?? node.Add(type);
    }

    /// <summary>
    /// Only a FormatException becomes a report. Any other exception leaves the builder and ends the
    /// build.
    /// </summary>
    void Try(XElement element, Action action)
    {
        try
        {
            action();
        }
        catch (FormatException fault)
        {
            report(element.Origin(), fault.Message);
        }
    }
}
