/*
 * Makes attachments from their infos and keeps those that belong to the creature in _children;
 * mesh parts are also in _meshChildren, and those that move on the bones wait in _unlinked. Meshes
 * and bones aren't touched at once: the manager enters itself at KVCreatureMeshCombineMgr, which
 * later calls combine or linkBones. Single attachments leave through their own discard or the
 * removal methods here, and both ways pass _onRemoveChildAdditionObj; Clear empties the lists
 * itself. After discard there is no creature, so a request that still waits does nothing.
 */
namespace Client.Actors;

/// <summary>Attaches things to one creature: effects, what it holds, and parts of its body.</summary>
public class KVCreatureAdditionObjMgr
{
    readonly List<KVCreatureChildAdditionObj> _children = [];
    readonly List<KVCreatureChildAdditionMeshObj> _meshChildren = [];
    readonly List<KVCreatureChildAdditionLinkBoneObj> _unlinked = [];

    // The creature's skeleton. Its own figure isn't among them: that one shows the mesh of all parts.
    readonly List<Figure> _basicFigures;
    ICreature? _creature;

    public KVCreatureAdditionObjMgr(ICreature creatureControl)
    {
        _creature = creatureControl;
        // Gathered once, so figures attached later don't count as part of the skeleton.
        _basicFigures = creatureControl.Object.GetInChildren<Figure>(includeInactive: true)
            .FindAll(figure => figure.Object != creatureControl.Object);
    }

    public IReadOnlyList<KVCreatureChildAdditionObj> additionObjList => _children;

    /// <summary>Null once the creature is gone.</summary>
    public ICreature? getCreatureControl() => _creature != null && _creature.Object.Exists() ? _creature : null;

    /// <summary>Null if there is no template, or nothing at the creature to place it at.</summary>
    public KVCreatureAdditionObj? addAdditionObj(_AKVSOBasicAdditionObjInfo? info)
    {
        // The place is looked up before the object is made, so a missing place leaves no object
        // behind in the scene.
        if (info == null || getCreatureControl() is not { } creature || info.parentObjInfo?.getCreatureChildObj(creature) is not { } parent
            || info.createObj(creature, parent) is not { } made)
            return null;
        if (info.additionPositionType == AdditionPositionType.PARENT)
            made.Transform.SetParent(parent);
        switch (info.additionLifeType)
        {
            case AdditionLifeType.CHILD:
                var child = _regChildAdditionObj(info, made);
                // A child is timed only as TIMER, and with a playTime of 0 it ends at the timer's
                // first update. An INSTANCE is timed by KVStaticAdditionObjMgr whenever playTime
                // is above 0, whatever its additionTimeType.
                if (info.additionTimeType == AdditionTimeType.TIMER)
                    KVAdditionObjTimer.Add(child, info.playTime);
                return child;
            case AdditionLifeType.INSTANCE:
                return KVStaticAdditionObjMgr.instance._regChildAdditionObj(info, made);
            default:
                return null;
        }
    }

    public virtual KVCreatureChildAdditionObj _regChildAdditionObj(_AKVSOBasicAdditionObjInfo info, SceneObject obj)
    {
        // The class of the info decides the class of the attachment and the lists it enters.
        switch (info)
        {
            case _AKVSOBasicAdditionMeshObjInfo meshInfo:
                var part = new KVCreatureChildAdditionMeshObj(this, meshInfo, obj);
                _children.Add(part);
                _meshChildren.Add(part);
                // A part with initActive false is only listed; setting active to true later asks
                // for the rebuild.
                if (part.active)
                    KVCreatureMeshCombineMgr.instance.addNeedCombineMgr(this);
                return part;
            case _AKVSOBasicAdditionLinkBonesObjInfo:
                var linked = new KVCreatureChildAdditionLinkBoneObj(this, info, obj);
                _children.Add(linked);
                _unlinked.Add(linked);
                KVCreatureMeshCombineMgr.instance.addNeedLinkBoneMgr(this);
                return linked;
            default:
                var child = new KVCreatureChildAdditionObj(this, info, obj);
                _children.Add(child);
                return child;
        }
    }

