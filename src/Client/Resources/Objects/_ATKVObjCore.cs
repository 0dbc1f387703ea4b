namespace Client.Resources;

/// <summary>
/// Loads objects of one kind by their two numbers. All users of the same numbers share one, which is freed after the last of them.
/// </summary>
/// <typeparam name="T">What a user gets: the object itself, or a copy of it.</typeparam>
public abstract class _ATKVObjCore<T>(Func<_AKVResourceCore> resourceCore) where T : class
{
    readonly Dictionary<(int, int), _ATKVLoadedObjInfo<T>> _infos = [];

    public void loadObj(KVBasicResIndexInfo? index, Action<_ATKVObjResObj<T>>? done)
    {
        if (index is not null)
            loadObj(index.mainId, index.subId, done);
    }

    /// <summary>
    /// The call brings a handle from which to create the object. It always comes, in this frame if all of the object has been
    /// read before; after a failure the handle has none.
    /// </summary>
    public void loadObj(int mainId, int subId, Action<_ATKVObjResObj<T>>? done)
    {
        var isNew = !_infos.TryGetValue((mainId, subId), out var info);
        if (isNew)
            _infos[(mainId, subId)] = info = new(this, mainId, subId);
        if (done != null)
            info!.Loaded.When(() => done(new(info)));
        if (isNew)
            Load(info!);
    }

    /// <summary>The object itself, which the container gives back; null after a failure.</summary>
    public Task<T?> loadObj(int mainId, int subId, _AKVResObjContainer container)
    {
        var loaded = new TaskCompletionSource<T?>();
        loadObj(mainId, subId, handle => loaded.SetResult(handle.createObj(container)));
        return loaded.Task;
    }

    /// <summary>The bundle and the name of the object.</summary>
    protected abstract BasicResIndexInfo _getIndex(int mainId, int subId);

    /// <summary>What a user gets; null if the object is of another kind.</summary>
    protected internal abstract T? _cloneObj(Asset obj);

    protected internal virtual void _releaseCloneObj(T obj) { }

    /// <summary>Told when an object has been loaded, and before it is freed.</summary>
    protected virtual void _onInitObj(Asset obj) { }
    protected virtual void _onDiscard(Asset obj) { }

    async void Load(_ATKVLoadedObjInfo<T> info)
    {
        var index = _getIndex(info.mainId, info.subId);
        var bundle = await resourceCore().loadSynAsset(index.assetPath);
        info.obj = bundle == null ? null : await bundle.borrow<Asset>(index.objName);
        if (info.obj != null)
            _onInitObj(info.obj);
        // A user who goes at once takes it from nobody who is still to be called.
        info.AddUser();
        info.Loaded.Fire();
        info.RemoveUser();
    }

    /// <summary>The last user has gone.</summary>
    internal void Forget(_ATKVLoadedObjInfo<T> info, Asset? obj)
    {
        if (_infos.GetValueOrDefault((info.mainId, info.subId)) == info)
            _infos.Remove((info.mainId, info.subId));
        if (obj == null)
            return;
        _onDiscard(obj);
        obj.Release();
    }
}

/// <summary>Objects that all users share, such as pictures.</summary>
public class AssetResObjCore<T, TIndex>(Func<_AKVResourceCore> resourceCore) : _ATKVObjCore<T>(resourceCore)
    where T : Asset where TIndex : BasicResIndexInfo, new()
{
    protected override BasicResIndexInfo _getIndex(int mainId, int subId) => new TIndex { mainId = mainId, subId = subId };
    protected internal override T? _cloneObj(Asset obj) => obj as T;
}

/// <summary>Templates, of which each user gets a copy.</summary>
public class TemplateResObjCore<TIndex>(Func<_AKVResourceCore> resourceCore) : _ATKVObjCore<SceneObject>(resourceCore)
    where TIndex : BasicResIndexInfo, new()
{
    protected override BasicResIndexInfo _getIndex(int mainId, int subId) => new TIndex { mainId = mainId, subId = subId };
    protected internal override SceneObject? _cloneObj(Asset obj) => (obj as Template)?.Make(null);
    protected internal override void _releaseCloneObj(SceneObject obj) => obj.Destroy();
}
