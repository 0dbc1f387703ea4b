namespace Client.Resources;

/// <summary>
/// Loads objects of one kind by their two numbers. All users of the same numbers share one, which is freed after the last
/// of them.
/// </summary>
/// <typeparam name="T">What a user gets: the object itself, or a copy of it.</typeparam>
public abstract class _ATKVObjCore<T>(Func<_AKVResourceCore> resourceCore) where T : class
{
    readonly Dictionary<(int, int), Shared> _shared = [];

    public void loadObj(KVBasicResIndexInfo? index, Action<_ATKVObjResObj<T>>? done)
    {
        if (index is not null)
            loadObj(index.mainId, index.subId, done);
    }

    /// <summary>
    /// The call brings a handle from which to create the object. It always comes, in this frame if the object is on this
    /// machine; after a failure the handle has none.
    /// </summary>
    public void loadObj(int mainId, int subId, Action<_ATKVObjResObj<T>>? done)
    {
        var isNew = !_shared.TryGetValue((mainId, subId), out var shared);
        if (isNew)
            _shared[(mainId, subId)] = shared = new Shared(this, mainId, subId);
        if (done != null)
            shared!.Loaded.When(() => done(new _ATKVObjResObj<T>(shared)));
        if (isNew)
            Load(shared!);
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

    async void Load(Shared shared)
    {
        var index = _getIndex(shared.MainId, shared.SubId);
        var bundle = await resourceCore().loadSynAsset(index.assetPath);
        shared.Obj = bundle?.borrow<Asset>(index.objName);
        if (shared.Obj != null)
            _onInitObj(shared.Obj);
        // A user who goes at once takes it from nobody who is still to be called.
        shared.AddUser();
        shared.Loaded.Fire();
        shared.RemoveUser();
    }

    /// <summary>An object with its users.</summary>
    internal sealed class Shared(_ATKVObjCore<T> core, int mainId, int subId)
    {
        int _users;

        public _ATKVObjCore<T> Core => core;
        public int MainId => mainId;
        public int SubId => subId;
        public Asset? Obj { get; set; }
        public StateEvent Loaded { get; } = new();

        public void AddUser() => _users++;

        public void RemoveUser()
        {
            if (--_users > 0)
                return;
            if (core._shared.GetValueOrDefault((mainId, subId)) == this)
                core._shared.Remove((mainId, subId));
            if (Obj is not { } obj)
                return;
            Obj = null;
            core._onDiscard(obj);
            obj.Release();
        }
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
