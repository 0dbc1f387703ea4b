namespace Client.Core;

/// <summary>
/// A task that its owner keeps. It runs again after each interval of real time, or each frame without one, until the
/// owner stops it; a stopped one is never started again.
/// </summary>
public abstract class RepeatingTask : _IKVBaseMonoTask
{
    Action? _action;

    protected RepeatingTask(Action? action, double interval)
    {
        _action = action;
        Interval = interval;
        if (action == null)
            Log.Error($"{GetType().Name} 传入Action为空");
    }

    protected double Interval { get; }

    public void deal()
    {
        if (_action == null)
            return;
        _action();
        // Not into the running pass, which would never end.
        if (Interval > 0)
            KVMonoTaskMgr.instance.addMonoTask(this, Interval);
        else
            KVMonoTaskMgr.instance.addNextFrameTask(this);
    }

    // The pump may hold this for hours to come, but not what the action refers to.
    protected void Stop() => _action = null;

    public override string ToString() => TaskText.Of(this, _action);
}

/// <summary>Runs in the coming pass and then in each frame.</summary>
public sealed class ZRMonoTaskFrameCall(Action? action) : RepeatingTask(action, 0)
{
    public static ZRMonoTaskFrameCall? makeFrameTask(Action? action)
    {
        if (action == null)
            return null;
        var task = new ZRMonoTaskFrameCall(action);
        KVMonoTaskMgr.instance.addMonoTask(task);
        return task;
    }

    public void discard() => Stop();
}

/// <summary>Runs in the coming pass and then after each interval.</summary>
public sealed class ZRMonoTaskTimerAction(Action? action, double duration) : RepeatingTask(action, duration)
{
    public static ZRMonoTaskTimerAction? makeFrameTask(Action? action, double duration)
    {
        if (action == null)
            return null;
        var task = new ZRMonoTaskTimerAction(action, duration);
        KVMonoTaskMgr.instance.addMonoTask(task);
        return task;
    }

    public void discard() => Stop();
}

/// <summary>Runs after each interval, the first one included.</summary>
public sealed class ZRMonoTaskTimerDelayAction(Action? action, double duration) : RepeatingTask(action, duration)
{
    public static ZRMonoTaskTimerDelayAction? makeFrameTask(Action? action, double duration)
    {
        if (action == null)
            return null;
        var task = new ZRMonoTaskTimerDelayAction(action, duration);
        KVMonoTaskMgr.instance.addMonoTask(task, duration);
        return task;
    }

    public void discard() => Stop();
}

/// <summary>Started and stopped by hand; runs in each frame.</summary>
public sealed class ZRFrameCommonTask(Action? action) : RepeatingTask(action, 0)
{
    public static ZRFrameCommonTask startTask(Action? action)
    {
        var task = new ZRFrameCommonTask(action);
        task.start();
        return task;
    }

    public void start() => KVMonoTaskMgr.instance.addMonoTask(this);
    public void startNextFrame() => KVMonoTaskMgr.instance.addNextFrameTask(this);
    public void setDisable() => Stop();
}

/// <summary>The same with an interval.</summary>
public sealed class ZRTimerCommonTask(Action? action, double timer) : RepeatingTask(action, timer)
{
    public static ZRTimerCommonTask startTask(Action? action, double timer)
    {
        var task = new ZRTimerCommonTask(action, timer);
        task.start();
        return task;
    }

    public void start() => KVMonoTaskMgr.instance.addMonoTask(this);
    public void startByTimer() => KVMonoTaskMgr.instance.addMonoTask(this, Interval);
    public void setDisable() => Stop();
}
