namespace Engine;

/// <summary>Pictures by the short names that templates and tables use.</summary>
public static class Pictures
{
    /// <param name="name">
    /// Main and sub id as in "12_3", an object of a bundle as in "ui/theme.qpk#page0", or one of the theme's pictures.
    /// </param>
    public static T? Find<T>(string name)
        where T : Asset => Locate(typeof(T), name) is var (path, inner) ? Bundle.Find<T>(path, inner) : null;

    /// <summary>Its bundle, and what it is called there.</summary>
    internal static (string Path, string Name) Locate(Type type, string name)
    {
        if (name.Contains('#'))
            return ObjectEntry.Reference(name);
        var split = name.IndexOf('_');
        if (split < 1 || !name.AsSpan(0, split).ContainsAnyInRange('0', '9'))
            return (Theme.BundlePath, name);
        return type == typeof(Sprite)
            ? ($"sprites/spt_{name[..split]}.qpk", "spt_" + name)
            : ($"textures/tex_{name[..split]}.qpk", "tex_" + name);
    }
}
