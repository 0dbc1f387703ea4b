namespace Client.Actors;

/// <summary>Keeps what was attached but belongs to no creature.</summary>
public sealed class KVStaticAdditionObjMgr : PTBSingleton<KVStaticAdditionObjMgr>
{
    readonly HashSet<KVCreatureAdditionObj> _additions = [];

    public KVCreatureAdditionObj? addAdditionObj(Transform? parentObj, _AKVSOBasicAdditionObjInfo? info)
    {
        if (info == null || !parentObj.Exists() || info.createObj(null, parentObj) is not { } made)
            return null;
        if (info.additionPositionType == AdditionPositionType.PARENT)
            made.Transform.SetParent(parentObj);
        return _regChildAdditionObj(info, made);
    }

    /// <summary>Takes it, for its time if it has one.</summary>
    public KVCreatureAdditionObj _regChildAdditionObj(_AKVSOBasicAdditionObjInfo info, SceneObject obj)
    {
        // Those that went with their scene have told nobody.
        _additions.RemoveWhere(static addition => !addition.go.Exists());
        var addition = new KVCreatureAdditionObj(info, obj);
        _additions.Add(addition);
        if (info.playTime > 0)
            KVAdditionObjTimer.Add(addition, info.playTime);
        return addition;
    }

    public void _unregAdditionObj(KVCreatureAdditionObj obj) => _additions.Remove(obj);

    public void removeAllAdditionObj()
    {
        KVCreatureAdditionObj[] all = [.. _additions];
        _additions.Clear();
        foreach (var addition in all)
            addition._removeGameObject();
    }
}
