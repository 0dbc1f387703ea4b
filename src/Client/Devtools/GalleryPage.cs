namespace Client.Devtools;

/// <summary>A window that the gallery can show: a template of a bundle, or a binding that has no template yet.</summary>
public sealed record GalleryPage(string Bundle, string Name)
{
    /// <summary>The samples of all kinds of windows and controls.</summary>
    const string Samples = "gui/gallery.qpk";

    /// <summary>The samples first, then all others by name.</summary>
    /// <param name="part">What the name must hold.</param>
    public static IReadOnlyList<GalleryPage> Find(string part = "") =>
        [.. Packed().Concat(BindingTypes.Current.Templates.Select(static declared => new GalleryPage(declared.Bundle, declared.Template)))
            .Distinct()
            .Where(page => page.Name.Contains(part, StringComparison.OrdinalIgnoreCase))
            .OrderBy(static page => page.Bundle != Samples).ThenBy(static page => page.Bundle, StringComparer.Ordinal).ThenBy(static page => page.Name, StringComparer.Ordinal)];

    /// <summary>Shows the window with sample data, as the last of the canvas.</summary>
    public SceneObject Open()
    {
        var template = WindowTemplate.Find(Bundle, Name);
        template.Retain();
        var window = template.Make(UIRoot.Current.Object);
        template.Release();
        GallerySamples.Fill(window);
        window.Active = true;
        window.Get<ClipPlayer>()?.Play("show");
        return window;
    }

    static IEnumerable<GalleryPage> Packed() =>
        from domain in Directory.Exists(PackagedFiles.Root) ? Directory.GetDirectories(PackagedFiles.Root) : []
        let gui = Path.Combine(domain, "gui")
        where Directory.Exists(gui)
        from file in Directory.GetFiles(gui, "*.qpk")
        let bundle = Engine.Bundle.Find("gui/" + Path.GetFileName(file))
        where bundle != null
        from name in bundle.Names
        where bundle.TypeOf(name) == "template"
        select new GalleryPage(bundle.Path, name);
}
