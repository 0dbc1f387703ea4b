namespace Engine;

/// <summary>Pictures by the short names that templates and tables use.</summary>
public static class Pictures
{
    /// <param name="name">
    /// Main and sub id as in "12_3", an object of a bundle as in "ui/theme.qpk#page0", or one of the theme's pictures.
    /// </param>
    public static T? Find<T>(string name) where T : Asset
    {
        if (name.Contains('#'))
            return ObjectEntry.Reference(name) is var (path, inner) ? Bundle.Find<T>(path, inner) : null;
        var split = name.IndexOf('_');
        if (split < 1 || !name.AsSpan(0, split).ContainsAnyInRange('0', '9'))
            return Bundle.Find<T>(Theme.BundlePath, name);
        return typeof(T) == typeof(Sprite)
            ? Bundle.Find<T>($"sprites/spt_{name[..split]}.qpk", "spt_" + name)
            : Bundle.Find<T>($"textures/tex_{name[..split]}.qpk", "tex_" + name);
    }
}
