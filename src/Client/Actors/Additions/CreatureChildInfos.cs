/*
 * Assets that lead from a creature to one of its transforms, either a bone found by name or the
 * creature's own root. Callers of the base type must be ready for null.
 */
namespace Client.Actors;

/// <summary>Names a part of a creature, where something is placed.</summary>
public abstract class _AKVSOBaseCreatureChildObjInfo : Asset
{
    public abstract Transform? getCreatureChildObj(ICreature creature);
}

public sealed class KVSOCreatureBoneObjInfo : _AKVSOBaseCreatureChildObjInfo
{
    public string boneObjName = "";

    public override Transform? getCreatureChildObj(ICreature creature)
    {
        // A missing bone manager and an unknown name end alike: an error is logged and null
        // returned.
        var bone = creature.getBoneMgr()?.getBone(boneObjName);
        if (bone == null)
            Log.Error("Can not find bone: " + boneObjName);
        return bone;
    }

    public override string ToString() => " Bone: " + boneObjName;
}

public sealed class KVSOCreatureRootObjInfo : _AKVSOBaseCreatureChildObjInfo
{
    public override Transform getCreatureChildObj(ICreature creature) => creature.Object.Transform;

    public override string ToString() => " Root";
}
