namespace Client.Resources;

public interface _IKVObjResObjInterface
{
    void discard();
}

/// <summary>One user's hold on a loaded object, from <see cref="createObj"/> to <see cref="discard"/>.</summary>
public sealed class _ATKVObjResObj<T> : _IKVObjResObjInterface where T : class
{
    _AKVResObjContainer? _container;
    bool _isCreated;
    T? _obj;

    internal _ATKVObjResObj(_ATKVLoadedObjInfo<T> info) => loadedInfo = info;

    public _ATKVLoadedObjInfo<T> loadedInfo { get; }

    /// <summary>What the user got.</summary>
    public T? obj
    {
        get
        {
            if (!_isCreated)
                Log.Error("资源需要先进行create操作, (createObj(_AKVResObjContainer _container)).");
            return _obj;
        }
    }

    /// <summary>Takes the object; null if there is none.</summary>
    /// <param name="container">Gives it back with all else that it holds.</param>
    public T? createObj(_AKVResObjContainer? container)
    {
        if (_isCreated)
        {
            Log.Error("重复调用createObj(_AKVResObjContainer _container)!");
            return _obj;
        }
        _isCreated = true;
        _container = container;
        loadedInfo.AddUser();
        _obj = loadedInfo.obj is { } shared ? loadedInfo.Core._cloneObj(shared) : null;
        if (container == null)
            Log.Error("创建资源对象的容器对象_AKVResObjContainer为空!");
        container?._addReObj(this);
        return _obj;
    }

    public void discard()
    {
        if (!_isCreated)
            return;
        _isCreated = false;
        if (_obj != null)
            loadedInfo.Core._releaseCloneObj(_obj);
        loadedInfo.RemoveUser();
        var container = _container;
        _container = null;
        container?._removeResObj(this);
    }
}
