namespace Client.Core;

/// <summary>Guards one delayed action: scheduling another with it replaces the first.</summary>
public sealed class QXTaskHandle
{
    internal int Serial { get; private set; }

    public void cancel() => Serial = KVSerializeOpMgr.next();
}

/// <summary>An action that runs only while its handle still means it.</summary>
sealed class QXTaskCommonActionTaskEx : _IKVBaseMonoTask
{
    static readonly Static<Pool<QXTaskCommonActionTaskEx>> s_pool =
        new(static () => new(nameof(QXTaskCommonActionTaskEx), 5, 20, static task => (task._handle, task._action) = (null, null)));

    QXTaskHandle? _handle;
    Action? _action;
    int _serial;

    public static QXTaskCommonActionTaskEx Create(QXTaskHandle? handle, Action? action)
    {
        var task = s_pool.Value.Take();
        task._handle = handle;
        task._action = action;
        task._serial = handle?.Serial ?? 0;
        return task;
    }

    public void deal()
    {
        var action = _handle == null || _handle.Serial == _serial ? _action : null;
        s_pool.Value.pushBackCacheItem(this);
        action?.Invoke();
    }

    public override string ToString() => TaskText.Of(this, _action);
}
