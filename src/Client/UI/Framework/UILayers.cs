namespace Client.UI;

/// <summary>The objects under which the windows of each layer stand, the latest one in front.</summary>
public sealed class UILayers : PTBSingleton<UILayers>
{
    readonly Dictionary<EKVUIWndLayer, SceneObject> _roots = [];

    public SceneObject Root(EKVUIWndLayer layer)
    {
        if (_roots.GetValueOrDefault(layer) is { } known && known.Exists())
            return known;
        var root = new SceneObject($"{layer}", UIRoot.Current.Object);
        root.Rect.Stretch();
        root.Add<Canvas>().SortingLayer = (int)layer;
        if (layer == EKVUIWndLayer.GAME_WORLD_UI)
            root.Add<GroundHandle>();
        return _roots[layer] = root;
    }

    /// <summary>What is on its way out has gone, and gives back what it shows.</summary>
    public void DropLeaving()
    {
        foreach (var root in _roots.Values)
            foreach (var window in root.Exists() ? root.Transform.Children.ToArray() : [])
                if (window.Object.Get<HitArea>() is { Enabled: false })
                    window.Object.Active = false;
    }

    /// <summary>
    /// Puts a window in front of those beside it that are seen, with room between them: what is in a window may stand a
    /// little before or behind the rest of it by the order of a canvas of its own.
    /// </summary>
    /// <param name="addition">A negative one puts it that far behind the foremost.</param>
    public static void Raise(SceneObject window, int addition)
    {
        var top = 0;
        foreach (var other in window.Transform.Parent?.Children ?? [])
            if (other != window.Transform && other.Object.Active && other.Object.Get<Canvas>() is { } canvas)
                top = Math.Max(top, canvas.SortingOrder);
        window.AddMissingComponent<Canvas>().SortingOrder = top + addition;
        window.Transform.SetAsLastSibling();
    }
}
