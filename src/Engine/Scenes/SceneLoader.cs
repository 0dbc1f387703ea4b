namespace Engine;

/// <summary>Puts scenes of bundles into the world, beside those that are there. Each load makes a new one.</summary>
public static class SceneLoader
{
    /// <summary>Null if it isn't there or can't be read, which is logged.</summary>
    /// <param name="bundle">Its path, as in "scenes/gscene_1000.qpk".</param>
    public static Scene? Load(string bundle, string name) =>
        Find(Bundle.Find<ObjectTemplate>(bundle, name), bundle, name) is { } template ? Enter(template.Make(null)) : null;

    /// <summary>As <see cref="Load"/>, but over several frames.</summary>
    /// <param name="progress">From 0 to 1.</param>
    public static async Task<Scene?> LoadAsync(string bundle, string name, IProgress<float>? progress = null)
    {
        using var busy = World.Current.Main.Busy();
        progress?.Report(0);
        var found = Bundle.Find(bundle) is { } file ? await file.LoadAsync<ObjectTemplate>(name) : null;
        if (Find(found, bundle, name) is not { } template)
            return null;
        var root = await template.MakeAsync(progress);
        var scene = Enter(root);
        progress?.Report(1);
        return scene;
    }

    static ObjectTemplate? Find(ObjectTemplate? template, string bundle, string name)
    {
        if (template == null)
            Log.Error($"there is no scene {bundle}#{name}");
        return template;
    }

    static Scene Enter(SceneObject root)
    {
        var scene = root.Get<Scene>() ?? root.Add<Scene>();
        root.Active = true;
        return scene;
    }
}
