using System.Xml.Linq;

namespace Engine;

/// <summary>
/// Turns a template as written into the plain elements that it means: parts are put in for their names, and the
/// binding's fields that nobody placed get elements of their own.
/// </summary>
/// <param name="report">Told what is wrong in the file.</param>
sealed class Expander(PartLibrary parts, Action<Origin, string> report)
{
    const int MostDepth = 40;

    int _depth;

    /// <param name="type">Of the binding on the element; null for none, then names are just names.</param>
    public XElement Expand(XElement element, Type? type)
    {
        if (++_depth > MostDepth)
            throw new FormatException($"{element.Origin()}: <{element.Name}> contains itself");
        var plan = type == null ? null : FieldPlan.Of(type);
        var whole = Unfold(element, plan, type, isWhole: true) ?? new XElement("node").From(element);
        var taken = TakenFields(whole, plan);
        TakeOffered(whole, plan, taken);
        if (plan != null)
            AddMissing(whole, plan, taken);
        ExpandInner(whole, plan);
        foreach (var entry in Own(whole).Where(IsRecord).ToList())
        {
            var record = RecordPlan(entry, plan);
            TakeOffered(entry, record, TakenFields(entry, record));
            ExpandInner(entry, record);
        }
        _depth--;
        return whole;
    }

    void ExpandInner(XElement whole, FieldPlan? plan)
    {
        foreach (var inner in Own(whole).Where(e => BindingOf(e, plan) != null).ToList())
            inner.ReplaceWith(Expand(inner, BindingOf(inner, plan)));
    }

    /// <summary>An entry of a list whose nodes are written inside it serve the fields of the record.</summary>
    static bool IsRecord(XElement element) => element.Name == "entry" && element.HasElements;

    static FieldPlan? RecordPlan(XElement entry, FieldPlan? plan) =>
        Element(plan?.Find(entry.Get("of") ?? "")?.Type) is { } type ? FieldPlan.Of(type) : null;

    /// <summary>The binding type of the field that the element serves, if it is one.</summary>
    static Type? BindingOf(XElement element, FieldPlan? plan) =>
        NamedBinding(element)
        ?? element.Words("id").Concat(element.Words("offers")).Select(name => Element(plan?.Find(name)?.Type)).FirstOrDefault(IsBinding);

    /// <summary>The binding that an element names itself, where no class of the game has a field for it.</summary>
    internal static Type? NamedBinding(XElement element) =>
        element.Get("binding") is { } name && ComponentTypes.Find(name) is var type && IsBinding(type) ? type : null;

    static bool IsBinding(Type? type) => type != null && type.IsSubclassOf(typeof(Binding));

    /// <summary>What a list holds, or the type itself.</summary>
    internal static Type? Element(Type? type)
    {
        if (type is { IsArray: true })
            return type.GetElementType();
        if (type is { IsGenericType: true } && type.GetGenericTypeDefinition() == typeof(List<>))
            return type.GetGenericArguments()[0];
        return type;
    }

    /// <summary>The elements below that belong to the same binding, and the roots of inner ones.</summary>
    static IEnumerable<XElement> Own(XElement element)
    {
        foreach (var child in element.Elements())
        {
            yield return child;
            if (child.Attribute("scope") == null)
                foreach (var inner in Own(child))
                    yield return inner;
        }
    }

    /// <summary>Puts the parts in for their names, down to where inner bindings begin.</summary>
    XElement? Unfold(XElement element, FieldPlan? plan, Type? type = null, bool isWhole = false)
    {
        for (var round = 0; FindPart(element, round == 0 ? type : null) is { } part; round++)
        {
            if (round > MostDepth)
                throw new FormatException($"{element.Origin()}: <{element.Name}> contains itself");
            if (element.HasElements && !part.Descendants("slot").Any())
                report(element.Origin(), $"<{element.Name}> has no place for what stands in it");
            if (Instantiate(part, element, isWhole && round == 0) is not { } made)
                return null;
            element = made;
        }
        if (IsRecord(element))
            return Adopt(element, plan);
        var copy = new XElement(element.Name, element.Attributes()).From(element);
        foreach (var child in element.Elements())
            copy.Add(Adopt(child, plan));
        return copy;
    }

    /// <summary>Unfolds an element, unless an inner binding begins there: that one's turn comes later.</summary>
    XElement? Adopt(XElement element, FieldPlan? plan)
    {
        if (IsRecord(element))
        {
            var entry = new XElement(element.Name, element.Attributes(), new XAttribute("scope", "")).From(element);
            foreach (var child in element.Elements())
                entry.Add(Adopt(child, RecordPlan(element, plan)));
            return entry;
        }
        if (BindingOf(element, plan) == null)
            return Unfold(element, plan);
        var inner = Copy(element);
        inner.SetAttributeValue("scope", "");
        return inner;
    }

    /// <summary>An inner binding looks as its type does, unless the file says what stands in it.</summary>
    XElement? FindPart(XElement element, Type? type)
    {
        var byName = parts.Find(element.Name.LocalName);
        var byType = type != null && element.Attribute("scope") != null && byName?.Attribute("instead") == null ? parts.Find(type) : null;
        return byType != null && (!element.HasElements || byType.Descendants("slot").Any()) ? byType : byName;
    }

    /// <summary>The part's element with the caller's attributes and children in their places.</summary>
    static XElement? Instantiate(XElement part, XElement caller, bool isWhole)
    {
        var used = new HashSet<string>();
        if (Fill(part.Elements().Single(), caller, used) is not { } made)
            return null;
        if (!isWhole)
            made.Descendants("rest").Where(rest => rest.Annotation<Mark>() != null).Remove();
        foreach (var attribute in caller.Attributes())
            if (!used.Contains(attribute.Name.LocalName))
                made.SetAttributeValue(attribute.Name, attribute.Value);
        return made.From(caller);
    }

