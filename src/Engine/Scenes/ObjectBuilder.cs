using System.Numerics;
using System.Xml.Linq;

namespace Engine;

/// <summary>Makes the objects of an <see cref="ObjectTemplate"/>, one a step. They are inactive until all are there.</summary>
sealed class ObjectBuilder
{
    static readonly HashSet<string> s_attributes = ["name", "at", "euler", "scale", "layer", "hidden", "of"];

    readonly Queue<(XElement Element, SceneObject Parent)> _waiting = new();
    readonly List<Action> _references = [];
    readonly Action<Origin, string> _report;

    /// <param name="report">Told what is wrong in the file.</param>
    public ObjectBuilder(XElement source, string name, SceneObject? parent, Action<Origin, string> report)
    {
        _report = report;
        Root = Make(source, name, parent, isActive: false);
    }

    public SceneObject Root { get; }

    /// <summary>False once everything is there.</summary>
    public bool Step()
    {
        if (_waiting.TryDequeue(out var next))
        {
            Make(next.Element, null, next.Parent, next.Element.Attribute("hidden") == null);
            return true;
        }
        foreach (var reference in _references)
            reference();
        _references.Clear();
        return false;
    }

    SceneObject Make(XElement element, string? name, SceneObject? parent, bool isActive)
    {
        var tag = element.Name.LocalName;
        name ??= element.Get("name") ?? tag;
        var made = element.Get("of") is { } of ? Copy(element, of, name, parent) : new SceneObject(name, parent, ui: false, active: isActive);
        Try(element, () => Place(element, made));
        var own = ComponentTypes.Find(char.ToUpperInvariant(tag[0]) + tag[1..]);
        var component = own == null ? null : made.Add(own);
        foreach (var attribute in element.Attributes())
            if (!s_attributes.Contains(attribute.Name.LocalName))
                Try(element, () => Set(component ?? throw new FormatException($"<{tag}> knows no '{attribute.Name}'"), attribute));
        foreach (var child in element.Elements())
            if (char.IsUpper(child.Name.LocalName[0]))
                Try(child, () => AddComponent(child, made));
            else
                _waiting.Enqueue((child, made));
        return made;
    }

    SceneObject Copy(XElement element, string of, string name, SceneObject? parent)
    {
        SceneObject? copy = null;
        Try(element, () => copy = ((Template)FieldValues.Parse(typeof(Template), of)!).Make(parent));
        copy ??= new SceneObject(name, parent);
        (copy.Name, copy.Active) = (name, element.Attribute("hidden") == null);
        return copy;
    }

    static void Place(XElement element, SceneObject made)
    {
        if (element.Get("at") is { } at)
            made.Transform.LocalPosition = SpaceValues.Vector(at);
        if (element.Get("euler") is { } euler)
            made.Transform.LocalEuler = SpaceValues.Vector(euler);
        if (element.Get("scale") is { } scale)
            made.Transform.LocalScale = SpaceValues.Vector(scale);
        made.Layer = element.Get("layer") is { } layer ? SpaceValues.Layer(layer) : made.Parent?.Layer ?? 0;
    }

    void AddComponent(XElement element, SceneObject owner)
    {
        var type = ComponentTypes.Find(element.Name.LocalName) ?? throw new FormatException($"there is no component '{element.Name}'");
        var component = owner.Add(type);
        foreach (var attribute in element.Attributes())
            Set(component, attribute);
        // Lists of records: an element an item.
        foreach (var item in element.Elements())
        {
            var field = FindField(component, item.Name.LocalName);
            var record = Activator.CreateInstance(Expander.Element(field.Type)!)!;
            foreach (var attribute in item.Attributes())
                Set(record, attribute);
            if (field.Get(component) is not System.Collections.IList list)
                field.Set(component, list = (System.Collections.IList)Activator.CreateInstance(field.Type)!);
            list.Add(record);
        }
    }

    void Set(object owner, XAttribute attribute)
    {
        var field = FindField(owner, attribute.Name.LocalName);
        var item = Expander.Element(field.Type)!;
        if (item == typeof(SceneObject) || typeof(Component).IsAssignableFrom(item))
            _references.Add(() => Try(attribute.Parent!, () => field.Set(owner, SpaceValues.Reference(Root, field.Type, item, attribute.Value))));
        else
            field.Set(owner, SpaceValues.Parse(field.Type, attribute.Value));
    }

    static PlannedField FindField(object owner, string name) =>
        FieldPlan.Of(owner.GetType()).Find(name) ?? FieldPlan.Of(owner.GetType()).Find(char.ToUpperInvariant(name[0]) + name[1..])
        ?? throw new FormatException($"{owner.GetType().Name} has no '{name}'");

    /// <summary>What is wrong in one place of a file spoils no other.</summary>
    void Try(XElement element, Action action)
    {
        try
        {
            action();
        }
        catch (FormatException fault)
        {
            _report(element.Origin(), fault.Message);
        }
    }
}
