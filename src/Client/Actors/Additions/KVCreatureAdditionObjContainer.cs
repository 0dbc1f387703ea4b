namespace Client.Actors;

/// <summary>Owns some of a creature's attachments, as an action does, and takes them along when it ends.</summary>
public abstract class KVCreatureAdditionObjContainer(ICreature creature)
{
    readonly List<KVCreatureAdditionObj> _additions = [];

    /// <summary>Null once it has ended.</summary>
    public ICreature? creatureControl { get; protected set; } = creature;

    public KVCreatureAdditionObj? addAdditionObj(_AKVSOBasicAdditionObjInfo? info)
    {
        var addition = creatureControl?.additionObjMgr.addAdditionObj(info);
        if (addition != null && info!.additionLifeType == AdditionLifeType.CHILD)
            _additions.Add(addition);
        return addition;
    }

    /// <summary>Removes those of its own that have the same name.</summary>
    public void removeChildAdditionObj(_AKVSOBasicAdditionObjInfo? info)
    {
        if (info == null || info.objName.Length == 0)
            return;
        foreach (var addition in _additions.FindAll(addition => addition.tag == info.objName))
        {
            creatureControl?.additionObjMgr.removeChildAdditionObj(addition);
            _additions.Remove(addition);
        }
    }

    public void removeChildAdditionObj(KVCreatureAdditionObj? obj) => creatureControl?.additionObjMgr.removeChildAdditionObj(obj);

    public void removeAllAdditionObj()
    {
        foreach (var addition in _additions)
            creatureControl?.additionObjMgr.removeChildAdditionObj(addition);
        _additions.Clear();
    }
}
