namespace Client.Resources;

/// <summary>A loadable object that was made for a key.</summary>
public abstract class QXLoadObj<T> : _AKVBasicLoadObj
{
    public T? key { get; private set; }

    public void setLoadKey(T key) => this.key = key;

    /// <summary>One user gives it back.</summary>
    public virtual void recycle() => discard();
}

/// <summary>Loadable objects, one a key.</summary>
/// <param name="keys">Tells which keys are the same, where they don't tell themselves, as lists.</param>
public class QXLoadObjMgr<T1, T2>(IEqualityComparer<T1>? keys = null) where T1 : notnull where T2 : QXLoadObj<T1>, new()
{
    readonly Dictionary<T1, T2> _objects = new(keys);

    /// <summary>Counts a user of the key's object. A key that is null is ignored, here and below.</summary>
    public virtual void load(T1? key, Action? done = null)
    {
        if (key != null)
            safelyGet(key).load(done);
    }

    /// <summary>The key's object, made if it is missing.</summary>
    public T2 safelyGet(T1 key, bool logEmptyError = false)
    {
        if (_objects.TryGetValue(key, out var found))
            return found;
        if (logEmptyError)
            Log.Error("safelyGet时，key【{_key}】还没有访问过，应该先调用load");
        _objects[key] = found = new T2();
        found.setLoadKey(key);
        return found;
    }

    public void regLoadDoneDelegate(T1? key, Action? done)
    {
        if (key != null)
            safelyGet(key).regLoadDoneDelegate(done);
    }

    public void unregLoadDoneDelegate(T1? key, Action? done) => Find(key)?.unregLoadDoneDelegate(done);

    public bool isStartLoad(T1? key) => Find(key)?.isInited == true;
    public bool isLoaded(T1? key) => Find(key)?.isLoaded == true;

    public void forceDiscard(T1? key) => Find(key)?.forceDiscard();

    public virtual void discard(T1? key)
    {
        Find(key)?.discard();
        _discardSelf();
    }

    /// <summary>One user leaves each object.</summary>
    public virtual void discard()
    {
        foreach (var one in _objects.Values)
            one.discard();
        _discardSelf();
    }

    protected virtual void _discardSelf() { }

    protected T2? Find(T1? key) => key == null ? null : _objects.GetValueOrDefault(key);
}

/// <summary>Shows the object of one key at a time. The last one stays until the next is ready.</summary>
public class QXReplaceLoadObjMgr<T1, T2>(IEqualityComparer<T1>? keys = null)
    : QXLoadObjMgr<T1, T2>(keys) where T1 : notnull where T2 : QXLoadObj<T1>, new()
{
    T2? _ready;
    int _loads;

    /// <summary>The key that was asked for last.</summary>
    public T1? nowKey { get; private set; }

    public T2? nowLoadObj { get; private set; }

    /// <param name="done">Not called if another key is asked for meanwhile.</param>
    public override void load(T1? key, Action? done = null)
    {
        if (key == null)
            return;
        var next = safelyGet(key);
        var load = ++_loads;
        nowKey = key;
        nowLoadObj = next;
        _initLoadObj(next);
        next.load(() =>
        {
            if (load != _loads)
            {
                next.discard();
                return;
            }
            var last = _ready;
            _ready = next;
            last?.discard();
            done?.Invoke();
        });
    }

    public override void discard(T1? key)
    {
        if (nowLoadObj != null && Find(key) == nowLoadObj)
            discard();
    }

    /// <summary>Nothing is shown any longer, nor will be what is still on its way.</summary>
    public override void discard()
    {
        _loads++;
        var last = _ready;
        nowKey = default;
        nowLoadObj = null;
        _ready = null;
        last?.discard();
        _discardSelf();
    }

    protected virtual void _initLoadObj(T2 next) { }
}
