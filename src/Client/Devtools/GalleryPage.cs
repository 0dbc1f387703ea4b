namespace Client.Devtools;

/// <summary>Something that the gallery can show.</summary>
/// <param name="open">Shows it and returns what takes it away again.</param>
/// <param name="space">The namespace of a window that is shown as the game opens it.</param>
public sealed class GalleryPage(string name, Func<Action> open, string space = "")
{
    /// <summary>The samples of all kinds of windows and controls.</summary>
    const string Samples = "gui/gallery.qpk";

    public string Name => name;

    /// <summary>It shows what the game would, and no stand-ins.</summary>
    public bool IsReal => space != "";

    public Action Open() => open();

    /// <summary>
    /// The samples, then all other templates with their layouts alone, then the windows as the game opens them, and at
    /// last those of the developers.
    /// </summary>
    /// <param name="part">What the name must hold, or else the namespace, such as Features.Arena; also several with commas.</param>
    public static IReadOnlyList<GalleryPage> Find(string part = "")
    {
        // Samples are rows of the tables.
        TableLoader.instance.LoadNow(GRefdataCoreMgr.instance);
        SamplePlayer.Make();
        var registry = Declared.Registry;
        var templates = Packed().Concat(BindingTypes.Current.Templates).Distinct()
            .OrderBy(static one => one.Bundle != Samples).ThenBy(static one => $"{one.Bundle}#{one.Template}", StringComparer.Ordinal)
            .Select(static one => new GalleryPage(one.Template, () => Open(one.Bundle, one.Template)));
        var samples = new Samples(registry);
        var nodes = registry.All<NodeSample>().OrderBy(static node => node.Name, StringComparer.Ordinal)
            .Select(node => new GalleryPage(node.Name, () => Open(node.Make(samples)), node.Space));
        return [.. templates.Concat(nodes).Append(new GalleryPage("developers_gui", GuiSample.Open)).Where(page => page.Is(part))];
    }

    bool Is(string part) => part.Split(',').Any(one => $"{space}.{name}".Contains(one, StringComparison.OrdinalIgnoreCase));

    static Action Open(string bundle, string name)
    {
        var template = WindowTemplate.Find(bundle, name);
        template.Retain();
        var window = template.Make(UIRoot.Current.Object);
        template.Release();
        GallerySamples.Fill(window);
        window.Active = true;
        window.Get<ClipPlayer>()?.Play("show");
        return window.Destroy;
    }

    static Action Open(_AZRUIQueueBaseNode node)
    {
        node.Open();
        return () => ZRGUIQueueMgr.instance.forceCloseNode(node);
    }

    static IEnumerable<(string Bundle, string Template)> Packed() =>
        from domain in Directory.Exists(PackagedFiles.Root) ? Directory.GetDirectories(PackagedFiles.Root) : []
        let gui = Path.Combine(domain, "gui")
        where Directory.Exists(gui)
        from file in Directory.GetFiles(gui, "*.qpk")
        let bundle = Bundle.Find("gui/" + Path.GetFileName(file))
        where bundle != null
        from name in bundle.Names
        where bundle.TypeOf(name) == "template"
        select (bundle.Path, name);
}
