using System.Xml.Linq;

namespace Engine;

/// <summary>
/// Assets that refer to each other, as authored. An element with a capital is an asset of that kind, and its attributes are
/// its fields; others name it by its "id". Inside another it goes to the first field that can hold it. An element in lower
/// case is a record for the field of that name. What is wrong is reported and left out.
/// </summary>
public abstract class AssetFile
{
    const string Id = "id";

    readonly Dictionary<string, Asset> _assets = [];
    readonly Action<Origin, string> _report;

    protected AssetFile(Action<Origin, string> report) => _report = report;

    /// <summary>All that a file may make.</summary>
    protected abstract IReadOnlyList<Type> Kinds { get; }

    /// <summary>Null if there is none of that kind.</summary>
    public T? Find<T>(string id) where T : Asset => _assets.GetValueOrDefault(id) as T;

    /// <summary>The attributes of the root are the fields of the file itself.</summary>
    /// <exception cref="FormatException">It is no markup.</exception>
    protected void Read(string text, string file)
    {
        var root = Markup.Parse(text, file);
        SetAttributes(this, root);
        var made = new List<(Asset, XElement)>();
        foreach (var element in root.Elements())
            Try(element, () => made.Add((Make(element), element)));
        foreach (var (asset, element) in made)
            Fill(asset, element);
    }

    /// <summary>What a word that is no id stands for in a field of that type; null for nothing.</summary>
    protected abstract Asset? Imply(Type type, string word);

    /// <exception cref="FormatException">It can't be used as it is.</exception>
    protected abstract void Check(object made);

    Asset Make(XElement element)
    {
        var kind = Kinds.FirstOrDefault(kind => kind.Name == element.Name.LocalName)
            ?? throw new FormatException($"there is no kind '{element.Name}'");
        var asset = (Asset)Activator.CreateInstance(kind)!;
        if (element.Get(Id) is not { } id)
            return asset;
        typeof(Asset).GetProperty(nameof(Asset.Name))!.SetValue(asset, id);
        return _assets.TryAdd(id, asset) ? asset : throw new FormatException($"'{id}' stands twice");
    }

    void Fill(object owner, XElement element)
    {
        SetAttributes(owner, element);
        foreach (var child in element.Elements())
            Try(child, () =>
            {
                var asset = char.IsUpper(child.Name.LocalName[0]) ? Make(child) : null;
                var field = asset == null ? FieldOf(owner, child.Name)
                    : FieldPlan.Of(owner.GetType()).Fields.FirstOrDefault(field => ItemOf(field).IsInstanceOfType(asset))
                    ?? throw new FormatException($"{owner.GetType().Name} holds no {child.Name}");
                var item = asset ?? NewRecord(field);
                Fill(item, child);
                Put(owner, field, item);
            });
        Try(element, () => Check(owner));
    }

    void SetAttributes(object owner, XElement element)
    {
        foreach (var attribute in element.Attributes().Where(static attribute => attribute.Name != Id))
            Try(element, () =>
            {
                var field = FieldOf(owner, attribute.Name);
                if (!ItemOf(field).IsSubclassOf(typeof(Asset)))
                    field.Set(owner, SpaceValues.Parse(field.Type, attribute.Value));
                else
                    foreach (var word in element.Words(attribute.Name.LocalName))
                        Try(element, () => Put(owner, field, Resolve(ItemOf(field), word)));
            });
    }

    object Resolve(Type type, string word)
    {
        if (word.AsSpan().ContainsAny('#', '/'))
            return SpaceValues.Parse(type, word)!;
        if (_assets.TryGetValue(word, out var known) && type.IsInstanceOfType(known))
            return known;
        var implied = Imply(type, word) ?? throw new FormatException($"there is no {type.Name} '{word}'");
        Check(implied);
        return implied;
    }

    static object NewRecord(PlannedField field) =>
        ItemOf(field) is { IsClass: true } type && !type.IsSubclassOf(typeof(Asset)) && type.GetConstructor([]) is { } make
            ? make.Invoke(null) : throw new FormatException($"'{field.Name}' holds no records");

    static void Put(object owner, PlannedField field, object item)
    {
        if (ItemOf(field) == field.Type)
            field.Set(owner, item);
        else
            BindingScope.Append(owner, field, ItemOf(field), item);
    }

    static Type ItemOf(PlannedField field) => Expander.Element(field.Type)!;

    static PlannedField FieldOf(object owner, XName name) =>
        FieldPlan.Of(owner.GetType()).Find(name.LocalName) ?? throw new FormatException($"{owner.GetType().Name} has no '{name}'");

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
