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
        return _roots[layer] = root;
    }
}