    /// <summary>Takes it off the creature but leaves its object.</summary>
    public virtual void _unregChildAdditionObj(KVCreatureChildAdditionObj obj)
    {
        // Reached from the attachment's own discard, which destroys the object afterwards.
        _children.Remove(obj);
        _onRemoveChildAdditionObj(obj);
    }

    public void removeChildAdditionObj(KVCreatureAdditionObj? obj)
    {
        // What isn't in _children is left alone: something already removed, another creature's
        // attachment, or one that KVStaticAdditionObjMgr keeps.
        if (obj is not KVCreatureChildAdditionObj child || !_children.Remove(child))
            return;
        // Must run while the object still exists, as part.active decides whether a rebuild is
        // asked for.
        _onRemoveChildAdditionObj(child);
        child._removeGameObject();
    }

    /// <summary>Removes all of the same name.</summary>
    public void removeChildAdditionObj(_AKVSOBasicAdditionObjInfo? info)
    {
        // An empty name removes nothing; otherwise all attachments without a name would go
        // together.
        if (info == null || info.objName.Length == 0)
            return;
        // FindAll returns a new list, so the loop may take items out of _children.
        foreach (var child in _children.FindAll(child => child.tag == info.objName))
            removeChildAdditionObj(child);
    }

    public virtual void removeAllAdditionObj()
    {
        Clear();
        // Clear asks for no rebuild, and without this request the creature would go on showing the
        // old mesh.
        KVCreatureMeshCombineMgr.instance.addNeedCombineMgr(this);
    }

    /// <summary>To be called when the creature ends.</summary>
    public void discard()
    {
        Clear();
        _basicFigures.Clear();
        _creature = null;
    }

    /// <summary>Shows the mesh of all active parts, or nothing if there are no parts.</summary>
    public void combine()
    {
        if (getCreatureControl() is not { } creature)
            return;
        // Inactive parts count here too: with two parts, both inactive, an empty list is combined
        // and the figure stays enabled. Only with no parts is combining skipped and the figure
        // disabled.
        if (_meshChildren.Count > 0)
            KVLoomCommon.combineSkinnedMesh(creature.Object.Transform, _basicFigures,
                [.. _meshChildren.Where(static part => part.active).SelectMany(static part => part.renderList)]);
        if (creature.Object.Get<Figure>() is { } whole)
            whole.Enabled = _meshChildren.Count > 0;
    }

    /// <summary>Lets what was attached since the last time move on the creature's bones.</summary>
    public void linkBones()
    {
        if (getCreatureControl() == null || _unlinked.Count == 0)
            return;
        // A linked attachment that was removed before this call is still in _unlinked, because
        // only mesh parts are taken out of their second list; its go is null then, and it is
        // passed over.
        List<Figure> figures =
        [
            .. _unlinked
                .Where(static child => child.go.Exists())
                .SelectMany(static child => child.go!.GetInChildren<Figure>(includeInactive: true)),
        ];
        _unlinked.Clear();
        KVLoomCommon.linkSkinnedMeshBones(_basicFigures, figures);
    }

    void _onRemoveChildAdditionObj(KVCreatureChildAdditionObj obj)
    {
        if (obj is not KVCreatureChildAdditionMeshObj part || !_meshChildren.Remove(part))
            return;
        if (part.active)
            KVCreatureMeshCombineMgr.instance.addNeedCombineMgr(this);
        part.clearRenderList();
    }

    void Clear()
    {
        // The copy keeps the attachments reachable after the lists are emptied. _removeGameObject
        // is called instead of discard, so they don't each come back to unregister.
        KVCreatureChildAdditionObj[] all = [.. _children];
        _children.Clear();
        _meshChildren.Clear();
        _unlinked.Clear();
        foreach (var child in all)
            child._removeGameObject();
    }
}
