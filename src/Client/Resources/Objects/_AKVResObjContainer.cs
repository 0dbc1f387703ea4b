/*
 * Gathers handles so that one call gives them all back; a handle adds itself in createObj and
 * calls _removeResObj from its own discard, so a container is called back while emptying.
 */
namespace Client.Resources;

/// <summary>Holds loaded objects, to give them all back together.</summary>
public abstract class _AKVResObjContainer
{
    public abstract void _addReObj(_IKVObjResObjInterface resObj);
    public abstract void _removeResObj(_IKVObjResObjInterface resObj);
    public abstract void discard();
}

public sealed class KVResObjListContainer : _AKVResObjContainer
{
    readonly List<_IKVObjResObjInterface> _objects = [];

    public override void _addReObj(_IKVObjResObjInterface resObj) => _objects.Add(resObj);
    public override void _removeResObj(_IKVObjResObjInterface resObj) => _objects.Remove(resObj);

    public override void discard()
    {
        // The loop walks a copy because each handle's call to _removeResObj would otherwise change
        // the list under enumeration.
        var objects = _objects.ToArray();
        _objects.Clear();
        foreach (var one in objects)
            one.discard();
    }
}

/// <summary>Holds one object at a time; the next one replaces it.</summary>
public sealed class KVResObjSingleContainer : _AKVResObjContainer
{
    _IKVObjResObjInterface? _object;

    public override void _addReObj(_IKVObjResObjInterface resObj)
    {
        // createObj has counted the new user already, so swapping two handles on one object takes
        // useCount from 2 to 1, and it stays loaded.
        discard();
        _object = resObj;
    }

    public override void _removeResObj(_IKVObjResObjInterface resObj)
    {
        if (_object == resObj)
            discard();
    }

    public override void discard()
    {
        var held = _object;
        _object = null;
        held?.discard();
    }
}
