namespace Client.Core;

/// <summary>Runs an action once a frame until its controller stops it. Main thread only.</summary>
sealed class KVCommonEnableTickActionMonoTask : _IKVBaseMonoTask
{
    static readonly Static<Pool<KVCommonEnableTickActionMonoTask>> s_pool =
        new(static () => new("KVCommonEnableTickActionTaskCache", 64, 256, static task => task._action = null));

    Action? _action;
    bool _isLate;
    bool _isEnabled;

    /// <summary>Another one for each use, so that an old controller finds nothing to stop.</summary>
    public int Serial { get; private set; }

    public KVCommonEnableTaskController Controller => new(this);

    public static KVCommonEnableTickActionMonoTask Create(Action? action, bool isLate)
    {
        var task = s_pool.Value.Take();
        task._action = action;
        task._isLate = isLate;
        task._isEnabled = true;
        return task;
    }

    public static KVCommonEnableTaskController addMonoTask(Action? action, double delayTime = 0) =>
        QXTask.tickInUpdate(action, delayTime);

    public void deal()
    {
        if (!_isEnabled)
        {
            s_pool.Value.pushBackCacheItem(this);
            return;
        }
        _action?.Invoke();
        if (_isLate)
            KVMonoTaskMgr.instance.addNextFrameLaterTask(this);
        else
            KVMonoTaskMgr.instance.addNextFrameTask(this);
    }

    public void Stop()
    {
        Serial++;
        _isEnabled = false;
    }

    public override string ToString() => TaskText.Of(this, _action);
}

/// <summary>Stops the one repeating task it was made for, which may long have ended.</summary>
public readonly struct KVCommonEnableTaskController
{
    readonly KVCommonEnableTickActionMonoTask? _task;
    readonly int _serial;

    internal KVCommonEnableTaskController(KVCommonEnableTickActionMonoTask task) => (_task, _serial) = (task, task.Serial);

    public void setDisable()
    {
        if (_task?.Serial == _serial)
            _task.Stop();
    }
}
