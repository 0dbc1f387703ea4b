using System.Numerics;

namespace Client.Actors;

public enum AdditionLifeType
{
    /// <summary>Lives on its own, also after the creature.</summary>
    INSTANCE,
    /// <summary>Belongs to the creature.</summary>
    CHILD,
}

public enum AdditionPositionType
{
    /// <summary>Stays where it was made.</summary>
    WORLD,
    /// <summary>Follows the part of the creature at which it was made.</summary>
    PARENT,
}

public enum AdditionTimeType
{
    INFINATE,
    /// <summary>Ends after its time.</summary>
    TIMER,
}

/// <summary>Describes what can be attached to a creature, and where.</summary>
public abstract class _AKVSOBasicAdditionObjInfo : Asset
{
    /// <summary>By this name it is removed again.</summary>
    public string objName = "";

    public _AKVSOBaseCreatureChildObjInfo? parentObjInfo;
    public AdditionLifeType additionLifeType;
    public AdditionPositionType additionPositionType;
    public AdditionTimeType additionTimeType = AdditionTimeType.TIMER;

    /// <summary>In seconds.</summary>
    public float playTime;

    /// <summary>In the parent's space.</summary>
    public Vector3 relatePos;

    /// <summary>In degrees, in its own space.</summary>
    public Vector3 rotateEuler;

    /// <summary>Makes it at the parent's place but below nothing. Null without a template.</summary>
    public SceneObject? createObj(ICreature? creatureControl, Transform? parentObj)
    {
        if (_getResGameObject(creatureControl)?.Make(null) is not { } made)
            return null;
        var place = made.Transform;
        place.Position = parentObj?.TransformPoint(relatePos) ?? relatePos;
        place.Rotation = (parentObj?.Rotation ?? Quaternion.Identity) * Angles.FromEuler(rotateEuler);
        if (creatureControl != null)
            place.LocalScale *= creatureControl.scaleSize;
        made.Active = true;
        _onCreateObj();
        return made;
    }

    /// <summary>Removes all that were made from this from the creature.</summary>
    public void removeObj(KVCreatureAdditionObjMgr parentMgr) => parentMgr.removeChildAdditionObj(this);

    public void discardObj(SceneObject obj)
    {
        obj.Destroy();
        _onDiscardObj();
    }

    protected abstract Template? _getResGameObject(ICreature? creatureControl);
    protected virtual void _onCreateObj() { }
    protected virtual void _onDiscardObj() { }
}

/// <summary>
/// Becomes part of the creature's mesh. Its figures hang below the template's root: they are switched off once they
/// are in the mesh, and the root has to go on for its time to pass.
/// </summary>
public abstract class _AKVSOBasicAdditionMeshObjInfo : _AKVSOBasicAdditionObjInfo
{
    public bool initActive = true;
}

/// <summary>Keeps its own figures, which move on the creature's bones.</summary>
public abstract class _AKVSOBasicAdditionLinkBonesObjInfo : _AKVSOBasicAdditionObjInfo;

public sealed class KVSOAdditionObjInfo : _AKVSOBasicAdditionObjInfo
{
    public Template? additionObj;

    protected override Template? _getResGameObject(ICreature? creatureControl) => additionObj;
}

public sealed class KVSOAdditionMeshObjInfo : _AKVSOBasicAdditionMeshObjInfo
{
    public Template? additionObj;

    protected override Template? _getResGameObject(ICreature? creatureControl) => additionObj;
}

public sealed class KVSOAdditionLinkBonesObjInfo : _AKVSOBasicAdditionLinkBonesObjInfo
{
    public Template? additionObj;

    protected override Template? _getResGameObject(ICreature? creatureControl) => additionObj;
}
