/*
 * Pools clones of a template's object, each known by its component T. The base class decides when
 * to make, reuse or destroy one, and the overrides here say how.
 */
namespace Client.Core;

/// <summary>Copies of a template's component. Its root object stays as long as the pool.</summary>
public sealed class CommonCacheController<T>(string rootGoName, int minCacheCount, int maxCacheCount)
    : _AKVCacheController<T, T>(minCacheCount, maxCacheCount) where T : Behaviour
{
    SceneObject? _root;

    protected override string _warningTxt => "CommonCacheController";

    protected override T? _createItem(T? template)
    {
        if (!_root.Exists())
            _root = new SceneObject(rootGoName);
        return template?.Object.Clone().Get<T>();
    }

    /// <summary>
    /// Also runs on a fresh clone, and popItem doesn't activate, so whoever takes an item must
    /// switch it on.
    /// </summary>
    protected override void _resetItem(T item)
    {
        if (item.Exists())
            item.Object.Active = false;
    }

    protected override void _discardItem(T item) => KVCommon.releaseGameObj(item);

    protected override void _discard()
    {
        _root?.Destroy();
        _root = null;
    }
}
