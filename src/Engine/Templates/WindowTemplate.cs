using System.Text;
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// A template as it is authored, or one that is laid out from its binding alone. The binding's type comes from
/// <see cref="BindingTypes"/>; without one the names in the file are just names of nodes.
/// </summary>
public sealed class WindowTemplate : Template
{
    readonly XElement _source;
    XElement? _expanded;

    public WindowTemplate(string bundle, string name, string text, string file)
    {
        Bundle = bundle;
        Name = name;
        _source = Markup.Parse(text, file);
        if (_source.Attribute("title") == null)
            _source.SetAttributeValue("title", Title(name));
    }

    /// <summary>The path of its bundle.</summary>
    public string Bundle { get; }

    /// <summary>The binding that the file itself names, as those do that no class of the game knows of.</summary>
    public Type? NamedBinding => Expander.NamedBinding(_source);

    /// <summary>What is wrong in the file, known after the first <see cref="Make"/>.</summary>
    public IReadOnlyList<(Origin Origin, string Text)> Faults { get; private set; } = [];

    /// <summary>The template of a bundle; where it lacks one, a layout of the kind for the binding alone.</summary>
    /// <param name="kind">The part that is its frame: "dialog", "page" ...</param>
    public static Template Find(string bundle, string name, string kind = "dialog") =>
        Engine.Bundle.Find<Template>(bundle, name) ?? new WindowTemplate(bundle, name, $"<{kind}/>", name);

    public override SceneObject Make(SceneObject? parent) => Make(parent, out _);

    /// <param name="made">The nodes with the places where they were written.</param>
    public SceneObject Make(SceneObject? parent, out IReadOnlyList<(Origin Origin, SceneObject Node)> made)
    {
        var faults = new List<(Origin, string)>();
        var type = NamedBinding ?? BindingTypes.Current.Find(Bundle, Name);
        _expanded ??= new Expander(PartLibrary.Current, Report).Expand(_source, type);
        var builder = new TemplateBuilder(Report);
        var root = builder.Build(_expanded, Name, parent, type);
        if (faults.Count > 0 && Faults.Count == 0)
            Faults = faults;
        made = [.. builder.Made];
        return root;

        void Report(Origin origin, string text)
        {
            faults.Add((origin, text));
            if (Faults.Count == 0)
                Log.Warning($"{origin}: {text}");
        }
    }

    /// <summary>Without a title of its own a window is called by the words of its name.</summary>
    static string Title(string name)
    {
        var words = name.Split('_', StringSplitOptions.RemoveEmptyEntries);
        return Texts.Words
            + string.Join(
                '_',
                words.Where(word => word is not ("win" or "dev" or "info" or "list" or "main" or "new")).DefaultIfEmpty(words[^1]).Take(3));
    }

    internal static Func<Asset> Read(ObjectData data)
    {
        var template = new WindowTemplate(
            data.Bundle,
            data.Name,
            Encoding.UTF8.GetString(data.Bytes()),
            data.Values.GetValueOrDefault("source", data.Name));
        return () => template;
    }
}
