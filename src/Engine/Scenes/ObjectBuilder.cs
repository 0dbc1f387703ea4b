/*
 * Walks an element tree breadth first and turns each lower-case element into an object, each
 * capitalised one into a component. The constructor makes the root at once and queues its
 * children; each Step then makes one queued object and queues the children of that. The Step that
 * finds the queue empty links the references, calls OnMade and returns false, so callers must step
 * until then before they use Root. Faults of format go to the report callback, and the building
 * goes on. Assets walks the same elements without making anything.
 */
using System.Numerics;
using System.Xml.Linq;

namespace Engine;

/// <summary>Makes the objects of an <see cref="ObjectTemplate"/>, one a step. They are inactive until all are there.</summary>
sealed class ObjectBuilder
{
    /// <summary>
    /// Read by the object itself, so they aren't handed to its component. This holds for lower-case
    /// elements only: in a capitalised one, "scale" is looked up as a field like any other.
    /// </summary>
    static readonly HashSet<string> s_attributes = ["name", "at", "euler", "scale", "layer", "hidden", "of", "rect"];

    /// <summary>
    /// First in, first out, so a parent has its layer before its children take it over.
    /// </summary>
    readonly Queue<(XElement Element, SceneObject Parent)> _waiting = new();
    readonly List<Action> _references = [];
    readonly List<IMade> _made = [];
    readonly Action<Origin, string> _report;

    /// <param name="report">Told what is wrong in the file.</param>
    public ObjectBuilder(XElement source, string name, SceneObject? parent, Action<Origin, string> report)
    {
        _report = report;
        // Comes after the report is stored, as a fault in the root element is already reported
        // from within Make.
        Root = Make(source, name, parent, isActive: false);
    }

    public SceneObject Root { get; }

    /// <summary>False once everything is there.</summary>
    public bool Step()
    {
        if (_waiting.TryDequeue(out var next))
        {
            // Only the presence of "hidden" counts: hidden="false" hides too.
            Make(next.Element, null, next.Parent, next.Element.Attribute("hidden") == null);
            return true;
        }
        // Only now, since a name may stand for an object further down the file. OnMade comes
        // after, so that components find their references set.
        foreach (var reference in _references)
            reference();
        _references.Clear();
        _made.ForEach(static component => component.OnMade());
        _made.Clear();
        return false;
    }

    /// <summary>What the element and all in it name in bundles.</summary>
    public static IEnumerable<(string Path, string Name)> Assets(XElement element) => Assets(element, TypeOf(element));

    /// <summary>
    /// Inside a known type, an element that names a field is searched as that field's record,
    /// others as objects or components. Unknown attributes yield nothing here; making the object
    /// reports them.
    /// </summary>
    static IEnumerable<(string Path, string Name)> Assets(XElement element, Type? type) =>
        [
            .. element.Get("of") is { } of ? SpaceValues.Assets(typeof(Template), of) : [],
            .. element.Attributes()
                .SelectMany(attribute =>
                    type != null && FindField(type, attribute.Name.LocalName) is { } field
                        ? SpaceValues.Assets(field.Type, attribute.Value)
                        : []),
            .. element.Elements()
                .SelectMany(inner =>
                    Assets(
                        inner,
                        type == null ? TypeOf(inner) : Expander.Element(FindField(type, inner.Name.LocalName)?.Type) ?? TypeOf(inner))),
        ];

