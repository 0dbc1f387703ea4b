/*
 * Lends the 3D objects of a roll from one auto-loading pool. createPrefab returns its
 * ConsortPrefabInfo without waiting for the load, and the callback fills it in, so a holder keeps
 * the info and not the object. Whoever takes one gives it back through pushPrefab, even while it
 * is still loading.
 */
using System.Numerics;

namespace Client.Features.Consorts;

/// <summary>One place of a roll.</summary>
public interface IRollInfo
{
    long id { get; }
    CommonAssetPathInfo assetPath { get; }
}

public sealed class ConsortRollInfo(ConsortInfo consort) : IRollInfo
{
    public long id => consort.id;
    public CommonAssetPathInfo assetPath => consort.consortRefObj.bg_prefab;
}

/// <summary>An object that may still be on its way.</summary>
public sealed class ConsortPrefabInfo
{
    public string? key { get; private set; }
    public SceneObject? go { get; private set; }

    internal bool IsGivenBack { get; set; }

    public void setinfo(string? assetKey, SceneObject? made)
    {
        key = assetKey;
        go = made;
    }
}

/// <summary>The pool of what a roll shows.</summary>
public sealed class ConsortRollObjectMgr : PTBSingleton<ConsortRollObjectMgr>
{
    GameObject_CacheMgrAutoLoad? _pool;

    public ConsortPrefabInfo createPrefab(CommonAssetPathInfo assetPath, SceneObject parent, Vector3 startPos)
    {
        var info = new ConsortPrefabInfo();
        (_pool ??= new("ConsortRool", EMemoryResType.NONE)).popItem(assetPath, (key, made) =>
        {
            info.setinfo(key, made);
            if (made == null)
                Log.Error("_obj加载失败 " + key);
            else if (info.IsGivenBack || !parent.Exists())
                pushPrefab(info);
            else
            {
                made.Transform.SetParent(parent.Transform, keepWorld: false);
                made.Transform.LocalPosition = startPos;
                made.Transform.LocalRotation = Quaternion.Identity;
                made.Active = true;
            }
        });
        return info;
    }

    /// <summary>
    /// An info that is still loading has no key or object, so only the mark is set; when the load
    /// ends, the callback sees the mark and calls here again to pool the object. The info is
    /// cleared at the end, so returning it twice pools nothing more.
    /// </summary>
    public void pushPrefab(ConsortPrefabInfo info)
    {
        info.IsGivenBack = true;
        if (info is { key: { } key, go: { } made })
            _pool?.pushBackItem(key, made);
        info.setinfo(null, null);
    }

    /// <summary>
    /// Pending loads are cancelled before the pool goes, and the next createPrefab makes a new
    /// pool.
    /// </summary>
    public void discardAll()
    {
        _pool?.cancelAll();
        _pool?.discard();
        _pool = null;
    }
}
