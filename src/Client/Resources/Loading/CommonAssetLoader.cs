/*
 * Gets a template from a bundle and keeps one copy of it under the parent while the base class
 * counts users, with onLoadComplete and onDiscard as the subclass's hooks.
 */
using System.Numerics;

namespace Client.Resources;

/// <summary>Puts a copy of a template under a parent.</summary>
public class CommonAssetLoader(CommonAssetPathInfo info, SceneObject parent) : _AKVBasicLoadObj
{
    public CommonAssetPathInfo assetInfo => info;

    /// <summary>The copy, while it is loaded; null after a failure.</summary>
    public SceneObject? ShowGO { get; private set; }

    public bool isSameAsset(CommonAssetPathInfo? other) => info == other;

    /// <summary>
    /// Called only when there is a copy, whereas onDiscard also follows a load that failed.
    /// </summary>
    protected virtual void onLoadComplete() { }
    protected virtual void onDiscard() { }

    protected sealed override void _loadOp() => GameResCore.instance.loadAsset(info.assetPath, (_, bundle) =>
    {
        if (bundle == null)
            Log.Error($"Load GUI Assset: {info.assetPath} res file load fail!");
        else if (bundle.load<Template>(info.wndObjName) is not { } template)
            Log.Error($"load res: {info.wndObjName} error!");
        else if (parent.Exists())
            Show(template.Make(parent));
        // Every branch ends here, even without a copy. If the users have left meanwhile, this
        // discards the copy at once, so ShowGO is null below and onLoadComplete is skipped.
        _setLoadDone();
        if (ShowGO != null)
            onLoadComplete();
    });

    protected sealed override void _discard()
    {
        ShowGO?.Destroy();
        ShowGO = null;
        onDiscard();
    }

    void Show(SceneObject made)
    {
        ShowGO = made;
        made.Transform.LocalPosition = Vector3.Zero;
        made.Transform.LocalScale = Vector3.One;
        made.Active = true;
    }
}