    SceneObject Make(XElement element, string? name, SceneObject? parent, bool isActive)
    {
        var tag = element.Name.LocalName;
        name ??= element.Get("name") ?? tag;
        var made = element.Get("of") is { } of
            ? Copy(element, of, name, parent)
            : new SceneObject(name, parent, ui: tag == "canvas", isActive);
        Try(element, () => Place(element, made));
        var own = TypeOf(element);
        var component = own == null ? null : Add(own, made);
        // One Try for each attribute, so a misspelt one is reported and the others are still set.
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

    /// <summary>
    /// An ObjectTemplate builds its whole tree in this call, so the element takes one step however
    /// large it is. If "of" can't be parsed, a plain object takes its place, and the children still
    /// have a parent.
    /// </summary>
    SceneObject Copy(XElement element, string of, string name, SceneObject? parent)
    {
        SceneObject? copy = null;
        Try(element, () => copy = ((Template)FieldValues.Parse(typeof(Template), of)!).Make(parent));
        copy ??= new SceneObject(name, parent);
        copy.Name = name;
        copy.Active = element.Attribute("hidden") == null;
        return copy;
    }

    /// <summary>
    /// Position, angles and scale are set only where written, so a copy keeps those of its
    /// template. The layer is set regardless: the written one, else the parent's, else 0. The first
    /// fault ends the placing.
    /// </summary>
    static void Place(XElement element, SceneObject made)
    {
        if (element.Get("rect") is { } size)
        {
            var rect = made.Transform as UIRect ?? throw new FormatException("only what lies in a <canvas> has a 'rect'");
            if (size == "fill")
                rect.Stretch();
            else
                rect.SizeDelta = (Vector2)SpaceValues.Parse(typeof(Vector2), size)!;
        }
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
        // The component is added before it is filled, so it stays when a fault cuts the filling
        // short.
        Fill(Add(type, owner), element);
    }

    Behaviour Add(Type type, SceneObject owner)
    {
        var component = owner.Add(type);
        if (component is IMade made)
            _made.Add(made);
        return component;
    }

    /// <summary>An element inside is named as a field: it is that record, or one more in that list of records.</summary>
    void Fill(object owner, XElement element)
    {
        foreach (var attribute in element.Attributes())
            Set(owner, attribute);
        foreach (var item in element.Elements())
        {
            var field = FindField(owner, item.Name.LocalName);
            var type = Expander.Element(field.Type)!;
            // Value types that declare no constructor without parameters, such as float, are
            // refused here as well.
            if (type.IsSubclassOf(typeof(Entity)) || type.GetConstructor(Type.EmptyTypes) == null)
                throw new FormatException($"'{field.Name}' holds no records");
            var record = Activator.CreateInstance(type)!;
            // Filled before it is handed over, except for its references, which wait for the last
            // step.
            Fill(record, item);
            // The types are equal when the field holds a single record; otherwise it is a list,
            // which gets one more.
            if (type == field.Type)
                field.Set(owner, record);
            else
                BindingScope.Append(owner, field, type, record);
        }
    }

    /// <summary>
    /// References, also in lists, are put off until all objects exist. They bring their own Try,
    /// because the one around this call is over by then.
    /// </summary>
    void Set(object owner, XAttribute attribute)
    {
        var field = FindField(owner, attribute.Name.LocalName);
        var item = Expander.Element(field.Type)!;
        if (item == typeof(SceneObject) || typeof(Component).IsAssignableFrom(item))
            _references.Add(() =>
                Try(attribute.Parent!, () => field.Set(owner, SpaceValues.Reference(Root, field.Type, item, attribute.Value))));
        else
            field.Set(owner, SpaceValues.Parse(field.Type, attribute.Value));
    }

    static PlannedField FindField(object owner, string name) =>
        FindField(owner.GetType(), name) ?? throw new FormatException($"{owner.GetType().Name} has no '{name}'");

    /// <summary>
    /// The exact name goes first, then the capitalised one: "mesh" finds Mesh. Null lets Assets
    /// pass over what it doesn't know, while the overload for objects throws.
    /// </summary>
    static PlannedField? FindField(Type owner, string name) => FieldPlan.Of(owner).Find(name) ?? FieldPlan.Of(owner).Find(Capital(name));

    static Type? TypeOf(XElement element) => ComponentTypes.Find(Capital(element.Name.LocalName));

    static string Capital(string name) => char.ToUpperInvariant(name[0]) + name[1..];

    /// <summary>What is wrong in one place of a file spoils no other.</summary>
    void Try(XElement element, Action action)
    {
        // Other exceptions than FormatException pass through and end the building.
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
