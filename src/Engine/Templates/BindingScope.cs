using System.Collections;
using System.Xml.Linq;

namespace Engine;

/// <summary>A binding, or a record in one of its lists, and the nodes that are its own.</summary>
sealed class BindingScope(object? binding, SceneObject root, BindingScope? outer)
{
    public object? Binding => binding;
    public SceneObject Root => root;
    public BindingScope? Outer => outer;
    public FieldPlan? Plan { get; } = binding == null ? null : FieldPlan.Of(binding.GetType());

    /// <summary>Records to be added to lists once all nodes are there.</summary>
    public List<(XElement Element, object Record, BindingScope Owner)> Records { get; } = [];

    public Type? TypeOf(string field) => Expander.Element(Plan?.Find(field)?.Type);

    /// <summary>Puts the node, or its component of the field's type, into the field or at the end of its list.</summary>
    /// <param name="mayAdd">Gives the node the component if it lacks it.</param>
    public void Bind(string name, SceneObject node, bool mayAdd)
    {
        if (Plan?.Find(name) is not { } field)
            return;
        var item = Expander.Element(field.Type)!;
        if (mayAdd && item.IsSubclassOf(typeof(Behaviour)) && !item.IsAbstract && Fit(node, item) == null)
            node.Add(item);
        var value = Fit(node, item) ?? throw new FormatException($"'{name}' needs a {item.Name}, which isn't there");
        if (item == field.Type)
            field.Set(binding!, value);
        else
            Append(binding!, field, item, value);
    }

    /// <summary>The value that a text means; for objects and components the text is the name of a node.</summary>
    public object? Value(Type type, string text, SceneObject near)
    {
        var item = Expander.Element(type)!;
        if (item != typeof(SceneObject) && !typeof(Component).IsAssignableFrom(item))
            return FieldValues.Parse(type, text);
        var nodes = text.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(name =>
                near.FindInChildren(name) ?? root.FindInChildren(name) ?? throw new FormatException($"there is no node '{name}'"))
            .Select(node => Fit(node, item) ?? throw new FormatException($"'{node.Name}' is no {item.Name}"))
            .ToList();
        if (item == type)
            return nodes.SingleOrDefault();
        var array = Array.CreateInstance(item, nodes.Count);
        for (var i = 0; i < nodes.Count; i++)
            array.SetValue(nodes[i], i);
        return type.IsArray ? array : Activator.CreateInstance(type, array);
    }

    /// <summary>An empty record for the list that "of" names.</summary>
    public object NewRecord(XElement element)
    {
        var name = ListOf(element) ?? throw new FormatException("'of' must name a list of the binding");
        var field = Plan?.Find(name) ?? throw new FormatException($"the binding has no field '{name}'");
        var type = Expander.Element(field.Type)!;
        return type != field.Type ? Activator.CreateInstance(type)! : throw new FormatException($"'{name}' is no list");
    }

    /// <summary>
    /// Fills a record and adds it to the list that "of" names. An attribute is a field of the record, or the beginning, middle or
    /// end of its name: "show" serves goShowList as well. "is" stands for the first field that is a number, text or member.
    /// </summary>
    public void AddRecord(XElement element, object record)
    {
        var type = record.GetType();
        var plan = FieldPlan.Of(type);
        foreach (var attribute in element.Attributes().Where(a => a.Name.LocalName is not ("of" or "scope")))
        {
            var word = attribute.Name.LocalName;
            var part = plan.Find(word)
                ?? (word == "is" ? plan.Fields.FirstOrDefault(f => f.Type.IsEnum || f.Type.IsPrimitive || f.Type == typeof(string)) : null)
                ?? plan.Fields.FirstOrDefault(f => f.Name.Contains(word, StringComparison.OrdinalIgnoreCase))
                ?? plan.Fields.FirstOrDefault(f => f.Name.Contains(word.Replace("grey", "gray"), StringComparison.OrdinalIgnoreCase))
                ?? throw new FormatException($"{type.Name} has no '{word}'");
            part.Set(record, Value(part.Type, attribute.Value, (binding as Component)?.Object ?? root));
        }
        Append(binding!, Plan!.Find(ListOf(element)!)!, type, record);
    }

    /// <summary>Cells of lists know their width and height; unless the file gave them, they are what the content needs.</summary>
    public void TellSize()
    {
        const float widest = 900;
        if (Plan?.Find("width") is not { } width
            || Plan.Find("height") is not { } height
            || width.Type != typeof(int)
            || height.Type != typeof(int))
            return;
        var size = root.Get<Layout>()?.PreferredSize(widest) ?? root.Rect.Size;
        var wish = root.Get<LayoutItem>()?.Preferred ?? new(-1);
        Tell(width, wish.X >= 0 ? wish.X : size.X);
        Tell(height, wish.Y >= 0 ? wish.Y : size.Y);

        void Tell(PlannedField field, float value)
        {
            if (field.Get(binding!) is 0)
                field.Set(binding!, Math.Max(1, (int)MathF.Ceiling(value)));
        }
    }

    static string? ListOf(XElement element) => element.Get("of")?.Split('.')[^1];

    public static void Append(object owner, PlannedField field, Type item, object value)
    {
        if (field.Type.IsArray)
        {
            var old = (Array?)field.Get(owner);
            var grown = Array.CreateInstance(item, (old?.Length ?? 0) + 1);
            old?.CopyTo(grown, 0);
            grown.SetValue(value, grown.Length - 1);
            field.Set(owner, grown);
            return;
        }
        if (field.Get(owner) is not IList list)
        {
            list = (IList)Activator.CreateInstance(field.Type)!;
            field.Set(owner, list);
        }
        list.Add(value);
    }

    /// <summary>The object itself or what it has of the type, else what lies below has.</summary>
    static object? Fit(SceneObject node, Type type)
    {
        if (type == typeof(SceneObject))
            return node;
        if (type.IsInstanceOfType(node.Transform))
            return node.Transform;
        foreach (var behaviour in node.Behaviours)
            if (type.IsInstanceOfType(behaviour))
                return behaviour;
        foreach (var child in node.Transform.Children)
            if (Fit(child.Object, type) is { } found)
                return found;
        return null;
    }
}
