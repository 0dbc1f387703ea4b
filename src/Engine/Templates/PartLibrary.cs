using System.Xml.Linq;

namespace Engine;

/// <summary>
/// Pieces of templates that are written once: the kinds of windows, and the widgets that many bindings share. A piece
/// is used by its name as an element, or because a field has a binding type that it is "for".
/// </summary>
public sealed class PartLibrary
{
    /// <summary>Its objects are the files, by their paths.</summary>
    public const string BundlePath = "ui/parts.qpk";

    static readonly Static<PartLibrary> s_current = new(Load);

    readonly Dictionary<string, XElement> _byName = [], _byType = [];

    public static PartLibrary Current => s_current.Value;

    /// <summary>Adds what a file holds: one part, named as the file.</summary>
    public void Add(string file, string text) => Add(file, Markup.Parse(text, file));

    void Add(string file, XElement part)
    {
        if (part.Elements().Count() != 1)
            throw new FormatException($"{file}: a part holds one element");
        _byName[Path.GetFileNameWithoutExtension(file)] = part;
        foreach (var type in part.Words("for"))
            _byType[type] = part;
    }

    static PartLibrary Load()
    {
        var library = new PartLibrary();
        if (Bundle.Find(BundlePath) is { } bundle)
        {
            var files = bundle.Names.ToArray();
            var parts = new XElement[files.Length];
            // The first window waits for all of them.
            Parallel.For(0, files.Length, i => parts[i] = Markup.Parse(bundle.Text(files[i])!, files[i]));
            for (var i = 0; i < files.Length; i++)
                library.Add(files[i], parts[i]);
        }
        return library;
    }

    internal XElement? Find(string name) => _byName.GetValueOrDefault(name);

    /// <summary>The part for a binding type or the nearest of its base types.</summary>
    internal XElement? Find(Type type)
    {
        for (var at = type; at != null && at != typeof(Binding); at = at.BaseType)
            if (_byType.TryGetValue(at.Name.Split('`')[0], out var part))
                return part;
        return null;
    }
}