    static XElement? Fill(XElement source, XElement caller, HashSet<string> used)
    {
        used.UnionWith($"{source.Get("if")} {source.Get("unless")}".Split(' '));
        if (source.Get("if") is { } condition && !condition.Split(' ').Any(name => !string.IsNullOrEmpty(caller.Get(name))))
            return null;
        if (source.Get("unless") is { } without && caller.Attribute(without) != null)
            return null;
        var made = new XElement(source.Name).From(caller);
        foreach (var attribute in source.Attributes().Where(a => a.Name.LocalName is not ("if" or "unless")))
            if (Substitute(attribute.Value, caller, used) is { } value)
                made.SetAttributeValue(attribute.Name, value);
        foreach (var child in source.Elements())
            if (child.Name.LocalName == "slot")
                FillSlot(made, child, caller, used);
            else
                made.Add(Fill(child, caller, used));
        return made;
    }

    /// <summary>Puts in the caller's children, or those of its element with the slot's name; else what stands in the slot.</summary>
    static void FillSlot(XElement made, XElement slot, XElement caller, HashSet<string> used)
    {
        var name = slot.Get("name");
        var given = name == null ? caller : caller.Element(name);
        var children = given?.Elements().Where(child => name != null || !Named(slot).Contains(child.Name.LocalName)).ToList() ?? [];
        if (children.Count > 0)
            made.Add(children.Select(Copy));
        else
            made.Add(slot.Elements().Select(child => Fill(child, caller, used)));
        if (name == null)
        {
            // Here go the fields that the file leaves out.
            var rest = new XElement("rest").From(caller);
            rest.AddAnnotation(new Mark());
            made.Add(rest);
        }
        else if (given != null)
            foreach (var attribute in given.Attributes())
                made.SetAttributeValue(attribute.Name, attribute.Value);
    }

    sealed class Mark;

    /// <summary>The children that other slots of the part take.</summary>
    static IEnumerable<string> Named(XElement slot) =>
        slot.Ancestors().Last().Descendants("slot").Select(other => other.Get("name")).OfType<string>();

    /// <summary>
    /// "{title}" becomes the caller's title, "{title:none}" has a value for when there is none; null drops the attribute.
    /// </summary>
    static string? Substitute(string value, XElement caller, HashSet<string> used)
    {
        for (var open = value.IndexOf('{'); open >= 0; open = value.IndexOf('{', open))
        {
            var close = value.IndexOf('}', open);
            var split = value[(open + 1)..close].Split(':', 2);
            used.Add(split[0]);
            var given = caller.Get(split[0]) ?? (split.Length > 1 ? split[1] : null);
            if (given == null)
                return null;
            value = value[..open] + given + value[(close + 1)..];
            open += given.Length;
        }
        return value;
    }

    static XElement Copy(XElement element)
    {
        var copy = new XElement(element.Name, element.Attributes()).From(element);
        foreach (var child in element.Elements())
            copy.Add(Copy(child));
        return copy;
    }

    HashSet<string> TakenFields(XElement whole, FieldPlan? plan)
    {
        var taken = new HashSet<string>(whole.Attributes().Select(a => a.Name.LocalName).Except(TemplateBuilder.Attributes));
        foreach (var element in Own(whole))
        {
            foreach (var name in element.Words("id"))
            {
                if (plan != null && plan.Find(name) == null)
                    report(element.Origin(), $"the binding has no field '{name}'");
                taken.Add(name);
            }
            foreach (var name in element.Words("of"))
                taken.Add(name);
        }
        return taken;
    }

    /// <summary>Parts offer nodes for fields that a binding may have, such as the close button; the others vanish.</summary>
    static void TakeOffered(XElement whole, FieldPlan? plan, HashSet<string> taken)
    {
        // A list takes all that is offered to it.
        var filled = new HashSet<string>();
        foreach (var element in Own(whole).Where(e => e.Attribute("offers") != null).ToList())
        {
            var names = element.Words("offers")
                .Where(name => plan?.Find(name) != null && (filled.Contains(name) || taken.Add(name)))
                .ToList();
            filled.UnionWith(names.Where(name => plan!.Find(name)!.Type is var type && Element(type) != type));
            if (names.Count == 0 && element.Attribute("keep") == null)
                element.Remove();
            element.SetAttributeValue("id", names.Count > 0 ? string.Join(' ', names) : null);
            element.SetAttributeValue("offers", null);
            element.SetAttributeValue("keep", null);
        }
    }

    void AddMissing(XElement whole, FieldPlan plan, HashSet<string> taken)
    {
        var rest = Own(whole).FirstOrDefault(e => e.Name == "rest");
        var hasContent = rest == null ? whole.HasElements : rest.ElementsBeforeSelf().Any();
        var missing = plan.Fields.Where(field => field.Name != nameof(Behaviour.Enabled) && !taken.Contains(field.Name));
        var placed = AutoLayout.Place(missing, isCell: whole.Get("auto") == "cell", hasContent)
            .Select(element => Adopt(element.From(whole), plan)!);
        if (whole.Get("auto") == "none")
        {
            // What the part doesn't show is there all the same, for code that writes to it.
            var unseen = new XElement(
                "node", new XAttribute("name", "unseen"), new XAttribute("hidden", ""), new XAttribute("at", "fill"), placed).From(whole);
            if (unseen.HasElements)
                whole.Add(unseen);
            return;
        }
        foreach (var element in placed.ToList())
            if (rest == null || element.Attribute("at") != null)
                whole.Add(element);
            else
                rest.AddBeforeSelf(element);
    }
}
