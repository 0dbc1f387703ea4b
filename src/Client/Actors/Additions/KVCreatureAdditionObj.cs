/*
 * Wraps a scene object that was made from an info and ends it in two steps: discard first takes it
 * out of its owner's lists, then destroys the object through the info. The plain class is kept by
 * KVStaticAdditionObjMgr, the child classes by their creature's manager, which may also call
 * _removeGameObject alone once it has taken them out itself. Mesh parts also ask for a new
 * creature mesh when their active state changes.
 */
namespace Client.Actors;

/// <summary>Something that was attached to a creature, or made beside one.</summary>
public class KVCreatureAdditionObj(_AKVSOBasicAdditionObjInfo info, SceneObject obj)
{
    /// <summary>Null once it is destroyed.</summary>
    public SceneObject? go { get; private set; } = obj;

    public string tag => info.objName;

    public virtual bool active
    {
        get => go.Exists() && go.Active;
        set
        {
            if (!go.Exists() || go.Active == value)
                return;
            go.Active = value;
            _onActiveChg(value);
        }
    }

    /// <summary>Ends it.</summary>
    public void discard()
    {
        // Leaving has to come first: the manager asks a mesh part whether it is active, and that
        // is false once go is null, so the mesh would not be rebuilt.
        _unregFromParent();
        _removeGameObject();
    }

    internal void _removeGameObject()
    {
        var old = go;
        // Cleared before the object is destroyed, so a second call finds null and discardObj isn't
        // run again.
        go = null;
        if (old.Exists())
            info.discardObj(old);
    }

    protected virtual void _unregFromParent() => KVStaticAdditionObjMgr.instance._unregAdditionObj(this);
    protected virtual void _onActiveChg(bool active) { }
}

/// <summary>Belongs to a creature.</summary>
public class KVCreatureChildAdditionObj(KVCreatureAdditionObjMgr parent, _AKVSOBasicAdditionObjInfo info, SceneObject obj)
    : KVCreatureAdditionObj(info, obj)
{
    /// <summary>Null once it has left.</summary>
    public KVCreatureAdditionObjMgr? parentMgrObj { get; private set; } = parent;

    protected override void _unregFromParent()
    {
        var parent = parentMgrObj;
        // Cleared before the call, so a second discard no longer reaches the manager.
        parentMgrObj = null;
        parent?._unregChildAdditionObj(this);
    }
}

/// <summary>Moves on the creature's bones.</summary>
public sealed class KVCreatureChildAdditionLinkBoneObj(KVCreatureAdditionObjMgr parent, _AKVSOBasicAdditionObjInfo info, SceneObject obj)
    : KVCreatureChildAdditionObj(parent, info, obj);

/// <summary>Is seen as part of the creature's mesh.</summary>
public sealed class KVCreatureChildAdditionMeshObj(KVCreatureAdditionObjMgr parent, _AKVSOBasicAdditionMeshObjInfo info, SceneObject obj)
    : KVCreatureChildAdditionObj(parent, info, obj)
{
    readonly List<Figure> _figures = obj.GetInChildren<Figure>(includeInactive: true);
    /// <summary>
    /// Kept apart from the object's own state: createObj switches the object on even if initActive
    /// is false, and combine goes by this value.
    /// </summary>
    bool _isActive = info.initActive;

    /// <summary>The one whose mesh it is part of.</summary>
    public KVCreatureAdditionObjMgr parentMeshMgr { get; } = parent;

    public IReadOnlyList<Figure> renderList => _figures;

    public override bool active
    {
        get => go.Exists() && _isActive;
        set
        {
            if (!go.Exists() || _isActive == value)
                return;
            _isActive = value;
            go.Active = value;
            _onActiveChg(value);
        }
    }

    public void clearRenderList() => _figures.Clear();

    protected override void _onActiveChg(bool active)
    {
        // After clearRenderList the part has left the mesh, and a change no longer asks for a
        // rebuild.
        if (_figures.Count > 0)
            KVCreatureMeshCombineMgr.instance.addNeedCombineMgr(parentMeshMgr);
    }
}
