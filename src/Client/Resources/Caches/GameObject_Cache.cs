/*
 * Makes copies of one template under a common parent and parks them there again when they come
 * back. The template is held from _onInit until _discard, so that further copies can be made in
 * between.
 */
using System.Numerics;

namespace Client.Resources;

/// <summary>Copies of a template. Those not in use wait, switched off, under a parent.</summary>
public sealed class GameObject_Cache(BasicResIndexInfo index, SceneObject parent, int minCacheCount, int maxCacheCount)
    : _AKVCacheController<SceneObject, Template>(minCacheCount, maxCacheCount)
{
    Template? _held;

    protected override string _warningTxt => $"GameObject<{index.mainId}_{index.subId}>";

    protected override SceneObject? _createItem(Template? template) => template?.Make(parent);
    protected override void _resetItem(SceneObject item) => Park(item, parent);
    protected override void _discardItem(SceneObject item) => item.Destroy();

    protected override void _onInit(Template? template)
    {
        _held = template;
        // Paired with the Release in _discard, which also clears the field so that a second call
        // releases nothing.
        template?.Retain();
    }

    protected override void _discard()
    {
        _held?.Release();
        _held = null;
    }

    internal static void Park(SceneObject item, SceneObject parent)
    {
        // An item may have been destroyed while it was out; its transform mustn't be touched then.
        if (!item.Exists())
            return;
        item.Active = false;
        item.Transform.SetParent(parent.Transform, keepWorld: false);
        item.Transform.LocalPosition = Vector3.Zero;
    }
}
